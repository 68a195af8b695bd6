import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { DisplayObject, input, MOUSE_ID, runFor, STEP_MS, storage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import content from '../../../src/games/divaZave/content/divaZave.ts';
import knifeFigures from '../../../src/games/divaZave/content/knifeFigures.ts';
import { DIVAZAVE_BAIT_PACKS } from '../../../src/games/divaZave/data/constants.ts';
import { DivaZaveBoxCoins } from '../../../src/games/divaZave/data/DivaZaveBoxCoins.ts';
import { DivaZaveFishList } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveHookLevels } from '../../../src/games/divaZave/data/DivaZaveHookLevels.ts';
import { DivaZaveKnifeLevels } from '../../../src/games/divaZave/data/DivaZaveKnifeLevels.ts';
import { DivaZaveRodLevels } from '../../../src/games/divaZave/data/DivaZaveRodLevels.ts';
import { DivaZaveCleanFishList } from '../../../src/games/divaZave/data/DivaZaveSeaMonsters.ts';
import { AddBaitWnd } from '../../../src/games/divaZave/knife/AddBaitWnd.ts';
import { Knife } from '../../../src/games/divaZave/knife/board/Knife.ts';
import { findTouchedPieces, Piece } from '../../../src/games/divaZave/knife/board/Piece.ts';
import { CleanFishWnd } from '../../../src/games/divaZave/knife/CleanFishWnd.ts';
import { CollectionWnd } from '../../../src/games/divaZave/knife/CollectionWnd.ts';
import { DivaZaveCleanResultWindow } from '../../../src/games/divaZave/knife/DivaZaveCleanResultWindow.ts';
import { DivaZaveCutResultWindow } from '../../../src/games/divaZave/knife/DivaZaveCutResultWindow.ts';
import { DivaZaveKnifeTrialWindow } from '../../../src/games/divaZave/knife/DivaZaveKnifeTrialWindow.ts';
import { DivaZaveWnd } from '../../../src/games/divaZave/knife/DivaZaveWnd.ts';
import { ToolsWnd } from '../../../src/games/divaZave/knife/ToolsWnd.ts';
import '../../../src/games/divaZave/launch.ts';
import { FishKill1 } from '../../../src/games/divaZave/ui/GameDivaZave.gen.ts';

const [OTHER_MAP_ID, MAP_ID] = [0, 1];
/** Each piece needs one stroke with the first knife. */
const ANCHOVY = 0;
/** Each piece needs two strokes with the first knife. */
const SARDINE = 1;
const GIANT = 20;
const FINGER = 1;
const ENTRY_MS = 1100;
/** A stroke at this height crosses the middle of small fish. */
const FISH_MIDDLE_Y = 420;

const { Instance: windows } = WindowMgr;
const savedData = () => GameData.inst;
const cutResult = () => windows.getOpenWindow(DivaZaveCutResultWindow)?.uiOpenData;
/** The meat that the player has cut off the current fish: 12 if the board shows "12/40". */
const cutMeat = () => Number.parseInt(windows.getOpenWindow(DivaZaveWnd)!.view.m_fishScale.text, 10);

beforeEach(() => startGame('DivaZave', content, ...knifeFigures));
afterEach(() => {
  vi.restoreAllMocks();
});

function openBoard(...fishIds: readonly number[]) {
  for (const fishId of fishIds) savedData().addFishList(MAP_ID, fishId);
  const { view } = windows.openWindow(DivaZaveWnd, { mapId: MAP_ID });
  runFor(ENTRY_MS);
  return view;
}

/** Draws the knife across the board. The device reports a move every `stepsPerMove` steps. */
function stroke(y: number, { pxPerStep = 15, stepsPerMove = 1 } = {}): void {
  input.down(FINGER, 60, y);
  for (let x = 60; x < 1240; x += pxPerStep * stepsPerMove) {
    input.move(FINGER, x, y);
    runFor(STEP_MS * stepsPerMove);
  }
  input.up(FINGER, 1240, y);
}

