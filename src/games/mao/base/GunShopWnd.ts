import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { getMaoGoodsTable, MaoGoodsType } from '#savedata/parts/DavGoods';
import { PointingHand } from '#shell/effects/PointingHand';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { showGoods } from '../goods/goods.ts';
import { gunTypeNames, TOP_ORDINARY_QUALITY } from '../goods/guns.ts';
import { MaoBuyAmountWindow } from '../goods/MaoBuyAmountWindow.ts';
import { MaoCoinWindow } from '../goods/MaoCoinWindow.ts';
import { GunShopWnd as GunShopView, QualityBtn } from '../ui/DovaVev.gen.ts';
import type { Kind } from './kinds.ts';
import { accessoryKinds, armourKinds, gunKinds, setUpKinds, supplyKinds } from './kinds.ts';
import { addRoom, enterRoom } from './rooms.ts';
import { nextNeed } from './supplies.ts';
import { mainTrait, showTraits } from './traits.ts';

const BULLETS = supplyKinds.findIndex(({ type }) => type === MaoGoodsType.Goods_zd);
const [GUNS_PAGE, SUPPLIES_PAGE] = [0, 3] as const;

/** All that coins can buy. Whatever is bought goes to the warehouse. */
export class GunShopWnd extends BaseWindow<GunShopView> {
  private m_datas: readonly MaoGoods[] = [];
  private m_selectData: MaoGoods | null = null;
  private m_goodsType = MaoGoodsType.Goods_qx;

  constructor() {
    super(GunShopView);
    this.isFullWindow = true;
    this.covers = true;
  }

  /** For each page its tabs, with the kinds that they stand for. */
  private get pages() {
    const { m_wqList, m_fjList, m_pjList, m_xhList } = this.view;
    return [
      { tabs: m_wqList, kinds: gunKinds },
      { tabs: m_fjList, kinds: armourKinds },
      { tabs: m_pjList, kinds: accessoryKinds },
      { tabs: m_xhList, kinds: supplyKinds },
    ] as const;
  }

  protected override onConstruct(): void {
    const { view } = this;
    for (const button of [view.m_closeBtn, view.m_buyBtn, view.m_goEqBtn]) this.addButton(button);
    for (const { tabs, kinds } of this.pages) setUpKinds(tabs, kinds, (kind) => this.showKind(kind));
    view.m_menu1.onChange(this, this.onMenu1Changed);
    view.m_list.virtual = true;
    view.m_list.setRenderer(QualityBtn, (item, i) => this.onRenderList(item, this.m_datas[i]!));
    view.m_list.onClickRow = (_item, i) => this.itemOnclick(this.m_datas[i]!);
    view.m_hand.addScript(new PointingHand(() => this.nextForNewcomer()));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Buy_Goods, this, this.onBuyGoods);
    EventBus.On(EventNames.MVC_CASHMAO_CHANGE, this, this.showPrices);
    this.view.m_eq.stop();
    this.onMenu1Changed();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.offAllCaller(this);
  }

  /** Shows the first kind of the page. */
  private onMenu1Changed(): void {
    const { tabs, kinds } = this.pages[this.view.m_menu1.selectedIndex]!;
    tabs.selectedIndex = 0;
    this.showKind(kinds[0]!);
  }

  private showKind(kind: Kind): void {
    const { m_list } = this.view;
    this.m_goodsType = kind.type;
    this.m_datas = waresOf(kind);
    m_list.count = this.m_datas.length;
    m_list.scrollTo(0);
    m_list.selectedIndex = 0;
    this.itemOnclick(this.m_datas[0]!);
  }

  private onRenderList(item: QualityBtn, ware: MaoGoods): void {
    showGoods(item, ware, String(ware.Price));
    item.name = ware.Name;
    item.m_name.text = shortName(ware);
    item.m_about.text = mainTrait(this.m_goodsType, ware.ID);
    item.m_purse.selectedPage = canPay(ware) ? 'enough' : 'short';
  }

  private itemOnclick(ware: MaoGoods): void {
    const { m_goodsInfo, m_traits } = this.view;
    this.m_selectData = ware;
    showGoods(m_goodsInfo, ware);
    m_goodsInfo.m_info.text = ware.info;
    m_goodsInfo.m_weight.text = String(ware.Weight);
    showTraits(m_traits, this.m_goodsType, ware.ID);
    this.view.m_buyBtn.text = String(ware.Price);
  }

  private showPrices(): void {
    this.view.m_list.count = this.m_datas.length;
  }

  private onBuyGoods(): void {
    if (this.m_selectData) this.itemOnclick(this.m_selectData);
    this.view.m_eq.play({ times: -1 });
  }

  protected override onClickButton(button: DisplayObject): void {
    const { view } = this;
    if (button === view.m_buyBtn) this.buy();
    else this.close();
    if (button === view.m_goEqBtn) enterRoom('warehouse');
  }

  private buy(): void {
    const ware = this.m_selectData;
    if (!ware) return;
    if (canPay(ware)) {
      WindowMgr.Instance.openWindow(MaoBuyAmountWindow, { type: this.m_goodsType, data: ware });
      return;
    }
    WindowMgr.Instance.openWindow(MaoCoinWindow);
    CenterTips.showTips('货币不足！');
  }

  /** Leads whoever cannot fight yet to a gun or to bullets, and on to the warehouse. */
  private nextForNewcomer(): DisplayObject | null {
    const { view } = this;
    switch (nextNeed()) {
      case 'gun':
        return view.m_menu1.selectedIndex === GUNS_PAGE ? view.m_buyBtn : view.m_guns;
      case 'bullets':
        if (view.m_menu1.selectedIndex !== SUPPLIES_PAGE) return view.m_supplies;
        return this.m_goodsType === MaoGoodsType.Goods_zd ? view.m_buyBtn : view.m_xhList.rowAt(BULLETS);
      case 'wear':
      case 'pack':
        return view.m_goEqBtn;
      default:
        return null;
    }
  }
}

addRoom('shop', GunShopWnd);

/** The tab tells already what kind of gun it is. */
const shortName = ({ Name }: MaoGoods) => gunTypeNames.reduce((name, kind) => name.replace(kind, ''), Name);

const canPay = ({ Price }: MaoGoods) => Price <= GameData.inst.CoinMao;

/** What the shop has of a kind. Its guns and armour are ordinary ones. */
function waresOf({ type, subtype }: Kind): readonly MaoGoods[] {
  if (type === MaoGoodsType.Goods_pj)
    return TableMgr.inst.sys_Accessory.getArr().filter(({ AccessoryType }) => AccessoryType === subtype);
  const isOrdinary = ({ Quality }: MaoGoods) => Quality <= TOP_ORDINARY_QUALITY;
  if (type === MaoGoodsType.Goods_qx)
    return TableMgr.inst.sys_MaoGun.getArr().filter((gun) => gun.GunType === subtype && isOrdinary(gun));
  const all = getMaoGoodsTable(type)?.getArr() ?? [];
  return type === MaoGoodsType.Goods_yp || type === MaoGoodsType.Goods_zd ? all : all.filter(isOrdinary);
}
