import { expect, test } from 'vitest';
import { gameClock, interfaceClock, runFor } from '#engine';
import { createOnStage } from './fixture.ts';

const part = { part: 'shape', shape: 'rect', name: 'box', x: 10 } as const;

function createFilm(): ReturnType<typeof createOnStage> {
  return createOnStage({
    film: {
      parts: [part],
      transitions: [
        { name: 'slide', steps: [{ at: 0, part: 'box', to: { x: 110 }, ms: 200, ease: 'linear' }] },
        { name: 'empty', steps: [] },
      ],
    },
  });
}

test('a transition calls `done` after its last play, but not when it is stopped', () => {
  const component = createFilm();
  const slide = component.transitionAt(0);
  const finished: string[] = [];
  slide.play({ times: 2, done: () => finished.push('slide') });
  runFor(100);
  expect(component.children[0]!.x).toBeCloseTo(60);
  runFor(200);
  expect([slide.playing, finished]).toEqual([true, []]);
  runFor(120);
  expect([slide.playing, finished, component.children[0]!.x]).toEqual([false, ['slide'], 110]);
  slide.play({ done: () => finished.push('stopped') });
  slide.stop();
  component.getTransition('empty')?.play({ done: () => finished.push('empty') });
  slide.play({ done: () => finished.push('disposed') });
  component.dispose();
  runFor(500);
  expect(finished).toEqual(['slide', 'empty']);
});

test('a transition stops while the game is paused, unless it uses the interface clock', () => {
  const component = createFilm();
  const pauseOwner = {};
  const slide = component.transitionAt(0);
  slide.play();
  gameClock.pause(pauseOwner);
  runFor(300);
  expect(component.children[0]!.x).toBe(10);
  slide.play({ clock: interfaceClock });
  runFor(300);
  expect(component.children[0]!.x).toBe(110);
  gameClock.resume(pauseOwner);
});
