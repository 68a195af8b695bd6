import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { driver, input, Point, runFor, soundPlayer, storage, wallClock } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, liftFinger, press } from '#tests/harness/fingers';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { Component, ProgressBar } from '#toolkit';
import content from '../../../src/games/divaZave/content/divaZave.ts';
import { DivaZaveFishList } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveMapFishLists } from '../../../src/games/divaZave/data/DivaZaveMapFishLists.ts';
import { AddBaitWnd } from '../../../src/games/divaZave/knife/AddBaitWnd.ts';
import { CleanFishWnd } from '../../../src/games/divaZave/knife/CleanFishWnd.ts';
import { DivaZaveCatchListWindow } from '../../../src/games/divaZave/sea/DivaZaveCatchListWindow.ts';
import { DivaZaveFishScript } from '../../../src/games/divaZave/sea/DivaZaveFishScript.ts';
import { DivaZaveGameWnd } from '../../../src/games/divaZave/sea/DivaZaveGameWnd.ts';
import { DivaZaveLevelListWindow } from '../../../src/games/divaZave/sea/DivaZaveLevelListWindow.ts';
import { Rocks } from '../../../src/games/divaZave/sea/Rocks.ts';
import { recoverBait } from '../../../src/games/divaZave/sea/recoverBait.ts';
import '../../../src/games/divaZave/launch.ts';
import rirUzavContent from '../../../src/games/rirUzav/content/rirUzav.ts';
import '../../../src/games/rirUzav/launch.ts';
import vaviVivoContent from '../../../src/games/vaviVivo/content/vaviVivo.ts';
import '../../../src/games/vaviVivo/launch.ts';
import '#shell/launch/openGameList';
import { WayArrow } from '../../../src/games/divaZave/ui/GameDivaZave.gen.ts';

const [KEY_LEFT, KEY_RIGHT, KEY_ACT] = [65, 68, 74];
const MINUTE_MS = 60_000;
const TREASURE = 46;
/** Distance from the hook's upper end to its tip plus one step. */
const HOOK_LENGTH_PX = 54;

const { Instance: windows } = WindowMgr;
const save = () => GameData.inst;
const game = () => windows.getOpenWindow(DivaZaveGameWnd)!.view;
const scene = () => game().m_game;
const ui = () => game().m_gameUI;

beforeEach(() => startGame('DivaZave', content));

function walk(key: number, ms: number): void {
  input.keyDown(key);
  runFor(ms);
  input.keyUp(key);
  runFor(50);
}

function dive(...boosts: readonly number[]): void {
  walk(KEY_LEFT, 1500);
  click('DivaZaveGameWnd/gameUI/dyBtn');
  runFor(300);
  const { m_list } = windows.getOpenWindow(DivaZaveLevelListWindow)!.view;
  for (const boost of boosts) m_list.rowAt(boost)?.getChild('videoBtn')?.onClick?.(null!);
  if (windows.getOpenWindow(DivaZaveLevelListWindow)) click('DivaZaveLevelListWindow/btnClose');
  runFor(200);
}

/** Removes everything from the sea except one fish, and returns it. */
function leaveOneFish(): DisplayObject {
  const { children } = scene().m_fishComp;
  const kind = DivaZaveMapFishLists[0]![0];
  const fish = children.find((each) => each.getScript(DivaZaveFishScript)?.record.Level === kind)!;
  for (const other of [...children]) if (other !== fish) other.dispose();
  return fish;
}

/** Removes all fish, so that none can touch the hook. */
function removeAllFish(): void {
  scene().m_fishComp.disposeChildren();
}

/** Waits until the hook is back on board. */
function waitForHook(): void {
  for (let s = 0; s < 60 && ui().m_fishing.selectedIndex === 1; s++) runFor(1000);
  expect([ui().m_fishing.selectedIndex, scene().m_hook.visible]).toEqual([0, false]);
}

