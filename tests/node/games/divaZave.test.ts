/*
 * Plays the fishing game on deck and under water, and compares what the player sees with what is
 * saved. Before each test the game is started anew, and an action needs enough simulated time
 * before its effect can be read. The helpers build on each other: the player walks to the bow, a
 * dive starts there, and then fish are removed, moved to the hook or reported as caught by an
 * event. Coins, bait, meat, stored fish and the collection are saved per sea, so the save helpers
 * name the sea they mean.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { driver, input, Point, runFor, soundPlayer, wallClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, liftFinger, press } from '#tests/harness/fingers';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { Component, ProgressBar } from '#toolkit';
import content from '../../../src/games/divaZave/content/divaZave.ts';
import { METRES_PER_LINE_PIECE } from '../../../src/games/divaZave/data/constants.ts';
import { DivaZaveAnimals } from '../../../src/games/divaZave/data/DivaZaveAnimals.ts';
import { DivaZaveBoxCoins } from '../../../src/games/divaZave/data/DivaZaveBoxCoins.ts';
import { DivaZaveFishList } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveHookLevels } from '../../../src/games/divaZave/data/DivaZaveHookLevels.ts';
import { DivaZaveKnifeLevels } from '../../../src/games/divaZave/data/DivaZaveKnifeLevels.ts';
import { DivaZaveMapFishLists } from '../../../src/games/divaZave/data/DivaZaveMapFishLists.ts';
import { DivaZaveRodLevels } from '../../../src/games/divaZave/data/DivaZaveRodLevels.ts';
import { AddBaitWnd } from '../../../src/games/divaZave/knife/AddBaitWnd.ts';
import { CleanFishWnd } from '../../../src/games/divaZave/knife/CleanFishWnd.ts';
import { DivaZaveCleanResultWindow } from '../../../src/games/divaZave/knife/DivaZaveCleanResultWindow.ts';
import { DivaZaveCatchListWindow } from '../../../src/games/divaZave/sea/DivaZaveCatchListWindow.ts';
import { DivaZaveFishScript } from '../../../src/games/divaZave/sea/DivaZaveFishScript.ts';
import { DivaZaveGameWnd } from '../../../src/games/divaZave/sea/DivaZaveGameWnd.ts';
import { DivaZaveLevelListWindow } from '../../../src/games/divaZave/sea/DivaZaveLevelListWindow.ts';
import { recoverBait } from '../../../src/games/divaZave/sea/recoverBait.ts';
import '../../../src/games/divaZave/launch.ts';
import rirUzavContent from '../../../src/games/rirUzav/content/rirUzav.ts';
import '../../../src/games/rirUzav/launch.ts';
import vaviVivoContent from '../../../src/games/vaviVivo/content/vaviVivo.ts';
import '../../../src/games/vaviVivo/launch.ts';
import '#shell/launch/openGameList';
import { WayArrow } from '../../../src/games/divaZave/ui/GameDivaZave.gen.ts';
import { failNextVideo } from './divaZaveHero.ts';

const [KEY_LEFT, KEY_RIGHT, KEY_ACT] = [65, 68, 74];
const MINUTE_MS = 60_000;
/** The game starts in the first sea. */
const [FIRST_SEA, SECOND_SEA, THIRD_SEA] = [0, 1, 2];
/**
 * Ids in the fish list. A treasure is paid in coins when the hook is back, while the two fish go
 * into the storage as soon as they are caught.
 */
const [ICEFISH, SILVERFISH, TREASURE] = [57, 58, 46];
const treasureCoins = DivaZaveFishList[TREASURE]!.value;
const kindsInFirstSea = DivaZaveMapFishLists[FIRST_SEA]!;
/** The animal that comes to the boat first in every sea. */
const firstAnimal = DivaZaveAnimals[1]!;
const UNLIMITED_BAIT = -1;
/** X positions of both ends of the deck. */
const [BOW_X, STERN_X] = [1300, 1635];
/** Distance from the hook's upper end to its tip plus one step. */
const HOOK_LENGTH_PX = 54;

/** What the player can get for a video before a dive, by its row in the list. */
const [BETTER_ROD, BETTER_HOOK, LIGHTNING_BALL] = [0, 1, 2];

const { Instance: windows } = WindowMgr;
const save = () => GameData.inst;
/**
 * Reads the coins of the first sea, even while the player is in another one.
 */
const coins = () => save().getCoinDivaZave(FIRST_SEA);
/**
 * The window doesn't exist yet when this module is evaluated, and some tests leave or reload the
 * game halfway. So the view is looked up on every call instead of being kept in a constant.
 */
const game = () => windows.getOpenWindow(DivaZaveGameWnd)!.view;
const scene = () => game().m_game;
const ui = () => game().m_gameUI;

// Two buttons on deck open other games.
beforeEach(() => startGame('DivaZave', content, rirUzavContent, vaviVivoContent));
// A replaced Math.random would otherwise still decide which visitor comes in later tests.
afterEach(() => {
  vi.restoreAllMocks();
});

/** Holds a key, then waits until the player stands still. */
function holdKey(key: number, ms: number): void {
  input.keyDown(key);
  runFor(ms);
  input.keyUp(key);
  runFor(50);
}

