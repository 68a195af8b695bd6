/*
 * Starts the game against fake shells, runtimes and user agents, then checks which platform and ad
 * class are chosen and which codes the services report. The platform state is static, so a test
 * first calls startOnPlatform with the globals it needs and only then reads PlatMgr or calls its
 * methods. Requests go through callAndGetCode, which relies on fakes that answer before the call
 * returns; a later answer would give null. The tables pair a fake environment with its expected
 * result, and shellReports feeds two tests.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { PcAdSdk } from './ads/PcAdSdk.ts';
import { ApkAdSdk } from './ads/shells/ApkAdSdk.ts';
import { OhosAdSdk } from './ads/shells/OhosAdSdk.ts';
import { FakeRuntime } from './fakes/FakeRuntime.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOnPlatform } from './fakes/startOnPlatform.ts';
import { PlatformType } from './PlatformType.ts';
import { PlatMgr } from './PlatMgr.ts';
import { LoginResult } from './runtime/loginHuaweiPlayer.ts';
import type { MiniGameRuntime } from './runtime/MiniGameRuntime.ts';
import { VideoOutcome } from './VideoGate.ts';

beforeEach(() => {
  // Besides keeping the output quiet, the spy records the calls, which the Huawei login test
  // searches for player data.
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

const SUCCESS = 0;

/** Calls a function that replies at once, and returns the code of its reply. Returns null if there is none. */
function callAndGetCode(
  run: (caller: object, callback: (outcome: { code: number }) => void) => void,
): number | null {
  // A list instead of a single variable, so that a second reply is noticed and doesn't overwrite
  // the first.
  const codes: number[] = [];
  run({}, ({ code }) => codes.push(code));
  expect(codes.length).toBeLessThan(2);
  // The operator must be ?? because 0 is a valid code: with ||, a success would turn into null.
  return codes[0] ?? null;
}

/** Ids that an Android shell can report, and the platform and ads that the game then uses. */
const shellReports = [
  { what: 'the id HwApk', id: PlatformType.HwApk, platform: 'HwApk', ads: ApkAdSdk },
  { what: 'the id GoogleApk', id: PlatformType.GoogleApk, platform: 'GoogleApk', ads: PcAdSdk },
  { what: 'the id Ohos', id: PlatformType.Ohos, platform: 'Ohos', ads: PcAdSdk },
  { what: 'an unknown id', id: 99, platform: 'PC', ads: PcAdSdk },
  { what: 'text instead of an id', id: '8', platform: 'PC', ads: PcAdSdk },
  { what: 'no id', id: undefined, platform: 'PC', ads: PcAdSdk },
] as const;

// The text '8' tests the type check: PlatformType['8'] exists through the enum's reverse mapping,
// so a lookup alone would accept it. The id 99 has the right type but no entry. Both end as PC.
test.each(shellReports)(
  'if an Android shell reports $what, the game runs on the platform $platform',
  (row) => {
    startOnPlatform({ gameShell: new FakeShell('android', row.id) });

    expect(PlatMgr.PLATFORM).toBe(PlatformType[row.platform]);
    expect(PlatMgr.AdSdk).toBeInstanceOf(row.ads);
  },
);

test('the game recognises the HarmonyOS shell without asking it for its platform', () => {
  const shell = new FakeShell('ohos');

  startOnPlatform({ gameShell: shell });

  expect(PlatMgr.PLATFORM).toBe(PlatformType.Ohos);
  expect(PlatMgr.AdSdk).toBeInstanceOf(OhosAdSdk);
  // The list must match exactly, so a request for the platform id would add an entry and fail the
  // test.
  expect(shell.calledMethods).toEqual(['GameServiceInit']);
});

test('a quick game on a phone of an unknown brand runs as on an OPPO phone', () => {
  startOnPlatform({ userAgent: 'some phone', qg: new FakeRuntime() });
  expect(PlatMgr.PLATFORM).toBe(PlatformType.OppoRpk);

  const onVideoEnd = vi.fn();
  // Nothing is awaited before the check, so the outcome has to arrive before this call returns.
  PlatMgr.AdSdk.showRewardVideo({}, onVideoEnd);

  // Only browsers give the reward without a video.
  expect(onVideoEnd).toHaveBeenCalledExactlyOnceWith({ code: VideoOutcome.Failed });
});

