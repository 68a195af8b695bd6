/** Compensates for sums that are slightly too small, such as 1.0009999 instead of 1.001. */
const ROUNDING_TOLERANCE = 1e-6;

/** Rounds down to a number of decimal places. */
export function floorToDecimals(value: number, decimalPlaces: number): number {
  return Math.floor(value * 10 ** decimalPlaces + ROUNDING_TOLERANCE) / 10 ** decimalPlaces;
}
