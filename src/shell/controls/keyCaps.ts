import { DisplayObject, hasMouse } from '#engine';
import { Shape, TextField } from '#toolkit';
import type { DirectionKeys } from './keys.ts';

const KEY_SIZE_PX = 34;
const LETTER_SIZE_PX = 22;
/** How far the middle of a key lies within the rim. */
const EDGE_OFFSET_PX = 17;
/** Buttons narrower than this bear their name at the lower edge. */
const SMALL_BUTTON_WIDTH_PX = 110;
/** The share of a button at which its corner lies. */
const CORNER_OFFSET_SHARE = 0.12;
const LETTER_COLOR = 0x2b4a66;
const ARROW_SYMBOLS: Readonly<Record<number, string>> = { 37: '←', 38: '↑', 39: '→', 40: '↓' };

/** Puts the keys that steer a stick on its base, each on its side. */
export function showDirectionKeys(base: DisplayObject, [up, left, down, right]: DirectionKeys): void {
  const { width, height } = base;
  const addKey = (code: number, x: number, y: number) =>
    base.addChild(keyCap(ARROW_SYMBOLS[code] ?? String.fromCharCode(code)).moveTo(x, y));
  addKey(up, width / 2, EDGE_OFFSET_PX);
  addKey(left, EDGE_OFFSET_PX, height / 2);
  addKey(down, width / 2, height - EDGE_OFFSET_PX);
  addKey(right, width - EDGE_OFFSET_PX, height / 2);
}

/**
 * Where there is a mouse, puts the key that does the same on the lower edge of a button. Small ones have their name
 * there: they bear it at the upper left.
 */
export function showKey(button: DisplayObject, letter: string): void {
  if (!hasMouse()) return;
  const { width, height } = button;
  const [x, y] =
    width < SMALL_BUTTON_WIDTH_PX
      ? [width * CORNER_OFFSET_SHARE, height * CORNER_OFFSET_SHARE]
      : [width / 2, height];
  button.addChild(keyCap(letter).moveTo(x, y));
}

/** A key of the keyboard, held by its middle; as wide as its name needs. */
function keyCap(letter: string): DisplayObject {
  const cap = new DisplayObject();
  const width = KEY_SIZE_PX + (letter.length - 1) * LETTER_SIZE_PX;
  cap.setSize(width, KEY_SIZE_PX);
  cap.setAnchor(0.5, 0.5);
  const face = new Shape();
  face.pen
    .roundRect(0, 3, width, KEY_SIZE_PX, 8)
    .fill(LETTER_COLOR)
    .roundRect(0, 0, width, KEY_SIZE_PX - 1, 8)
    .fill(0xffffff)
    .stroke({ width: 2, color: LETTER_COLOR });
  const text = new TextField({
    size: LETTER_SIZE_PX,
    color: LETTER_COLOR,
    align: 'center',
    valign: 'middle',
  });
  text.setSize(width, KEY_SIZE_PX - 1);
  text.text = letter;
  cap.addChild(face, text);
  return cap;
}
