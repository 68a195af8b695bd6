import type { DisplayObject } from '#engine';
import { hasMouse, PointerEvent, Script } from '#engine';
import { keyCap } from './keyCaps.ts';

/**
 * Lets a key press a button, too: `attackBtn.addScript(new ButtonKey('J'))`. Where there is a mouse the key stands on
 * the button.
 */
export class ButtonKey extends Script<DisplayObject> {
  constructor(private readonly letter: string) {
    super();
  }

  override awake(): void {
    const { owner, letter } = this;
    if (hasMouse()) owner.addChild(keyCap(letter).moveTo(owner.width / 2, owner.height));
  }

  override keyDown(code: number): void {
    const { owner } = this;
    if (code !== this.letter.charCodeAt(0) || !owner.visible || this.clock?.paused) return;
    owner.receive(new PointerEvent('click', 0, owner.x, owner.y, owner, null));
  }
}
