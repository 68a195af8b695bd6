import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import type { BoundClass } from '#toolkit';
import * as ui from '../ui/GameDivaZave.gen.ts';

/** A counter that shows a value of the sea that the latest event has named. */
function seaLabel(label: BoundClass, event: string, read: (mapId: number) => string): BoundClass {
  return class extends label {
    protected override onConstruct(): void {
      super.onConstruct();
      EventBus.On(event, this, (mapId: number) => {
        this.text = read(mapId);
      });
    }
  };
}

const data = GameData.inst;

/** The fish in the hold, out of its places. */
export const FishLabel = seaLabel(
  ui.FishLabel,
  EventNames.MVC_FISH_NUM_CHANGE,
  (map) => `${data.getFishListNum(map)}/${data.getFishMaxNum(map)}`,
);

/** The pieces of meat that wait for hungry animals. */
export const DivaZaveMapValueLabel = seaLabel(ui.MeatLabel, EventNames.MVC_FISH_MEAT_CHANGE, (map) =>
  String(data.getFishMeatNum(map)),
);

/** The bait that is left; a dash when there is no end of it. */
export const DivaZaveBaitLabel = seaLabel(ui.BaitLabel, EventNames.MVC_BAIT_NUM_CHANGE, (map) =>
  data.getBaitNum(map) < 0 ? '-' : String(data.getBaitNum(map)),
);
