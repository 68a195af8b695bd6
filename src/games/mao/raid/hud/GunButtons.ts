import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { pictureOf } from '../../goods/goods.ts';
import { GunType } from '../../goods/guns.ts';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import type { Hand } from '../weapons/Magazine.ts';
import { gunIn } from '../weapons/Magazine.ts';

/** Two buttons, one for each gun: they choose the one in hand. What stands on them is the magazines' business. */
export class GunButtons extends Script<ShootGameUI> {
  override awake(): void {
    const { m_gun0, m_gun1 } = this.owner;
    m_gun0.onClick = () => this.choose(1);
    m_gun1.onClick = () => this.choose(2);
    EventBus.On(EventNames.MVC_GUN_CHANGE, this, this.onGunChanged);
  }

  /** This also loads the gun, even if it is in hand already. */
  private choose(hand: Hand): void {
    if (gunIn(hand)) EventBus.Send(EventNames.MVC_GUN_CHANGE, [hand]);
  }

  private onGunChanged(hand: Hand): void {
    this.owner.m_gun0.m_chosen.selectedPage = hand === 1 ? 'yes' : 'no';
    this.owner.m_gun1.m_chosen.selectedPage = hand === 2 ? 'yes' : 'no';
    const strikes = gunIn(hand)?.GunData.GunType === GunType.Melee;
    this.owner.m_atkBtn.icon = pictureOf(strikes ? 'strikeSign' : 'shootSign');
  }
}
