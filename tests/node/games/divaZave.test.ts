import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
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
import { HOOK_SPEED, METRES_PER_LINE_PIECE } from '../../../src/games/divaZave/data/constants.ts';
import { DivaZaveAnimals } from '../../../src/games/divaZave/data/DivaZaveAnimals.ts';
import { DivaZaveFishList } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveHookLevels } from '../../../src/games/divaZave/data/DivaZaveHookLevels.ts';
import { DivaZaveKnifeLevels } from '../../../src/games/divaZave/data/DivaZaveKnifeLevels.ts';
import { DivaZaveMapFishLists } from '../../../src/games/divaZave/data/DivaZaveMapFishLists.ts';
import { DivaZaveRodLevels } from '../../../src/games/divaZave/data/DivaZaveRodLevels.ts';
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
/** The game starts in the first sea. */
const [FIRST_SEA, SECOND_SEA, THIRD_SEA] = [0, 1, 2];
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

const { Instance: windows } = WindowMgr;
const save = () => GameData.inst;
const game = () => windows.getOpenWindow(DivaZaveGameWnd)!.view;
const scene = () => game().m_game;
const ui = () => game().m_gameUI;

// Two buttons on deck open other games.
beforeEach(() => startGame('DivaZave', content, rirUzavContent, vaviVivoContent));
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

const walkToBow = () => holdKey(KEY_LEFT, 1500);
const walkToStern = () => holdKey(KEY_RIGHT, 2500);
const changeSea = (sea: number) => EventBus.Send(EventNames.MVC_KILLLFISH_CHANGE_MAP, [sea]);

/** Starts a dive with boosts for videos: 0 is a better rod, 1 a better hook, and 2 the lightning ball. */
function dive(...boosts: readonly number[]): void {
  walkToBow();
  click('DivaZaveGameWnd/gameUI/dyBtn');
  runFor(300);
  const { m_list } = windows.getOpenWindow(DivaZaveLevelListWindow)!.view;
  for (const boost of boosts) m_list.rowAt(boost)?.getChild('videoBtn')?.onClick?.(null!);
  if (windows.getOpenWindow(DivaZaveLevelListWindow)) click('DivaZaveLevelListWindow/btnClose');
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
  const icefish = children.find((fish) => fish.getScript(DivaZaveFishScript)?.record.Level === ICEFISH)!;
  for (const fish of [...children]) if (fish !== icefish) fish.dispose();
  return icefish;
}

function catchFish(...fishIds: readonly number[]): void {
  for (const fishId of fishIds) EventBus.Send(EventNames.MVC_FISH_CATCH, [fishId]);
}

function expectHookOnBoard(): void {
  const display = { page: ui().m_fishing.selectedPage, showsHook: scene().m_hook.visible };
  expect(display).toEqual({ page: 'deck', showsHook: false });
}

/** Waits until the hook is back on board. */
function waitForHook(): void {
  for (let s = 0; s < 60 && ui().m_fishing.selectedPage === 'depths'; s++) runFor(1000);
  expectHookOnBoard();
}

/** The arrow key that the hand recommends during a dive. */
const hintedKey = () => (ui().m_hand.x < ui().width / 2 ? KEY_LEFT : KEY_RIGHT);

/** Gives the player these pieces of meat. The player goes to the animal at the boat and throws the first piece. */
function feedAnimal(...meatPieces: readonly number[]): void {
  for (const meat of meatPieces) save().addFishMeatList(FIRST_SEA, meat);
  walkToStern();
  click('DivaZaveGameWnd/gameUI/feedBtn');
}

