import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { watchVideo } from '#shell/watchVideo';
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
    for (const button of [m_homeBtn, m_reGameBtn, m_relifeBtn]) this.addButton(button);
  }

  protected override onShow(): void {
    super.onShow();
    const win = this.uiOpenData?.win ?? Ending.HeroFell;
    this.view.m_result.selectedIndex = win;
    SoundMgr.instance.playSound(win === Ending.DuelWon ? 'Game/won' : 'Game/lost');
  }

  protected override onClickButton(button: DisplayObject): void {
    const { m_homeBtn, m_relifeBtn } = this.view;
    if (button === m_relifeBtn) watchVideo(this, () => this.leave(EventNames.MVC_GAME_FELIFE));
    else this.leave(button === m_homeBtn ? EventNames.MVC_GO_HOME : EventNames.MVC_REGAME);
  }

  /** The game goes on before it hears what the player wants. */
  private leave(event: string): void {
    gameClock.resume(this);
    this.close();
    EventBus.Send(event);
  }
}
