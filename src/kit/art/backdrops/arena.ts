/*
 * Draws a boxing-style hall in layers from back to front: wall, flags, three rows of spectators,
 * barrier, floor with rings, and spotlights on top of everything. Later layers cover the lower
 * ends of earlier ones, so the order in the final sum matters. Only the crowd uses random numbers,
 * and its rows take them from the same `chance` one after another. Distance is suggested by size
 * and colour: rows farther back are smaller and closer to the dark colour of the hall.
 */
import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, disc, line, oval, path, scaledAt, stroke, times } from '../shapes.ts';
import { backdrop } from './backdrop.ts';
import { BACKDROP_WIDTH, horizontalBand, plainFloor } from './layers.ts';

/** A fighting ring with a crowd. */
export const arena = backdrop((palette, chance) => {
  const { main, stone, ground, secondary } = palette;
  const darkColor = mix(darker(main, 0.62), '#2a1a34', 0.5);
  const coatColors: Color[] = [main, secondary, '#ffc83d', '#55c04a', '#f4f4f8', '#b56cf2'];
  // Blends all colours of a row towards the dark colour of the hall. The back row uses 0.62 and
  // the front row 0.2, so the nearest spectators are the most colourful.
  const crowdColors = (darkness: number): CrowdColors => {
    const darkened = (color: Color) => mix(color, darkColor, darkness);
    return {
      coatColors: coatColors.map(darkened),
      skinColors: SKIN_COLORS.map(darkened),
      lineColor: darkened('#4a3228'),
    };
  };

  const wallColor = verticalGradientBetween(0, 460, darker(darkColor, 0.3), lighter(darkColor, 0.14));
  const wall = horizontalBand(0, 500, wallColor);
  // In the middle, because counters cover the corners of the screen.
  const flags = times(3, (i) => drawFlag(628 + i * 140, i % 2 ? main : secondary));
  const backRow = drawCrowd(chance, 206, 17, crowdColors(0.62));
  const backRailing = horizontalBand(250, 16, darker(darkColor, 0.1));
  const middleRow = drawCrowd(chance, 286, 21, crowdColors(0.42));
  const middleRailing = horizontalBand(340, 18, darker(darkColor, 0.05));
  // Bodies reach 2.8 units below the face, here to about 382 + 2.8 * 26 = 455. The barrier starts
  // at 430 and hides where they end.
  const frontRow = drawCrowd(chance, 382, 26, crowdColors(0.2));
  const crowd = backRow + backRailing + middleRow + middleRailing + frontRow;

  const barrierColor = verticalGradientBetween(430, 506, lighter(stone, 0.15), darker(stone, 0.12));
  const barrier = horizontalBand(430, 76, barrierColor) + horizontalBand(430, 9, lighter(stone, 0.5));
  const banners = times(10, (i) =>
    box(26 + i * 160, 452, 128, 36, 6, i % 2 ? main : secondary, ' opacity=".85"'),
  );
  // The rings are much wider than high, so they seem to lie flat on the floor.
  const outerRing = oval(800, 630, 640, 92, 'none', stroke(lighter(ground, 0.45), 12));
  const innerRing = oval(800, 630, 190, 27, 'none', stroke(lighter(ground, 0.45), 9));
  const fightingRing = plainFloor(ground, 504) + outerRing + innerRing;
  const spotlights = drawSpotlight(360, -60) + drawSpotlight(1240, -320);
  return wall + flags + crowd + barrier + banners + fightingRing + spotlights;
});

function drawFlag(x: number, color: Color): string {
  // The lower edge has a notch: it rises from both corners at y 86 to y 64 in the middle.
  const cloth = path(`M${x} 0 h64 v86 l-32 -22 l-32 22z`, color);
  // Ends at y 79 on its right side, because the notch has risen by about 7 after 10 pixels. A
  // longer strip would stick out below the cloth.
  const lightEdge = path(`M${x} 0 h10 v79 l-10 7z`, lighter(color, 0.25));
  const emblem = disc(x + 32, 34, 13, '#ffe9b0');
  return cloth + lightEdge + emblem;
}

