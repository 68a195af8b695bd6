/*
 * Draws rocks and crystals as SVG strings that are layered from back to front. A rock gets its
 * shape from three corners that `createUpperCorners` varies by seed, and the body and both of its
 * sides are built from these same corners, so they fit together for each seed. Crystals don't use
 * chance: one upright shape is drawn in two sizes, tilted and set into a mound.
 */
import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { radialGradient } from '../paint.ts';
import { disc, groundShadow, line, moved, outlined, path } from '../shapes.ts';
import type { Point } from '../smooth.ts';

/** A rock with an angular top, slightly different for each seed. */
export function rock(palette: Palette, seed = 0): Art {
  const { stone } = palette;
  const { left, peak, right } = createUpperCorners(new Chance(seed));
  const bodyPath = `M-42 2 L-38 -18 L${point(left)} L${point(peak)} L${point(right)} L40 -14 L42 2 Q0 8 -42 2z`;
  const body = path(bodyPath, stone, outlined);
  // Both sides begin a few pixels below the corners, so that they don't cover the outline.
  const rightPath = `M${point(peak, 0, 3)} L${point(right, -1, 2)} L38 -13 L40 1 Q20 4 4 4 L10 -20z`;
  const shadedRightSide = path(rightPath, darker(stone, 0.2));
  // With unvaried corners, the left one at (-22, -38) becomes "-19 -34" and the peak at (-2, -52)
  // becomes "-3 -48".
  const leftPath = `M${point(left, 3, 4)} L${point(peak, -1, 4)} L8 -22 L-16 -20z`;
  const litLeftSide = path(leftPath, lighter(stone, 0.34));
  const cracks = line('M-26 -8 h10 M18 -8 h8', darker(stone, 0.34), 4);
  const drawing = body + shadedRightSide + litLeftSide + cracks;
  return artAt(-52, -64, 104, 76, groundShadow(46, 10, 0, 1) + drawing);
}

function createUpperCorners(chance: Chance): Readonly<Record<'left' | 'peak' | 'right', Point>> {
  // The offsets are too small to change the order of the corners. The peak stays between x = -7
  // and 3, with the left corner at -17 or less and the right one at 19 or more. Its lowest
  // position, -47, is still above the highest side corner at -43.
  const vary = (value: number) => Math.round(value + chance.between(-5, 5));
  // The order of these calls decides which number each corner gets. Another call in between would
  // reshape the existing rocks.
  const [leftX, peakX, rightX] = [vary(-22), vary(-2), vary(24)];
  const [leftY, peakY, rightY] = [vary(-38), vary(-52), vary(-36)];
  return { left: [leftX, leftY], peak: [peakX, peakY], right: [rightX, rightY] };
}

/** Returns the coordinates of a corner for a path, moved by (dx, dy). */
const point = ([x, y]: Point, dx = 0, dy = 0): string => `${x + dx} ${y + dy}`;

/** Crystals that grow out of a mound. */
export function crystals(color: Color = '#b56cf2', moundColor: Color = '#6d6580'): Art {
  const glow = disc(0, -34, 48, radialGradient(faded(color, 0.5), faded(color, 0)));
  const leftCrystal = moved(-14, 0, drawCrystal(42, 10, color), -26);
  const rightCrystal = moved(16, 0, drawCrystal(46, 10, color), 24);
  const middleCrystal = moved(0, 0, drawCrystal(72, 13, color));
  // The mound is drawn last to cover the flat bases of the crystals at y = 0.
  const mound = path('M-34 2 Q-26 -12 -12 -7 Q2 -16 14 -8 Q28 -12 34 2 Q0 8 -34 2z', moundColor, outlined);
  const group = leftCrystal + rightCrystal + middleCrystal + mound;
  return artAt(-52, -96, 104, 106, groundShadow(42, 9) + glow + group);
}

/** Draws an upright crystal with a pointed top. */
function drawCrystal(height: number, halfWidth: number, color: Color): string {
  // The tip rises above `height`. For 72 and 13, the shoulders are at -59 and the tip is at -79.8.
  const shoulderY = -height + halfWidth;
  const tipY = -height - halfWidth * 0.6;
  const bodyPath = `M${-halfWidth} 0 V${shoulderY} L0 ${tipY} L${halfWidth} ${shoulderY} V0z`;
  const body = path(bodyPath, color, outlined);
  const belowTipY = tipY + halfWidth * 0.4;
  const shadedPath = `M2 0 V${belowTipY} L${halfWidth - 2} ${shoulderY} V0z`;
  const shadedRightSide = path(shadedPath, darker(color, 0.22));
  const highlight = line(`M${-halfWidth + 6} -10 V${shoulderY}`, lighter(color, 0.6), 4);
  return body + shadedRightSide + highlight;
}
