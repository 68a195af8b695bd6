import { expect, test } from 'vitest';
import '../../src/games/mining/launch.ts';
import { playMining, steady } from './players/mining.ts';

test('who digs, sells and buys as he is told finds something new every ten minutes for half an hour', () => {
  expect(playMining(30, steady).longestWaitMinutes).toBeLessThan(10);
});

test('late in the game a pass to the second mine comes first, and soon pays the next tool', () => {
  const diary = playMining(70, { ...steady, startTool: '天顶剑' });
  expect(diary.minutesTo('mine 2')).toBeLessThan(35);
  expect(diary.minutesTo('电钻运输机')).toBeLessThan(70);
});

test('somebody clumsy has a better pickaxe soon', () => {
  expect(playMining(15, { decisionIntervalMs: 600, actShare: 0.5 }).minutesTo('石镐')).toBeLessThan(10);
});

test('the pickaxe for a video is no way around all others', () => {
  expect(playMining(20, { ...steady, hasVideoPickaxe: true }).minutesTo('下界合金镐')).toBeGreaterThan(10);
});
