/**
 * Overwrites the oldest of 600 step times with each new one, and summarises them on request.
 */
const KEPT = 600;

/** Milliseconds of script that the latest steps took. */
export class StepCosts {
  private readonly latest: number[] = [];
  private count = 0;

  add(ms: number): void {
    this.latest[this.count++ % KEPT] = ms;
  }

  /**
   * An even count gives the upper middle: 4 for 1, 2, 4, 9.
   */
  get median(): number {
    return this.latest.toSorted((a, b) => a - b)[this.latest.length >> 1] ?? 0;
  }

  get worst(): number {
    return Math.max(0, ...this.latest);
  }
}

export const stepCosts = new StepCosts();
