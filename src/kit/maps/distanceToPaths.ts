import type { Point } from '../art/index.ts';

/** How far a place is from the nearest of some ways, each a line through its points. */
export function distanceToPaths(
  paths: readonly (readonly Point[])[],
  { x, y }: { x: number; y: number },
): number {
  const distances = paths.flatMap((way) =>
    way.slice(1).map(([toX, toY], i) => {
      const [fromX, fromY] = way[i]!;
      const [alongX, alongY] = [toX - fromX, toY - fromY];
      const part = ((x - fromX) * alongX + (y - fromY) * alongY) / (alongX ** 2 + alongY ** 2);
      const at = Math.min(1, Math.max(0, part));
      return Math.hypot(fromX + alongX * at - x, fromY + alongY * at - y);
    }),
  );
  return Math.min(...distances);
}
