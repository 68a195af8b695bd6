import { expect, test } from 'vitest';
import '../../src/games/cardsAndDuel/launch.ts';
import { clumsy, play, sly, steady } from './players/cardBattle.ts';

test('who fights his like has beaten everybody after an hour, and a video makes him hardly faster', () => {
  const honest = play(60, steady);
  expect(honest.longestWaitMinutes).toBeLessThan(10);
  expect(honest.minutesTo('level 40', 'beats level 40')).toBeLessThan(60);
  const late = 'level 25';
  expect(play(35, sly).minutesTo(late)).toBeGreaterThan(honest.minutesTo(late) * 0.6);
});

test('somebody clumsy gets on', () => {
  expect(play(40, clumsy).minutesTo('level 15')).toBeLessThan(40);
});
