import type { Art, Color } from '#kit';
import {
  artAt,
  at,
  box,
  darker,
  disc,
  fineline,
  groundShadow,
  icon,
  lighter,
  line,
  OUTLINE,
  outlined,
  oval,
  path,
  times,
} from '#kit';
import { village } from './palette.ts';

// Decorations for the arena of the villager duel.

const ROPE_COLOR = '#f0d9a8';
const { wood } = village;

export const drawFlag = (color: Color): Art =>
  artAt(
    -12,
    -186,
    92,
    196,
    groundShadow(16, 5) +
      box(-4, -176, 8, 178, 3, wood, outlined) +
      path('M4 -168 Q30 -180 44 -166 T74 -160 L56 -140 L74 -118 Q58 -112 42 -122 T4 -118z', color, outlined) +
      path('M8 -162 Q30 -173 44 -160', 'none', ` stroke="${lighter(color, 0.4)}" stroke-width="5"`) +
      disc(0, -178, 7, '#ffd24a', fineline),
  );

export const drum: Art = artAt(
  -50,
  -76,
  100,
  88,
  groundShadow(42, 9) +
    path('M-40 -52 Q-46 -24 -38 -2 Q0 12 38 -2 Q46 -24 40 -52z', '#d9483c', outlined) +
    times(5, (i) => disc(-30 + i * 15, -38 + (i % 4 ? 5 : 0), 3.5, '#ffd24a')) +
    oval(0, -54, 41, 15, '#fff1d0', outlined) +
    line('M-22 -58 L20 -72 M-14 -52 L34 -60', wood, 6),
);

interface RingSize {
  readonly width: number;
  readonly height: number;
  readonly radius: number;
}
const ROPE_WIDTH = 15;
/**
 * Draws the upper left quarter of the rope around the arena, with a gap for the road. The origin is the centre of the
 * arena.
 */
export function drawRopeQuarter({ width, height, radius }: RingSize, gapHeight: number): Art {
  const [left, top] = [-width / 2, -height / 2];
  const d = `M${left} ${-gapHeight / 2 - 14} V${top + radius} A${radius} ${radius} 0 0 1 ${left + radius} ${top} H0`;
  const twists = ` stroke="${darker(ROPE_COLOR, 0.22)}" stroke-width="${ROPE_WIDTH}" stroke-dasharray="4 11"`;
  const knot = box(left - 12, -gapHeight / 2 - 26, 24, 20, 7, ROPE_COLOR, outlined);
  return artAt(
    left - 20,
    top - 20,
    -left + 20,
    -top + 20,
    line(d, OUTLINE, ROPE_WIDTH + 8) + line(d, ROPE_COLOR, ROPE_WIDTH) + path(d, 'none', twists) + knot,
  );
}

const EMBLEM_SIZE = 160;
/** Draws the emblem for the centre of the arena. */
export const drawEmblem = (color: Color): Art =>
  at(-EMBLEM_SIZE / 2, -EMBLEM_SIZE / 2, icon('game-icons:crossed-swords', EMBLEM_SIZE, color));
