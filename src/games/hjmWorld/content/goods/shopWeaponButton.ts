/*
 * Builds the button by stacking its parts from the card up to the selection frame. The icon, title
 * and price start empty and have names of their own. The `purse` controller changes only the
 * colour of the price, and `button` shows the frame on its "selected" page.
 */
import {
  button,
  card,
  colorPanel,
  cover,
  darkText,
  icon,
  ownedMark,
  picture,
  priceArea,
  pricePlate,
  SHORTAGE_COLOR,
  selectionFrame,
  text,
} from '#kit';
import { wild } from '../palette.ts';

const [WIDTH, HEIGHT] = [160, 156] as const;
/**
 * The plate and the number both use this area, so they move together. The width is 160 - 40 = 120,
 * which leaves 20 on both sides.
 */
const PRICE = { x: 20, y: 106, width: WIDTH - 40 } as const;

/**
 * A weapon in the shop, with its name and its price in diamonds. Weapons that the player already has stay available.
 */
export const shopWeaponButton = button('WareBtn', WIDTH, HEIGHT, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'], purse: ['enough', 'short'], owned: ['no', 'yes'] },
  parts: [
    cover(card(wild), 0, 0, WIDTH, HEIGHT),
    cover(colorPanel('#f3d99a', wild.roundness), 8, 8, WIDTH - 16, 68),
    picture(null, { name: 'icon', x: WIDTH / 2 - 31, y: 11, width: 62, height: 62, fit: 'contain' }),
    text('', { name: 'title', x: 6, y: 74, width: WIDTH - 12, height: 32, ...darkText(wild, 24) }),
    picture(pricePlate(wild, icon('noto:gem-stone', 36), PRICE.width), { x: PRICE.x, y: PRICE.y }),
    text('', {
      name: 'price',
      ...priceArea(PRICE.x, PRICE.y, PRICE.width),
      ...darkText(wild, 25),
      pages: { purse: { short: { color: SHORTAGE_COLOR } } },
    }),
    ...ownedMark(),
    cover(selectionFrame(wild), 0, 0, WIDTH, HEIGHT - 5, { visibleOn: { button: ['selected'] } }),
  ],
});
