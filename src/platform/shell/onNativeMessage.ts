import { EventBus } from '#core/EventBus';
import { screenSize } from '../screenSize.ts';
import { VideoOutcome } from '../VideoGate.ts';
import type { Request } from './bridge.ts';
import { answer, bridgeCall } from './bridge.ts';
import type { NativeMessage } from './NativeMessage.ts';
import { NativeMsgType as Message, readNativeMessage, NativeAdStatus as Status } from './NativeMessage.ts';
import { appShell } from './ShellRuntime.ts';
import { fullScreenVideo, rewardVideo } from './ShellVideo.ts';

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

const call = (method: string) => () => bridgeCall(method);
const send = (event: string) => () => EventBus.Send(event);
const reply = (request: Request, code: number) => () => void answer(request, { code });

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

  [`${Message.RewardAd} ${Status.ADStatusLoadSuccess}`]: () => rewardVideo.load(),
  [`${Message.RewardAd} ${Status.ADStatusShowRewardSuccess}`]: () => rewardVideo.earn(),
  [`${Message.RewardAd} ${Status.ADStatusShowSkip}`]: () => void rewardVideo.end(VideoOutcome.ClosedEarly),
  [`${Message.RewardAd} ${Status.ADStatusLoadFailed}`]: () => rewardVideo.fail(VideoOutcome.NotLoaded),
  [`${Message.RewardAd} ${Status.ADStatusShowRewardFailed}`]: () => rewardVideo.fail(VideoOutcome.Failed),
  [`${Message.RewardAd} ${Status.ADStatusShowClosed}`]: () => rewardVideo.close(),

  [`${Message.FullScreenVideoAd} ${Status.ADStatusLoadSuccess}`]: () => fullScreenVideo.load(),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusShowFinish}`]: () => fullScreenVideo.earn(),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusShowSkip}`]: () =>
    void fullScreenVideo.end(VideoOutcome.ClosedEarly),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusLoadFailed}`]: () =>
    void fullScreenVideo.end(VideoOutcome.NotLoaded),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusShowClosed}`]: () => fullScreenVideo.close(),

  [`${Message.NativeIcon} ${Status.ADStatusShowClosed}`]: send(EventBus.NATIVEICON_AD_CLOSE),

  [`${Message.Initname} ${Status.ADStatusInitname}`]: reply('name', 0),
  [`${Message.HWSDKinit} ${Status.HWSDKinitsuccess}`]: send(EventBus.HWSDKinitsuccess),
  [`${Message.HWSDKinit} ${Status.HWSDKinitfail}`]: send(EventBus.HWSDKinitfail),
  [`${Message.HWLogin} ${Status.HWloginsuccess}`]: reply('login', 0),
  [`${Message.HWLogin} ${Status.HWloginfail}`]: reply('login', -1),
};