describe('the deck', () => {
  test("the action button changes with the player's position on the boat", () => {
    const player = scene().m_player;
    const walkAndRead = (key: number, ms: number) => {
      walk(key, ms);
      return [player.x, ui().m_post.selectedPage];
    };
    expect(walkAndRead(KEY_LEFT, 2000)).toEqual([expect.closeTo(1300, -1), 'dive']);
    expect(walkAndRead(KEY_RIGHT, 700)[1]).toBe('cut');
    expect(walkAndRead(KEY_RIGHT, 3000)).toEqual([expect.closeTo(1635, -1), 'feed']);
  });

  test('the action key does nothing while a window is open', () => {
    walk(KEY_LEFT, 1500);
    click('DivaZaveGameWnd/gameUI/mapBtn');
    const { x } = scene().m_player;
    walk(KEY_ACT, 50);
    walk(KEY_RIGHT, 500);
    expect(windows.getOpenWindow(DivaZaveLevelListWindow)).toBeUndefined();
    expect(scene().m_player.x).toBe(x);
    click('DivaZaveMapWindow/backBtn');
    runFor(300);
    walk(KEY_ACT, 50);
    expect(windows.getOpenWindow(DivaZaveLevelListWindow)).toBeDefined();
    runFor(300);
    walk(KEY_ACT, 300);
    expect(scene().m_hook.visible).toBe(true);
  });

  const [onDeck, noWindows] = [['DivaZaveGameWnd'], []];
  test.each([
    ['toolsBtn', onDeck, ['ToolsWnd/btnClose']],
    ['tjBtn', onDeck, ['CollectionWnd/btnClose']],
    ['mapBtn', onDeck, ['DivaZaveMapWindow/backBtn']],
    ['baitBtn', onDeck, ['AddBaitWnd/closeBtn']],
    ['ccBtn', onDeck, ['DivaZaveWnd/closeBtn']],
    ['pauseBtn', onDeck, ['DivaZavePauseWindow/closeBtn']],
    ['fishBtn', onDeck, ['FishLevelWnd/backBtn']],
    ['rirUzavBtn', noWindows, ['RirUzavGameWnd/gameUI/pauseBtn', 'RirUzavPauseWindow/homeBtn']],
    ['gamesBtn', noWindows, ['GameListWnd/closeBtn']],
  ])('after closing the window that %s opened, the open windows are %j', (button, expectedWindows, steps) => {
    startGame('DivaZave', content, rirUzavContent, vaviVivoContent);
    save().addFishList(0, 57);
    for (const step of [`DivaZaveGameWnd/gameUI/${button}`, ...steps]) click(step);
    runFor(500);
    expect(driver.windows()).toEqual(expectedWindows);
  });

  test('the player walks only while an arrow button is held', () => {
    const startX = scene().m_player.x;
    press('DivaZaveGameWnd/gameUI/leftBtn');
    runFor(200);
    liftFinger();
    const endX = scene().m_player.x;
    runFor(200);
    expect([endX < startX, scene().m_player.x]).toEqual([true, endX]);
  });
});

