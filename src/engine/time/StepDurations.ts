const MAX_KEPT_STEPS = 600;

/** Measures how long the latest steps took, in milliseconds of script time. */
export class StepDurations {
  private readonly latestMs: number[] = [];
  private addedCount = 0;

  add(ms: number): void {
    // When the list is full, the newest entry replaces the oldest.
    this.latestMs[this.addedCount++ % MAX_KEPT_STEPS] = ms;
  }

  get median(): number {
    return this.latestMs.toSorted((a, b) => a - b)[this.latestMs.length >> 1] ?? 0;
  }

  get worst(): number {
    return Math.max(0, ...this.latestMs);
  }
}

export const stepDurations = new StepDurations();
