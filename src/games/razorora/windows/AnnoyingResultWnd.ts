import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/GameAnnoying.gen.ts';
import { showFighter } from './showFighter.ts';

/** For a won fight, and once more for a video after any. */
export const REWARD = 1000;

interface Outcome {
  readonly win: boolean;
  /** Whom the player has chosen. */
  readonly role?: AnnoRole | null;
}

export class AnnoyingResultWnd extends PopUp<ResultWnd, Outcome> {
  constructor() {
    super(ResultWnd, { pausesGame: true, endsRound: true });
  }

  protected override onConstruct(): void {
    const { m_videoBtn, m_returnBtn } = this.view;
    this.addButton(m_returnBtn, () => this.dismiss(EventNames.MVC_GO_HOME));
    this.addVideoButton(m_videoBtn, () => this.payAgain());
  }

  protected override onShow(): void {
    super.onShow();
    const isWon = this.uiOpenData?.win === true;
    SoundMgr.instance.playSound(isWon ? 'Razorora/win' : 'Razorora/lose');
    this.view.m_result.selectedIndex = isWon ? 0 : 1;
    showFighter(this.view.m_fighter, this.uiOpenData?.role, isWon);
    if (isWon) this.view.m_coinTF.text = `获得金币${REWARD}`;
  }

  private payAgain(): void {
    this.dismiss(EventNames.MVC_GO_HOME);
    GameData.inst.cmCoin += REWARD;
    Tips.showTips(`恭喜获得${REWARD}金币！`);
  }
}
