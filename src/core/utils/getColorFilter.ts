import type { FilterData } from '#toolkit';

const filtersByColor = new Map<number, FilterData>();

/**
 * Returns a filter that multiplies the colours of a picture by r, g and b (0 to 255). The same values share one filter.
 */
export function getColorFilter(r: number, g: number, b: number): FilterData {
  const key = (r * 256 + g) * 256 + b;
  const existing = filtersByColor.get(key);
  if (existing) return existing;
  const [red, green, blue] = [r / 255, g / 255, b / 255];
  const filter: FilterData = {
    kind: 'matrix',
    // Four rows of five values: the factors for red, green, blue and alpha, and an offset.
    matrix: [red, 0, 0, 0, 0, 0, green, 0, 0, 0, 0, 0, blue, 0, 0, 0, 0, 0, 1, 0],
  };
  filtersByColor.set(key, filter);
  return filter;
}
