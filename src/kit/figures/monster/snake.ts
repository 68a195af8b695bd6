/*
 * Builds a snake, cobra, worm or serpent whose back is one straight drawing bent by a chain of
 * bones. The chain hangs from the head, so moving the head carries the whole back along, and the
 * curves must turn the bones so that the tail ends up on the ground. The kind selects the colour
 * and a few extra parts, while skeleton and moves are shared. Looks such as `face/bite` from
 * `drawParts` are switched on by name in the moves.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, groundShadow, line, OUTLINE, path } from '../../art/shapes.ts';
import { wave } from '../animationCurve.ts';
import type { FigureBody, MarkupBySlot } from '../FigureBody.ts';
import type { AnimalExpression, Eye } from '../faces.ts';
import { drawAnimalEye, drawOpenMouth, faceLooks } from '../faces.ts';
import type { BoneCurves, Move } from '../Move.ts';
import { namesOf } from '../namesOf.ts';
import { shadedPath } from '../shadedPath.ts';

export interface SnakeLook {
  readonly color?: Color;
  /**
   * Falls back to the main colour lightened by 0.55.
   */
  readonly bellyColor?: Color;
  /**
   * Makes no difference while biting, as that face has an angry eye anyway.
   */
  readonly angry?: boolean;
}

/** Length of each bone in the back. */
const SEGMENT_LENGTH = 25;
/** From the ground to the raised head. */
const HEAD_HEIGHT = 64;

/**
 * The keys double as the list of kinds. A new key works at once as a plain snake, since
 * `drawBack`, `drawHead` and their extras only test for particular names.
 */
const naturalColors = {
  snake: '#6fb84a',
  cobra: '#d9a441',
  worm: '#f08fa0',
  serpent: '#38a3c9',
} satisfies Record<string, Color>;

export type SnakeKind = keyof typeof naturalColors;
export const snakeKinds = namesOf(naturalColors);

/** The body of a snake or worm with a raised head. The bones of its back form a chain that starts at the head. */
export function snake(kind: SnakeKind = 'snake'): FigureBody<SnakeLook> {
  // The shadow bone has no parent, so it stays in place when the head lunges. The drawings of the
  // head and the face both hang on the `face` bone, so its rotation turns the skull too,
  // separately from the back.
  return {
    box: [-46, -HEAD_HEIGHT - 22, 92, HEAD_HEIGHT + 22],
    bones: [
      { name: 'shadow', x: -14, y: 0 },
      { name: 'head', x: 24, y: -HEAD_HEIGHT },
      { name: 'back1', parent: 'head', x: -2, y: 0 },
      { name: 'back2', parent: 'back1', x: -SEGMENT_LENGTH, y: 0 },
      { name: 'back3', parent: 'back2', x: -SEGMENT_LENGTH, y: 0 },
      { name: 'back4', parent: 'back3', x: -SEGMENT_LENGTH, y: 0 },
      { name: 'back5', parent: 'back4', x: -SEGMENT_LENGTH, y: 0 },
      { name: 'face', parent: 'head', x: 0, y: 0, keepsDirection: true },
    ],
    limbs: [],
    slots: [
      { name: 'shadow', bone: 'shadow' },
      { name: 'back', bone: 'back1', bends: ['back2', 'back3', 'back4', 'back5'] },
      { name: 'head', bone: 'face' },
      { name: 'face', bone: 'face' },
    ],
    moves,
    draw: (look) => drawParts(kind, look),
  };
}

/** Draws all parts of a snake. */
function drawParts(kind: SnakeKind, look: SnakeLook): MarkupBySlot {
  // Settled before the belly colour, which is derived from it.
  const color = look.color ?? naturalColors[kind];
  const bellyColor = look.bellyColor ?? lighter(color, 0.55);
  return {
    shadow: groundShadow(50, 8),
    back: drawBack(kind, color, bellyColor),
    head: drawHead(kind, color, bellyColor),
    ...faceLooks((expression) => drawFace(expression, look.angry)),
    'face/bite': drawBitingFace(),
  };
}

/**
 * Relative to the head bone. The snake is seen from the side, so there is just one eye.
 */
const EYE: Eye = { x: 13, y: -7, r: 6.5 };

