/*
 * Draws the objects that stand on the raid maps. Pieces with a fixed look are constants, drawn
 * once when the module loads, while pieces whose colour the map chooses are functions that draw a
 * new one for each call. The hand-drawn pieces start with a ground shadow, because later shapes
 * cover earlier ones. The others place, scale or recolour ready-made drawings of the kit.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  at,
  barrel,
  box,
  car,
  compose,
  darker,
  disc,
  fineline,
  groundShadow,
  lamp,
  lighter,
  line,
  marketStall,
  OUTLINE,
  outlined,
  outlinedLine,
  palettes,
  path,
  rock,
  scaled,
  sceneIcon,
  slab,
  times,
  tree,
} from '#kit';

// The objects on the maps. The origin of each drawing is the middle of its lower edge.

const sandbag = (x: number, y: number, color: Color) =>
  box(x, y, 40, 22, 10, color, fineline) + line(`M${x + 10} ${y + 7} h12`, lighter(color, 0.5), 4);

/**
 * The upper bags come after the lower ones, so they overlap them by 2 to 4 units and look stacked.
 * The frame reaches further to the right, to 62, because the fourth bag ends at 56.
 */
export const sandbags = (color: Color = '#d8b98a'): Art =>
  artAt(
    -44,
    -52,
    106,
    62,
    groundShadow(44, 9) +
      sandbag(-42, -22, color) +
      sandbag(0, -22, color) +
      sandbag(-22, -42, lighter(color, 0.1)) +
      sandbag(16, -40, color),
  );

export const barrels = scaled(
  0.72,
  compose(at(-14, -10, barrel(palettes.desert)), at(24, 4, barrel(palettes.desert))),
);

/**
 * The five ribs are 13 units apart, at x = -26, -13, 0, 13 and 26, which centres them. Another
 * count or gap needs another start value.
 */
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

/** A small boat on land. */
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

/** A harbour crane with a crate. */
export const crane: Art = artAt(
  -70,
  -176,
  178,
  188,
  groundShadow(44, 10) +
    outlinedLine('M0 -8 V-150 M0 -146 L82 -160', '#f0b23c', 15) +
    line('M0 -112 L46 -152', OUTLINE, 4) +
    outlinedLine('M0 -150 L-46 -132', '#f0b23c', 11) +
    slab(-64, -140, 32, 34, 5, '#6d7784') +
    line('M80 -158 V-112', OUTLINE, 4) +
    slab(56, -114, 48, 38, 4, '#c98f56') +
    line('M58 -95 H102', darker('#c98f56', 0.3), 4) +
    slab(-32, -28, 64, 30, 8, '#e2703f'),
);

export const desertStall = scaled(0.82, marketStall({ ...palettes.desert, main: '#e2703f' }));

/**
 * The stripes start at x = -44, -19, 6 and 31 and leave 2 units of the white panel free above and
 * below. The lamps have radius 6 and centres at -54, so they rest on the panel's upper edge at
 * -48.
 */
export const roadblock: Art = artAt(
  -56,
  -58,
  112,
  70,
  groundShadow(46, 8) +
    outlinedLine('M-36 0 V-44 M36 0 V-44', '#8d9098', 7) +
    box(-50, -48, 100, 26, 5, '#ffffff', outlined) +
    times(4, (i) => path(`M${-44 + i * 25} -24 l10 -22 h11 l-10 22z`, '#e8503c')) +
    disc(-36, -54, 6, '#ffc83d', fineline) +
    disc(36, -54, 6, '#ffc83d', fineline),
);

/** A broken billboard. */
export const billboard: Art = artAt(
  -78,
  -142,
  156,
  154,
  groundShadow(60, 9) +
    outlinedLine('M-46 0 V-60 M46 0 V-66', '#7d7468', 9) +
    path('M-72 -136 L70 -128 L66 -52 L18 -56 L4 -42 L-10 -54 L-70 -50z', '#e9dcc0', outlined) +
    path('M-62 -126 L-6 -123 L-14 -62 L-60 -60z', '#5fa8b8') +
    disc(-36, -94, 15, '#ffd84f') +
    line('M12 -112 h42 M12 -96 h34 M12 -80 h44', '#a8664c', 7),
);

export const truck = (color: Color): Art => scaled(0.8, car(color));
export const streetLamp = scaled(0.74, lamp());

/**
 * The control point at -46 lies above the frame, but the curve itself climbs only to -42, so the
 * frame doesn't cut it.
 */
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
  at(-36, -70, sceneIcon('noto:snowman', 72)),
);

/**
 * `stone` has to follow the spread, or the desert colour would replace it.
 */
export const boulder = (stone: Color): Art => scaled(0.7, rock({ ...palettes.desert, stone }, 2));

/** A tree that is low enough not to cover fighters. */
export const lowTree = (kind: Parameters<typeof tree>[1], leaf: Color, scale = 0.72): Art =>
  scaled(scale, tree({ ...palettes.desert, leaf }, kind, 1));
export const cactus = lowTree('cactus', '#5fae54', 0.62);
