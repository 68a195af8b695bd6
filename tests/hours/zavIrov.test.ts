import { beforeEach, expect, test } from 'vitest';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/zavIrov/content/zavIrov.ts';
import '../../src/games/zavIrov/launch.ts';
import { BEST, game, play } from './players/zavIrov.ts';

beforeEach(() => {
  game.clearData();
  startGame('ZavIrov', content);
});

test('whoever does as he is told has something new every ten minutes for an hour', () => {
  const diary = play({ decisionIntervalMs: 200, actShare: 1, fights: true, leavesBelow: 0.35 });
  expect(diary.longestWaitMinutes).toBeLessThan(10);
  expect(diary.minutesTo('level 12')).toBeLessThan(40);
});

test('a clumsy player gets on, too', () => {
  const diary = play({ decisionIntervalMs: 600, actShare: 0.5, fights: true, leavesBelow: 0.35 });
  expect(diary.minutesTo('level 5')).toBeLessThan(30);
});

test('whoever runs past everybody, with the coins of a video, is not soon the best dressed', () => {
  game.xCoin = 100_000;
  const diary = play({ decisionIntervalMs: 200, actShare: 1, fights: false, leavesBelow: 0.6 });
  // Boxes contain random items, so this takes between 16 and 28 minutes.
  expect(diary.minutesTo(...BEST)).toBeGreaterThan(15);
});
