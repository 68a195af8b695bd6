/*
 * Builds the shop window, the card for its goods and a second window that offers coins for a
 * video. ShopWnd has two separate controllers: `shopType` holds the chosen tab, and `type` decides
 * whether the greeting or the list of goods is seen. A tab selects a page of `shopType` only, so
 * showing the goods takes a change of `type` as well. Each card has its own controllers, `purse`
 * and `owned`, for whether the player can pay and whether they have the item.
 */
import type { PartSource } from '#kit';
import {
  art,
  box,
  buyButton,
  card,
  coinWindfall,
  colorPanel,
  component,
  cover,
  darkText,
  figureArt,
  innerPanel,
  label,
  lighter,
  list,
  meadow,
  outlined,
  ownedMark,
  person,
  picture,
  pinToCenter,
  place,
  scaled,
  speechBubble,
  tab,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
  withRenamedParts,
} from '#kit';
import { goodsPictures } from '../goods.ts';
import { CoinLabel } from '../hud.ts';
import { dusk as p } from '../palette.ts';
import { amountLabel, hintHand } from './parts.ts';

const GOODS_CARD = { width: 216, height: 330 } as const;
/** The name of an item and the background of its card. They are one part, because the name must be the first child. */
const goodsNameCard = label('GoodsName', GOODS_CARD.width, GOODS_CARD.height, {
  parts: [
    cover(card(p), 0, 0, GOODS_CARD.width, GOODS_CARD.height),
    cover(colorPanel('#e3c6e0', p.roundness), 12, 12, GOODS_CARD.width - 24, 118),
    text('', { name: 'title', x: 8, y: 132, width: GOODS_CARD.width - 16, height: 40, ...darkText(p, 28) }),
  ],
});
/**
 * The coin price and the materials share the row at y 208 and overlap: coins cover x 50 to 180,
 * the materials 12 to 108 and 112 to 208. Only one kind can be shown at a time. `dh1` has the
 * lower index although it is on the right.
 */
const goodsCard = component('ShopItem', GOODS_CARD.width, GOODS_CARD.height, {
  controllers: { purse: ['enough', 'short'], owned: ['no', 'yes'] },
  parts: [
    place(goodsNameCard, { name: 'nameTF', index: 0 }),
    picture(null, { name: 'pic', index: 1, x: 58, y: 24, width: 100, height: 100, fit: 'contain' }),
    place(amountLabel('PriceLabel', 130), { name: 'coin', index: 2, x: 50, y: 208 }),
    // Materials that the item costs instead of coins.
    place(amountLabel('NeedLabel'), { name: 'dh1', index: 3, x: 112, y: 208 }),
    place(amountLabel('NeedLabel'), { name: 'dh0', index: 4, x: 12, y: 208 }),
    place(buyButton('ExchangeButton', p, GOODS_CARD.width - 36, 60), {
      name: 'dhBtn',
      index: 5,
      x: 18,
      y: 254,
      title: '购买',
      followsParent: ['purse'],
    }),
    ...ownedMark(2, 2),
    text('', {
      name: 'about',
      x: 8,
      y: 170,
      width: GOODS_CARD.width - 16,
      height: 34,
      ...darkText(p, 24),
      alpha: 0.8,
    }),
  ],
});
export const ShopItem = withRenamedParts(goodsCard, { owned: 'has' });

const SHOP_WINDOW = {
  title: '城墙商店',
  x: 110,
  y: 84,
  width: 1060,
  height: 580,
  backdrop: meadow(p, 1),
} as const;
/** Titles of the tabs for melee weapons, ranged weapons and armour. */
const categoryNames = { jz: '近战', yc: '远程', cd: '护甲' } as const;
/**
 * The key is used three times: `jz` gives the part name `jzBtn`, the title and the page of
 * `shopType`. ShopWnd takes those pages from the keys of categoryNames, so a new category needs a
 * key there and a tab with its own index and x.
 */
const categoryTab = (category: keyof typeof categoryNames, index: number, x: number): PartSource =>
  place(tab('KindTab', p, 170), {
    name: `${category}Btn`,
    index,
    x,
    y: 160,
    title: categoryNames[category],
    selectsPage: ['shopType', category],
  });

