import type { Color, StyledPath } from '#kit';
import { strokedPath, times } from '#kit';

// What is drawn on the ground.

/** Seen from so far above, what is round is flat. */
const FLAT = 0.6;
const around = (x: number, y: number, r: number, angle: number) =>
  `${Math.round(x + Math.cos(angle) * r)} ${Math.round(y + Math.sin(angle) * r * FLAT)}`;

/** A spider's web on the ground: its threads, and what hangs between them. */
export function web(color: Color, x: number, y: number, r: number): StyledPath {
  const threads = 9;
  const angle = (i: number) => (i / threads) * 2 * Math.PI + 0.2;
  const ring = (part: number) =>
    `M${around(x, y, r * part, angle(0))}` +
    times(
      threads,
      (i) => `Q${around(x, y, r * part * 0.78, angle(i + 0.5))} ${around(x, y, r * part, angle(i + 1))}`,
    );
  const spokes = times(threads, (i) => `M${x} ${y}L${around(x, y, r, angle(i))}`);
  return strokedPath(color, 3.5, spokes + ring(0.3) + ring(0.58) + ring(0.86));
}

/** Where somebody has walked along a line. */
export const prints = (
  color: Color,
  from: readonly [number, number],
  by: readonly [number, number],
): StyledPath =>
  strokedPath(
    color,
    9,
    times(7, (i) => {
      const side = i % 2 ? 9 : -9;
      const [x, y] = [from[0] + i * by[0], from[1] + i * by[1]];
      const far = Math.hypot(...by);
      return `M${Math.round(x - (by[1] / far) * side)} ${Math.round(y + (by[0] / far) * side)}l${Math.round(by[0] * 0.14)} ${Math.round(by[1] * 0.14)}`;
    }),
  );

/** A ring of signs that glows on the ground. */
export function seal(color: Color, x: number, y: number, r: number): StyledPath {
  const ring = (part: number) =>
    `M${x - r * part} ${y}a${r * part} ${r * part * FLAT} 0 1 0 ${2 * r * part} 0a${r * part} ${r * part * FLAT} 0 1 0 ${-2 * r * part} 0`;
  const signs = times(12, (i) => {
    const angle = (i / 12) * 2 * Math.PI;
    return `M${around(x, y, r * 0.8, angle)}L${around(x, y, r * (i % 3 ? 0.88 : 0.58), angle + (i % 2 ? 0.12 : 0))}`;
  });
  return strokedPath(color, 6, ring(1) + ring(0.74) + ring(0.3) + signs);
}
