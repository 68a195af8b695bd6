/*
 * Draws small flat objects for the floor and scatters them over the free cells of a map. Plans
 * list the drawings they want, and scatteredLitter turns that list into picture parts with a
 * position and a reduced alpha. Most drawings go through floorArt, which gives them one shared
 * area around the middle of a cell; the balls are composed with a shadow instead.
 */
import type { PointData } from 'pixi.js';
import type { Art, Color, PartSource } from '#kit';
import {
  artAt,
  at,
  box,
  Chance,
  compose,
  disc,
  faded,
  fineline,
  groundShadow,
  lighter,
  line,
  moved,
  oval,
  path,
  picture,
  sceneIcon,
} from '#kit';
import { CELL_SIZE } from './SchoolPlan.ts';

/** One object is scattered for this number of free cells, on average. */
const CELLS_PER_LITTER = 18;
/** The scattered objects are pale, so that players don't try to pick them up. */
const LITTER_ALPHA = 0.75;

/** Scatters small objects on the free cells. They are flat and don't block the way. */
export function scatteredLitter(
  litter: readonly Art[],
  freeCells: readonly PointData[],
): readonly PartSource[] {
  // The number of free cells is the seed, so an unchanged layout keeps its litter, while adding or
  // removing a wall can rearrange it.
  const random = new Chance(freeCells.length);
  return freeCells.flatMap(({ x, y }) => {
    // With 18 cells per object, a draw of 0.05 gives 0.9 and places one, but 0.06 gives 1.08 and
    // doesn't. The length check comes first, so nothing is ever picked from an empty list.
    const hasLitter = litter.length > 0 && random.next() * CELLS_PER_LITTER < 1;
    // Worked out for every cell, even one that stays empty. Moving this behind the check would use
    // up fewer random numbers and change the litter of later cells. In column 5, x lies between
    // 5.4 and 5.6 cells, close to the middle.
    const position = {
      x: (x + random.between(0.4, 0.6)) * CELL_SIZE,
      y: (y + random.between(0.4, 0.6)) * CELL_SIZE,
    };
    return hasLitter ? [picture(random.pick(litter), { ...position, alpha: LITTER_ALPHA })] : [];
  });
}

/** Draws something around the middle of a cell. */
const floorArt = (svg: string): Art => artAt(-38, -30, 76, 60, svg);

/**
 * The sheet is drawn around its own middle, so the angle turns it in place before x and y shift
 * it.
 */
const paperSheet = (x: number, y: number, angle: number) =>
  moved(
    x,
    y,
    box(-12, -15, 24, 30, 2, '#ffffff', fineline) + line('M-6 -7 h12 M-6 0 h12 M-6 7 h7', '#9db4c8', 2.5),
    angle,
  );
export const paperSheets = floorArt(paperSheet(-14, -4, -24) + paperSheet(12, 6, 15));
export const paperPlane = floorArt(
  oval(2, 16, 24, 5, '#2b2030', ' opacity=".18"') +
    path('M-26 8 L26 -14 L4 14 L-4 6z', '#ffffff', fineline) +
    path('M26 -14 L-4 6 L-6 18 L4 12z', '#cfdbe6', fineline),
);

const OPEN_BOOK_PATH = 'M0 -12 Q-12 -18 -28 -12 V14 Q-12 8 0 14 Q12 8 28 14 V-12 Q12 -18 0 -12z';
export const openBook = floorArt(
  oval(0, 15, 30, 6, '#2b2030', ' opacity=".18"') +
    path(OPEN_BOOK_PATH, '#fff6dc', fineline) +
    line('M0 -12 V13', '#c9ab7a', 3) +
    line('M-21 -6 h13 M-21 1 h13 M8 -6 h13 M8 1 h13', '#b9a27c', 2.5),
);

export const puddle = floorArt(
  path(
    'M-32 4 Q-34 -12 -16 -12 Q-4 -22 12 -14 Q32 -14 32 2 Q34 16 14 15 Q-2 24 -14 15 Q-30 16 -32 4z',
    '#6fdc8c',
    fineline,
  ) +
    line('M-18 -3 Q-8 -10 4 -7', lighter('#6fdc8c', 0.6), 5) +
    disc(16, 4, 4, lighter('#6fdc8c', 0.45)),
);

export const grate = floorArt(
  box(-30, -20, 60, 40, 5, '#71838f', fineline) +
    line('M-18 -11 V11 M-6 -11 V11 M6 -11 V11 M18 -11 V11', '#3f4c57', 6),
);

/** A ball with its shadow. */
const ballOnFloor = (ball: 'noto:basketball' | 'noto:volleyball' | 'noto:soccer-ball'): Art =>
  compose(artAt(-24, -8, 48, 16, groundShadow(20, 6)), at(-20, -36, sceneIcon(ball, 40)));
export const basketball = ballOnFloor('noto:basketball');
export const volleyball = ballOnFloor('noto:volleyball');
export const football = ballOnFloor('noto:soccer-ball');

/**
 * The move by 0, 0 is there only for its last argument, which tilts the napkin but not the line
 * beside it.
 */
export const napkin = floorArt(
  moved(0, 0, box(-15, -15, 30, 30, 3, '#ffffff', fineline) + line('M-9 -9 h18 v18', '#f08a6a', 3), 20) +
    line('M14 -18 L28 6', '#8d99a6', 5),
);

const sockAt = (x: number, angle: number, color: Color) =>
  moved(
    x,
    0,
    path('M-6 -16 H7 V4 L20 6 Q24 16 14 16 H0 Q-7 15 -6 6z', color, fineline) +
      line('M-5 -9 h11', '#ffffff', 4),
    angle,
  );
export const socks = floorArt(sockAt(-16, -14, '#e8604f') + sockAt(10, 22, '#4aa3e8'));

export const floorCrack = floorArt(
  line('M-32 -8 L-14 -2 L-4 -14 L10 0 L30 -4 M-4 -14 L-2 -26 M10 0 L14 18 L26 24', faded('#2b2440', 0.45), 4),
);