describe('the deck', () => {
  test("the action button changes with the player's position on the boat", () => {
    const { m_player: player } = scene();
    const { m_post: availableAction } = ui();

    holdKey(KEY_LEFT, 2000);
    expect(player.x).toBeCloseTo(BOW_X, -1);
    expect(availableAction.selectedPage).toBe('dive');

    holdKey(KEY_RIGHT, 700);
    expect(availableAction.selectedPage).toBe('cut');

    holdKey(KEY_RIGHT, 3000);
    expect(player.x).toBeCloseTo(STERN_X, -1);
    expect(availableAction.selectedPage).toBe('feed');
  });

  test('the keys do nothing on deck while a window is open', () => {
    walkToBow();
    const { x: bowX } = scene().m_player;
    click('DivaZaveGameWnd/gameUI/mapBtn');

    holdKey(KEY_ACT, 50);
    holdKey(KEY_RIGHT, 500);

    expect(windows.getOpenWindow(DivaZaveLevelListWindow)).toBeUndefined();
    expect(scene().m_player.x).toBe(bowX);
  });

  test('the player can start a dive with the action key after closing a window', () => {
    walkToBow();
    click('DivaZaveGameWnd/gameUI/mapBtn');
    click('DivaZaveMapWindow/backBtn');
    runFor(300);

    holdKey(KEY_ACT, 50);
    expect(windows.getOpenWindow(DivaZaveLevelListWindow)).toBeDefined();

    runFor(300);
    holdKey(KEY_ACT, 300);
    expect(scene().m_hook.visible).toBe(true);
  });

  test.each([
    ['toolsBtn', 'the deck', ['ToolsWnd/btnClose']],
    ['tjBtn', 'the deck', ['CollectionWnd/btnClose']],
    ['mapBtn', 'the deck', ['DivaZaveMapWindow/backBtn']],
    ['baitBtn', 'the deck', ['AddBaitWnd/closeBtn']],
    ['ccBtn', 'the deck', ['DivaZaveWnd/closeBtn']],
    ['pauseBtn', 'the deck', ['DivaZavePauseWindow/closeBtn']],
    ['fishBtn', 'the deck', ['FishLevelWnd/backBtn']],
    ['rirUzavBtn', 'the launcher', ['RirUzavGameWnd/gameUI/pauseBtn', 'RirUzavPauseWindow/homeBtn']],
    ['gamesBtn', 'the launcher', ['GameListWnd/closeBtn']],
  ])('closing the window behind %s leads to %s', (button, destination, wayBack) => {
    save().addFishList(FIRST_SEA, ICEFISH);

    for (const path of [`DivaZaveGameWnd/gameUI/${button}`, ...wayBack]) click(path);
    runFor(500);

    // This test doesn't load the launcher, so no window is open there.
    expect(driver.windows()).toEqual(destination === 'the deck' ? ['DivaZaveGameWnd'] : []);
  });

  test('the player walks only while an arrow button is held', () => {
    const { m_player: player } = scene();
    const startX = player.x;

    press('DivaZaveGameWnd/gameUI/leftBtn');
    runFor(200);
    liftFinger();
    const endX = player.x;
    runFor(200);

    expect(endX).toBeLessThan(startX);
    expect(player.x).toBe(endX);
  });
});

