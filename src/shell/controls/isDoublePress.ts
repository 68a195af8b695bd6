import { interfaceClock } from '#engine';

/** The second half of a hasty double press comes this soon after the first. */
export const DOUBLE_PRESS_MS = 450;

const lastPressTimes = new WeakMap<object, number>();

/**
 * Whether a press on a thing is only the second half of a hasty double press: for what cannot be taken back.
 *
 *     if (isDoublePress(weapon)) return;
 */
export function isDoublePress(target: object): boolean {
  const { now } = interfaceClock;
  const isDouble = now - (lastPressTimes.get(target) ?? Number.NEGATIVE_INFINITY) < DOUBLE_PRESS_MS;
  if (!isDouble) lastPressTimes.set(target, now);
  return isDouble;
}