/**
 * The player stops at the end of the deck, so holding the key for too long does no harm. Too short
 * a time would leave the player at a place with another action button.
 */
const walkToBow = () => holdKey(KEY_LEFT, 1500);
const walkToStern = () => holdKey(KEY_RIGHT, 2500);
const pressActionKey = () => holdKey(KEY_ACT, 50);
const isListOfBoostsOpen = () => windows.getOpenWindow(DivaZaveLevelListWindow) !== undefined;
/**
 * Goes around the map window, so tests can also enter a sea that the player hasn't unlocked, such
 * as the third one.
 */
const changeSea = (sea: number) => EventBus.Send(EventNames.MVC_KILLLFISH_CHANGE_MAP, [sea]);

/** Starts a dive with boosts for videos. */
function dive(...boosts: readonly number[]): void {
  walkToBow();
  click('DivaZaveGameWnd/gameUI/dyBtn');
  runFor(300);
  const { m_list } = windows.getOpenWindow(DivaZaveLevelListWindow)!.view;
  // The handler gets null instead of an event, so it must not read its argument. A missing row or
  // button is skipped silently, and the dive then lacks this boost.
  for (const boost of boosts) m_list.rowAt(boost)?.getChild('videoBtn')?.onClick?.(null!);
  // After videos for all three boosts nothing is left to offer, and there is no window to close.
  // In the other cases, closing the window is what starts the dive.
  const remainingOffers = m_list.count - boosts.length;
  if (remainingOffers > 0) click('DivaZaveLevelListWindow/btnClose');
  runFor(200);
}

/** Starts a dive in a sea without fish, so that none can touch the hook. */
function diveWithoutFish(): void {
  dive();
  scene().m_fishComp.disposeChildren();
}

/** Starts a dive in a sea with only one fish, and returns the fish. */
function diveWithOneFish(...boosts: readonly number[]): DisplayObject {
  dive(...boosts);
  const { children } = scene().m_fishComp;
  // The sea must contain an icefish. Without one, the loop below would remove every fish and the
  // caller would get undefined.
  const icefish = children.find((fish) => fish.getScript(DivaZaveFishScript)?.record.Level === ICEFISH)!;
  // Runs over a copy, because disposing of a fish changes the list of children.
  for (const fish of [...children]) if (fish !== icefish) fish.dispose();
  return icefish;
}

/**
 * Reports catches without any contact between hook and fish. An id that is passed twice counts as
 * two catches.
 */
function catchFish(...fishIds: readonly number[]): void {
  for (const fishId of fishIds) EventBus.Send(EventNames.MVC_FISH_CATCH, [fishId]);
}

function expectHookOnBoard(): void {
  // Both values are compared in one object, so a failure shows the page and the hook together.
  const display = { page: ui().m_fishing.selectedPage, showsHook: scene().m_hook.visible };
  expect(display).toEqual({ page: 'deck', showsHook: false });
}

function runUntilHookIsBack(): void {
  // Waits at most 60 s, so a hook that never returns fails the check below instead of blocking the
  // test. Because of the steps of one second, the hook may have been back for almost a second when
  // the loop ends.
  for (let s = 0; s < 60 && ui().m_fishing.selectedPage === 'depths'; s++) runFor(1000);
  expectHookOnBoard();
}

/** The arrow key that the hand recommends during a dive. */
const hintedKey = () => (ui().m_hand.x < ui().width / 2 ? KEY_LEFT : KEY_RIGHT);

/**
 * Each number is one piece of meat, and the animal's hunger falls by this number when it eats the
 * piece.
 */
function giveMeat(...pieces: readonly number[]): void {
  for (const meat of pieces) save().addFishMeatList(FIRST_SEA, meat);
}

/** The player goes to the animal at the boat and throws the oldest piece of meat. */
function throwMeat(): void {
  walkToStern();
  click('DivaZaveGameWnd/gameUI/feedBtn');
}

/**
 * Holds one view at a time: when an animal has left, only the next visitor is in it. That is why
 * the hunger can be read from the first entry.
 */
const visitorViews = () => scene().m_hungerComp.childrenOf(Component);
/** The amount of meat that the animal at the boat still wants. */
const hunger = () => visitorViews()[0]!.childAt(2, ProgressBar).value;

/** Number of kinds that the player needs for a reward box of the first sea. The first box has number 1. */
const kindsForBox = (boxNumber: number) =>
  Math.ceil((kindsInFirstSea.length * boxNumber) / DivaZaveBoxCoins.length);
/**
 * The number is a total, not an increase: after calls with 4 and then 5, the first five kinds are
 * in the collection. Tests rely on a kind that is added again not being counted twice.
 */
function addToCollection(kindCount: number): void {
  for (const fishId of kindsInFirstSea.slice(0, kindCount)) save().addFishCollection(FIRST_SEA, fishId);
}

