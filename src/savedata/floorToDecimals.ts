/** Sums of decimals fall a hair short of what they should be. */
const ROUNDING = 1e-6;

/** Leaves out what lies behind some decimal places. */
export function floorToDecimals(value: number, places: number): number {
  return Math.floor(value * 10 ** places + ROUNDING) / 10 ** places;
}
