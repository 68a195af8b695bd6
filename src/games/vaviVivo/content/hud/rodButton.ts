/*
 * Builds one button with five appearances. The pages of the `type` controller come from
 * `buttonStates`, and the same rows supply the face colour, icon and caption of each page, so a
 * new state needs just one more row. The exception is `busy`: its entry after the spread replaces
 * the generated one, which is why it repeats the art, read from row 4, next to the alpha of 0.5.
 * Moving that row means changing this index too.
 */
import type { Art, Color, ComponentSource } from '#kit';
import { button, icon, picture, pulse, roundButtonFace, spin, text, uiIcon, whiteTextOn } from '#kit';
import { goldenRays, dusk as p } from '../palette.ts';

/**
 * The rays are 1.6 times as large, about 314, so they show around the face that covers their
 * middle.
 */
const BUTTON_SIZE = 196;
const ICON_SIZE = 92;

/** What the next press does. The order is the same as in `RodAction`. */
const buttonStates: readonly (readonly [page: string, caption: string, color: Color, icon: Art])[] = [
  ['idle', '抛竿', p.secondary, icon('noto:fishing-pole', ICON_SIZE)],
  ['waiting', '收竿', '#8a7fa8', uiIcon('back', ICON_SIZE)],
  ['bite', '提竿！', '#f0503c', uiIcon('up', ICON_SIZE)],
  ['fight', '快拉！', p.primaryButton, icon('noto:flexed-biceps', ICON_SIZE)],
  ['busy', '', '#8a7fa8', icon('noto:fishing-pole', ICON_SIZE)],
];
/**
 * Pages on which the rays are visible.
 */
const whileFishPulls = { type: ['bite', 'fight'] };

/** The rod button. Rays turn behind it while the player has to press it. */
export const rodButton: ComponentSource = button('GanBtn', BUTTON_SIZE, BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { type: buttonStates.map(([page]) => page) },
  parts: [
    picture(goldenRays, {
      name: 'rays',
      x: BUTTON_SIZE / 2,
      y: BUTTON_SIZE / 2,
      width: BUTTON_SIZE * 1.6,
      height: BUTTON_SIZE * 1.6,
      visibleOn: whileFishPulls,
    }),
    picture(roundButtonFace(p.secondary, BUTTON_SIZE), {
      pages: {
        type: Object.fromEntries(
          buttonStates.map(([page, , color]) => [page, { art: roundButtonFace(color, BUTTON_SIZE) }]),
        ),
      },
    }),
    picture(buttonStates[0]![3], {
      name: 'icon',
      x: BUTTON_SIZE / 2,
      y: 74,
      anchor: [0.5, 0.5],
      pages: {
        type: {
          ...Object.fromEntries(buttonStates.map(([page, , , art]) => [page, { art }])),
          busy: { art: buttonStates[4]![3], alpha: 0.5 },
        },
      },
    }),
    text('', {
      x: 10,
      y: 116,
      width: BUTTON_SIZE - 20,
      height: 54,
      ...whiteTextOn('#5a3048', 40),
      pages: { type: Object.fromEntries(buttonStates.map(([page, word]) => [page, { text: word }])) },
    }),
  ],
  transitions: { spins: spin('rays', 5000), beats: pulse('icon', 1.16, 170) },
});
