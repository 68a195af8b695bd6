/*
 * Lays out the controls shown in a mine: a joystick, digging and jumping, the lift, a video boost
 * and an item belt. It follows the same scheme as the world screen and shares its button builders,
 * but has its own belt width and joystick. The buttons for talking and for the bag start out
 * hidden, as does the pointing hand.
 */
import {
  component,
  hudButton,
  icon,
  list,
  pauseButtonPlacement,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  roundButton,
  uiIcon,
} from '#kit';
import { itemSlot, SLOT_SIZE } from '../goods/slots.ts';
import { wild } from '../palette.ts';
import { BELT_PADDING, beltBackground, SLOT_GAP } from './beltBackground.ts';
import {
  doubleAttackIcon,
  hintPanel,
  joystickComponent,
  menuButton,
  videoBoostButton,
  whiteIcon,
} from './hudParts.ts';

/** The cut-off slot shows that the list can be scrolled. */
const VISIBLE_SLOTS = 6.3;
/**
 * Upper left corner of the item list. The background starts BELT_PADDING further left and higher,
 * so the slots sit inside its border. The list's width is 6.3 steps of slot plus gap, less one
 * trailing gap, and the background must get the same slot count.
 */
const BAG_POSITION = { x: 355, y: 616 } as const;
/**
 * Built with the sideways directions, unlike the world's joysticks, which pass none. It is
 * exported as well as placed in the controls below.
 */
export const mineJoystick = joystickComponent('ctrOreComp', 'i1aoqf', 'sideways');

/** The controls in a mine. Instead of the pause button there is one that ends the trip. */
export const mineControls = component('OreGameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(mineJoystick, { name: 'ctrl', index: 0, y: 320 }),
    place(hudButton('LeaveMine', wild, 'home', 64), { index: 1, ...pauseButtonPlacement }),
    place(roundButton('Dig', '#f4623a', 160, whiteIcon('war-pick', 96)), {
      name: 'atkBtn',
      index: 2,
      x: 1174,
      y: 606,
      ...pinnedRight,
    }),
    place(roundButton('MineJump', '#3aa0f0', 116, uiIcon('up', 70)), {
      name: 'jumpBtn',
      index: 3,
      x: 1018,
      y: 630,
      ...pinnedRight,
    }),
    place(menuButton('MineNpc', '#ffb02e', icon('noto:waving-hand', 48), '对话'), {
      name: 'npcBtn',
      index: 4,
      x: 1180,
      y: 430,
      visible: false,
      ...pinnedRight,
    }),
    place(menuButton('Lift', '#8a7a6a', icon('noto:elevator', 48), '升降梯'), {
      name: 'levelBtn',
      index: 5,
      x: 1130,
      y: 52,
      ...pinnedRight,
    }),
    place(menuButton('MineBag', '#c9853f', icon('noto:backpack', 48), '背包'), {
      name: 'bagBtn',
      index: 6,
      x: 892,
      y: 660,
      visible: false,
      ...pinnedCenter,
    }),
    place(videoBoostButton, { name: 'dbBtn', index: 7, x: 64, y: 64, icon: doubleAttackIcon }),
    place(beltBackground('MineBelt', VISIBLE_SLOTS), {
      index: 8,
      x: BAG_POSITION.x - BELT_PADDING,
      y: BAG_POSITION.y - BELT_PADDING,
      ...pinnedCenter,
    }),
    list(itemSlot, {
      name: 'bagList',
      index: 9,
      ...BAG_POSITION,
      width: VISIBLE_SLOTS * (SLOT_SIZE + SLOT_GAP) - SLOT_GAP,
      height: SLOT_SIZE,
      layout: 'row',
      gap: SLOT_GAP,
      select: 'none',
      ...pinnedCenter,
    }),
    place(hintPanel, { name: 'hint', x: (1280 - hintPanel.width) / 2, y: 83, ...pinnedCenter }),
    place(pointingHand('MineHand'), { name: 'hand', visible: false }),
  ],
});
