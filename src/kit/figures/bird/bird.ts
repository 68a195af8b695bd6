/*
 * Turns a table of bird shapes into figure bodies with a skeleton, slots, moves and a drawing
 * function. The kind alone settles the box, bones and moves, while a look changes only the colours
 * and the eye. Drawing first resolves all colours and then builds one piece of markup per slot.
 * Skeleton and pictures share measurements such as the leg length and the top of the neck, so
 * parts meet only while both sides use the same values.
 */
import type { SlotData } from '#animation';
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { groundShadow, line, path } from '../../art/shapes.ts';
import type { BodyBone, FigureBody, MarkupBySlot, Rig } from '../FigureBody.ts';
import { shadowBone } from '../FigureBody.ts';
import type { AnimalExpression, Eye } from '../faces.ts';
import { drawAnimalEye, faceLooks } from '../faces.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import { namesOf } from '../namesOf.ts';
import { lineWithOutline, scaled, shadedPath } from '../shadedPath.ts';
import { birdMoves } from './birdMoves.ts';

interface BirdShape {
  /**
   * Split evenly between thigh and shin: 15 gives two bones of 7.5. It also raises the body and is
   * passed to the moves.
   */
  readonly legLength: number;
  /**
   * Above 20, a separate neck is drawn and the head gets a lighter colour. Only the ostrich, with
   * 44, is above that limit.
   */
  readonly neckLength: number;
  /**
   * Scales the head, comb, beak and eye together, as well as the room for the head in the box.
   */
  readonly headScale: number;
  /** Path of the trunk and tail. The origin is the bone `body`. */
  readonly trunk: string;
  /**
   * May reach far beyond the trunk, because it is painted as the inside of the trunk path.
   */
  readonly belly: string;
  /**
   * Used for both wings. The origin is the bone of the wing, not `body`.
   */
  readonly wing: string;
  readonly beak: string;
  /** Path of the comb, crest or wattle, drawn behind the head. */
  readonly comb?: string;
  /** By default, the comb is red. */
  readonly hasFeatherColoredComb?: boolean;
  /**
   * Measured in the head's own units, before `headScale` is applied.
   */
  readonly eye: Eye;
  readonly hasWhiteEyes?: boolean;
  readonly color: Color;
  readonly beakColor: Color;
  /**
   * Width of the whole box, centred on x 0. The ground shadow is derived from it too: 84 gives
   * 33.6.
   */
  readonly width: number;
}

/**
 * Shared by all kinds, so a bird gets a larger or smaller head through `headScale`. Combs, beaks
 * and eyes are placed to fit this outline.
 */
const HEAD_PATH = 'M-18 -14 Q-18 -34 3 -34 Q24 -34 24 -13 Q23 8 3 8 Q-16 8 -18 -14 Z';
const ROUND_TRUNK_PATH =
  'M-34 -12 Q-56 -26 -54 -44 Q-36 -40 -22 -30 Q0 -38 22 -30 Q38 -16 30 2 Q18 20 -4 20 Q-30 18 -34 -12 Z';
const WING_PATH = 'M10 -12 Q-14 -18 -34 2 Q-26 4 -28 10 Q-16 12 -14 14 Q6 14 14 2 Z';
const BELLY_PATH = 'M-20 30 Q-10 0 40 -8 L50 40 Z';

const commonShape = {
  legLength: 15,
  neckLength: 8,
  headScale: 1,
  trunk: ROUND_TRUNK_PATH,
  belly: BELLY_PATH,
  wing: WING_PATH,
  beak: 'M20 -18 Q36 -16 42 -8 Q32 -2 20 -4 Z',
  eye: { x: 10, y: -17, r: 5.5 },
  beakColor: '#ffb02c',
  width: 84,
} satisfies Partial<BirdShape>;

/**
 * Each entry spreads the common shape first, so the properties after it win. `satisfies` checks
 * the entries but keeps their literal keys, from which `BirdKind` is derived. A new entry
 * therefore becomes a new kind without further changes to the type.
 */
