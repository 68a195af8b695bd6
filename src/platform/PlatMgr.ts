import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { loader, soundPlayer } from '#engine';
import type { BaseAdSdk } from './ads/BaseAdSdk.ts';
import { createAdSdk } from './ads/createAdSdk.ts';
import { environment } from './environment.ts';
import { PackFiles } from './files/PackFiles.ts';
import { SHARED_SUBPACKAGE_NAME } from './files/pathInSubpackage.ts';
import { ZipPackLoader } from './files/ZipPackLoader.ts';
import { guarded } from './guarded.ts';
import { Milestone } from './Milestone.ts';
import { NativeBridge } from './NativeBridge.ts';
import { PlatformType } from './PlatformType.ts';
import { rulesOf } from './platformRules.ts';
import type { OnRequestOutcome } from './requestOutcome.ts';
import { notifyCaller } from './requestOutcome.ts';
import { detectRuntime } from './runtime/detectRuntime.ts';
import { loginHuaweiPlayer } from './runtime/loginHuaweiPlayer.ts';
import type { MiniGameRuntime, SystemInfo } from './runtime/MiniGameRuntime.ts';
import { subpackageArguments } from './runtime/runtimeDifferences.ts';
import { settings } from './settings.ts';
import { isOhos } from './shell/ShellRuntime.ts';

/** The main resource pack has no name of its own. */
const MAIN_RESOURCE_PACK_NAME = '';
const SOUND_FOLDER = `${SHARED_SUBPACKAGE_NAME}/sound/`;
const SHELL_SOUND_FILE_TYPE = 'ogg';
const DEFAULT_SOUND_FILE_TYPE = 'mp3';
/** Sound of every button that has no sound of its own. */
const DEFAULT_CLICK_SOUND = 'click';

/** Callbacks for requests whose result doesn't matter. */
const EMPTY_REQUEST_CALLBACKS = { success() {}, fail() {}, complete() {} };

/** Result codes of `getNetworkType`. */
const [ONLINE_CODE, OFFLINE_CODE] = [0, 1];

/** Detects the platform and offers its services. Results are codes; 0 means success. */
export class PlatMgr {
  static systemInfo: SystemInfo | null = null;
  /** Folder of the downloaded resource pack. Empty if the package's own files are used. */
  static resRoot = '';

  static get PLATFORM(): PlatformType {
    return environment.platform;
  }

  static get AdSdk(): BaseAdSdk {
    return environment.adSdk;
  }

  /** The global object of the mini-game runtime, or null outside of one. */
  static get PlatObj(): MiniGameRuntime | null {
    return environment.runtime;
  }

  static get isMiniGame(): boolean {
    return environment.runtime !== null;
  }

  static get isNative(): boolean {
    return NativeBridge.isNative;
  }

  static get isOhos(): boolean {
    return isOhos();
  }

  /** Name of the app that runs the Douyin game, in upper case. */
  static get ttAppName(): string | null {
    if (environment.platform !== PlatformType.TT) return null;
    return PlatMgr.systemInfo?.appName?.toUpperCase() || null;
  }

  static get isDouyin(): boolean {
    return PlatMgr.ttAppName === 'DOUYIN';
  }

  /** Detects the platform. Called once, at the start. */
  static init(): void {
    environment.platformKnown = new Milestone();
    const soundType = PlatMgr.isNative ? SHELL_SOUND_FILE_TYPE : DEFAULT_SOUND_FILE_TYPE;
    SoundMgr.instance.init(SOUND_FOLDER, soundType, DEFAULT_CLICK_SOUND);
    if (PlatMgr.isNative) PlatMgr.connectToAppShell();
    else PlatMgr.connectToMiniGameRuntime();
  }

  private static connectToAppShell(): void {
    NativeBridge.setup();
    if (PlatMgr.isOhos) PlatMgr.usePlatform(PlatformType.Ohos);
    else PlatMgr.requestPlatformFromShell();
  }

  /** Without a runtime, the game runs in a browser. */
  private static connectToMiniGameRuntime(): void {
    const { platform, runtime } = detectRuntime() ?? { platform: PlatformType.PC, runtime: null };
    PlatMgr.systemInfo = runtime?.getSystemInfoSync?.() ?? null;
    PlatMgr.usePlatform(platform, runtime);
  }

  /** Loads the resources outside the first package. Long downloads report their progress, from 0 to 1. */
  static loadSubpackage(
    caller?: object | null,
    callback?: OnRequestOutcome | null,
    onProgress: (progress: number) => void = () => {},
  ): void {
    const { platform, runtime } = environment;
    const done = (ok: boolean): void => notifyCaller(caller, callback, ok ? 0 : 1);
    if (platform === PlatformType.TT) {
      PlatMgr.loadResourcePack(() => done(true), onProgress);
      return;
    }
    if (!runtime?.loadSubpackage) {
      // Outside of a runtime, there is only one package.
      done(runtime === null);
      return;
    }
    const downloadTask = runtime.loadSubpackage({
      ...subpackageArguments(SHARED_SUBPACKAGE_NAME),
      success: () => done(true),
      fail: (error) => {
        console.error('cannot load the subpackage', error);
        done(false);
      },
    });
    if (downloadTask) guarded(downloadTask).onProgressUpdate((report) => onProgress(report.progress / 100));
  }

