import type { SlotData } from '#animation';
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { groundShadow, line, OUTLINE, path } from '../../art/shapes.ts';
import type { Body, BodyBone, MarkupBySlot } from '../Body.ts';
import { shadowBone } from '../Body.ts';
import { allEyes, faceLooks, openMouth } from '../faces.ts';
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
  readonly light?: Color;
  readonly marks?: 'stripes' | 'patches' | 'spots' | 'wool' | 'bristles';
  readonly markColor?: Color;
  readonly angry?: boolean;
  readonly saddle?: Color;
  readonly collar?: Color;
}

const PAW_HEIGHT = 6;
const COLLAR_PATH = 'M-24 -10 Q-12 12 22 10 L22 20 Q-18 24 -34 -2 Z';
const hoofedKinds: ReadonlySet<BeastKind> = new Set(['cow', 'horse', 'deer', 'sheep', 'pig', 'boar']);

/** The body of an animal on four legs, seen from the side. */
export function beast(kind: BeastKind = 'dog'): Body<BeastLook> {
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
    draw: (look) => draw(kind, proportions, withNaturalCoat(kind, look)),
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
  const hipHeight = PAW_HEIGHT + legLength + legRootDepth(girth);
  return [
    { name: 'rear', x: -backLength / 2, y: -hipHeight },
    shadowBone('rear'),
    { name: 'front', parent: 'rear', x: backLength * 0.55, y: 0 },
  ];
}

/** Distance from the bones of the back down to the joints of the legs. */
const legRootDepth = (girth: number): number => girth * 0.2;

/** Position of the shoulder, relative to the bone `front`. */
const shoulderXOf = ({ backLength }: BeastProportions): number => backLength * 0.45;

function neckBones(proportions: BeastProportions): readonly BodyBone[] {
  const { girth } = proportions;
  const neckX = shoulderXOf(proportions) + girth * 0.12;
  return [
    { name: 'neck', parent: 'front', x: neckX, y: -girth * 0.16 },
    { name: 'head', parent: 'neck', ...neckTopOf(proportions), steady: true },
  ];
}

const tailBones = ({ girth, tailLength }: BeastProportions): readonly BodyBone[] => [
  { name: 'tail', parent: 'rear', x: -girth * 0.36, y: -girth * 0.18, loose: { spring: 110, drag: 0.35 } },
  { name: 'tailEnd', parent: 'tail', x: -tailLength * 0.5, y: 0, loose: { spring: 70, drag: 0.4 } },
];

/** The far legs are further to the right, so that the near ones don't hide them. */
function allLegBones(proportions: BeastProportions): readonly BodyBone[] {
  const { girth, legLength } = proportions;
  const shoulderX = shoulderXOf(proportions);
  const legs = [
    { name: 'farRear', parent: 'rear', x: girth * 0.08 },
    { name: 'nearRear', parent: 'rear', x: -girth * 0.16 },
    { name: 'farFront', parent: 'front', x: shoulderX + girth * 0.14 },
    { name: 'nearFront', parent: 'front', x: shoulderX - girth * 0.1 },
  ];
  const lengths = { thigh: legLength / 2, shin: legLength / 2 };
  const y = legRootDepth(girth);
  return legs.flatMap(({ name, parent, x }) => legBones(name, { parent, x, y }, lengths));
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
function draw(kind: BeastKind, proportions: BeastProportions, look: BeastLook): MarkupBySlot {
  const { color = '#b9763c', light = lighter(color, 0.55), angry = false } = look;
  const { backLength, girth, neckLength, tailLength, headScale } = proportions;
  const headShape = headShapeOf(kind);
  const collar = look.collar ? shadedPath(COLLAR_PATH, look.collar, { line: 4 }) : '';
  return {
    shadow: groundShadow((backLength + girth) * 0.52, 8),
    tail: drawTail(kind, tailLength, color, light),
    trunk: drawTrunk(proportions, look, color, light),
    neck: neckLength ? drawNeck(kind, proportions, color) : null,
    head: scaled(headScale, collar + headShape.draw(color, light)),
    ...drawFaces(headShape, headScale, angry),
    ...drawLegs('far', kind, proportions, color),
    ...drawLegs('near', kind, proportions, color),
  };
}

/** Draws the face with every expression, and with an open mouth for biting. */
function drawFaces({ eyes, mouth }: HeadShape, headScale: number, angry: boolean): MarkupBySlot {
  const closedMouth = mouth ? line(mouth, OUTLINE, 3) : '';
  const bitingFace = allEyes(eyes, 'neutral', { angry: true }) + BITING_MOUTH;
  return {
    ...faceLooks((expression) => scaled(headScale, allEyes(eyes, expression, { angry }) + closedMouth)),
    'face/bite': scaled(headScale, bitingFace),
  };
}

const BITING_MOUTH =
  openMouth('M24 -2 Q40 -8 58 -4 Q56 18 38 18 Q24 14 24 -2 Z', 3.5) +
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
  const heelX = -legWidth * 0.62;
  const toeX = legWidth * 0.62;
  const outline = [
    `M${heelX} -5`,
    `Q${heelX - 2} ${PAW_HEIGHT} ${heelX + 2} ${PAW_HEIGHT}`,
    `L${toeX + 3} ${PAW_HEIGHT}`,
    `Q${toeX + 6} 0 ${toeX} -5`,
    `Q0 -9 ${heelX} -5 Z`,
  ];
  return shadedPath(outline.join(' '), color, { depth: 2 });
}

/** Draws a long neck. Horses have a mane behind it. */
function drawNeck(kind: BeastKind, proportions: BeastProportions, color: Color): string {
  const mane = kind === 'horse' ? shadedPath(manePath(proportions), darker(color, 0.5)) : '';
  const neck = shadedPath(neckPath(proportions), color, { depth: 2 });
  return mane + neck;
}

/** Half the thickness of a neck at both ends. */
const neckRadiiOf = ({ girth }: BeastProportions) => ({ root: girth * 0.42, top: girth * 0.3 });

/** The outline of a neck: from its root up the back to the head, and down the throat. */
function neckPath(proportions: BeastProportions): string {
  const top = neckTopOf(proportions);
  const radii = neckRadiiOf(proportions);
  const [topLeft, topRight] = [top.x - radii.top, top.x + radii.top];
  const outline = [
    `M${-radii.root} 10`,
    `Q${topLeft - 4} ${top.y * 0.4} ${topLeft} ${top.y}`,
    `L${topRight} ${top.y + 4}`,
    `Q${top.x + radii.top * 0.8} ${top.y * 0.3} ${radii.root} 12`,
    `Q0 20 ${-radii.root} 10 Z`,
  ];
  return outline.join(' ');
}

/** The outline of a mane: up the back of the neck, and down inside the neck. */
function manePath(proportions: BeastProportions): string {
  const top = neckTopOf(proportions);
  const radii = neckRadiiOf(proportions);
  const topLeft = top.x - radii.top;
  const outline = [
    `M${-radii.root} 6`,
    `Q${topLeft - 20} ${top.y * 0.4} ${topLeft - 6} ${top.y - 6}`,
    `L${top.x} ${top.y}`,
    `L${-radii.root * 0.2} 8 Z`,
  ];
  return outline.join(' ');
}
