import { expect, test } from 'vitest';
import '../../src/games/darevoriReziv/launch.ts';
import { play } from './players/darevoriReziv.ts';

test('players reach something new every ten minutes, but not by standing still', () => {
  const steady = play({ decisionIntervalMs: 200, actShare: 1 });
  const clumsy = play({ decisionIntervalMs: 600, actShare: 0.5 });
  const gunUser = play({ decisionIntervalMs: 200, actShare: 1, usesOnlyGuns: true });
  const motionless = play({ decisionIntervalMs: 200, actShare: 1, standsStill: true });
  expect(steady.longestWaitMinutes).toBeLessThan(10);
  // The motionless player gets past the first boss with better equipment, but no further.
  expect(motionless.minutesTo('城外荒野', '月下墓地')).toBe(Number.POSITIVE_INFINITY);
  expect(clumsy.minutesTo('月下墓地')).toBeLessThan(30);
  expect(gunUser.minutesTo('赤龙山')).toBeGreaterThan(steady.minutesTo('赤龙山') * 0.8);
});
