/*
 * Builds a side-view turtle from SVG parts hung on a small tree of bones, together with the moves
 * that animate those bones. Bone names tie it together: slots attach drawings to them, and the
 * moves give curves for the same names, so a renamed bone must change in all three places. The
 * look's colours and angry flag affect only the markup; the joints and timing stay the same for
 * every turtle.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { groundShadow, line, OUTLINE } from '../../art/shapes.ts';
import { wave } from '../animationCurve.ts';
import type { FigureBody, MarkupBySlot } from '../FigureBody.ts';
import { shadowBone } from '../FigureBody.ts';
import { drawAnimalEye, drawOpenMouth, faceLooks } from '../faces.ts';
import type { BoneCurves, Move } from '../Move.ts';
import { shadedPath } from '../shadedPath.ts';

export interface TurtleLook {
  readonly color?: Color;
  readonly shellColor?: Color;
  readonly angry?: boolean;
}

/**
 * The shell bone is the root of the head, tail and flippers, so this lifts them all at once: a
 * near flipper's joint rests at -24 + 2 = -22. The flippers don't grow with it.
 */
const SHELL_HEIGHT = 24;
/**
 * The joint is the origin, near the upper end, so a rotation swings the long lower part.
 */
const FLIPPER_PATH = 'M-8 -4 Q0 -10 9 -4 Q10 12 2 28 Q-8 32 -16 24 Q-12 8 -8 -4 Z';

/** The body of a turtle, which can walk and swim. */
export function turtle(): FigureBody<TurtleLook> {
  // Child bones count from their parent, so the head rests at x -4 + 38 = 34 and y -24 - 4 = -28.
  // Slots are listed from back to front. The shell comes last to cover the flipper joints and the
  // neck, and that is also what lets the head vanish under it in "hide".
  return {
    box: [-48, -60, 96, 60],
    bones: [
      { name: 'shell', x: -4, y: -SHELL_HEIGHT },
      shadowBone('shell'),
      { name: 'head', parent: 'shell', x: 38, y: -4 },
      { name: 'tail', parent: 'shell', x: -40, y: 2 },
      { name: 'farFront', parent: 'shell', x: 30, y: 0 },
      { name: 'farRear', parent: 'shell', x: -20, y: 0 },
      { name: 'nearFront', parent: 'shell', x: 22, y: 2 },
      { name: 'nearRear', parent: 'shell', x: -28, y: 2 },
    ],
    limbs: [],
    slots: [
      { name: 'shadow', bone: 'shadow' },
      { name: 'farFront', bone: 'farFront' },
      { name: 'farRear', bone: 'farRear' },
      { name: 'tail', bone: 'tail' },
      { name: 'head', bone: 'head' },
      { name: 'face', bone: 'head' },
      { name: 'nearFront', bone: 'nearFront' },
      { name: 'nearRear', bone: 'nearRear' },
      { name: 'shell', bone: 'shell' },
    ],
    moves,
    draw: drawParts,
  };
}

/** Draws all parts of a turtle. */
function drawParts({ color = '#8cc66a', shellColor = '#a9713e', angry }: TurtleLook): MarkupBySlot {
  // On each side, the front and the rear flipper share one drawing.
  const farFlipper = shadedPath(FLIPPER_PATH, darker(color, 0.2), { depth: 3 });
  // Both flipper drawings get the same clip id, because it depends on the path alone. That is
  // harmless while they share one path, as the clip shapes are then equal too.
  const nearFlipper = shadedPath(FLIPPER_PATH, color, { depth: 3 });
  // The left end reaches 16 back from the joint, under the shell, so no gap opens at the neck when
  // the head moves a little.
  const headPath = 'M-16 8 Q-10 -8 -4 -16 Q2 -32 18 -32 Q38 -30 38 -12 Q36 4 16 4 Q6 12 -10 18 Z';
  return {
    shadow: groundShadow(50, 8),
    farFront: farFlipper,
    farRear: farFlipper,
    tail: shadedPath('M8 -6 L-16 4 L8 8 Z', color),
    head: shadedPath(headPath, color, { depth: 4 }),
    ...drawFaces(angry),
    nearFront: nearFlipper,
    nearRear: nearFlipper,
    shell: drawShell(shellColor),
  };
}

/** Draws the face with every expression, and a biting one, which always looks angry. */
function drawFaces(angry = false): MarkupBySlot {
  // The expression changes only the eye; this mouth is added to each result unchanged.
  const closedMouth = line('M37 -8 q-8 5 -16 1', OUTLINE, 3);
  return {
    ...faceLooks((expression) => drawAnimalEye({ x: 19, y: -17, r: 6 }, expression, { angry }) + closedMouth),
    'face/bite': BITING_FACE,
  };
}

/** The open mouth needs more space than the closed one, so the eye is further up. */
const BITING_FACE =
  drawAnimalEye({ x: 17, y: -19, r: 6 }, 'neutral', { angry: true }) +
  drawOpenMouth('M39 -14 Q24 -12 18 -6 Q26 6 36 1 Q30 -5 39 -14 Z');

function drawShell(color: Color): string {
  const middlePlate = 'M-18 -12 L-8 -28 L10 -28 L18 -12 L6 2 L-10 2 Z';
  // Each seam starts at a corner of the middle plate, so move both together. The upper two run to
  // y -44, past the dome's top at -38, and are clipped there.
  const seams = 'M-18 -12 L-44 -6 M18 -12 L42 -6 M-8 -28 L-14 -44 M10 -28 L14 -44';
  // With depth 5 the lit copy moves by 2 to the right and 5 up. The plate lines don't move with
  // it.
  const shell = shadedPath('M-48 8 Q-44 -36 -2 -38 Q40 -36 46 8 Q0 18 -48 8 Z', color, {
    depth: 5,
    inside: line(`${middlePlate} ${seams}`, darker(color, 0.3), 4),
  });
  // Wider than the dome, -52 to 50 against -48 to 46, and drawn after it, so it covers the dome's
  // lower edge.
  const rimPath = 'M-50 2 Q0 14 48 2 L50 11 Q0 24 -52 11 Z';
  const rim = shadedPath(rimPath, lighter(color, 0.4), { depth: 2 });
  return shell + rim;
}

