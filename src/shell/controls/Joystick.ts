import { Utils } from '#core/Utils';
import type { DisplayObject, PointerEvent } from '#engine';
import { hasMouse, input, MOUSE_ID, Point, Script, stage } from '#engine';
import { uiSettings } from '#toolkit';
import { showDirectionKeys } from './keyCaps.ts';
import type { DirectionKeys } from './keys.ts';
import { angleOfPressedKeys, isAnyDown, WASD } from './keys.ts';

export const NO_TOUCH = -1;

/** Direction of the joystick, and the distance of the knob from its rest position. */
interface Steering {
  readonly angle: number;
  readonly distance: number;
}

/** Whether steering begins, changes or continues unchanged. */
export type SteerPhase = 'begin' | 'move' | 'stay';

/** What ends steering: a lifted finger, released keys, or a pause or window that blocks the joystick. */
export type ReleaseCause = 'finger' | 'keys' | 'blocked';

/**
 * Base class of all joysticks. A finger that grabs the knob keeps it until the finger is lifted, and other fingers are
 * ignored meanwhile. While no finger holds the knob, the keys steer; two keys together steer diagonally. Subclasses
 * send the direction to their game.
 */
export abstract class Joystick<Owner extends DisplayObject = DisplayObject> extends Script<Owner> {
  protected m_wheel!: DisplayObject;
  /** Rest position of the knob. */
  protected readonly m_steeringPosition = new Point();
  protected m_wheelTouchId = NO_TOUCH;
  /** Maximum distance of the knob from its rest position, px. */
  protected readonly maxDistance: number = 100;

  private steering: Steering | null = null;
  /** Whether the game has got a direction since the last release. */
  private needsRelease = false;
  /** Whether the keys that are down don't steer. The next key that goes down ends this. */
  private ignoresHeldKeys = false;

  constructor(private readonly keys: DirectionKeys = WASD) {
    super();
  }

  /** Called in every step while a finger or a key steers. For keys, `distance` is always the maximum. */
  protected abstract onSteer(angle: number, distance: number, phase: SteerPhase): void;
  protected abstract onRelease(cause: ReleaseCause): void;

  override awake(): void {
    const knob = this.findWheel();
    this.m_wheel = knob;
    const { x, y, width, height } = knob.boundsInParent();
    // The knob stays where it is, but its position is now that of its centre.
    knob.setAnchor(0.5, 0.5);
    knob.moveTo(x + width / 2, y + height / 2);
    this.setRestPosition();
    const base = this.findBase();
    if (base) this.setUpBase(base);
  }

  /** Returns the ring around the knob. It is the first child, because it is drawn behind the knob. */
  private findBase(): DisplayObject | undefined {
    return this.m_wheel.parent?.children[0];
  }

  /** Makes the whole base touchable, so that buttons next to it don't react to touches on the base. */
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

  /** Whether a finger that touches the screen at this distance from the knob grabs it. */
  protected canGrab(_event: PointerEvent, distance: number): boolean {
    return distance <= this.maxDistance;
  }

  override pointerDown(event: PointerEvent): void {
    this.tryToGrab(event);
  }

  /** Lets a finger grab the knob if no other finger holds it. Returns whether this finger holds it now. */
  protected tryToGrab(event: PointerEvent): boolean {
    const isKnobFree = this.m_wheelTouchId === NO_TOUCH;
    if (isKnobFree && this.canGrab(event, this.distanceFromRest(event))) {
      this.m_wheelTouchId = event.id;
      this.followFinger(event, 'begin');
    }
    return event.id === this.m_wheelTouchId;
  }

  override pointerMove(event: PointerEvent): void {
    if (event.id === this.m_wheelTouchId) this.followFinger(event, 'move');
  }

  override pointerUp(event: PointerEvent): void {
    if (event.id === this.m_wheelTouchId) this.releaseKnob();
  }

  override keyDown(code: number): void {
    if (!this.keys.includes(code)) return;
    this.ignoresHeldKeys = false;
    this.updateFromKeys();
  }

