import type { DisplayObject } from '#engine';
import type { Transition } from '#toolkit';

/** Shows a part for as long as its transition takes: a number that rises, a flash, a puff. */
export function showOnce(
  view: DisplayObject,
  part: DisplayObject,
  x: number,
  y: number,
  transition: Transition,
): void {
  view.addChild(part.moveTo(x, y));
  transition.play({ done: () => part.dispose() });
}
