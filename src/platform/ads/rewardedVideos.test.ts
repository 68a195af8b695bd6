import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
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
import { VideoGate, VideoOutcome } from '../VideoGate.ts';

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
    playToEnd: () => shell.sendOhosMessage(VIDEO_ENDED, VideoOutcome.Watched),
    closeEarly: () => shell.sendOhosMessage(VIDEO_ENDED, VideoOutcome.ClosedEarly),
    fail: () => shell.sendOhosMessage(VIDEO_ENDED, VideoOutcome.Failed),
  };
}

interface TestedPlatform {
  readonly platform: PlatformType;
  readonly start: () => VideoControls;
  /** The outcome that the platform reports if there is no video. */
  readonly outcomeWithoutVideo: VideoOutcome;
}

const runtimes = [
  { platform: PlatformType.OppoRpk, start: () => startRuntime('oppo') },
  { platform: PlatformType.HonorRpk, start: () => startRuntime('OPPO', 'qg', 'HONOR') },
  { platform: PlatformType.VivoRpk, start: () => startRuntime('vivo') },
  { platform: PlatformType.HwRpk, start: () => startRuntime('HUAWEI') },
  { platform: PlatformType.xiaomiRpk, start: () => startRuntime('XiaoMi') },
  { platform: PlatformType.TT, start: () => startRuntime('', 'tt') },
  { platform: PlatformType.WX, start: () => startRuntime('', 'wx') },
  { platform: PlatformType.Ohos, start: startHarmonyShell },
];
const { VivoApk, OppoApk, HwApk, XmApk, Apk11, HonorApk } = PlatformType;
const androidShells = [VivoApk, OppoApk, HwApk, XmApk, Apk11, HonorApk];

const platforms: readonly TestedPlatform[] = [
  ...runtimes.map((runtime) => ({ ...runtime, outcomeWithoutVideo: VideoOutcome.Failed })),
  ...androidShells.map((platform) => ({
    platform,
    start: () => startAndroidShell(platform),
    outcomeWithoutVideo: VideoOutcome.NotLoaded,
  })),
];

/** The outcomes of each requested video. */
let outcomesByRequest: VideoOutcome[][];

/** Requests a video. Its outcome will be in the next entry of `outcomesByRequest`. */
function requestVideo(resumesMusic?: boolean): void {
  const outcomes: VideoOutcome[] = [];
  outcomesByRequest.push(outcomes);
  PlatMgr.AdSdk.showRewardVideo({}, ({ code }: Outcome) => outcomes.push(code), resumesMusic);
}

/** Checks that each request has got exactly one outcome. */
function expectOutcomes(...outcomes: readonly VideoOutcome[]): void {
  expect(outcomesByRequest).toEqual(outcomes.map((outcome) => [outcome]));
}

function touchGame(): void {
  input.down(1, 640, 360);
  input.up(1, 640, 360);
}

/** After this time, a press on the game means that the video has closed. */
const PRESS_DETECTS_END_MS = 14_000;
/** Longer than the game waits for the outcome of a closed video. */
const OUTCOME_TIMEOUT_MS = 2100;
/** Longer than the game waits until an Android shell has loaded a video. */
const SHELL_LOAD_TIMEOUT_MS = 10_100;
/** Longer than the pause before a runtime tries again to load a video. */
const LOAD_RETRY_MS = 10_100;

const waitForPromises = () => new Promise((done) => setTimeout(done));

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  outcomesByRequest = [];
  stage.addChild(uiRoot);
  VideoGate.unblockGame();
});

