/** Compensates for sums that are slightly too small, such as 1.0009999 instead of 1.001. */
const ROUNDING = 1e-6;

/** Rounds down to a number of decimal places. */
export function floorToDecimals(value: number, places: number): number {
  return Math.floor(value * 10 ** places + ROUNDING) / 10 ** places;
}
