/** Limits a number to a range. If the range is empty (a map smaller than the screen), `min` wins. */
export const clamp = (number: number, min: number, max: number): number =>
  Math.max(Math.min(number, max), min);
