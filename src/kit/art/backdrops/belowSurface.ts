/*
 * Draws three scenes below the ground or the sea: a cave, a mine and the bottom of the sea. Each
 * callback first creates its layers as SVG strings and then joins them from back to front. The
 * order in which the layers are created decides which random numbers they get from `chance`, while
 * the order in the final sum decides what covers what. The small functions draw single details,
 * and the cave and the mine share the one for the ceiling.
 */
import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter, mix } from '../color.ts';
import { radialGradient, verticalGradientBetween } from '../paint.ts';
import { oreColors } from '../scenery/ores.ts';
import { coral, seaweed } from '../scenery/plants.ts';
import { crystals, rock } from '../scenery/rocks.ts';
import { mineCart } from '../scenery/vehicles.ts';
import { box, disc, line, moved, OUTLINE, oval, path, scaledAt, times } from '../shapes.ts';
import type { Point } from '../smooth.ts';
import { smoothPath } from '../smooth.ts';
import { backdrop } from './backdrop.ts';
import {
  BACKDROP_HEIGHT,
  BACKDROP_WIDTH,
  hills,
  horizontalBand,
  lightBeams,
  pebbleDrawer,
  plainFloor,
  scatterOnFloor,
} from './layers.ts';

/** A dark cave with glowing dust and crystals. */
export const cave = backdrop((palette, chance) => {
  const { sky, haze, stone, water } = palette;
  // Far layers are blended with the colours of the background and near ones with more stone, which
  // gives the cave its depth.
  const farRockColor = mix(sky, stone, 0.36);
  const floorColor = mix(stone, sky, 0.3);
  const darkness = horizontalBand(0, BACKDROP_HEIGHT, verticalGradientBetween(0, 560, sky, haze));
  // Fades to fully transparent at its rim, so the circle has no visible edge.
  const glow = disc(800, 330, 420, radialGradient(faded(water, 0.5), faded(water, 0.16), faded(water, 0)));
  const farCeiling = drawCeiling(chance, 190, mix(farRockColor, haze, 0.2));
  const farRocks = hills(chance, 430, 46, mix(farRockColor, haze, 0.3));
  const nearCeiling = drawCeiling(chance, 110, farRockColor);
  // Dust is placed over both ceilings but under the near rocks, which can therefore hide the
  // lowest specks.
  const glowingDust = times(26, () => {
    const [x, y] = [chance.between(0, BACKDROP_WIDTH), chance.between(120, 440)];
    const r = chance.between(1.5, 4);
    return disc(x, y, r, lighter(water, 0.5), ` opacity="${chance.between(0.3, 0.9)}"`);
  });
  const nearRocks = hills(chance, 500, 20, mix(farRockColor, stone, 0.3));
  const ground = plainFloor(floorColor, 540) + scatterOnFloor(chance, 540, 34, pebbleDrawer(floorColor));
  // Crystals and rocks don't use `chance`. They look the same and stay in place for all seeds of
  // the backdrop, and moving them doesn't change the random layers.
  const leftCrystals = scaledAt(150, 590, 1.5, crystals(water).svg);
  const rightCrystals = scaledAt(1460, 600, 1.7, crystals().svg);
  const leftRock = moved(330, 566, rock(palette, 3).svg);
  const rightRock = scaledAt(1270, 570, 1.1, rock(palette, 5).svg);
  const background = darkness + glow + farCeiling + farRocks + nearCeiling + glowingDust + nearRocks;
  return background + ground + leftCrystals + rightCrystals + leftRock + rightRock;
});

/** Draws a rock ceiling across the whole picture, with rounded teeth that hang down. */
function drawCeiling(chance: Chance, depth: number, color: Color): string {
  // Both ends are outside the picture.
  const [startX, endX] = [-40, BACKDROP_WIDTH + 40];
  // An odd number of points, so the first and the last are both gaps and ten teeth lie between
  // them.
  const pointCount = 21;
  const spacing = (endX - startX) / (pointCount - 1);
  const lowerEdge = Array.from({ length: pointCount }, (_, i): Point => {
    const isTipOfTooth = i % 2 === 1;
    // With a depth of 190, tips hang down to between 133 and 247, while the gaps between them stay
    // above 105. The two ranges don't overlap, so teeth remain recognisable with all random
    // numbers.
    const depthShare = isTipOfTooth ? chance.between(0.7, 1.3) : chance.between(0.2, 0.55);
    return [startX + i * spacing, depth * depthShare];
  });
  const rockColor = verticalGradientBetween(0, depth, darker(color, 0.2), color);
  // Closes the shape above the picture, so that only the lower edge is visible.
  return path(`${smoothPath(lowerEdge)} V-10 H${startX}z`, rockColor);
}

