import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { PointerEvent } from '#engine';
import { Joystick, NO_TOUCH } from './Joystick.ts';
import { RELEASED } from './joystickAngle.ts';

/**
 * A wheel with a fixed place for one finger or the mouse, or W A S D. It sends `MVC_JOYSTICK_MOVE` with the
 * angle alone. It is attached to the joystick component, whose child 1 is the knob.
 */
export class SteeringJoystick extends Joystick {
  /** Who pressed beside the free wheel stops, too. */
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
