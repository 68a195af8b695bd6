import type { ChineseProp } from '#core/rows/chineseFishing';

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

/** Whoever has such a tool gets nothing more from a second one. */
const ONCE: readonly number[] = [ToolType.SmartHook, ToolType.FastBoat];

export const isUseless = (tool: ChineseProp, owned: readonly ChineseProp[]): boolean =>
  ONCE.includes(tool.Type) && owned.includes(tool);
