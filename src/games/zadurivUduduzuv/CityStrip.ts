import { Utils } from '#core/Utils';
import type { Component, Controller } from '#toolkit';

/** So far beyond the left edge of the scene a strip always reaches: past the widest screen. */
const REACH = 2000;
const MOST_PIECES = 4;
const LOOKS = 2;

type Piece = Component & { readonly m_sky: Controller; readonly m_turned: Controller };

/** One of the rows of the city that pass by: pieces are added on the right and taken away on the left. */
export class CityStrip {
  /** The right end of the last piece, in the layer. */
  private end = 0;
  private last: Piece | null = null;

  constructor(
    private readonly layer: Component,
    private readonly createPiece: () => Piece,
    /** How much of the front row's speed it has: the farther away, the less. */
    private readonly share: number,
  ) {}

  scroll(step: number): void {
    this.layer.x -= step * this.share;
  }

  extend(): void {
    while (this.end <= REACH - this.layer.x) this.addMap();
  }

  private addMap(): void {
    const piece = this.createPiece();
    piece.m_sky.selectedIndex = Utils.MakeRandomInt(LOOKS);
    // Two alike beside each other: one sees them from two sides.
    const isAgain = this.last?.m_sky.selectedIndex === piece.m_sky.selectedIndex;
    piece.m_turned.selectedPage = isAgain && this.last?.m_turned.selectedPage === 'no' ? 'yes' : 'no';
    this.last = piece;
    this.layer.addChild(piece.moveTo(this.end, 0));
    this.end += piece.width;
    if (this.layer.children.length > MOST_PIECES) this.layer.children[0]?.dispose();
  }
}