const birdShapes = {
  chicken: {
    ...commonShape,
    color: '#fff7ea',
    comb: 'M-8 -30 Q-14 -46 -3 -44 Q0 -54 8 -46 Q18 -50 16 -32 Z M22 -4 Q32 2 27 12 Q18 12 19 -2 Z',
  },
  duck: {
    ...commonShape,
    legLength: 11,
    color: '#ffd94a',
    beak: 'M18 -16 Q32 -20 46 -12 Q50 -4 42 -2 Q28 0 18 -3 Z',
    beakColor: '#ff8f2c',
  },
  chick: {
    ...commonShape,
    legLength: 9,
    neckLength: 0,
    headScale: 1.12,
    color: '#ffe063',
    trunk:
      'M-26 -4 Q-38 -10 -36 -20 Q-26 -20 -18 -22 Q2 -28 20 -18 Q30 -4 22 8 Q10 18 -4 18 Q-24 16 -26 -4 Z',
    wing: 'M8 -8 Q-10 -12 -22 2 Q-10 10 8 6 Z',
    width: 62,
  },
  crow: {
    ...commonShape,
    color: '#4a4f66',
    beak: 'M20 -20 Q40 -20 52 -8 Q36 -2 20 -3 Z',
    beakColor: '#7a8094',
  },
  eagle: {
    ...commonShape,
    legLength: 17,
    color: '#8a5a38',
    beak: 'M18 -20 Q40 -24 44 -4 Q42 4 38 4 Q36 -4 20 -3 Z',
    comb: 'M-18 -10 L-30 -14 L-20 -20 L-28 -28 L-14 -28 Z',
    hasFeatherColoredComb: true,
  },
  owl: {
    ...commonShape,
    legLength: 10,
    neckLength: 0,
    headScale: 1.3,
    color: '#a9794a',
    trunk: 'M-26 -4 Q-42 4 -44 16 Q-30 18 -20 16 Q-4 26 16 18 Q30 4 24 -18 Q0 -34 -24 -20 Z',
    beak: 'M10 -12 Q20 -14 22 -8 L17 2 Z',
    comb: 'M-16 -26 L-20 -44 L-2 -33 Z M12 -33 L28 -44 L23 -24 Z',
    hasFeatherColoredComb: true,
    eye: { x: 6, y: -16, r: 6.5 },
    hasWhiteEyes: true,
  },
  parrot: {
    ...commonShape,
    color: '#e2483b',
    beak: 'M16 -22 Q40 -24 38 0 Q34 8 30 4 Q30 -4 18 -2 Z',
    beakColor: '#4a4f5c',
    comb: 'M-4 -31 Q-16 -48 -22 -46 Q-18 -34 -14 -26 Z',
    hasFeatherColoredComb: true,
    trunk: 'M-30 -6 Q-60 8 -78 30 Q-50 28 -28 12 Q-14 22 6 20 Q30 14 32 -6 Q34 -24 18 -32 Q-16 -36 -30 -6 Z',
  },
  penguin: {
    ...commonShape,
    legLength: 7,
    neckLength: 4,
    color: '#46506b',
    trunk:
      'M-24 -12 Q-36 12 -40 20 Q-26 22 -20 20 Q-2 28 18 20 Q32 4 26 -20 Q18 -40 0 -40 Q-20 -36 -24 -12 Z',
    belly: 'M-4 40 Q-10 -30 20 -38 L50 40 Z',
    wing: 'M4 -20 Q-12 -14 -18 14 Q-4 12 8 -6 Z',
  },
  ostrich: {
    ...commonShape,
    legLength: 38,
    neckLength: 44,
    headScale: 0.82,
    color: '#4a4048',
    trunk:
      'M-34 -8 Q-60 -30 -56 -50 Q-40 -46 -24 -34 Q4 -40 26 -26 Q38 -12 28 4 Q14 20 -8 20 Q-30 18 -34 -8 Z',
  },
  turkey: {
    ...commonShape,
    color: '#8a5238',
    trunk:
      'M-30 -8 Q-66 0 -74 -24 Q-76 -52 -50 -64 Q-24 -66 -14 -34 Q4 -36 22 -30 Q38 -16 30 2 Q18 20 -4 20 Q-26 18 -30 -8 Z',
    comb: 'M20 -4 Q34 4 28 20 Q16 18 17 0 Z',
    width: 98,
  },
} satisfies Record<string, BirdShape>;

