import { clamp } from '#engine';
import type { Button, Slider } from '#toolkit';
import { repeatWhileHeld } from './repeatWhileHeld.ts';

/**
 * Lets a bar and a button at either end of it say how many: at least one, at most the bar's `max`. `show` runs whenever
 * the player has changed it.
 */
export function setUpAmountSlider(
  slider: Slider,
  lessButton: Button,
  moreButton: Button,
  onChange: () => void,
): void {
  const setAmount = (amount: number) => {
    slider.value = clamp(amount, 1, slider.max);
    onChange();
  };
  slider.listen('change', slider, setAmount);
  repeatWhileHeld(lessButton, () => setAmount(slider.value - 1));
  repeatWhileHeld(moreButton, () => setAmount(slider.value + 1));
}
