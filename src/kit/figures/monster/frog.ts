/*
 * Supplies the drawing, the skeleton and the moves of a frog seen from the side. A call to `frog`
 * returns bones, limbs and slots together with a draw function that turns a look into markup for
 * the slots. The moves then shift those bones and switch looks such as `face/bite` and
 * `tongue/out` at given times. These parts meet through strings, so a bone, slot or look name must
 * be spelled the same wherever it appears. Y grows downwards from the ground at 0, so heights are
 * negative.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, groundShadow, line, OUTLINE, outlineStroke, oval, path } from '../../art/shapes.ts';
import { wave } from '../animationCurve.ts';
import type { BodyBone, FigureBody, Limb, MarkupBySlot } from '../FigureBody.ts';
import { shadowBone } from '../FigureBody.ts';
import type { AnimalExpression, Eye } from '../faces.ts';
import { drawAllEyes, drawOpenMouth, faceLooks } from '../faces.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import type { BoneCurves, Move } from '../Move.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';

export interface FrogLook {
  readonly color?: Color;
  /**
   * Falls back to the main colour lightened by 0.65, so a frog with only `color` set gets a
   * matching belly.
   */
  readonly bellyColor?: Color;
  /** For toads. Without a colour, there are no warts. */
  readonly wartColor?: Color;
  /**
   * Adds slanted brows to every expression and to the biting face. Nothing else in the drawing
   * depends on it.
   */
  readonly angry?: boolean;
}

/**
 * Hips and shoulders hang on the body bone, so a new height here also needs a new
 * `SITTING_FOOT_Y`.
 */
const BODY_CENTER_HEIGHT = 26;
/**
 * The hips are at y -22 (-26 + 4), so a straight leg of 20 + 20 would end at y 18, below the
 * ground. The foot offsets in the moves make up for this.
 */
const LEG_LENGTHS = { thighLength: 20, shinLength: 20 };
/**
 * Used for the upper arm and the forearm. From the shoulder at y -20, two halves of 9 end at y -2,
 * just above the ground.
 */
const HALF_ARM_LENGTH = 9;

/** The body of a frog or toad. */
export function frog(): FigureBody<FrogLook> {
  // The slots go from the far limbs over the trunk, tongue and face to the near limbs, which gives
  // the layers from back to front. `armBones`, `armLimb` and `moves` are constants set further
  // down, so `frog` can be called only once the module has loaded.
  return {
    box: [-40, -72, 80, 72],
    bones: [
      { name: 'body', x: -8, y: -BODY_CENTER_HEIGHT },
      shadowBone('body'),
      { name: 'tongue', parent: 'body', x: 36, y: -10 },
      ...legBones('far', { parent: 'body', x: -8, y: 4 }, LEG_LENGTHS),
      ...armBones('far', 26),
      ...legBones('near', { parent: 'body', x: -16, y: 4 }, LEG_LENGTHS),
      ...armBones('near', 16),
    ],
    limbs: [legLimb('far', 'front'), armLimb('far'), legLimb('near', 'front'), armLimb('near')],
    slots: [
      { name: 'shadow', bone: 'shadow' },
      ...legSlots('far'),
      { name: 'farArm', bone: 'farArm', bends: ['farFore'] },
      { name: 'farHand', bone: 'farHand' },
      { name: 'body', bone: 'body' },
      { name: 'tongue', bone: 'tongue' },
      { name: 'face', bone: 'body' },
      { name: 'nearArm', bone: 'nearArm', bends: ['nearFore'] },
      { name: 'nearHand', bone: 'nearHand' },
      ...legSlots('near'),
    ],
    moves,
    draw: drawParts,
  };
}

/**
 * A chain from shoulder to elbow to hand, where positions are relative to the parent. The elbow
 * and hand offsets point straight down.
 */
const armBones = (side: 'far' | 'near', x: number): readonly BodyBone[] => [
  { name: `${side}Arm`, parent: 'body', x, y: 6 },
  { name: `${side}Fore`, parent: `${side}Arm`, x: 0, y: HALF_ARM_LENGTH },
  { name: `${side}Hand`, parent: `${side}Fore`, x: 0, y: HALF_ARM_LENGTH, keepsDirection: true },
];

/**
 * Refers to the bones of `armBones` by name, so a renamed bone has to change in both places.
 */
const armLimb = (side: 'far' | 'near'): Limb => ({
  upperBone: `${side}Arm`,
  lowerBone: `${side}Fore`,
  endBone: `${side}Hand`,
  bendDirection: -1,
});

/** Draws all parts of a frog. */
function drawParts(look: FrogLook): MarkupBySlot {
  const { color = '#6cc24a', angry = false } = look;
  // Darkening the far limbs sets them apart from the near ones, which use the plain colour.
  const farColor = darker(color, 0.18);
  return {
    shadow: groundShadow(42, 8),
    farLeg: drawLeg(farColor),
    farFoot: drawFoot(farColor, 1),
    farArm: drawArm(farColor),
    farHand: drawFoot(farColor, 0.6),
    body: drawBody(color, look),
    tongue: null,
    'tongue/out': TONGUE,
    ...drawFaces(angry),
    nearArm: drawArm(color),
    nearHand: drawFoot(color, 0.65),
    nearLeg: drawLeg(color),
    nearFoot: drawFoot(color, 1.6),
  };
}