export type BirdKind = keyof typeof birdShapes;
export const birdKinds = namesOf(birdShapes);

export interface BirdLook {
  readonly color?: Color;
  readonly bellyColor?: Color;
  readonly wingColor?: Color;
  readonly beakColor?: Color;
  readonly combColor?: Color;
  readonly angry?: boolean;
}

/** The body of a bird, seen from the side. */
export function bird(kind: BirdKind = 'chicken'): FigureBody<BirdLook> {
  // The annotation gives all entries one type, so that optional parts such as `comb` can be read
  // although some entries lack them.
  const shape: BirdShape = birdShapes[kind];
  return {
    box: boxOf(shape),
    bones: bonesOf(shape),
    limbs: [legLimb('far', 'back'), legLimb('near', 'back')],
    slots,
    moves: birdMoves(shape.legLength),
    draw: (look) => drawParts(shape, look),
  };
}

/**
 * The box stands on the ground at y 0 and extends upwards into negative y. For a chicken, the body
 * centre is at 5 + 15 + 12 = 32, the trunk top at 54, and 8 for the neck and 36 for the head make
 * a height of 98.
 */
function boxOf(shape: BirdShape): Rig['box'] {
  const { width, neckLength, headScale } = shape;
  const trunkTop = bodyCenterHeightOf(shape) + 22;
  const headHeight = 36 * headScale;
  const height = trunkTop + neckLength + headHeight;
  return [-width / 2, -height, width, height];
}

/** From the ground to the ankle. */
const FOOT_HEIGHT = 5;
/** From the joints of the legs to the middle of the body. */
const LEG_ROOT_Y = 12;
/** Height of the middle of the body above the ground. */
const bodyCenterHeightOf = ({ legLength }: BirdShape): number => FOOT_HEIGHT + legLength + LEG_ROOT_Y;

/** Returns the skeleton. Each position is relative to the parent bone. */
function bonesOf(shape: BirdShape): readonly BodyBone[] {
  // The halves must add up to `legLength`, which is also the length of the drawn leg and part of
  // the body's height.
  const legLengths = { thighLength: shape.legLength / 2, shinLength: shape.legLength / 2 };
  return [
    { name: 'body', x: 0, y: -bodyCenterHeightOf(shape) },
    shadowBone('body'),
    { name: 'neck', parent: 'body', x: 16, y: -18 },
    { name: 'head', parent: 'neck', ...neckTopOf(shape), keepsDirection: true },
    { name: 'farWing', parent: 'body', x: 12, y: -10 },
    { name: 'nearWing', parent: 'body', x: 4, y: -8 },
    ...legBones('far', { parent: 'body', x: 8, y: LEG_ROOT_Y }, legLengths),
    ...legBones('near', { parent: 'body', x: -5, y: LEG_ROOT_Y }, legLengths),
  ];
}

/**
 * The same list serves every kind. Birds with a short neck keep the `neck` slot and supply null
 * for it. Head and face are separate slots on one bone, so the eye can change while the head
 * picture stays.
 */
const slots: readonly SlotData[] = [
  { name: 'shadow', bone: 'shadow' },
  { name: 'farWing', bone: 'farWing' },
  ...legSlots('far'),
  ...legSlots('near'),
  { name: 'neck', bone: 'neck' },
  { name: 'trunk', bone: 'body' },
  { name: 'head', bone: 'head' },
  { name: 'face', bone: 'head' },
  { name: 'nearWing', bone: 'nearWing' },
];

/** Position of the head, relative to the root of the neck. */
const neckTopOf = ({ neckLength }: BirdShape) => ({ x: neckLength * 0.25 + 2, y: -neckLength - 2 });

