import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGoods, MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { showAffordability } from '#shell/controls/showAffordability';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Category } from '../goods/collection/categories.ts';
import { goodsInCategory } from '../goods/collection/categories.ts';
import { GoodsType } from '../goods/GoodsType.ts';
import { isEquipment, showGoodsItem } from '../goods/goods.ts';
import { nameWithoutGunType, TOP_ORDINARY_QUALITY } from '../goods/guns.ts';
import { MaoBuyAmountWindow } from '../goods/MaoBuyAmountWindow.ts';
import { MaoCoinWindow } from '../goods/MaoCoinWindow.ts';
import { mainStatText, showStats } from '../goods/stats.ts';
import { GunShopWnd as GunShopView, QualityBtn } from '../ui/DovaVev.gen.ts';
import { MaoScreen } from '../windows.ts';
import { registerBaseWindow, switchBaseWindow } from './baseWindows.ts';
import { selectFirstCategory, setUpCategoryTabs } from './categoryTabs.ts';
import { maxRaidDamageOf, nextFightRequirement, recommendedFirstGun } from './nextStep.ts';

/** The shop for weapons, armour, accessories, drugs and bullets. Everything that is bought goes to the warehouse. */
export class GunShopWnd extends MaoScreen<GunShopView> {
  /** The goods in the list. */
  private m_datas: readonly MaoGoods[] = [];
  /** The selected item of the list. */
  private m_selectData: MaoGoods | null = null;
  /** Type of the goods in the list. */
  private m_goodsType: MaoGoodsType = GoodsType.Weapon;

  constructor() {
    super(GunShopView);
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.setCloseButton(view.m_closeBtn);
    this.addButton(view.m_buyBtn, () => this.openBuyWindow());
    this.addButton(view.m_goEqBtn, () => switchBaseWindow(this, 'warehouse'));
    this.initGoodsList();
    view.m_hand.addScript(new PointingHand(() => this.pointingHandTarget()));
  }

