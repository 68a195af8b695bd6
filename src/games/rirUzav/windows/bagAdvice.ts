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
  learn: (skill: string) => `金币有余，学${skill}`,
  sell: (rod: string) => `卖掉多余的鱼，升级${rod}`,
} as const;

/** What the bag is good for now. */
export function advice(): string {
  const step = nextStep();
  return step.act === 'fish' ? '点一下左边的东西看看' : acts[step.act](step.name);
}

/** What a newcomer presses for that: the tab, then the thing, then the button. */
export function buttonFor(view: BagWnd): DisplayObject | null {
  const step = nextStep();
  if (GameData.inst.RirUzavLevel >= SKILLED || step.act === 'fish') return null;
  const { m_menu, m_showInfo, m_list, m_fishComp, m_rodComp, m_skillComp } = view;
  const [page, tab, button] = {
    sell: ['fish', view.m_fishTab, m_fishComp.m_sellBtn] as const,
    use: ['rods', view.m_rodsTab, m_rodComp.m_useBtn] as const,
    unlock: ['rods', view.m_rodsTab, m_rodComp.m_unlockBtn] as const,
    upgrade: ['rods', view.m_rodsTab, m_rodComp.m_upBtn] as const,
    learn: ['skills', view.m_skillsTab, m_skillComp.m_unlockBtn] as const,
  }[step.act];
  if (m_menu.selectedPage !== page) return tab;
  const index = m_list.rows.findIndex(({ data }) => data === step.id);
  const isChosen = m_showInfo.selectedPage === 'shown' && m_list.selectedIndex === index;
  return isChosen ? button : m_list.rowAt(index);
}
