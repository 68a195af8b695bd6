import { EventBus } from '#core/EventBus';
import { Tips } from '#core/Tips';
import { gameClock } from '#engine';
import { screenSize } from '../screenSize.ts';
import { NO_VIDEO } from '../texts.ts';
import type { Request } from './bridge.ts';
import { answer, callShell } from './bridge.ts';
import type { NativeMessage } from './NativeMessage.ts';
import { NativeMsgType as Message, readNativeMessage, NativeAdStatus as Status } from './NativeMessage.ts';
import { appShell } from './ShellRuntime.ts';

/** The shell's view in its own pixels, 0 until it has told. */
export const nativeView = { width: 0, height: 0 };

/** Does what a message of an Android or iOS shell calls for. */
export function onNativeMessage(text: string): void {
  const message = readNativeMessage(text);
  // The data stays out of the log: it can be a player's.
  console.log('NativeCallback:', message.type, message.status);
  reactions[`${message.type}`]?.(message);
  reactions[`${message.type} ${message.status}`]?.(message);
}

const call = (method: string) => () => callShell(method);
const send = (event: string) => () => EventBus.Send(event);
const reply = (request: Request, code: number) => () => void answer(request, { code });

/** A video holds the game from its first picture until the shell tells how it ended. */
const video = {};
const startVideo = (method: string) => () => {
  gameClock.pause(video);
  callShell(method);
};
const endVideo = (code: number) => () => {
  gameClock.resume(video);
  return answer('video', { code });
};
/** Nobody sees a toast for a video that nobody asked for. */
const failVideo = (code: number) => () => {
  if (endVideo(code)()) Tips.showTips(NO_VIDEO);
};
const closeVideo = (method: string) => () => {
  gameClock.resume(video);
  callShell(method);
};

/** What each message does, by its type alone or by type and status. Any other does nothing. */
const reactions: Readonly<Record<string, (message: NativeMessage) => void>> = {
  [Message.NativeSize]: ({ data: { width, height } }) => {
    if (typeof width === 'number') nativeView.width = width;
    if (typeof height === 'number') nativeView.height = height;
  },
  [Message.OpenWebview]: ({ data: { url } }) => {
    const { width, height } = screenSize();
    if (typeof url === 'string' && /^https?:/i.test(url))
      appShell()?.openWebView(url, 0, 0, width, height, true);
  },
  [Message.PlatformId]: ({ data: { id } }) => void answer('platformId', { id }),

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

  [`${Message.Initname} ${Status.ADStatusInitname}`]: reply('name', 0),
  [`${Message.HWSDKinit} ${Status.HWSDKinitsuccess}`]: send(EventBus.HWSDKinitsuccess),
  [`${Message.HWSDKinit} ${Status.HWSDKinitfail}`]: send(EventBus.HWSDKinitfail),
  [`${Message.HWLogin} ${Status.HWloginsuccess}`]: reply('login', 0),
  [`${Message.HWLogin} ${Status.HWloginfail}`]: reply('login', -1),
};
