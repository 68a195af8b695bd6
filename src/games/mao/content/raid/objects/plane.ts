import { component } from '#kit';

/** An empty component. The code adds the figure of the plane. */
export const plane = component('Plane', 360, 200, { anchor: [0.5, 0.5], clickThrough: true, parts: [] });
