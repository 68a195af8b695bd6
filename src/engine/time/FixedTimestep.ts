import { STEP_MS } from './Clock.ts';

/** After a stall this many steps are caught up; the rest of the lost time never was. */
const MOST_STEPS_AT_ONCE = 5;
/** Browsers round the time of a frame: a step may come this part of itself too early. */
const EARLY = 0.25;

/** Turns the uneven time of a screen into whole steps. */
export class FixedTimestep {
  private last: number | null = null;
  private rest = 0;

  /** The number of steps to run at this moment, in milliseconds of any steady clock. */
  stepsUntil(now: number): number {
    this.rest += this.last === null ? STEP_MS : now - this.last;
    this.last = now;
    const steps = Math.floor(this.rest / STEP_MS + EARLY);
    this.rest = steps > MOST_STEPS_AT_ONCE ? 0 : this.rest - steps * STEP_MS;
    return Math.min(steps, MOST_STEPS_AT_ONCE);
  }

  /** Forgets the time that has passed since the last call. */
  reset(): void {
    this.last = null;
    this.rest = 0;
  }
}
