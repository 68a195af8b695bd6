/*
 * Plays the fishing game through its real windows on a simulated clock and checks money, steering,
 * catches, tools and pauses. Each test starts the game anew; the tests on the lake also begin a
 * trip. Helpers then press buttons or keys, put fish on the hook or send game events, and runFor
 * lets the game react before the views and the saved money are read. The money outlives a trip and
 * a reload, while the state of the boat, the hook and the tools belongs to one trip.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseLevel } from '#core/rows/chineseFishing';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { driver, gameClock, input, runFor, soundPlayer } from '#engine';
import { VideoOutcome } from '#platform/VideoGate';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { ChineseFishingGameWnd } from '../../../src/games/chineseFishing/ChineseFishingGameWnd.ts';
import { GOURD_ID, isJunk, pictureUrlOf } from '../../../src/games/chineseFishing/catches.ts';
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
/**
 * The line still has this length when the hook is up, so speed measurements must subtract it.
 */
const RAISED_LINE_LENGTH_PX = 20;
const { Instance: windows } = WindowMgr;
const { sys_ChineseFish, sys_ChineseLevel, sys_ChineseProp } = TableMgr.inst;
/**
 * These rows are read while the module loads, before the first startGame, so the tables have to be
 * filled by then.
 */
const [freeLake, secondLake] = [sys_ChineseLevel.getData(1)!, sys_ChineseLevel.getData(2)!];

beforeEach(() => startGame('ChineseFishing', content, ...figures));

/**
 * Looked up on every call, because some tests leave a trip and open the window again. Throws if no
 * trip is open.
 */
const gameView = () => windows.getOpenWindow(ChineseFishingGameWnd)!.view;
const boat = () => gameView().m_game.m_ship;
/**
 * The countdown is read from the label as the player sees it. The slowdown tests compare tenths of
 * a second, so the label needs its decimals.
 */
const secondsLeft = () => Number(gameView().m_gameUI.m_timeLabel.text);

/**
 * Opens the game window directly instead of pressing the button in the list of lakes. That skips
 * the ticket, so a test can enter the second lake without money.
 */
function startTrip(level = freeLake.Level): void {
  // After a trip the list of lakes may already be open, and then the home window's button must not
  // be clicked again.
  if (!windows.getOpenWindow(FishingLevelWnd)) click('ChineseFishingHomeWnd/levelBtn');
  windows.openWindow(ChineseFishingGameWnd, { level });
  runFor(100);
}

/** Waits until the time is up and the catch can be sold. */
function endTrip(): void {
  // With ten seconds left, the offer of more time opens and pauses the countdown. It has to be
  // declined before the last seconds can run out and the result window can appear.
  runUntilPressable('ChineseFishingAddTimeWnd/closeBtn', TRIP_SECONDS * 1000);
  click('ChineseFishingAddTimeWnd/closeBtn');
  runUntilPressable('FishResultWnd/okBtn');
}

/**
 * Only selects the lake; the caller still has to press the button that buys the ticket. Levels
 * count from 1 and list rows from 0, so level 2 is row 1.
 */
const selectLake = ({ Level }: ChineseLevel) => {
  click('ChineseFishingHomeWnd/levelBtn');
  runFor(300);
  windows.getOpenWindow(FishingLevelWnd)!.view.m_list.selectedIndex = Level - 1;
};

/**
 * Quits through the pause window, so the catch is never offered for sale, unlike in endTrip.
 */
function leaveTrip(): void {
  click('ChineseFishingGameWnd/gameUI/pauseBtn');
  click('ChineseFishingPauseWnd/homeBtn');
  runFor(700);
}

// ---- Fish and tools

const fishRowOf = (id: number) => sys_ChineseFish.getData(id)!;
/**
 * Includes hidden fish. A caught fish becomes invisible, so counts of what is left in the lake
 * must use visibleFish.
 */
const fishInLake = () => gameView().m_game.m_fishView.childrenOf(Fish);
const visibleFish = () => fishInLake().filter(({ visible }) => visible);
/**
 * A fish on the screen is matched to its table row by its picture, so two kinds with the same
 * picture would be counted together.
 */
const visibleFishOfKind = (id: number) =>
  visibleFish().filter(({ icon }) => icon === pictureUrlOf(fishRowOf(id)));
const removeAllFish = () => gameView().m_game.m_fishView.disposeChildren();

