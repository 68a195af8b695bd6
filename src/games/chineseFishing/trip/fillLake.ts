import type { ChineseFish, ChineseLevel } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { Tween } from '#engine';
import { BONUS_ID, isTagged, pictureOf, showCatch } from '../catches.ts';
import type { Game } from '../ui/GameChineseFishing.gen.ts';
import { Fish } from '../ui/GameChineseFishing.gen.ts';
import { FishScript } from './FishScript.ts';

/** Until a new shoal is clearly seen. */
const COMING_MS = 900;

const recordOf = (id: number): ChineseFish | undefined => TableMgr.inst.sys_ChineseFish.getData(id);

/** Puts all that a level has into its water. */
export function fillLake(game: Game, { FishIds }: Pick<ChineseLevel, 'FishIds'>): void {
  for (const id of FishIds) {
    const record = recordOf(id);
    for (let copy = 0; copy < (record?.Num ?? 0); copy++) addToLake(game, record!);
  }
}

/** When nothing is left to sell, another shoal comes. */
export function keepFishIn(game: Game, { FishIds }: ChineseLevel): void {
  const sold = FishIds.filter((id) => (recordOf(id)?.Price ?? 0) > 0);
  const pictures = sold.map((ID) => pictureOf({ ID }));
  const before = game.m_fishView.childrenOf(Fish);
  if (before.some(({ visible, icon }) => visible && pictures.includes(icon))) return;
  fillLake(game, { FishIds: sold });
  for (const fish of game.m_fishView.childrenOf(Fish).slice(before.length)) {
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
