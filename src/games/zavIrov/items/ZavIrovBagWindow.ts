import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BagXXWnd, ItemCellXX } from '../ui/GameZavIrov.gen.ts';
import { BagXXItemWnd, ItemPage, pageInBag } from './BagXXItemWnd.ts';
import { showItem } from './items.ts';

const COLUMNS = 4;
const LINE_PX = 122;
/** With the largest ring there is no room left for words. */
const MOST_LINES = 4;

/** What the player wears, and what he carries. A battle beneath it goes on. */
export class ZavIrovBagWindow extends PopUp<BagXXWnd, { readonly isGame: boolean }> {
  constructor() {
    super(BagXXWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_bag, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    m_bag.m_list.setRenderer(ItemCellXX, (cell, i) => showItem(cell, inBag(i)));
    m_bag.m_list.onClickRow = (_cell, i) => {
      const item = inBag(i);
      if (item) this.open(item, pageInBag(item));
    };
    for (const [place, cell] of this.worn) {
      this.addButton(cell, () => {
        const item = GameData.inst.getBodyProp(place);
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
    const size = GameData.inst.getZavIrovBagSize();
    const lines = Math.ceil(size / COLUMNS);
    m_list.height = lines * LINE_PX;
    m_list.count = size;
    const unseen = GameData.inst.BagItemNum - size;
    m_hint.visible = lines < MOST_LINES;
    const advice = this.uiOpenData?.isGame ? '换装下一场生效；倒下会丢光背包' : '戒指越好，背包越大';
    m_hint.text = unseen > 0 ? `格子不够，还有${unseen}件没显示\n腾出空格就能看到` : advice;
    for (const [place, cell] of this.worn) showItem(cell, GameData.inst.getBodyProp(place), true);
  }

  /** The cells on the body, by the numbers of their places. */
  private get worn(): [number, ItemCellXX][] {
    const { m_eq1, m_eq2, m_eq3, m_eq4, m_eq5, m_eq6, m_eq7, m_eq8, m_eq9 } = this.view.m_bag;
    return [m_eq1, m_eq2, m_eq3, m_eq4, m_eq5, m_eq6, m_eq7, m_eq8, m_eq9].map((cell, i) => [i + 1, cell]);
  }

  private open(item: ZavIrovEquipment, type: ItemPage): void {
    WindowMgr.Instance.openWindow(BagXXItemWnd, { item, type, isGame: this.uiOpenData?.isGame === true });
  }
}

const inBag = (i: number): ZavIrovEquipment | null => GameData.inst.xBagItems()[i] ?? null;
