/*
 * Checks how time is cut into fixed steps, and how timers and tweens behave on those steps. Tests
 * of timers alone mostly create their own Clock and move it with `runSteps`. Tests with tweens,
 * pausing or the interface use the shared clocks, which `runFor` steps together. No test waits for
 * real time, so results can be counted in steps: 50 ms are 3 steps and 100 ms are 6.
 */
import { expect, test, vi } from 'vitest';
import { Clock, FixedTimestep, gameClock, interfaceClock, runFor, STEP_MS, Tween } from '#engine';

/**
 * Moves just the given clock. `runFor` steps the shared clocks instead, so a Clock created in a
 * test stands still without this.
 */
function runSteps(clock: Clock, steps: number): void {
  for (let i = 0; i < steps; i++) clock.step();
}

test.each([
  { display: '60 Hz and times in whole milliseconds', frameDurationsMs: [16, 17, 17] },
  { display: '120 Hz', frameDurationsMs: [8.33, 8.34, 8.33] },
  { display: '30 Hz', frameDurationsMs: [33.3, 33.4, 33.3] },
])('there are 60 steps per second on a display with $display', ({ frameDurationsMs }) => {
  // The first call gives the timestep its starting time, so its result isn't counted.
  const timestep = new FixedTimestep();
  let now = 0;
  timestep.stepsUntil(now);

  let stepCount = 0;
  // The durations in each row add up to 1000 ms after whole cycles, such as 20 × (16 + 17 + 17).
  // The limit is 999 because a sum of fractions like 8.33 can end slightly below 1000, and a limit
  // of 1000 would then let one more frame run.
  for (let frame = 0; now < 999; frame++) {
    now += frameDurationsMs[frame % frameDurationsMs.length]!;
    stepCount += timestep.stepsUntil(now);
  }

  expect(stepCount).toBe(60);
});

test('after a stall, five steps are run and the remaining time is dropped', () => {
  const hourMs = 3_600_000;
  const timestep = new FixedTimestep();
  timestep.stepsUntil(0);

  // An hour would be 216,000 steps, yet five are returned. The next call, one step later, returns
  // 1, which shows that no backlog was kept.
  expect(timestep.stepsUntil(hourMs)).toBe(5);
  expect(timestep.stepsUntil(hourMs + STEP_MS)).toBe(1);
});

test('a clock stays paused until every object that paused it has resumed it', () => {
  // Pausers are told apart by identity, so two empty objects count as two.
  const [firstPauser, secondPauser] = [{}, {}];
  const onTimer = vi.fn();
  const coin = { x: 0 };
  gameClock.once(100, {}, onTimer);
  Tween.to(coin, { x: 6 }, 100, { ease: 'linear' });
  runFor(50);

  gameClock.pause(firstPauser);
  gameClock.pause(secondPauser);
  gameClock.resume(firstPauser);
  runFor(1000);
  expect(onTimer).not.toHaveBeenCalled();
  // Three of the tween's six steps ran before the pause: 6 × 3 / 6 = 3.
  expect(coin.x).toBe(3);
  expect(gameClock.delta).toBe(0);

  gameClock.resume(secondPauser);
  runFor(50);
  expect(onTimer).toHaveBeenCalledOnce();
  expect(coin.x).toBe(6);
});

test('pausing the game does not pause the clock of the interface', () => {
  const onTimer = vi.fn();
  interfaceClock.once(100, {}, onTimer);

  const pauseWindow = {};
  gameClock.pause(pauseWindow);
  runFor(1000);
  // Other tests use the same gameClock, so the pause is given back here.
  gameClock.resume(pauseWindow);

  expect(onTimer).toHaveBeenCalledOnce();
});

test('timers that are due in the same step run in the order in which they were started', () => {
  const clock = new Clock();
  // As long as 100 ms.
  const stepCount = 6;
  const log: string[] = [];
  const logger = (text: string) => () => log.push(text);
  clock.loop(100, {}, logger('loop'));
  clock.frameOnce(stepCount, {}, logger('frame'));
  clock.once(100, {}, logger('once'));

  // One step before the timers are due, none of them may have run.
  runSteps(clock, stepCount - 1);
  expect(log).toEqual([]);
  runSteps(clock, 1);
  expect(log).toEqual(['loop', 'frame', 'once']);
});

test('a loop of 100 ms runs 600 times per minute', () => {
  const clock = new Clock();
  const onTimer = vi.fn();
  clock.loop(100, {}, onTimer);

  // A loop of 100 ms is due every 6 steps, and 3600 / 6 = 600. If each call came one step late,
  // there would be only 514.
  const stepsPerMinute = 60 * 60;
  runSteps(clock, stepsPerMinute);

  expect(onTimer).toHaveBeenCalledTimes(600);
});

