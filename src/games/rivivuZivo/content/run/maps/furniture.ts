/*
 * Builds the furniture that map plans place by letter: a drawing, the number of cells it takes up
 * and an optional blocked depth. Some drawings are kit shapes shrunk with scaled, others are SVG
 * strings joined inside artAt. Later strings paint over earlier ones, so a ground shadow comes
 * first and the parts nearest the viewer come last. Drawings are centred on x 0 and negative y
 * points up, so a tall piece reaches far below zero.
 */
import type { Art } from '#kit';
import {
  artAt,
  at,
  barrel,
  bed,
  bookshelf,
  box,
  bush,
  compose,
  darker,
  disc,
  fineline,
  groundShadow,
  line,
  outlined,
  oval,
  pot,
  radialGradient,
  scaled,
  slab,
  table,
  times,
  torch,
  tree,
} from '#kit';
import { campusPalette } from '../../palette.ts';
import type { Furniture } from './SchoolPlan.ts';

/**
 * Without a depth, blockedDepth is present but undefined, which leaves the choice to the code that
 * reads it.
 */
export const oneCellFurniture = (art: Art, depth?: number): Furniture => ({
  art,
  cells: 1,
  blockedDepth: depth,
});
export const twoCellFurniture = (art: Art, depth?: number): Furniture => ({
  art,
  cells: 2,
  blockedDepth: depth,
});

/**
 * The x is the left edge, not the middle: bookAt(-34) covers -34 to -8 and bookAt(8) covers 8 to
 * 34, which centres the pair on the desk.
 */
const bookAt = (x: number, color: `#${string}`) => box(x, -78, 26, 9, 3, color, fineline);

export const schoolDesk = twoCellFurniture(
  compose(
    table({ ...campusPalette, wood: '#d9a05f' }, 136),
    artAt(-40, -80, 80, 20, bookAt(-34, '#4aa3e8') + bookAt(8, '#e8604f')),
  ),
);
export const readingTable = twoCellFurniture(
  compose(
    table(campusPalette, 144),
    artAt(-40, -80, 80, 20, bookAt(-40, '#55b35a') + bookAt(-6, '#ffc83d') + bookAt(24, '#b56cf2')),
  ),
);

export const bookcase = oneCellFurniture(scaled(0.76, bookshelf({ ...campusPalette, wood: '#a86a38' })), 100);
export const bunkBed = twoCellFurniture(scaled(0.9, bed(campusPalette)));
const LOCKER_COLORS = ['#5c9bd6', '#6cc3a0'] as const;
export const lockers = oneCellFurniture(
  artAt(
    -42,
    -108,
    84,
    116,
    groundShadow(40, 8) +
      LOCKER_COLORS.map((color, i) => {
        // Doors are 38 wide and meet in the middle: the first starts at -38 and the second at 0,
        // so together they end at 38.
        const x = i * 38 - 38;
        return (
          slab(x, -102, 38, 104, 4, color) +
          line(`M${x + 11} -84 h16 M${x + 11} -76 h16`, darker(color, 0.35), 4) +
          disc(x + 29, -48, 3.4, '#ffe07a', fineline)
        );
      }).join(''),
  ),
  92,
);

export const wardrobe = oneCellFurniture(
  artAt(
    -42,
    -112,
    84,
    120,
    groundShadow(40, 8) +
      slab(-37, -106, 74, 108, 6, '#c58a54') +
      line('M0 -98 V-8', darker('#c58a54', 0.45), 4) +
      disc(-8, -50, 3.6, '#ffe07a', fineline) +
      disc(8, -50, 3.6, '#ffe07a', fineline),
  ),
  96,
);

export const flowerPot = oneCellFurniture(
  compose(scaled(0.8, at(0, -42, bush({ ...campusPalette, leaf: '#58b060' }, 3))), pot()),
);
export const roundTree = oneCellFurniture(scaled(0.72, tree(campusPalette, 'round', 2)), 84);
export const bushFurniture = oneCellFurniture(scaled(0.9, bush(campusPalette, 1)));

export const bench = twoCellFurniture(
  artAt(
    -78,
    -62,
    156,
    70,
    groundShadow(72, 8) +
      [-58, 46].map((x) => box(x, -30, 12, 32, 3, '#4d5a6b', outlined)).join('') +
      slab(-72, -58, 144, 18, 6, '#e0a05a') +
      slab(-72, -36, 144, 18, 6, '#c9853f'),
  ),
);

export const barrelFurniture = oneCellFurniture(scaled(0.95, barrel(campusPalette)));

const GLOW_RADIUS = 140;
const torchGlow = artAt(
  -GLOW_RADIUS,
  -GLOW_RADIUS * 0.7,
  GLOW_RADIUS * 2,
  GLOW_RADIUS * 1.4,
  oval(0, 0, GLOW_RADIUS, GLOW_RADIUS * 0.7, radialGradient('#ffc05ca8', '#ffa03c58', '#ff902c00')),
);
/**
 * The glow stays out of the art and goes into floorLight, as a flat ellipse of 280 by 196 whose
 * last colour is fully transparent.
 */
export const standingTorch: Furniture = { ...oneCellFurniture(torch(campusPalette)), floorLight: torchGlow };

export const pillar = oneCellFurniture(
  artAt(
    -42,
    -142,
    84,
    150,
    groundShadow(38, 9) +
      slab(-26, -122, 52, 112, 4, '#9a90b8') +
      times(2, (i) => line(`M${i * 22 - 11} -108 V-24`, '#776d98', 5)) +
      slab(-36, -20, 72, 22, 5, '#b4abd0') +
      slab(-36, -136, 72, 20, 5, '#c4bce0'),
  ),
  84,
);
