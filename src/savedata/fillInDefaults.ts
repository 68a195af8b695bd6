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

/**
 * Creates a list of objects that the player owns. Fields that are missing in stored entries are not filled in, so a
 * field that you add later must be optional.
 */
export function records<T extends object>(...values: T[]): T[] {
  recordLists.add(values);
  return values;
}

/** Completes a value from an older save. `defaults` is the same value in a new save. */
export function fillInDefaults(stored: unknown, defaults: unknown): unknown {
  if (!isObject(defaults)) return stored ?? defaults;
  const hasSameType = isObject(stored) && Array.isArray(stored) === Array.isArray(defaults);
  if (!hasSameType) return defaults;
  return Array.isArray(defaults) ? completeList(stored, defaults) : fillInFields(stored, defaults);
}

/**
 * Repairs the entries of a list whose default was created with `records()`, and adds missing values if it was created
 * with `fixedSlots()`. Returns other lists unchanged.
 */
function completeList(stored: Record<string, unknown>, defaults: readonly unknown[]): object {
  if (recordLists.has(defaults)) return repairRecords(Object.values(stored));
  if (fixedSlotLists.has(defaults)) return fillInFields(stored, defaults);
  return stored;
}

/** Adds the missing fields of an object or a list, at every depth. */
function fillInFields(stored: Record<string, unknown>, defaults: object): object {
  for (const [field, defaultValue] of Object.entries(defaults)) {
    const value = fillInDefaults(stored[field], defaultValue);
    stored[field] = isLevelField(field) ? repairLevels(value, defaultValue) : value;
  }
  return stored;
}

/** Removes empty entries and repairs the levels of the others. */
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
