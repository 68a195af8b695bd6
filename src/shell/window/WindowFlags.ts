import type { NativeAdType } from '#platform/ads/NativeAdType';

export enum WindowKind {
  /** A pop-up of its own size, in the middle of the screen. */
  Window = 0,
  /** As large as the screen. */
  FullWindow = 1,
  /** As large as the screen, beneath all others, one at a time. */
  FullScene = 2,
}

/** What a window is like: its class says it once, as the window is made. */
export class WindowFlags {
  windowKind = WindowKind.Window;
  isCenter = true;
  /** Whether a dark ground keeps everything beneath from the player. */
  isModel = false;
  /** Whether a click on that ground closes the window, once it has come in. */
  clickModelClose = false;
  /** Whether the window pops in. */
  showEffect = true;
  /** Whether a window that pops in also leaves by its "hide" transition or a fade. */
  hideEffect = true;
  /** Whether it is made anew for the next showing. Otherwise it is kept as it was left. */
  closeDispose = false;
  /** Whether it hides all that lies beneath it, as a whole game does: nothing of that is drawn then. */
  hidesWindowsBelow = false;
  /**
   * Whether the game stands still from the end of its opening effect until it is gone: for what is read in peace.
   * "atOnce" holds it from the beginning, where a blow could land meanwhile.
   */
  pausesGame: boolean | 'atOnce' = false;
  /** Whether it tells how a round has ended: what stood over that goes as it comes. */
  endsRound = false;
  /** The native ad that is asked for at each showing, and goes with it. */
  nativeAd: NativeAdType | null = null;
  /** Whether the platform's looping native ad runs while the window is there. */
  isLoopNative = false;

  get isFullWindow(): boolean {
    return this.windowKind === WindowKind.FullWindow;
  }
  set isFullWindow(full: boolean) {
    this.windowKind = full ? WindowKind.FullWindow : WindowKind.Window;
  }

  get isFullScene(): boolean {
    return this.windowKind === WindowKind.FullScene;
  }
  set isFullScene(_full: boolean) {
    this.windowKind = WindowKind.FullScene;
  }

  get isWindow(): boolean {
    return this.windowKind === WindowKind.Window;
  }
  set isWindow(_window: boolean) {
    this.windowKind = WindowKind.Window;
  }
}
