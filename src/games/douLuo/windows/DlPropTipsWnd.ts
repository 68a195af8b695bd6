import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import type { Prop } from '../goods.ts';
import { countInBag, effectTextOf, GoodsType, pictureUrl } from '../goods.ts';
import { DlPropTipsWnd as View } from '../ui/GameDouLuo.gen.ts';

/** Shows an item of the bag. The player can select it or throw the whole stack away. */
export class DlPropTipsWnd extends PopUp<View, Prop> {
  constructor() {
    super(View, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_useBtn, m_noBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_useBtn, () => this.dismiss(EventNames.MVC_SELECT_PROP, [this.uiOpenData]));
    this.addButton(m_noBtn, () => this.drop());
  }

  protected override onShow(): void {
    super.onShow();
    const { uiOpenData: prop, view } = this;
    if (!prop) return;
    view.m_icon.icon = pictureUrl(prop.data.Icon);
    view.m_nameTF.text = nameOf(prop);
    view.m_descTF.text = effectTextOf(prop);
    // Players normally have only one of each weapon, so its button has no number.
    if (prop.type !== GoodsType.Weapon) view.m_noBtn.text = `丢弃×${countInBag(prop)}`;
  }

  private drop(): void {
    const { uiOpenData: prop } = this;
    this.close();
    if (!prop) return;
    GameData.inst.delDlBag(prop.data.ID, prop.type, countInBag(prop));
    EventBus.Send(EventNames.MVC_DL_DROP_PROP, [prop]);
  }
}

const nameOf = (prop: Prop): string => ('Name' in prop.data ? prop.data.Name : `魂魄 ×${countInBag(prop)}`);
