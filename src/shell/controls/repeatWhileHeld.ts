import type { Button } from '#toolkit';
import { trackHeldButton } from './trackHeldButton.ts';

/** Steps until a button that stays held goes on by itself. */
const REPEAT_DELAY_STEPS = 24;

/**
 * Acts at a press, and after a moment again while it is held, in every step or each time so many have passed: for buttons
 * that count.
 */
export function repeatWhileHeld(button: Button, action: (isPress: boolean) => void, intervalSteps = 1): void {
  let heldSteps = 0;
  trackHeldButton([[button]], (held, heldBefore) => {
    if (!held) return;
    heldSteps = held === heldBefore ? heldSteps + 1 : 0;
    const repeatSteps = heldSteps - REPEAT_DELAY_STEPS;
    if (heldSteps === 0 || (repeatSteps > 0 && repeatSteps % intervalSteps === 0)) action(heldSteps === 0);
  });
  // It clicks like any other.
  button.silent = false;
}
