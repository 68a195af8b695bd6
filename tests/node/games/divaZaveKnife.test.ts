/*
 * Plays the fish-cutting board, the monster cleaning, the shop and the collection as a player
 * would. Simulated strokes and presses go in, `runFor` moves the engine's time on, and the outcome
 * is read from open windows, sent events and the save. A board test usually puts fish into the
 * save before it opens the window, waits until the first fish has arrived, and then strokes across
 * it until the meat counter or result window shows the outcome. A new game starts before each
 * test, and mocks are removed afterwards. The last test compares the data tables with the content.
 */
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
import { DivaZaveMapFishLists } from '../../../src/games/divaZave/data/DivaZaveMapFishLists.ts';
import { DivaZaveRodLevels } from '../../../src/games/divaZave/data/DivaZaveRodLevels.ts';
import { DivaZaveCleanFishList } from '../../../src/games/divaZave/data/DivaZaveSeaMonsters.ts';
import { AddBaitWnd } from '../../../src/games/divaZave/knife/AddBaitWnd.ts';
import { Knife } from '../../../src/games/divaZave/knife/board/Knife.ts';
import { findTouchedPieces, Piece } from '../../../src/games/divaZave/knife/board/Piece.ts';
import { CleanFishWnd } from '../../../src/games/divaZave/knife/CleanFishWnd.ts';
import { CollectionWnd } from '../../../src/games/divaZave/knife/CollectionWnd.ts';
import { DivaZaveBoxRewardWindow } from '../../../src/games/divaZave/knife/DivaZaveBoxRewardWindow.ts';
import { DivaZaveCleanResultWindow } from '../../../src/games/divaZave/knife/DivaZaveCleanResultWindow.ts';
import { DivaZaveCutResultWindow } from '../../../src/games/divaZave/knife/DivaZaveCutResultWindow.ts';
import { DivaZaveKnifeTrialWindow } from '../../../src/games/divaZave/knife/DivaZaveKnifeTrialWindow.ts';
import { DivaZaveWnd } from '../../../src/games/divaZave/knife/DivaZaveWnd.ts';
import { ToolsWnd } from '../../../src/games/divaZave/knife/ToolsWnd.ts';
import '../../../src/games/divaZave/launch.ts';
import { FishKill1 } from '../../../src/games/divaZave/ui/GameDivaZave.gen.ts';
import { failNextVideo } from './divaZaveHero.ts';

/**
 * Almost all tests use MAP_ID. The other sea is there to show that coins and levels are kept per
 * sea.
 */
const [OTHER_MAP_ID, MAP_ID] = [0, 1];
/** Each piece needs one stroke with the first knife. */
const ANCHOVY = 0;
/** Each piece needs two strokes with the first knife. */
const SARDINE = 1;
const GIANT = 20;
/**
 * A lower bound, not the exact amount: the meat of a completely cut small fish has to be above
 * this number.
 */
const MIN_MEAT_OF_SMALL_FISH = 40;
const [FINGER, OTHER_FINGER] = [1, 2];
/** Time until the first fish lies on the board. */
const ENTRY_MS = 1100;
/**
 * A default stroke covers 1240 - 60 = 1180 px, so it starts and ends beside a small fish and
 * crosses its whole length.
 */
const [BOARD_LEFT_X, BOARD_RIGHT_X] = [60, 1240];
/** A stroke at this height crosses the middle of small fish. */
const FISH_MIDDLE_Y = 420;

const { Instance: windows } = WindowMgr;
/**
 * Looks the instance up again on each call, so a test that reloads the game in between reads the
 * current save and not an object from before the reload.
 */
const savedData = () => GameData.inst;
/**
 * Undefined as long as the result window is closed. `cutWholeFish` and `countStrokes` use this as
 * their sign that the fish isn't finished yet.
 */
const cutResult = () => windows.getOpenWindow(DivaZaveCutResultWindow)?.uiOpenData;
/**
 * The amount of meat that the player has cut off the current fish: 12 if the board shows "12/40". Each scale that comes
 * off gives some.
 */
