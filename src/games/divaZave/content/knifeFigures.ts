import type { Body, BodyBone, Color, MarkupBySlot } from '#kit';
import { disc, figures, path, starPath } from '#kit';

const DROPS = 6;
const drops = Array.from({ length: DROPS }, (_, i) => ({
  name: `drop${i}`,
  angle: ((i + 0.5) / DROPS) * 2 * Math.PI,
  reach: 46 + (i % 3) * 14,
}));

const gone = (moment: number) => 1 - moment ** 2;

/** Bursts where a piece has come off: a flash, and drops that fly apart. */
const burst: Body<{ readonly color: Color }> = {
  box: [-70, -70, 140, 140],
  bones: ['flash', ...drops.map(({ name }) => name)].map((name): BodyBone => ({ name, x: 0, y: 0 })),
  limbs: [],
  slots: ['flash', ...drops.map(({ name }) => name)].map((name) => ({ name, bone: name })),
  moves: {
    burst: {
      ms: 320,
      bones: {
        flash: {
          scaleX: (m) => gone(m) * (0.5 + m),
          scaleY: (m) => gone(m) * (0.5 + m),
          rotation: (m) => m * 40,
        },
        ...Object.fromEntries(
          drops.map(({ name, angle, reach }) => [
            name,
            {
              x: (m: number) => Math.cos(angle) * reach * Math.sqrt(m),
              y: (m: number) => Math.sin(angle) * reach * Math.sqrt(m) + 34 * m * m,
              scaleX: gone,
              scaleY: gone,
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
  figures({ path: 'DivaZave/burst0', body: burst, skins: { juice: { color: '#ff8f7a' } } }),
  figures({ path: 'DivaZave/burst1', body: burst, skins: { water: { color: '#8fe3ff' } } }),
];
