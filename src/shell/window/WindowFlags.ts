import type { NativeAdType } from '#platform/ads/NativeAdType';

export enum WindowKind {
  /** A pop-up in the middle of the screen. */
  Window = 0,
  /** Fills the screen. */
  FullWindow = 1,
  /** Fills the screen, below all other windows. Only one is open at a time. */
  FullScene = 2,
}

/** Options of a window. Its class passes them to the constructor. */
export class WindowFlags {
  windowKind = WindowKind.Window;
  isCenter = true;
  /** Whether a dark background covers everything below and blocks touches there. */
  isModel = false;
  /** Whether a click on the dark background closes the window, once the opening effect has ended. */
  clickModelClose = false;
  /** Whether the window opens with an effect. */
  showEffect = true;
  /** Whether a window with an opening effect also closes with one. */
  hideEffect = true;
  /** Whether to dispose the window when it closes. Otherwise it is kept and reused the next time. */
  closeDispose = false;
  /** Whether the window covers the whole screen. The windows below are then not drawn. */
  hidesWindowsBelow = false;
  /**
   * Whether the game is paused while the window is open, starting at the end of the opening effect. "atOnce" pauses
   * before the effect, if the player could be hit during it.
   */
  pausesGame: boolean | 'atOnce' = false;
  /** Whether the window shows the result of a round. Pop-ups that are open over the game are then closed. */
  endsRound = false;
  /** The native ad to show while the window is open. */
  nativeAd: NativeAdType | null = null;
  /** Whether to show the platform's looping native ad while the window is open. */
  isLoopNative = false;

  get isFullWindow(): boolean {
    return this.windowKind === WindowKind.FullWindow;
  }
  set isFullWindow(full: boolean) {
    this.windowKind = full ? WindowKind.FullWindow : WindowKind.Window;
  }

  /**
   * Whether this window is a full scene. Setting this property turns the window into a full scene, even with the value
   * false. To change that, set `isWindow` or `isFullWindow`.
   */
  get isFullScene(): boolean {
    return this.windowKind === WindowKind.FullScene;
  }
  set isFullScene(_full: boolean) {
    this.windowKind = WindowKind.FullScene;
  }

  /** Whether this window is a pop-up. Setting this property turns it into a pop-up, even with the value false. */
  get isWindow(): boolean {
    return this.windowKind === WindowKind.Window;
  }
  set isWindow(_window: boolean) {
    this.windowKind = WindowKind.Window;
  }
}
