import { Handler, interfaceClock, wallClock } from '#engine';
import { AdGate } from '#platform/AdGate';
import type { Outcome } from '#platform/outcome';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { CONSENTED } from '#savedata/parts/Common';
import { uiRoot } from '#toolkit';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { Loading, LoadingUiBinder } from '../ui/Loading.gen.ts';
import { WindowMgr } from '../window/WindowMgr.ts';
import { LoadingScreenWnd } from './LoadingScreenWnd.ts';
import { PrivacyWnd } from './PrivacyWnd.ts';
import { removeSplash } from './removeSplash.ts';
import { showPlatformInfo } from './showPlatformInfo.ts';

const LOADING_PACKAGE = 'res/fgui/Loading';
const NATIVE_AD_PACKAGE = 'res/fgui/NativeAd';
const MIN_LOADING_SCREEN_MS = 3000;
/** Delay before the package of the loading screen is requested again. */
const RETRY_DELAY_MS = 2000;
/** If the runtime doesn't answer for this long, the player can retry. */
const ANSWER_TIMEOUT_MS = 45_000;
const TICK_INTERVAL_MS = 50;
const PROGRESS_PER_TICK = 4;
const FULL_PROGRESS = 100;

/** Pages of the controller `m_type`, which selects what the loading screen shows. */
const LOADING_PAGE = 0;
const FAILED_PAGE = 3;

/** Leads from the splash screen to the launcher: loads packages, asks for consent and shows the start screen. */
export class LoadingController {
  static view: Loading | null = null;
  /** Path of the package that contains the launcher. */
  static loadpackage = '';
  /** Opens the launcher. Null when the launcher has opened. */
  static loadcomp: Handler | null = null;
  /** Whether the loading screen has to stay, because its minimum time has not passed yet. */
  static waitMinTime = true;
  /** Whether the launcher's package has loaded. */
  static loadEnd = false;
  /** Shown by the progress bar, from 0 to 100. */
  static progress = 0;
  /** Text of the progress bar during a download. */
  private static downloadText: string | null = null;
  private static startTimeMs = 0;
  /** The latest attempt to load the resources, until it ends. Answers to earlier attempts are ignored. */
  private static currentAttempt: object | null = null;

  /**
   * Loads the launcher's package behind the loading screen. After that, the start screen appears. `openLauncher` is
   * called when the player continues from there.
   */
  static load(launcherPackage: string, openLauncher: Handler): void {
    this.loadpackage = launcherPackage;
    this.loadcomp = openLauncher;
    // The loading screen has a package of its own, which has to be loaded first.
    if (this.view) this.show();
    else this.loadScreenPackage();
    // For the ads in the launcher and in games. Nothing waits for this package.
    UiPackageLoader.Instance.Load(NATIVE_AD_PACKAGE);
    this.startTimeMs = wallClock.now();
    interfaceClock.frameLoop(1, this, this.watchMinTime);
  }

  /**
   * Measures real time. The game's clocks lose time while the first pictures are prepared, so the player would have to
   * wait longer.
   */
  private static watchMinTime(): void {
    // The player may change the device's clock meanwhile, in either direction.
    if (Math.abs(wallClock.now() - this.startTimeMs) < MIN_LOADING_SCREEN_MS) return;
    interfaceClock.clear(this, this.watchMinTime);
    this.onMinTimeElapsed();
  }

  /** Called when the loading screen has been visible for its minimum time. */
  static onMinTimeElapsed(): void {
    this.waitMinTime = false;
    this.LoadAllComplete();
  }

  private static loadScreenPackage(): void {
    UiPackageLoader.Instance.Load(LOADING_PACKAGE, null, Handler.create(this, this.onLoadingPackageLoaded));
  }

  /** Shows the loading screen when its own package has loaded. `items` is null if loading has failed. */
  static onLoadingPackageLoaded(_path: string, items: readonly unknown[] | null): void {
    if (!items) {
      // After a delay, the package is requested again. Meanwhile, the player can reload the page.
      globalThis.offerReload?.();
      interfaceClock.once(RETRY_DELAY_MS, this, this.loadScreenPackage);
      return;
    }
    LoadingUiBinder.bindAll();
    this.view = Loading.createInstance();
    this.view.clock = interfaceClock;
    this.show();
    interfaceClock.loop(TICK_INTERVAL_MS, this, this.ProgressLoop);
  }

  /** Shows the loading screen and starts loading behind it. */
  static show(): void {
    const { view } = this;
    if (!view) return;
    // Both calls find out which ads are allowed, the second one by the player's region.
    AdGate.requestAdParams();
    AdGate.SetTreasure();
    // Shows a full-screen ad. On all other platforms, it appears later, before the launcher opens.
    if (PlatMgr.PLATFORM === PlatformType.Ohos) PlatMgr.AdSdk.showSplash();
    if (!view.parent) this.addToScreen(view);
    showPlatformInfo(view);
    this.loadResources();
  }

