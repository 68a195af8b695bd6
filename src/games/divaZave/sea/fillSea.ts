import { UIHelper } from '#shell/UIHelper';
import { findItem } from '#toolkit';
import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';
import type { GameScene } from '../ui/GameDivaZave.gen.ts';
import { FishItem } from '../ui/GameDivaZave.gen.ts';
import { DivaZaveFishScript } from './DivaZaveFishScript.ts';
import type { HookScript } from './HookScript.ts';
import type { Rocks } from './Rocks.ts';

/** Adds all fish and treasures of a sea to the scene. */
export function fillSea(scene: GameScene, mapId: number, hook: HookScript, rocks: Rocks): void {
  for (const id of DivaZaveMapFishLists[mapId]!) {
    const record = DivaZaveFishList[id]!;
    for (let i = 0; i < record.fishMax; i++) {
      const fish = FishItem.createInstance();
      fish.m_img.icon = UIHelper.getItemURL('GameDivaZave', record.Img);
      const picture = findItem(fish.m_img.icon)?.item;
      if (picture) fish.setSize(picture.width, picture.height);
      fish.position.copyFrom(rocks.randomFreePosition(scene.m_map.width, record.Depth));
      // Fish swim in front of treasures.
      scene.m_fishComp.addChildAt(fish, record.KillComp ? scene.m_fishComp.children.length : 0);
      fish.addScript(new DivaZaveFishScript(record, hook, rocks));
    }
  }
}
