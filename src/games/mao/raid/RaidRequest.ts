/** What a raid is asked for with, from the base through the start window to the battle. */
export interface RaidRequest {
  /** The map when the raid was asked for; the battle takes the one that is saved by then. */
  readonly map: number;
  readonly Boss: boolean;
  /** A raid in the dark. */
  readonly yx: boolean;
  /** The boss's `ID`, for a boss raid. */
  readonly level?: number;
}