/** Strokes at different heights until the work on the board is done. */
function strokeUntil(isDone: () => boolean, pxPerStep?: number): void {
  for (let i = 0; i < 60 && !isDone(); i++) {
    stroke(300 + (i % 10) * 45, { pxPerStep });
    runFor(100);
  }
  expect(isDone()).toBe(true);
}

const cutWholeFish = (pxPerStep?: number) => strokeUntil(() => cutResult() !== undefined, pxPerStep);

/** After their first fish, players no longer get a better knife for free. */
function endBeginnerHelp(): void {
  savedData().addFishMeatList(MAP_ID, 1);
  savedData().getFirstFishMeat(MAP_ID);
}

/** Opens a board with a fish that is too hard for the player's knife, and refuses the offer of a better one. */
function openBoardWithHardFish(): void {
  endBeginnerHelp();
  openBoard(SARDINE);
  click('DivaZaveKnifeTrialWindow/btnClose');
  runFor(300);
}

describe('the board', () => {
  test.each([15, 120])(
    'the player can cut up a whole fish with knife strokes of %i px per frame',
    (pxPerStep) => {
      openBoard(ANCHOVY, SARDINE);

      cutWholeFish(pxPerStep);

      expect(cutResult()).toMatchObject({ lost: 0, Exit: false });
      expect(cutResult()!.get).toBeGreaterThan(40);
      expect(savedData().getFishListNum(MAP_ID)).toBe(1);
    },
  );

  test('the player gets the meat of a fish twice after a video', () => {
    openBoard(ANCHOVY);
    cutWholeFish();
    const { get: meat } = cutResult()!;

    click('DivaZaveCutResultWindow/videoBtn');

    expect(savedData().getFirstFishMeat(MAP_ID)).toBe(meat);
    expect(savedData().getFirstFishMeat(MAP_ID)).toBe(meat);
  });

  test('a giant fish takes at least three times as many knife strokes as a small fish', () => {
    for (let level = 1; level < DivaZaveKnifeLevels.length; level++) savedData().setKnifeLevel(MAP_ID);
    const countStrokes = (fishId: number) => {
      openBoard(fishId);
      let strokeCount = 0;
      for (; !cutResult() && strokeCount < 100; strokeCount++) {
        // From top to bottom, repeatedly.
        stroke(240 + (strokeCount % 5) * 110, { pxPerStep: 60 });
        runFor(500);
      }
      runFor(1000);
      expect(cutResult()).toMatchObject({ lost: 0 });
      expect(cutMeat()).toBeGreaterThan(0);
      click('DivaZaveCutResultWindow/exitBtn');
      runFor(500);
      return strokeCount;
    };

    const strokesForSmallFish = countStrokes(ANCHOVY);
    const strokesForGiant = countStrokes(GIANT);

    expect(strokesForGiant).toBeGreaterThan(3 * strokesForSmallFish);
  });

  /** Cuts up the fish on the board and returns the meat that was kept and lost. */
  const cutFishAndCountMeat = (pxPerStep: number) => {
    cutWholeFish(pxPerStep);
    const { get: kept, lost } = cutResult()!;
    return { kept, lost };
  };
  /** The window appears only if the fish is too hard for the player's knife. */
  const answerKnifeOffer = (button: 'btnClose' | 'videoBtn') => {
    if (windows.getOpenWindow(DivaZaveKnifeTrialWindow)) click(`DivaZaveKnifeTrialWindow/${button}`);
    runFor(300);
  };

  test.each([
    { player: 'a slow beginner', pxPerStep: 15, takesBetterKnife: false, minPercent: 100 },
    { player: 'a hasty beginner', pxPerStep: 45, takesBetterKnife: false, minPercent: 50 },
    {
      player: 'a frantic beginner with a better knife',
      pxPerStep: 60,
      takesBetterKnife: true,
      minPercent: 100,
    },
  ])(
    '$player gets at least $minPercent percent of the meat from the first three fish',
    ({ pxPerStep, takesBetterKnife, minPercent }) => {
      openBoard(SARDINE, SARDINE, SARDINE);

      const meatOfEachFish = [1, 2, 3].map((fishNumber) => {
        answerKnifeOffer(takesBetterKnife ? 'videoBtn' : 'btnClose');
        const meat = cutFishAndCountMeat(pxPerStep);
        click(`DivaZaveCutResultWindow/${fishNumber < 3 ? 'nextBtn' : 'exitBtn'}`);
        runFor(ENTRY_MS);
        return meat;
      });

      const keptMeat = meatOfEachFish.reduce((sum, { kept }) => sum + kept, 0);
      const allMeat = meatOfEachFish.reduce((sum, { kept, lost }) => sum + kept + lost, 0);
      expect((100 * keptMeat) / allMeat).toBeGreaterThanOrEqual(minPercent);
    },
  );

  test('every knife cuts with its whole blade during fast strokes', () => {
    const pxPerMove = 70;
    /** Draws a knife across a column with a piece in every pixel. Returns the height of the part that is cut. */
    const cutHeightOf = (knife: Knife, layer: DisplayObject) => {
      const column = Array.from({ length: 400 }, (_, y) => new Piece(new DisplayObject().moveTo(500, y), 1));
      let cutHeight = 0;
      for (let x = 0; x < 1000; x += pxPerMove) {
        knife.moveTo(x, 400);
        const blade = knife.bladePointsIn(layer);
        cutHeight += findTouchedPieces(column, blade, { x: pxPerMove, y: 0 }, 50).length;
      }
      return cutHeight;
    };

    const bladeShares = DivaZaveKnifeLevels.map(({ Level }) => {
      const layer = new DisplayObject();
      const knife = new Knife(layer, Level);
      const [knifeView] = layer.children;
      return cutHeightOf(knife, layer) / knifeView!.height;
    });

    // The rest of the picture is the handle and the space above the blade.
    expect(Math.min(...bladeShares)).toBeGreaterThan(0.42);
  });

  test('the player can start a knife stroke on the progress bar', () => {
    const { x, y, width, height } = openBoard(GIANT).m_bar;
    const [barMiddleX, barMiddleY] = [x + width / 2, y + height / 2];

    input.down(FINGER, barMiddleX, barMiddleY);
    for (let fingerX = barMiddleX; fingerX < 1240; fingerX += 15) {
      input.move(FINGER, fingerX, barMiddleY);
      runFor(STEP_MS);
    }
    input.up(FINGER, 1240, y);

    expect(cutMeat()).toBeGreaterThan(0);
  });

  test('the player cannot cut a fish with knife strokes from right to left', () => {
    openBoard(ANCHOVY);

    input.down(FINGER, 1200, FISH_MIDDLE_Y);
    for (let x = 1200; x > 60; x -= 15) input.move(FINGER, x, FISH_MIDDLE_Y);
    expect(cutMeat()).toBe(0);

    // The way from one finger to another is no stroke, either.
    input.down(FINGER + 1, 1200, FISH_MIDDLE_Y + 40);
    input.move(FINGER, 100, FISH_MIDDLE_Y);
    expect(cutMeat()).toBe(0);
  });

  test('moving the mouse cuts a fish only while the mouse button is pressed', () => {
    const moveMouseAcross = () => {
      for (let x = 60; x < 1240; x += 15) input.move(MOUSE_ID, x, FISH_MIDDLE_Y);
    };
    openBoard(ANCHOVY);
    moveMouseAcross();
    expect(cutMeat()).toBe(0);

    // The untouched fish stays in the storage, so it is on the board again.
    click('DivaZaveWnd/closeBtn');
    runFor(500);
    expect(savedData().getFishListNum(MAP_ID)).toBe(1);
    openBoard();

    input.down(MOUSE_ID, 60, FISH_MIDDLE_Y);
    moveMouseAcross();
    expect(cutMeat()).toBeGreaterThan(0);
  });

  test.each([
    ['slow strokes', 'cut off', { pxPerStep: 12, stepsPerMove: 2 }],
    ['slow strokes at ten frames per second', 'cut off', { pxPerStep: 14, stepsPerMove: 6 }],
    ['fast strokes', 'waste', { pxPerStep: 40, stepsPerMove: 0.25 }],
  ])('two %s %s hard scales', (_, result, speed) => {
    openBoardWithHardFish();
    // Every fast stroke knocks the scales loose.
    vi.spyOn(Math, 'random').mockReturnValue(0.9);

    for (let i = 0; i < 2; i++) stroke(FISH_MIDDLE_Y, speed);

    expect(cutMeat() > 0).toBe(result === 'cut off');
  });

  test('a new player is offered a better knife after cutting the first fish', () => {
    openBoard(SARDINE, SARDINE);
    cutWholeFish(60);
    expect(cutResult()).toMatchObject({ lost: 0 });

    click('DivaZaveCutResultWindow/nextBtn');
    runFor(ENTRY_MS);

    expect(windows.getOpenWindow(DivaZaveKnifeTrialWindow)).toBeDefined();
  });

  test('the first knife needs two strokes to cut through hard fish scales', () => {
    openBoardWithHardFish();
    const { m_mouseComp: board } = windows.getOpenWindow(DivaZaveWnd)!.view;

    stroke(FISH_MIDDLE_Y);
    runFor(1000);
    expect(cutMeat()).toBe(0);
    const [, ...scales] = board.childrenOf(FishKill1)[0]!.childrenOf(Component);
    const scalePages = scales.map((scale) => scale.controllerAt(0).selectedPage);
    expect(new Set(scalePages)).toEqual(new Set(['whole', 'cracked']));

    stroke(FISH_MIDDLE_Y);
    expect(cutMeat()).toBeGreaterThan(0);
  });

  test('a knife from a video cuts through hard fish scales with one stroke', () => {
    openBoardWithHardFish();

    EventBus.Send(EventNames.MVC_VIDEO_KNIFE);
    stroke(FISH_MIDDLE_Y);

    expect(cutMeat()).toBeGreaterThan(0);
  });

  test('the player is offered the weakest knife that is strong enough for the fish', () => {
    endBeginnerHelp();
    const { ScaleHp } = DivaZaveFishList[SARDINE]!;
    const weakestSuitableKnife = DivaZaveKnifeLevels.findIndex(({ Atk }) => Atk >= ScaleHp);

    openBoard(SARDINE);

    const offer = windows.getOpenWindow(DivaZaveKnifeTrialWindow)?.uiOpenData;
    expect(offer).toEqual({ level: weakestSuitableKnife });
  });

  test('the player keeps an uncut fish when leaving the cutting board', () => {
    openBoard(ANCHOVY, ANCHOVY);
    cutWholeFish();
    click('DivaZaveCutResultWindow/nextBtn');
    runFor(ENTRY_MS);

    click('DivaZaveWnd/closeBtn');
    runFor(500);

    expect(savedData().getFishListNum(MAP_ID)).toBe(1);
    expect(windows.getOpenWindow(DivaZaveWnd)).toBeUndefined();
  });

  test('the player can skip a fish while it slides onto the cutting board', () => {
    for (const fishId of [ANCHOVY, ANCHOVY]) savedData().addFishList(MAP_ID, fishId);
    windows.openWindow(DivaZaveWnd, { mapId: MAP_ID });
    runFor(300);

    click('DivaZaveWnd/nextBtn');
    expect(cutResult()).toMatchObject({ get: 0 });
    expect(savedData().getFishMeatNum(MAP_ID)).toBe(0);

    click('DivaZaveCutResultWindow/nextBtn');
    runFor(500);
    stroke(FISH_MIDDLE_Y);
    expect(cutMeat(), 'meat of the next fish').toBeGreaterThan(0);
  });
});