describe('the deck', () => {
  test("the action button changes with the player's position on the boat", () => {
    const { m_player: player } = scene();
    const { m_post: availableAction } = ui();

    // Brings the player to a known end of the deck, from where the next walk ends in the middle
    // and the last one at the stern.
    holdKey(KEY_LEFT, 2000);
    // The precision -1 accepts a difference of less than 5 px, since 10 / 2 = 5.
    expect(player.x).toBeCloseTo(BOW_X, -1);
    expect(availableAction.selectedPage).toBe('dive');

    holdKey(KEY_RIGHT, 700);
    expect(availableAction.selectedPage).toBe('cut');

    holdKey(KEY_RIGHT, 3000);
    expect(player.x).toBeCloseTo(STERN_X, -1);
    expect(availableAction.selectedPage).toBe('feed');
  });

  test('the keys do nothing on deck until the player closes an open window', () => {
    walkToBow();
    const { x: bowX } = scene().m_player;
    click('DivaZaveGameWnd/gameUI/mapBtn');

    pressActionKey();
    // The player stands at the bow, so only a walk to the right can show whether the key works. To
    // the left, the end of the deck would stop the player anyway.
    holdKey(KEY_RIGHT, 500);
    expect(isListOfBoostsOpen()).toBe(false);
    expect(scene().m_player.x).toBe(bowX);

    click('DivaZaveMapWindow/backBtn');
    runFor(300);
    pressActionKey();
    expect(isListOfBoostsOpen()).toBe(true);
  });

  test.each([
    ['toolsBtn', 'the game', ['ToolsWnd/btnClose']],
    ['tjBtn', 'the game', ['CollectionWnd/btnClose']],
    ['mapBtn', 'the game', ['DivaZaveMapWindow/backBtn']],
    ['baitBtn', 'the game', ['AddBaitWnd/closeBtn']],
    ['ccBtn', 'the game', ['DivaZaveWnd/closeBtn']],
    ['pauseBtn', 'the game', ['DivaZavePauseWindow/closeBtn']],
    ['fishBtn', 'the game', ['FishLevelWnd/backBtn']],
    ['rirUzavBtn', 'the launcher', ['RirUzavGameWnd/gameUI/pauseBtn', 'RirUzavPauseWindow/homeBtn']],
    ['gamesBtn', 'the launcher', ['GameListWnd/closeBtn']],
  ])(
    'after opening and closing the window of %s, the player is back in %s',
    (button, destination, wayBack) => {
      // This test doesn't load the launcher, so no window is open there.
      const expectedWindows = destination === 'the game' ? ['DivaZaveGameWnd'] : [];
      save().addFishList(FIRST_SEA, ICEFISH);

      // The first path opens the window, and the others lead back. From the other fishing button
      // this takes two clicks, one to pause that game and one to leave it.
      for (const path of [`DivaZaveGameWnd/gameUI/${button}`, ...wayBack]) click(path);
      runFor(500);

      expect(driver.windows()).toEqual(expectedWindows);
    },
  );

  test('the player walks only while an arrow button is held', () => {
    const { m_player: player } = scene();
    const startX = player.x;

    press('DivaZaveGameWnd/gameUI/leftBtn');
    runFor(200);
    liftFinger();
    // Read directly after the release, so a step in the following 200 ms would show up as a
    // difference.
    const endX = player.x;
    runFor(200);

    expect(endX).toBeLessThan(startX);
    expect(player.x).toBe(endX);
  });
});

