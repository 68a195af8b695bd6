import { Utils } from '#core/Utils';
import type { Component, Controller } from '#toolkit';

/** A strip always covers the scene up to this x, which is beyond the right edge of the widest screen. */
const COVERED_X = 2000;
const MAX_PIECES = 4;
const VARIANT_COUNT = 2;

type Piece = Component & { readonly m_sky: Controller; readonly m_turned: Controller };

/** A row of houses that scrolls past. New pieces are added on the right, and old ones are removed on the left. */
export class CityStrip {
  /** Right end of the last piece, relative to the layer. */
  private endX = 0;
  private lastPiece: Piece | null = null;

  constructor(
    private readonly layer: Component,
    private readonly createPiece: () => Piece,
    /** Speed compared with the front row. Distant rows are slower. */
    private readonly speedFactor: number,
  ) {}

  scroll(distance: number): void {
    this.layer.x -= distance * this.speedFactor;
  }

  extend(): void {
    while (this.endX <= COVERED_X - this.layer.x) this.addMap();
  }

  /** Adds a piece of the city on the right. */
  private addMap(): void {
    const piece = this.createPiece();
    piece.m_sky.selectedIndex = Utils.MakeRandomInt(VARIANT_COUNT);
    piece.m_turned.selectedPage = this.shouldMirror(piece) ? 'yes' : 'no';
    this.lastPiece = piece;
    this.layer.addChild(piece.moveTo(this.endX, 0));
    this.endX += piece.width;
    if (this.layer.children.length > MAX_PIECES) this.layer.children[0]?.dispose();
  }

  /** Whether a piece would otherwise look exactly like its left neighbour. */
  private shouldMirror(piece: Piece): boolean {
    const { lastPiece } = this;
    const isSameVariant = lastPiece?.m_sky.selectedIndex === piece.m_sky.selectedIndex;
    return isSameVariant && lastPiece?.m_turned.selectedPage === 'no';
  }
}
