import type { DisplayObject } from '#engine';
import { input, MOUSE_ID, PointerEvent, Script } from '#engine';
import { showKey } from './keyCaps.ts';
import { keyCodeOf } from './keys.ts';

/**
 * Lets a key press a button: `bagBtn.addScript(new ButtonKey('B'))`. With a second argument, the key calls that
 * function instead of clicking. The key works only when the button could be touched: not during a pause, nor if the
 * button is disabled, hidden or covered by a window. On devices with a mouse, the button shows its key.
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
