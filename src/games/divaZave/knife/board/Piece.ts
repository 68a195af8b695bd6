import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';

/** A scale or barnacle on a fish or monster. */
export class Piece {
  /** Whether the blade is over the piece. Each pass of the blade hits only once, when it arrives. */
  isUnderBlade = false;
  /** Whether a fast stroke has knocked the piece loose. It can't be cut off any more. */
  isLoose = false;

  constructor(
    readonly object: DisplayObject,
    public hp: number,
  ) {}

  get canBeCut(): boolean {
    return this.hp > 0 && !this.isLoose;
  }
}

/** The blade's movement is checked at intervals of this length, so that fast strokes don't skip pieces, px. */
const CHECK_DISTANCE_PX = 10;

/**
 * Returns the pieces that the blade has newly touched during a movement. `blade` is the outline of the blade after the
 * movement. Pieces more than `pieceSearchMargin` px to the left of where the movement started are skipped.
 */
export function findTouchedPieces(
  pieces: readonly Piece[],
  blade: readonly PointData[],
  movement: PointData,
  pieceSearchMargin: number,
): Piece[] {
  const [xs, ys] = [blade.map(({ x }) => x), blade.map(({ y }) => y)];
  const [left, right] = [Math.min(...xs), Math.max(...xs)];
  const [top, bottom] = [Math.min(...ys), Math.max(...ys)];
  const steps = Math.max(1, Math.ceil(Math.hypot(movement.x, movement.y) / CHECK_DISTANCE_PX));
  const touched: Piece[] = [];
  for (const piece of pieces) {
    if (piece.isLoose) continue;
    const { x, y } = piece.object;
    if (x > right || x < left - movement.x - pieceSearchMargin) continue;
    for (let i = steps - 1; i >= 0; i--) {
      // Moving the piece instead of the blade gives the same result.
      const relativePosition = { x: x + (movement.x * i) / steps, y: y + (movement.y * i) / steps };
      const isInBounds =
        relativePosition.x >= left &&
        relativePosition.x <= right &&
        relativePosition.y >= top &&
        relativePosition.y <= bottom;
      const isUnderBlade = isInBounds && Utils.PointInPoly(relativePosition, blade);
      if (isUnderBlade && !piece.isUnderBlade && touched.at(-1) !== piece) touched.push(piece);
      piece.isUnderBlade = isUnderBlade;
    }
  }
  return touched;
}
