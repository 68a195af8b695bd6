import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, input, loader, runFor, stage } from '#engine';
import { uiRoot } from '#toolkit';
import type { FakeVideo } from '../fakes/FakeRuntime.ts';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { FakeShell } from '../fakes/FakeShell.ts';
import { AD_CONFIG_LOAD_MS, startOnPlatform } from '../fakes/startOnPlatform.ts';
import { PlatformType } from '../PlatformType.ts';
import { PlatMgr } from '../PlatMgr.ts';
import type { RequestOutcome } from '../requestOutcome.ts';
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
  PlatMgr.AdSdk.showRewardVideo({}, ({ code }: RequestOutcome) => outcomes.push(code), resumesMusic);
}

/** Checks that each request has got exactly one outcome, or none if it is still pending. */
function expectOutcomes(...outcomes: readonly (VideoOutcome | 'pending')[]): void {
  expect(outcomesByRequest).toEqual(outcomes.map((outcome) => (outcome === 'pending' ? [] : [outcome])));
}

function touchGame(): void {
  input.down(1, 640, 360);
  input.up(1, 640, 360);
}

/** Some videos need this long to appear. */
const SLOW_VIDEO_START_MS = 8000;
/** After this time, a press on the game means that no video covers it any more. */
const PRESS_DETECTS_END_MS = 14_000;
/** Longer than the game waits for the outcome of a closed video. */
const OUTCOME_TIMEOUT_MS = 2100;
/** Some platforms report the outcome this long after the video has closed. */
const LATE_REPORT_MS = 1500;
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
    expect(gameClock.paused).toBe(false);
    expectOutcomes(VideoOutcome.Watched);
  });

  test('a video that is closed early gives no reward', () => {
    video.finishLoading();

    requestVideo();
    video.closeEarly();

    expectOutcomes(VideoOutcome.ClosedEarly);
  });

  test.each([
    { reports: 'error', reportsEnd: false },
    { reports: 'error and end', reportsEnd: true },
  ])('a failed video gives no reward, and the next one works again ($reports reported)', ({ reportsEnd }) => {
    video.finishLoading();
    requestVideo();
    video.fail();
    expect(gameClock.paused).toBe(false);
    // Some platforms also report the end of a failed video.
    if (reportsEnd) video.playToEnd();
    expectOutcomes(VideoOutcome.Failed);

    video.finishLoading();
    requestVideo();
    video.playToEnd();
    expectOutcomes(VideoOutcome.Failed, VideoOutcome.Watched);
  });

  test('a request fails if there is no video', () => {
    video.failToLoad();

    requestVideo();

    expectOutcomes(outcomeWithoutVideo);
  });

  test('a press on the game counts as closing the video early if the platform does not report its end', () => {
    video.finishLoading();
    requestVideo();

    runFor(PRESS_DETECTS_END_MS);
    touchGame();
    // After the press, the game waits a moment for a late report.
    runFor(OUTCOME_TIMEOUT_MS);
    expectOutcomes(VideoOutcome.ClosedEarly);

    // The next video works again.
    video.finishLoading();
    requestVideo();
    video.playToEnd();
    expectOutcomes(VideoOutcome.ClosedEarly, VideoOutcome.Watched);
  });

  test('a press on the game before the video appears does not end the video', () => {
    video.finishLoading();
    requestVideo();

    runFor(SLOW_VIDEO_START_MS);
    touchGame();
    runFor(OUTCOME_TIMEOUT_MS);
    expectOutcomes('pending');

    video.playToEnd();
    expectOutcomes(VideoOutcome.Watched);
  });

  test('a video is rewarded once, even if the platform reports its end late and twice', () => {
    video.finishLoading();
    requestVideo();

    // The player can touch the game again, so the video must be over.
    runFor(PRESS_DETECTS_END_MS);
    touchGame();
    // The platform reports the end late, and the same reward twice.
    runFor(LATE_REPORT_MS);
    video.playToEnd();
    video.playToEnd();

    expectOutcomes(VideoOutcome.Watched);
  });

  test('a second request during a video fails', () => {
    video.finishLoading();

    requestVideo();
    requestVideo();
    video.playToEnd();
    // The platform reports the same reward twice, which must not reward the second request.
    video.playToEnd();

    expectOutcomes(VideoOutcome.Watched, VideoOutcome.Failed);
  });
});

const startWeChat = () => startRuntime('', 'wx');
const startHonor = () => startRuntime('oppo', 'qg', 'honor');

/** Plays a video, which stops the music. Returns whether the music continues afterwards. */
function doesMusicContinue(
  video: VideoControls,
  { gameRequestsMusic, end }: { gameRequestsMusic: boolean; end: 'playToEnd' | 'fail' },
): boolean {
  const resumeMusic = vi.spyOn(SoundMgr.instance, 'resumeMusic').mockClear();
  PlatMgr.AdSdk.createRewardVideo();
  video.finishLoading();
  requestVideo(gameRequestsMusic);
  video[end]();
  return resumeMusic.mock.calls.length > 0;
}

