/** Adds a value unless the list already contains it. Returns whether it was added. */
export function addOnce<T>(list: T[], value: T): boolean {
  if (list.includes(value)) return false;
  list.push(value);
  return true;
}

/** Removes an entry from a list. Returns whether the list contained it. */
export function remove<T>(list: T[], entry: T): boolean {
  const index = list.indexOf(entry);
  if (index >= 0) list.splice(index, 1);
  return index >= 0;
}
