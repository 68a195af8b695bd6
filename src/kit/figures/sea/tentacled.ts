/*
 * Builds the figure of an octopus, squid or jellyfish from a table of measurements. `armsOf` turns
 * the number of arms into one list, and bones, slots, drawings and moves are made from it; the arm
 * names tie these together and have to stay the same in all of them. The head bone sits on the
 * origin of the drawing, so head and face need no shift. The arms hang from that bone and follow
 * its movements. They share one drawing, and just their places and curves set them apart.
 */
import type { SlotData } from '#animation';
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, line, OUTLINE, oval } from '../../art/shapes.ts';
import type { AnimationCurve } from '../animationCurve.ts';
import { wave } from '../animationCurve.ts';
import type { BodyBone, FigureBody, MarkupBySlot } from '../FigureBody.ts';
import type { AnimalExpression, Eye } from '../faces.ts';
import { drawAllEyes, drawOpenMouth, faceLooks } from '../faces.ts';
import type { BoneCurves, Move } from '../Move.ts';
import { namesOf } from '../namesOf.ts';
import { shadedPath } from '../shadedPath.ts';

interface TentacledShape {
  readonly color: Color;
  /** Draws the head above the origin, where the arms begin. */
  readonly drawHead: (color: Color) => string;
  /**
   * The left eye has to come first and the list must not be empty, because `drawBitingMouth`
   * places the mouth below the first eye.
   */
  readonly eyes: readonly Eye[];
  readonly mouth: string;
  /**
   * Has to be at least 2: `armsOf` divides by the number of gaps between the arms, which is 0 for
   * a single arm.
   */
  readonly armCount: number;
  readonly armLength: number;
  readonly armWidth: number;
  /**
   * Distance between the roots of the two outer arms: 50 puts them at x -25 and 25.
   */
  readonly armSpread: number;
  readonly hasLightArms?: boolean;
}

const tentacledShapes = {
  octopus: {
    color: '#e8668a',
    drawHead: (color) => {
      const spots = disc(-18, -46, 4.5, lighter(color, 0.4)) + disc(-6, -54, 3, lighter(color, 0.4));
      const gleam = line('M-20 -30 q-4 12 0 22', '#ffffff', 4, 0.25);
      return shadedPath('M-32 4 Q-44 -62 2 -64 Q46 -62 34 4 Q0 18 -32 4 Z', color, {
        depth: 6,
        inside: spots + gleam,
      });
    },
    eyes: [
      { x: 0, y: -18, r: 8 },
      { x: 21, y: -18, r: 7 },
    ],
    mouth: 'M6 -2 q6 5 11 0',
    armCount: 5,
    armLength: 46,
    armWidth: 13,
    armSpread: 50,
  },
  jellyfish: {
    color: '#a68cf0',
    drawHead: (color) => {
      // The rotation turns around (-16, -30), the middle of the oval. If the oval moves, these two
      // numbers have to change with it, or the rotation shifts it to another place.
      const gleam = oval(-16, -30, 9, 6, '#ffffff', ' opacity=".7" transform="rotate(-30 -16 -30)"');
      const spot = disc(22, -28, 4, lighter(color, 0.5));
      return shadedPath(
        'M-40 2 Q-42 -46 0 -48 Q42 -46 40 2 Q32 10 26 2 Q18 11 10 3 Q0 12 -10 3 Q-18 11 -26 2 Q-32 10 -40 2 Z',
        color,
        { depth: 6, inside: gleam + spot },
      );
    },
    eyes: [
      { x: 2, y: -14, r: 5.5 },
      { x: 20, y: -14, r: 5 },
    ],
    mouth: 'M8 -5 q4 3 8 0',
    armCount: 5,
    armLength: 56,
    armWidth: 6,
    armSpread: 54,
    hasLightArms: true,
  },
  squid: {
    color: '#f0875a',
    drawHead: (color) => {
      const finsPath = 'M-18 -58 L-42 -66 Q-30 -92 0 -104 Q30 -92 42 -66 L18 -58 Z';
      // Both fins are one shape that passes behind the head. The head is added after it and hides
      // the part in the middle.
      const fins = shadedPath(finsPath, darker(color, 0.12));
      const gleam = line('M-10 -74 q-6 18 -6 34', '#ffffff', 5, 0.4);
      const head = shadedPath(
        'M-24 4 Q-30 -50 -16 -76 Q-8 -96 0 -100 Q8 -96 16 -76 Q30 -50 24 4 Q0 14 -24 4 Z',
        color,
        { depth: 5, inside: gleam },
      );
      return fins + head;
    },
    eyes: [
      { x: -4, y: -14, r: 7 },
      { x: 15, y: -14, r: 6 },
    ],
    mouth: 'M2 -1 q5 4 9 0',
    armCount: 5,
    armLength: 46,
    armWidth: 8,
    armSpread: 34,
  },
} satisfies Record<string, TentacledShape>;

export type TentacledKind = keyof typeof tentacledShapes;
export const tentacledKinds = namesOf(tentacledShapes);

export interface TentacledLook {
  readonly color?: Color;
  readonly angry?: boolean;
}

