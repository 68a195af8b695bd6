import { gameClock } from '#engine';
import type { Figure } from '#shell/Figure';

const DEFAULT_POSE_DURATION_MS = 70;

/** Freezes a figure for a moment, which makes a hit look heavy. */
export function holdPose({ skeleton }: Figure, ms = DEFAULT_POSE_DURATION_MS): void {
  if (!skeleton) return;
  skeleton.paused = true;
  gameClock.once(ms, skeleton, resumeAnimation, [skeleton]);
}

function resumeAnimation(skeleton: { paused: boolean }): void {
  skeleton.paused = false;
}
