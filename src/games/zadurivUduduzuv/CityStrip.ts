import { Utils } from '#core/Utils';
import type { Component, Controller } from '#toolkit';

/** So far beyond the left edge of the scene a strip always reaches: past the widest screen. */
const COVERED_X = 2000;
const MAX_PIECES = 4;
const VARIANT_COUNT = 2;

type Piece = Component & { readonly m_sky: Controller; readonly m_turned: Controller };

/** One of the rows of the city that pass by: pieces are added on the right and taken away on the left. */
export class CityStrip {
  /** The right end of the last piece, in the layer. */
  private endX = 0;
  private lastPiece: Piece | null = null;

  constructor(
    private readonly layer: Component,
    private readonly createPiece: () => Piece,
    /** How much of the front row's speed it has: the farther away, the less. */
    private readonly speedFactor: number,
  ) {}

  scroll(distance: number): void {
    this.layer.x -= distance * this.speedFactor;
  }

  extend(): void {
    while (this.endX <= COVERED_X - this.layer.x) this.addMap();
  }

  private addMap(): void {
    const piece = this.createPiece();
    piece.m_sky.selectedIndex = Utils.MakeRandomInt(VARIANT_COUNT);
    // Two alike beside each other: one sees them from two sides.
    const isSameVariant = this.lastPiece?.m_sky.selectedIndex === piece.m_sky.selectedIndex;
    piece.m_turned.selectedPage =
      isSameVariant && this.lastPiece?.m_turned.selectedPage === 'no' ? 'yes' : 'no';
    this.lastPiece = piece;
    this.layer.addChild(piece.moveTo(this.endX, 0));
    this.endX += piece.width;
    if (this.layer.children.length > MAX_PIECES) this.layer.children[0]?.dispose();
  }
}
