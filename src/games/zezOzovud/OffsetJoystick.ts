import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Joystick } from '#shell/controls/Joystick';
import { horizontalPartOf } from '#shell/controls/joystickAngle';

/** A wheel that tells how far its knob stands to the side, in pixels; 0 to stop. */
export class OffsetJoystick extends Joystick {
  protected override onSteer(angle: number, distance: number): void {
    this.tell(horizontalPartOf(angle) * distance);
  }

  protected override onRelease(): void {
    this.tell(0);
  }

  private tell(offset: number): void {
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [offset]);
  }
}
