import { DuVuAttrKind, upgradeLevelOf } from '../attributes.ts';

/** Each move is a method of `StaffAttacks`. */
export type ComboMove = 'blow' | 'whirl' | 'quake';

const COMBO_MOVES: readonly ComboMove[] = ['blow', 'blow', 'blow', 'whirl', 'quake'];
/** Number of moves in a combo, by the level of the attribute `GunQing`. */
const COMBO_LENGTHS = [3, 4, 4, 5] as const;
/** The next attack continues the combo if it follows within this time. */
const COMBO_TIMEOUT_MS = 1500;

/** Decides which move comes next when the player attacks several times in a row. */
export class Combo {
  private comboLength: number = COMBO_LENGTHS[0];
  private moveIndex = 0;
  private remainingMs = 0;

  applyUpgrades(): void {
    this.comboLength = COMBO_LENGTHS[upgradeLevelOf(DuVuAttrKind.GunQing)] ?? COMBO_MOVES.length;
  }

  nextMove(): ComboMove {
    this.remainingMs = COMBO_TIMEOUT_MS;
    this.moveIndex = (this.moveIndex + 1) % this.comboLength;
    return COMBO_MOVES[this.moveIndex]!;
  }

  update(ms: number): void {
    this.remainingMs -= ms;
    if (this.remainingMs <= 0) this.moveIndex = 0;
  }
}
