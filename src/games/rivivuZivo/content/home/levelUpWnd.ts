/*
 * Lays out the purchase of the next degree: the current one on the left, the next one on a
 * brighter panel with rays and a cap on the right, and the hit points and price below. The texts
 * ending in "TF" and the pictures `pupil` and `graduate` start empty. The controller `can` says
 * whether the purchase is possible. It colours the price, and the button follows it through
 * `followsParent`, so switching the window's page is enough to change both.
 */
import type { PartSource } from '#kit';
import {
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  picture,
  place,
  rays,
  requirementButton,
  SHORTAGE_COLOR,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { campusPalette } from '../palette.ts';
import { personShadow } from '../run/people/personArt.ts';
import { currencyIcons } from './money.ts';

const [WIDTH, HEIGHT] = [700, 534];
/**
 * Leaves 40 px free above the frame, which still ends at the bottom edge of the component.
 */
const windowFrame = { title: '提升学位', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 };
const graduationCap = icon('noto:graduation-cap', 92);
/**
 * The panels cover 60 to 280 and 420 to 640, so the margins on both sides are 60. The arrow, 80
 * wide at x = 310, sits in the middle of the gap. It has a fixed position and has to be moved when
 * these numbers change.
 */
const [LEFT_X, RIGHT_X, PANEL_WIDTH] = [60, 420, 220];
/** Both panels show the player in the worn skin, standing at this height. */
const FLOOR_Y = 274;
/**
 * Three quarters of the player's size on the home screen, 176 × 220, so skins keep their
 * proportions.
 */
const SKIN_SIZE = { width: 132, height: 165 } as const;
/**
 * Places a player by the centre of the body. The picture ends 5 px below the middle of the shadow,
 * so the figure stands in it: its top is at 274 + 5 - 165 = 114. The shadow comes first because it
 * has to lie behind. The right player is moved 28 px to the left of the panel's centre to make
 * room for the cap.
 */
const playerAt = (name: string, centerX: number): PartSource[] => [
  picture(personShadow, { x: centerX, y: FLOOR_Y }),
  picture(null, {
    name,
    x: centerX - SKIN_SIZE.width / 2,
    y: FLOOR_Y + 5 - SKIN_SIZE.height,
    ...SKIN_SIZE,
    fit: 'contain',
  }),
];

/**
 * The title is the same on both pages, so a lack of money shows in the look of the button and the
 * price and not in the wording. The controller name has to match the one in `followsParent` below.
 */
const upgradeButton = requirementButton({ controller: 'can', titlesByPage: { yes: '提升', no: '提升' } })(
  'UpgradeButton',
  campusPalette,
  260,
  88,
  uiIcon('up', 46),
);

/** Shows the current and the next degree, the new maximum of hit points and the price. */
export const levelUpWnd = component('LevelUpWnd', WIDTH, HEIGHT, {
  controllers: { can: ['yes', 'no'] },
  parts: [
    windowBackground('LevelUpGround', campusPalette, windowFrame, [
      cover(innerPanel(campusPalette), LEFT_X, 110, PANEL_WIDTH, 230),
      cover(colorPanel('#ffd76a'), RIGHT_X, 110, PANEL_WIDTH, 230),
      picture(rays(170, '#fff3a0'), { x: RIGHT_X + PANEL_WIDTH / 2, y: 202, scaleX: 1.2, scaleY: 1.2 }),
      picture(graduationCap, { x: RIGHT_X + 136, y: 110, angle: 14 }),
      picture(uiIcon('forward', 80, '#ff9e2c'), { x: 310, y: 185 }),
    ]),
    windowCloseButton(windowFrame, { index: 3 }),
    place(upgradeButton, {
      name: 'upBtn',
      index: 4,
      x: 380,
      y: 414,
      followsParent: ['can'],
    }),
    picture(icon('noto:red-heart', 40), { x: 222, y: 354 }),
    text('生命上限', {
      x: 268,
      y: 354,
      width: 110,
      height: 40,
      ...darkText(campusPalette, 26),
      align: 'left',
    }),
    text('', {
      name: 'nowTF',
      index: 9,
      x: LEFT_X + 8,
      y: 286,
      width: PANEL_WIDTH - 16,
      height: 44,
      ...darkText(campusPalette, 30),
    }),
    text('', {
      name: 'nextTF',
      index: 10,
      x: RIGHT_X + 8,
      y: 286,
      width: PANEL_WIDTH - 16,
      height: 44,
      ...darkText(campusPalette, 30),
    }),
    text('', {
      name: 'hpTF',
      index: 11,
      x: 384,
      y: 354,
      width: 120,
      height: 40,
      ...darkText(campusPalette, 30),
      color: '#2f8a4a',
      align: 'left',
    }),
    text('', {
      name: 'coinTF',
      index: 12,
      x: 116,
      y: 436,
      width: 240,
      height: 44,
      ...darkText(campusPalette, 32),
      color: '#a8641a',
      align: 'left',
      pages: { can: { no: { color: SHORTAGE_COLOR } } },
    }),
    picture(currencyIcons.cash.art, { x: 62, y: 434, width: 46, height: 46 }),
    ...playerAt('pupil', LEFT_X + PANEL_WIDTH / 2),
    ...playerAt('graduate', RIGHT_X + PANEL_WIDTH / 2 - 28),
  ],
});