const cutMeatAmount = () => Number.parseInt(windows.getOpenWindow(DivaZaveWnd)!.view.m_fishScale.text, 10);

beforeEach(() => startGame('DivaZave', content, ...knifeFigures));
afterEach(() => {
  // Without this, a fixed `Math.random` from one test would also decide what happens to the scales
  // in the tests after it.
  vi.restoreAllMocks();
});

/**
 * The fish go into the save first, because the window is given just the id of the sea and not the
 * fish. They come onto the board in the order of the arguments. When this returns, the first fish
 * is in place and can be cut.
 */
function openBoard(...fishIds: readonly number[]) {
  for (const fishId of fishIds) savedData().addFishList(MAP_ID, fishId);
  const { view } = windows.openWindow(DivaZaveWnd, { mapId: MAP_ID });
  runFor(ENTRY_MS);
  return view;
}

interface Stroke {
  readonly y?: number;
  readonly fromX?: number;
  readonly toX?: number;
  /**
   * The speed of the finger, measured per engine step and not per report. Changing
   * `reportsPerSecond` therefore changes how far the finger jumps between two reports, but not how
   * fast it is.
   */
  readonly pxPerStep?: number;
  /** How often the device reports the position of the finger. */
  readonly reportsPerSecond?: number;
}

/** Slides a finger across the board, by default through the middle of a small fish from left to right. */
function stroke({
  y = FISH_MIDDLE_Y,
  fromX = BOARD_LEFT_X,
  toX = BOARD_RIGHT_X,
  pxPerStep = 15,
  reportsPerSecond = 60,
}: Stroke = {}): void {
  // Example: at 10 reports per second, a report comes every 100 ms and covers 100 / STEP_MS times
  // `pxPerStep`. At 30 reports per second, it comes about every 33 ms and covers a third of that
  // distance, so the speed stays the same.
  const msPerReport = 1000 / reportsPerSecond;
  const pxPerReport = (pxPerStep * msPerReport) / STEP_MS;
  // 1 for a stroke to the right and -1 for one to the left. The loop below counts the distance
  // upwards in both cases and needs the sign just for the position.
  const direction = Math.sign(toX - fromX);
  input.down(FINGER, fromX, y);
  for (let distance = 0; distance < Math.abs(toX - fromX); distance += pxPerReport) {
    input.move(FINGER, fromX + direction * distance, y);
    // Time has to pass between two reports. Without it, the whole stroke would happen in a single
    // moment and would have no meaningful speed.
    runFor(msPerReport);
  }
  input.up(FINGER, toX, y);
}

/** Strokes at different heights until the work on the board is done. */
function strokeUntil(isDone: () => boolean, speed?: Pick<Stroke, 'pxPerStep'>): void {
  // The limit of 60 strokes ends the loop if the work never gets done, so that the test fails
  // instead of hanging.
  for (let i = 0; i < 60 && !isDone(); i++) {
    // Ten heights from 300 to 705 px, 45 px apart. After the tenth stroke, the pattern starts
    // again at the top, so 60 strokes pass over the board six times. Scales that need more than
    // one hit get it in a later pass.
    stroke({ y: 300 + (i % 10) * 45, ...speed });
    runFor(100);
  }
  // Tells a finished job from a loop that has merely used up its strokes.
  expect(isDone()).toBe(true);
}

/**
 * Relies on the result window being closed at the start. If the window of the previous fish were
 * still open, this would return without a single stroke.
 */
const cutWholeFish = (speed?: Pick<Stroke, 'pxPerStep'>) =>
  strokeUntil(() => cutResult() !== undefined, speed);

/** After their first fish, players no longer get a better knife for free. */
function endBeginnerHelp(): void {
  // The save now has the meat of one fish, which is enough to end the help. The next line takes it
  // out again, so that it can't show up in the meat that a test checks.
  savedData().addFishMeatList(MAP_ID, 1);
  savedData().getFirstFishMeat(MAP_ID);
}

