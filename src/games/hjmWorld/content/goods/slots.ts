import type { Color } from '#kit';
import { button, cover, label, picture, rimmed, shape, slotFrame, slotOf, text } from '#kit';
import { wild } from '../palette.ts';

export const SLOT = 88;
/** Weapons lie on another ground than what is gathered. */
const grounds = { weapon: '#f3e0b4', other: '#c4e3b0' } as const satisfies Record<string, Color>;
const faceOf = (color: Color) => slotOf(color, undefined, wild.round);

/** Beneath a red number, which code puts there, the ground is light. */
const shortage = shape('rect', {
  x: 5,
  y: SLOT - 32,
  width: SLOT - 10,
  height: 27,
  radius: 9,
  color: '#fffaf0',
  only: { purse: ['short'] },
});

const ground = (size: number) =>
  cover(faceOf(grounds.weapon), 0, 0, size, size, {
    pages: { c1: { other: { art: faceOf(grounds.other) } } },
  });
const content = (size: number) => [
  picture(null, {
    name: 'icon',
    x: size / 2,
    y: size / 2,
    width: size * 0.78,
    height: size * 0.78,
    anchor: [0.5, 0.5],
    fit: 'contain',
  }),
  text('', {
    name: 'title',
    x: 5,
    y: size - 32,
    width: size - 13,
    height: 30,
    ...rimmed('#5b6470', 23),
    rim: '#33261f',
    align: 'right',
  }),
];

/** One kind of goods in a bag, a shop or a recipe. */
export const toolBtn = button('ToolBtn', SLOT, SLOT, {
  id: 'i1aopt',
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'], c1: Object.keys(grounds), purse: ['enough', 'short'] },
  parts: [
    ground(SLOT),
    shortage,
    ...content(SLOT),
    cover(slotFrame(wild), 0, 0, SLOT, SLOT, { only: { button: ['selected'] } }),
  ],
});

/** The same, only to be looked at. */
export const iconLabel = label('IconLabel1', 128, 128, {
  controllers: { c1: Object.keys(grounds) },
  parts: [ground(128), ...content(128)],
});
