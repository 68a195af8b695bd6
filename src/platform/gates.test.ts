/*
 * Tests what decides whether ads, links to other games and the video box appear: the rules of the
 * platform, the ad-type code from the server, start dates, the player's region and the local time.
 * Tests that need a platform start one with `startOnPlatform` and then change the shared
 * `environment`, `settings` and `AdGate`, so these changes must come after the start. A replaced
 * `fetch` stands in for the servers. Time runs on two tracks: `runFor` advances the engine's
 * clocks, while real timers let promises settle, so tests of timeouts and retries alternate
 * between them.
 */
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
});

const checkPlayerRegion = () => AdGate.SetTreasure();

/** Replies to every request with the same text. */
function serveText(reply: string) {
  // Each call gets a new `Response`, because the body of a response can be read only once.
  const fetchSpy = vi.fn(async (_url: string) => new Response(reply));
  vi.stubGlobal('fetch', fetchSpy);
  return fetchSpy;
}

/**
 * A timer callback runs only after the promise callbacks that are already queued, so a reply from
 * the replaced `fetch` has been handled by then.
 */
const waitForReplies = () => new Promise((done) => setTimeout(done));

/** The server sends one of these codes. A higher code allows more features. Null means that no code has arrived. */
const AD_TYPE_CODES = [null, 0, 1, 2, 3, 9];

/** Codes at which a feature is shown. */
const codesByRule = {
  always: AD_TYPE_CODES,
  'if server code ≥ 2': [2, 3, 9],
  'if server code ≥ 3': [3, 9],
  never: [],
};

/** Returns the codes at which the current platform shows a feature. */
const codesThatAllow = (isFeatureShown: () => boolean) =>
  AD_TYPE_CODES.filter((code) => {
    // An empty list makes the gates fall back to code 0, so null must give the same result as 0.
    // The last code stays set after the loop.
    AdGate.GGType = code === null ? [] : [code];
    return isFeatureShown();
  });

test.each([
  // Platform, ads, links to other games, video box
  ['PC', 'always', 'always', 'never'],
  ['WX', 'always', 'always', 'never'],
  ['TT', 'always', 'always', 'never'],
  ['VivoApk', 'always', 'always', 'never'],
  ['HonorApk', 'always', 'always', 'never'],

  ['HwApk', 'never', 'always', 'never'],
  ['HwRpk', 'never', 'always', 'never'],
  ['XmApk', 'never', 'always', 'never'],

  ['OppoApk', 'if server code ≥ 2', 'always', 'if server code ≥ 3'],
  ['OppoRpk', 'if server code ≥ 2', 'always', 'if server code ≥ 3'],

  ['HonorRpk', 'if server code ≥ 2', 'if server code ≥ 2', 'if server code ≥ 3'],
  ['VivoRpk', 'if server code ≥ 2', 'if server code ≥ 2', 'if server code ≥ 3'],
  ['xiaomiRpk', 'if server code ≥ 2', 'if server code ≥ 2', 'if server code ≥ 3'],
] as const)(
  'on %s, ads are shown %s, links to other games %s, and the box with a video %s',
  (platform, ads, moreGames, videoBox) => {
    startOnPlatform();
    environment.platform = PlatformType[platform];

    // With a minimum of 2, for example, null, 0 and 1 are filtered out and [2, 3, 9] remains. A
    // rule that is a plain boolean gives all six codes or none, whatever the server sends.
    expect(codesThatAllow(canShowAds)).toEqual(codesByRule[ads]);
    expect(codesThatAllow(canShowMoreGames)).toEqual(codesByRule[moreGames]);
    expect(codesThatAllow(canShowVideoBox)).toEqual(codesByRule[videoBox]);
  },
);

const tomorrow = new Date(Date.now() + 86_400_000).toISOString();

