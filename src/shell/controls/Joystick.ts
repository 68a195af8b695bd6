import { Utils } from '#core/Utils';
import type { DisplayObject, PointerEvent } from '#engine';
import { hasMouse, input, MOUSE_ID, Point, Script, stage } from '#engine';
import { uiSettings } from '#toolkit';
import { showKeys } from './keyCaps.ts';
import type { DirectionKeys } from './keys.ts';
import { angleOfKeys, isAnyDown, WASD } from './keys.ts';

export const NO_TOUCH = -1;

/** Where a stick leads, and how far it is pushed. */
interface Way {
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

  private way: Way | null = null;
  /** Whether those who listen believe that it is held. */
  private leads = false;

  constructor(private readonly keys: DirectionKeys = WASD) {
    super();
  }

  /** The finger, or a key, leads there; told in every step. Keys push as far as it goes. */
  protected abstract onSteer(angle: number, distance: number, moment: SteerPhase): void;
  protected abstract onRelease(byFinger: boolean): void;

  override awake(): void {
    this.m_wheel = this.findWheel();
    const { x, y, width, height } = this.m_wheel.boundsInParent();
    this.m_wheel.setAnchor(0.5, 0.5);
    this.m_wheel.moveTo(x + width / 2, y + height / 2);
    this.setRestPosition();
    const base = this.m_wheel.parent?.children[0];
    if (base) this.prepare(base);
  }

  /** Buttons beside the wheel answer around themselves, but not on its base. */
  private prepare(base: DisplayObject): void {
    base.touchable = true;
    base.touchableEverywhere = true;
    base.minTouchSize = uiSettings.minTouchSize;
    if (hasMouse()) showKeys(base, this.keys);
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
    if (this.m_wheelTouchId !== NO_TOUCH || !this.canGrab(event, this.distanceTo(event))) return;
    this.m_wheelTouchId = event.id;
    this.follow(event, 'begin');
  }

  override pointerMove(event: PointerEvent): void {
    if (event.id === this.m_wheelTouchId) this.follow(event, 'move');
  }

  override pointerUp(event: PointerEvent): void {
    if (event.id === this.m_wheelTouchId) this.releaseKnob();
  }

  override keyDown(code: number): void {
    if (this.keys.includes(code)) this.followKeys();
  }

  override keyUp(code: number): void {
    if (this.keys.includes(code)) this.followKeys();
  }

  /** Says again where it leads: who begins a new run while it is held goes on from the first step. */
  override update(): void {
    this.lead(this.m_wheelTouchId === NO_TOUCH ? this.wayOfKeys() : this.way, 'stay');
  }

  /** The knob goes back, and the keys that are down are in force again. */
  protected releaseKnob(): void {
    this.m_wheelTouchId = NO_TOUCH;
    this.m_wheel.position.copyFrom(this.m_steeringPosition);
    this.way = null;
    this.leads = false;
    this.onRelease(true);
    this.followKeys();
  }

  private followKeys(): void {
    if (this.m_wheelTouchId !== NO_TOUCH) return;
    const way = this.wayOfKeys();
    if (!way || way !== this.way) this.lead(way, 'begin');
  }

  /** Opposite keys leave the last direction in force. */
  private wayOfKeys(): Way | null {
    if (!isAnyDown(this.keys)) return null;
    const angle = angleOfKeys(this.keys);
    return angle === null ? this.way : { angle, distance: this.maxDistance };
  }

  private lead(way: Way | null, moment: SteerPhase): void {
    this.way = way;
    if (way && !this.isCovered) {
      this.leads = true;
      this.onSteer(way.angle, way.distance, moment);
    } else if (this.leads) {
      this.leads = false;
      this.onRelease(false);
    }
  }

  /** Nobody steers in a pause, nor beneath a window. */
  private get isCovered(): boolean {
    const { owner, m_wheel, m_steeringPosition } = this;
    const { x, y } = (m_wheel.parent ?? owner).convertPointTo(stage, m_steeringPosition);
    return this.clock?.paused === true || !input.isTouchOn(owner, { id: MOUSE_ID, x, y });
  }

  /** Keeps the knob under the finger, as far as it reaches. */
  private follow(event: PointerEvent, moment: SteerPhase): void {
    const { x, y } = this.m_steeringPosition;
    const finger = this.place(event);
    const distance = Math.min(this.maxDistance, this.distanceTo(event));
    const angle = Utils.GetAngle(finger.x, finger.y, x, y);
    this.m_wheel.moveTo(x + Math.cos(angle) * distance, y + Math.sin(angle) * distance);
    this.lead({ angle, distance }, moment);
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
