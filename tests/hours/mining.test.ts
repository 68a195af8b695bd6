/*
 * Checks when a simulated miner finds new things, reaches the next mine and gets better tools.
 * Each test gives `play` a length and a style, in which extra fields change the starting
 * conditions, such as a late tool or a pickaxe from a video.
 */
import { expect, test } from 'vitest';
import '../../src/games/mining/launch.ts';
import { play, steady } from './players/mining.ts';

test('a steady player finds something new at least every ten minutes', () => {
  const diary = play(30, steady);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('late in the game, the player reaches the second mine before getting the next tool', () => {
  const diary = play(70, { ...steady, startTool: '天顶剑' });

  const minutesToPass = diary.minutesTo('mine 2');
  const minutesToNextTool = diary.minutesTo('电钻运输机');
  expect(minutesToPass).toBeLessThan(35);
  // The tool must really be reached. Otherwise the comparison below could also succeed against a
  // tool that never came.
  expect(minutesToNextTool).toBeLessThan(70);
  expect(minutesToPass).toBeLessThan(minutesToNextTool);
});

test('a clumsy player gets a better pickaxe within ten minutes', () => {
  const clumsy = { decisionIntervalMs: 600, actShare: 0.5 };
  const diary = play(15, clumsy);

  expect(diary.minutesTo('石镐')).toBeLessThan(10);
});

test('a player who gets a pickaxe for a video needs more than ten minutes to the next better one', () => {
  const diary = play(20, { ...steady, hasVideoPickaxe: true });

  expect(diary.minutesTo('下界合金镐')).toBeGreaterThan(10);
});
