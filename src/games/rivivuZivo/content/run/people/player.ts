import type { Color, TransitionSource } from '#kit';
import {
  art,
  artAt,
  box,
  bullet,
  component,
  disc,
  groundShadow,
  line,
  outlined,
  oval,
  picture,
  slashArc,
  stroke,
} from '#kit';
import { HELD_ITEM_SCALE } from '../../../constants.ts';
import { punch, slash } from './blows.ts';
import { rolePages, roles, roleTag } from './roleTag.ts';
import { FOOT, figure, HAND, HEIGHT, shadow, WIDTH } from './standing.ts';

const ring = (color: Color) =>
  artAt(-50, -18, 100, 36, groundShadow(34, 10) + oval(0, 0, 40, 13, 'none', stroke(color, 5)));

const fist = artAt(-14, -14, 28, 28, disc(0, 0, 10, '#ffd9ae', outlined) + line('M-3 -3 h6', '#e8b184', 3));

/** Where he would hit. */
const aim = art(
  330,
  10,
  Array.from({ length: 11 }, (_, i) =>
    box(i * 30, 3, 18, 4, 2, '#ffffff', ` opacity="${0.75 - i * 0.06}"`),
  ).join(''),
);

/** What is held lies beside the middle of the body and turns around that, so that it can change sides. */
const held = { x: FOOT.x, y: HAND, width: 175, height: 95, anchor: [0.12, 0.53] } as const;

const SLASH = [-95, 60] as const;

/** Down on the ground with nothing in his hands, or up again. */
const lie = (angle: number, handsFull: number): TransitionSource => ({
  steps: [
    { part: 'skin', to: { angle }, ms: 260, ease: 'quadIn' },
    ...['jzwp', 'ycwp', 'qtwp', 'line'].map((part) => ({ part, to: { alpha: handsFull }, ms: 120 })),
  ],
});

export const player = component('Player', WIDTH, HEIGHT, {
  id: 'ap8g6g',
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { wpType: ['fist', 'bare', 'melee', 'gun'], roleIndex: rolePages },
  parts: [
    picture(shadow, {
      name: 'bg',
      index: 0,
      ...FOOT,
      pages: { roleIndex: { first: { art: ring(roles.first[0]) }, second: { art: ring(roles.second[0]) } } },
    }),
    picture(null, {
      name: 'skin',
      index: 1,
      ...figure,
    }),
    picture(null, {
      name: 'jzwp',
      index: 2,
      ...held,
      scaleX: HELD_ITEM_SCALE,
      scaleY: HELD_ITEM_SCALE,
      visibleOn: { wpType: ['melee'] },
    }),
    picture(aim, {
      name: 'line',
      index: 3,
      x: FOOT.x,
      y: HAND,
      anchor: [-0.24, 0.5],
      visibleOn: { wpType: ['gun'] },
    }),
    picture(null, {
      name: 'ycwp',
      index: 4,
      ...held,
      scaleX: HELD_ITEM_SCALE,
      scaleY: HELD_ITEM_SCALE,
      visibleOn: { wpType: ['gun'] },
    }),
    roleTag({ name: 'tag', index: 5, x: FOOT.x, y: -14 }),
    picture(fist, {
      name: 'qtwp',
      index: 6,
      x: FOOT.x,
      y: HAND,
      anchor: [-0.5, 0.5],
      scaleX: HELD_ITEM_SCALE,
      scaleY: HELD_ITEM_SCALE,
      visibleOn: { wpType: ['fist', 'bare'] },
    }),
    picture(slashArc(180, '#ffe9a0'), { name: 'arc', x: FOOT.x, y: HAND, alpha: 0 }),
    picture(bullet(64, '#ffe9a0'), { name: 'jab', x: FOOT.x, y: HAND, alpha: 0 }),
  ],
  transitions: {
    atk: slash('jzwp', SLASH, 320),
    atkLeft: slash('jzwp', SLASH, 320, 'left'),
    qtAtk: punch('qtwp', FOOT.x, 260),
    qtAtkLeft: punch('qtwp', FOOT.x, 260, 'left'),
    shot: {
      steps: [
        { part: 'ycwp', to: { scaleX: HELD_ITEM_SCALE * 0.8 }, ms: 50 },
        { part: 'ycwp', at: 50, to: { scaleX: HELD_ITEM_SCALE }, ms: 160 },
      ],
    },
    fall: lie(-88, 0),
    rise: lie(0, 1),
  },
});
