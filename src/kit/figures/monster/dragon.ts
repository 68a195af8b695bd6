/*
 * Defines a two-legged dragon, or a lizard when the wings are switched off, as one fixed skeleton
 * with slots, and draws its parts. Colours are the only thing that varies, apart from the mood of
 * the eyes, so the moves are shared by all looks. Each part is drawn around the origin of its
 * bone, and long parts such as tail and trunk are single drawings that bend along several bones.
 * The face has two extra looks, which dragonMoves selects by name while biting and breathing fire.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, groundShadow, line, OUTLINE, outlineStroke, path } from '../../art/shapes.ts';
import type { FigureBody, MarkupBySlot } from '../FigureBody.ts';
import { shadowBone } from '../FigureBody.ts';
import type { AnimalExpression } from '../faces.ts';
import { drawAnimalEye, drawOpenMouth, faceLooks } from '../faces.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import { shadedPath } from '../shadedPath.ts';
import { dragonMoves } from './dragonMoves.ts';

export interface DragonLook {
  readonly color?: Color;
  /**
   * By default a lighter version of the main colour, so changing only that colour keeps the two
   * matched.
   */
  readonly bellyColor?: Color;
  /** Colour of the spikes along the back, and of the wings by default. */
  readonly crestColor?: Color;
  readonly hornColor?: Color;
  /** Null for a lizard without wings. */
  readonly wingColor?: Color | null;
  /**
   * Unlike the other colours and flags, this is switched on unless the look says otherwise.
   */
  readonly angry?: boolean;
}

/**
 * The hip is at y -50 + 6 = -44 and the leg is 18 + 17 = 35 long, so the ankle is at -9. The foot
 * is drawn down to 9 below the ankle, which puts its sole on the ground.
 */
const LEG_LENGTHS = { thighLength: 18, shinLength: 17 };

/** The body of a dragon or large lizard on two legs. */
export function dragon(): FigureBody<DragonLook> {
  // Positions add up from parent to child: hips, chest, neck and head are at y -50, -80, -102 and
  // -122. Moving one bone therefore moves everything above it. The head keeps its direction, so
  // its rotation in a move is not piled on top of that of the neck.
  return {
    box: [-62, -150, 124, 150],
    bones: [
      { name: 'hips', x: -10, y: -50 },
      shadowBone('hips'),
      { name: 'chest', parent: 'hips', x: 4, y: -30 },
      { name: 'neck', parent: 'chest', x: 8, y: -22 },
      { name: 'head', parent: 'neck', x: 8, y: -20, keepsDirection: true },
      { name: 'tail1', parent: 'hips', x: -16, y: 8 },
      { name: 'tail2', parent: 'tail1', x: -30, y: 0, swing: { stiffness: 120, inertia: 0.3 } },
      { name: 'tail3', parent: 'tail2', x: -28, y: 0, swing: { stiffness: 90, inertia: 0.35 } },
      { name: 'farWing', parent: 'chest', x: 2, y: -12 },
      { name: 'nearWing', parent: 'chest', x: -12, y: -8 },
      ...legBones('far', { parent: 'hips', x: 14, y: 6 }, LEG_LENGTHS),
      { name: 'farArm', parent: 'chest', x: 24, y: 0 },
      ...legBones('near', { parent: 'hips', x: -8, y: 6 }, LEG_LENGTHS),
      { name: 'nearArm', parent: 'chest', x: 10, y: 0 },
    ],
    limbs: [legLimb('far', 'front'), legLimb('near', 'front')],
    // From back to front.
    slots: [
      { name: 'shadow', bone: 'shadow' },
      { name: 'farWing', bone: 'farWing' },
      { name: 'tail', bone: 'tail1', bends: ['tail2', 'tail3'] },
      { name: 'farArm', bone: 'farArm' },
      ...legSlots('far'),
      { name: 'trunk', bone: 'hips', bends: ['chest', 'neck'] },
      ...legSlots('near'),
      { name: 'head', bone: 'head' },
      { name: 'face', bone: 'head' },
      { name: 'nearArm', bone: 'nearArm' },
      { name: 'nearWing', bone: 'nearWing' },
    ],
    moves: dragonMoves,
    draw: drawParts,
  };
}

