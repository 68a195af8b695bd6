/** Whoever can be struck. The position is the point between the feet. */
export interface Fighter {
  readonly X: number;
  readonly Y: number;
  readonly Width: number;
  readonly Height: number;
  /** Who is down already takes no more. */
  readonly isDead: boolean;
  beAtk(damage: number): void;
}

/** A blow counts so long after it has begun: then the figure touches, too. */
export const HIT_DELAY_MS = 500;
