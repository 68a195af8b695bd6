/** A round piece of ground, as a pond or a clearing: its middle, and half its width and height. */
export interface Patch {
  readonly x: number;
  readonly y: number;
  readonly rx: number;
  readonly ry: number;
}

/** Whether a place lies outside of all patches, and so far from their edges. */
export const isOutside = (
  position: { readonly x: number; readonly y: number },
  patches: readonly Patch[],
  margin = 0,
): boolean =>
  patches.every(
    ({ x, y, rx, ry }) => Math.hypot((position.x - x) / (rx + margin), (position.y - y) / (ry + margin)) > 1,
  );

/** How far a curve's handles reach for a quarter of an ellipse. */
const QUARTER_ELLIPSE_HANDLE = 0.56;

/** Its edge, rounder on one side than on the other; `part` is how much of its size lies within. */
export function outlineOf({ x, y, rx, ry }: Patch, scale = 1): string {
  const [w, h] = [rx * scale, ry * scale];
  const [topX, bottomX] = [x + w * 0.25, x - w * 0.2];
  const [left, right] = [x - w, x + w];
  const handleHeight = h * QUARTER_ELLIPSE_HANDLE;
  const curves = [
    [left, y - handleHeight, topX - (topX - left) * QUARTER_ELLIPSE_HANDLE, y - h, topX, y - h],
    [topX + (right - topX) * QUARTER_ELLIPSE_HANDLE, y - h, right, y - handleHeight, right, y],
    [right, y + handleHeight, bottomX + (right - bottomX) * QUARTER_ELLIPSE_HANDLE, y + h, bottomX, y + h],
    [bottomX - (bottomX - left) * QUARTER_ELLIPSE_HANDLE, y + h, left, y + handleHeight, left, y],
  ];
  return `M${left} ${y}${curves.map((curve) => `C${curve.map(Math.round).join(' ')}`).join('')}z`;
}
