import type { Art } from '../Art.ts';
import { art, artAt } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import {
  box,
  clipped,
  disc,
  fineline,
  groundShadow,
  line,
  outlined,
  path,
  stroke,
  times,
} from '../shapes.ts';
import type { Round } from './billow.ts';
import { billow } from './billow.ts';

/** A wall seen from above is built of blocks: so wide, so deep, and so high in front. */
const BLOCK = 70;
const TOP = 58;
const FRONT = 54;

const cracks = (color: Color, chance: Chance): string => {
  const x = chance.between(10, 20);
  return line(`M${x} ${TOP + 20} h20 M${x + 24} ${TOP + 36} h16`, darker(color, 0.3), 5);
};

/** What stands in the way, seen from above: a lit top and a dark front. */
const wallBlocks = {
  stone: ({ stone }: Palette, chance: Chance) => [stone, cracks(darker(stone, 0.24), chance)] as const,
  wood: ({ wood }: Palette) =>
    [
      lighter(wood, 0.14),
      line(`M24 ${TOP + 8} V${TOP + FRONT - 8} M46 ${TOP + 8} V${TOP + FRONT - 8}`, darker(wood, 0.42), 4),
    ] as const,
  brick: () =>
    [
      '#d98062',
      line(
        `M4 ${TOP + 19} H66 M4 ${TOP + 36} H66 M36 ${TOP + 4} v13 M18 ${TOP + 21} v13 M52 ${TOP + 21} v13 M36 ${TOP + 38} v12`,
        '#7f3d30',
        3.5,
      ),
    ] as const,
  ice: () =>
    [
      '#bfe8fa',
      line(`M16 ${TOP + 36} L30 ${TOP + 14} M28 ${TOP + 40} L38 ${TOP + 26}`, '#ffffff', 5, 0.7),
    ] as const,
  steel: ({ stone }: Palette) =>
    [
      darker(stone, 0.1),
      [12, 58]
        .map((x) => disc(x, TOP + 14, 3.5, darker(stone, 0.55)) + disc(x, TOP + 40, 3.5, darker(stone, 0.55)))
        .join(''),
    ] as const,
} as const;

export type WallKind = keyof typeof wallBlocks;

export function wallBlock(palette: Palette, kind: WallKind = 'stone', seed = 0): Art {
  const [color, front] = wallBlocks[kind](palette, new Chance(seed));
  return artAt(
    0,
    -TOP - FRONT + 30,
    BLOCK,
    TOP + FRONT + 4,
    `<g transform="translate(0 ${32 - TOP - FRONT})">${
      box(2, TOP - 20, BLOCK - 4, FRONT + 18, 6, darker(color, 0.28), outlined) +
      box(4, TOP + FRONT - 12, BLOCK - 8, 8, 4, darker(color, 0.38)) +
      front +
      box(2, 2, BLOCK - 4, TOP, 8, lighter(color, 0.12), outlined) +
      box(5, TOP - 8, BLOCK - 10, 8, 5, darker(color, 0.06)) +
      line('M12 13 H44', '#ffffff', 6, 0.55)
    }</g>`,
  );
}

/** Bricks of a house or a yard, seen from the front; goes on seamlessly. */
export function brickTile(color: Color = '#d98062'): Art {
  const row = (y: number, shift: number) =>
    [-80, -40, 0, 40, 80].map((x, i) => {
      const own = (i + y / 20) % 3 === 0 ? lighter(color, 0.1) : color;
      return (
        box(x + shift + 1.5, y + 1.5, 37, 17, 3, darker(own, 0.12)) +
        box(x + shift + 1.5, y + 1.5, 37, 14, 3, own)
      );
    });
  const rows = [0, 20, 40, 60].flatMap((y, i) => row(y, i % 2 ? 20 : 0));
  return art(80, 80, box(0, 0, 80, 80, 0, darker(color, 0.3)) + rows.join(''));
}

/** A length of fence that joins with the next one; its posts stand on the origin's line. */
export function fence(palette: Palette, white = false): Art {
  const color = white ? '#fdf9f0' : lighter(palette.wood, 0.16);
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

/** A gate or a cave's mouth in a wall. */
export function gate(palette: Palette, open = false): Art {
  const { stone, wood } = palette;
  const leaf = (x: number) =>
    box(x, -92, 36, 92, 2, lighter(wood, 0.08), fineline) +
    line(`M${x + 12} -90 V-4 M${x + 24} -90 V-4`, darker(wood, 0.28), 3) +
    box(x, -74, 36, 8, 0, '#5c6470') +
    box(x, -26, 36, 8, 0, '#5c6470');
  return artAt(
    -64,
    -134,
    128,
    146,
    groundShadow(62, 10) +
      path('M-58 2 V-80 Q-58 -130 0 -130 Q58 -130 58 -80 V2z', stone, outlined) +
      path('M-38 2 V-74 Q-38 -106 0 -106 Q38 -106 38 -74 V2z', '#2b2430', outlined) +
      (open
        ? ''
        : clipped(
            'gate',
            path('M-36 0 V-74 Q-36 -104 0 -104 Q36 -104 36 -74 V0z', '#ffffff'),
            leaf(-37) + leaf(1),
          ) +
          disc(-6, -48, 4, '#ffd65c', fineline) +
          disc(8, -48, 4, '#ffd65c', fineline)) +
      times(5, (i) =>
        path(
          'M0 -108 v-16',
          'none',
          `${stroke(darker(stone, 0.28), 4)} transform="rotate(${i * 36 - 72} 0 -74)"`,
        ),
      ) +
      line('M-56 -40 h14 M42 -40 h14', darker(stone, 0.28), 4),
  );
}
