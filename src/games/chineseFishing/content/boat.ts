/*
 * Draws the boat and the hook, and assembles them with the fishing line, the fish and the catch
 * display into one component. Everything is measured from the waterline at y = 0, with the line at
 * x = 0. The line is anchored at its top, so more height makes it grow downwards, but the hook and
 * the fish are separate parts that have to be moved along with its end. The hookState page "taken"
 * shows the fish on the hook. The transitions t0 and t1 bring in the enlarged catch and its name
 * and fade them out, t2 shakes the hooked fish, and glory turns the rays.
 */
import type { Art } from '#kit';
import {
  art,
  artAt,
  box,
  component,
  darker,
  fineline,
  icon,
  lighter,
  line,
  moved,
  outlined,
  path,
  picture,
  rays,
  shape,
  text,
  times,
  verticalGradient,
  whiteTextOn,
} from '#kit';
import { ink } from './palette.ts';
import { ROD_TIP_HEIGHT } from './sceneLayout.ts';

/**
 * The hull's gradient, its bright rim and its lower seam are all mixed from this colour, so a
 * change recolours them together. The roof, the pole and the small box have fixed colours.
 */
const { wood } = ink;

/** A narrow boat with a roof of woven bamboo. Its position is the middle of the waterline. */
export const boatArt: Art = artAt(
  -150,
  -104,
  300,
  140,
  line('M-122 -24 V-92 Q-122 -100 -112 -100', '#5f4d38', 6) +
    moved(-124, -98, icon('noto:red-paper-lantern', 40).svg) +
    path(
      'M-100 -16 V-40 Q-98 -84 -50 -84 Q-4 -84 0 -40 V-16z',
      verticalGradient('#4c463e', '#2f2b27'),
      outlined,
    ) +
    times(4, (i) =>
      line(`M${-84 + i * 24} -20 Q${-86 + i * 24} -64 ${-70 + i * 15} -80`, '#8a7c66', 3.5, 0.8),
    ) +
    line('M-98 -48 H-2', '#8a7c66', 3.5, 0.7) +
    path(
      'M-146 -34 Q-120 -14 -90 -14 H84 Q120 -16 146 -40 Q140 8 96 24 H-90 Q-136 10 -146 -34z',
      verticalGradient(lighter(wood, 0.12), darker(wood, 0.28)),
      outlined,
    ) +
    line('M-134 -18 Q-110 -2 -86 -2 H84 Q112 -4 134 -22', lighter(wood, 0.4), 5, 0.8) +
    line('M-112 10 Q0 16 108 8', darker(wood, 0.45), 3.5, 0.6) +
    box(40, -20, 40, 9, 3, '#c9a468', fineline),
);

/**
 * The same path is drawn twice, 9 wide in dark and then 4.5 wide in pale, which leaves a dark
 * border of 2.25 on each side; both path strings have to change together. The origin is the top of
 * the shank, so at x = 0 the hook continues the fishing line. Its start at y = 20 - ROD_TIP_HEIGHT
 * is exactly the lower end of a line that is 20 long.
 */
const hookArt: Art = artAt(
  -10,
  -6,
  38,
  46,
  line('M0 2 V20 a9 9 0 0 0 18 0 l-5 3', '#2f2b28', 9) +
    line('M0 2 V20 a9 9 0 0 0 18 0 l-5 3', '#f2f0ea', 4.5) +
    line('M-1 0 h2', '#c9372c', 10),
);

/** Horizontal distance from the fishing line to the middle of the boat. */
const BOAT_OFFSET_X = -118;

/**
 * The boat with its angler and fishing line. The line hangs from the rod at x = 0, and the boat is to the left of it.
 */
export const boatWithLine = component('Ship', 20, 20, {
  clickThrough: true,
  controllers: { hookState: ['free', 'taken'] },
  parts: [
    shape('none', { name: 'angler', index: 0 }),
    picture(null, {
      name: 'fishGet',
      index: 1,
      x: 78,
      y: -74,
      width: 120,
      height: 74,
      fit: 'contain',
      anchor: [0.5, 0.5],
      alpha: 0,
    }),
    picture(boatArt, { name: 'ship', index: 2, x: BOAT_OFFSET_X, y: 0 }),
    picture(art(4, 16, box(0, 0, 4, 16, 0, '#f8f5ea')), {
      name: 'line',
      index: 3,
      y: -ROD_TIP_HEIGHT,
      width: 3,
      height: 20,
      fit: 'stretch',
      anchor: [0.5, 0],
    }),
    picture(hookArt, { name: 'hook', index: 4, y: 20 - ROD_TIP_HEIGHT }),
    picture(null, {
      name: 'fish',
      index: 5,
      y: 40 - ROD_TIP_HEIGHT,
      width: 140,
      height: 100,
      anchor: [0.5, 0.5],
      visibleOn: { hookState: ['taken'] },
    }),
    shape('none', { name: 'splashHolder', index: 6, x: BOAT_OFFSET_X, y: 2 }),
    text('', {
      name: 'fishName',
      index: 7,
      x: -22,
      y: -42,
      width: 200,
      height: 44,
      alpha: 0,
      ...whiteTextOn('#a8352c', 30),
    }),
    picture(rays(280), { name: 'shine', x: 78, y: -74, alpha: 0 }),
  ],
  transitions: {
    /** The catch appears above the boat. */
    t0: {
      steps: [
        {
          part: 'fishGet',
          from: { y: -20, alpha: 0, scaleX: 0.4, scaleY: 0.4 },
          to: { y: -74, alpha: 1, scaleX: 1, scaleY: 1 },
          ms: 320,
          ease: 'backOut',
        },
        { part: 'fishName', from: { y: 0, alpha: 0 }, to: { y: -42, alpha: 1 }, ms: 320, ease: 'quadOut' },
      ],
    },
    /** The catch disappears again. */
    t1: {
      steps: [
        { part: 'fishGet', at: 500, to: { y: -110, alpha: 0 }, ms: 260 },
        { part: 'fishName', at: 500, to: { y: -78, alpha: 0 }, ms: 260 },
      ],
    },
    /** The fish on the hook struggles. */
    t2: {
      steps: [16, -14, 12, -16, 0].map((angle, i) => ({
        part: 'fish',
        at: i * 90,
        to: { angle },
        ms: 90,
        ease: 'sineInOut' as const,
      })),
    },
    /** Rays of light behind a tagged fish. */
    glory: {
      steps: [
        {
          part: 'shine',
          from: { alpha: 0, angle: 0 },
          to: { alpha: 0.8, angle: 40 },
          ms: 300,
          ease: 'quadOut',
        },
        { part: 'shine', at: 300, to: { alpha: 0, angle: 150 }, ms: 900, ease: 'linear' },
      ],
    },
  },
});
