import type { Exchange } from '#core/rows/zezOzovud';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { showAffordability } from '#shell/controls/showAffordability';
import { PopUp } from '#shell/window/PopUp';
import type { Component, Controller, TextField } from '#toolkit';
import type { Goods } from '../goods.ts';
import { affordable, isOwned, pictureOf, wholeEffectOf } from '../goods.ts';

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

/** One of a shop's goods and its price. It closes when the player has tried to pay, whether he could or not. */
export abstract class PurchaseWindow<Ware extends Goods | Exchange> extends PopUp<PurchaseView, Ware> {
  /** There is enough for one piece. */
  protected abstract buy(ware: Ware): void;

  /** Why the player can't have more of it, however rich he is. */
  protected refusal(_ware: Ware): string | null {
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
    const ware = this.uiOpenData;
    if (!ware) return;
    const { m_icon, m_nameTF, m_cashTF, m_atkTF, m_coinType, m_purse, m_owned } = this.view;
    m_icon.icon = pictureOf(ware.icon);
    m_nameTF.text = ware.Name;
    m_cashTF.text = `${ware.CoinNum}`;
    m_atkTF.text = wholeEffectOf(ware);
    m_coinType.selectedIndex = ware.CoinType;
    showAffordability(m_purse, ware.CoinNum, GameData.inst.getCash(ware.CoinType));
    m_owned.selectedPage = isOwned(ware) ? 'yes' : 'no';
  }

  private tryToBuy(ware: Ware): void {
    const refusal = this.refusal(ware) ?? (affordable(ware) < 1 ? '硬币不足！' : null);
    if (refusal) Tips.showTips(refusal);
    else this.buy(ware);
  }
}
