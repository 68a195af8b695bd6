import { gameClock } from '#engine';
import type { Figure } from '#shell/Figure';

const DEFAULT_HOLD_MS = 70;

/** Freezes a figure for a moment, which makes a hit look heavy. */
export function holdPose({ skeleton }: Figure, ms = DEFAULT_HOLD_MS): void {
  if (!skeleton) return;
  skeleton.paused = true;
  gameClock.once(ms, skeleton, resume, [skeleton]);
}

function resume(skeleton: { paused: boolean }): void {
  skeleton.paused = false;
}
