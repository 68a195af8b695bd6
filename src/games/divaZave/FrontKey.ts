import type { DisplayObject } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { WindowMgr } from '#shell/window/WindowMgr';

/** Presses a button that is to be seen, as long as no other window is open over its own. */
export class FrontKey extends ButtonKey {
  override keyDown(code: number): void {
    const front = WindowMgr.Instance.stack.at(-1)?.view;
    for (let at: DisplayObject | null = this.owner; at?.renderable; at = at.parent) {
      if (at === front) super.keyDown(code);
    }
  }
}
