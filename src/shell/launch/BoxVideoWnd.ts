import type { Clock, Handler } from '#engine';
import { interfaceClock } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { BoxVideoWnd as BoxVideoView } from '../ui/VideoBox.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';

const PROGRESS_PER_TAP = 20;
const PROGRESS_LOSS_PER_STEP = 1;
const REQUIRED_PROGRESS = 80;
/** After this many taps the box opens in any case. Otherwise slow players could never start a game. */
const MAX_REQUIRED_TAPS = 12;
/** Time for the game to open in front of the box before the box closes. */
const CLOSE_DELAY_MS = 1000;

/** A box that the player opens by tapping fast. This shows a video and starts the game, even if the video fails. */
export class BoxVideoWnd extends BaseWindow<BoxVideoView, Handler> {
  private m_videoRequested = false;
  private tapCount = 0;

  constructor() {
    super(BoxVideoView, { isFullWindow: true });
  }

  /** The interface clock also runs while a game that has started behind this window is paused. */
  override get clock(): Clock {
    return interfaceClock;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_openBtn, () => this.tap());
  }

  protected override onShow(): void {
    super.onShow();
    this.m_videoRequested = false;
    this.view.m_bar.value = 0;
    this.tapCount = 0;
  }

  protected override onHide(): void {
    super.onHide();
    this.clock.clear(this, this.close);
  }

  /** Fills the progress bar a little. The box opens when the bar is full enough, or after many taps. */
  private tap(): void {
    this.view.m_bar.value += PROGRESS_PER_TAP;
    this.tapCount++;
    const isFullEnough = this.view.m_bar.value >= REQUIRED_PROGRESS;
    if (isFullEnough || this.tapCount >= MAX_REQUIRED_TAPS) this.openBox();
  }

  /** Shows a video and starts the game without waiting for the video to end. Only the first call does this. */
  private openBox(): void {
    if (!this.m_videoRequested) this.showVideo();
    this.closeWnd();
  }

  private showVideo(): void {
    this.m_videoRequested = true;
    PlatMgr.AdSdk.showRewardVideo(this, () => this.closeWnd());
  }

  protected override update(): void {
    const { m_bar } = this.view;
    if (m_bar.value > 0) m_bar.value = Math.max(0, m_bar.value - PROGRESS_LOSS_PER_STEP);
  }

  /** Starts the game and then closes the box. Only the first call does this. */
  private closeWnd(): void {
    const startGame = this.uiOpenData;
    if (!startGame) return;
    this.uiOpenData = null;
    startGame.run();
    this.clock.once(CLOSE_DELAY_MS, this, this.close);
  }
}
