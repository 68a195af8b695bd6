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
import { MAX_LINE_LENGTH_PX } from '../../../src/games/chineseFishing/trip/FishingLine.ts';
import { Fish } from '../../../src/games/chineseFishing/ui/GameChineseFishing.gen.ts';
import { ChineseFishingAddTimeWnd } from '../../../src/games/chineseFishing/windows/ChineseFishingAddTimeWnd.ts';
import { FishResultWnd } from '../../../src/games/chineseFishing/windows/FishResultWnd.ts';
import { RewardWnd } from '../../../src/games/chineseFishing/windows/RewardWnd.ts';
import '../../../src/games/chineseFishing/launch.ts';

const [A_KEY, D_KEY, S_KEY] = [65, 68, 83];
const [TAGGED_FISH_ID, CARP_ID, STURGEON_ID, JUNK_ID] = [1, 5, 16, 1001];
const REELING_SOUND = 'subpack2/sound/ChineseFish/ReeelingIn.mp3';
const TRIP_SECONDS = 120;
const RAISED_LINE_LENGTH_PX = 20;
const { Instance: windows } = WindowMgr;
const { sys_ChineseFish, sys_ChineseLevel, sys_ChineseProp } = TableMgr.inst;
const [freeLake, secondLake] = [sys_ChineseLevel.getData(1)!, sys_ChineseLevel.getData(2)!];

beforeEach(() => startGame('ChineseFishing', content, ...figures));

const gameView = () => windows.getOpenWindow(ChineseFishingGameWnd)!.view;
const ship = () => gameView().m_game.m_ship;
const secondsLeft = () => Number(gameView().m_gameUI.m_timeLabel.text);

function startTrip(level = freeLake.Level): void {
  if (!windows.getOpenWindow(FishingLevelWnd)) click('ChineseFishingHomeWnd/levelBtn');
  windows.openWindow(ChineseFishingGameWnd, { level });
  runFor(100);
}

/** Waits until the time is up and the catch can be sold. */
function endTrip(): void {
  runUntilPressable('ChineseFishingAddTimeWnd/closeBtn', TRIP_SECONDS * 1000);
  click('ChineseFishingAddTimeWnd/closeBtn');
  runUntilPressable('FishResultWnd/okBtn');
}

function leaveTrip(): void {
  click('ChineseFishingGameWnd/gameUI/pauseBtn');
  click('ChineseFishingPauseWnd/homeBtn');
  runFor(700);
}

// ---- Fish and tools

const fishRowOf = (id: number) => sys_ChineseFish.getData(id)!;
const fishInLake = () => gameView().m_game.m_fishView.childrenOf(Fish);
const visibleFish = () => fishInLake().filter(({ visible }) => visible);
const visibleFishOfKind = (id: number) =>
  visibleFish().filter(({ icon }) => icon === pictureUrlOf(fishRowOf(id)));
const removeAllFish = () => gameView().m_game.m_fishView.disposeChildren();

/** The player has pulled a catch out of the water. */
const landCatch = (id: number) => EventBus.Send(EventNames.MVC_FISH_TO_SHIP, [fishRowOf(id)]);

const hookPosition = () => ship().m_hook.convertPointTo(gameView().m_game.m_fishView, { x: 0, y: 0 });

/** Moves these fish onto the hook, wherever the hook is. */
function letFishBite(...fish: readonly Fish[]): void {
  const { x, y } = hookPosition();
  for (const each of fish) each.moveTo(x, y);
  runFor(17);
}

const letFirstFishBite = () => letFishBite(fishInLake()[0]!);

const activateTool = (Type: ToolType, Value: number, level = 1) =>
  EventBus.Send(EventNames.MVC_GET_TOOlS, [[{ ...sys_ChineseProp.getArr()[0]!, Type, Value, level }]]);

// ---- Money

