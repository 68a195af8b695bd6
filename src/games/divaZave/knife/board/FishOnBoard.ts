import type { PointData } from 'pixi.js';
import { remove } from '#core/lists';
import type { Component } from '#toolkit';
import { findTouchedPieces, Piece } from './Piece.ts';

/** What can lie on the board: a fish of the hold, or a guest full of barnacles. */
export interface CuttableRecord {
  /** Its view: the body, then the pieces. */
  readonly KillComp?: string;
  /** What the knife has to strike off each piece. */
  readonly ScaleHp: number;
  /** What each piece is worth. */
  readonly value: number;
}

/** What lies under the knife now, with all that still sits on it. */
export class FishOnBoard {
  /** What all pieces are worth together. */
  readonly m_allScale: number;
  /** Pieces that have come off. */
  m_getScale = 0;
  /** Whether the blade has met a piece. */
  m_isTouched = false;
  private readonly pieces: Piece[];

  constructor(
    readonly view: Component,
    readonly record: CuttableRecord,
  ) {
    this.pieces = view.children.slice(1).map((piece) => new Piece(piece, record.ScaleHp));
    this.m_allScale = this.pieces.length * record.value;
  }

  /** What has come off is worth so much. */
  get cutValue(): number {
    return this.m_getScale * this.record.value;
  }

  /** What still sits on it, fast or loose, is worth so much. */
  get remainingValue(): number {
    return this.pieces.length * this.record.value;
  }

  /** What the knife can still take off. */
  get cuttablePieces(): readonly Piece[] {
    return this.pieces.filter(({ canBeCut }) => canBeCut);
  }

  get isFinished(): boolean {
    return this.cuttablePieces.length === 0;
  }

  /** A blade has moved by so much to where its edge is now. Tells the pieces that come off, and those that resist. */
  cut(
    blade: readonly PointData[],
    movement: PointData,
    checkMargin: number,
    damage: number,
  ): { cutPieces: Piece[]; resistingPieces: Piece[] } {
    const touched = findTouchedPieces(this.pieces, blade, movement, checkMargin);
    for (const piece of touched) piece.hp -= damage;
    const cutPieces = touched.filter(({ hp }) => hp <= 0);
    for (const piece of cutPieces) remove(this.pieces, piece);
    this.m_getScale += cutPieces.length;
    this.m_isTouched ||= touched.length > 0;
    return { cutPieces, resistingPieces: touched.filter(({ hp }) => hp > 0) };
  }
}
