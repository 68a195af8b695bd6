import type { DisplayObject } from '#engine';
import { stage, within } from '#engine';

/** Nearer to the sides of the screen, words would stand beneath the counters and the buttons. */
export const BESIDE = { left: 250, right: 180 } as const;
/** On so many pixels it comes into sight. */
const FADE = 60;

/** Whether something of the scene is clear of what lies at the sides of the screen: 0 beneath that, then more and more, up to 1. */
export function inTheOpen(thing: DisplayObject): number {
  const { x } = thing.middleIn(stage);
  const inside = Math.min(x - BESIDE.left, stage.width - BESIDE.right - x);
  return within(inside / FADE, 0, 1);
}
