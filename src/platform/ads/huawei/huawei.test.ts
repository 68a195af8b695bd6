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

const PAID_MEDIA_REPLY = '{"code": 1}';
const runtimeWithId = {
  getOAID: ({ success }: RequestCallbacks<{ oaid?: string }>) => success?.({ oaid: 'id &1' }),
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

test('first start, play time and events are reported for players from paid ads', async () => {
  await startReports(PAID_MEDIA_REPLY);
  expect(sentForms[0]?.get('oaid')).toBe('id &1');
  for (let i = 0; i < 7; i++) adReport.videoUpdate();
  runFor(61_000);
  expect(sentActions()).toEqual(['active', 'video1', 'video2', 'video3', 'video4', 'video5', 'time1']);

  await startReports('');
  adReport.videoUpdate();
  runFor(238_000);
  expect(sentActions()).toEqual([]);
  runFor(2000);
  expect(sentActions()).toEqual(['time5']);
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('id &1');
});

test('after all data is cleared, nothing is reported without new consent', async () => {
  await startReports(PAID_MEDIA_REPLY);
  GameData.inst.clearData();
  adReport.videoUpdate();
  runFor(61_000);
  expect([sentActions(), storage.read('adreport')]).toEqual([['active'], null]);
  await startReports(PAID_MEDIA_REPLY);
  expect(sentActions()).toEqual([]);
  GameData.inst.setSecret();
  await startReports(PAID_MEDIA_REPLY);
  expect(sentActions()).toEqual(['active']);
});

test.each([
  ['a player who did not come through a paid ad', '{"code": 0}', '2'],
  ['an unclear reply', '<html>', null],
])('%s is not reported', async (_who, reply, stored) => {
  await startReports(reply);
  adReport.videoUpdate();
  runFor(61_000);
  expect(sentForms).toEqual([]);
  expect(storage.read('ismailiang')).toBe(stored);
});

test.each([false, true])('an advertising id is stored only with consent (%s)', (consents) => {
  startOnPlatform({ userAgent: 'huawei', qg: Object.assign(new FakeRuntime(), runtimeWithId) });
  GameData.inst.clearData();
  if (consents) GameData.inst.setSecret();
  settings.paidMediaUrl = '';
  PlatMgr.AdSdk.createRewardVideo();
  expect(storage.read('adreport') !== null).toBe(consents);
});

test('a new native ad replaces the previous one, even while that is loading', () => {
  const runtime = new FakeNativeAds();
  const { log } = runtime;
  const ads = new NativeAdList(runtime);
  const logResult = (name: string) => (loaded: boolean) => log.push(`${name} ${loaded}`);
  ads.CreateNativeAd('a', logResult('a'));
  ads.CreateNativeAd('b', logResult('b'));
  runtime.answerRequest(0, { adId: 1 });
  runtime.answerRequest(1, { adId: 2 }, { adId: 3 });
  ads.ReportAdShow();
  ads.ReportAdClick();
  ads.ReportAdClick();
  expect(log).toEqual(['free a', 'b true', 'show 3', 'click 3', 'free b']);
  ads.CreateNativeAd('c', logResult('c'));
  runtime.answerRequest(2);
  expect(log.at(-1)).toBe('c false');
});
