import type { PointData } from 'pixi.js';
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

/**
 * Returns the skeleton. Each position is relative to the parent bone. The thicker the animal, the further its legs, neck
 * and tail are from the bones of the back.
 */
function bonesOf(proportions: BeastProportions): readonly BodyBone[] {
  const { backLength, legLength, girth, tailLength } = proportions;
  // Two bones form the back: `rear` begins at the hip, and `front` continues to the shoulder.
  const rearLength = backLength * 0.55;
  const frontLength = backLength * 0.45;
  const legRootY = girth * 0.2;
  const leg = (name: string, parent: string, x: number) =>
    legBones(name, { parent, x, y: legRootY }, legLength * 0.5, legLength * 0.5);
  return [
    { name: 'rear', x: -backLength / 2, y: -PAW_HEIGHT - legLength - legRootY },
    shadowBone('rear'),
    { name: 'front', parent: 'rear', x: rearLength, y: 0 },
    { name: 'neck', parent: 'front', x: frontLength + girth * 0.12, y: -girth * 0.16 },
    { name: 'head', parent: 'neck', ...neckTopOf(proportions), steady: true },
    { name: 'tail', parent: 'rear', x: -girth * 0.36, y: -girth * 0.18, loose: { spring: 110, drag: 0.35 } },
    { name: 'tailEnd', parent: 'tail', x: -tailLength * 0.5, y: 0, loose: { spring: 70, drag: 0.4 } },
    // The far legs are further to the right, so that the near ones don't hide them.
    ...leg('farRear', 'rear', girth * 0.08),
    ...leg('nearRear', 'rear', -girth * 0.16),
    ...leg('farFront', 'front', frontLength + girth * 0.14),
    ...leg('nearFront', 'front', frontLength - girth * 0.1),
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
function draw(kind: BeastKind, proportions: BeastProportions, look: BeastLook): MarkupBySlot {
  const { color = '#b9763c', light = lighter(color, 0.55), angry = false } = look;
  const { backLength, girth, neckLength, tailLength, headScale } = proportions;

  const headShape = headShapeOf(kind);
  const head = headShape.draw(color, light);
  const collar = look.collar ? shadedPath(COLLAR_PATH, look.collar, { line: 4 }) : '';

  const farColor = darker(color, 0.16);
  const hoofColor = hoofedKinds.has(kind) ? darker(color, 0.6) : null;
  const farLeg = drawLeg(proportions, farColor);
  const farPaw = drawPaw(proportions, hoofColor ?? farColor);
  const nearLeg = drawLeg(proportions, color);
  const nearPaw = drawPaw(proportions, hoofColor ?? color);
  return {
    shadow: groundShadow((backLength + girth) * 0.52, 8),
    tail: drawTail(kind, tailLength, color, light),
    trunk: drawTrunk(proportions, look, color, light),
    neck: neckLength ? drawNeck(kind, proportions, color) : null,
    head: scaled(headScale, collar + head),
    ...drawFaces(headShape, headScale, angry),
    farRearLeg: farLeg,
    farRearFoot: farPaw,
    farFrontLeg: farLeg,
    farFrontFoot: farPaw,
    nearRearLeg: nearLeg,
    nearRearFoot: nearPaw,
    nearFrontLeg: nearLeg,
    nearFrontFoot: nearPaw,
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

const drawLeg = ({ legLength, legWidth }: BeastProportions, color: Color): string =>
  shadedPath(limbPath(legLength - 2, legWidth * 1.15, legWidth * 0.9), color, { depth: 2 });

/** Draws a paw or hoof that points to the right. The origin is the ankle. */
function drawPaw({ legWidth }: BeastProportions, color: Color): string {
  const halfWidth = legWidth * 0.62;
  const start = `M${-halfWidth} -5`;
  const heel = `Q${-halfWidth - 2} ${PAW_HEIGHT} ${-halfWidth + 2} ${PAW_HEIGHT}`;
  const sole = `L${halfWidth + 3} ${PAW_HEIGHT}`;
  const toes = `Q${halfWidth + 6} 0 ${halfWidth} -5`;
  const top = `Q0 -9 ${-halfWidth} -5`;
  return shadedPath(`${start} ${heel} ${sole} ${toes} ${top} Z`, color, { depth: 2 });
}

/** Draws a long neck. The origin is its root. */
function drawNeck(kind: BeastKind, proportions: BeastProportions, color: Color): string {
  const top = neckTopOf(proportions);
  const halfTopWidth = proportions.girth * 0.3;
  const napeX = top.x - halfTopWidth;
  const throatX = top.x + halfTopWidth;
  const halfRootWidth = proportions.girth * 0.42;

  const start = `M${-halfRootWidth} 10`;
  const back = `Q${napeX - 4} ${top.y * 0.4} ${napeX} ${top.y}`;
  const upperEnd = `L${throatX} ${top.y + 4}`;
  const throat = `Q${top.x + halfTopWidth * 0.8} ${top.y * 0.3} ${halfRootWidth} 12`;
  const lowerEnd = `Q0 20 ${-halfRootWidth} 10 Z`;
  const neck = shadedPath(`${start} ${back} ${upperEnd} ${throat} ${lowerEnd}`, color, { depth: 2 });
  const mane = kind === 'horse' ? drawMane(-halfRootWidth, napeX, top, darker(color, 0.5)) : '';
  return mane + neck;
}

/** Draws the mane along the back of a neck, from the root of the neck to its top. */
function drawMane(rootX: number, napeX: number, top: PointData, color: Color): string {
  const start = `M${rootX} 6`;
  const back = `Q${napeX - 20} ${top.y * 0.4} ${napeX - 6} ${top.y - 6}`;
  const front = `L${top.x} ${top.y} L${rootX * 0.2} 8 Z`;
  return shadedPath(`${start} ${back} ${front}`, color);
}
