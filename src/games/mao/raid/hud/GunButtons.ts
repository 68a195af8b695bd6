import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { pictureUrl } from '../../goods/goods.ts';
import { isMelee } from '../../goods/guns.ts';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import type { GunHand } from '../weapons/Magazine.ts';
import { gunInHand } from '../weapons/Magazine.ts';

/** The two buttons that switch between the cat's guns. `Magazine` shows the gun and its bullets on them. */
export class GunButtons extends Script<ShootGameUI> {
  override awake(): void {
    const { m_gun0, m_gun1 } = this.owner;
    m_gun0.onClick = () => this.selectGun(1);
    m_gun1.onClick = () => this.selectGun(2);
    EventBus.On(EventNames.MVC_GUN_CHANGE, this, this.onGunChanged);
  }

  /** Also reloads the gun if it is already in hand. */
  private selectGun(hand: GunHand): void {
    if (gunInHand(hand)) EventBus.Send(EventNames.MVC_GUN_CHANGE, [hand]);
  }

  /** Marks the button of the gun in hand. The attack button shows whether the cat shoots or strikes. */
  private onGunChanged(hand: GunHand): void {
    const { m_gun0, m_gun1, m_atkBtn } = this.owner;
    m_gun0.m_chosen.selectedPage = hand === 1 ? 'yes' : 'no';
    m_gun1.m_chosen.selectedPage = hand === 2 ? 'yes' : 'no';
    const gun = gunInHand(hand);
    const isBlade = gun !== null && isMelee(gun.GunData);
    m_atkBtn.icon = pictureUrl(isBlade ? 'strikeSign' : 'shootSign');
  }
}
