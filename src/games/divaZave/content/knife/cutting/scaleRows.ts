import type { Area, Spot } from './Area.ts';

/** Between the rows, as a share of the way from one scale to the next in a row. */
const ROW = 0.82;
/** How near the edge a scale may lie, as the same share. */
const EDGE = 0.36;

interface ScaleRows {
  /** Those nearer the tail come first. */
  readonly spots: readonly Spot[];
  /** From one to the next in a row. */
  readonly gap: number;
  /** Where the tail ends and they begin. */
  readonly from: number;
}

/**
 * Rows of scales on a body, from its tail to its cheek: as large as they can be for so many. They lie as on a roof,
 * those nearer the head on top.
 */
export function scaleRows(body: Area, cheek: number, count: number): ScaleRows {
  const from = tailRoot(body);
  const lay = (gap: number) => {
    const spots: Spot[] = [];
    const rows = Math.ceil(body.height / (gap * ROW) / 2);
    for (let row = -rows; row <= rows; row++) {
      const y = body.top + body.height / 2 + row * gap * ROW;
      for (let x = from + (row % 2 ? gap / 2 : 0); x <= cheek; x += gap) {
        if (body.holds({ x, y }, gap * EDGE)) spots.push({ x, y });
      }
    }
    return spots.sort((a, b) => a.x - b.x);
  };
  let [small, large] = [1, body.width];
  for (let i = 0; i < 18; i++) {
    const gap = (small + large) / 2;
    if (lay(gap).length >= count) small = gap;
    else large = gap;
  }
  return { spots: lay(small).slice(-count), gap: small, from };
}

/** Where the tail begins: the thinnest place behind the middle, but not its own tips. */
function tailRoot(body: Area): number {
  const places = Array.from({ length: 20 }, (_, i) => body.left + body.width * (0.1 + i * 0.018));
  const [thinnest] = places
    .map((x) => ({ x, height: body.heightAt(x) }))
    .filter(({ height }) => height > 0)
    .sort((a, b) => a.height - b.height);
  return thinnest?.x ?? body.left;
}
