import type { Art, ComponentSource } from '#kit';
import {
  button,
  card,
  colorPanel,
  cover,
  darkText,
  icon,
  numberBadge,
  picture,
  place,
  selectedRow,
  text,
  whiteTextOn,
} from '#kit';
import { campusPalette } from '../palette.ts';

const badge = numberBadge('NewsBadge', 36);
/** Badge in the upper right corner of a button. Code sets its text. */
const badgeAt = (x: number) => place(badge, { name: 'news', x, y: 12, title: '!', visible: false });

const [WIDTH, HEIGHT] = [118, 122];

/** Button of the home screen that opens the shop, the warehouse and so on. Code sets "icon", "title" and "news". */
export const destinationButton: ComponentSource = button('PlaceButton', WIDTH, HEIGHT, {
  parts: [
    cover(card(campusPalette), 0, 0, WIDTH, HEIGHT - 7),
    picture(null, { name: 'icon', x: 25, y: 6, width: 68, height: 68, fit: 'contain' }),
    text('', { name: 'title', x: 2, y: 72, width: WIDTH - 4, height: 34, ...darkText(campusPalette, 24) }),
    badgeAt(WIDTH - 12),
  ],
});

/** Shows the degree of the selected player. Opens the window in which they can get the next degree. */
export const degreeButton = button('DegreeButton', 316, 66, {
  parts: [
    cover(selectedRow(campusPalette), 0, 0, 316, 61),
    picture(icon('noto:graduation-cap', 58), { x: 8, y: 1 }),
    text('', {
      name: 'title',
      x: 70,
      y: 0,
      width: 236,
      height: 58,
      ...darkText(campusPalette, 24),
      align: 'left',
    }),
    badgeAt(306),
  ],
});

const OFFER_SIZE = 112;

/** Offers a special skin that the player doesn't own yet. "icon" is its portrait. */
export const skinOfferButton = button('OfferButton', OFFER_SIZE, OFFER_SIZE + 14, {
  parts: [
    cover(colorPanel('#ffc93c'), 0, 0, OFFER_SIZE, OFFER_SIZE),
    cover(colorPanel('#fff3c4'), 6, 6, OFFER_SIZE - 12, OFFER_SIZE - 12),
    picture(null, { name: 'icon', x: 6, y: 6, width: OFFER_SIZE - 12, height: OFFER_SIZE - 12 }),
    cover(colorPanel('#e2493b'), 8, OFFER_SIZE - 20, OFFER_SIZE - 16, 34),
    text('限定', {
      x: 8,
      y: OFFER_SIZE - 20,
      width: OFFER_SIZE - 16,
      height: 32,
      ...whiteTextOn('#e2493b', 24),
    }),
    badgeAt(OFFER_SIZE - 6),
  ],
});

export const destinationIcons: Readonly<Record<'shop' | 'store' | 'sell' | 'skin' | 'swap', Art>> = {
  shop: icon('noto:crossed-swords', 72),
  store: icon('noto:package', 72),
  sell: icon('noto:money-bag', 72),
  skin: icon('noto:t-shirt', 72),
  swap: icon('noto:busts-in-silhouette', 72),
};
