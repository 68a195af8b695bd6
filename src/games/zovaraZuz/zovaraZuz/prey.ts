import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import type { Strength } from '../shared/prospect.ts';
import { costOf, SPARE_LIFE, strongestPrey } from '../shared/prospect.ts';
import { pelletOf } from './goods.ts';

/** More beasts at once nobody has in view. */
const MOST_AT_ONCE = 10;

/** So many beasts of a kind are sure to be beaten at once: a swing hits them all, but each of them bites. */
export const mostAtOnce = (beast: ZovaraZuzEnemy, { life, blow }: Strength): number =>
  Math.min(MOST_AT_ONCE, Math.floor(life / (SPARE_LIFE * costOf(beast, blow))));

/** A beast above `metRank` that is now sure to be beaten; without one, that whose pellets make strong fastest. */
export function bestPrey(strength: Strength, metRank: number): ZovaraZuzEnemy {
  const beasts = TableMgr.inst.ZovaraZuzEnemy.getArr();
  const strongest = strongestPrey(beasts, strength);
  if (strongest && strongest.ID > metRank) return strongest;
  const gain = (beast: ZovaraZuzEnemy) => mostAtOnce(beast, strength) * (pelletOf(beast.ID)?.attack ?? 0);
  return beasts.reduce((best, beast) => (gain(beast) > gain(best) ? beast : best));
}
