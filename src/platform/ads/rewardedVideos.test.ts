import { beforeEach, expect, test, vi } from 'vitest';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, input, loader, runFor, stage } from '#engine';
import { uiRoot } from '#toolkit';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { FakeShell } from '../fakes/FakeShell.ts';
import { startOn } from '../fakes/startOn.ts';
import type { Outcome } from '../outcome.ts';
import { PlatformType } from '../PlatformType.ts';
import { PlatMgr } from '../PlatMgr.ts';
import { NativeMsgType as Message, NativeAdStatus as Status } from '../shell/NativeMessage.ts';
import { VideoGate } from '../VideoGate.ts';

/** What becomes of a video, as the runtime or the shell tells it. */
interface Projector {
  /** None can be had. */
  isEmpty(): void;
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
      isEmpty: () => fake.video.fail(),
      loads: () => fake.video.finishLoading(),
      finishes: () => fake.video.close({ isEnded: true }),
      closesEarly: () => fake.video.close(undefined),
      breaks: () => fake.video.fail(),
    };
  };
}

/** It loads a video when one is asked for. */
function androidShell(platform: PlatformType): () => Projector {
  return () => {
    const shell = new FakeShell('android', platform);
    startOn({ gameShell: shell });
    const tell = (status: Status) => () => shell.sendMessage(Message.RewardAd, status);
    return {
      isEmpty: () => {
        shell.hasVideo = false;
      },
      loads: () => {},
      finishes: () => {
        shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
        shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
      },
      closesEarly: tell(Status.ADStatusShowSkip),
      breaks: tell(Status.ADStatusShowRewardFailed),
    };
  };
}

function harmony(): Projector {
  const shell = new FakeShell('ohos');
  startOn({ gameShell: shell });
  return {
    isEmpty: () => {},
    loads: () => {
      expect(shell.methods.at(-1)).toBe('createRewardVideo');
      shell.sendOhosMessage(1001);
    },
    finishes: () => shell.sendOhosMessage(1002, 0),
    closesEarly: () => shell.sendOhosMessage(1002, 1),
    breaks: () => shell.sendOhosMessage(1002, 2),
  };
}

const { VivoApk, OppoApk, HwApk, XmApk, Apk11, HonorApk } = PlatformType;

/** With the code that says that there is no video. */
const places: [PlatformType, () => Projector, number][] = [
  [PlatformType.OppoRpk, runtime('oppo'), 2],
  [PlatformType.HonorRpk, runtime('OPPO', 'qg', 'HONOR'), 2],
  [PlatformType.VivoRpk, runtime('vivo'), 2],
  [PlatformType.HwRpk, runtime('HUAWEI'), 2],
  [PlatformType.xiaomiRpk, runtime('XiaoMi'), 2],
  [PlatformType.TT, runtime('', 'tt'), 2],
  [PlatformType.WX, runtime('', 'wx'), 2],
  [PlatformType.Ohos, harmony, 2],
  ...[VivoApk, OppoApk, HwApk, XmApk, Apk11, HonorApk].map(
    (shell): [PlatformType, () => Projector, number] => [shell, androidShell(shell), -1],
  ),
];

let codes: number[][];

/** Asks for a video; its answers are the next entry of `codes`. */
function ask(resumeAfter?: boolean): void {
  const own: number[] = [];
  codes.push(own);
  PlatMgr.AdSdk.showRewardVideo({}, ({ code }: Outcome) => own.push(code), resumeAfter);
}

function touchGame(): void {
  input.down(1, 640, 360);
  input.up(1, 640, 360);
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  codes = [];
  stage.addChild(uiRoot);
  VideoGate.open();
});

