import type { RirUzavMap, RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { CatchRecord } from '#savedata/parts/RirUzav';
import { GRASS_CARP_ID } from './constants.ts';
import {
  attackPower,
  bestOwnedRod,
  isFishTooStrong,
  ownedRodLevel,
  RirUzavAttackAt,
  RirUzavUpgradeCost,
  rodInUse,
} from './formulas.ts';
import type { Requirement } from './requirements.ts';
import { COINS_ID, isRequirementFulfilled, parseRequirements } from './requirements.ts';

/** Something to do in the bag. `id` is the rod, the skill or the fish to sell. */
export interface BagAction {
  readonly kind: 'use' | 'unlock' | 'upgrade' | 'learn' | 'sell';
  readonly id: number;
  /** The rod or skill that the player gets or improves. */
  readonly name: string;
}

/** Unlocking a rod or skill, for which the player collects fish. */
interface UnlockStep extends BagAction {
  readonly requirements: readonly Requirement[];
}

/** Going to a map to catch fish, usually those that are missing for the goal. */
export interface FishingTrip {
  readonly kind: 'fish';
  readonly map: RirUzavMap;
  readonly goal: UnlockStep | null;
  readonly missingFish: readonly Requirement[];
}

export type RecommendedStep = BagAction | FishingTrip;

/** The guide prefers maps where a common fish needs no more pulls than this. */
const RECOMMENDED_MAX_PULLS = 25;

const rodAttackOf = (rod: RirUzavRod): number => RirUzavAttackAt(rod.ID, ownedRodLevel(rod));

const bagActionForRod = (kind: BagAction['kind'], { ID, Name }: RirUzavRod): BagAction => ({
  kind,
  id: ID,
  name: Name,
});

const bagActionForSkill = ({ ID, Name }: RirUzavSkill): BagAction => ({ kind: 'learn', id: ID, name: Name });

/** Returns what helps the player most at the moment. If there is nothing to do in the bag, they should go fishing. */
export function nextStep(): RecommendedStep {
  const rodChange = rodChangeStep();
  if (rodChange) return rodChange;
  const unlockStep = nextUnlockStep();
  const missingFish = unlockStep?.requirements.filter((fish) => !isRequirementFulfilled(fish)) ?? [];
  if (unlockStep && missingFish.length === 0) return unlockStep;
  return nextPurchaseStep(bestOwnedRod()) ?? fishingTrip(unlockStep, missingFish);
}

/** Recommends the best owned rod, unless it is weaker than the one in use. */
function rodChangeStep(): BagAction | null {
  const [bestRod, currentRod] = [bestOwnedRod(), rodInUse()];
  const shouldChange = bestRod !== currentRod && rodAttackOf(bestRod) >= rodAttackOf(currentRod);
  return shouldChange ? bagActionForRod('use', bestRod) : null;
}

function fishingTrip(goal: UnlockStep | null, missingFish: readonly Requirement[]): FishingTrip {
  const [firstMissingFish] = missingFish;
  const map = firstMissingFish ? mapWithFish(firstMissingFish.id) : bestMapForFishing();
  return { kind: 'fish', map, goal, missingFish };
}

/** The player unlocks one rod after the other, and then the best skill. */
export const nextUnlockStep = (): UnlockStep | null => rodUnlockStep() ?? bestSkillUnlockStep();

function rodUnlockStep(): UnlockStep | null {
  // Better rods are further down in the table.
  const rods = TableMgr.inst.sys_RirUzavRod.getArr();
  const nextRod = rods[rods.indexOf(bestOwnedRod()) + 1];
  if (!nextRod) return null;
  return { ...bagActionForRod('unlock', nextRod), requirements: parseRequirements(nextRod.UnlockFish) };
}

function bestSkillUnlockStep(): UnlockStep | null {
  const bestSkill = TableMgr.inst.sys_RirUzavSkill.getArr().at(-1)!;
  if (GameData.inst.hasRirUzavSkill(bestSkill.ID)) return null;
  return { ...bagActionForSkill(bestSkill), requirements: parseRequirements(bestSkill.Unlock) };
}

/** Returns how many fish of a kind the player should keep for the next rod or skill. */
export const fishNeededToUnlock = (fishId: number): number =>
  nextUnlockStep()?.requirements.find(({ id }) => id === fishId)?.amount ?? 0;

/** Returns a rod upgrade or a skill that the player can pay for now, or fish to sell for the upgrade. */
function nextPurchaseStep(rod: RirUzavRod): BagAction | null {
  const { RirUzavLevel, RirUzavExp, RirUzavCoin } = GameData.inst;
  // New players should catch a fish first.
  const hasCaughtFish = RirUzavLevel !== 1 || RirUzavExp !== 0;
  if (!hasCaughtFish) return null;

  const rodLevel = ownedRodLevel(rod);
  const hasNextLevel = rodLevel < rod.MaxLevel;
  const missingCoins = RirUzavUpgradeCost(rod.ID, rodLevel) - RirUzavCoin;
  if (hasNextLevel && missingCoins <= 0) return bagActionForRod('upgrade', rod);
  const skill = affordableSkill();
  if (skill) return bagActionForSkill(skill);
  return hasNextLevel ? fishSaleForUpgrade(rod, missingCoins) : null;
}

/** Returns the most valuable fish to sell, or null if selling fish wouldn't bring the missing coins. */
function fishSaleForUpgrade(rod: RirUzavRod, missingCoins: number): BagAction | null {
  const fishToSell = sellableFish();
  const [mostValuableFish] = fishToSell;
  const totalValue = fishToSell.reduce((sum, { value }) => sum + value, 0);
  if (!mostValuableFish || totalValue < missingCoins) return null;
  return { ...bagActionForRod('sell', rod), id: mostValuableFish.id };
}

/** The guide recommends a skill only if the player has at least this many times its price. */
const MIN_COINS_TO_PRICE_RATIO = 2;

const affordableSkill = (): RirUzavSkill | undefined =>
  TableMgr.inst.sys_RirUzavSkill.getArr().find(({ ID, Unlock }) => {
    const [paymentId, price = 0] = Unlock;
    const isForSale = paymentId === COINS_ID && !GameData.inst.hasRirUzavSkill(ID);
    return isForSale && price * MIN_COINS_TO_PRICE_RATIO <= GameData.inst.RirUzavCoin;
  });

/** Returns the fish that the player doesn't need, the most valuable ones first. */
const sellableFish = (): readonly { readonly id: number; readonly value: number }[] =>
  GameData.inst.RirUzavBag.map((caught) => ({ id: caught.id, value: spareValueOf(caught) }))
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value);

