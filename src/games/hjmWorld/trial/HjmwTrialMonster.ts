import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { LootArguments } from '../world/Drops.ts';
import { HjmwMonster } from '../world/HjmwMonster.ts';

/** One of many in the arena: it needs neither name nor bar, and tells that it is the one that falls. */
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
