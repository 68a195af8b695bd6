import type { Art, Color, ComponentSource } from '#kit';
import { button, icon, picture, pulse, roundButtonFace, spin, text, uiIcon, whiteTextOn } from '#kit';
import { dusk as p, shine } from '../palette.ts';

const SIZE = 196;
const ICON = 92;

/** What the next press does, in the order that the rules count. */
const acts: readonly (readonly [page: string, word: string, color: Color, face: Art])[] = [
  ['idle', '抛竿', p.secondary, icon('noto:fishing-pole', ICON)],
  ['waiting', '收竿', '#8a7fa8', uiIcon('back', ICON)],
  ['bite', '提竿！', '#f0503c', uiIcon('up', ICON)],
  ['fight', '快拉！', p.primaryButton, icon('noto:flexed-biceps', ICON)],
  ['busy', '', '#8a7fa8', icon('noto:fishing-pole', ICON)],
];
const excited = { type: ['bite', 'fight'] };

/** Under the right thumb. It burns while it has to be pressed. */
export const GanBtn: ComponentSource = button('GanBtn', SIZE, SIZE, {
  anchor: [0.5, 0.5],
  controllers: { type: acts.map(([page]) => page) },
  parts: [
    picture(shine, {
      name: 'rays',
      x: SIZE / 2,
      y: SIZE / 2,
      width: SIZE * 1.6,
      height: SIZE * 1.6,
      visibleOn: excited,
    }),
    picture(roundButtonFace(p.secondary, SIZE), {
      pages: {
        type: Object.fromEntries(
          acts.map(([page, , color]) => [page, { art: roundButtonFace(color, SIZE) }]),
        ),
      },
    }),
    picture(acts[0]![3], {
      name: 'icon',
      x: SIZE / 2,
      y: 74,
      anchor: [0.5, 0.5],
      pages: {
        type: {
          ...Object.fromEntries(acts.map(([page, , , art]) => [page, { art }])),
          busy: { art: acts[4]![3], alpha: 0.5 },
        },
      },
    }),
    text('', {
      x: 10,
      y: 116,
      width: SIZE - 20,
      height: 54,
      ...whiteTextOn('#5a3048', 40),
      pages: { type: Object.fromEntries(acts.map(([page, word]) => [page, { text: word }])) },
    }),
  ],
  transitions: { spins: spin('rays', 5000), beats: pulse('icon', 1.16, 170) },
});
