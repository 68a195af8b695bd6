import { HjmwMonster } from '../world/HjmwMonster.ts';

/** One of many in the arena: it needs neither name nor bar, and tells that it is the one that falls. */
export class HjmwTrialMonster extends HjmwMonster {
  override awake(): void {
    super.awake();
    this.owner.m_hpBar.visible = false;
    this.owner.m_nameTF.visible = false;
  }

  protected override get remains(): readonly unknown[] {
    return [this.owner, ...super.remains];
  }
}
