/*
 * Shows the raid package as a list, with its weight and a button that empties it into the
 * warehouse. The rows keep no copy of the goods: the renderer and the click handler look up the
 * package in the save data by row index, so the row count must follow each change. That happens
 * through `MVC_BAG_IN_CK`, which both this window's button and the detail window send after a
 * move.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { getMaoGoodsRow } from '#savedata/parts/DavGoods';
import { WindowMgr } from '#shell/window/WindowMgr';
import { PackageWnd, ZbCkItem } from '../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../windows.ts';
import { BagItemWnd } from './BagItemWnd.ts';
import { formatPackageWeight, showGoodsItem } from './goods.ts';
import { showComparison } from './stats.ts';

/** The raid package: what the cat takes along into the next raid. */
export class MaoBagWindow extends MaoPopUp<PackageWnd> {
  constructor() {
    super(PackageWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_allInCkBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_allInCkBtn, movePackageToWarehouse);
    m_list.setRenderer(ZbCkItem, (item, i) => {
      const { type, id, num } = GameData.inst.Package.goods[i]!;
      showGoodsItem(item, getMaoGoodsRow(type, id), String(num));
      showComparison(item, type, id);
    });
    m_list.onClickRow = (_item, i) => this.openDetails(i);
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_BAG_IN_CK, this, this.showPackage);
    // This event refreshes only the weight; the rows wait for `MVC_BAG_IN_CK`.
    EventBus.On(EventNames.MVC_DEL_PACKAGE, this, this.showWeight);
    this.showPackage();
  }

  private showPackage(): void {
    const { length } = GameData.inst.Package.goods;
    this.view.m_list.count = length;
    // An empty package shows the hint and disables the button, as there is nothing to move.
    this.view.m_empty.visible = length === 0;
    this.view.m_allInCkBtn.enabled = length > 0;
    this.showWeight();
  }

  private showWeight(): void {
    this.view.m_weight.text = formatPackageWeight();
  }

  private openDetails(i: number): void {
    const goods = GameData.inst.Package.goods[i]!;
    const data = getMaoGoodsRow(goods.type, goods.id);
    // Goods without a table row open nothing, because the detail window relies on having one.
    if (data) WindowMgr.Instance.openWindow(BagItemWnd, { data, goods });
  }
}

/** Moves everything into the warehouse. */
function movePackageToWarehouse(): void {
  const game = GameData.inst;
  // Copies each stack before the package is cleared, as the loop reads from that same package. The
  // event follows once both steps are done.
  for (const { type, id, num } of game.Package.goods) game.addWarehouse(type, id, num);
  game.clearPackage();
  EventBus.Send(EventNames.MVC_BAG_IN_CK);
}
