/*
 * Provides what lies flat on a map: floor tiles, leaves, kerbs, raked sand, camps, signposts and
 * arrows. Constants hold art that is built once, and the functions place it as parts at map
 * coordinates. Colours are derived from the `temple` palette where things have to match, above all
 * the dark edge that floors, kerb stones and the arrow share.
 */
import type { Art, Color, PartSource } from '#kit';
import {
  art,
  artAt,
  box,
  darker,
  fineline,
  groundTile,
  lighter,
  line,
  oval,
  path,
  picture,
  ribbon,
  scatteredPoints,
  shape,
  stroke,
  text,
  times,
  whiteTextOn,
} from '#kit';
import { temple } from '../palette.ts';
import type { Area } from './walls.ts';

// Flat decorations without collision.

const leaf = (color: Color): Art =>
  artAt(
    -14,
    -10,
    28,
    20,
    path('M-11 4 Q-6 -8 11 -5 Q6 8 -11 4z', color) + line('M-9 3 L7 -3', darker(color, 0.25), 2),
  );
/**
 * `scatteredLeaves` and its `% 3` rely on there being three leaves here.
 */
const leaves = [leaf('#d9622f'), leaf('#e8a33a'), leaf('#c23f33')];

/**
 * Colour and angle depend on the index alone. Leaf 6 gets the first colour and 402 % 360 = 42
 * degrees. Since 67 and 360 share no factor, an angle comes back only after 360 leaves.
 */
export const scatteredLeaves = (count: number, area: Area): PartSource[] =>
  scatteredPoints(count, area).map((at, i) => picture(leaves[i % 3]!, { ...at, angle: (i * 67) % 360 }));

export const slabTile = groundTile(temple, 'stone');
export const sandTile = groundTile(temple, 'sand');
export const matTile = groundTile(temple, 'mats');
const FLOOR_EDGE_COLOR = darker(temple.stone, 0.26);

/**
 * Each floor's edge is a rectangle this much larger on each side. `pavedFloor` draws the edges of
 * one call before its tiles, so a tile covers a neighbour's edge: with floors that meet at y 500,
 * the upper one's edge reaches 508 but is hidden there. Floors from separate calls don't join in
 * this way.
 */
const FLOOR_EDGE_PX = 8;
/** Draws one floor with a common edge. Areas that touch are joined. */
export const pavedFloor = (tile: Art, ...areas: readonly Area[]): PartSource[] => [
  ...areas.map(([x, y, width, height]) =>
    shape('rect', {
      x: x - FLOOR_EDGE_PX,
      y: y - FLOOR_EDGE_PX,
      width: width + FLOOR_EDGE_PX * 2,
      height: height + FLOOR_EDGE_PX * 2,
      color: FLOOR_EDGE_COLOR,
      radius: 14,
    }),
  ),
  ...areas.map(([x, y, width, height]) => picture(tile, { x, y, width, height, tiled: true })),
];

/**
 * The size of one repeat. `kerbAt` keeps the width and repeats the art downwards.
 */
const KERB_SIZE = { width: 40, height: 128 } as const;
/**
 * The three stone heights, 54, 40 and 34, add up to 128. Each stone is inset by 2 above and below,
 * which leaves joints of 4, also between the last stone of one repeat and the first of the next.
 */
const kerbStones: Art = art(
  KERB_SIZE.width,
  KERB_SIZE.height,
  box(0, 0, KERB_SIZE.width, KERB_SIZE.height, 0, FLOOR_EDGE_COLOR) +
    [
      [0, 54],
      [54, 40],
      [94, 34],
    ]
      .map(
        ([y = 0, height = 0]) =>
          box(5, y + 2, KERB_SIZE.width - 10, height - 4, 7, temple.stone) +
          line(`M12 ${y + 8} H${KERB_SIZE.width - 14}`, lighter(temple.stone, 0.4), 4),
      )
      .join(''),
);
/** Kerb stones between two kinds of ground. */
export const kerbAt = (x: number, y: number, height: number): PartSource =>
  picture(kerbStones, { x: x - KERB_SIZE.width / 2, y, width: KERB_SIZE.width, height, tiled: true });

