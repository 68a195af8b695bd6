/*
 * Lays out the controls of the map game around an empty scene layer. Stat bars, pills, buttons and
 * the bag banner are built first as components, and the game window then places them with names,
 * indexes and pins. The pins hold the controls at their edges on wide screens, while the bag
 * banner stretches. The health bar is also used by the clicker level's banner.
 */
import type { ListSource } from '#kit';
import {
  bagSlot,
  buyButton,
  colorPanel,
  component,
  cover,
  hudButton,
  hudPanel,
  icon,
  list,
  picture,
  pinnedRight,
  place,
  ringButtonFace,
  text,
  topUpCounterPill,
  uiIcon,
  whiteTextOn,
} from '#kit';
import {
  attackIcon,
  boostIcon,
  coinIcon,
  guideHand,
  heartIcon,
  joystickArea,
  statBar,
  thumbButton,
  videoBonusButton,
} from '../controls.ts';
import { woods } from '../palettes.ts';

/**
 * Used for both the attack button and the bolt on it, so the two keep the same colour.
 */
const ATTACK_COLOR = '#f2583c';
const pinnedBottomRight = { pin: ['end', 'end'] } as const;

/**
 * Also placed in the clicker level's banner, so a change of its size or colours shows there too.
 */
export const hpStatBar = statBar('EatingBarhp', woods, heartIcon, '#5fce5c', 2);
/**
 * The id follows the spread, so it replaces any id from statBar.
 */
export const attackStatBar = { ...statBar('EatingBarAttack', woods, attackIcon, '#ff8a3c', 2), id: 'i4s19' };
export const damageFactorBar = statBar('EatingBarMultiple', woods, boostIcon, '#a06af0', 3);

/** Shows the player's coins. A tap opens a window where the player can watch a video to get more. */
export const coinPill = topUpCounterPill('EatingCoin', woods, coinIcon, 226);

/**
 * Five slots of 88 with gaps of 6 take 464 of the 520, so about 50 of the sixth slot shows and
 * hints at scrolling. The list stretches with the banner, while the button to its right is pinned
 * to the right edge; the list has to end before x 554, where the button starts.
 */
const bagList: ListSource = list(bagSlot('EatingSlot', woods, 88), {
  name: 'list',
  index: 1,
  x: 12,
  y: 52,
  width: 520,
  height: 90,
  layout: 'row',
  gap: 6,
  scroll: 'x',
  pin: ['stretch', 'start'],
});

/** Wide enough for the longest line of a description. */
const DESCRIPTION_WIDTH = 262;

/** The bag at the lower edge of the screen, with a description of the chosen goods. */
export const bagBanner = component('EatingBanner', 690, 152, {
  id: 'i4s11x',
  clickThrough: true,
  parts: [
    cover(colorPanel('#3b5a48', woods.roundness), 4, -26, DESCRIPTION_WIDTH, 68),
    bagList,
    text('先点长剑，再点灵兽', {
      name: 'title',
      index: 2,
      x: 14,
      y: -22,
      width: DESCRIPTION_WIDTH - 20,
      height: 62,
      ...whiteTextOn(woods.hud, 24),
      outlineColor: woods.hud,
    }),
    place(buyButton('EatAllButton', woods, 124, 72), {
      name: 'btnDan',
      index: 3,
      x: 554,
      y: 60,
      title: '全部吃',
      ...pinnedRight,
    }),
  ],
  transitions: {
    text: {
      steps: [
        { part: 'title', from: { alpha: 0, y: -6 }, to: { alpha: 1, y: -22 }, ms: 200, ease: 'quadOut' },
      ],
    },
  },
});

/** Holds the map. */
const sceneLayer = component('SceneLayer', 1280, 720, { clickThrough: true, parts: [] });

/**
 * The label means "teleport".
 */
const teleportButton = thumbButton('TeleportButton', '#8a5ae0', 104, icon('noto:cyclone', 64), '传送');

/**
 * Each index equals the part's position in the array, and the unnamed panels, gift icon and "×"
 * count too. Removing the panel at 13 would leave the banner at position 13 with index 14. The
 * three stat bars sit 41 apart on the first panel, at y 28, 69 and 110. The second panel, from x
 * 292 to 418, holds the drop counter: the gift from 306 to 346, the "×" up to 366, then the number
 * from 369 to 414. The hand is last and hidden at first.
 */
export const zovaraZuzGame = component('ZovaraZuzGame', 1280, 720, {
  parts: [
    place(sceneLayer, { name: 'Scene', index: 0 }),
    place(joystickArea, { name: 'Joystick', index: 1, x: 18, y: 474, pin: ['start', 'end'] }),
    place(hudButton('PauseButton', woods, 'pause', 60), {
      name: 'pauseBtn',
      index: 2,
      x: 1202,
      y: 18,
      ...pinnedRight,
    }),
    place(videoBonusButton, { name: 'hpAD', index: 3, x: 24, y: 176, icon: heartIcon, title: '血量×2' }),
    place(videoBonusButton, {
      name: 'attackAD',
      index: 4,
      x: 136,
      y: 176,
      icon: attackIcon,
      title: '伤害×2',
    }),
    cover(hudPanel(woods), 14, 14, 268, 142),
    place(damageFactorBar, { name: 'multiple', index: 6, x: 26, y: 110, value: 100 }),
    place(hpStatBar, { name: 'hp', index: 7, x: 26, y: 28 }),
    place(attackStatBar, { name: 'attack', index: 8, x: 26, y: 69, value: 100 }),
    place(coinPill, { name: 'coin', index: 9, x: 854, y: 20, ...pinnedRight }),
    place(
      thumbButton('AttackButton', ATTACK_COLOR, 150, uiIcon('bolt', 80, ATTACK_COLOR), '', ringButtonFace),
      {
        name: 'attackBtn',
        index: 10,
        x: 1188,
        y: 624,
        ...pinnedBottomRight,
      },
    ),
    place(thumbButton('UseButton', '#45b85a', 104, icon('noto:face-savoring-food', 60), '吃'), {
      name: 'useBtn',
      index: 11,
      x: 1062,
      y: 654,
      ...pinnedBottomRight,
    }),
    place(teleportButton, { name: 'teleport', index: 12, x: 1200, y: 482, ...pinnedBottomRight }),
    cover(hudPanel(woods), 292, 20, 126, 52),
    place(bagBanner, { name: 'banner', index: 14, x: 270, y: 560, pin: ['stretch', 'end'] }),
    picture(icon('noto:wrapped-gift', 40), { x: 306, y: 26, width: 40, height: 40 }),
    place(hudButton('StoreButton', woods, 'cart', 60), {
      name: 'store',
      index: 16,
      x: 1124,
      y: 18,
      ...pinnedRight,
    }),
    text('', {
      name: 'fall',
      index: 17,
      x: 369,
      y: 22,
      width: 45,
      height: 46,
      ...whiteTextOn(woods.hud, 26),
      outlineColor: woods.hud,
      align: 'left',
    }),
    text('×', {
      x: 346,
      y: 22,
      width: 20,
      height: 46,
      ...whiteTextOn(woods.hud, 26),
      outlineColor: woods.hud,
    }),
    place(guideHand, { name: 'hand', visible: false }),
  ],
});