/** A quick game that names its manufacturer, on a device of this brand. */
const quickGame = (maker: string | undefined, brand: string): MiniGameRuntime =>
  Object.assign(new FakeRuntime({ brand }), { getProvider: () => maker });
/**
 * The same object stands behind several globals, so only the name of the global can tell those
 * runtimes apart.
 */
const anyRuntime = new FakeRuntime();

// Several rows also define wx, and the expected platform shows that the more specific global must
// win: tt with wx is TT, not WX. For quick games, maker and brand count together: the maker OPPO
// on an HONOR device gives HonorRpk, but no maker on an HONOR device with hbs gives HwRpk.
test.each<{
  runtime: string;
  globals: Parameters<typeof startOnPlatform>[0];
  platform: keyof typeof PlatformType;
}>([
  { runtime: 'OPPO', globals: { qg: quickGame('OPPO', 'OPPO') }, platform: 'OppoRpk' },
  { runtime: 'OPPO on an Honor phone', globals: { qg: quickGame('OPPO', 'HONOR') }, platform: 'HonorRpk' },
  { runtime: 'Honor', globals: { qg: quickGame('HONOR', 'HONOR') }, platform: 'HonorRpk' },
  { runtime: 'vivo', globals: { qg: quickGame('vivo', 'vivo') }, platform: 'VivoRpk' },
  { runtime: 'Huawei', globals: { qg: quickGame(undefined, 'HUAWEI') }, platform: 'HwRpk' },
  {
    runtime: 'Huawei on an old Honor phone',
    globals: { qg: quickGame(undefined, 'HONOR'), hbs: {} },
    platform: 'HwRpk',
  },
  { runtime: 'Xiaomi', globals: { qg: quickGame('REDMI', 'Redmi'), wx: anyRuntime }, platform: 'xiaomiRpk' },
  { runtime: 'Douyin', globals: { tt: anyRuntime, wx: anyRuntime }, platform: 'TT' },
  { runtime: 'WeChat', globals: { wx: anyRuntime }, platform: 'WX' },
  // We don't use Baidu's ads, so players get rewards at once, as in a browser.
  { runtime: 'Baidu', globals: { swan: anyRuntime, swanGlobal: {}, wx: anyRuntime }, platform: 'PC' },
])('without a user agent, the runtime of $runtime is recognised as $platform', ({ globals, platform }) => {
  startOnPlatform(globals);

  // Compares names instead of numbers, so that a failure shows which platform was found.
  expect(PlatformType[PlatMgr.PLATFORM]).toBe(platform);
});

// Each run offers just one of the two methods, so both the preferred call and its fallback are
// exercised.
test.each(['exitApplication', 'exitMiniProgram'])('the game can be closed with %s', (name) => {
  const exit = vi.fn();
  startOnPlatform({ tt: Object.assign(new FakeRuntime(), { [name]: exit }) });

  PlatMgr.exitApplication();

  expect(exit).toHaveBeenCalledOnce();
});

/** The account service of Huawei, for a player with this data. */
const createAccounts = (isAdult: boolean, isRealName: boolean): MiniGameRuntime => ({
  // The player id is a marker: the login test fails if this text turns up in the log.
  gameLoginWithReal: ({ success }) => success?.({ playerId: 'secret' }),
  submitPlayerEvent: ({ success }) => success?.({ transactionId: 't' }),
  getPlayerExtraInfo: ({ success }) => success?.({ isAdult, isRealName }),
});
const adultAccounts = createAccounts(true, true);
/**
 * The same code has different effects: for the submitted event it still lets the player in, but
 * for the question about the age it means failure.
 */
const SERVICE_IS_OFF = 7022;

