/*
 * Lays out the controls of the world screen on a 1280 by 720 canvas: joystick, action buttons,
 * item belt, life, money, level and a row of buttons for other screens. The belt's background,
 * list and bag button all take their places from one shared area, so they move together. Parts
 * from the neighbouring HUD modules are placed here with a name, an index and a position. The mine
 * button and the pointing hand start out hidden.
 */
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
import { itemSlot, SLOT_SIZE } from '../goods/slots.ts';
import { wild } from '../palette.ts';
import { BELT_PADDING, beltBackground, SLOT_GAP } from './beltBackground.ts';
import {
  cooldownButton,
  doubleAttackIcon,
  doubleHealthIcon,
  firstJoystick,
  hintPanel,
  menuButton,
  soloLevelPanel,
  videoBoostButton,
  whiteIcon,
} from './hudParts.ts';
import { soloMoneyLabel } from './money.ts';

/** The buttons are in a row next to the pause button, with space for the pointing hand below. */
const menuButtonPosition = (index: number) => ({ x: 1142 - index * 90, y: 58, ...pinnedRight });

/** The other items can be scrolled into view, as the cut-off slot shows. */
const VISIBLE_SLOTS = 5.4;
/**
 * A width of n slots is n steps of slot plus gap, less the gap that would trail after the last
 * one. The fraction in 5.4 leaves the sixth slot cut off at the edge.
 */
const BAG_AREA = { x: 355, y: 616, width: VISIBLE_SLOTS * (SLOT_SIZE + SLOT_GAP) - SLOT_GAP } as const;
const BAG_BUTTON_SIZE = 96;
/**
 * The background is built from the same slot count as the list and gets the button size as well.
 * Change these values together, or slots and bag button no longer fit the belt.
 */
const bagBackground = beltBackground('Belt', VISIBLE_SLOTS, BAG_BUTTON_SIZE);

/**
 * The bag button is anchored at its centre, so half of 96 past the list's end puts its 88 wide
 * face inside the last 96 units. The money label is used twice, and the second starts on its
 * diamond page. The transition finds its target by the name btnHand, so a new name must be changed
 * in both places.
 */
export const gameUI = component('GameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(firstJoystick, { name: 'ctrl', index: 0, y: 320 }),
    place(hudButton('WorldPause', wild, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(roundButton('WorldAttack', '#f4623a', 160, whiteIcon('sword-clash', 96)), {
      name: 'btnAttack',
      index: 2,
      x: 1174,
      y: 606,
      ...pinnedRight,
    }),
    place(roundButton('EnterMine', '#ffb02e', 116, whiteIcon('mine-wagon', 70)), {
      name: 'btnHand',
      index: 3,
      x: 1186,
      y: 446,
      visible: false,
      ...pinnedRight,
    }),
    place(cooldownButton('Sprint', '#3aa0f0', 104, whiteIcon('run', 62)), {
      name: 'btnGun',
      index: 4,
      x: 1024,
      y: 636,
      ...pinnedRight,
    }),
    place(bagBackground, {
      index: 5,
      x: BAG_AREA.x - BELT_PADDING,
      y: BAG_AREA.y - BELT_PADDING,
      ...pinnedCenter,
    }),
    list(itemSlot, {
      name: 'bagList',
      index: 6,
      ...BAG_AREA,
      height: SLOT_SIZE,
      layout: 'row',
      gap: SLOT_GAP,
      ...pinnedCenter,
    }),
    place(menuButton('OpenBag', '#c9853f', icon('noto:backpack', 48), '背包'), {
      name: 'bagBtn',
      index: 7,
      x: BAG_AREA.x + BAG_AREA.width + BAG_BUTTON_SIZE / 2,
      y: BAG_AREA.y + SLOT_SIZE / 2 + 2,
      ...pinnedCenter,
    }),
    place(lifeBar('WorldHp', wild, icon('noto:red-heart', 44)), { name: 'hpBar', index: 8, x: 82, y: 28 }),
    place(soloMoneyLabel, { name: 'coin', index: 9, x: 396, y: 20 }),
    place(soloMoneyLabel, { name: 'diamond', index: 10, x: 618, y: 20, initialPages: { c1: 'diamond' } }),
    place(soloLevelPanel, { name: 'levelBar', index: 11, x: 16, y: 82 }),
    place(menuButton('OpenWorkbench', '#d98a2b', icon('noto:hammer-and-wrench', 48), '工作台'), {
      name: 'btnGzt',
      index: 12,
      ...menuButtonPosition(1),
    }),
    place(menuButton('ToMine', '#8a7a6a', icon('noto:pick', 48), '矿洞'), {
      name: 'btnOre',
      index: 13,
      ...menuButtonPosition(0),
    }),
    place(videoBoostButton, { name: 'dbAtkBtn', index: 14, x: 64, y: 176, icon: doubleAttackIcon }),
    place(videoBoostButton, { name: 'dbHpBtn', index: 15, x: 168, y: 176, icon: doubleHealthIcon }),
    place(menuButton('OpenShop', '#4f9de6', icon('noto:shopping-cart', 48), '商店'), {
      name: 'btnShop',
      index: 16,
      ...menuButtonPosition(2),
    }),
    place(menuButton('ToTrial', '#b8503f', icon('noto:skull', 48), '试炼'), {
      name: 'btnFb',
      index: 17,
      ...menuButtonPosition(3),
    }),
    place(hintPanel, { name: 'hint', x: (1280 - hintPanel.width) / 2, y: 110, ...pinnedCenter }),
    place(pointingHand('WorldHand'), { name: 'hand', visible: false }),
  ],
  transitions: { callHand: pulse('btnHand') },
});
