import type { ListSource, PartSource } from '#kit';
import {
  component,
  cover,
  freePlaces,
  inked,
  inMiddle,
  innerPanel,
  list,
  place,
  slot,
  text,
  windowCloser,
  windowGround,
} from '#kit';
import { SchoolGoodsItem } from './goods.ts';
import { midnight as p } from './palette.ts';
import { hand } from './pointer.ts';

const BAG = { title: '背包', x: 0, y: 40, width: 640, height: 580 } as const;
const FOUND = { title: '找到的东西', x: 0, y: 40, width: 400, height: 400 } as const;
const SLOTS = { layout: 'flow', gap: 8, scroll: 'y', select: 'none' } as const;

/** What the player carries, and what was found. */
const bagList = list(SchoolGoodsItem, {
  name: 'bagList',
  index: 2,
  x: 354,
  y: 162,
  width: 572,
  height: 476,
  ...SLOTS,
  pages: { type: { found: { x: 594 } } },
});
const boxList = list(SchoolGoodsItem, {
  name: 'boxList',
  index: 6,
  x: 160,
  y: 166,
  width: 284,
  height: 190,
  ...SLOTS,
  only: { type: ['found'] },
});
const [BAG_X, FOUND_X, PANEL_Y] = [320, 100, 50];
const placesOf = (bag: ListSource, panelX: number) =>
  freePlaces(slot(p), { ...bag, x: (bag.x ?? 0) - panelX, y: (bag.y ?? 0) - PANEL_Y });

const panel = (name: string, frame: typeof BAG | typeof FOUND, more: readonly PartSource[]) =>
  component(name, frame.width, frame.y + frame.height, {
    hollow: true,
    parts: [windowGround(`${name}Ground`, p, frame, more)],
  });

const bagPanel = panel('BagPanel', BAG, [cover(innerPanel(p), 20, 100, 600, 500), placesOf(bagList, BAG_X)]);
const foundPanel = panel('FoundPanel', FOUND, [
  cover(innerPanel(p), 42, 100, 316, 220),
  placesOf(boxList, FOUND_X),
]);

export const BagWnd = component('BagWnd', 1280, 720, {
  hollow: true,
  controllers: { type: ['bag', 'found'] },
  parts: inMiddle([
    place(bagPanel, { index: 0, x: BAG_X, y: PANEL_Y, pages: { type: { found: { x: 560 } } } }),
    place(foundPanel, { index: 1, x: FOUND_X, y: PANEL_Y, only: { type: ['found'] } }),
    bagList,
    text('', {
      name: 'bag',
      index: 4,
      x: 780,
      y: 104,
      width: 130,
      height: 42,
      ...inked(p, 26),
      align: 'right',
      pages: { type: { found: { x: 1020 } } },
    }),
    boxList,
    text('', {
      name: 'boxTF',
      index: 7,
      x: 120,
      y: 390,
      width: 360,
      height: 50,
      ...inked(p, 26),
      only: { type: ['found'] },
    }),
    windowCloser({ x: 320, y: 90, width: BAG.width }, { index: 8, pages: { type: { found: { x: 1182 } } } }),
    hand,
  ]),
});
