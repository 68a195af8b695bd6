import { Utils } from '#core/Utils';
import type { Component, Controller } from '#toolkit';

/** A strip always covers the scene up to this x, which is beyond the right edge of the widest screen. */
const MIN_STRIP_END_X = 2000;
const MAX_CITY_PIECES = 4;
const CITY_VARIANT_COUNT = 2;

type CityPiece = Component & { readonly m_sky: Controller; readonly m_turned: Controller };

/** A row of houses that scrolls past. New pieces are added on the right, and old ones are removed on the left. */
export class CityStrip {
  /** Right end of the last piece, relative to the layer. */
  private lastPieceEndX = 0;
  private lastPiece: CityPiece | null = null;

  constructor(
    private readonly layer: Component,
    private readonly createPiece: () => CityPiece,
    /** Speed compared with the front row. Distant rows are slower. */
    private readonly speedFactor: number,
  ) {}

  scroll(distance: number): void {
    this.layer.x -= distance * this.speedFactor;
  }

  fillScreenWidth(): void {
    while (this.lastPieceEndX <= MIN_STRIP_END_X - this.layer.x) this.addMap();
  }

  /** Adds a piece of the city on the right. If there are too many then, the leftmost one is removed. */
  private addMap(): void {
    const piece = this.createPiece();
    piece.m_sky.selectedIndex = Utils.MakeRandomInt(CITY_VARIANT_COUNT);
    piece.m_turned.selectedPage = this.shouldMirror(piece) ? 'yes' : 'no';
    this.lastPiece = piece;
    this.layer.addChild(piece.moveTo(this.lastPieceEndX, 0));
    this.lastPieceEndX += piece.width;
    if (this.layer.children.length > MAX_CITY_PIECES) this.layer.children[0]?.dispose();
  }

  /** Whether a piece would otherwise look exactly like its left neighbour. */
  private shouldMirror(piece: CityPiece): boolean {
    const { lastPiece } = this;
    const isSameVariant = lastPiece?.m_sky.selectedIndex === piece.m_sky.selectedIndex;
    return isSameVariant && lastPiece?.m_turned.selectedPage === 'no';
  }
}