describe('diving', () => {
  test('the length of the fishing line is shown while the hook sinks', () => {
    const LINE_START_Y = 564;
    diveWithoutFish();

    runFor(6000);

    const steps = (scene().m_hook.y - LINE_START_Y) / HOOK_SPEED;
    // A piece of line is added in every second step.
    const lineMetres = (steps / 2) * METRES_PER_LINE_PIECE;
    expect(ui().m_btnType.selectedPage).toBe('depths');
    expect(Number.parseInt(ui().m_diveInfo.m_lineNum.text, 10)).toBeCloseTo(lineMetres, -2);
  });

  test('a dive ends when the fishing line has run out', () => {
    const baitBefore = save().getBaitNum(FIRST_SEA);
    const wholeLineMetres = DivaZaveRodLevels[0]!.Length * METRES_PER_LINE_PIECE;
    diveWithoutFish();

    waitForHook();

    expect(ui().m_diveInfo.m_lineNum.text).toBe(`${wholeLineMetres}/${wholeLineMetres}米`);
    expect(ui().m_btnType.selectedPage).toBe('deck');
    expect(windows.getOpenWindow(DivaZaveCatchListWindow)).toBeUndefined();
    expect(save().getBaitNum(FIRST_SEA)).toBe(baitBefore - 1);
  });

  test('the player can walk on the boat while the hook returns', () => {
    diveWithoutFish();
    const { x: bowX } = scene().m_player;
    runFor(13_000);
    // A key that was pressed to steer the sinking hook doesn't move the player afterwards.
    input.keyDown(KEY_RIGHT);
    runFor(500);
    expect(scene().m_player.x).toBe(bowX);
    input.keyUp(KEY_RIGHT);

    holdKey(KEY_RIGHT, 500);

    expect(scene().m_hook.visible).toBe(true);
    expect(scene().m_player.x).toBeGreaterThan(bowX);
  });

  test.each([0, 1, -2])(
    'the hint points to the side of the nearest fish after %i full turns of the hook',
    (turns) => {
      const fish = diveWithOneFish();
      const { m_hook: hook } = scene();
      hook.angle = 360 * turns;
      const hintedKeyWithFishAt = (offsetX: number) => {
        fish.moveTo(hook.x + offsetX, hook.y + 400);
        runFor(50);
        return hintedKey();
      };

      expect(hintedKeyWithFishAt(-300)).toBe(KEY_LEFT);
      expect(hintedKeyWithFishAt(300)).toBe(KEY_RIGHT);
    },
  );

  test('the hints steer the hook to the first fish', () => {
    const fish = diveWithOneFish();
    const { m_hook: hook } = scene();
    const fishPosition = new Point(hook.x - 500, hook.y + 900);

    const distances = Array.from({ length: 60 }, () => {
      // The fish doesn't swim away.
      fish.position.copyFrom(fishPosition);
      if (ui().m_hand.visible) holdKey(hintedKey(), 50);
      else runFor(50);
      return Math.hypot(fishPosition.x - hook.x, fishPosition.y - hook.y);
    });

    expect(Math.min(...distances)).toBeLessThan(HOOK_LENGTH_PX * 2);
  });

  test('the hints help the player free a hook that is stuck on the sea floor', () => {
    diveWithoutFish();
    const { m_hook: hook } = scene();
    hook.moveTo(1000, 9000);
    runFor(1500);
    expect(Tips.tipsList.at(-1)?.text).toContain('海底');
    const { x: stuckX } = hook;

    // Several tries, because a free direction may be blocked after one step.
    for (let i = 0; i < 15 && ui().m_hand.visible; i++) {
      holdKey(hintedKey(), 150);
      runFor(1200);
    }

    expect(Math.abs(hook.x - stuckX)).toBeGreaterThan(100);
  });

  test('the hook catches a fish when the fish has no hit points left', () => {
    const fish = diveWithOneFish();
    const hitsPerFish = DivaZaveFishList[ICEFISH]!.HP / DivaZaveHookLevels[0]!.Attack;
    const catchAfterHits = (hits: number) => {
      for (let i = 0; i < hits; i++) {
        const { x, y } = scene().m_hook;
        fish.moveTo(x, y + HOOK_LENGTH_PX);
        runFor(50);
        fish.y -= 1000;
        runFor(50);
      }
      return { stored: save().getFishListNum(FIRST_SEA), shown: ui().m_diveInfo.m_nowNum.text };
    };

    expect(catchAfterHits(hitsPerFish - 1)).toEqual({ stored: 0, shown: '0' });
    expect(catchAfterHits(1)).toEqual({ stored: 1, shown: '1' });
    expect(save().hasFishCollection(FIRST_SEA, ICEFISH)).toBe(true);

    // The fish reappears with all hit points.
    expect(catchAfterHits(hitsPerFish - 1)).toEqual({ stored: 1, shown: '1' });
    expect(catchAfterHits(1)).toEqual({ stored: 2, shown: '2' });

    // The next hook is twice as strong.
    save().setHookLevel(FIRST_SEA);
    expect(catchAfterHits(hitsPerFish / 2)).toEqual({ stored: 3, shown: '3' });
  });

  test('the player gets ten times as many coins for treasures after a video', () => {
    // The second dive must not pay for the treasures of the first one again.
    for (const diveName of ['first dive', 'second dive']) {
      const coinsBefore = save().getCoinDivaZave(FIRST_SEA);
      const earnedCoins = () => save().getCoinDivaZave(FIRST_SEA) - coinsBefore;
      while (save().getFishListNum(FIRST_SEA) > 0) save().delFirstFish(FIRST_SEA);

      diveWithoutFish();
      catchFish(TREASURE, ICEFISH, TREASURE);
      expect(save().getFishListNum(FIRST_SEA), 'fish without treasures').toBe(1);
      expect(earnedCoins(), diveName).toBe(0);

      // The hook returns when the fish storage is full.
      const freeSlots = save().getFishMaxNum(FIRST_SEA) - 1;
      catchFish(...Array.from({ length: freeSlots }, () => SILVERFISH));
      waitForHook();
      const { view, uiOpenData } = windows.getOpenWindow(DivaZaveCatchListWindow)!;
      expect(uiOpenData?.fish).toEqual([
        [TREASURE, 2],
        [ICEFISH, 1],
        [SILVERFISH, freeSlots],
      ]);
      // Drawing the rows again doesn't pay again.
      view.m_list.count = 3;
      expect(earnedCoins(), diveName).toBe(2 * treasureCoins);

      click('DivaZaveCatchListWindow/videoBtn');
      expect(earnedCoins(), diveName).toBe(10 * 2 * treasureCoins);
    }
  });

  test('an arrow points to a missing fish when only the last box of the collection is closed', () => {
    const kindsForFourthBox = Math.ceil((kindsInFirstSea.length * 4) / 5);
    dive();
    const isArrowVisibleWith = (caughtKinds: number) => {
      for (const fishId of kindsInFirstSea.slice(0, caughtKinds)) save().addFishCollection(FIRST_SEA, fishId);
      runFor(50);
      return scene().childrenOf(WayArrow)[0]?.visible;
    };

    expect(isArrowVisibleWith(kindsForFourthBox - 1)).toBe(false);
    expect(isArrowVisibleWith(kindsForFourthBox)).toBe(true);
    expect(isArrowVisibleWith(kindsInFirstSea.length)).toBe(false);
  });

  test('videos lengthen the fishing line and add a lightning ball for the next dive', () => {
    save().setRodLevel(FIRST_SEA);
    const boostedRod = DivaZaveRodLevels[save().getRodLevel(FIRST_SEA) + 2]!;

    const fish = diveWithOneFish(0, 1, 2);

    expect(windows.getOpenWindow(DivaZaveLevelListWindow), 'window without remaining offers').toBeUndefined();
    expect(ui().m_diveInfo.m_lineNum.text).toMatch(`/${boostedRod.Length * METRES_PER_LINE_PIECE}米`);

    // The hook alone wouldn't touch a fish here, but the ball does. The fish reappears in its range again and again.
    const positionInBall = () => new Point(scene().m_hook.x + 100, scene().m_hook.y + 60);
    vi.spyOn(Rocks.prototype, 'randomFreePosition').mockImplementation(positionInBall);
    for (let i = 0; i < 20; i++) {
      fish.position.copyFrom(positionInBall());
      runFor(100);
    }
    expect(Number(ui().m_diveInfo.m_nowNum.text)).toBeGreaterThan(1);
  });

  test('a player without bait is offered some instead of a dive', () => {
    save().setBaitNum(FIRST_SEA, 0);
    walkToBow();

    click('DivaZaveGameWnd/gameUI/dyBtn');

    expect(windows.getOpenWindow(AddBaitWnd)).toBeDefined();
    expect(windows.getOpenWindow(DivaZaveLevelListWindow)).toBeUndefined();
  });

  test('a player with a full fish storage can dive only after enlarging it', () => {
    save().setBaitNum(FIRST_SEA, UNLIMITED_BAIT);
    for (let i = 0; i < save().getFishMaxNum(FIRST_SEA); i++) save().addFishList(FIRST_SEA, ICEFISH);
    walkToBow();

    click('DivaZaveGameWnd/gameUI/dyBtn');
    expect(windows.getOpenWindow(DivaZaveLevelListWindow)).toBeUndefined();

    click('DivaZaveGameWnd/gameUI/bagBtn');
    click('DivaZaveGameWnd/gameUI/dyBtn');
    click('DivaZaveLevelListWindow/btnClose');
    runFor(200);
    // The dive has used a bait. Every negative number means unlimited bait.
    expect(save().getBaitNum(FIRST_SEA)).toBe(UNLIMITED_BAIT - 1);
  });
});

