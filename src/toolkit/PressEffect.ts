import { Script, Tween } from '#engine';

const PRESSED_SCALE = 0.94;
const PRESS_DURATION_MS = 70;

/**
 * Draws its owner smaller around its centre while it is pressed. Doesn't use the owner's `scale`, because transitions
 * and games may change that at the same time. The touch area keeps its size.
 */
export class PressEffect extends Script {
  private currentScale = 1;
  /** Value of the owner's change counter when its transform was last shrunk. Prevents shrinking it twice. */
  private appliedTick = -1;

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

  /** Call this after the owner's `updateLocalTransform`, which recalculates the transform only after a change. */
  shrinkTransform(): void {
    const { owner, currentScale: scale } = this;
    if (this.appliedTick === owner._didContainerChangeTick) return;
    this.appliedTick = owner._didContainerChangeTick;
    const transform = owner.localTransform;
    const [x, y] = [(owner.width / 2) * (1 - scale), (owner.height / 2) * (1 - scale)];
    transform.tx += transform.a * x + transform.c * y;
    transform.ty += transform.b * x + transform.d * y;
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