test.each(['loop', 'frameLoop'] as const)('%s refuses an interval that is not a number', (method) => {
  expect(() => new Clock()[method](Number.NaN, {}, () => {})).toThrow('NaN');
});

test('starting a timer again replaces the pending one with the same owner and function', () => {
  const clock = new Clock();
  const owner = {};
  const onTimer = vi.fn();

  clock.once(50, owner, onTimer, ['replaced']);
  runSteps(clock, 2);
  // The first timer was due in step 3. Started again after step 2, it is due in step 5, so nothing
  // may have run by step 4.
  clock.once(50, owner, onTimer, ['latest']);
  runSteps(clock, 2);
  expect(onTimer).not.toHaveBeenCalled();

  runSteps(clock, 10);
  expect(onTimer).toHaveBeenCalledExactlyOnceWith('latest');
  // The owner is also the `this` of the callback.
  expect(onTimer.mock.contexts).toEqual([owner]);
});

test('timers with different functions run independently, even if they have the same owner', () => {
  const clock = new Clock();
  const owner = {};
  const callbacks = [vi.fn(), vi.fn(), vi.fn()];

  for (const callback of callbacks) clock.once(50, owner, callback);
  runSteps(clock, 3);

  for (const callback of callbacks) expect(callback).toHaveBeenCalledOnce();
});

test('a callback can stop timers and start new ones', () => {
  const clock = new Clock();
  const log: string[] = [];
  const owner = {};
  const afterwards = () => log.push('started in a callback');
  // A step lasts 17 ms. So three calls fit into it, but clearing the timer stops the others.
  clock.loop(5, owner, () => {
    log.push('short loop');
    clock.clearAll(owner);
    // Started after `clearAll`, which would otherwise remove it too. Even with 0 ms, it doesn't
    // run within the current step, as the first check of the log shows.
    clock.once(0, owner, afterwards);
  });
  clock.once(10, owner, () => log.push('stopped'));

  runSteps(clock, 1);
  expect(log).toEqual(['short loop']);

  runSteps(clock, 3);
  expect(log).toEqual(['short loop', 'started in a callback']);
  expect(clock.timerCount).toBe(0);
});

test.each([
  { wrongValue: 'duration', ms: Number.NaN, delay: 0 },
  { wrongValue: 'delay', ms: 100, delay: Number.NaN },
])('a tween reaches its goal at once if its $wrongValue is not a number', ({ ms, delay }) => {
  const coin = { x: 0 };
  let isDone = false;
  Tween.to(coin, { x: 10 }, ms, { delay, done: () => (isDone = true) });

  // Rounded to a single step.
  runFor(20);

  expect({ x: coin.x, isDone, isMoving: Tween.isMoving(coin) }).toEqual({
    x: 10,
    isDone: true,
    isMoving: false,
  });
});

test('a delayed tween starts from the value at the end of its delay, independently of other tweens', () => {
  const ball = { x: 0, y: 0 };
  const [onXDone, onYDone] = [vi.fn(), vi.fn()];
  Tween.to(ball, { x: 10 }, 100, { ease: 'linear', done: onXDone });
  Tween.to(ball, { y: 10 }, 100, { ease: 'linear', delay: 100, done: onYDone });

  runFor(100);
  expect(ball).toEqual({ x: 10, y: 0 });
  expect(onXDone).toHaveBeenCalledOnce();
  expect(onYDone).not.toHaveBeenCalled();

  // Set after the delay, but before the tween first moves the ball. Halfway from 5 to 10 is 7.5,
  // whereas a start value of 0, remembered from the call of `Tween.to`, would give 5.
  ball.y = 5;
  runFor(50);
  expect(ball.y).toBeCloseTo((5 + 10) / 2);
});

test('a tween can replace those that run on the same object', () => {
  const ball = { y: 0, size: 1 };
  const onReplaced = vi.fn();
  Tween.to(ball, { y: 10 }, 100, { ease: 'linear', done: onReplaced });
  runFor(50);

  // Stops the tween of `y` although this one changes `size`, because the option applies to the
  // whole object.
  Tween.to(ball, { size: 2 }, 100, { stopsOtherTweens: true });
  runFor(1000);

  expect(ball.y).toBeCloseTo(5);
  expect(ball.size).toBe(2);
  expect(onReplaced).not.toHaveBeenCalled();
});

test('a stopped tween leaves its object where it is', () => {
  const ball = { size: 1 };
  const done = vi.fn();
  Tween.to(ball, { size: 2 }, 100, { ease: 'linear', done });
  runFor(50);

  Tween.stop(ball);
  runFor(1000);

  // Half of the way from 1 to 2, where the ball was when the tween was stopped.
  expect(ball.size).toBeCloseTo(1.5);
  expect(Tween.isMoving(ball)).toBe(false);
  expect(done).not.toHaveBeenCalled();
});
