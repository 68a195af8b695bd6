import { GameData } from '#savedata/GameData';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';
import { boxStatesOf, isCollectionComplete } from '../knife/collection.ts';
import { tools } from '../knife/tools.ts';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';

/**
 * Shows a badge on the tools button if an upgrade is affordable, on the collection button if a box can be opened, and
 * on the map button if this sea is complete but others aren't.
 */
export function updateBadges({ m_toolsBtn, m_tjBtn, m_mapBtn }: GameUI, mapId: number): void {
  m_toolsBtn.m_news.visible = canAffordUpgrade(mapId);
  m_tjBtn.m_news.visible = boxStatesOf(mapId).includes('ready');
  m_mapBtn.m_news.visible =
    isCollectionComplete(mapId) &&
    DivaZaveMapFishLists.some((_, otherMapId) => !isCollectionComplete(otherMapId));
}

function canAffordUpgrade(mapId: number): boolean {
  const coins = GameData.inst.getCoinDivaZave(mapId);
  return tools.some(({ levels, currentLevelOf }) => {
    const price = levels[currentLevelOf(mapId)]!.NextCoin;
    const hasNextLevel = price > 0;
    return hasNextLevel && price <= coins;
  });
}