// Each case changes one date and also checks the other gate, which must stay open. An invalid date
// has opposite effects: it hides the buttons but leaves the ads on.
test.each([
  [
    'buttons to more games are hidden until their start date',
    { showMore: tomorrow },
    { more: false, ads: true },
  ],
  [
    'buttons to more games are hidden if their start date is invalid',
    { showMore: 'soon' },
    { more: false, ads: true },
  ],
  ['ads are hidden until their start date', { showTime: tomorrow }, { more: true, ads: false }],
  ['ads are shown if their start date is invalid', { showTime: 'soon' }, { more: true, ads: true }],
])('%s', (_rule, adConfig, shown) => {
  startOnPlatform({ adConfig });

  expect({ more: canShowMoreGames(), ads: canShowAds() }).toEqual(shown);
});

/** Requests the ad-type code of an app package. Returns the address of the request after the server has replied. */
async function requestAdTypeCode(packageName: string, channel: string, reply: string) {
  startOnPlatform({ adConfig: { packages: [packageName], channels: [channel] } });
  settings.adParamsServer = 'https://data.test';
  const fetchSpy = serveText(reply);
  AdGate.requestAdParams();
  // The spy records a result as soon as `fetch` returns its promise. The reply is read later, so
  // another wait is needed before the code can be checked.
  await vi.waitFor(() => expect(fetchSpy.mock.results).toHaveLength(1));
  await waitForReplies();
  return fetchSpy.mock.calls[0]?.[0];
}

test('the request for an ad-type code contains the package name and the channel', async () => {
  const url = await requestAdTypeCode('a&b', 'c', 'GG3');

  // The & in the package name must arrive as %26, otherwise it would start a new parameter.
  expect(url).toBe('https://data.test:15855/api/index/params?pkm=a%26b&canshu=c');
});

// Groups are separated by # and counted from 0, so &1 in GG1#GG3&1 picks GG3. Replies without a
// usable group give 0, the lowest code.
test.each([
  ['GG3', 3, 'the code is the digit after GG'],
  ['GG1#GG3&1', 3, '&1 selects the second group'],
  ['GG1&7', 0, '&7 selects no group'],
  ['GG2GD5', 2, 'GD5 is another kind of code'],
  ['<html>', 0, 'this is an error page'],
])("the server's reply %s means ad-type code %i, because %s", async (reply, code) => {
  await requestAdTypeCode('package', 'channel', reply);

  const codesOfPackages = AdGate.GGType;
  expect(codesOfPackages).toEqual([code]);
});

test('a failed request for an ad-type code is repeated after longer and longer pauses', async () => {
  startOnPlatform({ adConfig: { packages: ['a'], channels: ['c'] } });
  settings.adParamsServer = 'https://data.test';
  let second = 0;
  const secondsOfRequests: number[] = [];
  vi.stubGlobal('fetch', async () => {
    secondsOfRequests.push(second);
    const isServerAvailable = second > 60;
    return isServerAvailable ? new Response('GG3') : new Response('', { status: 503 });
  });

  AdGate.requestAdParams();
  // The failure must be handled before the clock moves on, because only then does the next pause
  // begin.
  for (second = 1; second < 200; second++) {
    await waitForReplies();
    runFor(1000);
  }

  // The pauses are 10, 20 and 40 seconds. The request at 70 is the first one after second 60, so
  // it succeeds. A further pause of 80 seconds would end at 150, still within the loop, so this
  // also shows that requests stop after a success.
  expect(secondsOfRequests).toEqual([0, 10, 30, 70]);
  expect(AdGate.GGType).toEqual([3]);
});

test("the player's region is checked when the platform is known, and can block ads", async () => {
  const shell = new FakeShell('android');
  shell.hidesPlatform = true;
  startOnPlatform({ gameShell: shell, adConfig: { regions: ['广东'] } });
  settings.regionUrl = 'https://region.test';
  const fetchSpy = serveText('{"data": {"country": "中国", "prov": "广东省", "city": "深圳市"}}');

  checkPlayerRegion();
  expect(fetchSpy).not.toHaveBeenCalled();

  // The earlier check is still waiting for the platform, so this message alone must trigger the
  // request. The rules of VivoApk always allow ads, so only the region can block them here. The
  // configured name lacks the last character of the province in the reply, and must match
  // nevertheless.
  shell.sendMessage(NativeMsgType.PlatformId, 0, { id: PlatformType.VivoApk });
  await vi.waitFor(() => expect(fetchSpy).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(canShowAds()).toBe(false));
});

