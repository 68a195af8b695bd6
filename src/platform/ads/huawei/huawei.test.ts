import { beforeEach, expect, test, vi } from 'vitest';
import { interfaceClock, runFor, storage } from '#engine';
import { GameData } from '#savedata/GameData';
import { FakeNativeAds } from '../../fakes/FakeNativeAds.ts';
import { FakeRuntime } from '../../fakes/FakeRuntime.ts';
import { startOn } from '../../fakes/startOn.ts';
import { PlatMgr } from '../../PlatMgr.ts';
import type { RequestCallbacks } from '../../runtime/MiniGameRuntime.ts';
import { settings } from '../../settings.ts';
import { AdReport } from './AdReport.ts';
import { NativeAdList } from './NativeAdList.ts';

const PAID = '{"code": 1}';
const withId = {
  getOAID: ({ success }: RequestCallbacks<{ oaid?: string }>) => success?.({ oaid: 'id &1' }),
};
/** The forms of the reports that went out. */
let sent: URLSearchParams[];
let report = new AdReport(withId);

/** Starts the reports of a run whose paid-media service gives this reply. */
async function start(reply: string): Promise<void> {
  interfaceClock.clearAll(report);
  report = new AdReport(withId);
  sent = [];
  vi.stubGlobal('fetch', async (url: string, { body }: { body: URLSearchParams }) => {
    if (url === settings.reportUrl) sent.push(new URLSearchParams(body.toString()));
    return new Response(url === settings.reportUrl ? '{"status": 1}' : reply);
  });
  report.init('app');
  await new Promise((done) => setTimeout(done, 5));
}

const actions = (): (string | null)[] => sent.map((form) => form.get('action'));

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  GameData.inst.clearData();
  GameData.inst.setSecret();
  settings.paidMediaUrl = 'https://media.test';
  settings.reportUrl = 'https://report.test';
});

test('a player whom paid media brought is reported: once as active, then by play time and counts', async () => {
  await start(PAID);
  expect(sent[0]?.get('oaid')).toBe('id &1');
  for (let i = 0; i < 7; i++) report.videoUpdate();
  runFor(61_000);
  expect(actions()).toEqual(['active', 'video1', 'video2', 'video3', 'video4', 'video5', 'time1']);

  await start('');
  report.videoUpdate();
  runFor(238_000);
  expect(actions()).toEqual([]);
  runFor(2000);
  expect(actions()).toEqual(['time5']);
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('id &1');
});

test('whoever clears all data is known no more, and is told of only after new consent', async () => {
  await start(PAID);
  GameData.inst.clearData();
  report.videoUpdate();
  runFor(61_000);
  expect([actions(), storage.read('adreport')]).toEqual([['active'], null]);
  await start(PAID);
  expect(actions()).toEqual([]);
  GameData.inst.setSecret();
  await start(PAID);
  expect(actions()).toEqual(['active']);
});

test.each([
  ['another player', '{"code": 0}', '2'],
  ['an unclear reply', '<html>', null],
])('%s is not reported', async (_who, reply, stored) => {
  await start(reply);
  report.videoUpdate();
  runFor(61_000);
  expect(sent).toEqual([]);
  expect(storage.read('ismailiang')).toBe(stored);
});

test.each([false, true])('consent %s: without it not even an id is made', (consents) => {
  startOn({ maker: 'huawei', qg: Object.assign(new FakeRuntime(), withId) });
  GameData.inst.clearData();
  if (consents) GameData.inst.setSecret();
  settings.paidMediaUrl = '';
  PlatMgr.AdSdk.createRewardVideo();
  expect(storage.read('adreport') !== null).toBe(consents);
});

test('a new native ad frees the one before, and only the new one answers', () => {
  const runtime = new FakeNativeAds();
  const { log } = runtime;
  const ads = new NativeAdList(runtime);
  const answer = (who: string) => (loaded: boolean) => log.push(`${who} ${loaded}`);
  ads.CreateNativeAd('a', answer('a'));
  ads.CreateNativeAd('b', answer('b'));
  runtime.answer(0, { adId: 1 });
  runtime.answer(1, { adId: 2 }, { adId: 3 });
  ads.ReportAdShow();
  ads.ReportAdClick();
  ads.ReportAdClick();
  expect(log).toEqual(['free a', 'b true', 'show 3', 'click 3', 'free b']);
  ads.CreateNativeAd('c', answer('c'));
  runtime.answer(2);
  expect(log.at(-1)).toBe('c false');
});
