/*
 * Lays out the start screen, with the park view first and the buttons, logo, cards and guests
 * placed over it. The cards are built beforehand as components with their own scene motions, then
 * placed by their centres, because a feature card has its anchor in the middle. The `breathe`
 * transition finds them by the part names given when they are placed, so a renamed card needs the
 * same change in that list. The list runs from the large card through the upper row and then the
 * lower row, both from left to right.
 */
import type { UiIconName } from '#kit';
import {
  component,
  hudButton,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  primaryButton,
  scaled,
  subtleButton,
  uiIcon,
} from '#kit';
import { logo } from '../logo.ts';
import { pulseInTurn } from '../motions.ts';
import { park } from '../park.ts';
import { clickingGame, pearlEater } from '../scenes/growth.ts';
import { ropeClimbers, villainChase } from '../scenes/jumps.ts';
import { goldRush, treasureFind, zombieShootout } from '../scenes/school.ts';
import { featureCard } from './featureCard.ts';
import { guests } from './guests.ts';
import { mascot } from './mascot.ts';
import { parkView } from './parkView.ts';

/**
 * The title size also sets the height of the name plate: 30 * 1.62 rounds to 49, which gives the
 * scene a ground height of 49 + 12 = 61.
 */
const SMALL_CARD_SIZE = { width: 252, height: 230, titleSize: 30 } as const;
/** Centres of the small cards. */
const COLUMN_CENTERS = [570, 842, 1114] as const;
/**
 * The rows reach from 227 - 115 = 112 to 475 + 115 = 590, level with the start card, which is 478
 * high around 351. A change to one of these values breaks that alignment.
 */
const ROW_CENTERS = [227, 475] as const;

const cornerButton = (name: string, iconName: UiIconName) => hudButton(name, park, iconName, 60);
/**
 * The platform buttons copy this position and replace only `x`, so a new `y` or pin here moves
 * them too. They are 1196 - 1120 = 76 further left.
 */
const cornerPosition = { x: 1196, y: 22, ...pinnedRight } as const;
/** For buttons that exist only on some platforms. No platform has two of them. */
const platformButtonPosition = { ...cornerPosition, x: 1120 } as const;

/**
 * The rope and chase games also have entries in the game menu with the same titles, scenes and
 * colours, so changes to those belong in both places.
 */
const cards = {
  start: featureCard('StartCard', {
    title: '校园夺金',
    titleSize: 46,
    scene: goldRush,
    color: '#f2643d',
    width: 386,
    height: 478,
    sticker: '热门',
  }),
  shoot: featureCard('ShootCard', {
    title: '夺金枪战',
    scene: zombieShootout,
    color: '#e0503c',
    ...SMALL_CARD_SIZE,
  }),
  gold: featureCard('GoldCard', {
    title: '摸金行动',
    scene: treasureFind,
    color: '#8a5ae0',
    ...SMALL_CARD_SIZE,
  }),
  clicks: featureCard('ClickCard', {
    title: '疯狂点点点',
    scene: clickingGame,
    color: '#d8489a',
    ...SMALL_CARD_SIZE,
  }),
  rope: featureCard('RopeCard', {
    title: '绳伴闯关',
    scene: ropeClimbers,
    color: '#2f9df0',
    sticker: '双人',
    ...SMALL_CARD_SIZE,
  }),
  chase: featureCard('ChaseCard', {
    title: '超人追击',
    scene: villainChase,
    color: '#4a62d8',
    ...SMALL_CARD_SIZE,
  }),
  pearls: featureCard('PearlCard', {
    title: '吞珠大成长',
    scene: pearlEater,
    color: '#35a85a',
    ...SMALL_CARD_SIZE,
  }),
};

/**
 * The launcher with its featured games. Some players don't get the cards of the right column and see the Ferris wheel
 * there.
 */
export const launcherComp = component('launcherComp', 1280, 720, {
  parts: [
    place(parkView, { width: 1280, height: 720, pin: ['stretch', 'stretch'] }),
    place(subtleButton('PrivacyButton', park, 148, 48), {
      name: 'ysBtn',
      index: 1,
      x: 1108,
      y: 652,
      title: '隐私政策',
      pin: ['end', 'end'],
    }),
    place(cornerButton('ShortcutButton', 'plus'), { name: 'tableBtn', index: 2, ...platformButtonPosition }),
    place(cornerButton('MoreButton', 'gift'), { name: 'moreBtn', index: 3, ...platformButtonPosition }),
    place(cards.start, { name: 'startBtn', index: 4, x: 230, y: 351, ...pinnedCenter }),
    place(mascot, { name: 'cdBtn', index: 5, x: 34, y: 588, pin: ['middle', 'end'] }),
    place(cards.shoot, {
      name: 'shootBtn',
      index: 6,
      x: COLUMN_CENTERS[0],
      y: ROW_CENTERS[0],
      ...pinnedCenter,
    }),
    place(cornerButton('ClearButton', 'again'), { name: 'zxBtn', index: 7, ...platformButtonPosition }),
    place(primaryButton('GamesButton', park, 340, 84, uiIcon('list', 46)), {
      name: 'gamesBtn',
      index: 8,
      x: 470,
      y: 616,
      title: '全部游戏',
      pin: ['middle', 'end'],
    }),
    place(cards.gold, {
      name: 'TouchGold',
      index: 9,
      x: COLUMN_CENTERS[2],
      y: ROW_CENTERS[0],
      ...pinnedCenter,
    }),
    place(cards.clicks, {
      name: 'UpVadidUzira',
      index: 10,
      x: COLUMN_CENTERS[1],
      y: ROW_CENTERS[1],
      ...pinnedCenter,
    }),
    picture(scaled(0.5, logo()), { index: 11, x: 230, y: 56, ...pinnedCenter }),
    place(cornerButton('SettingButton', 'settings'), { name: 'setBtn', index: 12, ...cornerPosition }),
    place(cards.rope, {
      name: 'zuriDevo',
      index: 13,
      x: COLUMN_CENTERS[1],
      y: ROW_CENTERS[0],
      ...pinnedCenter,
    }),
    place(cards.chase, {
      name: 'Superman',
      index: 14,
      x: COLUMN_CENTERS[0],
      y: ROW_CENTERS[1],
      ...pinnedCenter,
    }),
    place(cards.pearls, {
      name: 'ZovaraZuz',
      index: 15,
      x: COLUMN_CENTERS[2],
      y: ROW_CENTERS[1],
      ...pinnedCenter,
    }),
    place(guests, { x: 832, y: 584, pin: ['middle', 'end'] }),
  ],
  transitions: {
    breathe: pulseInTurn(
      ['startBtn', 'shootBtn', 'zuriDevo', 'TouchGold', 'Superman', 'UpVadidUzira', 'ZovaraZuz'],
      0.03,
      900,
    ),
  },
});
