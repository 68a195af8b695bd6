import type { Button } from '#toolkit';
import { trackHeldButton } from './trackHeldButton.ts';

const REPEAT_DELAY_STEPS = 24;

/**
 * Calls `action` when a button is pressed and, after a short delay, every `intervalSteps` steps while it is held. For
 * buttons that change a number.
 */
export function repeatWhileHeld(button: Button, action: (isPress: boolean) => void, intervalSteps = 1): void {
  let heldSteps = 0;
  // Called when the button is pressed or released, and in every step while it is held.
  trackHeldButton([[button]], (heldButton, previouslyHeld) => {
    if (!heldButton) return;
    const isPress = heldButton !== previouslyHeld;
    heldSteps = isPress ? 0 : heldSteps + 1;
    const repeatSteps = heldSteps - REPEAT_DELAY_STEPS;
    const isRepeat = repeatSteps > 0 && repeatSteps % intervalSteps === 0;
    if (isPress || isRepeat) action(isPress);
  });
  // `trackHeldButton` has turned the click sound off.
  button.silent = false;
}