  /** The player selects a page, then a category of this page, and then goods in the list. */
  private initGoodsList(): void {
    const { view } = this;
    view.m_menu1.onChange(this, this.onMenu1Changed);
    setUpCategoryTabs(view, (category) => this.showCategory(category));
    // There are hundreds of guns, so only the visible rows are created.
    view.m_list.virtual = true;
    view.m_list.setRenderer(QualityBtn, (item, i) => this.onRenderList(item, this.m_datas[i]!));
    view.m_list.onClickRow = (_item, i) => this.itemOnclick(this.m_datas[i]!);
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Buy_Goods, this, this.onBuyGoods);
    EventBus.On(EventNames.MVC_CASHMAO_CHANGE, this, this.updatePrices);
    this.view.m_eq.stop();
    this.onMenu1Changed();
  }

  /** Shows the first category of the page. */
  private onMenu1Changed(): void {
    const category = selectFirstCategory(this.view);
    if (category) this.showCategory(category);
  }

  /** Lists the goods of a category, and selects the first one. */
  private showCategory(category: Category): void {
    const { m_list } = this.view;
    this.m_goodsType = category.type;
    this.m_datas = shopGoodsInCategory(category);
    m_list.count = this.m_datas.length;
    m_list.scrollTo(0);
    m_list.selectedIndex = 0;
    this.itemOnclick(this.m_datas[0]!);
  }

  private onRenderList(item: QualityBtn, goods: MaoGoods): void {
    showGoodsItem(item, goods, String(goods.Price));
    item.name = goods.Name;
    item.m_name.text = nameWithoutGunType(goods);
    item.m_about.text = mainStatText(this.m_goodsType, goods.ID);
    showAffordability(item.m_purse, goods.Price, GameData.inst.CoinMao);
  }

  /** Selects an item and shows its details. */
  private itemOnclick(goods: MaoGoods): void {
    const { m_goodsInfo, m_traits: statList, m_buyBtn, m_purse } = this.view;
    this.m_selectData = goods;
    showGoodsItem(m_goodsInfo, goods);
    m_goodsInfo.m_info.text = goods.info;
    m_goodsInfo.m_weight.text = String(goods.Weight);
    showStats(statList, this.m_goodsType, goods.ID);
    m_buyBtn.text = String(goods.Price);
    showAffordability(m_purse, goods.Price, GameData.inst.CoinMao);
  }

  /** Updates the prices and the selected item when the number of coins has changed. */
  private updatePrices(): void {
    this.view.m_list.count = this.m_datas.length;
    if (this.m_selectData) this.itemOnclick(this.m_selectData);
  }

  /** The button to the warehouse pulses, because the new goods are there. */
  private onBuyGoods(): void {
    this.updatePrices();
    this.view.m_eq.play({ times: -1 });
  }

  /** Asks how many pieces to buy. If the player can't afford any, offers coins for a video. */
  private openBuyWindow(): void {
    const goods = this.m_selectData;
    if (!goods) return;
    if (canAfford(goods)) {
      WindowMgr.Instance.openWindow(MaoBuyAmountWindow, { type: this.m_goodsType, data: goods });
    } else {
      WindowMgr.Instance.openWindow(MaoCoinWindow);
      CenterTips.showTips('金币不足！');
    }
  }

  /** Until the cat is ready to fight, the hand points to an affordable gun, then to bullets, then to the warehouse. */
  private pointingHandTarget(): DisplayObject | null {
    switch (nextFightRequirement()) {
      case 'gun':
        return this.nextControlToBuyGun();
      case 'bullets':
        return this.nextControlToBuyBullets();
      // The player equips guns, packs bullets and sells loot in the warehouse.
      case 'wear':
      case 'pack':
      case 'coins':
        return this.view.m_goEqBtn;
      default:
        return null;
    }
  }

  /** Leads to the recommended gun step by step: the page with guns, its type, the gun itself, the button to buy. */
  private nextControlToBuyGun(): DisplayObject | null {
    const { m_menu1, m_guns: gunsTab, m_buyBtn, m_wqList: gunTypeTabs, m_list } = this.view;
    if (m_menu1.selectedPage !== 'guns') return gunsTab;
    const gun = recommendedFirstGun();
    if (!gun || this.isSelectedGunAsGoodAs(gun)) return m_buyBtn;
    // The gun has no row if the list shows another type or has scrolled past it.
    const rowOfGun = m_list.rowAt(this.m_datas.indexOf(gun));
    return rowOfGun ?? gunTypeTabs.rowAt(gun.GunType);
  }

  private isSelectedGunAsGoodAs(otherGun: MaoGun): boolean {
    const selectedGun = TableMgr.inst.sys_MaoGun.getData(this.m_selectData?.ID ?? 0);
    if (!selectedGun || !canAfford(selectedGun)) return false;
    return maxRaidDamageOf(selectedGun) >= maxRaidDamageOf(otherGun);
  }

  /** The way to the bullets, then the button to buy. */
  private nextControlToBuyBullets(): DisplayObject | null {
    const { m_menu1, m_supplies: suppliesTab, m_buyBtn, m_xhList: supplyTypeTabs } = this.view;
    if (m_menu1.selectedPage !== 'supplies') return suppliesTab;
    if (this.m_goodsType === GoodsType.Bullet) return m_buyBtn;
    const bulletsTab = supplyTypeTabs.rows.at(-1);
    return bulletsTab ?? null;
  }
}

registerBaseWindow('shop', GunShopWnd);

const canAfford = ({ Price }: MaoGoods) => Price <= GameData.inst.CoinMao;

/** The shop doesn't sell equipment of the highest quality. */
const shopGoodsInCategory = (category: Category): readonly MaoGoods[] =>
  goodsInCategory(category).filter(
    ({ Quality }) => !isEquipment(category.type) || Quality <= TOP_ORDINARY_QUALITY,
  );
