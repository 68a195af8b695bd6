import type { PartSource } from '#kit';
import { picture } from '#kit';
import { BEAST_CANVAS, beasts } from './beasts.ts';

const SIZE = 0.8;
/** Beneath the feet of all who stand in a pause's scene. */
const GROUND = 152;

/** A beast in a pause's scene. It looks to the left; its feet are in the middle of its lower edge. */
export const waits = (rank: number, x: number): PartSource =>
  picture(beasts[`gw_${rank}`]!, {
    x: x + (BEAST_CANVAS.width / 2) * SIZE,
    y: GROUND - BEAST_CANVAS.height * SIZE,
    scaleX: -SIZE,
    scaleY: SIZE,
  });
