import type { ComponentSource } from '#kit';
import {
  art,
  component,
  disc,
  fineline,
  label,
  line,
  oval,
  path,
  picture,
  pingPong,
  place,
  shape,
  stroke,
} from '#kit';
import { BODY_SIZE } from './maps/size.ts';
import { rodInAnglersHand } from './rods.ts';

const emptyHolder = (name: string): ComponentSource =>
  component(name, BODY_SIZE.width, BODY_SIZE.height, { clickThrough: true, parts: [] });

/** The player or another angler. "bg" contains the figure, "skillSk" the effect of a skill. */
export const Player: ComponentSource = {
  ...label('Player', BODY_SIZE.width, BODY_SIZE.height, {
    clickThrough: true,
    anchor: [0.5, 1],
    parts: [
      place(emptyHolder('FigureHolder'), { name: 'bg', index: 0 }),
      place(rodInAnglersHand, { name: 'yg', index: 2, x: BODY_SIZE.width / 2, y: BODY_SIZE.height / 2 }),
      place(emptyHolder('SkillHolder'), { name: 'skillSk', index: 3, x: 470, y: BODY_SIZE.height - 60 }),
    ],
    transitions: {
      // The player throws the line.
      pao: {
        steps: [
          { part: 'bg', to: { x: -8 }, ms: 260, ease: 'sineOut' },
          { part: 'bg', at: 260, to: { x: 10 }, ms: 180, ease: 'quadOut' },
          { part: 'bg', at: 440, to: { x: 0 }, ms: 240, ease: 'sineInOut' },
        ],
      },
      // The player pulls the line in.
      sou: {
        steps: [
          { part: 'bg', to: { x: -6 }, ms: 120, ease: 'sineOut' },
          { part: 'bg', at: 120, to: { x: 0 }, ms: 160, ease: 'sineInOut' },
        ],
      },
      // A pull ("la" in Chinese). It is short, because the next pull follows soon.
      la: {
        steps: [
          { part: 'bg', to: { x: -9 }, ms: 60, ease: 'quadOut' },
          { part: 'bg', at: 60, to: { x: 0 }, ms: 110, ease: 'sineInOut' },
        ],
      },
    },
  }),
  id: 'dfe30',
};

const rippleRing = art(150, 74, oval(75, 37, 68, 30, 'none', stroke('#ffffff', 5, 0.8)));
const foamArt = art(
  150,
  60,
  line('M12 34 q16 -22 30 0 q14 -26 34 -2 q16 -24 34 2 q12 -18 26 2', '#ffffff', 8, 0.9),
);

/** A hooked fish. Its mouth is at the origin of the component. */
export const Fish: ComponentSource = label('Fish', 150, 110, {
  clickThrough: true,
  anchor: [0, 0.5],
  parts: [
    place(
      component('FishWake', 150, 110, {
        clickThrough: true,
        parts: [picture(rippleRing, { name: 'ring', x: 75, y: 66, anchor: [0.5, 0.5] })],
        transitions: {
          spread: pingPong('ring', { scaleX: 0.75, scaleY: 0.75 }, { scaleX: 1.15, scaleY: 1.15 }, 380),
        },
      }),
      { name: 'bg', index: 0 },
    ),
    picture(null, { name: 'icon', index: 1, y: 55, anchor: [0, 0.5] }),
    picture(foamArt, { name: 'foam', index: 2, x: 0, y: 62 }),
  ],
  transitions: {
    land: {
      steps: [
        { part: 'foam', to: { alpha: 0 } },
        { part: 'bg', to: { alpha: 0 } },
        { part: 'icon', to: { x: -60, y: -60, scaleX: 1.15, scaleY: 1.15 }, ms: 320, ease: 'quadOut' },
        {
          part: 'icon',
          at: 320,
          to: { x: -160, y: 20, scaleX: 0.5, scaleY: 0.5, alpha: 0 },
          ms: 260,
          ease: 'quadIn',
        },
      ],
    },
  },
});

const floatArt = art(
  30,
  40,
  line('M15 2 V12', '#3a2a28', 4) +
    disc(15, 24, 12, '#ffffff', fineline) +
    path('M3 24 A12 12 0 0 1 27 24z', '#e8402f', fineline),
);

/** The fishing line. Code places it at the tip of the rod and sets its width to the length of the line. */
export const fishingLine: ComponentSource = component('Line', 20, 4, {
  clickThrough: true,
  anchor: [0, 0.5],
  controllers: { end: ['float', 'fish'] },
  parts: [
    shape('rect', {
      name: 'thread',
      width: 20,
      height: 4,
      radius: 2,
      color: '#ffffff',
      pin: ['stretch', 'start'],
    }),
    picture(floatArt, {
      name: 'float',
      x: 20,
      y: 0,
      anchor: [0.5, 0.6],
      pin: ['end', 'start'],
      visibleOn: { end: ['float'] },
    }),
  ],
  transitions: { bite: pingPong('float', { y: 0 }, { y: 16 }, 140) },
});
