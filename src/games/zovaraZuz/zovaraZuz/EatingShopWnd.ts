import { EventBus } from '#core/EventBus';
import type { WeaponEating } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { showBag } from '../shared/BagPanel.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { ShopState } from '../shared/ShopState.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import { EatingShopWnd as EatingShopView, ShopItem } from '../ui/ZovaraZuz.gen.ts';
import { DiscardWnd } from './DiscardWnd.ts';
import { EatingCoinWnd } from './EatingCoinWnd.ts';
import { pictureNamed, pictureOf } from './goods.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

/** Sells swords; what lies in the bag can be thrown away from here. */
export class EatingShopWnd extends BaseWindow<EatingShopView> {
  private readonly weaponData = TableMgr.inst.weaponEating.getArr();

  constructor() {
    super(EatingShopView);
    this.isFullWindow = true;
    this.covers = true;
    this.closeDispose = true;
  }

  protected override onConstruct(): void {
    const { m_list, m_listweapon, m_pauseBtn } = this.view;
    EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, this.view, () => this.onUpdateGoods());
    m_listweapon.setRenderer(ShopItem, (item, index) => this.renderWeapon(item, this.weaponData[index]!));
    m_list.onClickRow = (_row, index) => {
      const entry = ZovaraZuzData.inst.equipment[index];
      if (entry) WindowMgr.Instance.openWindow(DiscardWnd, { Data: entry });
    };
    this.addButton(m_pauseBtn);
  }

  protected override onShow(): void {
    super.onShow();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
    this.onUpdateGoods();
  }

  protected override onClickButton(_button: DisplayObject): void {
    this.close();
  }

  private onUpdateGoods(): void {
    this.view.m_listweapon.count = this.weaponData.length;
    showBag(this.view.m_list, ZovaraZuzData.inst, pictureOf);
  }

  private renderWeapon(item: ShopItem, row: WeaponEating): void {
    const isOwned = ZovaraZuzData.inst.owns(GoodsType.Weapon, row.ID);
    item.icon = pictureNamed(row.Res);
    item.text = isOwned ? '已拥有' : `${row.Info}\n价格${Utils.FormatCoin(row.coinCount)}`;
    item.m_active.selectedIndex = isOwned ? ShopState.Owned : ShopState.ForSale;
    item.m_btn.onClick = isOwned ? null : () => this.onClickbuy(row);
  }

  private onClickbuy({ ID, coinCount }: WeaponEating): void {
    if (ZovaraZuzData.inst.useCoin(coinCount)) ZovaraZuzData.inst.addProp(ID, GoodsType.Weapon);
    else WindowMgr.Instance.openWindow(EatingCoinWnd, { level: 0 });
  }
}
