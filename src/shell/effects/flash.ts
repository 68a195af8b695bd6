import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';

const HURT_COLOR = 0xff7a66;
const FLASH_MS = 110;

/** Tints an object for a moment, for example after a hit. */
export function flash(body: DisplayObject, color = HURT_COLOR): void {
  body.tint = color;
  gameClock.once(FLASH_MS, body, removeTint, [body]);
}

function removeTint(body: DisplayObject): void {
  body.tint = 0xffffff;
}
