import { STEP_MS } from './Clock.ts';

/** After a stall this many steps are caught up; the rest of the lost time never was. */
const MAX_STEPS_PER_FRAME = 5;
/** Browsers round the time of a frame: a step may come this part of itself too early. */
const EARLY_STEP_SHARE = 0.25;

/** Turns the uneven time of a screen into whole steps. */
export class FixedTimestep {
  private lastTime: number | null = null;
  private remainingMs = 0;

  /** The number of steps to run at this moment, in milliseconds of any steady clock. */
  stepsUntil(now: number): number {
    this.remainingMs += this.lastTime === null ? STEP_MS : now - this.lastTime;
    this.lastTime = now;
    const steps = Math.floor(this.remainingMs / STEP_MS + EARLY_STEP_SHARE);
    this.remainingMs = steps > MAX_STEPS_PER_FRAME ? 0 : this.remainingMs - steps * STEP_MS;
    return Math.min(steps, MAX_STEPS_PER_FRAME);
  }

  /** Forgets the time that has passed since the last call. */
  reset(): void {
    this.lastTime = null;
    this.remainingMs = 0;
  }
}
