import type { SlotData } from '#animation';
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { groundShadow, line, OUTLINE, path } from '../../art/shapes.ts';
import type { BodyBone, FigureBody, MarkupBySlot } from '../FigureBody.ts';
import { shadowBone } from '../FigureBody.ts';
import { drawAllEyes, drawOpenMouth, faceLooks } from '../faces.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import { limbPath, scaled, shadedPath } from '../shadedPath.ts';
import { beastMoves } from './beastMoves.ts';
import type { BeastKind, BeastProportions } from './beastProportions.ts';
import { beastProportions } from './beastProportions.ts';
import type { HeadShape } from './head.ts';
import { headShapeOf } from './head.ts';
import { withNaturalCoat } from './naturalCoats.ts';
import { drawTail } from './tail.ts';
import { drawTrunk } from './trunk.ts';

export interface BeastLook {
  /** By default the beast has its natural colours and markings. */
  readonly color?: Color;
  /** Colour of the belly and muzzle. */
  readonly bellyColor?: Color;
  readonly marks?: 'stripes' | 'patches' | 'spots' | 'wool' | 'bristles';
  readonly markColor?: Color;
  readonly angry?: boolean;
  readonly saddleColor?: Color;
  readonly collarColor?: Color;
}

const PAW_HEIGHT = 6;
const COLLAR_PATH = 'M-24 -10 Q-12 12 22 10 L22 20 Q-18 24 -34 -2 Z';
const hoofedKinds: ReadonlySet<BeastKind> = new Set(['cow', 'horse', 'deer', 'sheep', 'pig', 'boar']);

/** The body of an animal on four legs, seen from the side. */
export function beast(kind: BeastKind = 'dog'): FigureBody<BeastLook> {
  const proportions = beastProportions[kind];
  const { backLength, legLength, girth, neckLength, headScale } = proportions;
  const neckAndHeadHeight = neckLength + 40 * headScale;
  const height = PAW_HEIGHT + legLength + girth * 0.5 + neckAndHeadHeight;
  const headLength = 30 * headScale;
  const width = backLength + girth + headLength;
  return {
    box: [-width / 2, -height, width, height],
    bones: bonesOf(proportions),
    limbs,
    slots,
    moves: beastMoves(proportions),
    draw: (look) => drawParts(kind, proportions, withNaturalCoat(kind, look)),
  };
}

/** Position of the head, relative to the root of the neck. */
const neckTopOf = ({ neckLength }: BeastProportions) => ({
  x: neckLength * 0.45 + 2,
  y: -neckLength * 0.9 - 6,
});

/** Returns the skeleton. Each position is relative to the parent bone. */
const bonesOf = (proportions: BeastProportions): readonly BodyBone[] => [
  ...backBones(proportions),
  ...neckBones(proportions),
  ...tailBones(proportions),
  ...allLegBones(proportions),
];

/** Two bones form the back: `rear` begins at the hip, and `front` continues to the shoulder. */
function backBones({ backLength, legLength, girth }: BeastProportions): readonly BodyBone[] {
  const hipHeight = PAW_HEIGHT + legLength + legRootYOf(girth);
  return [
    { name: 'rear', x: -backLength / 2, y: -hipHeight },
    shadowBone('rear'),
    { name: 'front', parent: 'rear', x: backLength * 0.55, y: 0 },
  ];
}

/** Distance from the bones of the back down to the joints of the legs. */
const legRootYOf = (girth: number): number => girth * 0.2;

/** Position of the shoulder, relative to the bone `front`. */
const shoulderXOf = ({ backLength }: BeastProportions): number => backLength * 0.45;

function neckBones(proportions: BeastProportions): readonly BodyBone[] {
  const { girth } = proportions;
  const neckX = shoulderXOf(proportions) + girth * 0.12;
  return [
    { name: 'neck', parent: 'front', x: neckX, y: -girth * 0.16 },
    { name: 'head', parent: 'neck', ...neckTopOf(proportions), keepsDirection: true },
  ];
}

