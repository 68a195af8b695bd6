/*
 * Lets simulated players of different styles play the card battle for a limited time, then checks
 * in their diaries how many minutes the milestones took.
 */
import { expect, test } from 'vitest';
import '../../src/games/cardsAndDuel/launch.ts';
import { clumsy, daring, play, steady } from './players/cardBattle.ts';

test('a steady player wins within an hour, and daring fights save less than 40 % of the time', () => {
  const steadyDiary = play(60, steady);
  expect(steadyDiary.longestWaitMinutes, 'longest time without progress').toBeLessThan(10);
  const [HIGHEST_LEVEL, STRONGEST_ENEMY_DEFEATED] = ['level 40', 'beats level 40'];
  expect(steadyDiary.minutesTo(HIGHEST_LEVEL, STRONGEST_ENEMY_DEFEATED)).toBeLessThan(60);

  const daringDiary = play(35, daring);
  const MILESTONE = 'level 25';
  const MIN_SHARE_OF_TIME = 0.6;
  // If the steady player needs 20 minutes, the daring one must need more than 12. A milestone not
  // reached within the 35 minutes counts as Infinity and passes.
  expect(daringDiary.minutesTo(MILESTONE)).toBeGreaterThan(
    MIN_SHARE_OF_TIME * steadyDiary.minutesTo(MILESTONE),
  );
});

test('a clumsy player reaches level 15 within 40 minutes', () => {
  const diary = play(40, clumsy);

  expect(diary.minutesTo('level 15')).toBeLessThan(40);
});
