import { expect, test } from 'vitest';
import '../../src/games/mining/launch.ts';
import { play, steady } from './players/mining.ts';

test('a steady player finds something new at least every ten minutes', () => {
  expect(play(30, steady).longestWaitMinutes).toBeLessThan(10);
});

test('late in the game, the player gets the pass to the second mine before the next tool', () => {
  const diary = play(70, { ...steady, startTool: '天顶剑' });
  expect(diary.minutesTo('mine 2')).toBeLessThan(35);
  expect(diary.minutesTo('电钻运输机')).toBeLessThan(70);
});

test('a clumsy player gets a better pickaxe within ten minutes', () => {
  expect(play(15, { decisionIntervalMs: 600, actShare: 0.5 }).minutesTo('石镐')).toBeLessThan(10);
});

test('after the pickaxe from a video, the next pickaxe still takes more than ten minutes', () => {
  expect(play(20, { ...steady, hasVideoPickaxe: true }).minutesTo('下界合金镐')).toBeGreaterThan(10);
});
