/*
 * Builds the windows for a single item and for the raid package. The two item windows share a
 * frame, the details and the controllers for quality and comparison, and differ in their buttons.
 * The package window shows stored items in a scrolling list, with the weight and a button for all
 * items below it. Texts without content and the named parts are there to be filled or handled by
 * name.
 */
import {
  buyButton,
  component,
  darkText,
  emptySlots,
  icon,
  list,
  normalButton,
  picture,
  place,
  pointingHand,
  primaryButton,
  slot,
  text,
  uiIcon,
  windowFrame,
} from '#kit';
import { camp } from '../palette.ts';
import { comparisonController } from './comparison.ts';
import { goodsDetails } from './details.ts';
import { storedItem } from './items.ts';
import { qualityController } from './quality.ts';

const [WIDTH, HEIGHT] = [640, 470];
/**
 * The frame starts 40 below the top of the component, and its height is reduced by the same 40 so
 * that it ends exactly at the bottom edge.
 */
const frame = { title: '物品', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 };
/**
 * The buttons span 370 to 440, which leaves 30 below them. On the page `worn`, three buttons of
 * 180 start at 36, 230 and 424, so the row ends at 604, as far from the edge as it starts. On the
 * other pages two buttons at 120 and 340 fill 120 to 520, again centred. A new width needs new x
 * values.
 */
const buttonArea = { width: 180, height: 70, y: HEIGHT - 100 } as const;
const buttonSize = [buttonArea.width, buttonArea.height] as const;

/** The details of an item in the warehouse, with buttons to sell, pack or equip it. */
export const goodsActionWnd = component('GoodsActionWnd', WIDTH, HEIGHT, {
  controllers: { ...qualityController, ...comparisonController, use: ['worn', 'carried', 'sold'] },
  parts: [
    ...windowFrame(camp, frame),
    ...goodsDetails(36, 110, WIDTH - 72),
    // The most useful button is on the right, where the thumb is.
    place(buyButton('SellButton', camp, ...buttonSize), {
      name: 'sellBtn',
      x: 36,
      y: buttonArea.y,
      title: '出售',
      pages: { use: { carried: { x: 120 }, sold: { x: 340 } } },
    }),
    place(normalButton('InBagButton', camp, ...buttonSize), {
      name: 'inBagBtn',
      x: 230,
      y: buttonArea.y,
      title: '放入背包',
      pages: { use: { carried: { x: 340 }, sold: { x: 120 } } },
    }),
    place(primaryButton('EquipButton', camp, ...buttonSize), {
      name: 'eqBtn',
      x: 424,
      y: buttonArea.y,
      title: '装备',
      visibleOn: { use: ['worn'] },
    }),
    place(pointingHand('GoodsActionHand'), { name: 'hand', visible: false }),
  ],
});

/** The details of an equipped or packed item, with a button that moves it to the warehouse. */
export const bagItemWnd = component('BagItemWnd', WIDTH, HEIGHT, {
  controllers: { ...qualityController, ...comparisonController },
  parts: [
    ...windowFrame(camp, frame),
    ...goodsDetails(36, 110, WIDTH - 72),
    place(primaryButton('InWarehouseButton', camp, 260, buttonArea.height), {
      name: 'inCkBtn',
      x: (WIDTH - 260) / 2,
      y: buttonArea.y,
      title: '放回仓库',
    }),
  ],
});

const BAG_FRAME = { title: '战斗背包', x: 0, y: 40, width: 800, height: 560 } as const;

/**
 * Kept in a constant because the window uses it twice: for the empty slots, which come first and
 * so lie behind, and as the list itself. The width is 724, so five items of 136 with gaps of 10
 * fit in a row, as they take 720.
 */
const packageList = list(storedItem, {
  name: 'list',
  x: 40,
  y: 116,
  width: BAG_FRAME.width - 76,
  height: 374,
  layout: 'flow',
  gap: 10,
  lineGap: 10,
  scroll: 'y',
  select: 'none',
});

/** The raid package at the base. */
export const packageWnd = component('PackageWnd', BAG_FRAME.width, BAG_FRAME.y + BAG_FRAME.height, {
  parts: [
    ...windowFrame(camp, BAG_FRAME),
    emptySlots(slot(camp), packageList),
    packageList,
    text('背包是空的，去仓库里挑点东西吧', {
      name: 'empty',
      x: 60,
      y: 452,
      width: BAG_FRAME.width - 120,
      height: 40,
      ...darkText(camp, 24),
    }),
    picture(icon('game-icons:weight', 40, camp.ink), { x: 48, y: 518 }),
    text('', {
      name: 'weight',
      x: 98,
      y: 516,
      width: 240,
      height: 44,
      size: 30,
      color: camp.ink,
      align: 'left',
      valign: 'middle',
    }),
    place(primaryButton('AllInWarehouseButton', camp, 300, 72, uiIcon('home', 38)), {
      name: 'allInCkBtn',
      x: BAG_FRAME.width - 340,
      y: 504,
      title: '全部放回仓库',
    }),
  ],
});
