/** Whose side a blow is on. */
export enum Camp {
  My = 0,
  Enemy = 2,
}

/** What kind of blow it is. All of the card battle's are normal ones. */
export enum AttackType {
  Normal = 0,
  FlyContinuous = 1,
  Laser = 2,
}
