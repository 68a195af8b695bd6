/*
 * Draws the things around the hut as separate pictures, each built from simple shapes in which
 * later ones cover earlier ones. Most have their origin at the foot, so a position says where they
 * stand, while the garden bed is drawn around its middle. Colours mostly come from the shared
 * palette, made lighter or darker for light and shade. landmarks.ts puts the pictures in the
 * world.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  at,
  box,
  compose,
  darker,
  disc,
  fineline,
  groundShadow,
  lighter,
  line,
  moved,
  outlined,
  outlineStroke,
  oval,
  path,
  signpost,
  slab,
  times,
} from '#kit';
import { wild } from '../palette.ts';

// Things that people have built outside. Players can't hit them and can walk over them.

const { wood, soil, leaf } = wild;

/**
 * Takes the same arguments as `carrot`, because the garden picks one of the two for each row:
 * cabbages in rows 0 and 2, carrots in rows 1 and 3.
 */
const cabbage = (x: number, y: number) =>
  disc(x, y, 11, darker(leaf, 0.06), fineline) +
  disc(x, y - 1, 5.5, lighter(leaf, 0.42)) +
  line(`M${x - 7} ${y - 3} q3 -5 7 -5`, lighter(leaf, 0.3), 2.5);
/**
 * The root is drawn first, so that the leaves hide its upper edge and only the tip shows below
 * them.
 */
const carrot = (x: number, y: number) =>
  path(`M${x - 5} ${y + 3} L${x} ${y + 11} L${x + 5} ${y + 3}z`, '#f28a3a', outlineStroke(2.5)) +
  path(
    `M${x} ${y + 4} Q${x - 12} ${y - 4} ${x - 7} ${y - 13} L${x} ${y - 6} L${x + 7} ${y - 13} Q${x + 12} ${y - 4} ${x} ${y + 4}z`,
    lighter(leaf, 0.1),
    outlineStroke(2.5),
  );

/** A vegetable garden in a wooden frame, seen from above. */
export const garden: Art = artAt(
  -90,
  -70,
  180,
  140,
  box(-82, -58, 164, 122, 8, darker(wood, 0.1), outlined) +
    box(-72, -48, 144, 102, 4, darker(soil, 0.3)) +
    times(4, (row) => line(`M-64 ${-30 + row * 25} H64`, darker(soil, 0.14), 11)) +
    times(4, (row) => times(5, (i) => (row % 2 ? carrot : cabbage)(-54 + i * 27, -34 + row * 25))) +
    line('M-74 -53 H40', lighter(wood, 0.4), 3),
);

/**
 * The slats of the side fence have this colour. They are 53 high but only 24 apart, and they are
 * drawn from the far end to the near one, so each covers the lower part of the one behind it.
 */
const FENCE_COLOR: Color = '#fdf9f0';
/** A fence that leads away from the viewer. */
export const sideFence: Art = artAt(
  -12,
  -240,
  24,
  246,
  box(-3, -222, 7, 220, 2, darker(FENCE_COLOR, 0.2), fineline) +
    times(8, (i) => moved(0, -168 + i * 24, path('M-5 0 V-44 L0 -53 L5 -44 V0z', FENCE_COLOR, outlined))),
);

/**
 * The two rails and the slanting board come first, and the four upright boards cover them. The
 * gate is 72 wide, which fits between the front fence pieces of the fenced garden.
 */
export const gate: Art = artAt(
  -42,
  -50,
  84,
  56,
  [-38, -12].map((y) => box(-36, y, 72, 8, 2, darker(wood, 0.1), fineline)).join('') +
    line('M-30 -10 L30 -32', darker(wood, 0.24), 6) +
    [-30, -10, 10, 30].map((x) => box(x - 6, -44, 12, 44, 3, wood, fineline)).join(''),
);

/**
 * The logs lie in rows of four, three and two. They have a radius of 12 and are 24 apart, so they
 * touch. Each row is shifted by 12 and about 21 higher, so its logs rest in the gaps of the row
 * below. The lowest row ends at y = 0, on the ground.
 */
export const woodpile: Art = artAt(
  -64,
  -66,
  128,
  78,
  groundShadow(54, 9) +
    [
      [-36, -12],
      [-12, -12],
      [12, -12],
      [36, -12],
      [-24, -33],
      [0, -33],
      [24, -33],
      [-12, -53],
      [12, -53],
    ]
      .map(
        ([x, y]) =>
          disc(x!, y!, 12, lighter(wood, 0.34), outlined) + disc(x!, y!, 5.5, 'none', outlineStroke(2.5)),
      )
      .join(''),
);

/** A chopping block with an axe in it. */
export const choppingBlock: Art = artAt(
  -40,
  -74,
  88,
  84,
  groundShadow(30, 8) +
    path('M-24 -26 V-2 Q0 10 24 -2 V-26z', darker(wood, 0.12), outlined) +
    oval(0, -26, 24, 9, lighter(wood, 0.36), outlined) +
    moved(
      4,
      -30,
      box(-3, -36, 7, 44, 3, wood, fineline) + path('M-8 2 Q-14 -10 -8 -14 H8 V2z', '#c3ced9', fineline),
      34,
    ),
);

/** A signpost to a mine, with a gem in the colour of its ore. */
export const signpostTo = (direction: 'left' | 'right', gemColor: Color): Art =>
  compose(
    signpost(wild, direction),
    at(0, 0, artAt(-12, -76, 24, 24, disc(0, -64, 9, gemColor, fineline) + disc(-3, -67, 2.5, '#ffffff'))),
  );

/** The rails in front of a mine. */
export const rails: Art = artAt(
  -40,
  -4,
  80,
  76,
  times(5, (i) => box(-34, 2 + i * 14, 68, 7, 2, darker(wood, 0.16), outlineStroke(2.5))) +
    [-20, 20].map((x) => box(x - 3, -2, 6, 72, 2, '#8b93a3', outlineStroke(2.5))).join(''),
);

/**
 * The seat is drawn after the legs and hides their upper ends.
 */
export const bench: Art = artAt(
  -56,
  -40,
  112,
  50,
  groundShadow(48, 7) +
    [-36, 36].map((x) => box(x - 5, -18, 10, 20, 2, darker(wood, 0.2), outlined)).join('') +
    slab(-50, -28, 100, 16, 5, lighter(wood, 0.1)),
);
