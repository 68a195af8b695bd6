/*
 * Two figure bodies for hits, as plain data: four stars that circle over a dizzy head, and a short
 * burst of a ring and a flash. The names in `starNames` tie everything together for the stars:
 * bones, slots, moves and drawn markup are all keyed by them, so they have to stay the same in
 * each.
 */
import type { FigureBody, MarkupBySlot } from '#kit';
import { disc, fineline, hitStar, line, path, starPath, wave } from '#kit';

/**
 * The length also sets the spacing: with four entries the stars lie a quarter of a turn apart.
 */
const STAR_INDEXES = [0, 1, 2, 3];
const star = path(starPath(0, 0, 11, 0.5), '#ffd65c', fineline);
const hiddenFromStart = { 0: null };
const starNames = STAR_INDEXES.map((i) => `star${i}`);

/** Stars that circle above the head of a dizzy player. The move `none` hides them. */
export const dizzinessBody: FigureBody<object> = {
  box: [-46, -30, 92, 40],
  bones: starNames.map((name) => ({ name, x: 0, y: -12 })),
  limbs: [],
  slots: starNames.map((name) => ({ name, bone: name })),
  moves: {
    none: {
      ms: 1000,
      loops: true,
      bones: {},
      lookChanges: Object.fromEntries(starNames.map((name) => [name, hiddenFromStart])),
    },
    round: {
      ms: 900,
      loops: true,
      bones: Object.fromEntries(
        starNames.map((name, i) => {
          // For star 1 the phase is 0.25, so `x` is delayed by 0.25 and `y` by 0.5. That quarter
          // between them bends two swings into a flat ellipse. The scale shares the delay of `y`,
          // so a star is largest at its lowest point and seems nearest there.
          const phase = i / STAR_INDEXES.length;
          return [
            name,
            {
              x: wave(34, { delay: phase }),
              y: wave(9, { delay: phase + 0.25 }),
              scaleX: wave(0.25, { middle: 0.85, delay: phase + 0.25 }),
              scaleY: wave(0.25, { middle: 0.85, delay: phase + 0.25 }),
            },
          ];
        }),
      ),
    },
  },
  draw: (): MarkupBySlot => Object.fromEntries(starNames.map((name) => [name, star])),
};

/** A flash at the place of a hit. */
export const burstBody: FigureBody<object> = {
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
      poseMoments: [0, 0.35, 0.7, 1],
      bones: {
        flash: { scaleX: [0.3, 1.1, 0.9, 0], scaleY: [0.3, 1.1, 0.9, 0], rotation: [0, 14, 20, 30] },
        ring: { scaleX: [0.2, 0.8, 1.15, 1.3], scaleY: [0.2, 0.8, 1.15, 1.3] },
      },
      lookChanges: { ring: { 0: '', 0.85: null } },
    },
  },
  draw: (): MarkupBySlot => ({
    flash: hitStar(140).svg,
    ring:
      disc(0, 0, 66, 'none', ' stroke="#fff" stroke-width="7" opacity=".8"') +
      line('M-84 0 h-1 M84 0 h1', '#ffffff', 8),
  }),
};
