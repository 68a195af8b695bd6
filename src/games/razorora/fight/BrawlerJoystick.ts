import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input } from '#engine';
import { SIDEWAYS_KEYS } from '#shell/controls/keys';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';

const W_KEY = 87;

/** A joystick for walking left and right. The key W makes the player jump. */
export class BrawlerJoystick extends SteeringJoystick {
  constructor() {
    super(SIDEWAYS_KEYS);
  }

  override keyDown(code: number): void {
    super.keyDown(code);
    if (code === W_KEY && !this.clock?.paused && input.canPress(this.owner))
      EventBus.Send(EventNames.MVC_JOYSTICK_JUMP);
  }
}