/** Sand with circles drawn by a rake. */
export const rakedSand: Art = artAt(
  -230,
  -120,
  460,
  240,
  [
    [-90, 10, 5],
    [92, -18, 4],
  ]
    .map(([x = 0, y = 0, rings = 0]) =>
      Array.from({ length: rings }, (_, i) => {
        // Five rings give radii from 24 to 112, and four end at 90, so both sets stay within the
        // bounds of the art.
        const r = 24 + i * 22;
        return oval(x, y, r, r * 0.55, 'none', stroke(darker(temple.ground, 0.16), 5));
      }).join(''),
    )
    .join(''),
);

const STRAW_COLOR = '#dcc07a';
/** A straw mat with a blanket and a pillow. */
const bed = (blanket: Color): Art =>
  artAt(
    -66,
    -34,
    132,
    68,
    box(-62, -28, 124, 56, 5, STRAW_COLOR, fineline) +
      line('M-50 -14 H50 M-50 0 H50 M-50 14 H50', darker(STRAW_COLOR, 0.16), 3) +
      box(-18, -30, 74, 60, 8, blanket, fineline) +
      line('M-6 -24 V24 M4 -24 V24', lighter(blanket, 0.35), 4) +
      box(-54, -20, 22, 40, 10, '#f1e3c4', fineline),
  );
/**
 * `camp` takes one of each by index. The pillow is at the left end of the drawing, so the angles 8
 * and 174 turn the pillows of the two side beds away from the fire.
 */
const beds = [bed('#7d5a86'), bed('#5f7d8e'), bed('#a85a44')];

/** A burnt-out campfire with stones around it. */
const campfireAshes: Art = artAt(
  -48,
  -34,
  96,
  68,
  oval(0, 0, 34, 21, '#5a4a40') +
    oval(2, 2, 22, 12, '#8d8178') +
    line('M-20 8 L18 -8 M-16 -9 L20 9', '#3d2c24', 8) +
    times(9, (i) => {
      // Nine stones, 40 degrees apart, on an ellipse of 36 by 23, just outside the ashes of 34 by
      // 21.
      const angle = (i / 9) * Math.PI * 2;
      return oval(Math.cos(angle) * 36, Math.sin(angle) * 23, 10, 8, darker(temple.stone, 0.1), fineline);
    }),
);

/** A campfire with three beds around it. */
export const camp = (x: number, y: number): PartSource[] => [
  picture(campfireAshes, { x, y }),
  picture(beds[0]!, { x: x - 118, y: y - 14, angle: 8 }),
  picture(beds[1]!, { x: x + 118, y: y - 10, angle: 174 }),
  picture(beds[2]!, { x: x + 6, y: y + 108, angle: -90 }),
];

export const signpost = (caption: string, x: number, y: number): PartSource[] => {
  // The ribbon grows with the caption: three characters give 3 * 38 + 116 = 230, two give 192.
  // Half of it is taken off `x`, so `x` is the middle of the sign, while `y` is its top.
  const width = caption.length * 38 + 116;
  const ribbonArt = ribbon(temple.main, temple.roundness);
  return [
    picture(ribbonArt, { x: x - width / 2, y, width, anchor: [0, 0], scaleY: 0.8 }),
    text(caption, { x: x - width / 2, y, width, height: 56, ...whiteTextOn(temple.main, 32) }),
  ];
};

/**
 * Points to the right, with the origin in its middle, so a map places it by its centre.
 */
export const pathArrow: Art = artAt(
  -56,
  -36,
  112,
  72,
  path('M-50 -14 H4 V-32 L50 0 L4 32 V14 H-50z', lighter(temple.stone, 0.35), stroke(FLOOR_EDGE_COLOR, 4)),
);