describe.each(platforms)('videos on platform $platform', ({ platform, start, outcomeWithoutVideo }) => {
  let video: VideoControls;

  beforeEach(() => {
    video = start();
    expect(PlatMgr.PLATFORM).toBe(platform);
    PlatMgr.AdSdk.createRewardVideo();
  });

  afterEach(() => expect(gameClock.paused).toBe(false));

  test('the game is paused until a video has been watched', () => {
    video.finishLoading();

    requestVideo();
    expect(gameClock.paused).toBe(true);
    video.playToEnd();

    expectOutcomes(VideoOutcome.Watched);
  });

  test('a video that is closed early gives no reward', () => {
    video.finishLoading();

    requestVideo();
    video.closeEarly();

    expectOutcomes(VideoOutcome.ClosedEarly);
  });

  test('the reported end of a failed video gives no reward', () => {
    video.finishLoading();

    requestVideo();
    video.fail();
    video.playToEnd();

    expectOutcomes(VideoOutcome.Failed);
  });

  test('a request fails if there is no video', () => {
    video.failToLoad();

    requestVideo();

    expectOutcomes(outcomeWithoutVideo);
  });

  test('the next video works after a failed one', () => {
    video.finishLoading();
    requestVideo();
    video.fail();

    video.finishLoading();
    requestVideo();
    video.playToEnd();

    expectOutcomes(VideoOutcome.Failed, VideoOutcome.Watched);
  });

  test('a press on the game ends a video whose end is not reported', () => {
    video.finishLoading();
    requestVideo();
    runFor(PRESS_DETECTS_END_MS);
    touchGame();
    runFor(OUTCOME_TIMEOUT_MS);

    video.finishLoading();
    requestVideo();
    video.playToEnd();

    expectOutcomes(VideoOutcome.ClosedEarly, VideoOutcome.Watched);
  });

  test('a press before the video appears does not end the video', () => {
    video.finishLoading();
    requestVideo();
    runFor(8000);

    touchGame();
    runFor(OUTCOME_TIMEOUT_MS);
    video.playToEnd();

    expectOutcomes(VideoOutcome.Watched);
  });

  test('a reward that is reported shortly after a press on the game still counts', () => {
    video.finishLoading();
    requestVideo();
    runFor(PRESS_DETECTS_END_MS);

    touchGame();
    runFor(OUTCOME_TIMEOUT_MS - 600);
    video.playToEnd();
    video.playToEnd();

    expectOutcomes(VideoOutcome.Watched);
  });

  test('a second request during a video fails', () => {
    video.finishLoading();

    requestVideo();
    requestVideo();
    video.playToEnd();
    video.playToEnd();

    expectOutcomes(VideoOutcome.Watched, VideoOutcome.Failed);
  });
});

const startWeChat = () => startRuntime('', 'wx');
const startHonor = () => startRuntime('oppo', 'qg', 'honor');

/** Plays a video. The game may have requested that the music continues afterwards. Returns whether it does. */
function doesMusicContinue(
  video: VideoControls,
  wish: 'requested' | 'not requested',
  end: 'playToEnd' | 'fail',
) {
  const resumeMusic = vi.spyOn(SoundMgr.instance, 'resumeMusic').mockClear();
  PlatMgr.AdSdk.createRewardVideo();
  video.finishLoading();
  requestVideo(wish === 'requested');
  video[end]();
  return resumeMusic.mock.calls.length > 0;
}

test.each([
  { platform: 'WeChat', start: startWeChat },
  { platform: 'Honor', start: startHonor },
  { platform: 'HarmonyOS', start: startHarmonyShell },
])('on $platform, the music continues after every video if the game has requested it', ({ start }) => {
  expect(doesMusicContinue(start(), 'requested', 'playToEnd')).toBe(true);
  expect(doesMusicContinue(start(), 'requested', 'fail')).toBe(true);
});

test.each([
  { platform: 'WeChat', start: startWeChat, continuesWhenWatched: false },
  { platform: 'Honor', start: startHonor, continuesWhenWatched: true },
  { platform: 'HarmonyOS', start: startHarmonyShell, continuesWhenWatched: false },
])(
  'on $platform, the music continues without a request after a watched video: $continuesWhenWatched',
  ({ start, continuesWhenWatched }) => {
    expect(doesMusicContinue(start(), 'not requested', 'playToEnd')).toBe(continuesWhenWatched);
    expect(doesMusicContinue(start(), 'not requested', 'fail')).toBe(false);
  },
);

test.each([
  { place: 'a browser', platform: {} },
  {
    place: 'a shell without a video id',
    platform: { gameShell: new FakeShell('android', PlatformType.XmApk), config: { video: '' } },
  },
])('in $place, the reward is given without a video', ({ platform }) => {
  startOnPlatform(platform);

  requestVideo();

  expectOutcomes(VideoOutcome.Watched);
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

  expect(shell.calledMethods.at(-1)).toBe('showRewardvideoAd');
  expect(outcomesByRequest).toEqual([[]]);
});