const tailBones = ({ girth, tailLength }: BeastProportions): readonly BodyBone[] => [
  {
    name: 'tail',
    parent: 'rear',
    x: -girth * 0.36,
    y: -girth * 0.18,
    swing: { stiffness: 110, inertia: 0.35 },
  },
  { name: 'tailEnd', parent: 'tail', x: -tailLength * 0.5, y: 0, swing: { stiffness: 70, inertia: 0.4 } },
];

/** Returns the bones of the four legs: two near the hip, and two near the shoulder. */
function allLegBones(proportions: BeastProportions): readonly BodyBone[] {
  const { girth, legLength } = proportions;
  const lengths = { thighLength: legLength / 2, shinLength: legLength / 2 };
  const y = legRootYOf(girth);
  const hipX = 0;
  const shoulderX = shoulderXOf(proportions);
  // The far legs are further to the right, so that the near ones don't hide them.
  return [
    ...legBones('farRear', { parent: 'rear', x: hipX + girth * 0.08, y }, lengths),
    ...legBones('nearRear', { parent: 'rear', x: hipX - girth * 0.16, y }, lengths),
    ...legBones('farFront', { parent: 'front', x: shoulderX + girth * 0.14, y }, lengths),
    ...legBones('nearFront', { parent: 'front', x: shoulderX - girth * 0.1, y }, lengths),
  ];
}

const limbs = [
  legLimb('farRear', 'back'),
  legLimb('farFront', 'front'),
  legLimb('nearRear', 'back'),
  legLimb('nearFront', 'front'),
];

const slots: readonly SlotData[] = [
  { name: 'shadow', bone: 'shadow' },
  ...legSlots('farRear'),
  ...legSlots('farFront'),
  { name: 'tail', bone: 'tail', bends: ['tailEnd'] },
  { name: 'trunk', bone: 'rear', bends: ['front'] },
  ...legSlots('nearRear'),
  ...legSlots('nearFront'),
  { name: 'neck', bone: 'neck' },
  { name: 'head', bone: 'head' },
  { name: 'face', bone: 'head' },
];

/** Draws all parts of a beast. */
function drawParts(kind: BeastKind, proportions: BeastProportions, look: BeastLook): MarkupBySlot {
  const { color = '#b9763c', bellyColor = lighter(color, 0.55), angry = false } = look;
  const { backLength, girth, neckLength, tailLength, headScale } = proportions;
  const headShape = headShapeOf(kind);
  const collar = look.collarColor ? shadedPath(COLLAR_PATH, look.collarColor, { line: 4 }) : '';
  return {
    shadow: groundShadow((backLength + girth) * 0.52, 8),
    tail: drawTail(kind, tailLength, color, bellyColor),
    trunk: drawTrunk(proportions, look, color, bellyColor),
    neck: neckLength ? drawNeck(kind, proportions, color) : null,
    head: scaled(headScale, collar + headShape.draw(color, bellyColor)),
    ...drawFaces(headShape, headScale, angry),
    ...drawLegs('far', kind, proportions, color),
    ...drawLegs('near', kind, proportions, color),
  };
}

/** Draws the face with every expression, and a biting one, which always looks angry. */
function drawFaces({ eyes, mouth }: HeadShape, headScale: number, angry: boolean): MarkupBySlot {
  const closedMouth = mouth ? line(mouth, OUTLINE, 3) : '';
  const bitingFace = drawAllEyes(eyes, 'neutral', { angry: true }) + BITING_MOUTH;
  return {
    ...faceLooks((expression) => scaled(headScale, drawAllEyes(eyes, expression, { angry }) + closedMouth)),
    'face/bite': scaled(headScale, bitingFace),
  };
}