describe('cleaning monsters', () => {
  test('the player gets five times as many coins for cleaning a monster after a video', () => {
    const onPayment = vi.fn();
    EventBus.On(EventNames.MVC_FISH_CLEAR_FISH, null, onPayment);
    windows.openWindow(DivaZaveCleanResultWindow, { Coin: 30 });

    makeNextVideoLast(2000);
    click('DivaZaveCleanResultWindow/videoBtn');
    expect(onPayment).not.toHaveBeenCalled();

    runFor(2000);
    expect(onPayment).toHaveBeenCalledExactlyOnceWith(5 * 30);
  });

  function closePageDuringVideo(): void {
    makeNextVideoLast(1000);
    click('DivaZaveCleanResultWindow/videoBtn');
    runFor(500);
    storage.stopSaving();
    runFor(1000);
  }

  function cancelVideo(): void {
    endVideosAtOnce(1);
    click('DivaZaveCleanResultWindow/videoBtn');
    runFor(100);
  }

  const [turtle] = DivaZaveCleanFishList;

  test.each([
    ['pays for each barnacle', turtle!.Coin, () => click('DivaZaveCleanResultWindow/exitBtn')],
    ['also pays when the page is closed first', turtle!.Coin, () => {}],
    ['also pays when the page is closed during the video for more coins', turtle!.Coin, closePageDuringVideo],
    ['pays nothing when the player cancels the video for more coins', 0, cancelVideo],
  ])('a cleaned monster %s', (_, expectedCoins, leaveResultWindow) => {
    const { view } = windows.openWindow(CleanFishWnd, { mapId: OTHER_MAP_ID, clearIndex: 0 });
    runFor(ENTRY_MS);
    const { m_bar: progress } = view.m_ground;
    strokeUntil(() => progress.value === progress.max);
    expect(view.m_okHand.visible).toBe(true);

    click('CleanFishWnd/okBtn');
    leaveResultWindow();
    reloadGame();

    expect(savedData().getCoinDivaZave(OTHER_MAP_ID)).toBe(expectedCoins);
  });
});

