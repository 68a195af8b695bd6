import { PlatMgr } from '#platform/PlatMgr';
import { rulesOf } from '#platform/platformRules';
import { PauseWindow } from '#shell/window/PauseWindow';
import { Rest, GamePauseWnd as View } from '../ui/Game.gen.ts';

export class GamePauseWnd extends PauseWindow<View> {
  /** Whether this window shows a full-screen ad instead of the native one. */
  private readonly hasFullScreenAd = rulesOf(PlatMgr.PLATFORM).showsInterstitialInCardPause;

  constructor() {
    super(View, {
      resumeButton: (view) => view.m_goOnBtn,
      homeButton: (view) => view.m_homeBtn,
      showEffect: false,
    });
    // Otherwise, both ads would be visible at the same time.
    if (this.hasFullScreenAd) this.nativeAd = null;
  }

  /** Shows the picture for the card battle instead of the one for the duel. */
  useCardBattlePicture(): void {
    for (const scene of this.view.childrenOf(Rest)) scene.m_game.selectedPage = 'cards';
  }

  protected override onShow(): void {
    super.onShow();
    if (this.hasFullScreenAd) PlatMgr.AdSdk.showInsert();
  }
}
