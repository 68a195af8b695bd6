import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BagXXWnd, ItemCellXX } from '../ui/GameZavIrov.gen.ts';
import { BagXXItemWnd, ItemPage, itemPageInBag } from './BagXXItemWnd.ts';
import { showItem } from './items.ts';

const COLUMNS = 4;
const ROW_HEIGHT_PX = 122;
/** With this many rows, there is no space left for the hint. */
const MAX_ROWS = 4;

/** Shows the player's equipment and bag. A battle continues behind this window. */
export class ZavIrovBagWindow extends PopUp<BagXXWnd, { readonly isGame: boolean }> {
  constructor() {
    super(BagXXWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_bag, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    m_bag.m_list.setRenderer(ItemCellXX, (cell, i) => showItem(cell, bagItemAt(i)));
    m_bag.m_list.onClickRow = (_cell, i) => {
      const item = bagItemAt(i);
      if (item) this.open(item, itemPageInBag(item));
    };
    for (const [slot, cell] of this.equipmentCells) {
      this.addButton(cell, () => {
        const item = GameData.inst.getBodyProp(slot);
        if (item) this.open(item, ItemPage.Worn);
      });
    }
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_BAG_CHANGED, this, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { m_list, m_hint } = this.view.m_bag;
    const slotCount = GameData.inst.getZavIrovBagSize();
    const rowCount = Math.ceil(slotCount / COLUMNS);
    m_list.height = rowCount * ROW_HEIGHT_PX;
    m_list.count = slotCount;
    const hiddenItemCount = GameData.inst.BagItemNum - slotCount;
    m_hint.visible = rowCount < MAX_ROWS;
    const hint = this.uiOpenData?.isGame ? '换装下一场生效；倒下会丢光背包' : '戒指越好，背包越大';
    m_hint.text = hiddenItemCount > 0 ? `格子不够，还有${hiddenItemCount}件没显示\n腾出空格就能看到` : hint;
    for (const [slot, cell] of this.equipmentCells) showItem(cell, GameData.inst.getBodyProp(slot), true);
  }

  /** The cells for equipment, each with its slot number. */
  private get equipmentCells(): [number, ItemCellXX][] {
    const { m_eq1, m_eq2, m_eq3, m_eq4, m_eq5, m_eq6, m_eq7, m_eq8, m_eq9 } = this.view.m_bag;
    return [m_eq1, m_eq2, m_eq3, m_eq4, m_eq5, m_eq6, m_eq7, m_eq8, m_eq9].map((cell, i) => [i + 1, cell]);
  }

  private open(item: ZavIrovEquipment, type: ItemPage): void {
    WindowMgr.Instance.openWindow(BagXXItemWnd, { item, type, isGame: this.uiOpenData?.isGame === true });
  }
}

const bagItemAt = (i: number): ZavIrovEquipment | null => GameData.inst.xBagItems()[i] ?? null;