/** Returns the price of all fish of a kind, except those to keep for a trade or for the next rod or skill. */
function spareValueOf({ id, count }: CatchRecord): number {
  if (id === GRASS_CARP_ID) return 0;
  const price = TableMgr.inst.sys_RirUzav.getData(id)?.Price ?? 0;
  return (count - fishNeededToUnlock(id)) * price;
}

const allMaps = (): readonly RirUzavMap[] => TableMgr.inst.sys_RirUzavMap.getArr();

const mapWithFish = (fishId: number): RirUzavMap =>
  allMaps().find(({ Fish1, Fish2: rareFish }) => {
    const [firstCommonFish, lastCommonFish] = Fish1;
    const isCommonFish = fishId >= firstCommonFish && fishId <= lastCommonFish;
    return isCommonFish || rareFish.includes(fishId);
  })!;

/** Returns the minimum hit points of the strongest common fish. */
const strongestCommonFishHp = ({ Fish1 }: RirUzavMap): number =>
  TableMgr.inst.sys_RirUzav.getData(Fish1[1])?.Hp1 ?? 0;

/** Returns the last map whose fish don't take too long. Later maps have more valuable fish. */
function bestMapForFishing(): RirUzavMap {
  const maxHp = attackPower() * RECOMMENDED_MAX_PULLS;
  return allMaps().findLast((map) => strongestCommonFishHp(map) <= maxHp) ?? allMaps()[0]!;
}

export const isMapTooHard = (map: RirUzavMap): boolean => isFishTooStrong(strongestCommonFishHp(map));
