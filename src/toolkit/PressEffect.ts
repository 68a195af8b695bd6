import { Script, Tween } from '#engine';

/** How far a pressed object gives, and how fast. */
const PRESSED_SIZE = 0.94;
const PRESS_MS = 70;

/**
 * Lets its owner give under the finger: it is drawn smaller around its middle. That is apart from its scale, which
 * a transition or the game may change meanwhile, and it takes nothing of its area away from the finger.
 */
export class PressEffect extends Script {
  private size = 1;
  private appliedAt = -1;

  override pointerDown(): void {
    Tween.to(this, { drawnSize: PRESSED_SIZE }, PRESS_MS, { replace: true });
  }

  override pointerLeave(): void {
    this.pointerUp();
  }

  override pointerUp(): void {
    Tween.to(this, { drawnSize: 1 }, PRESS_MS, { replace: true });
  }

  get drawnSize(): number {
    return this.size;
  }
  set drawnSize(size: number) {
    this.size = size;
    this.owner._onUpdate();
  }

  /** Follows the owner's `updateLocalTransform`, which works it out anew only after a change. */
  apply(): void {
    const { owner, size } = this;
    if (this.appliedAt === owner._didContainerChangeTick) return;
    this.appliedAt = owner._didContainerChangeTick;
    const at = owner.localTransform;
    const [x, y] = [(owner.width / 2) * (1 - size), (owner.height / 2) * (1 - size)];
    at.tx += at.a * x + at.c * y;
    at.ty += at.b * x + at.d * y;
    at.a *= size;
    at.b *= size;
    at.c *= size;
    at.d *= size;
  }

  /** Where a point of the smaller picture lies on the owner at rest. */
  atRest(x: number, y: number): [x: number, y: number] {
    const { owner, size } = this;
    const [middleX, middleY] = [owner.width / 2, owner.height / 2];
    return [middleX + (x - middleX) * size, middleY + (y - middleY) * size];
  }
}
