import type { DisplayObject } from '#engine';
import type { Transition } from '#toolkit';

/** Shows a part for as long as its transition takes: a number that rises, a flash, a puff. `then` is called after it. */
export function showOnce(
  view: DisplayObject,
  part: DisplayObject,
  x: number,
  y: number,
  transition: Transition,
  onEnd?: () => void,
): void {
  view.addChild(part.moveTo(x, y));
  const done = () => {
    part.dispose();
    onEnd?.();
  };
  transition.play({ done });
}