describe('animals and monsters at the boat', () => {
  const visitorViews = () => scene().m_hungerComp.childrenOf(Component);
  const hunger = () => visitorViews()[0]!.childAt(2, ProgressBar).value;
  const coins = () => save().getCoinDivaZave(FIRST_SEA);

  test('an animal pays the player and leaves when it has eaten enough', () => {
    feedAnimal(firstAnimal.Hunger - 50, 60);
    runFor(2000);
    expect(hunger()).toBe(50);
    expect(coins()).toBe(0);

    const [animal] = visitorViews();
    click('DivaZaveGameWnd/gameUI/feedBtn');
    runFor(5000);
    expect(save().getFishMeatNum(FIRST_SEA)).toBe(0);
    expect(coins()).toBe(firstAnimal.Coin);
    expect(animal?.disposed).toBe(true);
    expect(visitorViews(), 'the next visitor').toHaveLength(1);
  });

  test('the player keeps feeding an animal while holding the feed button', () => {
    for (let i = 0; i < 3; i++) save().addFishMeatList(FIRST_SEA, 10);
    walkToStern();

    press('DivaZaveGameWnd/gameUI/feedBtn');
    runFor(6000);
    liftFinger();

    expect(hunger()).toBe(firstAnimal.Hunger - 3 * 10);
    expect(save().getFishMeatNum(FIRST_SEA)).toBe(0);
  });

  test('an animal is still partly fed when the player reopens the game', () => {
    feedAnimal(firstAnimal.Hunger - 50);
    runFor(2000);

    changeSea(SECOND_SEA);
    runFor(500);
    expect(hunger(), 'hunger of the animal in the other sea').toBe(firstAnimal.Hunger);

    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(3000);
    launch('DivaZave');
    runFor(3000);
    expect(hunger()).toBe(50);
  });

  test('an animal still gets the thrown meat if the page is closed before the meat lands', () => {
    feedAnimal(firstAnimal.Hunger);
    const storedMeal = storage.read('divaZave.meal0')!;
    // Leaving the game normally ends the meal at once. Afterwards, the save is as if the page had been closed.
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(3000);
    storage.write('divaZave.meal0', storedMeal);
    save().addCoinDivaZave(FIRST_SEA, -coins());

    launch('DivaZave');
    runFor(8000);

    expect(coins()).toBe(firstAnimal.Coin);
    expect(visitorViews(), 'the next visitor').toHaveLength(1);
  });

  test('the player gets coins for cleaning a monster', () => {
    // After the animal, a monster comes.
    vi.spyOn(Math, 'random').mockReturnValue(0.2);
    feedAnimal(firstAnimal.Hunger);
    runFor(6000);

    click('DivaZaveGameWnd/gameUI/cleanBtn');
    expect(windows.getOpenWindow(CleanFishWnd)?.uiOpenData).toEqual({ clearIndex: 1, mapId: FIRST_SEA });

    const coinsBefore = coins();
    EventBus.Send(EventNames.MVC_FISH_CLEAR_FISH, [70]);
    expect(coins()).toBe(coinsBefore + 70);
  });
});

