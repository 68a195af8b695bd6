import type { PartSource } from '#kit';
import {
  bagSlot,
  button,
  captionedButton,
  coinPill,
  coloredSlot,
  component,
  cover,
  emptySlots,
  hudButton,
  hudPanel,
  icon,
  joystickArea,
  list,
  loadingBar,
  pauseButtonPlacement,
  picture,
  pinnedRight,
  place,
  pointingHand,
  roundButton,
  roundButtonFace,
  text,
  uiIcon,
  weaponButton,
  whiteTextOn,
} from '#kit';
import { mine } from './palette.ts';

export const CoinLabel = coinPill('CoinLabel', mine, 190);

export const MineJoystick = joystickArea('MineJoystick', mine);

/** Shows the tool in hand. */
const digButton = weaponButton('DigButton', mine.primaryButton, 176);

const TOP = 84;
const small = { y: 58, ...pinnedRight } as const;

/** Half an hour of double damage for a video; while it runs the rest of it is told. */
export const DbAtkBtn = button('DbAtkBtn', TOP, TOP, {
  anchor: [0.5, 0.5],
  controllers: { active: ['idle', 'running'] },
  parts: [
    picture(roundButtonFace('#e8604f', TOP), {
      pages: { active: { running: { art: roundButtonFace('#4faf5a', TOP) } } },
    }),
    picture(icon('noto:crossed-swords', 46), { x: 19, y: 12 }),
    picture(uiIcon('video', 32), { x: 54, y: -6, visibleOn: { active: ['idle'] } }),
    text('双倍', {
      name: 'title',
      x: -16,
      y: TOP - 38,
      width: TOP + 32,
      height: 36,
      ...whiteTextOn('#7a2a22', 26),
    }),
  ],
});

export const BagItem = bagSlot('BagItem', mine, 76);

/** What to do next, and how much of it is done. */
export const GoalPanel = component('GoalPanel', 520, 74, {
  clickThrough: true,
  controllers: { saving: ['no', 'yes'] },
  parts: [
    cover(hudPanel(mine), 0, 0, 520, 74),
    text('', {
      name: 'tf',
      index: 1,
      x: 16,
      y: 17,
      width: 488,
      height: 38,
      ...whiteTextOn(mine.hud, 26),
      pages: { saving: { yes: { y: 4 } } },
    }),
    place(loadingBar('GoalBar', mine, 440, 18), {
      name: 'bar',
      index: 2,
      x: 40,
      y: 46,
      visibleOn: { saving: ['yes'] },
    }),
  ],
});

const atThumb = { pin: ['end', 'end'] } as const;
const atFoot = { pin: ['middle', 'end'] } as const;
const BAR = { x: 356, y: 628, width: 568, height: 76 } as const;
const bagList = list(BagItem, {
  name: 'bagList',
  index: 9,
  ...BAR,
  layout: 'row',
  gap: 6,
  scroll: 'x',
  select: 'none',
  ...atFoot,
});
const RIM = 10;
/** What he carries is no part of the mine behind it. */
const BagBar = component('BagBar', BAR.width + RIM * 2, BAR.height + RIM * 2, {
  clickThrough: true,
  parts: [
    cover(hudPanel(mine), 0, 0, BAR.width + RIM * 2, BAR.height + RIM * 2),
    { ...emptySlots(coloredSlot('#4a3c36'), bagList), x: RIM, y: RIM },
  ],
});

const hud: readonly PartSource[] = [
  place(MineJoystick, { name: 'joystick', index: 0, pin: ['stretch', 'stretch'] }),
  place(hudButton('PauseButton', mine, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
  place(digButton, { name: 'mineBtn', index: 2, x: 1166, y: 600, ...atThumb }),
  place(roundButton('JumpButton', mine.secondary, 118, uiIcon('up', 76)), {
    name: 'jumpBtn',
    index: 3,
    x: 1006,
    y: 642,
    ...atThumb,
  }),
  place(captionedButton('UseButton', '#4faf5a', 124, icon('noto:coin', 70), ''), {
    name: 'jhBtn',
    index: 4,
    x: 1020,
    y: 510,
    visible: false,
    ...atThumb,
  }),
  place(
    captionedButton('LiftButton', mine.secondary, TOP, icon('game-icons:elevator', 56, '#ffffff'), '电梯'),
    {
      name: 'mapBtn',
      index: 5,
      x: 1120,
      ...small,
    },
  ),
  place(captionedButton('BagButton', mine.secondary, TOP, icon('noto:backpack', 56), '背包'), {
    name: 'bagBtn',
    index: 6,
    x: 1014,
    ...small,
  }),
  place(DbAtkBtn, { name: 'dbBtn', index: 7, x: 908, ...small }),
  place(BagBar, { index: 8, x: BAR.x - RIM, y: BAR.y - RIM, ...atFoot }),
  bagList,
  place(CoinLabel, { name: 'coin', x: 22, y: 18 }),
  place(GoalPanel, { name: 'goal', x: 22, y: 86 }),
  place(pointingHand('Hand'), { name: 'hand', visible: false }),
];

export const GameUI = component('GameUI', 1280, 720, { clickThrough: true, parts: hud });
