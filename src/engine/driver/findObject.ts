import type { DisplayObject } from '../display/DisplayObject.ts';

/**
 * Finds the first visible object on a path of names below `start`. The path may skip levels; objects on higher levels
 * are found first. Names in the path may begin with `m_`, even if the object's own name doesn't: "m_coin" also finds
 * "coin".
 */
export function findObject(start: DisplayObject, path: readonly string[]): DisplayObject | null {
  const [name, ...remainingPath] = path;
  if (name === undefined) return start;
  for (const object of visibleDescendants(start)) {
    if (object.name !== name && `m_${object.name}` !== name) continue;
    const found = findObject(object, remainingPath);
    if (found) return found;
  }
  return null;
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
