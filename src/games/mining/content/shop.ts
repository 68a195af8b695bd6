import type { TransitionSource } from '#kit';
import {
  button,
  card,
  closeButton,
  colorPanel,
  component,
  cover,
  darkText,
  emptySlots,
  icon,
  innerPanel,
  list,
  ownedMark,
  picture,
  pinToCenter,
  place,
  priceArea,
  pricePlate,
  SHORTAGE_COLOR,
  selectionFrame,
  slot,
  text,
  videoBadge,
  whiteTextOn,
  windowFrame,
} from '#kit';
import { BagItem, CoinLabel } from './hud.ts';
import { mine } from './palette.ts';

const SHOP_ITEM_SIZE = { width: 166, height: 208 } as const;
const PRICE = { x: 12, y: 156, width: SHOP_ITEM_SIZE.width - 24 } as const;

/** A tool or a pass in the shop. The pages of "PayType" have the same numbers as in the table of tools. */
export const ShopItem = button('ShopItem', SHOP_ITEM_SIZE.width, SHOP_ITEM_SIZE.height, {
  controllers: {
    button: ['up'],
    PayType: ['none', 'coins', 'video'],
    purse: ['enough', 'short'],
    advised: ['no', 'yes'],
    owned: ['no', 'yes'],
  },
  parts: [
    cover(card(mine), 0, 0, SHOP_ITEM_SIZE.width, SHOP_ITEM_SIZE.height),
    cover(colorPanel('#ffdf9a', mine.roundness), 12, 12, SHOP_ITEM_SIZE.width - 24, 100, {
      pages: { PayType: { video: { art: colorPanel('#b8e6ff', mine.roundness) } } },
    }),
    picture(null, { name: 'icon', x: 39, y: 18, width: 88, height: 88, fit: 'contain' }),
    text('', {
      name: 'title',
      x: 8,
      y: 114,
      width: SHOP_ITEM_SIZE.width - 16,
      height: 38,
      ...darkText(mine, 24),
    }),
    picture(pricePlate(mine, icon('noto:coin', 36), PRICE.width), {
      x: PRICE.x,
      y: PRICE.y,
      visibleOn: { PayType: ['coins'] },
    }),
    picture(pricePlate(mine, videoBadge(36), PRICE.width), {
      x: PRICE.x,
      y: PRICE.y,
      visibleOn: { PayType: ['video'] },
    }),
    text('免费领', {
      ...priceArea(PRICE.x, PRICE.y, PRICE.width),
      ...darkText(mine, 24),
      color: '#2d7fb8',
      visibleOn: { PayType: ['video'] },
    }),
    text('', {
      name: 'priceTF',
      index: 8,
      ...priceArea(PRICE.x, PRICE.y, PRICE.width),
      ...darkText(mine, 26),
      color: '#b0691a',
      visibleOn: { PayType: ['coins'] },
      pages: { purse: { short: { color: SHORTAGE_COLOR } } },
    }),
    ...ownedMark(),
    cover(selectionFrame(mine), 0, 0, SHOP_ITEM_SIZE.width, SHOP_ITEM_SIZE.height - 5, {
      visibleOn: { advised: ['yes'] },
    }),
  ],
});

/** Position of the player's coins in the bag, beside the text at its bottom. */
const COINS_IN_BAG = { x: 224, y: 542, scale: 0.74 } as const;
/** The ribbon is short, so that it doesn't touch the close button. */
const BAG_FRAME = { title: '背包', x: 0, y: 40, width: 400, height: 560, ribbonWidth: 270 } as const;
const bagList = list(BagItem, {
  name: 'bagList',
  index: 1,
  x: 36,
  y: 106,
  width: 328,
  // Ends within the sixth row, so that the player notices that the bag can be scrolled.
  height: 426,
  layout: 'flow',
  gap: 8,
  lineGap: 4,
  scroll: 'y',
  select: 'none',
});
export const Bag = component('Bag', BAG_FRAME.width, BAG_FRAME.y + BAG_FRAME.height, {
  parts: [
    place(
      component('BagGround', BAG_FRAME.width, BAG_FRAME.y + BAG_FRAME.height, {
        clickThrough: true,
        parts: [
          ...windowFrame(mine, { ...BAG_FRAME, hasCloseButton: false }),
          cover(innerPanel(mine), 22, 98, 356, 440),
          emptySlots(slot(mine), bagList),
          text('点一下看详情', { x: 22, y: 543, width: 184, height: 40, ...darkText(mine, 24) }),
        ],
      }),
      { index: 0 },
    ),
    bagList,
  ],
});

