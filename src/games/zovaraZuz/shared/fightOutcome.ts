import type { BeastRow } from './Beast.ts';

/** The player's values that decide a fight. */
export interface PlayerStrength {
  readonly maxHp: number;
  readonly damagePerHit: number;
}

/** Average time between two hits of the player. A beast bites once per second. */
const SECONDS_PER_PLAYER_HIT = 0.35;
/**
 * A fight is safe if the player's hit points are more than this many times the expected damage. This leaves a reserve
 * for missed hits.
 */
export const SAFE_HP_FACTOR = 2;

export enum FightOutcome {
  Lost,
  Close,
  Won,
}

/** Returns the damage that a beast does to the player before it is dead. */
export const expectedDamageFrom = ({ Hp, Attack }: BeastRow, damagePerHit: number): number =>
  Attack * (1 + (SECONDS_PER_PLAYER_HIT * Hp) / damagePerHit);

/** Predicts how a fight would end. */
export function fightOutcomeOf(beast: BeastRow, { maxHp, damagePerHit }: PlayerStrength): FightOutcome {
  const expectedLoss = expectedDamageFrom(beast, damagePerHit);
  if (expectedLoss >= maxHp) return FightOutcome.Lost;
  if (expectedLoss * SAFE_HP_FACTOR >= maxHp) return FightOutcome.Close;
  return FightOutcome.Won;
}

/** Returns the strongest beast that the player can safely beat. `beasts` must be sorted from weak to strong. */
export const strongestSafeBeast = <Row extends BeastRow>(
  beasts: readonly Row[],
  strength: PlayerStrength,
): Row | undefined => beasts.findLast((beast) => fightOutcomeOf(beast, strength) === FightOutcome.Won);