test.each([
  { platform: 'WeChat', start: startWeChat },
  { platform: 'HarmonyOS', start: startHarmonyShell },
])('on $platform, music continues after a video only if the game requests it', ({ start }) => {
  expect(doesMusicContinue(start(), { gameRequestsMusic: true, end: 'playToEnd' })).toBe(true);
  expect(doesMusicContinue(start(), { gameRequestsMusic: true, end: 'fail' })).toBe(true);
  expect(doesMusicContinue(start(), { gameRequestsMusic: false, end: 'playToEnd' })).toBe(false);
  expect(doesMusicContinue(start(), { gameRequestsMusic: false, end: 'fail' })).toBe(false);
});

test('on Honor, music always continues after watched videos, but after failed ones only on request', () => {
  expect(doesMusicContinue(startHonor(), { gameRequestsMusic: true, end: 'playToEnd' })).toBe(true);
  expect(doesMusicContinue(startHonor(), { gameRequestsMusic: true, end: 'fail' })).toBe(true);
  expect(doesMusicContinue(startHonor(), { gameRequestsMusic: false, end: 'playToEnd' })).toBe(true);
  expect(doesMusicContinue(startHonor(), { gameRequestsMusic: false, end: 'fail' })).toBe(false);
});

test.each([
  { place: 'a browser', platform: {} },
  {
    place: 'a shell without a video id',
    platform: { gameShell: new FakeShell('android', PlatformType.XmApk), adConfig: { video: '' } },
  },
])('in $place, the reward is given without a video', ({ platform }) => {
  startOnPlatform(platform);

  requestVideo();

  expectOutcomes(VideoOutcome.Watched);
});

/** Starts a shell while the ad configuration can't be loaded. Returns a function that makes loading work again. */
function startWithoutAdConfig(gameShell: FakeShell): () => void {
  startOnPlatform({ gameShell });
  const { source } = loader;
  loader.release('res/ad.bin');
  loader.source = { ...source, readBytes: (_path, answer) => answer(null, 'lost') };
  PlatMgr.init();
  runFor(AD_CONFIG_LOAD_MS);
  return () => {
    loader.source = source;
  };
}

