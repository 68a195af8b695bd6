import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { PointerEvent } from '#engine';
import { Point, stage } from '#engine';
import type { ReleaseCause, SteerPhase } from './Joystick.ts';
import { Joystick, NO_TOUCH } from './Joystick.ts';
import { RELEASED } from './joystickAngle.ts';

/**
 * Share of the screen's width, from the left edge, in which a touch grabs the joystick. Touches in the rest of the
 * screen send `MVC_MOUSE_MOVE` instead.
 */
const JOYSTICK_AREA_SHARE = 1 / 3;
/** A flick is a long movement that points almost straight up. The angles are in radians. */
const MIN_FLICK_ANGLE = -1.65;
const MAX_FLICK_ANGLE = -1.45;
const MIN_FLICK_DISTANCE_PX = 150;

/**
 * A joystick for the left thumb that sends `MVC_JOYSTICK_MOVE`. Another finger can drag on the rest of the screen,
 * which sends `MVC_MOUSE_MOVE`. Add it to the joystick component, whose child 1 is the knob and which is as large as
 * the screen. The mouse doesn't steer, but the keys W A S D do.
 */
export class TouchJoystick extends Joystick {
  protected override readonly maxDistance = Number.POSITIVE_INFINITY;
  private m_screenTouchId = NO_TOUCH;
  private readonly m_lastScreenTouchXY = new Point();
  /** Right edge of the area in which a touch grabs the joystick. */
  private readonly m_demarcX = stage.width * JOYSTICK_AREA_SHARE;

  override pointerDown(event: PointerEvent): void {
    const holdsKnob = this.tryToGrab(event);
    if (holdsKnob || !this.canDrag(event)) return;
    this.m_screenTouchId = event.id;
    this.m_lastScreenTouchXY.copyFrom(event);
  }

  /** Whether a finger that has just touched the screen, but not the knob, sends `MVC_MOUSE_MOVE` when it moves. */
  private canDrag(event: PointerEvent): boolean {
    if (isFromMouse(event)) return false;
    // Without a knob, every new finger can drag, anywhere on the screen.
    if (this.isKnobHidden) return true;
    const isDragging = this.m_screenTouchId !== NO_TOUCH;
    const isBesideJoystick = event.x > this.m_demarcX;
    return isBesideJoystick && !isDragging;
  }

  override pointerMove(event: PointerEvent): void {
    super.pointerMove(event);
    if (event.id !== this.m_screenTouchId) return;
    const { x, y } = this.m_lastScreenTouchXY;
    this.m_lastScreenTouchXY.copyFrom(event);
    EventBus.Send(EventNames.MVC_MOUSE_MOVE, { x: event.x - x, y: event.y - y });
  }

  override pointerUp(event: PointerEvent): void {
    super.pointerUp(event);
    if (event.id === this.m_screenTouchId) this.m_screenTouchId = NO_TOUCH;
  }

  protected override canGrab(event: PointerEvent): boolean {
    return !isFromMouse(event) && event.x < this.m_demarcX && !this.isKnobHidden;
  }

  protected override onSteer(angle: number, distance: number, phase: SteerPhase): void {
    const isPushedUp = distance > MIN_FLICK_DISTANCE_PX && angle > MIN_FLICK_ANGLE && angle < MAX_FLICK_ANGLE;
    const isFlick = isPushedUp && phase === 'move';
    const isBegin = phase === 'begin';
    // A movement that has just begun can't be a flick, so the third value is left out.
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, isBegin ? [angle, isBegin] : [angle, isBegin, isFlick]);
  }

  protected override onRelease(cause: ReleaseCause): void {
    const isByFinger = cause === 'finger';
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, isByFinger ? [RELEASED, false, false] : [RELEASED]);
  }

  /** Windows move the knob off the screen to disable the joystick. */
  private get isKnobHidden(): boolean {
    return this.m_wheelTouchId === NO_TOUCH && this.m_wheel.x < 0;
  }
}

const isFromMouse = ({ touches }: PointerEvent): boolean => touches === null;
