import type { Button } from '#toolkit';
import { trackHeldButton } from './trackHeldButton.ts';

/** Steps until a button that stays held goes on by itself. */
const REST_STEPS = 24;

/**
 * Acts at a press, and after a moment again while it is held, in every step or each time so many have passed: for buttons
 * that count.
 */
export function repeatWhileHeld(button: Button, act: (isPress: boolean) => void, everySteps = 1): void {
  let steps = 0;
  trackHeldButton([[button]], (held, before) => {
    if (!held) return;
    steps = held === before ? steps + 1 : 0;
    const repeating = steps - REST_STEPS;
    if (steps === 0 || (repeating > 0 && repeating % everySteps === 0)) act(steps === 0);
  });
  // It clicks like any other.
  button.silent = false;
}
