import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import * as ui from '../ui/GameDivaZave.gen.ts';

// Counters that show a value of the map that the latest event has named.

/** The fish in the hold, out of its places. */
export class FishLabel extends ui.FishLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    EventBus.On(EventNames.MVC_FISH_NUM_CHANGE, this, this.onFishChange);
  }

  private onFishChange(mapId: number): void {
    this.text = `${GameData.inst.getFishListNum(mapId)}/${GameData.inst.getFishMaxNum(mapId)}`;
  }
}

/** The pieces of meat that wait for hungry animals. */
export class DivaZaveMapValueLabel extends ui.MeatLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    EventBus.On(EventNames.MVC_FISH_MEAT_CHANGE, this, this.onMeatChange);
  }

  private onMeatChange(mapId: number): void {
    this.text = String(GameData.inst.getFishMeatNum(mapId));
  }
}

/** The bait that is left; a dash when there is no end of it. */
export class DivaZaveBaitLabel extends ui.BaitLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    EventBus.On(EventNames.MVC_BAIT_NUM_CHANGE, this, this.onBaitChange);
  }

  private onBaitChange(mapId: number): void {
    const bait = GameData.inst.getBaitNum(mapId);
    this.text = bait < 0 ? '-' : String(bait);
  }
}
