/** What a run is opened with. */
export interface RunData {
  /** 1 to 8. */
  readonly mapId: number;
  /** From 1. */
  readonly difficulty: number;
}
