/*
 * Lets simulated players play one game and checks how fast they get on. Every test hands `play` a
 * style and compares minutes from the diary it returns with a limit. The special players are the
 * steady style with one flag added, so a different result comes from that flag.
 */
import { expect, test } from 'vitest';
import '../../src/games/darevoriReziv/launch.ts';
import { play } from './players/darevoriReziv.ts';

const steadyStyle = { decisionIntervalMs: 200, actShare: 1 };
/** Decides more slowly, and does nothing half of the time. */
const clumsyStyle = { decisionIntervalMs: 600, actShare: 0.5 };

// The diary contains the names of the levels that the player has won.
const [SECOND_LEVEL, THIRD_LEVEL] = ['月下墓地', '赤龙山'];

test('a steady player reaches something new at least every ten minutes', () => {
  const diary = play(steadyStyle);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a player who stands still in battle never wins the second level', () => {
  const diary = play({ ...steadyStyle, standsStill: true });

  // Infinity stands for a level that is not in the diary, so a win at any minute fails here.
  expect(diary.minutesTo(SECOND_LEVEL)).toBe(Number.POSITIVE_INFINITY);
});

test('a clumsy player wins the second level within half an hour', () => {
  const diary = play(clumsyStyle);

  expect(diary.minutesTo(SECOND_LEVEL)).toBeLessThan(30);
});

test('a player who uses only guns does not win the third level much sooner than others', () => {
  const minutesToThirdLevel = play(steadyStyle).minutesTo(THIRD_LEVEL);

  const minutesWithGuns = play({ ...steadyStyle, usesOnlyGuns: true }).minutesTo(THIRD_LEVEL);

  // If the steady player needs 50 minutes, the guns must take more than 40. If neither wins,
  // infinity is not greater than infinity, and the test fails too.
  expect(minutesWithGuns).toBeGreaterThan(0.8 * minutesToThirdLevel);
});
