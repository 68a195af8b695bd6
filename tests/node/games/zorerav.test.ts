/*
 * Drives the two platformer games with simulated keys, fingers and game time, and checks
 * positions, windows and the data of the game window. The `beforeEach` of each group calls
 * `startPlatformer`, which sets the shared bindings `game`, `hero` and `player`. A restarted level
 * has a new hero, so `closeResult` and `startLevel` look it up again, and a test must read `hero`
 * after them, not before. Many tests put the hero, the hunter or a checkpoint situation in place
 * directly instead of playing up to it, and then let time run.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input, runFor, runStep } from '#engine';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, press } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { UiPackage } from '#toolkit';
import '../../../src/games/zorerav/launch.ts';
import { levelMarkerOf } from '../../../src/games/zorerav/game/markers.ts';
import { ZoreravMeatGameWnd } from '../../../src/games/zorerav/meat/ZoreravMeatGameWnd.ts';
import { ZoreravGameWnd } from '../../../src/games/zorerav/zorerav/ZoreravGameWnd.ts';
import {
  A,
  bothLevels,
  closeResult,
  D,
  dropOn,
  game,
  hero,
  levelObject,
  player,
  SPACE,
  startLevel,
  startPlatformer,
  tap,
  topWindow,
} from './zoreravHero.ts';

/**
 * Skips the run through the level. The event takes its arguments as an array, and the single flag
 * tells whether the level was won.
 */
const reachGoal = () => EventBus.Send(EventNames.MVC_Show_Result, [true]);
const loseLevel = () => EventBus.Send(EventNames.MVC_Show_Result, [false]);
/**
 * Reads the shared binding `player` at call time, so it asks the current script even after a level
 * has started again.
 */
const isDizzy = () => player.knockBack.isActive;
/** Otherwise, the hunter would catch a player who stands still. */
const removeHunter = () => levelObject('boss1').dispose();

