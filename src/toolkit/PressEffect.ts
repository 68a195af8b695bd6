import { Script, Tween } from '#engine';

const PRESSED_SCALE = 0.94;
const PRESS_DURATION_MS = 70;

/**
 * Draws its owner smaller around its centre while it is pressed. Doesn't use the owner's `scale`, because transitions
 * and games may change that at the same time. The touch area keeps its size.
 */
export class PressEffect extends Script {
  private currentScale = 1;
  /** Value of the owner's change counter when its transform was shrunk. The counter increases with every change. */
  private shrunkAtTick = -1;

  override pointerDown(): void {
    Tween.to(this, { drawnScale: PRESSED_SCALE }, PRESS_DURATION_MS, { stopsOtherTweens: true });
  }

  override pointerLeave(): void {
    this.pointerUp();
  }

  override pointerUp(): void {
    Tween.to(this, { drawnScale: 1 }, PRESS_DURATION_MS, { stopsOtherTweens: true });
  }

  get drawnScale(): number {
    return this.currentScale;
  }
  set drawnScale(scale: number) {
    this.currentScale = scale;
    this.owner._onUpdate();
  }

  /**
   * Draws the owner smaller. Call this after each `updateLocalTransform` of the owner. Without a change, the owner keeps
   * its old transform, which is already shrunk.
   */
  ensureOwnerIsShrunk(): void {
    const changeCount = this.owner._didContainerChangeTick;
    if (this.shrunkAtTick === changeCount) return;
    this.shrunkAtTick = changeCount;
    this.shrinkTransform();
  }

  /** Shrinks the owner's transform around its centre. */
  private shrinkTransform(): void {
    const { owner, currentScale: scale } = this;
    const transform = owner.localTransform;
    // The scale alone would pull the owner towards its top left corner. Moving it by these margins keeps its centre in
    // place.
    const marginX = (owner.width / 2) * (1 - scale);
    const marginY = (owner.height / 2) * (1 - scale);
    transform.tx += transform.a * marginX + transform.c * marginY;
    transform.ty += transform.b * marginX + transform.d * marginY;
    transform.a *= scale;
    transform.b *= scale;
    transform.c *= scale;
    transform.d *= scale;
  }

  /** Converts a point from the coordinates of the shrunk owner to those at full size. */
  pointAtFullSize(x: number, y: number): [x: number, y: number] {
    const { owner, currentScale: scale } = this;
    const [centerX, centerY] = [owner.width / 2, owner.height / 2];
    // In the coordinates of the shrunk owner, the same point of the screen is farther from the centre.
    return [centerX + (x - centerX) * scale, centerY + (y - centerY) * scale];
  }
}
