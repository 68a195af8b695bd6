import type { Art } from '../art/Art.ts';
import { art } from '../art/Art.ts';
import { mix } from '../art/color.ts';
import { at, compose, scaled } from '../art/compose.ts';
import type { Palette } from '../art/Palette.ts';
import { boxIn } from '../art/widgets/boxIn.ts';

/** The icon is a little higher than the plate and covers its left end. */
const ICON_SIZE_PX = 36;
/** Space above and below the plate. */
const PLATE_MARGIN_PX = 1;
const PLATE_HEIGHT_PX = ICON_SIZE_PX - 2 * PLATE_MARGIN_PX;
/** Space between the longest price and the right end of the plate. */
const RIGHT_MARGIN_PX = 10;

/**
 * The background of a price on a card: a plate with the icon of the currency at its left end. Put it in the middle of the
 * card. The price itself goes to the `priceArea`.
 */
export function pricePlate({ card, frame }: Palette, currencyIcon: Art, width: number): Art {
  const area = {
    x: 8,
    y: PLATE_MARGIN_PX,
    width: width - 8,
    height: PLATE_HEIGHT_PX,
    r: PLATE_HEIGHT_PX / 2,
  };
  const darkUpperEdge = boxIn(area, mix(card, frame, 0.4));
  const surface = boxIn(area, mix(card, frame, 0.18), { top: 3 });
  const plate = art(width, ICON_SIZE_PX, darkUpperEdge + surface);
  return compose(plate, at(0, 0, scaled(ICON_SIZE_PX / currencyIcon.width, currencyIcon)));
}

/** Returns the area for the centred number on a `pricePlate` with this position and width. */
export const priceArea = (x: number, y: number, plateWidth: number) => ({
  x: x + ICON_SIZE_PX + 2,
  y,
  width: plateWidth - ICON_SIZE_PX - 2 - RIGHT_MARGIN_PX,
  height: ICON_SIZE_PX,
});
