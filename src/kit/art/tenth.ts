/** Finer than anybody sees, and short to write down. */
export const tenth = (value: number): number => Math.round(value * 10) / 10;
