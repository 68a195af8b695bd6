/** Keeps SVG markup short. The difference is not visible. */
export const roundToTenth = (value: number): number => Math.round(value * 10) / 10;
