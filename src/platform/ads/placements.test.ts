import { beforeEach, expect, test, vi } from 'vitest';
import { runFor } from '#engine';
import { AdGate } from '../AdGate.ts';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { FakeShell } from '../fakes/FakeShell.ts';
import { startOn } from '../fakes/startOn.ts';
import { PlatformType } from '../PlatformType.ts';
import { PlatMgr } from '../PlatMgr.ts';
import { NativeMsgType } from '../shell/NativeMessage.ts';
import { NativeAdType } from './NativeAdType.ts';

const OPEN_CODE = 3;
let runtime: FakeRuntime;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  runtime = new FakeRuntime();
});

const quickGame = (maker: string, brand?: string): void => {
  runtime = new FakeRuntime({ brand });
  startOn({ maker, qg: runtime });
  AdGate.GGType = [OPEN_CODE];
};

/** What has been asked for so far, once every failure has been told. */
async function shown(): Promise<string[]> {
  await new Promise((done) => setTimeout(done));
  return runtime.ads.map(({ kind, id }) => `${kind} ${id}`);
}

test.each([
  ['qg', 1050, { posId: 'video' }],
  ['qg', 1051, { adUnitId: 'video' }],
  ['tt', 1050, { adUnitId: 'video' }],
  ['wx', 1050, { adUnitId: 'video' }],
])('%s of version %i knows an ad by its own name for the id', (global, platformVersion, id) => {
  runtime = new FakeRuntime({ platformVersion });
  startOn({ maker: 'oppo', [global]: runtime });
  PlatMgr.AdSdk.createRewardVideo();
  expect(runtime.videoOptions).toEqual(id);
});

test('banners change by the clock; one that fails costs its id one turn, and only one', async () => {
  startOn({ tt: runtime });
  runtime.broken.add('b0');
  PlatMgr.AdSdk.showLoopBanner();
  PlatMgr.AdSdk.showLoopBanner();
  expect(await shown()).toEqual(['banner b0', 'banner b0']);
  runFor(20_050);
  expect((await shown()).slice(2)).toEqual(['banner b2']);
  expect(runtime.ads.map(({ destroyed }) => destroyed)).toEqual([true, true, false]);
});

test.each(['tt', 'wx'])('the banner of %s ends at the bottom of the screen, in the middle', (global) => {
  startOn({ [global]: runtime });
  PlatMgr.AdSdk.showBanner();
  const [banner] = runtime.ads;
  banner?.resize(undefined);
  banner?.resize({ width: 300, height: 80 });
  banner?.resize({ width: 200, height: 50 });
  expect(banner?.style).toMatchObject({ left: 490, top: 640 });
});

test("WeChat's banner leaves the buttons on either side free", () => {
  startOn({ wx: runtime });
  vi.stubGlobal('innerWidth', 844);
  vi.stubGlobal('innerHeight', 390);
  PlatMgr.AdSdk.showBanner();
  const [banner] = runtime.ads;
  expect(banner?.style.width).toBe(390);
  banner?.resize({ width: 390, height: 113 });
  expect(banner?.style).toMatchObject({ left: 227, top: 277 });
});

test('an interstitial that fails costs its id one turn', async () => {
  startOn({ wx: runtime });
  runtime.broken.add('i0');
  PlatMgr.AdSdk.showInsert();
  await shown();
  PlatMgr.AdSdk.showInsert();
  expect(await shown()).toEqual(['insert i0', 'insert i1']);
});

test('native ads try their ids in turn, and the next one closes the one before', async () => {
  quickGame('vivo');
  runtime.broken.add('o0').add('o1');
  PlatMgr.AdSdk.showNative(NativeAdType.Other);
  expect(await shown()).toEqual(['native o0', 'native o1', 'native o2']);
  PlatMgr.AdSdk.showNative(NativeAdType.Result);
  expect(runtime.ads.map(({ destroyed }) => destroyed)).toEqual([true, true, true, false]);
});

test('on Honor an interstitial goes with every native ad, also with the attempt that finds none left', async () => {
  quickGame('oppo', 'honor');
  for (const id of ['o0', 'o1', 'o2']) runtime.broken.add(id);
  PlatMgr.AdSdk.showNative(NativeAdType.Other);
  const ads = await shown();
  expect(ads.filter((ad) => ad.startsWith('native'))).toHaveLength(3);
  expect(ads.filter((ad) => ad === 'insert i0')).toHaveLength(4);
});

test('the gate shuts native ads in a game, but not on result screens', async () => {
  quickGame('oppo');
  AdGate.GGType = [0];
  PlatMgr.AdSdk.showNative(NativeAdType.Other);
  PlatMgr.AdSdk.showLoopBanner();
  PlatMgr.AdSdk.showNative(NativeAdType.Result);
  expect(await shown()).toEqual(['native r0']);
});

test('a native loop begins after half a minute and ends with its window', async () => {
  quickGame('xiaomi');
  PlatMgr.AdSdk.showLoopNative();
  runFor(29_000);
  expect(await shown()).toEqual([]);
  runFor(2000);
  PlatMgr.AdSdk.stopLoopNative();
  runFor(60_000);
  expect(await shown()).toEqual(['native o0']);
});

test.each(['oppo', 'vivo', 'huawei', 'xiaomi', 'tt', 'wx'])(
  'on %s a missing list shows no ad',
  async (place) => {
    const global = place.length === 2 ? place : 'qg';
    const none = { banner: [], insert: [], nativeOther: [], nativePause: [], nativeResult: [] };
    startOn({ maker: place, [global]: runtime, config: { ...none, video: '' } });
    const { AdSdk } = PlatMgr;
    AdSdk.createRewardVideo();
    AdSdk.showSplash();
    AdSdk.showLoopBanner();
    AdSdk.showInsert();
    for (const kind of [NativeAdType.Other, NativeAdType.Pause, NativeAdType.Result]) AdSdk.showNative(kind);
    expect(await shown()).toEqual([]);
  },
);

test.each([
  [PlatformType.VivoApk, ['initBUAdSDK', 'loadSplashAd', 'showNativeAD']],
  [PlatformType.HwApk, ['loadSplashAd', 'showNativeAD']],
  [PlatformType.Apk11, ['initBUAdSDK', 'addSplashAD', 'showNativeAD']],
  [PlatformType.HonorApk, ['initBUAdSDK', 'loadSplashAd', 'showNativeAD', 'loadInterstitialAd']],
])('what shell %i is asked', (platform, methods) => {
  const shell = new FakeShell('android', platform);
  startOn({ gameShell: shell });
  shell.sendMessage(NativeMsgType.NativeSize, 0, { width: 2400, height: 1080 });
  PlatMgr.AdSdk.showSplash();
  PlatMgr.AdSdk.showNative(NativeAdType.Pause);
  expect(shell.methods.slice(1)).toEqual(methods);
});
