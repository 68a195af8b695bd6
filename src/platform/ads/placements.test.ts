/*
 * Checks which banner, interstitial, native and splash ads get requested, with which ids, and when
 * they are replaced or withheld. Each test starts a simulated platform through startOnPlatform,
 * calls PlatMgr.AdSdk as the game would, and then inspects what the fake runtime or shell
 * recorded. Game time moves only through runFor, while failures of ads arrive asynchronously, so
 * tests await requestedAds before they rely on a failure. The platform must be started before ads
 * are requested, and AdGate.GGType is set after that start.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { runFor } from '#engine';
import { AdGate } from '../AdGate.ts';
import { bannerSpace } from '../bannerSpace.ts';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { FakeShell } from '../fakes/FakeShell.ts';
import { startOnPlatform } from '../fakes/startOnPlatform.ts';
import { PlatformType } from '../PlatformType.ts';
import { PlatMgr } from '../PlatMgr.ts';
import { NativeMsgType } from '../shell/NativeMessage.ts';
import type { AdConfigSection } from './AdConfigSection.ts';
import { NativeAdType } from './NativeAdType.ts';

/** Ad-type codes of the server. The first one forbids most ads. */
const [FEW_ADS_CODE, ALL_ADS_CODE] = [0, 3];
/**
 * Shared by the tests and helpers below. The helpers read it when they are called, so they see the
 * instance that startQuickGame or a test has put here in place of the one from beforeEach.
 */
let runtime: FakeRuntime;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  runtime = new FakeRuntime();
});

/** Starts a quick game with these ad ids. The phones of some brands use the runtime of another maker. */
function startQuickGame(
  { maker, brand }: { maker: string; brand?: string },
  adIds: AdConfigSection = {},
): void {
  runtime = new FakeRuntime({ brand });
  startOnPlatform({ userAgent: maker, qg: runtime, adConfig: adIds });
  // Permits ads by default. A test that needs another code must set it after calling this
  // function, or this line overwrites it.
  AdGate.GGType = [ALL_ADS_CODE];
}

/** The state of each ad that was created, the oldest first. */
const adStates = () => runtime.ads.map(({ isDestroyed }) => (isDestroyed ? 'removed' : 'visible'));

/** Returns the kind and id of each requested ad, after pending errors have been reported. */
async function requestedAds(): Promise<string[]> {
  // A timer callback runs after the promise callbacks that are already queued, so errors reported
  // through promises have been handled by then, including the retries they trigger.
  await new Promise((done) => setTimeout(done));
  // Removed ads stay in the list, so the result is the full request history in order, not just
  // what is on screen.
  return runtime.ads.map(({ kind, id }) => `${kind} ${id}`);
}

// For qg the field changes between versions 1050 and 1051, and the version may come from either of
// two properties. For tt and wx, version 1050 already gets adUnitId.
test.each([
  { global: 'qg', info: { platformVersion: 1050 }, idField: 'posId' },
  { global: 'qg', info: { platformVersion: 1051 }, idField: 'adUnitId' },
  { global: 'qg', info: { platformVersionCode: 1050 }, idField: 'posId' },
  { global: 'tt', info: { platformVersion: 1050 }, idField: 'adUnitId' },
  { global: 'wx', info: { platformVersion: 1050 }, idField: 'adUnitId' },
])('the runtime $global with $info receives the id of an ad as $idField', (row) => {
  runtime = new FakeRuntime(row.info);
  // The user agent is the same in each row, so only the global and the version info can explain a
  // different field.
  startOnPlatform({ userAgent: 'oppo', [row.global]: runtime });

  PlatMgr.AdSdk.createRewardVideo();

  expect(runtime.videoOptions).toEqual({ [row.idField]: 'video' });
});

test('a new banner replaces the previous one every twenty seconds, even if banners are requested twice', () => {
  startOnPlatform({ tt: runtime, adConfig: { bannerLoopTime: 20 } });

  // The launcher and then a game request banners.
  PlatMgr.AdSdk.showLoopBanner();
  PlatMgr.AdSdk.showLoopBanner();
  expect(adStates()).toEqual(['removed', 'visible']);

  // Together with the 100 ms below, this makes 20,050 ms, just past the interval of 20 s. If both
  // requests had started a loop of their own, two banners would be added instead of one.
  runFor(19_950);
  expect(adStates()).toEqual(['removed', 'visible']);
  runFor(100);
  expect(adStates()).toEqual(['removed', 'removed', 'visible']);
});

