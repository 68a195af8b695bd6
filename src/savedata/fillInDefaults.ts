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
 * Returns a value of an older save. `defaults` is the same value in a new save, and replaces what is missing or
 * invalid:
 * - Objects and `fixedSlots` get their missing fields, at every depth.
 * - `records` lose their empty entries, and their levels are repaired.
 * - Other lists stay as they are.
 *
 * Entries of `records` and other lists get no missing fields. If you add a field to such entries later, make it
 * optional.
 */
export function fillInDefaults(stored: unknown, defaults: unknown): unknown {
  if (!isObject(defaults)) return stored ?? defaults;
  const isValid = isObject(stored) && Array.isArray(stored) === Array.isArray(defaults);
  if (!isValid) return defaults;
  const hasFixedFields = !Array.isArray(defaults) || fixedSlotLists.has(defaults);
  if (hasFixedFields) return fillInFields(stored, defaults);
  return recordLists.has(defaults) ? repairRecords(Object.values(stored)) : stored;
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
