import { expect, test } from 'vitest';
import '../../src/games/zuriDevo/launch.ts';
import { clumsy, minutesOf, sly, steady } from './players/zuriDevo.ts';

test('all levels are won by who holds the arrows and by who taps them; to run and jump all along is hardly faster', () => {
  const minutes = minutesOf(steady);
  expect(minutes).toBeLessThan(10);
  expect(minutesOf(clumsy)).toBeLessThan(10);
  expect(minutesOf(sly)).toBeGreaterThan(minutes * 0.6);
});
