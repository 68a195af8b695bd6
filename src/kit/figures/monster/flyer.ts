/*
 * Defines small flying creatures and a drone, all of which share one skeleton of a body and two
 * wings. The chosen entry of the table supplies the drawing, the wing path and the speed of the
 * wings, and flyerMoves fits its looping moves to that speed. Both wings are the same path in two
 * shades, with the body and face drawn between them. There are no legs and no ground: positions
 * are measured from the middle of the body.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, line, OUTLINE, oval, path } from '../../art/shapes.ts';
import { wave } from '../animationCurve.ts';
import type { FigureBody, MarkupBySlot } from '../FigureBody.ts';
import type { AnimalExpression, Eye } from '../faces.ts';
import { drawAllEyes, drawOpenMouth, faceLooks } from '../faces.ts';
import type { BoneCurves, Move } from '../Move.ts';
import { namesOf } from '../namesOf.ts';
import { shadedPath } from '../shadedPath.ts';

/**
 * What distinguishes one kind from another. Skeleton, slots and box are the same for all, so each
 * drawing has to fit the fixed places of the wings.
 */
interface FlyerShape {
  readonly color: Color;
  readonly draw: (color: Color) => string;
  /** Path of a wing that points to the upper left. The origin is its root. */
  readonly wing: string;
  readonly wingColor: Color;
  /**
   * Duration of one beat, or of one turn for rotors. Looping moves last a whole multiple of it.
   */
  readonly wingBeatMs: number;
  readonly eyes: readonly Eye[];
  /**
   * The closed mouth, drawn as a line. The biting face does not use it.
   */
  readonly mouth: string;
  /** The wings spin instead of beating. */
  readonly hasRotors?: boolean;
}

const ROUND_BODY_PATH = 'M-24 2 Q-24 -22 2 -22 Q28 -22 28 2 Q26 24 2 24 Q-22 24 -24 2 Z';
/**
 * Shared by the kinds whose faces have the same proportions.
 */
const TWO_EYES: readonly Eye[] = [
  { x: 4, y: -1, r: 6 },
  { x: 20, y: -1, r: 5.4 },
];

/**
 * As with the crawlers, satisfies checks the entries without losing their exact keys, which become
 * FlyerKind.
 */
