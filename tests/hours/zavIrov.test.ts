import { beforeEach, expect, test } from 'vitest';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/zavIrov/content/zavIrov.ts';
import '../../src/games/zavIrov/launch.ts';
import { BEST_EQUIPMENT, gameData, play } from './players/zavIrov.ts';

beforeEach(() => {
  gameData.clearData();
  startGame('ZavIrov', content);
});

const attentiveStyle = { decisionIntervalMs: 200, actShare: 1, isFighting: true, goesHomeBelowHpShare: 0.35 };

test('a player who follows the hints makes progress every ten minutes for an hour', () => {
  const diary = play(attentiveStyle);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
  expect(diary.minutesTo('level 12')).toBeLessThan(40);
});

test('a clumsy player reaches level 5 in half an hour', () => {
  const diary = play({ ...attentiveStyle, decisionIntervalMs: 600, actShare: 0.5 });

  expect(diary.minutesTo('level 5')).toBeLessThan(30);
});

test('avoiding all fights does not quickly lead to the best equipment', () => {
  gameData.xCoin = 100_000;

  const diary = play({ ...attentiveStyle, isFighting: false, goesHomeBelowHpShare: 0.6 });

  // Boxes contain random items, so this takes between 16 and 28 minutes.
  expect(diary.minutesTo(...BEST_EQUIPMENT)).toBeGreaterThan(15);
});
