import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { edgesOf } from '../../edgesOf.ts';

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
const BLADE_CHECK_INTERVAL_PX = 10;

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
  const { left, right } = edgesOf(blade);
  const minX = left - movement.x - pieceSearchMargin;
  const piecesNearBlade = pieces.filter(({ isLoose, object: { x } }) => !isLoose && x >= minX && x <= right);
  return piecesNearBlade.filter((piece) => moveBladeOver(piece, blade, movement));
}

/**
 * Follows the blade step by step until it arrives where it is now, at `blade`. Returns whether it has newly touched the
 * piece on the way.
 */
function moveBladeOver(piece: Piece, blade: readonly PointData[], movement: PointData): boolean {
  const stepCount = Math.max(1, Math.ceil(Math.hypot(movement.x, movement.y) / BLADE_CHECK_INTERVAL_PX));
  let hasTouched = false;
  for (let step = 1; step <= stepCount; step++) {
    const remainingSteps = stepCount - step;
    const remainingWay = {
      x: (movement.x * remainingSteps) / stepCount,
      y: (movement.y * remainingSteps) / stepCount,
    };
    const isCovered = wasUnderBlade(piece.object, blade, remainingWay);
    if (isCovered && !piece.isUnderBlade) hasTouched = true;
    piece.isUnderBlade = isCovered;
  }
  return hasTouched;
}

/**
 * Whether the blade covered a point when it still had this way left to its present position. Instead of moving the
 * whole blade back, this moves the point forward.
 */
const wasUnderBlade = ({ x, y }: PointData, blade: readonly PointData[], remainingWay: PointData): boolean =>
  Utils.PointInPoly({ x: x + remainingWay.x, y: y + remainingWay.y }, blade);
