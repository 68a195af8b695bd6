import { Utils } from '#core/Utils';
import type { DisplayObject, PointerEvent } from '#engine';
import { hasMouse, Point, Script } from '#engine';
import { uiSettings } from '#toolkit';
import { showKeys } from './keyCaps.ts';
import type { WayKeys } from './keys.ts';
import { angleOfKeys, isAnyDown, WASD } from './keys.ts';

export const NOBODY = -1;

/**
 * What all sticks have in common. The knob belongs to the finger that took it until that finger lifts, wherever it
 * goes; no other finger takes it or frees it. While nobody holds it the keys steer, all that are down together.
 * Each stick says in its own words where it leads.
 */
export abstract class Joystick<Owner extends DisplayObject = DisplayObject> extends Script<Owner> {
  protected m_wheel!: DisplayObject;
  /** Where the knob rests, beside its base. */
  protected readonly m_steeringPosition = new Point();
  protected m_wheelTouchId = NOBODY;
  /** How far the knob goes. */
  protected readonly reach: number = 100;

  constructor(private readonly keys: WayKeys = WASD) {
    super();
  }

  /** The finger, or a key, leads there; `isNew` at the beginning. Keys push as far as it goes. */
  protected abstract steer(angle: number, distance: number, isNew: boolean): void;
  protected abstract release(byFinger: boolean): void;

  override awake(): void {
    this.m_wheel = this.findWheel();
    const { x, y, width, height } = this.m_wheel.boundsInParent();
    this.m_wheel.setAnchor(0.5, 0.5);
    this.m_wheel.moveTo(x + width / 2, y + height / 2);
    this.restHere();
    const base = this.m_wheel.parent?.children[0];
    if (base) this.prepare(base);
  }

  /** Buttons beside the wheel answer around themselves, but not on its base. */
  private prepare(base: DisplayObject): void {
    base.touchable = true;
    base.solid = true;
    base.fingerRoom = uiSettings.fingerRoom;
    if (hasMouse()) showKeys(base, this.keys);
  }

  protected findWheel(): DisplayObject {
    const wheel = this.owner.children[1];
    if (!wheel) throw new Error('a joystick needs its knob as child 1');
    return wheel;
  }

  protected restHere(): void {
    this.m_steeringPosition.copyFrom(this.m_wheel.position);
  }

  /** Whether a finger that comes down this far from the free knob takes it. */
  protected canTake(_event: PointerEvent, distance: number): boolean {
    return distance <= this.reach;
  }

  override pointerDown(event: PointerEvent): void {
    if (this.m_wheelTouchId !== NOBODY || !this.canTake(event, this.distanceTo(event))) return;
    this.m_wheelTouchId = event.id;
    this.follow(event, true);
  }

  override pointerMove(event: PointerEvent): void {
    if (event.id === this.m_wheelTouchId) this.follow(event, false);
  }

  override pointerUp(event: PointerEvent): void {
    if (event.id === this.m_wheelTouchId) this.letGo();
  }

  override keyDown(code: number): void {
    this.onKey(code);
  }

  override keyUp(code: number): void {
    this.onKey(code);
  }

  /** The knob goes back, and the keys that are down are in force again. */
  protected letGo(): void {
    this.m_wheelTouchId = NOBODY;
    this.m_wheel.position.copyFrom(this.m_steeringPosition);
    this.release(true);
    this.followKeys();
  }

  private onKey(code: number): void {
    if (!this.keys.includes(code) || this.m_wheelTouchId !== NOBODY) return;
    this.followKeys();
    if (!isAnyDown(this.keys)) this.release(false);
  }

  /** Opposite keys leave the last direction in force. */
  private followKeys(): void {
    const angle = angleOfKeys(this.keys);
    if (angle !== null) this.steer(angle, this.reach, true);
  }

  /** Keeps the knob under the finger, as far as it reaches. */
  private follow(event: PointerEvent, isNew: boolean): void {
    const { x, y } = this.m_steeringPosition;
    const finger = this.place(event);
    const distance = Math.min(this.reach, this.distanceTo(event));
    const angle = Utils.GetAngle(finger.x, finger.y, x, y);
    this.m_wheel.moveTo(x + Math.cos(angle) * distance, y + Math.sin(angle) * distance);
    this.steer(angle, distance, isNew);
  }

  private distanceTo(event: PointerEvent): number {
    const { x, y } = this.place(event);
    return Utils.GetDistance(x, y, this.m_steeringPosition.x, this.m_steeringPosition.y);
  }

  /** Where a finger is beside the knob. */
  private place({ x, y }: PointerEvent): Point {
    return (this.m_wheel.parent ?? this.owner).toLocal({ x, y });
  }
}
