import type { Art } from '#kit';
import { art, box, darker, lighter, line, outlined } from '#kit';
import type { SchoolPlan } from './SchoolPlan.ts';
import { CELL } from './SchoolPlan.ts';

/** How much of a wall's square is its top where its front is seen. */
const TOP = 38;

/** A square of wall that has another one below it: only its lit top is seen. */
export const wallTop = ({ wall: { color } }: SchoolPlan): Art =>
  art(
    CELL,
    CELL,
    box(0, 0, CELL, CELL, 0, darker(color, 0.12)) +
      box(2.2, 2.2, CELL - 4.4, CELL - 4.4, 9, color, outlined) +
      line(`M14 13 H${CELL * 0.56}`, lighter(color, 0.6), 6),
  );

/** One with the floor below it: its front is in the shade. */
export const wallFront = ({ wall: { color, front } }: SchoolPlan): Art =>
  art(
    CELL,
    CELL,
    box(2.2, 12, CELL - 4.4, CELL - 14.2, 7, front, outlined) +
      box(5, CELL - 16, CELL - 10, 11, 4, darker(front, 0.24)) +
      line(`M16 ${TOP + 17} h20 M46 ${TOP + 17} h16`, darker(front, 0.16), 5) +
      box(2.2, 2.2, CELL - 4.4, TOP, 8, color, outlined) +
      line(`M14 12 H${CELL * 0.56}`, lighter(color, 0.6), 6),
  );
