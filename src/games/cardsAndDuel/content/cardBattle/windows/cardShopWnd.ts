/*
 * Builds the shop window of the card battle, with the cards in a scrolling area on the left and
 * the purchase controls in a column on the right. Pressing a tier button selects a page of the
 * window's `cardType` controller, so the chosen tier is held there and not in the buttons alone.
 * Each tier button also has its own `purse` controller, which swaps the normal look for the one
 * that shows a shortage. The background and the close button take their position from the same
 * `windowFrame`, so they move together when it changes.
 */
import {
  button,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  list,
  picture,
  pinToCenter,
  place,
  primaryButton,
  row,
  SHORTAGE_COLOR,
  selectedRow,
  shape,
  text,
  uiIcon,
  unaffordablePalette,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { arenaPalette } from '../../palette.ts';
import { cashLabel } from '../cardGameUI.ts';
import { cardItem } from '../cardItem.ts';
import { cardPictures } from '../cards.ts';

/**
 * The battle continues behind this window. The top of the screen stays visible, and the backdrop is lighter than that
 * of other windows.
 */
const windowFrame = {
  title: '抽卡',
  x: 90,
  y: 124,
  width: 1100,
  height: 572,
  backdrop: [
    shape('rect', { x: -160, width: 1600, height: 720, color: '#10201a', alpha: 0.4, touchable: false }),
  ],
};
/**
 * Shared by the button, both of its covers and the collection counter in the window, so one change
 * keeps the right column aligned. The `purse` page decides which cover is visible and the `button`
 * page swaps the art within it, so a selected button that is too expensive still has its own look.
 */
const TIER_BUTTON = { width: 306, height: 112 } as const;

/**
 * A button for one of the two card tiers, with its name and price. It is grey and red if the player has too few coins.
 */
const tierButton = (name: string, cardName: string) =>
  button(name, TIER_BUTTON.width, TIER_BUTTON.height, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'], purse: ['enough', 'short'] },
    parts: [
      cover(row(arenaPalette), 0, 0, TIER_BUTTON.width, TIER_BUTTON.height, {
        pages: { button: { selected: { art: selectedRow(arenaPalette) } } },
        visibleOn: { purse: ['enough'] },
      }),
      cover(row(unaffordablePalette(arenaPalette)), 0, 0, TIER_BUTTON.width, TIER_BUTTON.height, {
        pages: { button: { selected: { art: selectedRow(unaffordablePalette(arenaPalette)) } } },
        visibleOn: { purse: ['short'] },
      }),
      picture(cardPictures[cardName]!, { x: 18, y: 12, width: 65, height: 84 }),
      text('', { name: 'nameTF', x: 96, y: 10, width: 160, height: 40, ...darkText(arenaPalette, 28) }),
      picture(icon('noto:coin', 32), { x: 118, y: 56 }),
      text('', {
        name: 'coinTF',
        x: 156,
        y: 52,
        width: 96,
        height: 40,
        ...darkText(arenaPalette, 28),
        align: 'left',
        pages: { purse: { short: { color: SHORTAGE_COLOR } } },
      }),
      picture(uiIcon('check', 40, '#3fae5a'), { x: 256, y: 34, visibleOn: { button: ['selected'] } }),
    ],
  });

/**
 * The right column starts at x 846 and is 306 wide, so its middle is at 999. The draw button is
 * centred on it: 879 + 240 / 2 = 999. The second tier button ends at 392 + 112 = 504, which leaves
 * 8 above the counter at 512, so a taller button needs new positions below it.
 */
export const cardShopWnd = component('CardShopWnd', 1280, 720, {
  controllers: { cardType: ['plain', 'rare'] },
  parts: pinToCenter([
    windowBackground('CardShopGround', arenaPalette, windowFrame, [
      cover(innerPanel(arenaPalette), 112, 172, 718, 500),
    ]),
    list(cardItem, {
      name: 'cardList',
      index: 1,
      x: 126,
      y: 180,
      width: 690,
      height: 484,
      layout: 'flow',
      gap: 22,
      lineGap: 14,
      select: 'none',
    }),
    place(cashLabel, { name: 'cardCoin', index: 2, x: 896, y: 182, touchable: false }),
    place(tierButton('CardTier0', 'card07'), {
      name: 'buyCard0',
      index: 3,
      x: 846,
      y: 262,
      selectsPage: ['cardType', 'plain'],
    }),
    place(tierButton('CardTier1', 'card38'), {
      name: 'buyCard1',
      index: 4,
      x: 846,
      y: 392,
      selectsPage: ['cardType', 'rare'],
    }),
    place(primaryButton('CardDraw', arenaPalette, 240, 84), {
      name: 'buyBtn',
      index: 5,
      x: 879,
      y: 560,
      title: '抽一张',
    }),
    windowCloseButton(windowFrame, { index: 6 }),
    text('已收集 {cards}', {
      name: 'collectedTF',
      x: 846,
      y: 512,
      width: TIER_BUTTON.width,
      height: 40,
      ...darkText(arenaPalette, 26),
    }),
  ]),
});
