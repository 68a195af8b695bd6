/*
 * Checks how `Dispatcher` orders, filters and delivers events, and that a used-up `Handler` stays
 * inert. Each test builds its own dispatcher or handlers, so no registrations carry over between
 * tests. Because `send` calls listeners synchronously, the results can be checked right after it,
 * without waiting.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Dispatcher, Handler } from '#engine';

test('listeners are called immediately, in the order in which they registered', () => {
  const events = new Dispatcher();
  const log: string[] = [];
  events.on('hit', null, () => log.push('first'));
  events.on('hit', {}, () => log.push('second'));

  events.send('hit');

  expect(log).toEqual(['first', 'second']);
});

test('a listener is called only once per event, even if it was registered twice', () => {
  const events = new Dispatcher();
  const listener = vi.fn();
  const caller = {};
  events.on('hit', caller, listener, ['first registration']);
  // Name, caller and listener match the first registration, so `on` returns early. Arguments are
  // not compared, which is why the first ones stay in force.
  events.on('hit', caller, listener);

  events.send('hit');

  expect(listener).toHaveBeenCalledExactlyOnceWith('first registration');
});

// An array is spread into separate arguments, a single value is wrapped in a list, and `undefined`
// adds nothing: `[1, 2]` arrives as `'registered', 1, 2`.
test.each([
  { event: 'a list of values', sent: [1, 2], received: [1, 2] },
  { event: 'a single value', sent: 'alone', received: ['alone'] },
  { event: 'no value', sent: undefined, received: [] },
])(
  'for an event with $event, a listener gets its registered arguments before those of the event',
  ({ sent, received }) => {
    const events = new Dispatcher();
    const [listener, listenerWithoutArguments] = [vi.fn(), vi.fn()];
    const caller = {};
    events.on('hit', caller, listener, ['registered']);
    events.on('hit', null, listenerWithoutArguments);

    events.send('hit', sent);

    expect(listener).toHaveBeenCalledExactlyOnceWith('registered', ...received);
    expect(listener.mock.contexts).toEqual([caller]);
    expect(listenerWithoutArguments).toHaveBeenCalledExactlyOnceWith(...received);
    expect(listenerWithoutArguments.mock.contexts).toEqual([null]);
  },
);

test('a listener does not get the arguments of earlier events', () => {
  const events = new Dispatcher();
  const [listener, listenerWithoutArguments] = [vi.fn(), vi.fn()];
  events.on('hit', {}, listener, ['registered']);
  events.on('hit', null, listenerWithoutArguments);

  // Each call joins the registered and sent arguments in a new array. If the registered array were
  // extended instead, the second call would also receive 1 and 2.
  for (const sent of [[1, 2], 'alone', undefined]) events.send('hit', sent);

  expect(listener.mock.calls).toEqual([['registered', 1, 2], ['registered', 'alone'], ['registered']]);
  expect(listenerWithoutArguments.mock.calls).toEqual([[1, 2], ['alone'], []]);
});

test('during an event, removed listeners are skipped and new ones wait for the next event', () => {
  const events = new Dispatcher();
  const log: string[] = [];
  const removedCaller = {};
  events.on('hit', null, () => {
    log.push('first');
    events.offAllCaller(removedCaller);
    // The arrow function is new each time, so it never counts as a duplicate. The second event
    // therefore registers another one, which has to wait too, so 'new' appears only once below.
    events.on('hit', log, () => log.push('new'));
  });
  events.on('hit', removedCaller, () => log.push('removed'));
  events.on('hit', null, () => log.push('last'));

  events.send('hit');
  expect(log).toEqual(['first', 'last']);

  events.send('hit');
  expect(log.slice(2)).toEqual(['first', 'last', 'new']);
});

test('an error in a listener is reported, and stops neither the other listeners nor the sender', () => {
  const reportError = vi.fn();
  vi.stubGlobal('reportError', reportError);
  // Restores the global even if an expectation fails, so that the mock can't leak into other
  // tests.
  onTestFinished(() => void vi.unstubAllGlobals());
  const events = new Dispatcher();
  const error = new Error('no such sound');
  const otherListener = vi.fn();
  events.on('hit', null, () => {
    throw error;
  });
  events.on('hit', null, otherListener);

  events.send('hit');

  expect(reportError).toHaveBeenCalledExactlyOnceWith(error);
  expect(otherListener).toHaveBeenCalledOnce();
});

// All callers share one event name, so searching a plain list for each of them could take up to
// 20,000 × 20,000 steps. Only the removal is timed, not the registration.
test('removing the listeners of 20,000 callers is fast', () => {
  const events = new Dispatcher();
  const removeAllCallers = () => {
    const callers = Array.from({ length: 20_000 }, () => ({}));
    for (const script of callers) events.on('hit', script, () => {});
    const start = performance.now();
    for (const script of callers) events.offAllCaller(script);
    return performance.now() - start;
  };

  // The best of three runs, because a busy machine can slow one down.
  const bestMs = Math.min(removeAllCallers(), removeAllCallers(), removeAllCallers());

  expect(bestMs).toBeLessThan(500);
  // All three runs use the same dispatcher, so this also shows that none of them left a
  // registration behind.
  expect(events.size).toBe(0);
});

test('running or disabling a used-up handler does not affect newer handlers', () => {
  const [usedCallback, newerCallback] = [vi.fn(), vi.fn()];
  const usedHandler = Handler.create(null, usedCallback, ['own']);
  // `once` is true by default, so this call clears the callback and its arguments. The later `run`
  // finds no method and returns without calling anything.
  usedHandler.runWith('added');
  // If used-up handlers were recycled, both variables would hold the same object.
  const canRunOnlyOnce = false;
  const newerHandler = Handler.create(null, newerCallback, ['newer'], canRunOnlyOnce);

  usedHandler.run();
  usedHandler.disable();
  newerHandler.run();
  newerHandler.run();

  expect(usedCallback).toHaveBeenCalledExactlyOnceWith('own', 'added');
  expect(newerCallback.mock.calls).toEqual([['newer'], ['newer']]);
});
