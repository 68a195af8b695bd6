import type { PointData } from 'pixi.js';
import type { TestTemplate } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { stage } from '#engine';
import { GameData } from '#savedata/GameData';
import type { List } from '#toolkit';
import { Tab } from '../kinds.ts';
import { OVER_FINGER_PX } from '../menu/LabMenu.ts';
import type { MenuComp } from '../ui/GameChemistry.gen.ts';
import type { Hint } from './Hint.ts';
import { doneLessons, Practice, practice } from './practice.ts';

const OPEN_MENU = '点箭头，打开菜单';

/** The next step to whatever is in the menu: it may be shut, or show something else. */
export class MenuWay {
  constructor(private readonly menu: MenuComp) {}

  /** To something that is not on the table yet, and has its place there. */
  toThing(tab: number, name: string, to: PointData): Hint | null {
    const { m_inout, m_inBtn, m_menuMode, m_menu1, m_qcList, m_ypList } = this.menu;
    if (m_inout.selectedPage === 'out') return { words: OPEN_MENU, at: m_inBtn };
    const button =
      m_menuMode.selectedPage === 'templates' ? this.menu.m_freeTab : this.menu.getChild(`tab${tab}`);
    if (m_menuMode.selectedPage === 'templates' || m_menu1.selectedIndex !== tab)
      return button && { words: `点“${button.text}”`, at: button };
    const list = tab === Tab.Glass ? m_qcList : m_ypList;
    const row = list.rows.find((each) => each.name === name);
    if (!row) return null;
    const { y } = row.middleIn(list);
    if (y < 0 || y > list.height) return this.toHiddenRow(list, name, y < 0);
    const finger = { x: to.x, y: to.y + OVER_FINGER_PX };
    return { words: `把${name}拖到桌上`, at: row, to: finger, thing: row.icon };
  }

  /** The list follows the finger, so a row above comes into view when the finger moves down. */
  private toHiddenRow(list: List, name: string, isAbove: boolean): Hint {
    const { x, y } = list.middleIn(stage);
    const byY = isAbove ? -list.height / 3 : list.height / 3;
    const words = `往${isAbove ? '上' : '下'}翻，找到${name}`;
    return { words, at: list, from: { x, y: y + byY }, to: { x, y: y - byY } };
  }

  /** A video has only unlocked it: another press lays it out. */
  toOpened(current?: number): Hint | null {
    const { m_inout, m_menuMode, m_mbList } = this.menu;
    if (m_inout.selectedPage === 'out' || m_menuMode.selectedPage !== 'templates') return null;
    const templates = TableMgr.inst.sys_TestTemplate.getArr();
    const isNew = ({ ID }: TestTemplate) =>
      GameData.inst.hasUnlockTemplate(ID) && ID !== current && !doneLessons.value.includes(ID);
    const row = m_mbList.rowAt(templates.findIndex(isNew));
    return row && { words: '点一下，开始这个实验', at: row };
  }

  /** Where others are that one can follow. */
  toMore(): Hint | null {
    const way = this.toTemplates('成功！点“跟着做”看更多');
    if (!way) practice.value = Practice.Done;
    return way;
  }

  /** To the experiment on the table, of which something was thrown away. */
  toAgain(current: number): Hint | null {
    const templates = TableMgr.inst.sys_TestTemplate.getArr();
    const row = this.menu.m_mbList.rowAt(templates.findIndex(({ ID }) => ID === current));
    return this.toTemplates('点“跟着做”') ?? (row && { words: '东西不全，点一下重新摆好', at: row });
  }

  private toTemplates(words: string): Hint | null {
    const { m_inout, m_inBtn, m_menuMode, m_guidedTab } = this.menu;
    if (m_inout.selectedPage === 'out') return { words: OPEN_MENU, at: m_inBtn };
    return m_menuMode.selectedPage === 'templates' ? null : { words, at: m_guidedTab };
  }
}
