import {
  art,
  box,
  coinCounterPill,
  component,
  cover,
  hpBar,
  hudButton,
  hudPanel,
  icon,
  joystick,
  lifeBar,
  list,
  pauseButtonPlacement,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  privacyButton,
  roundButton,
  text,
  topHint,
  whiteTextOn,
} from '#kit';
import { arenaPalette } from '../palette.ts';
import { attackButton } from '../shared.ts';
import { cardItem } from './cardItem.ts';
import { CARD_SIZE } from './cards.ts';

/** The player's card coins. */
export const cashLabel = coinCounterPill('CashLabel', arenaPalette, 190);

const heroHpBar = lifeBar('CardHeroHp', arenaPalette, icon('noto:red-heart', 46), 94);

/** Shows the progress towards the next level. */
const experienceBar = hpBar('CardExpBar', arenaPalette, 206, 30, 'xp');

const CARD_GAP = 10;
/**
 * Number of cards that are visible at the same time. One is cut off, so that the player notices that the list can be
 * scrolled. Less than half of it is visible, so that the list can also stop at its end.
 */
const VISIBLE_CARD_COUNT = 6.4;
const CARD_LIST_AREA = {
  x: 396,
  y: 720 - CARD_SIZE.height - 10,
  width: VISIBLE_CARD_COUNT * (CARD_SIZE.width + CARD_GAP) - CARD_GAP,
  height: CARD_SIZE.height,
} as const;
const TRAY_MARGIN = 8;

const emptySlot = art(
  CARD_SIZE.width + CARD_GAP,
  CARD_SIZE.height,
  box(4, 4, CARD_SIZE.width - 8, CARD_SIZE.height - 8, 12, '#ffffff', ' opacity=".12"'),
);

/** The panel behind the player's cards. */
const cardTray = component(
  'CardTray',
  CARD_LIST_AREA.width + 2 * TRAY_MARGIN,
  CARD_LIST_AREA.height + 2 * TRAY_MARGIN,
  {
    clickThrough: true,
    parts: [
      cover(
        hudPanel(arenaPalette),
        0,
        0,
        CARD_LIST_AREA.width + 2 * TRAY_MARGIN,
        CARD_LIST_AREA.height + 2 * TRAY_MARGIN,
      ),
      picture(emptySlot, {
        x: TRAY_MARGIN,
        y: TRAY_MARGIN,
        width: CARD_LIST_AREA.width,
        height: CARD_LIST_AREA.height,
        tiled: true,
      }),
    ],
  },
);

/** The controls of the card battle. The cards are in the middle, between the player's thumbs. */
const cardGameUI = component('CardGameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(joystick('JoystickComp', arenaPalette), { name: 'ctrl', index: 0, y: 320 }),
    place(hudButton('CardPause', arenaPalette, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(heroHpBar, { name: 'hpBar', index: 2, x: 82, y: 28 }),
    place(attackButton, {
      name: 'atkBtn',
      index: 3,
      x: 1176,
      y: 596,
      ...pinnedRight,
    }),
    place(roundButton('CardShopButton', '#3aa0f0', 108, icon('game-icons:card-draw', 66, '#ffffff')), {
      name: 'shopBtn',
      index: 4,
      x: 1186,
      y: 430,
      ...pinnedRight,
    }),
    place(cashLabel, { name: 'cardCoin', index: 5, x: 980, y: 20, touchable: false, ...pinnedRight }),
    place(cardTray, {
      index: 6,
      x: CARD_LIST_AREA.x - TRAY_MARGIN,
      y: CARD_LIST_AREA.y - TRAY_MARGIN,
      touchable: false,
      ...pinnedCenter,
    }),
    list(cardItem, {
      name: 'cardList',
      index: 7,
      ...CARD_LIST_AREA,
      layout: 'row',
      gap: CARD_GAP,
      scroll: 'x',
      select: 'single',
      snapsToRows: true,
      ...pinnedCenter,
    }),
    place(privacyButton('CardPrivacy', arenaPalette, 48), { name: 'ysBtn', index: 8, x: 16, y: 120 }),
    text('经验', { x: 78, y: 66, width: 64, height: 36, ...whiteTextOn(arenaPalette.hud, 24) }),
    place(experienceBar, { name: 'expBar', x: 146, y: 69 }),
    // Between the health bar and the coins.
    topHint('CardHint', arenaPalette, 500, { x: 420, y: 18 }),
    place(pointingHand('CardHintHand'), { name: 'hand', touchable: false }),
  ],
});

export const cardBattleWnd = component('CardBattleWnd', 1280, 720, {
  parts: [
    place(component('CardMapLayer', 1280, 720, { clickThrough: true, parts: [] }), { name: 'map', index: 0 }),
    place(cardGameUI, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});
