/*
 * Tests the bridge between the game and its app shell in both directions. Calls to `NativeBridge`
 * end up in `shell.calls` of a `FakeShell`, and `sendMessage` plays the part of the shell that
 * answers. Outcomes of requests are collected as text in `replies`. `startOnPlatform` has to run
 * before the bridge is used, since it connects the bridge to the given shell; a test that needs
 * another kind of shell calls it again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { bannerSpace } from './bannerSpace.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOnPlatform } from './fakes/startOnPlatform.ts';
import { NativeBridge } from './NativeBridge.ts';
import { PlatformType } from './PlatformType.ts';
import type { RequestOutcome } from './requestOutcome.ts';
import { NativeMsgType as Message, NativeAdStatus as Status } from './shell/NativeMessage.ts';

let shell: FakeShell;
/** The replies that requests have received, such as "login succeeded". */
let replies: string[];

/**
 * A code that is not listed here shows up as its number, so an unexpected outcome still fails the
 * comparison with a readable text.
 */
const resultsByCode: Readonly<Record<number, string>> = { 0: 'succeeded', [-1]: 'failed' };

const recordReply =
  (request: string) =>
  ({ code }: RequestOutcome): number =>
    replies.push(`${request} ${resultsByCode[code] ?? code}`);

const sendScreenSize = (size: { width: number; height: number }): void =>
  shell.sendMessage(Message.NativeSize, 0, size);

// The start itself already calls the shell, so tests that compare the whole list of calls empty it
// first or expect the call of the start too.
beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  shell = new FakeShell('android', PlatformType.HwApk);
  startOnPlatform({ gameShell: shell });
  replies = [];
});

// The video is requested first but answered last: replies are matched by the kind of message, not
// by the order of the requests.
test('a reply reaches only the request of the same kind', () => {
  NativeBridge.ads('id', {}, recordReply('video'));
  NativeBridge.hwLogin({}, recordReply('login'));

  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  expect(replies).toEqual(['login succeeded']);

  shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
  expect(replies).toEqual(['login succeeded', 'video succeeded']);
});

test('a request for a rewarded video is answered only when the reward is reported', () => {
  NativeBridge.ads('id', {}, recordReply('video'));

  // Some shells report that the video has closed before they report its reward.
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
  // These messages are about other ads.
  shell.sendMessage(Message.NativeIcon, Status.ADStatusShowRewardSuccess);
  shell.sendMessage(Message.FullScreenVideoAd, Status.ADStatusLoading);
  expect(replies).toEqual([]);

  shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
  expect(replies).toEqual(['video succeeded']);
});

// The second login starts inside the callback of the first. The first request must therefore be
// finished before its callback runs, or the same failure message would also answer the second one.
test('a second login, started as soon as the first one fails, gets exactly one reply', () => {
  const logInAgain = () => NativeBridge.hwLogin({}, recordReply('second login'));
  NativeBridge.hwLogin({}, logInAgain);

  shell.sendMessage(Message.HWLogin, Status.HWloginfail);
  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  // The shell repeats its message, but no request is waiting any more.
  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess);

  expect(replies).toEqual(['second login succeeded']);
});

// The failure arrives within the call to `hwLogin`: the test checks it without waiting.
test('a request fails at once in a shell without a bridge', () => {
  const shellWithoutBridge = new FakeShell('ohos');
  startOnPlatform({ gameShell: shellWithoutBridge });

  NativeBridge.hwLogin({}, recordReply('login'));

  expect(replies).toEqual(['login failed']);
});

test('invalid and unknown messages of the shell are ignored', () => {
  shell.calls = [];

  // The cut-off text can't be parsed as JSON, whereas 'null' can, but gives no object to read a
  // type from.
  const incompleteText = '{"type": 10004, ';
  NativeBridge.NativeCallback(incompleteText);
  NativeBridge.NativeCallback('null');
  const unusedKindOfAd = Message.OtherAd;
  shell.sendMessage(unusedKindOfAd, Status.ADStatusLoadFailed);
  const unsafeUrl = 'javascript:alert(1)';
  shell.sendMessage(Message.OpenWebview, 0, { url: unsafeUrl });
  expect(shell.calledMethods).toEqual([]);

  // Valid messages still work.
  shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
  // No video was requested in this test: the shell's messages alone cause these two calls.
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
  expect(shell.calledMethods).toEqual(['showRewardvideoAd', 'closeRewardVideoAd']);
});

