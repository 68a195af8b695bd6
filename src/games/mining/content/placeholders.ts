/*
 * Defines a small start panel with one visible button and three invisible, numbered parts.
 */
import { component, place, primaryButton, shape } from '#kit';
import { mine } from './palette.ts';

/**
 * The button is centred: (400 - 220) / 2 = 90 and (200 - 76) / 2 = 62.
 */
export const StartPanel = component('StartPanel', 400, 200, {
  parts: [
    ...[1, 2, 3].map((index) => shape('none', { name: `part${index}`, index })),
    place(primaryButton('StartButton', mine, 220, 76), {
      name: 'startBtn',
      index: 4,
      x: 90,
      y: 62,
      title: '开始',
    }),
  ],
  transitions: { show: { steps: [{ part: 'startBtn', from: { alpha: 0 }, to: { alpha: 1 }, ms: 200 }] } },
});
