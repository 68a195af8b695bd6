/*
 * Draws outdoor scenes as SVG markup. A scene builds one string per layer, with colours from the
 * palette and varied numbers from `chance`, and joins the strings from back to front, because
 * later markup paints over earlier markup. Distance comes from colour: the farther a layer, the
 * more haze is usually mixed into it. The layers of a scene share one `chance` object, so the
 * order in which they are built can change the picture too, not only the order in which they are
 * joined. Small helpers below the scenes draw shapes that belong to a single landscape.
 */
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import { bush, flower } from '../scenery/plants.ts';
import { rock } from '../scenery/rocks.ts';
import { tree, trees } from '../scenery/trees.ts';
import { box, disc, line, moved, oval, path, scaledAt, times, withOpacity } from '../shapes.ts';
import type { Point } from '../smooth.ts';
import { smoothPath } from '../smooth.ts';
import type { DrawBackdrop } from './backdrop.ts';
import { backdrop } from './backdrop.ts';
import {
  BACKDROP_WIDTH,
  clouds,
  firs,
  grassTuftDrawer,
  hills,
  lightBeams,
  peaks,
  pebbleDrawer,
  plainFloor,
  scatterOnFloor,
  sea,
  sky,
  sun,
  woods,
} from './layers.ts';

/** Mixes the colour of a distant object with the colour of the air. */
const withHaze = (color: Color, hazeColor: Color, share: number): Color => mix(color, hazeColor, share);

const MIDDLE_X = BACKDROP_WIDTH / 2;

/** The sea with hills along the horizon. */
export const seaside = backdrop((palette, chance) => {
  const { leaf, haze, water } = palette;
  const skyWithClouds = sky(palette, 350) + sun(1230, 120, 56) + clouds(chance, 5, 90, 210);
  // The far hills take half of their colour from the haze and the near ones only 18 percent, so
  // the two rows stay distinct although both start from the same leaf colour.
  const farHills = hills(chance, 306, 34, withHaze(leaf, haze, 0.5), 350);
  const nearHills = hills(chance, 328, 22, withHaze(leaf, haze, 0.18), 350);
  // The sea has to come last, because it is painted over the lower part of the hills.
  return skyWithClouds + farHills + nearHills + sea(water, 346);
});

/** A clearing in a forest, below a roof of leaves. */
export const forest = backdrop((palette, chance) => {
  const { leaf, haze, ground } = palette;
  // The haze shares fall from 0.62 here to 0.36 for the trunks and 0.26 for the near trees. They
  // match the paint order, so a new row between them needs a share in between.
  const farTrees = woods(chance, 250, 74, withHaze(leaf, haze, 0.62), 470);
  const trunks = times(15, (i) => {
    // Neighbouring trunks start 112 apart, give or take 60, so at least 52. A trunk is at most 30
    // wide, so they can't touch.
    const x = i * 112 + chance.between(-30, 30);
    // Starts at the upper left corner. The trunk is 18 wide at the top and 30 at the bottom,
    // because it spreads by 6 on both sides: from x - 6 to x + 24.
    return path(`M${x} 0 h18 l6 450 h-30z`, withHaze(leaf, haze, 0.36));
  });
  const nearTrees = woods(chance, 372, 56, withHaze(leaf, haze, 0.26), 470);
  const leavesAbove = woods(chance, 34, 92, darker(leaf, 0.1), 34);
  const undergrowth = woods(chance, 452, 24, darker(leaf, 0.06), 462);
  const grass = scatterOnFloor(chance, 452, 60, grassTuftDrawer(ground));
  const leftTree = scaledAt(206, 560, 1.7, tree(palette, 'round', 3).svg);
  const rightTree = scaledAt(1400, 590, 1.9, tree(palette, 'round', 5).svg);
  const leftBush = moved(400, 500, bush(palette, 2).svg);
  const rightBush = scaledAt(1220, 520, 1.2, bush(palette, 4, true).svg);
  return (
    sky(palette, 460) +
    farTrees +
    trunks +
    nearTrees +
    lightBeams('#fffbd0', 560) +
    leavesAbove +
    plainFloor(ground, 452) +
    undergrowth +
    grass +
    leftTree +
    rightTree +
    leftBush +
    rightBush
  );
});

