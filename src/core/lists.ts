/** Adds a value that is not there yet, and tells whether it did. */
export function addOnce<T>(list: T[], value: T): boolean {
  if (list.includes(value)) return false;
  list.push(value);
  return true;
}

/** Removes the very entry from a list, and tells whether it was there. */
export function remove<T>(list: T[], entry: T): boolean {
  const at = list.indexOf(entry);
  if (at >= 0) list.splice(at, 1);
  return at >= 0;
}
