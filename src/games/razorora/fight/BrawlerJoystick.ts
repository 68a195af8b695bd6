import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input } from '#engine';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';

const W = 87;

/** A wheel that leads to both sides; its key for up jumps. */
export class BrawlerJoystick extends SteeringJoystick {
  override keyDown(code: number): void {
    super.keyDown(code);
    if (code === W && !this.clock?.paused && input.canPress(this.owner))
      EventBus.Send(EventNames.MVC_JOYSTICK_JUMP);
  }
}
