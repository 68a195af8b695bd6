import { beforeEach, expect, test, vi } from 'vitest';
import { runFor } from '#engine';
import { AdGate } from '../AdGate.ts';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { FakeShell } from '../fakes/FakeShell.ts';
import { startOnPlatform } from '../fakes/startOnPlatform.ts';
import { PlatformType } from '../PlatformType.ts';
import { PlatMgr } from '../PlatMgr.ts';
import { NativeMsgType } from '../shell/NativeMessage.ts';
import { NativeAdType } from './NativeAdType.ts';

const ALL_GATES_CODE = 3;
let runtime: FakeRuntime;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  runtime = new FakeRuntime();
});

const startQuickGame = (maker: string, brand?: string): void => {
  runtime = new FakeRuntime({ brand });
  startOnPlatform({ userAgent: maker, qg: runtime });
  AdGate.GGType = [ALL_GATES_CODE];
};

/** Returns all ads requested since the start, after pending errors have been reported. */
async function requestedAds(): Promise<string[]> {
  await new Promise((done) => setTimeout(done));
  return runtime.ads.map(({ kind, id }) => `${kind} ${id}`);
}

test.each([
  ['qg', 1050, { posId: 'video' }],
  ['qg', 1051, { adUnitId: 'video' }],
  ['tt', 1050, { adUnitId: 'video' }],
  ['wx', 1050, { adUnitId: 'video' }],
])('the id of an ad has the right field name for %s of version %i', (global, platformVersion, id) => {
  runtime = new FakeRuntime({ platformVersion });
  startOnPlatform({ userAgent: 'oppo', [global]: runtime });
  PlatMgr.AdSdk.createRewardVideo();
  expect(runtime.videoOptions).toEqual(id);
});

test('banners are replaced at intervals, and a failed one is followed by the next id', async () => {
  startOnPlatform({ tt: runtime });
  runtime.failingIds.add('b0');
  PlatMgr.AdSdk.showLoopBanner();
  PlatMgr.AdSdk.showLoopBanner();
  expect(await requestedAds()).toEqual(['banner b0', 'banner b0']);
  runFor(20_050);
  expect((await requestedAds()).slice(2)).toEqual(['banner b2']);
  expect(runtime.ads.map(({ isDestroyed }) => isDestroyed)).toEqual([true, true, false]);
});

test.each(['tt', 'wx'])('the banner of %s is centred at the bottom of the screen', (global) => {
  startOnPlatform({ [global]: runtime });
  PlatMgr.AdSdk.showBanner();
  const [banner] = runtime.ads;
  banner?.resize(undefined);
  banner?.resize({ width: 300, height: 80 });
  banner?.resize({ width: 200, height: 50 });
  expect(banner?.style).toMatchObject({ left: 490, top: 640 });
});

test("WeChat's banner doesn't cover the buttons on its left and right", () => {
  startOnPlatform({ wx: runtime });
  vi.stubGlobal('innerWidth', 844);
  vi.stubGlobal('innerHeight', 390);
  PlatMgr.AdSdk.showBanner();
  const [banner] = runtime.ads;
  expect(banner?.style.width).toBe(390);
  banner?.resize({ width: 390, height: 113 });
  expect(banner?.style).toMatchObject({ left: 227, top: 277 });
});

test('after a failed interstitial, the next id is used', async () => {
  startOnPlatform({ wx: runtime });
  runtime.failingIds.add('i0');
  PlatMgr.AdSdk.showInsert();
  await requestedAds();
  PlatMgr.AdSdk.showInsert();
  expect(await requestedAds()).toEqual(['insert i0', 'insert i1']);
});

test('a native ad tries all ids until one works', async () => {
  startQuickGame('vivo');
  runtime.failingIds.add('o0').add('o1');
  PlatMgr.AdSdk.showNative(NativeAdType.Other);
  expect(await requestedAds()).toEqual(['native o0', 'native o1', 'native o2']);
  PlatMgr.AdSdk.showNative(NativeAdType.Result);
  expect(runtime.ads.map(({ isDestroyed }) => isDestroyed)).toEqual([true, true, true, false]);
});

test('Honor shows an interstitial with every attempt to show a native ad', async () => {
  startQuickGame('oppo', 'honor');
  for (const id of ['o0', 'o1', 'o2']) runtime.failingIds.add(id);
  PlatMgr.AdSdk.showNative(NativeAdType.Other);
  const ads = await requestedAds();
  expect(ads.filter((ad) => ad.startsWith('native'))).toHaveLength(3);
  expect(ads.filter((ad) => ad === 'insert i0')).toHaveLength(4);
});

test('a closed gate blocks native ads during a game, but not on result screens', async () => {
  startQuickGame('oppo');
  AdGate.GGType = [0];
  PlatMgr.AdSdk.showNative(NativeAdType.Other);
  PlatMgr.AdSdk.showLoopBanner();
  PlatMgr.AdSdk.showNative(NativeAdType.Result);
  expect(await requestedAds()).toEqual(['native r0']);
});

test('repeated native ads start after half a minute and stop on request', async () => {
  startQuickGame('xiaomi');
  PlatMgr.AdSdk.showLoopNative();
  runFor(29_000);
  expect(await requestedAds()).toEqual([]);
  runFor(2000);
  PlatMgr.AdSdk.stopLoopNative();
  runFor(60_000);
  expect(await requestedAds()).toEqual(['native o0']);
});

test.each(['oppo', 'vivo', 'huawei', 'xiaomi', 'tt', 'wx'])(
  'no ads are shown on %s without ids',
  async (platform) => {
    const global = platform.length === 2 ? platform : 'qg';
    const none = { banner: [], insert: [], nativeOther: [], nativePause: [], nativeResult: [] };
    startOnPlatform({ userAgent: platform, [global]: runtime, config: { ...none, video: '' } });
    const { AdSdk } = PlatMgr;
    AdSdk.createRewardVideo();
    AdSdk.showSplash();
    AdSdk.showLoopBanner();
    AdSdk.showInsert();
    for (const kind of [NativeAdType.Other, NativeAdType.Pause, NativeAdType.Result]) AdSdk.showNative(kind);
    expect(await requestedAds()).toEqual([]);
  },
);

test.each([
  [PlatformType.VivoApk, ['initBUAdSDK', 'loadSplashAd', 'showNativeAD']],
  [PlatformType.HwApk, ['loadSplashAd', 'showNativeAD']],
  [PlatformType.Apk11, ['initBUAdSDK', 'addSplashAD', 'showNativeAD']],
  [PlatformType.HonorApk, ['initBUAdSDK', 'loadSplashAd', 'showNativeAD', 'loadInterstitialAd']],
])('methods that shell %i receives for a splash and a native ad', (platform, methods) => {
  const shell = new FakeShell('android', platform);
  startOnPlatform({ gameShell: shell });
  shell.sendMessage(NativeMsgType.NativeSize, 0, { width: 2400, height: 1080 });
  PlatMgr.AdSdk.showSplash();
  PlatMgr.AdSdk.showNative(NativeAdType.Pause);
  expect(shell.calledMethods.slice(1)).toEqual(methods);
});
