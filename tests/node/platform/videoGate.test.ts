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

const D = 68;
const ORE = 101;

let shell: FakeShell;

const tells = (status: Status) => shell.sendMessage(Message.RewardAd, status);
const miner = () => WindowMgr.Instance.getOpenWindow(MiningGameWnd)!.view.m_game.childrenOf(MinerComp)[0]!;
const isHeld = () => [gameClock.paused, soundPlayer.muted];

/** A finger where a button is, whether or not it can be reached. */
function poke(path: string): void {
  const { x, y, width, height } = driver.find(path)!;
  tapAt({ x: x + width / 2, y: y + height / 2 });
  runFor(500);
}

/** A game in an Android shell that takes its time. */
beforeEach(() => {
  // What a video has doubled lasts for the run of the program.
  GameData.inst.m_dbAtkTime = 0;
  startGame('Mining', content);
  shell = new FakeShell('android', PlatformType.VivoApk);
  shell.answersVideos = false;
  vi.stubGlobal('gameShell', shell);
  PlatMgr.init();
});

test('whoever presses on while a video loads finds his sale as it was, and is paid once', () => {
  GameData.inst.addMiningBag(MiningItemType.Ore, ORE, 100);
  const sale = { coin: 100, list: [{ type: MiningItemType.Ore, id: ORE, num: 100 }] };
  WindowMgr.Instance.openWindow(MiningSellRewardWindow, sale);
  click('MiningSellRewardWindow/videoBtn');
  for (const button of ['videoBtn', 'okBtn', 'closeBtn']) poke(`MiningSellRewardWindow/${button}`);
  expect(shell.methods.filter((method) => method === 'loadRewardVideoAd')).toHaveLength(1);
  tells(Status.ADStatusLoadSuccess);
  runFor(20_000);
  tells(Status.ADStatusShowRewardSuccess);
  tells(Status.ADStatusShowClosed);
  tells(Status.ADStatusShowRewardSuccess);
  expect([GameData.inst.MiningCoin, GameData.inst.MiningBag, driver.windows().at(-1)]).toEqual([
    200,
    expect.not.arrayContaining([expect.objectContaining({ id: ORE })]),
    'MiningGameWnd',
  ]);
});

test('a game stands still and is silent until its video has gone, and whoever ran no longer does', () => {
  input.keyDown(D);
  runFor(200);
  click('MiningGameWnd/dbBtn');
  const { x, y } = miner();
  runFor(5000);
  tells(Status.ADStatusLoadSuccess);
  runFor(5000);
  tells(Status.ADStatusShowRewardSuccess);
  expect([miner().x, miner().y, ...isHeld()]).toEqual([x, y, true, true]);
  tells(Status.ADStatusShowClosed);
  runFor(1000);
  expect([miner().x, ...isHeld()]).toEqual([x, false, false]);
});

test('what a press opens beside the video waits beneath it, its music too', () => {
  click('MiningGameWnd/dbBtn');
  WindowMgr.Instance.openWindow(MiningSellRewardWindow, { coin: 100, list: [] });
  SoundMgr.instance.playMusic('Mining/another');
  runFor(500);
  poke('MiningSellRewardWindow/okBtn');
  expect(GameData.inst.MiningCoin).toBe(0);
  tells(Status.ADStatusLoadFailed);
  expect([soundPlayer.music, soundPlayer.muted]).toEqual([expect.stringContaining('another'), false]);
  click('MiningSellRewardWindow/okBtn');
  expect(GameData.inst.MiningCoin).toBe(100);
});

test.each([
  { end: VideoOutcome.Watched, rewards: 1 },
  { end: VideoOutcome.ClosedEarly, rewards: 0 },
  { end: VideoOutcome.Failed, rewards: 0 },
  { end: VideoOutcome.NotLoaded, rewards: 0 },
])('a video that ends with $end brings $rewards rewards', ({ end, rewards }) => {
  vi.spyOn(PlatMgr.AdSdk, 'playVideo').mockImplementation((gate) => gate.answer(end));
  const reward = vi.fn();
  watchVideo({}, reward);
  expect(reward).toHaveBeenCalledTimes(rewards);
});
