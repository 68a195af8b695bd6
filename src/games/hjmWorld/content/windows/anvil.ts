/*
 * Draws a picture by joining shape strings in paint order, where later shapes cover earlier ones:
 * shadow, wooden block with its grain, iron body with a highlight, then the hammer.
 */
import type { Art } from '#kit';
import { artAt, box, darker, groundShadow, lighter, line, moved, outlined, path, slab } from '#kit';
import { wild } from '../palette.ts';

const { wood } = wild;
/**
 * The highlight and the hammer's head are shades of this colour.
 */
const ironColor = '#7d8596';

/** An anvil on a wooden block, with a hammer. */
export const anvil: Art = artAt(
  -90,
  -134,
  180,
  144,
  groundShadow(60, 9) +
    slab(-46, -44, 92, 46, 8, wood) +
    line('M-30 -24 h34 M-8 -12 h38', darker(wood, 0.25), 4) +
    path(
      'M-74 -98 H56 V-84 Q34 -80 26 -66 Q26 -56 36 -50 V-42 H-34 V-50 Q-24 -56 -24 -66 Q-36 -82 -74 -90z',
      ironColor,
      outlined,
    ) +
    line('M-62 -93 H48', lighter(ironColor, 0.5), 4) +
    moved(
      30,
      -104,
      box(-44, -5, 62, 9, 4, lighter(wood, 0.15), outlined) +
        box(14, -16, 24, 31, 5, darker(ironColor, 0.2), outlined),
      -12,
    ),
);
