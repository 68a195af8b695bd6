import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { driver, gameClock, input, runFor, soundPlayer } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { ChineseFishingGameWnd } from '../../../src/games/chineseFishing/ChineseFishingGameWnd.ts';
import { GOURD_ID, pictureUrlOf } from '../../../src/games/chineseFishing/catches.ts';
import content from '../../../src/games/chineseFishing/content/chineseFishing.ts';
import figures from '../../../src/games/chineseFishing/content/figures.ts';
import { FishingLevelWnd } from '../../../src/games/chineseFishing/FishingLevelWnd.ts';
import { ToolType } from '../../../src/games/chineseFishing/tools.ts';
import { Fish } from '../../../src/games/chineseFishing/ui/GameChineseFishing.gen.ts';
import { ChineseFishingAddTimeWnd } from '../../../src/games/chineseFishing/windows/ChineseFishingAddTimeWnd.ts';
import { FishResultWnd } from '../../../src/games/chineseFishing/windows/FishResultWnd.ts';
import { RewardWnd } from '../../../src/games/chineseFishing/windows/RewardWnd.ts';
import '../../../src/games/chineseFishing/launch.ts';

const [A_KEY, D_KEY, S_KEY] = [65, 68, 83];
const [TAGGED_FISH_ID, CARP_ID, STURGEON_ID, JUNK_ID] = [1, 5, 16, 1001];
const REELING_SOUND = 'subpack2/sound/ChineseFish/ReeelingIn.mp3';
const { Instance: windows } = WindowMgr;

beforeEach(() => startGame('ChineseFishing', content, ...figures));

const gameView = () => windows.getOpenWindow(ChineseFishingGameWnd)!.view;
const ship = () => gameView().m_game.m_ship;
const secondsLeft = () => Number(gameView().m_gameUI.m_timeLabel.text);
const fishInLake = () => gameView().m_game.m_fishView.childrenOf(Fish);
const fishRowOf = (id: number) => TableMgr.inst.sys_ChineseFish.getData(id)!;
const landCatch = (id: number) => EventBus.Send(EventNames.MVC_FISH_TO_SHIP, [fishRowOf(id)]);
const activateTool = (Type: ToolType, Value: number, level = 1) =>
  EventBus.Send(EventNames.MVC_GET_TOOlS, [
    [{ ...TableMgr.inst.sys_ChineseProp.getArr()[0]!, Type, Value, level }],
  ]);

function startTrip(level = 1): void {
  if (!windows.getOpenWindow(FishingLevelWnd)) click('ChineseFishingHomeWnd/levelBtn');
  windows.openWindow(ChineseFishingGameWnd, { level });
  runFor(100);
}

function endTrip(): void {
  runUntilPressable('ChineseFishingAddTimeWnd/closeBtn', 120_000);
  click('ChineseFishingAddTimeWnd/closeBtn');
  runUntilPressable('FishResultWnd/okBtn');
}

/** Moves the first fish in the lake onto the hook, wherever the hook is. */
function letFishBite(count = 1): void {
  const { m_fishView } = gameView().m_game;
  const hook = ship().m_hook.convertPointTo(m_fishView, { x: 0, y: 0 });
  for (const fish of fishInLake().slice(0, count)) fish.moveTo(hook.x, hook.y);
  runFor(17);
}

