import type { DisplayObject } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';

/** Yields all visible objects of the front window, each before its children. */
export function* visibleInFrontWindow(): Generator<DisplayObject> {
  const front = WindowMgr.Instance.stack.at(-1);
  const remaining: DisplayObject[] = front ? [front.view] : [];
  for (let object = remaining.pop(); object; object = remaining.pop()) {
    if (!object.visible) continue;
    yield object;
    remaining.push(...object.children.toReversed());
  }
}
