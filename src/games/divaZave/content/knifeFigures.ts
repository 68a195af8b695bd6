/*
 * Builds the short burst shown at a cut, once in a juice colour and once in a water colour. The
 * list of drops is the common source for bones, slots, movement and drawing, so their names agree.
 * Every bone starts in the centre, and functions of the moment, from 0 to 1, move it.
 */
import type { BodyBone, Color, FigureBody, MarkupBySlot } from '#kit';
import { disc, figures, path, starPath } from '#kit';

const DROP_COUNT = 6;
/**
 * The half step keeps the drops off the horizontal axis: they fly at 30, 90, 150 degrees and so
 * on, and opposite drops go equally far.
 */
const drops = Array.from({ length: DROP_COUNT }, (_, i) => ({
  name: `drop${i}`,
  angle: ((i + 0.5) / DROP_COUNT) * 2 * Math.PI,
  distance: 46 + (i % 3) * 14,
}));

const shrinkingScale = (moment: number) => 1 - moment ** 2;

/** The effect where a piece was cut off: a flash and drops that fly apart. */
const burstBody: FigureBody<{ readonly color: Color }> = {
  box: [-70, -70, 140, 140],
  bones: ['flash', ...drops.map(({ name }) => name)].map((name): BodyBone => ({ name, x: 0, y: 0 })),
  limbs: [],
  slots: ['flash', ...drops.map(({ name }) => name)].map((name) => ({ name, bone: name })),
  moves: {
    burst: {
      ms: 320,
      bones: {
        flash: {
          scaleX: (m) => shrinkingScale(m) * (0.5 + m),
          scaleY: (m) => shrinkingScale(m) * (0.5 + m),
          rotation: (m) => m * 40,
        },
        ...Object.fromEntries(
          drops.map(({ name, angle, distance }) => [
            name,
            {
              x: (m: number) => Math.cos(angle) * distance * Math.sqrt(m),
              // The root makes drops start fast, with half the distance done after a quarter of
              // the time; the square adds a fall of up to 34 px.
              y: (m: number) => Math.sin(angle) * distance * Math.sqrt(m) + 34 * m * m,
              scaleX: shrinkingScale,
              scaleY: shrinkingScale,
            },
          ]),
        ),
      },
    },
  },
  draw: ({ color }): MarkupBySlot => ({
    flash: path(starPath(0, 0, 34, 0.4, 6), '#ffffff') + disc(0, 0, 12, color),
    ...Object.fromEntries(
      drops.map(({ name }, i) => [name, disc(0, 0, 5 + (i % 3) * 2, i % 2 ? '#ffffff' : color)]),
    ),
  }),
};

export default [
  figures({ path: 'DivaZave/burst0', body: burstBody, skins: { juice: { color: '#ff8f7a' } } }),
  figures({ path: 'DivaZave/burst1', body: burstBody, skins: { water: { color: '#8fe3ff' } } }),
];
