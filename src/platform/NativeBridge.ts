import { EventBus } from '#core/EventBus';
import { stage } from '#engine';
import type { OnOutcome } from './outcome.ts';
import { settings } from './settings.ts';
import { bridgeCall, openBridge, requestFromShell } from './shell/bridge.ts';
import { nativeViewSize, onNativeMessage } from './shell/onNativeMessage.ts';
import { appShell, isOhos } from './shell/ShellRuntime.ts';
import { rewardVideo } from './shell/ShellVideo.ts';
import type { VideoGate } from './VideoGate.ts';

declare global {
  /** Where an app shell finds the bridge. */
  var gameBridge: unknown;
}

/** In units of the stage. */
const BANNER_HEIGHT = 200;
/** On a lower strip nobody can read an ad. */
const MIN_BANNER_HEIGHT = 36;
/** What an interstitial leaves free of the shorter side, in native pixels. */
const INSERT_MARGIN_PX = 80;
/** Every shell knows the login by this name. */
const LOGIN_METHOD = 'hwLogin';

/** What the game asks of the app shell around it. Without one nothing happens, and whoever waits hears that. */
export class NativeBridge {
  /** The event that tells that `ohosLogin` went well. */
  static readonly OhosLoginSuccess = 'OhosLoginSuccess';

  /** The shell's messages come in here. */
  static readonly NativeCallback = onNativeMessage;

  /** Calls any method of the shell. */
  static readonly bridgeCall = bridgeCall;

  static get isNative(): boolean {
    return appShell() !== undefined;
  }

  static setup(): void {
    openBridge(NativeBridge.NativeCallback);
    rewardVideo.forget();
    globalThis.gameBridge = NativeBridge;
  }

  // ---- Ads

  static initBUAdSDK(id: string, mediaId = '', name = ''): void {
    bridgeCall('initBUAdSDK', { id, name, mediaId, debug: false });
  }

  /** One kind of shell knows the splash by a method of its own. */
  static showSplashAd(id: string, method = 'loadSplashAd'): void {
    bridgeCall(method, { id });
  }

  /** A strip at the bottom of the screen: beneath the stage where a squarer screen leaves room for it, else upon it. */
  static showBannerAd(id: string, _height = 0, offsetY = 0): void {
    const width = shorterSideOfView();
    if (!width) return;
    const scale = Math.min(nativeViewSize.width / stage.width, nativeViewSize.height / stage.height);
    const heightBelowStage = (nativeViewSize.height / scale - stage.height) / 2;
    const height =
      heightBelowStage < MIN_BANNER_HEIGHT ? BANNER_HEIGHT : Math.min(BANNER_HEIGHT, heightBelowStage);
    const y = nativeViewSize.height - (height - offsetY) * scale;
    bridgeCall('loadBannerAd', { id, x: 0, y, width, height: height * scale });
  }

  static hideBannerAd(): void {
    bridgeCall('hideBannerAd');
  }

  static showInsertAd(id: string): void {
    const side = shorterSideOfView() - INSERT_MARGIN_PX;
    if (side > 0) bridgeCall('loadInterstitialAd', { id, width: side, height: side });
  }

  static showNativeAD(id: string): void {
    bridgeCall('showNativeAD', { id });
  }

  static showIconAd(id: string): void {
    bridgeCall('showIconAD', { id });
  }

  /** A rewarded video: 0 earned, 1 ended without reward, -1 not loaded, 2 failed. */
  static ads(id: string, caller?: object | null, callback?: OnOutcome | null, gate?: VideoGate): void {
    const { isThere } = rewardVideo;
    rewardVideo.expect(gate ?? null);
    requestFromShell('video', caller, callback, isThere ? null : 'loadRewardVideoAd', {
      id,
      uid: settings.shellUid,
    });
    if (isThere) rewardVideo.start();
  }

  static loadFullScreenVideoAd(id: string): void {
    bridgeCall('loadFullScreenVideoAd', { id });
  }

  // ---- The shell and its player

  /** Asks which shell this is. A reply without id means that it could not tell. */
  static getPlatformId(caller: object, callback: (reply: { readonly id?: unknown }) => void): void {
    requestFromShell('platformId', caller, callback, 'getPlatformId');
  }

  /** Starts the platform's own service: `HWSDKinitsuccess` or `HWSDKinitfail` tells how it went. */
  static initSDK(id: string): void {
    bridgeCall('initSDK', { id }, () => EventBus.Send(EventBus.HWSDKinitfail));
  }

  /** 0 when the player is logged in. */
  static hwLogin(caller: object, callback: OnOutcome): void {
    requestFromShell('login', caller, callback, LOGIN_METHOD);
  }

  static ohosLogin(): void {
    appShell()?.sendSync(LOGIN_METHOD, '');
  }

  static Initname(caller: object, callback: OnOutcome): void {
    requestFromShell('name', caller, callback, 'Initname');
  }

  static Vibrate(params: object): void {
    bridgeCall('vibrate', params);
  }

  static openApp(id: string, url = ''): void {
    bridgeCall('openApp', { id, url });
  }

  /** Opens the shell's game centre. */
  static jumpgamecenter(): void {
    bridgeCall('jumpgamecenter');
  }

  /** Opens the shell's own privacy page. */
  static YSshow(): void {
    if (isOhos()) appShell()?.sendSync('YSshow', '');
    else bridgeCall('YSshow');
  }

  /** Ends the application. */
  static finishapp(): void {
    bridgeCall('finishapp');
  }
}

function shorterSideOfView(): number {
  return Math.min(nativeViewSize.width, nativeViewSize.height);
}
