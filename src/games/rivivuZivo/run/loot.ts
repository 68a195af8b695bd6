import type { BoxLevelWeights, RivivuZivoGoods } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { pickUnownedRoleSkins } from '../pickUnownedRoleSkins.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import type { RunData } from './RunData.ts';

/** Levels of the boxes. The tables have a column for each level. It contains the weights for a random choice. */
const BOX_LEVELS = [
  'Lv1',
  'Lv2',
  'Lv3',
  'Lv4',
  'Lv5',
  'Lv6',
] as const satisfies readonly (keyof BoxLevelWeights)[];
const GOODS_PER_BOX = 3;
/** Goods with this id or a higher one pay for skins. Only special boxes contain them. */
const FIRST_SKIN_GOODS_ID = 10_000;
const BEST_GOODS_QUALITY = 7;

/**
 * Returns a random index. An index with a higher weight is returned more often. Index 0 has one chance more than its
 * weight, and the last index with a weight has one less.
 */
function randomIndexByWeight(weights: readonly number[]): number {
  const totalWeight = weights.reduce((sum, weight) => sum + weight, 0);
  let remainingWeight = Utils.MakeRandomInt(totalWeight);
  const chosenIndex = weights.findIndex((weight) => {
    remainingWeight -= weight;
    return remainingWeight <= 0;
  });
  return Math.max(0, chosenIndex);
}

function randomGoods(quality: number): RivivuZivoGoods | undefined {
  const goodsOfQuality = TableMgr.inst.sys_RivivuZivoGoods
    .getArr()
    .filter(({ ID, Quality }) => Quality === quality && ID < FIRST_SKIN_GOODS_ID);
  return goodsOfQuality[Utils.MakeRandomInt(goodsOfQuality.length)];
}

const goodsForBox = (pickGoods: () => RivivuZivoGoods | undefined): RivivuZivoGoods[] =>
  Array.from({ length: GOODS_PER_BOX }, pickGoods).filter((goods) => goods !== undefined);

/** Goods for an ordinary box. Their quality depends on the map and the difficulty. */
export function randomOrdinaryLoot(runData: RunData): RivivuZivoGoods[] {
  const boxLevel = randomBoxLevel(runData);
  const qualityWeights = TableMgr.inst.sys_RivivuZivoBoxWeight.getArr().map((row) => row[boxLevel]);
  return goodsForBox(() => {
    const quality = randomIndexByWeight(qualityWeights) + 1;
    return randomGoods(quality);
  });
}

/** Each map and difficulty has its own weights for the levels. Without them, boxes have the lowest level. */
function randomBoxLevel({ mapId, difficulty }: RunData): keyof BoxLevelWeights {
  const weights = TableMgr.inst.sys_RivivuZivoBox
    .getArr()
    .find(({ School, Difficulty }) => School === mapId && Difficulty === difficulty);
  if (!weights) return BOX_LEVELS[0];
  const levelIndex = randomIndexByWeight(BOX_LEVELS.map((level) => weights[level]));
  return BOX_LEVELS[levelIndex]!;
}

/**
 * Returns goods for the special box. They pay for skins that the player doesn't own yet. If the player owns all skins,
 * returns goods of the best quality.
 */
export const randomSpecialLoot = (player: SavedPlayer): RivivuZivoGoods[] =>
  goodsForBox(() => {
    const skin = pickUnownedRoleSkins(player)?.[0];
    const skinGoods = skin && TableMgr.inst.sys_RivivuZivoGoods.getData(skin.PayType);
    return skinGoods ?? randomGoods(BEST_GOODS_QUALITY);
  });
