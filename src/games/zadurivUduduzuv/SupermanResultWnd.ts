import { PopUp } from '#shell/window/PopUp';
import { SupermanEvents } from './SupermanEvents.ts';
import { resultComp } from './ui/ZadurivUduduzuv.gen.ts';

interface ChaseResult {
  /** 0 the enemy was beaten, 1 it got away: the pages of the view. */
  readonly result: 0 | 1;
  /** Whether it was rammed at all. If not, to go on is no more than to begin again. */
  readonly wasRammed: boolean;
}

export class SupermanResultWnd extends PopUp<resultComp, ChaseResult> {
  constructor() {
    super(resultComp, { endsRound: true });
  }

  protected override onConstruct(): void {
    const { m_homeBtn, m_homeBtn2, m_retryBtn, m_reviveBtn } = this.view;
    for (const button of [m_homeBtn, m_homeBtn2])
      this.addButton(button, () => this.dismiss(SupermanEvents.MVC_BACK_HOME));
    this.addButton(m_retryBtn, () => this.dismiss(SupermanEvents.MVC_RETRY));
    this.addVideoButton(m_reviveBtn, () => this.dismiss(SupermanEvents.MVC_REVIVE));
  }

  protected override onShow(): void {
    super.onShow();
    const { result = 1, wasRammed = false } = this.uiOpenData ?? {};
    this.view.m_result.selectedIndex = result;
    this.view.m_revive.selectedPage = result === 1 && wasRammed ? 'offered' : 'none';
  }
}
