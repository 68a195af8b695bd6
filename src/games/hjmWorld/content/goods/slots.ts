import type { BasePartSource, Color } from '#kit';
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
const slotFace = (color: Color) => coloredSlot(color, undefined, wild.roundness);
/** The backgrounds for weapons, for other items, and for empty slots. */
const slotBackgrounds = {
  weapon: slotFace('#f3e0b4'),
  other: slotFace('#c4e3b0'),
  free: slot(wild),
} as const;

/** In recipes, the picture is above the number. In bags, it fills the slot, and the number is in front of it. */
const slotUses = ['bag', 'recipe'] as const;
const RECIPE_ICON = { y: 31, width: 56, height: 56 } as const;
/** Numbers such as "0/10" are in the middle of the light background. */
const RECIPE_NUMBER = { x: -3, y: SLOT_SIZE - 34 } as const;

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
const itemIcon = (size: number, options: BasePartSource = {}) =>
  picture(null, {
    name: 'icon',
    x: size / 2,
    y: size / 2,
    width: size * 0.78,
    height: size * 0.78,
    anchor: [0.5, 0.5],
    fit: 'contain',
    ...options,
  });
/** The number of items in the lower right corner, inside the frame of the selected slot. */
const itemCount = (size: number, options: BasePartSource = {}) =>
  text('', {
    name: 'title',
    x: 4,
    y: size - 37,
    width: size - 15,
    height: 30,
    ...whiteTextOn('#5b6470', 23),
    outlineColor: '#33261f',
    align: 'right',
    ...options,
  });

/** An item in a bag, a shop or a recipe. */
export const itemSlot = button('ToolBtn', SLOT_SIZE, SLOT_SIZE, {
  id: 'i1aopt',
  button: { mode: 'radio' },
  controllers: {
    button: ['up', 'selected'],
    c1: Object.keys(slotBackgrounds),
    purse: ['enough', 'short'],
    use: slotUses,
  },
  parts: [
    slotBackground(SLOT_SIZE),
    shortageBackground,
    itemIcon(SLOT_SIZE, { pages: { use: { recipe: RECIPE_ICON } } }),
    itemCount(SLOT_SIZE, { pages: { use: { recipe: RECIPE_NUMBER } } }),
    cover(selectionFrame(wild), 0, 0, SLOT_SIZE, SLOT_SIZE, { visibleOn: { button: ['selected'] } }),
  ],
});

/** A larger slot that can't be clicked. */
export const largeItemSlot = label('IconLabel1', 128, 128, {
  controllers: { c1: Object.keys(slotBackgrounds) },
  parts: [slotBackground(128), itemIcon(128), itemCount(128)],
});
