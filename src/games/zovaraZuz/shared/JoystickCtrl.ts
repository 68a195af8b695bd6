import { Point } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { PointerEvent, Touch } from '#engine';
import { Script } from '#engine';
import type { JoystickArea } from '../ui/ZovaraZuz.gen.ts';

const NOBODY = -1;
/** How far the knob goes from the middle of its base. */
const MAX_RADIUS = 100;

const [W, A, S, D] = [87, 65, 83, 68] as const;

/**
 * Steers both games by one finger on the wheel, or by W A S D. It sends `MVC_JOYSTICK_MOVE` with the angle, the
 * strength from 0 to 1, and whether it is held. A mouse does not move the wheel: who has one has keys.
 */
export class JoystickCtrl extends Script<JoystickArea> {
  private m_wheelTouchId = NOBODY;
  private readonly m_steeringPosition = new Point();
  private readonly keyStates = new Map([W, A, S, D].map((code) => [code as number, false]));
  private keyboardActive = false;

  override awake(): void {
    const { m_ctrl } = this.owner;
    this.m_steeringPosition.set(m_ctrl.width / 2, m_ctrl.height / 2);
  }

  override pointerDown(event: PointerEvent): void {
    if (this.m_wheelTouchId !== NOBODY || !event.touches) return;
    this.m_wheelTouchId = event.id;
    this.followTouch(event);
  }

  override pointerMove(event: PointerEvent): void {
    this.followTouch(event);
  }

  override pointerUp(event: PointerEvent): void {
    if (event.id !== this.m_wheelTouchId) return;
    this.m_wheelTouchId = NOBODY;
    this.owner.m_ctrl.m_wheel.position.copyFrom(this.m_steeringPosition);
    release();
  }

  override keyDown(code: number): void {
    this.onKey(code, true);
  }

  override keyUp(code: number): void {
    this.onKey(code, false);
  }

  private followTouch({ touches }: PointerEvent): void {
    const touch = touches?.find(({ id }) => id === this.m_wheelTouchId);
    if (touch) this.updateSteering(touch);
  }

  private updateSteering(touch: Touch): void {
    const { m_ctrl } = this.owner;
    const { x: centerX, y: centerY } = this.m_steeringPosition;
    const { x, y } = m_ctrl.toLocal(new Point(touch.x, touch.y));
    const distance = Math.min(MAX_RADIUS, Utils.GetDistance(x, y, centerX, centerY));
    const angle = Utils.GetAngle(x, y, centerX, centerY);
    m_ctrl.m_wheel.moveTo(centerX + Math.cos(angle) * distance, centerY + Math.sin(angle) * distance);
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle, distance / MAX_RADIUS, true]);
  }

  private onKey(code: number, down: boolean): void {
    if (!this.keyStates.has(code)) return;
    this.keyStates.set(code, down);
    this.updateKeyboardMovement();
  }

  /** Opposite keys leave the last direction in force. */
  private updateKeyboardMovement(): void {
    const held = (code: number) => Number(this.keyStates.get(code));
    const [dx, dy] = [held(D) - held(A), held(S) - held(W)];
    const wasActive = this.keyboardActive;
    this.keyboardActive = [...this.keyStates.values()].includes(true);
    if (dx || dy) EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [Math.atan2(dy, dx), 1, true]);
    else if (wasActive && !this.keyboardActive) release();
  }
}

function release(): void {
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [0, 0, false]);
}