test('a menu button shows a badge when the player can get something new there', () => {
  const cheapestUpgrade = DivaZaveKnifeLevels[0]!.NextCoin;
  const kindsForFirstBox = Math.ceil(kindsInFirstSea.length / 5);
  const badgesWith = (coins: number, caughtKinds: number) => {
    for (const fishId of kindsInFirstSea.slice(0, caughtKinds)) save().addFishCollection(FIRST_SEA, fishId);
    // A change of the coins updates all badges.
    save().addCoinDivaZave(FIRST_SEA, coins - save().getCoinDivaZave(FIRST_SEA));
    const { m_toolsBtn, m_tjBtn: collectionBtn, m_mapBtn } = ui();
    return {
      tools: m_toolsBtn.m_news.visible,
      collection: collectionBtn.m_news.visible,
      map: m_mapBtn.m_news.visible,
    };
  };

  expect(badgesWith(cheapestUpgrade - 1, kindsForFirstBox - 1)).toEqual({
    tools: false,
    collection: false,
    map: false,
  });
  expect(badgesWith(cheapestUpgrade, kindsForFirstBox)).toEqual({
    tools: true,
    collection: true,
    map: false,
  });
  // The map leads to other seas when this one is complete.
  expect(badgesWith(0, kindsInFirstSea.length)).toEqual({ tools: false, collection: true, map: true });
});

