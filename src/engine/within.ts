/** The nearest number between two others. Where there is none, as on a map smaller than its screen, `least` counts. */
export const within = (number: number, least: number, most: number): number =>
  Math.max(Math.min(number, most), least);