test('no request is sent to services whose addresses are missing', () => {
  // Packages, channels and regions are filled in, so that a lack of them can't be the reason why
  // no request is sent.
  startOnPlatform({ adConfig: { packages: ['a'], channels: ['c'], regions: ['广东'] } });
  const fetchSpy = serveText('');
  settings.adParamsServer = '';
  settings.regionUrl = '';

  AdGate.requestAdParams();
  checkPlayerRegion();

  expect(fetchSpy).not.toHaveBeenCalled();
});

test("a request fails after five seconds on phones that can't abort requests", async () => {
  // Without `AbortSignal.timeout`, and with a `fetch` that never settles, only a timer on the
  // engine's clock can end the request. The two steps stop at 4.9 and 5.1 seconds, on either side
  // of the limit.
  vi.stubGlobal('AbortSignal', {});
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  const [onSuccess, onFail] = [vi.fn(), vi.fn()];
  AdGate.MyHttpGet('https://data.test', onSuccess, onFail);

  runFor(4900);
  await waitForReplies();
  expect(onFail).not.toHaveBeenCalled();

  runFor(200);
  await vi.waitFor(() => expect(onFail).toHaveBeenCalledOnce());
  expect(onSuccess).not.toHaveBeenCalled();
});

test('a missing browser feature does not stop the start, but is logged', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  startOnPlatform({ adConfig: { packages: ['a'], channels: ['c'] } });
  settings.adParamsServer = 'https://data.test';
  // Calling `new` on undefined throws a TypeError, which must be caught before it reaches the
  // caller.
  vi.stubGlobal('URLSearchParams', undefined);

  expect(() => AdGate.requestAdParams()).not.toThrow();

  expect(console.error).toHaveBeenCalledOnce();
});

/** Returns the local times at which a check is true. */
const timesWhen = (check: () => boolean, times: readonly string[]) =>
  times.filter((time) => {
    // Only `Date` is faked, so real timers keep working. The times have no zone and are therefore
    // read as local time, which makes the results independent of the machine's time zone.
    vi.useFakeTimers({ now: new Date(time), toFake: ['Date'] });
    const isTrue = check();
    vi.useRealTimers();
    return isTrue;
  });

const SATURDAY = '2025-06-21T12:00';
/** The spring holidays are from Tuesday, 28 January, to Tuesday, 4 February. */
const [FIRST_HOLIDAY, LAST_HOLIDAY] = ['2025-01-28T12:00', '2025-02-04T12:00'];

test('off hours are from 20:00 to 7:00, at weekends and on public holidays', () => {
  // Both holidays are Tuesdays at noon, so neither the weekend nor the hour can explain the
  // result. The days just before and after them are ordinary weekdays.
  const offHours = ['2025-06-18T06:59', '2025-06-18T20:00', SATURDAY, FIRST_HOLIDAY, LAST_HOLIDAY];
  const otherHours = ['2025-06-18T07:00', '2025-06-18T19:59', '2025-01-27T12:00', '2025-02-05T12:00'];

  // The method is passed without its class, so it must work when it isn't called on `AdGate`.
  // Filtering keeps the order, so the expected times have to come first in the list.
  expect(timesWhen(AdGate.isOffHours, [...offHours, ...otherHours])).toEqual(offHours);
});

test('weekdays are from Monday to Friday, even on public holidays', () => {
  const [monday, friday, sunday] = ['2025-06-16T12:00', '2025-06-20T12:00', '2025-06-22T12:00'];
  const weekdays = [monday, friday, FIRST_HOLIDAY];

  expect(timesWhen(AdGate.isWeekday, [...weekdays, SATURDAY, sunday])).toEqual(weekdays);
});

test('the time from 9:00 to 18:00 counts as working hours, even at weekends and on public holidays', () => {
  // The start of the range is included and the end is not: 9:00 counts, 18:00 doesn't.
  const workingHours = ['2025-06-18T09:00', '2025-06-18T17:59', SATURDAY, FIRST_HOLIDAY];
  const otherHours = ['2025-06-18T08:59', '2025-06-18T18:00'];

  expect(timesWhen(AdGate.isWorkingHours, [...workingHours, ...otherHours])).toEqual(workingHours);
});
