import { input, Script } from '#engine';

/** Two keys that lead to the left and to the right: the latest leads, and letting go of one leaves the other in force. */
export class SideKeys extends Script {
  /** `onChange` hears -1, 1, or 0 when both are up. */
  constructor(
    private readonly left: number,
    private readonly right: number,
    private readonly onChange: (side: -1 | 0 | 1) => void,
  ) {
    super();
  }

  override keyDown(code: number): void {
    if (code === this.left) this.onChange(-1);
    if (code === this.right) this.onChange(1);
  }

  override keyUp(code: number): void {
    const { left, right } = this;
    if (code !== left && code !== right) return;
    if (input.isDown(left)) this.onChange(-1);
    else this.onChange(input.isDown(right) ? 1 : 0);
  }
}
