import type { ObservablePoint } from 'pixi.js';
import { DisplayObject } from '#engine';

/** A member that was faded to nothing still has to find back to its own alpha. */
const FAINTEST = 1e-4;

/**
 * Parts of a component that are moved, faded and hidden together. They stay children of the component; the
 * group only passes its own changes on.
 */
export class Group extends DisplayObject {
  readonly members: DisplayObject[] = [];
  private readonly followers: (() => void)[] = [];
  private atX = 0;
  private atY = 0;

  /** From now on the part goes along; `follow` runs whenever the group may have appeared or gone. */
  add(member: DisplayObject, follow: () => void): void {
    this.members.push(member);
    this.followers.push(follow);
    member.alpha *= this.alpha;
  }

  updateFollowers(): void {
    for (const follow of this.followers) follow();
  }

  /** The library calls it at every move, whether by `x`, `position` or a tween. */
  override _onUpdate(point?: ObservablePoint): void {
    super._onUpdate(point);
    const { x, y, atX, atY, members } = this;
    if (x === atX && y === atY) return;
    this.atX = x;
    this.atY = y;
    for (const member of members) member.moveTo(member.x + x - atX, member.y + y - atY);
  }

  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(alpha: number) {
    const change = Math.max(alpha, FAINTEST) / Math.max(super.alpha, FAINTEST);
    super.alpha = alpha;
    for (const member of this.members) member.alpha *= change;
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(visible: boolean) {
    super.visible = visible;
    this.updateFollowers();
  }
}
