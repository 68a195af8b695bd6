import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { List } from '#toolkit';

/** How far the fingertip reaches into the target, as a share of its height. The caption stays readable. */
const EDGE_DEPTH_SHARE = 0.12;
const MIDDLE_DEPTH_SHARE = 0.5;
/**
 * In list rows that are less high than this, the hand points at the middle. At the edge, it would seem to point at the
 * row above.
 */
const LOW_ROW_HEIGHT_IN_HANDS = 1.6;
/** Taller targets, such as doors, have space for the hand in the middle, below their name. */
const TALL_TARGET_HEIGHT_IN_HANDS = 3.5;
/**
 * If a target is this many times wider than high, the hand points at its right end, because there is text above the
 * middle.
 */
const WIDE_TARGET_RATIO = 2;
/** Space that the hand needs above its fingertip, in heights of the hand. */
const FREE_HEIGHT_IN_HANDS = 1.3;

export interface PointingHandOptions {
  /** Position of the fingertip, as a share of the target's width. Use it if the hand would cover a price or a name. */
  readonly fingertipXShare?: number | undefined;
  /** Whether the hand stays inside targets that are large enough, because there is text directly above them. */
  readonly staysInsideTarget?: boolean;
}

/**
 * Moves a hand to the object that a new player should press next. `findTarget` returns that object, or null to hide the
 * hand. The hand's anchor is its fingertip.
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
    const target = this.findTarget();
    this.owner.visible = target !== null && isInView(target);
    if (target) this.pointAt(target);
  }

  /** Points at the target from above, or from below and upside down if there is no space above it. */
  private pointAt(target: DisplayObject): void {
    const { owner } = this;
    const { parent } = owner;
    if (!parent) return;
    const depthShare = this.reachesMiddle(target) ? MIDDLE_DEPTH_SHARE : EDGE_DEPTH_SHARE;
    const spotFromAbove = target.convertPointTo(parent, this.spotOn(target, depthShare));
    const hasNoSpaceAbove = spotFromAbove.y < owner.height * FREE_HEIGHT_IN_HANDS;
    if (hasNoSpaceAbove) {
      const spotFromBelow = target.convertPointTo(parent, this.spotOn(target, 1 - depthShare));
      owner.scaleY = -1;
      owner.position.copyFrom(spotFromBelow);
    } else {
      owner.scaleY = 1;
      owner.position.copyFrom(spotFromAbove);
    }
  }

  /** Whether the fingertip touches the middle of the target instead of its edge. */
  private reachesMiddle(target: DisplayObject): boolean {
    const heightInHands = target.height / this.owner.height;
    if (this.options.staysInsideTarget) return heightInHands > 1;
    // The rows of a list are in a container.
    const isRow = target.parent?.parent instanceof List;
    return isRow ? heightInHands < LOW_ROW_HEIGHT_IN_HANDS : heightInHands > TALL_TARGET_HEIGHT_IN_HANDS;
  }

  /** Returns where the fingertip touches the target, in the target's coordinates. `yShare` is a share of its height. */
  private spotOn({ width, height }: DisplayObject, yShare: number): PointData {
    const { fingertipXShare } = this.options;
    const y = height * yShare;
    if (fingertipXShare !== undefined) return { x: width * fingertipXShare, y };
    const isWide = width > height * WIDE_TARGET_RATIO;
    return { x: isWide ? width - height / 4 : width / 2, y };
  }
}

/** Whether the upper edge of the target is visible. The target may have been scrolled out of its list. */
function isInView(target: DisplayObject): boolean {
  // The hand usually points here.
  const spotAtUpperEdge = { x: target.width / 2, y: target.height * EDGE_DEPTH_SHARE };
  for (let ancestor = target.parent; ancestor; ancestor = ancestor.parent) {
    const { x, y } = target.convertPointTo(ancestor, spotAtUpperEdge);
    const isCutOff = ancestor.clipsContent && !ancestor.covers(x, y);
    if (isCutOff) return false;
  }
  return true;
}
