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
import { campus } from '../../palette.ts';
import type { Thing } from './SchoolPlan.ts';

export const single = (art: Art, depth?: number): Thing => ({ art, cells: 1, depth });
export const double = (art: Art, depth?: number): Thing => ({ art, cells: 2, depth });

const book = (x: number, color: `#${string}`) => box(x, -78, 26, 9, 3, color, fineline);

// ---- Rooms

export const schoolDesk = double(
  compose(
    table({ ...campus, wood: '#d9a05f' }, 136),
    artAt(-40, -80, 80, 20, book(-34, '#4aa3e8') + book(8, '#e8604f')),
  ),
);
export const readingTable = double(
  compose(
    table(campus, 144),
    artAt(-40, -80, 80, 20, book(-40, '#55b35a') + book(-6, '#ffc83d') + book(24, '#b56cf2')),
  ),
);

export const bookcase = single(scaled(0.76, bookshelf({ ...campus, wood: '#a86a38' })), 100);
export const bunk = double(scaled(0.9, bed(campus)));
const LOCKERS = ['#5c9bd6', '#6cc3a0'] as const;
export const lockers = single(
  artAt(
    -42,
    -108,
    84,
    116,
    groundShadow(40, 8) +
      LOCKERS.map((color, i) => {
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

export const wardrobe = single(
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

export const flowerPot = single(
  compose(scaled(0.8, at(0, -42, bush({ ...campus, leaf: '#58b060' }, 3))), pot()),
);
export const roundTree = single(scaled(0.72, tree(campus, 'round', 2)), 84);
export const bushes = single(scaled(0.9, bush(campus, 1)));

export const bench = double(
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

export const barrels = single(scaled(0.95, barrel(campus)));

const GLOW = 140;
const glow = artAt(
  -GLOW,
  -GLOW * 0.7,
  GLOW * 2,
  GLOW * 1.4,
  oval(0, 0, GLOW, GLOW * 0.7, radialGradient('#ffc05ca8', '#ffa03c58', '#ff902c00')),
);
export const torches: Thing = { ...single(torch(campus)), light: glow };

export const pillar = single(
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
