import { expect, test } from 'vitest';
import { Dispatcher, Handler } from '#engine';

test('listeners are called immediately, in the order in which they registered', () => {
  const events = new Dispatcher();
  const log: unknown[] = [];
  const caller = { name: 'caller' };
  function note(this: object | null, ...args: unknown[]) {
    log.push([this, ...args]);
  }
  events.on('hit', caller, note, ['bound']);
  events.on('hit', null, note);
  events.on('hit', caller, note);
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
  const leaving = {};
  events.on('hit', null, () => {
    log.push('first');
    events.offAllCaller(leaving);
    events.on('hit', log, () => log.push('new'));
  });
  events.on('hit', leaving, () => log.push('leaving'));
  events.on('hit', null, () => log.push('last'));
  events.send('hit');
  expect(log).toEqual(['first', 'last']);
  events.send('hit');
  expect(log.slice(2)).toEqual(['first', 'last', 'new']);
});

test('removing the listeners of 20,000 callers is fast', () => {
  const events = new Dispatcher();
  const leave = () => {
    const world = Array.from({ length: 20_000 }, () => ({}));
    for (const script of world) events.on('hit', script, () => {});
    const start = performance.now();
    for (const script of world) events.offAllCaller(script);
    return performance.now() - start;
  };
  // The best of three runs, because a busy machine can slow one down.
  expect(Math.min(leave(), leave(), leave())).toBeLessThan(500);
  expect(events.size).toBe(0);
});

test('recycling a handler that has already run does not affect newer handlers', () => {
  const log: unknown[] = [];
  const note = (...args: unknown[]) => log.push(args);
  const old = Handler.create(null, note, [1]);
  old.runWith(2);
  const newer = Handler.create(null, note, [3], false);
  old.run();
  old.recycle();
  newer.run();
  newer.run();
  expect(log).toEqual([[1, 2], [3], [3]]);
});