describe('diving', () => {
  /** A piece of line is added in every second step. */
  const LINE_METRES_PER_SECOND = 30 * METRES_PER_LINE_PIECE;
  /** How far the hook sinks for each metre of line. */
  const PX_PER_LINE_METRE = 2;
  // The table gives the length in pieces of line, but the display shows metres.
  const wholeLineMetres = DivaZaveRodLevels[0]!.Length * METRES_PER_LINE_PIECE;
  const wholeLineText = `${wholeLineMetres}/${wholeLineMetres}米`;
  const lineText = () => ui().m_diveInfo.m_lineNum.text;
  // The parsing stops at the slash, so "120/300米" gives 120.
  const usedLineMetres = () => Number.parseInt(lineText(), 10);

  test('a dive without fish lets out the whole fishing line and costs one bait', () => {
    const baitBefore = save().getBaitNum(FIRST_SEA);
    diveWithoutFish();
    // Some line may already be out when the dive has been started, so the test compares with this
    // moment and not with zero.
    const metresAtStart = usedLineMetres();
    const { y: hookStartY } = scene().m_hook;

    runFor(6000);
    expect(ui().m_btnType.selectedPage).toBe('depths');
    // In 6 s, 6 × 30 = 180 pieces of line are added.
    expect(usedLineMetres()).toBe(metresAtStart + 6 * LINE_METRES_PER_SECOND);
    expect(scene().m_hook.y - hookStartY).toBe((usedLineMetres() - metresAtStart) * PX_PER_LINE_METRE);

    runUntilHookIsBack();
    expect(ui().m_btnType.selectedPage).toBe('deck');
    // The number doesn't count down while the hook comes back, so the whole line is still shown on
    // deck. Another test uses this text to recognise that the hook is returning.
    expect(lineText()).toBe(wholeLineText);
    expect(windows.getOpenWindow(DivaZaveCatchListWindow), 'list of an empty catch').toBeUndefined();
    expect(save().getBaitNum(FIRST_SEA)).toBe(baitBefore - 1);
  });

  test('after a dive straight down, the catch list shows almost the length of the line as the depth', () => {
    diveWithoutFish();
    // The list stays closed after an empty catch, so one fish is needed to read the depth.
    catchFish(ICEFISH);
    runUntilHookIsBack();

    const { m_metresTF } = windows.getOpenWindow(DivaZaveCatchListWindow)!.view;
    const depthMetres = Number.parseInt(m_metresTF.text, 10);
    expect(depthMetres).toBeLessThanOrEqual(wholeLineMetres);
    // With a line of 500 m, for example, a depth of more than 490 m and up to 500 m is accepted.
    expect(depthMetres).toBeGreaterThan(0.98 * wholeLineMetres);
  });

  test('the player can start a dive with the action key', () => {
    walkToBow();

    pressActionKey();
    expect(isListOfBoostsOpen()).toBe(true);

    // The key also closes the list, which starts the dive.
    runFor(300);
    pressActionKey();
    runFor(250);
    expect(scene().m_hook.visible).toBe(true);
  });

  test('while the hook returns, the player walks only when an arrow key is pressed again', () => {
    /** The hook returns as soon as the whole line is used. */
    const isHookReturning = () => lineText() === wholeLineText;
    diveWithoutFish();
    const { x: startX } = scene().m_player;
    // This is the time for a line that starts at zero. Any line that is already out brings the
    // return forward a little, and the margin of 300 ms below allows for that.
    const sinkingMs = (wholeLineMetres / LINE_METRES_PER_SECOND) * 1000;
    const shortlyBeforeReturnMs = sinkingMs - 300;

    // The key first steers the hook.
    runFor(shortlyBeforeReturnMs);
    input.keyDown(KEY_RIGHT);
    expect(isHookReturning()).toBe(false);

    // While the player still holds the key, the hook begins to return.
    runFor(500);
    // The line is used up by now: the wait began 300 ms before the latest possible moment and
    // lasted 500 ms, so it ended 200 ms after it.
    expect(isHookReturning()).toBe(true);
    expect(scene().m_player.x).toBe(startX);

    input.keyUp(KEY_RIGHT);
    holdKey(KEY_RIGHT, 500);
    // The hook must still be on its way. Otherwise the walk would only show that the player can
    // move after the dive.
    expect(scene().m_hook.visible).toBe(true);
    expect(scene().m_player.x).toBeGreaterThan(startX);
  });

  test('a player who holds an arrow key until the hook is back does not start to walk', () => {
    diveWithoutFish();
    const { x: startX } = scene().m_player;

    // During the dive, this key belongs to another button than on deck. The change must not count as a new press.
    input.keyDown(KEY_RIGHT);
    runUntilHookIsBack();
    // The key is still held on deck during this time, so a press that was counted by mistake would
    // move the player.
    runFor(500);
    input.keyUp(KEY_RIGHT);

    expect(scene().m_player.x).toBe(startX);
  });

  // Whole turns leave the hook pointing in the same direction, so the hints must be the same for
  // all three angles. A comparison with the raw angle would go wrong at 360 or -720.
  test.each([0, 360, -720])(
    'the hint points left or right to the nearest fish when the hook has turned by %i degrees',
    (degrees) => {
      const fish = diveWithOneFish();
      const { m_hook: hook } = scene();
      hook.angle = degrees;
      const hintedKeyWithFishAt = (offsetX: number) => {
        // Placed relative to the hook's present position, because the hook moves on between the
        // two calls.
        fish.moveTo(hook.x + offsetX, hook.y + 400);
        runFor(50);
        return hintedKey();
      };

      expect(hintedKeyWithFishAt(-300)).toBe(KEY_LEFT);
      expect(hintedKeyWithFishAt(300)).toBe(KEY_RIGHT);
    },
  );

  test('a player who follows the hints steers the hook to a fish', () => {
    const fish = diveWithOneFish();
    const { m_hook: hook } = scene();
    // Calculated once, so the target stays in place while the hook moves. It is about 1030 px away
    // at first, and the hook counts as near at less than 2 × 54 = 108 px.
    const fishPosition = new Point(hook.x - 500, hook.y + 900);
    const isNearFish = () =>
      Math.hypot(fishPosition.x - hook.x, fishPosition.y - hook.y) < HOOK_LENGTH_PX * 2;

    // A round with a key press takes 100 ms, 50 ms for holding it and 50 ms after the release. So
    // the hook has at most 6 s to get there.
    for (let i = 0; i < 60 && !isNearFish(); i++) {
      // The fish doesn't swim away.
      fish.position.copyFrom(fishPosition);
      // No visible hand means no advice, so the hook keeps its direction for this round.
      if (ui().m_hand.visible) holdKey(hintedKey(), 50);
      else runFor(50);
    }

    expect(isNearFish()).toBe(true);
  });

  test('the hints help the player free a hook that is stuck on the sea floor', () => {
    const onSeaFloor = new Point(1000, 9000);
    diveWithoutFish();
    const { m_hook: hook } = scene();

    hook.position.copyFrom(onSeaFloor);
    runFor(1500);
    // The latest tip must mention the sea floor, which is what 海底 means.
    expect(Tips.tipsList.at(-1)?.text).toContain('海底');

    // Several tries, because a free direction may be blocked after one step.
    for (let i = 0; i < 15 && ui().m_hand.visible; i++) {
      // Turns the hook for a moment and then lets it move for more than a second, so that the next
      // hint fits its new position. The loop ends early when the hand disappears.
      holdKey(hintedKey(), 150);
      runFor(1200);
    }
    expect(Math.abs(hook.x - onSeaFloor.x)).toBeGreaterThan(100);
  });

  /** Lets the hook touch a fish several times. */
  function hitFish(fish: DisplayObject, times: number): void {
    for (let i = 0; i < times; i++) {
      // Read again for every touch, because the hook keeps moving between them.
      const { x, y } = scene().m_hook;
      // The hook's position is its upper end, so the fish has to be placed lower to meet the tip.
      fish.moveTo(x, y + HOOK_LENGTH_PX);
      runFor(50);
      // Takes the fish out of reach, so that every round is a separate touch.
      fish.y -= 1000;
      runFor(50);
    }
  }
  // Reads the storage and the display together, because a catch has to change both at the same
  // time.
  const caughtFish = () => ({
    stored: save().getFishListNum(FIRST_SEA),
    shown: ui().m_diveInfo.m_nowNum.text,
  });
  // The tests need an even whole number here, because one of them uses half of it. A fish with 60
  // hit points and a hook with an attack of 10, for example, would give 6 hits, and 3 with a hook
  // twice as strong.
  const hitsPerFish = DivaZaveFishList[ICEFISH]!.HP / DivaZaveHookLevels[0]!.Attack;

  test('the hook catches a fish whenever it has used up all hit points of the fish', () => {
    const fish = diveWithOneFish();

    hitFish(fish, hitsPerFish - 1);
    expect(caughtFish()).toEqual({ stored: 0, shown: '0' });

    hitFish(fish, 1);
    expect(caughtFish()).toEqual({ stored: 1, shown: '1' });
    expect(save().hasFishCollection(FIRST_SEA, ICEFISH)).toBe(true);

    // The fish has reappeared with all hit points.
    hitFish(fish, hitsPerFish - 1);
    expect(caughtFish()).toEqual({ stored: 1, shown: '1' });
    hitFish(fish, 1);
    expect(caughtFish()).toEqual({ stored: 2, shown: '2' });
  });

  test.each([
    ['bought', () => save().setHookLevel(FIRST_SEA), []],
    ['borrowed for a video', () => {}, [BETTER_HOOK]],
  ])('a better hook that the player has %s catches a fish with half of the hits', (_, buyHook, boosts) => {
    // A bought hook has to be in the save before the dive. The borrowed one comes from the list of
    // boosts, so this call does nothing in the second case.
    buyHook();
    const fish = diveWithOneFish(...boosts);

    hitFish(fish, hitsPerFish / 2);

    expect(caughtFish()).toEqual({ stored: 1, shown: '1' });
  });

  test('when the hook is back, the player gets coins for treasures, but not for the stored fish', () => {
    diveWithoutFish();

    catchFish(TREASURE, ICEFISH, TREASURE);
    // The treasures are still on the hook and unpaid, whereas the fish is already in the storage.
    expect(coins()).toBe(0);
    expect(save().getFishListNum(FIRST_SEA), 'stored fish').toBe(1);

    runUntilHookIsBack();
    const { view, uiOpenData } = windows.getOpenWindow(DivaZaveCatchListWindow)!;
    // Pairs of an id and a number of catches. Both treasures share one entry, although a fish was
    // caught between them.
    expect(uiOpenData?.fish).toEqual([
      [TREASURE, 2],
      [ICEFISH, 1],
    ]);
    // Drawing the rows again doesn't pay again.
    view.m_list.count = 2;
    expect(coins()).toBe(2 * treasureCoins);
  });

  test('a video multiplies the coins for the treasures of the latest dive by ten', () => {
    const treasuresPerDive = 2;

    // The second round shows that only the latest dive is multiplied. If a treasure is worth v
    // coins, the player has 20v after the first video and 40v after the second. Multiplying all
    // coins again would give 220v.
    for (const diveCount of [1, 2]) {
      diveWithoutFish();
      catchFish(TREASURE, ICEFISH, TREASURE);
      runUntilHookIsBack();
      // Three and not six in the second round, because the counter starts again with each dive.
      expect(ui().m_diveInfo.m_nowNum.text, 'catches of this dive').toBe('3');

      click('DivaZaveCatchListWindow/videoBtn');

      expect(coins()).toBe(diveCount * 10 * treasuresPerDive * treasureCoins);
    }
  });

  test('an arrow points to a new kind of fish when only the last reward box is still locked', () => {
    dive();
    const [arrow] = scene().childrenOf(WayArrow);
    // Kinds are only ever added, so the calls must come in the order of rising numbers.
    const isArrowVisibleWith = (kindCount: number) => {
      addToCollection(kindCount);
      runFor(50);
      return arrow!.visible;
    };
    const lastBox = DivaZaveBoxCoins.length;
    // For the last box the fraction is 1, so this is the number of all kinds in the sea.
    const kindsForAllBoxes = kindsForBox(lastBox);
    const kindsForAllButLastBox = kindsForBox(lastBox - 1);

    expect(isArrowVisibleWith(kindsForAllButLastBox - 1)).toBe(false);
    expect(isArrowVisibleWith(kindsForAllButLastBox)).toBe(true);
    expect(isArrowVisibleWith(kindsForAllBoxes)).toBe(false);
  });

  test('a video for a better rod lengthens the fishing line by two levels', () => {
    // The player has already bought one better rod.
    save().setRodLevel(FIRST_SEA);
    const boughtLevel = save().getRodLevel(FIRST_SEA);
    // The level is also the row in the table: with a bought level of 1, the boosted rod is in row
    // 3.
    const boostedRod = DivaZaveRodLevels[boughtLevel + 2]!;

    // The player watches the videos for all boosts. Then the window that offers them closes by itself.
    dive(BETTER_ROD, BETTER_HOOK, LIGHTNING_BALL);

    // A string only has to occur somewhere in the text. So this checks the total after the slash,
    // whatever length is already out.
    expect(lineText()).toMatch(`/${boostedRod.Length * METRES_PER_LINE_PIECE}米`);
  });

  test('a lightning ball hits a fish beside the hook every half second', () => {
    const fish = diveWithOneFish(LIGHTNING_BALL);
    const { m_hook: hook } = scene();
    const TOO_FAR_FOR_HOOK_PX = 150;
    /** The fish stays beside the sinking hook. */
    const runBesideHookFor = (durationMs: number) => {
      for (let ms = 0; ms < durationMs; ms += 50) {
        fish.moveTo(hook.x + TOO_FAR_FOR_HOOK_PX, hook.y + HOOK_LENGTH_PX);
        runFor(50);
      }
    };
    // The first hit comes at once.
    const lastHitMs = (hitsPerFish - 1) * 500;

    // If a fish needs 4 hits, they come after 0, 500, 1000 and 1500 ms. This run ends at 1400 ms,
    // just before the last hit, and the next one ends at 1900 ms, after it.
    runBesideHookFor(lastHitMs - 100);
    expect(caughtFish().stored).toBe(0);

    runBesideHookFor(500);
    expect(caughtFish().stored).toBe(1);
  });

  test('the player can dive with unlimited bait, but not without bait', () => {
    walkToBow();

    save().setBaitNum(FIRST_SEA, 0);
    click('DivaZaveGameWnd/gameUI/dyBtn');
    expect(isListOfBoostsOpen()).toBe(false);
    expect(windows.getOpenWindow(AddBaitWnd)).toBeDefined();
    click('AddBaitWnd/closeBtn');

    save().setBaitNum(FIRST_SEA, UNLIMITED_BAIT);
    dive();
    expect(scene().m_hook.visible).toBe(true);
    // The dive has cost one bait, but every negative number means unlimited bait.
    expect(save().getBaitNum(FIRST_SEA)).toBe(UNLIMITED_BAIT - 1);
  });

  test('a full fish storage ends the dive and prevents the next one until it is enlarged', () => {
    diveWithoutFish();
    // The maximum is read before the first catch, while the storage is empty, so exactly enough
    // fish are caught to fill it.
    catchFish(...Array.from({ length: save().getFishMaxNum(FIRST_SEA) }, () => SILVERFISH));
    // A dive that isn't interrupted is still going on after 6 s. So a hook that is back after half
    // a second has returned because of the full storage.
    runFor(500);
    expectHookOnBoard();
    click('DivaZaveCatchListWindow/okBtn');

    click('DivaZaveGameWnd/gameUI/dyBtn');
    expect(isListOfBoostsOpen()).toBe(false);

    const enlargeStorageButton = 'DivaZaveGameWnd/gameUI/bagBtn';
    click(enlargeStorageButton);
    click('DivaZaveGameWnd/gameUI/dyBtn');
    expect(isListOfBoostsOpen()).toBe(true);
  });
});

