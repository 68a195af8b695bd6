import type { ComponentSource, PartSource } from '#kit';
import {
  component,
  cover,
  hpBar,
  hudPanel,
  icon,
  list,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  roundButton,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { SLOT, toolBtn } from '../goods/slots.ts';
import { wild } from '../palette.ts';
import { words } from '../windows/frame.ts';
import { relifeWnd } from '../windows/questions.ts';
import { shopPanel } from '../windows/shop.ts';
import { workbenchPanel } from '../windows/workbench.ts';
import {
  ctrComp,
  ctrComp1,
  doubleAttack,
  doubleHealth,
  goal,
  levelBar1,
  placeButton,
  stateBtn,
  white,
} from './pieces.ts';

const WIDTH = 640;
const GAP = 6;

/** Beside it the bag stays in sight: what is tapped there goes in here. */
const warehouse = { title: '仓库', x: 0, y: 40, width: 520, height: 560 };
const warehouseWnd = component('WarehouseWnd', warehouse.width, 600, {
  parts: [
    windowBackground('WarehouseGround', wild, warehouse),
    windowCloseButton(warehouse, { index: 1 }),
    words('点背包里的东西放进来，点这里的取回', 30, 108, 460, 36, 22),
    list(toolBtn, {
      name: 'list',
      index: 3,
      x: 26,
      y: 150,
      width: 5 * (SLOT + GAP) - GAP,
      height: 420,
      layout: 'flow',
      gap: GAP,
      lineGap: GAP,
      select: 'none',
      count: 48,
    }),
  ],
});

const bar = hpBar('DuoHp', wild, 220, 30);
/** As wide as the bar of the level beneath it. */
const heart = component('DuoHeart', levelBar1.width, 44, {
  clickThrough: true,
  parts: [
    cover(hudPanel(wild), 0, 0, levelBar1.width, 44),
    picture(icon('noto:red-heart', 34), { x: 4, y: 5 }),
  ],
});

/** Everything of one player, by names; where each lies among the children differs from half to half. */
const parts: Readonly<Record<string, PartSource>> = {
  hpBar: place(bar, { x: 54, y: 76 }),
  levelBar: place(levelBar1, { x: 16, y: 116 }),
  btnGzt: place(placeButton('DuoWorkbench', '#d98a2b', icon('noto:hammer-and-wrench', 48), '工作台'), {
    x: 340,
    y: 140,
  }),
  btnShop: place(placeButton('DuoShop', '#4f9de6', icon('noto:shopping-cart', 48), '商店'), {
    x: 436,
    y: 140,
  }),
  ckBtn: place(placeButton('DuoStore', '#c9853f', icon('noto:card-file-box', 48), '仓库'), {
    x: 532,
    y: 140,
  }),
  // One above the other: beside them are the names of those whom one fights.
  dbAtkBtn: place(stateBtn, { x: 62, y: 206, icon: doubleAttack }),
  dbHpBtn: place(stateBtn, { x: 62, y: 304, icon: doubleHealth }),
  toolBtn: place(roundButton('UseTool', '#f4623a', 124, white('hand', 72)), {
    x: 456,
    y: 590,
    ...pinnedRight,
  }),
  bagList: list(toolBtn, {
    x: WIDTH - SLOT - 10,
    y: 190,
    width: SLOT,
    height: 5 * (SLOT + GAP) - GAP,
    layout: 'column',
    gap: GAP,
    ...pinnedRight,
  }),
  WarehouseWnd: place(warehouseWnd, { x: 10, y: 112, visibleOn: { winType: ['warehouse'] } }),
  workWnd: place(workbenchPanel, { x: 20, y: 112, visibleOn: { winType: ['craft'] } }),
  shopWnd: place(shopPanel, { x: 20, y: 112, visibleOn: { winType: ['shop'] } }),
};
/** Shows the hero whose half it covers. */
const reLifeWnd = (roleIndex: 'first' | 'second'): PartSource =>
  place(relifeWnd, { x: 40, y: 170, visibleOn: { winType: ['relife'] }, initialPages: { roleIndex } });

/** Beneath an open panel there is only what that needs. */
const whilePlaying = (part: string) =>
  ['hpBar', 'bagList'].includes(part) ? {} : { visibleOn: { winType: ['play'] } };

const half = (
  name: string,
  role: 'first' | 'second',
  stick: ComponentSource,
  order: readonly string[],
  id?: string,
): ComponentSource =>
  component(name, WIDTH, 720, {
    id,
    clickThrough: true,
    clipsContent: true,
    controllers: { winType: ['play', 'craft', 'shop', 'warehouse', 'relife'] },
    parts: [
      place(stick, { name: 'ctrl', index: 0, x: -30, y: 330 }),
      place(heart, { x: 16, y: 69 }),
      ...order.map(
        (part, i): PartSource => ({
          ...whilePlaying(part),
          ...{ ...parts, reLifeWnd: reLifeWnd(role) }[part]!,
          name: part,
          index: i + 2,
        }),
      ),
      place(goal, {
        name: 'hint',
        x: (WIDTH - goal.width) / 2,
        y: 666,
        ...pinnedCenter,
        visibleOn: { winType: ['play'] },
      }),
      // While the warehouse is open, a tap in the bag gives things away.
      place(pointingHand(`${name}Hand`), {
        name: 'hand',
        visible: false,
        visibleOn: { winType: ['play', 'craft', 'shop'] },
      }),
    ],
  });

const panels = ['WarehouseWnd', 'bagList', 'workWnd', 'shopWnd', 'reLifeWnd'] as const;

export const duoHuds = [
  half(
    'GameDbUI1',
    'first',
    ctrComp,
    ['hpBar', 'levelBar', 'btnGzt', 'dbAtkBtn', 'dbHpBtn', 'btnShop', 'ckBtn', 'toolBtn', ...panels],
    'pm4dt9',
  ),
  half('GameDbUI2', 'second', ctrComp1, [
    'ckBtn',
    'hpBar',
    'levelBar',
    'btnGzt',
    'dbAtkBtn',
    'dbHpBtn',
    'btnShop',
    'toolBtn',
    ...panels,
  ]),
] as const;
export { warehouseWnd };
