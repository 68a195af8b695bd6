import { input, runFor } from '#engine';

/** Holds keys for a time and then releases them. */
export function holdKeys(ms: number, ...keys: readonly number[]): void {
  for (const key of keys) input.keyDown(key);
  runFor(ms);
  for (const key of keys) input.keyUp(key);
}

const heldKeys = new Set<number>();

/** Holds these keys until the next call, and releases all others that it has held so far. */
export function setHeldKeys(...keys: readonly number[]): void {
  for (const key of heldKeys) if (!keys.includes(key)) input.keyUp(key);
  heldKeys.clear();
  for (const key of keys) {
    input.keyDown(key);
    heldKeys.add(key);
  }
}
