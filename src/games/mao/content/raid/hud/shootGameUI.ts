/*
 * Lays out the controls of a raid on a stage of 1280 by 720. Each control is built by a helper or
 * imported, and `place` then gives it a part name, an index and a position. Names have to stay in
 * step inside the layout as well: the `openPulse` transition finds its button by the name
 * "openBtn". The attack button starts with the sign for guns, and `attackIcons` is exported so
 * that the other sign is available outside.
 */
import {
  component,
  cover,
  hudButton,
  hudPanel,
  icon,
  joystick,
  label,
  lifeBar,
  pauseButtonPlacement,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pulse,
  roundButton,
  text,
  topHint,
  whiteTextOn,
} from '#kit';
import { camp } from '../../palette.ts';
import { drugBtn } from './drugBtn.ts';
import { goodsPanel } from './goodsPanel.ts';
import { gunSlot } from './gunSlot.ts';

/**
 * In pixels. The icons in `attackIcons` are 100 wide, which leaves (168 - 100) / 2 = 34 on each
 * side. Both have the same size, so one can replace the other without a shift.
 */
const ATTACK_BUTTON_SIZE = 168;

/**
 * A skull with a number beside it. The text "title" starts empty, so the number has to be set
 * while the game runs. It has 64 pixels from x = 56, which ends at 120, just inside the panel of
 * 128.
 */
const aliveNum = label('AliveNum', 128, 58, {
  clickThrough: true,
  controllers: { c1: ['raid'] },
  parts: [
    cover(hudPanel(camp), 0, 0, 128, 58),
    picture(icon('noto:skull', 42), { x: 12, y: 8 }),
    text('', { name: 'title', x: 56, width: 64, height: 56, ...whiteTextOn(camp.hud, 30) }),
  ],
});

const playerHpBar = lifeBar('RaidHp', camp, icon('noto:cat-face', 48));

/** Symbols on the attack button for guns and for melee weapons. */
export const attackIcons = {
  shootSign: icon('game-icons:bullets', 100, '#ffffff'),
  strikeSign: icon('game-icons:sword-clash', 100, '#ffffff'),
} as const;

/** The controls of a raid. Everything that is needed in a fight is on the right, where the thumb is. */
export const shootGameUI = component('ShootGameUI', 1280, 720, {
  id: 'm5tlzk',
  clickThrough: true,
  parts: [
    place(joystick('WheelComp', camp), { name: 'ctrl', index: 0, y: 320 }),
    place(hudButton('RaidPause', camp, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(playerHpBar, { name: 'hpBar', index: 2, x: 82, y: 28 }),
    place(roundButton('RaidAttack', '#f4623a', ATTACK_BUTTON_SIZE, attackIcons.shootSign), {
      name: 'atkBtn',
      index: 3,
      x: 1176,
      y: 596,
      ...pinnedRight,
    }),
    place(roundButton('RaidBag', '#b9773a', 72, icon('noto:backpack', 46)), {
      name: 'bagBtn',
      index: 4,
      x: 1144,
      y: 48,
      ...pinnedRight,
    }),
    place(aliveNum, { name: 'aliveNum', index: 5, x: 960, y: 18, touchable: false, ...pinnedRight }),
    place(gunSlot, { name: 'gun0', index: 6, x: 590, y: 608, ...pinnedRight }),
    place(gunSlot, { name: 'gun1', index: 7, x: 766, y: 608, ...pinnedRight }),
    place(drugBtn, { name: 'ypBtn', index: 8, x: 1000, y: 662, ...pinnedRight }),
    place(roundButton('RaidOpen', '#ffb52e', 116, icon('noto:raised-hand', 70)), {
      name: 'openBtn',
      index: 9,
      x: 1016,
      y: 538,
      ...pinnedRight,
    }),
    place(goodsPanel, {
      name: 'GoodsComp',
      index: 10,
      x: (1280 - goodsPanel.width) / 2,
      y: 92,
      ...pinnedCenter,
    }),
    place(roundButton('RaidDash', '#3aa0f0', 104, icon('game-icons:run', 66, '#ffffff')), {
      name: 'flyBtn',
      index: 11,
      x: 1180,
      y: 436,
      ...pinnedRight,
    }),
    topHint('RaidHint', camp, 430, { y: 20 }),
  ],
  transitions: { openPulse: pulse('openBtn', 1.12, 380) },
});
