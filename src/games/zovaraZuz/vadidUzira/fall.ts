import type { DisplayObject } from '#engine';
import type { Box } from '../shared/boxes.ts';

/** Pixels per step, more in every step. */
const GRAVITY = 0.5;

/** What holds up whoever falls: the scene's height and its floors. */
export interface Ground {
  readonly area: Box;
  readonly floors: readonly Box[];
}

export interface Speed {
  x: number;
  y: number;
}

/** One step up or down. Tells whether the walker stands on a floor; then it has stopped falling. */
export function fall(walker: DisplayObject, speed: Speed, ground: Ground): boolean {
  speed.y += GRAVITY;
  const way = checkY(walker, speed.y, ground);
  if (way === 'free') walker.y += speed.y;
  else speed.y = GRAVITY;
  return way === 'floor';
}

/** One step to the side, if it stays inside the scene. */
export function sidestep(walker: DisplayObject, dx: number, { area }: Ground): void {
  const x = walker.x + dx;
  if (x >= 0 && x <= area.width - walker.width) walker.x = x;
}

function checkY({ y, height }: Box, dy: number, { area, floors }: Ground): 'free' | 'edge' | 'floor' {
  const top = y + dy;
  if (top < 0 || top > area.height - height) return 'edge';
  return floors.some((floor) => floor.y < top + height && floor.y + floor.height > top) ? 'floor' : 'free';
}