  /** Logs the player of a Huawei quick game in. Codes: 0 may play, 1 under age, 2 failed. Other platforms return 0. */
  static login(caller?: object | null, callback?: OnRequestOutcome | null): void {
    const { adSdk, platform, runtime } = environment;
    const done = (code: number): void => notifyCaller(caller, callback, code);
    if (platform !== PlatformType.HwRpk || !runtime) done(0);
    else adSdk.whenConfigured(() => loginHuaweiPlayer(runtime, adSdk.AppId, done));
  }

  /**
   * Checks the network. Codes: 0 online, 1 offline or unknown because the check has failed. On runtimes without this
   * check, the player counts as online.
   */
  static getNetworkType(caller?: object | null, callback?: OnRequestOutcome | null): void {
    const { runtime } = environment;
    const done = (code: number): void => notifyCaller(caller, callback, code);
    if (!runtime?.getNetworkType) {
      done(ONLINE_CODE);
      return;
    }
    runtime.getNetworkType({
      success: ({ networkType }) => done(networkType === 'none' ? OFFLINE_CODE : ONLINE_CODE),
      fail: () => {
        console.log('getNetworkType fail');
        done(OFFLINE_CODE);
      },
    });
  }

  /** Adds the game to the device's home screen, unless it is there already. */
  static installShortcut(): void {
    const { runtime } = environment;
    runtime?.hasShortcutInstalled?.({
      success: (installed) => {
        if (!installed) runtime.installShortcut?.(EMPTY_REQUEST_CALLBACKS);
      },
    });
  }

  /** Closes the app, if the runtime can do that. */
  static exitApplication(): void {
    const { runtime } = environment;
    if (runtime?.exitApplication) runtime.exitApplication(EMPTY_REQUEST_CALLBACKS);
    else runtime?.exitMiniProgram?.(EMPTY_REQUEST_CALLBACKS);
  }

  /** Calls back whenever the app comes to the foreground. */
  static OnShow(caller?: object | null, callback?: OnRequestOutcome | null): void {
    environment.runtime?.onShow?.((notice) => {
      notifyCaller(caller, callback, 0);
      EventBus.Send(EventBus.PLAT_LIFECYCLE, notice);
    });
  }

  /** Calls back whenever the app goes to the background. */
  static OnHide(caller?: object | null, callback?: OnRequestOutcome | null): void {
    environment.runtime?.onHide?.((notice) => {
      console.log('application hidden');
      notifyCaller(caller, callback, 0);
      EventBus.Send(EventBus.PLAT_HIDE, notice);
    });
  }

  /**
   * Downloads the Douyin resource pack, which contains everything from the launcher on. If it can't be used, or without a
   * content server, the package's own files are used.
   */
  private static loadResourcePack(done: () => void, onProgress: (progress: number) => void): void {
    const { adSdk } = environment;
    adSdk.whenConfigured(() => {
      if (adSdk.cdnUrl) PlatMgr.installResourcePack(adSdk.cdnUrl, done, onProgress);
      else done();
    });
  }

  /** Downloads the resource pack, unless this version is on the device, and uses it from now on. */
  private static installResourcePack(
    serverUrl: string,
    done: () => void,
    onProgress: (progress: number) => void,
  ): void {
    const usePackAndContinue = (root: string): void => {
      if (root) PlatMgr.useResourcePack(root);
      else console.error('no resource pack; using the files of the package');
      done();
    };
    ZipPackLoader.checkVersion(
      serverUrl,
      MAIN_RESOURCE_PACK_NAME,
      settings.packVersion,
      usePackAndContinue,
      onProgress,
    );
  }

  /** Makes the engine load its files from a resource pack. */
  private static useResourcePack(root: string): void {
    // After a retry, the pack is already in use.
    if (PlatMgr.resRoot === root) return;
    PlatMgr.resRoot = root;
    loader.root = root;
    loader.source = new PackFiles(loader.source, root);
  }

  /** Asks the shell for its platform. Until it replies, the game runs as on a desktop computer. */
  private static requestPlatformFromShell(): void {
    environment.platform = PlatformType.PC;
    environment.adSdk = createAdSdk(PlatformType.PC, null);
    NativeBridge.getPlatformId(PlatMgr, ({ id }) => {
      const isKnown = typeof id === 'number' && PlatformType[id] !== undefined;
      if (!isKnown) console.error('no such platform', id);
      PlatMgr.usePlatform(isKnown ? id : PlatformType.PC);
    });
  }

  private static usePlatform(platform: PlatformType, runtime: MiniGameRuntime | null = null): void {
    console.log('platform:', PlatformType[platform]);
    environment.platform = platform;
    environment.runtime = runtime;
    environment.adSdk = createAdSdk(platform, runtime);
    soundPlayer.maxPlayingSounds = rulesOf(platform).maxPlayingSounds;
    environment.platformKnown.reach();
  }
}
