import { beforeEach, describe, expect, test, vi } from 'vitest';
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

const MAP_ID = 1;
/** Each piece needs one stroke with the first knife. */
const ANCHOVY = 0;
/** Each piece needs two strokes with the first knife. */
const SARDINE = 1;
const GIANT = 20;
const FINGER = 1;
const ENTRY_MS = 1100;

const { Instance: windows } = WindowMgr;
const savedData = () => GameData.inst;
const cutResult = () => windows.getOpenWindow(DivaZaveCutResultWindow)?.uiOpenData;

function openBoard(...fish: readonly number[]) {
  for (const each of fish) savedData().addFishList(MAP_ID, each);
  const { view } = windows.openWindow(DivaZaveWnd, { mapId: MAP_ID });
  runFor(ENTRY_MS);
  return view;
}

/** Draws the knife across the board. `speed` is in px per step; the device reports a move every `steps` steps. */
function stroke(y: number, speed = 15, steps = 1): void {
  input.down(FINGER, 60, y);
  for (let x = 60; x < 1240; x += speed * steps) {
    input.move(FINGER, x, y);
    runFor(STEP_MS * steps);
  }
  input.up(FINGER, 1240, y);
}

/** Strokes across the whole fish until it is done. */
function cutWholeFish(isDone: () => boolean, speed?: number): void {
  for (let i = 0; i < 60 && !isDone(); i++) {
    stroke(300 + (i % 10) * 45, speed);
    runFor(100);
  }
  expect(isDone()).toBe(true);
}

beforeEach(() => startGame('DivaZave', content, ...knifeFigures));

/** After this, the player no longer gets a knife for their first fish. */
function endBeginnerHelp(): void {
  savedData().addFishMeatList(MAP_ID, 1);
  savedData().getFirstFishMeat(MAP_ID);
}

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

