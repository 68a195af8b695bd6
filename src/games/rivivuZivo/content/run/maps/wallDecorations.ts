/*
 * Draws the things that hang on the fronts of walls, each as flat art around its own middle. They
 * all go through one helper that fixes the height and centres the art, so whoever places them
 * needs just one point for any of them. Only the window also brings light for the floor, drawn
 * from its upper edge downwards.
 */
import type { Art, Color } from '#kit';
import { artAt, box, disc, fineline, icon, line, moved, path, times, verticalGradientBetween } from '#kit';

/** A decoration on the front of a wall. Its origin is its middle. Windows also throw light on the floor. */
export interface WallDecoration {
  readonly art: Art;
  readonly floorLight?: Art;
}

const [SUNBEAM_WIDTH, SUNBEAM_HEIGHT] = [170, 190];
/**
 * The two beams start 36 px apart, like the panes of the window. Each goes from 30 px wide at the
 * wall to 38 px at the bottom and moves to the right on its way. For the window, the gradient
 * fades to full transparency.
 */
const sunbeam = (from: Color, to: Color): Art =>
  artAt(
    -50,
    0,
    SUNBEAM_WIDTH,
    SUNBEAM_HEIGHT,
    times(2, (i) =>
      path(
        `M${i * 36 - 36} 0 h30 l56 ${SUNBEAM_HEIGHT} h-38 z`,
        verticalGradientBetween(0, SUNBEAM_HEIGHT, from, to),
      ),
    ),
  );

/** Height of the free space above the skirting board, in px. */
const DECORATION_HEIGHT = 34;
/**
 * The art reaches from -17 to 17 in height and half of `width` to each side, so drawings must stay
 * within these limits.
 */
const wallDecoration = (width: number, svg: string, floorLight?: Art): WallDecoration => ({
  art: artAt(-width / 2, -DECORATION_HEIGHT / 2, width, DECORATION_HEIGHT, svg),
  floorLight,
});

export const wallWindow = wallDecoration(
  84,
  box(-39, -15, 78, 30, 4, '#fff6df', fineline) +
    times(
      2,
      (i) =>
        box(-34 + i * 36, -10, 32, 20, 2, '#a8e2ff') + line(`M${-28 + i * 36} 5 l10 -11`, '#ffffff', 5, 0.8),
    ),
  sunbeam('#fffbd680', '#fffbd600'),
);

/**
 * Paper and pin are drawn around 0, 0 and then moved together, so the pin stays at the upper edge
 * of its note.
 */
const notePaper = (x: number, y: number, w: number, color: string, turn = 0) =>
  moved(x, y, box(-w / 2, -8, w, 16, 1, color) + disc(0, -6, 2, '#e2493b'), turn);
export const noticeBoard = wallDecoration(
  110,
  box(-52, -15, 104, 30, 4, '#d9a468', fineline) +
    notePaper(-36, 0, 18, '#ffffff', -6) +
    notePaper(-12, 1, 20, '#ffe680') +
    notePaper(13, -1, 16, '#a8e2ff', 5) +
    notePaper(36, 1, 20, '#ffc2d4', -3),
);

export const blackboard = wallDecoration(
  150,
  box(-72, -15, 144, 30, 4, '#c98f5a', fineline) +
    box(-67, -10, 134, 20, 2, '#2f6b55') +
    line('M-56 -3 h26 M-56 4 h16 M-14 0 q8 -10 14 0 t14 0 M34 -4 h20 M34 4 h12', '#eafff2', 3, 0.85),
);

export const wallClock = wallDecoration(
  38,
  disc(0, 0, 15, '#ffffff', fineline) + line('M0 -9 V0 L7 4', '#3a2a28', 3.4) + disc(0, 0, 2.4, '#e2493b'),
);

export const bunting = wallDecoration(
  150,
  line('M-70 -12 Q0 4 70 -12', '#fff6df', 3.4) +
    times(6, (i) => {
      const x = -55 + i * 22;
      // Lets the flags follow the sagging string: the outer ones start at -9, the next at -7.4 and
      // the middle ones at -5.8.
      const y = -5 - Math.abs(i - 2.5) * 1.6;
      return path(
        `M${x - 8} ${y} h16 l-8 17 z`,
        (['#ff7a5c', '#ffd24a', '#5fc4f0'] as const)[i % 3]!,
        fineline,
      );
    }),
);

export const menuBoard = wallDecoration(
  118,
  box(-56, -15, 112, 30, 4, '#fff3d6', fineline) +
    line('M-14 -6 h56 M-14 2 h40 M-14 9 h50', '#b0703c', 3.4) +
    moved(-48, -12, icon('noto:steaming-bowl', 24, { outline: false }).svg),
);

/**
 * Two rows of eight fields: `i % 8` gives the column and `i / 8`, rounded down, the row. Steps of
 * 11.6 leave 2 px between fields.
 */
export const wallChart = wallDecoration(
  110,
  box(-52, -15, 104, 30, 3, '#ffffff', fineline) +
    times(16, (i) =>
      box(
        -46 + (i % 8) * 11.6,
        -10 + Math.floor(i / 8) * 11,
        9.6,
        9,
        1,
        (['#7fd0ff', '#ffb36b', '#9be08a', '#d3a4ff'] as const)[(i * 5) % 4]!,
      ),
    ),
);

export const painting = wallDecoration(
  70,
  box(-32, -15, 64, 30, 3, '#e0b04a', fineline) +
    box(-26, -10, 52, 20, 1, '#bfe8ff') +
    path('M-26 10 V2 L-10 -6 L4 6 L14 -1 L26 7 V10z', '#6fb56a') +
    disc(15, -5, 3.6, '#ffd24a'),
);

export const scoreboard = wallDecoration(
  120,
  box(-57, -15, 114, 30, 4, '#2c3446', fineline) +
    box(-50, -9, 40, 18, 2, '#141a26') +
    box(10, -9, 40, 18, 2, '#141a26') +
    line('M-42 -4 v8 M-34 -4 h7 v8 h-7 z M18 -4 h7 v4 h-7 v4 h7 M34 -4 v8 h7 v-8', '#ff8a5c', 3) +
    disc(0, -4, 2.4, '#ffd24a') +
    disc(0, 4, 2.4, '#ffd24a'),
);

export const banner = wallDecoration(
  60,
  path('M-20 -16 H20 V8 L0 16 L-20 8z', '#a8443c', fineline) + disc(0, -3, 8, '#ffd24a', fineline),
);

/**
 * The rungs run from the middle of the first post to the middle of the last, at heights -12, -4, 4
 * and 12, and are drawn over the posts.
 */
export const wallBars = wallDecoration(
  130,
  [-62, -2, 54].map((x) => box(x, -16, 8, 32, 2, '#b5773f', fineline)).join('') +
    times(4, (i) => line(`M-58 ${i * 8 - 12} H58`, '#f0c58a', 4)),
);
