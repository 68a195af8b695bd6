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
import { VideoOutcome } from './VideoGate.ts';

/** The ad-type code that allows all ads. */
const ALL_ADS_CODE = 3;
/** Longer than the game waits for any reply about an ad. */
const MAX_WAIT_MS = 31_000;

/** Replaces the methods of a platform. Gets the name of the called method. */
type Fault = (method: string) => unknown;
type Request = Readonly<Record<'success' | 'fail', () => void>>;

const throwError: Fault = (method) => {
  throw new Error(`no ${method}`);
};
const returnNothing: Fault = () => undefined;
const returnAdWithoutMethods: Fault = (method) => (method.startsWith('create') ? {} : undefined);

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

/** Requests a shortcut and every kind of ad except the rewarded video. */
function requestOtherAdsAndShortcut(): void {
  const { AdSdk } = PlatMgr;
  AdGate.GGType = [ALL_ADS_CODE];
  AdSdk.showSplash();
  AdSdk.showLoopBanner();
  AdSdk.showInsert();
  for (const kind of [NativeAdType.Other, NativeAdType.Pause, NativeAdType.Result]) AdSdk.showNative(kind);
  AdSdk.hideBanner();
  PlatMgr.installShortcut();
}

/** Requests a rewarded video, and returns all outcomes that the game receives. */
async function outcomesOfVideo(): Promise<number[]> {
  const outcomes: number[] = [];
  PlatMgr.AdSdk.showRewardVideo({}, ({ code }) => outcomes.push(code));
  await new Promise((done) => setTimeout(done));
  runFor(MAX_WAIT_MS);
  return outcomes;
}

/** What can be wrong with a platform. If `createsAds` is set, ads can be created, but their methods have the fault. */
const problems: Readonly<Record<string, { readonly fault: Fault; readonly createsAds: boolean }>> = {
  'all methods throw errors': { fault: throwError, createsAds: false },
  'all methods return nothing': { fault: returnNothing, createsAds: false },
  'ads have no methods': { fault: returnAdWithoutMethods, createsAds: false },
  'ads can be created, but all other methods throw errors': { fault: throwError, createsAds: true },
  'ads can be created, but all other methods return nothing': { fault: returnNothing, createsAds: true },
};

const platforms = ['oppo', 'vivo', 'huawei', 'xiaomi', 'tt', 'wx', 'android', 'ohos'] as const;

function startWithProblem(platform: (typeof platforms)[number], problem: string): void {
  const { fault, createsAds } = problems[problem]!;
  if (platform === 'android' || platform === 'ohos') {
    const shell = new FakeShell(platform, PlatformType.VivoApk);
    shell.sendSync = fault;
    startOnPlatform({ gameShell: shell });
    // The shell has reported its platform by now.
    shell.call = fault;
    return;
  }
  const isQuickGame = platform !== 'tt' && platform !== 'wx';
  const runtime = withFault(new FakeRuntime(), fault, createsAds);
  startOnPlatform({ userAgent: platform, [isQuickGame ? 'qg' : platform]: runtime });
}

test.each(
  platforms.flatMap((platform) => Object.keys(problems).map((problem) => [platform, problem] as const)),
)('on the platform %s, the game continues when %s', async (platform, problem) => {
  startWithProblem(platform, problem);

  PlatMgr.AdSdk.createRewardVideo();
  requestOtherAdsAndShortcut();
  const outcomes = await outcomesOfVideo();

  expect(gameClock.paused).toBe(false);
  expect(outcomes).toHaveLength(1);
  expect(outcomes[0]).not.toBe(VideoOutcome.Watched);
});

test('if the platform replies without data, the game receives an empty object', () => {
  const success = vi.fn();
  const runtime = guarded({
    getNetworkType: (request: { success: (reply?: object) => void }) => request.success(),
  });

  runtime.getNetworkType({ success });

  expect(success).toHaveBeenCalledExactlyOnceWith({});
});

test.each<{ behaviour: string; ask: (request: Request) => void; answers: string[] }>([
  {
    behaviour: 'replies twice and then throws',
    ask({ success }) {
      success();
      success();
      throw new Error('late');
    },
    answers: ['success'],
  },
  {
    behaviour: 'throws at once',
    ask() {
      throw new Error('at once');
    },
    answers: ['fail'],
  },
])('a request gets exactly one answer from a runtime that $behaviour', ({ ask, answers }) => {
  const received: string[] = [];
  const request = { success: () => received.push('success'), fail: () => received.push('fail') };

  guarded({ ask }).ask(request);

  expect(received).toEqual(answers);
});
