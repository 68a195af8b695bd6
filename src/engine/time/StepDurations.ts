const MAX_RECORDED_STEPS = 600;

/** Measures how long the latest steps took, in milliseconds of script time. */
export class StepDurations {
  private readonly recentDurationsMs: number[] = [];
  private addedCount = 0;

  addDurationMs(ms: number): void {
    // When the list is full, the newest entry replaces the oldest.
    this.recentDurationsMs[this.addedCount++ % MAX_RECORDED_STEPS] = ms;
  }

  get medianMs(): number {
    return this.recentDurationsMs.toSorted((a, b) => a - b)[this.recentDurationsMs.length >> 1] ?? 0;
  }

  get maxMs(): number {
    return Math.max(0, ...this.recentDurationsMs);
  }
}

export const stepDurations = new StepDurations();
