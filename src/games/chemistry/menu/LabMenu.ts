import type { PointData } from 'pixi.js';
import type { ChemicalsMenu, Equipment, TestTemplate } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { Script, stage, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Component } from '#toolkit';
import { LabItem } from '../items/LabItem.ts';
import { MenuTab, State } from '../kinds.ts';
import { pictureUrl } from '../pictures.ts';
import type { LabTable } from '../table/LabTable.ts';
import type { MenuComp } from '../ui/GameChemistry.gen.ts';
import { ItemMbBtn, ItemQcBtn, ItemYpBtn } from '../ui/GameChemistry.gen.ts';
import type { DraggableEntryContent, MenuEntryButton, UnlockStore } from './MenuEntry.ts';
import { isLocked, MenuEntry, showMenuEntry, unlockWithVideo } from './MenuEntry.ts';

const MENU_SLIDE_MS = 200;
/** Distance from the finger up to the middle of the item that it drags out of the menu. */
export const ITEM_ABOVE_FINGER_PX = 124;

/** The saved lists of what the player has unlocked. */
const unlockStores = {
  equipment: {
    isUnlocked: (id) => GameData.inst.hasUnlockEquipment(id),
    unlock: (id) => GameData.inst.unLockEquipment(id),
  },
  chemicals: {
    isUnlocked: (id) => GameData.inst.hasUnlockChemicals(id),
    unlock: (id) => GameData.inst.unLockChemicals(id),
  },
  guidedExperiments: {
    isUnlocked: (id) => GameData.inst.hasUnlockTemplate(id),
    unlock: (id) => GameData.inst.unLockTemplate(id),
  },
} satisfies Record<string, UnlockStore>;

/** The menu at the right edge: equipment and chemicals to drag onto the table, and guided experiments to start. */
export class LabMenu extends Script<MenuComp> {
  /** Rows of the equipment in the current tab. */
  private m_qcTemp: readonly Equipment[] = [];
  /** Rows of the chemicals in the current tab. */
  private m_ypTemp: readonly ChemicalsMenu[] = [];

  constructor(
    private readonly table: LabTable,
    /** Shows what the player is dragging out of the menu. */
    private readonly dragLayer: Component,
    private readonly startExperiment: (template: TestTemplate) => void,
  ) {
    super();
  }

  override awake(): void {
    const { m_menu1: tabs, m_inBtn: slideInButton, m_outBtn: slideOutButton } = this.owner;
    const { m_qcList: equipmentList, m_ypList: chemicalsList, m_mbList: experimentList } = this.owner;
    const experiments = TableMgr.inst.sys_TestTemplate.getArr();
    tabs.onChange(this, this.onMenu1Changed);
    equipmentList.setRenderer(ItemQcBtn, (item, i) => this.onRenderQcListItem(item, this.m_qcTemp[i]));
    chemicalsList.setRenderer(ItemYpBtn, (item, i) => this.onRenderYpListItem(item, this.m_ypTemp[i]));
    experimentList.setRenderer(ItemMbBtn, (item, i) => this.onRenderMbListItem(item, experiments[i]));
    experimentList.count = experiments.length;
    slideInButton.onClick = () => this.inMenu();
    slideOutButton.onClick = () => this.outMenu();
    this.onMenu1Changed();
  }

  get leftEdge(): number {
    return this.owner.x;
  }

  /** The player has selected another tab. The first two have equipment, the others solids and liquids. */
  private onMenu1Changed(): void {
    const tab = this.owner.m_menu1.selectedIndex;
    if (tab <= MenuTab.Heat) this.showEquipment(tab);
    else this.showChemicals(tab === MenuTab.Liquids);
  }

  private showEquipment(tab: number): void {
    this.m_qcTemp = TableMgr.inst.sys_Equipment.getArr().filter((row) => row.State === tab);
    this.owner.m_qcList.count = this.m_qcTemp.length;
  }

  private showChemicals(areLiquid: boolean): void {
    const rows = TableMgr.inst.sys_ChemicalsMenu.getArr();
    this.m_ypTemp = rows.filter((row) => (row.State === State.Liquid) === areLiquid);
    this.owner.m_ypList.count = this.m_ypTemp.length;
  }

  /** Shows a piece of equipment in its list (`qcList`; "qc" is short for the Chinese word for equipment). */
  private onRenderQcListItem(item: ItemQcBtn, row: Equipment | undefined): void {
    if (!row) return;
    this.renderEntry(item, {
      row,
      pictureUrl: pictureUrl(row.icon),
      unlockStore: unlockStores.equipment,
      createItemAt: (x, y) => this.table.createEquipment(row.ID, x, y),
    });
  }

  /** Shows a chemical in its list (`ypList`; "yp" is short for the Chinese word for chemicals). */
  private onRenderYpListItem(item: ItemYpBtn, row: ChemicalsMenu | undefined): void {
    if (!row) return;
    item.m_formula.text = row.FormulaText;
    this.renderEntry(item, {
      row,
      pictureUrl: pictureUrl(row.Bottle),
      unlockStore: unlockStores.chemicals,
      createItemAt: (x, y) => this.table.createBottle(row, x, y),
    });
  }

  /** The list reuses its buttons, so a button may already have its script. */
  private renderEntry(button: MenuEntryButton, content: DraggableEntryContent): void {
    const onDrop = (dropped: DraggableEntryContent, finger: PointData) => this.createOnTable(dropped, finger);
    const entry = button.getScript(MenuEntry) ?? button.addScript(new MenuEntry(this.dragLayer, onDrop));
    entry.show(content);
  }

  /** Shows a guided experiment in its list (`mbList`; "mb" is short for the Chinese word for template). */
  private onRenderMbListItem(item: ItemMbBtn, row: TestTemplate | undefined): void {
    if (!row) return;
    const content = { row, unlockStore: unlockStores.guidedExperiments, pictureUrl: pictureUrl(row.icon) };
    showMenuEntry(item, content);
    item.onClick = () => {
      if (isLocked(content)) unlockWithVideo(item, content);
      else this.startExperiment(row);
    };
  }

  /** Creates an item at the finger. The item then slides to where the player has seen its picture, above the finger. */
  private createOnTable({ createItemAt }: DraggableEntryContent, finger: PointData): void {
    const { x, y } = this.table.owner.toLocal(finger);
    const item = createItemAt(x, y)?.getScript(LabItem);
    const positionAboveFinger = { x: finger.x, y: finger.y - ITEM_ABOVE_FINGER_PX };
    if (item) this.table.uncoveredArea.slideInside(item, positionAboveFinger);
  }

  // ---- Sliding in and out

  private inMenu(): void {
    this.slideMenu(0, this.owner.width, 'in');
  }

  private outMenu(): void {
    this.slideMenu(this.owner.width, 0, 'out');
  }

  private slideMenu(fromWidth: number, toWidth: number, page: 'in' | 'out'): void {
    this.visibleWidth = fromWidth;
    const done = () => {
      this.owner.m_inout.selectedPage = page;
    };
    Tween.to(this, { visibleWidth: toWidth }, MENU_SLIDE_MS, { stopsOtherTweens: true, done });
  }

  /** Width of the visible part of the menu. The right edge of the screen can move while the menu slides. */
  get visibleWidth(): number {
    return stage.width - this.owner.x;
  }

  set visibleWidth(width: number) {
    this.owner.x = stage.width - width;
  }
}
