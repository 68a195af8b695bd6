import type { DisplayObject } from '../display/DisplayObject.ts';

/**
 * The first visible object on a path of names below some object. Steps in between may be left out, and what
 * lies nearer is found first. A part answers to its own name and to that of its field.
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

/** All visible objects below one, level by level. */
function* visibleDescendants(ancestor: DisplayObject): Generator<DisplayObject> {
  let level = [ancestor];
  while (level.length > 0) {
    level = level.flatMap(({ children }) =>
      children.filter(({ visible, renderable }) => visible && renderable),
    );
    yield* level;
  }
}
