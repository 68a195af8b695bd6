import { beforeEach, expect, test, vi } from 'vitest';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, input, loader, runFor, stage } from '#engine';
import { uiRoot } from '#toolkit';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { FakeShell } from '../fakes/FakeShell.ts';
import { startOnPlatform } from '../fakes/startOnPlatform.ts';
import type { Outcome } from '../outcome.ts';
import { PlatformType } from '../PlatformType.ts';
import { PlatMgr } from '../PlatMgr.ts';
import { NativeMsgType as Message, NativeAdStatus as Status } from '../shell/NativeMessage.ts';
import { VideoGate } from '../VideoGate.ts';

/** Controls the video of a simulated runtime or shell. */
interface VideoControls {
  failToLoad(): void;
  finishLoading(): void;
  playToEnd(): void;
  closeEarly(): void;
  fail(): void;
}

function startRuntime(maker: string, global: 'qg' | 'tt' | 'wx' = 'qg', brand?: string): VideoControls {
  const fake = new FakeRuntime({ brand });
  startOnPlatform({ userAgent: maker, [global]: fake });
  return {
    failToLoad: () => fake.video.fail(),
    finishLoading: () => fake.video.finishLoading(),
    playToEnd: () => fake.video.close({ isEnded: true }),
    closeEarly: () => fake.video.close(undefined),
    fail: () => fake.video.fail(),
  };
}

function startAndroidShell(platform: PlatformType): VideoControls {
  const shell = new FakeShell('android', platform);
  startOnPlatform({ gameShell: shell });
  const sendStatus = (status: Status): void => shell.sendMessage(Message.RewardAd, status);
  return {
    failToLoad: () => {
      shell.hasVideo = false;
    },
    // This shell loads a video when one is requested.
    finishLoading: () => {},
    playToEnd: () => {
      sendStatus(Status.ADStatusShowRewardSuccess);
      sendStatus(Status.ADStatusShowClosed);
    },
    closeEarly: () => sendStatus(Status.ADStatusShowSkip),
    fail: () => sendStatus(Status.ADStatusShowRewardFailed),
  };
}

/** Messages of the HarmonyOS shell about its video. */
const [VIDEO_LOADED, VIDEO_ENDED] = [1001, 1002];

/** This shell loads a video in advance. The code of its last message is the outcome. */
function startHarmonyShell(): VideoControls {
  const shell = new FakeShell('ohos');
  startOnPlatform({ gameShell: shell });
  return {
    failToLoad: () => {},
    finishLoading: () => {
      expect(shell.calledMethods.at(-1)).toBe('createRewardVideo');
      shell.sendOhosMessage(VIDEO_LOADED);
    },
    playToEnd: () => shell.sendOhosMessage(VIDEO_ENDED, 0),
    closeEarly: () => shell.sendOhosMessage(VIDEO_ENDED, 1),
    fail: () => shell.sendOhosMessage(VIDEO_ENDED, 2),
  };
}

const { VivoApk, OppoApk, HwApk, XmApk, Apk11, HonorApk } = PlatformType;

/** Each platform with the code that it returns if there is no video. */
const platforms: [PlatformType, () => VideoControls, number][] = [
  [PlatformType.OppoRpk, () => startRuntime('oppo'), 2],
  [PlatformType.HonorRpk, () => startRuntime('OPPO', 'qg', 'HONOR'), 2],
  [PlatformType.VivoRpk, () => startRuntime('vivo'), 2],
  [PlatformType.HwRpk, () => startRuntime('HUAWEI'), 2],
  [PlatformType.xiaomiRpk, () => startRuntime('XiaoMi'), 2],
  [PlatformType.TT, () => startRuntime('', 'tt'), 2],
  [PlatformType.WX, () => startRuntime('', 'wx'), 2],
  [PlatformType.Ohos, startHarmonyShell, 2],
  ...[VivoApk, OppoApk, HwApk, XmApk, Apk11, HonorApk].map(
    (shell): [PlatformType, () => VideoControls, number] => [shell, () => startAndroidShell(shell), -1],
  ),
];

let codes: number[][];

/** Requests a video. The codes that it returns are in the next entry of `codes`. */
function requestVideo(resumesMusic?: boolean): void {
  const ownCodes: number[] = [];
  codes.push(ownCodes);
  PlatMgr.AdSdk.showRewardVideo({}, ({ code }: Outcome) => ownCodes.push(code), resumesMusic);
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
  VideoGate.unblockGame();
});