/** A mine with a tunnel, veins of ore and a loaded cart on rails. */
export const mine = backdrop((palette, chance) => {
  const { sky, haze, stone, wood, soil } = palette;
  const wallColor = mix(soil, sky, 0.42);
  const floorColor = mix(soil, sky, 0.14);

  const wallGradient = verticalGradientBetween(0, 560, darker(wallColor, 0.25), wallColor);
  // The 40 boulders are scattered over the whole wall, also where the tunnel is. The tunnel is
  // drawn later and covers those.
  const wall =
    horizontalBand(0, BACKDROP_HEIGHT, wallGradient) + times(40, () => drawBoulder(chance, wallColor));
  // The outer arch is 80 wider than the tunnel on both sides and shows as its rim. Both end at
  // 560, a little below the start of the floor at 556, so the ground covers their lower edge.
  const tunnelEdge = path('M520 560 V330 Q520 190 800 190 Q1080 190 1080 330 V560z', darker(wallColor, 0.5));
  const tunnel = path('M600 560 V360 Q600 250 800 250 Q1000 250 1000 360 V560z', darker(wallColor, 0.66));
  // Reaches from x 610 to 990 and stays between the tunnel's walls at 600 and 1000. Its lower part
  // extends below the floor line, where the ground hides it.
  const lightInTunnel = disc(800, 470, 190, radialGradient(faded(haze, 0.4), faded(haze, 0)));
  const veins =
    drawOreVein(318, 270, oreColors.sapphire, wallColor) +
    drawOreVein(420, 410, oreColors.gold, wallColor) +
    drawOreVein(1180, 330, oreColors.emerald, wallColor) +
    drawOreVein(1300, 440, oreColors.copper, wallColor) +
    drawOreVein(96, 330, oreColors.copper, wallColor) +
    drawOreVein(1500, 300, oreColors.gold, wallColor);

  // The positions are left edges of posts 38 wide, symmetrical around x 800: the outer pair covers
  // 180 to 218 and 1382 to 1420. The inner pair stands on the sides of the tunnel's rim.
  const posts = [180, 500, 1062, 1382].map((x) => drawTunnelPost(x, wood)).join('');
  // Covers y 60 to 104 and is drawn after the posts, so it hides their upper ends at 84.
  const crossbeam = horizontalBand(60, 40, darker(wood, 0.1)) + horizontalBand(92, 12, darker(wood, 0.44));
  const ceiling = drawCeiling(chance, 56, darker(wallColor, 0.4));
  // `map` also passes the index, which the function ignores. If it got a second parameter, that
  // would receive the index.
  const lamps = [350, 800, 1240].map(drawHangingLamp).join('');

  const ground = plainFloor(floorColor, 556) + scatterOnFloor(chance, 560, 34, pebbleDrawer(floorColor));
  // Sleepers start at 610 and the rail ends at 612. The rail is drawn later, so it seems to lie on
  // them.
  const sleepers = times(24, (i) => box(i * 70, 610, 22, 22, 3, darker(wood, 0.24)));
  const rail = box(0, 604, BACKDROP_WIDTH, 8, 3, darker(stone, 0.05));
  const shineOnRail = box(0, 604, BACKDROP_WIDTH, 3, 1, lighter(stone, 0.5));
  const cart = scaledAt(1290, 606, 1.2, mineCart(palette, oreColors.gold).svg);
  const nearRock = scaledAt(100, 600, 1.2, rock(palette, 2).svg);
  return (
    wall +
    tunnelEdge +
    tunnel +
    lightInTunnel +
    veins +
    posts +
    crossbeam +
    ceiling +
    lamps +
    ground +
    sleepers +
    rail +
    shineOnRail +
    cart +
    nearRock
  );
});

/** Draws a flat stone of random size somewhere in the wall of the mine. */
function drawBoulder(chance: Chance, wallColor: Color): string {
  // Positions start left of the picture and go far to the right, so some stones are cut off at the
  // sides instead of leaving an empty margin.
  const [x, y] = [chance.between(-60, 1560), chance.between(110, 520)];
  const [width, height] = [chance.between(60, 130), chance.between(30, 56)];
  const color = mix(wallColor, darker(wallColor, 0.2), chance.next());
  // Less than half of the height, so the ends keep a short straight part: a stone 48 high has
  // corners of 20.
  const r = height / 2.4;
  // The same shape, 6 lower and darker. Only its lower rim remains visible below the stone.
  const lowerEdge = box(x, y + 6, width, height, r, darker(color, 0.22));
  const stone = box(x, y, width, height, r, color);
  const shine = box(x + height * 0.4, y + 7, width * 0.4, 5, 2.5, lighter(color, 0.14));
  return lowerEdge + stone + shine;
}

/** Draws three gems in a dark hollow of the wall. */
function drawOreVein(x: number, y: number, color: Color, wallColor: Color): string {
  // Must come first in the sum, because the gems lie on top of it.
  const hollow = oval(x + 2, y + 8, 44, 25, darker(wallColor, 0.3));
  // A little of the wall's colour makes the gems look embedded in the rock.
  const gemColor = mix(color, wallColor, 0.2);
  const shineColor = lighter(color, 0.6);
  const largeGem = drawGem(x, y, 14, gemColor, shineColor);
  const rightGem = drawGem(x + 24, y + 10, 9, gemColor, shineColor);
  const leftGem = drawGem(x - 20, y + 13, 9, gemColor, shineColor);
  return hollow + largeGem + rightGem + leftGem;
}

