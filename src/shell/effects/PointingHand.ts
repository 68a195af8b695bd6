import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { List } from '#toolkit';

/** So far into a thing the finger reaches, as a share of its height: what stands on it is to be read. */
const DEPTH = 0.12;
/** In a low row of a list it reaches the middle: at the upper edge it would point at the row above. */
const DEPTH_IN_ROW = 0.5;
/** So many hands high is a low row at most, and a thing, as a door, that has room for the hand beneath its name. */
const [LOW, TALL] = [1.6, 3.5];
/** Of what is so much wider than high it touches the right end: there are words above the middle. */
const WIDE = 2;

/**
 * Lets a hand, held by the tip of its finger, show a newcomer what to press next. `next` says what that is now;
 * without anything to show the hand is away.
 */
export class PointingHand extends Script {
  /** `across` says where along a thing's width the finger comes down, where a price or a name above it wants that. */
  constructor(
    private readonly next: () => DisplayObject | null,
    private readonly across?: number,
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
    const depth = depthIn(goal, owner.height);
    // At the upper edge there is no room over the goal: the hand comes from below.
    const fromBelow = goal.convertTo(owner.parent, this.fingertip(goal, depth)).y < owner.height * 1.3;
    owner.scaleY = fromBelow ? -1 : 1;
    const tip = this.fingertip(goal, fromBelow ? 1 - depth : depth);
    owner.position.copyFrom(goal.convertTo(owner.parent, tip));
  }

  private fingertip({ width, height }: DisplayObject, depth: number): PointData {
    const x = width > height * WIDE ? width - height / 4 : width / 2;
    return { x: this.across === undefined ? x : width * this.across, y: height * depth };
  }
}

function depthIn(goal: DisplayObject, handHeight: number): number {
  const isRow = goal.parent?.parent instanceof List;
  if (isRow && goal.height < handHeight * LOW) return DEPTH_IN_ROW;
  return !isRow && goal.height > handHeight * TALL ? 0.5 : DEPTH;
}

/** A row that has been scrolled out of its list is nothing to point at. */
function isInView(goal: DisplayObject): boolean {
  for (let { parent } = goal; parent; parent = parent.parent) {
    const { x, y } = goal.convertTo(parent, { x: goal.width / 2, y: goal.height * DEPTH });
    if (parent.clips && !parent.covers(x, y)) return false;
  }
  return true;
}
