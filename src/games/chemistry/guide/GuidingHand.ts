import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { ease, gameClock, Script, stage } from '#engine';
import type { Component } from '#toolkit';
import { hand as playerHand } from '../table/hand.ts';
import type { Hint } from './Hint.ts';

/** Time without input before the hand appears, and the shorter time after the player has followed a hint. */
const FIRST_HINT_DELAY_MS = 3500;
const NEXT_HINT_DELAY_MS = 600;
const DRAG_DEMO_MS = 1100;
/** The hand repeats its movement at this interval. */
const DRAG_DEMO_INTERVAL_MS = DRAG_DEMO_MS + 350;

const HINT_UPDATE_INTERVAL_MS = 200;

/** A hand that shows the next step: where to press, or from where to where to drag. */
export class GuidingHand extends Script<Component> {
  private hint: Hint | null = null;
  private lastHintTarget: DisplayObject | null = null;
  /** Time since the hand started its current movement. */
  private animationMs = 0;

  constructor(
    private readonly nextHint: () => Hint | null,
    /** A pale picture of the dragged item, which moves along with the hand. */
    private readonly draggedPicture: DisplayObject,
  ) {
    super();
  }

  override awake(): void {
    gameClock.loop(HINT_UPDATE_INTERVAL_MS, this, this.updateHint);
  }

  private updateHint(): void {
    const idleMs = playerHand.isFree ? gameClock.now - playerHand.liftedAtMs : 0;
    this.hint = idleMs > NEXT_HINT_DELAY_MS ? this.dueHint(idleMs) : null;
    if (this.hint) this.lastHintTarget = this.hint.target;
  }

  /** The hand appears after a few seconds without input, and sooner if the player has just followed a hint. */
  private dueHint(idleMs: number): Hint | null {
    const nextHint = this.nextHint();
    // If the next step has another target, the player has followed the latest hint.
    const hasFollowedHint = this.lastHintTarget !== null && nextHint?.target !== this.lastHintTarget;
    const isHintShown = this.hint !== null;
    const delayMs = isHintShown || hasFollowedHint ? NEXT_HINT_DELAY_MS : FIRST_HINT_DELAY_MS;
    return idleMs > delayMs ? nextHint : null;
  }

  /** The hand hides while the player is touching the screen. Afterwards, it shows the movement from the start. */
  override update(ms: number): void {
    const { hint, owner, draggedPicture } = this;
    const isShown = hint !== null && playerHand.isFree;
    owner.visible = isShown;
    draggedPicture.visible = isShown && hint.pictureUrl !== undefined;
    this.animationMs = isShown ? (this.animationMs + ms) % DRAG_DEMO_INTERVAL_MS : 0;
    if (hint) this.pointTo(hint);
  }

  /** Moves the hand, and with it the picture of the item to drag. */
  private pointTo(hint: Hint): void {
    const { owner, draggedPicture } = this;
    if (hint.pictureUrl) draggedPicture.icon = hint.pictureUrl;
    if (!owner.parent) return;
    owner.position.copyFrom(owner.parent.toLocal(this.handPositionFor(hint)));
    draggedPicture.position.copyFrom(owner.position);
    // There is no space above a target at the upper edge, so the hand points from below.
    owner.scaleY = owner.y < owner.height ? -1 : 1;
  }

  /** Returns where the hand is on its way from the start to the end of the drag. */
  private handPositionFor(hint: Hint): PointData {
    const progress = ease.sineInOut(Math.min(1, this.animationMs / DRAG_DEMO_MS));
    const from = hint.start ?? hint.target.middleIn(stage);
    const to = hint.destination ?? from;
    return { x: from.x + (to.x - from.x) * progress, y: from.y + (to.y - from.y) * progress };
  }
}
