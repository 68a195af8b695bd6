import {
  component,
  hudButton,
  icon,
  lifeBar,
  list,
  pauseButtonPlacement,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  pulse,
  roundButton,
} from '#kit';
import { SLOT, toolBtn } from '../goods/slots.ts';
import { wild } from '../palette.ts';
import { BELT_EDGE, belt, GAP } from './belt.ts';
import { coinLabel } from './money.ts';
import {
  coolingButton,
  ctrComp,
  doubleAttack,
  doubleHealth,
  goal,
  levelLabel,
  placeButton,
  stateBtn,
  white,
} from './pieces.ts';

/** Where the buttons that lead away stand in a row beside the pause; below each there is room for a hand. */
const inRow = (place: number) => ({ x: 1142 - place * 90, y: 58, ...pinnedRight });

/** So many kinds of goods are in sight; the others are scrolled to. */
const IN_SIGHT = 5;
const BAG = { x: 372, y: 616, width: IN_SIGHT * (SLOT + GAP) - GAP } as const;
const BAG_BUTTON = 96;
const ground = belt('Belt', IN_SIGHT, BAG_BUTTON);

export const gameUI = component('GameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(ctrComp, { name: 'ctrl', index: 0, y: 320 }),
    place(hudButton('WorldPause', wild, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(roundButton('WorldAttack', '#f4623a', 160, white('sword-clash', 96)), {
      name: 'btnAttack',
      index: 2,
      x: 1174,
      y: 606,
      ...pinnedRight,
    }),
    place(roundButton('EnterMine', '#ffb02e', 116, white('mine-wagon', 70)), {
      name: 'btnHand',
      index: 3,
      x: 1186,
      y: 446,
      visible: false,
      ...pinnedRight,
    }),
    place(coolingButton('Sprint', '#3aa0f0', 104, white('run', 62)), {
      name: 'btnGun',
      index: 4,
      x: 1024,
      y: 636,
      ...pinnedRight,
    }),
    place(ground, { index: 5, x: BAG.x - BELT_EDGE, y: BAG.y - BELT_EDGE, ...pinnedCenter }),
    list(toolBtn, {
      name: 'bagList',
      index: 6,
      ...BAG,
      height: SLOT,
      layout: 'row',
      gap: GAP,
      ...pinnedCenter,
    }),
    place(placeButton('OpenBag', '#c9853f', icon('noto:backpack', 48), '背包'), {
      name: 'bagBtn',
      index: 7,
      x: BAG.x + BAG.width + BAG_BUTTON / 2,
      y: BAG.y + SLOT / 2 + 2,
      ...pinnedCenter,
    }),
    place(lifeBar('WorldHp', wild, icon('noto:red-heart', 44)), { name: 'hpBar', index: 8, x: 82, y: 28 }),
    place(coinLabel, { name: 'coin', index: 9, x: 396, y: 20 }),
    place(coinLabel, { name: 'diamond', index: 10, x: 618, y: 20, initialPages: { c1: 'diamond' } }),
    place(levelLabel, { name: 'levelBar', index: 11, x: 16, y: 82 }),
    place(placeButton('OpenWorkbench', '#d98a2b', icon('noto:hammer-and-wrench', 48), '工作台'), {
      name: 'btnGzt',
      index: 12,
      ...inRow(1),
    }),
    place(placeButton('ToMine', '#8a7a6a', icon('noto:pick', 48), '矿洞'), {
      name: 'btnOre',
      index: 13,
      ...inRow(0),
    }),
    place(stateBtn, { name: 'dbAtkBtn', index: 14, x: 64, y: 176, icon: doubleAttack }),
    place(stateBtn, { name: 'dbHpBtn', index: 15, x: 168, y: 176, icon: doubleHealth }),
    place(placeButton('OpenShop', '#4f9de6', icon('noto:shopping-cart', 48), '商店'), {
      name: 'btnShop',
      index: 16,
      ...inRow(2),
    }),
    place(placeButton('ToTrial', '#b8503f', icon('noto:skull', 48), '试炼'), {
      name: 'btnFb',
      index: 17,
      ...inRow(3),
    }),
    place(goal, { name: 'hint', x: (1280 - goal.width) / 2, y: 110, ...pinnedCenter }),
    place(pointingHand('WorldHand'), { name: 'hand', visible: false }),
  ],
  transitions: { callHand: pulse('btnHand') },
});
