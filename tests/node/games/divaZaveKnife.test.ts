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

const SEA = 1;
/** Each piece needs one stroke with the first knife. */
const ANCHOVY = 0;
/** Each piece needs two strokes with the first knife. */
const SARDINE = 1;
const GIANT = 20;
const FINGER = 1;
const ENTRY_MS = 1100;

const { Instance: windows } = WindowMgr;
const save = () => GameData.inst;
const result = () => windows.getOpenWindow(DivaZaveCutResultWindow)?.uiOpenData;

function openBoard(...fish: readonly number[]) {
  for (const each of fish) save().addFishList(SEA, each);
  const { view } = windows.openWindow(DivaZaveWnd, { mapId: SEA });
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
function cutAll(isDone: () => boolean, speed?: number): void {
  for (let i = 0; i < 60 && !isDone(); i++) {
    stroke(300 + (i % 10) * 45, speed);
    runFor(100);
  }
  expect(isDone()).toBe(true);
}

beforeEach(() => startGame('DivaZave', content, ...knifeFigures));

/** After this, the player no longer gets a knife for their first fish. */
function haveCutBefore(): void {
  save().addFishMeatList(SEA, 1);
  save().getFirstFishMeat(SEA);
}

function losePageInVideo(): void {
  makeNextVideoLast(1000);
  click('DivaZaveCleanResultWindow/videoBtn');
  runFor(500);
  storage.stopSaving();
  runFor(1000);
}

function giveVideoUp(): void {
  endVideosAtOnce(1);
  click('DivaZaveCleanResultWindow/videoBtn');
  runFor(100);
}

describe('the board', () => {
  test.each([15, 120])('a whole fish becomes meat, also when the finger moves by %i px a step', (speed) => {
    openBoard(ANCHOVY, SARDINE);
    cutAll(() => result() !== undefined, speed);
    expect(result()).toMatchObject({ lost: 0, Exit: false });
    expect(save().getFishListNum(SEA)).toBe(1);
    click('DivaZaveCutResultWindow/videoBtn');
    expect([1, 2].map(() => save().getFirstFishMeat(SEA))).toEqual([result()!.get, result()!.get]);
    expect(result()!.get).toBeGreaterThan(40);
  });

  test('a giant slides over the board part by part, and takes several times as long as a sprat', () => {
    for (let level = 1; level < DivaZaveKnifeLevels.length; level++) save().setKnifeLevel(SEA);
    const strokes = [ANCHOVY, GIANT].map((fish) => {
      const view = openBoard(fish);
      let count = 0;
      for (; !result() && count < 100; count++) {
        // From top to bottom, repeatedly.
        stroke(240 + (count % 5) * 110, 60);
        runFor(500);
      }
      runFor(1000);
      expect(result()).toMatchObject({ lost: 0 });
      expect(view.m_fishScale.text).not.toMatch(/^0/);
      click('DivaZaveCutResultWindow/exitBtn');
      runFor(500);
      return count;
    });
    expect(strokes[1]).toBeGreaterThan(strokes[0]! * 3);
  });

  test.each([
    { player: 'steady', speed: 15, answer: 'btnClose', share: 1 },
    { player: 'clumsy', speed: 45, answer: 'btnClose', share: 0.5 },
    { player: 'sly', speed: 60, answer: 'videoBtn', share: 1 },
  ])('a $player beginner gets at least $share of the meat of his first fish', ({ speed, answer, share }) => {
    openBoard(SARDINE, SARDINE, SARDINE);
    let [got, whole] = [0, 0];
    for (let fish = 0; fish < 3; fish++) {
      if (windows.getOpenWindow(DivaZaveKnifeTrialWindow)) click(`DivaZaveKnifeTrialWindow/${answer}`);
      runFor(300);
      cutAll(() => result() !== undefined, speed);
      const { get, lost } = result()!;
      got += get;
      whole += get + lost;
      click(`DivaZaveCutResultWindow/${fish < 2 ? 'nextBtn' : 'exitBtn'}`);
      runFor(ENTRY_MS);
    }
    expect(got / whole).toBeGreaterThanOrEqual(share);
  });

  test('every knife cuts with the whole length of its blade, however fast it is', () => {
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

  test('a giant can be cut from the progress bar on', () => {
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

  test('strokes to the left and a finger elsewhere cut nothing', () => {
    const view = openBoard(ANCHOVY);
    const before = view.m_fishScale.text;
    input.down(FINGER, 1200, 420);
    for (let x = 1200; x > 60; x -= 15) input.move(FINGER, x, 420);
    input.down(FINGER + 1, 1200, 460);
    input.move(FINGER, 100, 420);
    expect(view.m_fishScale.text).toBe(before);
  });

  test('a mouse cuts while it is pressed, and not when it only passes', () => {
    const view = openBoard(ANCHOVY);
    const before = view.m_fishScale.text;
    const pass = () => {
      for (let x = 60; x < 1240; x += 15) input.move(MOUSE_ID, x, 420);
    };
    pass();
    expect(view.m_fishScale.text).toBe(before);
    click('DivaZaveWnd/closeBtn');
    runFor(500);
    expect(save().getFishListNum(SEA)).toBe(1);

    openBoard();
    input.down(MOUSE_ID, 60, 420);
    pass();
    expect(windows.getOpenWindow(DivaZaveWnd)?.view.m_fishScale.text).not.toBe(before);
  });

  test.each([
    { speed: 12, steps: 2, wastes: false },
    // Ten frames per second.
    { speed: 14, steps: 6, wastes: false },
    { speed: 40, steps: 0.25, wastes: true },
  ])('a stroke of $speed px a step wastes scales: $wastes', ({ speed, steps, wastes }) => {
    haveCutBefore();
    openBoard(SARDINE);
    click('DivaZaveKnifeTrialWindow/btnClose');
    runFor(300);
    vi.spyOn(Math, 'random').mockReturnValue(0.9);
    for (let i = 0; i < 2; i++) stroke(420, speed, steps);
    vi.restoreAllMocks();
    const { view } = windows.getOpenWindow(DivaZaveWnd)!;
    expect(view.m_fishScale.text.startsWith('0/')).toBe(wastes);
  });

  test('a first fish comes off whole however hastily it is cut; for the second one has one’s own knife', () => {
    openBoard(SARDINE, SARDINE);
    cutAll(() => result() !== undefined, 60);
    expect(result()).toMatchObject({ lost: 0 });
    click('DivaZaveCutResultWindow/nextBtn');
    runFor(ENTRY_MS);
    expect(windows.getOpenWindow(DivaZaveKnifeTrialWindow)).toBeDefined();
  });

  test('hard scales take two slow strokes and show the first, or a better knife for a video', () => {
    haveCutBefore();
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

  test('a fish that nobody touched stays, whatever came before it', () => {
    openBoard(ANCHOVY, ANCHOVY);
    cutAll(() => result() !== undefined);
    click('DivaZaveCutResultWindow/nextBtn');
    runFor(ENTRY_MS);
    click('DivaZaveWnd/closeBtn');
    runFor(500);
    expect(save().getFishListNum(SEA)).toBe(1);
    expect(windows.getOpenWindow(DivaZaveWnd)).toBeUndefined();
  });

  test('a fish can be sent away while it still comes; no meat is saved, and the next one is there at once', () => {
    for (const each of [ANCHOVY, ANCHOVY]) save().addFishList(SEA, each);
    const { view } = windows.openWindow(DivaZaveWnd, { mapId: SEA });
    runFor(300);
    click('DivaZaveWnd/nextBtn');
    expect(result()).toMatchObject({ get: 0 });
    expect(save().getFishMeatNum(SEA)).toBe(0);
    click('DivaZaveCutResultWindow/nextBtn');
    runFor(500);
    stroke(420);
    expect(view.m_fishScale.text).not.toMatch(/^0\//);
  });

  test('a guest pays five times as much when the video has ended', () => {
    const paid = vi.fn();
    EventBus.On(EventNames.MVC_FISH_CLEAR_FISH, null, paid);
    windows.openWindow(DivaZaveCleanResultWindow, { Coin: 30 });
    makeNextVideoLast(2000);
    click('DivaZaveCleanResultWindow/videoBtn');
    expect(paid).not.toHaveBeenCalled();
    runFor(2000);
    expect(paid).toHaveBeenCalledExactlyOnceWith(150);
  });

  test.each([
    ['as soon as the player takes it', 1, () => click('DivaZaveCleanResultWindow/exitBtn')],
    ['also when the page goes before that', 1, () => {}],
    ['also when it goes in the middle of the video for more', 1, losePageInVideo],
    ['but nothing to whoever gives up the video for more', 0, giveVideoUp],
  ])('a guest pays for each barnacle, %s', (_, share, goOn) => {
    windows.openWindow(CleanFishWnd, { mapId: 0, clearIndex: 0 });
    runFor(ENTRY_MS);
    const bar = () => windows.getOpenWindow(CleanFishWnd)!.view.m_ground.m_bar;
    cutAll(() => bar().value === bar().max);
    expect(windows.getOpenWindow(CleanFishWnd)!.view.m_okHand.visible).toBe(true);
    click('CleanFishWnd/okBtn');
    goOn();
    reloadGame();
    expect(save().getCoinDivaZave(0)).toBe(DivaZaveCleanFishList[0]!.Coin * share);
  });
});

describe('windows on deck', () => {
  test('tools are paid with coins as long as they last, then with videos, up to the last level', () => {
    const video = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');
    save().addCoinDivaZave(SEA, DivaZaveKnifeLevels[0]!.NextCoin);
    const { view } = windows.openWindow(ToolsWnd, { mapId: SEA });
    // A second press in quick succession must not buy anything.
    for (let i = 0; i < 2; i++) click('ToolsWnd/upBtn');
    expect([save().getKnifeLevel(SEA), save().getCoinDivaZave(SEA)]).toEqual([1, 0]);
    expect([view.m_video.selectedPage, video.mock.calls.length]).toEqual(['video', 0]);

    const pressLater = () => {
      runFor(500);
      click('ToolsWnd/upBtn');
    };
    video.mockImplementationOnce((_caller, done) => done?.({ code: 1 }));
    pressLater();
    expect(save().getKnifeLevel(SEA)).toBe(1);
    for (let level = 1; level < DivaZaveKnifeLevels.length - 1; level++) pressLater();
    expect(view.m_levelTF.text).toBe('满级');
    expect(view.m_upBtn.enabled).toBe(false);
    expect(save().getKnifeLevel(0)).toBe(0);

    const others = [DivaZaveRodLevels, DivaZaveHookLevels].map((levels, i) => {
      save().addCoinDivaZave(SEA, levels[0]!.NextCoin);
      view.m_c1.selectedIndex = i + 1;
      pressLater();
      return [save().getRodLevel(SEA), save().getHookLevel(SEA), save().getCoinDivaZave(SEA)];
    });
    expect(others).toEqual([
      [1, 0, 0],
      [1, 1, 0],
    ]);
  });

  test('the bait of a day: 10, 20, then no end of it', () => {
    const bait = () => [save().getBaitNum(SEA), save().getBuyBaitNum(SEA)];
    windows.openWindow(AddBaitWnd, { mapId: SEA });
    const seen = [1, 2, 3].map(() => {
      click('AddBaitWnd/videoBtn');
      return bait();
    });
    expect(seen).toEqual([
      [20, 1],
      [40, 2],
      [-1, 2],
    ]);
    runFor(300);
    expect(windows.getOpenWindow(AddBaitWnd)).toBeUndefined();
  });

  test('a box of the collection opens once, with a fifth of the fish', () => {
    for (const fish of [0, 1, 2, 3, 4]) save().addFishCollection(SEA, fish);
    windows.openWindow(CollectionWnd, { mapId: SEA }).close();
    runFor(300);
    save().addFishCollection(SEA, 5);
    const { view } = windows.openWindow(CollectionWnd, { mapId: SEA });
    expect(view.m_boxBtn0.m_c1.selectedPage).toBe('ready');
    click('CollectionWnd/boxBtn0');
    click('DivaZaveBoxRewardWindow/videoBtn');
    runFor(300);
    click('CollectionWnd/boxBtn0');
    click('CollectionWnd/boxBtn1');
    expect(save().getCoinDivaZave(SEA)).toBe(1000);
  });
});

test('every fish has its picture and its view, every tool too', () => {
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
