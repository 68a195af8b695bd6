import { Utils } from '#core/Utils';
import { Point } from '#engine';
import { WALK_SPEED, WANDER_TURN_TIME } from '../../constants.ts';

/** The direction in which an enemy or bystander walks, and the time until it may change. */
export class WalkDirection {
  readonly pxPerStep = new Point();
  private msUntilTurn = 0;

  countDownToTurn(ms: number): void {
    this.msUntilTurn -= ms;
  }

  get isTurnDue(): boolean {
    return this.msUntilTurn <= 0;
  }

  turnRandomly(): void {
    this.msUntilTurn = WANDER_TURN_TIME;
    this.turnTo(Utils.randomAngle());
  }

  turnTo(angle: number): void {
    this.pxPerStep.set(Math.cos(angle) * WALK_SPEED, Math.sin(angle) * WALK_SPEED);
  }

  stop(): void {
    this.pxPerStep.set(0, 0);
  }
}
