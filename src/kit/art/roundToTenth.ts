/** Finer than anybody sees, and short to write down. */
export const roundToTenth = (value: number): number => Math.round(value * 10) / 10;
