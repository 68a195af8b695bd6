import type { Art, Color } from '#kit';
import {
  art,
  artAt,
  barrel,
  box,
  car,
  compose,
  darker,
  down,
  fineline,
  at as from,
  groundShadow,
  icon,
  lamp,
  lighter,
  line,
  moved,
  outlined,
  oval,
  palettes,
  path,
  rimOutside,
  rock,
  rod,
  scaled,
  slab,
  times,
  tree,
} from '#kit';

// What stands on the maps, each on its origin.

const bag = (x: number, y: number, color: Color) =>
  box(x, y, 40, 22, 10, color, fineline) + line(`M${x + 10} ${y + 7} h12`, lighter(color, 0.5), 4);

export const sandbags = (color: Color = '#d8b98a'): Art =>
  artAt(
    -44,
    -52,
    106,
    62,
    groundShadow(44, 9) +
      bag(-42, -22, color) +
      bag(0, -22, color) +
      bag(-22, -42, lighter(color, 0.1)) +
      bag(16, -40, color),
  );

export const barrels = scaled(
  0.72,
  compose(from(-14, -10, barrel(palettes.desert)), from(24, 4, barrel(palettes.desert))),
);

export const well: Art = artAt(
  -48,
  -100,
  96,
  112,
  groundShadow(46, 12) +
    rod('M-32 -26 V-84 M32 -26 V-84', '#a9713e', 6) +
    path('M-44 -78 L0 -98 L44 -78z', '#d9603f', outlined) +
    slab(-38, -40, 76, 44, 12, '#c9b090') +
    oval(0, -34, 28, 9, '#3b4a5a', fineline),
);

export const container = (color: Color): Art =>
  artAt(
    -40,
    -76,
    80,
    86,
    groundShadow(42, 9) +
      slab(-38, -72, 76, 74, 4, color) +
      times(5, (i) => line(`M${-26 + i * 13} -34 v28`, darker(color, 0.34), 4)),
  );

/** A boat that was pulled ashore. */
export const dinghy: Art = artAt(
  -62,
  -46,
  124,
  56,
  groundShadow(58, 10) +
    path('M-58 -38 H58 Q50 2 18 2 H-30 Q-50 -4 -58 -38z', '#e8604f', outlined) +
    path('M-52 -36 H52 l-4 10 H-48z', '#fff1dc', fineline) +
    line('M-20 -18 H24', lighter('#e8604f', 0.4), 5),
);

export const truck = (color: Color): Art => scaled(0.8, car(palettes.school, color));
export const streetLamp = scaled(0.74, lamp());

export const snowWall: Art = artAt(
  -42,
  -44,
  84,
  54,
  groundShadow(42, 8) +
    path('M-40 2 V-26 Q-36 -42 -18 -38 Q0 -46 18 -38 Q38 -42 40 -26 V2z', '#ffffff', outlined) +
    path('M-37 0 V-14 Q0 -4 37 -14 V0z', '#bcd6e8') +
    line('M-26 -30 q8 -4 18 -2', '#dcecf6', 5),
);
export const snowman: Art = compose(
  artAt(-30, -10, 60, 20, groundShadow(28, 8)),
  from(-36, -70, rimOutside(icon('noto:snowman', 72))),
);

export const boulder = (stone: Color): Art => scaled(0.7, rock({ ...palettes.desert, stone }, 2));

/** Trees that are low enough not to hide who walks before them. */
export const low = (kind: Parameters<typeof tree>[1], leaf: Color, by = 0.72): Art =>
  scaled(by, tree({ ...palettes.desert, leaf }, kind, 1));

// ---- Low enough to walk over

export const pebbles = (stone: Color): Art =>
  artAt(
    -28,
    -18,
    56,
    28,
    oval(2, 4, 24, 5, '#3a2a28', ' opacity=".12"') +
      oval(-12, -2, 11, 7, stone, fineline) +
      oval(9, 1, 8, 5, lighter(stone, 0.2), fineline) +
      line('M-17 -5 q4 -3 8 -2', lighter(stone, 0.5), 3),
  );

export const rubble: Art = artAt(
  -34,
  -24,
  68,
  34,
  oval(0, 4, 30, 6, '#3a2a28', ' opacity=".14"') +
    slab(-26, -12, 24, 14, 2, '#b8705a') +
    slab(2, -8, 20, 11, 2, '#a9aab2') +
    slab(-10, -20, 20, 12, 2, '#c9826a'),
);

/** A little snow that the wind has left. */
export const drift: Art = artAt(
  -44,
  -20,
  88,
  30,
  oval(2, 2, 40, 7, '#b5cbdb') + path('M-40 2 Q-26 -16 -4 -13 Q22 -20 40 2 Q2 10 -40 2z', '#ffffff'),
);

const coil =
  'M-24 0 a24 10 0 1 0 48 0 a24 10 0 1 0 -48 0 M-17 -7 a17 8 0 1 0 34 0 a17 8 0 1 0 -34 0 M23 2 q8 6 16 1';
export const rope: Art = artAt(
  -34,
  -24,
  80,
  42,
  oval(0, 5, 30, 9, '#3a2a28', ' opacity=".14"') + line(coil, '#3a2a28', 10) + line(coil, '#d9ad6c', 5),
);

export const puddle: Art = artAt(
  -50,
  -18,
  100,
  36,
  oval(0, 0, 46, 14, '#8fa6b8') + oval(0, 2, 40, 10, '#a9c3d4') + line('M-24 -1 q8 -5 18 -5', '#ffffff', 3),
);

// ---- Beyond the upper edge

export const HORIZON = { width: 320, height: 64 } as const;

/** A picture that stands side by side along the edge, and the colour of what is seen above it. */
export interface Horizon {
  readonly edge: Art;
  readonly beyond: Color;
}
const strip = (beyond: Color, svg: string): Horizon => ({
  edge: art(HORIZON.width, HORIZON.height, svg),
  beyond,
});

export const dunes = strip(
  '#c98f58',
  box(0, 0, 320, 52, 0, '#c98f58') +
    path('M0 16 Q80 -14 160 16 T320 16 V52 H0z', '#dba868') +
    box(0, 46, 320, 9, 0, '#a8743f') +
    box(0, 55, 320, 9, 0, '#3a2a28', ' opacity=".12"'),
);

export const openSea = strip(
  '#2f8fc4',
  box(0, 0, 320, 46, 0, down('#2f8fc4', '#4fb4dc')) +
    times(4, (i) => line(`M${20 + i * 82} ${14 + (i % 2) * 16} q9 -7 18 0 t18 0`, '#bfe8f6', 4)) +
    box(0, 42, 320, 16, 0, '#8f9aa6') +
    box(0, 42, 320, 5, 0, '#d5dde4') +
    times(4, (i) => box(30 + i * 80, 38, 18, 16, 6, '#ffc83d', fineline)),
);

export const snowBank = strip(
  '#a9c8de',
  box(0, 0, 320, 50, 0, '#a9c8de') +
    path('M0 20 Q60 -8 120 18 T240 14 T320 20 V52 H0z', '#ffffff') +
    line('M0 52 H320', '#c4dcec', 7),
);

export const brokenWall = strip(
  '#5c606b',
  box(0, 0, 320, 56, 0, '#5c606b') +
    times(8, (i) =>
      moved(i * 40, 0, box(2, i % 3 ? 2 : 14, 36, 24, 3, '#868a95') + box(2, 28, 36, 22, 3, '#737782')),
    ) +
    box(0, 52, 320, 8, 0, '#3d4049'),
);

export const cactus = low('cactus', '#5fae54', 0.62);
