import { component, levelUpRays, levelUpSteps } from '#kit';

/** On the ground around whoever has risen to a new level. */
export const rise = component('Rise', 200, 200, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [levelUpRays(100, 100)],
  transitions: { open: { steps: levelUpSteps } },
});