describe('the board', () => {
  test.each([15, 120])(
    'the player can cut up a whole fish with knife strokes of %i px per frame',
    (speed) => {
      openBoard(ANCHOVY, SARDINE);
      cutWholeFish(() => cutResult() !== undefined, speed);
      expect(cutResult()).toMatchObject({ lost: 0, Exit: false });
      expect(savedData().getFishListNum(MAP_ID)).toBe(1);
      click('DivaZaveCutResultWindow/videoBtn');
      expect([1, 2].map(() => savedData().getFirstFishMeat(MAP_ID))).toEqual([
        cutResult()!.get,
        cutResult()!.get,
      ]);
      expect(cutResult()!.get).toBeGreaterThan(40);
    },
  );

  test('a giant fish takes at least three times as many knife strokes as a small fish', () => {
    for (let level = 1; level < DivaZaveKnifeLevels.length; level++) savedData().setKnifeLevel(MAP_ID);
    const strokes = [ANCHOVY, GIANT].map((fish) => {
      const view = openBoard(fish);
      let count = 0;
      for (; !cutResult() && count < 100; count++) {
        // From top to bottom, repeatedly.
        stroke(240 + (count % 5) * 110, 60);
        runFor(500);
      }
      runFor(1000);
      expect(cutResult()).toMatchObject({ lost: 0 });
      expect(view.m_fishScale.text).not.toMatch(/^0/);
      click('DivaZaveCutResultWindow/exitBtn');
      runFor(500);
      return count;
    });
    expect(strokes[1]).toBeGreaterThan(strokes[0]! * 3);
  });

  test.each([
    { player: 'a slow beginner', speed: 15, trialAnswer: 'btnClose', minPercent: 100 },
    { player: 'a hasty beginner', speed: 45, trialAnswer: 'btnClose', minPercent: 50 },
    {
      player: 'a very hasty beginner with a knife from a video',
      speed: 60,
      trialAnswer: 'videoBtn',
      minPercent: 100,
    },
  ])(
    '$player gets at least $minPercent % of the meat from the first three fish',
    ({ speed, trialAnswer, minPercent }) => {
      openBoard(SARDINE, SARDINE, SARDINE);
      let [got, total] = [0, 0];
      for (let fish = 0; fish < 3; fish++) {
        if (windows.getOpenWindow(DivaZaveKnifeTrialWindow)) click(`DivaZaveKnifeTrialWindow/${trialAnswer}`);
        runFor(300);
        cutWholeFish(() => cutResult() !== undefined, speed);
        const { get, lost } = cutResult()!;
        got += get;
        total += get + lost;
        click(`DivaZaveCutResultWindow/${fish < 2 ? 'nextBtn' : 'exitBtn'}`);
        runFor(ENTRY_MS);
      }
      expect((100 * got) / total).toBeGreaterThanOrEqual(minPercent);
    },
  );

  test('every knife cuts with its whole blade during fast strokes', () => {
    const lengths = DivaZaveKnifeLevels.map(({ Level }) => {
      const layer = new DisplayObject();
      const knife = new Knife(layer, Level);
      const column = Array.from({ length: 400 }, (_, y) => new Piece(new DisplayObject().moveTo(500, y), 1));
      let cut = 0;
      for (let x = 0; x < 1000; x += 70) {
        knife.moveTo(x, 400);
        cut += findTouchedPieces(column, knife.bladePointsIn(layer), { x: 70, y: 0 }, 50).length;
      }
      return cut / layer.children[0]!.height;
    });
    // The rest of the picture is the handle and the space above the blade.
    expect(Math.min(...lengths)).toBeGreaterThan(0.42);
  });

  test('the player can start a knife stroke on the progress bar', () => {
    const view = openBoard(GIANT);
    const { x, y, width, height } = view.m_bar;
    input.down(FINGER, x + width / 2, y + height / 2);
    for (let to = x + width / 2; to < 1240; to += 15) {
      input.move(FINGER, to, y + height / 2);
      runFor(STEP_MS);
    }
    input.up(FINGER, 1240, y);
    expect(view.m_fishScale.text).not.toMatch(/^0/);
  });

  test('the player cannot cut a fish with knife strokes from right to left', () => {
    const view = openBoard(ANCHOVY);
    const textBefore = view.m_fishScale.text;
    input.down(FINGER, 1200, 420);
    for (let x = 1200; x > 60; x -= 15) input.move(FINGER, x, 420);
    input.down(FINGER + 1, 1200, 460);
    input.move(FINGER, 100, 420);
    expect(view.m_fishScale.text).toBe(textBefore);
  });

  test('moving the mouse cuts a fish only while the mouse button is pressed', () => {
    const view = openBoard(ANCHOVY);
    const before = view.m_fishScale.text;
    const moveMouseAcross = () => {
      for (let x = 60; x < 1240; x += 15) input.move(MOUSE_ID, x, 420);
    };
    moveMouseAcross();
    expect(view.m_fishScale.text).toBe(before);
    click('DivaZaveWnd/closeBtn');
    runFor(500);
    expect(savedData().getFishListNum(MAP_ID)).toBe(1);

    openBoard();
    input.down(MOUSE_ID, 60, 420);
    moveMouseAcross();
    expect(windows.getOpenWindow(DivaZaveWnd)?.view.m_fishScale.text).not.toBe(before);
  });

  test.each([
    { speed: 12, steps: 2, result: 'keeps' },
    // Ten frames per second.
    { speed: 14, steps: 6, result: 'keeps' },
    { speed: 40, steps: 0.25, result: 'wastes' },
  ])(
    'a stroke of $speed px per step, with an input event every $steps steps, $result hard scales',
    ({ speed, steps, result }) => {
      endBeginnerHelp();
      openBoard(SARDINE);
      click('DivaZaveKnifeTrialWindow/btnClose');
      runFor(300);
      vi.spyOn(Math, 'random').mockReturnValue(0.9);
      for (let i = 0; i < 2; i++) stroke(420, speed, steps);
      vi.restoreAllMocks();
      const { view } = windows.getOpenWindow(DivaZaveWnd)!;
      expect(view.m_fishScale.text.startsWith('0/')).toBe(result === 'wastes');
    },
  );

  test('a new player is offered a better knife after cutting the first fish', () => {
    openBoard(SARDINE, SARDINE);
    cutWholeFish(() => cutResult() !== undefined, 60);
    expect(cutResult()).toMatchObject({ lost: 0 });
    click('DivaZaveCutResultWindow/nextBtn');
    runFor(ENTRY_MS);
    expect(windows.getOpenWindow(DivaZaveKnifeTrialWindow)).toBeDefined();
  });

  test('the first knife needs two strokes to cut through hard fish scales', () => {
    endBeginnerHelp();
    const view = openBoard(SARDINE);
    expect(windows.getOpenWindow(DivaZaveKnifeTrialWindow)?.uiOpenData).toEqual({ level: 2 });
    click('DivaZaveKnifeTrialWindow/btnClose');
    runFor(300);
    stroke(420);
    expect(view.m_fishScale.text).toMatch(/^0\//);
    runFor(1000);
    const pages = view.m_mouseComp.childrenOf(FishKill1).flatMap((fish) =>
      fish
        .childrenOf(Component)
        .slice(1)
        .map((scale) => scale.controllerAt(0).selectedPage),
    );
    expect(new Set(pages)).toEqual(new Set(['whole', 'cracked']));
    stroke(420);
    expect(view.m_fishScale.text).not.toMatch(/^0\//);
    EventBus.Send(EventNames.MVC_VIDEO_KNIFE);
    const before = Number.parseInt(view.m_fishScale.text, 10);
    stroke(470);
    expect(Number.parseInt(view.m_fishScale.text, 10)).toBeGreaterThan(before);
  });

  test('the player keeps an uncut fish when leaving the cutting board', () => {
    openBoard(ANCHOVY, ANCHOVY);
    cutWholeFish(() => cutResult() !== undefined);
    click('DivaZaveCutResultWindow/nextBtn');
    runFor(ENTRY_MS);
    click('DivaZaveWnd/closeBtn');
    runFor(500);
    expect(savedData().getFishListNum(MAP_ID)).toBe(1);
    expect(windows.getOpenWindow(DivaZaveWnd)).toBeUndefined();
  });

  test('the player can skip a fish while it slides onto the cutting board', () => {
    for (const each of [ANCHOVY, ANCHOVY]) savedData().addFishList(MAP_ID, each);
    const { view } = windows.openWindow(DivaZaveWnd, { mapId: MAP_ID });
    runFor(300);
    click('DivaZaveWnd/nextBtn');
    expect(cutResult()).toMatchObject({ get: 0 });
    expect(savedData().getFishMeatNum(MAP_ID)).toBe(0);
    click('DivaZaveCutResultWindow/nextBtn');
    runFor(500);
    stroke(420);
    expect(view.m_fishScale.text).not.toMatch(/^0\//);
  });

  test('the player gets five times as many coins for cleaning a monster after a video', () => {
    const onPayment = vi.fn();
    EventBus.On(EventNames.MVC_FISH_CLEAR_FISH, null, onPayment);
    windows.openWindow(DivaZaveCleanResultWindow, { Coin: 30 });
    makeNextVideoLast(2000);
    click('DivaZaveCleanResultWindow/videoBtn');
    expect(onPayment).not.toHaveBeenCalled();
    runFor(2000);
    expect(onPayment).toHaveBeenCalledExactlyOnceWith(150);
  });

  test.each([
    ['pays for each barnacle', 1, () => click('DivaZaveCleanResultWindow/exitBtn')],
    ['also pays when the page is closed first', 1, () => {}],
    ['also pays when the page is closed during the video for more coins', 1, closePageDuringVideo],
    ['pays nothing when the player cancels the video for more coins', 0, cancelVideo],
  ])('a cleaned monster %s', (_, share, collectPayment) => {
    windows.openWindow(CleanFishWnd, { mapId: 0, clearIndex: 0 });
    runFor(ENTRY_MS);
    const bar = () => windows.getOpenWindow(CleanFishWnd)!.view.m_ground.m_bar;
    cutWholeFish(() => bar().value === bar().max);
    expect(windows.getOpenWindow(CleanFishWnd)!.view.m_okHand.visible).toBe(true);
    click('CleanFishWnd/okBtn');
    collectPayment();
    reloadGame();
    expect(savedData().getCoinDivaZave(0)).toBe(DivaZaveCleanFishList[0]!.Coin * share);
  });
});

describe('shop and collection', () => {
  test('the player can watch a video for an upgrade when coins are missing', () => {
    const video = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');
    savedData().addCoinDivaZave(MAP_ID, DivaZaveKnifeLevels[0]!.NextCoin);
    const { view } = windows.openWindow(ToolsWnd, { mapId: MAP_ID });
    // A second press in quick succession must not buy anything.
    for (let i = 0; i < 2; i++) click('ToolsWnd/upBtn');
    expect([savedData().getKnifeLevel(MAP_ID), savedData().getCoinDivaZave(MAP_ID)]).toEqual([1, 0]);
    expect([view.m_video.selectedPage, video.mock.calls.length]).toEqual(['video', 0]);

    const pressAfterDelay = () => {
      runFor(500);
      click('ToolsWnd/upBtn');
    };
    video.mockImplementationOnce((_caller, done) => done?.({ code: 1 }));
    pressAfterDelay();
    expect(savedData().getKnifeLevel(MAP_ID)).toBe(1);
    for (let level = 1; level < DivaZaveKnifeLevels.length - 1; level++) pressAfterDelay();
    expect(view.m_levelTF.text).toBe('满级');
    expect(view.m_upBtn.enabled).toBe(false);
    expect(savedData().getKnifeLevel(0)).toBe(0);

    const levelsAndCoins = [DivaZaveRodLevels, DivaZaveHookLevels].map((levels, i) => {
      savedData().addCoinDivaZave(MAP_ID, levels[0]!.NextCoin);
      view.m_c1.selectedIndex = i + 1;
      pressAfterDelay();
      return [
        savedData().getRodLevel(MAP_ID),
        savedData().getHookLevel(MAP_ID),
        savedData().getCoinDivaZave(MAP_ID),
      ];
    });
    expect(levelsAndCoins).toEqual([
      [1, 0, 0],
      [1, 1, 0],
    ]);
  });

  test('the player gets unlimited bait after the third video', () => {
    const bait = () => [savedData().getBaitNum(MAP_ID), savedData().getBuyBaitNum(MAP_ID)];
    windows.openWindow(AddBaitWnd, { mapId: MAP_ID });
    const baitAfterVideos = [1, 2, 3].map(() => {
      click('AddBaitWnd/videoBtn');
      return bait();
    });
    expect(baitAfterVideos).toEqual([
      [20, 1],
      [40, 2],
      [-1, 2],
    ]);
    runFor(300);
    expect(windows.getOpenWindow(AddBaitWnd)).toBeUndefined();
  });

  test('the player can open each reward box of the fish collection only once', () => {
    for (const fish of [0, 1, 2, 3, 4]) savedData().addFishCollection(MAP_ID, fish);
    windows.openWindow(CollectionWnd, { mapId: MAP_ID }).close();
    runFor(300);
    savedData().addFishCollection(MAP_ID, 5);
    const { view } = windows.openWindow(CollectionWnd, { mapId: MAP_ID });
    expect(view.m_boxBtn0.m_c1.selectedPage).toBe('ready');
    click('CollectionWnd/boxBtn0');
    click('DivaZaveBoxRewardWindow/videoBtn');
    runFor(300);
    click('CollectionWnd/boxBtn0');
    click('CollectionWnd/boxBtn1');
    expect(savedData().getCoinDivaZave(MAP_ID)).toBe(1000);
  });
});

test('every fish and tool has a picture', () => {
  const { components, pictures = {} } = content;
  const views = new Set(components.map(({ name }) => name));
  const missing = [
    ...DivaZaveFishList.filter(({ Img, KillComp }) => !pictures[Img] || (KillComp && !views.has(KillComp))),
    ...DivaZaveKnifeLevels.filter(({ res, img }) => !pictures[img] || !views.has(res)),
    ...[...DivaZaveRodLevels, ...DivaZaveHookLevels].filter(({ res }) => !pictures[res]),
    ...DivaZaveCleanFishList.filter(({ KillComp }) => !views.has(KillComp)),
  ];
  expect(missing).toEqual([]);
});
