import { PopUp } from '#shell/window/PopUp';
import { SupermanEvents } from './SupermanEvents.ts';
import { resultComp } from './ui/ZadurivUduduzuv.gen.ts';

/** How a chase has ended. The numbers are pages of the window. */
export enum ChaseOutcome {
  EnemyDefeated = 0,
  EnemyEscaped = 1,
}

interface ChaseResult {
  readonly result: ChaseOutcome;
  /** Whether the enemy was rammed at least once. If not, continuing the chase would be the same as a new one. */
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
    const { result = ChaseOutcome.EnemyEscaped, wasRammed = false } = this.uiOpenData ?? {};
    this.view.m_result.selectedIndex = result;
    const canContinue = result === ChaseOutcome.EnemyEscaped && wasRammed;
    this.view.m_revive.selectedPage = canContinue ? 'offered' : 'none';
  }
}
