/** Sent in place of an angle when a stick is let go. */
export const RELEASED = Number.MAX_VALUE;

const KEY_ANGLES: Readonly<Record<number, number>> = {
  87: -Math.PI / 2, // W
  83: Math.PI / 2, // S
  65: Math.PI, // A
  68: 0, // D
};

/** The direction of a key, or undefined when it steers nothing. */
export function angleOfKey(code: number): number | undefined {
  return KEY_ANGLES[code];
}
