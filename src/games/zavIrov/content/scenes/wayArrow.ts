import { arrowMarker, component, picture, swing, turned } from '#kit';

/** Points from the player to where he should go: to a box, or home. */
export const WayArrowXX = component('WayArrowXX', 60, 60, {
  anchor: [0.5, 0.5],
  hollow: true,
  controllers: { to: ['box', 'home'] },
  parts: [
    picture(turned(-90, arrowMarker('#ffc83d', 60)), {
      name: 'arrow',
      x: 30,
      y: 30,
      anchor: [0.5, 0.5],
      pages: { to: { home: { art: turned(-90, arrowMarker('#45d98a', 60)) } } },
    }),
  ],
  transitions: { sway: swing('arrow', { x: 26 }, { x: 38 }, 380) },
});
