import type { Body, MarkupBySlot } from '#kit';
import { disc, fineline, hitStar, line, path, starPath, wave } from '#kit';

const STARS = [0, 1, 2, 3];
const star = path(starPath(0, 0, 11, 0.5), '#ffd65c', fineline);
const away = { 0: null };
const names = STARS.map((i) => `star${i}`);

/** Stars that go round over the head of somebody dizzy: "round", and "none" for nobody. */
export const dizziness: Body<object> = {
  box: [-46, -30, 92, 40],
  bones: names.map((name) => ({ name, x: 0, y: -12 })),
  limbs: [],
  slots: names.map((name) => ({ name, bone: name })),
  moves: {
    none: { ms: 1000, loops: true, bones: {}, looks: Object.fromEntries(names.map((name) => [name, away])) },
    round: {
      ms: 900,
      loops: true,
      bones: Object.fromEntries(
        names.map((name, i) => {
          const late = i / STARS.length;
          return [
            name,
            {
              x: wave(0, 34, 1, late),
              y: wave(0, 9, 1, late + 0.25),
              scaleX: wave(0.85, 0.25, 1, late + 0.25),
              scaleY: wave(0.85, 0.25, 1, late + 0.25),
            },
          ];
        }),
      ),
    },
  },
  draw: (): MarkupBySlot => Object.fromEntries(names.map((name) => [name, star])),
};

/** What a blow leaves in the air for a moment. */
export const burst: Body<object> = {
  box: [-90, -90, 180, 180],
  bones: [
    { name: 'ring', x: 0, y: 0 },
    { name: 'flash', x: 0, y: 0 },
  ],
  limbs: [],
  slots: [
    { name: 'ring', bone: 'ring' },
    { name: 'flash', bone: 'flash' },
  ],
  moves: {
    bang: {
      ms: 320,
      poses: [0, 0.35, 0.7, 1],
      bones: {
        flash: { scaleX: [0.3, 1.1, 0.9, 0], scaleY: [0.3, 1.1, 0.9, 0], rotation: [0, 14, 20, 30] },
        ring: { scaleX: [0.2, 0.8, 1.15, 1.3], scaleY: [0.2, 0.8, 1.15, 1.3] },
      },
      looks: { ring: { 0: '', 0.85: null } },
    },
  },
  draw: (): MarkupBySlot => ({
    flash: hitStar(140).svg,
    ring:
      disc(0, 0, 66, 'none', ' stroke="#fff" stroke-width="7" opacity=".8"') +
      line('M-84 0 h-1 M84 0 h1', '#ffffff', 8),
  }),
};
