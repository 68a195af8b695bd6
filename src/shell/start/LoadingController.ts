import { Handler, interfaceClock, wallClock } from '#engine';
import { AdGate } from '#platform/AdGate';
import { PlatMgr } from '#platform/PlatMgr';
import { rulesOf } from '#platform/platformRules';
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
  /** Path of the shell's package, which contains the launcher. */
  static loadpackage = '';
  /** Opens the launcher. Null when the launcher has opened. */
  static loadcomp: Handler | null = null;
  /** Whether the loading screen has to stay, because its minimum time has not passed yet. */
  static waitMinTime = true;
  /** Whether the shell's package has loaded. */
  static loadEnd = false;
  /** Shown by the progress bar, from 0 to 100. */
  static progress = 0;
  /** Text of the progress bar during a download. */
  private static downloadText: string | null = null;
  /** Identifies the download of resources that is running. */
  private static currentDownload: symbol | null = null;

  /** Loads the shell's package behind the loading screen. `onComplete` is called when the launcher can open. */
  static load(shellPackage: string, onComplete: Handler): void {
    this.loadpackage = shellPackage;
    this.loadcomp = onComplete;
    this.showScreenAndLoadShell();
    // Ads may need this package later. Nothing waits for it.
    UiPackageLoader.Instance.Load(NATIVE_AD_PACKAGE);
    const startTimeMs = wallClock.now();
    interfaceClock.frameLoop(1, this, this.continueAfterMinTime, [startTimeMs]);
  }

  /** `show` also loads the shell. If the screen doesn't exist yet, its own package has to be loaded first. */
  private static showScreenAndLoadShell(): void {
    if (this.view) this.show();
    else this.loadScreenPackage();
  }

  /** Measures real time, because the game's clocks lose time while the first pictures are prepared. */
  private static continueAfterMinTime(startTimeMs: number): void {
    // The player may change the device's clock meanwhile, in either direction.
    if (Math.abs(wallClock.now() - startTimeMs) < MIN_LOADING_SCREEN_MS) return;
    interfaceClock.clear(this, this.continueAfterMinTime);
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
      // The player can reload the page, or wait until the package is requested again.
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
    startAds();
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

  /** Loads the shell's package, if `load` has received one. */
  static loadShellPackage(): void {
    const shellPackage = this.loadpackage;
    if (shellPackage) {
      const onLoaded = Handler.create(this, this.onShellPackageLoaded);
      UiPackageLoader.Instance.Load(shellPackage, null, onLoaded);
    } else this.loadComplete();
  }

  /** Called when the shell's package has loaded. */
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

  /** Opens the start screen, or first the privacy text if the player still has to agree to it. */
  static openStartWindows(): void {
    if (!rulesOf(PlatMgr.PLATFORM).hasStartScreen) this.ResInitComplete();
    else if (mustAskForConsent()) this.askForConsent();
    else this.openStartScreen();
  }

  private static askForConsent(): void {
    const onConsent = Handler.create(this, this.openStartScreen);
    WindowMgr.Instance.openWindow(PrivacyWnd, onConsent);
  }

  /** Opens the start screen, which opens the launcher when the player has pressed start. */
  private static openStartScreen(): void {
    WindowMgr.Instance.openWindow(LoadingScreenWnd, { cb: () => this.ResInitComplete() });
  }

  /** Opens the launcher and removes the loading screen. */
  static ResInitComplete(): void {
    if (!rulesOf(PlatMgr.PLATFORM).showsSplashAdWhileLoading) PlatMgr.AdSdk.showSplash();
    PlatMgr.AdSdk.createRewardVideo();
    this.openLauncher();
    this.close();
  }

  /** Calls the handler that was passed to `load`. */
  private static openLauncher(): void {
    this.loadcomp?.run();
    this.loadcomp = null;
  }

  /** Removes the loading screen and stops its progress bar. */
  static close(): void {
    this.view?.removeFromParent();
    interfaceClock.clear(this, this.ProgressLoop);
  }

  /** Moves the progress bar. It shows the time, or the progress of a download. */
  static ProgressLoop(): void {
    this.progress = Math.min(FULL_PROGRESS, this.progress + PROGRESS_PER_TICK);
    if (!this.view) return;
    this.view.m_bar.value = this.progress;
    this.view.m_bar.text = this.downloadText ?? `${this.progress}%`;
  }

  // ---- Downloads and failures

  /** Loads the resources outside the first package. */
  private static loadResources(): void {
    this.restartTimeout();
    const download = Symbol('download');
    this.currentDownload = download;
    PlatMgr.loadSubpackage(
      this,
      ({ code }) => this.onDownloadEnd(download, code === 0),
      (loadedShare) => this.onDownloadProgress(download, loadedShare),
    );
  }

  private static restartTimeout(): void {
    interfaceClock.once(ANSWER_TIMEOUT_MS, this, this.offerRetry);
  }

  private static onDownloadProgress(download: symbol, loadedShare: number): void {
    // After a retry, the earlier download no longer counts.
    if (download !== this.currentDownload) return;
    this.restartTimeout();
    this.updateDownloadText(`正在下载游戏资源 ${Math.floor(loadedShare * 100)}%`);
  }

  private static onDownloadEnd(download: symbol, isComplete: boolean): void {
    // After a retry, the earlier download no longer counts.
    if (download !== this.currentDownload) return;
    this.currentDownload = null;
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
      globalThis.reloadIfOutdated?.();
      view.m_type.selectedIndex = LOADING_PAGE;
      this.loadResources();
    };
  }
}

/** Asks online services which ads are allowed. On some platforms, the splash ad already appears now. */
function startAds(): void {
  AdGate.requestAdParams();
  AdGate.SetTreasure();
  if (rulesOf(PlatMgr.PLATFORM).showsSplashAdWhileLoading) PlatMgr.AdSdk.showSplash();
}

/** Whether the player has to agree to the privacy text before the start. */
function mustAskForConsent(): boolean {
  const { PLATFORM, isNative } = PlatMgr;
  // Native shells have a privacy page of their own.
  if (isNative || !rulesOf(PLATFORM).hasPrivacyText) return false;
  return GameData.inst.getSecret() !== CONSENTED;
}
