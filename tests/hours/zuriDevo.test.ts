import { expect, test } from 'vitest';
import '../../src/games/zuriDevo/launch.ts';
import { clumsy, hasty, minutesToWinAll, steady } from './players/zuriDevo.ts';

test('players win all levels within ten minutes, and haste saves less than 40 % of the time', () => {
  const steadyMinutes = minutesToWinAll(steady);
  const clumsyMinutes = minutesToWinAll(clumsy);
  const hastyMinutes = minutesToWinAll(hasty);

  expect(steadyMinutes).toBeLessThan(10);
  expect(clumsyMinutes).toBeLessThan(10);
  expect(hastyMinutes).toBeGreaterThan(0.6 * steadyMinutes);
});
