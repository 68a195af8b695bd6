import { beforeEach, expect, test } from 'vitest';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/duVu/content/duVu.ts';
import figures from '../../src/games/duVu/content/figures.ts';
import '../../src/games/duVu/launch.ts';
import { play } from './players/duVu.ts';

beforeEach(async () => {
  await startGame('DuVu', content, ...figures);
  endVideosAtOnce();
});

test('a steady player soon defeats the boss and improves at least every ten minutes', () => {
  const diary = play('steady');
  expect(diary.minutesTo('won')).toBeLessThan(10);
  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player makes progress, too', () => {
  expect(play('clumsy').minutesTo('level 10')).toBeLessThan(30);
});

test.each(['boss runner', 'arena fighter'] as const)(
  'the player called "%s" does not level up much faster than a steady player',
  (name) => {
    expect(play(name).minutesTo('level 25')).toBeGreaterThan(20);
  },
);
