/*
 * Computes drawings that lie flat on the ground, each returned as a single stroked path. Circles
 * are squeezed vertically by one shared factor, so webs and magic circles appear in the same
 * perspective.
 */
import type { Color, StyledPath } from '#kit';
import { strokedPath, times } from '#kit';

// Drawings on the ground.

/** Height of a circle on the ground as a share of its width. */
const FLATTENING = 0.6;
/**
 * Returns a rounded "x y" pair for a path. Around 450, 650 with radius 190, a quarter turn gives
 * 450 764, since 190 * 0.6 = 114.
 */
const pointOnEllipse = (x: number, y: number, r: number, angle: number) =>
  `${Math.round(x + Math.cos(angle) * r)} ${Math.round(y + Math.sin(angle) * r * FLATTENING)}`;

export function spiderWeb(color: Color, x: number, y: number, r: number): StyledPath {
  const threads = 9;
  const angle = (i: number) => (i / threads) * 2 * Math.PI + 0.2;
  // The control points lie halfway between two threads at 0.78 of the radius, which makes the web
  // sag inwards. The last step reaches angle(9), a full turn after angle(0), and so closes the
  // ring.
  const ring = (scale: number) =>
    `M${pointOnEllipse(x, y, r * scale, angle(0))}` +
    times(
      threads,
      (i) =>
        `Q${pointOnEllipse(x, y, r * scale * 0.78, angle(i + 0.5))} ${pointOnEllipse(x, y, r * scale, angle(i + 1))}`,
    );
  const spokes = times(threads, (i) => `M${x} ${y}L${pointOnEllipse(x, y, r, angle(i))}`);
  return strokedPath(color, 3.5, spokes + ring(0.3) + ring(0.58) + ring(0.86));
}

/** Footprints along a straight line. */
export const footprints = (
  color: Color,
  from: readonly [number, number],
  step: readonly [number, number],
): StyledPath =>
  strokedPath(
    color,
    9,
    times(7, (i) => {
      const side = i % 2 ? 9 : -9;
      const [x, y] = [from[0] + i * step[0], from[1] + i * step[1]];
      const stepLength = Math.hypot(...step);
      // Shifts the print sideways, at a right angle to the step. From 100, 200 with step 30, 0 the
      // first is M100 191l4 0 and the second lies at 130, 209. A step of 0, 0 would divide by
      // zero.
      return `M${Math.round(x - (step[1] / stepLength) * side)} ${Math.round(y + (step[0] / stepLength) * side)}l${Math.round(step[0] * 0.14)} ${Math.round(step[1] * 0.14)}`;
    }),
  );

/** A glowing ring with runes. */
export function magicCircle(color: Color, x: number, y: number, r: number): StyledPath {
  // Two half arcs, because an SVG arc that ends where it starts draws nothing.
  const ring = (scale: number) =>
    `M${x - r * scale} ${y}a${r * scale} ${r * scale * FLATTENING} 0 1 0 ${2 * r * scale} 0a${r * scale} ${r * scale * FLATTENING} 0 1 0 ${-2 * r * scale} 0`;
  const runes = times(12, (i) => {
    const angle = (i / 12) * 2 * Math.PI;
    // Every third rune points inwards to 0.58 and crosses the ring at 0.74; the others point
    // outwards to 0.88. Odd ones are slanted.
    return `M${pointOnEllipse(x, y, r * 0.8, angle)}L${pointOnEllipse(x, y, r * (i % 3 ? 0.88 : 0.58), angle + (i % 2 ? 0.12 : 0))}`;
  });
  return strokedPath(color, 6, ring(1) + ring(0.74) + ring(0.3) + runes);
}
