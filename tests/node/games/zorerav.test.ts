import { beforeEach, describe, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { driver, input, runFor, runStep } from '#engine';
import { launch } from '#shell/launch/launch';
import type { WindowClass } from '#shell/window/WindowMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, lift, press, reach } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { shouldJump } from '#tests/harness/steadyRunner';
import { UiPackage } from '#toolkit';
import figures from '../../../src/games/zorerav/content/figures.ts';
import meat from '../../../src/games/zorerav/content/meat.ts';
import zorerav from '../../../src/games/zorerav/content/zorerav.ts';
import '../../../src/games/zorerav/launch.ts';
import { markerOf } from '../../../src/games/zorerav/game/markers.ts';
import type { PlatformerGameWnd } from '../../../src/games/zorerav/game/PlatformerGameWnd.ts';
import { PlatformerPlayer } from '../../../src/games/zorerav/game/PlatformerPlayer.ts';
import { ZoreravMeatGameWnd } from '../../../src/games/zorerav/meat/ZoreravMeatGameWnd.ts';
import { ZoreravGameWnd } from '../../../src/games/zorerav/zorerav/ZoreravGameWnd.ts';

const [A, D, SPACE] = [65, 68, 32];
const LONGEST_RUN = 60 * 90;

let game: PlatformerGameWnd;
let hero: DisplayObject;
let player: PlatformerPlayer;

function begin(type: WindowClass<PlatformerGameWnd>): void {
  if (type === ZoreravGameWnd) startGame('Zorerav', zorerav, figures, meat);
  else startGame('ZoreravMeat', meat, figures);
  game = WindowMgr.Instance.getOpenWindow(type)!;
  meetHero();
}

/** After every rebuilding of the level it is another one. */
function meetHero(): void {
  hero = part('player');
  player = hero.scripts.find((script) => script instanceof PlatformerPlayer)!;
}

const part = (name: string) => game.m_map!.getChild(name)!;
const topWindow = () => WindowMgr.Instance.stack.at(-1)?.constructor.name;

/** Lets the hero stand over a thing, so that he falls onto it. */
const dropOn = ({ x, y }: DisplayObject, dx = 0) => hero.moveTo(x + dx, y - hero.height - 20);

function tap(code: number): void {
  input.keyDown(code);
  input.keyUp(code);
}

/**
 * Goes on to the right and jumps in time over all that he sees, until a window opens. Returns how often something has
 * thrown the hero: then he sees it, too.
 */
function runOn(jump: () => void, unseen: readonly DisplayObject[] = []): number {
  let blows = 0;
  let seen = game.m_map!.children.filter((thing) => !unseen.includes(thing));
  for (let i = 0; i < LONGEST_RUN && topWindow() === game.constructor.name; i++) {
    if (shouldJump(hero, seen)) jump();
    const wasUp = !player.m_beFire;
    runStep();
    if (wasUp && player.m_beFire) {
      blows++;
      seen = game.m_map!.children.filter((thing) => !unseen.includes(thing) || thing.x < hero.x + 300);
    }
  }
  return blows;
}

const kinds = ['block', 'fire', 'man', 'ren', 'boss', 'redP', 'end', 'save'];

describe.each([
  ['ZoreravResultWnd', ZoreravGameWnd, [87, 50, 3, 0, 1, 6, 1, 3], [50, 29, 7, 0, 1, 0, 1, 0]],
  ['MeatResultWnd', ZoreravMeatGameWnd, [87, 49, 3, 59, 1, 6, 1, 3], [50, 29, 7, 19, 1, 0, 1, 0]],
] as const)('%s', (result, type, ...levels) => {
  beforeEach(() => begin(type));

  test('a steady runner wins both levels, by keys and by touch, with the hunter behind', () => {
    for (const [level, counts] of levels.entries()) {
      const found = game.m_map!.children.map((child) => markerOf(child.name));
      expect(kinds.map((kind) => found.filter((each) => each === kind).length)).toEqual(counts);
      const [right, jump] = [`${type.name}/rightBtn`, `${type.name}/jumpBtn`];
      reach(right);
      if (level === 0) input.keyDown(D);
      else press(right);
      const jumps = () => {
        if (!player.m_isTirgger) return;
        lift(2);
        press(jump, 2);
      };
      expect([runOn(level === 0 ? () => tap(SPACE) : jumps), topWindow()]).toEqual([0, result]);
      input.releaseAll();
      expect(driver.find(`${result}/title`)?.text).toBe(level === 0 ? '闯关成功！' : '全部通关！');
      click(`${result}/closeBtn`);
      expect(game.m_level).toBe((level + 1) % 2);
      meetHero();
    }
  });
});

describe('the run', () => {
  beforeEach(() => begin(ZoreravGameWnd));

  test('whoever runs into a fire in every other stretch still comes to both goals before the hunter', () => {
    const STRETCH = 1500;
    for (const next of [1, 0]) {
      const fires = game.m_map!.children.filter(({ name }) => markerOf(name) === 'fire');
      input.keyDown(D);
      const unseen = fires.filter(({ x }) => Math.floor(x / STRETCH) % 2 === 0);
      expect(runOn(() => tap(SPACE), unseen)).toBeGreaterThan(4);
      input.releaseAll();
      click('ZoreravResultWnd/closeBtn');
      expect(game.m_level).toBe(next);
      meetHero();
    }
  });

  test('the key that was pressed last leads; a jump needs something new to touch', () => {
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
    expect([hero.y, player.m_isTirgger]).toEqual([expect.closeTo(floor, 0), true]);
  });

  test('even the shortest press of the button leaves the ground, and the next one jumps again', () => {
    const floor = hero.y;
    for (let i = 0; i < 2; i++) {
      game.onJumpDown(true);
      game.onJumpDown(false);
      runFor(50);
      expect(floor - hero.y).toBeGreaterThan(5);
      runFor(300);
      expect(hero.y).toBeCloseTo(floor, 0);
    }
  });

  test('who is dizzy obeys nobody, and runs on with the key that is held then', () => {
    dropOn(part('fire2'));
    for (let i = 0; i < 200 && player.m_vertigoTime <= 0; i++) runStep();
    const { x } = hero;
    input.keyDown(D);
    tap(SPACE);
    runFor(200);
    expect([player.m_beFire, hero.x]).toEqual([true, expect.closeTo(x, 0)]);
    runFor(1500);
    expect(hero.x).toBeGreaterThan(x + 100);
    input.releaseAll();
  });

  test('whoever is thrown by a fire comes to rest further back, and runs on', () => {
    for (const level of [0, 1]) {
      part('boss').dispose();
      for (const fire of game.m_map!.children.filter(({ name }) => markerOf(name) === 'fire')) {
        dropOn(fire, -2);
        runFor(250);
        expect([fire.name, player.m_beFire]).toEqual([fire.name, true]);
        for (let ms = 0; ms < 6000 && player.m_beFire; ms += 100) runFor(100);
        expect([fire.name, player.m_beFire, hero.x < fire.x - 200]).toEqual([fire.name, false, true]);
      }
      if (level === 0) game.onReGame(true);
      meetHero();
    }
  });

  test('whoever gets no further is shown what to press', () => {
    part('boss').dispose();
    const { m_hand, m_rightBtn, m_jumpBtn } = game.view.m_gameUI;
    const shown = () => m_hand.visible && [m_rightBtn, m_jumpBtn].find(({ x }) => Math.abs(x - m_hand.x) < 5);
    expect(shown()).toBe(m_rightBtn);
    input.keyDown(D);
    runFor(200);
    input.keyUp(D);
    expect(shown()).toBe(false);
    hero.x = part('fire1').x - 150;
    runFor(3000);
    expect(shown()).toBe(m_jumpBtn);
  });

  test('the hunter sleeps until somebody has run past, and the first result stands', () => {
    const boss = part('boss');
    const { x } = boss;
    runFor(1000);
    expect(boss.x).toBe(x);
    hero.x = x + 400;
    for (let ms = 0; ms < 9000 && topWindow() !== 'ZoreravResultWnd'; ms += 100) runFor(100);
    EventBus.Send(EventNames.MVC_Show_Result, [true]);
    click('ZoreravResultWnd/closeBtn');
    expect([game.m_level, boss.disposed, part('boss').x]).toEqual([0, true, x]);
  });

  test('a checkpoint is bought once, and leads back until the level begins anew', () => {
    const flag = part('save2');
    dropOn(flag);
    click('ZoreravSaveWnd/closeBtn');
    click('ZoreravGameWnd/saveBtn');
    expect(WindowMgr.Instance.stack.at(-1)?.uiOpenData).toEqual({ has: false });
    click('ZoreravGoWnd/okBtn');

    dropOn(flag);
    click('ZoreravSaveWnd/saveBtn');
    hero.x = 200;
    runFor(500);
    click('ZoreravGameWnd/saveBtn');
    click('ZoreravGoWnd/goBtn');
    expect([hero.x, topWindow()]).toEqual([flag.x, 'ZoreravGameWnd']);
    runFor(1000);
    expect(topWindow()).toBe('ZoreravGameWnd');
    game.onReGame(false);
    expect(game.m_hasSavePoint).toBe(false);
  });

  test('a walker wakes when somebody passes, and turns back at the posts of its hollow', () => {
    const [walker, left, right] = ['man1', 'redP1', 'redP2'].map(part);
    const seen: number[] = [];
    hero.x = right!.x + 400;
    part('boss').dispose();
    for (let i = 0; i < 80; i++) {
      runFor(100);
      seen.push(walker!.x);
    }
    expect(Math.min(...seen) - left!.x - 40).toBeCloseTo(0, -1);
    expect(Math.max(...seen) + walker!.width - right!.x).toBeCloseTo(0, -1);
  });

  test('the twins follow each other, each with its own screens, and leave nothing behind', () => {
    EventBus.Send(EventNames.MVC_GO_HOME);
    launch('ZoreravMeat');
    runFor(4000);
    expect([topWindow(), UiPackage.get('Zorerav')]).toEqual(['ZoreravMeatGameWnd', null]);
    expect(WindowMgr.Instance.getOpenWindow(ZoreravMeatGameWnd)!.m_map!.getChild('ren1')).toBeTruthy();
  });
});

test('an arm grows to everybody in reach, even behind a runner, and brings him', () => {
  begin(ZoreravMeatGameWnd);
  const [one, other] = ['ren1', 'ren2'].map(part);
  const { x } = other!;
  hero.moveTo(one!.x - 190, one!.y - 10);
  runStep();
  expect([hero.children.some(({ name }) => name === 'Cj'), one!.disposed]).toEqual([true, false]);
  input.keyDown(A);
  runFor(3000);
  input.releaseAll();
  expect([one!.disposed, other!.disposed, other!.x === x]).toEqual([true, false, false]);
  expect(hero.children.some(({ name }) => name === 'Cj')).toBe(false);
  expect(game.view.m_gameUI.m_bar.m_tf.text).toBe('1/59');
});
