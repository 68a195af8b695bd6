import type { ChineseFish, ChineseLevel } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { Tween } from '#engine';
import { BONUS_ID, isTagged, showCatch } from '../catches.ts';
import type { Game } from '../ui/GameChineseFishing.gen.ts';
import { Fish } from '../ui/GameChineseFishing.gen.ts';
import { FishScript } from './FishScript.ts';

/** Until another shoal is clearly seen. */
const COMING_MS = 900;

const recordOf = (id: number): ChineseFish | undefined => TableMgr.inst.sys_ChineseFish.getData(id);

/** Puts all that a level has into its water. */
export function fillLake(game: Game, { FishIds }: ChineseLevel): void {
  for (const id of FishIds) {
    const record = recordOf(id);
    for (let copy = 0; copy < (record?.Num ?? 0); copy++) addToLake(game, record!);
  }
}

/** When nothing is left to sell, another shoal comes: what was caught has swum on unseen. */
export function keepFishIn({ m_fishView }: Game): void {
  const isSold = (fish: Fish) => (fish.getScript(FishScript)?.m_fish.Price ?? 0) > 0;
  const shoal = m_fishView.childrenOf(Fish).filter(isSold);
  if (shoal.some(({ visible }) => visible)) return;
  for (const fish of shoal) {
    fish.visible = true;
    fish.alpha = 0;
    Tween.to(fish, { alpha: 1 }, COMING_MS);
  }
}

/** Somewhere in the water there is a gourd full of tools. */
export function addBonus(game: Game): void {
  const bonus = recordOf(BONUS_ID);
  if (bonus) addToLake(game, bonus);
}

function addToLake({ m_fishView, m_ship }: Game, record: ChineseFish): void {
  const fish = Fish.createInstance();
  showCatch(fish, record);
  if (isTagged(record) || record.ID === BONUS_ID) fish.m_worth.selectedPage = 'rare';
  m_fishView.addChild(fish);
  fish.addScript(new FishScript(record, m_fishView, m_ship));
}
