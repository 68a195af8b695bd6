import { GameData } from '#savedata/GameData';
import { DivaZaveBoxCoins } from '../data/DivaZaveBoxCoins.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';

/** How many kinds there are in a sea, and how many of them the player has caught. */
export function collectionProgressOf(mapId: number): { readonly caught: number; readonly total: number } {
  return { caught: GameData.inst.fishCollectionNum(mapId), total: DivaZaveMapFishLists[mapId]!.length };
}

export function isCollectionComplete(mapId: number): boolean {
  const { caught, total } = collectionProgressOf(mapId);
  return caught >= total;
}

/** The boxes of a sea's collection: one for every fifth of it. */
export function boxStatesOf(mapId: number): ('closed' | 'ready' | 'opened')[] {
  const { caught, total } = collectionProgressOf(mapId);
  return DivaZaveBoxCoins.map((_, i, { length: boxCount }) => {
    if (GameData.inst.hasOpenBox(mapId, i)) return 'opened';
    // In whole numbers: a fifth of something is none.
    return (i + 1) * total <= caught * boxCount ? 'ready' : 'closed';
  });
}