describe('animals and monsters at the boat', () => {
  test('an animal pays the player when it has eaten enough, and leaves', () => {
    const remainingHunger = 50;
    // With a hunger of 200, for example, the first piece would be 150 and the second 60, which is
    // 10 more than the animal still needs.
    const firstPiece = firstAnimal.Hunger - remainingHunger;
    // The animal eats the whole piece, although it needs less.
    const secondPiece = remainingHunger + 10;
    giveMeat(firstPiece, secondPiece);
    // Kept from before the meal, to check later that this very animal has gone and that the view
    // at the boat belongs to another visitor.
    const [animal] = visitorViews();

    throwMeat();
    runFor(2000);
    expect(hunger()).toBe(remainingHunger);
    expect(coins()).toBe(0);

    throwMeat();
    // Longer than the first wait, because the animal also has to leave and the next visitor has to
    // appear.
    runFor(5000);
    expect(save().getFishMeatNum(FIRST_SEA)).toBe(0);
    expect(coins()).toBe(firstAnimal.Coin);
    expect(animal?.disposed).toBe(true);
    expect(visitorViews(), 'the next visitor').toHaveLength(1);
  });

  test('the player keeps feeding an animal while holding the feed button', () => {
    giveMeat(10, 10, 10);
    walkToStern();

    // One press has to be enough for all three pieces, so the finger stays down until they are
    // eaten.
    press('DivaZaveGameWnd/gameUI/feedBtn');
    runFor(6000);
    liftFinger();

    expect(hunger()).toBe(firstAnimal.Hunger - 3 * 10);
    expect(save().getFishMeatNum(FIRST_SEA)).toBe(0);
  });

  test('a partly fed animal does not get hungrier while the player is in another sea', () => {
    const remainingHunger = 50;
    giveMeat(firstAnimal.Hunger - remainingHunger);
    throwMeat();
    runFor(2000);

    changeSea(SECOND_SEA);
    runFor(500);
    expect(hunger(), 'hunger of the animal in the other sea').toBe(firstAnimal.Hunger);

    // The game always starts in the first sea.
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(3000);
    launch('DivaZave');
    runFor(3000);
    expect(hunger()).toBe(remainingHunger);
  });

  test.each([
    ['changes the sea', () => changeSea(THIRD_SEA)],
    ['reloads the page', reloadGame],
  ])('an animal pays for meat that is still in the air when the player %s', (_, interrupt) => {
    // A single piece satisfies the animal, so the payment depends on this one throw.
    giveMeat(firstAnimal.Hunger);
    throwMeat();
    // Short enough that the meat hasn't arrived yet, which the missing coins confirm.
    runFor(100);
    expect(coins()).toBe(0);

    interrupt();
    runFor(8000);

    expect(coins()).toBe(firstAnimal.Coin);
    expect(visitorViews(), 'the next visitor').toHaveLength(1);
  });

  /** Feeds the first animal until it makes room for a monster with barnacles. */
  function bringMonster(): void {
    // Whether a monster or an animal comes next is random. Numbers up to 0.5 bring a monster.
    vi.spyOn(Math, 'random').mockReturnValue(0.2);
    giveMeat(firstAnimal.Hunger);
    throwMeat();
    runFor(6000);
  }

  test('the player can begin to remove the barnacles of a monster that comes to the boat', () => {
    bringMonster();

    click('DivaZaveGameWnd/gameUI/cleanBtn');

    const firstMonster = { clearIndex: 1, mapId: FIRST_SEA };
    expect(windows.getOpenWindow(CleanFishWnd)?.uiOpenData).toEqual(firstMonster);
  });

  test('after cleaning a monster, the player gets the coins that the result window shows', () => {
    const reward = 70;
    bringMonster();
    // The animal that was fed before the monster came has already paid, so the reward is measured
    // as a difference.
    const coinsBefore = coins();

    // This window opens when the player has removed the barnacles.
    windows.openWindow(DivaZaveCleanResultWindow, { Coin: reward });
    click('DivaZaveCleanResultWindow/exitBtn');

    expect(coins()).toBe(coinsBefore + reward);
    expect(ui().m_coin.text).toBe(`${coins()}`);
  });
});

