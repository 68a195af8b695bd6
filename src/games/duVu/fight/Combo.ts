import { DuVuAttrKind, levelOf } from '../attributes.ts';

export type ComboMove = 'blow' | 'whirl' | 'quake';

const COMBO_MOVES: readonly ComboMove[] = ['blow', 'blow', 'blow', 'whirl', 'quake'];
/** How many of them he knows, by the level of his lightness. */
const COMBO_LENGTHS = [3, 4, 4, 5] as const;
/** So long after a stroke the next one belongs to the same combo. */
const COMBO_TIMEOUT_MS = 1500;

/** Strokes that follow each other fast enough: each has its turn. */
export class Combo {
  private comboLength: number = COMBO_LENGTHS[0];
  private moveIndex = 0;
  private remainingMs = 0;

  readAttributes(): void {
    this.comboLength = COMBO_LENGTHS[levelOf(DuVuAttrKind.GunQing)] ?? COMBO_MOVES.length;
  }

  next(): ComboMove {
    this.remainingMs = COMBO_TIMEOUT_MS;
    this.moveIndex = (this.moveIndex + 1) % this.comboLength;
    return COMBO_MOVES[this.moveIndex]!;
  }

  update(ms: number): void {
    this.remainingMs -= ms;
    if (this.remainingMs <= 0) this.moveIndex = 0;
  }
}