function drawFace(expression: AnimalExpression, angry?: boolean): string {
  const closedMouth = line('M39 2 q-10 6 -22 3', OUTLINE, 3);
  return drawAnimalEye(EYE, expression, { angry, hasWhite: true }) + closedMouth;
}

/** Draws open jaws, and an eye that always looks angry. */
function drawBitingFace(): string {
  // Joined first, so the open jaws cover the root of the tongue and only the forked end sticks
  // out.
  const splitTongue = line('M38 6 h16 l6 -4 M54 6 l6 4', '#e2493b', 3.5);
  const angryEye = drawAnimalEye(EYE, 'neutral', { angry: true, hasWhite: true });
  const openJaws = drawOpenMouth('M40 -4 Q18 -2 12 6 Q20 20 36 18 Q30 8 40 -4 Z');
  // Comes last because the filled mouth would hide it.
  const fang = path('M32 -2 l2 8 3 -9z', '#ffffff');
  return splitTongue + angryEye + openJaws + fang;
}

/** Draws the back as a straight line to the left. Its five bones bend it. */
function drawBack(kind: SnakeKind, color: Color, bellyColor: Color): string {
  const belly = path(BELLY_PATH, bellyColor);
  // One ring every 15 units, ending before the tip of the tail at -137.
  const ringPositions = [-14, -29, -44, -59, -74, -89, -104, -119];
  // Runs from y -14 to 14, while the back reaches only 9.5 to either side. The outline cuts off
  // the rest, so the rings get shorter towards the tail without any extra calculation.
  const ringPaths = ringPositions.map((x) => `M${x} -14 q-5 14 0 28`);
  const ringWidth = kind === 'worm' ? 3 : 5;
  const rings = line(ringPaths.join(' '), darker(color, 0.25), ringWidth);
  // The rings come after the belly and therefore cross it.
  return shadedPath(BACK_PATH, color, { depth: 2, inside: belly + rings });
}

/**
 * Half the thickness to either side of the bones, which lie at y 0. The belly begins at 9.5 * 0.2
 * = 1.9, slightly below the middle.
 */
const [BACK_TOP, BACK_BOTTOM] = [-9.5, 9.5];
/** The upper side from the neck to the tip of the tail, and the lower side back to the neck. */
const BACK_PATH = [
  `M6 ${BACK_TOP}`,
  `L-78.6 ${BACK_TOP}`,
  `Q-117.9 ${BACK_TOP * 0.8} -137 0`,
  `Q-117.9 ${BACK_BOTTOM * 0.8} -78.6 ${BACK_BOTTOM}`,
  `L6 ${BACK_BOTTOM}`,
  `Q12 0 6 ${BACK_TOP} Z`,
].join(' ');
/** Everything below the upper edge of the belly. The back clips it. */
const BELLY_PATH = `M20 ${BACK_BOTTOM * 0.2} L-141 ${BACK_BOTTOM * 0.2} L-141 30 L20 30 Z`;

function drawHead(kind: SnakeKind, color: Color, bellyColor: Color): string {
  // The belly colour reaches below the skull and is cut off by its outline, which leaves a light
  // lower jaw.
  const skull = shadedPath('M-16 -2 Q-16 -20 6 -20 Q32 -18 40 -4 Q40 10 22 14 Q-14 16 -16 -2 Z', color, {
    depth: 4,
    inside: path('M0 6 Q20 2 46 2 L40 30 L-10 30 Z', bellyColor),
  });
  const nostril = disc(35, -5, 1.8, OUTLINE);
  const hood = kind === 'cobra' ? drawHood(color, bellyColor) : '';
  const hornAndFrill = kind === 'serpent' ? HORN_AND_FRILL : '';
  // Hood, horn and frill go behind the skull, which hides where they are attached.
  return hood + hornAndFrill + skull + nostril;
}

/** The wide neck of a cobra. */
const drawHood = (color: Color, bellyColor: Color): string =>
  shadedPath('M0 -16 Q-34 -10 -34 16 Q-24 38 -2 40 Q8 26 6 2 Z', color, {
    inside: path('M-2 -4 Q-20 2 -18 18 Q-12 30 0 32 Z', bellyColor),
  });

/**
 * Built once with fixed colours, so a serpent keeps them even if its look sets another colour.
 */
const HORN_AND_FRILL =
  shadedPath('M-4 -12 Q-20 -20 -24 -38 Q-8 -34 6 -16 Z', '#f3e6c8', { line: 4 }) +
  shadedPath('M-14 -8 L-32 -10 L-22 2 L-34 12 L-14 12 Z', '#e2493b', { line: 4 });

