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
import { campus } from '../palette.ts';
import { shadow } from '../run/people/standing.ts';
import { moneyPages } from './money.ts';

const [WIDTH, HEIGHT] = [700, 534];
const frame = { title: '提升学位', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 };
const cap = icon('noto:graduation-cap', 92);
const [LEFT, RIGHT, DEGREE] = [60, 420, 220];
/** The player stands in both, in the skin that is worn. */
const FLOOR = 274;
const SKIN = { width: 132, height: 165 } as const;
const standing = (name: string, middle: number): PartSource[] => [
  picture(shadow, { x: middle, y: FLOOR }),
  picture(null, { name, x: middle - SKIN.width / 2, y: FLOOR + 5 - SKIN.height, ...SKIN, fit: 'contain' }),
];

const upgradeButton = requirementButton({ controller: 'can', titles: { yes: '提升', no: '提升' } })(
  'UpgradeButton',
  campus,
  260,
  88,
  uiIcon('up', 46),
);

/** The degree and the next one, what it brings and what it costs. */
export const levelUpWnd = component('LevelUpWnd', WIDTH, HEIGHT, {
  controllers: { can: ['yes', 'no'] },
  parts: [
    windowBackground('LevelUpGround', campus, frame, [
      cover(innerPanel(campus), LEFT, 110, DEGREE, 230),
      cover(colorPanel('#ffd76a'), RIGHT, 110, DEGREE, 230),
      picture(rays(170, '#fff3a0'), { x: RIGHT + DEGREE / 2, y: 202, scaleX: 1.2, scaleY: 1.2 }),
      picture(cap, { x: RIGHT + 136, y: 110, angle: 14 }),
      picture(uiIcon('forward', 80, '#ff9e2c'), { x: 310, y: 185 }),
    ]),
    windowCloseButton(frame, { index: 3 }),
    place(upgradeButton, {
      name: 'upBtn',
      index: 4,
      x: 380,
      y: 414,
      followsParent: ['can'],
    }),
    picture(icon('noto:red-heart', 40), { x: 222, y: 354 }),
    text('生命上限', { x: 268, y: 354, width: 110, height: 40, ...darkText(campus, 26), align: 'left' }),
    text('', {
      name: 'nowTF',
      index: 9,
      x: LEFT + 8,
      y: 286,
      width: DEGREE - 16,
      height: 44,
      ...darkText(campus, 30),
    }),
    text('', {
      name: 'nextTF',
      index: 10,
      x: RIGHT + 8,
      y: 286,
      width: DEGREE - 16,
      height: 44,
      ...darkText(campus, 30),
    }),
    text('', {
      name: 'hpTF',
      index: 11,
      x: 384,
      y: 354,
      width: 120,
      height: 40,
      ...darkText(campus, 30),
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
      ...darkText(campus, 32),
      color: '#a8641a',
      align: 'left',
      pages: { can: { no: { color: SHORTAGE_COLOR } } },
    }),
    picture(moneyPages.cash.art, { x: 62, y: 434, width: 46, height: 46 }),
    ...standing('pupil', LEFT + DEGREE / 2),
    ...standing('graduate', RIGHT + DEGREE / 2 - 28),
  ],
});
