import type { PointData } from 'pixi.js';
import { Point, Rectangle } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';
import { interfaceClock } from '../time/clocks.ts';
import { objectAt } from './objectAt.ts';
import { isPartOf, objectForFinger } from './objectForFinger.ts';
import type { PointerEventType, Touch } from './PointerEvent.ts';
import { PointerEvent } from './PointerEvent.ts';

export const MOUSE_ID = 0;

/** A window may open this long after the press that has caused it, because its files load or an effect plays first. */
const PRESS_MEMORY_MS = 1000;

interface Press {
  /** The object on which the press started, and its ancestors. Empty if it was not touchable. */
  readonly pressedObjects: readonly DisplayObject[];
  readonly startPosition: PointData;
  readonly startMs: number;
  /** The pressed objects that are still under the pointer. */
  objectsUnderPointer: readonly DisplayObject[];
  /** Whether releasing the pointer causes a click. False after a drag. */
  canClick: boolean;
}

/** Where a pointer is pressed or was released, and when the press began. */
interface RecentPress {
  readonly position: PointData;
  readonly startMs: number;
}

interface EndedPress extends RecentPress {
  readonly endMs: number;
}

/**
 * Handles touches, mouse and keys. Positions are in stage units.
 *
 * A press belongs to the object on which it started until the pointer is released, even if the pointer moves away or a
 * window opens. If the object is disposed meanwhile, its ancestors still receive the events.
 */
export class Input {
  /** The latest position of the mouse or a finger. */
  readonly pointer = new Point();
  /** Whether the mouse is over a button, without a pressed mouse button. */
  isOverButton = false;
  /**
   * Returns the time for measuring gestures, in milliseconds. Pages replace this function by one that returns the real
   * time, because slow frames delay `interfaceClock`.
   */
  now = (): number => interfaceClock.now;
  /** The event that is being delivered, or null. */
  event: PointerEvent | null = null;
  private readonly presses = new Map<number, Press>();
  /** The presses that have ended recently, the oldest first. */
  private endedPresses: readonly EndedPress[] = [];
  /** Areas in which new presses are ignored at the moment. */
  private readonly blockedAreas = new Set<Rectangle>();
  private readonly touches = new Map<number, Touch>();
  private readonly keys = new Set<number>();

  /** Presses a finger or the mouse button. */
  down(id: number, x: number, y: number): void {
    const { pressedObjects } = this.startPress(id, x, y);
    this.deliverPointerEvent('pointerDown', id, pressedObjects);
  }

  /** Remembers a new press, before any object receives it. */
  private startPress(id: number, x: number, y: number): Press {
    this.recordPosition(id, x, y);
    const pressedObjects = this.isBlocked({ x, y }) ? [] : eventReceiversOf(objectUnderPointer(id, x, y));
    const press: Press = {
      pressedObjects,
      startPosition: { x, y },
      startMs: interfaceClock.now,
      objectsUnderPointer: pressedObjects,
      canClick: true,
    };
    this.presses.set(id, press);
    return press;
  }

  /** Moves a finger or the mouse, pressed or not. */
  move(id: number, x: number, y: number): void {
    this.recordPosition(id, x, y);
    const press = this.presses.get(id);
    if (press) this.movePressedPointer(id, press, x, y);
    else this.hover(id, x, y);
  }

  /** Releases a pointer. This can cause a click. */
  up(id: number, x: number, y: number): void {
    this.recordPosition(id, x, y);
    const press = this.presses.get(id);
    // Find the clicked objects before any listener runs, because a listener may dispose the object under the pointer.
    const clickedObjects = press?.canClick ? objectsStillUnderPointer(press.pressedObjects, id, x, y) : [];
    this.endPress(id);
    this.deliverPointerEvent('click', id, clickedObjects);
  }

  /** Ends a press without a click, for example because the system has interrupted it. */
  cancel(id: number): void {
    this.endPress(id);
  }

