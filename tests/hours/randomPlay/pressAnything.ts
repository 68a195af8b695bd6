import type { DisplayObject } from '#engine';
import { driver, input, stage } from '#engine';
import { buttonsInReach, chance, pickRandom } from './buttons.ts';

const MOST_FINGERS = 3;
/** Of both players, of all skills, and of the digits. */
export const KEYS = [65, 68, 83, 87, 37, 38, 39, 40, 32, 69, 73, 74, 75, 76, 79, 85, 49, 50, 51];
const LONGEST_HOLD_MS = 800;
const SHORTEST_HOLD_MS = 30;
const TWICE_MS = 90;
/** Whoever is home all the time sees nothing of a game. */
const [HOMEWARD, GOES_HOME] = [/home|^(back|exit|out|return)/i, 0.05] as const;
const DRAG_PX = 120;

interface Press {
  readonly finger: number;
  readonly x: number;
  readonly y: number;
}

export const randomBelow = (most: number) => Math.floor(Math.random() * most);

/** Presses one to three things at once, with some keys; at times in the haste of a double tap. Tells what it was. */
export function pressAnything(): string {
  const buttons = buttonsInReach().filter(({ name }) => !HOMEWARD.test(name) || chance(GOES_HOME));
  const chosen = Array.from({ length: 1 + randomBelow(MOST_FINGERS) }, () => pickRandom(buttons));
  const told = `${driver.windows().at(-1)}/${chosen.map((button) => button?.name)}`;
  const presses = chosen.map((button, i) => pressOn(button, i + 1));
  const keys = KEYS.filter(() => chance(0.08));
  const ms = SHORTEST_HOLD_MS + randomBelow(LONGEST_HOLD_MS);
  const times = chance(0.3) ? 2 : 1;
  for (let time = 0; time < times; time++) {
    for (const { finger, x, y } of presses) input.down(finger, x, y);
    for (const key of keys) input.keyDown(key);
    driver.advance(times === 2 ? TWICE_MS : ms);
    for (const press of presses) liftElsewhere(press);
    for (const key of keys) input.keyUp(key);
    driver.advance(TWICE_MS);
  }
  return times === 2 ? `${told} twice` : told;
}

/** Most fingers go for a button, others anywhere. */
function pressOn(button: DisplayObject | undefined, finger: number): Press {
  const anywhere = { x: randomBelow(stage.width), y: randomBelow(stage.height) };
  const { x, y } = button && chance(0.85) ? button.middleIn(stage) : anywhere;
  return { finger, x, y };
}

function liftElsewhere({ finger, x, y }: Press): void {
  const [toX, toY] = chance(0.2)
    ? [x + randomBelow(2 * DRAG_PX) - DRAG_PX, y + randomBelow(2 * DRAG_PX) - DRAG_PX]
    : [x, y];
  input.move(finger, toX, toY);
  input.up(finger, toX, toY);
}
