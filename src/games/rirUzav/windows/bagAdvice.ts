import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { nextStep } from '../nextStep.ts';
import type { BagWnd } from '../ui/GameRirUzav.gen.ts';

/** From this level on the angler finds his way through the bag alone. */
const SKILLED = 3;

const acts = {
  use: (rod: string) => `换上${rod}`,
  unlock: (rod: string) => `鱼够了，解锁${rod}`,
  upgrade: (rod: string) => `金币够了，升级${rod}`,
  sell: (rod: string) => `卖掉多余的鱼，升级${rod}`,
} as const;

/** What the bag is good for now. */
export function advice(): string {
  const step = nextStep();
  if (step.act !== 'fish') return acts[step.act](step.rod.Name);
  return step.rod ? `${step.rod.Name}还差${step.missing}条鱼` : '点一下左边的东西看看';
}

/** What a newcomer presses for that: the tab, then the thing, then the button. */
export function buttonFor(view: BagWnd): DisplayObject | null {
  const step = nextStep();
  if (GameData.inst.RirUzavLevel >= SKILLED || step.act === 'fish') return null;
  const { m_menu, m_showInfo, m_list, m_fishComp, m_rodComp, m_fishTab, m_rodsTab } = view;
  const isShown = m_showInfo.selectedPage === 'shown';
  if (step.act === 'sell') {
    if (m_menu.selectedPage !== 'fish') return m_fishTab;
    return isShown ? m_fishComp.m_sellBtn : m_list.rowAt(0);
  }
  if (m_menu.selectedPage !== 'rods') return m_rodsTab;
  const index = TableMgr.inst.sys_RirUzavRod.getArr().indexOf(step.rod);
  if (!isShown || m_list.selectedIndex !== index) return m_list.rowAt(index);
  return { use: m_rodComp.m_useBtn, unlock: m_rodComp.m_unlockBtn, upgrade: m_rodComp.m_upBtn }[step.act];
}