describe('Zorerav', () => {
  beforeEach(() => startPlatformer(ZoreravGameWnd));

  // ---- Controls

  test('the player runs in the direction of the key that was pressed last', () => {
    const { x: startX } = hero;

    // D goes down last and must win over A, although A is still held during the first 300 ms.
    input.keyDown(A);
    input.keyDown(D);
    runFor(300);
    const { x: xWithBothKeys } = hero;
    expect(xWithBothKeys).toBeGreaterThan(startX + 50);

    // Letting go of the older key must not stop the run, because D is still down.
    input.keyUp(A);
    runFor(300);
    expect(hero.x).toBeGreaterThan(xWithBothKeys + 50);
    input.releaseAll();
  });

  test('pressing the jump key again in the air does not change the jump', () => {
    const NORMAL_HEIGHT_AFTER_250_MS = 146;
    const { y: floorY } = hero;

    // The first pass presses nothing in the air and confirms the height of a plain jump. The
    // second taps after 150 ms, and both are measured 250 ms after takeoff.
    for (const pressInTheAir of [() => {}, () => tap(SPACE)]) {
      tap(SPACE);
      runFor(150);
      pressInTheAir();
      runFor(100);
      // With 0 digits, a difference below 0.5 px passes, so heights between 145.5 and 146.5 are
      // accepted. Since y grows downwards, the height is the floor minus the hero.
      expect(floorY - hero.y).toBeCloseTo(NORMAL_HEIGHT_AFTER_250_MS, 0);

      // 650 ms after takeoff the hero must be on the floor again, which is also the starting point
      // of the second pass.
      runFor(400);
      expect(hero.y).toBeCloseTo(floorY, 0);
    }
  });

  test('the player stops rising when the jump button is released', () => {
    const floorY = hero.y;
    // The second round shows that an early release leaves nothing behind that would shorten or
    // block the next jump.
    for (const jump of ['first jump', 'second jump']) {
      game.onJumpDown(true);
      runFor(100);
      game.onJumpDown(false);
      const yAtRelease = hero.y;
      expect(floorY - yAtRelease, jump).toBeGreaterThan(80);

      // A larger y is lower on the screen, so this demands that the hero is no higher 50 ms after
      // the release than at the release.
      runFor(50);
      expect(hero.y, jump).toBeGreaterThanOrEqual(yAtRelease);

      runFor(350);
      expect(hero.y, jump).toBeCloseTo(floorY, 0);
    }
  });

  // Number of the finger that stays on the run button while `closeResult` clicks the result
  // window.
  const OTHER_FINGER = 2;

  test.each([
    ['key', () => input.keyDown(D)],
    ['button', () => press('ZoreravGameWnd/rightBtn', OTHER_FINGER)],
  ])('a %s that is held while the level restarts moves the player at once', (_, hold) => {
    // The input starts before the level is lost and is not repeated, so the new level has to take
    // over a key or button that is already down.
    hold();
    loseLevel();
    runFor(500);
    closeResult();
    // Must come after `closeResult`, which makes `hero` point to the player of the restarted
    // level.
    const { x: startX } = hero;

    runFor(500);

    expect(hero.x).toBeGreaterThan(startX + 100);
    input.releaseAll();
  });

  // ---- Obstacles

  function runUntilHeroLiesStill(): void {
    // Gives the drop and the throw time to begin. Without it, the loop could end while the hero
    // has not moved sideways yet.
    runFor(250);
    let previousX = 0;
    while (Math.abs(hero.x - previousX) > 0.1) {
      previousX = hero.x;
      runStep();
    }
  }

  test("a dizzy player can't run or jump, and afterwards follows the key that is held", () => {
    dropOn(levelObject('fire1'));
    runUntilHeroLiesStill();
    const { x: dizzyX, y: dizzyY } = hero;

    // D stays down while the tap is over at once, so after the dizziness the held key alone can
    // still have an effect.
    input.keyDown(D);
    tap(SPACE);
    runFor(200);
    expect(isDizzy()).toBe(true);
    expect(hero.x).toBeCloseTo(dizzyX, 0);
    expect(hero.y).toBeCloseTo(dizzyY, 0);

    runFor(1500);
    expect(hero.x).toBeGreaterThan(dizzyX + 100);
    input.releaseAll();
  });

  test.each(bothLevels)('every fire of %s throws the player back and makes them dizzy', (_, { level }) => {
    startLevel(level);
    // Has to follow `startLevel`, because a restart brings the hunter back.
    removeHunter();
    const fires = game.m_map!.children.filter(({ name }) => levelMarkerOf(name) === 'fire');

    for (const fire of fires) {
      // The hero's lower edge starts 20 px above the fire, and its left edge 2 px to the left of
      // the fire's.
      dropOn(fire, -2);
      runFor(250);
      expect(isDizzy(), fire.name).toBe(true);

      // Waits at most 6 seconds. If the dizziness doesn't end, the next check fails with the name
      // of the fire instead of the loop running on.
      for (let ms = 0; ms < 6000 && isDizzy(); ms += 100) runFor(100);
      expect(isDizzy(), `${fire.name}, some time later`).toBe(false);
      expect(hero.x, fire.name).toBeLessThan(fire.x - 200);
    }
  });

  test('a walking enemy turns back at the posts on both sides', () => {
    const [walker, leftPost, rightPost] = [levelObject('man1'), levelObject('redP1'), levelObject('redP2')];
    removeHunter();
    // Walkers start when the player has passed them.
    hero.x = rightPost.x + 400;

    // Samples 8 seconds in steps of 100 ms. The smallest and largest x stand for the two turning
    // points, which may lie slightly between samples.
    const walkerXs = Array.from({ length: 80 }, () => {
      runFor(100);
      return walker.x;
    });

    // A precision of -1 accepts differences below 5 px. The walker's left edge is compared with
    // the right edge of the left post, and its right edge with the left edge of the right post.
    expect(Math.min(...walkerXs)).toBeCloseTo(leftPost.x + leftPost.width, -1);
    expect(Math.max(...walkerXs) + walker.width).toBeCloseTo(rightPost.x, -1);
  });

  // ---- The hunter

  test('the hunter waits until the player has passed it', () => {
    const hunter = levelObject('boss1');
    const startX = hunter.x;
    runFor(1000);
    expect(hunter.x).toBe(startX);

    hero.x = startX + 400;
    runFor(500);

    expect(hunter.x).toBeGreaterThan(startX);
  });

  /** Runs past the waiting hunter and stands still until it has caught the player. */
  const letHunterCatchPlayer = () => {
    // Fetched before the wait, because after a restart the same name belongs to another hunter.
    const hunter = levelObject('boss1');
    hero.x = hunter.x + 400;
    // No key is held, so the hero stands still. The loop ends early when the result window opens,
    // and the check below tells that apart from a timeout.
    for (let ms = 0; ms < 4000 && topWindow() !== 'ZoreravResultWnd'; ms += 100) runFor(100);
    expect(topWindow()).toBe('ZoreravResultWnd');
    return hunter;
  };

  test('after the hunter has caught the player, the level restarts with a new hunter', () => {
    const { x: waitingX } = levelObject('boss1');
    const oldHunter = letHunterCatchPlayer();
    expect(oldHunter.x).toBeGreaterThan(waitingX);

    closeResult();
    runFor(1000);

    expect(oldHunter.disposed).toBe(true);
    expect(levelObject('boss1').x).toBe(waitingX);

    // The new hunter can catch the player, too.
    letHunterCatchPlayer();
  });

  test('reaching the goal after being caught does not win the level', () => {
    const FIRST_LEVEL = 0;
    letHunterCatchPlayer();

    // The result of the defeat is already open when this event arrives. It must not turn the
    // defeat into a win, so closing the window has to lead back to level 0.
    reachGoal();
    closeResult();
    runFor(1000);

    expect(game.m_level).toBe(FIRST_LEVEL);
  });

  // ---- Help and results

  const buttonAtHand = () => {
    // Compares x alone and tolerates 5 px. The answer 'unknown' shows a hand that is visible but
    // points elsewhere.
    const { m_hand, m_rightBtn, m_jumpBtn } = game.view.m_gameUI;
    if (!m_hand.visible) return 'none';
    if (Math.abs(m_rightBtn.x - m_hand.x) < 5) return 'run';
    return Math.abs(m_jumpBtn.x - m_hand.x) < 5 ? 'jump' : 'unknown';
  };

  test("the tutorial's hand points at the run button while the player stands still or only taps it", () => {
    const [TAP_MS, SHORT_RUN_MS, RUN_MS] = [100, 200, 400];
    // The extra 100 ms after the release give the hand time to react before a check reads it.
    const holdRightKey = (ms: number) => {
      holdKeys(ms, D);
      runFor(100);
    };
    expect(buttonAtHand(), 'at the start').toBe('run');

    holdRightKey(SHORT_RUN_MS);
    expect(buttonAtHand(), 'after a short run').toBe('none');

    holdRightKey(RUN_MS);
    expect(buttonAtHand(), 'after a run').toBe('none');

    // Four taps add up to 400 ms of holding, as much as RUN_MS, but they must not count as a run.
    for (let taps = 0; taps < 4; taps++) holdRightKey(TAP_MS);
    expect(buttonAtHand(), 'after four taps').toBe('run');

    holdRightKey(RUN_MS);
    expect(buttonAtHand(), 'after another run').toBe('none');
  });

  test("the tutorial's hand points at the jump button when the player is stuck at an obstacle", () => {
    const buttonAtHandWhenStuck = () => {
      runFor(3000);
      return buttonAtHand();
    };
    removeHunter();

    for (const fire of ['fire1', 'fire3']) {
      hero.x = levelObject(fire).x - 150;
      expect(buttonAtHandWhenStuck(), fire).toBe('jump');
    }

    const checkpoint = levelObject('save1');
    const groundY = checkpoint.y + checkpoint.height;
    // Puts the hero's feet level with the bottom of the checkpoint and its right edge 20 px to the
    // left of it. With a checkpoint at 1000 and a width of 60, x becomes 920.
    hero.moveTo(checkpoint.x - hero.width - 20, groundY - hero.height);
    expect(buttonAtHandWhenStuck(), 'checkpoint').toBe('jump');
  });

  test.each([
    ['闯关成功！', 'the first level', 0],
    ['全部通关！', 'the last level', 1],
  ])('the result window has the title %s after %s', (title, _, level) => {
    // Setting the level directly saves playing the first one. The titles mean that one level, or
    // the whole game, has been completed.
    game.m_level = level;

    reachGoal();

    const { view } = WindowMgr.Instance.stack.at(-1)!;
    expect(view.getController('result')?.selectedPage).toBe('won');
    expect(view.getChild('title')?.text).toBe(title);
  });

  test('the background is wide enough for the end of the first level, which is the longest', () => {
    const { m_backdrop: backdrop } = game.view;
    // Stops 200 px short of the goal and gives the layers of the background time to follow.
    hero.x = levelObject('end').x - 200;
    runFor(1500);

    for (const { x, width } of [backdrop.m_far, backdrop.m_near]) {
      const rightEdge = x + width;
      // A layer that has moved left has a negative x. For instance, a width of 3000 at x = -1900
      // ends at 1100, which still fills a backdrop 1000 px wide.
      expect(rightEdge).toBeGreaterThanOrEqual(backdrop.width);
    }
  });

  // ---- Checkpoints

  const offerCheckpoint = () => dropOn(levelObject('save2'));
  const buyCheckpoint = () => {
    offerCheckpoint();
    click('ZoreravSaveWnd/saveBtn');
  };
  const checkpointButton = 'ZoreravGameWnd/saveBtn';

  test('a player who declines a checkpoint has none, but can buy it when they touch it again', () => {
    offerCheckpoint();
    click('ZoreravSaveWnd/closeBtn');

    click(checkpointButton);
    expect(WindowMgr.Instance.stack.at(-1)?.uiOpenData).toMatchObject({ has: false });
    click('ZoreravGoWnd/okBtn');

    buyCheckpoint();
    expect(game.m_hasSavePoint).toBe(true);
  });

  test('the player gets a checkpoint at the end of the video, and loses it when the level restarts', () => {
    // By default the video is over at once, as the test above relies on. Two seconds make the
    // state during the video observable.
    makeNextVideoLast(2000);

    buyCheckpoint();
    expect(game.m_hasSavePoint, 'during the video').toBe(false);

    runFor(2000);
    expect(game.m_hasSavePoint, 'after the video').toBe(true);

    game.onReGame(false);
    expect(game.m_hasSavePoint, 'after the restart').toBe(false);
  });

  test('a player who returns to a checkpoint is 700 px ahead of the hunter', () => {
    const [checkpoint, hunter] = [levelObject('save2'), levelObject('boss1')];
    hunter.x = checkpoint.x - 300;
    buyCheckpoint();
    // The player goes back to the start, and the hunter runs past the checkpoint.
    hero.x = 200;
    runFor(500);
    // The hunter is now 300 px ahead of the checkpoint. To be 700 px behind, it has to be moved
    // back by 1000 px when the player returns.
    hunter.x = checkpoint.x + 300;

    click(checkpointButton);
    click('ZoreravGoWnd/goBtn');
    expect(hero.x).toBe(checkpoint.x);
    expect(hero.x - hunter.x).toBeCloseTo(700);

    runFor(1000);
    expect(topWindow(), 'no new offer, and not caught').toBe('ZoreravGameWnd');
  });

  test('opening the game ZoreravMeat unloads the package of the game Zorerav', () => {
    // Shows that the package was loaded, so that its absence at the end proves the unloading.
    expect(UiPackage.get('Zorerav')).not.toBeNull();
    EventBus.Send(EventNames.MVC_GO_HOME);

    launch('ZoreravMeat');
    runFor(4000);

    const newMap = WindowMgr.Instance.getOpenWindow(ZoreravMeatGameWnd)!.m_map!;
    const personToRescue = newMap.getChild('ren1');
    expect(topWindow()).toBe('ZoreravMeatGameWnd');
    expect(personToRescue).toBeTruthy();
    expect(UiPackage.get('Zorerav')).toBeNull();
  });
});

