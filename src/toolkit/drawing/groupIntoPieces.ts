import { Rectangle } from '#engine';
import type { ColoredPath } from './ColoredPath.ts';

/** Maximum area of a piece: about half a screen. */
const MAX_PIECE_AREA_PX = 500_000;
/**
 * A path may also join a larger piece if both cover almost the same area: their common bounds are at most this many
 * times as large as the smaller of the two.
 */
const MAX_UNION_RATIO = 1.2;

export interface DrawingPiece {
  readonly bounds: Rectangle;
  readonly paths: ColoredPath[];
}

/** Groups paths that are close together. A path that covers another one is still drawn in front of it. */
export function groupIntoPieces(paths: readonly ColoredPath[]): DrawingPiece[] {
  /** From back to front. */
  const pieces: DrawingPiece[] = [];
  for (const path of paths) {
    const piece = findPieceFor(path, pieces);
    if (piece) {
      piece.bounds.enlarge(path.bounds);
      piece.paths.push(path);
    } else pieces.push({ bounds: path.bounds.clone(), paths: [path] });
  }
  return pieces;
}

/** Returns a piece in which the path is still in front of everything it overlaps. */
function findPieceFor(path: ColoredPath, pieces: readonly DrawingPiece[]): DrawingPiece | undefined {
  const frontmostOverlapped = pieces.findLastIndex(({ bounds }) => bounds.intersects(path.bounds));
  const piecesInFront = pieces.slice(Math.max(0, frontmostOverlapped));
  return piecesInFront.find(({ bounds }) => canSharePiece(bounds, path.bounds));
}

/** The union of two areas. The same object is used for every comparison, to save memory. */
const reusedUnion = new Rectangle();

function canSharePiece(one: Rectangle, other: Rectangle): boolean {
  reusedUnion.copyFrom(one).enlarge(other);
  const smallerArea = Math.min(areaOf(one), areaOf(other));
  return areaOf(reusedUnion) <= Math.max(MAX_PIECE_AREA_PX, MAX_UNION_RATIO * smallerArea);
}

const areaOf = ({ width, height }: Rectangle): number => width * height;
