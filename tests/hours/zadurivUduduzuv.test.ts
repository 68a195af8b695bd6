/*
 * Plays the same series of seeded chases with different players and checks the share that each of
 * them wins. The tests only differ in the function that plays a chase.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { driver, runFor } from '#engine';
import { SupermanEvents } from '../../src/games/zadurivUduduzuv/SupermanEvents.ts';
import { ChaseOutcome } from '../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';
import {
  clumsyPlayer,
  playChase,
  resultWindow,
  startChase,
  steadyPlayer,
  waitAt,
} from '../node/games/zadurivHero.ts';

const CHASE_COUNT = 20;

beforeEach(startChase);

/** Plays all chases and returns the share that was won. */
function shareOfChasesWon(name: string, play: () => void): number {
  let wins = 0;
  for (let seed = 1; seed <= CHASE_COUNT; seed++) {
    // Every player gets the seeds 1 to 20, so their results can be compared.
    driver.seed(seed);
    EventBus.Send(SupermanEvents.MVC_RETRY);
    play();
    // If no result window is open, the chase doesn't count as won.
    if (resultWindow()?.uiOpenData?.result === ChaseOutcome.EnemyDefeated) wins++;
    resultWindow()?.close();
    runFor(500);
  }
  process.stdout.write(`${name}: ${wins} of ${CHASE_COUNT} chases won\n`);
  return wins / CHASE_COUNT;
}

test('a steady player wins nearly all chases', () => {
  // At least 19 of the 20 chases must be won, as 18 are exactly 0.9.
  expect(shareOfChasesWon('steady', () => playChase(steadyPlayer))).toBeGreaterThan(0.9);
});

test('a clumsy player wins about half of the chases', () => {
  const shareWon = shareOfChasesWon('clumsy', () => playChase(clumsyPlayer));
  // Both limits together allow 7 to 13 wins.
  expect(shareWon).toBeGreaterThan(0.3);
  expect(shareWon).toBeLessThan(0.7);
});

test('a player who stays at one height, high or low, loses nearly all chases', () => {
  // Heights are shares of the way from the upper to the lower edge. One win in 20 is allowed at
  // each height, two are not.
  const [upperEdge, lowerEdge] = [0, 1];
  for (const heightShare of [upperEdge, 0.25, 0.5, 0.75, lowerEdge])
    expect(shareOfChasesWon(`waiting at height ${heightShare}`, () => waitAt(heightShare))).toBeLessThan(0.1);
});