test('the player can catch and sell a fish on every trip', () => {
  const { TargetReward } = TableMgr.inst.sys_ChineseLevel.getData(1)!;
  for (let trip = 0; trip < 2; trip++) {
    const moneyBefore = GameData.inst.CFishCoin;
    click('ChineseFishingHomeWnd/levelBtn');
    click('FishingLevelWnd/okBtn');
    const { x } = ship();
    press('ChineseFishingGameWnd/leftBtn');
    runFor(600);
    liftFinger();
    expect(ship().x).toBeLessThan(x - 50);
    press('ChineseFishingGameWnd/gameUI/pgBtn');
    runFor(500);
    letFishBite();
    expect(ship().m_hookState.selectedPage).toBe('taken');
    expect(soundPlayer.playing).toContain(REELING_SOUND);
    liftFinger();
    runFor(1500);
    expect(soundPlayer.playing).not.toContain(REELING_SOUND);
    expect(gameView().m_gameUI.m_basket.text).toBe('1');

    endTrip();
    click('FishResultWnd/okBtn');
    runFor(700);
    expect(windows.getOpenWindow(ChineseFishingGameWnd)).toBeUndefined();
    expect(windows.getOpenWindow(FishingLevelWnd)!.view.m_coinTF.text).toBe(
      `余额：${GameData.inst.CFishCoin}元`,
    );
    expect(SoundMgr.instance.isPlaying('ChineseFish/bgm')).toBe(true);
    // The first fish in every lake is the tagged one.
    expect(GameData.inst.CFishCoin).toBe(moneyBefore + TargetReward);
    click('FishingLevelWnd/backBtn');
  }
  driver.goHome();
  launch('ChineseFishing');
  runUntilPressable('ChineseFishingHomeWnd/levelBtn');
  expect(GameData.inst.CFishCoin).toBe(2 * TargetReward);
});

test.each([
  ['during a trip', () => {}],
  ['before the money is collected', endTrip],
])('if the player closes the page %s, the next visit pays for the caught fish once', (_, leaveTrip) => {
  startTrip(2);
  landCatch(TAGGED_FISH_ID);
  landCatch(CARP_ID);
  leaveTrip();
  expect(GameData.inst.CFishCoin).toBe(0);
  const { TargetReward } = TableMgr.inst.sys_ChineseLevel.getData(2)!;
  const { Price, MinWeight, MaxWeight } = fishRowOf(CARP_ID);
  for (let visit = 0; visit < 2; visit++) {
    reloadGame();
    const carpMoney = GameData.inst.CFishCoin - TargetReward;
    expect(carpMoney).toBeGreaterThanOrEqual(Math.floor((Price * MinWeight) / 500));
    expect(carpMoney).toBeLessThanOrEqual(Math.ceil((Price * MaxWeight) / 500));
  }
});

test('the tutorial shows hints until the player can afford the next lake', () => {
  const { Price } = TableMgr.inst.sys_ChineseLevel.getData(2)!;
  GameData.inst.CFishCoin = Price - 1;
  startTrip();
  runFor(500);
  const { m_hint } = gameView().m_gameUI;
  expect(m_hint.visible).toBe(true);
  GameData.inst.CFishCoin = Price;
  runFor(500);
  expect(m_hint.visible).toBe(false);
});

test("the tutorial's hand leads the boat to the nearest gourd", () => {
  GameData.inst.CFishCoin = 900;
  startTrip();
  runFor(30_000);
  const hook = ship().m_hook.convertPointTo(gameView().m_game.m_fishView, { x: 0, y: 0 });
  const [farGourd, nearGourd] = fishInLake().filter(({ icon }) => icon === pictureUrlOf({ ID: GOURD_ID }));
  farGourd!.moveTo(hook.x + 800, 300);
  nearGourd!.moveTo(hook.x - 200, 300);
  runFor(500);
  const { x } = ship();
  tapWhereHandPoints(300);
  expect(ship().x).toBeLessThan(x);
  ship().m_hookState.selectedPage = 'taken';
  runFor(500);
  expect(gameView().m_gameUI.m_hint.visible).toBe(false);
});

