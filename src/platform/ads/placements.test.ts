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

/** Starts a quick game. The phones of some brands use the runtime of another maker. */
const startQuickGame = (maker: string, brand?: string): void => {
  runtime = new FakeRuntime({ brand });
  startOnPlatform({ userAgent: maker, qg: runtime });
  AdGate.GGType = [ALL_GATES_CODE];
};

const isRemoved = () => runtime.ads.map(({ isDestroyed }) => isDestroyed);

/** Returns all ads requested since the start, after pending errors have been reported. */
async function requestedAds(): Promise<string[]> {
  await new Promise((done) => setTimeout(done));
  return runtime.ads.map(({ kind, id }) => `${kind} ${id}`);
}

test.each([
  { global: 'qg', platformVersion: 1050, idField: 'posId' },
  { global: 'qg', platformVersion: 1051, idField: 'adUnitId' },
  { global: 'tt', platformVersion: 1050, idField: 'adUnitId' },
  { global: 'wx', platformVersion: 1050, idField: 'adUnitId' },
])('the runtime $global of version $platformVersion receives the id of an ad as $idField', (row) => {
  runtime = new FakeRuntime({ platformVersion: row.platformVersion });
  startOnPlatform({ userAgent: 'oppo', [row.global]: runtime });

  PlatMgr.AdSdk.createRewardVideo();

  expect(runtime.videoOptions).toEqual({ [row.idField]: 'video' });
});

test('a new banner replaces the previous one after twenty seconds', async () => {
  startOnPlatform({ tt: runtime });
  // The launcher and then a game ask for banners. There must not be two new ones per interval.
  PlatMgr.AdSdk.showLoopBanner();
  PlatMgr.AdSdk.showLoopBanner();
  expect(isRemoved()).toEqual([true, false]);

  runFor(19_950);
  expect(isRemoved()).toEqual([true, false]);
  runFor(100);
  expect(isRemoved()).toEqual([true, true, false]);
});

test('each failed banner moves on to the next id', async () => {
  startOnPlatform({ tt: runtime });
  runtime.failingIds.add('b0');
  // The second banner is requested before the first one has reported its failure.
  PlatMgr.AdSdk.showBanner();
  PlatMgr.AdSdk.showBanner();
  expect(await requestedAds()).toEqual(['banner b0', 'banner b0']);

  PlatMgr.AdSdk.showBanner();

  const idAfterTwoFailures = 'b2';
  expect((await requestedAds()).at(-1)).toBe(`banner ${idAfterTwoFailures}`);
  expect(isRemoved()).toEqual([true, true, false]);
});

test.each(['tt', 'wx'])('the banner of %s is centred at the bottom of the screen', (global) => {
  startOnPlatform({ [global]: runtime });
  PlatMgr.AdSdk.showBanner();
  const [banner] = runtime.ads;
  const size = { width: 300, height: 80 };

  banner?.resize(undefined);
  banner?.resize(size);
  // Only the first size counts.
  banner?.resize({ width: 200, height: 50 });

  expect(banner?.style).toMatchObject({ left: (1280 - size.width) / 2, top: 720 - size.height });
});

test("WeChat's banner doesn't cover the buttons on its left and right", () => {
  const screen = { width: 844, height: 390 };
  startOnPlatform({ wx: runtime });
  vi.stubGlobal('innerWidth', screen.width);
  vi.stubGlobal('innerHeight', screen.height);

  PlatMgr.AdSdk.showBanner();
  const [banner] = runtime.ads;
  expect(banner?.style.width).toBe(screen.height);
  banner?.resize({ width: screen.height, height: 113 });

  expect(banner?.style).toMatchObject({
    left: (screen.width - screen.height) / 2,
    top: screen.height - 113,
  });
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
});

test('a new native ad replaces the previous one', async () => {
  startQuickGame('vivo');
  PlatMgr.AdSdk.showNative(NativeAdType.Other);

  PlatMgr.AdSdk.showNative(NativeAdType.Result);

  expect(await requestedAds()).toEqual(['native o0', 'native r0']);
  expect(isRemoved()).toEqual([true, false]);
});

test('Honor shows an interstitial with every attempt to show a native ad', async () => {
  startQuickGame('oppo', 'honor');
  runtime.failingIds.add('o0').add('o1').add('o2');

  PlatMgr.AdSdk.showNative(NativeAdType.Other);

  const attempts = ['native o0', 'native o1', 'native o2'].flatMap((nativeAd) => ['insert i0', nativeAd]);
  // For the last attempt, there is no native ad left.
  expect(await requestedAds()).toEqual([...attempts, 'insert i0']);
});

test('a closed gate blocks banners and native ads, except on result screens', async () => {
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

test.each([
  { platform: 'oppo', global: 'qg' },
  { platform: 'vivo', global: 'qg' },
  { platform: 'huawei', global: 'qg' },
  { platform: 'xiaomi', global: 'qg' },
  { platform: 'Douyin', global: 'tt' },
  { platform: 'WeChat', global: 'wx' },
])('no ads are shown on $platform if the configuration contains no ids', async ({ platform, global }) => {
  const noIds = { video: '', banner: [], insert: [], nativeOther: [], nativePause: [], nativeResult: [] };
  startOnPlatform({ userAgent: platform, [global]: runtime, config: noIds });
  const { AdSdk } = PlatMgr;

  AdSdk.createRewardVideo();
  AdSdk.showSplash();
  AdSdk.showLoopBanner();
  AdSdk.showInsert();
  for (const kind of [NativeAdType.Other, NativeAdType.Pause, NativeAdType.Result]) AdSdk.showNative(kind);

  expect(await requestedAds()).toEqual([]);
});

test.each([
  { platform: PlatformType.VivoApk, methods: ['initBUAdSDK', 'loadSplashAd', 'showNativeAD'] },
  { platform: PlatformType.HwApk, methods: ['loadSplashAd', 'showNativeAD'] },
  { platform: PlatformType.Apk11, methods: ['initBUAdSDK', 'addSplashAD', 'showNativeAD'] },
  {
    platform: PlatformType.HonorApk,
    methods: ['initBUAdSDK', 'loadSplashAd', 'showNativeAD', 'loadInterstitialAd'],
  },
])(
  'the app shell with platform id $platform shows a splash and a native ad with its own methods',
  ({ platform, methods }) => {
    const shell = new FakeShell('android', platform);
    startOnPlatform({ gameShell: shell });
    shell.sendMessage(NativeMsgType.NativeSize, 0, { width: 2400, height: 1080 });

    PlatMgr.AdSdk.showSplash();
    PlatMgr.AdSdk.showNative(NativeAdType.Pause);

    expect(shell.calledMethods).toEqual(['getPlatformId', ...methods]);
  },
);
