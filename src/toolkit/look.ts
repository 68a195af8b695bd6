import type { DisplayObject } from '#engine';
import type { Look } from './PackageData.ts';
import { TextField } from './text/TextField.ts';

type LookKey = keyof Look;

interface ResizeOffset {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

const NO_OFFSET: ResizeOffset = { x: 0, y: 0, width: 0, height: 0 };

/**
 * How far each part has moved and grown because its parent was resized. Looks use the positions and sizes of the
 * design, so pages and transitions add this offset: on a wider screen, a part at the right edge stays there.
 */
const resizeOffsets = new WeakMap<DisplayObject, ResizeOffset>();

/** Moves and resizes a part because its parent was resized. */
export function followParentResize(part: DisplayObject, change: ResizeOffset): void {
  addToResizeOffset(part, change);
  part.setSize(part.width + change.width, part.height + change.height);
  part.moveTo(part.x + change.x, part.y + change.y);
}

/** Adds a change to the total offset of a part. `applyLook` adds this offset to positions and sizes of the design. */
function addToResizeOffset(part: DisplayObject, change: ResizeOffset): void {
  const total = resizeOffsets.get(part) ?? NO_OFFSET;
  resizeOffsets.set(part, {
    x: total.x + change.x,
    y: total.y + change.y,
    width: total.width + change.width,
    height: total.height + change.height,
  });
}

/** Applies the look from a page, a transition or the part's description. Undefined properties stay as they are. */
export function applyLook(object: DisplayObject, look: Look): void {
  const resizeOffset = resizeOffsets.get(object) ?? NO_OFFSET;
  if (look.width !== undefined) object.width = look.width + resizeOffset.width;
  if (look.height !== undefined) object.height = look.height + resizeOffset.height;
  if (look.x !== undefined) object.x = look.x + resizeOffset.x;
  if (look.y !== undefined) object.y = look.y + resizeOffset.y;
  if (look.scaleX !== undefined) object.scaleX = look.scaleX;
  if (look.scaleY !== undefined) object.scaleY = look.scaleY;
  if (look.angle !== undefined) object.angle = look.angle;
  if (look.alpha !== undefined) object.alpha = look.alpha;
  if (look.tint !== undefined) object.tint = look.tint;
  if (look.visible !== undefined) object.visible = look.visible;
  if (look.touchable !== undefined) object.touchable = look.touchable;
  if (look.text !== undefined) object.text = look.text;
  // `icon` is the URL of the object's picture.
  if (look.url !== undefined) object.icon = look.url;
  if (!(object instanceof TextField)) return;
  if (look.color !== undefined) object.color = look.color;
  if (look.outlineColor !== undefined) object.outlineColor = look.outlineColor;
}

/** Returns the current values of the properties in `keys`. */
export function lookOf(object: DisplayObject, keys: readonly LookKey[]): Look {
  const offset = resizeOffsets.get(object) ?? NO_OFFSET;
  return Object.fromEntries(keys.map((key) => [key, readLookValue(object, key, offset)]));
}

/** Returns one property of an object's current look, without the changes caused by resizing its parent. */
function readLookValue(object: DisplayObject, key: LookKey, offset: ResizeOffset): Look[LookKey] {
  switch (key) {
    case 'x':
    case 'y':
    case 'width':
    case 'height':
      return object[key] - offset[key];
    case 'url':
      // `icon` is the URL of the object's picture.
      return object.icon;
    case 'color':
    case 'outlineColor':
      // Only texts have these colours.
      return object instanceof TextField ? (object[key] ?? 0) : 0;
    default:
      // Everything else has the same name in a look and in an object.
      return object[key];
  }
}

/** Returns the properties that a look changes. */
export function definedLookKeys(look: Look): LookKey[] {
  return LOOK_KEYS.filter((key) => look[key] !== undefined);
}

const LOOK_KEYS: readonly LookKey[] = [
  'x',
  'y',
  'width',
  'height',
  'scaleX',
  'scaleY',
  'angle',
  'alpha',
  'tint',
  'visible',
  'touchable',
  'text',
  'url',
  'color',
  'outlineColor',
];
