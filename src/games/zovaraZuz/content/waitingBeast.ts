import type { PartSource } from '#kit';
import { picture } from '#kit';
import { BEAST_CANVAS, beastPictures } from './beasts.ts';

const BEAST_SCALE = 0.8;
/** Beneath the feet of all who stand in a pause's scene. */
const FEET_Y = 152;

/** A beast in a pause's scene. It looks to the left; its feet are in the middle of its lower edge. */
export const waitingBeast = (rank: number, x: number): PartSource =>
  picture(beastPictures[`gw_${rank}`]!, {
    x: x + (BEAST_CANVAS.width / 2) * BEAST_SCALE,
    y: FEET_Y - BEAST_CANVAS.height * BEAST_SCALE,
    scaleX: -BEAST_SCALE,
    scaleY: BEAST_SCALE,
  });
