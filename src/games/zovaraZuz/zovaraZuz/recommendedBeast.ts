import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import type { PlayerStrength } from '../shared/fightOutcome.ts';
import { expectedDamage, SAFE_HP_FACTOR, strongestSafeBeast } from '../shared/fightOutcome.ts';
import { pelletRowOf } from './goods.ts';

/** More beasts at once nobody has in view. */
const MAX_BEASTS_AT_ONCE = 10;

/** So many beasts of a kind are sure to be beaten at once: a swing hits them all, but each of them bites. */
export const maxBeastsAtOnce = (beast: ZovaraZuzEnemy, { maxHp, damagePerHit }: PlayerStrength): number =>
  Math.min(MAX_BEASTS_AT_ONCE, Math.floor(maxHp / (SAFE_HP_FACTOR * expectedDamage(beast, damagePerHit))));

/** A beast above `metRank` that is now sure to be beaten; without one, that whose pellets make strong fastest. */
export function recommendedBeast(strength: PlayerStrength, highestCalledId: number): ZovaraZuzEnemy {
  const beasts = TableMgr.inst.ZovaraZuzEnemy.getArr();
  const strongestSafe = strongestSafeBeast(beasts, strength);
  if (strongestSafe && strongestSafe.ID > highestCalledId) return strongestSafe;
  const attackGain = (beast: ZovaraZuzEnemy) =>
    maxBeastsAtOnce(beast, strength) * (pelletRowOf(beast.ID)?.attack ?? 0);
  return beasts.reduce((best, beast) => (attackGain(beast) > attackGain(best) ? beast : best));
}
