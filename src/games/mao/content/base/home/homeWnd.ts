/*
 * Lays out the home screen of the base over an empty layer for the map: a column of gifts and
 * games on the left, boss posters and raid buttons on the right, and a row of window buttons along
 * the bottom. Small helpers turn a position, name, index and title into a placed part. The indexes
 * are written by hand and differ from the order on screen; they run from 0 to 28 without a repeat,
 * so a new button needs a free one. The transitions find their parts by name, so renaming
 * "startGameBtn", "giftBtn" or "face" means changing them too.
 */
import type { Art, BasePartSource, ComponentSource, PartSource } from '#kit';
import {
  component,
  cover,
  heldItemPicture,
  hop,
  hudButton,
  hudPanel,
  icon,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  primaryButton,
  pulse,
  shape,
  subtleButton,
  sway,
  text,
  whiteTextOn,
} from '#kit';
import { coinLabel } from '../../goods/coin.ts';
import { camp } from '../../palette.ts';
import { mapNames } from '../start/mapNames.ts';
import {
  cardColors,
  giftButton,
  mapButton,
  posterButton,
  SIDE_BUTTON,
  sideButton,
  windowButton,
} from './homeButtons.ts';

/** A button at the bottom, which opens a window of the base. */
const dockButton = (i: number, name: string, index: number, title: string, art: Art) =>
  place(windowButton, { name, index, x: 16 + i * 124, y: 590, title, icon: art });

/**
 * One component serves both gift buttons, which differ only in what they are given when placed.
 * They stand at y 88 and 184, a step of 96 that leaves 6 between buttons of height 90.
 */
const dailyGiftButton = sideButton('CampGift', cardColors.gifts);
/**
 * Shared by the three game buttons at y 292, 388 and 484. The first starts 18 below the gifts,
 * which end at 274, so that the groups look separate. The last ends at 574, just inside the panel
 * that reaches 580, so the column has no room for another button.
 */
const otherGameButton = sideButton('CampGame', cardColors.games);

/** A button in the left column: a daily gift or another game. */
const leftButton = (y: number, card: ComponentSource, name: string, index: number, title: string, art: Art) =>
  place(card, { name, index, x: 16, y, title, icon: art });

/** The right column has posters of bosses at the top, and buttons for raids below them. */
const RIGHT_COLUMN_X = 1264 - SIDE_BUTTON.width;
/**
 * The number in the name counts the posters from 0 and also sets the height, while the index is
 * passed separately. Four posters stand at y 88, 184, 280 and 376, and the last ends at 466,
 * within the panel that ends at 476. A fifth would start at 472 and run into the raid buttons at
 * 484.
 */
const posterAt = (i: number, index: number) =>
  place(posterButton, { name: `bossBtn${i}`, index, x: RIGHT_COLUMN_X, y: 88 + i * 96, ...pinnedRight });

/** Buttons that exist only on some platforms, but never two of them at once, share this position. */
const PLATFORM_BUTTON_POSITION: BasePartSource = { x: 878, y: 16, ...pinnedRight };

/**
 * The three raid buttons form one row, from the map choice at x 940 over the night raid at 1050 to
 * the bosses at 1160. The steps of 110 are the button width of 104 plus 6. The panel behind them
 * is calculated from the same constants, so both follow a change of width.
 */
const raidButtonPosition = (x: number): BasePartSource => ({ x, y: 484, ...pinnedRight });

/** Panels behind groups of buttons, so that buttons and soldiers are easy to tell apart. */
const panelBackgrounds = component('CampGlass', 1280, 720, {
  clickThrough: true,
  parts: [
    cover(hudPanel(camp), 8, 82, SIDE_BUTTON.width + 16, 498),
    cover(hudPanel(camp), 8, 582, 6 * 124 + 10, 132),
    cover(hudPanel(camp), RIGHT_COLUMN_X - 8, 82, SIDE_BUTTON.width + 16, 394, pinnedRight),
    cover(
      hudPanel(camp),
      RIGHT_COLUMN_X - 8 - 2 * (SIDE_BUTTON.width + 6),
      478,
      3 * SIDE_BUTTON.width + 28,
      102,
      pinnedRight,
    ),
  ],
});

/**
 * The plate has the same position and size as the invisible "cdBtn", so move or resize both
 * together. The face stands at y 20, and the hop at the end of the window repeats that 20 as its
 * resting height; with different numbers the face would jump when the animation starts.
 */
const campTitle: readonly PartSource[] = [
  cover(hudPanel(camp), 16, 16, 196, 58),
  picture(icon('noto:cat-face', 48), { name: 'face', x: 24, y: 20 }),
  text('喵喵营地', { x: 74, y: 16, width: 132, height: 56, ...whiteTextOn(camp.hud, 28) }),
];

