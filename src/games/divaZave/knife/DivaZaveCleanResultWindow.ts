import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/GameDivaZave.gen.ts';

const VIDEO_REWARD_FACTOR = 5;

/** Shows the coins for a cleaned monster. `DivaZaveGameWnd` pays them and lets the monster leave. */
export class DivaZaveCleanResultWindow extends PopUp<ResultWnd, { readonly Coin: number }> {
  constructor() {
    super(ResultWnd, { isFullWindow: true, endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_exitBtn, () => {
      this.close();
      this.reportCoins();
    });
    this.addButton(this.view.m_videoBtn, () => {
      this.close();
      // The callback belongs to the event bus, because this window is closed when the video ends.
      watchVideo(EventBus, () => this.reportCoins(VIDEO_REWARD_FACTOR));
    });
  }

  protected override onShow(): void {
    super.onShow();
    const { m_info, m_c1: finishedWork, m_videoBtn } = this.view;
    const { Coin } = this.uiOpenData!;
    m_info.text = `获得${Coin}金币`;
    finishedWork.selectedPage = 'clean';
    // Without coins, a video would bring nothing.
    m_videoBtn.enabled = Coin > 0;
  }

  /** Tells the main window how many coins to pay. */
  private reportCoins(factor = 1): void {
    EventBus.Send(EventNames.MVC_FISH_CLEAR_FISH, [this.uiOpenData!.Coin * factor]);
  }
}
