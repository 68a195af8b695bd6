import { Script, Tween } from '#engine';

const PRESSED_SCALE = 0.94;
const PRESS_DURATION_MS = 70;

/**
 * Draws its owner smaller around its centre while it is pressed. Doesn't use the owner's `scale`, because transitions
 * and games may change that at the same time. The touch area keeps its size.
 */
export class PressEffect extends Script {
  private currentScale = 1;
  /** The owner's change counter when its transform was last shrunk. */
  private shrunkAtTick = -1;

  override pointerDown(): void {
    Tween.to(this, { drawnScale: PRESSED_SCALE }, PRESS_DURATION_MS, { replace: true });
  }

  override pointerLeave(): void {
    this.pointerUp();
  }

  override pointerUp(): void {
    Tween.to(this, { drawnScale: 1 }, PRESS_DURATION_MS, { replace: true });
  }

  get drawnScale(): number {
    return this.currentScale;
  }
  set drawnScale(scale: number) {
    this.currentScale = scale;
    this.owner._onUpdate();
  }

  /** Shrinks the owner's transform around its centre. Call this after each `updateLocalTransform` of the owner. */
  shrinkTransform(): void {
    const { owner, currentScale: scale } = this;
    // The owner calculates its transform only after a change. Otherwise it is still the one that was shrunk before.
    const isAlreadyShrunk = this.shrunkAtTick === owner._didContainerChangeTick;
    if (isAlreadyShrunk) return;
    this.shrunkAtTick = owner._didContainerChangeTick;
    const transform = owner.localTransform;
    // Distance from the edges of the owner to those of the smaller one.
    const marginX = (owner.width / 2) * (1 - scale);
    const marginY = (owner.height / 2) * (1 - scale);
    transform.tx += transform.a * marginX + transform.c * marginY;
    transform.ty += transform.b * marginX + transform.d * marginY;
    transform.a *= scale;
    transform.b *= scale;
    transform.c *= scale;
    transform.d *= scale;
  }

  /** Converts a point of the shrunk owner to the same point at full size. */
  toUnpressed(x: number, y: number): [x: number, y: number] {
    const { owner, currentScale: scale } = this;
    const [centerX, centerY] = [owner.width / 2, owner.height / 2];
    return [centerX + (x - centerX) * scale, centerY + (y - centerY) * scale];
  }
}
