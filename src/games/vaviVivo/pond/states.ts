/** What the next press of the rod button does. The values are pages of the button. */
export enum RodAction {
  Cast = 0,
  ReelIn = 1,
  Hook = 2,
  Pull = 3,
  /** The button does nothing while the angler is moving. */
  None = 4,
}

/** Stages of the fight with a fish. The values are pages of the controller that shows and hides buttons. */
export enum FightState {
  None = 0,
  Fight = 1,
  /** The energy bar is full, so the player can open the combo panel. */
  Full = 2,
  /** The player enters a combo. The fish don't move meanwhile. */
  Combo = 3,
}
