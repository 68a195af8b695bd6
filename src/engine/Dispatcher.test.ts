import { expect, test } from 'vitest';
import { Dispatcher, Handler } from '#engine';

test('listeners are called immediately, in the order in which they registered', () => {
  const events = new Dispatcher();
  const log: unknown[] = [];
  const caller = { name: 'caller' };
  function record(this: object | null, ...args: unknown[]) {
    log.push([this, ...args]);
  }
  events.on('hit', caller, record, ['bound']);
  events.on('hit', null, record);
  events.on('hit', caller, record);
  events.send('hit', [1, 2]);
  events.send('hit', 'alone');
  events.send('hit');
  expect(log).toEqual([
    [caller, 'bound', 1, 2],
    [null, 1, 2],
    [caller, 'bound', 'alone'],
    [null, 'alone'],
    [caller, 'bound'],
    [null],
  ]);
});

test('during an event, removed listeners are skipped and new ones wait for the next event', () => {
  const events = new Dispatcher();
  const log: string[] = [];
  const removedCaller = {};
  events.on('hit', null, () => {
    log.push('first');
    events.offAllCaller(removedCaller);
    events.on('hit', log, () => log.push('new'));
  });
  events.on('hit', removedCaller, () => log.push('removed'));
  events.on('hit', null, () => log.push('last'));
  events.send('hit');
  expect(log).toEqual(['first', 'last']);
  events.send('hit');
  expect(log.slice(2)).toEqual(['first', 'last', 'new']);
});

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
  expect(Math.min(removeAllCallers(), removeAllCallers(), removeAllCallers())).toBeLessThan(500);
  expect(events.size).toBe(0);
});

test('recycling a handler that has already run does not affect newer handlers', () => {
  const log: unknown[] = [];
  const record = (...args: unknown[]) => log.push(args);
  const usedHandler = Handler.create(null, record, [1]);
  usedHandler.runWith(2);
  const newerHandler = Handler.create(null, record, [3], false);
  usedHandler.run();
  usedHandler.recycle();
  newerHandler.run();
  newerHandler.run();
  expect(log).toEqual([[1, 2], [3], [3]]);
});
