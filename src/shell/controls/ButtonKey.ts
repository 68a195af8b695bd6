import type { DisplayObject } from '#engine';
import { input, MOUSE_ID, PointerEvent, Script } from '#engine';
import { showKey } from './keyCaps.ts';
import { keyCodeOf } from './keys.ts';

/**
 * Lets a key click a button, too: `bagBtn.addScript(new ButtonKey('B'))`, or do what you say when it goes down. It does
 * so whenever a finger could: not in a pause, nor when the button is gray or out of sight, nor beneath a window. Where
 * there is a mouse the key stands on it.
 */
export class ButtonKey extends Script<DisplayObject> {
  constructor(
    private readonly key: string,
    private readonly onKeyDown: (() => void) | null = null,
  ) {
    super();
  }

  override awake(): void {
    showKey(this.owner, this.key);
  }

  override keyDown(code: number): void {
    const { owner } = this;
    if (code !== keyCodeOf(this.key) || this.clock?.paused || !input.canPress(owner)) return;
    if (this.onKeyDown) this.onKeyDown();
    else owner.receive(new PointerEvent('click', MOUSE_ID, owner.x, owner.y, owner, null));
  }
}
