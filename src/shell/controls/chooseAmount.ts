import type { DisplayObject } from '#engine';
import { within } from '#engine';
import type { Slider } from '#toolkit';

/**
 * Lets a bar and a button at either end of it say how many: at least one, at most the bar's `max`. `show` runs whenever
 * the player has changed it.
 */
export function chooseAmount(bar: Slider, less: DisplayObject, more: DisplayObject, show: () => void): void {
  const choose = (count: number) => {
    bar.value = within(count, 1, bar.max);
    show();
  };
  bar.listen('change', bar, choose);
  less.onClick = () => choose(bar.value - 1);
  more.onClick = () => choose(bar.value + 1);
}
