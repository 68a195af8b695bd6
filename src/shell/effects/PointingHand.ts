import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { List } from '#toolkit';

/** So far into a thing the finger reaches, as a share of its height: what stands on it is to be read. */
const EDGE = 0.12;
const MIDDLE = 0.5;
/** In a row of a list that is at most so many hands high it reaches the middle: the edge would be that of the row above. */
const LOW_ROW_HANDS = 1.6;
/** What is higher, as a door, has room for the hand in its middle, beneath its name. */
const TALL_HANDS = 3.5;
/** Of what is so many times wider than high it touches the right end: there are words above the middle. */
const WIDE = 2;
/** So much room the hand needs above its fingertip, in hands, to hop there. */
const ROOM_HANDS = 1.3;

export interface PointingHandOptions {
  /** Where along a thing's width the finger comes down, where a price or a name above it wants that. */
  readonly xShare?: number | undefined;
  /** Whether the hand stays within what has room for it, as there is more to read right above. */
  readonly staysInsideTarget?: boolean;
}

/**
 * Lets a hand, held by the tip of its finger, show a newcomer what to press next. `next` says what that is now;
 * without anything to show the hand is away.
 */
export class PointingHand extends Script {
  constructor(
    private readonly next: () => DisplayObject | null,
    private readonly habits: PointingHandOptions = {},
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
    const depth = this.depthIn(goal);
    // At the upper edge there is no room over the goal: the hand comes from below.
    const fromBelow =
      goal.convertPointTo(owner.parent, this.fingertip(goal, depth)).y < owner.height * ROOM_HANDS;
    owner.scaleY = fromBelow ? -1 : 1;
    const tip = this.fingertip(goal, fromBelow ? 1 - depth : depth);
    owner.position.copyFrom(goal.convertPointTo(owner.parent, tip));
  }

  private fingertip({ width, height }: DisplayObject, depth: number): PointData {
    const x = width > height * WIDE ? width - height / 4 : width / 2;
    const { xShare } = this.habits;
    return { x: xShare === undefined ? x : width * xShare, y: height * depth };
  }

  private depthIn(goal: DisplayObject): number {
    const hands = goal.height / this.owner.height;
    const isRow = goal.parent?.parent instanceof List;
    const reachesMiddle = this.habits.staysInsideTarget
      ? hands > 1
      : isRow
        ? hands < LOW_ROW_HANDS
        : hands > TALL_HANDS;
    return reachesMiddle ? MIDDLE : EDGE;
  }
}

/** A row that has been scrolled out of its list is nothing to point at. */
function isInView(goal: DisplayObject): boolean {
  for (let { parent } = goal; parent; parent = parent.parent) {
    const { x, y } = goal.convertPointTo(parent, { x: goal.width / 2, y: goal.height * EDGE });
    if (parent.clipsContent && !parent.covers(x, y)) return false;
  }
  return true;
}
