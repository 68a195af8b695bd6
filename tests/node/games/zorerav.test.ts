import { beforeEach, describe, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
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
  D,
  dropOn,
  findHero,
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

const endLevel = (hasWon: boolean) => EventBus.Send(EventNames.MVC_Show_Result, [hasWon]);

describe('Zorerav', () => {
  beforeEach(() => startPlatformer(ZoreravGameWnd));

  // ---- Controls

  test('the player moves in the direction of the key that was pressed last', () => {
    const xBefore = hero.x;
    input.keyDown(A);
    input.keyDown(D);
    input.keyUp(A);

    runFor(300);

    expect(hero.x).toBeGreaterThan(xBefore + 100);
    input.releaseAll();
  });

  test('pressing the jump key again in the air does not change the jump', () => {
    const floorY = hero.y;
    tap(SPACE);
    runFor(150);

    tap(SPACE);
    runFor(100);
    const HEIGHT_AFTER_250_MS = 146;
    expect(floorY - hero.y).toBeCloseTo(HEIGHT_AFTER_250_MS, 0);

    runFor(400);
    expect(hero.y).toBeCloseTo(floorY, 0);
    expect(player.canJump).toBe(true);
  });

  test('the player stops rising when the jump button is released', () => {
    const floorY = hero.y;
    for (const jump of ['first jump', 'second jump']) {
      game.onJumpDown(true);
      runFor(100);
      game.onJumpDown(false);
      const yAtRelease = hero.y;
      expect(floorY - yAtRelease, jump).toBeGreaterThan(80);

      runFor(50);
      expect(hero.y, jump).toBeGreaterThanOrEqual(yAtRelease);

      runFor(350);
      expect(hero.y, jump).toBeCloseTo(floorY, 0);
    }
  });

  test.each([
    { control: 'key', hold: () => input.keyDown(D) },
    { control: 'button', hold: () => press('ZoreravGameWnd/rightBtn', 2) },
  ])('a $control that is held while the level restarts moves the player at once', ({ hold }) => {
    hold();
    endLevel(false);
    runFor(500);
    click('ZoreravResultWnd/closeBtn');
    findHero();
    const xAtStart = hero.x;

    runFor(500);

    expect(hero.x).toBeGreaterThan(xAtStart + 100);
    input.releaseAll();
  });

  // ---- Obstacles

  test("a dizzy player can't move, and afterwards follows the key that is held", () => {
    dropOn(levelObject('fire1'));
    runFor(250);
    for (let lastX = 0; Math.abs(hero.x - lastX) > 0.1; runStep()) lastX = hero.x;
    const xOnGround = hero.x;

    input.keyDown(D);
    tap(SPACE);
    runFor(200);
    expect(player.knockBack.isActive).toBe(true);
    expect(hero.x).toBeCloseTo(xOnGround, 0);

    runFor(1500);
    expect(hero.x).toBeGreaterThan(xOnGround + 100);
    input.releaseAll();
  });

  test.each(bothLevels)('the player can continue after any fire of $levelName', ({ level }) => {
    startLevel(level);
    levelObject('boss1').dispose();
    const fires = game.m_map!.children.filter(({ name }) => levelMarkerOf(name) === 'fire');

    for (const fire of fires) {
      dropOn(fire, -2);
      runFor(250);
      expect(player.knockBack.isActive, fire.name).toBe(true);

      for (let ms = 0; ms < 6000 && player.knockBack.isActive; ms += 100) runFor(100);
      expect(player.knockBack.isActive, fire.name).toBe(false);
      expect(hero.x, fire.name).toBeLessThan(fire.x - 200);
    }
  });

  test('a walking enemy turns back at the posts on both sides', () => {
    const POST_WIDTH = 40;
    const [walker, leftPost, rightPost] = ['man1', 'redP1', 'redP2'].map(levelObject) as [
      DisplayObject,
      DisplayObject,
      DisplayObject,
    ];
    hero.x = rightPost.x + 400;
    levelObject('boss1').dispose();

    const walkerXs = Array.from({ length: 80 }, () => {
      runFor(100);
      return walker.x;
    });

    expect(Math.min(...walkerXs) - leftPost.x - POST_WIDTH).toBeCloseTo(0, -1);
    expect(Math.max(...walkerXs) + walker.width - rightPost.x).toBeCloseTo(0, -1);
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
    const hunter = levelObject('boss1');
    hero.x = hunter.x + 400;
    for (let ms = 0; ms < 4000 && topWindow() !== 'ZoreravResultWnd'; ms += 100) runFor(100);
    expect(topWindow()).toBe('ZoreravResultWnd');
    return hunter;
  };

  test('after the hunter has caught the player, the level restarts with a waiting hunter', () => {
    const { x: waitingX } = levelObject('boss1');
    const oldHunter = letHunterCatchPlayer();
    expect(oldHunter.x).toBeGreaterThan(waitingX);

    click('ZoreravResultWnd/closeBtn');
    runFor(1000);

    expect(oldHunter.disposed).toBe(true);
    expect(levelObject('boss1').x).toBe(waitingX);
  });

  test('reaching the goal after being caught does not win the level', () => {
    const FIRST_LEVEL = 0;
    letHunterCatchPlayer();

    endLevel(true);
    click('ZoreravResultWnd/closeBtn');
    runFor(1000);

    expect(game.m_level).toBe(FIRST_LEVEL);
  });

  // ---- Help and results

  const buttonAtHand = () => {
    const { m_hand, m_rightBtn, m_jumpBtn } = game.view.m_gameUI;
    if (!m_hand.visible) return 'none';
    if (Math.abs(m_rightBtn.x - m_hand.x) < 5) return 'run';
    return Math.abs(m_jumpBtn.x - m_hand.x) < 5 ? 'jump' : 'unknown';
  };

  test("the tutorial's hand shows how to run until the player holds the button", () => {
    expect(buttonAtHand()).toBe('run');
    holdKeys(200, D);
    expect(buttonAtHand()).toBe('none');

    // A player who only taps the button needs help again.
    for (let taps = 0; taps < 4; taps++) {
      holdKeys(100, D);
      runFor(100);
    }
    expect(buttonAtHand()).toBe('run');

    holdKeys(400, D);
    runFor(100);
    expect(buttonAtHand()).toBe('none');
  });

  test("the tutorial's hand points at the jump button when the player is stuck at an obstacle", () => {
    levelObject('boss1').dispose();

    for (const fire of ['fire1', 'fire3']) {
      hero.x = levelObject(fire).x - 150;
      runFor(3000);
      expect(buttonAtHand(), fire).toBe('jump');
    }

    const flag = levelObject('save1');
    hero.moveTo(flag.x - hero.width - 20, flag.y + flag.height - hero.height);
    runFor(3000);
    expect(buttonAtHand(), 'flag').toBe('jump');
  });

  test.each([
    { levelName: 'the first level', level: 0, title: '闯关成功！' },
    { levelName: 'the last level', level: 1, title: '全部通关！' },
  ])('the result window has the title $title after $levelName', ({ level, title }) => {
    game.m_level = level;

    endLevel(true);

    const { view } = WindowMgr.Instance.stack.at(-1)!;
    expect(view.getController('result')?.selectedPage).toBe('won');
    expect(view.getChild('title')?.text).toBe(title);
  });

  test('the background is wide enough for the end of the longest level', () => {
    const { m_backdrop } = game.view;
    hero.x = levelObject('end').x - 200;
    runFor(1500);

    for (const { x, width } of [m_backdrop.m_far, m_backdrop.m_near]) {
      expect(x + width).toBeGreaterThanOrEqual(m_backdrop.width);
    }
  });

  // ---- Checkpoints

  test('the player has no checkpoint after declining to buy one', () => {
    dropOn(levelObject('save2'));
    click('ZoreravSaveWnd/closeBtn');

    click('ZoreravGameWnd/saveBtn');

    expect(WindowMgr.Instance.stack.at(-1)?.uiOpenData).toEqual({ has: false });
  });

  test('the player gets a checkpoint only after watching the whole video', () => {
    dropOn(levelObject('save2'));
    makeNextVideoLast(2000);

    click('ZoreravSaveWnd/saveBtn');
    expect(game.m_hasSavePoint).toBe(false);
    runFor(2000);
    expect(game.m_hasSavePoint).toBe(true);
  });

  test('the player loses a checkpoint when the level restarts', () => {
    dropOn(levelObject('save2'));
    click('ZoreravSaveWnd/saveBtn');
    expect(game.m_hasSavePoint).toBe(true);

    game.onReGame(false);

    expect(game.m_hasSavePoint).toBe(false);
  });

  test('when the player returns to a checkpoint, the hunter is 700 px behind them', () => {
    const [flag, hunter] = [levelObject('save2'), levelObject('boss1')];
    hunter.x = flag.x - 300;
    dropOn(flag);
    click('ZoreravSaveWnd/saveBtn');
    hero.x = 200;
    runFor(500);
    hunter.x = flag.x + 300;

    click('ZoreravGameWnd/saveBtn');
    click('ZoreravGoWnd/goBtn');

    expect(hero.x).toBe(flag.x);
    expect(Math.abs(flag.x - 700 - hunter.x)).toBeLessThan(50);
    // The checkpoint isn't offered again, and the hunter doesn't catch the player at once.
    runFor(1000);
    expect(topWindow()).toBe('ZoreravGameWnd');
  });

  test('opening the game ZoreravMeat unloads the package of the game Zorerav', () => {
    EventBus.Send(EventNames.MVC_GO_HOME);

    launch('ZoreravMeat');
    runFor(4000);

    expect(topWindow()).toBe('ZoreravMeatGameWnd');
    expect(WindowMgr.Instance.getOpenWindow(ZoreravMeatGameWnd)!.m_map!.getChild('ren1')).toBeTruthy();
    expect(UiPackage.get('Zorerav')).toBeNull();
  });
});

test("the player's long arm rescues a person in range", () => {
  startPlatformer(ZoreravMeatGameWnd);
  const [nearPerson, farPerson] = [levelObject('ren1'), levelObject('ren2')];
  const farPersonXBefore = farPerson.x;
  const hasArm = () => hero.children.some(({ name }) => name === 'Cj');

  hero.moveTo(nearPerson.x - 190, nearPerson.y - 10);
  runStep();
  expect(hasArm()).toBe(true);
  expect(nearPerson.disposed).toBe(false);

  holdKeys(3000, A);
  expect(hasArm()).toBe(false);
  expect(nearPerson.disposed).toBe(true);
  expect(game.view.m_gameUI.m_bar.m_tf.text).toBe('1/59');

  // The other person is still running to and fro.
  expect(farPerson.disposed).toBe(false);
  expect(farPerson.x).not.toBe(farPersonXBefore);
});