test('an ad configuration that could not be loaded at the start is loaded when a video is requested', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const shell = new FakeShell('android', PlatformType.XmApk);
  const repairLoader = startWithoutAdConfig(shell);

  repairLoader();
  requestVideo();
  runFor(AD_CONFIG_LOAD_MS);

  expect(shell.calledMethods.at(-1)).toBe('showRewardvideoAd');
  expectOutcomes('pending');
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
function startLoadingVideo(global: 'qg' | 'tt' | 'wx', userAgent = ''): FakeVideo {
  const runtime = new FakeRuntime();
  startOnPlatform({ userAgent, [global]: runtime });
  PlatMgr.AdSdk.createRewardVideo();
  return runtime.video;
}

test('a video that fails to load is requested again after ten seconds', () => {
  const video = startLoadingVideo('tt');
  video.finishLoading();
  requestVideo();
  expect(video.loadCount).toBe(1);
  // At the end of a video, the next one begins to load.
  video.close({ isEnded: true });
  expect(video.loadCount).toBe(2);

  // Some runtimes report the same error twice. This must not cause two requests.
  video.fail();
  video.fail();
  runFor(9_900);
  expect(video.loadCount).toBe(2);
  runFor(200);

  expect(video.loadCount).toBe(3);
  expectOutcomes(VideoOutcome.Watched);
});

test.each(['oppo', 'vivo'])(
  'if the runtime of %s does not report that a video has loaded, it is requested again after half a minute',
  (maker) => {
    const video = startLoadingVideo('qg', maker);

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
    failToLoad: () => {
      throw new Error('offline');
    },
  },
  { failure: 'rejects a promise', failToLoad: () => Promise.reject('offline') },
])('a video is requested again if the first attempt to load it $failure', async ({ failToLoad }) => {
  const tt = new FakeRuntime();
  startOnPlatform({ tt });
  vi.spyOn(tt.video, 'load').mockImplementationOnce(failToLoad);
  PlatMgr.AdSdk.createRewardVideo();
  await waitForPromises();

  runFor(LOAD_RETRY_MS);
  tt.video.finishLoading();
  requestVideo();
  tt.video.close({ isEnded: true });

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

test('until an Android shell reports that its video has closed, the game is paused and other requests fail', () => {
  const shell = startVivoShell();
  requestVideo();

  // The reward is earned before the player closes the video.
  shell.reportReward();
  expectOutcomes(VideoOutcome.Watched);
  expect(gameClock.paused).toBe(true);

  requestVideo();
  expectOutcomes(VideoOutcome.Watched, VideoOutcome.Failed);
  expect(gameClock.paused).toBe(true);

  shell.reportClosed();
  expect(gameClock.paused).toBe(false);
});

test.each<{ what: string; sendReports: (shell: VivoShell) => void; outcome: VideoOutcome }>([
  { what: 'nothing', sendReports: () => {}, outcome: VideoOutcome.NotLoaded },
  {
    what: 'only that the video has closed',
    sendReports({ reportLoaded, reportClosed }) {
      reportLoaded();
      reportClosed();
    },
    outcome: VideoOutcome.ClosedEarly,
  },
  {
    what: 'only the reward',
    sendReports({ reportLoaded, reportReward }) {
      reportLoaded();
      reportReward();
    },
    outcome: VideoOutcome.Watched,
  },
])(
  'after a video request, the game continues even if the Android shell reports $what',
  ({ sendReports, outcome }) => {
    const shell = startVivoShell({ answersVideos: false });
    requestVideo();

    sendReports(shell);
    runFor(PRESS_DETECTS_END_MS);
    touchGame();

    expectOutcomes(outcome);
    expect(gameClock.paused).toBe(false);
  },
);

test('videos that an Android shell loads without a request are not shown', () => {
  const shell = startVivoShell();
  const shownCount = () => shell.videoCalls().filter((method) => method === 'showRewardvideoAd').length;
  /** Some of them load, others fail. */
  const loadOtherVideos = (): void => {
    shell.reportLoaded();
    shell.reportLoadFailure();
  };

  for (const requestCount of [1, 2]) {
    requestVideo();
    loadOtherVideos();
    shell.reportReward();
    loadOtherVideos();
    expect(gameClock.paused).toBe(true);

    shell.reportClosed();
    loadOtherVideos();
    expect(gameClock.paused).toBe(false);
    expect(shownCount()).toBe(requestCount);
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

/** Makes the runtime report that the next video is visible only when the returned function is called. */
function delayVisibleReport(video: FakeVideo): () => Promise<unknown> {
  let reportVisible = (): void => {};
  video.show = () => new Promise<void>((resolve) => (reportVisible = resolve));
  return () => {
    reportVisible();
    return waitForPromises();
  };
}

/** Presses on the game when the video has been visible for nearly three seconds, and again later. */
function expectOnlyLatePressToEndVideo(): void {
  runFor(2900);
  touchGame();
  runFor(OUTCOME_TIMEOUT_MS);
  expectOutcomes('pending');

  touchGame();
  runFor(OUTCOME_TIMEOUT_MS);
  expectOutcomes(VideoOutcome.ClosedEarly);
}

test('a press on the game does not end a video that appears shortly before or after the press', async () => {
  const video = startLoadingVideo('wx');
  const reportVisible = delayVisibleReport(video);
  video.finishLoading();
  requestVideo();

  runFor(PRESS_DETECTS_END_MS);
  touchGame();
  await reportVisible();

  expectOnlyLatePressToEndVideo();
});

test('a press on the game counts as the end of a video, except in its first three seconds', async () => {
  const video = startLoadingVideo('wx');
  const reportVisible = delayVisibleReport(video);
  video.finishLoading();
  requestVideo();
  // The three seconds begin when the video appears, not with the request.
  runFor(4000);
  await reportVisible();

  expectOnlyLatePressToEndVideo();
});

/**
 * Reports the error of a failed video a second time, as some runtimes do. The game takes this for a failure to load the
 * next video, and plans to load it again.
 */
const repeatErrorReport = (video: FakeVideo) => video.fail();

/** Plays a video that fails, and then starts the next one, which has loaded in the meantime. */
function startVideoAfterFailedOne(): FakeVideo {
  const video = startLoadingVideo('tt');
  video.finishLoading();
  requestVideo();
  video.fail();
  repeatErrorReport(video);

  video.finishLoading();
  requestVideo();
  return video;
}

test('no other video is loaded while one is playing, even if loading has failed before', () => {
  const video = startVideoAfterFailedOne();
  const loadCountBefore = video.loadCount;

  runFor(LOAD_RETRY_MS);

  expect(video.loadCount).toBe(loadCountBefore);
});

test('after a failed video, the game also notices when the next one fails', () => {
  const video = startVideoAfterFailedOne();
  // If the game loaded another video now, it would miss the error of the playing one.
  runFor(LOAD_RETRY_MS);

  video.fail();

  expectOutcomes(VideoOutcome.Failed, VideoOutcome.Failed);
});

test('the game continues when a runtime throws instead of showing a video', async () => {
  const video = startLoadingVideo('tt');
  video.finishLoading();
  video.show = () => {
    throw new Error('no room');
  };

  requestVideo();

  await vi.waitFor(() => expectOutcomes(VideoOutcome.Failed));
  expect(gameClock.paused).toBe(false);
});
