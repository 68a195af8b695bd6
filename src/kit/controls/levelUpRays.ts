import { rays } from '../art/effects/rays.ts';
import type { PartSource, StepSource } from '../describe.ts';
import { picture } from '../describe.ts';

/** The rays are drawn at half their size, because they are blurred anyway. */
const DRAWING_SCALE = 0.5;
const RAYS_SIZE_PX = 300;

/** Shared by all celebrations, so that the package contains it only once. */
export const celebrationRays = rays(RAYS_SIZE_PX * DRAWING_SCALE, '#ffe9a0', 14);

const scaledTo = (scale: number) => ({ scaleX: scale / DRAWING_SCALE, scaleY: scale / DRAWING_SCALE });

/** Rays behind a figure that has reached a new level. Animate them with `levelUpSteps`. */
export const levelUpRays = (x: number, y: number): PartSource =>
  picture(celebrationRays, { name: 'rays', x, y, ...scaledTo(1) });

/** The rays grow, turn and fade out. */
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