describe('badges on menu buttons', () => {
  /** Also updates all badges, even if the number of coins stays the same. */
  const setCoins = (newCoins: number) => save().addCoinDivaZave(FIRST_SEA, newCoins - coins());
  // Setting the coins brings the badges up to date after the change to the collection. An amount
  // of zero also keeps the badge for upgrades hidden.
  const collectKinds = (kindCount: number) => {
    addToCollection(kindCount);
    setCoins(0);
  };
  const badges = () => ({
    tools: ui().m_toolsBtn.m_news.visible,
    collection: ui().m_tjBtn.m_news.visible,
    map: ui().m_mapBtn.m_news.visible,
  });

  test('the tools button has a badge when the player can pay for an upgrade', () => {
    const cheapestUpgrade = DivaZaveKnifeLevels[0]!.NextCoin;

    setCoins(cheapestUpgrade);
    expect(badges()).toEqual({ tools: true, collection: false, map: false });

    // One coin less than the cheapest upgrade pays for none of them.
    setCoins(cheapestUpgrade - 1);
    expect(badges().tools).toBe(false);
  });

  test('the collection button has a badge when the player can open a reward box', () => {
    collectKinds(kindsForBox(1) - 1);
    expect(badges().collection).toBe(false);

    collectKinds(kindsForBox(1));
    expect(badges().collection).toBe(true);

    const kindsForAllBoxes = kindsInFirstSea.length;
    collectKinds(kindsForAllBoxes);
    // No box has been opened in this test, so rewards are still waiting even when the collection
    // is complete.
    expect(badges().collection).toBe(true);
  });

  test('the map button has a badge when the player has caught all kinds of fish in this sea', () => {
    collectKinds(kindsInFirstSea.length - 1);
    expect(badges().map).toBe(false);

    collectKinds(kindsInFirstSea.length);
    // A complete collection also reaches the reward boxes, so two badges appear together.
    expect(badges()).toEqual({ tools: false, collection: true, map: true });
  });
});

