import { art, button, cover, disc, outlined, picture, selectionFrame, shape, text, whiteTextOn } from '#kit';
import { arenaPalette } from '../palette.ts';
import { CARD_SIZE, cardPictures } from './cards.ts';

const countBackground = art(36, 36, disc(18, 18, 15, '#d2503f', outlined.replace('4.5', '3')));

/**
 * A card in the card list and in the shop, with the number of copies that the player has. The equipped card has a
 * frame.
 */
export const cardItem = button('CardItem', CARD_SIZE.width, CARD_SIZE.height, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'], has: ['none', 'owned'] },
  parts: [
    picture(cardPictures.card01!, {
      name: 'icon',
      index: 0,
      ...CARD_SIZE,
      pages: { has: { none: { alpha: 0.4 } } },
    }),
    cover(selectionFrame(arenaPalette), 0, 0, CARD_SIZE.width, CARD_SIZE.height, {
      index: 1,
      visibleOn: { button: ['selected'] },
    }),
    picture(countBackground, { index: 2, x: CARD_SIZE.width - 36, y: 0, visibleOn: { has: ['owned'] } }),
    shape('none', { index: 3 }),
    text('1', {
      name: 'cardNumTF',
      index: 5,
      x: CARD_SIZE.width - 36,
      y: 0,
      width: 36,
      height: 35,
      ...whiteTextOn('#d2503f', 22),
      visibleOn: { has: ['owned'] },
    }),
  ],
});
