import { art, artAt, box, cloud, component, mix, picture, place, scaled } from '#kit';
import { grounds } from '../fairground/grounds.ts';
import { balloon, bigWheel } from '../fairground/rides.ts';
import { lively } from '../motions.ts';
import { park } from '../park.ts';

/** Wider than any phone, and drawn a little smaller than it is shown: nothing in it is sharp-edged. */
const WIDE = 1600;
const DRAWN = 0.82;

const beyond = art(
  8,
  720,
  box(0, 0, 8, 470, 0, mix(park.sky, park.haze, 0.5)) + box(0, 460, 8, 260, 0, park.ground),
);
const puff = artAt(-100, -90, 200, 100, cloud(0, 0, 1));

/** The park behind the launcher, as wide as the screen: its wheel turns, clouds and balloons pass. */
export const parkView = component('ParkView', 1280, 720, {
  parts: [
    picture(beyond, { width: 1280, height: 720, fit: 'stretch', hold: ['stretch', 'start'] }),
    picture(scaled(DRAWN, grounds()), {
      x: -(WIDE - 1280) / 2,
      width: WIDE,
      height: 720,
      fit: 'stretch',
      hold: ['middle', 'start'],
    }),
    picture(puff, { name: 'nearCloud', x: -200, y: 96, alpha: 0.95 }),
    picture(puff, { name: 'farCloud', x: 700, y: 60, scaleX: 0.7, scaleY: 0.7, alpha: 0.85 }),
    picture(scaled(0.52, balloon('#ff6a5c')), { name: 'balloon', x: 892, y: 98 }),
    place(bigWheel, { x: 1122, y: 322, hold: ['middle', 'start'] }),
  ],
  transitions: {
    nearWind: {
      auto: -1,
      steps: [{ part: 'nearCloud', from: { x: -200 }, to: { x: 1800 }, ms: 110_000, ease: 'linear' }],
    },
    farWind: {
      auto: -1,
      steps: [{ part: 'farCloud', from: { x: 1800 }, to: { x: -200 }, ms: 170_000, ease: 'linear' }],
    },
    balloonMoves: lively('balloon', 'drifts', { x: 892, y: 98 }, 1.4),
  },
});
