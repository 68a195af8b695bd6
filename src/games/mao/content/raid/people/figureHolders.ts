import { component, shape } from '#kit';

/** An empty component to which the code adds a figure. */
export const figureHolder = component('HolderComp', 1, 1, {
  id: 'otf41cz',
  clickThrough: true,
  parts: [shape('none', { name: 'place', index: 0 })],
});

/** A holder for the figure of a boss, with the animation of its attack. */
export const bossFigureHolder = component('SkComp', 1, 1, {
  clickThrough: true,
  parts: [{ part: 'component', item: figureHolder, name: 'sk', index: 1 }],
  transitions: {
    t0: {
      steps: [
        { part: 'sk', to: { angle: -14, x: -24 }, ms: 180, ease: 'quadOut' },
        { part: 'sk', at: 180, to: { angle: 16, x: 60 }, ms: 120, ease: 'quadIn' },
        { part: 'sk', at: 320, to: { angle: 0, x: 0 }, ms: 180, ease: 'quadOut' },
      ],
    },
  },
});
