import { Point } from 'pixi.js';
import { type DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';
import { PointerEvent, type PointerEventType, type Touch } from './PointerEvent.ts';

export const MOUSE_ID = 0;

interface Press {
  readonly target: DisplayObject;
  /** Whether the finger is still over the target. */
  inside: boolean;
  /** Whether lifting the finger clicks; not after it has dragged something. */
  clicks: boolean;
}

/**
 * Fingers, mouse and keys, in stage units. A press belongs to the object it began on until it ends, wherever
 * the finger goes and whatever opens over it.
 */
export class Input {
  /** Where the pointer was last. */
  readonly pointer = new Point();
  private readonly presses = new Map<number, Press>();
  private readonly touches = new Map<number, Touch>();
  private readonly keys = new Set<number>();

  down(id: number, x: number, y: number): void {
    this.note(id, x, y);
    const target = objectAt(x, y);
    if (!target?.touchable) return;
    this.presses.set(id, { target, inside: true, clicks: true });
    this.deliver('pointerDown', id, target);
  }

  move(id: number, x: number, y: number): void {
    this.note(id, x, y);
    const press = this.presses.get(id);
    if (!press) {
      // A mouse that holds nothing still moves over things.
      const target = objectAt(x, y);
      if (target?.touchable) this.deliver('pointerMove', id, target);
      return;
    }
    const inside = isWithin(objectAt(x, y), press.target);
    if (press.inside && !inside) this.deliver('pointerLeave', id, press.target);
    press.inside = inside;
    this.deliver('pointerMove', id, press.target);
  }

  up(id: number, x: number, y: number): void {
    this.note(id, x, y);
    this.touches.delete(id);
    const press = this.presses.get(id);
    if (!press) return;
    this.presses.delete(id);
    const clicked = press.clicks && isWithin(objectAt(x, y), press.target);
    this.deliver('pointerUp', id, press.target);
    if (clicked) this.deliver('click', id, press.target);
  }

  /** The system took the finger away: it is lifted and clicks nothing. */
  cancel(id: number): void {
    this.touches.delete(id);
    const press = this.presses.get(id);
    if (!press) return;
    this.presses.delete(id);
    this.deliver('pointerUp', id, press.target);
  }

  /** The press has become a drag: lifting the finger will not click. */
  dropClick(id: number): void {
    const press = this.presses.get(id);
    if (press) press.clicks = false;
  }

  keyDown(code: number): void {
    if (this.keys.has(code)) return;
    this.keys.add(code);
    eachScript(stage, 'keyDown', code);
  }

  keyUp(code: number): void {
    this.keys.delete(code);
    eachScript(stage, 'keyUp', code);
  }

  isDown(code: number): boolean {
    return this.keys.has(code);
  }

  /** Lets go of everything, as when the window loses the focus. */
  releaseAll(): void {
    for (const id of [...this.presses.keys()]) this.cancel(id);
    for (const code of [...this.keys]) this.keyUp(code);
  }

  private note(id: number, x: number, y: number): void {
    this.pointer.set(x, y);
    if (id !== MOUSE_ID) this.touches.set(id, { id, x, y });
  }

  private deliver(type: PointerEventType, id: number, target: DisplayObject): void {
    const touches = id === MOUSE_ID ? null : [...this.touches.values()];
    const event = new PointerEvent(type, id, this.pointer.x, this.pointer.y, target, touches);
    for (let at: DisplayObject | null = target; at && !event.stopped; ) {
      const parent: DisplayObject | null = at.parent;
      if (!at.disposed) at.receive(event);
      at = parent;
    }
  }
}

export const input = new Input();

/** The topmost object at a point of the stage. One that is not touchable is a shield: it swallows the press. */
export function objectAt(x: number, y: number): DisplayObject | null {
  return hit(stage, new Point(x, y));
}

/** The object under a point of its parent, its last drawn child first. */
function hit(object: DisplayObject, pointInParent: Point): DisplayObject | null {
  if (!object.visible || !object.renderable || object.disposed) return null;
  if (!object.touchable && !object.shielding) return null;
  object.updateLocalTransform();
  const point = object.localTransform.applyInverse(pointInParent, new Point());
  const inside = point.x >= 0 && point.y >= 0 && point.x < object.width && point.y < object.height;
  if (!object.touchable) return inside ? object : null;
  if (object.clips && !inside) return null;
  if (object.sortableChildren) object.sortChildren();
  for (let i = object.children.length - 1; i >= 0; i--) {
    const child = hit(object.children[i]!, point);
    if (child) return child;
  }
  return object.solid && inside ? object : null;
}

function isWithin(object: DisplayObject | null, ancestor: DisplayObject): boolean {
  for (let at = object; at; at = at.parent) if (at === ancestor) return true;
  return false;
}

function eachScript(object: DisplayObject, key: 'keyDown' | 'keyUp', code: number): void {
  for (const script of [...object.scripts]) script[key](code);
  for (const child of [...object.children]) eachScript(child, key, code);
}
