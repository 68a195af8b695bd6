/*
 * Builds the picture of the player meditating in front of a hill. A normal standing figure gets a
 * sitting pose, its legs are hidden, and a drawn robe over crossed legs takes their place. The
 * scene then stacks sky, hill, trees, glow, pedestal and figure from back to front.
 */
import type { FigureBody, PersonLook } from '#kit';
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
import { borderTrees } from '../scenes/borderTrees.ts';
import { disciple } from '../scenes/people.ts';
import { pedestal } from '../scenes/ruins.ts';

/**
 * Spread into the sitting body below, which replaces `moves` as a whole and leaves this object
 * unchanged.
 */
const personBody = person();
/** A sitting figure with closed eyes and hands in its lap. */
const meditatingBody: FigureBody<PersonLook> = {
  ...personBody,
  moves: {
    meditate: {
      ms: 1,
      bones: {
        nearArm: { rotation: 12 },
        nearFore: { rotation: -58 },
        farArm: { rotation: 2 },
        farFore: { rotation: 52 },
      },
      lookChanges: { face: { 0: 'blink' } },
    },
  },
};

/** The robe over the crossed legs. Its origin is at the hips. */
const robeOverLegs =
  path(
    'M-16 -14 Q-50 -4 -52 14 Q-50 26 -30 25 H34 Q54 26 55 14 Q52 -4 18 -14z',
    disciple.coatColor!,
    outlined,
  ) +
  path('M-50 17 Q-24 6 2 16 Q28 6 53 17', 'none', stroke(disciple.trimColor!, 5)) +
  path('M-22 2 Q-8 12 2 16 Q14 12 26 2', 'none', stroke(darker(disciple.coatColor!, 0.25), 3));

/**
 * The hidden slots and the robe belong together: showing the legs or the skirt again would draw
 * them in addition to the crossed legs. The robe is attached at the hips, where its path has its
 * origin.
 */
const meditator = figureArt(meditatingBody, disciple, {
  move: 'meditate',
  markupBehindBody: { hips: robeOverLegs },
  hiddenSlots: ['shadow', 'nearLeg', 'farLeg', 'nearFoot', 'farFoot', 'skirt'],
});

const MEDITATION_PICTURE = { width: 236, height: 378 } as const;
const MIDDLE_X = MEDITATION_PICTURE.width / 2;
const CORNER_RADIUS = 14;
/**
 * The top edge runs from y 262 on the left to 252 on the right. The control point at 214 only
 * pulls the curve, which reaches about 235 in the middle. The sides stop 14 above the bottom to
 * leave room for the round corners.
 */
const HILL_PATH = `M0 262 Q${MIDDLE_X} 214 ${MEDITATION_PICTURE.width} 252 V${MEDITATION_PICTURE.height - CORNER_RADIUS} q0 ${CORNER_RADIUS} -${CORNER_RADIUS} ${CORNER_RADIUS} H${CORNER_RADIUS} q-${CORNER_RADIUS} 0 -${CORNER_RADIUS} -${CORNER_RADIUS}z`;

/** The player meditates on the summit. */
export const meditation = component('MeditationXX', MEDITATION_PICTURE.width, MEDITATION_PICTURE.height, {
  clickThrough: true,
  parts: [
    cover(colorPanel(peak.sky, peak.roundness), 0, 0, MEDITATION_PICTURE.width, MEDITATION_PICTURE.height),
    shape('drawing', { ...MEDITATION_PICTURE, paths: [filledPath(peak.ground, HILL_PATH)] }),
    picture(borderTrees[2]!, { x: 182, y: 250, scaleX: 0.9, scaleY: 0.9 }),
    picture(borderTrees[1]!, { x: 64, y: 262, scaleX: 0.9, scaleY: 0.9 }),
    picture(glow(280, '#fff0a0'), { x: MIDDLE_X, y: 210 }),
    picture(pedestal, { x: MIDDLE_X, y: 318 }),
    picture(scaled(1.35, meditator), { x: MIDDLE_X, y: 340 }),
  ],
});
