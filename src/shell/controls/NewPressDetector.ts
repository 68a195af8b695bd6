import { input, Script } from '#engine';
import { keyCodeOf } from './keys.ts';

/**
 * Knows whether a button is held by a new press: one that began while the button could be pressed. A finger or key that
 * was already down when a window closed or the button appeared is not a new press.
 */
export class NewPressDetector extends Script {
  isNewPress = false;
  /** Whether the button could be pressed in the last step. Later, a press of its own key may have made it appear. */
  private couldBePressed = false;

  constructor(private readonly key: string | undefined) {
    super();
  }

  override awake(): void {
    this.owner.listen('pointerDown', this, ({ id }) => {
      this.isNewPress = input.canClick(id) && !this.clock?.paused;
    });
  }

  override keyDown(code: number): void {
    if (this.key && code === keyCodeOf(this.key))
      this.isNewPress = this.couldBePressed && !this.clock?.paused;
  }

  override update(): void {
    this.couldBePressed = input.canPress(this.owner);
    if (!this.couldBePressed) this.isNewPress = false;
  }
}
