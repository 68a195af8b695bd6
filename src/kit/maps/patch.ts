import type { Point } from '../art/index.ts';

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

/** Returns the path of a patch. It is slightly irregular, to look natural. `scale` makes it smaller or larger. */
export function patchOutline({ x, y, rx, ry }: Patch, scale = 1): string {
  const halfWidth = rx * scale;
  const halfHeight = ry * scale;
  const left = x - halfWidth;
  const right = x + halfWidth;
  const top = y - halfHeight;
  const bottom = y + halfHeight;
  // The highest and the lowest point are not in the middle.
  const topX = x + halfWidth * 0.25;
  const bottomX = x - halfWidth * 0.2;
  return [
    `M${left} ${y}`,
    quarterEllipse([left, y], [left, top], [topX, top]),
    quarterEllipse([topX, top], [right, top], [right, y]),
    quarterEllipse([right, y], [right, bottom], [bottomX, bottom]),
    quarterEllipse([bottomX, bottom], [left, bottom], [left, y]),
    'z',
  ].join('');
}

/** Length of a curve's handles for a quarter of an ellipse, as a fraction of the radius. */
const QUARTER_ELLIPSE_HANDLE_SHARE = 0.56;

/** Continues a path from one point to another, with a bend towards the corner between them. */
function quarterEllipse(from: Point, corner: Point, to: Point): string {
  const handleOf = ([x, y]: Point): Point => [
    x + (corner[0] - x) * QUARTER_ELLIPSE_HANDLE_SHARE,
    y + (corner[1] - y) * QUARTER_ELLIPSE_HANDLE_SHARE,
  ];
  return `C${[...handleOf(from), ...handleOf(to), ...to].map(Math.round).join(' ')}`;
}
