import { clamp } from '#engine';
import type { Button, Slider } from '#toolkit';
import { repeatWhileHeld } from './repeatWhileHeld.ts';

/**
 * Lets a bar and a button at either end of it say how many: at least one, at most the bar's `max`. `show` runs whenever
 * the player has changed it.
 */
export function setUpAmountSlider(bar: Slider, less: Button, more: Button, show: () => void): void {
  const choose = (count: number) => {
    bar.value = clamp(count, 1, bar.max);
    show();
  };
  bar.listen('change', bar, choose);
  repeatWhileHeld(less, () => choose(bar.value - 1));
  repeatWhileHeld(more, () => choose(bar.value + 1));
}
