import { EventNames } from '#core/EventNames';
import type { RirUzavRod } from '#core/rows/rirUzav';
import { GameData } from '#savedata/GameData';
import type { Change } from './VideoUnlock.ts';
import { VideoUnlock } from './VideoUnlock.ts';

type NewRod = { readonly rod: RirUzavRod };
type OwnedRod = { readonly rodId: number };

/** A rod, or its next level, for a video. */
export class RirUzavUnlockFishWindow extends VideoUnlock<NewRod, OwnedRod> {
  protected needs({ rod }: NewRod): readonly number[] {
    return rod.UnlockFish;
  }

  protected unlock({ rod }: NewRod): Change {
    GameData.inst.addRirUzavRod(rod.ID);
    return [EventNames.MVC_UNLOCK_ROD, rod.ID];
  }

  protected raise({ rodId }: OwnedRod): Change {
    GameData.inst.rirUzavRodLevelUp(rodId);
    return [EventNames.MVC_ROD_LEVEL_UP, rodId];
  }
}
