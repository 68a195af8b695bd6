/** A scene whose script time is measured. */
export interface BenchScene {
  readonly canvas: HTMLCanvasElement;
  /** Advances the scene by one step and draws it. */
  readonly step: (stepIndex: number) => void;
}

/** Returns a number that swings between -1 and 1 over time, with a different phase for each index. */
export const swingValue = (index: number, stepIndex: number): number => Math.sin(index + stepIndex / 60);
