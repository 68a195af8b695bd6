import { beforeEach, expect, test, vi } from 'vitest';
import { PcAdSdk } from './ads/PcAdSdk.ts';
import { ApkAdSdk } from './ads/shells/ApkAdSdk.ts';
import { OhosAdSdk } from './ads/shells/OhosAdSdk.ts';
import { FakeRuntime } from './fakes/FakeRuntime.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOn } from './fakes/startOn.ts';
import { PlatformType } from './PlatformType.ts';
import { PlatMgr } from './PlatMgr.ts';
import type { MiniGameRuntime } from './runtime/MiniGameRuntime.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

/** The code that an operation calls back with; null if it does not, or not before it ends. */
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
])('an Android shell that calls itself %s is platform %i', (told, platform, ads) => {
  startOn({ gameShell: new FakeShell('android', told) });
  expect(PlatMgr.PLATFORM).toBe(platform);
  expect(PlatMgr.AdSdk).toBeInstanceOf(ads);
  expect(codeOf(PlatMgr.loadSubpackage)).toBe(0);
});

test('the HarmonyOS shell needs no asking', () => {
  const shell = new FakeShell('ohos');
  startOn({ gameShell: shell });
  expect(PlatMgr.PLATFORM).toBe(PlatformType.Ohos);
  expect(PlatMgr.AdSdk).toBeInstanceOf(OhosAdSdk);
  expect(shell.calledMethods).toEqual(['GameServiceInit']);
});

test('a quick game of a maker that nobody knows has ads, and pays no video that nobody has seen', () => {
  startOn({ maker: 'some phone', qg: new FakeRuntime() });
  expect(PlatMgr.PLATFORM).toBe(PlatformType.OppoRpk);
  expect(codeOf((caller, callback) => PlatMgr.AdSdk.showRewardVideo(caller, callback))).not.toBe(0);
});

const age = (isAdult: boolean, isRealName: boolean): MiniGameRuntime => ({
  gameLoginWithReal: ({ success }) => success?.({ playerId: 'secret' }),
  submitPlayerEvent: ({ success }) => success?.({ transactionId: 't' }),
  getPlayerExtraInfo: ({ success }) => success?.({ isAdult, isRealName }),
});

test.each<[string, MiniGameRuntime, number]>([
  ['an adult', age(true, true), 0],
  ['a minor', age(false, true), 1],
  ['a player without a proven name', age(false, false), 0],
  ['a refused login', { gameLoginWithReal: ({ fail }) => fail?.('no', 7005) }, 2],
  ['a service that is off', { ...age(true, true), submitPlayerEvent: ({ fail }) => fail?.('off', 7022) }, 0],
  ['a broken event', { ...age(true, true), submitPlayerEvent: ({ fail }) => fail?.('no', 1) }, 2],
  ['an unknown age', { ...age(true, true), getPlayerExtraInfo: ({ fail }) => fail?.('no', 7022) }, 2],
  ['a runtime without logins', {}, 2],
])('Huawei login of %s', (_who, players, code) => {
  startOn({ maker: 'huawei', qg: Object.assign(new FakeRuntime(), players) });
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
])('network %s', (_type, runtime, network, subpackage) => {
  startOn({ wx: Object.assign(new FakeRuntime(), runtime) });
  expect(codeOf(PlatMgr.getNetworkType)).toBe(network);
  expect(codeOf(PlatMgr.loadSubpackage)).toBe(subpackage);
});
