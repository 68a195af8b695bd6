/*
 * Turns the text messages of an Android or iOS shell into actions of the game. Each message is
 * parsed and looked up in one table, first by its type and then by its type and status. The
 * handler found there passes it on to a video, a pending request or the event bus, or answers with
 * another call of the shell. The size message fills `nativeViewSize`, which a later banner message
 * needs to reserve its space.
 */
import { EventBus } from '#core/EventBus';
import { bannerSpace } from '../bannerSpace.ts';
import { screenSize } from '../screenSize.ts';
import { VideoOutcome } from '../VideoGate.ts';
import type { ShellRequest } from './bridge.ts';
import { bridgeCall, deliverShellReply } from './bridge.ts';
import type { NativeMessage } from './NativeMessage.ts';
import { NativeMsgType as Message, readNativeMessage, NativeAdStatus as Status } from './NativeMessage.ts';
import { nativeBannerSize, nativeViewSize } from './nativeView.ts';
import { appShell } from './ShellRuntime.ts';
import { fullScreenShellVideo, rewardedShellVideo } from './ShellVideo.ts';

/** Handles a message of an Android or iOS shell. */
export function onNativeMessage(text: string): void {
  const message = readNativeMessage(text);
  const { type, status } = message;
  // The data is not logged, because it may be personal.
  console.log('NativeCallback:', type, status);
  // Some types have one handler, others have one for each status.
  const handler = messageHandlers[String(type)] ?? messageHandlers[`${type} ${status}`];
  // An entry for the type alone wins, so the entries by status of such a type would not be
  // reached.
  handler?.(message);
}

/** Shows the banner that has loaded, in a space that the game leaves free. */
function showLoadedBanner(): void {
  // Native pixels are converted through the share of the height. In a view of 2400 by 1080, the
  // banner is 1080 wide and takes `BANNER_HEIGHT_RATIO` of the height, so the same share of the
  // screen height is reserved.
  const viewHeight = nativeViewSize.height;
  // The height is unknown if the shell loads a banner unasked at the start.
  if (viewHeight > 0) bannerSpace.reserve((nativeBannerSize().height / viewHeight) * screenSize().height);
  // The banner is shown even if no space could be reserved for it.
  bridgeCall('showBannerAd');
}

const shellCaller = (method: string) => () => bridgeCall(method);
const eventSender = (event: string) => () => EventBus.Send(event);
/**
 * Does nothing if no request of this kind is pending, for example when the shell sends the same
 * result twice.
 */
const resultSender = (request: ShellRequest, code: number) => () => void deliverShellReply(request, { code });

/** Handlers by message type, or by type and status. Other messages are ignored. */
const messageHandlers: Readonly<Record<string, (message: NativeMessage) => void>> = {
  // Each side is checked on its own, so a message with only one number keeps the earlier value of
  // the other.
  [Message.NativeSize]: ({ data: { width, height } }) => {
    if (typeof width === 'number') nativeViewSize.width = width;
    if (typeof height === 'number') nativeViewSize.height = height;
  },
  [Message.OpenWebview]: ({ data: { url } }) => {
    const { width, height } = screenSize();
    // The address must start with `http:` or `https:` in upper or lower case. Others, such as
    // `file:`, are ignored.
    if (typeof url === 'string' && /^https?:/i.test(url))
      appShell()?.openWebView(url, 0, 0, width, height, true);
  },
  // This reply has an `id`, but a failed request gets a `code` of -1 instead, so the callback must
  // expect both.
  [Message.PlatformId]: ({ data: { id } }) => void deliverShellReply('platformId', { id }),

  [`${Message.InterstitialAd} ${Status.ADStatusLoadSuccess}`]: shellCaller('showInterstitialAd'),
  [`${Message.InterstitialAd} ${Status.ADStatusShowClosed}`]: shellCaller('closeInterstitialAd'),

  [`${Message.BannerAd} ${Status.ADStatusLoadSuccess}`]: showLoadedBanner,

  [`${Message.RewardAd} ${Status.ADStatusLoadSuccess}`]: () => rewardedShellVideo.load(),
  [`${Message.RewardAd} ${Status.ADStatusShowRewardSuccess}`]: () => rewardedShellVideo.handleReward(),
  [`${Message.RewardAd} ${Status.ADStatusShowSkip}`]: () =>
    void rewardedShellVideo.handleEndWithoutReward(VideoOutcome.ClosedEarly),
  [`${Message.RewardAd} ${Status.ADStatusLoadFailed}`]: () => rewardedShellVideo.fail(VideoOutcome.NotLoaded),
  [`${Message.RewardAd} ${Status.ADStatusShowRewardFailed}`]: () =>
    rewardedShellVideo.fail(VideoOutcome.Failed),
  [`${Message.RewardAd} ${Status.ADStatusShowClosed}`]: () => rewardedShellVideo.close(),

  [`${Message.FullScreenVideoAd} ${Status.ADStatusLoadSuccess}`]: () => fullScreenShellVideo.load(),
  // This type has no entry for a reward status, so watching to the finish counts as the reward.
  [`${Message.FullScreenVideoAd} ${Status.ADStatusShowFinish}`]: () => fullScreenShellVideo.handleReward(),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusShowSkip}`]: () =>
    void fullScreenShellVideo.handleEndWithoutReward(VideoOutcome.ClosedEarly),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusLoadFailed}`]: () =>
    void fullScreenShellVideo.handleEndWithoutReward(VideoOutcome.NotLoaded),
  [`${Message.FullScreenVideoAd} ${Status.ADStatusShowClosed}`]: () => fullScreenShellVideo.close(),

  [`${Message.NativeIcon} ${Status.ADStatusShowClosed}`]: eventSender(EventBus.NATIVEICON_AD_CLOSE),

  [`${Message.Initname} ${Status.ADStatusInitname}`]: resultSender('name', 0),
  [`${Message.HWSDKinit} ${Status.HWSDKinitsuccess}`]: eventSender(EventBus.HWSDKinitsuccess),
  [`${Message.HWSDKinit} ${Status.HWSDKinitfail}`]: eventSender(EventBus.HWSDKinitfail),
  [`${Message.HWLogin} ${Status.HWloginsuccess}`]: resultSender('login', 0),
  [`${Message.HWLogin} ${Status.HWloginfail}`]: resultSender('login', -1),
};
