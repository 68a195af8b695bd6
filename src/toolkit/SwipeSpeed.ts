/** A device may send its moves often or seldom, and a slow screen gets several steps for each picture. */
const LATEST_STEPS = 4;

/** How fast finger or mouse pull something along a line: the mean of the latest steps. */
export class SwipeSpeed {
  /** How far they went in each step, the present one first, px. */
  private latest = new Array<number>(LATEST_STEPS).fill(0);

  get pxPerStep(): number {
    return this.latest.reduce((sum, way) => sum + way, 0) / LATEST_STEPS;
  }

  move(px: number): void {
    this.latest[0]! += px;
  }

  endStep(): void {
    this.latest = [0, ...this.latest.slice(0, -1)];
  }

  reset(): void {
    this.latest.fill(0);
  }
}
