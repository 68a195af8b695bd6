import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';

/** A scale or a barnacle that sits on a fish. */
export class Piece {
  /** Whether the blade is over it: one pass is one hit. */
  in = false;
  isLoose = false;

  constructor(
    readonly object: DisplayObject,
    public hp: number,
  ) {}

  /** Whether the knife can still take it off. */
  get isFast(): boolean {
    return this.hp > 0 && !this.isLoose;
  }
}

/** A blade may pass a piece between two moves of the finger: the way is walked in steps narrower than any blade, px. */
const STEP = 10;

/**
 * Tells which pieces a blade has come upon on its way: `edge` is where it is now, `by` how far it has come. `behind`
 * px to its left nothing changes any more.
 */
export function meet(
  pieces: readonly Piece[],
  edge: readonly PointData[],
  by: PointData,
  behind: number,
): Piece[] {
  const [across, down] = [edge.map(({ x }) => x), edge.map(({ y }) => y)];
  const [left, right] = [Math.min(...across), Math.max(...across)];
  const [top, bottom] = [Math.min(...down), Math.max(...down)];
  const steps = Math.max(1, Math.ceil(Math.hypot(by.x, by.y) / STEP));
  const met: Piece[] = [];
  for (const piece of pieces) {
    if (piece.isLoose) continue;
    const { x, y } = piece.object;
    if (x > right || x < left - by.x - behind) continue;
    for (let i = steps - 1; i >= 0; i--) {
      // The blade stood there when it was so far from here.
      const spot = { x: x + (by.x * i) / steps, y: y + (by.y * i) / steps };
      const isNear = spot.x >= left && spot.x <= right && spot.y >= top && spot.y <= bottom;
      const isIn = isNear && Utils.PointInPoly(spot, edge);
      if (isIn && !piece.in && met.at(-1) !== piece) met.push(piece);
      piece.in = isIn;
    }
  }
  return met;
}
