import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { expectedDamageFrom, SAFE_HP_FACTOR, strongestSafeBeast } from '../shared/fightOutcome.ts';
import { pelletRowOf } from './goods.ts';

/** Gain of a click before any bonus. */
export const ATTACK_PER_CLICK = 0.2;
export const HP_PER_CLICK = 1;

/** Number of clicks that take as long as a fight, including the way to the pellet. */
const FIGHT_DURATION_IN_CLICKS = 160;

/** `damageFactor` multiplies the attack, `gainFactor` the gain of each click. The latter excludes the video bonus. */
interface ClickerStrength {
  readonly attack: number;
  readonly hp: number;
  readonly damageFactor: number;
  readonly gainFactor: number;
}

/** Values that the player should reach before the next fight. */
type GrowthGoal = Pick<ClickerStrength, 'attack' | 'hp'>;

/**
 * Returns the action that makes the player strong fastest: click on attack or hit points, or fight this enemy for its
 * pellet.
 */
export function recommendedAction(clicker: ClickerStrength): 'attack' | 'hp' | UpClickEnemy {
  const { attack, hp, damageFactor } = clicker;
  // The table is sorted from weak to strong enemies.
  const enemies = TableMgr.inst.UpClickEnemy.getArr();
  const safeEnemy = strongestSafeBeast(enemies, { maxHp: hp, damagePerHit: attack * damageFactor });
  const firstUnsafeEnemy = safeEnemy ? enemies[enemies.indexOf(safeEnemy) + 1] : enemies[0];
  // The player can already beat all enemies.
  if (!firstUnsafeEnemy) return safeEnemy ?? 'hp';

  const goal = strengthToBeat(firstUnsafeEnemy, clicker);
  if (safeEnemy && isWorthFighting(safeEnemy, clicker, goal)) return safeEnemy;
  return goal.attack > attack ? 'attack' : 'hp';
}

/** New players should see a fight as soon as they can win one. Later, the pellet has to save enough clicks. */
function isWorthFighting(enemy: UpClickEnemy, clicker: ClickerStrength, goal: GrowthGoal): boolean {
  const isNewPlayer = clicker.gainFactor === 1;
  return isNewPlayer || clicksSavedByPellet(enemy, clicker, goal) > FIGHT_DURATION_IN_CLICKS;
}

/** Returns how many clicks on the way to a goal the player saves by first eating the pellet of an enemy. */
function clicksSavedByPellet(
  { PropID }: UpClickEnemy,
  { attack, hp, gainFactor }: ClickerStrength,
  goal: GrowthGoal,
): number {
  const attackClicks = (goal.attack - attack) / ATTACK_PER_CLICK;
  const hpClicks = Math.max(0, goal.hp - hp) / HP_PER_CLICK;
  const clicksToGoal = (attackClicks + hpClicks) / gainFactor;
  const pelletGain = pelletRowOf(PropID)?.Effect ?? 0;
  return (clicksToGoal * pelletGain) / (gainFactor + pelletGain);
}

/**
 * Returns the attack and hit points that are needed to beat an enemy safely. Chooses the combination that takes the
 * fewest clicks.
 */
function strengthToBeat(
  enemy: UpClickEnemy,
  { attack: currentAttack, damageFactor }: ClickerStrength,
): GrowthGoal {
  /** Hit points that a player with an attack of 1 needs for all bites after the first one. */
  const hpForLaterBites = SAFE_HP_FACTOR * (expectedDamageFrom(enemy, damageFactor) - enemy.Attack);
  // Above this value, a click on hit points helps more than a click on attack.
  const balancedAttack = Math.sqrt((hpForLaterBites * ATTACK_PER_CLICK) / HP_PER_CLICK);
  const bestAttack = Math.max(currentAttack, balancedAttack);
  return { attack: bestAttack, hp: SAFE_HP_FACTOR * expectedDamageFrom(enemy, bestAttack * damageFactor) };
}