/** Opens a board with a fish that is too hard for the player's knife, and refuses the offer of a better one. */
function openBoardWithHardFish(): void {
  endBeginnerHelp();
  openBoard(SARDINE);
  // Closing the offer leaves the player with the first knife, which needs two strokes for each
  // scale of this fish. The wait afterwards gives the offer time to disappear before strokes
  // begin.
  click('DivaZaveKnifeTrialWindow/btnClose');
  runFor(300);
}

describe('the board', () => {
  test.each([15, 120])(
    'the player can cut up a whole fish with knife strokes of %i px per frame',
    (pxPerStep) => {
      // Two fish go onto the list but just one is cut. The count of 1 at the end shows that
      // cutting removes exactly the finished fish from the save.
      openBoard(ANCHOVY, SARDINE);

      cutWholeFish({ pxPerStep });

      const { get: meat, lost, Exit: hasLeftBoard } = cutResult()!;
      expect({ lost, hasLeftBoard }).toEqual({ lost: 0, hasLeftBoard: false });
      expect(meat).toBeGreaterThan(MIN_MEAT_OF_SMALL_FISH);
      expect(savedData().getFishListNum(MAP_ID), 'remaining fish').toBe(1);
    },
  );

  test('the player gets the meat of a fish twice after a video', () => {
    // Each call takes the meat of one fish out of the save.
    const takeMeatFromSave = () => savedData().getFirstFishMeat(MAP_ID);
    openBoard(ANCHOVY);
    cutWholeFish();
    const { get: meat } = cutResult()!;

    click('DivaZaveCutResultWindow/videoBtn');

    // Two separate entries with the full amount are expected, not one entry with the double
    // amount. The order of the calls matters, since each one removes an entry.
    expect([takeMeatFromSave(), takeMeatFromSave()]).toEqual([meat, meat]);
  });

  test('a giant fish takes more than three times as many knife strokes as a small fish', () => {
    // Raises the knife by one level for each entry after the first, which ends at the best knife.
    // Both fish are then cut with the same knife, so the numbers of strokes differ because of the
    // fish and not because of the tool.
    for (const _nextLevel of DivaZaveKnifeLevels.slice(1)) savedData().setKnifeLevel(MAP_ID);

    const strokesForSmallFish = countStrokes(ANCHOVY);
    const strokesForGiant = countStrokes(GIANT);

    expect(strokesForGiant).toBeGreaterThan(3 * strokesForSmallFish);
  });

  /** Cuts up a fish from top to bottom, repeatedly. Returns the number of strokes. */
  function countStrokes(fishId: number): number {
    openBoard(fishId);
    let strokeCount = 0;
    // Stops after 100 strokes. If the fish still isn't finished then, there is no result window,
    // and the check for `lost: 0` below fails.
    for (; !cutResult() && strokeCount < 100; strokeCount++) {
      // Five heights from 240 to 680 px, 110 px apart. The steps are wider than in `strokeUntil`
      // and reach further up, since the same pattern has to serve for the giant too.
      stroke({ y: 240 + (strokeCount % 5) * 110, pxPerStep: 60 });
      runFor(500);
    }
    runFor(1000);
    expect(cutResult()).toMatchObject({ lost: 0 });
    expect(cutMeatAmount()).toBeGreaterThan(0);
    // Closes the board, so that the next call can open it again with another fish and starts with
    // no result window.
    click('DivaZaveCutResultWindow/exitBtn');
    runFor(500);
    return strokeCount;
  }

  const [REFUSE, WATCH_VIDEO] = ['btnClose', 'videoBtn'];
  /** Speeds of a finger, px per step. */
  const [SLOW, HASTY, FRANTIC] = [15, 45, 60];

  /** A window offers a better knife, but only if the fish is too hard for the player's own one. */
  function answerKnifeOffer(button: string): void {
    // The window may be missing, because the offer depends on the fish and on the knife that the
    // player has at that moment. In that case, there is nothing to press, and the test just waits.
    if (windows.getOpenWindow(DivaZaveKnifeTrialWindow)) click(`DivaZaveKnifeTrialWindow/${button}`);
    runFor(300);
  }

  test.each([
    ['a slow beginner gets all the meat', { pxPerStep: SLOW, knifeOffer: REFUSE, minPercent: 100 }],
    [
      'a hasty beginner gets at least half of the meat',
      { pxPerStep: HASTY, knifeOffer: REFUSE, minPercent: 50 },
    ],
    [
      'a frantic beginner with a better knife gets all the meat',
      { pxPerStep: FRANTIC, knifeOffer: WATCH_VIDEO, minPercent: 100 },
    ],
  ])('%s from the first three fish', (_, { pxPerStep, knifeOffer, minPercent }) => {
    const meat = { kept: 0, lost: 0 };
    openBoard(SARDINE, SARDINE, SARDINE);

    for (const fish of ['first', 'second', 'last']) {
      answerKnifeOffer(knifeOffer);
      cutWholeFish({ pxPerStep });
      meat.kept += cutResult()!.get;
      meat.lost += cutResult()!.lost;
      // After the last fish there is no next one, so the board is left with the exit button. After
      // the others, the wait lets the old result disappear and the next fish slide in, before the
      // next round looks for a knife offer.
      click(`DivaZaveCutResultWindow/${fish === 'last' ? 'exitBtn' : 'nextBtn'}`);
      runFor(ENTRY_MS);
    }

    // The share is taken over all three fish together. For example, 90 kept and 30 lost make 100 *
    // 90 / 120 = 75 percent, which is enough for the hasty beginner but not for the two cases that
    // demand 100.
    expect((100 * meat.kept) / (meat.kept + meat.lost)).toBeGreaterThanOrEqual(minPercent);
  });

  test('every knife cuts with its whole blade during fast strokes', () => {
    for (const { Level } of DivaZaveKnifeLevels) {
      const layer = new DisplayObject();
      const knife = new Knife(layer, Level);
      // The knife adds its picture to the layer it is given. As the layer is new, the picture is
      // the first child.
      const [knifeView] = layer.children;
      // The rest of the picture is the handle and the space above the blade.
      const minBladeHeight = 0.42 * knifeView!.height;

      expect(cutHeightOf(knife, layer), `knife level ${Level}`).toBeGreaterThan(minBladeHeight);
    }
  });

  /** Moves a knife quickly across a column with a piece in every pixel. Returns the height of the part that is cut. */
  function cutHeightOf(knife: Knife, layer: DisplayObject): number {
    // The knife stops at 0, 70, 140 and so on, so it goes from 490 to 560 and is never exactly at
    // the column's 500. Pieces are found because the search is also given the movement of 70 px,
    // not just the place where the blade ends up.
    const [columnX, columnHeight, pxPerMove, pieceSearchMargin] = [500, 400, 70, 50];
    const column = Array.from(
      { length: columnHeight },
      (_, y) => new Piece(new DisplayObject().moveTo(columnX, y), 1),
    );
    let cutPieceCount = 0;
    for (let knifeX = 0; knifeX < 2 * columnX; knifeX += pxPerMove) {
      knife.moveTo(knifeX, columnHeight);
      const blade = knife.bladePointsIn(layer);
      // There is one piece per pixel of height, so the number of pieces found is the cut height in
      // pixels.
      cutPieceCount += findTouchedPieces(column, blade, { x: pxPerMove, y: 0 }, pieceSearchMargin).length;
    }
    return cutPieceCount;
  }

  test('the player can start a knife stroke on the progress bar', () => {
    const { x, y, width, height } = openBoard(GIANT).m_bar;

    // The finger goes down in the middle of the bar and moves right from there. If the bar kept
    // the touch for itself, the knife would never start and the meat would stay at 0.
    stroke({ fromX: x + width / 2, y: y + height / 2 });

    expect(cutMeatAmount()).toBeGreaterThan(0);
  });

  // Sends bare moves, with no press before and no release after them. The tests below decide
  // themselves whether a finger or button is down.
  const moveAcrossFish = (pointerId: number) => {
    for (let x = BOARD_LEFT_X; x < BOARD_RIGHT_X; x += 15) input.move(pointerId, x, FISH_MIDDLE_Y);
  };

  test('a knife stroke to the left does not cut a fish', () => {
    openBoard(ANCHOVY);

    // Same height, length and speed as the default stroke, so the direction is the one thing that
    // can make the difference.
    stroke({ fromX: BOARD_RIGHT_X, toX: BOARD_LEFT_X });

    expect(cutMeatAmount()).toBe(0);
  });

  test('the knife stops following a finger when another finger touches the board', () => {
    openBoard(ANCHOVY);
    input.down(FINGER, BOARD_LEFT_X, FISH_MIDDLE_Y);
    // The first finger is still down when the second one arrives. The moves that follow belong to
    // the first finger and must have no effect.
    input.down(OTHER_FINGER, BOARD_RIGHT_X, FISH_MIDDLE_Y);

    moveAcrossFish(FINGER);

    expect(cutMeatAmount()).toBe(0);
  });

  test('moving the mouse cuts a fish only while the mouse button is pressed', () => {
    openBoard(ANCHOVY);

    // The same movement is made twice, first without and then with the button pressed. The check
    // in between makes sure that the first pass has cut nothing.
    moveAcrossFish(MOUSE_ID);
    expect(cutMeatAmount()).toBe(0);

    input.down(MOUSE_ID, BOARD_LEFT_X, FISH_MIDDLE_Y);
    moveAcrossFish(MOUSE_ID);
    expect(cutMeatAmount()).toBeGreaterThan(0);
  });

  /**
   * A fast stroke can knock a hard scale loose, so that it can't be cut off any more. Usually, this happens to half of
   * the scales.
   */
  const makeFastStrokesLoosenAllScales = () => vi.spyOn(Math, 'random').mockReturnValue(0.9);

  // At a low frame rate, the knife jumps far in each frame. If the strokes counted as fast ones, no scale would come off.
  test.each([30, 10])(
    'two slow knife strokes cut off the hard scales of a fish, even at %i frames per second',
    (frameRate) => {
      openBoardWithHardFish();
      makeFastStrokesLoosenAllScales();
      // At 10 reports per second, each jump is three times as long as at 30, although the finger
      // is equally fast. A knife that judged speed by the length of a jump would take this for a
      // fast stroke.
      const slowStroke = { pxPerStep: 14, reportsPerSecond: frameRate };

      stroke(slowStroke);
      stroke(slowStroke);

      expect(cutMeatAmount()).toBeGreaterThan(0);
    },
  );

  test('the player cannot cut off hard fish scales that a fast knife stroke has knocked loose', () => {
    openBoardWithHardFish();
    makeFastStrokesLoosenAllScales();
    // The opposite of the slow case: a jump covers 40 * 4.2 / STEP_MS px here, but 14 * 33.3 /
    // STEP_MS px in the slow stroke at 30 reports per second. The fast stroke thus has the shorter
    // jumps, and only distance over time shows that it is faster.
    const fastStroke = { pxPerStep: 40, reportsPerSecond: 240 };

    stroke(fastStroke);
    // The second stroke would cut off every scale that isn't loose.
    stroke(fastStroke);

    expect(cutMeatAmount()).toBe(0);
  });

  test('after cutting the first fish with a lent knife, a new player is offered the weakest suitable knife', () => {
    const { ScaleHp } = DivaZaveFishList[SARDINE]!;
    // Takes the first level whose attack reaches the hit points of a scale, which is the weakest
    // one as long as the levels are sorted by attack. If none did, the result would be -1 and the
    // comparison below would fail.
    const weakestSuitableKnife = DivaZaveKnifeLevels.findIndex(({ Atk }) => Atk >= ScaleHp);
    openBoard(SARDINE, SARDINE);

    // Such fast strokes lose no meat on the first fish, because the knife is lent. On the second
    // fish this help is over, so the offer appears.
    cutWholeFish({ pxPerStep: 60 });
    expect(cutResult()).toMatchObject({ lost: 0 });

    click('DivaZaveCutResultWindow/nextBtn');
    runFor(ENTRY_MS);
    const offer = windows.getOpenWindow(DivaZaveKnifeTrialWindow)?.uiOpenData;
    expect(offer).toEqual({ level: weakestSuitableKnife });
  });

  /** How the scales of the fish look: whole, cracked or loose. */
  function scaleStates(): Set<string> {
    const { m_mouseComp: board } = windows.getOpenWindow(DivaZaveWnd)!.view;
    // The first component of the fish is its body and has no scale state, so it is left out. The
    // set drops repeated states, which makes the result independent of the number of scales.
    const [_body, ...scales] = board.childrenOf(FishKill1)[0]!.childrenOf(Component);
    return new Set(scales.map((scale) => scale.controllerAt(0).selectedPage));
  }

  test('the first knife needs two strokes to cut off hard fish scales', () => {
    openBoardWithHardFish();

    stroke();
    // Gives the effects of the first stroke time to finish, so that the 0 below means that no
    // scale came off and not that the counter is late.
    runFor(1000);
    expect(cutMeatAmount()).toBe(0);
    // The stroke has missed the scales at the upper and lower edge.
    expect(scaleStates()).toEqual(new Set(['whole', 'cracked']));

    stroke();
    expect(cutMeatAmount()).toBeGreaterThan(0);
  });

  test('a knife that the player gets for watching a video cuts off hard fish scales with one stroke', () => {
    openBoardWithHardFish();

    // Sends the event directly instead of playing the video. The same fish needs two strokes in
    // the test above, so meat after one stroke must come from the new knife.
    EventBus.Send(EventNames.MVC_VIDEO_KNIFE);
    stroke();

    expect(cutMeatAmount()).toBeGreaterThan(0);
  });

  test('the player keeps an uncut fish when leaving the cutting board', () => {
    openBoard(ANCHOVY, ANCHOVY);
    cutWholeFish();
    click('DivaZaveCutResultWindow/nextBtn');
    runFor(ENTRY_MS);

    click('DivaZaveWnd/closeBtn');
    runFor(500);

    // Of the two fish, the first was cut and the second was already lying on the board. It still
    // counts as uncut and stays in the save.
    expect(savedData().getFishListNum(MAP_ID)).toBe(1);
    expect(windows.getOpenWindow(DivaZaveWnd)).toBeUndefined();
  });

  test('the player can skip a fish while it slides onto the cutting board', () => {
    for (const fishId of [ANCHOVY, ANCHOVY]) savedData().addFishList(MAP_ID, fishId);
    windows.openWindow(DivaZaveWnd, { mapId: MAP_ID });
    // `openBoard` can't be used here, because it waits for the full 1100 ms. After 275 ms, the
    // fish is still on its way.
    runFor(ENTRY_MS / 4);

    click('DivaZaveWnd/nextBtn');
    expect(cutResult()?.get, 'meat of the skipped fish').toBe(0);
    // Skipping shows a result with 0 meat, but must not leave an empty entry in the save.
    expect(savedData().getFishMeatNum(MAP_ID)).toBe(0);

    click('DivaZaveCutResultWindow/nextBtn');
    runFor(500);
    stroke();
    expect(cutMeatAmount(), 'meat of the next fish').toBeGreaterThan(0);
  });
});

