import { rays } from '../art/effects/rays.ts';
import type { PartSource, StepSource } from '../describe.ts';
import { picture } from '../describe.ts';

/** Drawn at half their size: what is soft needs no more. */
const DRAWING_SCALE = 0.5;
const RAYS_SIZE_PX = 300;

/** One drawing for whatever is celebrated. */
export const celebrationRays = rays(RAYS_SIZE_PX * DRAWING_SCALE, '#ffe9a0', 14);

const scaledTo = (scale: number) => ({ scaleX: scale / DRAWING_SCALE, scaleY: scale / DRAWING_SCALE });

/** Rays around whoever has risen to a new level, for a transition with the steps `levelUpSteps`. */
export const levelUpRays = (x: number, y: number): PartSource =>
  picture(celebrationRays, { name: 'rays', x, y, ...scaledTo(1) });

/** They open, turn and fade. */
export const levelUpSteps: readonly StepSource[] = [
  {
    part: 'rays',
    from: { ...scaledTo(0.2), angle: 0 },
    to: { ...scaledTo(1), angle: 60 },
    ms: 700,
    ease: 'quadOut',
  },
  { part: 'rays', at: 700, to: { alpha: 0, angle: 80 }, ms: 500 },
];