test('after two failed banners, the next scheduled banner uses the third id', async () => {
  const adConfig = { banner: ['first', 'second', 'third'], bannerLoopTime: 20 };
  startOnPlatform({ tt: runtime, adConfig });
  runtime.failingIds.add('first');
  // The second banner is requested before the first one has reported its failure.
  PlatMgr.AdSdk.showLoopBanner();
  PlatMgr.AdSdk.showLoopBanner();
  // Neither failure was known when the second banner was requested, so both use the first id. The
  // two failures then move on by one id each, which skips the second id.
  expect(await requestedAds()).toEqual(['banner first', 'banner first']);

  const justAfterIntervalMs = adConfig.bannerLoopTime * 1000 + 50;
  runFor(justAfterIntervalMs);

  expect(await requestedAds()).toEqual(['banner first', 'banner first', 'banner third']);
  expect(adStates()).toEqual(['removed', 'removed', 'visible']);
});

test.each([
  { platform: 'Douyin', global: 'tt' },
  { platform: 'WeChat', global: 'wx' },
])('on $platform, a banner moves to the bottom centre as soon as its size is known', ({ global }) => {
  startOnPlatform({ [global]: runtime });
  PlatMgr.AdSdk.showBanner();
  const banner = runtime.ads[0]!;
  const size = { width: 300, height: 80 };

  const unknownSize = undefined;
  banner.resize(unknownSize);
  banner.resize(size);
  // Only the first known size counts.
  banner.resize({ width: 200, height: 50 });

  // With the first known size, left is (1280 - 300) / 2 = 490 and top is 720 - 80 = 640. The later
  // size of 200 x 50 would give 540 and 670.
  expect(banner.style).toMatchObject({ left: (1280 - size.width) / 2, top: 720 - size.height });
});

test('the game changes its size when banners appear or disappear, but not when one replaces another', async () => {
  startOnPlatform({ wx: runtime, adConfig: { banner: ['banner'] } });
  const reservedHeights: number[] = [];
  bannerSpace.onResize = () => reservedHeights.push(bannerSpace.height);
  const showFailingBanner = async () => {
    // The id keeps failing until requestedAds has let the error arrive, and works again for the
    // next banner.
    runtime.failingIds.add('banner');
    PlatMgr.AdSdk.showBanner();
    await requestedAds();
    runtime.failingIds.clear();
  };
  const showBanner = async (height: number) => {
    PlatMgr.AdSdk.showBanner();
    runtime.ads.at(-1)!.resize({ width: 300, height });
    await requestedAds();
  };

  await showFailingBanner();
  expect(reservedHeights).toEqual([]);

  await showBanner(104);
  await showBanner(90);
  await showFailingBanner();
  await showBanner(104);
  // The space stays at 104 although a banner of height 90 and a failed one came in between, so the
  // callback ran just once.
  expect(reservedHeights).toEqual([104]);

  PlatMgr.AdSdk.hideBanner();
  expect(reservedHeights).toEqual([104, 0]);
});

test('after a failed interstitial, the next id is used', async () => {
  startOnPlatform({ wx: runtime, adConfig: { insert: ['first', 'second'] } });
  runtime.failingIds.add('first');
  PlatMgr.AdSdk.showInsert();
  // The failure has to arrive before the second request, because it is what selects the next id.
  await requestedAds();

  PlatMgr.AdSdk.showInsert();

  expect(await requestedAds()).toEqual(['interstitial first', 'interstitial second']);
});

test('a native ad tries all ids until one works', async () => {
  startQuickGame({ maker: 'vivo' }, { nativeOther: ['first', 'second', 'third', 'fourth'] });
  runtime.failingIds.add('first').add('second');

  PlatMgr.AdSdk.showNative(NativeAdType.Other);

  // A single call to showNative leads to all three requests, as each failure starts the next
  // attempt. The fourth id stays unused because the third one works.
  expect(await requestedAds()).toEqual(['native first', 'native second', 'native third']);
  expect(adStates()).toEqual(['removed', 'removed', 'visible']);
});

