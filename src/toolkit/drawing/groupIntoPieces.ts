import { Rectangle } from '#engine';
import type { ColoredPath } from './ColoredPath.ts';

/** Maximum area of a piece: about half a screen. */
const MAX_PIECE_AREA_PX = 500_000;
/**
 * Paths that cover almost the same area share a piece of any size. Their common bounds may be this many times as large
 * as the bounds of the smaller one.
 */
const MAX_UNION_RATIO = 1.2;

interface Piece {
  readonly bounds: Rectangle;
  readonly paths: ColoredPath[];
}

/** Groups paths that are close together. A path that covers another one is still drawn in front of it. */
export function groupIntoPieces(paths: readonly ColoredPath[]): Piece[] {
  const pieces: Piece[] = [];
  for (const path of paths) {
    // A path must be drawn in front of all earlier ones that it overlaps, so it can't join a piece behind them.
    const minIndex = pieces.findLastIndex(({ bounds }) => bounds.intersects(path.bounds));
    const piece = pieces.find(({ bounds }, i) => i >= minIndex && canShareBounds(bounds, path.bounds));
    if (piece) {
      piece.bounds.enlarge(path.bounds);
      piece.paths.push(path);
    } else pieces.push({ bounds: path.bounds.clone(), paths: [path] });
  }
  return pieces;
}

/** Reused to save memory. */
const union = new Rectangle();

function canShareBounds(one: Rectangle, other: Rectangle): boolean {
  union.copyFrom(one).enlarge(other);
  const smallerArea = Math.min(areaOf(one), areaOf(other));
  return areaOf(union) <= Math.max(MAX_PIECE_AREA_PX, MAX_UNION_RATIO * smallerArea);
}

const areaOf = ({ width, height }: Rectangle): number => width * height;
