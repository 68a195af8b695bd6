import type { PointData } from 'pixi.js';
import { remove } from '#core/lists';
import type { Component } from '#toolkit';
import { findTouchedPieces, Piece } from './Piece.ts';

/** Table data of a fish or monster that can be on the board. */
export interface CuttableRecord {
  /** Component with the body, then its pieces. */
  readonly KillComp?: string;
  /** Hit points of each piece. */
  readonly ScaleHp: number;
  /** Value of each piece: meat for fish, progress points for monsters. */
  readonly value: number;
}

/** The fish or monster on the board, with the pieces that are still on it. */
export class FishOnBoard {
  /** Value of all pieces together. */
  readonly m_allScale: number;
  /** Number of pieces that were cut off. */
  m_getScale = 0;
  /** Whether the blade has hit any piece. */
  m_isTouched = false;
  private readonly pieces: Piece[];

  constructor(
    readonly view: Component,
    readonly record: CuttableRecord,
    private readonly pieceSearchMargin: number,
  ) {
    this.pieces = view.children.slice(1).map((piece) => new Piece(piece, record.ScaleHp));
    this.m_allScale = this.pieces.length * record.value;
  }

  /** Value of the pieces that were cut off. */
  get cutValue(): number {
    return this.m_getScale * this.record.value;
  }

  /** Value of the pieces still on the fish, including loose ones. */
  get remainingValue(): number {
    return this.pieces.length * this.record.value;
  }

  /** Pieces that the knife can still cut off. */
  get cuttablePieces(): readonly Piece[] {
    return this.pieces.filter(({ canBeCut }) => canBeCut);
  }

  /** Whether no piece is left that the knife can cut off. Loose pieces may remain. */
  get isFishFinished(): boolean {
    return this.cuttablePieces.length === 0;
  }

  /** Cuts with a blade that has just moved by `movement`. Returns the pieces that come off, and those that resist. */
  cut(
    blade: readonly PointData[],
    movement: PointData,
    damage: number,
  ): { cutPieces: Piece[]; resistingPieces: Piece[] } {
    const touched = findTouchedPieces(this.pieces, blade, movement, this.pieceSearchMargin);
    for (const piece of touched) piece.hp -= damage;
    const cutPieces = touched.filter(({ hp }) => hp <= 0);
    for (const piece of cutPieces) remove(this.pieces, piece);
    this.m_getScale += cutPieces.length;
    this.m_isTouched ||= touched.length > 0;
    return { cutPieces, resistingPieces: touched.filter(({ hp }) => hp > 0) };
  }
}
