/*
 * Lays out the controls that lie over the mine: joystick, action buttons, top row, bag bar, coins
 * and goal. Smaller components are defined first and then placed by `hudParts`, which `GameUI`
 * wraps into one component. The names given there are the ones the game window uses with the
 * prefix "m_", such as `mineBtn` for `m_mineBtn`, so both have to change together.
 */
import type { PartSource } from '#kit';
import {
  bagSlot,
  button,
  captionedButton,
  coinCounterPill,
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
  videoBadge,
  weaponButton,
  whiteTextOn,
} from '#kit';
import { mine } from './palette.ts';

export const CoinLabel = coinCounterPill('CoinLabel', mine, 190);

/**
 * Sideways only, to match the `SIDEWAYS_KEYS` that the game window gives to its `TouchJoystick`.
 */
export const MineJoystick = joystickArea('MineJoystick', mine, 'sideways');

/** The button shows the equipped tool. */
const digButton = weaponButton('DigButton', mine.primaryButton, 176);

/**
 * The title of the boost button is 32 wider than the button and starts at -16, so it stays
 * centred: -16 + 116 / 2 = 42, half of 84.
 */
const SMALL_BUTTON_SIZE = 84;
/**
 * The x values 1120, 1014 and 908 are 106 apart, which is 22 more than the size of a button.
 */
const inTopRow = { y: 58, ...pinnedRight } as const;

/** Gives double damage for half an hour after a video. While it is active, the button shows the remaining time. */
export const DbAtkBtn = button('DbAtkBtn', SMALL_BUTTON_SIZE, SMALL_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { active: ['idle', 'running'] },
  parts: [
    picture(roundButtonFace('#e8604f', SMALL_BUTTON_SIZE), {
      pages: { active: { running: { art: roundButtonFace('#4faf5a', SMALL_BUTTON_SIZE) } } },
    }),
    picture(icon('noto:crossed-swords', 38), { x: 23, y: 3 }),
    picture(videoBadge(34), { x: 58, y: -6, visibleOn: { active: ['idle'] } }),
    text('双倍', {
      name: 'title',
      x: -16,
      y: SMALL_BUTTON_SIZE - 38,
      width: SMALL_BUTTON_SIZE + 32,
      height: 36,
      ...whiteTextOn('#7a2a22', 26),
    }),
  ],
});

/**
 * The size 76 is also the height of `BAG_LIST_AREA`; change them together.
 */
export const BagItem = bagSlot('BagItem', mine, 76);

/** The current hint, and a progress bar while the player saves for something. */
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

const pinnedBottomRight = { pin: ['end', 'end'] } as const;
/**
 * Shared by the bag list and the panel behind it. With different pins, they could drift apart on a
 * screen of another shape.
 */
const pinnedBottomCenter = { pin: ['middle', 'end'] } as const;
/** Ends within the eighth slot, so that the player notices that the bag can be scrolled. */
const BAG_LIST_AREA = { x: 346, y: 628, width: 586, height: 76 } as const;
/**
 * Seven slots of 76 with gaps of 4 take up 560 of the width of 586, so 26 of the eighth slot can
 * be seen. `BagBar` also reads this list to draw the empty slots.
 */
const bagList = list(BagItem, {
  name: 'bagList',
  index: 9,
  ...BAG_LIST_AREA,
  layout: 'row',
  gap: 4,
  scroll: 'x',
  select: 'none',
  ...pinnedBottomCenter,
});
/**
 * The panel begins 10 before the list, at 336 and 618, and its empty slots begin 10 inside it.
 * They therefore lie exactly behind the items, at 346 and 628.
 */
const BAG_BAR_MARGIN = 10;
/** The panel behind the bag list. It separates the items from the mine behind them. */
const BagBar = component(
  'BagBar',
  BAG_LIST_AREA.width + BAG_BAR_MARGIN * 2,
  BAG_LIST_AREA.height + BAG_BAR_MARGIN * 2,
  {
    clickThrough: true,
    parts: [
      cover(
        hudPanel(mine),
        0,
        0,
        BAG_LIST_AREA.width + BAG_BAR_MARGIN * 2,
        BAG_LIST_AREA.height + BAG_BAR_MARGIN * 2,
      ),
      { ...emptySlots(coloredSlot('#4a3c36'), bagList), x: BAG_BAR_MARGIN, y: BAG_BAR_MARGIN },
    ],
  },
);

/**
 * The joystick area stretches over the screen and has the lowest index, with the buttons after it.
 * `BagBar` likewise comes just before the list it backs. `jhBtn` starts hidden and without a
 * caption, because the game window sets both when the miner reaches a counter.
 */
const hudParts: readonly PartSource[] = [
  place(MineJoystick, { name: 'joystick', index: 0, pin: ['stretch', 'stretch'] }),
  place(hudButton('PauseButton', mine, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
  place(digButton, { name: 'mineBtn', index: 2, x: 1166, y: 600, ...pinnedBottomRight }),
  place(roundButton('JumpButton', mine.secondary, 118, uiIcon('up', 76)), {
    name: 'jumpBtn',
    index: 3,
    x: 1006,
    y: 639,
    ...pinnedBottomRight,
  }),
  place(captionedButton('UseButton', '#4faf5a', 124, icon('noto:coin', 70), ''), {
    name: 'jhBtn',
    index: 4,
    x: 1020,
    y: 510,
    visible: false,
    ...pinnedBottomRight,
  }),
  place(captionedButton('LiftButton', mine.secondary, SMALL_BUTTON_SIZE, icon('noto:elevator', 56), '电梯'), {
    name: 'mapBtn',
    index: 5,
    x: 1120,
    ...inTopRow,
  }),
  place(captionedButton('BagButton', mine.secondary, SMALL_BUTTON_SIZE, icon('noto:backpack', 56), '背包'), {
    name: 'bagBtn',
    index: 6,
    x: 1014,
    ...inTopRow,
  }),
  place(DbAtkBtn, { name: 'dbBtn', index: 7, x: 908, ...inTopRow }),
  place(BagBar, {
    index: 8,
    x: BAG_LIST_AREA.x - BAG_BAR_MARGIN,
    y: BAG_LIST_AREA.y - BAG_BAR_MARGIN,
    ...pinnedBottomCenter,
  }),
  bagList,
  place(CoinLabel, { name: 'coin', x: 22, y: 18 }),
  place(GoalPanel, { name: 'goal', x: 22, y: 86 }),
  place(pointingHand('Hand'), { name: 'hand', visible: false }),
];

/**
 * The positions in `hudParts` refer to this size of 1280 by 720. The bag list, for example, ends
 * at 628 + 76 = 704, which leaves 16 below it.
 */
export const GameUI = component('GameUI', 1280, 720, { clickThrough: true, parts: hudParts });