/** Draws all parts of a dragon. */
function drawParts({
  color = '#4fa86a',
  bellyColor = lighter(color, 0.65),
  crestColor = '#f2803c',
  hornColor = '#f6e7c4',
  // Null for lizards.
  wingColor = crestColor,
  angry = true,
}: DragonLook): MarkupBySlot {
  // The defaults above are resolved from left to right, so bellyColor can use color, and wingColor
  // can use crestColor. Null does not trigger a default, which is how a lizard stays without
  // wings.
  const farColor = darker(color, 0.2);
  // Keys must match the slot names. A lizard has null for both wings but keeps the wing bones, so
  // the same moves work for it.
  return {
    shadow: groundShadow(64, 11),
    farWing: wingColor ? drawWing(darker(wingColor, 0.2)) : null,
    tail: drawTail(color, bellyColor, crestColor),
    farArm: drawArm(farColor),
    farLeg: drawLeg(farColor),
    farFoot: drawFoot(farColor),
    trunk: drawTrunk(color, bellyColor, crestColor),
    nearLeg: drawLeg(color),
    nearFoot: drawFoot(color),
    head: drawHead(color, bellyColor, hornColor),
    ...drawFaces(angry),
    nearArm: drawArm(color),
    nearWing: wingColor ? drawWing(wingColor) : null,
  };
}

/** Draws a spread wing that points to the upper left. */
function drawWing(color: Color): string {
  // Three struts spread from the root at the shoulder to the tips of the wing.
  const fingers = line('M4 4 L-28 -84 M-6 -2 L-78 -42 M-4 -10 L-56 -64', darker(color, 0.3), 4);
  const wingPath =
    'M6 8 Q0 -40 -30 -78 Q-34 -88 -26 -92 Q-70 -90 -104 -56 Q-88 -56 -80 -40 Q-66 -46 -58 -24 Q-44 -28 -36 -6 Q-20 -8 6 8 Z';
  return shadedPath(wingPath, color, { depth: 4, inside: fingers });
}

/**
 * Drawn stretched out to the left in the coordinates of tail1. The joints are at x -30 and -58, so
 * the end and its tip follow the last bone.
 */
function drawTail(color: Color, bellyColor: Color, crestColor: Color): string {
  const spikesPath = 'M-10 -12 L-22 -30 L-32 -10 L-46 -24 L-54 -8 L-66 -18 L-72 -4 Z';
  const spikes = shadedPath(spikesPath, crestColor, { line: 4 });
  const belly = path('M20 10 Q-30 12 -100 4 L-60 40 L20 40 Z', bellyColor);
  // Covers the lower edge of the spikes, which therefore look as if they grow out of it.
  const tail = shadedPath('M16 -22 Q-30 -16 -88 -2 Q-96 2 -88 5 Q-30 18 16 20 Z', color, {
    depth: 3,
    inside: belly,
  });
  const tip = shadedPath('M-84 1 L-98 -14 L-116 2 L-98 16 Z', crestColor, { line: 4 });
  return spikes + tail + tip;
}

/**
 * Drawn in the coordinates of the hips, where the head bone is at x 20 and y -72. The neck goes up
 * to about -80, so that the head, which has a later slot, covers its end.
 */
function drawTrunk(color: Color, bellyColor: Color, crestColor: Color): string {
  const spikesPath = 'M-26 0 L-42 -12 L-27 -24 L-38 -38 L-20 -44 L-26 -60 L-8 -62 L-10 -78 L10 -74 Z';
  const spikes = shadedPath(spikesPath, crestColor, { line: 4 });
  const belly = path('M40 -80 Q14 -40 8 0 Q8 20 20 40 L50 30 Z', bellyColor);
  const scalePaths = 'M16 -48 h24 M12 -34 h30 M9 -20 h34 M8 -6 h34 M9 8 h30';
  const scales = line(scalePaths, darker(bellyColor, 0.18), 3.5);
  // Belly and scales run past the right edge of this outline and are passed as its inside for that
  // reason.
  const trunk = shadedPath(
    'M-32 6 Q-34 -24 -14 -46 Q0 -62 2 -80 L30 -76 Q34 -50 32 -30 Q36 -4 26 14 Q0 28 -24 18 Q-32 14 -32 6 Z',
    color,
    { depth: 5, inside: belly + scales },
  );
  return spikes + trunk;
}

