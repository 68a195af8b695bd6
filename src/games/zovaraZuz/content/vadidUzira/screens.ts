/*
 * Lays out the clicker level: the game window with its street, controls and counters, and the shop
 * for mice. The window stacks the street first and the controls over it, with the banner for
 * health and bag near the end. The banner passes its bag list to emptySlots as well, so list and
 * empty slots come from the same measurements. The shop takes the video card as its goods and the
 * town as its backdrop.
 */
import {
  bagSlot,
  buyButton,
  coloredSlot,
  component,
  counterPill,
  cover,
  emptySlots,
  hudButton,
  hudPanel,
  icon,
  list,
  pinnedRight,
  place,
  primaryButton,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';
import {
  attackIcon,
  boostIcon,
  guideHand,
  heartIcon,
  joystickArea,
  thumbButton,
  videoBonusButton,
} from '../controls.ts';
import { neon } from '../palettes.ts';
import { shopItemCard, shopWindow } from '../shopWindow.ts';
import { hpStatBar } from '../zovaraZuz/hud.ts';
import { vadidUziraScene } from './scene.ts';
import { townView } from './town.ts';

/**
 * The first value pins horizontally, the second vertically. These parts keep their distance to the
 * right and lower edges when the screen is larger than 1280 by 720.
 */
const pinnedBottomRight = { pin: ['end', 'end'] } as const;
/**
 * For the two upgrade buttons and the text above them. They must share this pin, or they would
 * drift apart on wide screens.
 */
const pinnedBottomCenter = { pin: ['middle', 'end'] } as const;
/** Below the counters. Next to the bag, short messages would cover the buttons. */
const bonusButtonPosition = { y: 84, ...pinnedRight } as const;

/** The sixth slot is partly visible, so that the player notices that the bag can be scrolled. */
const bagList = list(bagSlot('ClickSlot', neon, 76), {
  name: 'list',
  index: 2,
  x: 13,
  y: 64,
  width: 426,
  height: 76,
  layout: 'row',
  gap: 4,
  scroll: 'x',
});

/** Shows the player's health, a description of the chosen goods, and the bag. */
export const clickerBanner = component('ClickBanner', 452, 156, {
  parts: [
    place(
      component('ClickBannerGround', 452, 156, {
        parts: [
          cover(hudPanel(neon), 0, 0, 452, 156),
          emptySlots(coloredSlot('#2a2b60', '#44478c', neon.roundness), bagList),
        ],
      }),
    ),
    place(hpStatBar, { name: 'hp', index: 1, x: 12, y: 16 }),
    bagList,
    text('', {
      name: 'title',
      index: 3,
      x: 256,
      y: 2,
      width: 190,
      height: 56,
      ...whiteTextOn(neon.hud, 22),
      outlineColor: neon.hud,
    }),
  ],
  transitions: {
    text: {
      steps: [{ part: 'title', from: { alpha: 0, y: 14 }, to: { alpha: 1, y: 2 }, ms: 200, ease: 'quadOut' }],
    },
  },
});

/**
 * Each index equals the part's position in the array, so a new part belongs after the indexed
 * ones; the empty text at 15 keeps the banner at 16. The top row is spaced by hand from the right:
 * the pause button starts at 1202, the store at 1124, and the click counter at 946 with a width of
 * 168 ends at 1114, 10 before the store. A wider counter has to start further left. The joystick
 * starts on its "sideways" page, and the hand is hidden at first.
 */
export const vadidUziraGameWnd = component('VadidUziraGameWnd', 1280, 720, {
  id: 'i4s15x',
  parts: [
    place(vadidUziraScene, { name: 'Scene', index: 0 }),
    place(joystickArea, {
      name: 'Joystick',
      index: 1,
      x: 18,
      y: 474,
      pin: ['start', 'end'],
      initialPages: { directions: 'sideways' },
    }),
    place(hudButton('NeonPause', neon, 'pause', 60), {
      name: 'pauseBtn',
      index: 2,
      x: 1202,
      y: 18,
      ...pinnedRight,
    }),
    place(hudButton('NeonStore', neon, 'cart', 60), {
      name: 'store',
      index: 3,
      x: 1124,
      y: 18,
      ...pinnedRight,
    }),
    place(counterPill('ClickFactor', neon, icon('noto:backhand-index-pointing-up', 56), 168), {
      name: 'textLabel',
      index: 4,
      x: 946,
      y: 20,
      ...pinnedRight,
    }),
    place(counterPill('DamageFactor', neon, boostIcon, 150), {
      name: 'damageText',
      index: 5,
      x: 786,
      y: 20,
      ...pinnedRight,
    }),
    place(primaryButton('ClickAttack', neon, 236, 108, attackIcon), {
      name: 'clickAttack',
      index: 6,
      x: 390,
      y: 590,
      title: '攻击+',
      ...pinnedBottomCenter,
    }),
    place(buyButton('ClickHp', neon, 236, 108, heartIcon), {
      name: 'clickHp',
      index: 7,
      x: 636,
      y: 590,
      title: '血量+',
      ...pinnedBottomCenter,
    }),
    place(thumbButton('NeonAttack', '#ff4f8b', 150, uiIcon('bolt', 80)), {
      name: 'attack',
      index: 8,
      x: 1188,
      y: 624,
      ...pinnedBottomRight,
    }),
    place(thumbButton('NeonUse', '#45b85a', 100, icon('noto:face-savoring-food', 60), '用'), {
      name: 'useBtn',
      index: 9,
      x: 934,
      y: 650,
      ...pinnedBottomRight,
    }),
    place(thumbButton('NeonJump', '#4f7dff', 112, uiIcon('up', 64), '跳'), {
      name: 'jumpBtn',
      index: 10,
      x: 1046,
      y: 643,
      ...pinnedBottomRight,
    }),
    // The hand can point at the button on the left or on the right. This text is between these two positions.
    text('按住一直加', {
      name: 'holdTF',
      index: 11,
      x: 631,
      y: 546,
      width: 170,
      height: 36,
      ...whiteTextOn(neon.hud, 26),
      ...pinnedBottomCenter,
    }),
    place(videoBonusButton, {
      name: 'clickAD',
      index: 12,
      x: 1056,
      ...bonusButtonPosition,
      icon: icon('noto:computer-mouse', 56),
      title: '成长×2',
    }),
    place(videoBonusButton, {
      name: 'fallAD',
      index: 13,
      x: 942,
      ...bonusButtonPosition,
      icon: icon('noto:wrapped-gift', 56),
      title: '必掉落',
    }),
    place(videoBonusButton, {
      name: 'attackAD',
      index: 14,
      x: 1170,
      ...bonusButtonPosition,
      icon: attackIcon,
      title: '伤害×2',
    }),
    text('', { index: 15 }),
    place(clickerBanner, { name: 'banner', index: 16, x: 14, y: 14 }),
    place(guideHand, { name: 'hand', visible: false }),
  ],
});

/**
 * The usual shop card without a currency icon and with a video sign on its button. The id comes
 * after the spread, so it wins over an id that the card may bring along.
 */
export const shopItemForVideos = {
  ...shopItemCard('ShopItem2', neon, 4, {
    currencyIcon: null,
    buttonTitle: '领取',
    buttonIcon: uiIcon('video', 30),
  }),
  id: 'i4s1w',
};

/**
 * The backdrop starts 160 left of the window, so that the town also fills the margin that wide
 * screens show there. The goods list gets the name "listMouse", which code looking for the list
 * has to use.
 */
export const vadidUziraItemWnd = shopWindow('VadidUziraItemWnd', {
  title: '鼠标库',
  palette: neon,
  backdrop: place(townView, { x: -160 }),
  goods: shopItemForVideos,
  goodsList: 'listMouse',
  hint: '点一样东西看说明',
});
