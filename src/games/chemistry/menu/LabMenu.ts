import type { ChemicalsMenu, Equipment, TestTemplate } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { Script, stage, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Component } from '#toolkit';
import { State, Tab } from '../kinds.ts';
import { pictureOf } from '../pictures.ts';
import type { LabTable } from '../table/LabTable.ts';
import { LabItem } from '../things/LabItem.ts';
import type { MenuComp } from '../ui/GameChemistry.gen.ts';
import { ItemMbBtn, ItemQcBtn, ItemYpBtn } from '../ui/GameChemistry.gen.ts';
import type { EntryButton, Lock, Offer } from './MenuEntry.ts';
import { isLocked, MenuEntry, showOffer, unlock } from './MenuEntry.ts';

const SLIDE_MS = 200;
/** So high over the finger is the middle of what it carries out of the menu. */
export const OVER_FINGER_PX = 124;

const locks = {
  equipment: {
    isOpen: (id) => GameData.inst.hasUnlockEquipment(id),
    open: (id) => GameData.inst.unLockEquipment(id),
  },
  chemicals: {
    isOpen: (id) => GameData.inst.hasUnlockChemicals(id),
    open: (id) => GameData.inst.unLockChemicals(id),
  },
  templates: {
    isOpen: (id) => GameData.inst.hasUnlockTemplate(id),
    open: (id) => GameData.inst.unLockTemplate(id),
  },
} satisfies Record<string, Lock>;

/** The menu at the right edge: equipment and chemicals to drag onto the table, and experiments to lay out. */
export class LabMenu extends Script<MenuComp> {
  private m_qcTemp: readonly Equipment[] = [];
  private m_ypTemp: readonly ChemicalsMenu[] = [];

  constructor(
    private readonly table: LabTable,
    private readonly dragLayer: Component,
    private readonly layOut: (template: TestTemplate) => void,
  ) {
    super();
  }

  override awake(): void {
    const { m_menu1, m_qcList, m_ypList, m_mbList, m_inBtn, m_outBtn } = this.owner;
    const templates = TableMgr.inst.sys_TestTemplate.getArr();
    m_menu1.onChange(this, this.onMenu1Changed);
    m_qcList.setRenderer(ItemQcBtn, (item, i) => this.onRenderQcListItem(item, this.m_qcTemp[i]));
    m_ypList.setRenderer(ItemYpBtn, (item, i) => this.onRenderYpListItem(item, this.m_ypTemp[i]));
    m_mbList.setRenderer(ItemMbBtn, (item, i) => this.onRenderMbListItem(item, templates[i]));
    m_mbList.count = templates.length;
    m_inBtn.onClick = () => this.inMenu();
    m_outBtn.onClick = () => this.outMenu();
    this.onMenu1Changed();
  }

  /** Its left edge: the table ends there. */
  get edge(): number {
    return this.owner.x;
  }

  private onMenu1Changed(): void {
    const { sys_Equipment, sys_ChemicalsMenu } = TableMgr.inst;
    const { m_menu1, m_qcList, m_ypList } = this.owner;
    const tab = m_menu1.selectedIndex;
    if (tab <= Tab.Heat) {
      this.m_qcTemp = sys_Equipment.getArr().filter((row) => row.State === tab);
      m_qcList.count = this.m_qcTemp.length;
    } else {
      const isLiquid = tab === Tab.Liquids;
      this.m_ypTemp = sys_ChemicalsMenu.getArr().filter((row) => (row.State === State.Liquid) === isLiquid);
      m_ypList.count = this.m_ypTemp.length;
    }
  }

  private onRenderQcListItem(item: ItemQcBtn, row: Equipment | undefined): void {
    if (!row) return;
    this.render(item, {
      row,
      picture: pictureOf(row.icon),
      lock: locks.equipment,
      put: (x, y) => this.drop(x, y, (place) => this.table.createEquipment(row.ID, place.x, place.y)),
    });
  }

  private onRenderYpListItem(item: ItemYpBtn, row: ChemicalsMenu | undefined): void {
    if (!row) return;
    item.m_formula.text = row.FormulaText;
    this.render(item, {
      row,
      picture: pictureOf(row.Bottle),
      lock: locks.chemicals,
      put: (x, y) => this.drop(x, y, (place) => this.table.createBottle(row, place.x, place.y)),
    });
  }

  private render(item: EntryButton, offer: Offer): void {
    const entry = item.getScript(MenuEntry) ?? item.addScript(new MenuEntry(this.dragLayer));
    entry.show(offer);
  }

  private onRenderMbListItem(item: ItemMbBtn, row: TestTemplate | undefined): void {
    if (!row) return;
    const offer = { row, lock: locks.templates, picture: pictureOf(row.icon) };
    showOffer(item, offer);
    item.onClick = () => (isLocked(offer) ? unlock(item, offer) : this.layOut(row));
  }

  /** It lies where the finger is, then slides to where it was seen over it, and out from under the menu. */
  private drop(x: number, y: number, create: (place: { x: number; y: number }) => Component | null): void {
    const item = create(this.table.owner.toLocal({ x, y }))?.getScript(LabItem);
    if (!item) return;
    const middle = item.owner.middleIn(stage);
    this.table.reach.slide(item, x - middle.x, y - OVER_FINGER_PX - middle.y);
  }

  // ---- In and out

  private inMenu(): void {
    this.slide(stage.width, stage.width - this.owner.width, 0);
  }

  private outMenu(): void {
    this.slide(stage.width - this.owner.width, stage.width, 1);
  }

  private slide(from: number, x: number, page: number): void {
    this.owner.x = from;
    const done = () => {
      this.owner.m_inout.selectedIndex = page;
    };
    Tween.to(this.owner, { x }, SLIDE_MS, { replace: true, done });
  }
}
