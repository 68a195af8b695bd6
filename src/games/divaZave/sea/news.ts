import { GameData } from '#savedata/GameData';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';
import { boxesOf, isComplete } from '../knife/boxes.ts';
import { tools } from '../knife/tools.ts';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';

/** Marks the ways to what waits for the player: a tool that he can pay, a box, other seas when this one is done. */
export function showNews({ m_toolsBtn, m_tjBtn, m_mapBtn }: GameUI, mapId: number): void {
  const coins = GameData.inst.getCoinDivaZave(mapId);
  m_toolsBtn.m_news.visible = tools.some(({ levels, levelOn }) => {
    const { NextCoin } = levels[levelOn(mapId)]!;
    return NextCoin > 0 && NextCoin <= coins;
  });
  m_tjBtn.m_news.visible = boxesOf(mapId).includes('ready');
  m_mapBtn.m_news.visible = isComplete(mapId) && DivaZaveMapFishLists.some((_, map) => !isComplete(map));
}