/** Draws the trunk and the head, which are one shape. */
function drawBody(color: Color, look: FrogLook): string {
  // The bump for the far eye goes first in the markup, so the trunk covers its lower edge.
  const farEyeSocket = shadedPath('M22 -28 A12 12 0 0 1 45 -30 L42 -16 Z', color);
  // Reaches past the trunk, for example down to y 40 where the trunk ends near 20. It is passed as
  // `inside`, so the outline cuts it off.
  const belly = path('M-20 30 Q4 -2 52 2 L50 40 Z', look.bellyColor ?? lighter(color, 0.65));
  const warts = look.wartColor ? drawWarts(look.wartColor) : '';
  const body = shadedPath(BODY_PATH, color, { depth: 5, inside: belly + warts });
  return farEyeSocket + body;
}

const BODY_PATH =
  'M-38 12 Q-42 -16 -8 -26 Q0 -46 14 -46 Q26 -44 26 -28 Q48 -24 46 -6 Q42 16 4 20 Q-30 22 -38 12 Z';

/**
 * Reaches from the mouth to x 79 (72 + 7) before the bone scales it. At the peak of the bite, a
 * `scaleX` of 1.15 makes that about 91.
 */
const TONGUE = lineWithOutline('M0 0 H70', '#ff7f9a', 5, 12) + disc(72, 0, 7, '#ff7f9a', outlineStroke(3.5));

/** Draws the face with every expression, and with an open mouth for biting. */
const drawFaces = (angry: boolean): MarkupBySlot => ({
  ...faceLooks((expression) => drawEyes(expression, angry) + CLOSED_MOUTH + CHEEK),
  'face/bite': drawEyes('neutral', angry) + BITING_MOUTH,
});

function drawEyes(expression: AnimalExpression, angry: boolean): string {
  const eyes = drawAllEyes(EYES, expression, { hasWhite: true });
  // The eyes are on top of the head, so there is no space for brows above them.
  const browsOnEyes = angry ? line('M3 -41 L20 -36 M25 -38 L41 -34', OUTLINE, 5) : '';
  return eyes + browsOnEyes;
}

/**
 * The near eye comes first and is slightly larger. Both must stay on their bumps in `BODY_PATH`
 * and in the socket of `drawBody`.
 */
const EYES: readonly Eye[] = [
  { x: 12, y: -34, r: 8 },
  { x: 33, y: -32, r: 7 },
];
const CLOSED_MOUTH = line('M44 -10 q-16 10 -34 2', OUTLINE, 3.4);
const CHEEK = oval(6, -14, 4, 2.4, '#ff8f7d', ' opacity=".6"');
const BITING_MOUTH = drawOpenMouth('M46 -14 Q26 -14 14 -8 Q20 8 40 2 Q48 -4 46 -14 Z', 3.4);

const drawWarts = (color: Color): string =>
  disc(-16, -14, 5, color) + disc(-2, -22, 4, color) + disc(-26, 0, 4, color) + disc(4, -6, 3, color);

function drawLeg(color: Color): string {
  // Drawn straight down from the hip to y 38, a little short of the two bones' 40, so the foot
  // covers the end.
  const legPath = 'M-10 -2 Q-10 -12 0 -12 Q11 -12 11 0 Q12 16 7 26 L5 38 L-5 38 L-6 26 Q-12 14 -10 -2 Z';
  return shadedPath(legPath, color, { depth: 2 });
}

const drawArm = (color: Color): string =>
  shadedPath('M-6 -2 Q-6 -8 0 -8 Q6 -8 6 -2 L5 19 L-5 19 Z', color, { depth: 2 });

/** Draws a foot or hand. Only its length depends on the size. */
function drawFoot(color: Color, size: number): string {
  // A size of 1.6 gives a foot from x -11.2 to 32, while its height stays between -5 and 4.
  const footPath = `M${-6 * size} -4 L${8 * size} -5 L${20 * size} 1 L${16 * size} 4 L${-7 * size} 4 Z`;
  return shadedPath(footPath, color, { depth: 1 });
}

/** At rest, the hind legs would go into the ground, so every move lifts their feet by this much. */
const SITTING_FOOT_Y = -17;
/**
 * For moves that keep the frog sitting. A curve for the same foot or hand must come after the
 * spread, or the spread replaces it.
 */
const sittingLegs = {
  nearFoot: { x: -4, y: SITTING_FOOT_Y - 1 },
  farFoot: { x: -4, y: SITTING_FOOT_Y - 4 },
  nearHand: { y: -1 },
  farHand: { y: -1 },
};

