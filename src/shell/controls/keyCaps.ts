import { DisplayObject, hasMouse } from '#engine';
import { Shape, TextField } from '#toolkit';
import type { DirectionKeys } from './keys.ts';

const KEY_SIZE_PX = 34;
const LETTER_SIZE_PX = 22;
/** Distance from the edge of the joystick's base to the centre of a key. */
const KEY_TO_BASE_EDGE_PX = 17;
/** The key of narrower buttons is shown in the upper left corner. */
const SMALL_BUTTON_WIDTH_PX = 110;
/** On small buttons: distance of the key from the left and the upper edge, as a share of the button's width and height. */
const KEY_OFFSET_SHARE_OF_BUTTON = 0.12;
const LETTER_COLOR = 0x2b4a66;
const ARROW_SYMBOLS: Readonly<Record<number, string>> = { 37: '←', 38: '↑', 39: '→', 40: '↓' };

/** Shows the keys that steer a joystick on its base. */
export function showDirectionKeys(base: DisplayObject, [up, left, down, right]: DirectionKeys): void {
  const { width, height } = base;
  const addKey = (code: number | null, x: number, y: number) => {
    if (code === null) return;
    base.addChild(createKeyCap(ARROW_SYMBOLS[code] ?? String.fromCharCode(code)).moveTo(x, y));
  };
  addKey(up, width / 2, KEY_TO_BASE_EDGE_PX);
  addKey(left, KEY_TO_BASE_EDGE_PX, height / 2);
  addKey(down, width / 2, height - KEY_TO_BASE_EDGE_PX);
  addKey(right, width - KEY_TO_BASE_EDGE_PX, height / 2);
}

/** Shows on a button which key presses it, if the device has a mouse. */
export function showKey(button: DisplayObject, letter: string): void {
  if (!hasMouse()) return;
  const { width, height } = button;
  const keyCap = createKeyCap(letter);
  // Small buttons have their caption at the lower edge, where the key would cover it.
  const isSmall = width < SMALL_BUTTON_WIDTH_PX;
  if (isSmall) keyCap.moveTo(width * KEY_OFFSET_SHARE_OF_BUTTON, height * KEY_OFFSET_SHARE_OF_BUTTON);
  else keyCap.moveTo(width / 2, height);
  button.addChild(keyCap);
}

/** Draws a key with its anchor in the centre, wide enough for its text. */
function createKeyCap(letter: string): DisplayObject {
  const cap = new DisplayObject();
  const width = KEY_SIZE_PX + (letter.length - 1) * LETTER_SIZE_PX;
  cap.setSize(width, KEY_SIZE_PX);
  cap.setAnchor(0.5, 0.5);
  const text = new TextField({
    size: LETTER_SIZE_PX,
    color: LETTER_COLOR,
    align: 'center',
    valign: 'middle',
  });
  text.setSize(width, KEY_SIZE_PX - 1);
  text.text = letter;
  cap.addChild(createKeyBackground(width), text);
  return cap;
}

/** Draws a white key with a dark edge, which is thicker at the bottom. */
function createKeyBackground(width: number): Shape {
  const background = new Shape();
  background.pen
    .roundRect(0, 3, width, KEY_SIZE_PX, 8)
    .fill(LETTER_COLOR)
    .roundRect(0, 0, width, KEY_SIZE_PX - 1, 8)
    .fill(0xffffff)
    .stroke({ width: 2, color: LETTER_COLOR });
  return background;
}
