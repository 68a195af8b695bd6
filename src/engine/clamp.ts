/** The nearest number between two others. Where there is none, as on a map smaller than its screen, `min` counts. */
export const clamp = (number: number, min: number, max: number): number =>
  Math.max(Math.min(number, max), min);
