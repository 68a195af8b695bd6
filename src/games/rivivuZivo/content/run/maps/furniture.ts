import type { Art, Color } from '#kit';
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
  labBench,
  lighter,
  line,
  outlined,
  oval,
  palettes,
  path,
  pot,
  scaled,
  slab,
  table,
  times,
  torch,
  tree,
} from '#kit';
import { campus } from '../../palette.ts';
import type { Thing } from './SchoolPlan.ts';

const single = (art: Art, depth?: number): Thing => ({ art, cells: 1, depth });
const double = (art: Art, depth?: number): Thing => ({ art, cells: 2, depth });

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

const stool = (x: number, color: Color) =>
  line(`M${x - 9} -22 V-2 M${x + 9} -22 V-2`, '#4a3a34', 5) + oval(x, -26, 17, 7, color, outlined);
const plate = (x: number) => oval(x, -62, 17, 7, '#ffffff', fineline) + oval(x, -64, 10, 4, '#ff9b4a');
export const canteenTable = double(
  compose(
    table({ ...campus, wood: '#f0b060' }, 148),
    artAt(
      -60,
      -80,
      120,
      84,
      plate(-36) + plate(0) + plate(36) + stool(-30, '#e8604f') + stool(10, '#4aa3e8'),
    ),
  ),
);

export const bookcase = single(scaled(0.76, bookshelf({ ...campus, wood: '#a86a38' })), 100);
export const bunk = double(scaled(0.9, bed(campus)));
export const experiments = double(scaled(0.76, labBench(palettes.laboratory)), 84);

const LOCKERS = ['#5c9bd6', '#6cc3a0'] as const;
const BALLS = ['#ff8a3d', '#ffffff', '#ffd23c'] as const;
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

const JARS = ['#e8604f', '#ffc83d', '#6cc36a', '#f2e3c4', '#e88a3a', '#8f6cc9'] as const;
/** Shelves full of jars. */
export const pantry = single(
  artAt(
    -42,
    -108,
    84,
    116,
    groundShadow(40, 8) +
      slab(-38, -102, 76, 104, 5, '#b5773f') +
      [-68, -34, 0]
        .map(
          (y, row) =>
            box(-31, y - 28, 62, 26, 2, '#7a4a28') +
            times(3, (i) => box(i * 20 - 28, y - 22, 16, 20, 4, JARS[(row * 2 + i) % 6]!, fineline)),
        )
        .join(''),
  ),
  92,
);

export const stove = single(
  artAt(
    -42,
    -92,
    84,
    100,
    groundShadow(40, 8) +
      slab(-39, -62, 78, 64, 5, '#cfd8de') +
      box(-27, -38, 54, 30, 4, '#5a6874', fineline) +
      line('M-18 -30 h36', '#ffb347', 5) +
      oval(0, -62, 30, 8, '#5a6874', outlined) +
      path('M-26 -64 V-82 H26 V-64 Q0 -54 -26 -64z', '#e8604f', outlined) +
      line('M-18 -76 h14', '#ffffff', 4, 0.6) +
      oval(0, -82, 26, 7, '#fff0c4', outlined),
  ),
);

export const tank = single(
  artAt(
    -42,
    -122,
    84,
    130,
    groundShadow(38, 8) +
      box(-31, -104, 62, 92, 20, '#9df0c8', outlined) +
      box(-26, -70, 52, 56, 14, '#4fd69a') +
      disc(-10, -50, 5, '#d4ffe9') +
      disc(9, -36, 7, '#d4ffe9') +
      disc(4, -62, 4, '#d4ffe9') +
      line('M-20 -92 V-60', '#ffffff', 6, 0.7) +
      slab(-36, -20, 72, 22, 6, '#7f97a6') +
      slab(-36, -116, 72, 18, 6, '#7f97a6'),
  ),
  96,
);

/** Counts what boils over. */
export const computer = single(
  artAt(
    -42,
    -112,
    84,
    120,
    groundShadow(40, 8) +
      slab(-38, -48, 76, 50, 5, '#e4edf2') +
      line('M-24 -24 h20 M4 -24 h20', '#9db4c2', 5) +
      box(-7, -60, 14, 14, 2, '#56697c', fineline) +
      box(-32, -106, 64, 48, 6, '#3d4c5c', outlined) +
      box(-25, -99, 50, 34, 3, '#37c9b0') +
      line('M-19 -80 h9 l6 -12 l8 22 l6 -10 h9', '#eafff8', 4),
  ),
  84,
);

/** Better not opened. */
export const drum = single(
  artAt(
    -42,
    -84,
    84,
    92,
    groundShadow(34, 8) +
      slab(-29, -70, 58, 72, 9, '#ffc83d') +
      oval(0, -69, 28, 9, '#ffe07a', outlined) +
      line('M-27 -50 H27 M-27 -8 H27', '#b9832a', 5) +
      path('M0 -44 L15 -17 H-15z', '#3a3230') +
      line('M0 -35 V-27', '#ffe07a', 4) +
      disc(0, -21, 2.4, '#ffe07a'),
  ),
);

export const ballRack = single(
  artAt(
    -42,
    -92,
    84,
    100,
    groundShadow(40, 8) +
      box(-37, -84, 74, 86, 6, '#56697c', outlined) +
      [-62, -24]
        .map((y) =>
          BALLS.map(
            (color, i) =>
              disc(i * 23 - 23, y, 11, color, fineline) +
              line(`M${i * 23 - 31} ${y} h16`, darker(color, 0.35), 2.5),
          ).join(''),
        )
        .join('') +
      line('M-33 -44 h66', lighter('#56697c', 0.4), 6),
  ),
);

export const hoop = single(
  artAt(
    -42,
    -176,
    84,
    184,
    groundShadow(26, 7) +
      box(-5, -120, 10, 122, 3, '#5a6b7a', outlined) +
      slab(-20, -12, 40, 14, 5, '#3d6fb5') +
      box(-38, -170, 76, 56, 5, '#ffffff', outlined) +
      box(-15, -146, 30, 22, 2, 'none', fineline) +
      path('M-17 -118 L-10 -92 H10 L17 -118z', '#ffffff', `${fineline} opacity=".85"`) +
      oval(0, -118, 19, 6, 'none', ' stroke="#f0562e" stroke-width="6"'),
  ),
);

// ---- Out of doors, and below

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
export const torches = single(torch(campus));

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
