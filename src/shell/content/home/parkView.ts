/*
 * Layers two clouds, a balloon and a turning wheel over the fixed park background. The clouds
 * drift in opposite directions on endless linear transitions, which find them by part name. Over
 * the same 2000 units the near one needs 110 seconds and the smaller far one 170, which gives an
 * impression of depth.
 */
import { cloudPicture, component, picture, pinnedCenter, place, scaled } from '#kit';
import { parkBackground } from '../fairground/parkBackground.ts';
import { balloon, bigWheel } from '../fairground/rides.ts';
import { ENDLESS, motionLoop } from '../motions.ts';

const cloud = cloudPicture();
/**
 * Shared by the balloon picture and its motion loop; change it here and both follow.
 */
const BALLOON_POSITION = { x: 892, y: 98 } as const;

/** The animated park behind the launcher: the Ferris wheel turns, and clouds pass by. */
export const parkView = component('ParkView', 1280, 720, {
  parts: [
    ...parkBackground,
    picture(cloud, { name: 'nearCloud', x: -200, y: 96, alpha: 0.95 }),
    picture(cloud, { name: 'farCloud', x: 1800, y: 60, scaleX: 0.7, scaleY: 0.7, alpha: 0.85 }),
    picture(scaled(0.44, balloon('#ff6a5c')), { name: 'balloon', ...BALLOON_POSITION, ...pinnedCenter }),
    place(bigWheel, { x: 1122, y: 322, ...pinnedCenter }),
  ],
  transitions: {
    nearWind: {
      autoplay: ENDLESS,
      steps: [{ part: 'nearCloud', from: { x: -200 }, to: { x: 1800 }, ms: 110_000, ease: 'linear' }],
    },
    farWind: {
      autoplay: ENDLESS,
      steps: [{ part: 'farCloud', from: { x: 1800 }, to: { x: -200 }, ms: 170_000, ease: 'linear' }],
    },
    balloonMoves: motionLoop('balloon', 'drifts', BALLOON_POSITION, { scale: 1.4 }),
  },
});
