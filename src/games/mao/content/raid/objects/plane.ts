import { component } from '#kit';

/** The figure that flies is put into it. */
export const plane = component('Plane', 360, 200, { anchor: [0.5, 0.5], clickThrough: true, parts: [] });
