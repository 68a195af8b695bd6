import type { PartSource } from '#kit';
import { picture } from '#kit';
import { BEAST_CANVAS, beastPictures } from './beasts.ts';

const BEAST_SCALE = 0.8;
/** Height at which all characters of a pause scene stand. */
const FEET_Y = 152;

/** A beast that waits in a pause scene. It faces left. */
export const waitingBeast = (rank: number, x: number): PartSource =>
  picture(beastPictures[`gw_${rank}`]!, {
    x: x + (BEAST_CANVAS.width / 2) * BEAST_SCALE,
    y: FEET_Y - BEAST_CANVAS.height * BEAST_SCALE,
    scaleX: -BEAST_SCALE,
    scaleY: BEAST_SCALE,
  });
