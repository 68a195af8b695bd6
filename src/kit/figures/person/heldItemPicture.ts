import type { Art } from '../../art/Art.ts';
import { art } from '../../art/Art.ts';
import { boundsOf } from '../../art/boundsOf.ts';
import type { Color } from '../../art/color.ts';
import { moved, scaledAt } from '../../art/shapes.ts';
import type { HeldItem } from './heldItem.ts';
import { heldSvg } from './heldItem.ts';

/** Default angle: long items point to the upper right corner. */
const DIAGONAL_ANGLE = -45;
/** Items that are easier to recognize at another angle, in degrees. */
const pictureAngles: Partial<Record<HeldItem, number>> = {
  book: 0,
  bottle: -75,
  bow: -15,
  flag: -70,
  flower: -75,
  lantern: 0,
  pistol: -20,
  raygun: -20,
  revolver: -20,
  roundshield: 0,
  shield: 0,
  smg: -20,
};
const MARGIN_PX = 3;
/** By default, smaller drawings don't fill the picture, because their outlines would get too thick. */
const MIN_SIZE_TO_FILL_PICTURE = 56;

/** Draws a held item without the person, for buttons, bags and shops: `heldItemPicture('sword', 96)`. */
export function heldItemPicture(kind: HeldItem, size = 96, color?: Color): Art {
  return fittedIntoSquare(heldSvg(kind, color), size, pictureAngles[kind]);
}

/** Fits a drawing of any size into a square picture. Use it for items that only one game has. */
export function fittedIntoSquare(
  svg: string,
  size: number,
  turn = DIAGONAL_ANGLE,
  minSizeToFillPicture = MIN_SIZE_TO_FILL_PICTURE,
): Art {
  const drawing = moved(0, 0, svg, turn);
  const { x, y, width, height } = boundsOf(drawing);
  const scale = (size - MARGIN_PX * 2) / Math.max(width, height, minSizeToFillPicture);
  const centered = (start: number, length: number) => size / 2 - (start + length / 2) * scale;
  return art(size, size, scaledAt(centered(x, width), centered(y, height), scale, drawing));
}
