import type { DisplayObject } from '#engine';
import { PointerEvent, Script } from '#engine';
import { showKey } from './keyCaps.ts';

/**
 * Lets a key press a button, too: `attackBtn.addScript(new ButtonKey('J'))`. Where there is a mouse the key stands on
 * the button.
 */
export class ButtonKey extends Script<DisplayObject> {
  constructor(private readonly letter: string) {
    super();
  }

  override awake(): void {
    showKey(this.owner, this.letter);
  }

  override keyDown(code: number): void {
    const { owner } = this;
    if (code !== this.letter.charCodeAt(0) || !owner.visible || this.clock?.paused) return;
    owner.receive(new PointerEvent('click', 0, owner.x, owner.y, owner, null));
  }
}
