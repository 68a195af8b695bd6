import { Utils } from '#core/Utils';
import { Point } from '#engine';
import { WALK_SPEED, WANDER_TURN_TIME } from '../../constants.ts';

/** The direction in which an enemy or bystander walks, and the time until it may change. */
export class Heading {
  /** Distance per step, in px. */
  readonly step = new Point();
  private remainingMs = 0;

  /** Counts down the time, and returns whether a new direction may be chosen. */
  canTurnAfter(ms: number): boolean {
    this.remainingMs -= ms;
    return this.remainingMs <= 0;
  }

  wander(): void {
    this.remainingMs = WANDER_TURN_TIME;
    this.turnTo(Utils.randomAngle());
  }

  turnTo(angle: number): void {
    this.step.set(Math.cos(angle) * WALK_SPEED, Math.sin(angle) * WALK_SPEED);
  }

  stop(): void {
    this.step.set(0, 0);
  }
}