const BITING_MOUTH =
  drawOpenMouth('M24 -2 Q40 -8 58 -4 Q56 18 38 18 Q24 14 24 -2 Z', 3.5) +
  path('M28 -2 l4 8 4 -9z M46 -4 l4 8 4 -8z', '#ffffff');

/** Draws both legs on one side. The far ones are darker. */
function drawLegs(
  side: 'far' | 'near',
  kind: BeastKind,
  proportions: BeastProportions,
  color: Color,
): MarkupBySlot {
  const legColor = side === 'far' ? darker(color, 0.16) : color;
  const footColor = hoofedKinds.has(kind) ? darker(color, 0.6) : legColor;
  const leg = drawLeg(proportions, legColor);
  const foot = drawFoot(proportions, footColor);
  return {
    [`${side}RearLeg`]: leg,
    [`${side}RearFoot`]: foot,
    [`${side}FrontLeg`]: leg,
    [`${side}FrontFoot`]: foot,
  };
}

const drawLeg = ({ legLength, legWidth }: BeastProportions, color: Color): string =>
  shadedPath(limbPath(legLength - 2, legWidth * 1.15, legWidth * 0.9), color, { depth: 2 });

/** Draws a paw or hoof that points to the right. The origin is the ankle. */
function drawFoot({ legWidth }: BeastProportions, color: Color): string {
  const left = -legWidth * 0.62;
  const right = legWidth * 0.62;
  const heel = `Q${left - 2} ${PAW_HEIGHT} ${left + 2} ${PAW_HEIGHT}`;
  const sole = `L${right + 3} ${PAW_HEIGHT}`;
  const toes = `Q${right + 6} 0 ${right} -5`;
  const upperEdge = `Q0 -9 ${left} -5`;
  return shadedPath(`M${left} -5 ${heel} ${sole} ${toes} ${upperEdge} Z`, color, { depth: 2 });
}

/** A neck whose root is at the origin. Both radii are half the thickness. */
interface Neck {
  readonly rootRadius: number;
  readonly topRadius: number;
  readonly topX: number;
  readonly topY: number;
}

/** Draws a long neck. Horses have a mane behind it. */
function drawNeck(kind: BeastKind, proportions: BeastProportions, color: Color): string {
  const { girth } = proportions;
  const { x: topX, y: topY } = neckTopOf(proportions);
  const neck: Neck = { rootRadius: girth * 0.42, topRadius: girth * 0.3, topX, topY };
  const mane = kind === 'horse' ? shadedPath(manePath(neck), darker(color, 0.5)) : '';
  return mane + shadedPath(neckPath(neck), color, { depth: 2 });
}

/** The outline of a neck. Its points are listed clockwise from the root. */
function neckPath({ rootRadius, topRadius, topX, topY }: Neck): string {
  const rootLeft = `${-rootRadius} 10`;
  const napeBend = `${topX - topRadius - 4} ${topY * 0.4}`;
  const topLeft = `${topX - topRadius} ${topY}`;
  const topRight = `${topX + topRadius} ${topY + 4}`;
  const throatBend = `${topX + topRadius * 0.8} ${topY * 0.3}`;
  const rootRight = `${rootRadius} 12`;
  const rootBend = '0 20';
  return `M${rootLeft} Q${napeBend} ${topLeft} L${topRight} Q${throatBend} ${rootRight} Q${rootBend} ${rootLeft} Z`;
}

/** The outline of a mane. The neck covers its right half. */
function manePath({ rootRadius, topRadius, topX, topY }: Neck): string {
  const rootLeft = `${-rootRadius} 6`;
  const outerBend = `${topX - topRadius - 20} ${topY * 0.4}`;
  const topLeft = `${topX - topRadius - 6} ${topY - 6}`;
  const topRight = `${topX} ${topY}`;
  const rootRight = `${-rootRadius * 0.2} 8`;
  return `M${rootLeft} Q${outerBend} ${topLeft} L${topRight} L${rootRight} Z`;
}
