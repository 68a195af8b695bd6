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
  const [tabPage, tab, button] = {
    sell: ['fish', view.m_fishTab, m_fishComp.m_sellBtn] as const,
    use: ['rods', view.m_rodsTab, m_rodComp.m_useBtn] as const,
    unlock: ['rods', view.m_rodsTab, m_rodComp.m_unlockBtn] as const,
    upgrade: ['rods', view.m_rodsTab, m_rodComp.m_upBtn] as const,
    learn: ['skills', view.m_skillsTab, m_skillComp.m_unlockBtn] as const,
  }[kind];
  if (m_menu.selectedPage !== tabPage) return tab;
  const index = m_list.rows.findIndex(({ data }) => data === id);
  return index >= 0 && m_list.selectedIndex === index ? button : m_list.rowAt(index);
}
