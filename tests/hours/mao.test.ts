/*
 * Measures progress, bosses and income of simulated players in a game with random loot. Where
 * chance matters, a test plays several games with fixed seeds and judges their average or the
 * number of wins, so the result can be repeated. Each such game needs a fresh start with its own
 * seed before `playMinutes`, or it would continue the previous one.
 */
import { beforeEach, expect, test } from 'vitest';
import { seedRandom } from '#engine';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/mao/content/dovaVev.ts';
import figures from '../../src/games/mao/content/figures.ts';
import '../../src/games/mao/launch.ts';
import { clumsyPlayer, distantPlayer, steadyPlayer } from '../node/games/maoHero.ts';
import type { Diary } from './Diary.ts';
import { coinsPerMinute, LAST_BOSS, playMinutes } from './players/mao.ts';

const startNewGame = () => startGame('Mao', content, ...figures);

beforeEach(startNewGame);

/** Starts a new game with other random numbers. */
function startGameWithSeed(seed: number): void {
  // The seed comes after the start, so random numbers drawn while starting do not shift the
  // sequence that the player meets.
  startNewGame();
  seedRandom(seed);
}

test('a steady player usually makes progress every ten minutes and defeats all bosses within an hour', () => {
  const diaries = [1, 2, 3, 4, 5, 6, 7, 8].map((seed) => {
    startGameWithSeed(seed);
    return playMinutes(steadyPlayer, 60);
  });

  // Loot is random, so only the averages count.
  const averageOf = (minutes: (diary: Diary) => number) =>
    diaries.reduce((sum, diary) => sum + minutes(diary), 0) / diaries.length;
  // One unlucky game may exceed the limit: seven waits of 9 minutes and one of 16 average 9.875,
  // which passes.
  expect(averageOf(({ longestWaitMinutes }) => longestWaitMinutes)).toBeLessThan(10);
  // New players need some time until they are strong enough for a boss.
  expect(averageOf((diary) => diary.minutesTo('boss 1'))).toBeGreaterThan(4);
  // No average here: a single seed in which the last boss survives the hour fails the test.
  for (const diary of diaries) expect(diary.minutesTo(`boss ${LAST_BOSS}`)).toBeLessThan(60);
});

test('a clumsy player makes progress at least every 15 minutes', () => {
  expect(playMinutes(clumsyPlayer, 60).longestWaitMinutes).toBeLessThan(15);
});

test('looting without a gun earns clearly less than fighting', () => {
  const [lootCoins, fightCoins] = [coinsPerMinute('loot'), coinsPerMinute('fight')];
  process.stdout.write(
    `coins a minute: ${Math.round(lootCoins)} by looting, ${Math.round(fightCoins)} by fighting\n`,
  );
  // If fighting earns 100 coins a minute, looting must earn less than 70.
  expect(lootCoins).toBeLessThan(0.7 * fightCoins);
});

test('players who attack a boss right at the start, from a distance, rarely win', () => {
  const minutes = 10;
  // A game counts as a win only if the first boss falls before minute 10. At most two of the six
  // seeds may do so.
  const seedsWithWin = [1, 2, 3, 4, 5, 6].filter((seed) => {
    startGameWithSeed(seed);
    return playMinutes(distantPlayer, minutes).minutesTo('boss 1') < minutes;
  });

  expect(seedsWithWin.length).toBeLessThan(3);
});
