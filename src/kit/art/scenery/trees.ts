import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Round } from '../billow.ts';
import { billow } from '../billow.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { groundShadow, line, moved, outlined, path, times } from '../shapes.ts';

const TRUNK: Color = '#8a5a36';

function trunk(width: number, height: number, color: Color = TRUNK): string {
  const [foot, top] = [width / 2 + 4, width / 2];
  return (
    path(
      `M${-foot} 3 Q${-top} -8 ${-top} -${height} H${top} Q${top} -8 ${foot} 3 Q0 8 ${-foot} 3z`,
      color,
      outlined,
    ) + path(`M${top * 0.1} 2 V-${height - 3} H${top - 2} Q${top - 2} -8 ${foot - 3} 2z`, darker(color, 0.2))
  );
}

/** A crown of round parts, a little different for each seed. */
function crown(seed: number, color: Color): string {
  const chance = new Chance(seed);
  const near = (value: number) => value + chance.between(-4, 4);
  const rounds: Round[] = [
    [near(-36), near(-66), near(27)],
    [near(36), near(-68), near(28)],
    [near(-22), near(-98), near(29)],
    [near(22), near(-102), near(30)],
    [0, -72, 36],
  ];
  return billow(rounds, color);
}

function pine(color: Color): string {
  const tier = (y: number, half: number, height: number) => {
    const low = y + 8;
    const shape = `M0 ${y - height} L${half} ${y} Q${half * 0.62} ${low + 3} ${half * 0.38} ${low - 5} Q0 ${low + 8} ${-half * 0.38} ${low - 5} Q${-half * 0.62} ${low + 3} ${-half} ${y}z`;
    return (
      path(shape, color, outlined) +
      path(
        `M2 ${y - height + 8} L${half - 8} ${y - 1} Q${half * 0.62} ${low - 1} ${half * 0.4} ${low - 9} Q16 ${low} 6 ${low}z`,
        darker(color, 0.18),
      ) +
      line(`M-5 ${y - height + 20} L${-half * 0.56} ${y - 10}`, lighter(color, 0.32), 6, 0.8)
    );
  };
  return trunk(18, 30) + tier(-26, 54, 62) + tier(-62, 44, 56) + tier(-96, 33, 50);
}

/** All kinds of trees stand on the origin; most are some 150 px high. */
export const trees = {
  round: (color: Color, seed: number) => trunk(20, 50) + crown(seed, color),

  blossom: (color: Color, seed: number) => {
    const chance = new Chance(seed);
    const petal = () =>
      `<circle cx="${chance.between(-48, 48)}" cy="${chance.between(-110, -50)}" r="${chance.between(2.5, 4)}" fill="#ffffff" opacity=".8"/>`;
    return trunk(20, 52, '#7a4a3a') + crown(seed, mix('#ffa6c6', color, 0.03)) + times(14, petal);
  },

  autumn: (_color: Color, seed: number) =>
    trunk(20, 50) + crown(seed, (['#e8903a', '#d9622f', '#e8b43a'] as const)[seed % 3]!),

  pine,

  snowy: (color: Color) =>
    pine(color) +
    path('M0 -147 L16 -122 Q8 -116 3 -121 Q-4 -113 -10 -119 L-16 -122z', '#ffffff') +
    path(
      'M-44 -62 L-24 -84 Q-18 -76 -26 -70 Q-26 -62 -34 -62z M44 -62 L28 -80 Q20 -72 28 -68 Q30 -60 36 -62z',
      '#ffffff',
    ) +
    path(
      'M-54 -26 L-32 -50 Q-24 -40 -32 -34 Q-32 -24 -42 -26z M54 -26 L36 -46 Q26 -38 34 -32 Q38 -22 46 -25z',
      '#ffffff',
    ),

  palm: (color: Color) => {
    const leaf = (angle: number, length: number, fill: Color) =>
      moved(
        14,
        -118,
        path(`M0 0 Q${length * 0.5} -26 ${length} 12 Q${length * 0.52} 2 0 12z`, fill, outlined) +
          line(`M10 0 Q${length * 0.5} -12 ${length * 0.82} 3`, darker(fill, 0.22), 3),
        angle,
      );
    return (
      path('M-12 3 Q-12 -60 4 -118 L22 -116 Q10 -60 12 3 Q0 8 -12 3z', '#b98a54', outlined) +
      times(6, (i) => line(`M${-9 + i * 2.6} ${-14 - i * 16} q9 5 18 0`, '#8a6036', 3.5)) +
      leaf(168, 66, darker(color, 0.2)) +
      leaf(12, 66, darker(color, 0.2)) +
      leaf(214, 70, color) +
      leaf(-34, 70, color) +
      leaf(262, 50, lighter(color, 0.14)) +
      times(2, (i) => `<circle cx="${4 + i * 17}" cy="-108" r="8" fill="#8a5a36"${outlined}/>`)
    );
  },

  bare: () =>
    path(
      'M-12 3 Q-6 -20 -8 -50 L-38 -84 L-32 -90 L-9 -68 L-10 -104 L-2 -104 L0 -72 L26 -106 L33 -101 L8 -60 Q6 -20 13 3 Q0 8 -12 3z',
      '#8a6a52',
      outlined,
    ) + line('M-2 -6 Q0 -30 -2 -56', '#6b4f3c', 4),

  cactus: (color: Color) =>
    path(
      'M-46 -66 a9 9 0 0 1 18 0 v14 q0 6 6 6 h8 V-96 a15 15 0 0 1 30 0 V-30 h6 q6 0 6 -6 v-18 a9 9 0 0 1 18 0 v20 q0 22 -22 22 h-8 V3 q-15 6 -30 0 V-28 h-10 q-22 0 -22 -22z',
      color,
      outlined,
    ) + line('M-4 -96 V-12 M6 -100 V-10 M-37 -64 v12 M37 -52 v16', lighter(color, 0.3), 3.5),

  bamboo: (color: Color) => {
    const cane = (x: number, height: number, fill: Color) =>
      path(`M${x - 6} 2 V-${height} h12 V2 q-6 4 -12 0z`, fill, outlined) +
      times(Math.floor(height / 30), (i) => line(`M${x - 5} ${-24 - i * 30} h10`, darker(fill, 0.35), 3.5));
    const leaf = (x: number, y: number, turn: number) =>
      moved(x, y, path('M0 0 Q18 -12 40 0 Q18 8 0 0z', lighter(color, 0.12), outlined), turn);
    return (
      cane(-20, 108, darker(color, 0.12)) +
      cane(18, 124, darker(color, 0.06)) +
      cane(0, 146, color) +
      leaf(2, -136, -30) +
      leaf(-2, -112, 200) +
      leaf(22, -104, 12) +
      leaf(-24, -90, 160) +
      leaf(2, -80, -16)
    );
  },
} as const satisfies Record<string, (color: Color, seed: number) => string>;

export type TreeKind = keyof typeof trees;

export function tree(palette: Palette, kind: TreeKind = 'round', seed = 0): Art {
  return artAt(-84, -178, 168, 198, groundShadow(52, 14, 2, 3) + trees[kind](palette.leaf, seed));
}