  override keyUp(code: number): void {
    if (this.keys.includes(code)) this.updateFromKeys();
  }

  /**
   * Repeats the direction in every step. If a new round begins while the player steers, the hero starts moving at once.
   */
  override update(): void {
    const isHeldByFinger = this.m_wheelTouchId !== NO_TOUCH;
    this.applySteering(isHeldByFinger ? this.steering : this.steeringFromKeys(), 'stay');
  }

  /** Ends steering until the player presses the joystick or a key again, for example when the hero enters another map. */
  stopSteering(): void {
    this.ignoresHeldKeys = true;
    this.releaseKnob();
  }

  /** Moves the knob back to its rest position. Pressed keys steer again. */
  protected releaseKnob(): void {
    this.m_wheelTouchId = NO_TOUCH;
    this.m_wheel.position.copyFrom(this.m_steeringPosition);
    this.steering = null;
    this.sendRelease('finger');
    this.updateFromKeys();
  }

  private updateFromKeys(): void {
    if (this.m_wheelTouchId !== NO_TOUCH) return;
    const steering = this.steeringFromKeys();
    // While opposite keys are pressed, `steeringFromKeys` returns the last direction.
    const keepsDirection = steering !== null && steering === this.steering;
    if (!keepsDirection) this.applySteering(steering, 'begin');
  }

  /** Returns null if no key steers. While opposite keys are pressed, the last direction stays. */
  private steeringFromKeys(): Steering | null {
    if (this.ignoresHeldKeys || !isAnyDown(this.keys)) return null;
    const angle = angleOfPressedKeys(this.keys);
    return angle === null ? this.steering : { angle, distance: this.maxDistance };
  }

  /** Sends the direction to the game, or a release if there is no direction or the joystick is blocked. */
  private applySteering(steering: Steering | null, phase: SteerPhase): void {
    this.steering = steering;
    if (!steering) {
      this.releaseOnce('keys');
    } else if (this.isBlocked) {
      this.releaseOnce('blocked');
    } else {
      this.needsRelease = true;
      this.onSteer(steering.angle, steering.distance, phase);
    }
  }

  /** Sends a release if the game has got a direction since the last one. */
  private releaseOnce(cause: ReleaseCause): void {
    if (this.needsRelease) this.sendRelease(cause);
  }

  private sendRelease(cause: ReleaseCause): void {
    this.needsRelease = false;
    this.onRelease(cause);
  }

  /** Whether the game is paused or a window covers the joystick. */
  private get isBlocked(): boolean {
    const { owner, m_wheel, m_steeringPosition } = this;
    const { x, y } = (m_wheel.parent ?? owner).convertPointTo(stage, m_steeringPosition);
    // A window covers the joystick if a click on the knob's rest position would not reach it.
    return this.clock?.paused === true || !input.isTouchOn(owner, { id: MOUSE_ID, x, y });
  }

  /** Moves the knob to the finger, but not beyond the maximum distance, and steers in that direction. */
  private followFinger(event: PointerEvent, phase: SteerPhase): void {
    const rest = this.m_steeringPosition;
    const finger = this.localPosition(event);
    const distance = Math.min(this.maxDistance, this.distanceFromRest(event));
    const angle = Math.atan2(finger.y - rest.y, finger.x - rest.x);
    this.m_wheel.moveTo(rest.x + Math.cos(angle) * distance, rest.y + Math.sin(angle) * distance);
    this.applySteering({ angle, distance }, phase);
  }

  private distanceFromRest(event: PointerEvent): number {
    const { x, y } = this.localPosition(event);
    return Utils.GetDistance(x, y, this.m_steeringPosition.x, this.m_steeringPosition.y);
  }

  /** Converts the position of a finger to the coordinates in which the knob moves. */
  private localPosition({ x, y }: PointerEvent): Point {
    return (this.m_wheel.parent ?? this.owner).toLocal({ x, y });
  }
}
