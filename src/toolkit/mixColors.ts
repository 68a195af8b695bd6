/** Mixes two colours: returns `from` for a progress of 0 and `to` for 1. */
export function mixColors(from: number, to: number, progress: number): number {
  let color = 0;
  // Red, green and blue.
  for (const shift of [16, 8, 0]) {
    const [a, b] = [(from >> shift) & 0xff, (to >> shift) & 0xff];
    color |= Math.round(a + (b - a) * progress) << shift;
  }
  return color;
}
