import { EventBus } from '#core/EventBus';
import { Tips } from '#core/Tips';
import { gameClock, Handler, stage } from '#engine';
import type { OnOutcome } from './outcome.ts';
import { screenSize } from './screenSize.ts';
import { settings } from './settings.ts';
import type { NativeMessage } from './shell/NativeMessage.ts';
import {
  NativeMsgType as Message,
  readNativeMessage,
  NativeAdStatus as Status,
} from './shell/NativeMessage.ts';
import type { ShellBridge } from './shell/ShellRuntime.ts';
import { appShell, isOhos } from './shell/ShellRuntime.ts';
import { NO_VIDEO } from './texts.ts';

declare global {
  /** Where an app shell finds the bridge. */
  var gameBridge: unknown;
}

const BANNER_HEIGHT = 200;
/** What an interstitial leaves free of the shorter side, in native pixels. */
const INSERT_MARGIN = 80;

/** What a shell answers later. Each kind has one place for whoever waits. */
type Request = 'video' | 'platformId' | 'name' | 'login';

const FAILED = { code: -1 };

/** The one channel between the game and the Android or iOS shell around it. */
export class NativeBridge {
  static readonly OhosLoginSuccess = 'OhosLoginSuccess';

  static Bridge: ShellBridge | null = null;
  /** The shell's view in its own pixels, 0 until it has told. */
  static nativeWidth = 0;
  static nativeHeight = 0;

  private static readonly waiting = new Map<Request, Handler>();

  static get isNative(): boolean {
    return appShell() !== undefined;
  }

  static get isNativeIOS(): boolean {
    return appShell()?.os === 'ios';
  }

  static get isNativeAndroid(): boolean {
    return appShell()?.os === 'android';
  }

  /** Opens the channel, where the shell has one. */
  static setup(): void {
    const shell = appShell();
    if (shell && shell.os !== 'ohos') {
      NativeBridge.Bridge = shell.createBridge(shell.os === 'ios' ? 'GameBridge' : 'app.GameBridge');
      NativeBridge.callWithBack(NativeBridge.NativeCallback, 'NativeCallback', {});
    }
    globalThis.gameBridge = NativeBridge;
  }

  static bridgeCall(method: string, params?: object | null): unknown {
    if (!NativeBridge.Bridge) return undefined;
    console.log('执行Native方法', method);
    return NativeBridge.Bridge.call(nativeName(method), params ?? {});
  }

  static callWithBack(callback: (text: string) => void, method: string, argument: unknown): unknown {
    return NativeBridge.Bridge?.callWithBack(callback, nativeName(method), argument);
  }

  static initBUAdSDK(id: string, mediaId = '', name = ''): void {
    console.log('initBUAdSDK', id);
    NativeBridge.bridgeCall('initBUAdSDK', { id, name, mediaId, debug: false });
  }

  static initSDK(id: string): void {
    NativeBridge.bridgeCall('initSDK', { id });
  }

  /** One kind of shell knows the splash by a method of its own. */
  static showSplashAd(id: string, method = 'loadSplashAd'): void {
    NativeBridge.bridgeCall(method, { id });
  }

  static Vibrate(params: object): void {
    NativeBridge.bridgeCall('vibrate', params);
  }

  /** A strip at the bottom of the stage. */
  static showBannerAd(id: string, _height = 0, offsetY = 0): void {
    console.log('showBannerAd', id);
    const { nativeWidth, shortSide } = NativeBridge;
    if (!shortSide) return;
    const scale = nativeWidth / stage.width;
    const y = (stage.height - BANNER_HEIGHT + offsetY) * scale;
    const size = { width: shortSide, height: BANNER_HEIGHT * scale };
    NativeBridge.bridgeCall('loadBannerAd', { id, x: 0, y, ...size });
  }

  static hideBannerAd(): void {
    NativeBridge.bridgeCall('hideBannerAd');
  }

  static showInsertAd(id: string): void {
    const side = NativeBridge.shortSide - INSERT_MARGIN;
    if (side > 0) NativeBridge.bridgeCall('loadInterstitialAd', { id, width: side, height: side });
  }

  static showNativeAD(id: string): void {
    NativeBridge.bridgeCall('showNativeAD', { id });
  }

  static showIconAd(id: string): void {
    NativeBridge.bridgeCall('showIconAD', { id });
  }

  /** A rewarded video: 0 earned, 1 ended without reward, -1 not loaded, 2 failed. */
  static ads(id: string, caller?: object | null, callback?: OnOutcome | null): void {
    NativeBridge.ask('video', caller, callback, 'loadRewardVideoAd', { id, uid: settings.shellUid });
  }

  static loadFullScreenVideoAd(id: string): void {
    NativeBridge.bridgeCall('loadFullScreenVideoAd', { id });
  }

  static openApp(id: string, url = ''): void {
    NativeBridge.bridgeCall('openApp', { id, url });
  }

  /** Asks which shell this is. A reply without id means that it could not tell. */
  static getPlatformId(caller: object, callback: (reply: { readonly id?: unknown }) => void): void {
    NativeBridge.ask('platformId', caller, callback, 'getPlatformId');
  }

  static Initname(caller: object, callback: OnOutcome): void {
    NativeBridge.ask('name', caller, callback, 'Initname');
  }

  /** 0 when the player is logged in. */
  static hwLogin(caller: object, callback: OnOutcome): void {
    NativeBridge.ask('login', caller, callback, LOGIN_METHOD);
  }

  /** The HarmonyOS shell answers with the event `OhosLoginSuccess`. */
  static ohosLogin(): void {
    appShell()?.sendSync(LOGIN_METHOD, '');
  }

  /** Opens the shell's game centre. */
  static jumpgamecenter(): void {
    NativeBridge.bridgeCall('jumpgamecenter');
  }

