import type { Art, Color } from '#kit';
import {
  artAt,
  barrel,
  box,
  car,
  compose,
  darker,
  fineline,
  at as from,
  groundShadow,
  icon,
  lamp,
  lighter,
  line,
  outlined,
  palettes,
  path,
  rimOutside,
  rock,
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
export const lowTree = (kind: Parameters<typeof tree>[1], leaf: Color, by = 0.72): Art =>
  scaled(by, tree({ ...palettes.desert, leaf }, kind, 1));
export const cactus = lowTree('cactus', '#5fae54', 0.62);
