import type { Button } from '#toolkit';
import { trackHeldButton } from './trackHeldButton.ts';

const REPEAT_DELAY_STEPS = 24;

/**
 * Calls `action` when a button is pressed and, after a short delay, every `intervalSteps` steps while it is held. For
 * buttons that change a number.
 */
export function repeatWhileHeld(button: Button, action: (isPress: boolean) => void, intervalSteps = 1): void {
  let heldSteps = 0;
  trackHeldButton([[button]], (held, heldBefore) => {
    if (!held) return;
    heldSteps = held === heldBefore ? heldSteps + 1 : 0;
    const repeatSteps = heldSteps - REPEAT_DELAY_STEPS;
    if (heldSteps === 0 || (repeatSteps > 0 && repeatSteps % intervalSteps === 0)) action(heldSteps === 0);
  });
  // `trackHeldButton` has turned the click sound off.
  button.silent = false;
}
