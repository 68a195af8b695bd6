import { input, runFor } from '#engine';

/** Presses keys, and lets go of them after so long. */
export function holdKeys(ms: number, ...keys: readonly number[]): void {
  for (const key of keys) input.keyDown(key);
  runFor(ms);
  for (const key of keys) input.keyUp(key);
}

const held = new Set<number>();

/** Holds these keys from now on, and lets go of all that it has held before. */
export function setHeldKeys(...keys: readonly number[]): void {
  for (const key of held) if (!keys.includes(key)) input.keyUp(key);
  held.clear();
  for (const key of keys) {
    input.keyDown(key);
    held.add(key);
  }
}
