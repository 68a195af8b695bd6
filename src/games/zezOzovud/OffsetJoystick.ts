import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Joystick } from '#shell/controls/Joystick';
import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { SIDEWAYS_KEYS } from '#shell/controls/keys';

/** Sends the horizontal offset of the joystick's knob in pixels, and 0 when it is released. */
export class OffsetJoystick extends Joystick {
  constructor() {
    super(SIDEWAYS_KEYS);
  }

  protected override onSteer(angle: number, distance: number): void {
    this.sendOffset(horizontalPartOf(angle) * distance);
  }

  protected override onRelease(): void {
    this.sendOffset(0);
  }

  private sendOffset(offset: number): void {
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [offset]);
  }
}
