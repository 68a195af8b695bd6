/*
 * Shows the details of the stack it is opened with and offers two ways out. Holding closes the
 * window with the same event that a tap in the game's bag list sends, so the hand and the figures
 * follow it. Discarding passes the stack on to a second window, where the amount is chosen.
 */
import { EventNames } from '#core/EventNames';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import type { TypedStack } from '#savedata/stacks';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Goods } from '../goods.ts';
import { detailedEffectTextOf, goodsOf, pictureOf } from '../goods.ts';
import { ItemWnd } from '../ui/ZezOzovud.gen.ts';
import { ZezOzovudDiscardWindow } from './ZezOzovudDiscardWindow.ts';

/** This weapon can't be thrown away, because without a weapon the player could never earn coins again. */
const FIRST_WEAPON_ID = 1;

/**
 * Both parts matter: a food or pet with id 1 can still be thrown away.
 */
const isFirstWeapon = ({ type, id }: TypedStack): boolean =>
  type === GodGoodsType.WP && id === FIRST_WEAPON_ID;

/** Shows one stack in the bag. The player can hold an item of it or throw some away. */
export class ZezOzovudItemWindow extends PopUp<ItemWnd, TypedStack> {
  constructor() {
    super(ItemWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_dqBtn: discardButton, m_useBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_useBtn, () => this.dismiss(EventNames.MVC_USE_PROP, [this.uiOpenData]));
    this.addButton(discardButton, () => {
      this.close();
      WindowMgr.Instance.openWindow(ZezOzovudDiscardWindow, this.uiOpenData);
    });
  }

  protected override onShow(): void {
    super.onShow();
    const { uiOpenData: stack } = this;
    const goods = stack && goodsOf(stack);
    // Without a stack or its goods, the texts and the discard button stay as they were.
    if (!goods) return;
    this.showGoods(goods);
    // Set in both directions, so the button doesn't depend on which stack was shown before.
    this.showDiscardButton(!isFirstWeapon(stack));
  }

  private showGoods(goods: Goods): void {
    const { m_icon, m_nameTF, m_descTF } = this.view;
    m_icon.icon = pictureOf(goods.icon);
    m_nameTF.text = goods.Name;
    m_descTF.text = detailedEffectTextOf(goods);
  }

  private showDiscardButton(isVisible: boolean): void {
    const { m_dqBtn: discardButton, m_dqTF: discardText } = this.view;
    discardButton.visible = isVisible;
    discardText.visible = isVisible;
  }
}
