/*
 * Checks how fast differently named players defeat the boss or gain levels. The game is started
 * here before each test, and `play` only receives the name of a player and continues in that game.
 */
import { beforeEach, expect, test } from 'vitest';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/duVu/content/duVu.ts';
import figures from '../../src/games/duVu/content/figures.ts';
import '../../src/games/duVu/launch.ts';
import { play } from './players/duVu.ts';

// Start the game first and wait for it: the setting for videos is made in the running game.
beforeEach(async () => {
  await startGame('DuVu', content, ...figures);
  endVideosAtOnce();
});

test('a steady player defeats the boss within ten minutes, and always makes progress', () => {
  const diary = play('steady');

  expect(diary.minutesTo('won')).toBeLessThan(10);
  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player reaches level 10 within half an hour', () => {
  const diary = play('clumsy');

  expect(diary.minutesTo('level 10')).toBeLessThan(30);
});

test.each([
  ['runs past weak enemies to the boss', 'boss runner'],
  ['fights only in the arena', 'arena fighter'],
] as const)('a player who %s needs more than 20 minutes to reach level 25', (_style, name) => {
  // The first value of each row only completes the title; the second one selects the player.
  const diary = play(name);

  expect(diary.minutesTo('level 25')).toBeGreaterThan(20);
});
