import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Component } from '#toolkit';
import { isHazard, isObstacle } from './markers.ts';

/** The hint appears when the player has not moved for this long. */
const STUCK_HINT_DELAY_MS = 2500;
/** A player who moves less than this in a step counts as stuck. */
const MIN_MOVEMENT_PX = 1;
/** Shorter presses of an arrow button count as taps. */
const MAX_TAP_MS = 350;
/** After this many taps in a row, the hint shows that the arrow button can be held. */
const MIN_TAPS_FOR_HINT = 4;
/** An obstacle is in the way if it is closer than this. */
const MAX_OBSTACLE_DISTANCE_PX = 220;
/** Objects that touch the player may overlap by this much. */
const OVERLAP_TOLERANCE_PX = 3;

/** Chooses the button that the hand should point at when the player gets stuck. */
export class ControlHint extends Script<Component> {
  private stuckMs = 0;
  private lastX = 0;
  private isArrowHeld = false;
  private heldMs = 0;
  /** Number of short presses of an arrow since the last long one. */
  private tapsInARow = 0;

  override awake(): void {
    for (const eventName of [EventNames.MVC_LEFT, EventNames.MVC_RIGHT])
      EventBus.On(eventName, this, this.onArrow);
  }

  /** Called in every step while an arrow button is held, and once when it is released. */
  private onArrow(pressed: boolean): void {
    if (pressed === this.isArrowHeld) return;
    this.isArrowHeld = pressed;
    if (pressed) this.heldMs = 0;
    else if (this.heldMs < MAX_TAP_MS) this.tapsInARow++;
  }

  override update(ms: number): void {
    this.measureArrowPress(ms);
    this.measureStuckTime(ms);
  }

  /** A player who holds an arrow for long enough knows how to run, so earlier taps don't count any more. */
  private measureArrowPress(ms: number): void {
    if (this.isArrowHeld) this.heldMs += ms;
    if (this.heldMs >= MAX_TAP_MS) this.tapsInARow = 0;
  }

  private measureStuckTime(ms: number): void {
    const { x } = this.owner;
    const isStuck = Math.abs(x - this.lastX) < MIN_MOVEMENT_PX;
    this.stuckMs = isStuck ? this.stuckMs + ms : 0;
    this.lastX = x;
  }

  get buttonToPress(): 'run' | 'jump' | null {
    if (this.tapsInARow >= MIN_TAPS_FOR_HINT) return 'run';
    if (this.stuckMs < STUCK_HINT_DELAY_MS) return null;
    const isWayBlocked = this.owner.parent?.children.some((object) => this.isObstacleAhead(object));
    return isWayBlocked ? 'jump' : 'run';
  }

  /** Whether an object is close to the player, on the right, and at a height where it stops them. */
  private isObstacleAhead({ name, x, y, height }: DisplayObject): boolean {
    const { owner } = this;
    const gap = x - owner.x - owner.width;
    const isClose = gap > -OVERLAP_TOLERANCE_PX && gap < MAX_OBSTACLE_DISTANCE_PX;
    // Ignores the ground below the player's feet. Fires in pits are lower, but still count as obstacles.
    const isHighEnough = isHazard(name) || y < owner.y + owner.height - OVERLAP_TOLERANCE_PX;
    const isBelowHead = y + height > owner.y;
    return isObstacle(name) && isHighEnough && isBelowHead && isClose;
  }
}
