/*
 * Draws a white crane that flies to the right, shared by the home screen and the scenery of the
 * lake.
 */
import type { Art } from '#kit';
import { artAt, disc, line, path, stroke } from '#kit';

export const crane: Art = artAt(
  -50,
  -36,
  100,
  70,
  path('M-44 8 Q-12 -6 8 2 Q30 -6 46 -18 Q32 8 8 13 Q-14 20 -44 8z', '#ffffff', stroke('#4a4640', 3)) +
    path('M-6 2 Q-24 -30 -44 -32 Q-14 -38 12 2z', '#ffffff', stroke('#4a4640', 3)) +
    disc(45, -18, 4, '#c9372c') +
    line('M48 -17 l11 3', '#4a4640', 3.5),
);