const flyerShapes = {
  bat: {
    color: '#7a5fa8',
    wingColor: '#5f4788',
    wing: 'M4 6 Q-8 -34 -34 -46 Q-62 -48 -74 -26 Q-62 -28 -56 -16 Q-46 -22 -40 -6 Q-28 -12 -22 6 Q-8 2 4 6 Z',
    wingBeatMs: 380,
    // The ears are joined before the body, so their lower ends disappear behind it.
    draw: (color) => {
      const leftEar = shadedPath('M-18 -12 L-26 -42 L0 -22 Z', color, {
        inside: path('M-16 -18 L-21 -34 L-5 -22 Z', '#ffb3a7'),
      });
      const rightEar = shadedPath('M8 -20 L30 -40 L26 -8 Z', color, {
        inside: path('M14 -20 L26 -32 L24 -12 Z', '#ffb3a7'),
      });
      const belly = oval(8, 20, 16, 10, lighter(color, 0.3));
      const body = shadedPath(ROUND_BODY_PATH, color, { depth: 5, inside: belly });
      return leftEar + rightEar + body;
    },
    eyes: TWO_EYES,
    mouth: 'M6 10 q7 4 12 0 M8 11 l1 4 M15 11 l-1 4',
  },
  bee: {
    color: '#ffc93c',
    wingColor: '#e4f5ff',
    wing: 'M4 2 Q-2 -30 -22 -42 Q-44 -44 -42 -22 Q-30 -2 4 2 Z',
    wingBeatMs: 130,
    draw: (color) => {
      const sting = shadedPath('M-44 4 L-60 8 L-42 14 Z', OUTLINE, { line: 3 });
      const feelers = line('M16 -18 q6 -14 14 -14 M6 -20 q0 -14 8 -18', OUTLINE, 4);
      // The stripes run from y -26 to 26, a little beyond the body, so that as its inside they
      // reach the outline without a gap.
      const stripes = line('M-8 -26 q-8 26 0 52 M-28 -22 q-6 22 0 44', OUTLINE, 9);
      const bodyPath = 'M-46 4 Q-44 -20 -8 -22 Q30 -22 32 2 Q30 24 -4 24 Q-42 22 -46 4 Z';
      const body = shadedPath(bodyPath, color, { depth: 5, inside: stripes });
      // Sting and feelers begin within the body outline and therefore have to come before it.
      return sting + feelers + body;
    },
    eyes: TWO_EYES,
    mouth: 'M8 9 q6 5 12 0',
  },
  butterfly: {
    color: '#5a4a6a',
    wingColor: '#ff8f4a',
    wing: 'M4 8 Q10 -40 -22 -60 Q-58 -66 -54 -30 Q-50 -10 -32 -6 Q-50 4 -40 20 Q-20 34 4 8 Z',
    wingBeatMs: 520,
    draw: (color) => {
      const feelers = line('M14 -14 Q20 -32 32 -34 M8 -14 Q8 -32 18 -40', OUTLINE, 3.5);
      const bodyPath = 'M-30 16 Q-20 -2 0 -10 Q22 -18 26 0 Q24 16 6 16 Q-14 18 -30 16 Z';
      const body = shadedPath(bodyPath, color, { depth: 3 });
      return feelers + body;
    },
    eyes: [{ x: 13, y: -1, r: 5 }],
    mouth: 'M14 8 q5 1 8 -3',
  },
  dragonfly: {
    color: '#3fb8a8',
    wingColor: '#dff6ff',
    wing: 'M2 2 Q-14 -48 -30 -62 Q-46 -62 -40 -40 Q-24 -10 2 2 Z M0 4 Q-34 -22 -56 -26 Q-66 -18 -50 -6 Q-26 6 0 4 Z',
    wingBeatMs: 110,
    draw: (color) => {
      const rings = line('M-26 -8 v24 M-44 -8 v24 M-62 -6 v20', darker(color, 0.3), 3.5);
      // The tail ends at x -6 while the head starts at -12, so the head, drawn later, hides the
      // joint.
      const tailPath = 'M-86 6 Q-40 -6 -6 -6 L-6 12 Q-44 14 -86 10 Z';
      const tail = shadedPath(tailPath, color, { depth: 2, inside: rings });
      const headPath = 'M-12 2 Q-10 -16 10 -16 Q30 -14 30 4 Q26 18 8 18 Q-12 16 -12 2 Z';
      const head = shadedPath(headPath, color, { depth: 4 });
      return tail + head;
    },
    eyes: [{ x: 16, y: -3, r: 8 }],
    mouth: 'M16 10 q5 2 9 -2',
  },
  drone: {
    color: '#c8d2dc',
    wingColor: '#9fdcff',
    wing: 'M-34 -22 Q0 -28 34 -22 Q0 -16 -34 -22 Z',
    wingBeatMs: 90,
    draw: (color) => {
      // Stands at x 2. The rotor curves shift the wing bones from -6 by 8 and from 8 by -6, so
      // both rotors are centred on this shaft.
      const rotorShaft = line('M2 -20 v-8', OUTLINE, 7);
      // Spans x -6 to 34 around the eyes at 4 and 20, so the face appears on the screen. Move the
      // two together.
      const screen = path('M-6 -8 h40 v16 h-40 q-6 -8 0 -16z', '#3a4656');
      const hullPath = 'M-34 2 Q-30 -18 2 -20 Q34 -18 38 2 Q34 18 2 20 Q-30 18 -34 2 Z';
      const hull = shadedPath(hullPath, color, { depth: 5, inside: screen });
      const feet = line('M-18 20 l-6 10 M20 20 l6 10', OUTLINE, 5);
      return rotorShaft + hull + feet;
    },
    eyes: [
      { x: 4, y: 0, r: 5 },
      { x: 20, y: 0, r: 4.6 },
    ],
    mouth: '',
    hasRotors: true,
  },
} satisfies Record<string, FlyerShape>;

