import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** So far into a thing the finger reaches, as a share of its height. */
const DEPTH = 0.25;

/**
 * Lets a hand, held by the tip of its finger, show a newcomer what to press next. `next` says what that is now;
 * without anything to show the hand is away.
 */
export class PointingHand extends Script {
  constructor(private readonly next: () => DisplayObject | null) {
    super();
  }

  override awake(): void {
    this.update();
  }

  override update(): void {
    const { owner } = this;
    const goal = this.next();
    owner.visible = goal !== null;
    if (goal && owner.parent)
      owner.position.copyFrom(goal.convertTo(owner.parent, { x: goal.width / 2, y: goal.height * DEPTH }));
  }
}