/** The player has pulled a catch out of the water. */
const landCatch = (id: number) => EventBus.Send(EventNames.MVC_FISH_TO_SHIP, [fishRowOf(id)]);
/** The player has caught a gourd, which opens a window with three tools to choose from. */
const catchGourd = () => landCatch(GOURD_ID);

/**
 * The hook and the fish have different parents. The hook's origin is converted to the coordinates
 * of the fish area, so that the result can be passed to a fish's moveTo.
 */
const hookPosition = () => boat().m_hook.convertPointTo(gameView().m_game.m_fishView, { x: 0, y: 0 });

/** Moves these fish onto the hook, wherever the hook is. */
function letFishBite(...fish: readonly Fish[]): void {
  const { x, y } = hookPosition();
  for (const each of fish) each.moveTo(x, y);
  // About one frame at 60 frames per second, enough for the game to notice that the fish touches
  // the hook.
  runFor(17);
}

/** Lowers the hook into the water, where the tagged fish of the lake bites. */
function letTaggedFishBite(): void {
  // The button stays down until the fish has bitten, because the line goes up again as soon as it
  // is released.
  press('ChineseFishingGameWnd/gameUI/pgBtn');
  runFor(500);
  letFishBite(visibleFishOfKind(TAGGED_FISH_ID)[0]!);
  liftFinger();
}

/**
 * Copies a real row and overrides its type and effect, so the numbers in the tests don't depend on
 * the table, and the table stays unchanged. The outer array holds the event's arguments, and the
 * only argument is a list of tools.
 */
const activateTool = (Type: ToolType, effect: { readonly Value: number } | { readonly level: number }) =>
  EventBus.Send(EventNames.MVC_GET_TOOlS, [[{ ...sys_ChineseProp.getArr()[0]!, Type, ...effect }]]);

// ---- Money

test('the player can earn the reward for the tagged fish again on every trip', () => {
  // The second round shows that the reward isn't limited to the first trip.
  for (const tripCount of [1, 2]) {
    click('ChineseFishingHomeWnd/levelBtn');
    click('FishingLevelWnd/okBtn');
    letTaggedFishBite();
    // Gives the hook time to bring the fish on board; until then the basket doesn't count it.
    runFor(1500);
    expect(gameView().m_gameUI.m_basket.text, 'number of caught fish').toBe('1');

    endTrip();
    click('FishResultWnd/okBtn');
    runFor(700);
    // The sum is exact because a tagged fish earns a fixed reward and nothing for its weight, and
    // this lake costs no ticket: one reward after the first trip, two after the second.
    const money = tripCount * freeLake.TargetReward;
    expect(GameData.inst.CFishCoin).toBe(money);
    expect(windows.getOpenWindow(FishingLevelWnd)!.view.m_coinTF.text).toBe(`余额：${money}元`);
    click('FishingLevelWnd/backBtn');
  }

  // The next visit doesn't pay again.
  driver.goHome();
  launch('ChineseFishing');
  runUntilPressable('ChineseFishingHomeWnd/levelBtn');
  expect(GameData.inst.CFishCoin).toBe(2 * freeLake.TargetReward);
});

test('selling the catch leads back to the list of lakes and its music', () => {
  startTrip();
  endTrip();

  click('FishResultWnd/okBtn');
  runFor(700);

  expect(driver.windows().at(-1)).toBe('FishingLevelWnd');
  expect(windows.getOpenWindow(ChineseFishingGameWnd)).toBeUndefined();
  expect(SoundMgr.instance.isPlaying('ChineseFish/bgm')).toBe(true);
});

test.each([
  ['during a trip', () => {}],
  ['before the money is collected', endTrip],
])('if the player closes the page %s, the next visit pays for the caught fish once', (_, runUntilClosing) => {
  startTrip(secondLake.Level);
  landCatch(TAGGED_FISH_ID);
  landCatch(CARP_ID);
  runUntilClosing();
  // Nothing is paid yet in either case: endTrip stops at the result window without pressing its
  // button.
  expect(GameData.inst.CFishCoin).toBe(0);

  reloadGame();
  const moneyForBothFish = GameData.inst.CFishCoin;
  // The fixed reward is taken off, which leaves the part that depends on the carp's weight.
  const moneyForCarp = moneyForBothFish - secondLake.TargetReward;
  const { Price: pricePer500g, MinWeight, MaxWeight } = fishRowOf(CARP_ID);
  // The weight of a caught carp isn't known here, only its limits, so the test checks a range.
  // Prices are per 500 g: at a price of 4, a fish of 750 g brings 6.
  const [minPrice, maxPrice] = [(MinWeight / 500) * pricePer500g, (MaxWeight / 500) * pricePer500g];
  const ROUNDING_ERROR_YUAN = 0.1;
  expect(moneyForCarp).toBeGreaterThan(minPrice - ROUNDING_ERROR_YUAN);
  expect(moneyForCarp).toBeLessThan(maxPrice + ROUNDING_ERROR_YUAN);

  // A second reload must not pay for the same catch again.
  reloadGame();
  expect(GameData.inst.CFishCoin).toBe(moneyForBothFish);
});