const roads: [string, (video: Projector) => void, (none: number) => readonly number[][]][] = [
  [
    'finished',
    (video) => {
      video.loads();
      ask();
      expect(gameClock.paused).toBe(true);
      video.finishes();
    },
    () => [[0]],
  ],
  [
    'closed early',
    (video) => {
      video.loads();
      ask();
      video.closesEarly();
    },
    () => [[1]],
  ],
  [
    'an error, and the end of the broken video after it',
    (video) => {
      video.loads();
      ask();
      video.breaks();
      video.finishes();
    },
    () => [[2]],
  ],
  [
    'none loaded',
    (video) => {
      video.isEmpty();
      ask();
    },
    (none) => [[none]],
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
    () => [[2], [0]],
  ],
  [
    'an end that nobody tells: a finger does, and the next video pays',
    (video) => {
      video.loads();
      ask();
      runFor(14_000);
      touchGame();
      runFor(2100);
      video.loads();
      ask();
      video.finishes();
    },
    () => [[1], [0]],
  ],
  [
    'slow to appear: an impatient finger takes nothing from it',
    (video) => {
      video.loads();
      ask();
      runFor(8000);
      touchGame();
      runFor(2100);
      video.finishes();
    },
    () => [[0]],
  ],
  [
    'told only after a finger has found that the video is gone',
    (video) => {
      video.loads();
      ask();
      runFor(14_000);
      touchGame();
      runFor(1500);
      video.finishes();
      video.finishes();
    },
    () => [[0]],
  ],
  [
    'twice at once',
    (video) => {
      video.loads();
      ask();
      ask();
      video.finishes();
      video.finishes();
    },
    () => [[0], [2]],
  ],
];

for (const [platform, open, none] of places)
  test(`rewarded videos on ${PlatformType[platform]}`, () => {
    for (const [road, play, expected] of roads) {
      const video = open();
      expect(PlatMgr.PLATFORM).toBe(platform);
      codes = [];
      PlatMgr.AdSdk.createRewardVideo();
      play(video);
      expect(codes, road).toEqual(expected(none));
      expect(gameClock.paused, road).toBe(false);
    }
  });

test.each([
  ['WeChat', runtime('', 'wx'), { closed: false, broken: false, closedWanted: true, brokenWanted: true }],
  [
    'Honor',
    runtime('oppo', 'qg', 'honor'),
    { closed: true, broken: false, closedWanted: true, brokenWanted: true },
  ],
  ['HarmonyOS', harmony, { closed: false, broken: false, closedWanted: true, brokenWanted: true }],
])('whether the music of %s comes back after a video', (_place, open, expected) => {
  const comesBack = (resumeAfter: boolean, end: 'finishes' | 'breaks'): boolean => {
    const video = open();
    const resume = vi.spyOn(SoundMgr.instance, 'resumeMusic').mockClear();
    PlatMgr.AdSdk.createRewardVideo();
    video.loads();
    ask(resumeAfter);
    video[end]();
    return resume.mock.calls.length > 0;
  };
  expect({
    closed: comesBack(false, 'finishes'),
    broken: comesBack(false, 'breaks'),
    closedWanted: comesBack(true, 'finishes'),
    brokenWanted: comesBack(true, 'breaks'),
  }).toEqual(expected);
});

test('where there are no videos the reward is paid: in the browser, and in a shell without an id', () => {
  startOn();
  ask();
  startOn({ gameShell: new FakeShell('android', PlatformType.XmApk), config: { video: '' } });
  ask();
  expect(codes).toEqual([[0], [0]]);
});

test('a configuration that was lost at the start is asked for anew, and the video is shown', () => {
  const shell = new FakeShell('android', PlatformType.XmApk);
  startOn({ gameShell: shell });
  const { source } = loader;
  vi.spyOn(console, 'error').mockReturnValue();
  loader.release('res/ad.bin');
  loader.source = { ...source, bytes: (_path, answer) => answer(null, 'lost') };
  PlatMgr.init();
  runFor(50);
  loader.source = source;
  ask();
  runFor(50);
  expect([shell.methods.at(-1), codes]).toEqual(['showRewardvideoAd', [[]]]);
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
  fake.video.finishLoading();
  ask();
  fake.video.close({ isEnded: true });
  expect(fake.video.loadCount).toBe(2);
  fake.video.fail();
  fake.video.fail();
  runFor(9_900);
  expect(fake.video.loadCount).toBe(2);
  runFor(200);
  expect(fake.video.loadCount).toBe(3);
  expect(codes).toEqual([[0]]);
});

test.each(['oppo', 'vivo'])(
  '%s may lose the answer to a first loading: half a minute later it is asked again',
  (maker) => {
    const fake = new FakeRuntime();
    startOn({ maker, qg: fake });
    PlatMgr.AdSdk.createRewardVideo();
    runFor(29_900);
    expect(fake.video.loadCount).toBe(1);
    runFor(200);
    expect(fake.video.loadCount).toBe(2);
    fake.video.finishLoading();
    runFor(60_000);
    expect(fake.video.loadCount).toBe(2);
  },
);

