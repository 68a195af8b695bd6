import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject, Point } from '#engine';
import { input, Script } from '#engine';
import { angleOfKey, RELEASED } from './stick.ts';

/** The knob's place at rest, in both directions, and how far it goes. */
const CENTER = 200;
const REACH = 100;

/**
 * A wheel with a fixed place for one finger or the mouse, or W A S D. It sends `MVC_JOYSTICK_MOVE` with the
 * angle alone. It is attached to the joystick component, whose child 1 is the knob.
 */
export class SteeringJoystick extends Script {
  private m_wheel!: DisplayObject;
  private dtBtnDown = false;
  private m_moveAngle = 0;

  override awake(): void {
    const wheel = this.owner.children[1];
    if (!wheel) throw new Error('a joystick needs its knob as child 1');
    this.m_wheel = wheel;
    wheel.setAnchor(0.5, 0.5);
    wheel.moveTo(CENTER, CENTER);
  }

  override pointerDown(): void {
    const point = this.pointer;
    if (Utils.GetDistance(point.x, point.y, CENTER, CENTER) > REACH) return;
    this.dtBtnDown = true;
    this.steerTo(point);
  }

  override pointerMove(): void {
    if (this.dtBtnDown) this.steerTo(this.pointer);
  }

  override pointerUp(): void {
    this.dtBtnDown = false;
    this.m_wheel.moveTo(CENTER, CENTER);
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
  }

  override keyDown(code: number): void {
    const angle = angleOfKey(code);
    if (angle !== undefined) EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
  }

  override keyUp(): void {
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
  }

  private get pointer(): Point {
    return this.owner.toLocal(input.pointer);
  }

  private steerTo({ x, y }: Point): void {
    const distance = Math.min(REACH, Utils.GetDistance(x, y, CENTER, CENTER));
    this.m_moveAngle = Utils.GetAngle(x, y, CENTER, CENTER);
    this.m_wheel.moveTo(
      CENTER + Math.cos(this.m_moveAngle) * distance,
      CENTER + Math.sin(this.m_moveAngle) * distance,
    );
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [this.m_moveAngle]);
  }
}
