export const GameConst = {
  /** How far a fighter goes in a step, in px. */
  SPEED_TOWER_PLAYER: 5,
} as const;
