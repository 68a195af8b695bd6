/*
 * Builds the bag at the right edge of the screen and the window with the details of one item. The
 * item list is defined once and used twice: BagWnd shows it, and the panel behind it takes its
 * measurements to draw empty slots. The panel therefore has to lie below the list, and both must
 * keep the same position on the screen.
 */
import {
  closeButton,
  colorPanel,
  component,
  cover,
  dangerButton,
  darkText,
  emptySlots,
  innerPanel,
  list,
  panel,
  picture,
  pinnedRight,
  place,
  primaryButton,
  ribbonTitle,
  slot,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { BagSlot } from '../goods.ts';
import { dusk as p } from '../palette.ts';
import { hintHand } from './parts.ts';

const BAG_PANEL = { width: 520, y: 60, height: 620 } as const;
/**
 * Uses screen coordinates: x is 1280 - 520 + 30 = 790.
 */
const itemList = list(BagSlot, {
  name: 'bagList',
  index: 2,
  x: 1280 - BAG_PANEL.width + 30,
  y: BAG_PANEL.y + 78,
  width: 460,
  height: 460,
  layout: 'flow',
  gap: 10,
  scroll: 'y',
  select: 'none',
  ...pinnedRight,
});
/**
 * The empty slots copy the layout of the list, but x is counted from the panel here. The panel
 * stands at 760, so 30 puts them at 790, exactly under the items.
 */
const bagPanel = component('BagPanel', BAG_PANEL.width, 720, {
  parts: [
    cover(panel(p), 0, BAG_PANEL.y, BAG_PANEL.width + 40, BAG_PANEL.height),
    cover(innerPanel(p), 18, BAG_PANEL.y + 66, BAG_PANEL.width - 36, 484),
    emptySlots(slot(p), { ...itemList, x: 30 }),
    ...ribbonTitle(p, '背包', { x: 90, y: BAG_PANEL.y - 36, width: 340 }),
    text('点一下，看看能不能换上', {
      x: 24,
      y: BAG_PANEL.y + BAG_PANEL.height - 68,
      width: BAG_PANEL.width - 48,
      height: 44,
      ...darkText(p, 26),
    }),
  ],
});
/**
 * The list comes after the panel, so items cover the empty slots.
 */
export const BagWnd = component('BagWnd', 1280, 720, {
  clickThrough: true,
  parts: [
    place(closeButton('BagClose'), {
      name: 'closeBtn',
      index: 0,
      x: 1280 - BAG_PANEL.width - 40,
      y: 110,
      ...pinnedRight,
    }),
    place(bagPanel, { name: 'bg', index: 1, x: 1280 - BAG_PANEL.width, ...pinnedRight }),
    itemList,
    hintHand,
  ],
});

const ITEM_WINDOW = { title: '物品', x: 0, y: 40, width: 620, height: 400 } as const;
/**
 * Two texts share this box, the description and the note on what a material is for. They would
 * overlap, so only one may be visible at a time.
 */
const ITEM_DESCRIPTION = {
  x: 256,
  y: 166,
  width: 330,
  height: 130,
  ...darkText(p, 28),
  align: 'left',
  valign: 'top',
} as const;
export const ItemInfoWnd = component('ItemInfoWnd', ITEM_WINDOW.width, ITEM_WINDOW.y + ITEM_WINDOW.height, {
  parts: [
    windowBackground('ItemGround', p, ITEM_WINDOW, [
      cover(colorPanel('#e3c6e0', p.roundness), 40, 104, 190, 190),
    ]),
    windowCloseButton(ITEM_WINDOW, { index: 1 }),
    picture(null, { name: 'icon', index: 2, x: 62, y: 126, width: 146, height: 146, fit: 'contain' }),
    place(primaryButton('WearButton', p, 220, 80), {
      name: 'eqBtn',
      index: 3,
      x: 360,
      y: 332,
      title: '换上',
    }),
    // Far from the other button, because it throws away all items of this kind. The game adds their number to the
    // title.
    place(dangerButton('DropButton', p, 190, 64), { name: 'dqBtn', index: 4, x: 40, y: 340, title: '丢掉' }),
    text('', {
      name: 'name',
      index: 5,
      x: 256,
      y: 104,
      width: 330,
      height: 54,
      ...darkText(p, 38),
      align: 'left',
    }),
    text('', { name: 'info', index: 6, ...ITEM_DESCRIPTION }),
    text('在城墙商店兑换装备', { name: 'materialUse', ...ITEM_DESCRIPTION }),
  ],
});
