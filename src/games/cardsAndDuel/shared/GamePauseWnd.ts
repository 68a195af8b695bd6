import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { PauseWindow } from '#shell/window/PauseWindow';
import { Rest, GamePauseWnd as View } from '../ui/Game.gen.ts';

export class GamePauseWnd extends PauseWindow<View> {
  /** Xiaomi's apps show a full-screen ad in place of the native one. */
  private readonly hasFullScreenAd = PlatMgr.PLATFORM === PlatformType.XmApk;

  constructor() {
    super(View, {
      resume: (view) => view.m_goOnBtn,
      goHome: (view) => view.m_homeBtn,
      showEffect: false,
    });
    if (this.hasFullScreenAd) this.nativeAd = null;
  }

  /** Shows who rests in the card battle, not the villagers. */
  showCardBattleScene(): void {
    for (const scene of this.view.childrenOf(Rest)) scene.m_game.selectedPage = 'cards';
  }

  protected override onShow(): void {
    super.onShow();
    if (this.hasFullScreenAd) PlatMgr.AdSdk.showInsert();
  }
}
