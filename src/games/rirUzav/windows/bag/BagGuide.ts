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
    const { recommendedStep } = this;
    if (recommendedStep.kind === 'fish')
      return [this.view.m_list.count > 0 ? '点一下左边的东西看看' : '这里还是空的'];
    return [
      formatBagAction(recommendedStep),
      isNewcomer() ? buttonForAction(this.view, recommendedStep) : null,
    ];
  }
}

function buttonForAction(view: BagWnd, { kind, id }: BagAction): DisplayObject | null {
  const { m_menu, m_list, m_fishComp, m_rodComp, m_skillComp } = view;
  const fishTab = { page: 'fish', tabButton: view.m_fishTab };
  const rodsTab = { page: 'rods', tabButton: view.m_rodsTab };
  const skillsTab = { page: 'skills', tabButton: view.m_skillsTab };
  const { page, tabButton, actionButton } = {
    sell: { ...fishTab, actionButton: m_fishComp.m_sellBtn },
    use: { ...rodsTab, actionButton: m_rodComp.m_useBtn },
    unlock: { ...rodsTab, actionButton: m_rodComp.m_unlockBtn },
    upgrade: { ...rodsTab, actionButton: m_rodComp.m_upBtn },
    learn: { ...skillsTab, actionButton: m_skillComp.m_unlockBtn },
  }[kind];
  if (m_menu.selectedPage !== page) return tabButton;
  const index = m_list.rows.findIndex(({ data }) => data === id);
  const isItemSelected = index >= 0 && m_list.selectedIndex === index;
  return isItemSelected ? actionButton : m_list.rowAt(index);
}
