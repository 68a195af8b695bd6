import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Round } from '../billow.ts';
import { billow } from '../billow.ts';
import { Chance } from '../Chance.ts';
import { darker } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, groundShadow, outlined, path, times } from '../shapes.ts';

/** A length of white fence that joins with the next one; its posts stand on the origin's line. */
export function fence(): Art {
  const color = '#fdf9f0';
  const pale = (x: number) =>
    path(`M${x} 2 V-48 L${x + 9} -58 L${x + 18} -48 V2z`, color, outlined) +
    path(`M${x + 11} 0 V-48 L${x + 16} -46 V0z`, darker(color, 0.15));
  return artAt(
    0,
    -62,
    80,
    68,
    groundShadow(40, 6, 40, 2) +
      box(-6, -42, 92, 9, 3, darker(color, 0.14), outlined) +
      box(-6, -20, 92, 9, 3, darker(color, 0.14), outlined) +
      times(3, (i) => pale(4.5 + i * 26.6)),
  );
}

/** A hedge, as long as it needs to be. */
export function hedge(palette: Palette, width: number, seed = 0): Art {
  const chance = new Chance(seed);
  const count = Math.max(2, Math.round(width / 30));
  const rounds = Array.from({ length: count }, (_, i): Round => {
    const x = 22 + ((width - 44) * i) / (count - 1);
    return [Math.round(x), -24 + chance.between(-5, 3), 21 + chance.between(0, 3)];
  });
  const low = rounds.map(([x]): Round => [x, -13, 17]);
  return artAt(
    0,
    -56,
    width,
    66,
    groundShadow(width / 2, 8, width / 2, 2) + billow([...low, ...rounds], palette.leaf),
  );
}
