import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { PointerEvent } from '#engine';
import { Joystick, NO_TOUCH } from './Joystick.ts';
import { RELEASED } from './joystickAngle.ts';

/**
 * A joystick with a fixed position, for a finger, the mouse or the keys W A S D. It sends `MVC_JOYSTICK_MOVE` with the
 * angle only. Add it to the joystick component, whose child 1 is the knob.
 */
export class SteeringJoystick extends Joystick {
  /** Also sends `RELEASED` when a finger is lifted that has touched the base without grabbing the knob. */
  override pointerUp(event: PointerEvent): void {
    if (this.m_wheelTouchId === NO_TOUCH) this.releaseKnob();
    else super.pointerUp(event);
  }

  protected override onSteer(angle: number): void {
    this.send(angle);
  }

  protected override onRelease(): void {
    this.send(RELEASED);
  }

  protected send(angle: number): void {
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
  }
}
