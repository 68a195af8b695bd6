import { EventNames } from '#core/EventNames';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import type { TypedStack } from '#savedata/stacks';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { goodsOf, pictureOf, wholeEffectOf } from '../goods.ts';
import { ItemWnd } from '../ui/ZezOzovud.gen.ts';
import { ZezOzovudDiscardWindow } from './ZezOzovudDiscardWindow.ts';

/** Without it nothing could ever be earned again. */
const FIRST_WEAPON = 1;

/** One stack of the bag, to take in hand or to throw away. */
export class ZezOzovudItemWindow extends PopUp<ItemWnd, TypedStack> {
  constructor() {
    super(ItemWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_dqBtn, m_useBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_useBtn, () => this.dismiss(EventNames.MVC_USE_PROP, [this.uiOpenData]));
    this.addButton(m_dqBtn, () => {
      this.close();
      WindowMgr.Instance.openWindow(ZezOzovudDiscardWindow, this.uiOpenData);
    });
  }

  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    const { type, id } = this.uiOpenData;
    const goods = goodsOf(this.uiOpenData);
    if (!goods) return;
    const { m_icon, m_nameTF, m_descTF, m_dqBtn, m_dqTF } = this.view;
    m_icon.icon = pictureOf(goods.icon);
    m_nameTF.text = goods.Name;
    m_descTF.text = wholeEffectOf(goods);
    const canGo = type !== GodGoodsType.WP || id !== FIRST_WEAPON;
    for (const part of [m_dqBtn, m_dqTF]) part.visible = canGo;
  }
}
