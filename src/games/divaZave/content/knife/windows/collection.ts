/*
 * Lays out the collection window: a scrolling list of fish cards below a progress bar that has
 * five chest buttons along it. Cards and chests each have a controller `c1`, whose pages change
 * their look without replacing parts. The window holds no data: the counters, card titles and card
 * pictures start empty and are filled from outside through their names. Explicit child indices run
 * from the list at 4 to `numTF` at 12.
 */
import type { ComponentSource } from '#kit';
import {
  barFill,
  barTrack,
  button,
  card,
  closeButton,
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  label,
  list,
  picture,
  place,
  progressBar,
  pulse,
  text,
  uiIcon,
  windowBackground,
  withOutline,
} from '#kit';
import { openSea as p } from '../../palette.ts';

/**
 * Five cards fit in a row of the list, which is 920 wide: 5 * 172 + 4 * 14 = 916. A card only 1 px
 * wider would need 921 and leave four per row.
 */
const [ITEM_WIDTH, ITEM_HEIGHT] = [172, 156];

/** A kind of fish in the collection. If it was never caught, only its shadow is visible. */
const collectionItem = label('CollectionItem', ITEM_WIDTH, ITEM_HEIGHT, {
  controllers: { c1: ['caught', 'unknown'] },
  parts: [
    cover(card(p), 0, 0, ITEM_WIDTH, ITEM_HEIGHT),
    cover(colorPanel('#8cc8ff', p.roundness), 10, 10, ITEM_WIDTH - 20, 96, {
      pages: { c1: { unknown: { art: colorPanel('#c9c2b8', p.roundness) } } },
    }),
    picture(null, {
      name: 'icon',
      x: 18,
      y: 16,
      width: ITEM_WIDTH - 36,
      height: 84,
      fit: 'contain',
      pages: { c1: { unknown: { tint: '#1c2c3c', alpha: 0.55 } } },
    }),
    text('', { name: 'title', x: 4, y: 106, width: ITEM_WIDTH - 8, height: 34, ...darkText(p, 23) }),
  ],
});

const BOX_SIZE = 76;
const chestArt = icon('noto:treasure-chest', BOX_SIZE);

/**
 * A closed chest is tinted grey, a ready one gets an exclamation mark that sticks out 10 px above
 * the button, and an opened one gets a check mark. The button's anchor is its centre, so the
 * window positions it by its middle.
 */
const boxButton = button('BoxBtn', BOX_SIZE, BOX_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { c1: ['closed', 'ready', 'opened'] },
  parts: [
    picture(chestArt, {
      name: 'chest',
      x: BOX_SIZE / 2,
      y: BOX_SIZE / 2,
      anchor: [0.5, 0.5],
      pages: { c1: { closed: { tint: '#8a8f98' } } },
    }),
    picture(withOutline(uiIcon('check', 46, '#3fae5a')), { x: 34, y: 30, visibleOn: { c1: ['opened'] } }),
    picture(uiIcon('exclaim', 40, '#ff5a3c'), { x: 46, y: -10, visibleOn: { c1: ['ready'] } }),
  ],
  transitions: { calls: { ...pulse('chest', 1.12), autoplay: 0 } },
});

/**
 * The top 40 px of the height lie above the background, which starts at y = 40 and is 610 high.
 */
const [WINDOW_WIDTH, WINDOW_HEIGHT] = [1000, 650];
/**
 * The bar and the chests both use these values, so they move together. The space left of the bar
 * is for the counters: `numTF` ends at x = 84, where `allTF` begins, so they read as one text.
 */
const [BAR_X, BAR_WIDTH] = [150, 740];
/**
 * Chest i is centred on the end of its fifth of the bar: the first at 150 + 148 = 298, the last at
 * the bar's end, 890. The chests take child indices 7 to 11, so a sixth would collide with `numTF`
 * at 12.
 */
const BOX_INDICES = [0, 1, 2, 3, 4];

const collectionBar = progressBar('CollectBar', BAR_WIDTH, 30, {
  parts: [
    picture(barTrack(p.hud, 30), { width: BAR_WIDTH }),
    picture(barFill('#ffb02e', 20), { name: 'bar', x: 5, y: 5, width: BAR_WIDTH - 10 }),
  ],
});

/** The collection of one sea, with a box of coins for each fifth of it. */
export const collectionWnd: ComponentSource = component('CollectionWnd', WINDOW_WIDTH, WINDOW_HEIGHT, {
  parts: [
    windowBackground('CollectionGround', p, {
      title: '渔获图鉴',
      x: 0,
      y: 40,
      width: WINDOW_WIDTH,
      height: WINDOW_HEIGHT - 40,
    }),
    list(collectionItem, {
      name: 'list',
      index: 4,
      x: 40,
      y: 218,
      width: WINDOW_WIDTH - 80,
      height: 404,
      layout: 'flow',
      gap: 14,
      lineGap: 14,
      scroll: 'y',
    }),
    place(closeButton('CollectionClose'), { name: 'btnClose', index: 5, x: WINDOW_WIDTH - 18, y: 58 }),
    place(collectionBar, { name: 'collectBar', index: 6, x: BAR_X, y: 156 }),
    ...BOX_INDICES.map((i) =>
      place(boxButton, { name: `boxBtn${i}`, index: 7 + i, x: BAR_X + ((i + 1) * BAR_WIDTH) / 5, y: 160 }),
    ),
    text('', {
      name: 'numTF',
      index: 12,
      x: 28,
      y: 146,
      width: 56,
      height: 50,
      ...darkText(p, 36),
      align: 'right',
    }),
    text('', {
      name: 'allTF',
      x: 84,
      y: 150,
      width: 60,
      height: 46,
      ...darkText(p, 28),
      align: 'left',
      alpha: 0.75,
    }),
  ],
});
