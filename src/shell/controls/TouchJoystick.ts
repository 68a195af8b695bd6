import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject, PointerEvent, Touch } from '#engine';
import { Point, Script, stage } from '#engine';
import { angleOfKey, RELEASED } from './stick.ts';

const NOBODY = -1;
/** The left part of the screen is the stick's, the rest is for dragging. */
const STICK_SHARE = 1 / 3;
/** Straight up, and far enough to be a flick. */
const FLICK_FROM = -1.65;
const FLICK_TO = -1.45;
const FLICK_PX = 150;

/**
 * A stick for the left thumb that sends `MVC_JOYSTICK_MOVE`, and a free area for another finger that sends
 * `MVC_MOUSE_MOVE`. It is attached to the joystick component, whose child 1 is the knob and which is as large as
 * the screen: a finger that leaves it lets go. A mouse steers nothing here; the keys W A S D do.
 */
export class TouchJoystick extends Script {
  private m_wheel!: DisplayObject;
  private m_steeringPosition = new Point();
  private m_moveAngle = 0;
  private m_wheelTouchId = NOBODY;
  private m_screenTouchId = NOBODY;
  private m_lastScreenTouchXY = new Point();
  private readonly m_demarcX = stage.width * STICK_SHARE;

  override awake(): void {
    const wheel = this.owner.children[1];
    if (!wheel) throw new Error('a joystick needs its knob as child 1');
    this.m_wheel = wheel;
    const { x, y, width, height } = wheel.boundsInParent();
    wheel.setAnchor(0.5, 0.5);
    this.m_steeringPosition.set(x + width / 2, y + height / 2);
    wheel.position.copyFrom(this.m_steeringPosition);
  }

  override pointerDown(event: PointerEvent): void {
    for (const touch of event.touches ?? []) {
      const knobIsThere = this.m_wheel.x > 0;
      if (this.m_wheelTouchId === NOBODY && touch.x < this.m_demarcX && knobIsThere) {
        this.m_wheelTouchId = touch.id;
        this.follow(touch);
        EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [this.m_moveAngle, true]);
      }
      const isFree = this.m_screenTouchId === NOBODY && touch.x > this.m_demarcX;
      const knobIsAway = this.m_wheelTouchId === NOBODY && this.m_wheel.x < 0;
      if (isFree || knobIsAway) {
        this.m_screenTouchId = touch.id;
        this.m_lastScreenTouchXY.copyFrom(touch);
      }
    }
  }

  override pointerMove(event: PointerEvent): void {
    for (const touch of event.touches ?? []) {
      if (touch.id === this.m_wheelTouchId) {
        this.follow(touch);
        EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [this.m_moveAngle, false, this.isFlick]);
      } else if (touch.id === this.m_screenTouchId) {
        const { x, y } = this.m_lastScreenTouchXY;
        EventBus.Send(EventNames.MVC_MOUSE_MOVE, { x: touch.x - x, y: touch.y - y });
        this.m_lastScreenTouchXY.copyFrom(touch);
      }
    }
  }

  override pointerUp(event: PointerEvent): void {
    if (event.touches) this.letGo(event.id, [RELEASED, false, false]);
  }

  override pointerLeave(event: PointerEvent): void {
    this.letGo(event.id, [RELEASED]);
  }

  override keyDown(code: number): void {
    const angle = angleOfKey(code);
    if (angle !== undefined) EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle, true]);
  }

  override keyUp(): void {
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
  }

  /** Puts the knob under the finger. */
  private follow(touch: Touch): void {
    const point = this.owner.toLocal(new Point(touch.x, touch.y));
    const { x, y } = this.m_steeringPosition;
    this.m_wheel.position.copyFrom(point);
    this.m_moveAngle = Utils.GetAngle(point.x, point.y, x, y);
  }

  private get isFlick(): boolean {
    const { m_wheel, m_steeringPosition, m_moveAngle } = this;
    const far =
      Utils.GetDistance(m_wheel.x, m_wheel.y, m_steeringPosition.x, m_steeringPosition.y) > FLICK_PX;
    return far && m_moveAngle > FLICK_FROM && m_moveAngle < FLICK_TO;
  }

  private letGo(id: number, payload: readonly unknown[]): void {
    if (id === this.m_wheelTouchId) {
      this.m_wheelTouchId = NOBODY;
      this.m_wheel.position.copyFrom(this.m_steeringPosition);
      EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, payload);
    } else if (id === this.m_screenTouchId) {
      this.m_screenTouchId = NOBODY;
    }
  }
}
