import { Utils } from '#core/Utils';
import { Point } from '#engine';
import { WALK_SPEED, WANDER_TURN_TIME } from '../../constants.ts';

/** Where somebody is walking: straight on for a while, then somewhere else, or to a goal. */
export class Heading {
  /** Pixels a step. */
  readonly step = new Point();
  private remainingMs = 0;

  /** Whether he may change his mind now: nothing turns him before he has gone his way. */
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
