import type { FilterSource } from '#toolkit';

const filtersByColor = new Map<number, FilterSource>();

/** Lets through only so much of red, green and blue, 0 to 255. Every tint is made once. */
export function getColorFilter(r: number, g: number, b: number): FilterSource {
  const key = (r * 256 + g) * 256 + b;
  const existing = filtersByColor.get(key);
  if (existing) return existing;
  const [red, green, blue] = [r / 255, g / 255, b / 255];
  const filter: FilterSource = {
    kind: 'matrix',
    matrix: [red, 0, 0, 0, 0, 0, green, 0, 0, 0, 0, 0, blue, 0, 0, 0, 0, 0, 1, 0],
  };
  filtersByColor.set(key, filter);
  return filter;
}
