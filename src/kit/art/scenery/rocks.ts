import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { radialGradient } from '../paint.ts';
import { disc, groundShadow, line, moved, outlined, path } from '../shapes.ts';

/** A rock with an angular top, slightly different for each seed. */
export function rock(palette: Palette, seed = 0): Art {
  const { stone } = palette;
  const chance = new Chance(seed);
  const vary = (value: number) => Math.round(value + chance.between(-5, 5));
  const [leftX, peakX, rightX] = [vary(-22), vary(-2), vary(24)];
  const [leftY, peakY, rightY] = [vary(-38), vary(-52), vary(-36)];

  const upperCorners = `L${leftX} ${leftY} L${peakX} ${peakY} L${rightX} ${rightY}`;
  const body = path(`M-42 2 L-38 -18 ${upperCorners} L40 -14 L42 2 Q0 8 -42 2z`, stone, outlined);
  // Both sides stay a few pixels away from the corners, so that they don't cover the outline.
  const shadedPath = `M${peakX} ${peakY + 3} L${rightX - 1} ${rightY + 2} L38 -13 L40 1 Q20 4 4 4 L10 -20z`;
  const shadedSide = path(shadedPath, darker(stone, 0.2));
  const litPath = `M${leftX + 3} ${leftY + 4} L${peakX - 1} ${peakY + 4} L8 -22 L-16 -20z`;
  const litSide = path(litPath, lighter(stone, 0.34));
  const cracks = line('M-26 -8 h10 M18 -8 h8', darker(stone, 0.34), 4);
  return artAt(-52, -64, 104, 76, groundShadow(46, 10, 0, 1) + body + shadedSide + litSide + cracks);
}

/** Crystals that grow out of a mound. */
export function crystals(color: Color = '#b56cf2', moundColor: Color = '#6d6580'): Art {
  const glow = disc(0, -34, 48, radialGradient(faded(color, 0.5), faded(color, 0)));
  const leftCrystal = moved(-14, 0, drawCrystal(42, 10, color), -26);
  const rightCrystal = moved(16, 0, drawCrystal(46, 10, color), 24);
  const middleCrystal = moved(0, 0, drawCrystal(72, 13, color));
  const mound = path('M-34 2 Q-26 -12 -12 -7 Q2 -16 14 -8 Q28 -12 34 2 Q0 8 -34 2z', moundColor, outlined);
  const group = leftCrystal + rightCrystal + middleCrystal + mound;
  return artAt(-52, -96, 104, 106, groundShadow(42, 9) + glow + group);
}

/** Draws an upright crystal with a pointed top. */
function drawCrystal(height: number, halfWidth: number, color: Color): string {
  const shoulderY = -height + halfWidth;
  const tipY = -height - halfWidth * 0.6;
  const body = path(
    `M${-halfWidth} 0 V${shoulderY} L0 ${tipY} L${halfWidth} ${shoulderY} V0z`,
    color,
    outlined,
  );
  const shadedSide = path(
    `M2 0 V${-height - halfWidth * 0.2} L${halfWidth - 2} ${shoulderY} V0z`,
    darker(color, 0.22),
  );
  const highlight = line(`M${-halfWidth + 6} -10 V${shoulderY}`, lighter(color, 0.6), 4);
  return body + shadedSide + highlight;
}