/** The home window. Its background is the map of the base. */
export const homeWnd = component('HomeWnd', 1280, 720, {
  parts: [
    place(component('HomeMapLayer', 1280, 720, { parts: [] }), { name: 'homeMap', index: 0 }),
    place(subtleButton('ClearBtn', camp, 120, 60), {
      name: 'zxBtn',
      index: 1,
      ...PLATFORM_BUTTON_POSITION,
      title: '清除数据',
    }),
    place(panelBackgrounds, { index: 2, pin: ['stretch', 'start'], touchable: false }),
    place(subtleButton('PrivacyBtn', camp, 120, 60), {
      name: 'ysBtn',
      index: 3,
      x: 1006,
      y: 16,
      ...pinnedRight,
      title: '隐私',
    }),
    place(hudButton('ShortcutBtn', camp, 'plus', 60), {
      name: 'tableBtn',
      index: 4,
      ...PLATFORM_BUTTON_POSITION,
    }),
    place(hudButton('MoreBtn', camp, 'gift', 60), { name: 'moreBtn', index: 5, ...PLATFORM_BUTTON_POSITION }),
    place(primaryButton('StartRaidBtn', camp, 324, 118, icon('noto:parachute', 66)), {
      name: 'startGameBtn',
      index: 6,
      x: 1102,
      y: 649,
      anchor: [0.5, 0.5],
      title: '出击',
      ...pinnedRight,
    }),
    dockButton(0, 'gunShopBtn', 7, '军火店', heldItemPicture('rifle', 84)),
    dockButton(5, 'catalogueBtn', 8, '图鉴', icon('noto:open-book', 72)),
    dockButton(1, 'eqBtn', 9, '装备', icon('noto:backpack', 76)),
    place(mapButton(mapNames), {
      name: 'levelBtn',
      index: 10,
      ...raidButtonPosition(RIGHT_COLUMN_X - 2 * (SIDE_BUTTON.width + 6)),
    }),
    place(sideButton('BossRaidBtn', cardColors.bosses), {
      name: 'bossBtn',
      index: 11,
      ...raidButtonPosition(RIGHT_COLUMN_X),
      title: '全部首领',
      icon: icon('noto:ogre', 60),
    }),
    place(hudButton('LeaveBtn', camp, 'home', 60), {
      name: 'closeBtn',
      index: 12,
      x: 1204,
      y: 16,
      ...pinnedRight,
    }),
    dockButton(2, 'ktBtn', 13, '勘探', icon('noto:package', 76)),
    place(hudButton('GamesBtn', camp, 'list', 60), {
      name: 'moreGBtn',
      index: 14,
      x: 1134,
      y: 16,
      ...pinnedRight,
    }),
    dockButton(3, 'qdjjBtn', 15, '机甲', icon('noto:robot', 72)),
    place(sideButton('NightRaidBtn', cardColors.night), {
      name: 'yxGameBtn',
      index: 16,
      ...raidButtonPosition(RIGHT_COLUMN_X - SIDE_BUTTON.width - 6),
      title: '夜袭',
      icon: icon('noto:crescent-moon', 60),
    }),
    // An invisible area over the name of the camp. Pressing it repeatedly opens a hidden panel.
    shape('rect', {
      name: 'cdBtn',
      index: 17,
      x: 16,
      y: 16,
      width: 196,
      height: 58,
      alpha: 0,
      touchable: true,
    }),
    dockButton(4, 'skinBtn', 18, '换装', icon('noto:t-shirt', 72)),
    leftButton(292, otherGameButton, 'godWpBtn', 19, '神器矿工', icon('noto:pick', 60)),
    leftButton(388, otherGameButton, 'fishBtn', 20, '漫步钓鱼', icon('noto:fishing-pole', 60)),
    place(giftButton(heldItemPicture('rifle', 84), icon('noto:money-bag', 72)), {
      name: 'giftBtn',
      index: 21,
      x: 640,
      y: 150,
      visible: false,
      ...pinnedCenter,
    }),
    posterAt(0, 22),
    posterAt(1, 23),
    posterAt(2, 24),
    posterAt(3, 25),
    leftButton(484, otherGameButton, 'hxsyBtn', 26, '化学实验', icon('noto:alembic', 60)),
    leftButton(88, dailyGiftButton, 'flBtn0', 27, '每日补给', icon('noto:wrapped-gift', 60)),
    leftButton(184, dailyGiftButton, 'flBtn1', 28, '每日大奖', icon('noto:money-bag', 60)),
    ...campTitle,
    place(coinLabel, { name: 'coin', x: 232, y: 17 }),
    place(pointingHand('CampHand'), { name: 'hand', visible: false }),
  ],
  transitions: {
    lbMove1: pulse('startGameBtn', 1.04, 700),
    lbMove2: { ...sway('giftBtn', 4, 320), autoplay: 0 },
    lbMove3: hop('face', 20, 5, 900),
  },
});
