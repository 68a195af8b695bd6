import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { PointingHand } from '#shell/effects/PointingHand';
import { GameScreen } from '#shell/window/GameScreen';
import { effectLinesOf, getWpListByType, parseNumbers, pictureUrl, showStackFromTable } from '../goods.ts';
import { UwGoodsType } from '../kinds.ts';
import { canAfford, nextUpgrade } from '../nextStep.ts';
import { ShopItem, ShopWnd } from '../ui/GameDarevoriReziv.gen.ts';

/** A shop for weapons and armour. Items cost coins or materials that bosses drop. */
export class UwShopWnd extends GameScreen<ShopWnd> {
  private m_shopItemList: readonly UiWorldWp[] = [];

  constructor() {
    super(ShopWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list, m_hand } = this.view;
    const { m_jzBtn: meleeTab, m_ycBtn: rangedTab, m_cdBtn: armourTab } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(meleeTab, () => this.showItemsOfType(UwGoodsType.JZ));
    this.addButton(rangedTab, () => this.showItemsOfType(UwGoodsType.YC));
    this.addButton(armourTab, () => this.showItemsOfType(UwGoodsType.CD));
    m_list.setRenderer(ShopItem, (row, index) => this.onItemRender(index, row));
    m_hand.addScript(new PointingHand(() => this.findHintTarget()));
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_type.selectedPage = 'greeting';
    this.view.m_shopType.selectedPage = 'none';
    EventBus.On(EventNames.MVC_UIWORD_COIN_CHANGE, this, this.refreshItemList);
  }

  /** Lists the items of a type. The list starts at the recommended item, or at the top if that is in another tab. */
  private showItemsOfType(type: UwGoodsType): void {
    this.view.m_type.selectedPage = 'goods';
    this.m_shopItemList = getWpListByType(type);
    this.refreshItemList();
    const upgrade = nextUpgrade();
    const recommendedIndex = upgrade ? this.m_shopItemList.indexOf(upgrade.goods) : 0;
    this.view.m_list.scrollTo(Math.max(0, recommendedIndex));
  }

  private refreshItemList(): void {
    this.view.m_list.count = this.m_shopItemList.length;
  }

  private onItemRender(index: number, row: ShopItem): void {
    const goods = this.m_shopItemList[index];
    if (!goods) return;
    row.name = goods.Name;
    row.m_nameTF.text = goods.Name;
    row.m_about.text = effectLinesOf(goods).join(' ');
    row.m_pic.icon = pictureUrl(goods.Res);
    showPrice(row, goods);
    showBuyButton(row, goods);
    row.m_dhBtn.onClick = () => this.onBuy(goods);
  }

  // ---- Buying

  private onBuy(goods: UiWorldWp): void {
    if (!canAfford(goods)) {
      const lacksCoins = GameData.inst.UIWordCoin < goods.Coin;
      Tips.showTips(lacksCoins ? '金锭不足' : '材料不足，打倒首领能得到');
      return;
    }
    if (isDoublePress(goods)) return;
    this.payFor(goods);
    this.receiveGoods(goods);
  }

  /** Items that cost materials cost no coins. */
  private payFor({ Coin, Exchange }: UiWorldWp): void {
    const { inst } = GameData;
    if (!Exchange) inst.UIWordCoin -= Coin;
    else for (const [id = 0, count = 0] of Exchange.map(parseNumbers)) inst.removeUIWordBag(id, count);
  }

  private receiveGoods(goods: UiWorldWp): void {
    GameData.inst.addUIWordBag(goods.ID, 1);
    EventBus.Send(EventNames.MVC_UIWORD_BAG_CHANGE);
    SoundMgr.instance.playSound('DarevoriReziv/buy');
    Tips.showTips(`得到${goods.Name}，在背包里点它换上`);
    this.refreshItemList();
  }

  // ---- Hints

  /** The hand points at the tab of the recommended item, then at its button. */
  private findHintTarget(): DisplayObject | null {
    const upgrade = nextUpgrade();
    if (!upgrade) return null;
    // The player already owns a better item, so they should leave the shop and equip it.
    if (upgrade.action === 'wear') return this.view.m_closeBtn;
    return this.findBuyButton(upgrade.goods) ?? this.tabForItem(upgrade.goods);
  }

  /** Returns null if the item isn't in the list on the screen. */
  private findBuyButton(goods: UiWorldWp): DisplayObject | null {
    const { m_list, m_type } = this.view;
    const isListVisible = m_type.selectedPage === 'goods';
    const row = isListVisible ? m_list.rowAt(this.m_shopItemList.indexOf(goods)) : null;
    return row instanceof ShopItem ? row.m_dhBtn : null;
  }

  private tabForItem({ Type }: UiWorldWp): DisplayObject {
    const { m_jzBtn: meleeTab, m_ycBtn: rangedTab, m_cdBtn: armourTab } = this.view;
    if (Type === UwGoodsType.JZ) return meleeTab;
    return Type === UwGoodsType.YC ? rangedTab : armourTab;
  }
}

/** An item costs coins or up to two materials. */
function showPrice({ m_coin, m_dh0, m_dh1 }: ShopItem, { Coin, Exchange }: UiWorldWp): void {
  m_coin.icon = pictureUrl('coin');
  m_coin.text = `×${Coin}`;
  m_coin.visible = Coin > 0 || !Exchange;
  showStackFromTable(m_dh0, Exchange?.[0], '×');
  showStackFromTable(m_dh1, Exchange?.[1], '×');
}

/** On the page "short", the button is grey but still works: players can buy owned items again. */
function showBuyButton({ m_has, m_purse, m_dhBtn }: ShopItem, goods: UiWorldWp): void {
  const isOwned = GameData.inst.bagHasNum(goods.ID) > 0;
  m_has.selectedPage = isOwned ? 'yes' : 'no';
  m_purse.selectedPage = !isOwned && canAfford(goods) ? 'enough' : 'short';
  m_dhBtn.text = buyButtonText(goods, isOwned);
}

function buyButtonText({ Exchange }: UiWorldWp, isOwned: boolean): string {
  if (isOwned) return '再来一件';
  return Exchange ? '兑换' : '购买';
}
