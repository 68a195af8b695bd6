import { isLevelField, repairLevels } from './levels.ts';

const fixedSlotLists = new WeakSet<object>();

/** A list with a place for each map, role or type, which are never the player's doing. */
export function fixedSlots<T>(...values: T[]): T[] {
  fixedSlotLists.add(values);
  return values;
}

const recordLists = new WeakSet<object>();

/** A list of the player's own records, where nothing stands for none. */
export function records<T extends object>(...values: T[]): T[] {
  recordLists.add(values);
  return values;
}

/**
 * A stored value with what it lacks taken from a new save, in records and places at every depth; so is what is no record
 * or no list any more. Other lists are the player's own: their entries stay as they are, and a field that these get in
 * a later version must be optional. In all of them levels become such as there can be.
 */
export function fillInDefaults(stored: unknown, defaults: unknown): unknown {
  if (!isObject(defaults)) return stored ?? defaults;
  if (!isObject(stored) || Array.isArray(stored) !== Array.isArray(defaults)) return defaults;
  if (Array.isArray(stored) && recordLists.has(defaults)) return stored.filter(isObject).map(repairLevel);
  if (Array.isArray(defaults) && !fixedSlotLists.has(defaults)) return stored;
  for (const [field, value] of Object.entries(defaults)) {
    const filled = fillInDefaults(stored[field], value);
    stored[field] = isLevelField(field) ? repairLevels(filled, value) : filled;
  }
  return stored;
}

/** A thing that is owned has the first level at least. */
function repairLevel(record: Record<string, unknown>): Record<string, unknown> {
  return 'level' in record ? { ...record, level: repairLevels(record.level, 1) } : record;
}

function isObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}