/** The body of an octopus, squid or jellyfish. The origin is between the head and the arms. */
export function tentacled(kind: TentacledKind = 'octopus'): FigureBody<TentacledLook> {
  const shape: TentacledShape = tentacledShapes[kind];
  // This list stays in order from left to right, since the index sets the delay of the waves;
  // `toSorted` returns a new list for the slots. With five arms, the order from back to front is
  // arm0, arm4, arm1, arm3, arm2, and then the head, which covers the roots.
  const arms = armsOf(shape);
  // Arms in the middle are in front.
  const armsFromBackToFront = arms.toSorted((a, b) => Math.abs(b.relativeX) - Math.abs(a.relativeX));
  return {
    box: [-38, -60, 76, 60 + shape.armLength],
    bones: [{ name: 'head', x: 0, y: 0 }, ...arms.flatMap((arm) => bonesOfArm(arm, shape))],
    limbs: [],
    slots: [
      ...armsFromBackToFront.map(slotOfArm),
      { name: 'head', bone: 'head' },
      { name: 'face', bone: 'head' },
    ],
    moves: movesOf(arms),
    draw: (look) => drawParts(shape, arms, look),
  };
}

interface Arm {
  readonly name: string;
  /** From -1 for the arm on the left to 1 for the one on the right. */
  readonly relativeX: number;
}

/** Returns all arms, from left to right. */
const armsOf = ({ armCount }: TentacledShape): readonly Arm[] =>
  Array.from({ length: armCount }, (_, i) => {
    // Five arms give 0, 0.25, 0.5, 0.75 and 1, which become -1, -0.5, 0, 0.5 and 1. With the
    // `armSpread` of the octopus, 50, the roots are at x -25, -12.5, 0, 12.5 and 25.
    const shareFromLeft = i / (armCount - 1);
    return { name: `arm${i}`, relativeX: 2 * shareFromLeft - 1 };
  });

/** An arm has three bones of the same length. */
const bonesOfArm = (
  { name, relativeX }: Arm,
  { armLength, armSpread }: TentacledShape,
): readonly BodyBone[] => [
  { name, parent: 'head', x: (relativeX * armSpread) / 2, y: 2 },
  { name: `${name}Middle`, parent: name, x: 0, y: armLength / 3 },
  { name: `${name}End`, parent: `${name}Middle`, x: 0, y: armLength / 3 },
];

/**
 * The names in `bends` repeat those built in `bonesOfArm`, so a new suffix has to be changed in
 * both, and in `armCurves` too.
 */
const slotOfArm = ({ name }: Arm): SlotData => ({ name, bone: name, bends: [`${name}Middle`, `${name}End`] });

/** Draws all parts of an animal with arms. */
function drawParts(shape: TentacledShape, arms: readonly Arm[], look: TentacledLook): MarkupBySlot {
  const color = look.color ?? shape.color;
  const arm = drawArm(shape, color);
  return {
    ...Object.fromEntries(arms.map(({ name }) => [name, arm])),
    head: shape.drawHead(color),
    ...drawFaces(shape, look.angry),
  };
}

/** Draws the face with every expression, and with an open mouth for biting. */
function drawFaces({ eyes, mouth }: TentacledShape, angry = false): MarkupBySlot {
  const drawEyes = (expression: AnimalExpression) => drawAllEyes(eyes, expression, { hasWhite: true, angry });
  const closedMouth = line(mouth, OUTLINE, 3);
  return {
    ...faceLooks((expression) => drawEyes(expression) + closedMouth),
    'face/bite': drawEyes('neutral') + drawBitingMouth(eyes),
  };
}

/** Draws an open mouth just below the left eye. */
function drawBitingMouth([leftEye]: readonly Eye[]): string {
  const { x, y } = leftEye!;
  // The octopus has its left eye at (0, -18), so its mouth starts at (3, -6). The mouth is 15
  // units wide and 12 deep, and the steps of its three curves add up to zero, so the shape ends
  // where it began.
  return drawOpenMouth(`M${x + 3} ${y + 12} q8 -4 15 0 q1 12 -8 12 q-8 0 -7 -12z`);
}

/** Draws an arm that hangs down. Thick arms have suckers. */
function drawArm({ armLength, armWidth, hasLightArms }: TentacledShape, color: Color): string {
  const armColor = hasLightArms ? lighter(color, 0.25) : darker(color, 0.08);
  // In the table, just the octopus with a width of 13 gets suckers; the arms of the squid (8) and
  // the jellyfish (6) are below the limit.
  const isThick = armWidth > 10;
  const suckers = isThick ? drawSuckers(armLength, armWidth, lighter(color, 0.5)) : '';
  return shadedPath(armPath(armLength, armWidth), armColor, { depth: 1, line: 4, inside: suckers });
}

