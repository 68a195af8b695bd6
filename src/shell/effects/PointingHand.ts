import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { List } from '#toolkit';

/**
 * Distance of the fingertip from the target's edge, as a share of the target's height. It is small, so that the hand
 * doesn't cover the caption.
 */
const EDGE_DISTANCE_SHARE = 0.12;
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
  /** Whether the hand points from below, because there is text above the target. */
  readonly pointsFromBelow?: boolean;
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
    const { parent } = this.owner;
    this.owner.visible = target !== null && isShown(target, parent) && isInView(target);
    if (target && parent) this.pointAt(target, parent);
  }

  /** Points at the target from above, or from below and upside down if there is text or no space above it. */
  protected pointAt(target: DisplayObject, parent: DisplayObject): void {
    const { owner } = this;
    // 0 is the upper edge of the target, 1 the lower edge.
    const yShare = this.shouldPointAtMiddle(target) ? 0.5 : EDGE_DISTANCE_SHARE;
    const upperSpot = this.spotOn(target, yShare, parent);
    const hasNoSpaceAbove = upperSpot.y < owner.height * FREE_HEIGHT_IN_HANDS;
    if (hasNoSpaceAbove || this.options.pointsFromBelow) {
      owner.scaleY = -1;
      owner.position.copyFrom(this.spotOn(target, 1 - yShare, parent));
    } else {
      owner.scaleY = 1;
      owner.position.copyFrom(upperSpot);
    }
  }

  private shouldPointAtMiddle(target: DisplayObject): boolean {
    const heightInHands = target.height / this.owner.height;
    if (this.options.staysInsideTarget) return heightInHands > 1;
    const isRow = listWithRow(target) !== null;
    return isRow ? heightInHands < LOW_ROW_HEIGHT_IN_HANDS : heightInHands > TALL_TARGET_HEIGHT_IN_HANDS;
  }

  /** Returns where the fingertip touches the target at this height, in the coordinates of `parent`. */
  private spotOn(target: DisplayObject, yShare: number, parent: DisplayObject): PointData {
    const spot = { x: this.fingertipX(target), y: target.height * yShare };
    return target.convertPointTo(parent, spot);
  }

  private fingertipX({ width, height }: DisplayObject): number {
    const { fingertipXShare } = this.options;
    if (fingertipXShare !== undefined) return width * fingertipXShare;
    const isWide = width > height * WIDE_TARGET_RATIO;
    return isWide ? width - height / 4 : width / 2;
  }
}

/** Whether the target and the objects that contain it are visible, up to the parent of the hand. */
function isShown(target: DisplayObject, handParent: DisplayObject | null): boolean {
  for (let object: DisplayObject | null = target; object && object !== handParent; object = object.parent) {
    const isOnSelectedPage = object.renderable;
    if (!object.visible || !isOnSelectedPage) return false;
  }
  return true;
}

/** Whether the upper edge of the target is visible. The target may have been scrolled out of its list. */
function isInView(target: DisplayObject): boolean {
  const upperSpot = { x: target.width / 2, y: target.height * EDGE_DISTANCE_SHARE };
  for (let ancestor = target.parent; ancestor; ancestor = ancestor.parent) {
    const { x, y } = target.convertPointTo(ancestor, upperSpot);
    const isCutOff = ancestor.clipsContent && !ancestor.covers(x, y);
    if (isCutOff) return false;
  }
  return true;
}

/** Returns the list in which an object is a row, or null. */
export function listWithRow(object: DisplayObject): List | null {
  // The rows of a list are in a container.
  const list = object.parent?.parent;
  return list instanceof List ? list : null;
}
