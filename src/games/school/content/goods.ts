/*
 * Makes the pictures of the goods and the two components that show goods in lists: the slot for
 * the bag and the item for the shop. Guns and clothes are drawn from the same tables as the
 * player's figure, so a new entry there gets its picture here without further work. The other
 * goods use ready icons, except the first-aid kit, which is drawn by hand.
 */
import type { Art, HeldItem } from '#kit';
import {
  art,
  bagSlot,
  box,
  button,
  card,
  colorPanel,
  cover,
  darkText,
  figureArt,
  fittedIntoSquare,
  heldSvg,
  icon,
  line,
  outlined,
  path,
  picture,
  priceArea,
  pricePlate,
  SHORTAGE_COLOR,
  selectionFrame,
  text,
  withRenamedParts,
} from '#kit';
import { guns, heroBody, outfits } from './figures.ts';
import { palette } from './palette.ts';

/**
 * Side of the square pictures. The numbers in `firstAidKit` are fitted to 96 (8 + 80 + 8) and
 * don't follow a change.
 */
const ICON_SIZE = 96;

/**
 * Draws the player in these clothes. All outfits include a lantern, so `other` is hidden along
 * with the gun and the shadow; otherwise the lantern would be in the icons of the clothes.
 */
const outfitIcon = (look: (typeof outfits)[keyof typeof outfits]): Art =>
  fittedIntoSquare(figureArt(heroBody, look, { hiddenSlots: ['shadow', 'held', 'other'] }).svg, ICON_SIZE, 0);

/**
 * The pieces are painted in this order: handle, case, light strip, cross. The cross spans 29 to 67
 * across and 38 to 76 down, so it is centred on 48, half of the icon's width, and stays inside the
 * case, which ends at 84.
 */
const firstAidKit = art(
  ICON_SIZE,
  ICON_SIZE,
  line('M34 24 v-8 h28 v8', '#7a2420', 8) +
    box(8, 26, 80, 58, 10, '#f4f6f2', outlined) +
    box(11, 29, 74, 12, 6, '#ffffff') +
    path('M41 38 h14 v12 h12 v14 h-12 v12 h-14 v-12 h-12 v-14 h12z', '#e0443c'),
);

/** The pictures of all goods. The keys are the names in the column `Res` of the goods table. */
export const goodsPictures: Readonly<Record<string, Art>> = {
  ...Object.fromEntries(
    Object.entries(guns).map(([name, { held: gun, heldItemColor }]) => [
      name,
      fittedIntoSquare(heldSvg(gun as HeldItem, heldItemColor), ICON_SIZE, -20),
    ]),
  ),
  ...Object.fromEntries(Object.entries(outfits).map(([name, look]) => [name, outfitIcon(look)])),
  candy: icon('noto:candy', ICON_SIZE),
  milk: icon('noto:glass-of-milk', ICON_SIZE),
  cocoa: icon('noto:hot-beverage', ICON_SIZE),
  kit: firstAidKit,
  ribbon: icon('noto:ribbon', ICON_SIZE),
  yoyo: icon('noto:yo-yo', ICON_SIZE),
  badge: icon('noto:name-badge', ICON_SIZE),
  bell: icon('noto:bell', ICON_SIZE),
  doll: icon('noto:nesting-dolls', ICON_SIZE),
  watch: icon('noto:watch', ICON_SIZE),
  cup: icon('noto:trophy', ICON_SIZE),
  pen: icon('noto:fountain-pen', ICON_SIZE),
  diary: icon('noto:page-with-curl', ICON_SIZE),
};

/**
 * The keys after the spread replace those of `bagSlot`, so `id` and `button` must stay below it.
 * The lists of the bag window are sized for slots of 88; a larger slot would leave room for fewer
 * columns.
 */
export const SchoolGoodsItem = {
  ...withRenamedParts(bagSlot('SchoolGoodsItem', palette, 88), { worth: 'Quality' }),
  id: 't2svo6',
  // A tap opens the item, but doesn't select the slot.
  button: {},
};

/** Narrow enough that a part of the sixth item is visible in the shop, which shows that the list can be scrolled. */
const [ITEM_WIDTH, ITEM_HEIGHT] = [160, 276] as const;
/**
 * Shared by the plate and the text on it, so that they move together. The plate is 160 - 20 = 140
 * wide with 10 on both sides, and starts 11 below the line `about`, which ends at 166 + 36 = 202.
 */
const PRICE = { x: 10, y: 213, width: ITEM_WIDTH - 20 } as const;

/** An item in the shop. The equipped item has a frame. */
export const ShopItem = button('ShopItem', ITEM_WIDTH, ITEM_HEIGHT, {
  controllers: { button: ['up'], state: ['sale', 'owned'], purse: ['enough', 'short'] },
  parts: [
    cover(card(palette), 0, 0, ITEM_WIDTH, ITEM_HEIGHT),
    cover(colorPanel('#bfe0d2', palette.roundness), 12, 12, ITEM_WIDTH - 24, 112),
    picture(null, { name: 'icon', x: 31, y: 20, width: 98, height: 98, fit: 'contain' }),
    text('', { name: 'title', x: 8, y: 128, width: ITEM_WIDTH - 16, height: 38, ...darkText(palette, 24) }),
    text('', {
      name: 'about',
      x: 8,
      y: 166,
      width: ITEM_WIDTH - 16,
      height: 36,
      ...darkText(palette, 22),
      alpha: 0.75,
    }),
    picture(pricePlate(palette, icon('noto:coin', 36), PRICE.width), { x: PRICE.x, y: PRICE.y }),
    text('', {
      name: 'price',
      ...priceArea(PRICE.x, PRICE.y, PRICE.width),
      ...darkText(palette, 26),
      color: '#b0691a',
      pages: { purse: { short: { color: SHORTAGE_COLOR } } },
    }),
    cover(selectionFrame(palette), 0, 0, ITEM_WIDTH, ITEM_HEIGHT - 5, { visibleOn: { state: ['owned'] } }),
  ],
});