interface PaddlingOptions {
  readonly middle: number;
  /**
   * Degrees to either side of the middle: walking, 6 and 22 give -16 to 28.
   */
  readonly amplitude: number;
  /** How late the flippers on the far side are: half a cycle on land, almost nothing in the water. */
  readonly farSideDelay: number;
  readonly scaleY?: number;
}

/** Moves all flippers. */
function paddlingFlippers({ middle, amplitude, farSideDelay, scaleY = 1 }: PaddlingOptions): BoneCurves {
  // Delays are parts of a cycle. On land they are 0, 0.5, 0.5 and 1, and a whole cycle equals
  // none, so diagonal flippers move together. In water they are 0, 0.06, 0.5 and 0.56, so the
  // front pair alternates with the rear pair.
  const flipperCurves = (delay: number) => ({ rotation: wave(amplitude, { middle, delay }), scaleY });
  return {
    nearFront: flipperCurves(0),
    farFront: flipperCurves(farSideDelay),
    nearRear: flipperCurves(0.5),
    farRear: flipperCurves(0.5 + farSideDelay),
  };
}

/**
 * Looping moves use waves. The others list one value for each entry in poseMoments, so both lists
 * must stay equally long. They start and end at rest, except "die", which ends on the turtle's
 * back at -180 degrees. In "bite", the hit at 0.48 of 480 ms, about 230 ms, falls on the pose with
 * the head furthest forward, so move both together.
 */
const moves: Readonly<Record<string, Move>> = {
  stand: {
    ms: 2200,
    loops: true,
    bones: {
      shell: { y: wave(0.8, { middle: 0.5 }) },
      head: { rotation: wave(4, { delay: 0.2 }), x: wave(1.5) },
      tail: { rotation: wave(8, { cycles: 2 }) },
    },
    lookChanges: { face: { 0.6: 'blink', 0.67: '' } },
  },
  walk: {
    ms: 900,
    loops: true,
    bones: {
      ...paddlingFlippers({ middle: 6, amplitude: 22, farSideDelay: 0.5 }),
      shell: { y: wave(1.5, { middle: -0.5, cycles: 2 }), rotation: wave(2.5) },
      head: { x: wave(3, { middle: 1, cycles: 2 }), rotation: wave(3, { cycles: 2, delay: 0.2 }) },
      tail: { rotation: wave(12) },
    },
  },
  swim: {
    ms: 1000,
    loops: true,
    bones: {
      ...paddlingFlippers({ middle: 40, amplitude: 40, farSideDelay: 0.06, scaleY: 1.5 }),
      shell: { y: wave(4, { middle: -10, delay: 0.3 }), rotation: wave(3, { middle: -4 }) },
      head: { rotation: wave(5, { middle: 2, delay: 0.2 }) },
      tail: { rotation: wave(10) },
      shadow: { scaleX: 0, scaleY: 0 },
    },
  },
  bite: {
    ms: 480,
    poseMoments: [0, 0.34, 0.48, 0.64, 1],
    bones: {
      shell: { x: [0, -5, 6, 4, 0], rotation: [0, -4, 3, 1, 0] },
      head: { x: [0, -14, 18, 10, 0], rotation: [0, -6, 8, 4, 0] },
    },
    lookChanges: { face: { 0.26: 'bite', 0.62: '' } },
    events: { 0.48: 'hit' },
  },
  /** Hides in its shell for a moment. */
  hide: {
    ms: 1600,
    poseMoments: [0, 0.12, 0.2, 0.8, 1],
    bones: {
      shell: { y: [0, 8, 12, 12, 0] },
      head: { x: [0, -26, -34, -34, 0], scaleX: [1, 0.7, 0.5, 0.5, 1], scaleY: [1, 0.7, 0.5, 0.5, 1] },
      ...Object.fromEntries(
        ['nearFront', 'farFront', 'nearRear', 'farRear'].map((name) => [
          name,
          { y: [0, -8, -14, -14, 0], scaleY: [1, 0.6, 0.3, 0.3, 1] },
        ]),
      ),
      tail: { x: [0, 12, 18, 18, 0] },
    },
  },
  hit: {
    ms: 400,
    poseMoments: [0, 0.22, 0.5, 0.75, 1],
    bones: {
      shell: { x: [0, -9, -5, -2, 0], rotation: [0, -9, 4, -1, 0] },
      head: { x: [0, -12, -4, 0, 0], rotation: [0, -16, 6, 0, 0] },
    },
    lookChanges: { face: { 0: 'hurt', 0.8: '' } },
  },
  die: {
    ms: 1000,
    poseMoments: [0, 0.25, 0.5, 0.64, 0.8, 1],
    bones: {
      shell: {
        x: [0, -4, -4, -4, -4, -4],
        y: [0, -40, -14, -18, -14, -14],
        rotation: [0, -80, -172, -190, -176, -180],
      },
      head: { rotation: [0, -20, -10, 6, -6, -2] },
      nearFront: { rotation: [0, -30, 30, 10, 22, 20] },
      nearRear: { rotation: [0, -30, 20, 0, 12, 10] },
    },
    lookChanges: { face: { 0: 'hurt', 0.4: 'dead' } },
  },
};
