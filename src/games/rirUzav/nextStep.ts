import type { RirUzavMap, RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { CatchRecord } from '#savedata/parts/RirUzav';
import {
  attack,
  bestRod,
  isTooStrong,
  RirUzavAttackAt,
  RirUzavUpgradeCost,
  rodInHand,
  rodLevel,
} from './formulas.ts';
import { GRASS_CARP } from './kinds.ts';
import type { Need } from './requirements.ts';
import { COINS, isThere, needsOf } from './requirements.ts';

/** Something to do in the bag: with a rod, a skill, or a fish to sell. */
export interface InBag {
  readonly act: 'use' | 'unlock' | 'upgrade' | 'learn' | 'sell';
  readonly id: number;
  /** What becomes better by it. */
  readonly name: string;
}

/** What the angler saves his fish for. */
interface Goal extends InBag {
  readonly needs: readonly Need[];
}

/** Fish that are still missing for that, if there is anything, and where they are. */
export interface ToWater {
  readonly act: 'fish';
  readonly map: RirUzavMap;
  readonly goal: Goal | null;
  readonly missing: readonly Need[];
}

export type Step = InBag | ToWater;

/** Whoever needs more pulls for a fish tires before it does. */
const MOST_PULLS = 25;

const powerOf = (rod: RirUzavRod): number => RirUzavAttackAt(rod.ID, rodLevel(rod));

const withRod = (act: InBag['act'], { ID, Name }: RirUzavRod): InBag => ({ act, id: ID, name: Name });

/** What brings the angler further now. */
export function nextStep(): Step {
  const best = bestRod();
  const inHand = rodInHand();
  if (best !== inHand && powerOf(best) >= powerOf(inHand)) return withRod('use', best);
  const goal = nextGoal();
  const missing = goal?.needs.filter((need) => !isThere(need)) ?? [];
  if (goal && missing.length === 0) return goal;
  const map = missing[0] ? mapOf(missing[0].id) : richestMap();
  return spendCoins(best) ?? { act: 'fish', map, goal, missing };
}

/** The rod after the best that he has; whoever has them all, the last skill. */
export function nextGoal(): Goal | null {
  const rods = TableMgr.inst.sys_RirUzavRod.getArr();
  const rod = rods[rods.indexOf(bestRod()) + 1];
  if (rod) return { ...withRod('unlock', rod), needs: needsOf(rod.UnlockFish) };
  const skill = TableMgr.inst.sys_RirUzavSkill.getArr().at(-1)!;
  if (GameData.inst.hasRirUzavSkill(skill.ID)) return null;
  return { act: 'learn', id: skill.ID, name: skill.Name, needs: needsOf(skill.Unlock) };
}

/** So much of a fish that asks for. */
export const keptOf = (fishId: number): number =>
  nextGoal()?.needs.find(({ id }) => id === fishId)?.amount ?? 0;

function spendCoins(rod: RirUzavRod): InBag | null {
  const { RirUzavLevel, RirUzavExp, RirUzavCoin } = GameData.inst;
  // Whoever has caught nothing yet has come to fish.
  if (RirUzavLevel === 1 && RirUzavExp === 0) return null;
  const canRise = rodLevel(rod) < rod.MaxLevel;
  const cost = RirUzavUpgradeCost(rod.ID, rodLevel(rod));
  if (canRise && cost <= RirUzavCoin) return withRod('upgrade', rod);
  const skill = skillToLearn();
  if (skill) return { act: 'learn', id: skill.ID, name: skill.Name };
  const spare = spareFish();
  const [dearest] = spare;
  const worth = spare.reduce((sum, { value }) => sum + value, 0);
  return canRise && dearest && cost <= RirUzavCoin + worth
    ? { ...withRod('sell', rod), id: dearest.id }
    : null;
}

/** Skills are for who has so many times their price. */
const SPARE = 2;

const skillToLearn = (): RirUzavSkill | undefined =>
  TableMgr.inst.sys_RirUzavSkill.getArr().find(({ ID, Unlock: [what, price = 0] }) => {
    return what === COINS && !GameData.inst.hasRirUzavSkill(ID) && price * SPARE <= GameData.inst.RirUzavCoin;
  });

/** Fish that he neither saves nor trades; those that bring most come first. */
function spareFish(): readonly { readonly id: number; readonly value: number }[] {
  const worthOf = ({ id, count }: CatchRecord) =>
    (count - keptOf(id)) * (TableMgr.inst.sys_RirUzav.getData(id)?.Price ?? 0);
  return GameData.inst.RirUzavBag.map((entry) => ({ id: entry.id, value: worthOf(entry) }))
    .filter(({ id, value }) => id !== GRASS_CARP && value > 0)
    .sort((a, b) => b.value - a.value);
}

const maps = (): readonly RirUzavMap[] => TableMgr.inst.sys_RirUzavMap.getArr();

const mapOf = (fishId: number): RirUzavMap =>
  maps().find(({ Fish1, Fish2 }) => Fish2.includes(fishId) || (fishId >= Fish1[0] && fishId <= Fish1[1]))!;

/** What the strongest of its common fish have at least. */
const hpOf = ({ Fish1 }: RirUzavMap): number => TableMgr.inst.sys_RirUzav.getData(Fish1[1])?.Hp1 ?? 0;

/** The farther the water, the more its fish are worth; but they should not pull for ever. */
function richestMap(): RirUzavMap {
  const strength = attack();
  return maps().findLast((map) => hpOf(map) <= strength * MOST_PULLS) ?? maps()[0]!;
}

/** Whether the fish there would pull for ever. */
export const isBeyond = (map: RirUzavMap): boolean => isTooStrong(hpOf(map));