/** A ploughed field between meadows. */
export const farm = backdrop((palette, chance) => {
  const { leaf, haze, ground, soil } = palette;
  const skyWithClouds = sky(palette, 380) + sun(300, 120, 54) + clouds(chance, 5, 80, 200);
  const farHills = hills(chance, 330, 40, withHaze(leaf, haze, 0.45));
  const nearHills = hills(chance, 380, 26, withHaze(leaf, haze, 0.15));
  const edgeOfForest = woods(chance, 408, 20, leaf, 424);
  // The field is 1000 wide at y 470 and 1800 wide at y 720. `drawFurrow` repeats these corners in
  // its own numbers, so change both together.
  const field = path('M300 470 H1300 L1700 720 H-100z', darker(soil, 0.16));
  // The furrows alternate between two tones. The darker field painted before them shows through
  // the gaps.
  const furrows = times(16, (i) => drawFurrow(i, i % 2 ? soil : lighter(soil, 0.06)));
  const grass = scatterOnFloor(chance, 424, 40, (x, y, size) => {
    // The distance a tuft must keep from the middle grows with y, as the field gets wider towards
    // the viewer. At y 470 it is 90 * 2.4 + 340 = 556, while half of the field is 500 wide. At y
    // 720 it is 1156 against 900, which leaves room for the larger gap in front.
    const isBesideField = Math.abs(x - MIDDLE_X) > (y - 380) * 2.4 + 340;
    return isBesideField ? grassTuftDrawer(ground)(x, y, size) : '';
  });
  const leftTree = scaledAt(140, 480, 1.15, tree(palette, 'round', 1).svg);
  const rightTree = scaledAt(1470, 500, 1.3, tree(palette, 'round', 4).svg);
  // The index sets both the height and the second argument of `flower`: the three flowers stand at
  // y 520, 560 and 600.
  const flowers = [250, 1330, 1400].map((x, i) => moved(x, 520 + i * 40, flower(palette, i).svg)).join('');
  return (
    skyWithClouds +
    farHills +
    nearHills +
    edgeOfForest +
    plainFloor(ground, 420) +
    field +
    furrows +
    grass +
    leftTree +
    rightTree +
    flowers
  );
});

/** Draws one of the furrows of a field, which run towards the viewer. A gap separates it from the next one. */
function drawFurrow(index: number, color: Color): string {
  // Divides the far edge of the field into 16 slots: 16 * 62.5 = 1000, from 300 to 1300. The near
  // edge has 16 slots of 112.5, from -100 to 1700. Another number of furrows needs other slot
  // widths.
  const farX = (i: number) => 300 + i * 62.5;
  const nearX = (i: number) => -100 + i * 112.5;
  // A fractional index lies inside a slot. The furrow fills 60 percent of it, so it is 37.5 wide
  // at the far end with a gap of 25, and 67.5 wide at the near end with a gap of 45.
  const [start, end] = [index, index + 0.6];
  return path(`M${farX(start)} 470 H${farX(end)} L${nearX(end)} 720 H${nearX(start)}z`, color);
}

/** Dunes with cacti, and mountains with flat tops. */
export const desert = backdrop((palette, chance) => {
  const { ground, haze, leaf, stone } = palette;
  const butteColor = withHaze(stone, haze, 0.25);
  const skyWithClouds = sky(palette, 450) + sun(1180, 130, 62, '#ffeaa0') + clouds(chance, 3, 90, 150);
  const buttes =
    drawButte(180, 210, 190, butteColor) +
    drawButte(420, 120, 110, butteColor) +
    drawButte(1240, 260, 150, butteColor);
  const farDunes = hills(chance, 410, 22, withHaze(ground, haze, 0.3));
  const middleDunes = hills(chance, 452, 26, lighter(ground, 0.06));
  const nearDunes = hills(chance, 540, 30, darker(ground, 0.06));
  // The `t` command mirrors the curve before it, so a ripple rises and then dips. Its length grows
  // with `size`, to 56 for size 1, but the control height of 8 stays the same.
  const ripplesInSand = scatterOnFloor(chance, 470, 26, (x, y, size) =>
    line(`M${x} ${y} q${14 * size} -8 ${28 * size} 0 t${28 * size} 0`, darker(ground, 0.14), 4),
  );
  const leftCactus = scaledAt(250, 540, 1.1, trees.cactus(leaf));
  const rightCactus = scaledAt(1410, 590, 1.4, trees.cactus(leaf));
  const stoneInSand = scaledAt(1180, 500, 0.9, rock(palette, 2).svg);
  const dunes = farDunes + middleDunes + nearDunes;
  return skyWithClouds + buttes + dunes + ripplesInSand + leftCactus + rightCactus + stoneInSand;
});

