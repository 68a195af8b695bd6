/*
 * Lays out the window for looking through fishing methods and learning them. Two tabs and a list
 * of numbered cards fill the left side; the panel on the right has the texts, combo symbols, price
 * and study button for a method. The `purse` controller ties the price and the button to whether
 * the player has enough coins. Parts carry explicit indexes, so moving one in the source does not
 * by itself change its place.
 */
import type { ComponentSource } from '#kit';
import {
  button,
  buyButton,
  coinCounterPill,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  list,
  picture,
  pinToCenter,
  place,
  selectionFrame,
  tab,
  text,
  whiteTextOn,
  windowCloseButton,
} from '#kit';
import { comboSymbolRow } from '../combo.ts';
import { methodPictures } from '../methods.ts';
import { dusk as p } from '../palette.ts';
import { affordabilityPages, priceText } from './cards.ts';
import { pondWindowBackground } from './pondWindowBackground.ts';

/**
 * The list depends on this size: four cards and three gaps of 10 make its width of 462. Three rows
 * with gaps of 14 end at y 592, exactly where the coin counter begins.
 */
const METHOD_CARD_SIZE = 108;

/** A fishing method in the list of all methods. */
const MethodNumber: ComponentSource = button('MethodNumber', METHOD_CARD_SIZE, METHOD_CARD_SIZE, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'], known: ['no', 'yes'] },
  parts: [
    picture(methodPictures.ff1!, {
      name: 'icon',
      x: 10,
      y: 8,
      width: METHOD_CARD_SIZE - 20,
      height: METHOD_CARD_SIZE - 20,
      pages: { known: { no: { alpha: 0.4 } } },
    }),
    text('1', { name: 'title', x: 60, y: 62, width: 48, height: 42, ...whiteTextOn('#5a3048', 30) }),
    cover(selectionFrame(p), 2, 0, METHOD_CARD_SIZE - 4, METHOD_CARD_SIZE - 4, {
      visibleOn: { button: ['selected'] },
    }),
  ],
});

const METHODS_WINDOW = { title: '钓鱼技法', x: 90, y: 84, width: 1100, height: 586 } as const;
/**
 * The panel ends at x 1146, leaving 44 to the right edge of the window at 1190.
 */
const INFO_PANEL = { x: 626, width: 520 } as const;
/**
 * Gives a text line inset by 20 on both sides of the panel, 480 wide. The height follows the font
 * size: 30 gives 40.5, so the line at 232 ends before the next one at 276.
 */
const infoLine = (y: number, fontSize: number) => ({
  x: INFO_PANEL.x + 20,
  y,
  width: INFO_PANEL.width - 40,
  height: fontSize * 1.35,
  ...darkText(p, fontSize),
});

/**
 * `purse` sits on the window because both users need it: `priceText` turns red on its page
 * "short", and the study button copies the page through `followsParent`. In the `level` line the
 * white style is spread after `infoLine` so that it replaces the dark one. The list does not
 * scroll, so it has room for 12 cards.
 */
export const FishMethodsWnd: ComponentSource = component('FishMethodsWnd', 1280, 720, {
  controllers: { purse: affordabilityPages },
  parts: pinToCenter([
    pondWindowBackground('MethodsGround', METHODS_WINDOW, [
      cover(innerPanel(p), INFO_PANEL.x, 158, INFO_PANEL.width, 486),
    ]),
    windowCloseButton(METHODS_WINDOW, { index: 1 }),
    place(tab('MethodTab', p, 220, 66), { name: 'xyBtn', index: 2, x: 126, y: 156, title: '常用技法' }),
    place(tab('MethodTab', p, 220, 66), { name: 'specialBtn', index: 3, x: 356, y: 156, title: '绝技' }),
    text('', { name: 'name', index: 6, ...infoLine(176, 44) }),
    text('', { name: 'name1', index: 7, ...infoLine(276, 28) }),
    text('', { name: 'level', index: 8, ...infoLine(232, 30), ...whiteTextOn('#6a5a88', 30) }),
    text('', {
      ...priceText,
      index: 9,
      x: 716,
      y: 566,
      width: 160,
      height: 60,
      ...darkText(p, 36),
      align: 'left',
    }),
    place(buyButton('StudyButton', p, 240, 84), {
      name: 'studyBtn',
      index: 10,
      x: 884,
      y: 552,
      title: '学习',
      followsParent: ['purse'],
    }),
    place(comboSymbolRow, { name: 'zl', index: 11, x: INFO_PANEL.x + 28, y: 390 }),
    picture(icon('noto:coin', 52), { index: 12, x: 656, y: 570 }),
    list(MethodNumber, {
      name: 'list',
      index: 13,
      x: 126,
      y: 240,
      width: METHOD_CARD_SIZE * 4 + 30,
      height: METHOD_CARD_SIZE * 3 + 40,
      layout: 'flow',
      gap: 10,
      lineGap: 14,
      scroll: 'none',
      select: 'single',
    }),
    place(coinCounterPill('FishCoins', p, 210), { name: 'coinLabel', index: 14, x: 126, y: 592 }),
    text('蓄满力后，按口诀放连招', { ...infoLine(340, 26), alpha: 0.8 }),
  ]),
});