describe('diving', () => {
  test('a dive ends when the fishing line has run out', () => {
    dive();
    removeAllFish();
    expect([save().getBaitNum(0), ui().m_btnType.selectedPage]).toEqual([9, 'depths']);
    runFor(6000);
    const { y } = scene().m_hook;
    // A piece of 5 m for every second step of 5 px.
    expect(Number.parseInt(ui().m_diveInfo.m_lineNum.text, 10)).toBeCloseTo((y - 564) / 2, -2);
    // A button that was held during the dive doesn't move the player.
    input.keyDown(KEY_RIGHT);
    waitForHook();
    expect(ui().m_diveInfo.m_lineNum.text).toBe('2000/2000米');
    expect([ui().m_btnType.selectedPage, ui().m_post.selectedPage]).toEqual(['deck', 'dive']);
    input.keyUp(KEY_RIGHT);
    expect(windows.getOpenWindow(DivaZaveCatchListWindow)).toBeUndefined();
  });

  test('the player can walk on the boat while the hook returns', () => {
    dive();
    removeAllFish();
    const { x } = scene().m_player;
    runFor(13_500);
    walk(KEY_RIGHT, 500);
    expect([scene().m_player.x > x, scene().m_hook.visible]).toEqual([true, true]);
  });

  test.each([0, 1, -2])(
    'the hint points to the side of the nearest fish after %i full turns of the hook',
    (turns) => {
      dive();
      const fish = leaveOneFish();
      scene().m_hook.angle = 360 * turns;
      const handSideWithFishAt = (offsetX: number) => {
        fish.moveTo(scene().m_hook.x + offsetX, scene().m_hook.y + 400);
        runFor(50);
        return Math.sign(ui().m_hand.x - ui().width / 2);
      };
      expect([handSideWithFishAt(-300), handSideWithFishAt(300)]).toEqual([-1, 1]);
    },
  );

  test('the hints steer the hook to the first fish', () => {
    dive();
    const fish = leaveOneFish();
    const { m_hook } = scene();
    const fishPosition = new Point(m_hook.x - 500, m_hook.y + 900);
    let smallestDistance = Number.POSITIVE_INFINITY;
    for (let i = 0; i < 60; i++) {
      fish.position.copyFrom(fishPosition);
      if (ui().m_hand.visible) walk(ui().m_hand.x < ui().width / 2 ? KEY_LEFT : KEY_RIGHT, 50);
      else runFor(50);
      smallestDistance = Math.min(
        smallestDistance,
        Math.hypot(fishPosition.x - m_hook.x, fishPosition.y - m_hook.y),
      );
    }
    expect(smallestDistance).toBeLessThan(HOOK_LENGTH_PX * 2);
  });

  test('the hints help the player free a hook that is stuck on the sea floor', () => {
    dive();
    removeAllFish();
    scene().m_hook.moveTo(1000, 9000);
    runFor(1500);
    expect(Tips.tipsList.at(-1)?.text).toContain('海底');
    const { x } = scene().m_hook;
    // Several tries, because a free direction may be blocked after one step.
    for (let i = 0; i < 15 && ui().m_hand.visible; i++) {
      walk(ui().m_hand.x < ui().width / 2 ? KEY_LEFT : KEY_RIGHT, 150);
      runFor(1200);
    }
    expect(Math.abs(scene().m_hook.x - x)).toBeGreaterThan(100);
  });

  test('the hook catches a fish when the fish has no hit points left', () => {
    dive();
    const icefish = leaveOneFish();
    const hitFish = () => {
      const { x, y } = scene().m_hook;
      icefish.moveTo(x, y + HOOK_LENGTH_PX);
      runFor(50);
      icefish.y -= 1000;
      runFor(50);
      return [save().getFishListNum(0), ui().m_diveInfo.m_nowNum.text];
    };
    // Each hit takes 10 of 20 hit points.
    expect([hitFish(), hitFish(), hitFish(), hitFish()]).toEqual([
      [0, '0'],
      [1, '1'],
      [1, '1'],
      [2, '2'],
    ]);
    save().setHookLevel(0);
    expect(hitFish()).toEqual([3, '3']);
    expect(save().hasFishCollection(0, DivaZaveMapFishLists[0]![0]!)).toBe(true);
  });

  test('the player gets ten times as many coins for treasures after a video', () => {
    for (let round = 1; round <= 2; round++) {
      const coinsBefore = save().getCoinDivaZave(0);
      const paid = () => save().getCoinDivaZave(0) - coinsBefore;
      dive();
      removeAllFish();
      for (const id of [TREASURE, 57, TREASURE]) EventBus.Send(EventNames.MVC_FISH_CATCH, [id]);
      expect([save().getFishListNum(0), paid()]).toEqual([1, 0]);
      for (let i = 0; i < 9; i++) EventBus.Send(EventNames.MVC_FISH_CATCH, [58]);
      waitForHook();
      const { view, uiOpenData } = windows.getOpenWindow(DivaZaveCatchListWindow)!;
      expect(uiOpenData?.fish).toEqual([
        [TREASURE, 2],
        [57, 1],
        [58, 9],
      ]);
      const treasureValue = DivaZaveFishList[TREASURE]!.value * 2;
      view.m_list.count = 3;
      expect(paid()).toBe(treasureValue);
      click('DivaZaveCatchListWindow/videoBtn');
      expect(paid()).toBe(treasureValue * 10);
      while (save().getFishListNum(0)) save().delFirstFish(0);
    }
  });

  test('an arrow points to a missing fish when the collection is almost complete', () => {
    const fishIds = DivaZaveMapFishLists[0]!;
    dive();
    const isArrowVisibleAfter = (caught: number) => {
      for (const id of fishIds.slice(0, caught)) save().addFishCollection(0, id);
      runFor(50);
      return scene().childrenOf(WayArrow)[0]?.visible;
    };
    expect([isArrowVisibleAfter(18), isArrowVisibleAfter(19), isArrowVisibleAfter(fishIds.length)]).toEqual([
      false,
      true,
      false,
    ]);
  });

  test('boosts from videos take effect in the next dive', () => {
    save().setRodLevel(0);
    dive(0, 1, 2);
    expect(windows.getOpenWindow(DivaZaveLevelListWindow)).toBeUndefined();
    expect(ui().m_diveInfo.m_lineNum.text).toMatch(/\/3500米$/);
    const fish = leaveOneFish();
    const nearHook = () => new Point(scene().m_hook.x + 100, scene().m_hook.y + 60);
    vi.spyOn(Rocks.prototype, 'randomFreePosition').mockImplementation(nearHook);
    const caught = vi.fn();
    EventBus.On(EventNames.MVC_FISH_CATCH, caught, caught);
    for (let i = 0; i < 20; i++) {
      fish.position.copyFrom(nearHook());
      runFor(100);
    }
    EventBus.offAllCaller(caught);
    vi.restoreAllMocks();
    // The fish reappears within the ball's range and is caught again.
    expect(caught.mock.calls.length).toBeGreaterThan(1);
  });

  test('the player cannot start a dive without bait or with a full fish storage', () => {
    save().setBaitNum(0, 0);
    walk(KEY_LEFT, 1500);
    click('DivaZaveGameWnd/gameUI/dyBtn');
    expect(windows.getOpenWindow(AddBaitWnd)).toBeDefined();
    click('AddBaitWnd/closeBtn');
    save().setBaitNum(0, -1);
    for (let i = 0; i < 10; i++) save().addFishList(0, 57);
    click('DivaZaveGameWnd/gameUI/dyBtn');
    expect(windows.getOpenWindow(DivaZaveLevelListWindow)).toBeUndefined();
    click('DivaZaveGameWnd/gameUI/bagBtn');
    click('DivaZaveGameWnd/gameUI/dyBtn');
    click('DivaZaveLevelListWindow/btnClose');
    runFor(200);
    expect(save().getBaitNum(0)).toBe(-2);
  });
});

