/** Whose side a blow is on. */
export enum Camp {
  My = 0,
  Enemy = 2,
}

/** Of which kind a blow is. */
export enum AttackType {
  Normal = 0,
  FlyContinuous = 1,
  Laser = 2,
}
