import type { BeastRow } from './Beast.ts';

/** Who fights: all his life, and what one blow takes. */
export interface Strength {
  readonly life: number;
  readonly blow: number;
}

/** A blow takes so many seconds; beasts bite once in each. */
const BLOW_S = 0.35;
/** Who has so many times the life that a fight costs wins it, even if he misses now and then. */
export const SPARE_LIFE = 2;

export enum Prospect {
  Lost,
  Close,
  Won,
}

/** What the bites of a beast cost until it is dead. */
export const costOf = ({ Hp, Attack }: BeastRow, blow: number): number => Attack * (1 + (BLOW_S * Hp) / blow);

/** How a fight will end. */
export function prospectOf(beast: BeastRow, { life, blow }: Strength): Prospect {
  const cost = costOf(beast, blow);
  if (cost >= life) return Prospect.Lost;
  return cost * SPARE_LIFE >= life ? Prospect.Close : Prospect.Won;
}

/** The last beast that is sure to be beaten, of a table with the weak ones first. */
export const strongestPrey = <Row extends BeastRow>(
  beasts: readonly Row[],
  strength: Strength,
): Row | undefined => beasts.findLast((beast) => prospectOf(beast, strength) === Prospect.Won);