describe('animals and monsters at the boat', () => {
  const visitorViews = () => scene().m_hungerComp.childrenOf(Component);
  const hunger = () => visitorViews()[0]!.childAt(2, ProgressBar).value;

  test('an animal pays the player and leaves when it has eaten enough', () => {
    for (const amount of [200, 60]) save().addFishMeatList(0, amount);
    walk(KEY_RIGHT, 2500);
    click('DivaZaveGameWnd/gameUI/feedBtn');
    runFor(2000);
    expect([hunger(), save().getCoinDivaZave(0)]).toEqual([50, 0]);
    const [animal] = visitorViews();
    click('DivaZaveGameWnd/gameUI/feedBtn');
    runFor(5000);
    expect([save().getCoinDivaZave(0), save().getFishMeatNum(0)]).toEqual([200, 0]);
    expect([animal?.disposed, visitorViews().length]).toEqual([true, 1]);
  });

  test('the player keeps feeding an animal while holding the feed button', () => {
    for (let i = 0; i < 3; i++) save().addFishMeatList(0, 10);
    walk(KEY_RIGHT, 2500);
    press('DivaZaveGameWnd/gameUI/feedBtn');
    runFor(6000);
    liftFinger();
    expect([hunger(), save().getFishMeatNum(0)]).toEqual([220, 0]);
  });

  test('an animal is still partly fed when the player reopens the game', () => {
    save().addFishMeatList(0, 200);
    walk(KEY_RIGHT, 2500);
    click('DivaZaveGameWnd/gameUI/feedBtn');
    runFor(2000);
    EventBus.Send(EventNames.MVC_KILLLFISH_CHANGE_MAP, [1]);
    runFor(500);
    expect(hunger()).toBe(250);
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(3000);
    launch('DivaZave');
    runFor(3000);
    expect(hunger()).toBe(50);
  });

  test('an animal still gets the thrown meat if the player closes the game before the meat lands', () => {
    save().addFishMeatList(0, 900);
    walk(KEY_RIGHT, 2500);
    click('DivaZaveGameWnd/gameUI/feedBtn');
    const asStored = storage.read('divaZave.meal0')!;
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(3000);
    storage.write('divaZave.meal0', asStored);
    save().addCoinDivaZave(0, -save().getCoinDivaZave(0));
    launch('DivaZave');
    runFor(8000);
    expect([save().getCoinDivaZave(0), visitorViews().length]).toEqual([200, 1]);
  });

  test('the player gets coins for cleaning a monster', () => {
    vi.spyOn(Math, 'random').mockReturnValue(0.2);
    save().addFishMeatList(0, 900);
    walk(KEY_RIGHT, 2500);
    click('DivaZaveGameWnd/gameUI/feedBtn');
    runFor(6000);
    click('DivaZaveGameWnd/gameUI/cleanBtn');
    expect(windows.getOpenWindow(CleanFishWnd)?.uiOpenData).toEqual({ clearIndex: 1, mapId: 0 });
    const before = save().getCoinDivaZave(0);
    EventBus.Send(EventNames.MVC_FISH_CLEAR_FISH, [70]);
    expect(save().getCoinDivaZave(0)).toBe(before + 70);
    vi.restoreAllMocks();
  });
});