export type FlyerKind = keyof typeof flyerShapes;
/**
 * Follows the table, so a new entry becomes available here and in the type without further
 * changes.
 */
export const flyerKinds = namesOf(flyerShapes);

export interface FlyerLook {
  readonly color?: Color;
  readonly wingColor?: Color;
  /**
   * Affects the ordinary expressions only, because the biting face is angry in any case.
   */
  readonly angry?: boolean;
}

/** The body of a small creature or machine that never lands. The origin is its middle. */
export function flyer(kind: FlyerKind = 'bat'): FigureBody<FlyerLook> {
  // Widened so that hasRotors, which only the drone sets, can be read for every kind.
  const shape: FlyerShape = flyerShapes[kind];
  // The box surrounds the body rather than the spread wings: a bat's wing path alone reaches to x
  // -74, while the box begins at -32. It extends to both sides of y 0, since the origin is in the
  // middle and not on the ground.
  return {
    box: [-32, -30, 64, 58],
    bones: [
      { name: 'body', x: 0, y: 0 },
      { name: 'nearWing', parent: 'body', x: -6, y: -8 },
      { name: 'farWing', parent: 'body', x: 8, y: -10 },
    ],
    limbs: [],
    slots: [
      { name: 'farWing', bone: 'farWing' },
      { name: 'body', bone: 'body' },
      { name: 'face', bone: 'body' },
      { name: 'nearWing', bone: 'nearWing' },
    ],
    moves: flyerMoves(shape),
    draw: (look) => drawParts(shape, look),
  };
}

/** Draws all parts of a flyer. */
function drawParts(shape: FlyerShape, look: FlyerLook): MarkupBySlot {
  // Body and wings fall back to the shape independently, so a look may change just one of them.
  const wingColor = look.wingColor ?? shape.wingColor;
  // The far wing uses the same path as the near one and is only darker, which sets it apart where
  // they overlap.
  return {
    farWing: shadedPath(shape.wing, darker(wingColor, 0.12), { depth: 3 }),
    body: shape.draw(look.color ?? shape.color),
    ...drawFaces(shape, look.angry),
    nearWing: shadedPath(shape.wing, wingColor, { depth: 3 }),
  };
}

/** Draws the face with every expression, and with an open mouth for biting. */
function drawFaces(shape: FlyerShape, angry?: boolean): MarkupBySlot {
  // The extra key adds the look that the bite move switches to at 0.24 of its duration.
  return {
    ...faceLooks((expression) => drawFace(shape, expression, angry)),
    'face/bite': drawBitingFace(shape),
  };
}

function drawFace({ eyes, mouth }: FlyerShape, expression: AnimalExpression, angry?: boolean): string {
  // A shape without a mouth path gets no line at all, instead of an empty one.
  const closedMouth = mouth ? line(mouth, OUTLINE, 3) : '';
  return drawAllEyes(eyes, expression, { angry, hasWhite: true }) + closedMouth;
}

/**
 * Ignores the mouth of the shape, so every kind bites with the same toothed mouth, including the
 * drone. The constant below is read only when a face is drawn, after the module has loaded.
 */
const drawBitingFace = ({ eyes }: FlyerShape): string =>
  drawAllEyes(eyes, 'neutral', { angry: true, hasWhite: true }) + BITING_MOUTH;

/** An open mouth with two teeth. */
const BITING_MOUTH =
  drawOpenMouth('M4 7 Q12 4 22 7 Q22 18 12 18 Q4 17 4 7 Z') +
  disc(9, 9, 1.6, '#ffffff') +
  disc(17, 9, 1.6, '#ffffff');

/**
 * The near wing swings from -74 to 14 degrees and the far one from -44 to 36. Both also shorten to
 * 0.72 of their length and back. The number of beats must be whole, or a looping move jumps when
 * it starts again.
 */
