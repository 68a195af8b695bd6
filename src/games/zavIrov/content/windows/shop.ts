/*
 * Describes the layout of four windows and of the item card that the shop lists: the shop, the
 * purchase, the coins for a video and the attribute points. The descriptions are built as the
 * module loads, and texts that depend on the game start empty or with a placeholder until a window
 * class fills them. Part names, page names and child indexes are the contract with those classes:
 * `ZavIrovLevelUpWindow`, for example, reaches `aBtn0` and `pointTF` as `m_aBtn0` and `m_pointTF`.
 * Each window's frame constant feeds both its background and its close button, so the two move
 * together.
 */
import type { PartSource } from '#kit';
import {
  button,
  buyButton,
  card,
  coinWindfall,
  component,
  cover,
  icon,
  innerPanel,
  list,
  marketStall,
  picture,
  pinToCenter,
  place,
  priceArea,
  pricePlate,
  primaryButton,
  roundButton,
  SHORTAGE_COLOR,
  selectionFrame,
  slot,
  tab,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { itemIcons } from '../goods/goods.ts';
import { peak } from '../palette.ts';
import { coinCounter } from '../scenes/hud.ts';
import {
  PRICE_COLOR,
  qualityColors,
  qualityController,
  qualityPanel,
  qualityPictures,
  statFields,
  windowTextStyle,
} from './itemCell.ts';
import { meditation } from './meditation.ts';

/**
 * The shop list depends on this size. Five cards and four gaps make it 5 * 172 + 4 * 16 = 924
 * wide, and two rows need 2 * 202 + 12 = 416 of its fixed height of 418, so a taller card needs a
 * taller list as well.
 */
const ITEM_CARD = { width: 172, height: 202 } as const;
/**
 * The plate is 172 - 28 = 144 wide, which leaves 14 on both sides. The plate and the price text
 * share these values, so the price stays on its plate.
 */
const PRICE = { x: 14, y: 155, width: ITEM_CARD.width - 28 } as const;

/** An item in the shop. The title shows the price, which is red if the player has too few coins. */
export const shopItemCard = button('PropXXItem', ITEM_CARD.width, ITEM_CARD.height, {
  controllers: { ...qualityController, purse: ['enough', 'short'], advised: ['no', 'yes'] },
  parts: [
    cover(card(peak), 0, 0, ITEM_CARD.width, ITEM_CARD.height),
    cover(qualityPanel(qualityColors[0]!), 12, 12, ITEM_CARD.width - 24, 104, {
      pages: qualityPictures(qualityPanel),
    }),
    picture(null, { name: 'icon', index: 2, x: 42, y: 20, width: 88, height: 88, fit: 'contain' }),
    text('', {
      name: 'nameTF',
      index: 3,
      x: 8,
      y: 116,
      width: ITEM_CARD.width - 16,
      height: 40,
      ...windowTextStyle(26),
    }),
    picture(pricePlate(peak, icon('noto:coin', 36), PRICE.width), { x: PRICE.x, y: PRICE.y }),
    text('', {
      name: 'title',
      ...priceArea(PRICE.x, PRICE.y, PRICE.width),
      ...windowTextStyle(26),
      color: PRICE_COLOR,
      pages: { purse: { short: { color: SHORTAGE_COLOR } } },
    }),
    cover(selectionFrame(peak), 0, 0, ITEM_CARD.width, ITEM_CARD.height, { visibleOn: { advised: ['yes'] } }),
  ],
});

const SHOP_WINDOW = { title: '仙宝阁', x: 120, y: 84, width: 1040, height: 606 } as const;
/**
 * The position of a title sets its tab's name, page and child index. Seven tabs take the indexes 1
 * to 7, directly before the coin counter at 8, so an eighth title would also mean moving the
 * counter, the list and the close button.
 */
const tabTitles = ['武器', '头冠', '法袍', '鞋子', '玉佩', '戒指', '丹药'] as const;
/**
 * The pages are "m0" to "m6". In `advised` they come after "no", so there the page of tab i has
 * the index i + 1.
 */
const tabPages = tabTitles.map((_, i) => `m${i}`);
/**
 * Tabs 136 wide at steps of 140 leave gaps of 4. The last one starts at 152 + 6 * 140 = 992 and
 * ends at 1128, inside the window's right edge at 1160.
 */
const SHOP_TAB = { x: 152, y: 154, width: 136, height: 58, spacing: 140 } as const;
const shopTab = tab('ShopTab', peak, SHOP_TAB.width);

/**
 * A tab selects its page of `menu` by itself, while `advised` only switches the frames around the
 * tabs, so the recommended tab can differ from the open one. The frames cover the tabs exactly and
 * must stay untouchable, or they would take the clicks meant for the tabs.
 */
export const shopWindow = component('PropMenuXXWnd', 1280, 720, {
  id: 'c06z25',
  clickThrough: true,
  // The page of "advised" marks the tab that the guide recommends. "m0" is the first tab.
  controllers: { menu: tabPages, advised: ['no', ...tabPages] },
  parts: pinToCenter([
    windowBackground('ShopGround', peak, SHOP_WINDOW, [
      cover(innerPanel(peak), 148, 218, 984, 446),
      // The same stall as on the home map. No tab has enough items to cover it.
      picture(marketStall(peak), { x: 930, y: 636 }),
    ]),
    ...tabTitles.map(
      (title, i): PartSource =>
        place(shopTab, {
          name: `tab${i}`,
          index: i + 1,
          x: SHOP_TAB.x + i * SHOP_TAB.spacing,
          y: SHOP_TAB.y,
          title,
          selectsPage: ['menu', tabPages[i]!],
        }),
    ),
    place(coinCounter, { index: 8, x: 146, y: 98 }),
    list(shopItemCard, {
      name: 'list',
      index: 9,
      x: 176,
      y: 232,
      width: 5 * ITEM_CARD.width + 4 * 16,
      height: 418,
      layout: 'flow',
      gap: 16,
      lineGap: 12,
      scroll: 'y',
      select: 'none',
    }),
    windowCloseButton(SHOP_WINDOW, { index: 10 }),
    ...tabPages.map((kind, i) =>
      cover(
        selectionFrame(peak),
        SHOP_TAB.x + i * SHOP_TAB.spacing,
        SHOP_TAB.y,
        SHOP_TAB.width,
        SHOP_TAB.height,
        {
          touchable: false,
          visibleOn: { advised: [kind] },
        },
      ),
    ),
  ]),
});

const BUY_WINDOW = { title: '购买', x: 0, y: 40, width: 620, height: 380 } as const;
/**
 * One `purse` page changes two things: the price takes the shortage color, and the buy button
 * follows because of `followsParent`. The stat fields start at index 7 and must end before 9,
 * which belongs to the price.
 */
export const purchaseWindow = component('PropBuyXXWnd', BUY_WINDOW.width, BUY_WINDOW.y + BUY_WINDOW.height, {
  controllers: { ...qualityController, purse: ['enough', 'short'] },
  parts: [
    windowBackground('BuyGround', peak, BUY_WINDOW),
    windowCloseButton(BUY_WINDOW, { index: 1 }),
    cover(qualityPanel(qualityColors[0]!), 40, 104, 176, 176, {
      index: 2,
      pages: qualityPictures(qualityPanel),
    }),
    picture(null, { name: 'icon', index: 3, x: 62, y: 126, width: 132, height: 132, fit: 'contain' }),
    place(buyButton('BuyXX', peak, 240, 78), {
      name: 'buyBtn',
      index: 4,
      x: 190,
      y: 316,
      title: '购买',
      followsParent: ['purse'],
    }),
    picture(icon('noto:coin', 40), { index: 5, x: 240, y: 242 }),
    text('', {
      name: 'nameTF',
      index: 6,
      x: 240,
      y: 100,
      width: 350,
      height: 52,
      ...windowTextStyle(36),
      align: 'left',
    }),
    ...statFields(7, 240, 156, 350),
    text('', {
      name: 'priceTF',
      index: 9,
      x: 290,
      y: 240,
      width: 290,
      height: 44,
      ...windowTextStyle(30),
      color: PRICE_COLOR,
      align: 'left',
      pages: { purse: { short: { color: SHORTAGE_COLOR } } },
    }),
  ],
});

/** The window that offers coins for watching a video. It is as large as the purchase window, which it covers. */
const VIDEO_WINDOW = { ...BUY_WINDOW, title: '领灵币' } as const;
/**
 * No controllers are needed, because only the offer text changes. The picture (40 + 540 + 40) and
 * the button (175 + 270 + 175) are both centered in the width of 620.
 */
export const videoForCoinsWindow = component(
  'VideoCoinWnd',
  VIDEO_WINDOW.width,
  VIDEO_WINDOW.y + VIDEO_WINDOW.height,
  {
    parts: [
      windowBackground('VideoGround', peak, VIDEO_WINDOW),
      picture(coinWindfall(540, 126), { index: 1, x: 40, y: 94 }),
      windowCloseButton(VIDEO_WINDOW, { index: 2 }),
      place(primaryButton('WatchXX', peak, 270, 84, uiIcon('video', 46)), {
        name: 'videoBtn',
        index: 3,
        x: 175,
        y: 304,
        title: '免费领取',
      }),
      text('', {
        name: 'offerTF',
        index: 4,
        x: 40,
        y: 232,
        width: 540,
        height: 54,
        ...windowTextStyle(34),
        color: PRICE_COLOR,
      }),
    ],
  },
);

// ---- Attribute points

const ATTRIBUTE_WINDOW = { title: '修炼', x: 0, y: 40, width: 892, height: 480 } as const;
/** To the right of the meditating player. */
const ROWS_X = 288;
/**
 * The order must match `ZavIrovAttrType`, because row i gets the button, total and gain numbered
 * i. Swapping two rows only here would put a title next to another attribute's value.
 */
const attributeRows = [
  { title: '攻击', art: itemIcons.g1_1! },
  { title: '防御', art: icon('noto:shield', 60) },
  { title: '生命', art: icon('noto:red-heart', 60) },
  { title: '法力', art: itemIcons.drug03! },
] as const;
/** Child indexes of the buttons, the gains per point and the totals. The generated class relies on them. */
const partIndexes = { aBtn: [7, 8, 9, 13], aSx: [10, 11, 12, 14], rSx: [15, 16, 17, 18] } as const;
/**
 * The rows start at 166, 248, 330 and 412. With slots 74 high, that leaves gaps of 8.
 */
const rowY = (i: number) => 166 + i * 82;
const addPointButton = roundButton('AddPointXX', '#4fae5a', 64, uiIcon('plus', 42));

/**
 * Slots, pictures and titles never change, so they are part of the background and take no child
 * index here. The other parts are created row by row, which gives 7, 15, 10 for the first row and
 * 13, 18, 14 for the last. Sorting puts them in the order of their indexes, from 7 to 18.
 */
export const attributeWindow = component(
  'AttributeWnd',
  ATTRIBUTE_WINDOW.width,
  ATTRIBUTE_WINDOW.y + ATTRIBUTE_WINDOW.height,
  {
    id: 'c06z5x',
    parts: [
      windowBackground('PointsGround', peak, ATTRIBUTE_WINDOW, [
        place(meditation, { x: 36, y: 108 }),
        ...attributeRows.flatMap(({ title, art }, i): PartSource[] => [
          cover(slot(peak), ROWS_X, rowY(i), 568, 74),
          picture(art, { x: ROWS_X + 20, y: rowY(i) + 9, width: 56, height: 56 }),
          text(title, { x: ROWS_X + 86, y: rowY(i) + 10, width: 90, height: 54, ...windowTextStyle(32) }),
          text('+', {
            x: ROWS_X + 336,
            y: rowY(i) + 12,
            width: 30,
            height: 48,
            ...windowTextStyle(30),
            color: '#2f8f4a',
          }),
        ]),
        text('可用点数', { x: ROWS_X + 124, y: 108, width: 180, height: 48, ...windowTextStyle(30) }),
      ]),
      text('0', {
        name: 'pointTF',
        index: 3,
        x: ROWS_X + 308,
        y: 104,
        width: 120,
        height: 56,
        ...windowTextStyle(42),
        color: '#d9622b',
        align: 'left',
      }),
      windowCloseButton(ATTRIBUTE_WINDOW, { index: 6 }),
      ...attributeRows
        .flatMap((_, i): PartSource[] => [
          place(addPointButton, {
            name: `aBtn${i}`,
            index: partIndexes.aBtn[i],
            x: ROWS_X + 520,
            y: rowY(i) + 37,
          }),
          text('', {
            name: `rSx${i}`,
            index: partIndexes.rSx[i],
            x: ROWS_X + 186,
            y: rowY(i) + 10,
            width: 150,
            height: 54,
            ...windowTextStyle(36),
          }),
          text('', {
            name: `aSx${i}`,
            index: partIndexes.aSx[i],
            x: ROWS_X + 366,
            y: rowY(i) + 12,
            width: 90,
            height: 48,
            ...windowTextStyle(30),
            color: '#2f8f4a',
            align: 'left',
          }),
        ])
        .sort((a, b) => (a.index ?? 0) - (b.index ?? 0)),
    ],
  },
);
