import type { Standing } from '#shell/map/Gait';

/** How all people of the maps are drawn. */
export const standing: Standing = {
  width: 120,
  height: 150,
  shins: 116,
  between: 60,
  stride: 96,
  forward: 7,
  up: 9,
};