/** The back goes from the head down to the ground, then along it. A wave runs through it. */
const backCurves = (amplitude: number): BoneCurves => ({
  back1: { rotation: wave(amplitude * 0.5, { middle: -62 }) },
  back2: { rotation: wave(amplitude * 0.6, { middle: -26, delay: 0.12 }) },
  back3: { rotation: wave(amplitude * 0.5, { middle: 70, delay: 0.2 }) },
  back4: { rotation: wave(amplitude * 0.8, { middle: 20, delay: 0.45 }) },
  back5: { rotation: wave(amplitude * 1.3, { delay: 0.75 }) },
});

/**
 * Rotations add up along the chain. The middle values of `backCurves` give -62, -88, -18 and 2
 * degrees for the first four bones. With 25 units each they drop by about 22, 25, 8 and -1, so the
 * back gets from y -64 to about -10, and its half thickness of 9.5 rests on the ground. A new
 * middle value for one bone therefore shifts everything behind it. `bite` and `die` start close to
 * these values, and `die` lowers the head to y -15 and almost straightens the chain.
 */
const moves: Readonly<Record<string, Move>> = {
  stand: {
    ms: 2000,
    loops: true,
    bones: {
      ...backCurves(5),
      head: { x: wave(3), y: wave(1.5, { middle: 1, cycles: 2 }) },
      face: { rotation: wave(4, { delay: 0.2 }) },
    },
    lookChanges: { face: { 0.5: 'blink', 0.57: '' } },
  },
  walk: {
    ms: 800,
    loops: true,
    bones: {
      ...backCurves(15),
      head: { x: wave(4, { middle: 2 }), y: wave(2, { middle: 2, delay: 0.3 }) },
      face: { rotation: wave(4, { middle: 2, delay: 0.2 }) },
    },
  },
  run: {
    ms: 440,
    loops: true,
    bones: {
      ...backCurves(18),
      head: { x: wave(5, { middle: 4 }), y: wave(2, { middle: 6, delay: 0.3 }) },
      face: { rotation: wave(5, { middle: 4, delay: 0.2 }) },
    },
  },
  bite: {
    ms: 480,
    poseMoments: [0, 0.34, 0.48, 0.62, 1],
    bones: {
      head: { x: [0, -24, 34, 20, 0], y: [0, -6, 16, 8, 0] },
      face: { rotation: [0, -18, 10, 4, 0] },
      back1: { rotation: [-62, -84, -34, -46, -62] },
      back2: { rotation: [-26, -40, -4, -14, -26] },
      back3: { rotation: [70, 112, 26, 46, 70] },
      back4: { rotation: [20, 12, 12, 14, 20] },
      back5: { rotation: [-2, 2, 0, 0, -2] },
    },
    lookChanges: { face: { 0.26: 'bite', 0.64: '' } },
    events: { 0.48: 'hit' },
  },
  hit: {
    ms: 400,
    poseMoments: [0, 0.22, 0.5, 0.75, 1],
    bones: {
      ...backCurves(6),
      head: { x: [0, -16, -8, -2, 0], y: [0, -3, 4, 1, 0] },
      face: { rotation: [0, -28, 12, -4, 0] },
    },
    lookChanges: { face: { 0: 'hurt', 0.8: '' } },
  },
  die: {
    ms: 900,
    poseMoments: [0, 0.22, 0.52, 0.64, 0.78, 1],
    bones: {
      head: {
        x: [0, -10, 28, 28, 28, 28],
        y: [0, -12, HEAD_HEIGHT - 15, HEAD_HEIGHT - 21, HEAD_HEIGHT - 15, HEAD_HEIGHT - 15],
      },
      face: { rotation: [0, -30, 10, -4, 4, 2] },
      back1: { rotation: [-62, -80, -4, -10, -4, -4] },
      back2: { rotation: [-26, -20, 0, 4, 0, 0] },
      back3: { rotation: [70, 80, 6, 8, 6, 6] },
      back4: { rotation: [20, 20, -2, -2, -2, -2] },
      back5: { rotation: [-2, 10, 2, 2, 2, 2] },
    },
    lookChanges: { face: { 0: 'hurt', 0.45: 'dead' } },
  },
};
