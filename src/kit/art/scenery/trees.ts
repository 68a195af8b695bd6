import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Circle } from '../billow.ts';
import { billow } from '../billow.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { groundShadow, line, moved, outlined, path, times } from '../shapes.ts';

const TRUNK_COLOR: Color = '#8a5a36';

function drawTrunk(width: number, height: number, color: Color = TRUNK_COLOR): string {
  const [halfBottomWidth, halfTopWidth] = [width / 2 + 4, width / 2];
  return (
    path(
      `M${-halfBottomWidth} 3 Q${-halfTopWidth} -8 ${-halfTopWidth} -${height} H${halfTopWidth} Q${halfTopWidth} -8 ${halfBottomWidth} 3 Q0 8 ${-halfBottomWidth} 3z`,
      color,
      outlined,
    ) +
    path(
      `M${halfTopWidth * 0.1} 2 V-${height - 3} H${halfTopWidth - 2} Q${halfTopWidth - 2} -8 ${halfBottomWidth - 3} 2z`,
      darker(color, 0.2),
    )
  );
}

/** Draws a round treetop, slightly different for each seed. */
function drawCrown(seed: number, color: Color): string {
  const chance = new Chance(seed);
  const vary = (value: number) => value + chance.between(-4, 4);
  const circles: Circle[] = [
    [vary(-36), vary(-66), vary(27)],
    [vary(36), vary(-68), vary(28)],
    [vary(-22), vary(-98), vary(29)],
    [vary(22), vary(-102), vary(30)],
    [0, -72, 36],
  ];
  return billow(circles, color);
}

function drawPine(color: Color): string {
  const drawTier = (y: number, halfWidth: number, height: number) => {
    const bottomY = y + 8;
    const shape = `M0 ${y - height} L${halfWidth} ${y} Q${halfWidth * 0.62} ${bottomY + 3} ${halfWidth * 0.38} ${bottomY - 5} Q0 ${bottomY + 8} ${-halfWidth * 0.38} ${bottomY - 5} Q${-halfWidth * 0.62} ${bottomY + 3} ${-halfWidth} ${y}z`;
    return (
      path(shape, color, outlined) +
      path(
        `M2 ${y - height + 8} L${halfWidth - 8} ${y - 1} Q${halfWidth * 0.62} ${bottomY - 1} ${halfWidth * 0.4} ${bottomY - 9} Q16 ${bottomY} 6 ${bottomY}z`,
        darker(color, 0.18),
      ) +
      line(`M-5 ${y - height + 20} L${-halfWidth * 0.56} ${y - 10}`, lighter(color, 0.32), 6, 0.8)
    );
  };
  return drawTrunk(18, 30) + drawTier(-26, 54, 62) + drawTier(-62, 44, 56) + drawTier(-96, 33, 50);
}

/** All trees stand on the origin. Most are about 150 px high. */
export const trees = {
  round: (color: Color, seed: number) => drawTrunk(20, 50) + drawCrown(seed, color),

  blossom: (color: Color, seed: number) => {
    const chance = new Chance(seed);
    const drawPetal = () =>
      `<circle cx="${chance.between(-48, 48)}" cy="${chance.between(-110, -50)}" r="${chance.between(2.5, 4)}" fill="#ffffff" opacity=".8"/>`;
    return drawTrunk(20, 52, '#7a4a3a') + drawCrown(seed, mix('#ffa6c6', color, 0.03)) + times(14, drawPetal);
  },

  autumn: (_color: Color, seed: number) =>
    drawTrunk(20, 50) + drawCrown(seed, (['#e8903a', '#d9622f', '#e8b43a'] as const)[seed % 3]!),

  pine: drawPine,

  snowy: (color: Color) =>
    drawPine(color) +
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
    const drawLeaf = (angle: number, length: number, fill: Color) =>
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
      drawLeaf(168, 66, darker(color, 0.2)) +
      drawLeaf(12, 66, darker(color, 0.2)) +
      drawLeaf(214, 70, color) +
      drawLeaf(-34, 70, color) +
      drawLeaf(262, 50, lighter(color, 0.14)) +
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
    const drawCane = (x: number, height: number, fill: Color) =>
      path(`M${x - 6} 2 V-${height} h12 V2 q-6 4 -12 0z`, fill, outlined) +
      times(Math.floor(height / 30), (i) => line(`M${x - 5} ${-24 - i * 30} h10`, darker(fill, 0.35), 3.5));
    const drawLeaf = (x: number, y: number, degrees: number) =>
      moved(x, y, path('M0 0 Q18 -12 40 0 Q18 8 0 0z', lighter(color, 0.12), outlined), degrees);
    return (
      drawCane(-20, 108, darker(color, 0.12)) +
      drawCane(18, 124, darker(color, 0.06)) +
      drawCane(0, 146, color) +
      drawLeaf(2, -136, -30) +
      drawLeaf(-2, -112, 200) +
      drawLeaf(22, -104, 12) +
      drawLeaf(-24, -90, 160) +
      drawLeaf(2, -80, -16)
    );
  },
} as const satisfies Record<string, (color: Color, seed: number) => string>;

export type TreeKind = keyof typeof trees;

export function tree(palette: Palette, kind: TreeKind = 'round', seed = 0): Art {
  return artAt(-84, -178, 168, 198, groundShadow(52, 14, 2, 3) + trees[kind](palette.leaf, seed));
}
