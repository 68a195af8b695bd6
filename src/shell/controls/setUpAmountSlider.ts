import { clamp } from '#engine';
import type { Button, Slider } from '#toolkit';
import { repeatWhileHeld } from './repeatWhileHeld.ts';

/**
 * Lets the player choose an amount from 1 to `slider.max`, with a slider and a button at each end of it. `onChange` is
 * called when the player has changed the amount.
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
  // The slider itself can be dragged to 0.
  slider.listen('change', slider, setAmount);
  repeatWhileHeld(lessButton, () => setAmount(slider.value - 1));
  repeatWhileHeld(moreButton, () => setAmount(slider.value + 1));
}
