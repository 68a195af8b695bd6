import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { List } from '#toolkit';

/** So far into a thing the finger reaches, as a share of its height: what stands on it is to be read. */
const EDGE_DEPTH_SHARE = 0.12;
const MIDDLE_DEPTH_SHARE = 0.5;
/** In a row of a list that is at most so many hands high it reaches the middle: the edge would be that of the row above. */
const LOW_ROW_HEIGHT_IN_HANDS = 1.6;
/** What is higher, as a door, has room for the hand in its middle, beneath its name. */
const TALL_TARGET_HEIGHT_IN_HANDS = 3.5;
/** Of what is so many times wider than high it touches the right end: there are words above the middle. */
const WIDE_TARGET_RATIO = 2;
/** So much room the hand needs above its fingertip, in hands, to hop there. */
const FREE_HEIGHT_IN_HANDS = 1.3;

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
    private readonly findTarget: () => DisplayObject | null,
    private readonly options: PointingHandOptions = {},
  ) {
    super();
  }

  override awake(): void {
    this.update();
  }

  override update(): void {
    const { owner } = this;
    const target = this.findTarget();
    owner.visible = target !== null && isInView(target);
    if (!target || !owner.parent) return;
    const depthShare = this.depthShareIn(target);
    // At the upper edge there is no room over the goal: the hand comes from below.
    const pointsUp =
      target.convertPointTo(owner.parent, this.fingertipPosition(target, depthShare)).y <
      owner.height * FREE_HEIGHT_IN_HANDS;
    owner.scaleY = pointsUp ? -1 : 1;
    const fingertip = this.fingertipPosition(target, pointsUp ? 1 - depthShare : depthShare);
    owner.position.copyFrom(target.convertPointTo(owner.parent, fingertip));
  }

  private fingertipPosition({ width, height }: DisplayObject, depthShare: number): PointData {
    const x = width > height * WIDE_TARGET_RATIO ? width - height / 4 : width / 2;
    const { xShare } = this.options;
    return { x: xShare === undefined ? x : width * xShare, y: height * depthShare };
  }

  private depthShareIn(target: DisplayObject): number {
    const heightInHands = target.height / this.owner.height;
    const isRow = target.parent?.parent instanceof List;
    const reachesMiddle = this.options.staysInsideTarget
      ? heightInHands > 1
      : isRow
        ? heightInHands < LOW_ROW_HEIGHT_IN_HANDS
        : heightInHands > TALL_TARGET_HEIGHT_IN_HANDS;
    return reachesMiddle ? MIDDLE_DEPTH_SHARE : EDGE_DEPTH_SHARE;
  }
}

/** A row that has been scrolled out of its list is nothing to point at. */
function isInView(target: DisplayObject): boolean {
  for (let { parent } = target; parent; parent = parent.parent) {
    const { x, y } = target.convertPointTo(parent, {
      x: target.width / 2,
      y: target.height * EDGE_DEPTH_SHARE,
    });
    if (parent.clipsContent && !parent.covers(x, y)) return false;
  }
  return true;
}