const SHOP_FRAME = { title: '商店', x: 0, y: 40, width: 780, height: 560 } as const;
const onlyWithShop = { visibleOn: { tab: ['shop'] } } as const;
/** If only the bag is open, the panel consists of its close button. */
export const ShopPanel = component('ShopPanel', SHOP_FRAME.width, SHOP_FRAME.y + SHOP_FRAME.height, {
  clickThrough: true,
  controllers: { tab: ['shop', 'bag'] },
  parts: [
    place(
      component('ShopGround', SHOP_FRAME.width, SHOP_FRAME.y + SHOP_FRAME.height, {
        clickThrough: true,
        parts: [
          ...windowFrame(mine, { ...SHOP_FRAME, title: '', ribbonWidth: 420, hasCloseButton: false }),
          cover(innerPanel(mine), 22, 98, 736, 478),
        ],
      }),
      { index: 0, ...onlyWithShop },
    ),
    list(ShopItem, {
      name: 'shopList',
      index: 1,
      x: 34,
      y: 108,
      width: 714,
      height: 458,
      layout: 'flow',
      gap: 14,
      lineGap: 10,
      scroll: 'y',
      select: 'none',
      ...onlyWithShop,
    }),
    place(closeButton('ShopClose'), { name: 'closeBtn', index: 2, x: SHOP_FRAME.width - 18, y: 58 }),
    text('', {
      name: 'nameTF',
      index: 3,
      x: 240,
      y: 0,
      width: 300,
      height: 70,
      ...whiteTextOn(mine.main, 40),
      ...onlyWithShop,
    }),
  ],
});

const fadeTransition = (from: number, to: number): TransitionSource => ({
  steps: ['closeBtn', 'bag', 'shop', 'coin'].map((part) => ({
    part,
    from: { alpha: from },
    to: { alpha: to },
    ms: 140,
  })),
});

const BAG_X = { besideShop: 36, alone: 440 } as const;
const PANEL_Y = 74;
/** Where the shop panel has its close button on the corner of a bag without a shop. */
const SHOP_X_WITH_BAG_ALONE = BAG_X.alone + BAG_FRAME.width - SHOP_FRAME.width;

/** Shows the shop and the bag at the shop's counter, and only the bag anywhere else. */
export const ShopWnd = component('ShopWnd', 1280, 720, {
  clickThrough: true,
  controllers: { tab: ['shop', 'bag'] },
  parts: pinToCenter([
    // The code expects this button to be the first child, so the bag covers it. Players press the one of the shop panel.
    place(closeButton('BagClose'), {
      name: 'closeBtn',
      index: 0,
      x: BAG_X.alone + BAG_FRAME.width - 18,
      y: PANEL_Y + 58,
      visibleOn: { tab: ['bag'] },
    }),
    place(Bag, {
      name: 'bag',
      index: 1,
      x: BAG_X.besideShop,
      y: PANEL_Y,
      pages: { tab: { bag: { x: BAG_X.alone } } },
    }),
    place(ShopPanel, {
      name: 'shop',
      index: 2,
      x: 464,
      y: PANEL_Y,
      followsParent: ['tab'],
      pages: { tab: { bag: { x: SHOP_X_WITH_BAG_ALONE } } },
    }),
    place(CoinLabel, {
      name: 'coin',
      x: BAG_X.besideShop + COINS_IN_BAG.x,
      y: PANEL_Y + COINS_IN_BAG.y,
      scaleX: COINS_IN_BAG.scale,
      scaleY: COINS_IN_BAG.scale,
      pages: { tab: { bag: { x: BAG_X.alone + COINS_IN_BAG.x } } },
    }),
  ]),
  transitions: { show: fadeTransition(0, 1), hide: fadeTransition(1, 0) },
});
