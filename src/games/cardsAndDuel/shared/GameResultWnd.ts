import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/Game.gen.ts';

/** How a fight has ended, as the page of the window that tells of it. */
export enum Ending {
  HeroFell = 1,
  DuelWon = 4,
  DuelLost = 5,
}

/** The end of a fight: home, once again, or a revival for a video. It speaks to its game by events alone. */
export class GameResultWnd extends PopUp<ResultWnd, { readonly win: Ending }> {
  constructor() {
    super(ResultWnd, { showEffect: false, holdsGame: true, nativeAd: NativeAdType.Result });
  }

  protected override onConstruct(): void {
    const { m_homeBtn, m_reGameBtn, m_relifeBtn } = this.view;
    this.addButton(m_homeBtn, () => this.leave(EventNames.MVC_GO_HOME));
    this.addButton(m_reGameBtn, () => this.leave(EventNames.MVC_REGAME));
    this.addVideoButton(m_relifeBtn, () => this.leave(EventNames.MVC_GAME_FELIFE));
  }

  protected override onShow(): void {
    super.onShow();
    const win = this.uiOpenData?.win ?? Ending.HeroFell;
    this.view.m_result.selectedIndex = win;
    SoundMgr.instance.playSound(win === Ending.DuelWon ? 'Game/won' : 'Game/lost');
  }
}
