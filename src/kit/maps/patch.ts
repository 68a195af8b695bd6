/** A round area on a map, such as a pond or a clearing: its middle, and half its width and height. */
export interface Patch {
  readonly x: number;
  readonly y: number;
  readonly rx: number;
  readonly ry: number;
}

/** Returns whether a position is outside all patches, with at least `margin` pixels between. */
export const isOutside = (
  position: { readonly x: number; readonly y: number },
  patches: readonly Patch[],
  margin = 0,
): boolean =>
  patches.every(
    ({ x, y, rx, ry }) => Math.hypot((position.x - x) / (rx + margin), (position.y - y) / (ry + margin)) > 1,
  );

/** Length of a curve's handles for a quarter of an ellipse, as a fraction of the radius. */
const QUARTER_ELLIPSE_HANDLE = 0.56;

/** Returns the path of a patch. It is slightly irregular, to look natural. `scale` makes it smaller or larger. */
export function patchOutline({ x, y, rx, ry }: Patch, scale = 1): string {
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