/** Draws a mountain with a flat top and steep sides. `x` is its left edge. */
function drawButte(x: number, width: number, height: number, color: Color): string {
  const slope = width * 0.12;
  // The two slopes and the top add up to the full width: 0.12 + 0.76 + 0.12 = 1. `BUTTE_Y` is
  // declared further down, so this function may only run after the whole module has loaded.
  const mountainPath = `M${x} ${BUTTE_Y} l${slope} ${-height} h${width * 0.76} l${slope} ${height}z`;
  const mountain = path(mountainPath, color);
  // The shade lies on the right and ends with the same slope.
  const shadeX = x + width * 0.6;
  // The shares 0.6 + 0.04 + 0.24 + 0.12 also add up to 1, so the shade ends exactly at the right
  // foot. Its top ends at 0.88 of the width, like that of the mountain.
  const shadePath = `M${shadeX} ${BUTTE_Y} l${width * 0.04} ${-height} h${width * 0.24} l${slope} ${height}z`;
  const shade = path(shadePath, darker(color, 0.13));
  return mountain + shade + drawRockLayers(x, width, height, lighter(color, 0.3));
}

/** Y position of the ground on which the mountains of the desert stand. */
const BUTTE_Y = 404;

/** Draws two horizontal lines across a mountain. */
function drawRockLayers(x: number, width: number, height: number, color: Color): string {
  // Both lines stay clear of the slopes. For a height of 190, this one lies at 404 - 125.4 =
  // 278.6. There the left slope is about 0.08 of the width from the edge, and the line starts at
  // 0.13.
  const upperY = BUTTE_Y - height * 0.66;
  const upperLayer = `M${x + width * 0.13} ${upperY} h${width * 0.7}`;
  const lowerY = BUTTE_Y - height * 0.36;
  const lowerLayer = `M${x + width * 0.1} ${lowerY} h${width * 0.76}`;
  return line(`${upperLayer} ${lowerLayer}`, color, 5, 0.7);
}

/** Snowy hills with firs in front of high mountains. Snow is falling. */
export const snowfield = backdrop((palette, chance) => {
  const { haze, leaf, ground, stone } = palette;
  const skyWithClouds = sky(palette, 444) + clouds(chance, 4, 70, 150);
  const mountains = peaks(chance, 400, 270, withHaze(stone, haze, 0.3), '#ffffff');
  // Each row of firs is followed by a row of snow, which is painted over the feet of the trees.
  // Keep these pairs together when adding a row.
  const farFirs = firs(chance, 410, 62, withHaze(leaf, haze, 0.45));
  const farSnow = hills(chance, 424, 16, '#eaf5fc');
  const nearFirs = firs(chance, 470, 96, withHaze(leaf, haze, 0.1));
  const middleSnow = hills(chance, 486, 20, '#f6fbff');
  const nearSnow = hills(chance, 600, 26, mix(ground, '#ffffff', 0.3));
  const leftTree = scaledAt(150, 600, 1.5, tree(palette, 'snowy', 1).svg);
  const rightTree = scaledAt(1480, 620, 1.8, tree(palette, 'snowy', 2).svg);
  const snowflakes = times(70, () => {
    const [x, y] = [chance.between(0, BACKDROP_WIDTH), chance.between(0, 700)];
    return disc(x, y, chance.between(2, 5), '#ffffff', ' opacity=".8"');
  });
  return (
    skyWithClouds +
    mountains +
    farFirs +
    farSnow +
    nearFirs +
    middleSnow +
    nearSnow +
    leftTree +
    rightTree +
    snowflakes
  );
});

const CANDY_COLORS: readonly Color[] = ['#ff8fb8', '#8fd0ff', '#ffd27a', '#b99cf5'];

/** Pink hills with giant lollipops. */
export const candyland = backdrop((palette, chance) => {
  const { haze, ground, leaf } = palette;
  const skyWithClouds = sky(palette, 460) + clouds(chance, 6, 80, 240, '#fff6fb');
  const pinkHills = hills(chance, 380, 60, withHaze('#ffb3d4', haze, 0.35));
  const purpleHills = hills(chance, 430, 40, withHaze('#b6a4f0', haze, 0.3));
  // The nine lollipops stand 180 apart. Even at the largest size, a candy is only about 92 wide,
  // so they don't overlap. The meadows are painted afterwards and can hide the lower ends of the
  // sticks.
  const lollipops = times(9, (i) => {
    const y = 470 + chance.between(-20, 14);
    const size = chance.between(0.7, 1.1);
    return scaledAt(90 + i * 180, y, size, drawLollipop(chance.pick(CANDY_COLORS)));
  });
  const farMeadow = hills(chance, 480, 22, leaf);
  const nearMeadow = hills(chance, 560, 24, ground);
  const sprinkles = scatterOnFloor(chance, 580, 50, (x, y, size) => {
    // The sprinkle is centred on the origin, so that it turns and grows around its own middle.
    // Half a turn is enough, because it looks the same upside down.
    const sprinkle = box(-7, -2.5, 14, 5, 2.5, chance.pick(CANDY_COLORS));
    return moved(x, y, sprinkle, chance.between(0, 180), size);
  });
  return skyWithClouds + pinkHills + purpleHills + lollipops + farMeadow + nearMeadow + sprinkles;
});