test('personal data in messages of the shell is not logged', () => {
  const log = vi.spyOn(console, 'log');

  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess, { player: 'secret' });

  expect(JSON.stringify(log.mock.calls)).not.toContain('secret');
});

test('banners and interstitials are shown only when the size of the screen is known', () => {
  // With 0 × 0, the banner has width 0 and the side of the interstitial is 0 - 80 = -80, so
  // neither reaches the shell.
  const unknownSize = { width: 0, height: 0 };
  sendScreenSize(unknownSize);
  shell.calls = [];
  NativeBridge.showBannerAd('b');
  NativeBridge.showInsertAd('i');
  expect(shell.calls).toEqual([]);

  sendScreenSize({ width: 2400, height: 1080 });
  NativeBridge.showBannerAd('b');
  NativeBridge.showInsertAd('i');
  expect(shell.calledMethods).toEqual(['loadBannerAd', 'loadInterstitialAd']);
});

test('a banner is at the bottom of the screen, and the game leaves this space free when it appears', () => {
  vi.stubGlobal('innerWidth', 800);
  vi.stubGlobal('innerHeight', 360);
  // 2400 / 800 and 1080 / 360 are both 3.
  const nativePixelsPerScreenPixel = 3;
  sendScreenSize({ width: 2400, height: 1080 });

  NativeBridge.showBannerAd('b');
  // Centred and flush with the lower edge: x = (2400 - 1080) / 2 = 660 and y = 1080 - 171 = 909.
  const banner = { id: 'b', x: 660, y: 909, width: 1080, height: 171 };
  expect(shell.calls.at(-1)?.params).toEqual(banner);
  expect(bannerSpace.height).toBe(0);

  // Space is reserved on this message, not on the request: 171 / 3 = 57 screen pixels. Hiding
  // frees it without waiting for the shell.
  shell.sendMessage(Message.BannerAd, Status.ADStatusLoadSuccess);
  expect(bannerSpace.height).toBeCloseTo(banner.height / nativePixelsPerScreenPixel);
  NativeBridge.hideBannerAd();
  expect(bannerSpace.height).toBe(0);
});

test('an interstitial is a little narrower than the shorter side of the screen', () => {
  sendScreenSize({ width: 2400, height: 1080 });

  NativeBridge.showInsertAd('i');

  // The shorter side is 1080, less the margin of 80.
  expect(shell.calls.at(-1)?.params).toEqual({ id: 'i', width: 1000, height: 1000 });
});

test('an event is sent when the ad service fails to start', () => {
  const onFail = vi.fn();
  EventBus.On(EventBus.HWSDKinitfail, null, onFail);

  shell.sendMessage(Message.HWSDKinit, Status.HWSDKinitsuccess);
  expect(onFail).not.toHaveBeenCalled();

  shell.sendMessage(Message.HWSDKinit, Status.HWSDKinitfail);
  expect(onFail).toHaveBeenCalledWith();
  // The event bus is shared, so the listener would otherwise outlive this test.
  EventBus.offAll(EventBus.HWSDKinitfail);
});

test('a method of the app shell gets an empty object when the game passes no arguments', () => {
  NativeBridge.bridgeCall('vibrate', null);

  expect(shell.calls.at(-1)?.params).toEqual({});
});

test('method names for an iOS shell end with a colon', () => {
  const iosShell = new FakeShell('ios');
  startOnPlatform({ gameShell: iosShell });

  NativeBridge.YSshow();

  // The first call comes from the start, the second from the test. An Objective-C method name that
  // takes one argument ends with a colon.
  expect(iosShell.calledMethods).toEqual(['getPlatformId:', 'YSshow:']);
});
