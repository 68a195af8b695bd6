import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import type { ComponentClassWithUrl } from '#toolkit';
import * as ui from '../ui/GameDivaZave.gen.ts';

/**
 * Returns a label class that shows a value of one sea. It is updated by `event`, which contains the map id of that sea.
 */
function createMapLabel(
  baseClass: ComponentClassWithUrl,
  event: string,
  getText: (mapId: number) => string,
): ComponentClassWithUrl {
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

/** Number of stored fish and the size of the storage. */
export const FishLabel = createMapLabel(
  ui.FishLabel,
  EventNames.MVC_FISH_NUM_CHANGE,
  (map) => `${save.getFishListNum(map)}/${save.getFishMaxNum(map)}`,
);

/** Number of meat pieces. */
export const DivaZaveMapValueLabel = createMapLabel(ui.MeatLabel, EventNames.MVC_FISH_MEAT_CHANGE, (map) =>
  String(save.getFishMeatNum(map)),
);

/** Remaining bait, or a dash if it is unlimited. */
export const DivaZaveBaitLabel = createMapLabel(ui.BaitLabel, EventNames.MVC_BAIT_NUM_CHANGE, (map) =>
  save.getBaitNum(map) < 0 ? '-' : String(save.getBaitNum(map)),
);
