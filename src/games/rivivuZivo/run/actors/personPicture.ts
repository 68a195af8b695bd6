import type { WalkerPicture } from '#shell/map/WalkAnimation';

/** Size and leg positions in the pictures of players, enemies and bystanders. The walk animation needs them. */
export const personPicture: WalkerPicture = {
  width: 120,
  height: 150,
  legsTopY: 116,
  legsSplitX: 60,
  stride: 96,
  footReach: 7,
  footLift: 9,
};
