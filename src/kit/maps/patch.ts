/** A round piece of ground, as a pond or a clearing: its middle, and half its width and height. */
export interface Patch {
  readonly x: number;
  readonly y: number;
  readonly rx: number;
  readonly ry: number;
}

/** Whether a place lies outside of all patches, and so far from their edges. */
export const isOutside = (
  place: { readonly x: number; readonly y: number },
  patches: readonly Patch[],
  far = 0,
): boolean =>
  patches.every(({ x, y, rx, ry }) => Math.hypot((place.x - x) / (rx + far), (place.y - y) / (ry + far)) > 1);

/** How far a curve's handles reach for a quarter of an ellipse. */
const ROUND = 0.56;

/** Its edge, rounder on one side than on the other; `part` is how much of its size lies within. */
export function outlineOf({ x, y, rx, ry }: Patch, part = 1): string {
  const [w, h] = [rx * part, ry * part];
  const [top, bottom] = [x + w * 0.25, x - w * 0.2];
  const [left, right] = [x - w, x + w];
  const bend = h * ROUND;
  const curves = [
    [left, y - bend, top - (top - left) * ROUND, y - h, top, y - h],
    [top + (right - top) * ROUND, y - h, right, y - bend, right, y],
    [right, y + bend, bottom + (right - bottom) * ROUND, y + h, bottom, y + h],
    [bottom - (bottom - left) * ROUND, y + h, left, y + bend, left, y],
  ];
  return `M${left} ${y}${curves.map((curve) => `C${curve.map(Math.round).join(' ')}`).join('')}z`;
}
