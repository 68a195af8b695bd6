/*
 * Builds the skin shop from a filterable list on the left and a preview with an offer on the
 * right. Three controllers of the window work side by side: `has` is set by the filter tabs,
 * `offer` chooses between price with buy button, video button and hint, and `purse` marks a price
 * that is too high. Each list item has its own controller `eq`, separate from these. Nothing here
 * filters the list or links a selected item to the preview, so both need code that uses the names
 * and pages.
 */
import {
  button,
  buyButton,
  card,
  colorPanel,
  component,
  cover,
  darkText,
  hop,
  list,
  picture,
  pinToCenter,
  place,
  primaryButton,
  SHORTAGE_COLOR,
  selectionFrame,
  silhouette,
  tab,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { camp } from '../../palette.ts';
import { pawCoin } from '../itemPictures.ts';
import { skinPictures } from '../skins.ts';
import { screenFrame } from './frame.ts';

/**
 * The size of one list item. Five fit side by side in the list: 5 * 146 + 4 * 10 = 770 of 780. A
 * wider item soon drops the row to four.
 */
const [WIDTH, HEIGHT] = [146, 190];

/** A skin in the list. The controller "eq" shows whether the player owns or wears it. */
const skinItem = button('Btn22', WIDTH, HEIGHT, {
  controllers: { button: ['up', 'selected'], eq: ['owned', 'worn', 'locked'] },
  parts: [
    cover(card(camp), 0, 0, WIDTH, HEIGHT),
    cover(colorPanel('#b9e08a', camp.roundness), 8, 8, WIDTH - 16, 134, {
      pages: {
        eq: {
          worn: { art: colorPanel('#ffd27a', camp.roundness) },
          locked: { art: colorPanel('#cfd6dc', camp.roundness) },
        },
      },
    }),
    picture(null, { name: 'icon', x: 12, y: 12, width: WIDTH - 24, height: 128 }),
    text('', { name: 'title', x: 6, y: 144, width: WIDTH - 12, height: 34, ...darkText(camp, 22) }),
    picture(uiIcon('check', 38, '#3fae5a'), { x: WIDTH - 46, y: 8, visibleOn: { eq: ['worn'] } }),
    picture(uiIcon('lock', 34, '#6d7888'), { x: WIDTH - 44, y: 10, visibleOn: { eq: ['locked'] } }),
    cover(selectionFrame(camp), 0, 0, WIDTH, HEIGHT - 5, { visibleOn: { eq: ['worn'] } }),
  ],
});

/**
 * Starts 20 to the right of the list, which ends at 84 + 780 = 864.
 */
const PREVIEW_PANEL = { x: 884, width: 312 } as const;
/**
 * 884 + 312 / 2 = 1040. The price and the buttons are placed from this middle.
 */
const PREVIEW_CENTER_X = PREVIEW_PANEL.x + PREVIEW_PANEL.width / 2;
/**
 * Shared by the silhouette and the `skin` picture, which have to match exactly for one to cover
 * the other. The transition `t0` gets the same 178 as a plain number, so a new y here has to be
 * repeated there.
 */
const previewArea = { x: PREVIEW_CENTER_X - 125, y: 178, width: 250, height: 284, anchor: [0, 0] } as const;
const catSilhouette = silhouette('#5f8a3a', skinPictures['skin-0']!);
/**
 * The index of a title is also the page of `has` that its tab selects, so the order of the titles
 * matters, and a fourth tab would need a page `3`. The tabs start at x 84, 256 and 428, with gaps
 * of 12.
 */
const filterTabs = ['全部', '已拥有', '未拥有'].map((title, i) =>
  place(tab('SkinTab', camp, 160), { x: 84 + i * 172, y: 162, title, selectsPage: ['has', `${i}`] }),
);

/**
 * `purse` matters only while `offer` is `coins`: it recolours the price, and the buy button takes
 * over the page through `followsParent`.
 */
export const skinShopWnd = component('SkinShopWnd', 1280, 720, {
  controllers: { has: ['0', '1', '2'], offer: ['coins', 'video', 'owned'], purse: ['enough', 'short'] },
  parts: pinToCenter([
    ...screenFrame('SkinShop', '皮肤衣柜', [
      cover(colorPanel('#c6e6a0', camp.roundness), PREVIEW_PANEL.x, 166, PREVIEW_PANEL.width, 356),
    ]),
    ...filterTabs,
    list(skinItem, {
      name: 'list',
      x: 84,
      y: 232,
      width: 780,
      height: 440,
      layout: 'flow',
      gap: 10,
      lineGap: 10,
      scroll: 'y',
      select: 'none',
    }),
    // Visible until a skin is selected. All skins have the same outline, so they cover it.
    picture(catSilhouette, { ...previewArea, alpha: 0.3 }),
    picture(null, { name: 'skin', ...previewArea }),
    text('点一件皮肤看看吧', {
      name: 'name',
      x: PREVIEW_PANEL.x + 10,
      y: 474,
      width: PREVIEW_PANEL.width - 20,
      height: 42,
      ...whiteTextOn('#6f9a48', 28),
    }),
    picture(pawCoin(40), { x: PREVIEW_CENTER_X - 84, y: 534, visibleOn: { offer: ['coins'] } }),
    text('', {
      name: 'priceTF',
      x: PREVIEW_CENTER_X - 36,
      y: 534,
      width: 130,
      height: 40,
      ...darkText(camp, 30),
      color: '#b0691a',
      align: 'left',
      pages: { purse: { short: { color: SHORTAGE_COLOR } } },
      visibleOn: { offer: ['coins'] },
    }),
    place(buyButton('SkinCoinBtn', camp, 260, 76), {
      name: 'coinBtn',
      x: PREVIEW_CENTER_X - 130,
      y: 590,
      title: '购买',
      visibleOn: { offer: ['coins'] },
      followsParent: ['purse'],
    }),
    place(primaryButton('SkinVideoBtn', camp, 260, 76, uiIcon('video', 42)), {
      name: 'videoBtn',
      x: PREVIEW_CENTER_X - 130,
      y: 590,
      title: '免费领取',
      visibleOn: { offer: ['video'] },
    }),
    text('', {
      name: 'hint',
      x: PREVIEW_PANEL.x,
      y: 590,
      width: PREVIEW_PANEL.width,
      height: 60,
      ...darkText(camp, 24),
      visibleOn: { offer: ['owned'] },
    }),
  ]),
  transitions: { t0: hop('skin', 178) },
});
