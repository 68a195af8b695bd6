/** The level of each id. Missing entries mean level 0; after a reload they are null. */
export type Levels = (number | null)[];

export function levelOf(levels: Levels, id: number): number {
  return levels[id] ?? 0;
}

export function incrementLevel(levels: Levels, id: number): void {
  levels[id] = levelOf(levels, id) + 1;
}

/** Whether a field of the save contains levels, which its name shows: one number, or one for each tool, map or role. */
export const isLevelField = (field: string): boolean => /(level|lv)(db)?$/i.test(field);

/**
 * Rounds stored levels down and raises them to at least those of a new save. Levels that are too high stay, because
 * they may come from a later version. Games treat them as the highest level they know.
 */
export function repairLevels(levels: unknown, defaults: unknown): unknown {
  if (typeof levels === 'number') return Math.max(Math.floor(levels), Number(defaults ?? 0));
  if (!Array.isArray(levels)) return levels;
  return levels.map((level, i) => repairLevels(level, Array.isArray(defaults) ? defaults[i] : 0));
}
