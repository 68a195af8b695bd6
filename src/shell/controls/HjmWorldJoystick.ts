import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { ARROWS, WASD } from './keys.ts';
import { SteeringJoystick } from './SteeringJoystick.ts';

/**
 * The wheel of one of two players at one screen: `new HjmWorldJoystick(view.m_ctrl, role)`. It sends
 * `MVC_JOYSTICK_MOVE` with the angle and the role. Player 0 has the keys W A S D, player 1 the arrows.
 */
export class HjmWorldJoystick extends SteeringJoystick {
  constructor(
    readonly m_wnd: DisplayObject,
    readonly m_roleIndex: number,
  ) {
    super(m_roleIndex === 0 ? WASD : ARROWS);
    m_wnd.addScript(this);
  }

  /** Its area has got its size: the knob rests where it is now. */
  init(): void {
    this.setRestPosition();
  }

  protected override send(angle: number): void {
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle, this.m_roleIndex]);
  }
}
