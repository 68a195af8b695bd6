import type { DisplayObject } from '#engine';
import { ease, gameClock, Script, stage } from '#engine';
import type { Component } from '#toolkit';
import { hand } from '../table/hand.ts';
import type { Hint } from './Hint.ts';

/** Whoever stands still for so long wants help; whoever has followed it gets the next step sooner. */
const STILL_MS = 3500;
const FOLLOWED_MS = 600;
const DRAG_MS = 1100;
const REST_MS = 350;

/** So often it looks at the table. */
const LOOK_MS = 200;

/** Shows the next step: where to press, or the way to drag. */
export class GuidingHand extends Script<Component> {
  private hint: Hint | null = null;
  /** What it has pointed at last. */
  private shown: DisplayObject | null = null;
  private age = 0;

  constructor(
    private readonly next: () => Hint | null,
    /** Shows, pale, what the hand takes along. */
    private readonly load: DisplayObject,
  ) {
    super();
  }

  override awake(): void {
    gameClock.loop(LOOK_MS, this, this.look);
  }

  private look(): void {
    const rested = hand.isFree ? gameClock.now - hand.liftedAt : 0;
    const next = rested > FOLLOWED_MS ? this.next() : null;
    const hasFollowed = this.shown !== null && next?.at !== this.shown;
    this.hint = this.hint || hasFollowed || rested > STILL_MS ? next : null;
    if (this.hint) this.shown = this.hint.at;
  }

  override update(ms: number): void {
    const { owner, hint } = this;
    owner.visible = hint !== null && hand.isFree;
    this.load.visible = owner.visible && hint?.thing !== undefined;
    if (hint?.thing) this.load.icon = hint.thing;
    this.age = owner.visible ? (this.age + ms) % (DRAG_MS + REST_MS) : 0;
    if (!hint || !owner.parent) return;
    const way = ease.sineInOut(Math.min(1, this.age / DRAG_MS));
    const from = hint.from ?? hint.at.middleIn(stage);
    const to = hint.to ?? from;
    owner.position.copyFrom(
      owner.parent.toLocal({ x: from.x + (to.x - from.x) * way, y: from.y + (to.y - from.y) * way }),
    );
    this.load.position.copyFrom(owner.position);
    // At the upper edge there is no room above.
    owner.scaleY = owner.y < owner.height ? -1 : 1;
  }
}
