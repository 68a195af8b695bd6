import { expect, test } from 'vitest';
import '../../src/games/zuriDevo/launch.ts';
import { clumsy, hasty, minutesToWinAll, steady } from './players/zuriDevo.ts';

test('all levels are won by who holds the arrows and by who taps them; to run and jump all along is hardly faster', () => {
  const minutes = minutesToWinAll(steady);
  expect(minutes).toBeLessThan(10);
  expect(minutesToWinAll(clumsy)).toBeLessThan(10);
  expect(minutesToWinAll(hasty)).toBeGreaterThan(minutes * 0.6);
});
