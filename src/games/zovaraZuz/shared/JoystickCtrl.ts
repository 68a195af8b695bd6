import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { PointerEvent } from '#engine';
import { Joystick } from '#shell/controls/Joystick';
import type { JoystickArea } from '../ui/ZovaraZuz.gen.ts';

/**
 * Joystick for one finger or for keys. Sends `MVC_JOYSTICK_MOVE` with the angle, the strength from
 * 0 to 1, and whether the player is steering. Ignores the mouse, because a computer has keys.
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
