import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { ARROWS, WASD } from './keys.ts';
import { SteeringJoystick } from './SteeringJoystick.ts';

/**
 * A joystick for one of two players who share a screen: `new HjmWorldJoystick(view.m_ctrl, role)`. It sends
 * `MVC_JOYSTICK_MOVE` with the angle and the role. Player 0 can also use the keys W A S D, player 1 the arrow keys.
 */
export class HjmWorldJoystick extends SteeringJoystick {
  constructor(
    readonly m_wnd: DisplayObject,
    readonly m_roleIndex: number,
  ) {
    super(m_roleIndex === 0 ? WASD : ARROWS);
    m_wnd.addScript(this);
  }

  /** Call this when the joystick area has its final size: the knob's current position becomes its rest position. */
  init(): void {
    this.setRestPosition();
  }

  protected override send(angle: number): void {
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle, this.m_roleIndex]);
  }
}
