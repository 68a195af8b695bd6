import { beforeEach, expect, test, vi } from 'vitest';
import { gameClock, runFor } from '#engine';
import { AdGate } from './AdGate.ts';
import { NativeAdType } from './ads/NativeAdType.ts';
import { FakeRuntime } from './fakes/FakeRuntime.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOn } from './fakes/startOn.ts';
import { guarded } from './guarded.ts';
import { PlatformType } from './PlatformType.ts';
import { PlatMgr } from './PlatMgr.ts';

const OPEN_CODE = 3;
const LONGEST_ANSWER_MS = 31_000;

type Fault = (name: string) => unknown;

const faults: Readonly<Record<string, Fault>> = {
  throws: (name) => {
    throw new Error(`no ${name}`);
  },
  'answers nothing': () => undefined,
  'makes ads without methods': (name) => (name.startsWith('create') ? {} : undefined),
};

/** The same with a fault in every call; in what it makes, too, if that is made at all. */
function broken<Outside extends object>(outside: Outside, fault: Fault, makes: boolean): Outside {
  return new Proxy(outside, {
    get(_outside, name) {
      const member: unknown = Reflect.get(outside, name);
      if (typeof member !== 'function') return member;
      return (...args: unknown[]) =>
        makes && String(name).startsWith('create')
          ? broken(Reflect.apply(member, outside, args), fault, makes)
          : fault(String(name));
    },
  });
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

/** Asks for everything that a game and the launcher ask for. */
async function play(): Promise<number[]> {
  const { AdSdk } = PlatMgr;
  AdGate.GGType = [OPEN_CODE];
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
  runFor(LONGEST_ANSWER_MS);
  return codes;
}

const places = ['oppo', 'vivo', 'huawei', 'xiaomi', 'tt', 'wx', 'android', 'ohos'] as const;
const cases = places.flatMap((place) =>
  Object.keys(faults).flatMap((fault) => [true, false].map((makes) => ({ place, fault, makes }))),
);

test.each(cases)(
  '$place, where every call $fault (ads are made: $makes): the game goes on',
  async (given) => {
    const { place, makes } = given;
    const fault = faults[given.fault]!;
    if (place === 'android' || place === 'ohos') {
      const shell = new FakeShell(place, PlatformType.VivoApk);
      shell.sendSync = fault;
      startOn({ gameShell: shell });
      // An Android shell has told what it is before it breaks.
      shell.call = fault;
    } else {
      const runtime = broken(new FakeRuntime(), fault, makes);
      startOn({ maker: place, [place.length === 2 ? place : 'qg']: runtime });
    }
    const codes = await play();
    expect(codes).toHaveLength(1);
    expect(codes[0]).not.toBe(0);
    expect(gameClock.paused).toBe(false);
  },
);

test('who is answered without a record gets an empty one', () => {
  startOn({
    wx: Object.assign(new FakeRuntime(), {
      getNetworkType: ({ success }: { success: () => void }) => success(),
    }),
  });
  const codes: number[] = [];
  PlatMgr.getNetworkType({}, ({ code }) => codes.push(code));
  expect(codes).toEqual([0]);
});

test('a request is answered once, whatever its runtime does', () => {
  const heard: string[] = [];
  const request = { success: () => heard.push('success'), fail: () => heard.push('fail') };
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
  expect(heard).toEqual(['success', 'fail']);
});
