import { STEP_MS } from './Clock.ts';

/** Maximum number of steps to catch up after the game has stalled. The remaining time is dropped. */
const MAX_STEPS_PER_FRAME = 5;
/** Browsers round frame times, so a step may run early by this fraction of its duration. */
const MAX_EARLINESS_IN_STEPS = 0.25;

/** Converts the irregular frames of a screen to steps of equal length. */
export class FixedTimestep {
  private lastFrameTime: number | null = null;
  /** Time for which no step has run yet. Negative after a step that ran early. */
  private remainingMs = 0;

  /** Returns how many steps to run now. `now` is in milliseconds, from a clock that never jumps. */
  stepsUntil(now: number): number {
    // The first frame runs one step.
    this.remainingMs += this.lastFrameTime === null ? STEP_MS : now - this.lastFrameTime;
    this.lastFrameTime = now;
    const steps = countDueSteps(this.remainingMs);
    const hasStalled = steps > MAX_STEPS_PER_FRAME;
    if (hasStalled) {
      this.remainingMs = 0;
      return MAX_STEPS_PER_FRAME;
    }
    this.remainingMs -= steps * STEP_MS;
    return steps;
  }

  /** Ignores the time since the last call, for example after a pause. */
  reset(): void {
    this.lastFrameTime = null;
    this.remainingMs = 0;
  }
}

/** Returns how many steps are due. The last one may run early, because it would otherwise wait for the next frame. */
function countDueSteps(ms: number): number {
  return Math.floor(ms / STEP_MS + MAX_EARLINESS_IN_STEPS);
}
