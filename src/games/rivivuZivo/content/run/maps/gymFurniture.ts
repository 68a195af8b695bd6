/*
 * Draws the equipment of the sports hall in two groups. Racks, hoops and team benches are wrapped
 * as furniture with a cell count, while the drawings in the lower half are bare art that the gym
 * plan puts at free positions on the floor. Repeated parts come from map or times, with the index
 * turned into an x or y offset. Mapped arrays are joined with an empty string, because adding an
 * array to a string would put commas into the SVG.
 */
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
  mirrored,
  outlined,
  outlinedLine,
  outlineStroke,
  oval,
  path,
  slab,
  stroke,
  times,
} from '#kit';
import { bench, oneCellFurniture, twoCellFurniture } from './furniture.ts';
import { basketball, volleyball } from './litter.ts';

/**
 * Each rack row has one ball per colour, 23 apart. A fourth would be centred at 3 * 23 - 23 = 46,
 * outside the rack, whose right edge is at 37.
 */
const BALL_COLORS = ['#ff8a3d', '#ffffff', '#ffd23c'] as const;

/**
 * Two rows at y -62 and -24 hold balls centred on x -23, 0 and 23. The shelf line at -44 runs
 * between them: the upper balls end at -51 and the lower ones begin at -35.
 */
export const ballRack = oneCellFurniture(
  artAt(
    -42,
    -92,
    84,
    100,
    groundShadow(40, 8) +
      box(-37, -84, 74, 86, 6, '#56697c', outlined) +
      [-62, -24]
        .map((y) =>
          BALL_COLORS.map(
            (color, i) =>
              disc(i * 23 - 23, y, 11, color, fineline) +
              line(`M${i * 23 - 31} ${y} h16`, darker(color, 0.35), 2.5),
          ).join(''),
        )
        .join('') +
      line('M-33 -44 h66', lighter('#56697c', 0.4), 6),
  ),
);

/** Side view of a basketball hoop, twice as tall as a person. The ring is to the right of the post. */
const basketballHoop = artAt(
  -46,
  -312,
  196,
  322,
  groundShadow(38, 9) +
    groundShadow(30, 7, 104, 0) +
    outlinedLine('M-8 -14 V-196 L58 -236 M-8 -150 L58 -212', '#4d6078', 9) +
    slab(-38, -26, 62, 30, 7, '#3d6fb5') +
    box(-18, -112, 20, 76, 7, '#e8604f', outlined) +
    path('M56 -300 L88 -282 V-172 L56 -190z', '#ffffff', outlined) +
    path('M64 -246 L80 -237 V-200 L64 -209z', 'none', stroke('#e8604f', 4)) +
    path('M84 -200 L94 -152 H120 L132 -200z', '#ffffff', ' opacity=".55"') +
    line('M86 -196 L106 -152 M100 -194 L120 -154 M116 -194 L94 -154 M130 -196 L108 -152', '#ffffff', 3) +
    oval(108, -200, 27, 8, 'none', outlineStroke(12)) +
    oval(108, -200, 27, 8, 'none', stroke('#f0562e', 6)),
);
/**
 * Takes one cell although the drawing is far wider: the post stands near x 0, while the ring hangs
 * between x 81 and 135.
 */
export const hoopAtLeft = oneCellFurniture(basketballHoop);
/**
 * Mirrored so that the ring points left, back towards the court, when the post is at its right
 * end.
 */
export const hoopAtRight = oneCellFurniture(mirrored(basketballHoop));

/** A bench with a bag, bottles and a towel. */
export const teamBench = twoCellFurniture(
  compose(
    bench.art,
    artAt(
      -64,
      -79,
      128,
      50,
      path('M-44 -68 q12 -14 24 0', 'none', outlineStroke(5)) +
        slab(-54, -70, 44, 24, 8, '#e8604f') +
        line('M-50 -58 h36', '#ffffff', 4) +
        [14, 28]
          .map(
            (x) =>
              box(x, -69, 10, 22, 4, '#7fd0f4', fineline) + box(x + 2, -76, 6, 7, 2, '#ffffff', fineline),
          )
          .join('') +
        path('M44 -58 h18 v26 h-18z', '#ffffff', fineline) +
        line('M46 -40 h14', '#4aa3e8', 4),
    ),
  ),
);

// ---- On the floor

export const scatteredBalls = compose(
  at(-46, -6, basketball),
  at(-8, -20, volleyball),
  at(30, -2, basketball),
  at(-12, 14, basketball),
);

/** A bench along the left wall, with bags, bottles and a towel. */
export const sideWallBench = artAt(
  -34,
  -124,
  72,
  260,
  box(-24, -108, 56, 236, 8, '#2b2030', ' opacity=".2"') +
    slab(-28, -118, 46, 232, 7, '#e0a05a') +
    line('M-5 -108 V96', '#b97a3c', 4) +
    slab(-24, -104, 40, 52, 12, '#e8604f') +
    line('M-14 -78 h20', '#ffffff', 5) +
    [-18, 0]
      .map((x) => box(x, -34, 13, 28, 5, '#7fd0f4', fineline) + box(x + 3, -42, 7, 9, 2, '#ffffff', fineline))
      .join('') +
    box(-30, 10, 50, 28, 3, '#ffffff', fineline) +
    line('M-24 18 h38 M-24 30 h38', '#4aa3e8', 4) +
    slab(-24, 52, 40, 48, 12, '#4f8fd6') +
    disc(-4, 74, 7, '#ffd23c'),
);

/** A ladder on the floor for speed training. */
export const agilityLadder = artAt(
  -34,
  -150,
  68,
  300,
  line('M-28 -144 V144 M28 -144 V144', '#3d6fb5', 5) +
    times(8, (i) => line(`M-28 ${i * 41 - 144} h56`, '#ffd23c', 8)),
);

export const trafficCones = artAt(
  -100,
  -44,
  200,
  54,
  times(4, (i) => {
    // Gives -78, -26, 26 and 78, so the row is centred on 0. The outer shadows reach 98 to each
    // side, just inside the drawing area of 100.
    const x = i * 52 - 78;
    return (
      groundShadow(20, 5, x, 2) +
      path(`M${x - 5} -34 h10 l9 32 h-28z`, '#ff8a3d', fineline) +
      line(`M${x - 7} -16 h14`, '#ffffff', 6)
    );
  }),
);

/** A pile of three rolls. */
export const rolledMats = artAt(
  -60,
  -84,
  120,
  92,
  groundShadow(54, 9) +
    [
      [-27, -20, '#4f8fd6'],
      [27, -20, '#e8604f'],
      [0, -58, '#55b08c'],
    ]
      .map(([x, y, color]) => {
        // The rows mix numbers and strings, so TypeScript sees every element as either one.
        // Number() restores the type of the coordinates without changing their values. The top
        // roll is last in the list because it slightly overlaps the two below and has to cover
        // their outlines.
        const [cx, cy] = [Number(x), Number(y)];
        return (
          disc(cx, cy, 24, `${color}`, outlined) +
          line(`M${cx} ${cy} q8 -6 8 4 q-4 10 -14 4 q-8 -12 6 -18 q18 -2 18 14`, '#ffffff', 3, 0.7)
        );
      })
      .join(''),
);
