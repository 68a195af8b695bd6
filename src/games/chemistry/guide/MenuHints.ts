import type { PointData } from 'pixi.js';
import type { TestTemplate } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';
import { GameData } from '#savedata/GameData';
import type { List } from '#toolkit';
import { MenuTab } from '../kinds.ts';
import { ITEM_ABOVE_FINGER_PX } from '../menu/LabMenu.ts';
import type { MenuComp } from '../ui/GameChemistry.gen.ts';
import type { Hint } from './Hint.ts';
import { finishedLessons } from './tutorialProgress.ts';

const OPEN_MENU_TEXT = '点箭头，打开菜单';

/** Hints that lead to an entry of the menu. The menu may be closed or show another tab. */
export class MenuHints {
  constructor(private readonly menu: MenuComp) {}

  /** Asks the player to drag an item out of the menu, after they have opened its tab and scrolled to its row. */
  hintToTake(tab: number, name: string, tablePosition: PointData): Hint | null {
    const hintToTab = this.hintToOpenTab(tab);
    if (hintToTab) return hintToTab;
    const { m_qcList: equipmentList, m_ypList: chemicalsList } = this.menu;
    const list = tab === MenuTab.Glass ? equipmentList : chemicalsList;
    const row = list.rows.find((each) => each.name === name);
    if (!row) return null;
    const { y } = row.middleIn(list);
    if (y < 0) return this.hintToScroll(list, name, 'up');
    if (y > list.height) return this.hintToScroll(list, name, 'down');
    // The item appears above the finger.
    const releasePosition = { x: tablePosition.x, y: tablePosition.y + ITEM_ABOVE_FINGER_PX };
    return { text: `把${name}拖到桌上`, target: row, destination: releasePosition, pictureUrl: row.icon };
  }

  /** Returns null if the menu already shows the tab. */
  private hintToOpenTab(tab: number): Hint | null {
    const { m_inout, m_inBtn, m_menuMode, m_freeTab, m_menu1 } = this.menu;
    if (m_inout.selectedPage === 'out') return { text: OPEN_MENU_TEXT, target: m_inBtn };
    if (m_menuMode.selectedPage === 'templates') return hintToSelectTab(m_freeTab);
    return m_menu1.selectedIndex === tab ? null : hintToSelectTab(this.menu.getChild(`tab${tab}`));
  }

  /** The list follows the finger, so a row above comes into view when the finger moves down. */
  private hintToScroll(list: List, name: string, direction: 'up' | 'down'): Hint {
    const { x, y } = list.middleIn(stage);
    const startOffsetY = direction === 'up' ? -list.height / 3 : list.height / 3;
    return {
      text: `往${direction === 'up' ? '上' : '下'}翻，找到${name}`,
      target: list,
      start: { x, y: y + startOffsetY },
      destination: { x, y: y - startOffsetY },
    };
  }

  /** If the player has unlocked another lesson with a video but not finished it yet, leads to that lesson. */
  hintToStartNextLesson(currentLessonId?: number): Hint | null {
    if (!this.showsLessons) return null;
    const isWaiting = ({ ID }: TestTemplate) =>
      GameData.inst.hasUnlockTemplate(ID) && ID !== currentLessonId && !finishedLessons.value.includes(ID);
    return this.hintToPressLesson('点一下，开始这个实验', isWaiting);
  }

  /** Leads to the current lesson, to restart it after a needed item was thrown away. */
  hintToRestartLesson(currentLessonId: number): Hint | null {
    if (!this.showsLessons) return this.hintToShowLessons('点“跟着做”');
    return this.hintToPressLesson('东西不全，点一下重新摆好', ({ ID }) => ID === currentLessonId);
  }

  /** Leads to the first wanted lesson in the list. Returns null if there is none. */
  private hintToPressLesson(text: string, isWanted: (lesson: TestTemplate) => boolean): Hint | null {
    const lessonIndex = TableMgr.inst.sys_TestTemplate.getArr().findIndex(isWanted);
    const row = this.menu.m_mbList.rowAt(lessonIndex);
    return row && { text, target: row };
  }

  /** Whether the menu is open and shows the list of lessons. */
  get showsLessons(): boolean {
    const { m_inout, m_menuMode } = this.menu;
    return m_inout.selectedPage !== 'out' && m_menuMode.selectedPage === 'templates';
  }

  /** Leads to the list of lessons. The text is shown once the menu is open. */
  hintToShowLessons(text: string): Hint {
    const { m_inout, m_inBtn, m_guidedTab } = this.menu;
    const isOpen = m_inout.selectedPage !== 'out';
    return isOpen ? { text, target: m_guidedTab } : { text: OPEN_MENU_TEXT, target: m_inBtn };
  }
}

const hintToSelectTab = (tab: DisplayObject | null): Hint | null =>
  tab && { text: `点“${tab.text}”`, target: tab };
