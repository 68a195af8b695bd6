/*
 * Draws everything that can hang on the hook and collects it in one map of pictures. Ordinary fish
 * come from a table of outlines, lengths and colours, while the tagged fish, the gourd and the
 * junk are composed by hand. Both groups get the key "y" plus their id, which is the name that
 * pictureUrlOf builds from a row of the data table, so a new row there needs a picture here. Every
 * drawing is mirrored at the end and therefore has to face right in this code. If an id were in
 * both groups, the hand-made picture would win, because it comes later.
 */
import type { Art, FishColors, FishOutlineName } from '#kit';
import {
  artAt,
  box,
  compose,
  disc,
  drawFish,
  fineline,
  fishOutlines,
  line,
  mirrored,
  moved,
  outlined,
  oval,
  path,
  times,
} from '#kit';
import { ink } from './palette.ts';

/**
 * The id has to equal the one in the data table, and the outline is looked up in fishOutlines. The
 * length matters beyond this table: showCatchPicture gives a part the picture's own size, so the
 * pike with id 16 and length 216 looks far bigger than the herring with length 84.
 */
type FishKind = readonly [id: number, outline: FishOutlineName, length: number, look: FishColors];

/** The colours are pigments of old Chinese paintings. */
// biome-ignore format: one fish per line
const fishKinds: readonly FishKind[] = [
  [2, 'herring', 84, { color: '#a9c3c4', bellyColor: '#ffffff', finColor: '#7f9c9f' }],
  [3, 'bream', 92, { color: '#8b8f6a', bellyColor: '#f1ecd0', finColor: '#6a6d4c', marks: ['scales', '#6c7050'] }],
  [4, 'bream', 112, { color: '#6f93a6', bellyColor: '#f4f4ec', finColor: '#4a6a7c', marks: ['scales', '#557888'] }],
  [5, 'carp', 126, { color: '#d8662f', bellyColor: '#ffe9c4', finColor: '#b0431f', marks: ['scales', '#a94a20'] }],
  [6, 'carp', 132, { color: '#c3d0cf', bellyColor: '#ffffff', finColor: '#8b9c9c' }],
  [7, 'trout', 142, { color: '#8f9a48', bellyColor: '#f6f0cc', finColor: '#6b7430', marks: ['scales', '#6b7434'] }],
  [8, 'catfish', 152, { color: '#5a5348', bellyColor: '#d9ceb0', marks: ['blotches', '#3f3a32'] }],
  [9, 'bass', 140, { color: '#6d9b84', bellyColor: '#f4f5e6', finColor: '#48735e', marks: ['dots', '#2f5242'] }],
  [10, 'pike', 158, { color: '#4a4a42', bellyColor: '#d8d4b8', marks: ['blotches', '#2a2a26'], angry: true }],
  [11, 'bass', 148, { color: '#e0a83a', bellyColor: '#fdf2cc', finColor: '#b87a24', marks: ['blotches', '#6b451f'] }],
  [12, 'pike', 164, { color: '#9fc0d0', bellyColor: '#ffffff', finColor: '#d9684a' }],
  [13, 'carp', 184, { color: '#2f5878', bellyColor: '#a9c4d0', finColor: '#1f3f58', marks: ['scales', '#1e4058'] }],
  [14, 'trout', 156, { color: '#5fa08c', bellyColor: '#f8f4ec', marks: ['trout', '#e8607c'] }],
  [15, 'trout', 164, { color: '#f5c02c', bellyColor: '#fff4c4', finColor: '#e8862a', marks: ['dots', '#d98a1c'] }],
  [16, 'pike', 216, { color: '#7d8490', bellyColor: '#f3f0e6', finColor: '#5c626e', marks: ['line', '#e6e2d4'] }],
  [17, 'bream', 156, { color: '#e0705c', bellyColor: '#ffe6d8', finColor: '#a8402f', marks: ['patches', '#8f2f2a'] }],
  [18, 'bass', 178, { color: '#ffb81f', bellyColor: '#fff0a8', finColor: '#e0552a', marks: ['scales', '#d07c10'] }],
];