function drawLollipop(color: Color): string {
  // The stick reaches from -110 to 80, so it continues below the origin. Its upper 20 units
  // disappear behind the candy, whose lower edge is at -132 + 42 = -90.
  const stick = box(-5, -110, 10, 190, 5, '#ffffff');
  const candy = disc(0, -132, 42, color);
  const spiral = line('M0 -132 q10 -10 16 2 q4 18 -16 18 q-26 -2 -24 -24 q4 -26 30 -24', '#ffffff', 7, 0.85);
  return stick + candy + spiral;
}

/** Steep mountains in the mist, in the style of an ink painting. */
export const mistyMountains = backdrop((palette, chance) => {
  const { haze, leaf, stone } = palette;
  const farColor = withHaze(stone, haze, 0.42);
  const nearColor = withHaze(darker(stone, 0.34), haze, 0.16);
  const drawMist = (y: number) =>
    times(6, (i) => {
      // The ovals are 520 wide, and their centres are at most 320 + 120 = 440 apart, so the band
      // of mist has no holes.
      const [x, mistY] = [i * 320 + chance.between(-60, 60), y + chance.between(-14, 14)];
      return oval(x, mistY, 260, 26, haze, ' opacity=".62"');
    });
  const drawBird = (x: number, y: number) =>
    line(`M${x} ${y} q8 -9 14 0 q7 -9 15 -1`, darker(stone, 0.6), 3.5);

  const skyWithSun = sky(palette) + sun(1120, 150, 58, '#e2694c');
  const farPeaks = times(5, (i) => drawMistyMountain(140 + i * 350, chance.between(130, 220), 230, farColor));
  const farMist = drawMist(430);
  const nearPeaks = times(4, (i) =>
    drawMistyMountain(20 + i * 480, chance.between(220, 300), 260, nearColor),
  );
  const nearMist = drawMist(520);
  const birds = drawBird(620, 190) + drawBird(668, 214) + drawBird(590, 226);
  const meadow = hills(chance, 590, 18, withHaze(leaf, haze, 0.3));
  const grass = withOpacity(0.9, scatterOnFloor(chance, 600, 30, grassTuftDrawer(leaf)));
  return skyWithSun + farPeaks + farMist + nearPeaks + nearMist + birds + meadow + grass;
});

/** Draws a steep mountain whose foot fades into the mist. */
function drawMistyMountain(x: number, topY: number, halfWidth: number, color: Color): string {
  const mountain = drawFadingShape(steepMountainPath(x, topY, halfWidth), color);
  // The cracks don't fade with the mountain, so they must end well above its foot. With the lowest
  // top, 300, the right crack ends at 440, while the mountain vanishes near 529.
  const leftCrack = `M${x - halfWidth * 0.06} ${topY + 30} q-8 50 -34 92`;
  const rightCrack = `M${x + halfWidth * 0.12} ${topY + 50} q14 44 22 90`;
  const cracks = line(`${leftCrack} ${rightCrack}`, darker(color, 0.3), 5, 0.25);
  return mountain + cracks;
}

/** Draws a shape that is opaque at the top and invisible at the bottom. */
function drawFadingShape(d: string, color: Color): string {
  // Mountains of the same colour repeat this id. That works because the gradient depends on
  // nothing but the colour. If it ever takes another parameter, the id must include it. The `#` is
  // dropped because `url(#...)` adds its own.
  const gradientId = `ink${color.slice(1)}`;
  const gradient =
    `<linearGradient id="${gradientId}" x2="0" y2="1"><stop offset="0" stop-color="${color}"/>` +
    `<stop offset=".5" stop-color="${color}" stop-opacity=".8"/>` +
    `<stop offset=".88" stop-color="${color}" stop-opacity="0"/></linearGradient>`;
  return gradient + path(d, `url(#${gradientId})`);
}

