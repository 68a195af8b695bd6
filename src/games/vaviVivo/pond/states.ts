/** What the next press of the rod button does: the pages of its controller. */
export enum RodState {
  Cast = 0,
  ReelIn = 1,
  Hook = 2,
  Pull = 3,
  /** A movement has to end first. */
  Busy = 4,
}

/** The pages of the controls around the fight. */
export enum FightState {
  None = 0,
  Fight = 1,
  /** The energy is full: a combo can be opened. */
  Full = 2,
  /** A combo is entered, and all in the water stands still. */
  Combo = 3,
}
