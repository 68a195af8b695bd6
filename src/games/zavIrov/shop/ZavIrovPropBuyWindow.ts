/*
 * Presents one table row, passed in as open data, and sells it. Construction fills in what stays
 * fixed for the row, while the purse display follows the coin balance through an event. A purchase
 * passes the bag check and then the payment before the item is created and the bag change is
 * announced.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { XianProp } from '#core/rows/zavIrov';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { showAffordability } from '#shell/controls/showAffordability';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { addsAttributes, buyZavIrovEquipment, isBagFull, pictureUrlOf } from '../items/items.ts';
import { potionEffectTexts, showStatTexts } from '../items/statTexts.ts';
import { PropBuyXXWnd } from '../ui/GameZavIrov.gen.ts';
import { VideoCoinWnd } from './VideoCoinWnd.ts';

/** Shows an item of the shop with a button to buy it. */
export class ZavIrovPropBuyWindow extends PopUp<PropBuyXXWnd, XianProp> {
  constructor() {
    super(PropBuyXXWnd);
  }

  protected override onConstruct(): void {
    const { view, uiOpenData: row } = this;
    this.setCloseButton(view.m_closeBtn);
    // Without a row, only the close button works.
    if (!row) return;
    this.addButton(view.m_buyBtn, () => this.buyItem(row));
    view.m_icon.icon = pictureUrlOf(row);
    view.m_nameTF.text = row.Name;
    view.m_priceTF.text = `${row.Price}`;
    view.m_quality.selectedIndex = row.Quality;
    showStatTexts(view, statTextsOf(row));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.onCoinChange);
    this.onCoinChange();
  }

  private onCoinChange(): void {
    const price = this.uiOpenData?.Price ?? 0;
    showAffordability(this.view.m_purse, price, GameData.inst.xCoin);
  }

  private buyItem(row: XianProp): void {
    // Checked before paying, so a full bag costs the player nothing.
    if (isBagFull()) {
      Tips.showTips('背包满了，先卖掉或穿上一些');
      return;
    }
    const hasPaid = GameData.inst.useXCoin(row.Price);
    if (!hasPaid) {
      WindowMgr.Instance.openWindow(VideoCoinWnd);
      Tips.showTips('灵币不够');
      return;
    }
    // The random attributes are rolled only now, which is why the window can show just their
    // ranges.
    buyZavIrovEquipment(row);
    // The bag window and the shop list redraw on this event.
    EventBus.Send(EventNames.MVC_BAG_CHANGED);
    this.close();
    Tips.showTips('购买成功！');
  }
}

/** Describes the effect of a potion, or the ranges of the random attributes of equipment. */
function statTextsOf(row: XianProp): string[] {
  // Must come first: potions add no attributes in the sense of the next check, so they would end
  // up without text.
  if (row.place === ZavIrovPlace.YS) return potionEffectTexts(row);
  if (!addsAttributes(row)) return [];
  const ranges = [
    { label: '生命：', min: row.HpDown, max: row.HpUp },
    { label: '攻击：', min: row.AtkDown, max: row.AtkUp },
    { label: '法力：', min: row.ManaDown, max: row.ManaUp },
    { label: '防御：', min: row.DefDown, max: row.DefUp },
  ];
  // Skips attributes whose limit is zero or missing, as the roll does. Limits 10 and 20 for attack
  // give "攻击：10-20". Only the first two texts are shown, so the order above decides which ones
  // appear.
  return ranges.filter(({ min, max }) => min && max).map(({ label, min, max }) => `${label}${min}-${max}`);
}
