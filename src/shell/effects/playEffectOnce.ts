import type { DisplayObject } from '#engine';
import type { Transition } from '#toolkit';

/**
 * Shows a part while its transition plays, then disposes it and calls `onEnd`. For rising numbers, flashes and puffs.
 */
export function playEffectOnce(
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
