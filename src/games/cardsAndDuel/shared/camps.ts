/** Whose side a blow is on. */
export enum Camp {
  My = 0,
  Enemy = 2,
}
