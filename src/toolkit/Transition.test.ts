import { expect, test } from 'vitest';
import { gameClock, interfaceClock, runFor } from '#engine';
import { show } from './fixture.ts';

const part = { part: 'shape', shape: 'rect', name: 'box', x: 10 } as const;

function film(): ReturnType<typeof show> {
  return show({
    film: {
      parts: [part],
      transitions: [
        { name: 'slide', steps: [{ at: 0, part: 'box', to: { x: 110 }, ms: 200, ease: 'linear' }] },
        { name: 'empty', steps: [] },
      ],
    },
  });
}

test('plays so many times, calls back at the end, and not when stopped', () => {
  const made = film();
  const slide = made.transitionAt(0);
  const ends: string[] = [];
  slide.play({ times: 2, done: () => ends.push('slide') });
  runFor(100);
  expect(made.children[0]!.x).toBeCloseTo(60);
  runFor(200);
  expect([slide.playing, ends]).toEqual([true, []]);
  runFor(120);
  expect([slide.playing, ends, made.children[0]!.x]).toEqual([false, ['slide'], 110]);
  slide.play({ done: () => ends.push('stopped') });
  slide.stop();
  made.getTransition('empty')?.play({ done: () => ends.push('empty') });
  slide.play({ done: () => ends.push('disposed') });
  made.dispose();
  runFor(500);
  expect(ends).toEqual(['slide', 'empty']);
});

test('stands still in a pause, unless it is given the clock of the windows', () => {
  const made = film();
  const holder = {};
  const slide = made.transitionAt(0);
  slide.play();
  gameClock.pause(holder);
  runFor(300);
  expect(made.children[0]!.x).toBe(10);
  slide.play({ clock: interfaceClock });
  runFor(300);
  expect(made.children[0]!.x).toBe(110);
  gameClock.resume(holder);
});
