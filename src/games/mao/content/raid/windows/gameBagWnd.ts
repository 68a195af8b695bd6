/*
 * Lays out the bag window of a raid, with three armour slots above two gun cards on the left and
 * the scrolling item list on the right. The positions are computed once and reused: the slot icons
 * for empty equipment take the same coordinates as the slots, and the empty bag hint fills the
 * same area as the list. The `warns` controller swaps the usage tip for a warning about losing the
 * accessories of the first gun.
 */
import {
  component,
  cover,
  crate,
  darkText,
  icon,
  innerPanel,
  list,
  picture,
  place,
  SHORTAGE_COLOR,
  scaled,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { bagGoodsItem } from '../../goods/bagGoodsItem.ts';
import { emptySlotIcons } from '../../goods/emptySlotIcons.ts';
import { equippedCat } from '../../goods/equippedCat.ts';
import { equipmentLabel, gunCard } from '../../goods/items.ts';
import { camp } from '../../palette.ts';

const [WIDTH, HEIGHT] = [1080, 660];
/**
 * The frame starts at y 40 and ends at the window's bottom edge, 660.
 */
const frame = { title: '背包', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 };
/**
 * The width of one slot plus a gap of 22, so the slots keep their spacing if the label changes its
 * size.
 */
const SLOT_STEP = equipmentLabel.width + 22;
/**
 * Slot 0 starts at x 40, and each further slot is one step to the right on the same line.
 */
const slotPosition = (i: number) => ({ x: 40 + i * SLOT_STEP, y: 100 });
/** Position of a gun below the three armour slots. */
const gunPosition = (i: number) => ({ x: 40, y: 250 + i * (gunCard.height + 8) });
const CAT_POSITION = { x: 416, y: 494 } as const;
/**
 * Runs from y 150 to 630, which leaves 30 below it inside the frame. The panel behind it is 8
 * wider on either side and starts 8 higher, and the list itself is 6 shorter, so its rows end
 * before the panel does.
 */
const LIST_AREA = { x: 520, y: 150, width: bagGoodsItem.width, height: HEIGHT - 180 } as const;

/** Explains how to find items while the bag is empty. */
const emptyBagHint = component('EmptyBag', LIST_AREA.width, LIST_AREA.height, {
  clickThrough: true,
  parts: [
    picture(scaled(1.5, crate(camp)), { x: LIST_AREA.width / 2, y: 230 }),
    text('打倒敌兵，打开箱子\n捡到的东西都装在这里', {
      y: 270,
      width: LIST_AREA.width,
      height: 90,
      ...darkText(camp, 28),
    }),
  ],
});

/** The bag during a raid: the equipment on the left, the package on the right. */
export const gameBagWnd = component('GameBagWnd', WIDTH, HEIGHT, {
  controllers: { warns: ['no', 'yes'] },
  parts: [
    windowBackground('GameBagGround', camp, frame, [
      picture(icon('noto:backpack', 44), { x: LIST_AREA.x + 6, y: 98 }),
      cover(innerPanel(camp), LIST_AREA.x - 8, LIST_AREA.y - 8, LIST_AREA.width + 16, LIST_AREA.height + 10),
    ]),
    windowCloseButton(frame, { index: 2 }),
    place(equipmentLabel, { name: 'tk', index: 3, ...slotPosition(0) }),
    place(equipmentLabel, { name: 'yf', index: 4, ...slotPosition(1) }),
    place(equipmentLabel, { name: 'bb', index: 5, ...slotPosition(2) }),
    place(gunCard, { name: 'gun0', index: 6, ...gunPosition(0) }),
    place(gunCard, { name: 'gun1', index: 7, ...gunPosition(1) }),
    list(bagGoodsItem, {
      name: 'list',
      index: 8,
      ...LIST_AREA,
      height: LIST_AREA.height - 6,
      layout: 'column',
      gap: 8,
      select: 'none',
    }),
    place(equippedCat, { name: 'mao', ...CAT_POSITION }),
    place(emptyBagHint, { name: 'empty', ...LIST_AREA }),
    ...emptySlotIcons([slotPosition(0), slotPosition(1), slotPosition(2)], [gunPosition(0), gunPosition(1)]),
    text('', {
      name: 'weight',
      x: LIST_AREA.x + 58,
      y: 102,
      width: 130,
      height: 40,
      ...darkText(camp, 26),
      align: 'left',
    }),
    text('点一下物品，可以装备或丢弃', {
      x: LIST_AREA.x + 190,
      y: 104,
      width: 320,
      height: 36,
      ...darkText(camp, 22),
      align: 'right',
      pages: { warns: { yes: { text: '换下第一把枪，它的配件会丢！', color: SHORTAGE_COLOR } } },
    }),
  ],
});
