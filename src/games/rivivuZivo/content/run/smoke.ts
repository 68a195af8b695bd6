import type { BodyBone, Color, FigureBody } from '#kit';
import { disc, faded, lighter } from '#kit';

const PUFF_COUNT = 7;
const puffIndexes = Array.from({ length: PUFF_COUNT }, (_, i) => i);
const RISE_HEIGHT = 150;
/** A bone with scale 0 could not be rotated. */
const MIN_SCALE = 0.01;

/**
 * Returns how far a puff has risen, from 0 to 1. All puffs rise in the same way, but each starts at a different time.
 */
const progressOf = (i: number) => (moment: number) => (moment + i / PUFF_COUNT) % 1;
const scaleOf = (i: number) => (moment: number) => {
  const progress = progressOf(i)(moment);
  return Math.max(MIN_SCALE, Math.sin(progress * Math.PI) * (0.5 + progress * 0.7));
};

const bones: readonly BodyBone[] = puffIndexes.map((i) => ({ name: `puff${i}`, x: 0, y: 0 }));

/** Coloured smoke that rises from the exit. */
export const smoke: FigureBody<Color> = {
  box: [-70, -190, 140, 210],
  bones,
  limbs: [],
  slots: bones.map(({ name }) => ({ name, bone: name })),
  moves: {
    rise: {
      ms: 2600,
      loops: true,
      bones: Object.fromEntries(
        puffIndexes.map((i) => [
          `puff${i}`,
          {
            x: (moment: number) => Math.sin(progressOf(i)(moment) * 5 + i) * 16,
            y: (moment: number) => -progressOf(i)(moment) * RISE_HEIGHT,
            scaleX: scaleOf(i),
            scaleY: scaleOf(i),
          },
        ]),
      ),
    },
  },
  draw: (color) =>
    Object.fromEntries(
      puffIndexes.map((i) => [
        `puff${i}`,
        disc(0, 0, 32, faded(i % 2 ? color : lighter(color, 0.3), 0.62)) +
          disc(-8, -9, 14, faded(lighter(color, 0.6), 0.5)),
      ]),
    ),
};
