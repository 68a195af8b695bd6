/*
 * Plays transitions on a real component and checks how far its box has moved and when `done` runs.
 * Each test builds its own film, starts a transition and advances time with `runFor`, so positions
 * follow from elapsed milliseconds. The clocks are shared by the tests, so a paused one must be
 * resumed.
 */
import { expect, test, vi } from 'vitest';
import { gameClock, interfaceClock, runFor } from '#engine';
import { createOnStage } from './fixture.ts';

const SLIDE_MS = 200;
const START_X = 10;
const END_X = 110;

/** Creates a component with a box that can slide to the right. */
function createFilm() {
  const part = { part: 'shape', shape: 'rect', name: 'box', x: START_X } as const;
  const film = createOnStage({
    film: {
      parts: [part],
      transitions: [
        { name: 'slide', steps: [{ at: 0, part: 'box', to: { x: END_X }, ms: SLIDE_MS, ease: 'linear' }] },
        { name: 'empty', steps: [] },
      ],
    },
  });
  // The indexes follow the order of `transitions` above.
  return { film, box: film.children[0]!, slide: film.transitionAt(0), empty: film.transitionAt(1) };
}

test('a transition calls `done` after its last play', () => {
  const { box, slide } = createFilm();
  const done = vi.fn();

  slide.play({ times: 2, done });
  runFor(SLIDE_MS / 2);
  expect(box.x).toBeCloseTo((START_X + END_X) / 2);

  // 300 ms have now passed: the first play ended at 200 ms, and the second is halfway.
  runFor(SLIDE_MS);
  expect(slide.playing).toBe(true);
  expect(done).not.toHaveBeenCalled();

  runFor(SLIDE_MS / 2 + 20);
  expect(slide.playing).toBe(false);
  expect(done).toHaveBeenCalledOnce();
  expect(box.x).toBe(END_X);
});

test('a transition calls `done` even if it is empty, but not if it is stopped or disposed', () => {
  const { film, slide, empty } = createFilm();
  const finished: string[] = [];

  slide.play({ done: () => finished.push('stopped') });
  slide.stop();
  // Without steps, `play` calls `done` at once, before any time passes.
  empty.play({ done: () => finished.push('empty') });
  slide.play({ done: () => finished.push('disposed') });
  film.dispose();
  runFor(2 * SLIDE_MS);

  expect(finished).toEqual(['empty']);
});

test('a transition stops while the game is paused, unless it uses the interface clock', () => {
  const { box, slide } = createFilm();
  const pauseOwner = {};
  slide.play();
  gameClock.pause(pauseOwner);

  runFor(SLIDE_MS + 100);
  expect(box.x).toBe(START_X);

  // Replaces the paused play, which left the box at its start.
  slide.play({ clock: interfaceClock });
  runFor(SLIDE_MS + 100);
  expect(box.x).toBe(END_X);
  gameClock.resume(pauseOwner);
});