/** Draws a spotlight under the ceiling. `lean` moves the lit area sideways; negative values move it to the left. */
function drawSpotlight(x: number, lean: number): string {
  const fadingLight = verticalGradientBetween(40, 560, '#fff6d066', '#fff6d000');
  // The light widens from 40 at the lamp to 420 at y 560, centred on `x + lean`. For x 360 and
  // lean -60 it reaches from 90 to 510.
  const light = path(`M${x - 20} 40 h40 l${lean + 190} 520 h-420z`, fadingLight);
  const housing = box(x - 40, 14, 80, 30, 10, '#3a2a38');
  const bulb = oval(x, 44, 32, 9, '#fffbe0');
  return light + housing + bulb;
}

/**
 * Declared below `arena`, which works because the callback reads it only when a backdrop is drawn,
 * not while the module loads.
 */
const SKIN_COLORS: readonly Color[] = ['#ffdcb8', '#f0c090', '#ffe0c2', '#c98d62'];

interface CrowdColors {
  readonly coatColors: readonly Color[];
  readonly skinColors: readonly Color[];
  /** For hair, eyes and mouths. */
  readonly lineColor: Color;
}

/** Draws a row of spectators across the whole picture, enlarged by `scale`. Some of them cheer. */
function drawCrowd(chance: Chance, y: number, scale: number, colors: CrowdColors): string {
  // The extra 40 lets the row run past the right edge. At scale 17, spectators are 28.9 apart, so
  // a width of 1600 would need ceil(1640 / 28.9) = 57 of them.
  const count = Math.ceil((BACKDROP_WIDTH + 40) / (scale * SPECTATOR_SPACING));
  return times(count, (i) => {
    // Five random numbers are used per spectator: x, coat, skin, cheering and y. One more or less
    // would change everybody drawn after that.
    const x = Math.round(i * scale * SPECTATOR_SPACING + chance.between(-4, 4));
    const coatColor = chance.pick(colors.coatColors);
    const skinColor = chance.pick(colors.skinColors);
    const isCheering = chance.next() < 0.3;
    const spectator = drawSpectator(coatColor, skinColor, colors.lineColor, isCheering);
    return scaledAt(x, y + chance.between(-6, 6), scale, spectator);
  });
}

/** In the units of `drawSpectator`. */
const SPECTATOR_SPACING = 1.7;

/**
 * Draws a spectator around the middle of the face; 1 unit is about half the width of the head. Cheering spectators
 * raise their arms.
 */
function drawSpectator(coatColor: Color, skinColor: Color, lineColor: Color, isCheering: boolean): string {
  const body = box(-0.8, 0.6, 1.6, 2.2, 0.7, coatColor);
  const face = disc(0, 0, 0.72, skinColor);
  // The radius is slightly larger than the face's 0.72, so no skin shows around the hair. The
  // curve back to the start forms the fringe.
  const hair = path('M-0.74 0 a0.74 0.74 0 0 1 1.48 0 q-0.74 -0.4 -1.48 0z', lineColor);
  const eyes = disc(-0.26, 0.1, 0.09, lineColor) + disc(0.26, 0.1, 0.09, lineColor);
  const spectator = body + face + hair + eyes;
  if (!isCheering) {
    const smile = line('M-0.18 0.36 q0.18 0.16 0.36 0', lineColor, 0.1);
    return spectator + smile;
  }
  const raisedArms = line('M-0.66 1.2 L-1 -0.5 M0.66 1.2 L1 -0.5', coatColor, 0.42);
  const hands = disc(-1, -0.66, 0.24, skinColor) + disc(1, -0.66, 0.24, skinColor);
  const openMouth = oval(0, 0.4, 0.17, 0.2, lineColor);
  // The arms come first so that the body covers their lower ends at the shoulders.
  return raisedArms + hands + spectator + openMouth;
}
