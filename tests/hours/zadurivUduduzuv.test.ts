import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { driver, runFor } from '#engine';
import { SupermanEvents } from '../../src/games/zadurivUduduzuv/SupermanEvents.ts';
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
    driver.seed(seed);
    EventBus.Send(SupermanEvents.MVC_RETRY);
    play();
    if (resultWindow()?.uiOpenData?.result === 0) wins++;
    resultWindow()?.close();
    runFor(500);
  }
  process.stdout.write(`${name}: ${wins} of ${CHASE_COUNT} chases won\n`);
  return wins / CHASE_COUNT;
}

test('a steady player wins, a clumsy one wins about half of the chases, and a player who only waits loses', () => {
  expect(shareOfChasesWon('steady', () => playChase(steadyPlayer))).toBeGreaterThan(0.9);
  const clumsyShare = shareOfChasesWon('clumsy', () => playChase(clumsyPlayer));
  expect(clumsyShare).toBeGreaterThan(0.3);
  expect(clumsyShare).toBeLessThan(0.7);
  for (const heightShare of [0, 0.25, 0.5, 0.75, 1])
    expect(shareOfChasesWon(`waiting at height ${heightShare}`, () => waitAt(heightShare))).toBeLessThan(0.1);
});
