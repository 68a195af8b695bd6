import type { Area, Spot } from './Area.ts';

/** Between the rows, as a share of the way from one scale to the next in a row. */
const ROW_SPACING = 0.82;
/** How near the edge a scale may lie, as the same share. */
const EDGE_MARGIN = 0.36;

interface ScaleRows {
  /** Those nearer the tail come first. */
  readonly positions: readonly Spot[];
  /** From one to the next in a row. */
  readonly spacing: number;
  /** Where the tail ends and they begin. */
  readonly startX: number;
}

/**
 * Rows of scales on a body, from its tail to its cheek: as large as they can be for so many. They lie as on a roof,
 * those nearer the head on top.
 */
export function scaleRows(body: Area, endX: number, count: number): ScaleRows {
  const startX = findTailEndX(body);
  const placeScales = (spacing: number) => {
    const spots: Spot[] = [];
    const rows = Math.ceil(body.height / (spacing * ROW_SPACING) / 2);
    for (let row = -rows; row <= rows; row++) {
      const y = body.top + body.height / 2 + row * spacing * ROW_SPACING;
      for (let x = startX + (row % 2 ? spacing / 2 : 0); x <= endX; x += spacing) {
        if (body.contains({ x, y }, spacing * EDGE_MARGIN)) spots.push({ x, y });
      }
    }
    return spots.sort((a, b) => a.x - b.x);
  };
  let [minSpacing, maxSpacing] = [1, body.width];
  for (let i = 0; i < 18; i++) {
    const spacing = (minSpacing + maxSpacing) / 2;
    if (placeScales(spacing).length >= count) minSpacing = spacing;
    else maxSpacing = spacing;
  }
  return { positions: placeScales(minSpacing).slice(-count), spacing: minSpacing, startX };
}

/** Where the tail begins: the thinnest place behind the middle, but not its own tips. */
function findTailEndX(body: Area): number {
  const candidates = Array.from({ length: 20 }, (_, i) => body.left + body.width * (0.1 + i * 0.018));
  const [thinnest] = candidates
    .map((x) => ({ x, height: body.thicknessAt(x) }))
    .filter(({ height }) => height > 0)
    .sort((a, b) => a.height - b.height);
  return thinnest?.x ?? body.left;
}