describe('ZoreravMeat', () => {
  beforeEach(() => startPlatformer(ZoreravMeatGameWnd));

  test("the player's long arm rescues a person in range, even while the player runs away", () => {
    const JUST_IN_RANGE_PX = 190;
    const ARM = 'Cj';
    const person = levelObject('ren1');
    const state = () => ({
      isReachingOut: hero.children.some(({ name }) => name === ARM),
      isRescued: person.disposed,
    });

    hero.moveTo(person.x - JUST_IN_RANGE_PX, person.y - 10);
    // A single step is enough for the arm to appear, but the rescue itself has to take longer.
    runStep();
    expect(state()).toEqual({ isReachingOut: true, isRescued: false });

    // The player runs away to the left.
    holdKeys(3000, A);
    expect(state()).toEqual({ isReachingOut: false, isRescued: true });
    expect(game.view.m_gameUI.m_bar.m_tf.text, 'number of rescued people').toBe('1/59');
  });

  test('a person who is out of range keeps running and is not rescued', () => {
    const OUT_OF_RANGE_PX = 500;
    const person = levelObject('ren2');
    const { x: startX } = person;

    hero.moveTo(person.x - OUT_OF_RANGE_PX, person.y - 10);
    runFor(1000);

    expect(person.x).not.toBe(startX);
    expect(person.disposed).toBe(false);
  });
});
