import type { Exchange } from '#core/rows/zezOzovud';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { showAffordability } from '#shell/controls/showAffordability';
import { PopUp } from '#shell/window/PopUp';
import type { Component, Controller, TextField } from '#toolkit';
import type { Goods } from '../goods.ts';
import { affordableCount, detailedEffectTextOf, isOwned, pictureOf } from '../goods.ts';

interface PurchaseView extends Component {
  readonly m_coinType: Controller;
  readonly m_purse: Controller;
  readonly m_owned: Controller;
  readonly m_icon: DisplayObject;
  readonly m_closeBtn: DisplayObject;
  readonly m_buyBtn: DisplayObject;
  readonly m_nameTF: TextField;
  readonly m_cashTF: TextField;
  readonly m_atkTF: TextField;
}

/**
 * Shows one item of a shop with its price. The window closes after the button is pressed, even if the player can't pay.
 */
export abstract class PurchaseWindow<Item extends Goods | Exchange> extends PopUp<PurchaseView, Item> {
  /** Called only if the player can pay for at least one piece. */
  protected abstract buy(item: Item): void;

  /** Returns why the player can't buy the item, or null. Too few coins are checked separately. */
  protected refusalReason(_item: Item): string | null {
    return null;
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addButton(this.view.m_buyBtn, () => {
      if (this.uiOpenData) this.tryToBuy(this.uiOpenData);
      this.close();
    });
  }

  protected override onShow(): void {
    super.onShow();
    const item = this.uiOpenData;
    if (!item) return;
    const { m_icon, m_nameTF, m_cashTF, m_atkTF, m_coinType, m_purse, m_owned } = this.view;
    m_icon.icon = pictureOf(item.icon);
    m_nameTF.text = item.Name;
    m_cashTF.text = `${item.CoinNum}`;
    m_atkTF.text = detailedEffectTextOf(item);
    m_coinType.selectedIndex = item.CoinType;
    showAffordability(m_purse, item.CoinNum, GameData.inst.getCash(item.CoinType));
    m_owned.selectedPage = isOwned(item) ? 'yes' : 'no';
  }

  private tryToBuy(item: Item): void {
    const refusalReason = this.refusalReason(item);
    if (refusalReason) Tips.showTips(refusalReason);
    else if (affordableCount(item) < 1) Tips.showTips('硬币不足！');
    else this.buy(item);
  }
}
