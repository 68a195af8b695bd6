/*
 * Checks what happens to the game around a reward video: pausing, muting, blocked buttons,
 * forgotten keys and the number of rewards. A fake shell stands in for the Android app and stays
 * silent until a test sends a status. The usual order is a request, a successful load, the reward
 * and then the closing, and tests stop or repeat steps to reach the cases in between. The last
 * test skips the shell and reports outcomes directly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SoundMgr } from '#core/SoundMgr';
import { driver, gameClock, input, runFor, soundPlayer } from '#engine';
import { FakeShell } from '#platform/fakes/FakeShell';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { NativeMsgType as Message, NativeAdStatus as Status } from '#platform/shell/NativeMessage';
import { VideoOutcome } from '#platform/VideoGate';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import { watchVideo } from '#shell/watchVideo';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/mining/content/mining.ts';
import '../../../src/games/mining/launch.ts';
import { MiningGameWnd } from '../../../src/games/mining/MiningGameWnd.ts';
import { MiningSellRewardWindow } from '../../../src/games/mining/MiningSellRewardWindow.ts';
import { MinerComp } from '../../../src/games/mining/ui/GameMining.gen.ts';

const D_KEY = 68;
const ORE_ID = 101;
const VIDEO_MS = 20_000;

let shell: FakeShell;

const sendStatus = (status: Status) => shell.sendMessage(Message.RewardAd, status);
/** Requests a video that doubles the damage. It doesn't start before the shell has loaded it. */
const requestVideo = () => click('MiningGameWnd/dbBtn');
const failToLoadVideo = () => sendStatus(Status.ADStatusLoadFailed);
const startVideo = () => sendStatus(Status.ADStatusLoadSuccess);
/** The reward is earned while the last picture of the video is still visible. */
const earnReward = () => sendStatus(Status.ADStatusShowRewardSuccess);
const closeVideo = () => sendStatus(Status.ADStatusShowClosed);
/**
 * Looks the miner up anew on each call, so a check reads its present position.
 */
const miner = () => WindowMgr.Instance.getOpenWindow(MiningGameWnd)!.view.m_game.childrenOf(MinerComp)[0]!;
const pauseState = () => ({ isPaused: gameClock.paused, isMuted: soundPlayer.muted });
/**
 * Counts what reached the shell, which shows whether a press led to a second request.
 */
const videoRequests = () => shell.calledMethods.filter((method) => method === 'loadRewardVideoAd');

/** Taps the position of a button, even if something covers it, unlike `click`. */
function pressAt(path: string): void {
  const { x, y, width, height } = driver.find(path)!;
  tapAt({ x: x + width / 2, y: y + height / 2 });
  runFor(500);
}

/** Starts a game in an Android shell that replies only when the test says so. */
beforeEach(() => {
  // Boosts from videos are not part of the save, so reset them.
  GameData.inst.m_dbAtkTime = 0;
  startGame('Mining', content);
  shell = new FakeShell('android', PlatformType.VivoApk);
  shell.answersVideos = false;
  // The shell has to be in place before the platform is initialised on the next line.
  vi.stubGlobal('gameShell', shell);
  PlatMgr.init();
});

test('goods are sold only once when the player presses buttons while a video loads', () => {
  const ores = { type: MiningItemType.Ore, id: ORE_ID, num: 100 };
  const priceWithoutVideo = 100;
  GameData.inst.addMiningBag(ores.type, ores.id, ores.num);
  WindowMgr.Instance.openWindow(MiningSellRewardWindow, { coin: priceWithoutVideo, list: [ores] });

  click('MiningSellRewardWindow/videoBtn');
  // While the first request is pending, none of these presses may sell the goods, close the window
  // or request another video.
  for (const button of ['videoBtn', 'okBtn', 'closeBtn']) pressAt(`MiningSellRewardWindow/${button}`);
  expect(videoRequests()).toHaveLength(1);
  startVideo();
  runFor(VIDEO_MS);
  earnReward();
  closeVideo();
  // Some shells report the reward again.
  earnReward();

  // The video doubles 100 to 200. Paying again for the repeated reward would lead to a higher sum.
  expect(GameData.inst.MiningCoin).toBe(2 * priceWithoutVideo);
  expect(GameData.inst.MiningBag.map(({ id }) => id)).not.toContain(ORE_ID);
  expect(driver.windows().at(-1)).toBe('MiningGameWnd');
});

test('the game is paused and silent until the video has closed, and forgets pressed keys', () => {
  // The key is never released in this test. That the miner stands still at the end is therefore
  // due to the video and not to a key being lifted.
  input.keyDown(D_KEY);
  runFor(200);

  requestVideo();
  // The miner has been walking for 200 ms, so the place to compare with is read after the request
  // has paused the game.
  const { x, y } = miner();
  runFor(5000);
  startVideo();
  runFor(VIDEO_MS);
  earnReward();
  expect(miner()).toMatchObject({ x, y });
  // Earning the reward is not the end of the video, so the pause and the silence must last until
  // it closes.
  expect(pauseState()).toEqual({ isPaused: true, isMuted: true });

  closeVideo();
  runFor(1000);
  expect(pauseState()).toEqual({ isPaused: false, isMuted: false });
  expect(miner().x).toBe(x);
});

test('the game continues with sound when a video fails to load', () => {
  requestVideo();
  expect(pauseState()).toEqual({ isPaused: true, isMuted: true });

  // No closing message follows a failed load, so the failure alone has to lift the pause and bring
  // back the sound.
  failToLoadVideo();
  expect(pauseState()).toEqual({ isPaused: false, isMuted: false });
});

test('a window that opens while a video is loading cannot be used before the loading ends', () => {
  const reward = 100;
  requestVideo();
  WindowMgr.Instance.openWindow(MiningSellRewardWindow, { coin: reward, list: [] });
  runFor(500);

  // The press lands on the position of the button whether or not it can be used, and the coins
  // stay at 0. After the failure the same button pays the 100, so the window itself was working.
  pressAt('MiningSellRewardWindow/okBtn');
  expect(GameData.inst.MiningCoin).toBe(0);

  failToLoadVideo();
  click('MiningSellRewardWindow/okBtn');
  expect(GameData.inst.MiningCoin).toBe(reward);
});

test('music that starts during a video can be heard after the video', () => {
  requestVideo();
  startVideo();

  SoundMgr.instance.playMusic('Mining/another');
  runFor(500);
  // Starting new music must not lift the silence while the video is still running.
  expect(soundPlayer.muted).toBe(true);
  earnReward();
  closeVideo();

  expect(soundPlayer.music).toContain('another');
  expect(soundPlayer.muted).toBe(false);
});

test.each([
  { end: 'a watched video', outcome: VideoOutcome.Watched, rewardCount: 1 },
  { end: 'a video that was closed early', outcome: VideoOutcome.ClosedEarly, rewardCount: 0 },
  { end: 'a failed video', outcome: VideoOutcome.Failed, rewardCount: 0 },
  { end: 'a video that has not loaded', outcome: VideoOutcome.NotLoaded, rewardCount: 0 },
])('the number of rewards for $end is $rewardCount', ({ outcome, rewardCount }) => {
  // Reports the outcome at once instead of playing anything, so the reward can be counted right
  // after the call.
  vi.spyOn(PlatMgr.AdSdk, 'playVideo').mockImplementation((gate) => gate.reportOutcome(outcome));
  const giveReward = vi.fn();

  watchVideo({}, giveReward);

  expect(giveReward).toHaveBeenCalledTimes(rewardCount);
});
