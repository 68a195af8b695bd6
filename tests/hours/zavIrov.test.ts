/*
 * Checks how fast simulated players gain levels and equipment. The players are variants of one
 * attentive player, and each test reads the times of milestones from the diary of its run.
 */
import { beforeEach, expect, test } from 'vitest';
import { startGame } from '#tests/harness/startGame';
import { xxVideoCoins } from '../../src/games/zavIrov/constants.ts';
import content from '../../src/games/zavIrov/content/zavIrov.ts';
import '../../src/games/zavIrov/launch.ts';
import { BEST_EQUIPMENT, gameData, play } from './players/zavIrov.ts';

beforeEach(() => {
  // Removes the progress of the previous test before the game starts.
  gameData.clearData();
  startGame('ZavIrov', content);
});

const attentivePlayer = {
  decisionIntervalMs: 200,
  actShare: 1,
  isFighting: true,
  goesHomeBelowHpShare: 0.35,
};
/**
 * This player still fights and goes home at the same health, but decides three times less often.
 */
const clumsyPlayer = { ...attentivePlayer, decisionIntervalMs: 600, actShare: 0.5 };
/**
 * Goes home earlier, at 60 % of its health instead of 35 %.
 */
const playerWhoAvoidsFights = { ...attentivePlayer, isFighting: false, goesHomeBelowHpShare: 0.6 };

test('a player who follows the hints makes progress every ten minutes for an hour', () => {
  const diary = play(attentivePlayer);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
  // Steady progress alone isn't enough: the player must also reach this level in time.
  expect(diary.minutesTo('level 12')).toBeLessThan(40);
});

test('a clumsy player reaches level 5 in half an hour', () => {
  const diary = play(clumsyPlayer);

  expect(diary.minutesTo('level 5')).toBeLessThan(30);
});

test('a player who avoids all fights needs more than 15 minutes to get the best equipment', () => {
  // The player starts with the coins from one video.
  gameData.xCoin = xxVideoCoins;

  const diary = play(playerWhoAvoidsFights);

  // Boxes contain random items, so this takes between 16 and 28 minutes.
  expect(diary.minutesTo(...BEST_EQUIPMENT)).toBeGreaterThan(15);
});
