/** The side that an attack belongs to. */
export enum Camp {
  My = 0,
  Enemy = 2,
}

/** The kind of an attack. The card battle has only normal ones. */
export enum AttackType {
  Normal = 0,
  FlyContinuous = 1,
  Laser = 2,
}
