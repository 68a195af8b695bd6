import { STEP_MS } from '#engine';

/** Devices tell their moves unevenly: it is measured over so long at least. */
const MIN_MEASURED_MS = 4 * STEP_MS;

/** How fast a knife goes to the right, by the time that its way has taken: a slow screen makes no stroke faster. */
export class StrokeSpeed {
  /** Where it was, the latest place last. */
  private samples: { readonly x: number; readonly timeMs: number }[] = [];

  start(x: number, timeMs: number): void {
    this.samples = [{ x, timeMs }];
  }

  addSample(x: number, timeMs: number): void {
    this.samples.push({ x, timeMs });
    while (timeMs - this.samples[1]!.timeMs >= MIN_MEASURED_MS) this.samples.shift();
  }

  get pxPerStep(): number {
    const [first, last] = [this.samples[0], this.samples.at(-1)];
    if (!first || !last) return 0;
    return ((last.x - first.x) / Math.max(last.timeMs - first.timeMs, MIN_MEASURED_MS)) * STEP_MS;
  }
}
