import { gameClock } from '#engine';
import type { Figure } from '#shell/Figure';

/** A heavy blow stays where it has hit for so long. */
const DEFAULT_HOLD_MS = 70;

/** Holds a figure in its pose for a moment, as weight does. */
export function holdPose({ skeleton }: Figure, ms = DEFAULT_HOLD_MS): void {
  if (!skeleton) return;
  skeleton.paused = true;
  gameClock.once(ms, skeleton, resume, [skeleton]);
}

function resume(skeleton: { paused: boolean }): void {
  skeleton.paused = false;
}
