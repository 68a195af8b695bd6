import type { Body, PersonLook } from '#kit';
import {
  colorPanel,
  component,
  cover,
  darker,
  figureArt,
  filledPath,
  glow,
  outlined,
  path,
  person,
  picture,
  scaled,
  shape,
  stroke,
} from '#kit';
import { peak } from '../palette.ts';
import { disciple } from '../scenes/people.ts';
import { dais } from '../scenes/ruins.ts';
import { thicket } from '../scenes/thicket.ts';

const body = person();
/** The eyes closed, the hands in the lap. */
const sitter: Body<PersonLook> = {
  ...body,
  moves: {
    meditate: {
      ms: 1,
      bones: {
        nearArm: { rotation: 12 },
        nearFore: { rotation: -58 },
        farArm: { rotation: 2 },
        farFore: { rotation: 52 },
      },
      looks: { face: { 0: 'blink' } },
    },
  },
};

/** The robe over crossed legs, by the hips. */
const lap =
  path('M-16 -14 Q-50 -4 -52 14 Q-50 26 -30 25 H34 Q54 26 55 14 Q52 -4 18 -14z', disciple.coat!, outlined) +
  path('M-50 17 Q-24 6 2 16 Q28 6 53 17', 'none', stroke(disciple.trim!, 5)) +
  path('M-22 2 Q-8 12 2 16 Q14 12 26 2', 'none', stroke(darker(disciple.coat!, 0.25), 3));

const meditator = figureArt(sitter, disciple, {
  move: 'meditate',
  behind: { hips: lap },
  without: ['shadow', 'nearLeg', 'farLeg', 'nearFoot', 'farFoot', 'skirt'],
});

const STAGE = { width: 236, height: 378 } as const;
const MIDDLE = STAGE.width / 2;
const CORNER = 14;
const HILL = `M0 262 Q${MIDDLE} 214 ${STAGE.width} 252 V${STAGE.height - CORNER} q0 ${CORNER} -${CORNER} ${CORNER} H${CORNER} q-${CORNER} 0 -${CORNER} -${CORNER}z`;

/** The disciple gathers strength on the summit. */
export const meditation = component('MeditationXX', STAGE.width, STAGE.height, {
  clickThrough: true,
  parts: [
    cover(colorPanel(peak.sky, peak.round), 0, 0, STAGE.width, STAGE.height),
    shape('drawing', { ...STAGE, paths: [filledPath(peak.ground, HILL)] }),
    picture(thicket[2]!, { x: 182, y: 250, scaleX: 0.9, scaleY: 0.9 }),
    picture(thicket[1]!, { x: 64, y: 262, scaleX: 0.9, scaleY: 0.9 }),
    picture(glow(280, '#fff0a0'), { x: MIDDLE, y: 210 }),
    picture(dais, { x: MIDDLE, y: 318 }),
    picture(scaled(1.35, meditator), { x: MIDDLE, y: 340 }),
  ],
});
