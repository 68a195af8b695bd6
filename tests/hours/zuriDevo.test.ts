/*
 * Compares how many minutes a steady, a clumsy and a hasty player need to win the whole game.
 */
import { expect, test } from 'vitest';
import '../../src/games/zuriDevo/launch.ts';
import { clumsy, hasty, minutesToWinAll, steady } from './players/zuriDevo.ts';

test('players win the whole game within ten minutes, and rushing saves less than 40 % of the time', () => {
  const steadyMinutes = minutesToWinAll(steady);
  const clumsyMinutes = minutesToWinAll(clumsy);
  const hastyMinutes = minutesToWinAll(hasty);

  expect(steadyMinutes).toBeLessThan(10);
  expect(clumsyMinutes).toBeLessThan(10);
  // If the steady player needs 8 minutes, the hasty one must need more than 4.8.
  expect(hastyMinutes).toBeGreaterThan(0.6 * steadyMinutes);
});
