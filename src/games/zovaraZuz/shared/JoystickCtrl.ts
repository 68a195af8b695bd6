import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { PointerEvent } from '#engine';
import { Joystick } from '#shell/controls/Joystick';
import type { JoystickArea } from '../ui/ZovaraZuz.gen.ts';

/**
 * Steers both games by one finger on the wheel, or by W A S D. It sends `MVC_JOYSTICK_MOVE` with the angle, the
 * strength from 0 to 1, and whether it is held. A mouse does not move the wheel: who has one has keys.
 */
export class JoystickCtrl extends Joystick<JoystickArea> {
  protected override findWheel() {
    return this.owner.m_ctrl.m_wheel;
  }

  protected override canGrab({ touches }: PointerEvent): boolean {
    return touches !== null;
  }

  protected override onSteer(angle: number, distance: number): void {
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle, distance / this.maxDistance, true]);
  }

  protected override onRelease(): void {
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [0, 0, false]);
  }
}