test('the player can sell a fish after every trip', () => {
  for (const tripNumber of [1, 2]) {
    click('ChineseFishingHomeWnd/levelBtn');
    click('FishingLevelWnd/okBtn');
    press('ChineseFishingGameWnd/gameUI/pgBtn');
    runFor(500);
    // The first fish in every lake is the tagged one.
    letFirstFishBite();
    liftFinger();
    runFor(1500);
    expect(gameView().m_gameUI.m_basket.text).toBe('1');

    endTrip();
    click('FishResultWnd/okBtn');
    runFor(700);
    const money = tripNumber * freeLake.TargetReward;
    expect(GameData.inst.CFishCoin).toBe(money);
    expect(windows.getOpenWindow(FishingLevelWnd)!.view.m_coinTF.text).toBe(`余额：${money}元`);
    expect(windows.getOpenWindow(ChineseFishingGameWnd)).toBeUndefined();
    expect(SoundMgr.instance.isPlaying('ChineseFish/bgm')).toBe(true);
    click('FishingLevelWnd/backBtn');
  }

  // The next visit doesn't pay again.
  driver.goHome();
  launch('ChineseFishing');
  runUntilPressable('ChineseFishingHomeWnd/levelBtn');
  expect(GameData.inst.CFishCoin).toBe(2 * freeLake.TargetReward);
});

test.each([
  ['during a trip', () => {}],
  ['before the money is collected', endTrip],
])('if the player closes the page %s, the next visit pays for the caught fish once', (_, continueTrip) => {
  const { Price: pricePer500g, MinWeight, MaxWeight } = fishRowOf(CARP_ID);
  const expectMoneyForCatch = () => {
    const carpMoney = GameData.inst.CFishCoin - secondLake.TargetReward;
    expect(carpMoney).toBeGreaterThanOrEqual(Math.floor((pricePer500g * MinWeight) / 500));
    expect(carpMoney).toBeLessThanOrEqual(Math.ceil((pricePer500g * MaxWeight) / 500));
  };
  startTrip(secondLake.Level);
  landCatch(TAGGED_FISH_ID);
  landCatch(CARP_ID);
  continueTrip();
  expect(GameData.inst.CFishCoin).toBe(0);

  reloadGame();
  expectMoneyForCatch();

  reloadGame();
  expectMoneyForCatch();
});

test('the player can enter a lake only with enough money for the ticket', () => {
  click('ChineseFishingHomeWnd/levelBtn');
  runFor(300);
  windows.getOpenWindow(FishingLevelWnd)!.view.m_list.selectedIndex = 1;

  GameData.inst.CFishCoin = secondLake.Price - 0.1;
  click('FishingLevelWnd/okBtn');
  expect(windows.getOpenWindow(ChineseFishingGameWnd)).toBeUndefined();

  GameData.inst.CFishCoin = secondLake.Price;
  click('FishingLevelWnd/okBtn');
  expect(gameView().m_game.m_bg.m_level.selectedPage).toBe(`${secondLake.Level}`);
  expect(secondsLeft()).toBeGreaterThan(TRIP_SECONDS - 1);
  expect(GameData.inst.CFishCoin).toBe(0);
});

test('a player who leaves a lake early gets no money back for the ticket', () => {
  GameData.inst.CFishCoin = secondLake.Price;
  click('ChineseFishingHomeWnd/levelBtn');
  runFor(300);
  windows.getOpenWindow(FishingLevelWnd)!.view.m_list.selectedIndex = 1;
  click('FishingLevelWnd/okBtn');

  leaveTrip();
  reloadGame();

  expect(GameData.inst.CFishCoin).toBe(0);
});

test('the price of a fish depends on its weight', () => {
  const fishList = [{ fish: { ...fishRowOf(CARP_ID), Price: 4 }, weight: 750 }];

  const { view } = windows.openWindow(FishResultWnd, { fishList, level: freeLake.Level });

  // The price in the table is for 500 g.
  expect(view.m_list.rowAt(0)).toMatchObject({
    m_priceTF: { text: `${(4 * 750) / 500}元` },
    m_weightTF: { text: '重量：750克' },
  });
});

// ---- The tutorial

test('the tutorial shows hints until the player can afford the next lake', () => {
  GameData.inst.CFishCoin = secondLake.Price - 1;
  startTrip();
  const { m_hint } = gameView().m_gameUI;
  runFor(500);
  expect(m_hint.visible).toBe(true);

  GameData.inst.CFishCoin = secondLake.Price;
  runFor(500);
  expect(m_hint.visible).toBe(false);
});

