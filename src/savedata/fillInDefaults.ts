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
 * Completes a value from an older save. `defaults` is the same value in a new save, and replaces a stored value that is
 * missing or has another type. Otherwise:
 * - Objects and lists of `fixedSlots` get their missing fields, at every depth.
 * - Lists of `records` lose their empty entries, and the remaining entries get valid levels.
 * - Other lists and single values stay as they are.
 *
 * Entries of `records` and other lists get no missing fields. If you add a field to such entries later, make it
 * optional.
 */
export function fillInDefaults(stored: unknown, defaults: unknown): unknown {
  if (!isObject(defaults)) return stored ?? defaults;
  const isList = Array.isArray(defaults);
  const hasSameType = isObject(stored) && Array.isArray(stored) === isList;
  if (!hasSameType) return defaults;
  if (!isList || fixedSlotLists.has(defaults)) return fillInFields(stored, defaults);
  if (recordLists.has(defaults)) return repairRecords(Object.values(stored));
  return stored;
}

function fillInFields(stored: Record<string, unknown>, defaults: object): object {
  for (const [field, defaultValue] of Object.entries(defaults)) {
    const value = fillInDefaults(stored[field], defaultValue);
    stored[field] = isLevelField(field) ? repairLevels(value, defaultValue) : value;
  }
  return stored;
}

function repairRecords(entries: readonly unknown[]): object[] {
  return entries.filter(isObject).map(repairLevel);
}

/** Makes sure that an owned item has at least level 1. */
function repairLevel(record: Record<string, unknown>): Record<string, unknown> {
  return 'level' in record ? { ...record, level: repairLevels(record.level, 1) } : record;
}

function isObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}
