import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { expectedDamage, SAFE_HP_FACTOR, strongestSafeBeast } from '../shared/fightOutcome.ts';
import { pelletRowOf } from './goods.ts';

/** Gain of a click before any bonus. */
export const ATTACK_PER_CLICK = 0.2;
export const HP_PER_CLICK = 1;

/** Number of clicks that take as long as a fight, including the way to the pellet. */
const CLICKS_PER_FIGHT = 160;

/** `damageFactor` multiplies the attack, `addSpeed` the gain of each click. */
interface ClickerStrength {
  readonly attack: number;
  readonly hp: number;
  readonly damageFactor: number;
  readonly addSpeed: number;
}

/**
 * Returns the action that makes the player strong fastest: click on attack or hit points, or fight this enemy for its
 * pellet.
 */
export function recommendedAction(clicker: ClickerStrength): 'attack' | 'hp' | UpClickEnemy {
  const { attack, hp, damageFactor, addSpeed } = clicker;
  const enemies = TableMgr.inst.UpClickEnemy.getArr();
  const safeEnemy = strongestSafeBeast(enemies, { maxHp: hp, damagePerHit: attack * damageFactor });
  const nextEnemy = enemies[safeEnemy ? enemies.indexOf(safeEnemy) + 1 : 0];
  if (!nextEnemy) return safeEnemy ?? 'hp';
  const requiredStrength = strengthToBeat(nextEnemy, clicker);
  const clicksToGoal =
    ((requiredStrength.attack - attack) / ATTACK_PER_CLICK +
      Math.max(0, requiredStrength.hp - hp) / HP_PER_CLICK) /
    addSpeed;
  const pelletGain = safeEnemy ? (pelletRowOf(safeEnemy.PropID)?.Effect ?? 0) : 0;
  // New players should see a fight as soon as they can win one.
  const isNewPlayer = addSpeed === 1;
  if (safeEnemy && (isNewPlayer || (clicksToGoal * pelletGain) / (addSpeed + pelletGain) > CLICKS_PER_FIGHT))
    return safeEnemy;
  return requiredStrength.attack > attack ? 'attack' : 'hp';
}

/**
 * Returns the attack and hit points that are needed to beat an enemy safely. Chooses the combination that takes the
 * fewest clicks.
 */
function strengthToBeat(
  enemy: UpClickEnemy,
  { attack: currentAttack, damageFactor }: ClickerStrength,
): { attack: number; hp: number } {
  /** Hit points that a player with an attack of 1 needs for all bites after the first one. */
  const hpForLaterBites = SAFE_HP_FACTOR * (expectedDamage(enemy, damageFactor) - enemy.Attack);
  // Above this value, a click on hit points helps more than a click on attack.
  const bestAttack = Math.max(currentAttack, Math.sqrt((hpForLaterBites * ATTACK_PER_CLICK) / HP_PER_CLICK));
  return { attack: bestAttack, hp: SAFE_HP_FACTOR * expectedDamage(enemy, bestAttack * damageFactor) };
}
