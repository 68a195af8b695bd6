import type { Button } from '#toolkit';
import { trackSingleButton } from './trackHeldButton.ts';

const REPEAT_DELAY_STEPS = 24;

/**
 * Calls `action` when a button is pressed and, after a short delay, every `intervalSteps` steps while it is held. For
 * buttons that change a number.
 */
export function repeatWhileHeld(button: Button, action: (isPress: boolean) => void, intervalSteps = 1): void {
  let heldSteps = 0;
  trackSingleButton(button, {
    onPress() {
      heldSteps = 0;
      action(true);
    },
    onHold() {
      heldSteps++;
      const stepsAfterDelay = heldSteps - REPEAT_DELAY_STEPS;
      if (stepsAfterDelay > 0 && stepsAfterDelay % intervalSteps === 0) action(false);
    },
  });
  // Tracked buttons are silent, but this one keeps its click sound.
  button.silent = false;
}
