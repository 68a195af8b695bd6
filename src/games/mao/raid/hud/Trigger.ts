/*
 * Turns button and key input into MVC_ATK_DOWN events carrying true or false; the listeners do the
 * repeating.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { showKey } from '#shell/controls/keyCaps';

const KEY = 'J';

/** Lets a button, or its key, fire for as long as it is held. */
export class Trigger extends Script<DisplayObject> {
  override awake(): void {
    showKey(this.owner, KEY);
  }

  override pointerDown(): void {
    this.tell(true);
  }
  override pointerUp(): void {
    this.tell(false);
  }
  /**
   * Sliding off the button must count as a release, or firing would continue.
   */
  override pointerLeave(): void {
    this.tell(false);
  }

  override keyDown(code: number): void {
    if (code === KEY.charCodeAt(0) && !this.clock?.paused) this.tell(true);
  }
  override keyUp(code: number): void {
    // Unlike a press, a release also counts while paused, so firing can't get stuck.
    if (code === KEY.charCodeAt(0)) this.tell(false);
  }

  private tell(pressed: boolean): void {
    EventBus.Send(EventNames.MVC_ATK_DOWN, [pressed]);
  }
}
