import type { DisplayObject } from '#engine';
import type { GuideHint } from '#shell/effects/Guide';
import { AnglerGuide, formatBagAction } from '../../AnglerGuide.ts';
import { isNewcomer } from '../../formulas.ts';
import type { BagAction } from '../../nextStep.ts';
import type { BagWnd } from '../../ui/GameRirUzav.gen.ts';

/** The hand points at the right end of a button, so that it doesn't cover the price above. */
const FINGERTIP_X_SHARE = 0.9;

/** Shows what to do in the bag. For new players, a hand points at the tab, then at the item, then at the button. */
export class BagGuide extends AnglerGuide<BagWnd> {
  constructor(private readonly view: BagWnd) {
    super(view.m_adviceTF, view.m_pointer, FINGERTIP_X_SHARE);
  }

  protected nextHint(): GuideHint {
    const { recommendedStep: step, view } = this;
    const hasNothingToDo = step.kind === 'fish';
    if (hasNothingToDo) return [view.m_list.count > 0 ? '点一下左边的东西看看' : '这里还是空的'];
    return [formatBagAction(step), isNewcomer() ? buttonForAction(view, step) : null];
  }
}

/** Returns what to press next: the tab of the action, then the item in the list, then the button beside it. */
function buttonForAction(view: BagWnd, { kind, id }: BagAction): DisplayObject | null {
  const { m_menu, m_list } = view;
  const { page, tabButton, actionButton } = controlsForAction(view, kind);
  if (m_menu.selectedPage !== page) return tabButton;
  const index = m_list.rows.findIndex(({ data }) => data === id);
  const isItemSelected = index >= 0 && m_list.selectedIndex === index;
  return isItemSelected ? actionButton : m_list.rowAt(index);
}

/** Returns the tab of an action, and the button in the panel beside the list. */
function controlsForAction(view: BagWnd, kind: BagAction['kind']) {
  const { m_fishTab, m_rodsTab, m_skillsTab, m_fishComp, m_rodComp, m_skillComp } = view;
  if (kind === 'sell') return { page: 'fish', tabButton: m_fishTab, actionButton: m_fishComp.m_sellBtn };
  if (kind === 'learn')
    return { page: 'skills', tabButton: m_skillsTab, actionButton: m_skillComp.m_unlockBtn };
  // All other actions concern a rod.
  const { m_useBtn: use, m_unlockBtn: unlock, m_upBtn: upgrade } = m_rodComp;
  return { page: 'rods', tabButton: m_rodsTab, actionButton: { use, unlock, upgrade }[kind] };
}