const beatingWings = (beats: number): BoneCurves => ({
  nearWing: {
    rotation: wave(44, { middle: -30, cycles: beats }),
    scaleY: wave(0.14, { middle: 0.86, cycles: beats }),
  },
  farWing: {
    rotation: wave(40, { middle: -4, cycles: beats, delay: 0.04 }),
    scaleY: wave(0.14, { middle: 0.86, cycles: beats, delay: 0.04 }),
    scaleX: 0.92,
  },
});

/** Rotors get wider and narrower, as if they were seen from the side. */
const spinningRotors = (turns: number): BoneCurves => ({
  nearWing: { scaleX: wave(0.35, { middle: 0.65, cycles: turns }), x: 8, y: -22 },
  farWing: { scaleX: wave(0.35, { middle: 0.65, cycles: turns, delay: 0.5 }), x: -6, y: -18 },
});

function flyerMoves({ wingBeatMs, hasRotors }: FlyerShape): Readonly<Record<string, Move>> {
  /** Number of whole wing beats that takes about `ms`. */
  const beatsIn = (ms: number) => Math.max(1, Math.round(ms / wingBeatMs));
  // Both functions take the number of cycles in the move, so the moves below need not know which
  // one they use. Rotors narrow to 0.3 of their width and widen to 1 again, half a cycle apart.
  const wingCurves = hasRotors ? spinningRotors : beatingWings;
  // Looping moves adapt their duration to the beat: for a bat, 1200 / 380 rounds to 3 beats, so
  // standing lasts 1140 ms, and 500 / 380 rounds to 1, so a flying cycle lasts 380 ms. Bite and
  // hit keep a fixed duration and fit whole beats into it, so a bat makes one slower beat during
  // the 520 ms of a bite. The minimum of 1 matters for beats longer than 760 ms, which would
  // otherwise round to 0 in the hit move. Dying sets the wings by poses instead.
  return {
    stand: {
      ms: wingBeatMs * beatsIn(1200),
      loops: true,
      bones: { body: { y: wave(5), rotation: wave(3, { delay: 0.25 }) }, ...wingCurves(beatsIn(1200)) },
      lookChanges: { face: { 0.6: 'blink', 0.68: '' } },
    },
    fly: {
      ms: wingBeatMs * beatsIn(500),
      loops: true,
      bones: { body: { y: wave(4), rotation: wave(3, { middle: 12 }) }, ...wingCurves(beatsIn(500)) },
    },
    bite: {
      ms: 520,
      poseMoments: [0, 0.3, 0.5, 0.66, 1],
      bones: {
        ...wingCurves(beatsIn(520)),
        body: { x: [0, -14, 26, 16, 0], y: [0, -16, 12, 6, 0], rotation: [0, -20, 24, 8, 0] },
      },
      lookChanges: { face: { 0.24: 'bite', 0.7: '' } },
      events: { 0.5: 'hit' },
    },
    hit: {
      ms: 380,
      poseMoments: [0, 0.22, 0.5, 0.75, 1],
      bones: {
        ...wingCurves(beatsIn(380)),
        body: { x: [0, -14, -8, -3, 0], y: [0, -6, 4, 0, 0], rotation: [0, -30, 14, -5, 0] },
      },
      lookChanges: { face: { 0: 'hurt', 0.8: '' } },
    },
    /** Turns over and falls down. */
    die: {
      ms: 800,
      poseMoments: [0, 0.25, 1],
      bones: {
        body: {
          x: [0, -12, -20],
          y: [0, -14, 60],
          rotation: [0, -40, -200],
          scaleX: [1, 1, 0.8],
          scaleY: [1, 1, 0.8],
        },
        nearWing: { scaleY: [1, 0.6, 0.8], rotation: [0, -30, 40] },
        farWing: { scaleY: [1, 0.6, 0.8], rotation: [0, -10, 60] },
      },
      lookChanges: { face: { 0: 'hurt', 0.3: 'dead' } },
    },
  };
}
