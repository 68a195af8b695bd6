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

const readGates = () => ({
  moreGames: canShowMoreGames(),
  videoBox: canShowVideoBox(),
  ads: canShowAds(),
});

/** Replies to every request with the same text. */
function serveText(reply: string) {
  const fetchSpy = vi.fn(async (_url: string) => new Response(reply));
  vi.stubGlobal('fetch', fetchSpy);
  return fetchSpy;
}

const waitForReplies = () => new Promise((done) => setTimeout(done));

const ALWAYS = 0;
const NEVER = 10;

/** The lowest ad-type code that opens each gate. */
test.each([
  { platform: 'PC', moreGames: ALWAYS, videoBox: NEVER, ads: ALWAYS },
  { platform: 'WX', moreGames: ALWAYS, videoBox: NEVER, ads: ALWAYS },
  { platform: 'TT', moreGames: ALWAYS, videoBox: NEVER, ads: ALWAYS },
  { platform: 'VivoApk', moreGames: ALWAYS, videoBox: NEVER, ads: ALWAYS },
  { platform: 'HonorApk', moreGames: ALWAYS, videoBox: NEVER, ads: ALWAYS },
  { platform: 'HwApk', moreGames: ALWAYS, videoBox: NEVER, ads: NEVER },
  { platform: 'HwRpk', moreGames: ALWAYS, videoBox: NEVER, ads: NEVER },
  { platform: 'XmApk', moreGames: ALWAYS, videoBox: NEVER, ads: NEVER },
  { platform: 'HonorRpk', moreGames: 2, videoBox: 3, ads: 2 },
  { platform: 'VivoRpk', moreGames: 2, videoBox: 3, ads: 2 },
  { platform: 'xiaomiRpk', moreGames: 2, videoBox: 3, ads: 2 },
  { platform: 'OppoApk', moreGames: ALWAYS, videoBox: 3, ads: 2 },
  { platform: 'OppoRpk', moreGames: ALWAYS, videoBox: 3, ads: 2 },
] as const)(
  '$platform opens its gates at the right ad-type codes',
  ({ platform, moreGames, videoBox, ads }) => {
    startOnPlatform();
    environment.platform = PlatformType[platform];

    for (const codes of [[], [0], [1], [2], [3], [9]]) {
      AdGate.GGType = codes;
      const [code = 0] = codes;

      expect(readGates(), `code ${codes}`).toEqual({
        moreGames: code >= moreGames,
        videoBox: code >= videoBox,
        ads: code >= ads,
      });
    }
  },
);

const tomorrow = new Date(Date.now() + 86_400_000).toISOString();

test.each([
  { config: { showMore: tomorrow }, gates: { moreGames: false, videoBox: false, ads: true } },
  { config: { showTime: tomorrow }, gates: { moreGames: true, videoBox: false, ads: false } },
  // Only the buttons to more games need a valid date.
  { config: { showMore: 'soon', showTime: 'soon' }, gates: { moreGames: false, videoBox: false, ads: true } },
])('gates with a start date stay closed until this date: $config', ({ config, gates }) => {
  startOnPlatform({ config });

  expect(readGates()).toEqual(gates);
});

/** Requests the ad-type codes, and returns the address of the request. */
async function requestAdTypeCodes(reply: string): Promise<string | undefined> {
  startOnPlatform({ config: { packages: ['a&b'], channels: ['c'] } });
  settings.adParamsServer = 'https://data.test';
  const fetchSpy = serveText(reply);
  AdGate.requestAdParams();
  await vi.waitFor(() => expect(fetchSpy.mock.results).toHaveLength(1));
  await waitForReplies();
  return fetchSpy.mock.calls[0]?.[0];
}

test('ad-type codes are requested for the packages and channels of the configuration', async () => {
  const url = await requestAdTypeCodes('GG3');

  expect(url).toBe('https://data.test:15855/api/index/params?pkm=a%26b&canshu=c');
});

test.each([
  { reply: 'GG3', code: 3 },
  { reply: 'GG1#GG3&1', code: 3 },
  { reply: 'GG2GD5', code: 2 },
  { reply: 'GG1&7', code: 0 },
  { reply: '<html>', code: 0 },
])('the reply $reply means the ad-type code $code', async ({ reply, code }) => {
  await requestAdTypeCodes(reply);

  expect(AdGate.GGType).toEqual([code]);
});

test('ads are blocked in some regions, which are checked when the shell has reported its platform', async () => {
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

test('no request is sent if the addresses of the services are missing', () => {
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
  await waitForReplies();
  expect(onFail).not.toHaveBeenCalled();

  runFor(200);
  await vi.waitFor(() => expect(onFail).toHaveBeenCalledOnce());
});

test('the start continues if the browser lacks a feature that ad requests need', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  startOnPlatform({ config: { packages: ['a'], channels: ['c'] } });
  settings.adParamsServer = 'https://data.test';
  vi.stubGlobal('URLSearchParams', undefined);

  AdGate.requestAdParams();

  expect(console.error).toHaveBeenCalledOnce();
});

test.each([
  // The spring holidays last from 28 January to 4 February.
  ['2025-01-27T12:00', { isOffHours: false, isWeekday: true, isWorkingHours: true }],
  ['2025-01-28T12:00', { isOffHours: true, isWeekday: true, isWorkingHours: true }],
  ['2025-02-04T12:00', { isOffHours: true, isWeekday: true, isWorkingHours: true }],
  ['2025-02-05T12:00', { isOffHours: false, isWeekday: true, isWorkingHours: true }],
  // A Saturday.
  ['2025-06-21T12:00', { isOffHours: true, isWeekday: false, isWorkingHours: true }],
  // A Wednesday.
  ['2025-06-18T06:59', { isOffHours: true, isWeekday: true, isWorkingHours: false }],
  ['2025-06-18T07:00', { isOffHours: false, isWeekday: true, isWorkingHours: false }],
  ['2025-06-18T08:59', { isOffHours: false, isWeekday: true, isWorkingHours: false }],
  ['2025-06-18T09:00', { isOffHours: false, isWeekday: true, isWorkingHours: true }],
  ['2025-06-18T17:59', { isOffHours: false, isWeekday: true, isWorkingHours: true }],
  ['2025-06-18T18:00', { isOffHours: false, isWeekday: true, isWorkingHours: false }],
  ['2025-06-18T19:59', { isOffHours: false, isWeekday: true, isWorkingHours: false }],
  ['2025-06-18T20:00', { isOffHours: true, isWeekday: true, isWorkingHours: false }],
])('off hours, weekdays and working hours are recognised at %s', (now, expected) => {
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });

  const result = {
    isOffHours: AdGate.isOffHours(),
    isWeekday: AdGate.isWeekday(),
    isWorkingHours: AdGate.isWorkingHours(),
  };
  vi.useRealTimers();

  expect(result).toEqual(expected);
});
