import type { Area, Point } from './Area.ts';

/** Distance between two rows, as a share of the distance between scales in a row. */
const ROW_SPACING = 0.82;
/** Smallest distance of a scale from the edge of the body, as a share of the distance between scales. */
const EDGE_MARGIN = 0.36;

interface ScaleLayout {
  /** Sorted from the tail to the head. */
  readonly positions: readonly Point[];
  /** Distance between neighbouring scales in a row. */
  readonly spacing: number;
  /** X position of the first scales, where the body meets the tail. */
  readonly startX: number;
}

/**
 * Returns positions for `count` scales in rows on a fish's body, as far apart as possible, from the tail to `endX`.
 * The scales near the head come last, so that they overlap the ones behind them like roof tiles.
 */
export function layOutScales(body: Area, endX: number, count: number): ScaleLayout {
  const startX = findTailStartX(body);
  const placeScales = (spacing: number) => {
    const points: Point[] = [];
    const rows = Math.ceil(body.height / (spacing * ROW_SPACING) / 2);
    for (let row = -rows; row <= rows; row++) {
      const y = body.top + body.height / 2 + row * spacing * ROW_SPACING;
      for (let x = startX + (row % 2 ? spacing / 2 : 0); x <= endX; x += spacing) {
        if (body.contains({ x, y }, spacing * EDGE_MARGIN)) points.push({ x, y });
      }
    }
    return points.sort((a, b) => a.x - b.x);
  };
  let [minSpacing, maxSpacing] = [1, body.width];
  for (let i = 0; i < 18; i++) {
    const spacing = (minSpacing + maxSpacing) / 2;
    if (placeScales(spacing).length >= count) minSpacing = spacing;
    else maxSpacing = spacing;
  }
  return { positions: placeScales(minSpacing).slice(-count), spacing: minSpacing, startX };
}

/** Returns the x position at which the tail begins: the thinnest part of the body's rear half, without the tips of the tail. */
function findTailStartX(body: Area): number {
  const candidates = Array.from({ length: 20 }, (_, i) => body.left + body.width * (0.1 + i * 0.018));
  const [thinnest] = candidates
    .map((x) => ({ x, height: body.thicknessAt(x) }))
    .filter(({ height }) => height > 0)
    .sort((a, b) => a.height - b.height);
  return thinnest?.x ?? body.left;
}
