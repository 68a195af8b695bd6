/*
 * Makes the small parts that the windows share: a label with an icon and a number beside it, and a
 * pointing hand.
 */
import { darkText, label, picture, place, pointingHand, text } from '#kit';
import { goodsPictures } from '../goods.ts';
import { dusk as p } from '../palette.ts';

/** A picture of an item and a number, for prices and rewards. */
export const amountLabel = (name: string, width = 96, size = 40) =>
  label(name, width, size, {
    parts: [
      picture(goodsPictures.coin!, { name: 'icon', width: size, height: size, fit: 'contain' }),
      text('', {
        name: 'title',
        x: size + 2,
        width: width - size - 2,
        height: size,
        ...darkText(p, 26),
        align: 'left',
      }),
    ],
  });

/**
 * Starts hidden, so a window that includes it shows no hand until `visible` is set.
 */
export const hintHand = place(pointingHand('Hand'), {
  name: 'hand',
  visible: false,
  pin: ['start', 'start'],
});
