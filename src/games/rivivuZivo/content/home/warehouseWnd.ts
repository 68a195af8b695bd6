/*
 * Lays out the window in which items move between the bag and the warehouse. Both lists have the
 * same upper edge and height, and their items share the parts for icon and number. The widths are
 * computed from the slot sizes, so that whole columns fit. The titled panels belong to the screen
 * background and therefore lie behind the lists.
 */
import type { PartSource } from '#kit';
import {
  button,
  component,
  cover,
  darkText,
  innerPanel,
  list,
  pinToCenter,
  place,
  selectionFrame,
  slot,
  text,
  whiteTextOn,
} from '#kit';
import { campusPalette } from '../palette.ts';
import { screenBackground, screenCloseButton } from './frame.ts';
import { iconItem } from './iconItem.ts';

const SLOT_SIZE = 84;
/** With this size, a sixth row is partly visible, so that the player notices that the list can be scrolled. */
const BAG_SLOT_SIZE = 76;
/**
 * The lists use the same gap as the computation of their size. If the two differed, the columns
 * would no longer fit exactly.
 */
const SLOT_GAP = 6;
/**
 * Length of a row or column of slots, without a gap after the last: 8 slots of 84 take 8 * 90 - 6
 * = 714.
 */
const slotRowLength = (count: number, slotSize = SLOT_SIZE) => count * (slotSize + SLOT_GAP) - SLOT_GAP;
/** Upper edge of both lists. */
const LIST_Y = 216;
/**
 * Room for five rows of the warehouse, 444 units. With eight columns, that makes 40 slots, and
 * this list doesn't scroll.
 */
const LIST_HEIGHT = slotRowLength(5);

/**
 * Icon and number of an item. The icon is drawn for 96 units and shrunk to leave 4 on each side: a
 * slot of 84 gives 76 / 96, about 0.79. Slots of the bag pass no condition, because their button
 * has no controller "has".
 */
const itemParts = (slotSize: number, visibleOn?: PartSource['visibleOn']): PartSource[] => [
  place(iconItem, {
    name: 'Icon',
    index: 4,
    x: 4,
    y: 4,
    scaleX: (slotSize - 8) / 96,
    scaleY: (slotSize - 8) / 96,
    visibleOn,
  }),
  text('', {
    name: 'title',
    x: 8,
    y: slotSize - 34,
    width: slotSize - 16,
    height: 30,
    ...whiteTextOn('#5b6470', 24),
    align: 'right',
    visibleOn,
  }),
];

/** An item of the bag. The player selects it to move it to the warehouse. */
const ckBagItem = button('CkBagItem', BAG_SLOT_SIZE, BAG_SLOT_SIZE, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    cover(slot(campusPalette), 0, 0, BAG_SLOT_SIZE, BAG_SLOT_SIZE),
    ...itemParts(BAG_SLOT_SIZE),
    cover(selectionFrame(campusPalette), 0, 0, BAG_SLOT_SIZE, BAG_SLOT_SIZE, {
      visibleOn: { button: ['selected'] },
    }),
  ],
});

/** A slot of the warehouse. */
const ckItem = button('CkItem', SLOT_SIZE, SLOT_SIZE, {
  controllers: { button: ['up', 'down'], has: ['no', 'yes'] },
  parts: [
    cover(slot(campusPalette), 0, 0, SLOT_SIZE, SLOT_SIZE, { pages: { button: { down: { alpha: 0.7 } } } }),
    ...itemParts(SLOT_SIZE, { has: ['yes'] }),
  ],
});

const bagArea = { x: 100, y: LIST_Y, width: slotRowLength(4, BAG_SLOT_SIZE), height: LIST_HEIGHT };
/**
 * The panels extend 10 units beyond the lists on either side. The bag's ends at 432 and this one
 * starts at 452, which leaves 20 between them.
 */
const warehouseArea = { x: 462, y: LIST_Y, width: slotRowLength(8), height: LIST_HEIGHT };
const titledPanel = (title: string, { x, width }: { readonly x: number; readonly width: number }) => [
  cover(innerPanel(campusPalette), x - 10, LIST_Y - 52, width + 20, LIST_HEIGHT + 62),
  text(title, { x, y: LIST_Y - 46, width, height: 40, ...darkText(campusPalette, 24) }),
];

/** The bag on the left, and the slots of the warehouse on the right. */
export const warehouseWnd = component('WarehouseWnd', 1280, 720, {
  id: 'ap8g5r',
  parts: pinToCenter([
    screenBackground('WarehouseGround', '仓库', [
      ...titledPanel('背包', bagArea),
      ...titledPanel('仓库里的不会丢 · 先点背包里的东西，再点空格', warehouseArea),
    ]),
    screenCloseButton(4),
    list(ckBagItem, {
      name: 'bagList',
      index: 5,
      ...bagArea,
      layout: 'flow',
      gap: SLOT_GAP,
      select: 'single',
    }),
    list(ckItem, {
      name: 'ckList',
      index: 6,
      ...warehouseArea,
      layout: 'flow',
      gap: SLOT_GAP,
      scroll: 'none',
      select: 'none',
    }),
    text('空空的，\n去学校里找宝物吧', {
      name: 'emptyTF',
      ...bagArea,
      ...darkText(campusPalette, 22),
      alpha: 0.7,
    }),
  ]),
});
