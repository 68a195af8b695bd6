import { beforeEach, expect, test, vi } from 'vitest';
import { runFor } from '#engine';
import { AdGate } from './AdGate.ts';
import { current } from './current.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOn } from './fakes/startOn.ts';
import { canShowAds, canShowMoreGames, canShowVideoBox } from './gates.ts';
import { PlatformType } from './PlatformType.ts';
import { settings } from './settings.ts';
import { NativeMsgType } from './shell/NativeMessage.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  settings.adParamsServer = '';
  settings.regionUrl = '';
});

const gates = () => [canShowMoreGames(), canShowVideoBox(), canShowAds()];

/** A service that gives the same text to every question. */
function serve(reply: string) {
  const asked = vi.fn(async (_url: string) => new Response(reply));
  vi.stubGlobal('fetch', asked);
  return asked;
}

const always = 0;
const never = 10;

/** The least ad-type code that opens each gate: more games, the video box, ads. */
test.each([
  ['PC', [always, never, always]],
  ['WX', [always, never, always]],
  ['TT', [always, never, always]],
  ['VivoApk', [always, never, always]],
  ['HonorApk', [always, never, always]],
  ['HwApk', [always, never, never]],
  ['HwRpk', [always, never, never]],
  ['XmApk', [always, never, never]],
  ['HonorRpk', [2, 3, 2]],
  ['VivoRpk', [2, 3, 2]],
  ['xiaomiRpk', [2, 3, 2]],
  ['OppoApk', [always, 3, 2]],
  ['OppoRpk', [always, 3, 2]],
] as const)('the gates of %s', (platform, least) => {
  startOn();
  current.platform = PlatformType[platform];
  expect(gates()).toEqual(least.map((needed) => needed === always));
  for (const code of [0, 1, 2, 3, 9]) {
    AdGate.GGType = [code];
    expect(gates(), `code ${code}`).toEqual(least.map((needed) => code >= needed));
  }
});

test('dates that lie ahead shut the gates that go by them; a broken one has never passed', () => {
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString();
  startOn({ config: { showMore: tomorrow } });
  expect(gates()).toEqual([false, false, true]);
  startOn({ config: { showTime: tomorrow } });
  expect(gates()).toEqual([true, false, false]);
  startOn({ config: { showMore: 'soon', showTime: 'soon' } });
  expect(gates()).toEqual([false, false, true]);
});

test.each([
  ['GG3', 3],
  ['GG1#GG3&1', 3],
  ['GG2GD5', 2],
  ['GG1&7', 0],
  ['<html>', 0],
])('the reply %s gives code %i', async (reply, code) => {
  startOn({ config: { packages: ['a&b'], channels: ['c'] } });
  settings.adParamsServer = 'https://data.test';
  const asked = serve(reply);
  AdGate.requestAdParams();
  await vi.waitFor(() => expect(asked.mock.results).toHaveLength(1));
  await new Promise((done) => setTimeout(done));
  expect(asked.mock.calls[0]?.[0]).toBe('https://data.test:15855/api/index/params?pkm=a%26b&canshu=c');
  expect(AdGate.GGType).toEqual([code]);
});

test('the region is asked once the shell has told what it is, and the answer holds from then on', async () => {
  const shell = new FakeShell('android', undefined);
  shell.silent = true;
  startOn({ gameShell: shell, config: { regions: ['广东'] } });
  settings.regionUrl = 'https://region.test';
  const asked = serve('{"data": {"country": "中国", "prov": "广东省", "city": "深圳市"}}');
  AdGate.SetTreasure();
  expect(asked).not.toHaveBeenCalled();
  shell.sendMessage(NativeMsgType.PlatformId, 0, { id: PlatformType.VivoApk });
  await vi.waitFor(() => expect(asked).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(canShowAds()).toBe(false));
});

test('without service addresses nobody is asked', () => {
  startOn({ config: { packages: ['a'], channels: ['c'], regions: ['广东'] } });
  const asked = serve('');
  AdGate.requestAdParams();
  AdGate.SetTreasure();
  expect(asked).not.toHaveBeenCalled();
});

test('a phone that cannot end requests by time asks all the same, and waits for five seconds', async () => {
  vi.stubGlobal('AbortSignal', {});
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  const failed = vi.fn();
  AdGate.MyHttpGet('https://data.test', failed, failed);
  runFor(4900);
  await new Promise((done) => setTimeout(done));
  expect(failed).not.toHaveBeenCalled();
  runFor(200);
  await vi.waitFor(() => expect(failed).toHaveBeenCalledOnce());
});

test('whatever a phone lacks for asking, the start goes on', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  startOn({ config: { packages: ['a'], channels: ['c'] } });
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
])('the calendar at %s', (now, { off, weekday, working }) => {
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  expect([AdGate.isOffHours(), AdGate.isWeekday(), AdGate.isWorkingHours()]).toEqual([off, weekday, working]);
  vi.useRealTimers();
});
