import type { DisplayObject } from '#engine';
import { stage, within } from '#engine';

/** Nearer to the sides of the screen, what is told of an ore would lie beneath the stick or the thumb's button. */
const BESIDE = { left: 430, right: 327 } as const;
/** On so many pixels it comes into sight. */
const FADE = 12;

/** Whether something of the scene is clear of what lies at the sides of the screen: 0 beneath that, then more and more, up to 1. */
export function inTheOpen(thing: DisplayObject): number {
  const { x } = thing.middleIn(stage);
  const inside = Math.min(x - BESIDE.left, stage.width - BESIDE.right - x);
  return within(inside / FADE, 0, 1);
}
