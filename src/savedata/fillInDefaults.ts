import { isLevelField, repairLevels } from './levels.ts';

const fixedSlotLists = new WeakSet<object>();

/**
 * Creates a list with one value for each map, role or type. Values that are missing in a stored save get their
 * defaults.
 */
export function fixedSlots<T>(...values: T[]): T[] {
  fixedSlotLists.add(values);
  return values;
}

const recordLists = new WeakSet<object>();

/** Creates a list of objects that the player owns. Empty entries are removed from a stored save. */
export function records<T extends object>(...values: T[]): T[] {
  recordLists.add(values);
  return values;
}

/**
 * Adds the fields that an older save lacks, with their values in a new save.
 * - Objects and `fixedSlots` are completed at every depth.
 * - A value that should be an object or list, but isn't, is replaced.
 * - Levels are repaired.
 * - Entries of other lists stay as they are. If you add a field to such entries later, make it optional.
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

/** Makes sure that an owned item has at least level 1. */
function repairLevel(record: Record<string, unknown>): Record<string, unknown> {
  return 'level' in record ? { ...record, level: repairLevels(record.level, 1) } : record;
}

function isObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}