test('the game stays paused after a video if it was paused before', () => {
  const video = startWeChat();
  PlatMgr.AdSdk.createRewardVideo();
  video.finishLoading();
  const menu = {};
  gameClock.pause(menu);

  requestVideo();
  video.playToEnd();

  expect(gameClock.paused).toBe(true);
  gameClock.resume(menu);
});

/** Starts a runtime, which begins to load its first video. */
function startWithFirstVideo({ userAgent = '', global }: { userAgent?: string; global: 'qg' | 'tt' | 'wx' }) {
  const runtime = new FakeRuntime();
  startOnPlatform({ userAgent, [global]: runtime });
  PlatMgr.AdSdk.createRewardVideo();
  return runtime;
}

const startDouyin = () => startWithFirstVideo({ global: 'tt' });

test('a video that fails to load is requested again after ten seconds', () => {
  const { video } = startDouyin();
  video.finishLoading();
  requestVideo();
  // At the end of a video, the next one begins to load.
  video.close({ isEnded: true });
  const loadCountBefore = video.loadCount;

  // Some runtimes report the same error twice. This must not cause two requests.
  video.fail();
  video.fail();
  runFor(9_900);
  expect(video.loadCount).toBe(loadCountBefore);
  runFor(200);

  expect(video.loadCount).toBe(loadCountBefore + 1);
  expectOutcomes(VideoOutcome.Watched);
});

test.each(['oppo', 'vivo'])(
  'if %s does not report the first video, it is requested again after half a minute',
  (maker) => {
    const { video } = startWithFirstVideo({ userAgent: maker, global: 'qg' });

    runFor(29_900);
    expect(video.loadCount).toBe(1);
    runFor(200);
    expect(video.loadCount).toBe(2);

    video.finishLoading();
    runFor(60_000);
    expect(video.loadCount).toBe(2);
  },
);

test.each([
  {
    failure: 'throws an error',
    load: () => {
      throw new Error('offline');
    },
  },
  { failure: 'rejects a promise', load: () => Promise.reject('offline') },
])('a video is requested again if the first load only $failure', async ({ load }) => {
  const fake = new FakeRuntime();
  startOnPlatform({ tt: fake });
  fake.video.load = load;
  PlatMgr.AdSdk.createRewardVideo();
  await Promise.resolve().then();
  // From now on, loading works.
  Reflect.deleteProperty(fake.video, 'load');
  await waitForPromises();

  runFor(LOAD_RETRY_MS);
  fake.video.finishLoading();
  requestVideo();
  fake.video.close({ isEnded: true });

  expectOutcomes(VideoOutcome.Watched);
});

/** Starts the Android shell of vivo. If it doesn't answer videos, it sends only the messages of the test. */
function startVivoShell({ answersVideos = true } = {}) {
  const shell = new FakeShell('android', PlatformType.VivoApk);
  shell.answersVideos = answersVideos;
  startOnPlatform({ gameShell: shell });
  const sender = (status: Status) => () => shell.sendMessage(Message.RewardAd, status);
  return {
    reportLoaded: sender(Status.ADStatusLoadSuccess),
    reportLoadFailure: sender(Status.ADStatusLoadFailed),
    reportReward: sender(Status.ADStatusShowRewardSuccess),
    reportClosed: sender(Status.ADStatusShowClosed),
    /** The methods that load or show a video, in the order of their calls. */
    videoCalls: () => shell.calledMethods.filter((method) => method.endsWith('ideoAd')),
  };
}

type VivoShell = ReturnType<typeof startVivoShell>;

test('in an Android shell, the game is paused until the video has closed', () => {
  const shell = startVivoShell();
  requestVideo();

  // The shell also reports that it could not load the next video.
  shell.reportLoadFailure();
  shell.reportReward();
  shell.reportLoadFailure();
  expectOutcomes(VideoOutcome.Watched);
  expect(gameClock.paused).toBe(true);

  shell.reportClosed();
  expect(gameClock.paused).toBe(false);
});

