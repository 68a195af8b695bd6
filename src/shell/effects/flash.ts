import { gameClock } from '#engine';
import type { Figure } from '../Figure.ts';

const HURT = 0xff7a66;
const FLASH_MS = 110;

/** Whoever is hit glows for a moment. */
export function flash(figure: Figure): void {
  figure.tint = HURT;
  gameClock.once(FLASH_MS, figure, fade, [figure]);
}

function fade(figure: Figure): void {
  figure.tint = 0xffffff;
}
