import { GameData } from '#savedata/GameData';
import { DivaZaveBoxCoins } from '../data/DivaZaveBoxCoins.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';

/** Returns how many kinds of fish and treasure a sea has, and how many of them the player has caught. */
export function collectionProgressOf(mapId: number): { readonly caught: number; readonly total: number } {
  return { caught: GameData.inst.fishCollectionNum(mapId), total: DivaZaveMapFishLists[mapId]!.length };
}

export function isCollectionComplete(mapId: number): boolean {
  const { caught, total } = collectionProgressOf(mapId);
  return caught >= total;
}

/** Returns the state of each box of a sea's collection. There is a box for each fifth of the collection. */
export function boxStatesOf(mapId: number): ('closed' | 'ready' | 'opened')[] {
  const { caught, total } = collectionProgressOf(mapId);
  const boxCount = DivaZaveBoxCoins.length;
  return DivaZaveBoxCoins.map((_, boxIndex) => {
    if (GameData.inst.hasOpenBox(mapId, boxIndex)) return 'opened';
    // Multiplied instead of divided, to avoid rounding errors.
    const isPartComplete = caught * boxCount >= (boxIndex + 1) * total;
    return isPartComplete ? 'ready' : 'closed';
  });
}
