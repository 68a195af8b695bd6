import { holdsLevels, wholeLevels } from './levels.ts';

const withPlaces = new WeakSet<object>();

/** A list with a place for each map, role or type, which are never the player's doing. */
export function fixedSlots<T>(...values: T[]): T[] {
  withPlaces.add(values);
  return values;
}

const withoutGaps = new WeakSet<object>();

/** A list of the player's own records, where nothing stands for none. */
export function records<T extends object>(...values: T[]): T[] {
  withoutGaps.add(values);
  return values;
}

/**
 * A stored value with what it lacks taken from a new save, in records and places at every depth; so is what is no record
 * or no list any more. Other lists are the player's own: their entries stay as they are, and a field that these get in
 * a later version must be optional. In all of them levels become such as there can be.
 */
export function fillUp(stored: unknown, first: unknown): unknown {
  if (!isObject(first)) return stored ?? first;
  if (!isObject(stored) || Array.isArray(stored) !== Array.isArray(first)) return first;
  if (Array.isArray(stored) && withoutGaps.has(first)) return stored.filter(isObject).map(withLevel);
  if (Array.isArray(first) && !withPlaces.has(first)) return stored;
  for (const [field, value] of Object.entries(first)) {
    const filled = fillUp(stored[field], value);
    stored[field] = holdsLevels(field) ? wholeLevels(filled, value) : filled;
  }
  return stored;
}

/** A thing that is owned has the first level at least. */
function withLevel(record: Record<string, unknown>): Record<string, unknown> {
  return 'level' in record ? { ...record, level: wholeLevels(record.level, 1) } : record;
}

function isObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}
