import { Utils } from '#core/Utils';
import { Point } from '#engine';
import { WALK_SPEED, WANDER_TURN_TIME } from '../../constants.ts';

/** Where somebody is walking: straight on for a while, then somewhere else, or to a goal. */
export class Course {
  /** Pixels a step. */
  readonly step = new Point();
  private left = 0;

  /** Whether he may change his mind now: nothing turns him before he has gone his way. */
  isDone(ms: number): boolean {
    this.left -= ms;
    return this.left <= 0;
  }

  wander(): void {
    this.left = WANDER_TURN_TIME;
    this.turn(Utils.randomAngle());
  }

  turn(angle: number): void {
    this.step.set(Math.cos(angle) * WALK_SPEED, Math.sin(angle) * WALK_SPEED);
  }

  stand(): void {
    this.step.set(0, 0);
  }
}
