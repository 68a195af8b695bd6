/** A level for each id. Ids that were never raised have none, or null after a reload. */
export type Levels = (number | null)[];

export function levelOf(levels: Levels, id: number): number {
  return levels[id] ?? 0;
}

export function raise(levels: Levels, id: number): void {
  levels[id] = levelOf(levels, id) + 1;
}
