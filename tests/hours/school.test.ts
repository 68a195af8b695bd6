import { beforeEach, expect, test } from 'vitest';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import figures from '../../src/games/school/content/figures.ts';
import content from '../../src/games/school/content/gameSchool.ts';
import '../../src/games/school/launch.ts';
import { VIDEO_CASH } from '../../src/games/school/constants.ts';
import { gunName, play } from './players/school.ts';

beforeEach(() => startGame('School', content, ...figures));

test('whoever does as he is told has something new every ten minutes for an hour', () => {
  const steady = play({ decisionIntervalMs: 200, actShare: 1, strategy: 'shoots' });
  expect(steady.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  const clumsy = play({ decisionIntervalMs: 600, actShare: 0.5, strategy: 'shoots' });
  expect(clumsy.minutesTo(gunName(2))).toBeLessThan(20);
});

test.each(['runs past monsters', 'searches where none are'] as const)(
  'who %s, and watches a video, is hardly faster',
  (night) => {
    GameData.inst.SchoolCoin += VIDEO_CASH;
    const player = play({ decisionIntervalMs: 200, actShare: 1, strategy: night }, 30);
    expect(player.minutesTo(gunName(3))).toBeGreaterThan(10);
  },
);