test('after a failed video, the player can watch another one to reach a new sea', () => {
  // Only the first video fails. The returned spy counts both attempts.
  const video = failNextVideo();
  click('DivaZaveGameWnd/gameUI/mapBtn');

  click('DivaZaveMapWindow/word/startBtn2');
  expect(save().hasUnlockMap(THIRD_SEA)).toBe(false);

  click('DivaZaveMapWindow/word/startBtn2');
  expect(video).toHaveBeenCalledTimes(2);
  expect(save().hasUnlockMap(THIRD_SEA)).toBe(true);

  click('DivaZaveMapWindow/startBtn');
  expect(scene().m_c1.selectedIndex).toBe(THIRD_SEA);
});

describe('interruptions', () => {
  // Becomes pairs of a name and a function: the name completes the title of a test, and the
  // function is passed to it as `leave`.
  const waysToLeave = Object.entries({
    'going home'() {
      click('DivaZaveGameWnd/gameUI/pauseBtn');
      click('DivaZavePauseWindow/homeBtn');
      runFor(3000);
      // Sound effects of this game must not go on after the player has left it. Effects with other
      // addresses are ignored.
      expect(soundPlayer.playingEffects.filter((url) => url.includes('DivaZave/'))).toEqual([]);
      launch('DivaZave');
      runFor(3000);
    },
    'changing the sea': () => changeSea(SECOND_SEA),
  });

  test.each(waysToLeave)(
    '%s during a dive ends the dive, and the player can start another one',
    (_, leave) => {
      dive();
      runFor(2000);

      leave();
      runFor(500);
      expectHookOnBoard();
      expect(scene().m_lineComp.children).toEqual([]);

      // The second dive must start with an empty catch and run to its normal end, which shows that
      // nothing is left over from the interrupted one.
      diveWithoutFish();
      runFor(1000);
      expect(scene().m_hook.visible).toBe(true);
      expect(ui().m_diveInfo.m_nowNum.text, 'number of caught fish').toBe('0');
      runUntilHookIsBack();
    },
  );

  test.each(waysToLeave)('the player still gets coins for treasures on the hook after %s', (_, leave) => {
    // Both ways to leave end in another sea than the third: going home leads back to the first
    // one, and the change leads to the second. So the coins must go to the sea of the dive and not
    // to the current one.
    changeSea(THIRD_SEA);
    diveWithoutFish();
    catchFish(TREASURE);

    leave();

    // No time has passed since a change of the sea, so the payment must not wait for the hook to
    // return.
    expect(save().getCoinDivaZave(THIRD_SEA)).toBe(treasureCoins);
  });

  test.each([
    ['on the hook', () => {}],
    ['in the open catch list', runUntilHookIsBack],
  ])('the player is paid exactly once for treasures %s when the page is reloaded', (_, runUntilReload) => {
    diveWithoutFish();
    catchFish(TREASURE);
    // In the first case the treasure is still unpaid at the reload. In the second, the hook is
    // back and the coins have been paid, so the reload must not add more.
    runUntilReload();

    reloadGame();
    expect(coins()).toBe(treasureCoins);

    // Shows that the first reload has settled the treasure for good.
    reloadGame();
    expect(coins()).toBe(treasureCoins);
  });

  test.each(waysToLeave)('the player can feed an animal again after %s during a meal', (_, leave) => {
    giveMeat(10, 20);
    // The player may be in the second sea afterwards, and each sea has its own meat.
    save().addFishMeatList(SECOND_SEA, 20);
    throwMeat();
    // Leaves while the first piece is still on its way to the animal.
    runFor(100);

    leave();
    const timeUntilAnimalArrivesMs = 4000;
    runFor(timeUntilAnimalArrivesMs);
    expect(visitorViews(), 'the animal').toHaveLength(1);

    // The starting value depends on the way of leaving, because the animal in the second sea
    // hasn't eaten yet. So only the decrease is checked.
    const hungerBefore = hunger();
    throwMeat();
    runFor(2000);
    expect(hunger()).toBeLessThan(hungerBefore);
  });
});

