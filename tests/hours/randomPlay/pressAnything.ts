import type { DisplayObject } from '#engine';
import { driver, input, stage } from '#engine';
import { buttonsInReach, chance, pickRandom } from './buttons.ts';

const MAX_FINGERS = 3;
/** Keys of both players, of all skills, and some digits. */
export const GAME_KEYS = [65, 68, 83, 87, 37, 38, 39, 40, 32, 69, 73, 74, 75, 76, 79, 85, 49, 50, 51];
const MAX_HOLD_MS = 800;
const MIN_HOLD_MS = 30;
const DOUBLE_TAP_INTERVAL_MS = 90;
/** Buttons that leave the game are pressed rarely, or the player would hardly ever be in it. */
const [HOME_BUTTONS, HOME_CHANCE] = [/home|^(back|exit|out|return)/i, 0.05] as const;
const MAX_DRAG_PX = 120;

interface Press {
  readonly finger: number;
  readonly x: number;
  readonly y: number;
}

/** Returns a random integer from 0 to `limit` - 1. */
export const randomBelow = (limit: number) => Math.floor(Math.random() * limit);

/** Presses one to three random buttons and some keys at the same time, sometimes twice. Returns a description. */
export function pressAnything(): string {
  const buttons = buttonsInReach().filter(({ name }) => !HOME_BUTTONS.test(name) || chance(HOME_CHANCE));
  const chosenButtons = Array.from({ length: 1 + randomBelow(MAX_FINGERS) }, () => pickRandom(buttons));
  const description = `${driver.windows().at(-1)}/${chosenButtons.map((button) => button?.name)}`;
  const presses = chosenButtons.map((button, i) => choosePress(button, i + 1));
  const keys = GAME_KEYS.filter(() => chance(0.08));
  const holdMs = MIN_HOLD_MS + randomBelow(MAX_HOLD_MS);
  const tapCount = chance(0.3) ? 2 : 1;
  for (let tap = 0; tap < tapCount; tap++) {
    for (const { finger, x, y } of presses) input.down(finger, x, y);
    for (const key of keys) input.keyDown(key);
    driver.advance(tapCount === 2 ? DOUBLE_TAP_INTERVAL_MS : holdMs);
    for (const press of presses) release(press);
    for (const key of keys) input.keyUp(key);
    driver.advance(DOUBLE_TAP_INTERVAL_MS);
  }
  return tapCount === 2 ? `${description} twice` : description;
}

/** Chooses the position of a press: usually the button, otherwise any point of the stage. */
function choosePress(button: DisplayObject | undefined, finger: number): Press {
  const anyPoint = { x: randomBelow(stage.width), y: randomBelow(stage.height) };
  const { x, y } = button && chance(0.85) ? button.middleIn(stage) : anyPoint;
  return { finger, x, y };
}

/** Lifts a finger, sometimes after dragging it to another position. */
function release({ finger, x, y }: Press): void {
  const [endX, endY] = chance(0.2)
    ? [x + randomBelow(2 * MAX_DRAG_PX) - MAX_DRAG_PX, y + randomBelow(2 * MAX_DRAG_PX) - MAX_DRAG_PX]
    : [x, y];
  input.move(finger, endX, endY);
  input.up(finger, endX, endY);
}
