const withPlaces = new WeakSet<object>();

/** A list with a place for each map, role or type, which are never the player's doing. */
export function places<T>(...values: T[]): T[] {
  withPlaces.add(values);
  return values;
}

/**
 * A stored value with what it lacks taken from a new save, in records and places at every depth; so is what is no record
 * or no list any more. Other lists are the player's own: their entries stay as they are, and a field that these get in
 * a later version must be optional.
 */
export function fillUp(stored: unknown, first: unknown): unknown {
  if (!isObject(first)) return stored ?? first;
  if (!isObject(stored) || Array.isArray(stored) !== Array.isArray(first)) return first;
  if (Array.isArray(first) && !withPlaces.has(first)) return stored;
  for (const [field, value] of Object.entries(first)) stored[field] = fillUp(stored[field], value);
  return stored;
}

function isObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}
