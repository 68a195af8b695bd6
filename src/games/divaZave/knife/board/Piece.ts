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
  const remainingWays = remainingWaysDuring(movement);
  return piecesNearBlade.filter((piece) => moveBladeOver(piece, blade, remainingWays));
}

/** Splits a movement into short steps and returns the way that remains after each of them. */
function remainingWaysDuring({ x, y }: PointData): PointData[] {
  const stepCount = Math.max(1, Math.ceil(Math.hypot(x, y) / BLADE_CHECK_INTERVAL_PX));
  return Array.from({ length: stepCount }, (_, i) => {
    const remainingSteps = stepCount - i - 1;
    return { x: (x * remainingSteps) / stepCount, y: (y * remainingSteps) / stepCount };
  });
}

/** Updates `isUnderBlade` for each step of the blade. Returns whether the blade has newly touched the piece. */
function moveBladeOver(piece: Piece, blade: readonly PointData[], remainingWays: PointData[]): boolean {
  let hasTouched = false;
  for (const remainingWay of remainingWays) {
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
