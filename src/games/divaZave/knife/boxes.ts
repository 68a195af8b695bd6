import { GameData } from '#savedata/GameData';
import { DivaZaveBoxCoins } from '../data/DivaZaveBoxCoins.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';

/** How many kinds there are in a sea, and how many of them the player has caught. */
export function collectionOf(mapId: number): { readonly caught: number; readonly all: number } {
  return { caught: GameData.inst.fishCollectionNum(mapId), all: DivaZaveMapFishLists[mapId]!.length };
}

export function isComplete(mapId: number): boolean {
  const { caught, all } = collectionOf(mapId);
  return caught >= all;
}

/** The boxes of a sea's collection: one for every fifth of it. */
export function boxesOf(mapId: number): ('closed' | 'ready' | 'opened')[] {
  const { caught, all } = collectionOf(mapId);
  return DivaZaveBoxCoins.map((_, i, { length }) => {
    if (GameData.inst.hasOpenBox(mapId, i)) return 'opened';
    // In whole numbers: a fifth of something is none.
    return (i + 1) * all <= caught * length ? 'ready' : 'closed';
  });
}
