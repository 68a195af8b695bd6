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

const ALL_GATES_CODE = 3;
const MAX_WAIT_MS = 31_000;

type Fault = (name: string) => unknown;
type Request = Readonly<Record<'success' | 'fail', () => void>>;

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

function startFaultyPlatform(platform: (typeof platforms)[number], fault: Fault, createsAds: boolean): void {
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

test.each(cases)(
  '$platform: the game continues when every call $fault (ads are created: $createsAds)',
  async ({ platform, fault, createsAds }) => {
    startFaultyPlatform(platform, faults[fault]!, createsAds);

    const videoCodes = await makeAllRequests();

    expect(videoCodes).toHaveLength(1);
    expect(videoCodes[0]).not.toBe(VideoOutcome.Watched);
    expect(gameClock.paused).toBe(false);
  },
);

test('a reply without data is replaced by an empty object', () => {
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
