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

const NONE: ResizeOffset = { x: 0, y: 0, width: 0, height: 0 };

/**
 * How far parts have come from their designed places and sizes, because their parents have other sizes. Looks
 * tell of the design: on a wider screen a page or a transition finds a part that is held at the right edge there.
 */
const resizeOffsets = new WeakMap<DisplayObject, ResizeOffset>();

/** Moves and resizes a part that follows its parent's size. */
export function followParentResize(part: DisplayObject, by: ResizeOffset): void {
  const { x, y, width, height } = resizeOffsets.get(part) ?? NONE;
  resizeOffsets.set(part, {
    x: x + by.x,
    y: y + by.y,
    width: width + by.width,
    height: height + by.height,
  });
  part.setSize(part.width + by.width, part.height + by.height);
  part.moveTo(part.x + by.x, part.y + by.y);
}

/** Gives a display object the look that a page, a transition or its description asks for. */
export function applyLook(object: DisplayObject, look: Look): void {
  const by = resizeOffsets.get(object) ?? NONE;
  if (look.width !== undefined) object.width = look.width + by.width;
  if (look.height !== undefined) object.height = look.height + by.height;
  if (look.x !== undefined) object.x = look.x + by.x;
  if (look.y !== undefined) object.y = look.y + by.y;
  if (look.scaleX !== undefined) object.scaleX = look.scaleX;
  if (look.scaleY !== undefined) object.scaleY = look.scaleY;
  if (look.angle !== undefined) object.angle = look.angle;
  if (look.alpha !== undefined) object.alpha = look.alpha;
  if (look.tint !== undefined) object.tint = look.tint;
  if (look.visible !== undefined) object.visible = look.visible;
  if (look.touchable !== undefined) object.touchable = look.touchable;
  if (look.text !== undefined) object.text = look.text;
  if (look.url !== undefined) object.icon = look.url;
  if (!(object instanceof TextField)) return;
  if (look.color !== undefined) object.color = look.color;
  if (look.outlineColor !== undefined) object.outlineColor = look.outlineColor;
}

/** What the object looks like now, as far as `keys` go. */
export function lookOf(object: DisplayObject, keys: readonly LookKey[]): Look {
  const by = resizeOffsets.get(object) ?? NONE;
  return Object.fromEntries(keys.map((key) => [key, read(object, key, by)]));
}

function read(object: DisplayObject, key: LookKey, by: ResizeOffset): Look[LookKey] {
  switch (key) {
    case 'x':
    case 'y':
    case 'width':
    case 'height':
      return object[key] - by[key];
    case 'url':
      return object.icon;
    case 'color':
      return object instanceof TextField ? object.color : 0;
    case 'outlineColor':
      return (object instanceof TextField && object.outlineColor) || 0;
    default:
      return object[key];
  }
}

export function keysOf(look: Look): LookKey[] {
  return lookKeys.filter((key) => look[key] !== undefined);
}

const lookKeys: readonly LookKey[] = [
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
