import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { LootArguments } from '../world/Drops.ts';
import { HjmwMonster } from '../world/HjmwMonster.ts';

/**
 * A monster in the trial. It has no name and no health bar, because there are so many. Its loot event includes the
 * monster, so that it can be counted.
 */
export class HjmwTrialMonster extends HjmwMonster {
  override awake(): void {
    super.awake();
    this.owner.m_hpBar.visible = false;
    this.owner.m_nameTF.visible = false;
  }

  protected override sendLoot(...loot: LootArguments): void {
    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [this.owner, ...loot]);
  }
}
