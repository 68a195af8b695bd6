import type { Body, BodyBone, Color } from '#kit';
import { disc, faded, lighter } from '#kit';

const PUFFS = 7;
const numbers = Array.from({ length: PUFFS }, (_, i) => i);
const RISE = 150;
/** Nothing may be quite gone: it could not be turned any more. */
const LEAST = 0.01;

/** Each puff is somewhere else on its way. */
const wayOf = (i: number) => (moment: number) => (moment + i / PUFFS) % 1;
const sizeOf = (i: number) => (moment: number) => {
  const way = wayOf(i)(moment);
  return Math.max(LEAST, Math.sin(way * Math.PI) * (0.5 + way * 0.7));
};

const bones: readonly BodyBone[] = numbers.map((i) => ({ name: `puff${i}`, x: 0, y: 0 }));

/** Coloured smoke that rises from the ground: here is the way out. */
export const smoke: Body<Color> = {
  box: [-70, -190, 140, 210],
  bones,
  limbs: [],
  slots: bones.map(({ name }) => ({ name, bone: name })),
  moves: {
    rise: {
      ms: 2600,
      loops: true,
      bones: Object.fromEntries(
        numbers.map((i) => [
          `puff${i}`,
          {
            x: (moment: number) => Math.sin(wayOf(i)(moment) * 5 + i) * 16,
            y: (moment: number) => -wayOf(i)(moment) * RISE,
            scaleX: sizeOf(i),
            scaleY: sizeOf(i),
          },
        ]),
      ),
    },
  },
  draw: (color) =>
    Object.fromEntries(
      numbers.map((i) => [
        `puff${i}`,
        disc(0, 0, 32, faded(i % 2 ? color : lighter(color, 0.3), 0.62)) +
          disc(-8, -9, 14, faded(lighter(color, 0.6), 0.5)),
      ]),
    ),
};
