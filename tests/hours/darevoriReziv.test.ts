import { expect, test } from 'vitest';
import '../../src/games/darevoriReziv/launch.ts';
import { play } from './players/darevoriReziv.ts';

const steadyStyle = { decisionIntervalMs: 200, actShare: 1 };

test('a steady player reaches something new at least every ten minutes', () => {
  const diary = play(steadyStyle);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a player who stands still in battle cannot win the first two levels', () => {
  const diary = play({ ...steadyStyle, standsStill: true });

  // With better equipment, this player gets past the first boss, but no further.
  expect(diary.minutesTo('城外荒野', '月下墓地')).toBe(Number.POSITIVE_INFINITY);
});

test('a clumsy player wins the second level within half an hour', () => {
  const diary = play({ decisionIntervalMs: 600, actShare: 0.5 });

  expect(diary.minutesTo('月下墓地')).toBeLessThan(30);
});

test('a player who uses only guns is not much faster than others', () => {
  const minutesToThirdLevel = play(steadyStyle).minutesTo('赤龙山');

  const minutesWithGuns = play({ ...steadyStyle, usesOnlyGuns: true }).minutesTo('赤龙山');

  expect(minutesWithGuns).toBeGreaterThan(0.8 * minutesToThirdLevel);
});
