import { STEP_MS } from '#engine';

/** Devices report moves at uneven intervals, so the speed is measured over at least this time. */
const MIN_SPEED_MEASUREMENT_MS = 4 * STEP_MS;

/**
 * Measures how fast the knife moves to the right. It uses the time of the input, so a slow frame rate
 * doesn't change the result.
 */
export class StrokeSpeed {
  /** Recent positions, the latest one last. */
  private recentPositions: { readonly x: number; readonly timeMs: number }[] = [];

  startStroke(x: number, timeMs: number): void {
    this.recentPositions = [{ x, timeMs }];
  }

  addPosition(x: number, timeMs: number): void {
    this.recentPositions.push({ x, timeMs });
    while (timeMs - this.recentPositions[1]!.timeMs >= MIN_SPEED_MEASUREMENT_MS) this.recentPositions.shift();
  }

  get strokePxPerStep(): number {
    const [first, last] = [this.recentPositions[0], this.recentPositions.at(-1)];
    if (!first || !last) return 0;
    return ((last.x - first.x) / Math.max(last.timeMs - first.timeMs, MIN_SPEED_MEASUREMENT_MS)) * STEP_MS;
  }
}