test('a menu button shows a badge when the player can get something new there', () => {
  const kinds = DivaZaveMapFishLists[0]!;
  const visibleBadges = () => {
    const { m_toolsBtn, m_tjBtn, m_mapBtn } = ui();
    return [m_toolsBtn, m_tjBtn, m_mapBtn].map(({ m_news }) => m_news.visible);
  };
  const badgesAfter = (coins: number, caught: number) => {
    for (const id of kinds.slice(0, caught)) save().addFishCollection(0, id);
    save().addCoinDivaZave(0, coins);
    return visibleBadges();
  };
  expect([badgesAfter(59, 4), badgesAfter(1, 5), badgesAfter(-60, kinds.length)]).toEqual([
    [false, false, false],
    [true, true, false],
    [false, true, true],
  ]);
});

test('the player can retry a failed video to unlock a new sea', () => {
  const video = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');
  video.mockImplementationOnce((_caller, done) => done?.({ code: 1 }));
  click('DivaZaveGameWnd/gameUI/mapBtn');
  click('DivaZaveMapWindow/word/startBtn2');
  expect(save().hasUnlockMap(2)).toBe(false);
  click('DivaZaveMapWindow/word/startBtn2');
  expect([save().hasUnlockMap(2), video.mock.calls.length]).toEqual([true, 2]);
  click('DivaZaveMapWindow/startBtn');
  expect(scene().m_c1.selectedIndex).toBe(2);
  vi.restoreAllMocks();
});

