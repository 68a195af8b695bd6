import { expect, test } from 'vitest';
import '../../src/games/darevoriReziv/launch.ts';
import { play } from './players/darevoriReziv.ts';

test('there is something new every ten minutes; the clumsy get on, the sly are no faster, and bosses beat who only stands', () => {
  const steady = play({ decisionIntervalMs: 200, actShare: 1 });
  const clumsy = play({ decisionIntervalMs: 600, actShare: 0.5 });
  const usesOnlyGuns = play({ decisionIntervalMs: 200, actShare: 1, usesOnlyGuns: true });
  const standsStill = play({ decisionIntervalMs: 200, actShare: 1, standsStill: true });
  expect(steady.longestWaitMinutes).toBeLessThan(10);
  // He gets no further than the first boss, whom better goods beat by themselves.
  expect(standsStill.minutesTo('城外荒野', '月下墓地')).toBe(Number.POSITIVE_INFINITY);
  expect(clumsy.minutesTo('月下墓地')).toBeLessThan(30);
  expect(usesOnlyGuns.minutesTo('赤龙山')).toBeGreaterThan(steady.minutesTo('赤龙山') * 0.8);
});
