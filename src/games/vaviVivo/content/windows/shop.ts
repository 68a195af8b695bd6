/*
 * Declares the windows in which the player gets rods, anglers and coins: the shop, two selection
 * windows, the purchase window and the one that gives coins for a video. Cards are created first,
 * because the lists in the shop and in the selection windows take them as their items. List sizes
 * are derived from the card size and one common gap, so the frames and coloured panels around them
 * follow when a card changes. The purchase window serves rods and anglers alike, and its
 * controllers decide which of its parts are visible.
 */
import type { ComponentSource } from '#kit';
import {
  buyButton,
  coinCounterPill,
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  list,
  picture,
  pinToCenter,
  place,
  primaryButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { dusk as p } from '../palette.ts';
import { rodPictures } from '../rods.ts';
import { rolePictures } from '../roles.ts';
import { affordabilityPages, CARD_HEIGHT, CARD_WIDTH, priceText, selectionCard, shopCard } from './cards.ts';
import { pondWindowBackground } from './pondWindowBackground.ts';

/**
 * These two pictures stand on the cards, and the rod also in the purchase window. The `!` only
 * silences the compiler, so a renamed key would go unnoticed by the type check.
 */
const [rodArt, roleArt] = [rodPictures.yg2!, rolePictures.role2!];

export const rodCardInShop = shopCard('ShopRodItem', rodArt, 'f2tyn6');
export const anglerCardInShop = shopCard('ShopRoleItem', roleArt, 'f2tyo8');
export const ownRodCard = selectionCard('RodItem', rodArt);
export const ownAnglerCard = selectionCard('RoleItem', roleArt);

/**
 * Gaps lie only between cards, so a row has one fewer than it has cards: four cards need four
 * widths and 3 * 12 = 36.
 */
const CARD_GAP = 12;
/** Returns the width of a row of cards. */
const rowWidth = (cardCount: number) => CARD_WIDTH * cardCount + CARD_GAP * (cardCount - 1);

// ---- The shop

const SHOP_WINDOW = { title: '渔具铺', x: 0, y: 44, width: 1236, height: 590 } as const;
/** Rods are on the left, anglers on the right. Two rows are enough for all cards. */
const CARD_LISTS_AREA = { y: 136, height: CARD_HEIGHT * 2 + CARD_GAP } as const;
/**
 * Each width is exactly that of its row, 4 rods or 2 anglers. A narrower area would push the last
 * card of a row into the next one.
 */
const [rodListArea, roleListArea] = [
  { x: 56, width: rowWidth(4), ...CARD_LISTS_AREA },
  { x: 828, width: rowWidth(2), ...CARD_LISTS_AREA },
];
const cardLayout = { layout: 'flow', gap: CARD_GAP, lineGap: CARD_GAP } as const;
/**
 * The coloured panel extends this far beyond the list on each side, hence twice the margin in its
 * size. The rod panel starts at 56 - 18 = 38, in line with the coin counter.
 */
const LIST_MARGIN = 18;

export const FishShopWnd: ComponentSource = component('FishShopWnd', 1254, 650, {
  controllers: { c1: ['0', '1'] },
  parts: [
    windowBackground(
      'FishShopGround',
      p,
      SHOP_WINDOW,
      [rodListArea, roleListArea].map(({ x, y, width, height }) =>
        cover(
          colorPanel('#e9cfdb', p.roundness),
          x - LIST_MARGIN,
          y - LIST_MARGIN,
          width + LIST_MARGIN * 2,
          height + LIST_MARGIN * 2,
        ),
      ),
    ),
    windowCloseButton(SHOP_WINDOW, { index: 1 }),
    list(rodCardInShop, { name: 'rodList', index: 2, ...rodListArea, ...cardLayout }),
    list(anglerCardInShop, { name: 'roleList', index: 3, ...roleListArea, ...cardLayout }),
    place(coinCounterPill('FishCoins', p, 210), { name: 'coinLabel', index: 6, x: 38, y: 62 }),
  ],
});

// ---- The player's equipment

const SELECTION_WINDOW = { x: 210, width: 860 } as const;

/** Returns a window in which the player selects a rod or an angler. */
function selectionWindow(
  name: string,
  title: string,
  card: ComponentSource,
  rowCount: number,
): ComponentSource {
  // Each row counts with a gap below it, so the list is one gap taller than its cards need.
  const listSize = { width: rowWidth(4), height: (CARD_HEIGHT + CARD_GAP) * rowCount };
  // The middle of the frame is at 320 + 48 = 368 for any number of rows, since half the list
  // height is subtracted from `y` and added back by the height. Of the extra 96, the list leaves
  // 66 above itself for the title and 30 below.
  const frame = { ...SELECTION_WINDOW, y: 320 - listSize.height / 2, height: listSize.height + 96 };
  // The frame runs from 210 to 1070, so its middle is 640, half the width of the component. The
  // list is centred in it by halving the space that four cards leave free.
  return component(name, 1280, 720, {
    parts: pinToCenter([
      pondWindowBackground(`${name}Ground`, { ...frame, title }),
      windowCloseButton(frame, { name: 'backBtn', index: 1 }),
      list(card, {
        name: 'list',
        index: 2,
        x: SELECTION_WINDOW.x + (SELECTION_WINDOW.width - rowWidth(4)) / 2,
        y: frame.y + 66,
        ...listSize,
        layout: 'flow',
        gap: CARD_GAP,
        lineGap: CARD_GAP,
      }),
    ]),
  });
}

/**
 * Two rows of rods make the window taller than the single row of anglers, but both keep the same
 * width.
 */
export const ChangeRodWnd = selectionWindow('ChangeRodWnd', '我的鱼竿', ownRodCard, 2);
export const ChangeRoleWnd = selectionWindow('ChangeRoleWnd', '我的钓友', ownAnglerCard, 1);

// ---- Buying a rod or an angler

const BUY_WINDOW = { title: '购买鱼竿', x: 0, y: 44, width: 620, height: 436 } as const;

/**
 * Page `c1` shows one of three things in the same place at the bottom: the owned label, the coin
 * button or the video button. They overlap, so each must stay limited to its own page. Page `c2`
 * changes the heading for an angler, which is why the ground gets an empty title and the heading
 * is a separate text. The buy button follows `purse` of this window.
 */
export const BuyRodWnd: ComponentSource = component('BuyRodWnd', 640, 482, {
  controllers: { c1: ['owned', 'coin', 'video'], c2: ['rod', 'role'], purse: affordabilityPages },
  parts: [
    windowBackground('BuyGround', p, { ...BUY_WINDOW, title: '' }, [
      cover(colorPanel('#f0d6e0', p.roundness), 50, 128, 200, 200),
    ]),
    picture(rodArt, { name: 'icon', index: 1, x: 70, y: 148, width: 160, height: 160, anchor: [0, 0] }),
    windowCloseButton(BUY_WINDOW, { name: 'okBtn', index: 2 }),
    text('购买鱼竿', {
      index: 3,
      x: 120,
      y: 4,
      width: 380,
      height: 70,
      ...whiteTextOn(p.main, 40),
      pages: { c2: { role: { text: '邀请钓友' } } },
    }),
    place(buyButton('BuyForCoins', p, 250, 80), {
      name: 'buyBtn',
      index: 4,
      x: 185,
      y: 362,
      title: '购买',
      visibleOn: { c1: ['coin'] },
      followsParent: ['purse'],
    }),
    place(primaryButton('GetByVideo', p, 250, 80, uiIcon('video', 44)), {
      name: 'videoBtn',
      index: 5,
      x: 185,
      y: 362,
      title: '免费得',
      visibleOn: { c1: ['video'] },
    }),
    picture(icon('noto:coin', 48), { index: 6, x: 286, y: 266, visibleOn: { c1: ['coin'] } }),
    text('', {
      ...priceText,
      index: 7,
      x: 344,
      y: 264,
      width: 240,
      height: 52,
      ...darkText(p, 38),
      align: 'left',
      visibleOn: { c1: ['coin'] },
    }),
    text('已拥有', {
      index: 8,
      x: 185,
      y: 366,
      width: 250,
      height: 66,
      ...whiteTextOn('#3fae5a', 42),
      visibleOn: { c1: ['owned'] },
    }),
    text('', {
      name: 'name',
      index: 9,
      x: 284,
      y: 132,
      width: 300,
      height: 60,
      ...darkText(p, 42),
      align: 'left',
    }),
    text('', {
      name: 'about',
      index: 10,
      x: 286,
      y: 200,
      width: 300,
      height: 46,
      ...darkText(p, 30),
      align: 'left',
    }),
  ],
});

/**
 * The button below is 300 wide and starts at 130, so its middle is 280, half of this width.
 */
const VIDEO_COIN_WINDOW = { title: '领金币', x: 0, y: 44, width: 560, height: 380 } as const;

/**
 * The amount is a named text with 50000 as its initial content, so the picture and the label
 * beside it stay the same if code sets another number.
 */
export const VideoCoinWnd: ComponentSource = component('VideoCoinWnd', 580, 426, {
  id: 'pkahoe',
  parts: [
    windowBackground('VideoCoinGround', p, VIDEO_COIN_WINDOW, [
      cover(colorPanel('#ffe6b0', p.roundness), 90, 122, 380, 160),
    ]),
    windowCloseButton(VIDEO_COIN_WINDOW, { name: 'okBtn', index: 1 }),
    picture(icon('noto:money-bag', 130), { index: 2, x: 110, y: 136 }),
    place(primaryButton('VideoForCoins', p, 300, 84, uiIcon('video', 46)), {
      name: 'videoBtn',
      index: 3,
      x: 130,
      y: 312,
      title: '免费领取',
    }),
    text('50000', {
      name: 'coin',
      index: 5,
      x: 250,
      y: 150,
      width: 200,
      height: 62,
      ...whiteTextOn('#d8862c', 52),
    }),
    text('金币', { name: 'name', index: 6, x: 250, y: 212, width: 200, height: 50, ...darkText(p, 34) }),
  ],
});
