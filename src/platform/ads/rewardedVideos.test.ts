import { beforeEach, expect, test, vi } from 'vitest';
import { gameClock, runFor } from '#engine';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { FakeShell } from '../fakes/FakeShell.ts';
import { startOn } from '../fakes/startOn.ts';
import type { Outcome } from '../outcome.ts';
import { PlatformType } from '../PlatformType.ts';
import { PlatMgr } from '../PlatMgr.ts';
import { NativeMsgType as Message, NativeAdStatus as Status } from '../shell/NativeMessage.ts';

/** What becomes of the video that was asked for, as the runtime or the shell tells it. */
interface Projector {
  loads(): void;
  finishes(): void;
  closesEarly(): void;
  breaks(): void;
}

function runtime(maker: string, global: 'qg' | 'tt' | 'wx' = 'qg', brand?: string): () => Projector {
  return () => {
    const fake = new FakeRuntime({ brand });
    startOn({ maker, [global]: fake });
    return {
      loads: () => fake.video.hasLoaded(),
      finishes: () => fake.video.ends({ isEnded: true }),
      closesEarly: () => fake.video.ends(undefined),
      breaks: () => fake.video.fails(),
    };
  };
}

function androidShell(platform: PlatformType): () => Projector {
  return () => {
    const shell = new FakeShell('android', platform);
    startOn({ gameShell: shell });
    return {
      loads: () => {},
      finishes: () => shell.sends(Message.RewardAd, Status.ADStatusShowRewardSuccess),
      closesEarly: () => shell.sends(Message.RewardAd, Status.ADStatusShowSkip),
      breaks: () => shell.sends(Message.RewardAd, Status.ADStatusShowRewardFailed),
    };
  };
}

function harmony(): Projector {
  const shell = new FakeShell('ohos');
  startOn({ gameShell: shell });
  return {
    loads: () => shell.tells(1001),
    finishes: () => shell.tells(1002, 0),
    closesEarly: () => shell.tells(1002, 1),
    breaks: () => shell.tells(1002, 2),
  };
}

const places: [PlatformType, () => Projector][] = [
  [PlatformType.OppoRpk, runtime('OPPO')],
  [PlatformType.HonorRpk, runtime('OPPO', 'qg', 'HONOR')],
  [PlatformType.VivoRpk, runtime('vivo')],
  [PlatformType.HwRpk, runtime('HUAWEI')],
  [PlatformType.xiaomiRpk, runtime('XiaoMi')],
  [PlatformType.TT, runtime('', 'tt')],
  [PlatformType.WX, runtime('', 'wx')],
  [PlatformType.VivoApk, androidShell(PlatformType.VivoApk)],
  [PlatformType.HonorApk, androidShell(PlatformType.HonorApk)],
  [PlatformType.Ohos, harmony],
];

let codes: number[][];

/** Asks for a video; its answers are the next entry of `codes`. */
function ask(): void {
  const own: number[] = [];
  codes.push(own);
  PlatMgr.AdSdk.showRewardVideo({}, ({ code }: Outcome) => own.push(code));
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  codes = [];
});

const roads: [string, (video: Projector) => void, number[][]][] = [
  [
    'finished',
    (video) => {
      video.loads();
      ask();
      video.finishes();
    },
    [[0]],
  ],
  [
    'closed early',
    (video) => {
      video.loads();
      ask();
      video.closesEarly();
    },
    [[1]],
  ],
  [
    'an error, then a success that pays only the second caller',
    (video) => {
      video.loads();
      ask();
      video.breaks();
      video.loads();
      ask();
      video.finishes();
    },
    [[2], [0]],
  ],
];

for (const [platform, open] of places)
  test(`rewarded videos on ${PlatformType[platform]}`, () => {
    for (const [road, play, expected] of roads) {
      const video = open();
      expect(PlatMgr.PLATFORM).toBe(platform);
      codes = [];
      PlatMgr.AdSdk.createRewardVideo();
      play(video);
      expect(codes, road).toEqual(expected);
      expect(gameClock.paused, road).toBe(false);
    }
  });

const withOwnVideo = places.filter(([platform]) => !PlatformType[platform]?.endsWith('Apk'));

test.each(withOwnVideo)('none loaded, or one on the screen already: platform %i', (_platform, open) => {
  const video = open();
  PlatMgr.AdSdk.createRewardVideo();
  ask();
  expect(codes).toEqual([[2]]);
  video.loads();
  ask();
  ask();
  expect(codes).toEqual([[2], [], [2]]);
  expect(gameClock.paused).toBe(true);
  video.finishes();
  expect(codes).toEqual([[2], [0], [2]]);
});

test('an Android shell has one place for whoever waits: the earlier caller is told that it failed', () => {
  const video = androidShell(PlatformType.VivoApk)();
  ask();
  ask();
  video.finishes();
  video.finishes();
  expect(codes).toEqual([[-1], [0]]);
});

test('where there are no videos the reward is paid: in the browser, and in a shell without an id', () => {
  startOn();
  ask();
  startOn({ gameShell: new FakeShell('android', PlatformType.XmApk), config: { video: '' } });
  ask();
  expect(codes).toEqual([[0], [0]]);
});

test('a video gives back only its own pause', () => {
  const video = runtime('', 'wx')();
  PlatMgr.AdSdk.createRewardVideo();
  video.loads();
  const menu = {};
  gameClock.pause(menu);
  ask();
  video.finishes();
  expect(gameClock.paused).toBe(true);
  gameClock.resume(menu);
});

test('a video that does not load is asked for again after ten seconds, also after one was shown', () => {
  const fake = new FakeRuntime();
  startOn({ tt: fake });
  PlatMgr.AdSdk.createRewardVideo();
  fake.video.hasLoaded();
  ask();
  fake.video.ends({ isEnded: true });
  expect(fake.video.loads).toBe(2);
  fake.video.fails();
  fake.video.fails();
  runFor(9_900);
  expect(fake.video.loads).toBe(2);
  runFor(200);
  expect(fake.video.loads).toBe(3);
  expect(codes).toEqual([[0]]);
});
