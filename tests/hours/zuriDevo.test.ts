import { expect, test } from 'vitest';
import '../../src/games/zuriDevo/launch.ts';
import { clumsy, hasty, minutesToWinAll, steady } from './players/zuriDevo.ts';

test('steady and clumsy players win all levels, and constant running and jumping is hardly faster', () => {
  const minutes = minutesToWinAll(steady);
  expect(minutes).toBeLessThan(10);
  expect(minutesToWinAll(clumsy)).toBeLessThan(10);
  expect(minutesToWinAll(hasty)).toBeGreaterThan(minutes * 0.6);
});
