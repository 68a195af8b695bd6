import type { ChineseFish, ChineseLevel } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { BONUS_ID, isTagged, showCatch } from '../catches.ts';
import type { Game } from '../ui/GameChineseFishing.gen.ts';
import { Fish } from '../ui/GameChineseFishing.gen.ts';
import { FishScript } from './FishScript.ts';

const recordOf = (id: number): ChineseFish | undefined => TableMgr.inst.sys_ChineseFish.getData(id);

/** Puts all that a level has into its water. */
export function fillLake(game: Game, { FishIds }: ChineseLevel): void {
  for (const id of FishIds) {
    const record = recordOf(id);
    for (let copy = 0; copy < (record?.Num ?? 0); copy++) addToLake(game, record!);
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
