/*
 * Builds a percentage slider that looks like a loading bar, with a running cat as its grip. The
 * parts are listed from back to front: track, fill, title, cat. The run repeats every 260 ms. Its
 * second step starts at 130 ms, when the first ends, and returns to the first pose, so the loop
 * has no jump.
 */
import type { ComponentSource } from '#kit';
import {
  artAt,
  barFill,
  barTrack,
  component,
  groundShadow,
  picture,
  place,
  slider,
  text,
  whiteTextOn,
} from '#kit';
import { cast } from './cast/cast.ts';
import { posed } from './cast/posed.ts';
import { stances } from './cast/stances.ts';
import { ENDLESS } from './motions.ts';
import { park } from './park.ts';

/**
 * Shared by the track, the slider and the title, so that they stay equally high.
 */
const BAR_HEIGHT_PX = 38;
/**
 * Taken off twice, once for each side: the fill is 38 - 2 * 4 = 30 high.
 */
const BORDER_PX = 4;

/** The anchor is at the feet. */
const runningCat = component('Runner', 20, 20, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    picture(artAt(-30, -8, 60, 16, groundShadow(24, 5)), { x: 10, y: 20 }),
    picture(posed(cast.cat, { ...stances.runs, nearArm: [40, -60], farArm: [-50, -60] }), {
      name: 'cat',
      x: 10,
      y: 20,
      scaleX: 0.6,
      scaleY: 0.6,
    }),
  ],
  transitions: {
    runs: {
      autoplay: ENDLESS,
      steps: [
        { part: 'cat', from: { y: 20, angle: -3 }, to: { y: 8, angle: 5 }, ms: 130, ease: 'quadOut' },
        { part: 'cat', at: 130, to: { y: 20, angle: -3 }, ms: 130, ease: 'quadIn' },
      ],
    },
  },
});

/** A loading bar with a cat that runs at its end. Set `touchable: false` when you place it, because it is a slider. */
export function runningCatBar(name: string, width: number): ComponentSource {
  // With a `width` of 300, the fill is 292 wide and goes from x = 4 to x = 296. A `width` of 8 or
  // less leaves no room for it.
  return slider(name, width, BAR_HEIGHT_PX, {
    titleFormat: 'percent',
    parts: [
      picture(barTrack(park.hud, BAR_HEIGHT_PX), { width }),
      picture(barFill(park.primaryButton, BAR_HEIGHT_PX - BORDER_PX * 2), {
        name: 'bar',
        x: BORDER_PX,
        y: BORDER_PX,
        width: width - BORDER_PX * 2,
      }),
      text('', {
        name: 'title',
        width,
        height: BAR_HEIGHT_PX,
        ...whiteTextOn(park.hud, 26),
        outlineColor: park.hud,
      }),
      place(runningCat, { name: 'grip', y: 6 }),
    ],
  });
}
