/*
 * Assembles the battle controls and the window that holds them. Kit factories create the single
 * controls, `place` gives each its name, index and position, and `BattleUI` gathers them in one
 * 1280 by 720 layer. `StartWnd` then puts that layer over an empty `game` field of the same size.
 * The controller `building` runs through the layer: its pages choose what `handBtn` says and
 * shows.
 */
import {
  button,
  captionedButton,
  coinCounterPill,
  component,
  hintLine,
  hudButton,
  icon,
  joystickArea,
  lifeBar,
  list,
  pauseButtonPlacement,
  picture,
  pinnedRight,
  place,
  pointingHand,
  privacyButton,
  roundButton,
  roundButtonFace,
  text,
  uiIcon,
  weaponButton,
  whiteTextOn,
} from '#kit';
import { portrait } from '#shell/content/cast/portrait';
import { UwBuilding } from '../kinds.ts';
import { playerLook } from './figures.ts';
import { BagSlot, goodsPictures } from './goods.ts';
import { dusk } from './palette.ts';

/**
 * Exported on its own, while `BattleUI` places it as `coin`. A change here therefore affects each
 * place that uses the label.
 */
export const CoinLabel = coinCounterPill('CoinLabel', dusk, 190);

/** Lower and smaller than in other games, because the ground is directly above. */
const JOYSTICK_PLACEMENT = { x: 162, y: 602, scaleX: 0.8, scaleY: 0.8 } as const;
/**
 * Serves as the base for `JoystickComp`, which copies it instead of changing it. The placement is
 * spread after each part, so it overrides the part's own x, y and scale. All parts end up at 162,
 * 602, and a part that had an offset of its own loses it.
 */
const defaultJoystick = joystickArea('JoystickComp', dusk, 'sideways');
export const JoystickComp = {
  ...defaultJoystick,
  id: 'lfzsls',
  parts: defaultJoystick.parts.map((part) => ({ ...part, ...JOYSTICK_PLACEMENT })),
};

/** The game replaces the picture with the equipped weapon. */
const attackButton = weaponButton('AttackButton', '#e0604f', 168, goodsPictures.wp1!);

/**
 * The button, its face and the title box follow this size, but the heart doesn't: its x of 23 is
 * (104 - 58) / 2, entered by hand. Its y of 20 puts it 3 above the middle. Recalculate both when
 * the size changes.
 */
const HEAL_BUTTON_SIZE = 104;
/** The title shows the remaining seconds of the cooldown. */
const healButton = button('HealButton', HEAL_BUTTON_SIZE, HEAL_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  parts: [
    picture(roundButtonFace('#4faf6a', HEAL_BUTTON_SIZE)),
    picture(icon('noto:red-heart', 58), { x: 23, y: 20 }),
    text('', {
      name: 'title',
      width: HEAL_BUTTON_SIZE,
      height: HEAL_BUTTON_SIZE - 6,
      ...whiteTextOn('#1d4a2c', 46),
    }),
  ],
});

/**
 * Keeps the five action buttons together in their corner. The bag list is pinned to the bottom
 * too, but to the middle horizontally.
 */
const pinnedBottomRight = { pin: ['end', 'end'] } as const;

/**
 * The keys under `pages` must be values listed in `controllers`. `handBtn` starts hidden and
 * without a caption: the shop page gives it a cart, the level page a door. In the bag list, a slot
 * of 84 and a gap of 3 take 87, so five slots use 435 of the 462 and 27 remain for the sixth.
 */
export const BattleUI = component('BattleUI', 1280, 720, {
  clickThrough: true,
  controllers: { building: [UwBuilding.Shop, UwBuilding.Level] },
  parts: [
    place(JoystickComp, { name: 'ctrl', index: 0, pin: ['stretch', 'stretch'] }),
    place(hudButton('PauseButton', dusk, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(attackButton, { name: 'atkBtn', index: 2, x: 1176, y: 614, ...pinnedBottomRight }),
    place(roundButton('JumpButton', dusk.secondary, 116, uiIcon('up', 74)), {
      name: 'jumpBtn',
      index: 3,
      x: 1026,
      y: 641,
      ...pinnedBottomRight,
    }),
    place(captionedButton('HandButton', '#4faf5a', 132, icon('noto:door', 78), ''), {
      name: 'handBtn',
      index: 4,
      x: 1026,
      y: 495,
      visible: false,
      ...pinnedBottomRight,
      pages: {
        building: {
          [UwBuilding.Shop]: { text: '商店', art: uiIcon('cart', 78) },
          [UwBuilding.Level]: { text: '出城', art: icon('noto:door', 78) },
        },
      },
    }),
    place(roundButton('RollButton', dusk.main, 104, uiIcon('again', 64)), {
      name: 'rollBtn',
      index: 5,
      x: 902,
      y: 652,
      ...pinnedBottomRight,
    }),
    place(healButton, { name: 'hpBtn', index: 6, x: 784, y: 652, ...pinnedBottomRight }),
    place(CoinLabel, { name: 'coin', index: 7, x: 380, y: 18 }),
    list(BagSlot, {
      name: 'bagList',
      index: 9,
      // The sixth slot is cut off, so that the player notices that the bag can be scrolled.
      x: 262,
      y: 626,
      width: 462,
      height: 86,
      layout: 'row',
      gap: 3,
      scroll: 'x',
      select: 'none',
      pin: ['middle', 'end'],
    }),
    place(captionedButton('BagButton', dusk.secondary, 84, icon('noto:backpack', 56), '背包'), {
      name: 'bagBtn',
      index: 10,
      x: 1120,
      y: 58,
      ...pinnedRight,
    }),
    place(lifeBar('LifeBar', dusk, portrait(playerLook, dusk.haze, { face: 'happy' })), {
      name: 'hpBar',
      index: 11,
      x: 82,
      y: 28,
    }),
    place(hintLine('GoalPanel', dusk, 500), { name: 'goal', x: 16, y: 88 }),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});

/**
 * For buttons that exist in the window but start invisible. `ysBtn` uses `pinnedRight` alone and
 * so stays visible.
 */
const hiddenTopRight = { visible: false, ...pinnedRight } as const;

/**
 * The field has index 0 and the controls 1, which keeps the controls in front. The transition
 * finds its target by the name `game`, so rename both together.
 */
export const StartWnd = component('StartWnd', 1280, 720, {
  parts: [
    place(component('Field', 1280, 720, { clickThrough: true, parts: [] }), { name: 'game', index: 0 }),
    place(BattleUI, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
    place(privacyButton('PrivacyButton', dusk, 48), {
      name: 'ysBtn',
      index: 2,
      x: 1008,
      y: 24,
      ...pinnedRight,
    }),
    place(hudButton('TableButton', dusk, 'plus', 48), {
      name: 'tableBtn',
      index: 3,
      x: 948,
      y: 24,
      ...hiddenTopRight,
    }),
    place(hudButton('MoreButton', dusk, 'list', 48), {
      name: 'moreBtn',
      index: 4,
      x: 888,
      y: 24,
      ...hiddenTopRight,
    }),
  ],
  transitions: {
    // The game doesn't use this transition. But the package must contain it.
    aircraftMove: { steps: [{ part: 'game', to: { alpha: 1 } }] },
  },
});
