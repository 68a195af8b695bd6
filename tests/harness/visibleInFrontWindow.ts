import type { DisplayObject } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';

/** All that is seen of the window in front, each thing before its parts. */
export function* visibleInFrontWindow(): Generator<DisplayObject> {
  const front = WindowMgr.Instance.stack.at(-1);
  const rest: DisplayObject[] = front ? [front.view] : [];
  for (let object = rest.pop(); object; object = rest.pop()) {
    if (!object.visible) continue;
    yield object;
    rest.push(...object.children.toReversed());
  }
}
