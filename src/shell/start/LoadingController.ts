import { Handler, interfaceClock, wallClock } from '#engine';
import { AdGate } from '#platform/AdGate';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { CONSENTED } from '#savedata/parts/Common';
import { uiRoot } from '#toolkit';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { Loading, LoadingUiBinder } from '../ui/Loading.gen.ts';
import { WindowMgr } from '../window/WindowMgr.ts';
import { LoadingScreenWnd } from './LoadingScreenWnd.ts';
import { removeOpeningSign } from './openingSign.ts';
import { PrivacyWnd } from './PrivacyWnd.ts';
import { showPlatform } from './showPlatform.ts';

const LOADING_PACKAGE = 'res/fgui/Loading';
const NATIVE_AD_PACKAGE = 'res/fgui/NativeAd';
/** The loading screen stays at least this long. */
const SHORTEST_MS = 3000;
/** Until the loading screen's own package is asked for again. */
const RETRY_MS = 2000;
/** Until another try is offered where the runtime has not answered yet. */
const PATIENCE_MS = 45_000;
const TICK_MS = 50;
const TICK_PROGRESS = 4;
const FULL = 100;

/** Pages of the loading screen's `m_type`. */
const LOADING_PAGE = 0;
const FAILED_PAGE = 3;

/** The way from the first picture to the launcher: loading, consent, start. */
export class LoadingController {
  static view: Loading | null = null;
  static loadpackage = '';
  static loadcomp: Handler | null = null;
  static waitMinTime = true;
  static loadEnd = false;
  static progress = 0;
  private static startedAt = 0;
  private static tries = 0;

  /** Loads the launcher's package behind the loading screen; the completion opens the launcher. */
  static load(path: string, completion: Handler): void {
    const here = LoadingController;
    here.loadpackage = path;
    here.loadcomp = completion;
    if (here.view) here.show();
    else here.loadLoadingPackage();
    UiPackageLoader.Instance.Load(NATIVE_AD_PACKAGE);
    here.startedAt = wallClock.now();
    interfaceClock.frameLoop(1, here, here.watchMinTime);
  }

  /** By the time of day: the clocks of the game lose what the first pictures cost, and nobody is to wait for that. */
  private static watchMinTime(): void {
    const here = LoadingController;
    // Somebody may set the device's clock meanwhile, in either direction.
    if (Math.abs(wallClock.now() - here.startedAt) < SHORTEST_MS) return;
    interfaceClock.clear(here, here.watchMinTime);
    here.onMinTimeElapsed();
  }

  static onMinTimeElapsed(): void {
    LoadingController.waitMinTime = false;
    LoadingController.LoadAllComplete();
  }

  private static loadLoadingPackage(): void {
    const here = LoadingController;
    UiPackageLoader.Instance.Load(LOADING_PACKAGE, null, Handler.create(here, here.onLoadingPackageLoaded));
  }

  static onLoadingPackageLoaded(_path: string, items: readonly unknown[] | null): void {
    const here = LoadingController;
    if (!items) {
      globalThis.offerReload?.();
      interfaceClock.once(RETRY_MS, here, here.loadLoadingPackage);
      return;
    }
    LoadingUiBinder.bindAll();
    here.view = Loading.createInstance();
    here.view.clock = interfaceClock;
    here.show();
    interfaceClock.loop(TICK_MS, here, here.ProgressLoop);
  }

  static show(): void {
    const { view } = LoadingController;
    if (!view) return;
    AdGate.requestAdParams();
    AdGate.SetTreasure();
    if (PlatMgr.PLATFORM === PlatformType.Ohos) PlatMgr.AdSdk.showSplash();
    if (!view.parent) {
      uiRoot.addChild(view);
      view.setSize(uiRoot.width, uiRoot.height);
      uiRoot.hold(view, 'stretch', 'stretch');
      view.m_type.selectedIndex = LOADING_PAGE;
      removeOpeningSign();
    }
    showPlatform(view);
    LoadingController.loadResources();
  }

  static loadShellPackage(): void {
    const here = LoadingController;
    if (!here.loadpackage) here.loadComplete();
    else {
      const done = Handler.create(here, here.onShellPackageLoaded);
      UiPackageLoader.Instance.Load(here.loadpackage, null, done);
    }
  }

  static loadComplete(): void {
    LoadingController.loadEnd = true;
    LoadingController.LoadAllComplete();
  }

  /** Goes on when both the time is up and the package is there. */
  static LoadAllComplete(): void {
    const here = LoadingController;
    if (here.waitMinTime || !here.loadEnd) return;
    here.progress = FULL;
    here.openStartWindows();
  }

  static openStartWindows(): void {
    const here = LoadingController;
    const openStart = () => {
      WindowMgr.Instance.openWindow(LoadingScreenWnd, { cb: () => here.ResInitComplete() });
    };
    const asksConsent =
      !PlatMgr.isNative &&
      PlatMgr.PLATFORM !== PlatformType.VivoRpk &&
      GameData.inst.getSecret() !== CONSENTED;
    if (PlatMgr.PLATFORM === PlatformType.WX) here.ResInitComplete();
    else if (asksConsent) WindowMgr.Instance.openWindow(PrivacyWnd, Handler.create(null, openStart));
    else openStart();
  }

  static ResInitComplete(): void {
    const here = LoadingController;
    if (PlatMgr.PLATFORM !== PlatformType.Ohos) PlatMgr.AdSdk.showSplash();
    PlatMgr.AdSdk.createRewardVideo();
    here.loadcomp?.run();
    here.loadcomp = null;
    here.close();
    interfaceClock.clear(here, here.ProgressLoop);
  }

  static close(): void {
    LoadingController.view?.removeFromParent();
  }

  static ProgressLoop(): void {
    const here = LoadingController;
    here.progress = Math.min(FULL, here.progress + TICK_PROGRESS);
    if (here.view) here.view.m_bar.value = here.progress;
  }

  // ---- When something does not come

  private static loadResources(): void {
    const here = LoadingController;
    const tries = ++here.tries;
    interfaceClock.once(PATIENCE_MS, here, here.offerRetry);
    PlatMgr.loadSubpackage(here, (result: { code: number }) => {
      // The latest try goes on alone.
      if (tries !== here.tries) return;
      interfaceClock.clear(here, here.offerRetry);
      if (here.view) here.view.m_type.selectedIndex = LOADING_PAGE;
      if (result.code === 0) here.loadShellPackage();
      else here.offerRetry();
    });
  }

  private static onShellPackageLoaded(_path: string, items: readonly unknown[] | null): void {
    if (items) LoadingController.loadComplete();
    else LoadingController.offerRetry();
  }

  /** Shows the failure page, whose button tries again. */
  private static offerRetry(): void {
    const { view } = LoadingController;
    if (!view) return;
    view.m_type.selectedIndex = FAILED_PAGE;
    view.m_retryBtn.onClick = () => {
      view.m_type.selectedIndex = LOADING_PAGE;
      LoadingController.loadResources();
    };
  }
}
