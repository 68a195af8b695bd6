import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import type { BoundClass } from '#toolkit';
import * as ui from '../ui/GameDivaZave.gen.ts';

/** A counter that shows a value of the sea that the latest event has named. */
function createMapLabel(
  baseClass: BoundClass,
  event: string,
  getText: (mapId: number) => string,
): BoundClass {
  return class extends baseClass {
    protected override onConstruct(): void {
      super.onConstruct();
      EventBus.On(event, this, (mapId: number) => {
        this.text = getText(mapId);
      });
    }
  };
}

const save = GameData.inst;

/** The fish in the hold, out of its places. */
export const FishLabel = createMapLabel(
  ui.FishLabel,
  EventNames.MVC_FISH_NUM_CHANGE,
  (map) => `${save.getFishListNum(map)}/${save.getFishMaxNum(map)}`,
);

/** The pieces of meat that wait for hungry animals. */
export const DivaZaveMapValueLabel = createMapLabel(ui.MeatLabel, EventNames.MVC_FISH_MEAT_CHANGE, (map) =>
  String(save.getFishMeatNum(map)),
);

/** The bait that is left; a dash when there is no end of it. */
export const DivaZaveBaitLabel = createMapLabel(ui.BaitLabel, EventNames.MVC_BAIT_NUM_CHANGE, (map) =>
  save.getBaitNum(map) < 0 ? '-' : String(save.getBaitNum(map)),
);