/** A red carp with a gold tag at its dorsal fin. */
const taggedFish: Art = compose(
  drawFish(fishOutlines.carp, 142, {
    color: '#d8342a',
    bellyColor: '#ffe3c8',
    finColor: '#f0b53a',
    marks: ['patches', '#fff7ea'],
  }),
  artAt(
    -30,
    -64,
    60,
    60,
    line('M0 -22 L10 -36', ink.ink, 4) +
      disc(15, -44, 13, '#ffd23c', outlined) +
      path('M15 -52 l2.5 5 5.5 .8 -4 3.9 1 5.5 -5 -2.7 -5 2.7 1 -5.5 -4 -3.9 5.5 -.8z', '#a8352c'),
  ),
);

/** A bottle gourd with a ribbon. It contains tools. */
const gourd: Art = artAt(
  -42,
  -64,
  84,
  120,
  path('M0 -48 q-2 -8 8 -10', 'none', outlined) +
    path(
      'M0 -46 C22 -46 26 -22 14 -10 C44 -2 44 50 0 50 C-44 50 -44 -2 -14 -10 C-26 -22 -22 -46 0 -46z',
      '#eab040',
      outlined,
    ) +
    path('M-24 30 C-34 12 -24 0 -12 -2 C-20 10 -20 24 -12 38z', '#ffdf8a') +
    path('M-15 -13 H15 V-4 H-15z', '#c9372c', fineline) +
    path('M10 -6 q18 6 14 26 q-8 -2 -8 -14z', '#c9372c', fineline) +
    oval(-7, -32, 5, 7, '#ffe7a4'),
);

/**
 * The toe points right here and left after mirroring. The four laces start at x = 6, 14, 22 and
 * 30, each 1.5 lower than the one before, to follow the slope of the upper.
 */
const shoe: Art = artAt(
  -46,
  -30,
  92,
  62,
  path(
    'M-40 4 Q-42 -18 -18 -20 Q0 -22 12 -6 Q40 -4 42 12 Q42 22 26 22 H-26 Q-40 22 -40 4z',
    '#b49a5e',
    outlined,
  ) +
    path('M-30 -6 Q-14 -16 0 -2 Q-14 8 -30 4z', '#5f4d30', fineline) +
    times(4, (i) => line(`M${6 + i * 8} ${2 + i * 1.5} l-4 16`, '#7f6a3c', 3)),
);

/**
 * The same path is drawn 17 wide in ink and then 9 wide in brown, which leaves an outline of 4 on
 * each side. All the ink comes first, so no dark line crosses the forks. Both path strings have to
 * stay equal.
 */
const branch: Art = artAt(
  -68,
  -42,
  136,
  82,
  line('M-56 14 Q-10 -4 54 -10 M-18 0 Q-22 -22 -36 -28 M16 -7 Q26 12 44 22', ink.ink, 17) +
    line('M-56 14 Q-10 -4 54 -10 M-18 0 Q-22 -22 -36 -28 M16 -7 Q26 12 44 22', '#8a6a48', 9) +
    line('M-44 8 Q-10 -6 30 -10', '#b8946a', 3),
);

/**
 * The neck is drawn after the body and reaches down to y = -25, one unit past the body's top edge
 * at -26, so that no gap shows between them.
 */
const jar: Art = artAt(
  -44,
  -44,
  88,
  88,
  moved(
    0,
    0,
    path('M-16 -26 C-40 -12 -36 26 -18 34 H18 C36 26 40 -12 16 -26z', '#b0653c', outlined) +
      box(-21, -38, 42, 13, 5, '#8c4a2a', outlined) +
      line('M-20 2 Q-24 -10 -14 -16', '#e0a47a', 5) +
      path('M6 10 l8 8 -6 4 8 10', 'none', fineline),
    28,
  ),
);

/** Pictures of the things that aren't fish but can be caught, by their ids in the table of fish. */
const otherCatches: Readonly<Record<string, Art>> = {
  1: taggedFish,
  100: gourd,
  1001: shoe,
  1002: branch,
  1003: jar,
};

/** Pictures of everything that can be caught. The keys are "y" and the id. All pictures face left. */
export const catchPictures: Readonly<Record<string, Art>> = Object.fromEntries([
  ...fishKinds.map(([id, outline, length, look]) => [
    `y${id}`,
    mirrored(drawFish(fishOutlines[outline], length, look)),
  ]),
  ...Object.entries(otherCatches).map(([id, art]) => [`y${id}`, mirrored(art)]),
]);
