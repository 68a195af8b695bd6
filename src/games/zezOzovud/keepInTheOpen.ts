import type { DisplayObject } from '#engine';
import { clamp, stage } from '#engine';

/** Nearer to the sides of the screen, what is told of an ore would lie beneath the stick or the thumb's button. */
const BESIDE = { left: 430, right: 330 } as const;
/** So many pixels it steps aside for them, up to what is told of the next ore. */
const MOST_ASIDE = 30;
/** On so many more it fades. */
const FADE = 12;

/** Keeps what is told of an ore clear of what lies at the sides of the screen: beside it, or unseen. */
export function keepInTheOpen(sign: DisplayObject, ore: DisplayObject): void {
  const { x } = ore.middleIn(stage);
  const way = clamp(x, BESIDE.left, stage.width - BESIDE.right) - x;
  sign.x = clamp(way, -MOST_ASIDE, MOST_ASIDE);
  sign.alpha = clamp(1 - (Math.abs(way) - MOST_ASIDE) / FADE, 0, 1);
}
