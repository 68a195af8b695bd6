import { EventNames } from '#core/EventNames';
import type { RirUzavRod } from '#core/rows/rirUzav';
import { GameData } from '#savedata/GameData';
import type { Missing } from './VideoUnlock.ts';
import { VideoUnlock } from './VideoUnlock.ts';

type MissingForRod = Missing &
  (
    | { readonly type: 0; readonly rod: RirUzavRod }
    | { readonly type: 1; readonly coin: number; readonly rodId: number }
  );

/** A rod, or its next level, for a video. */
export class RirUzavUnlockFishWindow extends VideoUnlock<MissingForRod> {
  protected needs(data: MissingForRod): readonly number[] {
    return data.type === 0 ? data.rod.UnlockFish : [];
  }

  protected give(data: MissingForRod): readonly [string, number] {
    if (data.type === 0) {
      GameData.inst.addRirUzavRod(data.rod.ID);
      return [EventNames.MVC_UNLOCK_ROD, data.rod.ID];
    }
    GameData.inst.rirUzavRodLevelUp(data.rodId);
    return [EventNames.MVC_ROD_LEVEL_UP, data.rodId];
  }
}
