/** A level for each id. Ids that were never raised have none, or null after a reload. */
export type Levels = (number | null)[];

export function levelOf(levels: Levels, id: number): number {
  return levels[id] ?? 0;
}

export function incrementLevel(levels: Levels, id: number): void {
  levels[id] = levelOf(levels, id) + 1;
}

/** Fields of the save that hold levels are named so: a number, or one for each tool, map or role. */
export const isLevelField = (field: string): boolean => /(level|lv)(db)?$/i.test(field);

/**
 * Stored levels as whole numbers, none below that of a new save. Higher ones than there are may be those of a later
 * version: they stay, and games take the last one that they know.
 */
export function repairLevels(levels: unknown, defaults: unknown): unknown {
  if (typeof levels === 'number') return Math.max(Math.floor(levels), Number(defaults ?? 0));
  if (!Array.isArray(levels)) return levels;
  return levels.map((level, i) => repairLevels(level, Array.isArray(defaults) ? defaults[i] : 0));
}
