/** Returns points that are spread evenly over an area. They are the same in every build. */
export const scatteredPoints = (
  count: number,
  [x, y, width, height]: readonly [x: number, y: number, width: number, height: number],
) =>
  Array.from({ length: count }, (_, i) => ({
    x: Math.round(x + width * ((i * 0.755 + 0.2) % 1)),
    y: Math.round(y + height * ((i * 0.57 + 0.13) % 1)),
  }));
