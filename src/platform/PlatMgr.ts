import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { loader } from '#engine';
import type { BaseAdSdk } from './ads/BaseAdSdk.ts';
import { createAdSdk } from './ads/createAdSdk.ts';
import { current } from './current.ts';
import type { PackState } from './files/ZipPackLoader.ts';
import { ZipPackLoader } from './files/ZipPackLoader.ts';
import { guarded } from './guarded.ts';
import { Milestone } from './Milestone.ts';
import { NativeBridge } from './NativeBridge.ts';
import type { OnOutcome } from './outcome.ts';
import { notify } from './outcome.ts';
import { PlatformType } from './PlatformType.ts';
import { detectRuntime } from './runtime/detectRuntime.ts';
import { loginPlayer } from './runtime/loginPlayer.ts';
import type { MenuArea, MiniGameRuntime, SystemInfo } from './runtime/MiniGameRuntime.ts';
import { settings } from './settings.ts';
import { isOhos } from './shell/ShellRuntime.ts';

const SUBPACKAGE = 'subpack2';
const SOUND_FOLDER = 'subpack2/sound/';
const SHELL_SOUND_TYPE = 'ogg';
const SOUND_TYPE = 'mp3';
/** Of every button that has none of its own. */
const CLICK_SOUND = 'click';

/** Knows where the package runs, and offers what it may ask there. Results come as codes, 0 for success. */
export class PlatMgr {
  static systemInfo: SystemInfo | null = null;
  static menuArea: MenuArea | null = null;
  /** The folder of the resource pack, where everything is loaded from once that has come. */
  static resRoot = '';

  static get PLATFORM(): PlatformType {
    return current.platform;
  }

  static get AdSdk(): BaseAdSdk {
    return current.adSdk;
  }

  /** The mini-game runtime's global object, where there is one. */
  static get PlatObj(): MiniGameRuntime | null {
    return current.runtime;
  }

  static get isMiniGame(): boolean {
    return current.runtime !== null;
  }

  static get isNative(): boolean {
    return NativeBridge.isNative;
  }

  static get isOhos(): boolean {
    return isOhos();
  }

  /** The app around a Douyin game, in upper case. */
  static get ttAppName(): string | null {
    if (current.platform !== PlatformType.TT) return null;
    return PlatMgr.systemInfo?.appName?.toUpperCase() || null;
  }

  static get isDouyin(): boolean {
    return PlatMgr.ttAppName === 'DOUYIN';
  }

  /** Finds out where the package runs. Once, at the start. */
  static init(): void {
    current.platformKnown = new Milestone();
    SoundMgr.instance.init(SOUND_FOLDER, PlatMgr.isNative ? SHELL_SOUND_TYPE : SOUND_TYPE, CLICK_SOUND);
    if (PlatMgr.isNative) {
      NativeBridge.setup();
      if (PlatMgr.isOhos) PlatMgr.runOn(PlatformType.Ohos);
      else PlatMgr.askShell();
      return;
    }
    const { platform, runtime } = detectRuntime() ?? { platform: PlatformType.PC, runtime: null };
    PlatMgr.systemInfo = runtime?.getSystemInfoSync?.() ?? null;
    PlatMgr.menuArea =
      runtime?.getMenuButtonBoundingClientRect?.() ?? runtime?.getMenuButtonLayout?.() ?? null;
    PlatMgr.runOn(platform, runtime);
  }

  /** Makes the resources outside the first package ready, and tells which part has come where that takes long. */
  static loadSubpackage(
    caller?: object | null,
    callback?: OnOutcome | null,
    progress: (part: number) => void = () => {},
  ): void {
    const { platform, runtime } = current;
    if (platform === PlatformType.TT) {
      PlatMgr.loadPack((ok) => notify(caller, callback, ok ? 0 : 1), progress);
      return;
    }
    if (!runtime?.loadSubpackage) {
      notify(caller, callback, runtime ? 1 : 0);
      return;
    }
    const download = runtime.loadSubpackage({
      name: SUBPACKAGE,
      subpackage: SUBPACKAGE,
      success: () => notify(caller, callback, 0),
      fail: (error) => {
        console.error('cannot load the subpackage', error);
        notify(caller, callback, 1);
      },
    });
    if (download) guarded(download).onProgressUpdate((report) => progress(report.progress / 100));
  }

