import { EventBus } from '#core/EventBus';
import { stage } from '#engine';
import { bannerSpace } from './bannerSpace.ts';
import type { OnRequestOutcome } from './requestOutcome.ts';
import { settings } from './settings.ts';
import { awaitShellReply, bridgeCall, openShellBridge, requestFromShell } from './shell/bridge.ts';
import { nativeBannerSize, nativeViewSize, shorterSideOfNativeView } from './shell/nativeView.ts';
import { onNativeMessage } from './shell/onNativeMessage.ts';
import { appShell, isOhos } from './shell/ShellRuntime.ts';
import { rewardedShellVideo } from './shell/ShellVideo.ts';
import type { VideoGate } from './VideoGate.ts';

declare global {
  /** App shells expect the bridge in this global variable. */
  var gameBridge: unknown;
}

/** An interstitial is this much narrower than the shorter side of the screen, in native pixels. */
const INTERSTITIAL_MARGIN_PX = 80;
/** All shells use this name for the login. */
const LOGIN_METHOD = 'hwLogin';

/** Calls into the app shell around the game. Without a shell, nothing happens and requests fail at once. */
export class NativeBridge {
  /** Event that is sent after a successful `ohosLogin`. */
  static readonly OhosLoginSuccess = 'OhosLoginSuccess';

  /** Receives the messages of the shell. */
  static readonly NativeCallback = onNativeMessage;

  static readonly bridgeCall = bridgeCall;

  /** Whether the game runs in an app shell. */
  static get isNative(): boolean {
    return appShell() !== undefined;
  }

  /** Connects to the shell. Called once, at the start. */
  static setup(): void {
    openShellBridge(NativeBridge.NativeCallback);
    rewardedShellVideo.reset();
    globalThis.gameBridge = NativeBridge;
  }

  // ---- Ads

  /** Starts the ad service of the shell. */
  static initBUAdSDK(id: string, mediaId = '', name = ''): void {
    bridgeCall('initBUAdSDK', { id, name, mediaId, debug: false });
  }

  /** Shows the splash ad. One kind of shell has its own method for this. */
  static showSplashAd(id: string, method = 'loadSplashAd'): void {
    bridgeCall(method, { id });
  }

  /** Shows a banner at the bottom of the screen. `offsetY` moves it down by stage units, partly out of the screen. */
  static showBannerAd(id: string, _unused = 0, offsetY = 0): void {
    const { width, height } = nativeBannerSize();
    // The shell has not reported the size of its view yet.
    if (width === 0) return;
    const x = (nativeViewSize.width - width) / 2;
    const y = nativeViewSize.height - height + toNativePixels(offsetY);
    bridgeCall('loadBannerAd', { id, x, y, width, height });
  }

  static hideBannerAd(): void {
    bannerSpace.release();
    bridgeCall('hideBannerAd');
  }

  /** Shows an interstitial. */
  static showInsertAd(id: string): void {
    const side = shorterSideOfNativeView() - INTERSTITIAL_MARGIN_PX;
    if (side > 0) bridgeCall('loadInterstitialAd', { id, width: side, height: side });
  }

  static showNativeAD(id: string): void {
    bridgeCall('showNativeAD', { id });
  }

  /** Shows a small ad that looks like the icon of an app. */
  static showIconAd(id: string): void {
    bridgeCall('showIconAD', { id });
  }

  /** Shows a rewarded video, and calls back with its `VideoOutcome`. Notifies `gate` when it starts and closes. */
  static ads(id: string, caller?: object | null, callback?: OnRequestOutcome | null, gate?: VideoGate): void {
    awaitShellReply('video', caller, callback, (fail) => {
      const load = (): void => bridgeCall('loadRewardVideoAd', { id, uid: settings.shellUid }, fail);
      rewardedShellVideo.play(load, gate);
    });
  }

  static loadFullScreenVideoAd(id: string): void {
    bridgeCall('loadFullScreenVideoAd', { id });
  }

  // ---- Shell and player

  /** Asks the shell for its platform number. A reply without an id means that the shell doesn't know it. */
  static getPlatformId(caller: object, callback: (reply: { readonly id?: unknown }) => void): void {
    requestFromShell('platformId', caller, callback, 'getPlatformId');
  }

  /** Starts the platform's own service. The result is sent as event `HWSDKinitsuccess` or `HWSDKinitfail`. */
  static initSDK(id: string): void {
    bridgeCall('initSDK', { id }, () => EventBus.Send(EventBus.HWSDKinitfail));
  }

  /** Logs the player in. Code 0 means success. */
  static hwLogin(caller: object, callback: OnRequestOutcome): void {
    requestFromShell('login', caller, callback, LOGIN_METHOD);
  }

  /** Logs the player of the HarmonyOS shell in. Sends `OhosLoginSuccess` afterwards. */
  static ohosLogin(): void {
    appShell()?.sendSync(LOGIN_METHOD, '');
  }

  /** Sends the request `Initname`. Code 0 means success. */
  static Initname(caller: object, callback: OnRequestOutcome): void {
    requestFromShell('name', caller, callback, 'Initname');
  }

  static Vibrate(params: object): void {
    bridgeCall('vibrate', params);
  }

  /** Opens another app on the device. */
  static openApp(id: string, url = ''): void {
    bridgeCall('openApp', { id, url });
  }

  /** Opens the game centre of the platform. */
  static jumpgamecenter(): void {
    bridgeCall('jumpgamecenter');
  }

  /** Shows the privacy text of the shell. */
  static YSshow(): void {
    if (isOhos()) appShell()?.sendSync('YSshow', '');
    else bridgeCall('YSshow');
  }

  /** Closes the app. */
  static finishapp(): void {
    bridgeCall('finishapp');
  }
}

/** Converts a length on the stage to native pixels, which the shell expects. */
function toNativePixels(stageLength: number): number {
  const { width, height } = nativeViewSize;
  return stageLength * Math.min(width / stage.width, height / stage.height);
}
