/** Something that is drawn again and again while its script is timed. */
export interface Scene {
  readonly canvas: HTMLCanvasElement;
  /** Moves everything on by one step and draws it. */
  readonly step: (stepIndex: number) => void;
}

/** A number that goes to and fro between -1 and 1, different for each index. */
export const sway = (index: number, stepIndex: number): number => Math.sin(index + stepIndex / 60);