  /** The Huawei quick game's login: 0 play on, 1 under age, 2 failed. Elsewhere nobody has to log in. */
  static login(caller?: object | null, callback?: OnOutcome | null): void {
    const { adSdk, platform, runtime } = current;
    const done = (code: number): void => notify(caller, callback, code);
    if (platform !== PlatformType.HwRpk || !runtime) done(0);
    else adSdk.whenConfigured(() => loginPlayer(runtime, adSdk.AppId, done));
  }

  /** Whether there is a network: 0 yes, 1 no. A runtime that cannot tell is taken at its best. */
  static getNetworkType(caller?: object | null, callback?: OnOutcome | null): void {
    const { runtime } = current;
    const done = (code: number): void => notify(caller, callback, code);
    if (!runtime?.getNetworkType) {
      done(0);
      return;
    }
    runtime.getNetworkType({
      success: ({ networkType }) => done(networkType === 'none' ? 1 : 0),
      fail: () => {
        console.log('getNetworkType fail');
        done(1);
      },
    });
  }

  /** Puts the game on the device's desktop, unless it is there. */
  static installShortcut(): void {
    const { runtime } = current;
    runtime?.hasShortcutInstalled?.({
      success: (installed) => {
        if (!installed) runtime.installShortcut?.({ success() {}, fail() {}, complete() {} });
      },
    });
  }

  /** Leaves the application, where the runtime can. */
  static exitApplication(): void {
    current.runtime?.exitApplication?.({ success() {}, fail() {}, complete() {} });
  }

  /** Hears whenever the application comes to the front. */
  static OnShow(caller?: object | null, callback?: OnOutcome | null): void {
    current.runtime?.onShow?.((notice) => {
      notify(caller, callback, 0);
      EventBus.Send(EventBus.PLAT_LIFECYCLE, notice);
    });
  }

  /** Hears whenever the application goes to the background. */
  static OnHide(caller?: object | null, callback?: OnOutcome | null): void {
    current.runtime?.onHide?.((notice) => {
      console.log('application hidden');
      notify(caller, callback, 0);
      EventBus.Send(EventBus.PLAT_HIDE, notice);
    });
  }

  /** On Douyin everything from the launcher on comes in a pack from a content server, if there is one. */
  private static loadPack(done: (ok: boolean) => void, progress: (part: number) => void): void {
    const { adSdk } = current;
    adSdk.whenConfigured(() => {
      const use = ({ ready, root }: PackState): void => {
        if (!ready) console.error('the resource pack did not come; in use:', root);
        if (root) {
          PlatMgr.resRoot = root;
          loader.root = root;
        }
        done(root !== null);
      };
      if (!adSdk.cdnUrl) done(true);
      else ZipPackLoader.checkVersion(adSdk.cdnUrl, '', settings.packVersion, use, progress);
    });
  }

  /** Until the shell has told what it is, it counts as the desktop. */
  private static askShell(): void {
    current.platform = PlatformType.PC;
    current.adSdk = createAdSdk(PlatformType.PC, null);
    NativeBridge.getPlatformId(PlatMgr, ({ id }) => {
      const known = typeof id === 'number' && PlatformType[id] !== undefined;
      if (!known) console.error('no such platform', id);
      PlatMgr.runOn(known ? id : PlatformType.PC);
    });
  }

  private static runOn(platform: PlatformType, runtime: MiniGameRuntime | null = null): void {
    console.log('platform:', PlatformType[platform]);
    current.platform = platform;
    current.runtime = runtime;
    current.adSdk = createAdSdk(platform, runtime);
    current.platformKnown.reach();
  }
}
