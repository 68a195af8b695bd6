import { beforeEach, describe, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input, runFor, runStep } from '#engine';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, press } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { UiPackage } from '#toolkit';
import '../../../src/games/zorerav/launch.ts';
import { levelMarkerOf } from '../../../src/games/zorerav/game/markers.ts';
import { ZoreravMeatGameWnd } from '../../../src/games/zorerav/meat/ZoreravMeatGameWnd.ts';
import { ZoreravGameWnd } from '../../../src/games/zorerav/zorerav/ZoreravGameWnd.ts';
import {
  A,
  D,
  dropOn,
  findHero,
  game,
  hero,
  levelObject,
  player,
  SPACE,
  startPlatformer,
  tap,
  topWindow,
} from './zoreravHero.ts';

describe('Zorerav', () => {
  beforeEach(() => startPlatformer(ZoreravGameWnd));

  test('the player moves in the direction of the key that was pressed last', () => {
    const [{ x }, floor] = [hero, hero.y];
    input.keyDown(A);
    input.keyDown(D);
    input.keyUp(A);
    runFor(300);
    expect(hero.x).toBeGreaterThan(x + 100);
    input.keyUp(D);
    tap(SPACE);
    runFor(150);
    tap(SPACE);
    runFor(100);
    expect(floor - hero.y).toBeCloseTo(146, 0);
    runFor(400);
    expect([hero.y, player.canJump]).toEqual([expect.closeTo(floor, 0), true]);
  });

  test.each([
    ['key', () => input.keyDown(D)],
    ['button', () => press('ZoreravGameWnd/rightBtn', 2)],
  ])('a %s that is held while the level restarts moves the player at once', (_input, hold) => {
    hold();
    EventBus.Send(EventNames.MVC_Show_Result, [false]);
    runFor(500);
    click('ZoreravResultWnd/closeBtn');
    findHero();
    const { x } = hero;
    runFor(500);
    expect(hero.x).toBeGreaterThan(x + 100);
    input.releaseAll();
  });

  test('the player stops rising when the jump button is released', () => {
    const floor = hero.y;
    for (let i = 0; i < 2; i++) {
      game.onJumpDown(true);
      runFor(100);
      game.onJumpDown(false);
      const { y } = hero;
      runFor(50);
      expect([hero.y >= y, floor - y > 80]).toEqual([true, true]);
      runFor(350);
      expect(hero.y).toBeCloseTo(floor, 0);
    }
  });

  test("a dizzy player can't move, and afterwards follows the key that is held", () => {
    dropOn(levelObject('fire1'));
    runFor(250);
    for (let last = 0; Math.abs(hero.x - last) > 0.1; runStep()) last = hero.x;
    const { x } = hero;
    input.keyDown(D);
    tap(SPACE);
    runFor(200);
    expect([player.knockBack.isActive, hero.x]).toEqual([true, expect.closeTo(x, 0)]);
    runFor(1500);
    expect(hero.x).toBeGreaterThan(x + 100);
    input.releaseAll();
  });

  test('the player can continue after being knocked back by any fire', () => {
    for (const level of [0, 1]) {
      levelObject('boss1').dispose();
      for (const fire of game.m_map!.children.filter(({ name }) => levelMarkerOf(name) === 'fire')) {
        dropOn(fire, -2);
        runFor(250);
        expect([fire.name, player.knockBack.isActive]).toEqual([fire.name, true]);
        for (let ms = 0; ms < 6000 && player.knockBack.isActive; ms += 100) runFor(100);
        expect([fire.name, player.knockBack.isActive, hero.x < fire.x - 200]).toEqual([
          fire.name,
          false,
          true,
        ]);
      }
      if (level === 0) game.onReGame(true);
      findHero();
    }
  });

  test("the tutorial's hand shows a stuck player which button to press", () => {
    levelObject('boss1').dispose();
    const { m_hand, m_rightBtn, m_jumpBtn } = game.view.m_gameUI;
    const targetOfHand = () =>
      m_hand.visible && [m_rightBtn, m_jumpBtn].find(({ x }) => Math.abs(x - m_hand.x) < 5);
    expect(targetOfHand()).toBe(m_rightBtn);
    input.keyDown(D);
    runFor(200);
    input.keyUp(D);
    expect(targetOfHand()).toBe(false);
    const hold = (ms: number) => {
      input.keyDown(D);
      runFor(ms);
      input.keyUp(D);
      runFor(100);
    };
    for (let tap = 0; tap < 4; tap++) hold(100);
    expect(targetOfHand()).toBe(m_rightBtn);
    hold(400);
    expect(targetOfHand()).toBe(false);
    for (const fire of ['fire1', 'fire3']) {
      hero.x = levelObject(fire).x - 150;
      runFor(3000);
      expect(targetOfHand()).toBe(m_jumpBtn);
    }
    const flag = levelObject('save1');
    hero.moveTo(flag.x - hero.width - 20, flag.y + flag.height - hero.height);
    runFor(3000);
    expect(targetOfHand()).toBe(m_jumpBtn);
  });

  test('the background is wide enough for the end of the longest level', () => {
    const { m_backdrop } = game.view;
    hero.x = levelObject('end').x - 200;
    runFor(1500);
    for (const { x, width } of [m_backdrop.m_far, m_backdrop.m_near]) {
      expect(x + width).toBeGreaterThanOrEqual(m_backdrop.width);
    }
  });

  test('the hunter starts to move only when the player has passed it', () => {
    for (let round = 0; round < 2; round++) {
      const boss = levelObject('boss1');
      const { x } = boss;
      runFor(1000);
      expect(boss.x).toBe(x);
      hero.x = x + 400;
      for (let ms = 0; ms < 4000 && topWindow() !== 'ZoreravResultWnd'; ms += 100) runFor(100);
      EventBus.Send(EventNames.MVC_Show_Result, [true]);
      click('ZoreravResultWnd/closeBtn');
      expect([game.m_level, boss.disposed, levelObject('boss1').x]).toEqual([0, true, x]);
      findHero();
    }
  });

  test('the result window has a different title after the last level', () => {
    for (const [level, title] of ['闯关成功！', '全部通关！'].entries()) {
      game.m_level = level;
      EventBus.Send(EventNames.MVC_Show_Result, [true]);
      const { view } = WindowMgr.Instance.stack.at(-1)!;
      expect([view.getController('result')?.selectedIndex, view.getChild('title')?.text]).toEqual([0, title]);
      click('ZoreravResultWnd/closeBtn');
    }
  });

  test('the player can return to a bought checkpoint until the level restarts', () => {
    const flag = levelObject('save2');
    dropOn(flag);
    click('ZoreravSaveWnd/closeBtn');
    click('ZoreravGameWnd/saveBtn');
    expect(WindowMgr.Instance.stack.at(-1)?.uiOpenData).toEqual({ has: false });
    click('ZoreravGoWnd/okBtn');

    const hunter = levelObject('boss1');
    hunter.x = flag.x - 300;
    dropOn(flag);
    makeNextVideoLast(2000);
    click('ZoreravSaveWnd/saveBtn');
    expect(game.m_hasSavePoint).toBe(false);
    runFor(2000);
    hero.x = 200;
    runFor(500);
    hunter.x = flag.x + 300;
    click('ZoreravGameWnd/saveBtn');
    click('ZoreravGoWnd/goBtn');
    expect([hero.x, topWindow()]).toEqual([flag.x, 'ZoreravGameWnd']);
    // The hunter also goes back, to 700 px behind the player.
    expect(Math.abs(flag.x - 700 - hunter.x)).toBeLessThan(50);
    runFor(1000);
    expect(topWindow()).toBe('ZoreravGameWnd');
    game.onReGame(false);
    expect(game.m_hasSavePoint).toBe(false);
  });

  test('a walking enemy turns back at the posts on both sides', () => {
    const [walker, left, right] = ['man1', 'redP1', 'redP2'].map(levelObject);
    const walkerPositions: number[] = [];
    hero.x = right!.x + 400;
    levelObject('boss1').dispose();
    for (let i = 0; i < 80; i++) {
      runFor(100);
      walkerPositions.push(walker!.x);
    }
    expect(Math.min(...walkerPositions) - left!.x - 40).toBeCloseTo(0, -1);
    expect(Math.max(...walkerPositions) + walker!.width - right!.x).toBeCloseTo(0, -1);
  });

  test('opening the game ZoreravMeat unloads the package of the game Zorerav', () => {
    EventBus.Send(EventNames.MVC_GO_HOME);
    launch('ZoreravMeat');
    runFor(4000);
    expect([topWindow(), UiPackage.get('Zorerav')]).toEqual(['ZoreravMeatGameWnd', null]);
    expect(WindowMgr.Instance.getOpenWindow(ZoreravMeatGameWnd)!.m_map!.getChild('ren1')).toBeTruthy();
  });
});

test("the player's long arm rescues a person in range", () => {
  startPlatformer(ZoreravMeatGameWnd);
  const [nearPerson, farPerson] = ['ren1', 'ren2'].map(levelObject);
  const { x } = farPerson!;
  hero.moveTo(nearPerson!.x - 190, nearPerson!.y - 10);
  runStep();
  expect([hero.children.some(({ name }) => name === 'Cj'), nearPerson!.disposed]).toEqual([true, false]);
  input.keyDown(A);
  runFor(3000);
  input.releaseAll();
  expect([nearPerson!.disposed, farPerson!.disposed, farPerson!.x === x]).toEqual([true, false, false]);
  expect(hero.children.some(({ name }) => name === 'Cj')).toBe(false);
  expect(game.view.m_gameUI.m_bar.m_tf.text).toBe('1/59');
});
