import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { driver, runFor } from '#engine';
import { SupermanEvents } from '../../src/games/zadurivUduduzuv/SupermanEvents.ts';
import { chase, clumsy, ending, startChase, steady, waitAt } from '../node/games/zadurivHero.ts';

const CHASES = 20;

beforeEach(startChase);

/** The share of chases that are won. */
function winsOf(name: string, play: () => void): number {
  let wins = 0;
  for (let seed = 1; seed <= CHASES; seed++) {
    driver.seed(seed);
    EventBus.Send(SupermanEvents.MVC_RETRY);
    play();
    if (ending()?.uiOpenData?.result === 0) wins++;
    ending()?.close();
    runFor(500);
  }
  process.stdout.write(`${name}: ${wins} of ${CHASES} chases won\n`);
  return wins / CHASES;
}

test('who dodges wins, who is slow and misses does every second time, and hardly anybody with hands off, wherever he waits', () => {
  expect(winsOf('steady', () => chase(steady))).toBeGreaterThan(0.9);
  const slow = winsOf('clumsy', () => chase(clumsy));
  expect(slow).toBeGreaterThan(0.3);
  expect(slow).toBeLessThan(0.7);
  for (const place of [0, 0.25, 0.5, 0.75, 1])
    expect(winsOf(`hands off at ${place}`, () => waitAt(place))).toBeLessThan(0.1);
});
