import type { PointData } from 'pixi.js';
import type { TestTemplate } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';
import { GameData } from '#savedata/GameData';
import type { List } from '#toolkit';
import { MenuTab } from '../kinds.ts';
import { CENTER_ABOVE_FINGER_PX } from '../menu/LabMenu.ts';
import type { MenuComp } from '../ui/GameChemistry.gen.ts';
import type { Hint } from './Hint.ts';
import { finishedLessons, TutorialProgress, tutorialProgress } from './tutorialProgress.ts';

const OPEN_MENU_TEXT = '点箭头，打开菜单';

/** Hints that lead to an entry of the menu. The menu may be closed or show another tab. */
export class MenuHints {
  constructor(private readonly menu: MenuComp) {}

  /** Leads to an item in the menu and has it dragged to a stage position on the table. */
  hintToTake(tab: number, name: string, tablePosition: PointData): Hint | null {
    const hintToTab = this.hintToOpenTab(tab);
    if (hintToTab) return hintToTab;

    const { m_qcList: equipmentList, m_ypList: chemicalsList } = this.menu;
    const list = tab === MenuTab.Glass ? equipmentList : chemicalsList;
    const row = list.rows.find((each) => each.name === name);
    if (!row) return null;
    const { y } = row.middleIn(list);
    const [isAbove, isBelow] = [y < 0, y > list.height];
    if (isAbove || isBelow) return this.hintToScroll(list, name, isAbove);
    const releasePosition = { x: tablePosition.x, y: tablePosition.y + CENTER_ABOVE_FINGER_PX };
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
  private hintToScroll(list: List, name: string, isAbove: boolean): Hint {
    const { x, y } = list.middleIn(stage);
    const startOffsetY = isAbove ? -list.height / 3 : list.height / 3;
    return {
      text: `往${isAbove ? '上' : '下'}翻，找到${name}`,
      target: list,
      start: { x, y: y + startOffsetY },
      destination: { x, y: y - startOffsetY },
    };
  }

  /** Leads to a lesson that was unlocked but not started: watching the video doesn't start it. */
  hintToStartUnlocked(currentId?: number): Hint | null {
    const { m_inout, m_menuMode, m_mbList } = this.menu;
    if (m_inout.selectedPage === 'out' || m_menuMode.selectedPage !== 'templates') return null;
    const templates = TableMgr.inst.sys_TestTemplate.getArr();
    const isWaiting = ({ ID }: TestTemplate) =>
      GameData.inst.hasUnlockTemplate(ID) && ID !== currentId && !finishedLessons.value.includes(ID);
    const row = m_mbList.rowAt(templates.findIndex(isWaiting));
    return row && { text: '点一下，开始这个实验', target: row };
  }

  /** Leads to the list of lessons after the first reaction. The tutorial is done when the list is visible. */
  hintToMoreExperiments(): Hint | null {
    const hint = this.hintToShowExperiments('成功！点“跟着做”看更多');
    if (!hint) tutorialProgress.value = TutorialProgress.Done;
    return hint;
  }

  /** Leads to the current lesson, to restart it after a needed item was thrown away. */
  hintToRestart(currentId: number): Hint | null {
    const hintToShowList = this.hintToShowExperiments('点“跟着做”');
    if (hintToShowList) return hintToShowList;
    const templates = TableMgr.inst.sys_TestTemplate.getArr();
    const row = this.menu.m_mbList.rowAt(templates.findIndex(({ ID }) => ID === currentId));
    return row && { text: '东西不全，点一下重新摆好', target: row };
  }

  private hintToShowExperiments(text: string): Hint | null {
    const { m_inout, m_inBtn, m_menuMode, m_guidedTab } = this.menu;
    if (m_inout.selectedPage === 'out') return { text: OPEN_MENU_TEXT, target: m_inBtn };
    return m_menuMode.selectedPage === 'templates' ? null : { text, target: m_guidedTab };
  }
}

const hintToSelectTab = (tab: DisplayObject | null): Hint | null =>
  tab && { text: `点“${tab.text}”`, target: tab };
