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
import { campus } from '../palette.ts';
import { screenCloser, screenGround } from './frame.ts';
import { iconItem } from './iconItem.ts';

const SIZE = 84;
const GAP = 6;
const across = (count: number) => count * (SIZE + GAP) - GAP;
/** Where both lists begin. */
const TOP = 216;
const HEIGHT = across(5);

const things = (visibleOn?: PartSource['visibleOn']): PartSource[] => [
  place(iconItem, { name: 'Icon', index: 4, x: 4, y: 4, scaleX: 76 / 96, scaleY: 76 / 96, visibleOn }),
  text('', {
    name: 'title',
    x: 8,
    y: SIZE - 34,
    width: SIZE - 16,
    height: 30,
    ...whiteTextOn('#5b6470', 24),
    align: 'right',
    visibleOn,
  }),
];

const ckBagItem = button('CkBagItem', SIZE, SIZE, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    cover(slot(campus), 0, 0, SIZE, SIZE),
    ...things(),
    cover(selectionFrame(campus), 0, 0, SIZE, SIZE, { visibleOn: { button: ['selected'] } }),
  ],
});

/** One of the forty places of the warehouse. */
const ckItem = button('CkItem', SIZE, SIZE, {
  controllers: { button: ['up', 'down'], has: ['no', 'yes'] },
  parts: [
    cover(slot(campus), 0, 0, SIZE, SIZE, { pages: { button: { down: { alpha: 0.7 } } } }),
    ...things({ has: ['yes'] }),
  ],
});

const bag = { x: 100, y: TOP, width: across(3), height: HEIGHT };
const store = { x: 462, y: TOP, width: across(8), height: HEIGHT };
const over = (title: string, { x, width }: { readonly x: number; readonly width: number }) => [
  cover(innerPanel(campus), x - 10, TOP - 52, width + 20, HEIGHT + 62),
  text(title, { x, y: TOP - 46, width, height: 40, ...darkText(campus, 24) }),
];

export const warehouseWnd = component('WarehouseWnd', 1280, 720, {
  id: 'ap8g5r',
  parts: pinToCenter([
    screenGround('WarehouseGround', '仓库', [
      ...over('背包', bag),
      ...over('仓库里的不会丢 · 先点背包里的东西，再点空格', store),
    ]),
    screenCloser(4),
    list(ckBagItem, { name: 'bagList', index: 5, ...bag, layout: 'flow', gap: GAP, select: 'single' }),
    list(ckItem, {
      name: 'ckList',
      index: 6,
      ...store,
      layout: 'flow',
      gap: GAP,
      scroll: 'none',
      select: 'none',
    }),
    text('空空的，\n去学校里找宝物吧', { name: 'emptyTF', ...bag, ...darkText(campus, 22), alpha: 0.7 }),
  ]),
});
