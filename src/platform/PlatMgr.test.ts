import { beforeEach, expect, test, vi } from 'vitest';
import { PcAdSdk } from './ads/PcAdSdk.ts';
import { ApkAdSdk } from './ads/shells/ApkAdSdk.ts';
import { OhosAdSdk } from './ads/shells/OhosAdSdk.ts';
import { FakeRuntime } from './fakes/FakeRuntime.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOnPlatform } from './fakes/startOnPlatform.ts';
import { PlatformType } from './PlatformType.ts';
import { PlatMgr } from './PlatMgr.ts';
import { LoginResult } from './runtime/loginPlayer.ts';
import type { MiniGameRuntime } from './runtime/MiniGameRuntime.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

const SUCCESS = 0;

/** Returns the code that an operation calls back with at once, or null if it doesn't. */
function codeOf(run: (caller: object, callback: (outcome: { code: number }) => void) => void): number | null {
  const codes: number[] = [];
  run({}, ({ code }) => codes.push(code));
  expect(codes.length).toBeLessThan(2);
  return codes[0] ?? null;
}

test.each([
  { reportedId: PlatformType.HwApk, platform: PlatformType.HwApk, ads: ApkAdSdk },
  { reportedId: PlatformType.GoogleApk, platform: PlatformType.GoogleApk, ads: PcAdSdk },
  { reportedId: PlatformType.Ohos, platform: PlatformType.Ohos, ads: PcAdSdk },
  { reportedId: 99, platform: PlatformType.PC, ads: PcAdSdk },
  { reportedId: '8', platform: PlatformType.PC, ads: PcAdSdk },
  { reportedId: undefined, platform: PlatformType.PC, ads: PcAdSdk },
])('an Android shell that reports id $reportedId is treated as platform $platform', (row) => {
  startOnPlatform({ gameShell: new FakeShell('android', row.reportedId) });

  expect(PlatMgr.PLATFORM).toBe(row.platform);
  expect(PlatMgr.AdSdk).toBeInstanceOf(row.ads);
});

test('outside of mini-game runtimes, there is no subpackage to load', () => {
  startOnPlatform({ gameShell: new FakeShell('android', PlatformType.HwApk) });

  expect(codeOf(PlatMgr.loadSubpackage)).toBe(SUCCESS);
});

test('the HarmonyOS shell is recognised without asking for its platform', () => {
  const shell = new FakeShell('ohos');

  startOnPlatform({ gameShell: shell });

  expect(PlatMgr.PLATFORM).toBe(PlatformType.Ohos);
  expect(PlatMgr.AdSdk).toBeInstanceOf(OhosAdSdk);
  expect(shell.calledMethods).toEqual(['GameServiceInit']);
});

test('a quick game of an unknown manufacturer gives no reward without a video', () => {
  startOnPlatform({ userAgent: 'some phone', qg: new FakeRuntime() });

  const videoCode = codeOf((caller, callback) => PlatMgr.AdSdk.showRewardVideo(caller, callback));

  expect(PlatMgr.PLATFORM).toBe(PlatformType.OppoRpk);
  expect(videoCode).not.toBe(SUCCESS);
});

/** The account service of Huawei, for a player with this data. */
const createAccounts = (isAdult: boolean, isRealName: boolean): MiniGameRuntime => ({
  gameLoginWithReal: ({ success }) => success?.({ playerId: 'secret' }),
  submitPlayerEvent: ({ success }) => success?.({ transactionId: 't' }),
  getPlayerExtraInfo: ({ success }) => success?.({ isAdult, isRealName }),
});
const adultAccounts = createAccounts(true, true);
const SERVICE_IS_OFF = 7022;

test.each<{ login: string; accounts: MiniGameRuntime; result: LoginResult }>([
  { login: 'the login of an adult', accounts: adultAccounts, result: LoginResult.Welcome },
  { login: 'the login of a minor', accounts: createAccounts(false, true), result: LoginResult.Minor },
  {
    login: 'a login without a verified name',
    accounts: createAccounts(false, false),
    result: LoginResult.Welcome,
  },
  {
    login: 'a refused login',
    accounts: { gameLoginWithReal: ({ fail }) => fail?.('no', 7005) },
    result: LoginResult.Failed,
  },
  {
    login: 'a reply that events are switched off',
    accounts: { ...adultAccounts, submitPlayerEvent: ({ fail }) => fail?.('off', SERVICE_IS_OFF) },
    result: LoginResult.Welcome,
  },
  {
    login: 'a failed event',
    accounts: { ...adultAccounts, submitPlayerEvent: ({ fail }) => fail?.('no', 1) },
    result: LoginResult.Failed,
  },
  {
    login: 'a failed question for the age',
    accounts: { ...adultAccounts, getPlayerExtraInfo: ({ fail }) => fail?.('no', SERVICE_IS_OFF) },
    result: LoginResult.Failed,
  },
  { login: 'an attempt without a login service', accounts: {}, result: LoginResult.Failed },
])('a Huawei login returns code $result after $login', ({ accounts, result }) => {
  startOnPlatform({ userAgent: 'huawei', qg: Object.assign(new FakeRuntime(), accounts) });

  expect(codeOf(PlatMgr.login)).toBe(result);
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toMatch(/secret|isAdult/);
});

/** Starts WeChat with these methods in addition to its ads. */
const startWeChat = (methods: MiniGameRuntime) =>
  startOnPlatform({ wx: Object.assign(new FakeRuntime(), methods) });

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
  { network: 'a runtime that cannot check the network', methods: {}, isOnline: true },
])('with $network, the player counts as online: $isOnline', ({ methods, isOnline }) => {
  startWeChat(methods);

  expect(codeOf(PlatMgr.getNetworkType)).toBe(isOnline ? SUCCESS : 1);
});

test.each<{ result: string; methods: MiniGameRuntime; code: number }>([
  { result: 'succeeds', methods: { loadSubpackage: ({ success }) => void success?.({}) }, code: SUCCESS },
  { result: 'fails', methods: { loadSubpackage: ({ fail }) => void fail?.('gone') }, code: 1 },
  { result: 'is not possible', methods: {}, code: 1 },
])('loading a subpackage that $result returns code $code', ({ methods, code }) => {
  startWeChat(methods);

  expect(codeOf(PlatMgr.loadSubpackage)).toBe(code);
});
