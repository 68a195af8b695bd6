import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { costOf, SPARE_LIFE, strongestPrey } from '../shared/prospect.ts';
import { pelletOf } from './goods.ts';

/** What the first click adds. */
export const CLICK_ATTACK = 0.2;
export const CLICK_HP = 1;

/** A fight, with the way to its pellet, takes as long as so many clicks. */
const FIGHT_CLICKS = 160;

/** Who clicks: his strength and life, what a blow makes of the strength, and what a click is worth. */
interface Clicker {
  readonly attack: number;
  readonly hp: number;
  readonly factor: number;
  readonly addSpeed: number;
}

/** What brings the player on fastest: more strength, more life, or the pellet of an enemy that he is sure to beat. */
export function nextStep(clicker: Clicker): 'attack' | 'hp' | UpClickEnemy {
  const { attack, hp, factor, addSpeed } = clicker;
  const enemies = TableMgr.inst.UpClickEnemy.getArr();
  const prey = strongestPrey(enemies, { life: hp, blow: attack * factor });
  const next = enemies[prey ? enemies.indexOf(prey) + 1 : 0];
  if (!next) return prey ?? 'hp';
  const goal = goalFor(next, clicker);
  const clicks = ((goal.attack - attack) / CLICK_ATTACK + Math.max(0, goal.hp - hp) / CLICK_HP) / addSpeed;
  const gain = prey ? (pelletOf(prey.PropID)?.Effect ?? 0) : 0;
  // A newcomer sees a fight as soon as he can win one.
  const isFirst = addSpeed === 1;
  if (prey && (isFirst || (clicks * gain) / (addSpeed + gain) > FIGHT_CLICKS)) return prey;
  return goal.attack > attack ? 'attack' : 'hp';
}

/** With which strength and life an enemy is sure to be beaten, after as few clicks as possible. */
function goalFor(enemy: UpClickEnemy, { attack: own, factor }: Clicker): { attack: number; hp: number } {
  /** The life that is lost to bites after the first one, by who strikes with a strength of 1. */
  const bites = SPARE_LIFE * (costOf(enemy, factor) - enemy.Attack);
  // From here on another click for strength saves less life than one for life adds.
  const attack = Math.max(own, Math.sqrt((bites * CLICK_ATTACK) / CLICK_HP));
  return { attack, hp: SPARE_LIFE * costOf(enemy, attack * factor) };
}