/** Draws all parts of a bird. */
function drawParts(shape: BirdShape, look: BirdLook): MarkupBySlot {
  // The beak colour is also used for the legs and feet, so a look that changes the beak recolours
  // them as well.
  const colors = colorsOf(shape, look);
  return {
    shadow: groundShadow(shape.width * 0.4, 7),
    farWing: shadedPath(shape.wing, darker(colors.wings, 0.15), { depth: 3 }),
    ...drawLegs(shape, colors.beak),
    nearWing: drawNearWing(shape, colors.wings),
    neck: hasLongNeck(shape) ? drawLongNeck(shape, colors.head) : null,
    trunk: drawTrunk(shape, colors),
    head: scaled(shape.headScale, drawHead(shape, colors)),
    ...faceLooks((expression) => drawEye(shape, expression, look.angry)),
  };
}

type BirdColors = Readonly<Record<'trunk' | 'head' | 'belly' | 'wings' | 'beak' | 'comb', Color>>;

/** Returns the colours of all parts. By default, most of them are lighter or darker than the trunk. */
function colorsOf(shape: BirdShape, look: BirdLook): BirdColors {
  // The look's colour replaces the shape's before the others are derived, so belly, wings and
  // feather-coloured combs follow it. The beak and a red comb don't.
  const color = look.color ?? shape.color;
  return {
    trunk: color,
    head: hasLongNeck(shape) ? lighter(color, 0.45) : color,
    belly: look.bellyColor ?? lighter(color, 0.5),
    wings: look.wingColor ?? darker(color, 0.12),
    beak: look.beakColor ?? shape.beakColor,
    comb: look.combColor ?? (shape.hasFeatherColoredComb ? darker(color, 0.1) : '#e2483b'),
  };
}

/** Draws the legs and feet. Both sides look the same. */
function drawLegs({ legLength }: BirdShape, color: Color): MarkupBySlot {
  // One straight line spans both thigh and shin, starting at the leg's root.
  const leg = lineWithOutline(`M0 0 v${legLength}`, color, 3.5, 10);
  const foot = shadedPath('M-5 -3 L6 -4 L15 3 L14 5 L-8 5 L-9 3 Z', color, { depth: 1, line: 3.5 });
  return { farLeg: leg, farFoot: foot, nearLeg: leg, nearFoot: foot };
}

function drawNearWing({ wing }: BirdShape, color: Color): string {
  // These strokes are the same for all wings, whatever the size of the wing path.
  const feathers = line('M-18 6 q8 -6 18 -6 M-10 11 q8 -5 16 -5', darker(color, 0.2), 3);
  return shadedPath(wing, color, { depth: 3, inside: feathers });
}

/** Shorter necks are hidden by the trunk and the head. */
const hasLongNeck = ({ neckLength }: BirdShape): boolean => neckLength > 20;

function drawLongNeck(shape: BirdShape, color: Color): string {
  // The neck ends exactly where the skeleton puts the head, because both use `neckTopOf`. For the
  // ostrich that is x 13, y -46. The line starts 6 below the neck's root, which tucks its lower
  // end behind the trunk.
  const { x: topX, y: topY } = neckTopOf(shape);
  return lineWithOutline(`M0 6 L${topX} ${topY}`, color, 11, 20);
}

function drawTrunk(shape: BirdShape, colors: BirdColors): string {
  const belly = path(shape.belly, colors.belly);
  return shadedPath(shape.trunk, colors.trunk, { depth: 4, inside: belly });
}

/** Draws the head without its eye. */
function drawHead(shape: BirdShape, colors: BirdColors): string {
  // Later markup covers earlier markup, so the skull hides the base of the comb, and the beak lies
  // over both.
  const comb = shape.comb ? shadedPath(shape.comb, colors.comb, { line: 4 }) : '';
  const skull = shadedPath(HEAD_PATH, colors.head, { depth: 4 });
  const beak = shadedPath(shape.beak, colors.beak, { depth: 2, line: 4 });
  return comb + skull + beak;
}

function drawEye(shape: BirdShape, expression: AnimalExpression, angry?: boolean): string {
  const eyeOptions = { angry, hasWhite: shape.hasWhiteEyes };
  // Needs the same scale as the head, since the eye is drawn into a slot of its own and would
  // otherwise slip out of place. An owl's eye at x 6 ends up at 7.8 with its scale of 1.3.
  return scaled(shape.headScale, drawAnimalEye(shape.eye, expression, eyeOptions));
}
