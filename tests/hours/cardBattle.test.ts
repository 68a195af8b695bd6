import { expect, test } from 'vitest';
import '../../src/games/cardsAndDuel/launch.ts';
import { clumsy, daring, play, steady } from './players/cardBattle.ts';

test('a steady player defeats all enemies within an hour, and a daring one saves less than half of the time', () => {
  const [HIGHEST_LEVEL, STRONGEST_ENEMY_DEFEATED] = ['level 40', 'beats level 40'];
  const steadyDiary = play(60, steady);
  expect(steadyDiary.longestWaitMinutes, 'longest time without progress').toBeLessThan(10);
  expect(steadyDiary.minutesTo(HIGHEST_LEVEL, STRONGEST_ENEMY_DEFEATED)).toBeLessThan(60);

  const daringDiary = play(35, daring);
  const MILESTONE = 'level 25';
  expect(daringDiary.minutesTo(MILESTONE)).toBeGreaterThan(steadyDiary.minutesTo(MILESTONE) * 0.6);
});

test('a clumsy player reaches level 15 within 40 minutes', () => {
  const diary = play(40, clumsy);

  expect(diary.minutesTo('level 15')).toBeLessThan(40);
});
