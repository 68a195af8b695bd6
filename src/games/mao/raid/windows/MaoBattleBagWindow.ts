import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { interfaceClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { getMaoGoodsRow, MaoGoodsType } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { packageLoad, showGoods } from '../../goods/goods.ts';
import { showEq } from '../../goods/showEq.ts';
import { showMainTrait } from '../../goods/traits.ts';
import { wornFor } from '../../goods/worn.ts';
import { BagGoodsItem, GameBagWnd } from '../../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../../windows.ts';
import { losesAccessories } from '../loot/take.ts';

/** How high a row is, and one that shows what can be done with it. */
const [CLOSED, OPEN] = [92, 170];

/** What cannot be worn. */
const LOOSE: readonly number[] = [MaoGoodsType.Goods_zd, MaoGoodsType.Goods_yp, MaoGoodsType.Goods_bm];
/** What `wearGameEq` leaves in the package. */
const LEFT_THERE: readonly number[] = [MaoGoodsType.Goods_qx, MaoGoodsType.Goods_pj];

/** The raid package during the raid: a press on something offers to put it on or to drop it. */
export class MaoBattleBagWindow extends MaoPopUp<GameBagWnd> {
  private opened: TypedStack | null = null;

  constructor() {
    super(GameBagWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(BagGoodsItem, (item, i) => this.renderBagItem(i, item));
  }

  protected override onShow(): void {
    super.onShow();
    this.opened = null;
    this.show();
  }

  private show(): void {
    const { goods } = GameData.inst.Package;
    if (this.opened && !goods.includes(this.opened)) this.opened = null;
    showEq(this.view);
    this.view.m_weight.text = packageLoad();
    const isGun = this.opened?.type === MaoGoodsType.Goods_qx;
    this.view.m_warns.selectedPage = isGun && losesAccessories() ? 'yes' : 'no';
    this.view.m_list.count = goods.length;
    this.view.m_empty.visible = goods.length === 0;
  }

  private renderBagItem(index: number, item: BagGoodsItem): void {
    const entry = GameData.inst.Package.goods[index];
    if (!entry) return;
    showGoods(item, getMaoGoodsRow(entry.type, entry.id));
    showMainTrait(item, entry.type, entry.id);
    item.m_num.text = `${entry.num}`;
    item.m_dqBtn.text = `丢弃×${entry.num}`;
    item.m_eqBtn.visible = !LOOSE.includes(entry.type);
    item.height = entry === this.opened ? OPEN : CLOSED;
    item.onClick = () => this.onItemClick(entry);
    item.m_dqBtn.onClick = () => this.onDqClick(entry);
    item.m_eqBtn.onClick = () => this.onEqclick(entry);
  }

  private onItemClick(entry: TypedStack): void {
    this.opened = entry;
    this.showSoon();
  }

  private onDqClick({ type, id, num }: TypedStack): void {
    GameData.inst.delPackage(type, id, num);
    this.showSoon();
  }

  /** Two fingers may have pressed for the same last piece. */
  private onEqclick({ type, id }: TypedStack): void {
    if (!GameData.inst.getPackage(type, id)) return;
    if (!canChange(type, id)) {
      CenterTips.showTips('换下来的太重，背包装不下！');
      return;
    }
    if (!GameData.inst.wearGameEq(type, id)) return;
    if (LEFT_THERE.includes(type)) GameData.inst.delPackage(type, id, 1);
    EventBus.Send(EventNames.MVC_Wear_EQ);
    this.showSoon();
  }

  /** Not while a press on one of the rows is still being told. */
  private showSoon(): void {
    interfaceClock.frameOnce(1, this, this.show);
  }
}

/** What is taken off has to fit into the package, or it would be lost. A gun always does. */
function canChange(type: MaoGoodsType, id: number): boolean {
  const worn = type === MaoGoodsType.Goods_qx ? null : wornFor(type);
  const { weightHas, weightMax } = GameData.inst.Package;
  return !worn || weightHas - (getMaoGoodsRow(type, id)?.Weight ?? 0) + worn.Weight < weightMax;
}
