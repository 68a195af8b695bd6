/*
 * Draws nine equipment cells and a bag grid from the saved data and passes a clicked item to its
 * detail window. Construction sets up the renderer and click handlers; showing the window
 * subscribes to bag changes and draws once. Each redraw reads GameData afresh, so no copy of the
 * items is kept here.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BagXXWnd, ItemCellXX } from '../ui/GameZavIrov.gen.ts';
import { BagXXItemWnd, ItemPage, itemPageInBag } from './BagXXItemWnd.ts';
import { showItem } from './items.ts';

const COLUMN_COUNT = 4;
const ROW_HEIGHT_PX = 122;
/** With this many rows, there is no space left for the hint. */
const MIN_ROWS_WITHOUT_HINT = 4;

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
      // Slots past the last item give null, so a click on an empty one opens nothing.
      const item = bagItemAt(i);
      if (item) this.openItemWindow(item, itemPageInBag(item));
    };
    for (const [slot, cell] of this.equipmentCells) {
      this.addButton(cell, () => {
        // Looks the item up at click time, because the equipment can change after construction.
        const item = GameData.inst.getBodyProp(slot);
        if (item) this.openItemWindow(item, ItemPage.Worn);
      });
    }
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_BAG_CHANGED, this, this.refresh);
    this.refresh();
  }

  /** The worn ring decides how many slots the bag has. */
  private refresh(): void {
    const { m_list, m_hint } = this.view.m_bag;
    const slotCount = GameData.inst.getZavIrovBagSize();
    // Rounds up so that an incomplete last row keeps its height: 10 slots give 3 rows, 366 px,
    // with the hint; 13 give 4 rows, 488 px, without it.
    const rowCount = Math.ceil(slotCount / COLUMN_COUNT);
    m_list.height = rowCount * ROW_HEIGHT_PX;
    m_list.count = slotCount;
    m_hint.visible = rowCount < MIN_ROWS_WITHOUT_HINT;
    m_hint.text = this.hintTextFor(slotCount);
    for (const [slot, cell] of this.equipmentCells)
      showItem(cell, GameData.inst.getBodyProp(slot), { isWorn: true });
  }

  private hintTextFor(slotCount: number): string {
    // With 12 items and 8 slots, 4 are hidden. That message takes precedence over the battle
    // warning.
    const hiddenItemCount = GameData.inst.BagItemNum - slotCount;
    if (hiddenItemCount > 0) return `格子不够，还有${hiddenItemCount}件没显示\n腾出空格就能看到`;
    if (this.uiOpenData?.isGame) return '换装下一场生效；倒下会丢光背包';
    return '戒指越好，背包越大';
  }

  /** The cells for equipment, each with its slot number. */
  private get equipmentCells(): [number, ItemCellXX][] {
    const { m_eq1, m_eq2, m_eq3, m_eq4, m_eq5, m_eq6, m_eq7, m_eq8, m_eq9 } = this.view.m_bag;
    // Slots are numbered from 1, so the order of the cells decides which slot each one shows.
    return [m_eq1, m_eq2, m_eq3, m_eq4, m_eq5, m_eq6, m_eq7, m_eq8, m_eq9].map((cell, i) => [i + 1, cell]);
  }

  private openItemWindow(item: ZavIrovEquipment, page: ItemPage): void {
    const isGame = this.uiOpenData?.isGame === true;
    WindowMgr.Instance.openWindow(BagXXItemWnd, { item, type: page, isGame });
  }
}

const bagItemAt = (i: number): ZavIrovEquipment | null => GameData.inst.xBagItems()[i] ?? null;