  /** Fills the screen with the loading screen, in place of the page's own splash screen. */
  private static addToScreen(view: Loading): void {
    uiRoot.addChild(view);
    view.setSize(uiRoot.width, uiRoot.height);
    uiRoot.pin(view, 'stretch', 'stretch');
    view.m_type.selectedIndex = LOADING_PAGE;
    removeSplash();
  }

  /** Loads the launcher's package, if there is one. */
  static loadShellPackage(): void {
    const { loadpackage: launcherPackage } = this;
    if (!launcherPackage) {
      this.loadComplete();
      return;
    }
    const noExtraFiles = null;
    const done = Handler.create(this, this.onShellPackageLoaded);
    UiPackageLoader.Instance.Load(launcherPackage, noExtraFiles, done);
  }

  /** Called when the launcher's package has loaded. */
  static loadComplete(): void {
    this.loadEnd = true;
    this.LoadAllComplete();
  }

  /** Continues when the minimum time has passed and the package has loaded. */
  static LoadAllComplete(): void {
    if (this.waitMinTime || !this.loadEnd) return;
    this.progress = FULL_PROGRESS;
    this.openStartWindows();
  }

  /** Opens the start screen. At the first start, most platforms ask for consent before it. */
  static openStartWindows(): void {
    const { PLATFORM, isNative } = PlatMgr;
    if (PLATFORM === PlatformType.WX) {
      // WX has no start screen, so this opens the launcher at once.
      this.ResInitComplete();
      return;
    }
    // Native shells have a privacy page of their own, and VivoRpk shows none.
    const skipsPrivacyText = isNative || PLATFORM === PlatformType.VivoRpk;
    if (skipsPrivacyText || GameData.inst.getSecret() === CONSENTED) this.openStartScreen();
    else WindowMgr.Instance.openWindow(PrivacyWnd, Handler.create(this, this.openStartScreen));
  }

  /** Opens the start screen, which opens the launcher when the player has pressed start. */
  private static openStartScreen(): void {
    WindowMgr.Instance.openWindow(LoadingScreenWnd, { cb: () => this.ResInitComplete() });
  }

  /** Opens the launcher and removes the loading screen. */
  static ResInitComplete(): void {
    // Shows a full-screen ad. Ohos has already shown it together with the loading screen.
    if (PlatMgr.PLATFORM !== PlatformType.Ohos) PlatMgr.AdSdk.showSplash();
    PlatMgr.AdSdk.createRewardVideo();
    this.openLauncher();
    this.close();
    // The progress bar has gone together with the loading screen.
    interfaceClock.clear(this, this.ProgressLoop);
  }

  /** Calls the handler that was passed to `load`. */
  private static openLauncher(): void {
    this.loadcomp?.run();
    this.loadcomp = null;
  }

  /** Removes the loading screen. */
  static close(): void {
    this.view?.removeFromParent();
  }

  /** Moves the progress bar. It shows the time, or the progress of a download. */
  static ProgressLoop(): void {
    this.progress = Math.min(FULL_PROGRESS, this.progress + PROGRESS_PER_TICK);
    if (!this.view) return;
    this.view.m_bar.value = this.progress;
    this.view.m_bar.text = this.downloadText ?? `${this.progress}%`;
  }

  // ---- Downloads and failures

  private static loadResources(): void {
    const attempt = {};
    this.currentAttempt = attempt;
    // After a timeout, the player may have started another attempt.
    const isCurrent = () => this.currentAttempt === attempt;
    const onProgress = (loadedShare: number): void => {
      if (isCurrent()) this.onDownloadProgress(loadedShare);
    };
    const onEnd = ({ code }: Outcome): void => {
      if (isCurrent()) this.onResourcesLoaded(code === 0);
    };
    this.restartTimeout();
    PlatMgr.loadSubpackage(this, onEnd, onProgress);
  }

  private static restartTimeout(): void {
    interfaceClock.once(ANSWER_TIMEOUT_MS, this, this.offerRetry);
  }

  private static onDownloadProgress(loadedShare: number): void {
    this.restartTimeout();
    this.updateDownloadText(`正在下载游戏资源 ${Math.floor(loadedShare * 100)}%`);
  }

  private static onResourcesLoaded(isComplete: boolean): void {
    this.currentAttempt = null;
    interfaceClock.clear(this, this.offerRetry);
    this.updateDownloadText(null);
    if (isComplete) this.loadShellPackage();
    else this.offerRetry();
  }

  /** Also hides the failure page, because the download is making progress. */
  private static updateDownloadText(text: string | null): void {
    this.downloadText = text;
    if (this.view) this.view.m_type.selectedIndex = LOADING_PAGE;
  }

  private static onShellPackageLoaded(_path: string, items: readonly unknown[] | null): void {
    if (items) this.loadComplete();
    else this.offerRetry();
  }

  /** Shows the failure page with a button to retry. */
  private static offerRetry(): void {
    const { view } = this;
    if (!view) return;
    view.m_type.selectedIndex = FAILED_PAGE;
    view.m_retryBtn.onClick = () => {
      view.m_type.selectedIndex = LOADING_PAGE;
      this.loadResources();
    };
  }
}
