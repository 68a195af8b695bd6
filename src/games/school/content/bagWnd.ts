import type { ListSource } from '#kit';
import {
  card,
  colorPanel,
  component,
  cover,
  darkText,
  emptySlots,
  innerPanel,
  label,
  list,
  picture,
  pinToCenter,
  place,
  shape,
  slot,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { softRays } from '#shell/content/scenes/softRays';
import { SchoolGoodsItem } from './goods.ts';
import { hallway } from './hallwayPiece.ts';
import { midnight as p } from './palette.ts';
import { hand } from './pointer.ts';
import { openBox } from './scenes.ts';

const BAG = { title: '背包', x: 0, y: 40, width: 640, height: 580 } as const;
const FOUND = { ...BAG, title: '找到的东西', width: 400 } as const;
const WORN = { ...FOUND, title: '装备' } as const;
const SLOTS = { layout: 'flow', gap: 8, scroll: 'y', select: 'none' } as const;

/** What the player carries, and what was found. */
const bagList = list(SchoolGoodsItem, {
  name: 'bagList',
  index: 2,
  x: 594,
  y: 162,
  width: 572,
  height: 476,
  ...SLOTS,
});
const boxList = list(SchoolGoodsItem, {
  name: 'boxList',
  index: 6,
  x: 160,
  y: 166,
  width: 284,
  height: 190,
  ...SLOTS,
  visibleOn: { type: ['found'] },
});
const [BAG_X, FOUND_X, PANEL_Y] = [560, 100, 50];
const placesOf = (bag: ListSource, panelX: number) =>
  emptySlots(slot(p), { ...bag, x: (bag.x ?? 0) - panelX, y: (bag.y ?? 0) - PANEL_Y });

const bagPanel = component('BagPanel', BAG.width, BAG.y + BAG.height, {
  clickThrough: true,
  parts: [
    windowBackground('BagPanelGround', p, BAG, [
      cover(innerPanel(p), 20, 100, 600, 500),
      placesOf(bagList, BAG_X),
    ]),
  ],
});

const SEARCHED = { x: 42, y: 400, width: 316, height: 190 } as const;
/** As long as anything is left, "light" shines out of the box. */
const foundPanel = component('FoundPanel', FOUND.width, FOUND.y + FOUND.height, {
  clickThrough: true,
  parts: [
    windowBackground('FoundPanelGround', p, FOUND, [
      cover(innerPanel(p), 42, 100, 316, 220),
      placesOf(boxList, FOUND_X),
      place(hallway('FoundHallway', { ...SEARCHED, corner: 12, paint: 60, floor: 130 }), SEARCHED),
    ]),
    softRays(FOUND.width / 2, SEARCHED.y + 96, 190, { name: 'light' }),
    picture(openBox, { x: FOUND.width / 2, y: SEARCHED.y + 158 }),
  ],
});

const ROW = { width: 328, height: 88 } as const;

/** What he has in hand or on: "icon", "title", and what it is good for. */
const wornRow = label('WornRow', ROW.width, ROW.height, {
  parts: [
    cover(card(p), 0, 0, ROW.width, ROW.height),
    cover(colorPanel('#bfe0d2', p.round), 10, 8, 72, 66),
    picture(null, { name: 'icon', x: 14, y: 9, width: 64, height: 64, fit: 'contain' }),
    text('', { name: 'title', x: 96, y: 6, width: 224, height: 40, ...darkText(p, 28), align: 'left' }),
    text('', {
      name: 'about',
      x: 96,
      y: 44,
      width: 224,
      height: 32,
      ...darkText(p, 24),
      align: 'left',
      alpha: 0.75,
    }),
  ],
});

const STAGE = { x: 36, y: 98, width: ROW.width, height: 290 } as const;
const FLOOR = 232;
/** The player as he is, in a piece of the hallway. */
const wornPanel = component('WornPanel', WORN.width, WORN.y + WORN.height, {
  clickThrough: true,
  parts: [
    windowBackground('WornGround', p, WORN, [
      place(hallway('WornHallway', { ...STAGE, corner: 12, paint: 150, floor: FLOOR }), STAGE),
      softRays(WORN.width / 2, STAGE.y + 150, 280),
    ]),
    shape('none', { name: 'hero', x: WORN.width / 2, y: STAGE.y + FLOOR + 28 }),
    place(wornRow, { name: 'dress', x: STAGE.x, y: 402 }),
    place(wornRow, { name: 'gun', x: STAGE.x, y: 500 }),
  ],
});

export const BagWnd = component('BagWnd', 1280, 720, {
  clickThrough: true,
  controllers: { type: ['bag', 'found'] },
  parts: pinToCenter([
    place(bagPanel, { index: 0, x: BAG_X, y: PANEL_Y }),
    place(foundPanel, { name: 'found', index: 1, x: FOUND_X, y: PANEL_Y, visibleOn: { type: ['found'] } }),
    bagList,
    text('', {
      name: 'bag',
      index: 4,
      x: 1020,
      y: 104,
      width: 130,
      height: 42,
      ...darkText(p, 26),
      align: 'right',
    }),
    boxList,
    text('', {
      name: 'boxTF',
      index: 7,
      x: 120,
      y: 384,
      width: 360,
      height: 50,
      ...darkText(p, 26),
      visibleOn: { type: ['found'] },
    }),
    windowCloseButton({ x: BAG_X, y: 90, width: BAG.width }, { index: 8 }),
    place(wornPanel, { name: 'worn', x: FOUND_X, y: PANEL_Y, visibleOn: { type: ['bag'] } }),
    hand,
  ]),
});
