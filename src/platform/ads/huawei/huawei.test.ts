import { beforeEach, expect, test, vi } from 'vitest';
import { interfaceClock, runFor, storage } from '#engine';
import { GameData } from '#savedata/GameData';
import { FakeNativeAds } from '../../fakes/FakeNativeAds.ts';
import { FakeRuntime } from '../../fakes/FakeRuntime.ts';
import { startOnPlatform } from '../../fakes/startOnPlatform.ts';
import { PlatMgr } from '../../PlatMgr.ts';
import type { RequestCallbacks } from '../../runtime/MiniGameRuntime.ts';
import { settings } from '../../settings.ts';
import { AdReport } from './AdReport.ts';
import { NativeAdList } from './NativeAdList.ts';

/** Replies of the service that knows which players came through a paid ad. */
const CAME_THROUGH_PAID_AD = '{"code": 1}';
const CAME_WITHOUT_PAID_AD = '{"code": 0}';

const DEVICE_ID = 'id &1';
const MINUTE_MS = 60_000;
const runtimeWithId = {
  getOAID: ({ success }: RequestCallbacks<{ oaid?: string }>) => success?.({ oaid: DEVICE_ID }),
};
let adReport = new AdReport(runtimeWithId);

/** Starts the reports, as each visit does. Returns the list of reports, which grows during the visit. */
async function startVisit(paidMediaReply: string): Promise<readonly URLSearchParams[]> {
  interfaceClock.clearAll(adReport);
  adReport = new AdReport(runtimeWithId);
  const reports: URLSearchParams[] = [];
  vi.stubGlobal('fetch', async (url: string, { body }: { body: URLSearchParams }) => {
    if (url !== settings.reportUrl) return new Response(paidMediaReply);
    reports.push(new URLSearchParams(body.toString()));
    return new Response('{"status": 1}');
  });
  adReport.init('app');
  // Waits for the replies.
  await new Promise((done) => setTimeout(done, 5));
  return reports;
}

const actionsIn = (reports: readonly URLSearchParams[]) => reports.map((report) => report.get('action'));

function watchVideos(count: number): void {
  for (let i = 0; i < count; i++) adReport.videoUpdate();
}

const agreeToPrivacy = () => GameData.inst.setSecret();

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  GameData.inst.clearData();
  agreeToPrivacy();
  settings.paidMediaUrl = 'https://media.test';
  settings.reportUrl = 'https://report.test';
});

test('the first start, the first five videos and the play time are reported for players from paid ads', async () => {
  const reports = await startVisit(CAME_THROUGH_PAID_AD);

  watchVideos(7);
  runFor(MINUTE_MS + 1000);

  const videos = ['video1', 'video2', 'video3', 'video4', 'video5'];
  expect(actionsIn(reports)).toEqual(['active', ...videos, 'time1']);
  // The id of the device is part of the report, but never in the console.
  expect(reports[0]?.get('oaid')).toBe(DEVICE_ID);
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain(DEVICE_ID);
});

test('videos and play time are counted over all visits', async () => {
  await startVisit(CAME_THROUGH_PAID_AD);
  watchVideos(5);
  runFor(MINUTE_MS);

  // The game remembers that the player came through a paid ad, and doesn't ask the service again.
  const noReply = '';
  const reportsOfSecondVisit = await startVisit(noReply);

  // This is the sixth video, and only the first five are reported.
  watchVideos(1);
  expect(actionsIn(reportsOfSecondVisit)).toEqual([]);

  // A play time of five minutes is reported, here one minute in the first visit and four in the second.
  runFor(4 * MINUTE_MS - 1000);
  expect(actionsIn(reportsOfSecondVisit)).toEqual([]);
  runFor(2000);
  expect(actionsIn(reportsOfSecondVisit)).toEqual(['time5']);
});

test('after all data is cleared, no ad reports are sent until the player agrees to the privacy text again', async () => {
  const reports = await startVisit(CAME_THROUGH_PAID_AD);
  expect(actionsIn(reports)).toEqual(['active']);

  GameData.inst.clearData();
  // With consent, the video and the first minute would be reported.
  watchVideos(1);
  runFor(MINUTE_MS + 1000);
  expect(reports).toHaveLength(1);
  expect(storage.read('adreport')).toBeNull();
  expect(await startVisit(CAME_THROUGH_PAID_AD)).toEqual([]);

  agreeToPrivacy();
  expect(actionsIn(await startVisit(CAME_THROUGH_PAID_AD))).toEqual(['active']);
});

/** Says in the storage whether a player came through a paid ad. */
const PAID_AD_KEY = 'ismailiang';
const NO_PAID_AD = '2';

test.each([
  { player: 'came without a paid ad', reply: CAME_WITHOUT_PAID_AD, remembered: NO_PAID_AD },
  // The next visit asks again.
  { player: 'came in an unknown way', reply: '<html>', remembered: null },
])('nothing is reported about a player who $player', async ({ reply, remembered }) => {
  const reports = await startVisit(reply);

  watchVideos(1);
  runFor(MINUTE_MS + 1000);

  expect(reports).toEqual([]);
  expect(storage.read(PAID_AD_KEY)).toBe(remembered);
});

test('the advertising id is stored only after the player has agreed to the privacy text', () => {
  const storedId = () => storage.read('adreport');
  startOnPlatform({ userAgent: 'huawei', qg: Object.assign(new FakeRuntime(), runtimeWithId) });
  // Only the id matters here, so nothing is requested.
  settings.paidMediaUrl = '';
  GameData.inst.clearData();

  PlatMgr.AdSdk.createRewardVideo();
  expect(storedId()).toBeNull();

  agreeToPrivacy();
  PlatMgr.AdSdk.createRewardVideo();
  expect(storedId()).toContain(DEVICE_ID);
});

test('a request for a native ad replaces the previous one, which is still loading', () => {
  const runtime = new FakeNativeAds();
  const nativeAd = new NativeAdList(runtime);
  const [onFirstLoaded, onSecondLoaded] = [vi.fn(), vi.fn()];

  nativeAd.CreateNativeAd('first', onFirstLoaded);
  nativeAd.CreateNativeAd('second', onSecondLoaded);
  runtime.sendAds('first', { adId: 1 });
  runtime.sendAds('second', { adId: 2 });

  expect(runtime.log).toEqual(['free first']);
  expect(onFirstLoaded).not.toHaveBeenCalled();
  expect(onSecondLoaded).toHaveBeenCalledExactlyOnceWith(true);
});

test('if several native ads arrive, only the last one is reported, and only its first click', () => {
  const runtime = new FakeNativeAds();
  const nativeAd = new NativeAdList(runtime);
  nativeAd.CreateNativeAd('pause', () => {});
  runtime.sendAds('pause', { adId: 2 }, { adId: 3 });

  nativeAd.ReportAdShow();
  nativeAd.ReportAdClick();
  // The first click has removed the ad.
  nativeAd.ReportAdClick();

  expect(runtime.log).toEqual(['show 3', 'click 3', 'free pause']);
});

test('an empty reply means that no native ad has loaded', () => {
  const runtime = new FakeNativeAds();
  const onLoaded = vi.fn();
  new NativeAdList(runtime).CreateNativeAd('pause', onLoaded);

  runtime.sendNoAd('pause');

  expect(onLoaded).toHaveBeenCalledExactlyOnceWith(false);
});
