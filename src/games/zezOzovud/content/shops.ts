/*
 * Lays out the shop screens: scrolling lists of goods, windows for a single item, and the window
 * that asks for a number of pieces. One builder function makes the list windows and another the
 * purchase windows, so windows of a kind differ only in their arguments. Controllers carry the
 * changing state, such as the coin artwork, the price color and the button on show. The code holds
 * no prices and handles no clicks; named parts are left to be filled in.
 */
import type { PartSource } from '#kit';
import {
  buyButton,
  card,
  colorPanel,
  component,
  cover,
  darkText,
  innerPanel,
  label,
  list,
  ownedMark,
  picture,
  place,
  priceArea,
  pricePlate,
  primaryButton,
  roundButton,
  SHORTAGE_COLOR,
  selectionFrame,
  slideBar,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { artByCoinPage, coinPages, coinPictures } from './coins.ts';
import { canyonPalette as p } from './palette.ts';

/** Makes a price red if the player can't pay it. */
const priceColorOptions = {
  controller: ['enough', 'short'],
  pages: { purse: { short: { color: SHORTAGE_COLOR } } },
} as const;

// ---- The lists

const ITEM_SIZE = { width: 196, height: 216 } as const;
const itemTextArea = { x: 8, width: ITEM_SIZE.width - 16 } as const;
/**
 * Centered in the item, since 18 + 160 + 18 = 196. The plates and the amount text both derive from
 * it, so the text stays on its plate.
 */
const PRICE = { x: 18, y: 165, width: ITEM_SIZE.width - 36 } as const;
/**
 * One plate for each coin picture, in the same order. The item starts with the first, and
 * `artByCoinPage` assigns the plates to the pages of `coinType`.
 */
const pricePlates = coinPictures(36).map((coin) => pricePlate(p, coin, PRICE.width));

/** An item in the list of any shop: its name, effect and price. */
export const ShopItem = label('ShopItem', ITEM_SIZE.width, ITEM_SIZE.height, {
  controllers: {
    coinType: coinPages,
    purse: priceColorOptions.controller,
    advised: ['no', 'yes'],
    owned: ['no', 'yes'],
  },
  parts: [
    cover(card(p), 0, 0, ITEM_SIZE.width, ITEM_SIZE.height),
    cover(colorPanel('#ffd9a8', p.roundness), 12, 10, ITEM_SIZE.width - 24, 94),
    picture(null, {
      name: 'icon',
      x: (ITEM_SIZE.width - 86) / 2,
      y: 14,
      width: 86,
      height: 86,
      fit: 'contain',
    }),
    text('', { name: 'title', ...itemTextArea, y: 103, height: 36, ...darkText(p, 26) }),
    text('', { name: 'atkFT', ...itemTextArea, y: 134, height: 32, ...darkText(p, 22), alpha: 0.8 }),
    picture(pricePlates[0]!, { x: PRICE.x, y: PRICE.y, pages: { coinType: artByCoinPage(pricePlates) } }),
    text('', {
      name: 'coinTF',
      ...priceArea(PRICE.x, PRICE.y, PRICE.width),
      ...darkText(p, 28),
      pages: priceColorOptions.pages,
    }),
    ...ownedMark(),
    cover(selectionFrame(p), 0, 0, ITEM_SIZE.width, ITEM_SIZE.height - 5, {
      visibleOn: { advised: ['yes'] },
    }),
  ],
});

/**
 * The list gets these same gaps. If they differed from the ones in the size calculation, the last
 * column might not fit in its line.
 */
const [COLUMN_GAP, ROW_GAP] = [16, 14] as const;
/** Space between the edges of a shop window and its list. */
const LIST_MARGIN = { left: 44, top: 72, right: 42, bottom: 42 } as const;

/** A shop window that is just large enough for its rows and columns of items. */
function shopListWindow(name: string, title: string, columns = 4, rows = 2, id?: string) {
  // A row of N items has N - 1 gaps, so one gap is subtracted: 4 columns take 4 * 212 - 16 = 832,
  // and 2 rows take 2 * 230 - 14 = 446. Parts of a row work too: 2.2 rows take 492, which shows 32
  // of the third.
  const listSize = {
    width: columns * (ITEM_SIZE.width + COLUMN_GAP) - COLUMN_GAP,
    height: rows * (ITEM_SIZE.height + ROW_GAP) - ROW_GAP,
  };
  const windowArea = {
    x: 0,
    y: 40,
    width: LIST_MARGIN.left + listSize.width + LIST_MARGIN.right,
    height: LIST_MARGIN.top + listSize.height + LIST_MARGIN.bottom,
  };
  const { left } = LIST_MARGIN;
  // The list is positioned in the component, not in the window area, so the offset of 40 is added:
  // 40 + 72 = 112.
  const top = windowArea.y + LIST_MARGIN.top;
  // The inner panel extends past the list by 14 on the left and 12 on the other sides. It belongs
  // to the background, which comes first so that the list lies over it.
  return component(name, windowArea.width, windowArea.y + windowArea.height, {
    id,
    parts: [
      windowBackground(`${name}Ground`, p, { title, ...windowArea }, [
        cover(innerPanel(p), left - 14, top - 12, listSize.width + 26, listSize.height + 24),
      ]),
      list(ShopItem, {
        name: 'list',
        x: left,
        y: top,
        ...listSize,
        layout: 'flow',
        gap: COLUMN_GAP,
        lineGap: ROW_GAP,
        scroll: 'y',
        select: 'none',
      }),
      windowCloseButton(windowArea),
    ],
  });
}

/** The third row is partly visible, so that the player notices that the list can be scrolled. */
export const WeaponListWnd = shopListWindow('WeaponListWnd', '武器铺', 4, 2.2);
export const FoodListWnd = shopListWindow('FoodListWnd', '食物铺', 3, 1);
export const PetListWnd = shopListWindow('PetListWnd', '宠物铺');
/**
 * Columns and rows repeat the defaults because the id comes after them.
 */
export const ExchangeListWnd = shopListWindow('ExchangeListWnd', '换币铺', 4, 2, 'vgqct4');

// ---- A single item

const GOODS_WINDOW_AREA = { x: 0, y: 40, width: 620, height: 350 } as const;
const BUTTON_Y = 286;
/**
 * Spread after `darkText`, so that its alignment wins. `cashTF` sets its own `x` after this
 * spread, because the coin picture takes the place at 250.
 */
const textLineOptions = { x: 250, width: 340, align: 'left' } as const;

/**
 * Shares its center with the colored panel behind it: 62 + 136 / 2 = 42 + 176 / 2 = 130 across,
 * and 190 down. Move both together.
 */
const goodsPicture = picture(null, { name: 'icon', x: 62, y: 122, width: 136, height: 136, fit: 'contain' });
const nameLine = text('', { name: 'nameTF', y: 100, height: 54, ...darkText(p, 36), ...textLineOptions });

const goodsBackground = (name: string, title: string): PartSource =>
  windowBackground(name, p, { title, ...GOODS_WINDOW_AREA }, [
    cover(colorPanel('#ffd9a8', p.roundness), 42, 102, 176, 176),
  ]);

/**
 * The `purse` page of the window colors the price and also reaches the buy button through
 * `followsParent`, so one switch changes both. `coinType` swaps the coin picture beside the price.
 */
const purchaseWindow = (name: string, title: string, buttonText: string, id?: string) =>
  component(name, GOODS_WINDOW_AREA.width, GOODS_WINDOW_AREA.y + GOODS_WINDOW_AREA.height, {
    id,
    controllers: { coinType: coinPages, purse: priceColorOptions.controller, owned: ['no', 'yes'] },
    parts: [
      goodsBackground(`${name}Ground`, title),
      goodsPicture,
      windowCloseButton(GOODS_WINDOW_AREA),
      place(buyButton(`${name}Buy`, p, 230, 78), {
        name: 'buyBtn',
        x: 250,
        y: BUTTON_Y,
        title: buttonText,
        followsParent: ['purse'],
      }),
      nameLine,
      text('', {
        name: 'cashTF',
        y: 204,
        height: 46,
        ...darkText(p, 32),
        ...textLineOptions,
        x: 300,
        pages: priceColorOptions.pages,
      }),
      text('', { name: 'atkTF', y: 158, height: 40, ...darkText(p, 26), ...textLineOptions }),
      picture(coinPictures(42)[0]!, {
        x: 250,
        y: 206,
        pages: { coinType: artByCoinPage(coinPictures(42)) },
      }),
      ...ownedMark(46, 106),
    ],
  });

export const ShopBuyWpWnd = purchaseWindow('ShopBuyWpWnd', '购买', '购买');
export const ShopBuyFoodWnd = purchaseWindow('ShopBuyFoodWnd', '购买食物', '购买', 'hhemp5');
export const ShopBuyCoinWnd = purchaseWindow('ShopBuyCoinWnd', '换币', '兑换');

/** The discard button is far away from the use button, so that players don't press it by mistake. */
export const ItemWnd = component(
  'ItemWnd',
  GOODS_WINDOW_AREA.width,
  GOODS_WINDOW_AREA.y + GOODS_WINDOW_AREA.height,
  {
    parts: [
      goodsBackground('ItemGround', '物品'),
      goodsPicture,
      windowCloseButton(GOODS_WINDOW_AREA),
      place(primaryButton('ItemUse', p, 230, 78), { name: 'useBtn', x: 350, y: BUTTON_Y, title: '拿在手上' }),
      place(roundButton('ItemDiscard', '#8d99a8', 64, uiIcon('close', 40)), { name: 'dqBtn', x: 76, y: 330 }),
      nameLine,
      text('', { name: 'descTF', y: 162, height: 80, ...darkText(p, 28), ...textLineOptions }),
      text('丢弃', {
        name: 'dqTF',
        x: 112,
        y: 310,
        width: 80,
        height: 40,
        ...darkText(p, 24),
        align: 'left',
      }),
    ],
  },
);

// ---- The number of pieces

const AMOUNT_WINDOW_AREA = { x: 0, y: 40, width: 600, height: 330 } as const;
const barWithoutTitle = slideBar('AmountBar', p, 360, 50);
/**
 * Copies the bar and keeps its own parts before adding the title. The title ends 8 above the bar,
 * since -54 + 46 = -8.
 */
const amountBar = {
  ...barWithoutTitle,
  titleFormat: 'both' as const,
  parts: [
    ...barWithoutTitle.parts,
    text('', { name: 'title', y: -54, width: 360, height: 46, ...darkText(p, 34) }),
  ],
};
const confirmButtonPosition = { x: 185, y: 268 } as const;

/**
 * Page `c1` decides whether the buy or the discard button is visible, which is why both can share
 * one position. The slider starts at 1 of 1, so its maximum has to be raised before a larger
 * number can be chosen. The round buttons are 74 from either side (600 - 526 = 74) and level with
 * the middle of the bar (160 + 50 / 2 = 185).
 */
export const ShopBuyNumWnd = component(
  'ShopBuyNumWnd',
  AMOUNT_WINDOW_AREA.width,
  AMOUNT_WINDOW_AREA.y + AMOUNT_WINDOW_AREA.height,
  {
    controllers: { c1: ['buy', 'discard'] },
    parts: [
      windowBackground('AmountGround', p, { title: '选择数量', ...AMOUNT_WINDOW_AREA }),
      windowCloseButton(AMOUNT_WINDOW_AREA),
      place(buyButton('AmountBuy', p, 230, 78), {
        name: 'buyBtn',
        ...confirmButtonPosition,
        title: '确定',
        visibleOn: { c1: ['buy'] },
      }),
      place(amountBar, { name: 'slider', x: 120, y: 160, value: 1, max: 1 }),
      place(roundButton('FewerButton', '#f09a3c', 64, uiIcon('minus', 36)), {
        name: 'cutBtn',
        x: 74,
        y: 185,
      }),
      place(roundButton('MoreButton', '#55c04a', 64, uiIcon('plus', 36)), { name: 'addBtn', x: 526, y: 185 }),
      place(primaryButton('AmountDiscard', p, 230, 78), {
        name: 'dqBtn',
        ...confirmButtonPosition,
        title: '丢弃',
        visibleOn: { c1: ['discard'] },
      }),
      text('', { name: 'sumTF', x: 40, y: 220, width: 520, height: 40, ...darkText(p, 26) }),
    ],
  },
);
