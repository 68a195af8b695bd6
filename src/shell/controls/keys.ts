import { input } from '#engine';

/** Key codes for up, left, down and right. Null if no key steers in this direction. */
export type DirectionKeys = readonly [up: number | null, left: number, down: number | null, right: number];

export const WASD: DirectionKeys = [87, 65, 83, 68];
export const ARROWS: DirectionKeys = [38, 37, 40, 39];
/** For games in which the hero only walks to the left and right. */
export const SIDEWAYS_KEYS: DirectionKeys = [null, 65, null, 68];

const SPECIAL_KEY_CODES: Readonly<Record<string, number>> = { 空格: 32, '←': 37, '↑': 38, '→': 39, '↓': 40 };

/** Returns the code of a key from its label: a letter, a digit, an arrow or 空格 (space). */
export const keyCodeOf = (key: string) => SPECIAL_KEY_CODES[key] ?? key.charCodeAt(0);

const isDown = (code: number | null) => code !== null && input.isDown(code);

export const isAnyDown = (keys: DirectionKeys) => keys.some(isDown);

/** Returns the direction of all pressed keys together, or null if there are none or if they are opposite. */
export function angleOfPressedKeys([up, left, down, right]: DirectionKeys): number | null {
  const dx = Number(isDown(right)) - Number(isDown(left));
  const dy = Number(isDown(down)) - Number(isDown(up));
  return dx || dy ? Math.atan2(dy, dx) : null;
}
