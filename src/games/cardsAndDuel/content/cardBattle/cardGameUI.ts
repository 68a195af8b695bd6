import {
  art,
  box,
  coinPill,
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
  roundButton,
  text,
  topHint,
  whiteTextOn,
} from '#kit';
import { arena } from '../palette.ts';
import { attackButton } from '../shared.ts';
import { cardItem } from './cardItem.ts';
import { CARD } from './cards.ts';

/** The player's card coins. */
export const cashLabel = coinPill('CashLabel', arena, 190);

const life = lifeBar('CardHeroHp', arena, icon('noto:red-heart', 46), 94);

/** How far the next level is. */
const experience = hpBar('CardExpBar', arena, 206, 30, 'xp');

/** Between the player's cards. */
const GAP = 10;
/** So many are seen at once, all of them whole. */
const IN_HAND = 6;
const HAND = {
  x: 396,
  y: 720 - CARD.height - 10,
  width: IN_HAND * (CARD.width + GAP) - GAP,
  height: CARD.height,
} as const;
const TRAY_RIM = 8;

/** Where a card will lie. */
const emptyPlace = art(
  CARD.width + GAP,
  CARD.height,
  box(4, 4, CARD.width - 8, CARD.height - 8, 12, '#ffffff', ' opacity=".12"'),
);

/** The player's cards lie in it. */
const cardTray = component('CardTray', HAND.width + 2 * TRAY_RIM, HAND.height + 2 * TRAY_RIM, {
  clickThrough: true,
  parts: [
    cover(hudPanel(arena), 0, 0, HAND.width + 2 * TRAY_RIM, HAND.height + 2 * TRAY_RIM),
    picture(emptyPlace, { x: TRAY_RIM, y: TRAY_RIM, width: HAND.width, height: HAND.height, tiled: true }),
  ],
});

/** The cards lie between the thumbs. */
const cardGameUI = component('CardGameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(joystick('JoystickComp', arena), { name: 'ctrl', index: 0, y: 320 }),
    place(hudButton('CardPause', arena, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(life, { name: 'hpBar', index: 2, x: 82, y: 28 }),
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
      x: HAND.x - TRAY_RIM,
      y: HAND.y - TRAY_RIM,
      touchable: false,
      ...pinnedCenter,
    }),
    list(cardItem, {
      name: 'cardList',
      index: 7,
      ...HAND,
      layout: 'row',
      gap: GAP,
      scroll: 'x',
      select: 'single',
      snapsToRows: true,
      ...pinnedCenter,
    }),
    place(hudButton('CardPrivacy', arena, 'lock', 48), { name: 'ysBtn', index: 8, x: 16, y: 120 }),
    text('经验', { x: 78, y: 66, width: 64, height: 36, ...whiteTextOn(arena.hud, 24) }),
    place(experience, { name: 'expBar', x: 146, y: 69 }),
    // Between the hero's life and his coins.
    topHint('CardHint', arena, 500, { x: 420, y: 18 }),
    place(pointingHand('CardHintHand'), { name: 'hand', touchable: false }),
  ],
});

export const cardBattleWnd = component('CardBattleWnd', 1280, 720, {
  parts: [
    place(component('CardMapLayer', 1280, 720, { clickThrough: true, parts: [] }), { name: 'map', index: 0 }),
    place(cardGameUI, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});
