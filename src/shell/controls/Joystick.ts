import { Utils } from '#core/Utils';
import type { DisplayObject, PointerEvent } from '#engine';
import { hasMouse, input, MOUSE_ID, Point, Script, stage } from '#engine';
import { uiSettings } from '#toolkit';
import { showDirectionKeys } from './keyCaps.ts';
import type { DirectionKeys } from './keys.ts';
import { angleOfPressedKeys, isAnyDown, WASD } from './keys.ts';

export const NO_TOUCH = -1;

/** Where a stick leads, and how far it is pushed. */
interface Steering {
  readonly angle: number;
  readonly distance: number;
}

/** What the finger or the keys have done: nothing new in a step in which they only stay. */
export type SteerPhase = 'begin' | 'move' | 'stay';

/**
 * What all sticks have in common. The knob belongs to the finger that took it until that finger lifts, wherever it
 * goes; no other finger takes it or frees it. While nobody holds it the keys steer, all that are down together.
 * Each stick says in its own words where it leads.
 */
export abstract class Joystick<Owner extends DisplayObject = DisplayObject> extends Script<Owner> {
  protected m_wheel!: DisplayObject;
  /** Where the knob rests, beside its base. */
  protected readonly m_steeringPosition = new Point();
  protected m_wheelTouchId = NO_TOUCH;
  /** How far the knob goes. */
  protected readonly maxDistance: number = 100;

  private steering: Steering | null = null;
  /** Whether those who listen believe that it is held. */
  private isSteering = false;

  constructor(private readonly keys: DirectionKeys = WASD) {
    super();
  }

  /** The finger, or a key, leads there; told in every step. Keys push as far as it goes. */
  protected abstract onSteer(angle: number, distance: number, phase: SteerPhase): void;
  protected abstract onRelease(byFinger: boolean): void;

  override awake(): void {
    this.m_wheel = this.findWheel();
    const { x, y, width, height } = this.m_wheel.boundsInParent();
    this.m_wheel.setAnchor(0.5, 0.5);
    this.m_wheel.moveTo(x + width / 2, y + height / 2);
    this.setRestPosition();
    const base = this.m_wheel.parent?.children[0];
    if (base) this.setUpBase(base);
  }

  /** Buttons beside the wheel answer around themselves, but not on its base. */
  private setUpBase(base: DisplayObject): void {
    base.touchable = true;
    base.touchableEverywhere = true;
    base.minTouchSize = uiSettings.minTouchSize;
    if (hasMouse()) showDirectionKeys(base, this.keys);
  }

  protected findWheel(): DisplayObject {
    const wheel = this.owner.children[1];
    if (!wheel) throw new Error('a joystick needs its knob as child 1');
    return wheel;
  }

  protected setRestPosition(): void {
    this.m_steeringPosition.copyFrom(this.m_wheel.position);
  }

  /** Whether a finger that comes down this far from the free knob takes it. */
  protected canGrab(_event: PointerEvent, distance: number): boolean {
    return distance <= this.maxDistance;
  }

  override pointerDown(event: PointerEvent): void {
    if (this.m_wheelTouchId !== NO_TOUCH || !this.canGrab(event, this.distanceFromRest(event))) return;
    this.m_wheelTouchId = event.id;
    this.followFinger(event, 'begin');
  }

  override pointerMove(event: PointerEvent): void {
    if (event.id === this.m_wheelTouchId) this.followFinger(event, 'move');
  }

  override pointerUp(event: PointerEvent): void {
    if (event.id === this.m_wheelTouchId) this.releaseKnob();
  }

  override keyDown(code: number): void {
    if (this.keys.includes(code)) this.updateFromKeys();
  }

  override keyUp(code: number): void {
    if (this.keys.includes(code)) this.updateFromKeys();
  }

  /** Says again where it leads: who begins a new run while it is held goes on from the first step. */
  override update(): void {
    this.applySteering(this.m_wheelTouchId === NO_TOUCH ? this.steeringFromKeys() : this.steering, 'stay');
  }

  /** The knob goes back, and the keys that are down are in force again. */
  protected releaseKnob(): void {
    this.m_wheelTouchId = NO_TOUCH;
    this.m_wheel.position.copyFrom(this.m_steeringPosition);
    this.steering = null;
    this.isSteering = false;
    this.onRelease(true);
    this.updateFromKeys();
  }

  private updateFromKeys(): void {
    if (this.m_wheelTouchId !== NO_TOUCH) return;
    const steering = this.steeringFromKeys();
    if (!steering || steering !== this.steering) this.applySteering(steering, 'begin');
  }

  /** Opposite keys leave the last direction in force. */
  private steeringFromKeys(): Steering | null {
    if (!isAnyDown(this.keys)) return null;
    const angle = angleOfPressedKeys(this.keys);
    return angle === null ? this.steering : { angle, distance: this.maxDistance };
  }

  private applySteering(steering: Steering | null, phase: SteerPhase): void {
    this.steering = steering;
    if (steering && !this.isBlocked) {
      this.isSteering = true;
      this.onSteer(steering.angle, steering.distance, phase);
    } else if (this.isSteering) {
      this.isSteering = false;
      this.onRelease(false);
    }
  }

  /** Nobody steers in a pause, nor beneath a window. */
  private get isBlocked(): boolean {
    const { owner, m_wheel, m_steeringPosition } = this;
    const { x, y } = (m_wheel.parent ?? owner).convertPointTo(stage, m_steeringPosition);
    return this.clock?.paused === true || !input.isTouchOn(owner, { id: MOUSE_ID, x, y });
  }

  /** Keeps the knob under the finger, as far as it reaches. */
  private followFinger(event: PointerEvent, phase: SteerPhase): void {
    const { x, y } = this.m_steeringPosition;
    const finger = this.localPosition(event);
    const distance = Math.min(this.maxDistance, this.distanceFromRest(event));
    const angle = Utils.GetAngle(finger.x, finger.y, x, y);
    this.m_wheel.moveTo(x + Math.cos(angle) * distance, y + Math.sin(angle) * distance);
    this.applySteering({ angle, distance }, phase);
  }

  private distanceFromRest(event: PointerEvent): number {
    const { x, y } = this.localPosition(event);
    return Utils.GetDistance(x, y, this.m_steeringPosition.x, this.m_steeringPosition.y);
  }

  /** Where a finger is beside the knob. */
  private localPosition({ x, y }: PointerEvent): Point {
    return (this.m_wheel.parent ?? this.owner).toLocal({ x, y });
  }
}
