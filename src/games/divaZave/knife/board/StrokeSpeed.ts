import { STEP_MS } from '#engine';

/** Devices tell their moves unevenly: it is measured over so long at least. */
const LEAST_MS = 4 * STEP_MS;

/** How fast a knife goes to the right, by the time that its way has taken: a slow screen makes no stroke faster. */
export class StrokeSpeed {
  /** Where it was, the latest place last. */
  private places: { readonly x: number; readonly at: number }[] = [];

  begin(x: number, at: number): void {
    this.places = [{ x, at }];
  }

  move(x: number, at: number): void {
    this.places.push({ x, at });
    while (at - this.places[1]!.at >= LEAST_MS) this.places.shift();
  }

  get pxPerStep(): number {
    const [from, to] = [this.places[0], this.places.at(-1)];
    if (!from || !to) return 0;
    return ((to.x - from.x) / Math.max(to.at - from.at, LEAST_MS)) * STEP_MS;
  }
}
