import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import type { PlayerStrength } from '../shared/fightOutcome.ts';
import { expectedDamageFrom, SAFE_HP_FACTOR, strongestSafeBeast } from '../shared/fightOutcome.ts';
import { pelletRowOf } from './goods.ts';

/** More beasts don't fit on the screen. */
const MAX_BEASTS_AT_ONCE = 10;

/**
 * Returns how many beasts of a kind the player can safely fight at the same time. A swing hits all of them, but each
 * one bites.
 */
export function maxBeastsAtOnce(beast: ZovaraZuzEnemy, { maxHp, damagePerHit }: PlayerStrength): number {
  const requiredHpPerBeast = SAFE_HP_FACTOR * expectedDamageFrom(beast, damagePerHit);
  return Math.min(MAX_BEASTS_AT_ONCE, Math.floor(maxHp / requiredHpPerBeast));
}

/**
 * Returns the strongest beast that is safe to fight, if the player has only called weaker ones so far. Otherwise,
 * returns the beast whose pellets increase the attack fastest. Stronger beasts have higher ids.
 */
export function recommendedBeast(strength: PlayerStrength, highestCalledId: number): ZovaraZuzEnemy {
  const beasts = TableMgr.inst.ZovaraZuzEnemy.getArr();
  const strongestSafe = strongestSafeBeast(beasts, strength);
  if (strongestSafe && strongestSafe.ID > highestCalledId) return strongestSafe;
  // A swing hits all beasts, so more of them give more pellets in the same time.
  const attackGain = (beast: ZovaraZuzEnemy) =>
    maxBeastsAtOnce(beast, strength) * (pelletRowOf(beast.ID)?.attack ?? 0);
  return beasts.reduce((best, beast) => (attackGain(beast) > attackGain(best) ? beast : best));
}
