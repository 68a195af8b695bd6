import type { PointData } from 'pixi.js';
import { Point } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';
import { interfaceClock } from '../time/clocks.ts';
import { objectAt } from './objectAt.ts';
import { isPartOf, objectForFinger } from './objectForFinger.ts';
import type { PointerEventType, Touch } from './PointerEvent.ts';
import { PointerEvent } from './PointerEvent.ts';

export const MOUSE_ID = 0;

interface Press {
  /** The object it began on and its parents at that moment; none when it fell on nothing touchable. */
  readonly pressedObjects: readonly DisplayObject[];
  readonly start: PointData;
  /** How many objects of the path the finger has left: the child's area first, then that of its parents. */
  leftCount: number;
  /** Whether lifting the finger clicks; not after it has dragged something. */
  canClick: boolean;
}

/**
 * Fingers, mouse and keys, in stage units. A press belongs to the object it began on until it ends, wherever
 * the finger goes, whatever opens over it, and also for the parents of an object that is gone by then.
 */
export class Input {
  /** Where the pointer was last. */
  readonly pointer = new Point();
  /** Whether a mouse that holds nothing is over something to press. */
  isOverButton = false;
  /** The time that fingers go by, ms: on a page the device's, which no slow picture holds up. */
  now = (): number => interfaceClock.now;
  /** What fingers and mouse do at this moment, while somebody hears of it. */
  event: PointerEvent | null = null;
  private readonly presses = new Map<number, Press>();
  private readonly touches = new Map<number, Touch>();
  private readonly keys = new Set<number>();

  down(id: number, x: number, y: number): void {
    this.recordPosition(id, x, y);
    const target = objectUnder(id, x, y);
    const pressedObjects = target?.touchable ? withAncestors(target) : [];
    this.presses.set(id, { pressedObjects, start: { x, y }, leftCount: 0, canClick: true });
    this.deliver('pointerDown', id, pressedObjects);
  }

  move(id: number, x: number, y: number): void {
    this.recordPosition(id, x, y);
    const press = this.presses.get(id);
    if (!press) {
      // A mouse that holds nothing still moves over things.
      const target = objectAt(x, y);
      const path = target?.touchable ? withAncestors(target) : [];
      this.isOverButton = path.some(({ minTouchSize, onClick }) => minTouchSize > 0 || onClick !== null);
      this.deliver('pointerMove', id, path);
      return;
    }
    const leftCount = countLeftObjects(press.pressedObjects, id, x, y);
    for (const object of press.pressedObjects.slice(press.leftCount, leftCount))
      this.deliver('pointerLeave', id, [object]);
    press.leftCount = leftCount;
    this.deliver('pointerMove', id, press.pressedObjects);
  }

  up(id: number, x: number, y: number): void {
    this.recordPosition(id, x, y);
    const press = this.presses.get(id);
    // Taken before anybody hears of the end: a handler may dispose what the finger is over.
    const clickedObjects = press?.canClick
      ? press.pressedObjects.slice(countLeftObjects(press.pressedObjects, id, x, y))
      : [];
    this.cancel(id);
    this.deliver('click', id, clickedObjects);
  }

  /** The system took the finger away: it is lifted and clicks nothing. */
  cancel(id: number): void {
    this.touches.delete(id);
    const press = this.presses.get(id);
    this.presses.delete(id);
    if (press) this.deliver('pointerUp', id, press.pressedObjects);
  }

  /** Whether this finger or the mouse holds something; a mouse also moves without. */
  isPointerDown(id: number): boolean {
    return this.presses.has(id);
  }

  /** Whether a finger or the mouse there is on an object or a part of it, with nothing between them. */
  isTouchOn(object: DisplayObject, { id, x, y }: Touch): boolean {
    const topObject = objectUnder(id, x, y);
    return topObject?.touchable === true && isPartOf(topObject, object);
  }

  /** Whether a press in the middle of an object would reach it. */
  canPress(object: DisplayObject): boolean {
    const { x, y } = object.middleIn(stage);
    return this.isTouchOn(object, { id: MOUSE_ID, x, y });
  }

  /** The press has become a drag: lifting the finger will not click. */
  cancelClick(id: number): void {
    const press = this.presses.get(id);
    if (press) press.canClick = false;
  }

  /** Whoever still holds, and began on an object that did not take it then, presses it now. Lifting clicks nothing. */
  pressAgain(object: DisplayObject): void {
    for (const [id, { pressedObjects, start }] of [...this.presses]) {
      if (pressedObjects.includes(object) || !this.isTouchOn(object, { id, ...start })) continue;
      const { x, y } = this.touches.get(id) ?? this.pointer.clone();
      this.cancel(id);
      this.down(id, start.x, start.y);
      this.cancelClick(id);
      this.move(id, x, y);
    }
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

  isDown(code: number): boolean {
    return this.keys.has(code);
  }

  /** Lets go of everything, as when the window loses the focus. */
  releaseAll(): void {
    for (const id of [...this.presses.keys()]) this.cancel(id);
    this.releaseKeys();
  }

  releaseKeys(): void {
    for (const code of [...this.keys]) this.keyUp(code);
  }

  private recordPosition(id: number, x: number, y: number): void {
    this.pointer.set(x, y);
    if (id !== MOUSE_ID) this.touches.set(id, { id, x, y });
  }

  /** Tells the objects of a path, the child first, until one of them stops the event. */
  private deliver(type: PointerEventType, id: number, path: readonly DisplayObject[]): void {
    const target = path[0];
    if (!target) return;
    const touches = id === MOUSE_ID ? null : [...this.touches.values()];
    const event = new PointerEvent(type, id, this.pointer.x, this.pointer.y, target, touches);
    const outerEvent = this.event;
    this.event = event;
    try {
      for (const object of path) if (!event.stopped && !object.disposed) object.receive(event);
    } finally {
      this.event = outerEvent;
    }
  }
}

export const input = new Input();

/** A mouse is exact. */
const objectUnder = (id: number, x: number, y: number) =>
  id === MOUSE_ID ? objectAt(x, y) : objectForFinger(x, y);

function withAncestors(object: DisplayObject): DisplayObject[] {
  const ancestors = [];
  for (let ancestor: DisplayObject | null = object; ancestor; ancestor = ancestor.parent)
    ancestors.push(ancestor);
  return ancestors;
}

/** How many objects at the start of a path are not under this point. */
function countLeftObjects(path: readonly DisplayObject[], id: number, x: number, y: number): number {
  const topObject = objectUnder(id, x, y);
  const objectsUnderPoint = new Set(topObject ? withAncestors(topObject) : []);
  const firstUnderPoint = path.findIndex((object) => objectsUnderPoint.has(object));
  return firstUnderPoint < 0 ? path.length : firstUnderPoint;
}

function sendKeyToScripts(object: DisplayObject, method: 'keyDown' | 'keyUp', code: number): void {
  for (const script of [...object.scripts]) if (!script.disposed) script[method](code);
  for (const child of [...object.children]) sendKeyToScripts(child, method, code);
}
