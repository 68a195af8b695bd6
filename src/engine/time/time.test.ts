import { expect, test } from 'vitest';
import { Clock, FixedTimestep, gameClock, interfaceClock, runFor, STEP_MS, Tween } from '#engine';

function runSteps(clock: Clock, steps: number): void {
  for (let i = 0; i < steps; i++) clock.step();
}

test.each([
  { display: '60 Hz and times in whole milliseconds', frameTimes: [16, 17, 17], steps: 60 },
  { display: '120 Hz', frameTimes: [8.33, 8.34, 8.33], steps: 60 },
  { display: '30 Hz', frameTimes: [33.3, 33.4, 33.3], steps: 60 },
])('there are 60 steps per second on a display with $display', ({ frameTimes, steps }) => {
  const timestep = new FixedTimestep();
  let now = 0;
  timestep.stepsUntil(now);
  let stepCount = 0;
  for (let i = 0; now < 999; i++) {
    now += frameTimes[i % frameTimes.length]!;
    stepCount += timestep.stepsUntil(now);
  }
  expect(stepCount).toBe(steps);
});

test('after a stall, five steps are run and the remaining time is dropped', () => {
  const timestep = new FixedTimestep();
  timestep.stepsUntil(0);
  expect(timestep.stepsUntil(3_600_000)).toBe(5);
  expect(timestep.stepsUntil(3_600_000 + STEP_MS)).toBe(1);
});

test('a clock stays paused until every object that paused it has resumed it', () => {
  const log: string[] = [];
  const [first, second] = [{}, {}];
  const coin = { x: 0 };
  gameClock.once(100, first, () => log.push('game'));
  interfaceClock.once(100, first, () => log.push('interface'));
  Tween.to(coin, { x: 6 }, 100, { ease: 'linear' });
  runFor(50);
  gameClock.pause(first);
  gameClock.pause(second);
  gameClock.resume(first);
  runFor(1000);
  expect([log, coin.x, gameClock.delta]).toEqual([['interface'], 3, 0]);
  gameClock.resume(second);
  runFor(50);
  expect([log, coin.x]).toEqual([['interface', 'game'], 6]);
});

test('timers run after their interval in the order in which they were started', () => {
  const clock = new Clock();
  const log: string[] = [];
  const logger = (text: string) => () => log.push(text);
  clock.loop(100, {}, logger('loop'));
  clock.frameOnce(6, {}, logger('frame'));
  clock.once(100, {}, logger('once'));
  runSteps(clock, 5);
  expect(log).toEqual([]);
  runSteps(clock, 1);
  expect(log).toEqual(['loop', 'frame', 'once']);
  runSteps(clock, 60 * 60 - 6);
  expect(log.filter((text) => text === 'loop')).toHaveLength(600);
});

test('starting a timer again replaces the pending one with the same owner and function', () => {
  const clock = new Clock();
  const owner = { calls: 0 };
  function count(this: typeof owner, by: number) {
    this.calls += by;
  }
  clock.once(50, owner, count, [1]);
  runSteps(clock, 2);
  clock.once(50, owner, count, [10]);
  runSteps(clock, 2);
  expect(owner.calls).toBe(0);
  runSteps(clock, 10);
  expect(owner.calls).toBe(10);

  for (let i = 0; i < 3; i++) clock.once(50, owner, () => owner.calls++);
  runSteps(clock, 3);
  expect(owner.calls).toBe(13);
});

test('a callback can stop timers and start new ones', () => {
  const clock = new Clock();
  const log: string[] = [];
  const owner = {};
  const afterwards = () => log.push('late');
  clock.loop(5, owner, function short() {
    // Three calls fit into one step, but clearing the timer stops the others.
    log.push('short');
    clock.clearAll(owner);
    clock.once(0, owner, afterwards);
  });
  clock.once(10, owner, () => log.push('never'));
  runSteps(clock, 1);
  expect(log).toEqual(['short']);
  runSteps(clock, 3);
  expect(log).toEqual(['short', 'late']);
  expect(clock.timerCount).toBe(0);
});

test.each([
  { wrongValue: 'duration', ms: Number.NaN, delay: 0 },
  { wrongValue: 'delay', ms: 100, delay: Number.NaN },
])('a tween reaches its goal at once if its $wrongValue is not a number', ({ ms, delay }) => {
  const coin = { x: 0 };
  let isDone = false;
  Tween.to(coin, { x: 10 }, ms, { delay, done: () => (isDone = true) });

  runFor(20);

  expect({ x: coin.x, isDone, isMoving: Tween.isMoving(coin) }).toEqual({
    x: 10,
    isDone: true,
    isMoving: false,
  });
});

test('tweens of the same object run independently and can be delayed, replaced and stopped', () => {
  const log: string[] = [];
  const done = (text: string) => () => log.push(text);
  const ball = { x: 0, y: 0, size: 1 };
  Tween.to(ball, { x: 10 }, 100, { ease: 'linear', done: done('x') });
  Tween.to(ball, { y: 10 }, 100, { ease: 'linear', delay: 100, done: done('y') });
  runFor(100);
  expect([ball, log]).toEqual([{ x: 10, y: 0, size: 1 }, ['x']]);
  // The start value is read when the delay is over.
  ball.y = 5;
  runFor(50);
  expect(ball.y).toBeCloseTo(7.5);
  Tween.to(ball, { size: 2 }, 100, { replace: true, done: done('size') });
  runFor(50);
  Tween.stop(ball);
  runFor(1000);
  expect(ball.y).toBeCloseTo(7.5);
  expect([log, Tween.isMoving(ball)]).toEqual([['x'], false]);
});
