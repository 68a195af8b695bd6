/*
 * Draws two heavy guns from the shared gun parts, as strings in which later parts cover earlier
 * ones.
 */
import { line, OUTLINE } from '#kit';
import { BODY, block, GRIP, part, RUBBER, STEEL, sights } from './gunParts.ts';

/**
 * The lines at y -5 and 2 divide the block from -13 to 10 into three barrels, and the two bands
 * lie across them.
 */
const turningBarrels =
  block(30, -13, 84, 10, STEEL) +
  line('M34 -5 H80 M34 2 H80', OUTLINE, 2.6) +
  block(50, -15, 57, 12, BODY) +
  block(80, -15, 87, 12, BODY);
/**
 * The handle is stroked twice along one path: 8 wide in the outline colour, then 3 wide in steel,
 * which leaves a 2.5 wide edge on both sides.
 */
export const gatling =
  line('M-4 -12 V-23 H22 V-12', OUTLINE, 8) +
  line('M-4 -12 V-23 H22 V-12', STEEL, 3) +
  turningBarrels +
  part('M4 10 H28 V30 H4 Z', RUBBER, 'M9 17 h14') +
  GRIP +
  part('M-34 -13 H32 V11 H-26 Q-36 8 -34 -13 Z', BODY, 'M-26 -8 H24');
export const storm =
  block(30, -11, 84, -3, STEEL) +
  block(30, 1, 84, 9, STEEL) +
  block(78, -13, 88, 11, BODY) +
  part('M8 8 H32 V30 H8 Z', RUBBER, 'M13 15 h14') +
  GRIP +
  part('M-44 -10 L-12 -12 H44 L52 -6 V6 L44 10 H-30 L-44 14 Z', BODY, 'M-34 -6 H40') +
  sights.dot;
