import { beforeEach, expect, test, vi } from 'vitest';
import { runFor } from '#engine';
import { AdGate } from './AdGate.ts';
import { environment } from './environment.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOnPlatform } from './fakes/startOnPlatform.ts';
import { canShowAds, canShowMoreGames, canShowVideoBox } from './gates.ts';
import { PlatformType } from './PlatformType.ts';
import { settings } from './settings.ts';
import { NativeMsgType } from './shell/NativeMessage.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  settings.adParamsServer = '';
  settings.regionUrl = '';
});

const openGates = () => [canShowMoreGames(), canShowVideoBox(), canShowAds()];

/** Replies to every request with the same text. */
function serveText(reply: string) {
  const fetchSpy = vi.fn(async (_url: string) => new Response(reply));
  vi.stubGlobal('fetch', fetchSpy);
  return fetchSpy;
}

const ALWAYS = 0;
const NEVER = 10;

/** The lowest ad-type code that opens each gate: more games, video box, ads. */
test.each([
  ['PC', [ALWAYS, NEVER, ALWAYS]],
  ['WX', [ALWAYS, NEVER, ALWAYS]],
  ['TT', [ALWAYS, NEVER, ALWAYS]],
  ['VivoApk', [ALWAYS, NEVER, ALWAYS]],
  ['HonorApk', [ALWAYS, NEVER, ALWAYS]],
  ['HwApk', [ALWAYS, NEVER, NEVER]],
  ['HwRpk', [ALWAYS, NEVER, NEVER]],
  ['XmApk', [ALWAYS, NEVER, NEVER]],
  ['HonorRpk', [2, 3, 2]],
  ['VivoRpk', [2, 3, 2]],
  ['xiaomiRpk', [2, 3, 2]],
  ['OppoApk', [ALWAYS, 3, 2]],
  ['OppoRpk', [ALWAYS, 3, 2]],
] as const)('ad-type codes that open the gates of %s', (platform, minCodes) => {
  startOnPlatform();
  environment.platform = PlatformType[platform];
  expect(openGates()).toEqual(minCodes.map((minCode) => minCode === ALWAYS));
  for (const code of [0, 1, 2, 3, 9]) {
    AdGate.GGType = [code];
    expect(openGates(), `code ${code}`).toEqual(minCodes.map((minCode) => code >= minCode));
  }
});

test('gates with a start date stay closed until this date', () => {
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString();
  startOnPlatform({ config: { showMore: tomorrow } });
  expect(openGates()).toEqual([false, false, true]);
  startOnPlatform({ config: { showTime: tomorrow } });
  expect(openGates()).toEqual([true, false, false]);
  startOnPlatform({ config: { showMore: 'soon', showTime: 'soon' } });
  expect(openGates()).toEqual([false, false, true]);
});

test.each([
  ['GG3', 3],
  ['GG1#GG3&1', 3],
  ['GG2GD5', 2],
  ['GG1&7', 0],
  ['<html>', 0],
])('the ad-type code in the reply %s is %i', async (reply, code) => {
  startOnPlatform({ config: { packages: ['a&b'], channels: ['c'] } });
  settings.adParamsServer = 'https://data.test';
  const fetchSpy = serveText(reply);
  AdGate.requestAdParams();
  await vi.waitFor(() => expect(fetchSpy.mock.results).toHaveLength(1));
  await new Promise((done) => setTimeout(done));
  expect(fetchSpy.mock.calls[0]?.[0]).toBe('https://data.test:15855/api/index/params?pkm=a%26b&canshu=c');
  expect(AdGate.GGType).toEqual([code]);
});

test('the region is requested only after the shell has reported its platform', async () => {
  const shell = new FakeShell('android', undefined);
  shell.hidesPlatform = true;
  startOnPlatform({ gameShell: shell, config: { regions: ['广东'] } });
  settings.regionUrl = 'https://region.test';
  const fetchSpy = serveText('{"data": {"country": "中国", "prov": "广东省", "city": "深圳市"}}');
  AdGate.SetTreasure();
  expect(fetchSpy).not.toHaveBeenCalled();
  shell.sendMessage(NativeMsgType.PlatformId, 0, { id: PlatformType.VivoApk });
  await vi.waitFor(() => expect(fetchSpy).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(canShowAds()).toBe(false));
});

test('without service addresses, no request is sent', () => {
  startOnPlatform({ config: { packages: ['a'], channels: ['c'], regions: ['广东'] } });
  const fetchSpy = serveText('');
  AdGate.requestAdParams();
  AdGate.SetTreasure();
  expect(fetchSpy).not.toHaveBeenCalled();
});

test("a request fails after five seconds on phones that can't abort requests", async () => {
  vi.stubGlobal('AbortSignal', {});
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  const onFail = vi.fn();
  AdGate.MyHttpGet('https://data.test', onFail, onFail);
  runFor(4900);
  await new Promise((done) => setTimeout(done));
  expect(onFail).not.toHaveBeenCalled();
  runFor(200);
  await vi.waitFor(() => expect(onFail).toHaveBeenCalledOnce());
});

test('a missing browser feature does not stop the start', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  startOnPlatform({ config: { packages: ['a'], channels: ['c'] } });
  settings.adParamsServer = 'https://data.test';
  vi.stubGlobal('URLSearchParams', undefined);
  AdGate.requestAdParams();
  expect(console.error).toHaveBeenCalledOnce();
});

test.each([
  ['2025-01-27T12:00', { off: false, weekday: true, working: true }],
  ['2025-01-28T12:00', { off: true, weekday: true, working: true }],
  ['2025-02-04T12:00', { off: true, weekday: true, working: true }],
  ['2025-02-05T12:00', { off: false, weekday: true, working: true }],
  ['2025-06-21T12:00', { off: true, weekday: false, working: true }],
  ['2025-06-18T06:59', { off: true, weekday: true, working: false }],
  ['2025-06-18T07:00', { off: false, weekday: true, working: false }],
  ['2025-06-18T08:59', { off: false, weekday: true, working: false }],
  ['2025-06-18T09:00', { off: false, weekday: true, working: true }],
  ['2025-06-18T17:59', { off: false, weekday: true, working: true }],
  ['2025-06-18T18:00', { off: false, weekday: true, working: false }],
  ['2025-06-18T19:59', { off: false, weekday: true, working: false }],
  ['2025-06-18T20:00', { off: true, weekday: true, working: false }],
])('working hours and holidays at %s', (now, { off, weekday, working }) => {
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  expect([AdGate.isOffHours(), AdGate.isWeekday(), AdGate.isWorkingHours()]).toEqual([off, weekday, working]);
  vi.useRealTimers();
});