describe('shop and collection', () => {
  /** Waits before the press, because quick double presses buy nothing. */
  function pressUpgradeButton(): void {
    runFor(500);
    click('ToolsWnd/upBtn');
  }

  test('a double press buys only one upgrade', () => {
    const video = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');
    savedData().addCoinDivaZave(MAP_ID, DivaZaveKnifeLevels[0]!.NextCoin);
    const { view } = windows.openWindow(ToolsWnd, { mapId: MAP_ID });

    for (let i = 0; i < 2; i++) click('ToolsWnd/upBtn');

    expect(savedData().getKnifeLevel(MAP_ID)).toBe(1);
    expect(savedData().getCoinDivaZave(MAP_ID)).toBe(0);
    // The second press would have started a video, because there are no coins left.
    expect(view.m_video.selectedPage).toBe('video');
    expect(video).not.toHaveBeenCalled();
  });

  test('a failed video does not upgrade the knife, but the next video does', () => {
    windows.openWindow(ToolsWnd, { mapId: MAP_ID });
    const FAILED = { code: 1 };
    vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockImplementationOnce((_caller, done) => done?.(FAILED));

    pressUpgradeButton();
    expect(savedData().getKnifeLevel(MAP_ID)).toBe(0);

    pressUpgradeButton();
    expect(savedData().getKnifeLevel(MAP_ID)).toBe(1);
  });

  test('videos can upgrade the knife of the current sea to the last level', () => {
    const lastLevel = DivaZaveKnifeLevels.length - 1;
    const { view } = windows.openWindow(ToolsWnd, { mapId: MAP_ID });

    for (let level = 0; level < lastLevel; level++) pressUpgradeButton();

    expect(savedData().getKnifeLevel(MAP_ID)).toBe(lastLevel);
    expect(savedData().getKnifeLevel(OTHER_MAP_ID), 'level in another sea').toBe(0);
    expect(view.m_levelTF.text).toBe('满级');
    expect(view.m_upBtn.enabled).toBe(false);
  });

  test('the player can buy a better rod and hook', () => {
    const { m_c1: selectedTool } = windows.openWindow(ToolsWnd, { mapId: MAP_ID }).view;
    const levelsAndCoins = () => ({
      rod: savedData().getRodLevel(MAP_ID),
      hook: savedData().getHookLevel(MAP_ID),
      coins: savedData().getCoinDivaZave(MAP_ID),
    });

    savedData().addCoinDivaZave(MAP_ID, DivaZaveRodLevels[0]!.NextCoin);
    selectedTool.selectedPage = 'rod';
    pressUpgradeButton();
    expect(levelsAndCoins()).toEqual({ rod: 1, hook: 0, coins: 0 });

    savedData().addCoinDivaZave(MAP_ID, DivaZaveHookLevels[0]!.NextCoin);
    selectedTool.selectedPage = 'hook';
    pressUpgradeButton();
    expect(levelsAndCoins()).toEqual({ rod: 1, hook: 1, coins: 0 });
  });

  test('the player gets unlimited bait after the third video', () => {
    const startBait = savedData().getBaitNum(MAP_ID);
    const [firstPack = 0, secondPack = 0, unlimitedBait] = DIVAZAVE_BAIT_PACKS;
    const watchVideo = () => {
      click('AddBaitWnd/videoBtn');
      return { bait: savedData().getBaitNum(MAP_ID), packs: savedData().getBuyBaitNum(MAP_ID) };
    };
    windows.openWindow(AddBaitWnd, { mapId: MAP_ID });

    expect(watchVideo()).toEqual({ bait: startBait + firstPack, packs: 1 });
    expect(watchVideo()).toEqual({ bait: startBait + firstPack + secondPack, packs: 2 });
    expect(watchVideo()).toEqual({ bait: unlimitedBait, packs: 2 });

    runFor(300);
    expect(windows.getOpenWindow(AddBaitWnd)).toBeUndefined();
  });

  test('the player can open each reward box of the fish collection only once', () => {
    // The first box opens with six kinds. The window is already known from before, with the box still closed.
    for (const fishId of [0, 1, 2, 3, 4]) savedData().addFishCollection(MAP_ID, fishId);
    windows.openWindow(CollectionWnd, { mapId: MAP_ID }).close();
    runFor(300);
    savedData().addFishCollection(MAP_ID, 5);
    const { view } = windows.openWindow(CollectionWnd, { mapId: MAP_ID });
    expect(view.m_boxBtn0.m_c1.selectedPage).toBe('ready');

    click('CollectionWnd/boxBtn0');
    click('DivaZaveBoxRewardWindow/videoBtn');
    runFor(300);
    const coinsWithVideo = 10 * DivaZaveBoxCoins[0]!.Coin;
    expect(savedData().getCoinDivaZave(MAP_ID)).toBe(coinsWithVideo);

    // The first box is already open, and the second one is still closed.
    click('CollectionWnd/boxBtn0');
    click('CollectionWnd/boxBtn1');
    expect(savedData().getCoinDivaZave(MAP_ID)).toBe(coinsWithVideo);
  });
});

test('every fish and tool has a picture', () => {
  const { components, pictures = {} } = content;
  const neededPictures = [
    ...DivaZaveFishList.map(({ Img }) => Img),
    ...DivaZaveKnifeLevels.map(({ img }) => img),
    ...[...DivaZaveRodLevels, ...DivaZaveHookLevels].map(({ res }) => res),
  ];
  const neededComponents = [
    // Treasures have none. They never lie on the cutting board.
    ...DivaZaveFishList.map(({ KillComp }) => KillComp).filter(Boolean),
    ...DivaZaveCleanFishList.map(({ KillComp }) => KillComp),
    ...DivaZaveKnifeLevels.map(({ res }) => res),
  ];

  const componentNames = new Set(components.map(({ name }) => name));
  expect(neededPictures.filter((name) => !pictures[name])).toEqual([]);
  expect(neededComponents.filter((name) => !componentNames.has(name))).toEqual([]);
});