  /** Ends the application. */
  static finishapp(): void {
    NativeBridge.bridgeCall('finishapp');
  }

  /** Opens the shell's own privacy page. */
  static YSshow(): void {
    if (isOhos()) appShell()?.sendSync('YSshow', '');
    else NativeBridge.bridgeCall('YSshow');
  }

  /** The shell's messages come in here. */
  static readonly NativeCallback = (text: string): void => {
    const message = readNativeMessage(text);
    // The data stays out of the log: it can be a player's.
    console.log('NativeCallback:', message.type, message.status);
    reactions[`${message.type}`]?.(message);
    reactions[`${message.type} ${message.status}`]?.(message);
  };

  /** Tells whoever waits. Whether anybody did. */
  static answer(request: Request, reply: object): boolean {
    const waiting = NativeBridge.waiting.get(request);
    // The place is free before the handler runs, as it may ask again.
    NativeBridge.waiting.delete(request);
    waiting?.runWith(reply);
    return waiting !== undefined;
  }

  /** Who waited in this place before is told that it failed. */
  private static ask(
    request: Request,
    caller: object | null | undefined,
    callback: ((reply: never) => void) | null | undefined,
    method: string,
    params?: object,
  ): void {
    const replaced = NativeBridge.waiting.get(request);
    NativeBridge.waiting.delete(request);
    if (caller && callback) NativeBridge.waiting.set(request, Handler.create(caller, callback));
    if (NativeBridge.Bridge) NativeBridge.bridgeCall(method, params);
    else NativeBridge.answer(request, FAILED);
    replaced?.runWith(FAILED);
  }

  private static get shortSide(): number {
    return Math.min(NativeBridge.nativeWidth, NativeBridge.nativeHeight);
  }
}

/** Every shell knows the login by this name. */
const LOGIN_METHOD = 'hwLogin';

type Reaction = (message: NativeMessage) => void;

const call = (method: string) => () => void NativeBridge.bridgeCall(method);
const send = (event: string) => () => EventBus.Send(event);
const answer = (request: Request, code: number) => () => void NativeBridge.answer(request, { code });

/** A video holds the game from its first picture until the shell tells how it ended. */
const startVideo = (method: string) => () => {
  gameClock.pause(NativeBridge);
  NativeBridge.bridgeCall(method);
};
const endVideo = (code: number) => () => {
  gameClock.resume(NativeBridge);
  return NativeBridge.answer('video', { code });
};
/** Nobody sees a toast for a video that nobody asked for. */
const failVideo = (code: number) => () => {
  if (endVideo(code)()) Tips.showTips(NO_VIDEO);
};
const closeVideo = (method: string) => () => {
  gameClock.resume(NativeBridge);
  NativeBridge.bridgeCall(method);
};

/** What each message does, by its type alone or by type and status. Any other does nothing. */
const reactions: Readonly<Record<string, Reaction>> = {
  [Message.NativeSize]: ({ data: { width, height } }) => {
    if (typeof width === 'number') NativeBridge.nativeWidth = width;
    if (typeof height === 'number') NativeBridge.nativeHeight = height;
  },
  [Message.OpenWebview]: ({ data: { url } }) => {
    const { width, height } = screenSize();
    if (typeof url === 'string' && /^https?:/i.test(url))
      appShell()?.openWebView(url, 0, 0, width, height, true);
  },
  [Message.PlatformId]: ({ data: { id } }) => void NativeBridge.answer('platformId', { id }),

  [`${Message.InterstitialAd} ${Status.ADStatusLoadSuccess}`]: call('showInterstitialAd'),
  [`${Message.InterstitialAd} ${Status.ADStatusShowClosed}`]: call('closeInterstitialAd'),

  [`${Message.BannerAd} ${Status.ADStatusLoadSuccess}`]: call('showBannerAd'),

  [`${Message.RewardAd} ${Status.ADStatusLoadSuccess}`]: startVideo('showRewardvideoAd'),
  [`${Message.RewardAd} ${Status.ADStatusShowRewardSuccess}`]: endVideo(0),
  [`${Message.RewardAd} ${Status.ADStatusShowSkip}`]: endVideo(1),
  [`${Message.RewardAd} ${Status.ADStatusLoadFailed}`]: failVideo(-1),
  [`${Message.RewardAd} ${Status.ADStatusShowRewardFailed}`]: failVideo(2),
  [`${Message.RewardAd} ${Status.ADStatusShowClosed}`]: closeVideo('closeRewardVideoAd'),

  [`${Message.FullScreenVideoAd} ${Status.ADStatusLoadSuccess}`]: startVideo('showFullScreenVideoAd'),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusShowFinish}`]: endVideo(0),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusShowSkip}`]: endVideo(1),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusLoadFailed}`]: endVideo(-1),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusShowClosed}`]: closeVideo('closeFullScreenVideoAd'),

  [`${Message.NativeIcon} ${Status.ADStatusShowClosed}`]: send(EventBus.NATIVEICON_AD_CLOSE),

  [`${Message.Initname} ${Status.ADStatusInitname}`]: answer('name', 0),
  [`${Message.HWSDKinit} ${Status.HWSDKinitsuccess}`]: send(EventBus.HWSDKinitsuccess),
  [`${Message.HWSDKinit} ${Status.HWSDKinitfail}`]: send(EventBus.HWSDKinitfail),
  [`${Message.HWLogin} ${Status.HWloginsuccess}`]: answer('login', 0),
  [`${Message.HWLogin} ${Status.HWloginfail}`]: answer('login', -1),
};

/** An iOS shell marks every method that takes something. */
function nativeName(method: string): string {
  return NativeBridge.isNativeIOS ? `${method}:` : method;
}