/** Draws a square that stands on one corner, with a light triangle below its upper corner. */
function drawGem(x: number, y: number, r: number, color: Color, shineColor: Color): string {
  const square = path(`M${x} ${y - r} l${r} ${r} l${-r} ${r} l${-r} ${-r}z`, color);
  // The base of the triangle is 0.4 * r above the middle, where the square reaches 0.6 * r to both
  // sides. It goes from 0.6 * r on the left to 0.5 * r on the right, so it touches the left edge
  // and stays inside.
  const shine = path(`M${x} ${y - r} l${r * 0.5} ${r * 0.6} h${-r * 1.1}z`, shineColor);
  return square + shine;
}

/** Draws a wooden post that supports the ceiling. `x` is its left edge. */
function drawTunnelPost(x: number, color: Color): string {
  const post = box(x, 84, 38, 470, 0, darker(color, 0.28));
  const lightSide = box(x, 84, 14, 470, 0, darker(color, 0.06));
  const cracks = line(`M${x + 22} 150 v70 M${x + 26} 300 v90`, darker(color, 0.45), 4);
  return post + lightSide + cracks;
}

function drawHangingLamp(x: number): string {
  const fadingLight = radialGradient(faded('#ffd27a', 0.6), faded('#ffd27a', 0.15), faded('#ffd27a', 0));
  const glow = disc(x, 180, 170, fadingLight);
  // Starts at the crossbeam and ends at 152, just below the top of the shade at 150, which covers
  // the end.
  const cable = line(`M${x} 92 V152`, OUTLINE, 4);
  const shade = path(`M${x - 26} 176 q0 -26 26 -26 q26 0 26 26z`, '#4a4f5c');
  const bulb = disc(x, 180, 13, '#fff1b8');
  return glow + cable + shade + bulb;
}

/** The bottom of the sea, with seaweed, corals and rising bubbles. */
export const underwater = backdrop((palette, chance) => {
  const { water, soil } = palette;
  const deepColor = darker(water, 0.5);
  const sandColor = mix('#f2dca4', soil, 0.3);
  const nearSandColor = mix(sandColor, water, 0.14);

  // Light at the surface, the palette's water in the middle and the dark colour at the bottom.
  const waterGradient = verticalGradientBetween(0, 720, lighter(water, 0.42), water, deepColor);
  const openWater = horizontalBand(0, BACKDROP_HEIGHT, waterGradient);
  const sunbeams = lightBeams('#ffffff', 420, 640) + lightBeams('#ffffff', 1060, 560);
  // The three layers of hills contain less and less water colour from back to front, as if the
  // water dimmed what is far away.
  const distantHills = hills(chance, 520, 60, mix(water, deepColor, 0.6));
  const farSand = hills(chance, 590, 40, mix(sandColor, water, 0.55));
  const nearSand = hills(chance, 660, 16, nearSandColor);
  const pebbles = scatterOnFloor(chance, 668, 26, pebbleDrawer(nearSandColor));
  // Plants have fixed places and seeds near the sides, so the middle stays free and they are the
  // same for all seeds of the backdrop.
  const leftPlants =
    scaledAt(90, 672, 1.5, seaweed('#3fae7a', 1).svg) +
    scaledAt(190, 690, 1.2, coral('#ff7f8f').svg) +
    moved(300, 668, seaweed('#5fc98a', 4).svg);
  const rightPlants =
    moved(1180, 664, coral('#ffb03f').svg) +
    scaledAt(1330, 676, 1.3, seaweed('#7a8fe0', 2).svg) +
    scaledAt(1440, 692, 1.5, coral('#d98cf0').svg) +
    scaledAt(1530, 676, 1.5, seaweed('#3fae7a', 6).svg);
  // Created and drawn last, so bubbles rise in front of the plants and changing their number
  // leaves the other layers as they are.
  const bubbles = times(24, () => drawBubble(chance));
  return (
    openWater + sunbeams + distantHills + farSand + nearSand + pebbles + leftPlants + rightPlants + bubbles
  );
});

/** Draws an air bubble of random size anywhere in the water. */
function drawBubble(chance: Chance): string {
  const x = chance.between(0, BACKDROP_WIDTH);
  const y = chance.between(60, 640);
  const r = chance.between(4, 12);
  const lightEdge = ' stroke="#ffffff" stroke-opacity=".5" stroke-width="2"';
  const bubble = disc(x, y, r, faded('#ffffff', 0.16), lightEdge);
  // For a radius of 10, the spot has a radius of 2.5 and lies 3 to the left and 3.5 above the
  // middle, well inside the bubble.
  const shine = disc(x - r * 0.3, y - r * 0.35, r * 0.25, '#ffffff', ' opacity=".8"');
  return bubble + shine;
}
