import type { RirUzavMap, RirUzavRod } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { attack, RirUzavAttackAt, RirUzavUpgradeCost } from './formulas.ts';
import { isThere, needsOf } from './requirements.ts';

export type Step =
  | { readonly act: 'use' | 'unlock' | 'upgrade' | 'sell'; readonly rod: RirUzavRod }
  | {
      readonly act: 'fish';
      readonly map: RirUzavMap;
      readonly rod: RirUzavRod | null;
      readonly missing: number;
    };

/** Whoever needs more pulls for a fish tires before it does. */
const MOST_PULLS = 25;

const levelOf = ({ ID }: RirUzavRod): number => GameData.inst.getRirUzavRod(ID)?.level ?? 0;
const powerOf = (rod: RirUzavRod): number => RirUzavAttackAt(rod.ID, levelOf(rod));

/** What brings the angler further now. */
export function nextStep(): Step {
  const { RirUzavLevel, RirUzavExp } = GameData.inst;
  const rods = TableMgr.inst.sys_RirUzavRod.getArr();
  const best = rods.findLast((rod) => levelOf(rod) > 0)!;
  const inHand = rods.find(({ ID }) => ID === GameData.inst.RirUzavRodId)!;
  if (best !== inHand && powerOf(best) >= powerOf(inHand)) return { act: 'use', rod: best };
  const next = rods[rods.indexOf(best) + 1] ?? null;
  const needs = needsOf(next?.UnlockFish ?? []);
  if (next && needs.every(isThere)) return { act: 'unlock', rod: next };
  // Whoever has caught nothing yet has come to fish.
  const isNew = RirUzavLevel === 1 && RirUzavExp === 0;
  if (levelOf(best) < best.MaxLevel && !isNew) {
    const cost = RirUzavUpgradeCost(best.ID, levelOf(best));
    if (cost <= GameData.inst.RirUzavCoin) return { act: 'upgrade', rod: best };
    const kept = new Map(needs.map(({ id, amount }) => [id, amount]));
    if (cost <= GameData.inst.RirUzavCoin + valueBeside(kept)) return { act: 'sell', rod: best };
  }
  const missing = needs.filter((need) => !isThere(need));
  const wanted = missing[0]?.id;
  const map = wanted === undefined ? richestMap() : mapOf(wanted);
  const count = missing.reduce((sum, { id, amount }) => sum + amount - GameData.inst.hasFishBagCount(id), 0);
  return { act: 'fish', map, rod: next, missing: count };
}

/** What the bag sells for without the fish that are kept. */
function valueBeside(kept: ReadonlyMap<number, number>): number {
  const spare = GameData.inst.RirUzavBag.map(({ id, count }) => {
    const price = TableMgr.inst.sys_RirUzav.getData(id)?.Price ?? 0;
    return price * Math.max(0, count - (kept.get(id) ?? 0));
  });
  return spare.reduce((sum, value) => sum + value, 0);
}

const maps = (): readonly RirUzavMap[] => TableMgr.inst.sys_RirUzavMap.getArr();

const mapOf = (fishId: number): RirUzavMap =>
  maps().find(({ Fish1, Fish2 }) => Fish2.includes(fishId) || (fishId >= Fish1[0] && fishId <= Fish1[1]))!;

/** The farther the water, the more its fish are worth; but they should not pull for ever. */
function richestMap(): RirUzavMap {
  const strength = attack();
  const hp = ({ Fish1 }: RirUzavMap) => TableMgr.inst.sys_RirUzav.getData(Fish1[1])?.Hp1 ?? 0;
  return maps().findLast((map) => hp(map) <= strength * MOST_PULLS) ?? maps()[0]!;
}