/** Returns the path of a steep mountain, from the left end of its foot over the top to the right end. */
function steepMountainPath(x: number, topY: number, halfWidth: number): string {
  // All mountains share this foot, however high their top is. The gradient ends at 88 percent of
  // the height, so near mountains with tops from 220 to 300 vanish at about 519 to 529, which is
  // where the near mist lies.
  const footY = 560;
  const height = footY - topY;
  /** `dx` goes from -1 on the left to 1 on the right, `dy` from 0 at the top to 1 at the foot. */
  const pointAt = (dx: number, dy: number): Point => [x + dx * halfWidth, topY + dy * height];
  // The points are uneven on purpose of shape: the left side is steeper near the top than the
  // right. For x 140, top 160 and half width 230, the second point is (140 - 142.6, 160 + 248) =
  // (-2.6, 408).
  const outline = smoothPath([
    pointAt(-1, 1),
    pointAt(-0.62, 0.62),
    pointAt(-0.34, 0.2),
    pointAt(-0.12, 0.01),
    pointAt(0.1, 0.03),
    pointAt(0.3, 0.26),
    pointAt(0.56, 0.52),
    pointAt(1, 1),
  ]);
  // Closing the path draws the straight foot from the right end back to the left.
  return `${outline}z`;
}

/** The misty mountains with bamboo and a pine in the foreground. */
export const mistyMountainsWithTrees: DrawBackdrop = (palette, seed) => {
  const mountains = mistyMountains(palette, seed);
  const bamboo = scaledAt(250, 640, 1.5, trees.bamboo(palette.leaf));
  const pine = scaledAt(1360, 650, 1.35, `<g>${drawPine(palette.leaf, palette.wood)}</g>`);
  // Only `svg` is replaced, so the other properties of the backdrop carry over. The trees take no
  // values from the seed and are appended last, in front of the meadow.
  return { ...mountains, svg: mountains.svg + bamboo + pine };
};

/** Draws a crooked pine with three flat branches. */
function drawPine(leafColor: Color, woodColor: Color): string {
  const trunk = path(
    'M-14 4 Q0 -40 -22 -80 Q-40 -108 -78 -112 Q-34 -124 -8 -96 Q10 -120 44 -126 Q20 -100 10 -74 Q-2 -40 18 4z',
    darker(woodColor, 0.3),
  );
  // The side branches of the trunk end at (-78, -112) and (44, -126). Their needles are centred 6
  // above these tips, so they have to move along when the trunk path changes.
  const leftNeedles = drawNeedles(-78, -118, 48, leafColor);
  const rightNeedles = drawNeedles(44, -132, 54, leafColor);
  const upperNeedles = drawNeedles(-14, -150, 50, leafColor);
  return trunk + leftNeedles + rightNeedles + upperNeedles;
}

/** Draws the flat needles of one branch around (x, y), with light on top. */
function drawNeedles(x: number, y: number, halfWidth: number, color: Color): string {
  const shade = oval(x, y, halfWidth, 15, darker(color, 0.24));
  // The light oval is smaller and moved to the upper left, which leaves a wider dark rim at the
  // lower right. For a half width of 48, the rim is 15.6 wide on the right and 3.6 on the left.
  const light = oval(x - 6, y - 5, halfWidth * 0.8, 9, lighter(color, 0.06));
  return shade + light;
}

/** A wide meadow with mountains in the distance. */
export const meadow = backdrop((palette, chance) => {
  const { leaf, haze, ground, stone } = palette;
  // The two mixes leave about 35 percent leaf, 35 percent sky and 30 percent haze, so the
  // mountains look bluer or paler than the hills only as far as the palette's sky does.
  const mountainColor = withHaze(mix(leaf, palette.sky, 0.5), haze, 0.3);
  const skyWithClouds = sky(palette, 420) + sun(1240, 120, 56) + clouds(chance, 5, 90, 220);
  const mountains = peaks(chance, 430, 170, mountainColor);
  const distantHills = hills(chance, 384, 36, withHaze(leaf, haze, 0.34));
  const edgeOfForest = woods(chance, 424, 26, withHaze(leaf, haze, 0.08), 450);
  const grass = plainFloor(ground, 444) + scatterOnFloor(chance, 444, 70, grassTuftDrawer(ground));
  const pebbles = scatterOnFloor(chance, 470, 12, pebbleDrawer(stone));
  return skyWithClouds + mountains + distantHills + edgeOfForest + grass + pebbles;
});
