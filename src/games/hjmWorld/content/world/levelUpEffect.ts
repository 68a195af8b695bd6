import { component, levelUpRays, levelUpSteps } from '#kit';

/** Appears on the ground when a player reaches a new level. */
export const levelUpEffect = component('Rise', 200, 200, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [levelUpRays(100, 100)],
  transitions: { open: { steps: levelUpSteps } },
});
