import { interfaceClock } from '#engine';

/** Maximum time between the two presses of an accidental double press. */
export const DOUBLE_PRESS_MS = 450;

const lastPressTimes = new WeakMap<object, number>();

/**
 * Whether this press is the second half of an accidental double press on the same target. Use it for actions that can't
 * be undone:
 *
 *     if (isDoublePress(weapon)) return;
 */
export function isDoublePress(target: object): boolean {
  const { now } = interfaceClock;
  const lastPressTime = lastPressTimes.get(target);
  const isDouble = lastPressTime !== undefined && now - lastPressTime < DOUBLE_PRESS_MS;
  // Ignored presses don't count. Otherwise all presses of a player who taps fast would be ignored.
  if (!isDouble) lastPressTimes.set(target, now);
  return isDouble;
}
