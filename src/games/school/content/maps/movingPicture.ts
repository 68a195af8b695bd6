/*
 * Wraps a picture in a component of size zero that plays one of the endless motions. The motions
 * find the picture by its part name `it`, so the name in `movingPicture` and those in the steps
 * must agree.
 */
import type { Art, PartSource, TransitionSource } from '#kit';
import { component, picture, pingPong, place } from '#kit';

/**
 * A full turn ends at the angle where it began, so the repeat shows no jump, and linear easing
 * keeps the speed even.
 */
const backwardRotation = (ms: number): TransitionSource => ({
  autoplay: -1,
  steps: [{ part: 'it', from: { angle: 0 }, to: { angle: -360 }, ms, ease: 'linear' }],
});

/** Endless animations around the picture's own position. */
const motions = {
  floats: pingPong('it', { y: -11, angle: -5 }, { y: 11, angle: 5 }, 1500),
  waves: pingPong('it', { angle: -13 }, { angle: 13 }, 620),
  trembles: {
    autoplay: -1,
    steps: [4, -4, 4, -4, 3, -3, 0]
      .map((x, i) => ({ part: 'it', at: i * 60, to: { x }, ms: 60 }))
      .concat([{ part: 'it', at: 900, to: { x: 0 }, ms: 60 }]),
  },
  turnsBack: backwardRotation(1500),
  turnsBackSlowly: backwardRotation(9000),
  /** Flickers like an old lamp. */
  flickers: {
    autoplay: -1,
    steps: [
      [0, 1],
      [2600, 0.35],
      [2680, 1],
      [2790, 0.2],
      [2900, 0.9],
      [2960, 0.45],
      [3060, 1],
      [6400, 0.5],
      [6470, 1],
      [8000, 1],
    ].map(([at, alpha]) => ({ part: 'it', at, to: { alpha } })),
  },
  sways: pingPong('it', { angle: -2.5 }, { angle: 2.5 }, 1700),
} as const satisfies Record<string, TransitionSource>;

/** Places a picture that moves all the time. It turns around its origin. */
export function movingPicture(
  name: string,
  art: Art,
  motion: keyof typeof motions,
  x: number,
  y: number,
): PartSource {
  // The motion changes the inner part, while the component keeps its place on the map. That is why
  // the steps can use offsets around 0.
  const view = component(name, 0, 0, {
    clickThrough: true,
    parts: [picture(art, { name: 'it' })],
    transitions: { moves: motions[motion] },
  });
  return place(view, { x, y });
}