function drawLeg(color: Color): string {
  // Begins above the hip and ends at 36, just past the ankle at 35, where the foot covers it.
  const legPath = 'M-16 -6 Q-14 -20 2 -20 Q18 -18 17 0 Q15 18 9 36 L-8 36 Q-16 14 -16 -6 Z';
  return shadedPath(legPath, color, { depth: 3 });
}

function drawFoot(color: Color): string {
  // The lowest edge at 9 is the height of the ankle above the ground. Change it only together with
  // the leg lengths or the height of the hips.
  const footPath = 'M-12 -8 Q-14 9 -9 9 L20 9 Q26 6 20 0 Q12 -6 8 -9 Q-2 -13 -12 -8 Z';
  const foot = shadedPath(footPath, color, { depth: 3 });
  const claws = path('M14 9 l8 0 -3 -7z M4 9 l8 0 -4 -7z', '#ffffff', outlineStroke(2.5));
  return foot + claws;
}

const drawArm = (color: Color): string =>
  shadedPath('M-7 -6 Q2 -12 8 -4 Q12 8 24 12 Q28 20 18 22 Q-2 20 -7 -6 Z', color, { depth: 3, line: 4 });

function drawHead(color: Color, bellyColor: Color, hornColor: Color): string {
  // Both horns come before the skull, which hides their roots.
  const leftHorn = shadedPath('M-6 -44 Q-20 -60 -38 -58 Q-30 -42 -14 -32 Z', hornColor);
  const rightHorn = shadedPath('M8 -46 Q2 -66 -12 -72 Q-10 -54 -2 -40 Z', hornColor);
  // The lower jaw is only a lighter area of the skull.
  const lowerJaw = path('M20 -2 L80 -8 L70 30 L0 30 Z', bellyColor);
  const skull = shadedPath(
    'M-24 -14 Q-26 -48 8 -48 Q32 -46 40 -28 Q66 -26 70 -10 Q66 6 40 8 Q4 16 -12 10 Q-24 2 -24 -14 Z',
    color,
    { depth: 5, inside: lowerJaw },
  );
  const nostril = disc(60, -18, 2.6, OUTLINE);
  return leftHorn + rightHorn + skull + nostril;
}

/** Draws the face with every expression, and with open jaws for biting and breathing fire. */
function drawFaces(angry: boolean): MarkupBySlot {
  // Used for the ordinary expressions and for both attacks, so the eye stays in the same place
  // whichever mouth is shown.
  const drawEye = (expression: AnimalExpression) =>
    drawAnimalEye({ x: 14, y: -27, r: 8.5 }, expression, { hasWhite: true, angry });
  // The part after the slash is the name that a move uses in lookChanges. The fire comes first in
  // its look, so that the jaws cover the place where it begins.
  return {
    ...faceLooks((expression) => drawEye(expression) + CLOSED_MOUTH),
    'face/bite': drawEye('neutral') + OPEN_JAWS + TEETH,
    'face/fire': FIRE + drawEye('neutral') + OPEN_JAWS,
  };
}

/** A fang sticks out of the closed mouth. */
const CLOSED_MOUTH =
  line('M68 -4 Q44 4 22 -2', OUTLINE, 3.4) + path('M54 -2 l3 7 4 -8z', '#ffffff', outlineStroke(2));

/**
 * This and the other mouth parts do not depend on the look, so they are built once. They stand
 * below the function that uses them, which works because it runs only after the module has loaded.
 */
const OPEN_JAWS = drawOpenMouth('M72 -12 Q40 -12 16 -4 Q24 22 50 22 Q66 18 66 10 Q56 2 72 -12 Z', 4);
const TEETH = path(
  'M30 -8 l5 10 5 -11z M48 -11 l5 10 5 -11z M36 20 l4 -9 5 10z M52 19 l3 -8 5 6z',
  '#ffffff',
);

/** The fire that comes out of the mouth. */
const FIRE = shadedPath(
  'M50 2 Q90 -22 126 -26 Q118 -14 140 -12 Q126 0 146 12 Q122 12 120 26 Q84 26 50 10 Z',
  '#ff8a2c',
  { depth: 3, inside: path('M50 4 Q86 -10 112 -10 Q104 0 118 6 Q96 14 50 8 Z', '#ffe27a') },
);