describe('players who need tools from a gourd', () => {
  beforeEach(() => {
    GameData.inst.CFishCoin = secondLake.Price / 2;
    startTrip();
  });

  test("the tutorial's hand leads the boat to the nearest gourd", () => {
    // By then, there is a second gourd.
    runFor(30_000);
    const [farGourd, nearGourd] = visibleFishOfKind(GOURD_ID);
    const { x: hookX } = hookPosition();
    farGourd!.moveTo(hookX + 800, 300);
    nearGourd!.moveTo(hookX - 200, 300);
    runFor(500);
    const { x: startX } = ship();

    tapWhereHandPoints(300);

    expect(ship().x).toBeLessThan(startX);
  });

  test('the tutorial shows no hint while something is on the hook', () => {
    runFor(500);
    const { m_hint } = gameView().m_gameUI;
    expect(m_hint.visible).toBe(true);

    ship().m_hookState.selectedPage = 'taken';
    runFor(500);

    expect(m_hint.visible).toBe(false);
  });
});

describe('on the lake', () => {
  beforeEach(() => startTrip());

  // ---- The boat and the line

  test('the left button steers the boat to the left', () => {
    const { x: startX } = ship();

    press('ChineseFishingGameWnd/leftBtn');
    runFor(600);
    liftFinger();

    expect(ship().x).toBeLessThan(startX - 50);
  });

  test('the keys A and D steer the boat within the lake', () => {
    const { x: lakeX, width: lakeWidth } = gameView().m_game.m_fishView;
    const { m_ship: hull } = ship();

    input.keyDown(A_KEY);
    runFor(7000);
    expect(ship().x).toBeCloseTo(lakeX, -1);
    expect(hull.angle, 'tilt while sailing').toBeCloseTo(20);

    // The last pressed key counts.
    input.keyDown(D_KEY);
    runFor(1000);
    input.keyUp(A_KEY);
    runFor(14_000);
    expect(ship().x).toBeCloseTo(lakeX + lakeWidth + 60, -1);

    input.keyUp(D_KEY);
    runFor(1000);
    expect(hull.angle, 'tilt of a stopped boat').toBeCloseTo(0);
  });

  test('the fishing line goes down only while the player holds the key', () => {
    removeAllFish();

    holdKeys(4000, S_KEY);
    expect(ship().m_line.height).toBe(MAX_LINE_LENGTH_PX);

    runFor(4000);
    expect(ship().m_line.height).toBe(RAISED_LINE_LENGTH_PX);
  });

  // ---- The catch

  test('a reeling sound plays until a fish is on board', () => {
    press('ChineseFishingGameWnd/gameUI/pgBtn');
    runFor(500);
    letFirstFishBite();
    expect(ship().m_hookState.selectedPage).toBe('taken');
    expect(soundPlayer.playing).toContain(REELING_SOUND);

    liftFinger();
    runFor(1500);
    expect(soundPlayer.playing).not.toContain(REELING_SOUND);
  });

  test('the hook catches only one fish when two fish touch it', () => {
    const fishCountBefore = visibleFish().length;
    const [firstFish, secondFish] = fishInLake();

    letFishBite(firstFish!, secondFish!);

    expect(visibleFish()).toHaveLength(fishCountBefore - 1);
  });

  test('a caught fish does not reappear in the lake', () => {
    const taggedFish = visibleFishOfKind(TAGGED_FISH_ID);
    const carps = visibleFishOfKind(CARP_ID);

    for (const fish of [taggedFish[0]!, carps[0]!]) {
      letFishBite(fish);
      runFor(1000);
    }
    runFor(8000);

    expect(visibleFishOfKind(TAGGED_FISH_ID)).toHaveLength(taggedFish.length - 1);
    expect(visibleFishOfKind(CARP_ID)).toHaveLength(carps.length - 1);
  });

  test.each([
    ['more time', () => EventBus.Send(EventNames.MVC_ADD_GAME_TIME)],
    ['all tools', () => EventBus.Send(EventNames.MVC_GET_TOOlS, [sys_ChineseProp.getArr().slice(-3)])],
  ])('after a video for %s, an empty lake gets new fish', (_, watchVideo) => {
    const catchLastFish = () => {
      for (const fish of fishInLake()) fish.visible = false;
      landCatch(CARP_ID);
    };
    catchLastFish();
    expect(visibleFish()).toHaveLength(0);

    watchVideo();
    const shoalSize = visibleFish().length;
    expect(shoalSize).toBeGreaterThan(30);
    expect(visibleFishOfKind(TAGGED_FISH_ID)).toEqual([]);

    landCatch(CARP_ID);
    expect(visibleFish(), 'in a lake that is not empty').toHaveLength(shoalSize);

    catchLastFish();
    expect(visibleFish(), 'in a lake that is empty again').toHaveLength(shoalSize);
  });

  test('the player gets only one reward for several tagged fish', () => {
    // Nobody pays for sturgeons and junk.
    for (const id of [TAGGED_FISH_ID, TAGGED_FISH_ID, STURGEON_ID, JUNK_ID]) landCatch(id);
    endTrip();
    // Too late.
    landCatch(TAGGED_FISH_ID);

    const { view, uiOpenData } = windows.getOpenWindow(FishResultWnd)!;
    expect(uiOpenData!.fishList).toHaveLength(2);
    expect(view.m_coinTF.text).toBe(`合计：0元+标鱼奖励${freeLake.TargetReward}`);

    click('FishResultWnd/videoBtn');
    expect(GameData.inst.CFishCoin, 'money after a video').toBe(2 * freeLake.TargetReward);
  });

  // ---- The next trip

  test('a new fishing trip starts with an empty hook', () => {
    holdKeys(500, S_KEY);
    letFirstFishBite();

    leaveTrip();
    expect(soundPlayer.playing).not.toContain(REELING_SOUND);
    expect(GameData.inst.CFishCoin).toBe(0);

    startTrip();
    expect(ship().m_hookState.selectedPage).toBe('free');
    expect(secondsLeft()).toBeGreaterThan(TRIP_SECONDS - 1);
  });

  test('a key that is held between two trips still steers the boat', () => {
    input.keyDown(A_KEY);
    leaveTrip();
    startTrip();

    const { x: startX } = ship();
    runFor(500);
    expect(ship().x).toBeCloseTo(startX - 100, -1);

    input.releaseAll();
    const { x: stopX } = ship();
    runFor(500);
    expect(ship().x).toBe(stopX);
  });

  // ---- Tools

  test.each([
    ['once', { values: [0.25], expectedRate: 0.75 }],
    ['by 100 % in total', { values: [0.5, 0.5], expectedRate: 0.2 }],
    ['by more than 100 %', { values: [0.5, 0.8], expectedRate: 0.2 }],
    ['by 100 % in five steps', { values: [0.2, 0.2, 0.2, 0.2, 0.2], expectedRate: 0.2 }],
    ['by 90 % and then further', { values: [0.9, 0.1], expectedRate: 0.1 }],
  ])('the countdown keeps running when tools slow it down %s', (_, { values, expectedRate }) => {
    for (const value of values) activateTool(ToolType.SlowClock, value);
    const secondsBefore = secondsLeft();

    runFor(10_000);

    expect(secondsBefore - secondsLeft()).toBeCloseTo(10 * expectedRate, 1);
  });

  test('lights make the dark water begin further down', () => {
    const { m_mask: darkWater } = gameView().m_game;
    const { y: normalY, height } = darkWater;

    activateTool(ToolType.Light, 0.25);
    activateTool(ToolType.Light, 0.25);
    runFor(800);

    expect(darkWater.y).toBe(normalY + 0.5 * height);
  });

  test('bait slows down all fish', () => {
    const distanceSwumInOneSecond = () => {
      const startXs = fishInLake().map(({ x }) => x);
      runFor(1000);
      return fishInLake().reduce((distance, { x }, i) => distance + Math.abs(x - startXs[i]!), 0);
    };
    const normalDistance = distanceSwumInOneSecond();

    activateTool(ToolType.SlowFish, 4);
    // Each fish first finishes its current movement.
    runFor(5000);

    expect(distanceSwumInOneSecond()).toBeLessThan(normalDistance / 2);
  });

  test('an oar makes the boat faster', () => {
    const distanceSailed = () => {
      const { x: startX } = ship();
      holdKeys(500, D_KEY);
      return ship().x - startX;
    };
    const normalDistance = distanceSailed();
    expect(normalDistance).toBeCloseTo(100, -1);

    activateTool(ToolType.FastBoat, 2);

    expect(distanceSailed()).toBeCloseTo(200, -1);
  });

  test('a faster line and a light last only until the end of the trip', () => {
    const NORMAL_LINE_SPEED_PX_PER_SECOND = 200;
    const measureLineAndLight = () => {
      removeAllFish();
      holdKeys(1000, S_KEY);
      const { m_ship, m_mask: darkWater } = gameView().m_game;
      const lineSpeed = m_ship.m_line.height - RAISED_LINE_LENGTH_PX;
      // Wait until the line is up again.
      runFor(3000);
      return { lineSpeed, darkWaterY: darkWater.y };
    };
    const normal = measureLineAndLight();
    expect(normal.lineSpeed).toBeCloseTo(NORMAL_LINE_SPEED_PX_PER_SECOND, -1);

    activateTool(ToolType.Light, 0.5);
    activateTool(ToolType.FastLine, 1);
    const withTools = measureLineAndLight();
    expect(withTools.lineSpeed).toBeCloseTo(2 * NORMAL_LINE_SPEED_PX_PER_SECOND, -1);
    expect(withTools.darkWaterY).toBeGreaterThan(normal.darkWaterY);

    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(300);
    startTrip();
    const onNextTrip = measureLineAndLight();
    expect(onNextTrip.lineSpeed).toBeCloseTo(NORMAL_LINE_SPEED_PX_PER_SECOND, -1);
    expect(onNextTrip.darkWaterY).toBe(normal.darkWaterY);
  });

  test('the smart hook does not catch junk', () => {
    const junk = fishInLake().at(-1)!;
    activateTool(ToolType.SmartHook, 1);

    letFishBite(junk);
    expect(junk.visible).toBe(true);

    letFirstFishBite();
    expect(ship().m_hookState.selectedPage).toBe('taken');
  });

  test('catching a gourd pauses the game until the player chooses a tool', () => {
    const secondsBefore = secondsLeft();

    landCatch(GOURD_ID);
    runFor(5000);
    expect(secondsLeft()).toBeCloseTo(secondsBefore, 0);

    click('RewardWnd/okBtn');
    runFor(2000);
    expect(secondsLeft()).toBeLessThan(secondsBefore - 0.5);
  });

  const offeredTools = () => {
    const { m_tool0, m_tool1, m_tool2 } = windows.getOpenWindow(RewardWnd)!.view;
    return [m_tool0, m_tool1, m_tool2].map(({ text }) => text);
  };

  test('the player can choose one of three different tools from a gourd', () => {
    const onGetTools = vi.fn();
    EventBus.On(EventNames.MVC_GET_TOOlS, null, onGetTools);
    landCatch(GOURD_ID);
    const toolNames = offeredTools();
    expect(new Set(toolNames).size).toBe(3);

    click('RewardWnd/tool2');
    click('RewardWnd/okBtn');

    expect(onGetTools).toHaveBeenLastCalledWith([expect.objectContaining({ Name: toolNames[2] })]);
  });

  test('a video replaces all offered tools by others', () => {
    endVideosAtOnce();
    landCatch(GOURD_ID);

    // Several times, because the tools are random.
    for (let video = 0; video < 8; video++) {
      const previousOffer = offeredTools();
      click('RewardWnd/refreshBtn');
      expect(offeredTools().filter((name) => previousOffer.includes(name))).toEqual([]);
    }
  });

  test('the player can watch a video to get all three offered tools', () => {
    endVideosAtOnce();
    landCatch(GOURD_ID);

    click('RewardWnd/videoBtn');

    expect(gameView().m_gameUI.m_tools.count).toBe(3);
  });

  // ---- More time

  test('the game offers a video for more time whenever ten seconds are left', () => {
    runFor((TRIP_SECONDS - 10) * 1000 + 100);
    expect(windows.getOpenWindow(ChineseFishingAddTimeWnd)).toBeDefined();

    const video = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');
    video.mockImplementation((caller, done) => done?.call(caller ?? null, { code: 1 }));
    click('ChineseFishingAddTimeWnd/videoBtn');
    runFor(5000);
    expect(secondsLeft(), 'time after a failed video').toBeCloseTo(10, 0);

    video.mockRestore();
    click('ChineseFishingAddTimeWnd/videoBtn');
    runFor(300);
    expect(secondsLeft(), 'time after a video').toBeGreaterThan(39);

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
});
