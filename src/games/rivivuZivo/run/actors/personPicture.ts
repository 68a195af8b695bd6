import type { WalkerPicture } from '#shell/map/WalkAnimation';

/** How all people of the maps are drawn. */
export const personPicture: WalkerPicture = {
  width: 120,
  height: 150,
  legsTopY: 116,
  legsSplitX: 60,
  stride: 96,
  footReach: 7,
  footLift: 9,
};
