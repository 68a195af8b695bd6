import type { BoxLevelWeights, RivivuZivoGoods } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Belongings } from '../Belongings.ts';
import { pickUnownedRoleSkins } from '../pickUnownedRoleSkins.ts';
import type { RunData } from './RunData.ts';

const BOX_LEVELS = [
  'Lv1',
  'Lv2',
  'Lv3',
  'Lv4',
  'Lv5',
  'Lv6',
] as const satisfies readonly (keyof BoxLevelWeights)[];
const THINGS_IN_A_BOX = 3;
/** From this id on goods are collected for skins: only special boxes have them. */
const FIRST_COLLECTED = 10_000;
const BEST_QUALITY = 7;

/** The index of a weight, drawn as often as it says; the first one has a chance more. */
function drawByWeight(weights: readonly number[]): number {
  let left = Utils.MakeRandomInt(weights.reduce((sum, weight) => sum + weight, 0));
  const drawn = weights.findIndex((weight) => {
    left -= weight;
    return left <= 0;
  });
  return Math.max(drawn, 0);
}

function randomGoods(quality: number): RivivuZivoGoods[] {
  const goods = TableMgr.inst.sys_RivivuZivoGoods
    .getArr()
    .filter(({ ID, Quality }) => Quality === quality && ID < FIRST_COLLECTED);
  return goods.slice(Utils.MakeRandomInt(goods.length)).slice(0, 1);
}

const threeTimes = (draw: () => readonly RivivuZivoGoods[]): RivivuZivoGoods[] =>
  Array.from({ length: THINGS_IN_A_BOX }, draw).flat();

/** What lies in an ordinary box: how good it is goes by the map and the difficulty. */
export function lootOf({ mapId, difficulty }: RunData): RivivuZivoGoods[] {
  const boxes = TableMgr.inst.sys_RivivuZivoBox
    .getArr()
    .find(({ School, Difficulty }) => School === mapId && Difficulty === difficulty);
  const level = BOX_LEVELS[boxes ? drawByWeight(BOX_LEVELS.map((each) => boxes[each])) : 0]!;
  const qualities = TableMgr.inst.sys_RivivuZivoBoxWeight.getArr().map((row) => row[level]);
  return threeTimes(() => randomGoods(drawByWeight(qualities) + 1));
}

/** What lies in the special box: things to exchange for skins that the player lacks, or else the best there is. */
export const specialLoot = (owner: Belongings): RivivuZivoGoods[] =>
  threeTimes(() => {
    const skin = pickUnownedRoleSkins(owner)?.[0];
    const collected = skin && TableMgr.inst.sys_RivivuZivoGoods.getData(skin.PayType);
    return collected ? [collected] : randomGoods(BEST_QUALITY);
  });
