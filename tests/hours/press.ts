import { driver, input } from '#engine';
import { click } from '#tests/harness/fingers';

const held = new Set<number>();

/** Holds these keys from now on, and lets go of all others. */
export function hold(...keys: readonly number[]): void {
  for (const key of held) if (!keys.includes(key)) input.keyUp(key);
  held.clear();
  for (const key of keys) {
    input.keyDown(key);
    held.add(key);
  }
}

/** Presses the first of these buttons that the window in front has in reach. False if it has none of them. */
export function pressFirst(...names: readonly string[]): boolean {
  const window = driver.windows().at(-1);
  const path = names.map((name) => `${window}/${name}`).find((path) => driver.find(path)?.touchable);
  if (path) click(path);
  return path !== undefined;
}
