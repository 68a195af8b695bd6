import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGoods } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { showAffordability } from '#shell/controls/showAffordability';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Category } from '../goods/collection/categories.ts';
import { rowsOf } from '../goods/collection/categories.ts';
import { showGoods } from '../goods/goods.ts';
import { shortName, TOP_ORDINARY_QUALITY } from '../goods/guns.ts';
import { MaoBuyAmountWindow } from '../goods/MaoBuyAmountWindow.ts';
import { MaoCoinWindow } from '../goods/MaoCoinWindow.ts';
import { mainTrait, showTraits } from '../goods/traits.ts';
import { GunShopWnd as GunShopView, QualityBtn } from '../ui/DovaVev.gen.ts';
import { MaoScreen } from '../windows.ts';
import { chooseFirstKind, setUpKinds } from './kinds.ts';
import { firstGun, harmFor, nextNeed } from './nextStep.ts';
import { addRoom, enterRoom } from './rooms.ts';

/** All that coins can buy. Whatever is bought goes to the warehouse. */
export class GunShopWnd extends MaoScreen<GunShopView> {
  private m_datas: readonly MaoGoods[] = [];
  private m_selectData: MaoGoods | null = null;
  private m_goodsType = MaoGoodsType.Goods_qx;

  constructor() {
    super(GunShopView);
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.setCloseButton(view.m_closeBtn);
    this.addButton(view.m_buyBtn, () => this.buy());
    this.addButton(view.m_goEqBtn, () => {
      this.close();
      enterRoom('warehouse');
    });
    setUpKinds(view, (kind) => this.showKind(kind));
    view.m_menu1.onChange(this, this.onMenu1Changed);
    view.m_list.virtual = true;
    view.m_list.setRenderer(QualityBtn, (item, i) => this.onRenderList(item, this.m_datas[i]!));
    view.m_list.onClickRow = (_item, i) => this.itemOnclick(this.m_datas[i]!);
    view.m_hand.addScript(new PointingHand(() => this.nextForNewcomer()));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Buy_Goods, this, this.onBuyGoods);
    EventBus.On(EventNames.MVC_CASHMAO_CHANGE, this, this.showAll);
    this.view.m_eq.stop();
    this.onMenu1Changed();
  }

  /** Shows the first kind of the page. */
  private onMenu1Changed(): void {
    const kind = chooseFirstKind(this.view);
    if (kind) this.showKind(kind);
  }

  private showKind(kind: Category): void {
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
    showAffordability(item.m_purse, ware.Price, GameData.inst.CoinMao);
  }

  private itemOnclick(ware: MaoGoods): void {
    const { m_goodsInfo, m_traits } = this.view;
    this.m_selectData = ware;
    showGoods(m_goodsInfo, ware);
    m_goodsInfo.m_info.text = ware.info;
    m_goodsInfo.m_weight.text = String(ware.Weight);
    showTraits(m_traits, this.m_goodsType, ware.ID);
    this.view.m_buyBtn.text = String(ware.Price);
    showAffordability(this.view.m_purse, ware.Price, GameData.inst.CoinMao);
  }

  /** What can be paid, and how much of it is there. */
  private showAll(): void {
    this.view.m_list.count = this.m_datas.length;
    if (this.m_selectData) this.itemOnclick(this.m_selectData);
  }

  private onBuyGoods(): void {
    this.showAll();
    this.view.m_eq.play({ times: -1 });
  }

  private buy(): void {
    const ware = this.m_selectData;
    if (!ware) return;
    if (canPay(ware)) {
      WindowMgr.Instance.openWindow(MaoBuyAmountWindow, { type: this.m_goodsType, data: ware });
      return;
    }
    WindowMgr.Instance.openWindow(MaoCoinWindow);
    CenterTips.showTips('金币不足！');
  }

  /** Leads whoever cannot fight yet to a gun or to bullets that he can pay, and on to the warehouse. */
  private nextForNewcomer(): DisplayObject | null {
    const { view } = this;
    switch (nextNeed()) {
      case 'gun':
        return view.m_menu1.selectedPage === 'guns' ? this.wayToGun() : view.m_guns;
      case 'bullets':
        if (view.m_menu1.selectedPage !== 'supplies') return view.m_supplies;
        return this.m_goodsType === MaoGoodsType.Goods_zd
          ? view.m_buyBtn
          : (view.m_xhList.rows.at(-1) ?? null);
      case 'wear':
      case 'pack':
      case 'coins':
        return view.m_goEqBtn;
      default:
        return null;
    }
  }

  /** Whoever has chosen another one that does as much for him may buy that. */
  private wayToGun(): DisplayObject | null {
    const { m_buyBtn, m_wqList, m_list } = this.view;
    const first = firstGun();
    const chosen = TableMgr.inst.sys_MaoGun.getData(this.m_selectData?.ID ?? 0);
    if (!first || (chosen && canPay(chosen) && harmFor(chosen) >= harmFor(first))) return m_buyBtn;
    return m_list.rowAt(this.m_datas.indexOf(first)) ?? m_wqList.rowAt(first.GunType);
  }
}

addRoom('shop', GunShopWnd);

const canPay = ({ Price }: MaoGoods) => Price <= GameData.inst.CoinMao;

/** What only bosses and the best crates have in better grades than the shop. */
const GRADED: readonly MaoGoodsType[] = [
  MaoGoodsType.Goods_qx,
  MaoGoodsType.Goods_tk,
  MaoGoodsType.Goods_yf,
  MaoGoodsType.Goods_bb,
];

const waresOf = (kind: Category): readonly MaoGoods[] =>
  rowsOf(kind).filter(({ Quality }) => !GRADED.includes(kind.type) || Quality <= TOP_ORDINARY_QUALITY);
