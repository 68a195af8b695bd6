/** A character that can be hit. Its position is the point between the feet. */
export interface Fighter {
  readonly X: number;
  readonly Y: number;
  readonly Width: number;
  readonly Height: number;
  readonly isDead: boolean;
  beAtk(damage: number): void;
}

/** Time between the start of an attack and the hit. The figure's weapon reaches the target at the same moment. */
export const ATTACK_HIT_DELAY_MS = 500;