/** Hops on the spot. The game moves the frog forward. */
const hopMove = ({ ms, height, loops }: Pick<Move, 'ms' | 'loops'> & { readonly height: number }): Move => ({
  ms,
  loops,
  // Sits, crouches, pushes off, flies, comes down, lands, sits.
  poseMoments: [0, 0.18, 0.32, 0.52, 0.74, 0.86, 1],
  bones: {
    body: {
      y: [0, 6, -height * 0.5, -height, -height * 0.2, 5, 0],
      rotation: [0, 4, -34, -6, 18, 2, 0],
      scaleX: [1, 1.06, 0.96, 1, 1, 1.06, 1],
    },
    ...hoppingFeet(height),
    ...hoppingHands(height),
  },
});

function hoppingFeet(height: number): BoneCurves {
  // With a height of 26, the highest value is -17 - 20.8 = -37.8. The feet rise to 0.8 of the
  // height and the body to all of it, so the legs stretch in the air.
  const y = [0, 0, 0, -height * 0.8, -height * 0.3, 0, 0].map((change) => SITTING_FOOT_Y + change);
  const rotation = [0, 0, 30, 60, 10, 0, 0];
  return {
    nearFoot: { x: [-4, -4, -12, -34, 2, -4, -4], y, rotation },
    farFoot: { x: [-4, -4, -12, -30, 6, -4, -4], y: y.map((nearY) => nearY - 3), rotation },
  };
}

function hoppingHands(height: number): BoneCurves {
  // The hands leave the ground at the third moment, while the feet still push. On the way down
  // they are lower than the feet, at 0.1 of the height against 0.3, so they land first.
  const y = [-1, -1, -height * 0.7, -height, -height * 0.1, -1, -1];
  const rotation = [0, 0, 40, 20, -10, 0, 0];
  return {
    nearHand: { x: [0, 0, 6, 10, 10, 0, 0], y, rotation },
    farHand: { x: [0, 0, 6, 12, 12, 0, 0], y, rotation },
  };
}

/**
 * Built while the module loads, so `hopMove`, `SITTING_FOOT_Y` and `sittingLegs` must be defined
 * above it. Lists have one value for each entry in `poseMoments`. In `bite`, the hit at 0.42 falls
 * on the moment when the tongue is longest, and the tongue is shown only from 0.28 to 0.66.
 */
const moves: Readonly<Record<string, Move>> = {
  stand: {
    ms: 1500,
    loops: true,
    bones: {
      ...sittingLegs,
      body: {
        scaleY: wave(0.03, { middle: 1 }),
        scaleX: wave(0.02, { middle: 1, delay: 0.5 }),
        rotation: wave(1, { middle: -6 }),
      },
    },
    lookChanges: { face: { 0.6: 'blink', 0.67: '' } },
  },
  walk: hopMove({ ms: 640, height: 26, loops: true }),
  jump: hopMove({ ms: 780, height: 70, loops: false }),
  /** Shoots out its tongue. */
  bite: {
    ms: 460,
    poseMoments: [0, 0.28, 0.42, 0.6, 1],
    bones: {
      ...sittingLegs,
      body: { x: [0, -6, 6, 3, 0], rotation: [-6, -14, 4, -2, -6] },
      tongue: { scaleX: [0.1, 0.1, 1.15, 0.4, 0.1], rotation: [0, 12, -4, 2, 0] },
    },
    lookChanges: { face: { 0.22: 'bite', 0.68: '' }, tongue: { 0.28: 'out', 0.66: '' } },
    events: { 0.42: 'hit' },
  },
  hit: {
    ms: 400,
    poseMoments: [0, 0.22, 0.5, 0.75, 1],
    bones: {
      ...sittingLegs,
      body: { x: [0, -9, -5, -2, 0], scaleX: [1, 0.88, 1.06, 0.98, 1], rotation: [-6, -26, 2, -8, -6] },
    },
    lookChanges: { face: { 0: 'hurt', 0.8: '' } },
  },
  die: {
    ms: 900,
    poseMoments: [0, 0.22, 0.5, 0.62, 1],
    bones: {
      body: { x: [0, -6, -2, -2, -2], y: [0, -40, -16, -20, -16], rotation: [-6, -80, -184, -190, -184] },
      nearFoot: {
        x: [-4, -20, 40, 38, 40],
        y: [SITTING_FOOT_Y, -40, -56, -62, -58],
        rotation: [0, 30, -40, -50, -40],
      },
      farFoot: {
        x: [-4, -16, 28, 26, 28],
        y: [SITTING_FOOT_Y, -40, -60, -66, -62],
        rotation: [0, 30, -150, -160, -150],
      },
      nearHand: {
        x: [0, 4, -46, -46, -46],
        y: [-1, -50, -44, -48, -44],
        rotation: [0, 30, -150, -160, -150],
      },
      farHand: { x: [0, 4, -52, -52, -52], y: [-1, -50, -48, -52, -48], rotation: [0, 30, -150, -160, -150] },
    },
    lookChanges: { face: { 0: 'hurt', 0.4: 'dead' } },
  },
};
