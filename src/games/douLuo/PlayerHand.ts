import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Prop } from './goods.ts';
import { bagIndexOf, countInBag, pictureUrl, propsInBag, showProp } from './goods.ts';
import type { GameUI } from './ui/GameDouLuo.gen.ts';
import { BagBtn1 } from './ui/GameDouLuo.gen.ts';

/** The item that the attack button uses. The player selects it in the bag at the bottom of the screen. */
export class PlayerHand extends Script<GameUI> {
  heldProp: Prop | null = null;

  override awake(): void {
    const { m_bagList } = this.owner;
    m_bagList.setRenderer(BagBtn1, (slot, i) => showProp(slot, i, this.heldProp));
    m_bagList.onClickRow = (_slot, i) => this.selectProp(propsInBag()[i] ?? null);
    EventBus.On(EventNames.MVC_SELECT_PROP, this, this.selectProp);
    EventBus.On(EventNames.MVC_BAG_CHANGED, this, this.onBagChanged);
  }

  selectProp(prop: Prop | null): void {
    this.holdProp(prop);
    this.onBagChanged();
    if (prop) this.owner.m_bagList.scrollTo(bagIndexOf(prop));
  }

  /** Empties the hand when the last item of this kind is gone. */
  private onBagChanged(): void {
    if (this.heldProp && countInBag(this.heldProp) <= 0) this.holdProp(null);
    this.owner.m_bagList.count = GameData.inst.DlBag.length;
  }

  private holdProp(prop: Prop | null): void {
    this.heldProp = prop;
    this.owner.m_atkBtn.icon = pictureUrl(prop?.data.Icon ?? 'emptyHand');
    EventBus.Send(EventNames.MVC_DL_SET_PROP, [prop]);
  }
}
