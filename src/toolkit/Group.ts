import type { ObservablePoint } from 'pixi.js';
import { DisplayObject } from '#engine';

/** Smallest alpha that a group gives to its members. An alpha of 0 could not be scaled up again. */
const MIN_ALPHA = 1e-4;

/**
 * Moves, fades and hides several parts of a component together. The parts stay children of the component; the group
 * only applies its own changes to them.
 */
export class Group extends DisplayObject {
  readonly members: DisplayObject[] = [];
  private readonly visibilityCallbacks: (() => void)[] = [];
  private lastX = 0;
  private lastY = 0;

  /** Adds a part. The callback runs whenever the visibility of the group may have changed. */
  add(member: DisplayObject, onVisibilityChange: () => void): void {
    this.members.push(member);
    this.visibilityCallbacks.push(onVisibilityChange);
    member.alpha *= this.alpha;
  }

  /** Whether the group shows its members. The game can hide it with `visible`, a selected page with `renderable`. */
  get isShown(): boolean {
    return this.visible && this.renderable;
  }

  notifyVisibilityChange(): void {
    for (const callback of this.visibilityCallbacks) callback();
  }

  /** The drawing library calls this for every move, whether by `x`, `position` or a tween. */
  override _onUpdate(point?: ObservablePoint): void {
    super._onUpdate(point);
    const { x, y, lastX, lastY } = this;
    const hasMoved = x !== lastX || y !== lastY;
    if (!hasMoved) return;
    // The members are not children of the group, so they must be moved by the same distance.
    for (const member of this.members) member.moveTo(member.x + x - lastX, member.y + y - lastY);
    this.lastX = x;
    this.lastY = y;
  }

  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(alpha: number) {
    const factor = Math.max(alpha, MIN_ALPHA) / Math.max(super.alpha, MIN_ALPHA);
    super.alpha = alpha;
    for (const member of this.members) member.alpha *= factor;
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(visible: boolean) {
    super.visible = visible;
    this.notifyVisibilityChange();
  }
}
