import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { watchVideo } from '#shell/watchVideo';
import { WindowMgr } from '#shell/window/WindowMgr';
import { RelifeWnd } from '../../ui/GameRivivuZivo.gen.ts';
import type { FallenData } from './FallenData.ts';
import { RivivuZivoFailWnd } from './RivivuZivoFailWnd.ts';
import { RunDialog } from './RunDialog.ts';

/** Somebody has fallen: a video brings him back, or he gives up. */
export class RivivuZivoReviveWnd extends RunDialog<RelifeWnd, FallenData> {
  /** While it opens a second one may fall. It stays with the first: a video heals both. */
  private fallen: FallenData | null = null;

  constructor() {
    super(RelifeWnd, NativeAdType.Other);
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_relifebtn);
    this.addButton(this.view.m_homeBtn);
  }

  protected override onShow(): void {
    super.onShow();
    this.fallen = this.uiOpenData;
    this.view.m_roleIndex.selectedIndex = this.fallen?.role.page ?? 0;
  }

  protected override onClickButton(button: DisplayObject): void {
    gameClock.resume(this);
    if (button === this.view.m_relifebtn) {
      watchVideo(this, () => this.revive());
      return;
    }
    WindowMgr.Instance.openWindow(RivivuZivoFailWnd, this.fallen);
    this.close();
  }

  private revive(): void {
    EventBus.Send(EventNames.MVC_RivivuZivo_REVIVE);
    this.close();
  }
}
