import { UIHelper } from '#shell/UIHelper';
import { findItem } from '#toolkit';
import { DivaZaveFishList, isTreasure } from '../data/DivaZaveFishList.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';
import type { GameScene } from '../ui/GameDivaZave.gen.ts';
import { FishItem } from '../ui/GameDivaZave.gen.ts';
import { DivaZaveFishScript } from './DivaZaveFishScript.ts';
import type { HookScript } from './HookScript.ts';
import type { Rocks } from './Rocks.ts';

/** Adds all fish and treasures of a sea to the scene. */
export function fillSea(scene: GameScene, mapId: number, hook: HookScript, rocks: Rocks): void {
  const { m_fishComp: fishLayer, m_map } = scene;
  for (const fishId of DivaZaveMapFishLists[mapId]!) {
    const record = DivaZaveFishList[fishId]!;
    for (let i = 0; i < record.fishMax; i++) {
      const fish = createFish(record.Img);
      fish.position.copyFrom(rocks.randomFreePosition(m_map.width, record.Depth));
      // Fish swim in front of treasures.
      fishLayer.addChildAt(fish, isTreasure(record) ? 0 : fishLayer.children.length);
      fish.addScript(new DivaZaveFishScript(record, hook, rocks));
    }
  }
}

/** Creates a fish or treasure that is as large as its picture. */
function createFish(pictureName: string): FishItem {
  const fish = FishItem.createInstance();
  fish.m_img.icon = UIHelper.getItemURL('GameDivaZave', pictureName);
  const picture = findItem(fish.m_img.icon)?.item;
  if (picture) fish.setSize(picture.width, picture.height);
  return fish;
}
