/** Smooths the speed: a device may send its moves irregularly, and on a slow screen several steps share one frame. */
const AVERAGED_STEP_COUNT = 4;

/** Measures how fast a finger or mouse moves along a line, averaged over the latest steps. */
export class SwipeSpeed {
  /** Pixels moved in each step, the current step first. */
  private distances = new Array<number>(AVERAGED_STEP_COUNT).fill(0);

  get pxPerStep(): number {
    return this.distances.reduce((sum, distance) => sum + distance, 0) / AVERAGED_STEP_COUNT;
  }

  addDistance(px: number): void {
    this.distances[0]! += px;
  }

  endStep(): void {
    this.distances = [0, ...this.distances.slice(0, -1)];
  }

  reset(): void {
    this.distances.fill(0);
  }
}