test.each([
  [
    'throws',
    () => {
      throw new Error('offline');
    },
  ],
  ['rejects', () => Promise.reject('offline')],
])('a video whose first loading only %s is asked for again', async (_how, load) => {
  const fake = new FakeRuntime();
  startOn({ tt: fake });
  fake.video.load = load;
  PlatMgr.AdSdk.createRewardVideo();
  await Promise.resolve().then();
  Reflect.deleteProperty(fake.video, 'load');
  await new Promise((done) => setTimeout(done));
  runFor(10_100);
  fake.video.finishLoading();
  ask();
  fake.video.close({ isEnded: true });
  expect(codes).toEqual([[0]]);
});

test('in an Android shell the game stands still until the video has closed, whatever becomes of the next one', () => {
  const shell = new FakeShell('android', PlatformType.VivoApk);
  startOn({ gameShell: shell });
  const findsNoOther = () => shell.sendMessage(Message.RewardAd, Status.ADStatusLoadFailed);
  ask();
  findsNoOther();
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
  findsNoOther();
  expect([codes, gameClock.paused]).toEqual([[[0]], true]);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
  expect(gameClock.paused).toBe(false);
});

test.each<[string, (shell: FakeShell) => void, number]>([
  ['says nothing about a video', () => {}, -1],
  [
    'only tells that it has closed',
    (shell) => {
      shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
      shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
    },
    1,
  ],
  [
    'never tells that it has closed',
    (shell) => {
      shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
      shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
    },
    0,
  ],
])('a shell that %s holds nobody up', (_what, play, code) => {
  const shell = new FakeShell('android', PlatformType.VivoApk);
  shell.answersVideos = false;
  startOn({ gameShell: shell });
  ask();
  play(shell);
  runFor(21_000);
  touchGame();
  expect([codes, gameClock.paused]).toEqual([[[code]], false]);
});

test('an Android shell that loads further videos by itself shows none that nobody has asked for', () => {
  const shell = new FakeShell('android', PlatformType.VivoApk);
  startOn({ gameShell: shell });
  const loadsOne = () => shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
  const shows = () => shell.methods.filter((method) => method === 'showRewardvideoAd').length;
  for (const count of [1, 2]) {
    ask();
    loadsOne();
    shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
    shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
    loadsOne();
    expect([shows(), gameClock.paused]).toEqual([count, false]);
  }
  expect(codes).toEqual([[0], [0]]);
});

test('a video that comes when its caller has given up is shown at the next press, at once', () => {
  const shell = new FakeShell('android', PlatformType.VivoApk);
  shell.answersVideos = false;
  startOn({ gameShell: shell });
  const requests = () => shell.methods.filter((method) => method.endsWith('ideoAd'));
  ask();
  runFor(21_000);
  shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
  expect([requests(), gameClock.paused]).toEqual([['loadRewardVideoAd'], false]);
  ask();
  expect([requests(), gameClock.paused]).toEqual([['loadRewardVideoAd', 'showRewardvideoAd'], true]);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
  ask();
  expect(codes).toEqual([[-1], [0], [2]]);
});

test('where a runtime tells that a video shows, a finger counts from then on', async () => {
  const fake = new FakeRuntime();
  startOn({ wx: fake });
  PlatMgr.AdSdk.createRewardVideo();
  fake.video.finishLoading();
  let shows = (): void => {};
  fake.video.show = () => new Promise<void>((resolve) => (shows = resolve));
  ask();
  runFor(14_000);
  touchGame();
  shows();
  await new Promise((done) => setTimeout(done));
  runFor(2900);
  touchGame();
  runFor(2100);
  expect(codes).toEqual([[]]);
  touchGame();
  runFor(2100);
  expect(codes).toEqual([[1]]);
});

test('a failure that is told twice takes nothing from the next video', () => {
  const fake = new FakeRuntime();
  startOn({ tt: fake });
  PlatMgr.AdSdk.createRewardVideo();
  fake.video.finishLoading();
  ask();
  fake.video.fail();
  fake.video.fail();
  fake.video.finishLoading();
  ask();
  runFor(11_000);
  fake.video.fail();
  expect(codes).toEqual([[2], [2]]);
});

test('a runtime that throws in place of a video gives the game back', async () => {
  const fake = new FakeRuntime();
  startOn({ tt: fake });
  PlatMgr.AdSdk.createRewardVideo();
  fake.video.finishLoading();
  fake.video.show = () => {
    throw new Error('no room');
  };
  ask();
  await vi.waitFor(() => expect(codes).toEqual([[2]]));
  expect(gameClock.paused).toBe(false);
});
