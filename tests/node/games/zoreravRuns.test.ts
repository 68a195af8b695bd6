import { beforeEach, describe, expect, test } from 'vitest';
import { driver, gameClock, input, runFor, STEP_MS } from '#engine';
import { click, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import '../../../src/games/zorerav/launch.ts';
import { markerOf } from '../../../src/games/zorerav/game/markers.ts';
import { ZoreravMeatGameWnd } from '../../../src/games/zorerav/meat/ZoreravMeatGameWnd.ts';
import { ZoreravGameWnd } from '../../../src/games/zorerav/zorerav/ZoreravGameWnd.ts';
import {
  D,
  findHero,
  game,
  hero,
  levelObject,
  player,
  runToEnd,
  SPACE,
  startPlatformer,
  tap,
  topWindow,
} from './zoreravHero.ts';

/** So short is a jump's press by whoever only taps. */
const TAP_MS = 100;
const kinds = ['block', 'fire', 'man', 'ren', 'boss', 'redP', 'end', 'save'];

describe.each([
  [
    'ZoreravResultWnd',
    ZoreravGameWnd,
    ['第1关', '第2关'],
    ['第1关', '第2关'],
    [87, 50, 3, 0, 3, 6, 1, 3],
    [50, 29, 7, 0, 1, 0, 1, 0],
  ],
  [
    'MeatResultWnd',
    ZoreravMeatGameWnd,
    ['0/59', '0/19'],
    [/^5\d\/59$/, /^1\d\/19$/],
    [87, 49, 3, 59, 3, 6, 1, 3],
    [50, 29, 7, 19, 1, 0, 1, 0],
  ],
] as const)('%s', (result, type, bars, ends, ...levels) => {
  beforeEach(() => startPlatformer(type));

  test('a steady runner wins both levels, by keys and by thumbs that only tap, with hunters behind', () => {
    const bar = () => game.view.m_gameUI.m_bar.m_tf.text;
    for (const [level, counts] of levels.entries()) {
      expect(bar()).toBe(bars[level]);
      const found = game.m_map!.children.map((child) => markerOf(child.name));
      expect(kinds.map((kind) => found.filter((each) => each === kind).length)).toEqual(counts);
      const [right, jump] = [`${type.name}/rightBtn`, `${type.name}/jumpBtn`];
      runUntilPressable(right);
      if (level === 0) input.keyDown(D);
      else press(right);
      const jumps = () => {
        if (!player.canJump) return;
        press(jump, 2);
        gameClock.once(TAP_MS, player, liftFinger, [2]);
      };
      expect([runToEnd(level === 0 ? () => tap(SPACE) : jumps), topWindow()]).toEqual([0, result]);
      input.releaseAll();
      expect(bar()).toMatch(ends[level]!);
      expect(driver.find(`${result}/title`)?.text).toBe(level === 0 ? '闯关成功！' : '全部通关！');
      click(`${result}/closeBtn`);
      expect(game.m_level).toBe((level + 1) % 2);
      findHero();
    }
    expect(bar()).toBe(bars[0]);
  });

  test('whoever taps for 80 ms has 150 ms for the first fire of a level', () => {
    const clears = (_: unknown, stepsBefore: number) => {
      game.onReGame(false);
      findHero();
      const { x } = levelObject('fire1');
      hero.x = x - 300;
      input.keyDown(D);
      runFor(stepsBefore * STEP_MS);
      game.onJumpDown(true);
      runFor(80);
      game.onJumpDown(false);
      runFor(700);
      input.releaseAll();
      return hero.x > x && !player.knockBack.isActive;
    };
    for (const level of [0, 1]) {
      game.m_level = level;
      const moments = Array.from({ length: 30 }, clears).filter(Boolean);
      expect(moments.length * STEP_MS).toBeGreaterThan(150);
    }
  });
});

test('whoever runs into a fire in every other stretch still comes to both goals before the hunter', () => {
  startPlatformer(ZoreravGameWnd);
  const STRETCH = 2000;
  for (const next of [1, 0]) {
    const fires = game.m_map!.children.filter(({ name }) => markerOf(name) === 'fire');
    input.keyDown(D);
    const unseen = fires.filter(({ x }) => Math.floor(x / STRETCH) % 2 === 0);
    expect(runToEnd(() => tap(SPACE), unseen)).toBeGreaterThan(3);
    input.releaseAll();
    click('ZoreravResultWnd/closeBtn');
    expect(game.m_level).toBe(next);
    findHero();
  }
});
