export const GameConst = {
  /** Walking speed of fighters, in pixels per step. */
  SPEED_TOWER_PLAYER: 5,
} as const;
