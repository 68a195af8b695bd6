/** What a tool changes, as the table has it. */
export enum ToolType {
  /** The dark water sinks. */
  Light = 2,
  SlowClock = 3,
  SlowFish = 4,
  FastLine = 5,
  SmartHook = 6,
  FastBoat = 7,
}
