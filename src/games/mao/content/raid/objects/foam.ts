/*
 * Draws a patch of foam and makes it swell and shrink between 0.92 and 1.04 of its width and 0.85
 * and 1.1 of its height.
 */
import { artAt, component, fineline, path, picture, pingPong, stroke } from '#kit';

const [WIDTH, HEIGHT] = [120, 34];
/**
 * The frame is centred on the origin, which goes to the middle of the component.
 */
const foamArt = artAt(
  -58,
  -16,
  116,
  32,
  path(
    'M-54 3 q4 -13 17 -8 q9 -11 21 -4 q14 -9 27 0 q11 -7 21 3 q13 -4 18 8 q-8 10 -54 10 t-50 -9z',
    '#d4eefb',
    fineline,
  ) + path('M-36 3 q8 -6 17 0 M-8 1 q10 -6 21 1 M24 4 q8 -5 15 0', 'none', stroke('#ffffff', 3.5)),
);

/** Foam at the feet of fighters in the water. */
export const foam = component('Foam', WIDTH, HEIGHT, {
  anchor: [0.5, 0.6],
  clickThrough: true,
  parts: [picture(foamArt, { name: 'foam', x: WIDTH / 2, y: HEIGHT / 2 })],
  transitions: {
    churns: pingPong('foam', { scaleX: 0.92, scaleY: 0.85 }, { scaleX: 1.04, scaleY: 1.1 }, 420),
  },
});