test('a new native ad replaces the previous one', async () => {
  startQuickGame({ maker: 'vivo' }, { nativeOther: ['in-game'], nativeResult: ['result'] });

  PlatMgr.AdSdk.showNative(NativeAdType.Other);
  PlatMgr.AdSdk.showNative(NativeAdType.Result);

  expect(await requestedAds()).toEqual(['native in-game', 'native result']);
  expect(adStates()).toEqual(['removed', 'visible']);
});

test('on Honor, each attempt to show a native ad also shows an interstitial', async () => {
  const honor = { maker: 'oppo', brand: 'honor' };
  startQuickGame(honor, { insert: ['extra'], nativeOther: ['first', 'second'] });
  runtime.failingIds.add('first').add('second');

  PlatMgr.AdSdk.showNative(NativeAdType.Other);

  // Two ids give three attempts: each of the first two requests an interstitial and then a native
  // ad, and the third finds the ids used up.
  expect(await requestedAds()).toEqual([
    'interstitial extra',
    'native first',
    'interstitial extra',
    'native second',
    // For the last attempt, there is no native ad left.
    'interstitial extra',
  ]);
});

test('if the server forbids most ads, there are no banners, and native ads only on result screens', async () => {
  const adIds = { banner: ['banner'], nativeOther: ['in-game'], nativeResult: ['result'] };
  startQuickGame({ maker: 'oppo' }, adIds);
  // This must follow startQuickGame, which sets the code that permits ads.
  AdGate.GGType = [FEW_ADS_CODE];

  PlatMgr.AdSdk.showNative(NativeAdType.Other);
  PlatMgr.AdSdk.showLoopBanner();
  PlatMgr.AdSdk.showNative(NativeAdType.Result);

  expect(await requestedAds()).toEqual(['native result']);
});

test('a native ad appears every half minute until the game stops this', async () => {
  startQuickGame({ maker: 'xiaomi' }, { nativeOther: ['in-game'] });
  PlatMgr.AdSdk.showLoopNative();

  // The first ad comes after a full interval, not at once. The checks are at 29, 31 and 61
  // seconds, around the ads due at 30 and 60.
  runFor(29_000);
  expect(await requestedAds()).toEqual([]);
  runFor(2000);
  expect(await requestedAds()).toEqual(['native in-game']);
  runFor(30_000);
  expect(await requestedAds()).toEqual(['native in-game', 'native in-game']);

  PlatMgr.AdSdk.stopLoopNative();
  runFor(60_000);
  expect(await requestedAds()).toHaveLength(2);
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
  startOnPlatform({ userAgent: platform, [global]: runtime, adConfig: noIds });
  const { AdSdk } = PlatMgr;

  AdSdk.createRewardVideo();
  AdSdk.showSplash();
  AdSdk.showLoopBanner();
  AdSdk.showInsert();
  for (const kind of [NativeAdType.Other, NativeAdType.Pause, NativeAdType.Result]) AdSdk.showNative(kind);

  expect(await requestedAds()).toEqual([]);
});

test.each([
  { shell: 'VivoApk', methods: ['initBUAdSDK', 'loadSplashAd', 'showNativeAD'] },
  { shell: 'HwApk', methods: ['loadSplashAd', 'showNativeAD'] },
  { shell: 'Apk11', methods: ['initBUAdSDK', 'addSplashAD', 'showNativeAD'] },
  // This shell shows an interstitial with every native ad.
  { shell: 'HonorApk', methods: ['initBUAdSDK', 'loadSplashAd', 'showNativeAD', 'loadInterstitialAd'] },
] as const)(
  'the app shell $shell shows a splash and a native ad with its own methods',
  ({ shell, methods }) => {
    // The rows are declared as const, so the shell name keeps its literal type and can index
    // PlatformType.
    const gameShell = new FakeShell('android', PlatformType[shell]);
    startOnPlatform({ gameShell });
    // The size of an interstitial depends on this.
    gameShell.sendMessage(NativeMsgType.NativeSize, 0, { width: 2400, height: 1080 });

    PlatMgr.AdSdk.showSplash();
    PlatMgr.AdSdk.showNative(NativeAdType.Pause);

    // The order matters too: the shell is asked for its platform id before any ad call, and on
    // HonorApk the interstitial follows the native ad.
    expect(gameShell.calledMethods).toEqual(['getPlatformId', ...methods]);
  },
);
