import type { Chance } from '../Chance.ts';
import type { Point } from '../smooth.ts';

/**
 * Returns points that are spread evenly over a square, with a random start. Their coordinates are from 0 to below 1.
 */
export function evenlySpreadPoints(chance: Chance, count: number): Point[] {
  const [startX, startY] = [chance.next(), chance.next()];
  // With these two steps, each point keeps its distance from the earlier ones.
  return Array.from({ length: count }, (_, i): Point => [(startX + i * 0.755) % 1, (startY + i * 0.57) % 1]);
}
