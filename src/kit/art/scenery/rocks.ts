import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { radialGradient } from '../paint.ts';
import { disc, groundShadow, line, moved, outlined, path } from '../shapes.ts';

export function rock(palette: Palette, seed = 0): Art {
  const chance = new Chance(seed);
  const vary = (value: number) => Math.round(value + chance.between(-5, 5));
  const [leftX, peakX, rightX] = [vary(-22), vary(-2), vary(24)];
  const [leftY, peakY, rightY] = [vary(-38), vary(-52), vary(-36)];
  const { stone } = palette;
  return artAt(
    -52,
    -64,
    104,
    76,
    groundShadow(46, 10, 0, 1) +
      path(
        `M-42 2 L-38 -18 L${leftX} ${leftY} L${peakX} ${peakY} L${rightX} ${rightY} L40 -14 L42 2 Q0 8 -42 2z`,
        stone,
        outlined,
      ) +
      path(
        `M${peakX} ${peakY + 3} L${rightX - 1} ${rightY + 2} L38 -13 L40 1 Q20 4 4 4 L10 -20z`,
        darker(stone, 0.2),
      ) +
      path(`M${leftX + 3} ${leftY + 4} L${peakX - 1} ${peakY + 4} L8 -22 L-16 -20z`, lighter(stone, 0.34)) +
      line('M-26 -8 h10 M18 -8 h8', darker(stone, 0.34), 4),
  );
}

/** Crystals that grow out of a mound. */
export function crystals(color: Color = '#b56cf2', moundColor: Color = '#6d6580'): Art {
  const drawCrystal = (x: number, height: number, width: number, degrees: number) =>
    moved(
      x,
      0,
      path(
        `M${-width} 0 V${-height + width} L0 ${-height - width * 0.6} L${width} ${-height + width} V0z`,
        color,
        outlined,
      ) +
        path(`M2 0 V${-height - width * 0.2} L${width - 2} ${-height + width} V0z`, darker(color, 0.22)) +
        line(`M${-width + 6} -10 V${-height + width}`, lighter(color, 0.6), 4),
      degrees,
    );
  return artAt(
    -52,
    -96,
    104,
    106,
    groundShadow(42, 9, 0, 0) +
      disc(0, -34, 48, radialGradient(faded(color, 0.5), faded(color, 0))) +
      drawCrystal(-14, 42, 10, -26) +
      drawCrystal(16, 46, 10, 24) +
      drawCrystal(0, 72, 13, 0) +
      path('M-34 2 Q-26 -12 -12 -7 Q2 -16 14 -8 Q28 -12 34 2 Q0 8 -34 2z', moundColor, outlined),
  );
}
