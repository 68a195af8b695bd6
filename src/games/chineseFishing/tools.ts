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

/** Whose tools of a kind add up to so much gets nothing more from another one. */
const ENOUGH = new Map<number, number>([
  [ToolType.Light, 1],
  [ToolType.SlowClock, 0.8],
  [ToolType.SmartHook, 1],
  [ToolType.FastBoat, 1],
]);

export function isUseless({ Type }: ChineseProp, owned: readonly ChineseProp[]): boolean {
  const sum = owned.reduce((sum, tool) => sum + (tool.Type === Type ? tool.Value : 0), 0);
  return sum >= (ENOUGH.get(Type) ?? Number.POSITIVE_INFINITY);
}