test('the player can retry a failed video to unlock a new sea', () => {
  const video = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');
  video.mockImplementationOnce((_caller, done) => done?.({ code: 1 }));
  click('DivaZaveGameWnd/gameUI/mapBtn');
  click('DivaZaveMapWindow/word/startBtn2');
  expect(save().hasUnlockMap(THIRD_SEA)).toBe(false);

  click('DivaZaveMapWindow/word/startBtn2');
  expect(save().hasUnlockMap(THIRD_SEA)).toBe(true);
  expect(video).toHaveBeenCalledTimes(2);

  click('DivaZaveMapWindow/startBtn');
  expect(scene().m_c1.selectedIndex).toBe(THIRD_SEA);
});

describe('interruptions', () => {
  const waysToLeave = Object.entries({
    'going home'() {
      click('DivaZaveGameWnd/gameUI/pauseBtn');
      click('DivaZavePauseWindow/homeBtn');
      runFor(3000);
      expect(soundPlayer.playing.filter((url) => url.includes('DivaZave/'))).toEqual([]);
      launch('DivaZave');
      runFor(3000);
    },
    'changing the sea': () => changeSea(SECOND_SEA),
  });

  test.each(waysToLeave)('%s during a dive ends the dive', (_, leave) => {
    dive();
    runFor(2000);

    leave();
    runFor(500);
    expectHookOnBoard();
    expect(scene().m_lineComp.children).toEqual([]);

    diveWithoutFish();
    runFor(1000);
    expect(ui().m_diveInfo.m_nowNum.text).toBe('0');
    expect(scene().m_hook.visible).toBe(true);
    waitForHook();
  });

  test('an animal pays for a full meal even if the player changes the sea before it has eaten', () => {
    feedAnimal(firstAnimal.Hunger);
    runFor(100);

    changeSea(THIRD_SEA);

    expect(save().getCoinDivaZave(FIRST_SEA)).toBe(firstAnimal.Coin);
  });

  test.each(waysToLeave)('the player still gets coins for treasures on the hook after %s', (_, leave) => {
    changeSea(THIRD_SEA);
    diveWithoutFish();
    catchFish(TREASURE);

    leave();

    expect(save().getCoinDivaZave(THIRD_SEA)).toBe(treasureCoins);
  });

  test.each([
    ['on the hook', () => {}],
    ['in the open catch list', waitForHook],
  ])('the player is paid exactly once for treasures %s when the page is reloaded', (_, continueGame) => {
    diveWithoutFish();
    catchFish(TREASURE);
    continueGame();

    reloadGame();
    expect(save().getCoinDivaZave(FIRST_SEA)).toBe(treasureCoins);

    reloadGame();
    expect(save().getCoinDivaZave(FIRST_SEA)).toBe(treasureCoins);
  });

  test.each(waysToLeave)('the player can feed an animal again after %s during a meal', (_, leave) => {
    const meatCount = () => save().getFishMeatNum(FIRST_SEA) + save().getFishMeatNum(SECOND_SEA);
    for (const meat of [10, 10]) save().addFishMeatList(SECOND_SEA, meat);
    feedAnimal(10, 10);
    runFor(100);

    leave();
    runFor(4000);
    expect(scene().m_hungerComp.children).toHaveLength(1);

    walkToStern();
    const meatBefore = meatCount();
    click('DivaZaveGameWnd/gameUI/feedBtn');
    expect(meatCount()).toBe(meatBefore - 1);
  });
});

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
  save().RecoverBaitTime = wallClock.now();

  for (const minutes of checkMinutes) {
    wallClock.advance(minutes * MINUTE_MS);
    recoverBait(FIRST_SEA);
  }

  expect(save().getBaitNum(FIRST_SEA)).toBe(expected);
});
