import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { expectedDamage, SAFE_HP_FACTOR, strongestSafeBeast } from '../shared/fightOutcome.ts';
import { pelletRowOf } from './goods.ts';

/** What the first click adds. */
export const ATTACK_PER_CLICK = 0.2;
export const HP_PER_CLICK = 1;

/** A fight, with the way to its pellet, takes as long as so many clicks. */
const CLICKS_PER_FIGHT = 160;

/** Who clicks: his strength and life, what a blow makes of the strength, and what a click is worth. */
interface ClickerStrength {
  readonly attack: number;
  readonly hp: number;
  readonly damageFactor: number;
  readonly addSpeed: number;
}

/** What brings the player on fastest: more strength, more life, or the pellet of an enemy that he is sure to beat. */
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
  // A newcomer sees a fight as soon as he can win one.
  const isNewPlayer = addSpeed === 1;
  if (safeEnemy && (isNewPlayer || (clicksToGoal * pelletGain) / (addSpeed + pelletGain) > CLICKS_PER_FIGHT))
    return safeEnemy;
  return requiredStrength.attack > attack ? 'attack' : 'hp';
}

/** With which strength and life an enemy is sure to be beaten, after as few clicks as possible. */
function strengthToBeat(
  enemy: UpClickEnemy,
  { attack: currentAttack, damageFactor }: ClickerStrength,
): { attack: number; hp: number } {
  /** The life that is lost to bites after the first one, by who strikes with a strength of 1. */
  const hpForLaterBites = SAFE_HP_FACTOR * (expectedDamage(enemy, damageFactor) - enemy.Attack);
  // From here on another click for strength saves less life than one for life adds.
  const bestAttack = Math.max(currentAttack, Math.sqrt((hpForLaterBites * ATTACK_PER_CLICK) / HP_PER_CLICK));
  return { attack: bestAttack, hp: SAFE_HP_FACTOR * expectedDamage(enemy, bestAttack * damageFactor) };
}