test.each<{ login: string; accounts: MiniGameRuntime; result: keyof typeof LoginResult }>([
  { login: 'the login of an adult', accounts: adultAccounts, result: 'MayPlay' },
  { login: 'the login of a minor', accounts: createAccounts(false, true), result: 'Minor' },
  {
    login: 'a login without a verified name',
    accounts: createAccounts(false, false),
    result: 'MayPlay',
  },
  {
    login: 'a refused login',
    accounts: { gameLoginWithReal: ({ fail }) => fail?.('no', 7005) },
    result: 'Failed',
  },
  {
    login: 'a reply that events are switched off',
    accounts: { ...adultAccounts, submitPlayerEvent: ({ fail }) => fail?.('off', SERVICE_IS_OFF) },
    result: 'MayPlay',
  },
  {
    login: 'a failed event',
    accounts: { ...adultAccounts, submitPlayerEvent: ({ fail }) => fail?.('no', 1) },
    result: 'Failed',
  },
  {
    login: 'a failed question for the age',
    accounts: { ...adultAccounts, getPlayerExtraInfo: ({ fail }) => fail?.('no', SERVICE_IS_OFF) },
    result: 'Failed',
  },
  { login: 'an attempt without a login service', accounts: {}, result: 'Failed' },
])('a Huawei login returns $result after $login', ({ accounts, result }) => {
  // The user agent and qg together must give HwRpk, because login reports 0 on other platforms
  // without asking the account service.
  startOnPlatform({ userAgent: 'huawei', qg: Object.assign(new FakeRuntime(), accounts) });

  // The method is passed without its class. This works because PlatMgr's static methods refer to
  // the class by name, not through this.
  expect(callAndGetCode(PlatMgr.login)).toBe(LoginResult[result]);
  // Serialising the calls also finds data nested in logged objects. The name isAdult is searched
  // for because it would appear if the whole reply were logged.
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toMatch(/secret|isAdult/);
});

/** Starts WeChat with these methods in addition to its ads. */
const startWeChat = (methods: MiniGameRuntime) =>
  startOnPlatform({ wx: Object.assign(new FakeRuntime(), methods) });

// Only the reply 'none' counts as offline. A missing networkType or a missing method gives 0, so
// players aren't locked out by a runtime that can't tell.
test.each<{ network: string; methods: MiniGameRuntime; isOnline: boolean }>([
  {
    network: 'wifi',
    methods: { getNetworkType: ({ success }) => success?.({ networkType: 'wifi' }) },
    isOnline: true,
  },
  {
    network: 'no network',
    methods: { getNetworkType: ({ success }) => success?.({ networkType: 'none' }) },
    isOnline: false,
  },
  {
    network: 'a reply that does not name the network',
    methods: { getNetworkType: ({ success }) => success?.({}) },
    isOnline: true,
  },
  { network: 'a runtime that cannot check the network', methods: {}, isOnline: true },
])('with $network, the player counts as online: $isOnline', ({ methods, isOnline }) => {
  startWeChat(methods);

  expect(callAndGetCode(PlatMgr.getNetworkType)).toBe(isOnline ? SUCCESS : 1);
});

// The void operator makes the fakes return undefined instead of a download task, so no progress
// listener is attached. A runtime without the method gives 1, whereas having no runtime at all
// gives 0.
test.each<{ result: string; methods: MiniGameRuntime; code: number }>([
  { result: 'succeeds', methods: { loadSubpackage: ({ success }) => void success?.({}) }, code: SUCCESS },
  { result: 'fails', methods: { loadSubpackage: ({ fail }) => void fail?.('gone') }, code: 1 },
  { result: 'is not possible', methods: {}, code: 1 },
])('the game is told when loading a subpackage $result', ({ methods, code }) => {
  startWeChat(methods);

  expect(callAndGetCode(PlatMgr.loadSubpackage)).toBe(code);
});

// In an app shell, there is only one package.
test.each(shellReports)(
  'if an Android shell reports $what, loading a subpackage succeeds at once',
  ({ id }) => {
    startOnPlatform({ gameShell: new FakeShell('android', id) });

    expect(callAndGetCode(PlatMgr.loadSubpackage)).toBe(SUCCESS);
  },
);
