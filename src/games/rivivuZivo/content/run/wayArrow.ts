import { arrowMarker, component, picture, swing, turned } from '#kit';

/** Shows the way: around the player while the goal is far, above it when it is near. */
export const wayArrow = component('WayArrow', 60, 60, {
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
