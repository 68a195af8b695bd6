import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { stage } from '#engine';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOn } from './fakes/startOn.ts';
import { NativeBridge } from './NativeBridge.ts';
import type { Outcome } from './outcome.ts';
import { PlatformType } from './PlatformType.ts';
import { NativeMsgType as Message, NativeAdStatus as Status } from './shell/NativeMessage.ts';

let shell: FakeShell;
let told: string[];

const note =
  (who: string) =>
  ({ code }: Outcome): number =>
    told.push(`${who} ${code}`);

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  shell = new FakeShell('android', PlatformType.HwApk);
  startOn({ gameShell: shell });
  told = [];
});

test('a reply reaches only whoever waits for its kind', () => {
  NativeBridge.ads('id', {}, note('video'));
  NativeBridge.hwLogin({}, note('login'));
  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  expect(told).toEqual(['login 0']);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
  shell.sendMessage(Message.NativeIcon, Status.ADStatusShowRewardSuccess);
  shell.sendMessage(Message.FullScreenVideoAd, Status.ADStatusLoading);
  expect(told).toEqual(['login 0']);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
  expect(told).toEqual(['login 0', 'video 0']);
});

test('whoever is answered can ask again at once', () => {
  NativeBridge.hwLogin({}, () => NativeBridge.hwLogin({}, note('second')));
  shell.sendMessage(Message.HWLogin, Status.HWloginfail);
  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  expect(told).toEqual(['second 0']);
});

test('a request that no shell can hear fails at once', () => {
  startOn({ gameShell: new FakeShell('ohos') });
  NativeBridge.hwLogin({}, note('login'));
  expect(told).toEqual(['login -1']);
});

test('the video that the shell has loaded is shown; broken and unknown messages do nothing', () => {
  shell.calls = [];
  NativeBridge.NativeCallback('{"type": 10004, ');
  NativeBridge.NativeCallback('null');
  shell.sendMessage(Message.OtherAd, Status.ADStatusLoadFailed);
  shell.sendMessage(Message.OpenWebview, 0, { url: 'javascript:alert(1)' });
  shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
  expect(shell.methods).toEqual(['showRewardvideoAd', 'closeRewardVideoAd']);
});

test('nothing that a shell tells about a player gets into the log', () => {
  const log = vi.spyOn(console, 'log');
  shell.sendMessage(Message.HWLogin, Status.HWloginsuccess, { player: 'secret' });
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret');
});

test('banners and interstitials have a size once the shell has told its own', () => {
  stage.setSize(1600, 720);
  shell.sendMessage(Message.NativeSize, 0, { width: 0, height: 0 });
  shell.calls = [];
  NativeBridge.showBannerAd('b');
  NativeBridge.showInsertAd('i');
  expect(shell.calls).toEqual([]);
  shell.sendMessage(Message.NativeSize, 0, { width: 2400, height: 1080 });
  NativeBridge.showBannerAd('b');
  NativeBridge.showInsertAd('i');
  expect(shell.calls.map(({ params }) => params)).toEqual([
    { id: 'b', x: 0, y: 780, width: 1080, height: 300 },
    { id: 'i', width: 1000, height: 1000 },
  ]);
  stage.setSize(1280, 720);
});

test.each([
  { screen: '4:3, beneath the picture', width: 2048, height: 1536, banner: { y: 1344, height: 192 } },
  { screen: '16:10, beneath the picture', width: 1920, height: 1200, banner: { y: 1140, height: 60 } },
  { screen: '16:9, upon it', width: 1920, height: 1080, banner: { y: 780, height: 300 } },
])('where a banner lies on a screen of $screen', ({ width, height, banner }) => {
  shell.sendMessage(Message.NativeSize, 0, { width, height });
  NativeBridge.showBannerAd('b');
  expect(shell.calls.at(-1)?.params).toMatchObject(banner);
});

test('the start of the ad service comes back as an event', () => {
  const heard = vi.fn();
  EventBus.On(EventBus.HWSDKinitfail, null, heard);
  shell.sendMessage(Message.HWSDKinit, Status.HWSDKinitsuccess);
  expect(heard).not.toHaveBeenCalled();
  shell.sendMessage(Message.HWSDKinit, Status.HWSDKinitfail);
  expect(heard).toHaveBeenCalledWith();
  EventBus.offAll(EventBus.HWSDKinitfail);
});

test('a method without arguments gets an empty record', () => {
  NativeBridge.bridgeCall('vibrate', null);
  expect(shell.calls.at(-1)?.params).toEqual({});
});

test('an iOS shell marks its methods', () => {
  const ios = new FakeShell('ios', PlatformType.GoogleApk);
  startOn({ gameShell: ios });
  NativeBridge.YSshow();
  expect(ios.methods).toEqual(['getPlatformId:', 'YSshow:']);
});
