import type { ComponentSource, PartSource } from '#kit';
import {
  component,
  list,
  picture,
  pinToCenter,
  place,
  pointingHand,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { iconLabel, SLOT, toolBtn } from '../goods/slots.ts';
import { coinLabel } from '../hud/money.ts';
import { wild } from '../palette.ts';
import { anvil } from './anvil.ts';
import { line } from './facts.ts';
import { coin, field, ink, large, priceGround, priceText } from './frame.ts';
import { simpleBtn1, simpleBtn2 } from './makeButton.ts';

const GAP = 6;
const across = (slots: number) => slots * (SLOT + GAP) - GAP;

interface WorkbenchSource {
  /** The corner of the materials, then that of the result, then that of the recipes. */
  readonly materials: readonly [x: number, y: number];
  readonly result: readonly [x: number, y: number, width: number];
  readonly recipes: readonly [x: number, y: number, columns: number, height: number];
  readonly make: ComponentSource;
  /** The place of the first list among the children. */
  readonly first: number;
}

/** Materials to the left, what becomes of them in the middle, and to the right all that can be made. */
function workbench({ materials, result, recipes, make, first }: WorkbenchSource): PartSource[] {
  const [x, y, width] = result;
  const [left, top, columns, height] = recipes;
  const middle = x + width / 2;
  const wide = { x, width };
  return [
    list(toolBtn, {
      name: 'leftList',
      index: first,
      x: materials[0],
      y: materials[1],
      width: across(3),
      height: across(3),
      layout: 'flow',
      gap: GAP,
      lineGap: GAP,
      scroll: 'none',
      select: 'none',
      count: 9,
    }),
    place(iconLabel, { name: 'jgLabel', index: first + 1, x: middle - 64, y }),
    list(toolBtn, {
      name: 'rightList',
      index: first + 2,
      x: left,
      y: top,
      width: across(columns),
      height,
      layout: 'flow',
      gap: GAP,
      lineGap: GAP,
    }),
    priceGround(coin, middle - 90, y + 222, { index: first + 3 }),
    place(make, { name: 'hcBtn', index: first + 4, x: middle - make.width / 2, y: y + 290 }),
    priceText(first + 5, middle - 90, y + 222),
    line('nameTF', first + 7, { ...wide, y: y + 138 }, '', 28),
    line('atkTF', first + 8, { ...wide, y: y + 178 }, '攻击 +{value}'),
    { ...line('hpTF', first + 9, { ...wide, y: y + 178 }, '{value}'), visible: false },
  ];
}

const hand = place(pointingHand('BenchHand'), { name: 'hand', visible: false });
const frame = large('工作台');

export const workbenchWnd = component('WorkbenchWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('WorkbenchGround', wild, frame, [
      field(130, 150, 300, 500),
      field(446, 150, 388, 500),
      field(850, 150, 300, 500),
      picture(anvil, { x: 280, y: 636 }),
    ]),
    windowCloseButton(frame, { index: 1 }),
    ...workbench({
      materials: [142, 226],
      result: [456, 216, 368],
      recipes: [862, 166, 3, 468],
      make: simpleBtn1,
      first: 4,
    }),
    place(coinLabel, { name: 'coin', x: 20, y: 16 }),
    text('材料', { x: 142, y: 166, width: 276, height: 40, ...ink(28) }),
    hand,
  ]),
});

/** For half a screen. */
export const PANEL = { width: 600, height: 600 } as const;
const half = { title: '工作台', x: 0, y: 40, width: PANEL.width, height: PANEL.height - 40 };

export const workbenchPanel = component('WorkbenchPanel', PANEL.width, PANEL.height, {
  parts: [
    windowBackground('WorkbenchPanelGround', wild, half),
    windowCloseButton(half, { index: 1 }),
    ...workbench({
      materials: [22, 176],
      result: [300, 130, 196],
      recipes: [492, 130, 1, 440],
      make: simpleBtn2,
      first: 3,
    }),
    text('材料', { x: 22, y: 126, width: 276, height: 40, ...ink(28) }),
    hand,
  ],
});