describe('interruptions', () => {
  const waysToLeave = {
    'going home'() {
      click('DivaZaveGameWnd/gameUI/pauseBtn');
      click('DivaZavePauseWindow/homeBtn');
      runFor(3000);
      expect(soundPlayer.playing.filter((url) => url.includes('DivaZave/'))).toEqual([]);
      launch('DivaZave');
      runFor(3000);
    },
    'changing the sea': () => EventBus.Send(EventNames.MVC_KILLLFISH_CHANGE_MAP, [1]),
  };

  test.each(Object.entries(waysToLeave))('%s during a dive ends the dive', (_, leave) => {
    dive();
    runFor(2000);
    leave();
    runFor(500);
    expect([ui().m_fishing.selectedIndex, scene().m_hook.visible]).toEqual([0, false]);
    expect(scene().m_lineComp.children).toEqual([]);
    dive();
    removeAllFish();
    runFor(1000);
    expect([ui().m_diveInfo.m_nowNum.text, scene().m_hook.visible]).toEqual(['0', true]);
    waitForHook();
  });

  test.each(Object.entries(waysToLeave))(
    'the player still gets coins for treasures on the hook after %s',
    (_, leave) => {
      save().addFishMeatList(0, 900);
      walk(KEY_RIGHT, 2500);
      click('DivaZaveGameWnd/gameUI/feedBtn');
      runFor(100);
      EventBus.Send(EventNames.MVC_KILLLFISH_CHANGE_MAP, [2]);
      expect(save().getCoinDivaZave(0)).toBe(200);
      walk(KEY_LEFT, 1000);
      dive();
      removeAllFish();
      EventBus.Send(EventNames.MVC_FISH_CATCH, [TREASURE]);
      leave();
      expect(save().getCoinDivaZave(2)).toBe(DivaZaveFishList[TREASURE]!.value);
    },
  );

  test.each([
    ['on the hook', () => {}],
    ['in the open catch list', waitForHook],
  ])('the player is paid exactly once for treasures %s when the page is reloaded', (_, continueGame) => {
    dive();
    removeAllFish();
    EventBus.Send(EventNames.MVC_FISH_CATCH, [TREASURE]);
    continueGame();
    for (let visit = 0; visit < 2; visit++) {
      reloadGame();
      expect(save().getCoinDivaZave(0)).toBe(DivaZaveFishList[TREASURE]!.value);
    }
  });

  test.each(Object.entries(waysToLeave))(
    'the player can feed an animal again after %s during a meal',
    (_, leave) => {
      for (const map of [0, 1]) for (const amount of [10, 10]) save().addFishMeatList(map, amount);
      walk(KEY_RIGHT, 2500);
      click('DivaZaveGameWnd/gameUI/feedBtn');
      runFor(100);
      leave();
      runFor(4000);
      expect(scene().m_hungerComp.children.length).toBe(1);
      walk(KEY_RIGHT, 2500);
      const meat = () => save().getFishMeatNum(0) + save().getFishMeatNum(1);
      const meatBefore = meat();
      click('DivaZaveGameWnd/gameUI/feedBtn');
      expect(meat()).toBe(meatBefore - 1);
    },
  );
});

test.each([
  { startBait: 0, checkMinutes: [25], expected: 2 },
  { startBait: 9, checkMinutes: [30], expected: 10 },
  { startBait: 12, checkMinutes: [30], expected: 12 },
  // Unlimited bait.
  { startBait: -1, checkMinutes: [30], expected: -1 },
  // Frequent checks don't delay the bait.
  { startBait: 3, checkMinutes: [4, 4, 4, 4, 4, 4], expected: 5 },
  // The clock was set back, or forward and back.
  { startBait: 3, checkMinutes: [-5000, 10], expected: 4 },
  { startBait: 3, checkMinutes: [5000, -5000, 10], expected: 10 },
])(
  'a player with $startBait bait has $expected after checks at intervals of $checkMinutes minutes',
  ({ startBait, checkMinutes, expected }) => {
    save().setBaitNum(0, startBait);
    save().RecoverBaitTime = wallClock.now();
    for (const minutes of checkMinutes) {
      wallClock.advance(minutes * MINUTE_MS);
      recoverBait(0);
    }
    expect(save().getBaitNum(0)).toBe(expected);
  },
);
