import type { Color } from '#kit';
import {
  button,
  coloredSlot,
  cover,
  label,
  picture,
  selectionFrame,
  shape,
  slot,
  text,
  whiteTextOn,
} from '#kit';
import { wild } from '../palette.ts';

export const SLOT_SIZE = 88;
const slotFace = (color: Color) => coloredSlot(color, undefined, wild.round);
/** The backgrounds for weapons, for other items, and for empty slots. */
const slotBackgrounds = {
  weapon: slotFace('#f3e0b4'),
  other: slotFace('#c4e3b0'),
  free: slot(wild),
} as const;

/** A light background below the red number of an item that the player doesn't have enough of. */
const shortageBackground = shape('rect', {
  x: 5,
  y: SLOT_SIZE - 32,
  width: SLOT_SIZE - 10,
  height: 27,
  radius: 9,
  color: '#fffaf0',
  visibleOn: { purse: ['short'] },
});

const slotBackground = (size: number) =>
  cover(slotBackgrounds.weapon, 0, 0, size, size, {
    pages: { c1: { other: { art: slotBackgrounds.other }, free: { art: slotBackgrounds.free } } },
  });
const iconAndAmount = (size: number) => [
  picture(null, {
    name: 'icon',
    x: size / 2,
    y: size / 2,
    width: size * 0.78,
    height: size * 0.78,
    anchor: [0.5, 0.5],
    fit: 'contain',
  }),
  text('', {
    name: 'title',
    x: 5,
    y: size - 32,
    width: size - 13,
    height: 30,
    ...whiteTextOn('#5b6470', 23),
    outlineColor: '#33261f',
    align: 'right',
  }),
];

/** An item in a bag, a shop or a recipe. */
export const itemSlot = button('ToolBtn', SLOT_SIZE, SLOT_SIZE, {
  id: 'i1aopt',
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'], c1: Object.keys(slotBackgrounds), purse: ['enough', 'short'] },
  parts: [
    slotBackground(SLOT_SIZE),
    shortageBackground,
    ...iconAndAmount(SLOT_SIZE),
    cover(selectionFrame(wild), 0, 0, SLOT_SIZE, SLOT_SIZE, { visibleOn: { button: ['selected'] } }),
  ],
});

/** A larger slot that can't be clicked. */
export const largeItemSlot = label('IconLabel1', 128, 128, {
  controllers: { c1: Object.keys(slotBackgrounds) },
  parts: [slotBackground(128), ...iconAndAmount(128)],
});