  /** Forgets a press and sends 'pointerUp'. */
  private endPress(id: number): void {
    const position = this.positionOf(id);
    this.touches.delete(id);
    const press = this.presses.get(id);
    this.presses.delete(id);
    if (!press) return;
    const endedPress = { position, startMs: press.startMs, endMs: interfaceClock.now };
    this.endedPresses = [...this.endedPresses.filter(isRemembered), endedPress];
    this.deliverPointerEvent('pointerUp', id, press.pressedObjects);
  }

  /** Whether this finger, or the mouse button, is pressed. */
  isPointerDown(id: number): boolean {
    return this.presses.has(id);
  }

  /** Whether a touch is on an object or its descendants, and nothing covers them there. */
  isTouchOn(object: DisplayObject, { id, x, y }: Touch): boolean {
    const topObject = objectUnderPointer(id, x, y);
    return topObject?.touchable === true && isPartOf(topObject, object);
  }

  /** Whether an object can be pressed, for example by its key, because nothing covers its centre. */
  canPress(object: DisplayObject): boolean {
    const { x, y } = object.middleIn(stage);
    return this.isTouchOn(object, { id: MOUSE_ID, x, y });
  }

  /** Like `canPress`, but false while fingers and the mouse are ignored there. */
  canTap(object: DisplayObject): boolean {
    return this.canPress(object) && !this.isBlocked(object.middleIn(stage));
  }

  /**
   * Whether a click can follow when a pressed pointer is released. False after a drag, and if the press began before the
   * object under it could be pressed.
   */
  canClick(id: number): boolean {
    return this.presses.get(id)?.canClick === true;
  }

  /** Prevents the click when the pointer is released, because the press has become a drag. */
  cancelClick(id: number): void {
    const press = this.presses.get(id);
    if (press) press.canClick = false;
  }

  /** Returns all presses that are still held or that have ended in the last second. */
  recentPresses(): RecentPress[] {
    const heldPresses = [...this.presses].map(([id, { startMs }]) => ({
      position: this.positionOf(id),
      startMs,
    }));
    return [...heldPresses, ...this.endedPresses.filter(isRemembered)];
  }

  /**
   * Ignores new presses in a square around a point for some time. Afterwards, presses that are still held reach the
   * objects there, for example a joystick. Keys are not affected.
   */
  blockPressesAt({ x, y }: PointData, size: number, durationMs: number): void {
    const area = new Rectangle(x - size / 2, y - size / 2, size, size);
    this.blockedAreas.add(area);
    interfaceClock.once(durationMs, area, () => {
      this.blockedAreas.delete(area);
      this.repeatHeldPressesOn(stage);
    });
  }

  /** Whether new presses at this point are ignored at the moment. */
  isBlocked({ x, y }: PointData): boolean {
    return [...this.blockedAreas].some((area) => area.contains(x, y));
  }

  /**
   * Repeats all presses that began on an object before it could be pressed, and that are still held. For example, a
   * joystick below a window steers as soon as the window has closed.
   */
  repeatHeldPressesOn(object: DisplayObject): void {
    for (const [id, { pressedObjects, startPosition }] of [...this.presses]) {
      const hasReceivedPress = pressedObjects.includes(object);
      const beganOnObject = this.isTouchOn(object, { id, ...startPosition });
      if (beganOnObject && !hasReceivedPress) this.repeatPress(id, startPosition);
    }
  }

  /** Ends a press and repeats it from its start to the current position, for the objects that are there now. */
  private repeatPress(id: number, start: PointData): void {
    const { x: currentX, y: currentY } = this.positionOf(id);
    this.endPress(id);
    const press = this.startPress(id, start.x, start.y);
    // The player may have meant a window that covered these objects when the press began. Set before any listener runs,
    // because a listener may throw an error.
    press.canClick = false;
    this.deliverPointerEvent('pointerDown', id, press.pressedObjects);
    this.move(id, currentX, currentY);
  }

  keyDown(code: number): void {
    if (this.keys.has(code)) return;
    this.keys.add(code);
    sendKeyToScripts(stage, 'keyDown', code);
  }

  keyUp(code: number): void {
    this.keys.delete(code);
    sendKeyToScripts(stage, 'keyUp', code);
  }

  /** Whether a key is pressed. */
  isDown(code: number): boolean {
    return this.keys.has(code);
  }

