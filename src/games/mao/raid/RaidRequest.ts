/** The raid that the player has chosen. The home window passes it to the start window, and that one to the battle. */
export interface RaidRequest {
  /** The map that was selected at first. The battle uses `GameLevel`, which the player may have changed since. */
  readonly map: number;
  readonly Boss: boolean;
  /** Whether it is a night raid, in which only the cat's surroundings are visible. */
  readonly yx: boolean;
  /** `ID` of the boss in a boss raid. */
  readonly level?: number;
}
