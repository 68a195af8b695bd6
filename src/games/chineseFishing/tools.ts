/** The effect of a tool, as numbered in the data table. */
export enum ToolType {
  /** Moves the dark water down. */
  Light = 2,
  SlowClock = 3,
  SlowFish = 4,
  FastLine = 5,
  SmartHook = 6,
  FastBoat = 7,
}