test.each<{ what: string; sendReports: (shell: VivoShell) => void; outcome: VideoOutcome }>([
  { what: 'nothing about a video', sendReports: () => {}, outcome: VideoOutcome.NotLoaded },
  {
    what: 'only that a video has closed',
    sendReports({ reportLoaded, reportClosed }) {
      reportLoaded();
      reportClosed();
    },
    outcome: VideoOutcome.ClosedEarly,
  },
  {
    what: 'a reward, but not that the video has closed',
    sendReports({ reportLoaded, reportReward }) {
      reportLoaded();
      reportReward();
    },
    outcome: VideoOutcome.Watched,
  },
])('the game continues when a shell reports $what', ({ sendReports, outcome }) => {
  const shell = startVivoShell({ answersVideos: false });
  requestVideo();

  sendReports(shell);
  runFor(PRESS_DETECTS_END_MS);
  touchGame();

  expectOutcomes(outcome);
  expect(gameClock.paused).toBe(false);
});

test('videos that an Android shell loads without a request are not shown', () => {
  const shell = startVivoShell();
  const shownCount = () => shell.videoCalls().filter((method) => method === 'showRewardvideoAd').length;

  for (const requestCount of [1, 2]) {
    requestVideo();
    shell.reportLoaded();
    shell.reportReward();
    shell.reportClosed();
    shell.reportLoaded();

    expect(shownCount()).toBe(requestCount);
    expect(gameClock.paused).toBe(false);
  }
  expectOutcomes(VideoOutcome.Watched, VideoOutcome.Watched);
});

test('a video that an Android shell loads too late is shown at the next request', () => {
  const shell = startVivoShell({ answersVideos: false });
  requestVideo();
  runFor(SHELL_LOAD_TIMEOUT_MS);
  expectOutcomes(VideoOutcome.NotLoaded);

  shell.reportLoaded();
  expect(shell.videoCalls()).toEqual(['loadRewardVideoAd']);
  expect(gameClock.paused).toBe(false);

  requestVideo();
  expect(shell.videoCalls()).toEqual(['loadRewardVideoAd', 'showRewardvideoAd']);
  expect(gameClock.paused).toBe(true);
  shell.reportReward();
  expectOutcomes(VideoOutcome.NotLoaded, VideoOutcome.Watched);
});

test('a request fails while the previous video of an Android shell is still open', () => {
  const shell = startVivoShell();
  requestVideo();
  // The reward is earned before the player closes the video.
  shell.reportReward();

  requestVideo();

  expectOutcomes(VideoOutcome.Watched, VideoOutcome.Failed);
});

test('presses are ignored for three seconds after the runtime reports that a video is visible', async () => {
  const { video } = startWithFirstVideo({ global: 'wx' });
  video.finishLoading();
  let reportVisible = (): void => {};
  video.show = () => new Promise<void>((resolve) => (reportVisible = resolve));
  requestVideo();

  // This press would end the video if the runtime didn't report now that it has only just appeared.
  runFor(PRESS_DETECTS_END_MS);
  touchGame();
  reportVisible();
  await waitForPromises();

  runFor(2900);
  touchGame();
  runFor(OUTCOME_TIMEOUT_MS);
  expect(outcomesByRequest).toEqual([[]]);

  touchGame();
  runFor(OUTCOME_TIMEOUT_MS);
  expectOutcomes(VideoOutcome.ClosedEarly);
});

test('an error that is reported twice does not affect the next video', () => {
  const { video } = startDouyin();
  video.finishLoading();
  requestVideo();
  video.fail();
  video.fail();

  video.finishLoading();
  requestVideo();
  // After the second error, another video would be loaded now if none were playing.
  runFor(LOAD_RETRY_MS);
  video.fail();

  expectOutcomes(VideoOutcome.Failed, VideoOutcome.Failed);
});

test('the game continues when a runtime throws instead of showing a video', async () => {
  const { video } = startDouyin();
  video.finishLoading();
  video.show = () => {
    throw new Error('no room');
  };

  requestVideo();

  await vi.waitFor(() => expectOutcomes(VideoOutcome.Failed));
  expect(gameClock.paused).toBe(false);
});