  /** Releases all pointers and keys, for example when the page loses the focus. */
  releaseAll(): void {
    for (const id of [...this.presses.keys()]) this.cancel(id);
    this.releaseKeys();
  }

  releaseKeys(): void {
    for (const code of [...this.keys]) this.keyUp(code);
  }

  /** Tells the pressed objects that the pointer has moved, and which of them it has left. */
  private movePressedPointer(id: number, press: Press, x: number, y: number): void {
    const objectsBefore = press.objectsUnderPointer;
    const objectsNow = objectsStillUnderPointer(press.pressedObjects, id, x, y);
    for (const object of objectsBefore) {
      if (!objectsNow.includes(object)) this.deliverPointerEvent('pointerLeave', id, [object]);
    }
    press.objectsUnderPointer = objectsNow;
    this.deliverPointerEvent('pointerMove', id, press.pressedObjects);
  }

  /** Moves the mouse while its button is not pressed. */
  private hover(id: number, x: number, y: number): void {
    const hoveredObjects = eventReceiversOf(objectAt(x, y));
    this.isOverButton = hoveredObjects.some(
      ({ minTouchSize, onClick }) => minTouchSize > 0 || onClick !== null,
    );
    this.deliverPointerEvent('pointerMove', id, hoveredObjects);
  }

  /** Returns a copy of the latest position of a finger or the mouse. */
  private positionOf(id: number): PointData {
    const { x, y } = this.touches.get(id) ?? this.pointer;
    return { x, y };
  }

  private recordPosition(id: number, x: number, y: number): void {
    this.pointer.set(x, y);
    if (id !== MOUSE_ID) this.touches.set(id, { id, x, y });
  }

  /** Sends an event to the receivers: the innermost object first, then its ancestors, until one of them stops it. */
  private deliverPointerEvent(type: PointerEventType, id: number, receivers: readonly DisplayObject[]): void {
    const target = receivers[0];
    if (!target) return;
    // Events of the mouse have no list of touches.
    const touches = id === MOUSE_ID ? null : [...this.touches.values()];
    const event = new PointerEvent(type, id, this.pointer.x, this.pointer.y, target, touches);
    // A listener of another event may have caused this one. That event is interrupted now, and continues afterwards.
    const interruptedEvent = this.event;
    this.event = event;
    try {
      for (const object of receivers) {
        if (event.isPropagationStopped) break;
        if (!object.disposed) object.receive(event);
      }
    } finally {
      this.event = interruptedEvent;
    }
  }
}

export const input = new Input();

const isRemembered = ({ endMs }: EndedPress) => interfaceClock.now - endMs < PRESS_MEMORY_MS;

/** Fingers may miss a small object slightly, the mouse must hit it. */
const objectUnderPointer = (id: number, x: number, y: number) =>
  id === MOUSE_ID ? objectAt(x, y) : objectForFinger(x, y);

/** Returns the objects that receive an event on `target`: none if `target` only blocks touches. */
const eventReceiversOf = (target: DisplayObject | null) => (target?.touchable ? withAncestors(target) : []);

function withAncestors(object: DisplayObject): DisplayObject[] {
  const ancestors = [];
  for (let ancestor: DisplayObject | null = object; ancestor; ancestor = ancestor.parent)
    ancestors.push(ancestor);
  return ancestors;
}

/** Returns the innermost pressed object that is still under the pointer, and its ancestors. */
function objectsStillUnderPointer(
  pressedObjects: readonly DisplayObject[],
  id: number,
  x: number,
  y: number,
) {
  const topObject = objectUnderPointer(id, x, y);
  const objectsUnderPointer = new Set(topObject ? withAncestors(topObject) : []);
  const innermostIndex = pressedObjects.findIndex((object) => objectsUnderPointer.has(object));
  return innermostIndex < 0 ? [] : pressedObjects.slice(innermostIndex);
}

function sendKeyToScripts(object: DisplayObject, method: 'keyDown' | 'keyUp', code: number): void {
  for (const script of [...object.scripts]) if (!script.disposed) script[method](code);
  for (const child of [...object.children]) sendKeyToScripts(child, method, code);
}