/** The shopkeeper, who is visible until the player chooses a category. */
const smith = figureArt(
  person({ build: 'stout', carries: 'tool' }),
  {
    clothes: 'apron',
    coatColor: '#b5684a',
    beard: 'full',
    hairColor: '#8a4a2a',
    mood: 'glad',
    held: 'hammer',
    sleeves: 'short',
  },
  { move: 'stand' },
);
const shelf = art(
  520,
  40,
  box(3, 3, 514, 16, 6, lighter(p.wood, 0.2), outlined) +
    box(60, 19, 22, 18, 3, p.wood, outlined) +
    box(438, 19, 22, 18, 3, p.wood, outlined),
);
/**
 * The three goods are 130 high from y 186, so they end at 316, exactly where the shelf starts.
 * Move them together.
 */
const greeting = component('Greeting', 900, 390, {
  clickThrough: true,
  parts: [
    picture(scaled(1.9, smith), { x: 150, y: 372 }),
    cover(speechBubble(), 300, 20, 560, 130),
    text('想看看什么？点上面选一种', { x: 320, y: 30, width: 520, height: 76, ...darkText(p, 36) }),
    ...['wp2', 'wp5', 'iron'].map((name, i) =>
      picture(goodsPictures[name]!, { x: 360 + i * 160, y: 186, width: 130, height: 130 }),
    ),
    picture(shelf, { x: 320, y: 316 }),
  ],
});

/**
 * The page `none` lets the window have no tab chosen. Four cards and three gaps take 4 * 216 + 3 *
 * 18 = 918 of the list's 956 px, so a fifth card starts at 936 and shows 20 px.
 */
export const ShopWnd = component('ShopWnd', 1280, 720, {
  id: 'jrgzmu',
  controllers: { type: ['greeting', 'goods'], shopType: ['none', ...Object.keys(categoryNames)] },
  parts: pinToCenter([
    windowBackground('ShopGround', p, SHOP_WINDOW, [cover(innerPanel(p), 142, 220, 996, 412)]),
    windowCloseButton(SHOP_WINDOW, { index: 1 }),
    categoryTab('jz', 3, 160),
    categoryTab('yc', 4, 342),
    categoryTab('cd', 5, 524),
    list(ShopItem, {
      name: 'list',
      index: 7,
      x: 162,
      y: 262,
      width: 956,
      height: 336,
      layout: 'row',
      gap: 18,
      scroll: 'x',
      select: 'none',
      visibleOn: { type: ['goods'] },
    }),
    place(greeting, { x: 190, y: 232, visibleOn: { type: ['greeting'] } }),
    place(CoinLabel, { x: 920, y: 156 }),
    hintHand,
  ]),
});

// ---- Coins for a video

const COIN_WINDOW = { title: '领金锭', x: 0, y: 40, width: 560, height: 340 } as const;
/**
 * The height includes the 40 px above the background: 40 + 340 = 380. `name: 'bg'` and `color`
 * stand after the spreads, because a later key replaces the same key from a spread object.
 */
export const AddCoinWnd = component('AddCoinWnd', COIN_WINDOW.width, COIN_WINDOW.y + COIN_WINDOW.height, {
  id: 'jrgzpt',
  parts: [
    {
      ...windowBackground('CoinGround', p, COIN_WINDOW, [picture(coinWindfall(480, 118), { x: 40, y: 90 })]),
      name: 'bg',
    },
    place(buyButton('CoinVideo', p, 240, 80, uiIcon('video', 44)), {
      name: 'videoBtn',
      index: 2,
      x: 160,
      y: 272,
      title: '免费领',
    }),
    windowCloseButton(COIN_WINDOW, { index: 3 }),
    text('看完视频，得{coin}金锭', {
      name: 'info',
      index: 5,
      x: 30,
      y: 214,
      width: 500,
      height: 48,
      ...darkText(p, 30),
      color: '#b0691a',
    }),
  ],
});
