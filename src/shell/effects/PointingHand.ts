import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** So far into a thing the finger reaches, as a share of its height. */
const DEPTH = 0.25;

/**
 * Lets a hand, held by the tip of its finger, show a newcomer what to press next. `next` says what that is now;
 * without anything to show the hand is away.
 */
export class PointingHand extends Script {
  /** `across` says where along a thing's width the finger comes down, so that the hand covers no price above it. */
  constructor(
    private readonly next: () => DisplayObject | null,
    private readonly across = 0.5,
  ) {
    super();
  }

  override awake(): void {
    this.update();
  }

  override update(): void {
    const { owner } = this;
    const goal = this.next();
    owner.visible = goal !== null && isInView(goal);
    if (!goal || !owner.parent) return;
    // At the upper edge there is no room over the goal: the hand comes from below.
    const fromBelow = goal.convertTo(owner.parent, this.fingertip(goal)).y < owner.height * 1.3;
    owner.scaleY = fromBelow ? -1 : 1;
    const depth = fromBelow ? 1 - DEPTH : DEPTH;
    owner.position.copyFrom(goal.convertTo(owner.parent, this.fingertip(goal, depth)));
  }

  private fingertip({ width, height }: DisplayObject, depth = DEPTH): PointData {
    return { x: width * this.across, y: height * depth };
  }
}

/** A row that has been scrolled out of its list is nothing to point at. */
function isInView(goal: DisplayObject): boolean {
  for (let { parent } = goal; parent; parent = parent.parent) {
    const { x, y } = goal.convertTo(parent, { x: goal.width / 2, y: goal.height * DEPTH });
    if (parent.clips && !parent.covers(x, y)) return false;
  }
  return true;
}
