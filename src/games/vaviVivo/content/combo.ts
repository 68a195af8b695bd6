import type { ComponentSource, PartSource } from '#kit';
import {
  component,
  cover,
  darkText,
  hudPanel,
  innerPanel,
  label,
  list,
  panel,
  picture,
  place,
  primaryButton,
  row,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { methodPictures } from './methods.ts';
import { dusk as p } from './palette.ts';
import { OrderSlot, OrderSlot2, symbolButtons } from './symbols.ts';

const symbolIndexes = [0, 1, 2, 3, 4, 5] as const;

/** A learnt fishing method and its combo. */
export const learntMethodRow: ComponentSource = label('SkillItem', 440, 80, {
  parts: [
    cover(row(p), 0, 0, 440, 76, { index: 0 }),
    ...symbolIndexes.map((i) => place(OrderSlot, { name: `sk${i}`, index: 1 + i, x: 88 + i * 56, y: 12 })),
    picture(methodPictures.ff1!, { name: 'icon', x: 10, y: 6, width: 62, height: 62 }),
  ],
});

/** The symbols of a combo, such as those that the player has entered. */
export const comboSymbolRow: ComponentSource = component('OrderBox', 464, 84, {
  clickThrough: true,
  parts: [
    cover(hudPanel(p), 0, 0, 464, 84, { index: 0 }),
    ...symbolIndexes.map((i) => place(OrderSlot2, { name: `sk${i}`, index: 1 + i, x: 14 + i * 74, y: 9 })),
  ],
});

const [BUTTON_SIZE, BUTTON_GAP] = [124, 16];
/** Code relies on this order: the button for symbol 3 comes before the one for symbol 2. */
const symbolsInChildOrder = [0, 1, 3, 2, 4, 5];

/** The background of the panel, with an area for the list of methods. */
const comboBackground = component('ComboGround', 1140, 540, {
  clickThrough: true,
  parts: [cover(panel(p), 0, 0, 1140, 540), cover(innerPanel(p), 30, 64, 456, 448)],
});

export const comboInput: ComponentSource = component('useSkComp', 1140, 540, {
  id: 'r579q5',
  parts: [
    place(comboBackground, { index: 0 }),
    ...symbolsInChildOrder.map((symbol, i): PartSource => {
      const [column, row] = [symbol % 3, Math.floor(symbol / 3)];
      return place(symbolButtons[symbol]!, {
        name: `btn${symbol}`,
        index: 1 + i,
        x: 628 + column * (BUTTON_SIZE + BUTTON_GAP) + BUTTON_SIZE / 2,
        y: 150 + row * (BUTTON_SIZE + BUTTON_GAP) + BUTTON_SIZE / 2,
      });
    }),
    text('照着口诀依次点', { x: 38, y: 16, width: 440, height: 46, ...darkText(p, 30) }),
  ],
});

export const comboPanel: ComponentSource = component('SkillPanelComp', 1140, 540, {
  parts: [
    place(comboInput, { name: 'btnGroup', index: 0 }),
    place(comboSymbolRow, { name: 'zl', index: 1, x: 520, y: 50 }),
    list(learntMethodRow, {
      name: 'skList',
      index: 2,
      x: 38,
      y: 72,
      width: 440,
      // Ends within the sixth row, so that the player notices that the list can be scrolled.
      height: 434,
      layout: 'column',
      gap: 2,
    }),
    text('10', {
      name: 'timeTF',
      index: 3,
      x: 1000,
      y: 46,
      width: 110,
      height: 90,
      ...whiteTextOn('#d8603c', 64),
    }),
    place(primaryButton('UseButton', p, 268, 76, uiIcon('bolt', 44)), {
      name: 'useBtn',
      index: 4,
      x: 696,
      y: 436,
      title: '发动',
    }),
  ],
});
