import type { Button } from '#toolkit';
import { trackSingleButton } from './trackHeldButton.ts';

const REPEAT_DELAY_STEPS = 24;

/**
 * Calls `action` when a button is pressed and, after a short delay, every `intervalSteps` steps while it is held. For
 * buttons that change a number.
 */
export function repeatWhileHeld(button: Button, action: (isPress: boolean) => void, intervalSteps = 1): void {
  let stepsUntilRepeat = 0;
  trackSingleButton(button, undefined, {
    onPress() {
      stepsUntilRepeat = REPEAT_DELAY_STEPS + intervalSteps;
      action(true);
    },
    onHold() {
      stepsUntilRepeat--;
      if (stepsUntilRepeat > 0) return;
      stepsUntilRepeat = intervalSteps;
      action(false);
    },
  });
  // `trackSingleButton` has turned the click sound off.
  button.silent = false;
}
