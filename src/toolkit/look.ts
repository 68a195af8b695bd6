import type { DisplayObject } from '#engine';
import type { Look } from './PackageData.ts';
import { TextField } from './text/TextField.ts';

type LookKey = keyof Look;

/** Gives a display object the look that a page, a transition or its description asks for. */
export function applyLook(object: DisplayObject, look: Look): void {
  if (look.width !== undefined) object.width = look.width;
  if (look.height !== undefined) object.height = look.height;
  if (look.x !== undefined) object.x = look.x;
  if (look.y !== undefined) object.y = look.y;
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
  if (look.rim !== undefined) object.rimColor = look.rim;
}

/** What the object looks like now, as far as `keys` go. */
export function lookOf(object: DisplayObject, keys: readonly LookKey[]): Look {
  const now: Required<Look> = {
    x: object.x,
    y: object.y,
    width: object.width,
    height: object.height,
    scaleX: object.scaleX,
    scaleY: object.scaleY,
    angle: object.angle,
    alpha: object.alpha,
    tint: object.tint,
    visible: object.visible,
    touchable: object.touchable,
    text: object.text,
    url: object.icon,
    color: object instanceof TextField ? object.color : 0,
    rim: (object instanceof TextField && object.rimColor) || 0,
  };
  return Object.fromEntries(keys.map((key) => [key, now[key]]));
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
  'rim',
];
