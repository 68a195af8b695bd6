import { arrowMarker, component, picture, pingPong, turned } from '#kit';

const arrow = (color: `#${string}`) => turned(-90, arrowMarker(color, 56));

/** An arrow next to the cat that points to the nearest enemy or crate. */
export const raidArrow = component('RaidArrow', 56, 56, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  controllers: { to: ['enemy', 'crate'] },
  parts: [
    picture(arrow('#ff4f3d'), {
      name: 'arrow',
      x: 28,
      y: 28,
      anchor: [0.5, 0.5],
      pages: { to: { crate: { art: arrow('#ffc83d') } } },
    }),
  ],
  transitions: { sway: pingPong('arrow', { x: 24 }, { x: 36 }, 380) },
});