/** The outline of an arm that gets narrower in its lower half. */
function armPath(length: number, width: number): string {
  const [left, right] = [-width / 2, width / 2];
  const middleY = length / 2;
  // The arm starts 6 units above its joint, where the head covers it, so that its upper end does
  // not show when it turns. With a length of 46 and a width of 13, the sides are straight down to
  // y 23 and then curve to the tip at (0, 46).
  const outline = [
    `M${left} -6`,
    `L${left} ${middleY}`,
    `Q${left * 0.8} ${length} 0 ${length}`,
    `Q${right * 0.8} ${length} ${right} ${middleY}`,
    `L${right} -6 Z`,
  ];
  return outline.join(' ');
}

/** Draws three suckers, one below the other. */
function drawSuckers(armLength: number, armWidth: number, color: Color): string {
  // Slightly right of the middle: a width of 13 gives 1.95. With a radius of 2.4, the suckers
  // reach x 4.35, which is still inside the arm at the lowest one, where the arm is already
  // narrower.
  const x = armWidth * 0.15;
  return [0.3, 0.52, 0.74].map((share) => disc(x, armLength * share, 2.4, color)).join('');
}

/** All moves of an animal with arms. */
function movesOf(arms: readonly Arm[]): Readonly<Record<string, Move>> {
  /** Creates curves for the three bones of each arm. */
  const armCurves = (
    anglesOf: (relativeX: number, index: number) => Record<'root' | 'middle' | 'end', AnimationCurve>,
  ): BoneCurves =>
    Object.fromEntries(
      arms.flatMap(({ name, relativeX }, i) => {
        // Angles add up along the arm. While the animal stands, the waves of the left arm have
        // their middle at 16, -4.8 and -8, so its end is on average just 3.2 degrees away from
        // hanging straight down.
        const { root, middle, end } = anglesOf(relativeX, i);
        return [
          [name, { rotation: root }],
          [`${name}Middle`, { rotation: middle }],
          [`${name}End`, { rotation: end }],
        ];
      }),
    );
  /** All arms wave, one after the other. */
  const wavingArms = (amplitude: number, spreadAngle: number): BoneCurves =>
    armCurves((relativeX, i) => ({
      root: wave(amplitude * 0.6, { middle: -relativeX * spreadAngle, delay: i * 0.13 }),
      middle: wave(amplitude, { middle: relativeX * spreadAngle * 0.3, delay: i * 0.13 + 0.2 }),
      end: wave(amplitude * 1.3, { middle: relativeX * spreadAngle * 0.5, delay: i * 0.13 + 0.4 }),
    }));
  /** All arms open and close together to push the body forward. */
  const pushingArms = (ms: number, amplitude: number): Move => ({
    ms,
    loops: true,
    bones: {
      head: {
        y: wave(amplitude * 0.3, { delay: 0.45 }),
        scaleX: wave(0.07, { middle: 1.02 }),
        scaleY: wave(0.08, { middle: 0.99, delay: 0.5 }),
      },
      ...armCurves((relativeX) => ({
        root: wave(relativeX * amplitude * 1.2, { middle: -relativeX * amplitude, delay: 0.5 }),
        middle: wave(relativeX * amplitude, { middle: -relativeX * amplitude * 0.2, delay: 0.68 }),
        end: wave(relativeX * amplitude * 1.2, { delay: 0.85 }),
      })),
    },
  });
  // In `swim` and `dash` the arm curves are multiplied by `relativeX`, so left and right arms
  // mirror each other and the middle one, at 0, does not swing. In `bite` the open mouth shows
  // from 0.25 to 0.7, and the 'hit' event comes at 0.5, when the head is furthest forward at x 18;
  // these times belong together. `die` turns the head to -180, and the arms turn with it as its
  // child bones.
  return {
    stand: {
      ms: 2000,
      loops: true,
      bones: { head: { y: wave(3), rotation: wave(2, { delay: 0.2 }) }, ...wavingArms(12, 16) },
      lookChanges: { face: { 0.6: 'blink', 0.66: '' } },
    },
    swim: pushingArms(900, 24),
    dash: pushingArms(420, 30),
    bite: {
      ms: 520,
      poseMoments: [0, 0.32, 0.5, 0.66, 1],
      bones: {
        ...wavingArms(14, 34),
        head: { x: [0, -10, 18, 12, 0], y: [0, -8, 4, 2, 0], rotation: [0, -14, 14, 6, 0] },
      },
      lookChanges: { face: { 0.25: 'bite', 0.7: '' } },
      events: { 0.5: 'hit' },
    },
    hit: {
      ms: 400,
      poseMoments: [0, 0.22, 0.5, 0.75, 1],
      bones: {
        ...wavingArms(22, 30),
        head: { x: [0, -12, -6, -2, 0], scaleX: [1, 0.86, 1.08, 0.98, 1], rotation: [0, -18, 8, -2, 0] },
      },
      lookChanges: { face: { 0: 'hurt', 0.8: '' } },
    },
    die: {
      ms: 1100,
      poseMoments: [0, 0.25, 0.7, 1],
      bones: {
        ...wavingArms(6, 6),
        head: { x: [0, -6, -4, -4], y: [0, -8, 6, 4], rotation: [0, -20, -170, -180] },
      },
      lookChanges: { face: { 0: 'hurt', 0.3: 'dead' } },
    },
  };
}
