import type { Box } from '#shell/map/boxes';

/** The area of somebody who stands by his feet. */
export const bodyOf = ({ x, y, width, height }: Box): Box => ({
  x: x - width / 2,
  y: y - height,
  width,
  height,
});
