import { beforeEach, describe, expect, test } from 'vitest';
import { driver, gameClock, input, runFor, STEP_MS } from '#engine';
import { click, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import '../../../src/games/zorerav/launch.ts';
import { levelMarkerOf } from '../../../src/games/zorerav/game/markers.ts';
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

/** Duration of a press of the jump button. */
const TAP_MS = 100;
const markers = ['block', 'fire', 'man', 'ren', 'boss', 'redP', 'end', 'save'];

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
] as const)('%s', (resultWindow, type, startTexts, endTexts, ...objectCounts) => {
  beforeEach(() => startPlatformer(type));

  test('a steady player can win both levels', () => {
    const barText = () => game.view.m_gameUI.m_bar.m_tf.text;
    for (const [level, counts] of objectCounts.entries()) {
      expect(barText()).toBe(startTexts[level]);
      const foundMarkers = game.m_map!.children.map((child) => levelMarkerOf(child.name));
      expect(markers.map((marker) => foundMarkers.filter((found) => found === marker).length)).toEqual(
        counts,
      );
      const [right, jump] = [`${type.name}/rightBtn`, `${type.name}/jumpBtn`];
      runUntilPressable(right);
      if (level === 0) input.keyDown(D);
      else press(right);
      const jumps = () => {
        if (!player.canJump) return;
        press(jump, 2);
        gameClock.once(TAP_MS, player, liftFinger, [2]);
      };
      expect([runToEnd(level === 0 ? () => tap(SPACE) : jumps), topWindow()]).toEqual([0, resultWindow]);
      input.releaseAll();
      expect(barText()).toMatch(endTexts[level]!);
      expect(driver.find(`${resultWindow}/title`)?.text).toBe(level === 0 ? '闯关成功！' : '全部通关！');
      click(`${resultWindow}/closeBtn`);
      expect(game.m_level).toBe((level + 1) % 2);
      findHero();
    }
    expect(barText()).toBe(startTexts[0]);
  });

  test('the player has more than 150 ms to time the jump over the first fire of a level', () => {
    const passesFire = (_: unknown, stepsBeforeJump: number) => {
      game.onReGame(false);
      findHero();
      const { x } = levelObject('fire1');
      hero.x = x - 300;
      input.keyDown(D);
      runFor(stepsBeforeJump * STEP_MS);
      game.onJumpDown(true);
      runFor(80);
      game.onJumpDown(false);
      runFor(700);
      input.releaseAll();
      return hero.x > x && !player.knockBack.isActive;
    };
    for (const level of [0, 1]) {
      game.m_level = level;
      const successfulJumps = Array.from({ length: 30 }, passesFire).filter(Boolean);
      expect(successfulJumps.length * STEP_MS).toBeGreaterThan(150);
    }
  });
});

test('a player who runs into some fires can still win both levels', () => {
  startPlatformer(ZoreravGameWnd);
  const SECTION_WIDTH_PX = 2000;
  for (const next of [1, 0]) {
    const fires = game.m_map!.children.filter(({ name }) => levelMarkerOf(name) === 'fire');
    input.keyDown(D);
    const unseenFires = fires.filter(({ x }) => Math.floor(x / SECTION_WIDTH_PX) % 2 === 0);
    expect(runToEnd(() => tap(SPACE), unseenFires)).toBeGreaterThan(3);
    input.releaseAll();
    click('ZoreravResultWnd/closeBtn');
    expect(game.m_level).toBe(next);
    findHero();
  }
});
