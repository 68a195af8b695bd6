import { beforeEach, expect, test, vi } from 'vitest';
import { PcAdSdk } from './ads/PcAdSdk.ts';
import { ApkAdSdk } from './ads/shells/ApkAdSdk.ts';
import { OhosAdSdk } from './ads/shells/OhosAdSdk.ts';
import { FakeRuntime } from './fakes/FakeRuntime.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOnPlatform } from './fakes/startOnPlatform.ts';
import { PlatformType } from './PlatformType.ts';
import { PlatMgr } from './PlatMgr.ts';
import type { MiniGameRuntime } from './runtime/MiniGameRuntime.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

/** Returns the code that an operation calls back with at once, or null if it doesn't. */
function codeOf(run: (caller: object, callback: (outcome: { code: number }) => void) => void): number | null {
  const codes: number[] = [];
  run({}, ({ code }) => codes.push(code));
  expect(codes.length).toBeLessThan(2);
  return codes[0] ?? null;
}

test.each([
  [PlatformType.HwApk, PlatformType.HwApk, ApkAdSdk],
  [PlatformType.GoogleApk, PlatformType.GoogleApk, PcAdSdk],
  [PlatformType.Ohos, PlatformType.Ohos, PcAdSdk],
  [99, PlatformType.PC, PcAdSdk],
  ['8', PlatformType.PC, PcAdSdk],
  [undefined, PlatformType.PC, PcAdSdk],
])('an Android shell that reports platform %s is treated as platform %i', (reportedId, platform, ads) => {
  startOnPlatform({ gameShell: new FakeShell('android', reportedId) });
  expect(PlatMgr.PLATFORM).toBe(platform);
  expect(PlatMgr.AdSdk).toBeInstanceOf(ads);
  expect(codeOf(PlatMgr.loadSubpackage)).toBe(0);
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
  expect(PlatMgr.PLATFORM).toBe(PlatformType.OppoRpk);
  expect(codeOf((caller, callback) => PlatMgr.AdSdk.showRewardVideo(caller, callback))).not.toBe(0);
});

const accountsOf = (isAdult: boolean, isRealName: boolean): MiniGameRuntime => ({
  gameLoginWithReal: ({ success }) => success?.({ playerId: 'secret' }),
  submitPlayerEvent: ({ success }) => success?.({ transactionId: 't' }),
  getPlayerExtraInfo: ({ success }) => success?.({ isAdult, isRealName }),
});

test.each<[string, MiniGameRuntime, number]>([
  ['an adult', accountsOf(true, true), 0],
  ['a minor', accountsOf(false, true), 1],
  ['a player without a verified name', accountsOf(false, false), 0],
  ['a refused login', { gameLoginWithReal: ({ fail }) => fail?.('no', 7005) }, 2],
  [
    'a service that is switched off',
    { ...accountsOf(true, true), submitPlayerEvent: ({ fail }) => fail?.('off', 7022) },
    0,
  ],
  ['a failed event', { ...accountsOf(true, true), submitPlayerEvent: ({ fail }) => fail?.('no', 1) }, 2],
  ['an unknown age', { ...accountsOf(true, true), getPlayerExtraInfo: ({ fail }) => fail?.('no', 7022) }, 2],
  ['a runtime without logins', {}, 2],
])('result of a Huawei login with %s', (_player, accounts, code) => {
  startOnPlatform({ userAgent: 'huawei', qg: Object.assign(new FakeRuntime(), accounts) });
  expect(codeOf(PlatMgr.login)).toBe(code);
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toMatch(/secret|isAdult/);
});

test.each<[string, MiniGameRuntime, number, number]>([
  [
    'wifi',
    {
      getNetworkType: (a) => a.success?.({ networkType: 'wifi' }),
      loadSubpackage: (a) => void a.success?.({}),
    },
    0,
    0,
  ],
  [
    'none',
    {
      getNetworkType: (a) => a.success?.({ networkType: 'none' }),
      loadSubpackage: (a) => void a.fail?.('gone'),
    },
    1,
    1,
  ],
  ['unknown', {}, 0, 1],
])('network check and subpackage loading with network type: %s', (_type, runtime, network, subpackage) => {
  startOnPlatform({ wx: Object.assign(new FakeRuntime(), runtime) });
  expect(codeOf(PlatMgr.getNetworkType)).toBe(network);
  expect(codeOf(PlatMgr.loadSubpackage)).toBe(subpackage);
});
