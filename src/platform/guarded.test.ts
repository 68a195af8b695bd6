import { beforeEach, expect, test, vi } from 'vitest';
import { gameClock, runFor } from '#engine';
import { AdGate } from './AdGate.ts';
import { NativeAdType } from './ads/NativeAdType.ts';
import { FakeRuntime } from './fakes/FakeRuntime.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOnPlatform } from './fakes/startOnPlatform.ts';
import { guarded } from './guarded.ts';
import { PlatformType } from './PlatformType.ts';
import { PlatMgr } from './PlatMgr.ts';

const ALL_GATES_CODE = 3;
const MAX_WAIT_MS = 31_000;

type Fault = (name: string) => unknown;

const faults: Readonly<Record<string, Fault>> = {
  'throws an error': (name) => {
    throw new Error(`no ${name}`);
  },
  'returns nothing': () => undefined,
  'creates ads without methods': (name) => (name.startsWith('create') ? {} : undefined),
};

/**
 * Returns an object whose methods all have the fault. If `createsAds` is set, `create…` still works, but its results
 * have the fault.
 */
function withFault<Outside extends object>(outside: Outside, fault: Fault, createsAds: boolean): Outside {
  return new Proxy(outside, {
    get(_outside, name) {
      const member: unknown = Reflect.get(outside, name);
      if (typeof member !== 'function') return member;
      return (...args: unknown[]) =>
        createsAds && String(name).startsWith('create')
          ? withFault(Reflect.apply(member, outside, args), fault, createsAds)
          : fault(String(name));
    },
  });
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

/** Requests every kind of ad and a shortcut, and returns the result codes of the rewarded video. */
async function makeAllRequests(): Promise<number[]> {
  const { AdSdk } = PlatMgr;
  AdGate.GGType = [ALL_GATES_CODE];
  AdSdk.createRewardVideo();
  AdSdk.showSplash();
  AdSdk.showLoopBanner();
  AdSdk.showInsert();
  for (const kind of [NativeAdType.Other, NativeAdType.Pause, NativeAdType.Result]) AdSdk.showNative(kind);
  AdSdk.hideBanner();
  PlatMgr.installShortcut();
  const codes: number[] = [];
  AdSdk.showRewardVideo({}, ({ code }) => codes.push(code));
  await new Promise((done) => setTimeout(done));
  runFor(MAX_WAIT_MS);
  return codes;
}

const platforms = ['oppo', 'vivo', 'huawei', 'xiaomi', 'tt', 'wx', 'android', 'ohos'] as const;
const cases = platforms.flatMap((platform) =>
  Object.keys(faults).flatMap((fault) =>
    [true, false].map((createsAds) => ({ platform, fault, createsAds })),
  ),
);

test.each(cases)(
  '$platform: the game continues when every call $fault (ads are created: $createsAds)',
  async (testCase) => {
    const { platform, createsAds } = testCase;
    const fault = faults[testCase.fault]!;
    if (platform === 'android' || platform === 'ohos') {
      const shell = new FakeShell(platform, PlatformType.VivoApk);
      shell.sendSync = fault;
      startOnPlatform({ gameShell: shell });
      // The shell has reported its platform by now.
      shell.call = fault;
    } else {
      const runtime = withFault(new FakeRuntime(), fault, createsAds);
      startOnPlatform({ userAgent: platform, [platform.length === 2 ? platform : 'qg']: runtime });
    }
    const codes = await makeAllRequests();
    expect(codes).toHaveLength(1);
    expect(codes[0]).not.toBe(0);
    expect(gameClock.paused).toBe(false);
  },
);

test('a reply without data is replaced by an empty object', () => {
  startOnPlatform({
    wx: Object.assign(new FakeRuntime(), {
      getNetworkType: ({ success }: { success: () => void }) => success(),
    }),
  });
  const codes: number[] = [];
  PlatMgr.getNetworkType({}, ({ code }) => codes.push(code));
  expect(codes).toEqual([0]);
});

test('a request is answered only once when the runtime replies twice and then throws', () => {
  const outcomes: string[] = [];
  const request = { success: () => outcomes.push('success'), fail: () => outcomes.push('fail') };
  guarded({
    ask({ success }: typeof request) {
      success();
      success();
      throw new Error('late');
    },
  }).ask(request);
  guarded({
    ask() {
      throw new Error('at once');
    },
  } as { ask(of: typeof request): void }).ask(request);
  expect(outcomes).toEqual(['success', 'fail']);
});
