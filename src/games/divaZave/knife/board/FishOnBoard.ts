import type { PointData } from 'pixi.js';
import { remove } from '#core/lists';
import type { Component } from '#toolkit';
import { meet, Piece } from './Piece.ts';

/** What can lie on the board: a fish of the hold, or a guest full of barnacles. */
export interface OnBoard {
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
    readonly record: OnBoard,
  ) {
    this.pieces = view.children.slice(1).map((piece) => new Piece(piece, record.ScaleHp));
    this.m_allScale = this.pieces.length * record.value;
  }

  /** What has come off is worth so much. */
  get got(): number {
    return this.m_getScale * this.record.value;
  }

  /** What still sits on it, fast or loose, is worth so much. */
  get left(): number {
    return this.pieces.length * this.record.value;
  }

  /** What the knife can still take off. */
  get fast(): readonly Piece[] {
    return this.pieces.filter(({ isFast }) => isFast);
  }

  get isFinished(): boolean {
    return this.fast.length === 0;
  }

  /** A blade has moved by so much to where its edge is now. Tells the pieces that come off, and those that resist. */
  strike(
    edge: readonly PointData[],
    by: PointData,
    behind: number,
    atk: number,
  ): { off: Piece[]; held: Piece[] } {
    const met = meet(this.pieces, edge, by, behind);
    for (const piece of met) piece.hp -= atk;
    const off = met.filter(({ hp }) => hp <= 0);
    for (const piece of off) remove(this.pieces, piece);
    this.m_getScale += off.length;
    this.m_isTouched ||= met.length > 0;
    return { off, held: met.filter(({ hp }) => hp > 0) };
  }
}
