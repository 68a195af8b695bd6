/*
 * Checks the pace and the rewards of the fishing game with simulated players. Some tests compare
 * what a ticket earns with different play styles, and the others play for many minutes and read
 * from the diary when lakes were reached. Each test starts with a new player.
 */
import { beforeEach, expect, test } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { seedRandom } from '#engine';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/chineseFishing/content/chineseFishing.ts';
import figures from '../../src/games/chineseFishing/content/figures.ts';
import '../../src/games/chineseFishing/launch.ts';
import { playFor } from './Diary.ts';
import type { PlayStyle } from './players/chineseFishing.ts';
import {
  actOnce,
  clumsy,
  earningsWithTicket,
  milestones,
  passive,
  steady,
} from './players/chineseFishing.ts';

const play = (minutes: number, style: PlayStyle) =>
  playFor(minutes, { ...style, act: () => actOnce(style), milestones });
const startNewGame = () => startGame('ChineseFishing', content, ...figures);

beforeEach(startNewGame);

test.each([1, 2, 3, 4, 5])(
  'on lake %i, a player who steers to fish earns clearly more than one who only lowers the line',
  (level) => {
    const { Price: ticketPrice } = TableMgr.inst.sys_ChineseLevel.getData(level)!;

    const earningsBySteering = earningsWithTicket(ticketPrice, steady);
    const earningsWithoutSteering = earningsWithTicket(ticketPrice, passive);

    expect(earningsBySteering).toBeGreaterThan(1.5 * earningsWithoutSteering);
  },
);

test('a steady player sees something new every ten minutes, but lakes 4 and 5 only after minute 15', () => {
  // The median, which one very lucky or unlucky player can't shift much: 14, 16, 18, 25 and
  // Infinity give 18.
  const middleOfFive = (numbers: readonly number[]) => numbers.toSorted((a, b) => a - b)[2];

  // Luck makes a difference, so five players play.
  const diaries = [1, 2, 3, 4, 5].map((seed) => {
    // Each of the five needs an empty save. `startGame` sets its own fixed seed, so `seedRandom`
    // must come after it, or all five would play with the same luck.
    startNewGame();
    seedRandom(seed);
    return play(35, steady);
  });

  expect(middleOfFive(diaries.map((diary) => diary.longestWaitMinutes))).toBeLessThan(10);
  // A lake that is not reached within the 35 minutes counts as Infinity, which meets these lower
  // limits.
  expect(middleOfFive(diaries.map((diary) => diary.minutesTo('lake 4')))).toBeGreaterThan(15);
  expect(middleOfFive(diaries.map((diary) => diary.minutesTo('lake 5')))).toBeGreaterThan(22);
});

test('a clumsy player reaches lake 4 within an hour', () => {
  const diary = play(60, clumsy);

  expect(diary.minutesTo('lake 4')).toBeLessThan(60);
});