const cases: [string, (video: VideoControls) => void, (none: number) => readonly number[][]][] = [
  [
    'watched to the end',
    (video) => {
      video.finishLoading();
      requestVideo();
      expect(gameClock.paused).toBe(true);
      video.playToEnd();
    },
    () => [[0]],
  ],
  [
    'closed early',
    (video) => {
      video.finishLoading();
      requestVideo();
      video.closeEarly();
    },
    () => [[1]],
  ],
  [
    'an error, followed by the end of the failed video',
    (video) => {
      video.finishLoading();
      requestVideo();
      video.fail();
      video.playToEnd();
    },
    () => [[2]],
  ],
  [
    'no video available',
    (video) => {
      video.failToLoad();
      requestVideo();
    },
    (none) => [[none]],
  ],
  [
    'an error, then a second video with a reward',
    (video) => {
      video.finishLoading();
      requestVideo();
      video.fail();
      video.finishLoading();
      requestVideo();
      video.playToEnd();
    },
    () => [[2], [0]],
  ],
  [
    'an end that is not reported, but detected by a press',
    (video) => {
      video.finishLoading();
      requestVideo();
      runFor(14_000);
      touchGame();
      runFor(2100);
      video.finishLoading();
      requestVideo();
      video.playToEnd();
    },
    () => [[1], [0]],
  ],
  [
    'a press before the video appears',
    (video) => {
      video.finishLoading();
      requestVideo();
      runFor(8000);
      touchGame();
      runFor(2100);
      video.playToEnd();
    },
    () => [[0]],
  ],
  [
    'an end that is reported after a press has detected it',
    (video) => {
      video.finishLoading();
      requestVideo();
      runFor(14_000);
      touchGame();
      runFor(1500);
      video.playToEnd();
      video.playToEnd();
    },
    () => [[0]],
  ],
  [
    'two requests at once',
    (video) => {
      video.finishLoading();
      requestVideo();
      requestVideo();
      video.playToEnd();
      video.playToEnd();
    },
    () => [[0], [2]],
  ],
];

for (const [platform, startPlatform, notLoadedCode] of platforms)
  test(`rewarded videos on ${PlatformType[platform]} report the right outcome`, () => {
    for (const [name, play, expected] of cases) {
      const video = startPlatform();
      expect(PlatMgr.PLATFORM).toBe(platform);
      codes = [];
      PlatMgr.AdSdk.createRewardVideo();
      play(video);
      expect(codes, name).toEqual(expected(notLoadedCode));
      expect(gameClock.paused, name).toBe(false);
    }
  });

test.each([
  [
    'WeChat',
    () => startRuntime('', 'wx'),
    { closed: false, broken: false, closedWanted: true, brokenWanted: true },
  ],
  [
    'Honor',
    () => startRuntime('oppo', 'qg', 'honor'),
    { closed: true, broken: false, closedWanted: true, brokenWanted: true },
  ],
  ['HarmonyOS', startHarmonyShell, { closed: false, broken: false, closedWanted: true, brokenWanted: true }],
])('music after a video on %s', (_place, startPlatform, expected) => {
  const resumesMusic = (isRequested: boolean, end: 'playToEnd' | 'fail'): boolean => {
    const video = startPlatform();
    const resume = vi.spyOn(SoundMgr.instance, 'resumeMusic').mockClear();
    PlatMgr.AdSdk.createRewardVideo();
    video.finishLoading();
    requestVideo(isRequested);
    video[end]();
    return resume.mock.calls.length > 0;
  };
  expect({
    closed: resumesMusic(false, 'playToEnd'),
    broken: resumesMusic(false, 'fail'),
    closedWanted: resumesMusic(true, 'playToEnd'),
    brokenWanted: resumesMusic(true, 'fail'),
  }).toEqual(expected);
});

test('the reward is given without a video in browsers and in shells without a video id', () => {
  startOnPlatform();
  requestVideo();
  startOnPlatform({ gameShell: new FakeShell('android', PlatformType.XmApk), config: { video: '' } });
  requestVideo();
  expect(codes).toEqual([[0], [0]]);
});

test('a request for a video loads the ad configuration again if that failed at the start', () => {
  const shell = new FakeShell('android', PlatformType.XmApk);
  startOnPlatform({ gameShell: shell });
  const { source } = loader;
  vi.spyOn(console, 'error').mockReturnValue();
  loader.release('res/ad.bin');
  loader.source = { ...source, bytes: (_path, answer) => answer(null, 'lost') };
  PlatMgr.init();
  runFor(50);
  loader.source = source;
  requestVideo();
  runFor(50);
  expect([shell.calledMethods.at(-1), codes]).toEqual(['showRewardvideoAd', [[]]]);
});

test('the game stays paused after a video if it was paused before', () => {
  const video = startRuntime('', 'wx');
  PlatMgr.AdSdk.createRewardVideo();
  video.finishLoading();
  const menu = {};
  gameClock.pause(menu);
  requestVideo();
  video.playToEnd();
  expect(gameClock.paused).toBe(true);
  gameClock.resume(menu);
});

