/*
 * Draws two guns by hand as strings of SVG, without a plan for longGun; each is a chain of parts
 * in which a later part covers the earlier ones.
 */
import { line, OUTLINE } from '#kit';
import {
  BODY_COLOR,
  GRIP_ART,
  gunPart,
  RUBBER_COLOR,
  rectanglePart,
  STEEL_COLOR,
  sights,
} from './gunParts.ts';

const turningBarrels =
  rectanglePart(30, -13, 84, 10, STEEL_COLOR) +
  line('M34 -5 H80 M34 2 H80', OUTLINE, 2.6) +
  rectanglePart(50, -15, 57, 12, BODY_COLOR) +
  rectanglePart(80, -15, 87, 12, BODY_COLOR);
/**
 * The frame is stroked twice along one path: steel of width 3 on an outline of width 8 leaves a
 * dark rim of 2.5 on both sides.
 */
export const gatling =
  line('M-4 -12 V-23 H22 V-12', OUTLINE, 8) +
  line('M-4 -12 V-23 H22 V-12', STEEL_COLOR, 3) +
  turningBarrels +
  gunPart('M4 10 H28 V30 H4 Z', RUBBER_COLOR, 'M9 17 h14') +
  GRIP_ART +
  gunPart('M-34 -13 H32 V11 H-26 Q-36 8 -34 -13 Z', BODY_COLOR, 'M-26 -8 H24');
export const stormGun =
  rectanglePart(30, -11, 84, -3, STEEL_COLOR) +
  rectanglePart(30, 1, 84, 9, STEEL_COLOR) +
  rectanglePart(78, -13, 88, 11, BODY_COLOR) +
  gunPart('M8 8 H32 V30 H8 Z', RUBBER_COLOR, 'M13 15 h14') +
  GRIP_ART +
  gunPart('M-44 -10 L-12 -12 H44 L52 -6 V6 L44 10 H-30 L-44 14 Z', BODY_COLOR, 'M-34 -6 H40') +
  sights.dot;
