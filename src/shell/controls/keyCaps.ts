import { DisplayObject, hasMouse } from '#engine';
import { Shape, TextField } from '#toolkit';
import type { DirectionKeys } from './keys.ts';

const SIZE = 34;
const LETTERS = 22;
/** How far the middle of a key lies within the rim. */
const INSIDE = 17;
/** Buttons narrower than this bear their name at the lower edge. */
const NAMED_BELOW = 110;
/** The share of a button at which its corner lies. */
const CORNER = 0.12;
const LETTER = 0x2b4a66;
const ARROWS: Readonly<Record<number, string>> = { 37: '←', 38: '↑', 39: '→', 40: '↓' };

/** Puts the keys that steer a stick on its base, each on its side. */
export function showKeys(base: DisplayObject, [up, left, down, right]: DirectionKeys): void {
  const { width, height } = base;
  const put = (code: number, x: number, y: number) =>
    base.addChild(keyCap(ARROWS[code] ?? String.fromCharCode(code)).moveTo(x, y));
  put(up, width / 2, INSIDE);
  put(left, INSIDE, height / 2);
  put(down, width / 2, height - INSIDE);
  put(right, width - INSIDE, height / 2);
}

/**
 * Where there is a mouse, puts the key that does the same on the lower edge of a button. Small ones have their name
 * there: they bear it at the upper left.
 */
export function showKey(button: DisplayObject, letter: string): void {
  if (!hasMouse()) return;
  const { width, height } = button;
  const [x, y] = width < NAMED_BELOW ? [width * CORNER, height * CORNER] : [width / 2, height];
  button.addChild(keyCap(letter).moveTo(x, y));
}

/** A key of the keyboard, held by its middle; as wide as its name needs. */
function keyCap(letter: string): DisplayObject {
  const cap = new DisplayObject();
  const width = SIZE + (letter.length - 1) * LETTERS;
  cap.setSize(width, SIZE);
  cap.setAnchor(0.5, 0.5);
  const face = new Shape();
  face.pen
    .roundRect(0, 3, width, SIZE, 8)
    .fill(LETTER)
    .roundRect(0, 0, width, SIZE - 1, 8)
    .fill(0xffffff)
    .stroke({ width: 2, color: LETTER });
  const text = new TextField({ size: LETTERS, color: LETTER, align: 'center', valign: 'middle' });
  text.setSize(width, SIZE - 1);
  text.text = letter;
  cap.addChild(face, text);
  return cap;
}
