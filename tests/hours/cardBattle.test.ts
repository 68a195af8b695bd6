import { expect, test } from 'vitest';
import '../../src/games/cardsAndDuel/launch.ts';
import { clumsy, daring, play, steady } from './players/cardBattle.ts';

test('a steady player defeats all enemies within an hour, and a daring player is hardly faster', () => {
  const steadyDiary = play(60, steady);
  expect(steadyDiary.longestWaitMinutes).toBeLessThan(10);
  expect(steadyDiary.minutesTo('level 40', 'beats level 40')).toBeLessThan(60);

  const daringDiary = play(35, daring);
  const milestone = 'level 25';
  expect(daringDiary.minutesTo(milestone)).toBeGreaterThan(steadyDiary.minutesTo(milestone) * 0.6);
});

test('a clumsy player reaches level 15 within 40 minutes', () => {
  const diary = play(40, clumsy);

  expect(diary.minutesTo('level 15')).toBeLessThan(40);
});
