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
import { itemSlot, SLOT_SIZE } from '../goods/slots.ts';
import { wild } from '../palette.ts';
import { reviveWnd } from '../windows/dialogs.ts';
import { shopPanel } from '../windows/shop.ts';
import { textBlock } from '../windows/windowParts.ts';
import { workbenchPanel } from '../windows/workbench.ts';
import {
  doubleAttackIcon,
  doubleHealthIcon,
  duoLevelPanel,
  firstJoystick,
  hintPanel,
  menuButton,
  secondJoystick,
  videoBoostButton,
  whiteIcon,
} from './hudParts.ts';

const WIDTH = 640;
const GAP = 6;

/** The window leaves the bag visible, because a click in the bag puts an item into the warehouse. */
const warehouseFrame = { title: '仓库', x: 0, y: 40, width: 520, height: 560 };
const warehouseWnd = component('WarehouseWnd', warehouseFrame.width, 600, {
  parts: [
    windowBackground('WarehouseGround', wild, warehouseFrame),
    windowCloseButton(warehouseFrame, { index: 1 }),
    textBlock('点背包里的东西放进来，点这里的取回', 30, 108, 460, 36, 22),
    list(itemSlot, {
      name: 'list',
      index: 3,
      x: 26,
      y: 150,
      width: 5 * (SLOT_SIZE + GAP) - GAP,
      height: 420,
      layout: 'flow',
      gap: GAP,
      lineGap: GAP,
      select: 'none',
      count: 48,
    }),
  ],
});

const healthBar = hpBar('DuoHp', wild, 220, 30);
/** The background of the health bar. It is as wide as the level bar below it. */
const heartPanel = component('DuoHeart', duoLevelPanel.width, 44, {
  clickThrough: true,
  parts: [
    cover(hudPanel(wild), 0, 0, duoLevelPanel.width, 44),
    picture(icon('noto:red-heart', 34), { x: 4, y: 5 }),
  ],
});

/**
 * The controls of one player. Their order differs between the two halves. The names are fixed: "Gzt" is the workbench,
 * "ck" the warehouse, and "db" doubles attack or health.
 */
const partsByName: Readonly<Record<string, PartSource>> = {
  hpBar: place(healthBar, { x: 54, y: 76 }),
  levelBar: place(duoLevelPanel, { x: 16, y: 116 }),
  btnGzt: place(menuButton('DuoWorkbench', '#d98a2b', icon('noto:hammer-and-wrench', 48), '工作台'), {
    x: 340,
    y: 140,
  }),
  btnShop: place(menuButton('DuoShop', '#4f9de6', icon('noto:shopping-cart', 48), '商店'), {
    x: 436,
    y: 140,
  }),
  ckBtn: place(menuButton('DuoStore', '#c9853f', icon('noto:card-file-box', 48), '仓库'), {
    x: 532,
    y: 140,
  }),
  // One below the other, because the names of monsters are next to them.
  dbAtkBtn: place(videoBoostButton, { x: 62, y: 206, icon: doubleAttackIcon }),
  dbHpBtn: place(videoBoostButton, { x: 62, y: 304, icon: doubleHealthIcon }),
  toolBtn: place(roundButton('UseTool', '#f4623a', 124, whiteIcon('hand', 72)), {
    x: 456,
    y: 590,
    ...pinnedRight,
  }),
  bagList: list(itemSlot, {
    x: WIDTH - SLOT_SIZE - 10,
    y: 190,
    width: SLOT_SIZE,
    // The cut-off slot shows that the list can be scrolled.
    height: 4.5 * (SLOT_SIZE + GAP) - GAP,
    layout: 'column',
    gap: GAP,
    ...pinnedRight,
  }),
  WarehouseWnd: place(warehouseWnd, { x: 10, y: 112, visibleOn: { winType: ['warehouse'] } }),
  workWnd: place(workbenchPanel, { x: 20, y: 112, visibleOn: { winType: ['craft'] } }),
  shopWnd: place(shopPanel, { x: 20, y: 112, visibleOn: { winType: ['shop'] } }),
};
/** The panel shows the dead player's character. */
const revivePanel = (roleIndex: 'first' | 'second'): PartSource =>
  place(reviveWnd, { x: 40, y: 170, visibleOn: { winType: ['relife'] }, initialPages: { roleIndex } });

/** While a panel is open, only the health bar and the bag stay visible. */
const visibilityOptionsOf = (part: string) =>
  ['hpBar', 'bagList'].includes(part) ? {} : { visibleOn: { winType: ['play'] } };

const duoHud = (
  name: string,
  role: 'first' | 'second',
  joystick: ComponentSource,
  partOrder: readonly string[],
  id?: string,
): ComponentSource =>
  component(name, WIDTH, 720, {
    id,
    clickThrough: true,
    clipsContent: true,
    controllers: { winType: ['play', 'craft', 'shop', 'warehouse', 'relife'] },
    parts: [
      place(joystick, { name: 'ctrl', index: 0, x: -30, y: 330 }),
      place(heartPanel, { x: 16, y: 69 }),
      ...partOrder.map(
        (part, i): PartSource => ({
          ...visibilityOptionsOf(part),
          ...{ ...partsByName, reLifeWnd: revivePanel(role) }[part]!,
          name: part,
          index: i + 2,
        }),
      ),
      place(hintPanel, {
        name: 'hint',
        x: (WIDTH - hintPanel.width) / 2,
        y: 666,
        ...pinnedCenter,
        visibleOn: { winType: ['play'] },
      }),
      // Hidden while the warehouse is open, because a click in the bag would put the weapon away.
      place(pointingHand(`${name}Hand`), {
        name: 'hand',
        visible: false,
        visibleOn: { winType: ['play', 'craft', 'shop'] },
      }),
    ],
  });

const panelNames = ['WarehouseWnd', 'bagList', 'workWnd', 'shopWnd', 'reLifeWnd'] as const;

export const duoHuds = [
  duoHud(
    'GameDbUI1',
    'first',
    firstJoystick,
    ['hpBar', 'levelBar', 'btnGzt', 'dbAtkBtn', 'dbHpBtn', 'btnShop', 'ckBtn', 'toolBtn', ...panelNames],
    'pm4dt9',
  ),
  duoHud('GameDbUI2', 'second', secondJoystick, [
    'ckBtn',
    'hpBar',
    'levelBar',
    'btnGzt',
    'dbAtkBtn',
    'dbHpBtn',
    'btnShop',
    'toolBtn',
    ...panelNames,
  ]),
] as const;
export { warehouseWnd };