test('the player can enter a lake only with enough money for the ticket', () => {
  selectLake(secondLake);

  // Just below the price, to test the limit from both sides: this amount is refused, and the exact
  // price below is accepted and leaves 0.
  GameData.inst.CFishCoin = secondLake.Price - 0.1;
  click('FishingLevelWnd/okBtn');
  expect(windows.getOpenWindow(ChineseFishingGameWnd)).toBeUndefined();

  GameData.inst.CFishCoin = secondLake.Price;
  click('FishingLevelWnd/okBtn');
  expect(gameView().m_game.m_bg.m_level.selectedPage).toBe(`${secondLake.Level}`);
  expect(secondsLeft()).toBeGreaterThan(TRIP_SECONDS - 1);
  expect(GameData.inst.CFishCoin).toBe(0);
});

test('a player who leaves a lake early gets no money back for the ticket, not even at the next visit', () => {
  GameData.inst.CFishCoin = secondLake.Price;
  selectLake(secondLake);
  click('FishingLevelWnd/okBtn');

  leaveTrip();
  expect(GameData.inst.CFishCoin).toBe(0);

  reloadGame();
  expect(GameData.inst.CFishCoin).toBe(0);
});

test('the price of a fish depends on its weight', () => {
  // The row is copied with a price of 4, so the expected text is 4 * 750 / 500 = 6 whatever the
  // table says.
  const fishList = [{ fish: { ...fishRowOf(CARP_ID), Price: 4 }, weight: 750 }];

  const { view } = windows.openWindow(FishResultWnd, { fishList, level: freeLake.Level });

  // The price in the table is for 500 g.
  expect(view.m_list.rowAt(0)).toMatchObject({
    m_priceTF: { text: `${(4 * 750) / 500}元` },
    m_weightTF: { text: '重量：750克' },
  });
});

// ---- The tutorial

test.each([
  ['the player can afford the next lake', () => (GameData.inst.CFishCoin = secondLake.Price)],
  ['something is on the hook', () => (boat().m_hookState.selectedPage = 'taken')],
])("the tutorial's hint to fetch tools disappears when %s", (_, makeHintUnnecessary) => {
  // One short of the ticket for the second lake, so the player still has a reason to fetch tools
  // and the hint must show.
  GameData.inst.CFishCoin = secondLake.Price - 1;
  startTrip();
  const { m_hint } = gameView().m_gameUI;
  runFor(500);
  expect(m_hint.visible).toBe(true);

  makeHintUnnecessary();
  runFor(500);
  expect(m_hint.visible).toBe(false);
});

test("the tutorial's hand leads players without tools to the nearest gourd", () => {
  // Players without any money are shown how to fish instead.
  GameData.inst.CFishCoin = 1;
  startTrip();
  const SECOND_GOURD_APPEARS_MS = 30_000;
  runFor(SECOND_GOURD_APPEARS_MS);
  // Which gourd comes first doesn't matter, since both get new positions below.
  const [farGourd, nearGourd] = visibleFishOfKind(GOURD_ID);
  const { x: hookX } = hookPosition();
  // Both gourds lie at the same depth, one 800 to the right of the hook and one 200 to the left.
  // The hand must therefore choose the button that steers left.
  farGourd!.moveTo(hookX + 800, 300);
  nearGourd!.moveTo(hookX - 200, 300);
  runFor(500);
  const { x: startX } = boat();

  // The hand points to one of the buttons that steer the boat.
  const holdDurationMs = 300;
  tapWhereHandPoints(holdDurationMs);

  expect(boat().x).toBeLessThan(startX);
});