test('a video that fails to load is requested again after ten seconds', () => {
  const fake = new FakeRuntime();
  startOnPlatform({ tt: fake });
  PlatMgr.AdSdk.createRewardVideo();
  fake.video.finishLoading();
  requestVideo();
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
  'if %s does not report the first video, it is requested again after half a minute',
  (maker) => {
    const fake = new FakeRuntime();
    startOnPlatform({ userAgent: maker, qg: fake });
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
  ['rejects a promise', () => Promise.reject('offline')],
])('a video is requested again when the first load only %s', async (_how, load) => {
  const fake = new FakeRuntime();
  startOnPlatform({ tt: fake });
  fake.video.load = load;
  PlatMgr.AdSdk.createRewardVideo();
  await Promise.resolve().then();
  Reflect.deleteProperty(fake.video, 'load');
  await new Promise((done) => setTimeout(done));
  runFor(10_100);
  fake.video.finishLoading();
  requestVideo();
  fake.video.close({ isEnded: true });
  expect(codes).toEqual([[0]]);
});

test('in an Android shell, the game is paused until the video has closed', () => {
  const shell = new FakeShell('android', PlatformType.VivoApk);
  startOnPlatform({ gameShell: shell });
  const failToLoadNext = () => shell.sendMessage(Message.RewardAd, Status.ADStatusLoadFailed);
  requestVideo();
  failToLoadNext();
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
  failToLoadNext();
  expect([codes, gameClock.paused]).toEqual([[[0]], true]);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
  expect(gameClock.paused).toBe(false);
});

test.each<[string, (shell: FakeShell) => void, number]>([
  ['reports nothing about a video', () => {}, -1],
  [
    'reports only that the video has closed',
    (shell) => {
      shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
      shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
    },
    1,
  ],
  [
    'never reports that the video has closed',
    (shell) => {
      shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
      shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
    },
    0,
  ],
])('the game continues when a shell %s', (_what, play, code) => {
  const shell = new FakeShell('android', PlatformType.VivoApk);
  shell.answersVideos = false;
  startOnPlatform({ gameShell: shell });
  requestVideo();
  play(shell);
  runFor(21_000);
  touchGame();
  expect([codes, gameClock.paused]).toEqual([[[code]], false]);
});

test('videos that an Android shell loads without a request are not shown', () => {
  const shell = new FakeShell('android', PlatformType.VivoApk);
  startOnPlatform({ gameShell: shell });
  const finishLoadingOne = () => shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
  const countShownVideos = () =>
    shell.calledMethods.filter((method) => method === 'showRewardvideoAd').length;
  for (const count of [1, 2]) {
    requestVideo();
    finishLoadingOne();
    shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
    shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);
    finishLoadingOne();
    expect([countShownVideos(), gameClock.paused]).toEqual([count, false]);
  }
  expect(codes).toEqual([[0], [0]]);
});

test('a video that loads too late is shown at the next request', () => {
  const shell = new FakeShell('android', PlatformType.VivoApk);
  shell.answersVideos = false;
  startOnPlatform({ gameShell: shell });
  const requests = () => shell.calledMethods.filter((method) => method.endsWith('ideoAd'));
  requestVideo();
  runFor(21_000);
  shell.sendMessage(Message.RewardAd, Status.ADStatusLoadSuccess);
  expect([requests(), gameClock.paused]).toEqual([['loadRewardVideoAd'], false]);
  requestVideo();
  expect([requests(), gameClock.paused]).toEqual([['loadRewardVideoAd', 'showRewardvideoAd'], true]);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
  requestVideo();
  expect(codes).toEqual([[-1], [0], [2]]);
});

test('presses are ignored for three seconds after the runtime reports that a video is visible', async () => {
  const fake = new FakeRuntime();
  startOnPlatform({ wx: fake });
  PlatMgr.AdSdk.createRewardVideo();
  fake.video.finishLoading();
  let showVideo = (): void => {};
  fake.video.show = () => new Promise<void>((resolve) => (showVideo = resolve));
  requestVideo();
  runFor(14_000);
  touchGame();
  showVideo();
  await new Promise((done) => setTimeout(done));
  runFor(2900);
  touchGame();
  runFor(2100);
  expect(codes).toEqual([[]]);
  touchGame();
  runFor(2100);
  expect(codes).toEqual([[1]]);
});

test('an error that is reported twice does not affect the next video', () => {
  const fake = new FakeRuntime();
  startOnPlatform({ tt: fake });
  PlatMgr.AdSdk.createRewardVideo();
  fake.video.finishLoading();
  requestVideo();
  fake.video.fail();
  fake.video.fail();
  fake.video.finishLoading();
  requestVideo();
  runFor(11_000);
  fake.video.fail();
  expect(codes).toEqual([[2], [2]]);
});

test('the game continues when a runtime throws instead of showing a video', async () => {
  const fake = new FakeRuntime();
  startOnPlatform({ tt: fake });
  PlatMgr.AdSdk.createRewardVideo();
  fake.video.finishLoading();
  fake.video.show = () => {
    throw new Error('no room');
  };
  requestVideo();
  await vi.waitFor(() => expect(codes).toEqual([[2]]));
  expect(gameClock.paused).toBe(false);
});