describe('cleaning monsters', () => {
  test('the player gets five times as many coins for cleaning a monster after a video', () => {
    const onPayment = vi.fn();
    EventBus.On(EventNames.MVC_FISH_CLEAR_FISH, null, onPayment);
    windows.openWindow(DivaZaveCleanResultWindow, { Coin: 30 });

    makeNextVideoLast(2000);
    // The press starts a video of 2000 ms, and no coins may be paid before it ends. Afterwards, a
    // single payment of 5 * 30 = 150 is expected, not 30 followed by 120.
    click('DivaZaveCleanResultWindow/videoBtn');
    expect(onPayment).not.toHaveBeenCalled();

    runFor(2000);
    expect(onPayment).toHaveBeenCalledExactlyOnceWith(5 * 30);
  });

  function closePageDuringVideo(): void {
    makeNextVideoLast(1000);
    click('DivaZaveCleanResultWindow/videoBtn');
    runFor(500);
    // From here on, nothing reaches the storage, as if the page were gone. The video still runs to
    // its end, but the reload afterwards finds the save as it was in the middle of the video.
    storage.stopSaving();
    runFor(1000);
  }

  function cancelVideo(): void {
    endVideosAtOnce(1);
    click('DivaZaveCleanResultWindow/videoBtn');
    runFor(100);
  }

  // The first row of the table, matching the `clearIndex: 0` with which the test opens the
  // cleaning window.
  const coinsForMonster = DivaZaveCleanFishList[0]!.Coin;

  test.each([
    [
      'brings coins when the player closes the result',
      { leaveResult: () => click('DivaZaveCleanResultWindow/exitBtn'), expectedCoins: coinsForMonster },
    ],
    [
      'brings coins even if the page is closed before the result',
      // The test itself reloads the page right afterwards.
      { leaveResult: () => {}, expectedCoins: coinsForMonster },
    ],
    [
      'brings coins even if the page is closed during the video for more coins',
      { leaveResult: closePageDuringVideo, expectedCoins: coinsForMonster },
    ],
    [
      'brings no coins after the player has cancelled the video for more coins',
      { leaveResult: cancelVideo, expectedCoins: 0 },
    ],
  ])('a cleaned monster %s', (_, { leaveResult, expectedCoins }) => {
    const { view } = windows.openWindow(CleanFishWnd, { mapId: OTHER_MAP_ID, clearIndex: 0 });
    runFor(ENTRY_MS);
    const { m_bar: progressBar } = view.m_ground;
    // The work is done when the bar is full. The hand at the OK button must then be visible, and
    // the result follows after the press.
    strokeUntil(() => progressBar.value === progressBar.max);
    expect(view.m_okHand.visible, 'hand at the OK button').toBe(true);

    click('CleanFishWnd/okBtn');
    leaveResult();
    // The coins are read after a reload, so they count only if they have reached the storage and
    // not just the memory.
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
    // Exactly the price of the first upgrade. One purchase leaves 0 coins, so a second one could
    // only be paid for with a video.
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
    // Affects a single video. With no coins in the save, both presses below start one: the first
    // fails and leaves the level at 0, the second raises it to 1.
    failNextVideo();

    pressUpgradeButton();
    expect(savedData().getKnifeLevel(MAP_ID)).toBe(0);

    pressUpgradeButton();
    expect(savedData().getKnifeLevel(MAP_ID)).toBe(1);
  });

  test('videos can upgrade the knife of the current sea to the last level', () => {
    const lastLevel = DivaZaveKnifeLevels.length - 1;
    const { view } = windows.openWindow(ToolsWnd, { mapId: MAP_ID });

    // Without coins, the button starts a video.
    for (let level = 0; level < lastLevel; level++) pressUpgradeButton();

    expect(savedData().getKnifeLevel(MAP_ID)).toBe(lastLevel);
    expect(savedData().getKnifeLevel(OTHER_MAP_ID), 'level in another sea').toBe(0);
    expect(view.m_levelTF.text).toBe('满级');
    expect(view.m_upBtn.enabled).toBe(false);

    const { m_c1: selectedTool } = view;
    // The button was disabled for the knife, which is at its last level. The rod is still at its
    // first level, so choosing it must enable the button again.
    selectedTool.selectedPage = 'rod';
    expect(view.m_upBtn.enabled, 'button for another tool').toBe(true);
  });

  test('the player can buy a better rod and hook', () => {
    const { m_c1: selectedTool } = windows.openWindow(ToolsWnd, { mapId: MAP_ID }).view;
    // A function, so that each check reads the levels and coins at that moment. Comparing all
    // three together also shows that buying one tool leaves the other alone.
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
    // The first two entries are added to the bait that the player has. The third is the new amount
    // itself, which is why the last check expects it without any sum, and why the number of
    // limited packs stays at 2.
    const [firstPack, secondPack, unlimitedBait] = DIVAZAVE_BAIT_PACKS;
    const watchVideo = () => {
      click('AddBaitWnd/videoBtn');
      return { bait: savedData().getBaitNum(MAP_ID), limitedPacks: savedData().getBuyBaitNum(MAP_ID) };
    };
    windows.openWindow(AddBaitWnd, { mapId: MAP_ID });

    expect(watchVideo()).toEqual({ bait: startBait + firstPack!, limitedPacks: 1 });
    expect(watchVideo()).toEqual({ bait: startBait + firstPack! + secondPack!, limitedPacks: 2 });
    expect(watchVideo()).toEqual({ bait: unlimitedBait, limitedPacks: 2 });

    runFor(300);
    expect(windows.getOpenWindow(AddBaitWnd)).toBeUndefined();
  });

  test('the player can open a reward box only once, after catching enough kinds of fish', () => {
    // Each box needs the same number of new kinds.
    const kindsForFirstBox = Math.ceil(DivaZaveMapFishLists[MAP_ID]!.length / DivaZaveBoxCoins.length);
    const videoFactor = 10;
    const coinsWithVideo = videoFactor * DivaZaveBoxCoins[0]!.Coin;
    const coins = () => savedData().getCoinDivaZave(MAP_ID);

    // One kind is still missing, so the box stays closed.
    for (let kind = 1; kind < kindsForFirstBox; kind++) savedData().addFishCollection(MAP_ID, kind);
    windows.openWindow(CollectionWnd, { mapId: MAP_ID });
    click('CollectionWnd/boxBtn0');
    click('CollectionWnd/btnClose');
    runFor(300);
    expect(coins()).toBe(0);

    savedData().addFishCollection(MAP_ID, kindsForFirstBox);
    windows.openWindow(CollectionWnd, { mapId: MAP_ID });
    click('CollectionWnd/boxBtn0');
    click('DivaZaveBoxRewardWindow/videoBtn');
    runFor(300);
    expect(coins()).toBe(coinsWithVideo);

    // The box has already been emptied, so pressing it again must neither open a reward window nor
    // change the coins.
    click('CollectionWnd/boxBtn0');
    // The second box needs more kinds.
    click('CollectionWnd/boxBtn1');
    expect(windows.getOpenWindow(DivaZaveBoxRewardWindow)).toBeUndefined();
    expect(coins()).toBe(coinsWithVideo);
  });
});

test('every fish and tool has its picture and its component', () => {
  const { components, pictures = {} } = content;
  const neededPictures = [
    ...DivaZaveFishList.map(({ Img }) => Img),
    ...DivaZaveKnifeLevels.map(({ img }) => img),
    ...[...DivaZaveRodLevels, ...DivaZaveHookLevels].map(({ res }) => res),
  ];
  // Fish, monsters and knives also have a component for the cutting board. Treasures are never cut up.
  const neededComponents = [
    ...DivaZaveFishList.flatMap(({ KillComp }) => KillComp ?? []),
    ...DivaZaveCleanFishList.map(({ KillComp }) => KillComp),
    ...DivaZaveKnifeLevels.map(({ res }) => res),
  ];

  const componentNames = new Set(components.map(({ name }) => name));
  // Comparing the missing names with an empty list, instead of counting them, makes a failure show
  // which ones are missing.
  expect(neededPictures.filter((name) => !pictures[name])).toEqual([]);
  expect(neededComponents.filter((name) => !componentNames.has(name))).toEqual([]);
});
