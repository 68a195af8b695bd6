/** Parameters of a run. */
export interface RunData {
  /** From 1 to 8. */
  readonly mapId: number;
  /** From 1 to 3. */
  readonly difficulty: number;
}
