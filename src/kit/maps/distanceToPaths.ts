import type { Point } from '../art/index.ts';

/** Returns the distance from a point to the nearest path. Each path is a line through several points. */
export function distanceToPaths(
  paths: readonly (readonly Point[])[],
  { x, y }: { x: number; y: number },
): number {
  const distances = paths.flatMap((path) =>
    path.slice(1).map(([toX, toY], i) => {
      const [fromX, fromY] = path[i]!;
      const [dx, dy] = [toX - fromX, toY - fromY];
      const share = ((x - fromX) * dx + (y - fromY) * dy) / (dx ** 2 + dy ** 2);
      const clampedShare = Math.min(1, Math.max(0, share));
      return Math.hypot(fromX + dx * clampedShare - x, fromY + dy * clampedShare - y);
    }),
  );
  return Math.min(...distances);
}
