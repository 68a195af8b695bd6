import { RewardWnd } from '../../ui/GameRivivuZivo.gen.ts';
import { RunDialog } from './RunDialog.ts';

interface Reward {
  /** Already paid. */
  readonly diamond: number;
}

export class RivivuZivoBossRewardWnd extends RunDialog<RewardWnd, Reward> {
  constructor() {
    super(RewardWnd);
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_okbtn, () => this.leave());
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_info.text = `获得 ${this.uiOpenData?.diamond ?? 0} 钻石`;
  }
}
