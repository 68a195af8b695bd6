import type { DisplayObject } from '../display/DisplayObject.ts';

/**
 * Finds the first visible object on a path of names below `start`. The path may skip levels; objects on higher levels
 * are found first.
 */
export function findObject(start: DisplayObject, path: readonly string[]): DisplayObject | null {
  const [name, ...remainingPath] = path;
  if (name === undefined) return start;
  for (const object of visibleDescendants(start)) {
    const found = hasName(object, name) ? findObject(object, remainingPath) : null;
    if (found) return found;
  }
  return null;
}

/** Returns the names that `findObject` can find below an object, those on higher levels first. */
export function namesOfVisibleParts(object: DisplayObject): string[] {
  const names = new Set([...visibleDescendants(object)].map(({ name }) => name));
  names.delete('');
  return [...names];
}

/** Whether an object has this name. "m_coin" also stands for "coin". */
function hasName(object: DisplayObject, name: string): boolean {
  return name === object.name || name === `m_${object.name}`;
}

/** Returns all visible descendants, level by level. */
function* visibleDescendants(ancestor: DisplayObject): Generator<DisplayObject> {
  let level = [ancestor];
  while (level.length > 0) {
    level = level.flatMap(({ children }) =>
      children.filter(({ visible, renderable }) => visible && renderable),
    );
    yield* level;
  }
}