test('the player can enter a lake only with enough money for the ticket', () => {
  const { Price } = TableMgr.inst.sys_ChineseLevel.getData(2)!;
  GameData.inst.CFishCoin = Price - 0.1;
  click('ChineseFishingHomeWnd/levelBtn');
  runFor(300);
  windows.getOpenWindow(FishingLevelWnd)!.view.m_list.selectedIndex = 1;
  click('FishingLevelWnd/okBtn');
  expect(windows.getOpenWindow(ChineseFishingGameWnd)).toBeUndefined();
  GameData.inst.CFishCoin = Price;
  click('FishingLevelWnd/okBtn');
  const { selectedPage: lake } = gameView().m_game.m_bg.m_level;
  expect([lake, secondsLeft() > 119, GameData.inst.CFishCoin]).toEqual(['2', true, 0]);
  click('ChineseFishingGameWnd/gameUI/pauseBtn');
  click('ChineseFishingPauseWnd/homeBtn');
  reloadGame();
  expect(GameData.inst.CFishCoin).toBe(0);
});

describe('on the lake', () => {
  beforeEach(() => startTrip());

  test('the keys A and D steer the boat within the lake', () => {
    const { m_fishView } = gameView().m_game;
    input.keyDown(A_KEY);
    runFor(7000);
    expect(ship().x).toBeCloseTo(m_fishView.x, -1);
    expect(ship().m_ship.angle).toBeCloseTo(20);
    input.keyDown(D_KEY);
    runFor(1000);
    input.keyUp(A_KEY);
    runFor(14_000);
    expect(ship().x).toBeCloseTo(m_fishView.x + m_fishView.width + 60, -1);
    input.keyUp(D_KEY);
    runFor(1000);
    expect(ship().m_ship.angle).toBeCloseTo(0);
  });

  test('the fishing line goes down only while the player holds the key', () => {
    gameView().m_game.m_fishView.disposeChildren();
    input.keyDown(S_KEY);
    runFor(4000);
    expect(ship().m_line.height).toBe(600);
    input.keyUp(S_KEY);
    runFor(4000);
    expect(ship().m_line.height).toBe(20);
  });

  test('the hook catches only one fish when two fish touch it', () => {
    const fishCountBefore = fishInLake().filter(({ visible }) => visible).length;
    letFishBite(2);
    expect(fishInLake().filter(({ visible }) => visible)).toHaveLength(fishCountBefore - 1);
  });

  test('a caught fish does not reappear in the lake', () => {
    const countOf = (id: number) =>
      fishInLake().filter(({ visible, icon }) => visible && icon === pictureUrlOf(fishRowOf(id))).length;
    const countsBefore = [TAGGED_FISH_ID, CARP_ID].map(countOf);
    for (const id of [TAGGED_FISH_ID, CARP_ID]) {
      const fish = fishInLake().find(({ icon }) => icon === pictureUrlOf(fishRowOf(id)))!;
      const hook = ship().m_hook.convertPointTo(fish.parent!, { x: 0, y: 0 });
      fish.moveTo(hook.x, hook.y);
      runFor(1000);
    }
    runFor(8000);
    expect([TAGGED_FISH_ID, CARP_ID].map(countOf)).toEqual(countsBefore.map((fish) => fish - 1));
  });

  test.each([
    ['more time', () => EventBus.Send(EventNames.MVC_ADD_GAME_TIME)],
    [
      'all tools',
      () => EventBus.Send(EventNames.MVC_GET_TOOlS, [TableMgr.inst.sys_ChineseProp.getArr().slice(-3)]),
    ],
  ])('after a video for %s, an empty lake gets new fish', (_, watchVideo) => {
    const countVisible = () => fishInLake().filter(({ visible }) => visible).length;
    const catchLastFish = () => {
      for (const fish of fishInLake()) fish.visible = false;
      landCatch(CARP_ID);
    };
    catchLastFish();
    expect(countVisible()).toBe(0);
    watchVideo();
    const shoalSize = countVisible();
    expect(shoalSize).toBeGreaterThan(30);
    expect(
      fishInLake().filter(({ visible, icon }) => visible && icon === pictureUrlOf(fishRowOf(TAGGED_FISH_ID))),
    ).toEqual([]);
    landCatch(CARP_ID);
    expect(countVisible()).toBe(shoalSize);
    catchLastFish();
    expect(countVisible()).toBe(shoalSize);
  });

  test('a new fishing trip starts with an empty hook', () => {
    input.keyDown(A_KEY);
    input.keyDown(S_KEY);
    runFor(500);
    letFishBite();
    click('ChineseFishingGameWnd/gameUI/pauseBtn');
    click('ChineseFishingPauseWnd/homeBtn');
    runFor(700);
    expect(soundPlayer.playing).not.toContain(REELING_SOUND);
    expect(GameData.inst.CFishCoin).toBe(0);
    startTrip();
    const { x } = ship();
    expect([ship().m_hookState.selectedPage, secondsLeft() > 119]).toEqual(['free', true]);
    runFor(500);
    expect(ship().x).toBeCloseTo(x - 100, -1);
    input.releaseAll();
    const stopX = ship().x;
    runFor(500);
    expect(ship().x).toBe(stopX);
  });

  test.each([
    ['once', [0.25], 0.75],
    ['by 100 % in total', [0.5, 0.5], 0.2],
    ['by more than 100 %', [0.5, 0.8], 0.2],
    ['by 100 % in five steps', [0.2, 0.2, 0.2, 0.2, 0.2], 0.2],
    ['by 90 % and then further', [0.9, 0.1], 0.1],
  ])('the countdown keeps running when tools slow it down %s', (_, values, expectedRate) => {
    for (const value of values) activateTool(ToolType.SlowClock, value);
    const secondsBefore = secondsLeft();
    runFor(10_000);
    expect(secondsBefore - secondsLeft()).toBeCloseTo(10 * expectedRate, 1);
  });

  test('tools improve the boat and the fishing line only during the current trip', () => {
    const { m_mask } = gameView().m_game;
    const darkWaterY = m_mask.y;
    const lineAfterOneSecond = () => {
      gameView().m_game.m_fishView.disposeChildren();
      input.keyDown(S_KEY);
      runFor(1000);
      input.keyUp(S_KEY);
      return ship().m_line.height;
    };
    activateTool(ToolType.Light, 0.25);
    activateTool(ToolType.Light, 0.25);
    runFor(800);
    expect(m_mask.y).toBe(darkWaterY + m_mask.height / 2);
    const distanceSwum = () => {
      const xsBefore = fishInLake().map(({ x }) => x);
      runFor(1000);
      return fishInLake().reduce((distance, { x }, i) => distance + Math.abs(x - xsBefore[i]!), 0);
    };
    const normalDistance = distanceSwum();
    activateTool(ToolType.SlowFish, 4);
    // Each fish first finishes its current movement.
    runFor(5000);
    expect(distanceSwum()).toBeLessThan(normalDistance / 2);
    activateTool(ToolType.FastBoat, 2);
    const { x } = ship();
    holdKeys(500, D_KEY);
    expect(ship().x - x).toBeCloseTo(200, -1);
    activateTool(ToolType.FastLine, 1);
    expect(lineAfterOneSecond()).toBeCloseTo(420, -1);
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(300);
    startTrip();
    // Wait until the line is up.
    runFor(3000);
    expect([m_mask.y, lineAfterOneSecond()]).toEqual([darkWaterY, expect.closeTo(220, -1)]);
  });

  test('the smart hook does not catch junk', () => {
    const junk = fishInLake().at(-1)!;
    activateTool(ToolType.SmartHook, 1);
    const hook = ship().m_hook.convertPointTo(junk.parent!, { x: 0, y: 0 });
    junk.moveTo(hook.x, hook.y);
    runFor(17);
    expect(junk.visible).toBe(true);
    letFishBite();
    expect(ship().m_hookState.selectedPage).toBe('taken');
  });

  test('catching a gourd pauses the game until the player chooses a tool', () => {
    const secondsBefore = secondsLeft();
    landCatch(GOURD_ID);
    runFor(5000);
    expect(secondsLeft()).toBeCloseTo(secondsBefore, 0);
    const { view } = windows.getOpenWindow(RewardWnd)!;
    expect(new Set([view.m_tool0, view.m_tool1, view.m_tool2].map(({ text }) => text)).size).toBe(3);
    click('RewardWnd/tool2');
    const onTools = vi.fn();
    EventBus.On(EventNames.MVC_GET_TOOlS, null, onTools);
    click('RewardWnd/okBtn');
    const [tools] = onTools.mock.lastCall!;
    expect(tools).toEqual([expect.objectContaining({ Name: view.m_tool2.text })]);
    runFor(2000);
    expect(secondsLeft()).toBeLessThan(secondsBefore - 0.5);
  });

  test('the player can watch a video to get all three offered tools', () => {
    endVideosAtOnce();
    landCatch(GOURD_ID);
    const { m_tool0, m_tool1, m_tool2 } = windows.getOpenWindow(RewardWnd)!.view;
    let previousOffer: readonly string[] = [];
    for (let draw = 0; draw < 8; draw++) {
      const offered = [m_tool0, m_tool1, m_tool2].map(({ text }) => text);
      expect(offered.filter((name) => previousOffer.includes(name))).toEqual([]);
      previousOffer = offered;
      click('RewardWnd/refreshBtn');
    }
    click('RewardWnd/videoBtn');
    expect(gameView().m_gameUI.m_tools.count).toBe(3);
  });

  test('the game offers a video for more time when ten seconds are left', () => {
    runFor(110_100);
    expect(windows.getOpenWindow(ChineseFishingAddTimeWnd)).toBeDefined();
    const video = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');
    video.mockImplementation((caller, done) => done?.call(caller ?? null, { code: 1 }));
    click('ChineseFishingAddTimeWnd/videoBtn');
    runFor(5000);
    expect(secondsLeft()).toBeCloseTo(10, 0);
    video.mockRestore();
    click('ChineseFishingAddTimeWnd/videoBtn');
    runFor(300);
    expect(secondsLeft()).toBeGreaterThan(39);
    runFor(30_000);
    expect(windows.getOpenWindow(ChineseFishingAddTimeWnd)).toBeDefined();
  });

  test('the game stays paused until the player has closed both open windows', () => {
    landCatch(GOURD_ID);
    windows.openWindow(ChineseFishingAddTimeWnd);
    runFor(300);
    click('ChineseFishingAddTimeWnd/closeBtn');
    expect(gameClock.paused).toBe(true);
    click('RewardWnd/okBtn');
    runFor(300);
    expect(gameClock.paused).toBe(false);
  });

  test('the player gets only one reward for several tagged fish', () => {
    for (const id of [TAGGED_FISH_ID, TAGGED_FISH_ID, STURGEON_ID, JUNK_ID]) landCatch(id);
    endTrip();
    landCatch(TAGGED_FISH_ID);
    const { view, uiOpenData } = windows.getOpenWindow(FishResultWnd)!;
    const { TargetReward } = TableMgr.inst.sys_ChineseLevel.getData(1)!;
    expect(uiOpenData!.fishList).toHaveLength(2);
    expect(view.m_coinTF.text).toBe(`合计：0元+标鱼奖励${TargetReward}`);
    click('FishResultWnd/videoBtn');
    expect(GameData.inst.CFishCoin).toBe(2 * TargetReward);
  });
});

test('the price of a fish depends on its weight', () => {
  const fishList = [{ fish: { ...fishRowOf(3), Price: 4 }, weight: 750 }];
  const { view } = windows.openWindow(FishResultWnd, { fishList, level: 1 });
  expect(view.m_list.rowAt(0)).toMatchObject({
    m_priceTF: { text: '6元' },
    m_weightTF: { text: '重量：750克' },
  });
});
