/*
 * Lists all rows of the sword table next to the goods handling inherited from the base window. A
 * purchase takes the coins first and then adds the sword to the store, while a player who is short
 * of coins is sent to the coin window. Ownership and balance are read from the store whenever an
 * item is rendered, so no copy of them is kept here.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { WeaponEating } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { showPrice } from '#shell/controls/showPrice';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GrowthShopWnd } from '../shared/GrowthShopWnd.ts';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { pictureUrl } from '../shared/pictureUrl.ts';
import { ShopState } from '../shared/ShopState.ts';
import { EatingShopWnd as EatingShopView, ShopItem } from '../ui/ZovaraZuz.gen.ts';
import { DiscardWnd } from './DiscardWnd.ts';
import { EatingCoinWnd } from './EatingCoinWnd.ts';
import { pictureUrlOf, qualityPageOf } from './goods.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

/** Sells swords. The player can also discard goods from the bag here. */
export class EatingShopWnd extends GrowthShopWnd<EatingShopView> {
  private readonly weaponData = TableMgr.inst.weaponEating.getArr();

  constructor() {
    super(EatingShopView, ZovaraZuzData.inst, { pictureUrlOf, qualityPageOf }, { pausesGame: true });
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.view.m_listweapon.setRenderer(ShopItem, (item, index) =>
      this.renderWeapon(item, this.weaponData[index]!),
    );
    // Prices are rendered against the current balance, so a change of coins has to refresh the
    // list even if the goods stay the same.
    EventBus.On(EventNames.MVC_CASH_CHANGE, this.view, () => this.onUpdateGoods());
  }

  protected override onUpdateGoods(): void {
    super.onUpdateGoods();
    this.view.m_listweapon.count = this.weaponData.length;
  }

  protected override onClickItem(entry: BagEntry): void {
    WindowMgr.Instance.openWindow(DiscardWnd, { Data: entry });
  }

  /** The player can buy each sword only once. */
  private renderWeapon(item: ShopItem, row: WeaponEating): void {
    const isOwned = ZovaraZuzData.inst.owns(GoodsType.Weapon, row.ID);
    item.icon = pictureUrl(row.Res);
    item.text = row.Name;
    item.m_worth.selectedIndex = qualityPageOf({ id: row.ID, type: GoodsType.Weapon });
    item.m_about.text = isOwned ? '已拥有' : row.Info;
    showPrice(item, row.coinCount, ZovaraZuzData.inst.coin);
    item.m_active.selectedIndex = isOwned ? ShopState.Owned : ShopState.ForSale;
    // Set on every render, and to null for an owned sword, so that an item rendered earlier as for
    // sale doesn't keep its purchase handler.
    item.m_btn.onClick = isOwned ? null : () => this.onClickbuy(row);
  }

  private onClickbuy({ ID, coinCount }: WeaponEating): void {
    // The result of the payment decides: the sword is added only after the coins were taken.
    if (ZovaraZuzData.inst.useCoin(coinCount)) ZovaraZuzData.inst.addProp(ID, GoodsType.Weapon);
    else WindowMgr.Instance.openWindow(EatingCoinWnd, { level: 0 });
  }
}
