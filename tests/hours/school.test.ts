/*
 * Checks how fast simulated players get new guns, depending on their skill and strategy. The tests
 * combine a style with a strategy, play for some minutes and read the diary.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import figures from '../../src/games/school/content/figures.ts';
import content from '../../src/games/school/content/gameSchool.ts';
import '../../src/games/school/launch.ts';
import { VIDEO_CASH } from '../../src/games/school/constants.ts';
import { gunName, play } from './players/school.ts';

const STEADY = { decisionIntervalMs: 200, actShare: 1 } as const;
const CLUMSY = { decisionIntervalMs: 600, actShare: 0.5 } as const;

beforeEach(() => startGame('School', content, ...figures));

test('a steady player who follows the guide gets new equipment at least every ten minutes for an hour', () => {
  const diary = play({ ...STEADY, strategy: 'shoots' }, 60);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

// The run lasts 60 minutes, although the gun must come within 20.
test('a clumsy player gets the second gun within 20 minutes', () => {
  const diary = play({ ...CLUMSY, strategy: 'shoots' }, 60);

  expect(diary.minutesTo(gunName(2))).toBeLessThan(20);
});

// Each text is both a part of the test's name and the strategy itself, so it can't be reworded
// here alone.
test.each(['runs past monsters', 'chooses the task without monsters'] as const)(
  'even with coins from a video, a player who %s needs more than ten minutes for the third gun',
  (strategy) => {
    // The coins are added before play starts, so they can be spent from the beginning.
    GameData.inst.SchoolCoin += VIDEO_CASH;

    const diary = play({ ...STEADY, strategy }, 30);

    expect(diary.minutesTo(gunName(3))).toBeGreaterThan(10);
  },
);
