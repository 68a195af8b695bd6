/*
 * Shows how a fight ended and leads back home. onShow derives sound, page and figure from the
 * outcome in the open data, and both buttons leave with the same go-home event, the video button
 * after adding coins.
 */
import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/GameAnnoying.gen.ts';
import { showFighter } from './showFighter.ts';

/** Paid for a win. After a win or a defeat, the player can get the same amount for a video. */
export const FIGHT_REWARD_COINS = 1000;

interface FightOutcome {
  readonly win: boolean;
  /** The role that the player has chosen. */
  readonly role?: AnnoRole | null;
}

export class AnnoyingResultWnd extends PopUp<ResultWnd, FightOutcome> {
  constructor() {
    super(ResultWnd, { pausesGame: true, endsRound: true });
  }

  protected override onConstruct(): void {
    const { m_videoBtn, m_returnBtn } = this.view;
    this.addButton(m_returnBtn, () => this.dismiss(EventNames.MVC_GO_HOME));
    this.addVideoButton(m_videoBtn, () => this.giveVideoReward());
  }

  protected override onShow(): void {
    super.onShow();
    // Missing open data counts as a defeat, because only an explicit true is a win.
    const isWon = this.uiOpenData?.win === true;
    SoundMgr.instance.playSound(isWon ? 'Razorora/win' : 'Razorora/lose');
    this.view.m_result.selectedPage = isWon ? 'won' : 'lost';
    // Without a role, showFighter adds no figure, and the rest of the window still works.
    showFighter(this.view.m_fighter, this.uiOpenData?.role, isWon);
    // This only writes the text; opening the window adds no coins.
    if (isWon) this.view.m_coinTF.text = `获得金币${FIGHT_REWARD_COINS}`;
  }

  private giveVideoReward(): void {
    this.dismiss(EventNames.MVC_GO_HOME);
    GameData.inst.cmCoin += FIGHT_REWARD_COINS;
    Tips.showTips(`恭喜获得${FIGHT_REWARD_COINS}金币！`);
  }
}