// Each number of minutes passes before one check, and a negative one sets the clock back. After 25
// minutes there are two bait, as the last 5 minutes are not enough for another. Six checks after 4
// minutes each make 24 minutes and also bring two, 3 + 2 = 5, although no single wait reaches ten
// minutes.
test.each([
  ['the player gets one bait every ten minutes', { bait: 0, checkMinutes: [25], expected: 2 }],
  ['bait recovers only up to ten', { bait: 9, checkMinutes: [30], expected: 10 }],
  ['the player keeps more than ten bait', { bait: 12, checkMinutes: [30], expected: 12 }],
  ['unlimited bait stays unlimited', { bait: UNLIMITED_BAIT, checkMinutes: [30], expected: UNLIMITED_BAIT }],
  ["frequent checks don't delay the bait", { bait: 3, checkMinutes: [4, 4, 4, 4, 4, 4], expected: 5 }],
  ['bait recovers after the clock was set back', { bait: 3, checkMinutes: [-5000, 10], expected: 4 }],
  [
    'the player keeps bait from a clock that was set forward and back',
    { bait: 3, checkMinutes: [5000, -5000, 10], expected: 10 },
  ],
])('%s', (_, { bait, checkMinutes, expected }) => {
  save().setBaitNum(FIRST_SEA, bait);
  // Recovery is counted from this time, so the first wait starts at zero.
  save().RecoverBaitTime = wallClock.now();

  for (const minutes of checkMinutes) {
    wallClock.advance(minutes * MINUTE_MS);
    // The check after a step back must start a new count from the earlier time. With -5000 and
    // then 10 minutes, this gives 3 + 1 = 4. With 5000 minutes first, the bait reaches the limit
    // of ten and keeps it.
    recoverBait(FIRST_SEA);
  }

  expect(save().getBaitNum(FIRST_SEA)).toBe(expected);
});

test('the player has full bait if the saved time of the last recovery is damaged', () => {
  save().setBaitNum(FIRST_SEA, 3);
  // Calculations with NaN give NaN, and comparisons such as "less than" are false. So the amount
  // of bait must not be derived from this time.
  save().RecoverBaitTime = Number.NaN;

  recoverBait(FIRST_SEA);

  expect(save().getBaitNum(FIRST_SEA)).toBe(10);
});
