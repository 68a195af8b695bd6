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

const CAME_THROUGH_PAID_AD = '{"code": 1}';
const DEVICE_ID = 'id &1';
const MINUTE_MS = 60_000;
const runtimeWithId = {
  getOAID: ({ success }: RequestCallbacks<{ oaid?: string }>) => success?.({ oaid: DEVICE_ID }),
};
/** The reports that were sent. */
let sentForms: URLSearchParams[];
let adReport = new AdReport(runtimeWithId);

/** Starts the reports. The paid-media service says whether the player came through a paid ad. */
async function startReports(paidMediaReply: string): Promise<void> {
  interfaceClock.clearAll(adReport);
  adReport = new AdReport(runtimeWithId);
  sentForms = [];
  vi.stubGlobal('fetch', async (url: string, { body }: { body: URLSearchParams }) => {
    if (url !== settings.reportUrl) return new Response(paidMediaReply);
    sentForms.push(new URLSearchParams(body.toString()));
    return new Response('{"status": 1}');
  });
  adReport.init('app');
  // Waits for the replies.
  await new Promise((done) => setTimeout(done, 5));
}

const sentActions = (): (string | null)[] => sentForms.map((form) => form.get('action'));

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  GameData.inst.clearData();
  GameData.inst.setSecret();
  settings.paidMediaUrl = 'https://media.test';
  settings.reportUrl = 'https://report.test';
});

test('first start, play time and the first events are reported for players from paid ads', async () => {
  await startReports(CAME_THROUGH_PAID_AD);

  for (let i = 0; i < 7; i++) adReport.videoUpdate();
  runFor(MINUTE_MS + 1000);

  expect(sentActions()).toEqual(['active', 'video1', 'video2', 'video3', 'video4', 'video5', 'time1']);
  expect(sentForms[0]?.get('oaid')).toBe(DEVICE_ID);
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain(DEVICE_ID);
});

test('the next visit continues to count events and play time', async () => {
  const lastReportedEvent = 5;
  await startReports(CAME_THROUGH_PAID_AD);
  for (let event = 1; event <= lastReportedEvent; event++) adReport.videoUpdate();
  runFor(MINUTE_MS);

  const noReply = '';
  await startReports(noReply);
  adReport.videoUpdate();
  runFor(4 * MINUTE_MS - 1000);
  expect(sentActions()).toEqual([]);

  // Now the player has played for five minutes in both visits together.
  runFor(2000);
  expect(sentActions()).toEqual(['time5']);
});

test('after all data is cleared, nothing is reported without new consent', async () => {
  await startReports(CAME_THROUGH_PAID_AD);

  GameData.inst.clearData();
  adReport.videoUpdate();
  runFor(MINUTE_MS + 1000);
  expect(sentActions()).toEqual(['active']);
  expect(storage.read('adreport')).toBeNull();
  await startReports(CAME_THROUGH_PAID_AD);
  expect(sentActions()).toEqual([]);

  GameData.inst.setSecret();
  await startReports(CAME_THROUGH_PAID_AD);
  expect(sentActions()).toEqual(['active']);
});

test.each([
  // The player did not come through a paid ad. This is remembered.
  { reply: '{"code": 0}', storedStatus: '2' },
  // The reply is unclear, so the next visit asks again.
  { reply: '<html>', storedStatus: null },
])('a player is not reported if the paid-media service replies $reply', async ({ reply, storedStatus }) => {
  await startReports(reply);

  adReport.videoUpdate();
  runFor(MINUTE_MS + 1000);

  expect(sentForms).toEqual([]);
  expect(storage.read('ismailiang')).toBe(storedStatus);
});

test.each([{ hasConsent: true }, { hasConsent: false }])(
  'an advertising id is stored only if the player has agreed (agreed: $hasConsent)',
  ({ hasConsent }) => {
    startOnPlatform({ userAgent: 'huawei', qg: Object.assign(new FakeRuntime(), runtimeWithId) });
    GameData.inst.clearData();
    if (hasConsent) GameData.inst.setSecret();
    settings.paidMediaUrl = '';

    PlatMgr.AdSdk.createRewardVideo();

    expect(storage.read('adreport') !== null).toBe(hasConsent);
  },
);

test('a new native ad replaces the previous one, even while that is loading', () => {
  const runtime = new FakeNativeAds();
  const nativeAd = new NativeAdList(runtime);
  const [onFirstLoaded, onSecondLoaded] = [vi.fn(), vi.fn()];
  const [firstRequest, secondRequest] = [0, 1];

  nativeAd.CreateNativeAd('first', onFirstLoaded);
  nativeAd.CreateNativeAd('second', onSecondLoaded);
  runtime.answerRequest(firstRequest, { adId: 1 });
  runtime.answerRequest(secondRequest, { adId: 2 });

  expect(runtime.log).toEqual(['free first']);
  expect(onFirstLoaded).not.toHaveBeenCalled();
  expect(onSecondLoaded).toHaveBeenCalledExactlyOnceWith(true);
});

test('the last native ad of a reply is used', () => {
  const runtime = new FakeNativeAds();
  const nativeAd = new NativeAdList(runtime);
  nativeAd.CreateNativeAd('pause', () => {});
  const [firstAd, lastAd] = [{ adId: 2 }, { adId: 3 }];
  runtime.answerRequest(0, firstAd, lastAd);

  nativeAd.ReportAdShow();

  expect(runtime.log).toEqual(['show 3']);
});

test('the first click on a native ad is reported and removes the ad', () => {
  const runtime = new FakeNativeAds();
  const nativeAd = new NativeAdList(runtime);
  nativeAd.CreateNativeAd('pause', () => {});
  runtime.answerRequest(0, { adId: 3 });
  nativeAd.ReportAdShow();

  nativeAd.ReportAdClick();
  nativeAd.ReportAdClick();

  expect(runtime.log).toEqual(['show 3', 'click 3', 'free pause']);
});

test('an empty reply means that no native ad has loaded', () => {
  const runtime = new FakeNativeAds();
  const onLoaded = vi.fn();
  new NativeAdList(runtime).CreateNativeAd('id', onLoaded);

  runtime.answerRequest(0);

  expect(onLoaded).toHaveBeenCalledExactlyOnceWith(false);
});
