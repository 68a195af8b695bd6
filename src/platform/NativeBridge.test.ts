import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { stage } from '#engine';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOnPlatform } from './fakes/startOnPlatform.ts';
import { NativeBridge } from './NativeBridge.ts';
import type { Outcome } from './outcome.ts';
import { PlatformType } from './PlatformType.ts';
import { NativeMsgType as Message, NativeAdStatus as Status } from './shell/NativeMessage.ts';

let shell: FakeShell;
/** The replies that requests have received, such as "login 0". Code 0 means success. */
let replies: string[];

const recordReply =
  (request: string) =>
  ({ code }: Outcome): number =>
    replies.push(`${request} ${code}`);

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  shell = new FakeShell('android', PlatformType.HwApk);
  startOnPlatform({ gameShell: shell });
  replies = [];
});

test('a reply reaches only the request of the same kind', () => {
  NativeBridge.ads('id', {}, recordReply('video'));
  NativeBridge.hwLogin({}, recordReply('login'));

  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  expect(replies).toEqual(['login 0']);

  shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
  expect(replies).toEqual(['login 0', 'video 0']);
});

test('only messages about the end of a rewarded video answer its request', () => {
  NativeBridge.ads('id', {}, recordReply('video'));

  shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
  shell.sendMessage(Message.NativeIcon, Status.ADStatusShowRewardSuccess);
  shell.sendMessage(Message.FullScreenVideoAd, Status.ADStatusLoading);

  expect(replies).toEqual([]);
});

test('a callback can send the same request again', () => {
  NativeBridge.hwLogin({}, () => NativeBridge.hwLogin({}, recordReply('second login')));

  shell.sendMessage(Message.HWLogin, Status.HWloginfail);
  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess);

  expect(replies).toEqual(['second login 0']);
});

test('a request fails at once without a bridge to the shell', () => {
  startOnPlatform({ gameShell: new FakeShell('ohos') });

  NativeBridge.hwLogin({}, recordReply('login'));

  expect(replies).toEqual(['login -1']);
});

test('invalid and unknown messages of the shell are ignored', () => {
  shell.calls = [];

  NativeBridge.NativeCallback('{"type": 10004, ');
  NativeBridge.NativeCallback('null');
  shell.sendMessage(Message.OtherAd, Status.ADStatusLoadFailed);
  shell.sendMessage(Message.OpenWebview, 0, { url: 'javascript:alert(1)' });
  expect(shell.calledMethods).toEqual([]);

  // Valid messages still work.
  shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
  expect(shell.calledMethods).toEqual(['showRewardvideoAd', 'closeRewardVideoAd']);
});

test('personal data in messages of the shell is not logged', () => {
  const log = vi.spyOn(console, 'log');

  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess, { player: 'secret' });

  expect(JSON.stringify(log.mock.calls)).not.toContain('secret');
});

test('banners and interstitials are shown only after the shell has sent its screen size', () => {
  shell.sendMessage(Message.NativeSize, 0, { width: 0, height: 0 });
  shell.calls = [];
  NativeBridge.showBannerAd('b');
  NativeBridge.showInsertAd('i');
  expect(shell.calls).toEqual([]);

  shell.sendMessage(Message.NativeSize, 0, { width: 2400, height: 1080 });
  NativeBridge.showBannerAd('b');
  NativeBridge.showInsertAd('i');
  expect(shell.calledMethods).toEqual(['loadBannerAd', 'loadInterstitialAd']);
});

test('banners and interstitials are not wider than the shorter side of the screen', () => {
  const screen = { width: 2400, height: 1080 };
  stage.setSize(1600, 720);
  const nativePixelsPerStageUnit = screen.height / stage.height;
  shell.sendMessage(Message.NativeSize, 0, screen);
  shell.calls = [];

  NativeBridge.showBannerAd('b');
  NativeBridge.showInsertAd('i');
  stage.setSize(1280, 720);

  const bannerHeight = 200 * nativePixelsPerStageUnit;
  const interstitialSize = screen.height - 80;
  expect(shell.calls.map(({ params }) => params)).toEqual([
    { id: 'b', x: 0, y: screen.height - bannerHeight, width: screen.height, height: bannerHeight },
    { id: 'i', width: interstitialSize, height: interstitialSize },
  ]);
});

test.each([
  { format: '4:3', place: 'below the stage', width: 2048, height: 1536, banner: { y: 1344, height: 192 } },
  { format: '16:10', place: 'below the stage', width: 1920, height: 1200, banner: { y: 1140, height: 60 } },
  { format: '16:9', place: 'over the stage', width: 1920, height: 1080, banner: { y: 780, height: 300 } },
])('on a $format screen, a banner appears $place', ({ width, height, banner }) => {
  shell.sendMessage(Message.NativeSize, 0, { width, height });

  NativeBridge.showBannerAd('b');

  expect(shell.calls.at(-1)?.params).toMatchObject(banner);
});

test('an event is sent when the ad service fails to start', () => {
  const onFail = vi.fn();
  EventBus.On(EventBus.HWSDKinitfail, null, onFail);

  shell.sendMessage(Message.HWSDKinit, Status.HWSDKinitsuccess);
  expect(onFail).not.toHaveBeenCalled();

  shell.sendMessage(Message.HWSDKinit, Status.HWSDKinitfail);
  expect(onFail).toHaveBeenCalledWith();
  EventBus.offAll(EventBus.HWSDKinitfail);
});

test('a shell method without arguments receives an empty object', () => {
  NativeBridge.bridgeCall('vibrate', null);

  expect(shell.calls.at(-1)?.params).toEqual({});
});

test('method names for an iOS shell end with a colon', () => {
  const iosShell = new FakeShell('ios');
  startOnPlatform({ gameShell: iosShell });

  NativeBridge.YSshow();

  expect(iosShell.calledMethods).toEqual(['getPlatformId:', 'YSshow:']);
});
