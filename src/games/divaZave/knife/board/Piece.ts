import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';

/** A scale or a barnacle that sits on a fish. */
export class Piece {
  /** Whether the blade is over it: one pass is one hit. */
  isUnderBlade = false;
  isLoose = false;

  constructor(
    readonly object: DisplayObject,
    public hp: number,
  ) {}

  /** Whether the knife can still take it off. */
  get canBeCut(): boolean {
    return this.hp > 0 && !this.isLoose;
  }
}

/** A blade may pass a piece between two moves of the finger: the way is walked in steps narrower than any blade, px. */
const CHECK_DISTANCE_PX = 10;

/**
 * Tells which pieces a blade has come upon on its way: `edge` is where it is now, `by` how far it has come. `behind`
 * px to its left nothing changes any more.
 */
export function findTouchedPieces(
  pieces: readonly Piece[],
  blade: readonly PointData[],
  movement: PointData,
  checkMargin: number,
): Piece[] {
  const [xs, ys] = [blade.map(({ x }) => x), blade.map(({ y }) => y)];
  const [left, right] = [Math.min(...xs), Math.max(...xs)];
  const [top, bottom] = [Math.min(...ys), Math.max(...ys)];
  const steps = Math.max(1, Math.ceil(Math.hypot(movement.x, movement.y) / CHECK_DISTANCE_PX));
  const touched: Piece[] = [];
  for (const piece of pieces) {
    if (piece.isLoose) continue;
    const { x, y } = piece.object;
    if (x > right || x < left - movement.x - checkMargin) continue;
    for (let i = steps - 1; i >= 0; i--) {
      // The blade stood there when it was so far from here.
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