describe('on the lake', () => {
  // Runs after the outer beforeEach, so the game has already started when the trip begins.
  beforeEach(() => startTrip());

  // ---- The boat and the line

  test('the boat sails to the left and tilts while the player holds the left button', () => {
    const { x: startX, m_ship: hull } = boat();

    press('ChineseFishingGameWnd/leftBtn');
    runFor(600);
    // At normal speed the boat covers about 100 px in 500 ms, so 50 px is a generous lower limit.
    expect(boat().x).toBeLessThan(startX - 50);
    expect(hull.angle).toBeCloseTo(20);

    liftFinger();
    // Read before the clock runs again: the boat must stop at the moment of release, while the
    // hull may take up to a second to straighten.
    const { x: stopX } = boat();
    runFor(1000);
    expect(boat().x).toBe(stopX);
    expect(hull.angle).toBeCloseTo(0);
  });

  test('of two held keys, the one that was pressed last steers the boat', () => {
    const { x: startX } = boat();
    input.keyDown(A_KEY);
    runFor(500);
    const { x: leftX } = boat();
    expect(leftX).toBeLessThan(startX - 50);

    input.keyDown(D_KEY);
    runFor(1000);
    const { x: rightX } = boat();
    expect(rightX).toBeGreaterThan(leftX + 100);

    // A no longer steers the boat at this point, so releasing it must not stop the boat that D is
    // driving.
    input.keyUp(A_KEY);
    runFor(500);
    expect(boat().x, 'position after the release of the first key').toBeGreaterThan(rightX + 50);
    // D is still held, and the input object is shared by all tests here.
    input.releaseAll();
  });

  test('the boat stops at the ends of the lake', () => {
    const { x: fishAreaX, width: fishAreaWidth } = gameView().m_game.m_fishView;
    const LONG_ENOUGH_TO_CROSS_LAKE_MS = 15_000;

    holdKeys(LONG_ENOUGH_TO_CROSS_LAKE_MS, A_KEY);
    // A precision of -1 accepts a difference of less than 5 px.
    expect(boat().x).toBeCloseTo(fishAreaX, -1);

    holdKeys(LONG_ENOUGH_TO_CROSS_LAKE_MS, D_KEY);
    // On the right, the lake is a little longer than the area with fish.
    const AREA_WITHOUT_FISH_PX = 60;
    expect(boat().x).toBeCloseTo(fishAreaX + fishAreaWidth + AREA_WITHOUT_FISH_PX, -1);
  });

  test('the fishing line goes down only while the player holds the key', () => {
    // A fish that bites would end the descent before the line reaches its full length.
    removeAllFish();

    holdKeys(4000, S_KEY);
    // The key is held longer than the line needs, so the exact match also shows that the length is
    // capped.
    expect(boat().m_line.height).toBe(MAX_LINE_LENGTH_PX);

    runFor(4000);
    expect(boat().m_line.height).toBe(RAISED_LINE_LENGTH_PX);
  });

  // ---- The catch

  test('a reeling sound plays until a fish is on board', () => {
    letTaggedFishBite();
    // The fish is still on its way up after 100 ms; 1400 ms later it is on board and the hook is
    // free again.
    runFor(100);
    expect(boat().m_hookState.selectedPage).toBe('taken');
    expect(soundPlayer.playingEffects).toContain(REELING_SOUND);

    runFor(1400);
    expect(boat().m_hookState.selectedPage).toBe('free');
    expect(soundPlayer.playingEffects).not.toContain(REELING_SOUND);
  });

  test('the hook catches only one fish when two fish touch it', () => {
    const fishCountBefore = visibleFish().length;
    const [firstFish, secondFish] = fishInLake();

    // Both fish are moved before the clock runs, so they touch the hook in the same frame.
    letFishBite(firstFish!, secondFish!);

    expect(visibleFish()).toHaveLength(fishCountBefore - 1);
  });

  test('a caught fish does not reappear in the lake', () => {
    const taggedFish = visibleFishOfKind(TAGGED_FISH_ID);
    const carps = visibleFishOfKind(CARP_ID);

    for (const fish of [taggedFish[0]!, carps[0]!]) {
      letFishBite(fish);
      // The hook must be free again before the next fish can bite.
      runFor(1000);
    }
    // Leaves enough time for a wrongly revived fish to show up.
    runFor(8000);

    expect(visibleFishOfKind(TAGGED_FISH_ID)).toHaveLength(taggedFish.length - 1);
    expect(visibleFishOfKind(CARP_ID)).toHaveLength(carps.length - 1);
  });

  test.each([
    ['more time', () => EventBus.Send(EventNames.MVC_ADD_GAME_TIME)],
    ['all tools', () => EventBus.Send(EventNames.MVC_GET_TOOlS, [sys_ChineseProp.getArr().slice(-3)])],
  ])('after a video for %s, the lake gets new fish whenever it is empty', (_, finishVideo) => {
    // Whenever the player lands a catch, the game checks whether the lake is empty.
    const catchAllFish = () => {
      // Hiding the fish makes the lake count as empty, but the check only happens with the next
      // catch, which follows here.
      for (const fish of fishInLake()) fish.visible = false;
      landCatch(CARP_ID);
    };

    catchAllFish();
    // Without a video, an empty lake stays empty.
    expect(visibleFish(), 'fish before the video').toHaveLength(0);

    finishVideo();
    // Counted without running the clock, so the event itself must refill the lake.
    const newFishCount = visibleFish().length;
    expect(newFishCount).toBeGreaterThan(30);
    expect(visibleFishOfKind(TAGGED_FISH_ID), 'fish that can be caught only once').toEqual([]);

    // One fish fewer is not an empty lake: the count must stay one below the full number after the
    // next catch.
    visibleFish()[0]!.visible = false;
    landCatch(CARP_ID);
    expect(visibleFish(), 'fish in a lake that is not empty').toHaveLength(newFishCount - 1);

    catchAllFish();
    expect(visibleFish(), 'fish after the lake was empty again').toHaveLength(newFishCount);
  });

  test('the player gets only one reward for several tagged fish', () => {
    const worthlessCatches = [STURGEON_ID, JUNK_ID];
    for (const id of [TAGGED_FISH_ID, TAGGED_FISH_ID, ...worthlessCatches]) landCatch(id);
    endTrip();
    // A catch after the end of the trip doesn't count.
    landCatch(TAGGED_FISH_ID);

    const { view, uiOpenData } = windows.getOpenWindow(FishResultWnd)!;
    const soldFishIds = uiOpenData!.fishList.map(({ fish }) => fish.ID);
    // Both tagged fish are listed although only one reward is paid. The sturgeon and the junk are
    // missing, as is the fish that was landed too late.
    expect(soldFishIds).toEqual([TAGGED_FISH_ID, TAGGED_FISH_ID]);
    expect(view.m_coinTF.text).toBe(`合计：0元+标鱼奖励${freeLake.TargetReward}`);

    click('FishResultWnd/videoBtn');
    // The video doubles the reward: one for the catch and one for watching.
    expect(GameData.inst.CFishCoin, 'money after a video').toBe(2 * freeLake.TargetReward);
  });

  // ---- The next trip

  test('a new trip starts afresh after the player has left one with a fish on the hook', () => {
    // No time passes after the bite, so the player leaves while the fish is still being reeled in.
    letTaggedFishBite();

    leaveTrip();
    expect(soundPlayer.playingEffects).not.toContain(REELING_SOUND);
    expect(GameData.inst.CFishCoin).toBe(0);

    startTrip();
    expect(boat().m_hookState.selectedPage).toBe('free');
    expect(secondsLeft()).toBeGreaterThan(TRIP_SECONDS - 1);
  });

  test('a key that is held between two trips steers the boat until it is released', () => {
    // The key goes down during the first trip and no new key press follows, so the second trip has
    // to take over a key that is already held.
    input.keyDown(A_KEY);
    leaveTrip();
    startTrip();

    const { x: startX } = boat();
    runFor(500);
    const normalDistance = 100;
    expect(boat().x).toBeCloseTo(startX - normalDistance, -1);

    input.keyUp(A_KEY);
    const { x: stopX } = boat();
    runFor(500);
    expect(boat().x).toBe(stopX);
  });

  // ---- Tools

  // A tool that would stop the countdown slows it down to 0.2 instead, unless it is already slower.
  test.each<[rate: number, tools: string, slowdowns: readonly number[]]>([
    [0.75, '25 %', [0.25]],
    [0.2, '50 % twice', [0.5, 0.5]],
    [0.2, '50 % and 80 %', [0.5, 0.8]],
    [0.2, '20 % five times', [0.2, 0.2, 0.2, 0.2, 0.2]],
    [0.1, '90 % and 10 %', [0.9, 0.1]],
  ])(
    'the countdown runs at %f times its normal speed after tools slow it down by %s',
    (rate, _, slowdowns) => {
      // The percentages add up. Twice 0.5 would leave 0, and so would five times 0.2, so both end
      // at 0.2. After 0.9 the rate is 0.1; another 0.1 would stop the clock, so the rate stays at
      // 0.1 and isn't raised to 0.2.
      for (const Value of slowdowns) activateTool(ToolType.SlowClock, { Value });
      const secondsBefore = secondsLeft();

      runFor(10_000);

      // For example, at a rate of 0.75 the label must drop by 7.5 in ten seconds, with a tolerance
      // of 0.05.
      expect(secondsBefore - secondsLeft()).toBeCloseTo(10 * rate, 1);
    },
  );

  test('lights make the dark water begin further down', () => {
    const { m_mask: darkWater } = gameView().m_game;
    const { y: normalY, height } = darkWater;

    activateTool(ToolType.Light, { Value: 0.25 });
    activateTool(ToolType.Light, { Value: 0.25 });
    // The dark water moves to its new position over time.
    runFor(800);

    // The two lights add up to 0.5, so the edge sinks by half the height of the dark water; y
    // grows downwards.
    expect(darkWater.y).toBe(normalY + 0.5 * height);
  });

  test('bait slows down the fish', () => {
    // Adds up the distances of all fish without regard to direction, as they swim both ways. Fish
    // are paired by index, so none may be added or removed during that second.
    const distanceSwumInOneSecond = () => {
      const startXs = fishInLake().map(({ x }) => x);
      runFor(1000);
      return fishInLake().reduce((distance, { x }, i) => distance + Math.abs(x - startXs[i]!), 0);
    };
    const normalDistance = distanceSwumInOneSecond();

    activateTool(ToolType.SlowFish, { Value: 4 });
    // Each fish first finishes its current movement.
    runFor(5000);

    expect(distanceSwumInOneSecond()).toBeLessThan(normalDistance / 2);
  });

  test('an oar makes the boat faster', () => {
    const distanceSailed = () => {
      const { x: startX } = boat();
      holdKeys(500, D_KEY);
      return boat().x - startX;
    };
    const normalDistance = distanceSailed();
    expect(normalDistance).toBeCloseTo(100, -1);

    // For the boat, the value is a factor: 2 turns 100 px into 200. For the line, the value is an
    // increase, so there 1 means twice the speed.
    activateTool(ToolType.FastBoat, { Value: 2 });

    expect(distanceSailed()).toBeCloseTo(200, -1);
  });

  /** Measures how many pixels the line gets longer in a second, and waits until the line is up again. */
  function measureLineSpeed(): number {
    removeAllFish();
    holdKeys(1000, S_KEY);
    // For example, a line that is 220 px long after one second has grown by 200, because it
    // started at 20.
    const speed = boat().m_line.height - RAISED_LINE_LENGTH_PX;
    // The next measurement is only right if it starts with a raised line again.
    runFor(3000);
    return speed;
  }

  test('a faster line and a light last only until the end of the trip', () => {
    const NORMAL_LINE_SPEED_PX_PER_SECOND = 200;
    // Reads the view anew each time, since the second half of the test looks at another trip.
    const darkWaterY = () => gameView().m_game.m_mask.y;
    const normalDarkWaterY = darkWaterY();

    activateTool(ToolType.Light, { Value: 0.5 });
    // The line gets 100 % faster.
    activateTool(ToolType.FastLine, { Value: 1 });
    expect(measureLineSpeed()).toBeCloseTo(2 * NORMAL_LINE_SPEED_PX_PER_SECOND, -1);
    expect(darkWaterY()).toBeGreaterThan(normalDarkWaterY);

    // Ends the trip by event, without the pause window, and the tools must be gone all the same.
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(300);
    startTrip();
    expect(measureLineSpeed()).toBeCloseTo(NORMAL_LINE_SPEED_PX_PER_SECOND, -1);
    expect(darkWaterY()).toBe(normalDarkWaterY);
  });

  test('the smart hook catches fish, but no junk', () => {
    const junkId = freeLake.FishIds.find((id) => isJunk(fishRowOf(id)))!;
    const [junk] = visibleFishOfKind(junkId);
    const [carp] = visibleFishOfKind(CARP_ID);
    // This tool is described by a level instead of a value.
    activateTool(ToolType.SmartHook, { level: 1 });

    letFishBite(junk!);
    expect(boat().m_hookState.selectedPage).toBe('free');

    letFishBite(carp!);
    expect(boat().m_hookState.selectedPage).toBe('taken');
  });

  test('catching a gourd pauses the game until the player takes a tool', () => {
    const secondsBefore = secondsLeft();

    catchGourd();
    runFor(5000);
    // Five seconds pass, but less than half a second may be counted, which leaves room for the
    // moment in which the window opens.
    expect(secondsLeft()).toBeGreaterThan(secondsBefore - 0.5);

    const takeSelectedTool = 'RewardWnd/okBtn';
    // No tool has been clicked, so one must be selected from the start.
    click(takeSelectedTool);
    runFor(2000);
    expect(secondsLeft()).toBeLessThan(secondsBefore - 0.5);
  });

  const offeredTools = () => {
    const { m_tool0, m_tool1, m_tool2 } = windows.getOpenWindow(RewardWnd)!.view;
    return [m_tool0, m_tool1, m_tool2].map(({ text }) => text);
  };

  test('the player can choose one of three different tools from a gourd', () => {
    const onGetTools = vi.fn();
    // Must be registered before the tool is taken, or the event would be missed.
    EventBus.On(EventNames.MVC_GET_TOOlS, null, onGetTools);
    catchGourd();
    const toolNames = offeredTools();
    // A set drops duplicates, so a size of 3 means that all names differ.
    expect(new Set(toolNames).size).toBe(3);

    click('RewardWnd/tool2');
    click('RewardWnd/okBtn');

    // The listener gets one list with a single tool, the third one, whose index is 2.
    expect(onGetTools).toHaveBeenLastCalledWith([expect.objectContaining({ Name: toolNames[2] })]);
  });

  test('a video replaces all offered tools by others', () => {
    endVideosAtOnce();
    catchGourd();

    // Several times, because the tools are random.
    for (let video = 0; video < 8; video++) {
      const previousOffer = offeredTools();
      click('RewardWnd/refreshBtn');
      // Not a single name of the previous offer may come back, not even in another place.
      expect(offeredTools().filter((name) => previousOffer.includes(name))).toEqual([]);
    }
  });

  test('the player can watch a video to get all three offered tools', () => {
    endVideosAtOnce();
    catchGourd();

    click('RewardWnd/videoBtn');

    // All three arrive although the player has selected none and hasn't pressed the button that
    // takes one.
    expect(gameView().m_gameUI.m_tools.count).toBe(3);
  });

  // ---- More time

  test('whenever ten seconds are left, the game offers 30 more for a video', () => {
    const [LOW_SECONDS, EXTRA_SECONDS] = [10, 30];
    // Stops 100 ms after the moment when ten seconds are left.
    runFor((TRIP_SECONDS - LOW_SECONDS) * 1000 + 100);
    expect(windows.getOpenWindow(ChineseFishingAddTimeWnd)).toBeDefined();

    endVideosAtOnce(VideoOutcome.ClosedEarly);
    click('ChineseFishingAddTimeWnd/videoBtn');
    runFor(5000);
    // The open window pauses the countdown, so the five seconds above cost nothing, and a video
    // that was closed early adds nothing.
    expect(secondsLeft(), 'time after a cancelled video').toBeCloseTo(LOW_SECONDS, 0);

    endVideosAtOnce();
    click('ChineseFishingAddTimeWnd/videoBtn');
    runFor(300);
    // 10 + 30 = 40, less up to a second for the time that has run since.
    expect(secondsLeft(), 'time after a whole video').toBeGreaterThan(LOW_SECONDS + EXTRA_SECONDS - 1);

    // Brings the countdown back to ten seconds, where the offer must appear a second time.
    runFor(EXTRA_SECONDS * 1000);
    expect(windows.getOpenWindow(ChineseFishingAddTimeWnd)).toBeDefined();
  });

  test('the game stays paused until the player has closed both open windows', () => {
    catchGourd();
    windows.openWindow(ChineseFishingAddTimeWnd);
    runFor(300);

    click('ChineseFishingAddTimeWnd/closeBtn');
    // The gourd's window is still open, so closing the other one must not resume the game.
    expect(gameClock.paused).toBe(true);

    click('RewardWnd/okBtn');
    runFor(300);
    expect(gameClock.paused).toBe(false);
  });
});
