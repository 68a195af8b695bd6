import { EventNames } from '#core/EventNames';
import { gameClock } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { RelifeWnd } from '../../ui/GameRivivuZivo.gen.ts';
import type { DefeatData } from './DefeatData.ts';
import { RivivuZivoFailWnd } from './RivivuZivoFailWnd.ts';

/** Lets a defeated player watch a video to be revived, or give up. */
export class RivivuZivoReviveWnd extends PopUp<RelifeWnd, DefeatData> {
  /**
   * The player who was defeated first. If the other player is defeated while the window opens, the window still shows
   * the first one. A video revives both players.
   */
  private defeatData: DefeatData | null = null;

  constructor() {
    super(RelifeWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_relifebtn, () => this.watchVideoToRevive());
    this.addButton(this.view.m_homeBtn, () => this.giveUp());
  }

  protected override onShow(): void {
    super.onShow();
    this.defeatData = this.uiOpenData;
    this.view.m_roleIndex.selectedIndex = this.defeatData?.role.roleIndexPage ?? 0;
  }

  private watchVideoToRevive(): void {
    // The run also goes on if the player doesn't watch the video to the end.
    gameClock.resume(this);
    watchVideo(this, () => this.dismiss(EventNames.MVC_RivivuZivo_REVIVE));
  }

  private giveUp(): void {
    this.dismiss();
    WindowMgr.Instance.openWindow(RivivuZivoFailWnd, this.defeatData);
  }
}
