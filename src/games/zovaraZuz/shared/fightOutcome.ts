import type { BeastRow } from './Beast.ts';

/** Who fights: all his life, and what one blow takes. */
export interface PlayerStrength {
  readonly maxHp: number;
  readonly damagePerHit: number;
}

/** A blow takes so many seconds; beasts bite once in each. */
const SECONDS_PER_HIT = 0.35;
/** Who has so many times the life that a fight costs wins it, even if he misses now and then. */
export const SAFE_HP_FACTOR = 2;

export enum FightOutcome {
  Lost,
  Close,
  Won,
}

/** What the bites of a beast cost until it is dead. */
export const expectedDamage = ({ Hp, Attack }: BeastRow, damagePerHit: number): number =>
  Attack * (1 + (SECONDS_PER_HIT * Hp) / damagePerHit);

/** How a fight will end. */
export function fightOutcomeOf(beast: BeastRow, { maxHp, damagePerHit }: PlayerStrength): FightOutcome {
  const expectedLoss = expectedDamage(beast, damagePerHit);
  if (expectedLoss >= maxHp) return FightOutcome.Lost;
  return expectedLoss * SAFE_HP_FACTOR >= maxHp ? FightOutcome.Close : FightOutcome.Won;
}

/** The last beast that is sure to be beaten, of a table with the weak ones first. */
export const strongestSafeBeast = <Row extends BeastRow>(
  beasts: readonly Row[],
  strength: PlayerStrength,
): Row | undefined => beasts.findLast((beast) => fightOutcomeOf(beast, strength) === FightOutcome.Won);
