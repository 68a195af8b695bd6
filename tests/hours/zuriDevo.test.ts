import { expect, test } from 'vitest';
import '../../src/games/zuriDevo/launch.ts';
import { clumsy, hasty, minutesToWinAll, steady } from './players/zuriDevo.ts';

test('steady and clumsy players win all levels, and hasty ones are hardly faster', () => {
  const steadyMinutes = minutesToWinAll(steady);
  expect(steadyMinutes).toBeLessThan(10);
  expect(minutesToWinAll(clumsy)).toBeLessThan(10);
  expect(minutesToWinAll(hasty)).toBeGreaterThan(steadyMinutes * 0.6);
});
