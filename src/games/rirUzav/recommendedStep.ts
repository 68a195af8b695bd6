import type { RirUzavMap, RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { CatchRecord } from '#savedata/parts/RirUzav';
import { GRASS_CARP_ID } from './constants.ts';
import {
  attackPower,
  bestOwnedRod,
  isTooStrong,
  ownedRodLevel,
  RirUzavAttackAt,
  RirUzavUpgradeCost,
  rodInUse,
} from './formulas.ts';
import type { Requirement } from './requirements.ts';
import { COINS_ID, isFulfilled, parseRequirements } from './requirements.ts';

/** Something to do in the bag: with a rod, a skill, or a fish to sell. */
export interface BagAction {
  readonly kind: 'use' | 'unlock' | 'upgrade' | 'learn' | 'sell';
  readonly id: number;
  /** What becomes better by it. */
  readonly name: string;
}

/** What the angler saves his fish for. */
interface SavingGoal extends BagAction {
  readonly requirements: readonly Requirement[];
}

/** Fish that are still missing for that, if there is anything, and where they are. */
export interface FishingTrip {
  readonly kind: 'fish';
  readonly map: RirUzavMap;
  readonly goal: SavingGoal | null;
  readonly missingFish: readonly Requirement[];
}

export type Recommendation = BagAction | FishingTrip;

/** Whoever needs more pulls for a fish tires before it does. */
const RECOMMENDED_MAX_PULLS = 25;

const rodAttackOf = (rod: RirUzavRod): number => RirUzavAttackAt(rod.ID, ownedRodLevel(rod));

const rodAction = (kind: BagAction['kind'], { ID, Name }: RirUzavRod): BagAction => ({
  kind,
  id: ID,
  name: Name,
});

/** What brings the angler further now. */
export function recommendedStep(): Recommendation {
  const bestRod = bestOwnedRod();
  const currentRod = rodInUse();
  if (bestRod !== currentRod && rodAttackOf(bestRod) >= rodAttackOf(currentRod))
    return rodAction('use', bestRod);
  const goal = savingGoal();
  const missingFish = goal?.requirements.filter((need) => !isFulfilled(need)) ?? [];
  if (goal && missingFish.length === 0) return goal;
  const map = missingFish[0] ? mapWithFish(missingFish[0].id) : bestMapForFishing();
  return coinAction(bestRod) ?? { kind: 'fish', map, goal, missingFish };
}

/** The rod after the best that he has; whoever has them all, the last skill. */
export function savingGoal(): SavingGoal | null {
  const rods = TableMgr.inst.sys_RirUzavRod.getArr();
  const rod = rods[rods.indexOf(bestOwnedRod()) + 1];
  if (rod) return { ...rodAction('unlock', rod), requirements: parseRequirements(rod.UnlockFish) };
  const skill = TableMgr.inst.sys_RirUzavSkill.getArr().at(-1)!;
  if (GameData.inst.hasRirUzavSkill(skill.ID)) return null;
  return { kind: 'learn', id: skill.ID, name: skill.Name, requirements: parseRequirements(skill.Unlock) };
}

/** So much of a fish that asks for. */
export const fishNeededForGoal = (fishId: number): number =>
  savingGoal()?.requirements.find(({ id }) => id === fishId)?.amount ?? 0;

function coinAction(rod: RirUzavRod): BagAction | null {
  const { RirUzavLevel, RirUzavExp, RirUzavCoin } = GameData.inst;
  // Whoever has caught nothing yet has come to fish.
  if (RirUzavLevel === 1 && RirUzavExp === 0) return null;
  const canLevelUp = ownedRodLevel(rod) < rod.MaxLevel;
  const cost = RirUzavUpgradeCost(rod.ID, ownedRodLevel(rod));
  if (canLevelUp && cost <= RirUzavCoin) return rodAction('upgrade', rod);
  const skill = affordableSkill();
  if (skill) return { kind: 'learn', id: skill.ID, name: skill.Name };
  const fishToSell = sellableFish();
  const [mostValuable] = fishToSell;
  const fishValue = fishToSell.reduce((sum, { value }) => sum + value, 0);
  return canLevelUp && mostValuable && cost <= RirUzavCoin + fishValue
    ? { ...rodAction('sell', rod), id: mostValuable.id }
    : null;
}

/** Skills are for who has so many times their price. */
const MIN_COINS_PER_SKILL_PRICE = 2;

const affordableSkill = (): RirUzavSkill | undefined =>
  TableMgr.inst.sys_RirUzavSkill.getArr().find(({ ID, Unlock: [paymentId, price = 0] }) => {
    return (
      paymentId === COINS_ID &&
      !GameData.inst.hasRirUzavSkill(ID) &&
      price * MIN_COINS_PER_SKILL_PRICE <= GameData.inst.RirUzavCoin
    );
  });

/** Fish that he neither saves nor trades; those that bring most come first. */
function sellableFish(): readonly { readonly id: number; readonly value: number }[] {
  const saleValueOf = ({ id, count }: CatchRecord) =>
    (count - fishNeededForGoal(id)) * (TableMgr.inst.sys_RirUzav.getData(id)?.Price ?? 0);
  return GameData.inst.RirUzavBag.map((entry) => ({ id: entry.id, value: saleValueOf(entry) }))
    .filter(({ id, value }) => id !== GRASS_CARP_ID && value > 0)
    .sort((a, b) => b.value - a.value);
}

const allMaps = (): readonly RirUzavMap[] => TableMgr.inst.sys_RirUzavMap.getArr();

const mapWithFish = (fishId: number): RirUzavMap =>
  allMaps().find(({ Fish1, Fish2 }) => Fish2.includes(fishId) || (fishId >= Fish1[0] && fishId <= Fish1[1]))!;

/** What the strongest of its common fish have at least. */
const strongestFishHp = ({ Fish1 }: RirUzavMap): number =>
  TableMgr.inst.sys_RirUzav.getData(Fish1[1])?.Hp1 ?? 0;

/** The farther the water, the more its fish are worth; but they should not pull for ever. */
function bestMapForFishing(): RirUzavMap {
  const attack = attackPower();
  return allMaps().findLast((map) => strongestFishHp(map) <= attack * RECOMMENDED_MAX_PULLS) ?? allMaps()[0]!;
}

/** Whether the fish there would pull for ever. */
export const isMapTooHard = (map: RirUzavMap): boolean => isTooStrong(strongestFishHp(map));
