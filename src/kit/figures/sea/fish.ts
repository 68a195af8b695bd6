/*
 * Turns a kind of fish into a figure that can be animated: a box, bones, slots, moves and a
 * function that draws the parts. `fish` looks up the paths in a table, and `draw` then fills in
 * the natural look, derives missing colours and returns markup for the slots. The paths have their
 * origin in the middle of the fish, but slots begin at a bone, so body and face are shifted to the
 * first joint, while the side fin is already drawn from its own root. Joints and shift both follow
 * from `length` and have to agree.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, line, moved, OUTLINE, outlineStroke, path } from '../../art/shapes.ts';
import type { BodyBone, FigureBody, MarkupBySlot } from '../FigureBody.ts';
import type { AnimalExpression, Eye } from '../faces.ts';
import { drawAnimalEye, drawOpenMouth, faceLooks } from '../faces.ts';
import { namesOf } from '../namesOf.ts';
import { shadedPath } from '../shadedPath.ts';
import type { SwimStyle } from './fishMoves.ts';
import { fishMoves } from './fishMoves.ts';

/**
 * The numbers in `length` and `height` are not measured from the paths, so they have to be changed
 * together with `body`.
 */
export interface FishShape {
  /** Default look. */
  readonly naturalLook: FishLook;
  /** Path of the body with its tail, looking to the right. The origin is the middle. */
  readonly body: string;
  /**
   * Runs past the edges of the body, whose outline has to cut it. In `common` it goes down to y 40
   * while the body ends at 24. What shows is its upper edge, which separates the belly from the
   * back.
   */
  readonly belly: string;
  /** Path of the fins that are drawn behind the body. */
  readonly fins: string;
  /** The fin on the side: the position of its root, and its path from there. */
  readonly sideFin: { readonly x: number; readonly y: number; readonly path: string };
  readonly eye: Eye;
  readonly mouth: string;
  /**
   * A closed shape, unlike `mouth`, which is a stroke. It replaces the mouth in `face/bite`, the
   * look that the `eat` move shows.
   */
  readonly bitingMouth: string;
  /**
   * Sets the width of the box, the distance between the joints and the place of the first one. A
   * value that does not fit the path makes the body bend in the wrong places.
   */
  readonly length: number;
  readonly height: number;
  readonly swimStyle?: SwimStyle;
  /** Draws extra details over the body. */
  readonly drawDetails?: (color: Color) => string;
}

/**
 * Starts at the root and reaches back to x -26. As the root is at x 0, turning the `side` bone
 * swings the fin around the place where it is attached.
 */
const SIDE_FIN_PATH = 'M0 -5 Q-16 -8 -26 4 Q-14 12 0 6 Z';

/** The shape of each kind of fish. Games can also draw these shapes in their own way. */
export const fishShapes = {
  common: {
    naturalLook: { color: '#ff9e4a', marks: 'bands', markColor: '#5a2a14' },
    body: 'M50 2 Q34 -25 -4 -24 Q-26 -20 -39 -6 L-62 -24 Q-54 0 -62 24 L-39 7 Q-24 23 2 24 Q36 22 50 2 Z',
    belly: 'M60 6 Q20 14 -50 6 L-20 40 L50 40 Z',
    fins: 'M18 -20 Q2 -44 -26 -36 Q-22 -24 -16 -16 Z M4 20 Q-6 38 -22 36 Q-22 24 -14 16 Z',
    sideFin: { x: 12, y: 8, path: SIDE_FIN_PATH },
    eye: { x: 30, y: -6, r: 7.5 },
    mouth: 'M49 4 q-7 4 -12 1',
    bitingMouth: 'M52 -4 Q36 -2 36 4 Q38 12 49 12 Z',
    length: 112,
    height: 50,
  },
  round: {
    naturalLook: { color: '#ff7a59', marks: 'scales' },
    body: 'M42 0 Q36 -34 0 -34 Q-24 -32 -34 -8 Q-58 -34 -66 -14 Q-58 -2 -52 0 Q-60 6 -66 20 Q-54 36 -34 10 Q-22 34 2 34 Q38 32 42 0 Z',
    belly: 'M50 10 Q10 20 -40 8 L-20 50 L40 50 Z',
    fins: 'M16 -30 Q-4 -56 -30 -42 Q-26 -30 -20 -20 Z M0 30 Q-12 50 -28 44 Q-26 30 -18 22 Z',
    sideFin: { x: 6, y: 10, path: SIDE_FIN_PATH },
    eye: { x: 23, y: -8, r: 9 },
    mouth: 'M42 6 q-6 6 -12 3',
    bitingMouth: 'M44 -2 Q30 0 30 7 Q32 15 40 14 Z',
    length: 108,
    height: 68,
  },
  long: {
    naturalLook: { color: '#8fb7c9', marks: 'spots' },
    body: 'M74 3 Q52 -17 6 -17 Q-34 -15 -54 -5 L-80 -20 Q-72 0 -80 20 L-54 6 Q-32 16 6 17 Q54 17 74 3 Z',
    belly: 'M84 7 Q20 9 -70 5 L-30 36 L70 36 Z',
    fins: 'M0 -14 Q-12 -32 -32 -28 Q-30 -18 -26 -10 Z M-12 14 Q-20 28 -36 26 Q-36 16 -30 10 Z',
    sideFin: { x: 34, y: 7, path: SIDE_FIN_PATH },
    eye: { x: 54, y: -4, r: 6 },
    mouth: 'M73 5 q-10 5 -18 2',
    bitingMouth: 'M78 -6 L52 4 L74 14 Q66 5 78 -6 Z',
    length: 154,
    height: 36,
  },
  flat: {
    naturalLook: { color: '#ffd23f', marks: 'stripes', markColor: '#3f4a66' },
    body: 'M44 4 Q34 -18 8 -40 Q-10 -62 -30 -64 Q-22 -38 -28 -10 L-52 -18 Q-46 2 -52 22 L-28 14 Q-22 42 -30 66 Q-8 62 10 42 Q36 22 44 4 Z',
    belly: 'M50 10 Q10 18 -40 12 L-20 70 L40 60 Z',
    fins: 'M0 -44 Q-22 -70 -44 -76 Q-34 -52 -26 -40 Z M0 46 Q-20 72 -42 80 Q-34 56 -26 44 Z',
    sideFin: { x: 8, y: 8, path: SIDE_FIN_PATH },
    eye: { x: 24, y: -6, r: 7 },
    mouth: 'M43 7 q-6 4 -10 1',
    bitingMouth: 'M46 0 Q34 2 34 7 Q36 14 42 13 Z',
    length: 96,
    height: 120,
  },
  shark: {
    naturalLook: { color: '#7f9db5', angry: true },
    body: 'M92 -4 Q60 -30 10 -27 Q-40 -22 -62 -7 L-96 -44 Q-86 -10 -84 0 Q-86 12 -92 26 L-62 7 Q-40 20 6 26 Q60 28 78 10 Z',
    belly: 'M100 8 Q30 4 -80 8 L-40 40 L90 40 Z',
    fins: 'M22 -22 Q10 -58 -18 -62 Q-14 -38 -22 -18 Z M-34 10 Q-40 26 -56 30 Q-56 18 -50 6 Z',
    sideFin: { x: 16, y: 16, path: 'M8 -6 Q-22 4 -34 36 Q-8 32 10 8 Z' },
    eye: { x: 60, y: -10, r: 6 },
    mouth: 'M80 10 q-14 4 -26 -2',
    bitingMouth: 'M90 -2 Q60 -2 50 8 Q62 24 80 20 Q72 10 90 -2 Z',
    length: 188,
    height: 56,
    /** The gills. */
    drawDetails: () => line('M34 -6 q-5 8 0 16 M26 -6 q-5 8 0 16 M18 -5 q-5 8 0 14', OUTLINE, 3),
  },
  puffer: {
    naturalLook: { color: '#f0c75a', marks: 'spots' },
    body: 'M44 2 Q44 -42 0 -44 Q-34 -42 -42 -8 L-62 -18 Q-56 2 -62 20 L-42 10 Q-34 42 0 44 Q42 42 44 2 Z',
    belly: 'M60 6 Q10 22 -50 6 L-20 60 L50 60 Z',
    fins: 'M38 -30 L52 -42 L30 -40 L32 -58 L16 -44 L6 -62 L-4 -46 L-18 -58 L-20 -42 L-38 -44 L-32 -28 Z M36 32 L48 46 L26 40 L24 58 L10 44 L-2 60 L-10 44 L-24 56 L-24 40 L-40 42 L-32 26 Z',
    sideFin: { x: -4, y: 8, path: SIDE_FIN_PATH },
    eye: { x: 22, y: -12, r: 10 },
    mouth: 'M44 6 q-7 6 -13 1',
    bitingMouth: 'M46 -2 Q32 0 32 6 Q34 14 43 13 Z',
    length: 106,
    height: 88,
  },
  eel: {
    naturalLook: { color: '#6b8f4a', marks: 'spots' },
    body: 'M86 2 Q74 -13 44 -12 Q-20 -10 -60 -7 Q-84 -8 -96 2 Q-84 10 -60 9 Q-10 12 46 13 Q74 13 86 2 Z',
    belly: 'M94 5 Q20 5 -90 4 L-60 30 L70 30 Z',
    fins: 'M40 -8 Q0 -26 -60 -18 Q-86 -14 -98 2 L-60 -2 Z',
    sideFin: { x: 48, y: 4, path: 'M0 -3 Q-10 -6 -18 4 Q-10 9 0 4 Z' },
    eye: { x: 66, y: -3, r: 5 },
    mouth: 'M85 4 q-8 4 -14 1',
    bitingMouth: 'M90 -6 L66 3 L84 12 Q78 3 90 -6 Z',
    length: 182,
    height: 28,
    swimStyle: 'winds',
  },
  sword: {
    naturalLook: { color: '#4f7fc9' },
    body: 'M62 0 L122 -3 L64 8 Q40 20 6 18 Q-38 14 -56 4 L-84 34 Q-80 0 -86 -34 L-56 -4 Q-34 -18 8 -20 Q44 -18 62 0 Z',
    belly: 'M90 7 Q20 7 -70 5 L-30 36 L70 36 Z',
    fins: 'M34 -16 Q22 -58 -12 -48 Q-18 -30 -26 -12 Z M4 14 Q-6 32 -24 32 Q-22 20 -16 10 Z',
    sideFin: { x: 24, y: 8, path: SIDE_FIN_PATH },
    eye: { x: 46, y: -4, r: 6.5 },
    mouth: 'M66 7 q-9 4 -16 0',
    bitingMouth: 'M70 2 Q50 4 48 8 Q54 18 64 14 Z',
    length: 206,
    height: 44,
  },
  whale: {
    naturalLook: { color: '#5a8fd6' },
    body: 'M80 4 Q82 -44 14 -44 Q-40 -40 -64 -8 Q-80 -12 -92 -36 Q-104 -28 -98 -14 Q-112 -16 -116 -6 Q-100 8 -72 10 Q-40 38 12 38 Q74 38 80 4 Z',
    belly: 'M100 8 Q30 12 -60 16 L-20 60 L90 60 Z',
    fins: 'M0 -40 Q-10 -52 -22 -48 Q-20 -40 -16 -36 Z',
    sideFin: { x: 14, y: 20, path: 'M6 -6 Q-16 0 -26 24 Q0 26 12 8 Z' },
    eye: { x: 46, y: -2, r: 6 },
    mouth: 'M80 8 q-20 10 -38 4',
    bitingMouth: 'M82 0 Q50 4 40 12 Q56 28 74 22 Z',
    length: 196,
    height: 82,
    swimStyle: 'rolls',
    /** Folds at the throat. */
    drawDetails: (color) => line('M66 20 q-22 8 -44 6 M62 28 q-20 6 -38 4', darker(color, 0.3), 2.6),
  },
  angler: {
    naturalLook: { color: '#6a5a8a', angry: true },
    body: 'M46 14 Q48 -36 2 -38 Q-30 -36 -42 -8 L-64 -20 Q-58 2 -64 22 L-42 10 Q-30 36 4 36 Q36 36 46 14 Z',
    belly: 'M60 18 Q10 24 -50 10 L-20 60 L50 60 Z',
    fins: 'M-2 -34 Q-16 -54 -34 -44 Q-30 -32 -24 -22 Z',
    sideFin: { x: -6, y: 10, path: SIDE_FIN_PATH },
    eye: { x: 24, y: -12, r: 8 },
    mouth: 'M48 8 Q22 -2 6 14',
    bitingMouth: 'M50 -4 Q18 -6 8 14 Q24 34 46 24 Z',
    length: 112,
    height: 76,
    drawDetails: () => {
      const teethPath = 'M12 10 l4 10 5 -13 z M24 5 l4 11 5 -12 z M36 4 l4 10 4 -8 z';
      const teeth = path(teethPath, '#ffffff', outlineStroke(1.6));
      const rod = line('M16 -36 Q24 -70 50 -62', OUTLINE, 4);
      // Drawn after the rod to cover its end at (50, -62). The glow then lies over the lamp and
      // shows 6 units beyond its edge. Rod and lamp rise above the box, as `height` does not count
      // them.
      const lamp = disc(52, -60, 8, '#fff07a', outlineStroke(3.5));
      const glow = disc(52, -60, 14, '#fff07a', ' opacity=".3"');
      return teeth + rod + lamp + glow;
    },
  },
  dolphin: {
    naturalLook: { color: '#7fb3d9' },
    body: 'M88 8 Q76 0 68 0 Q50 -30 6 -28 Q-42 -22 -62 -2 L-90 -20 Q-86 0 -90 6 Q-88 14 -80 26 L-60 10 Q-20 22 20 20 Q56 18 70 12 Q84 14 88 8 Z',
    belly: 'M96 10 Q30 6 -60 10 L-20 40 L80 40 Z',
    fins: 'M6 -24 Q-8 -50 -28 -46 Q-24 -32 -26 -20 Z',
    sideFin: { x: 22, y: 12, path: 'M6 -5 Q-14 2 -22 26 Q2 22 10 6 Z' },
    eye: { x: 52, y: -5, r: 5.5 },
    mouth: 'M87 9 q-14 2 -26 0',
    bitingMouth: 'M90 2 L62 6 L84 18 Q78 9 90 2 Z',
    length: 178,
    height: 54,
    swimStyle: 'rolls',
  },
} satisfies Record<string, FishShape>;

export type FishKind = keyof typeof fishShapes;
export const fishKinds = namesOf(fishShapes);

export interface FishLook {
  /**
   * Decides about the whole natural look. Without a colour, the fish keeps its natural look and
   * the other fields replace single values of it. With a colour, nothing natural is left: a
   * `common` fish that gets just a new colour has no bands.
   */
  readonly color?: Color;
  readonly bellyColor?: Color;
  readonly finColor?: Color;
  readonly marks?: 'bands' | 'stripes' | 'spots' | 'scales';
  /**
   * If it is missing, a darker tone of the body colour is used. With 'bands' it colours the thin
   * edges, as the bands themselves stay white.
   */
  readonly markColor?: Color;
  readonly angry?: boolean;
}

/**
 * The keys come from `FishLook`, so a new kind of marks there does not compile until it has a
 * drawing here. Positions are not scaled to the fish: on the thin eel, whose back lies at about y
 * -12, the spots at y -20 and -22 are outside the body.
 */
const markings: Readonly<Record<NonNullable<FishLook['marks']>, (color: Color) => string>> = {
  bands: (color) => {
    const bands = line('M16 -70 q-8 70 0 140 M-18 -70 q-8 70 0 140', '#ffffff', 13);
    // The edges run 8 units to both sides of the middle of a band: the band at x 16 has them at 8
    // and 24, the one at -18 has them at -26 and -10. They have to be moved together with their
    // band.
    const edgePaths = 'M8 -70 q-8 70 0 140 M24 -70 q-8 70 0 140 M-26 -70 q-8 70 0 140 M-10 -70 q-8 70 0 140';
    return bands + line(edgePaths, color, 2.6);
  },
  // The stripes start at y -60 and end between y -4 and 6, so they mark the upper half of the
  // fish.
  stripes: (color) =>
    line('M34 -60 l-8 60 M14 -60 l-8 66 M-6 -60 l-8 66 M-26 -60 l-8 60 M-46 -60 l-6 56', color, 6),
  spots: (color) =>
    disc(8, -14, 4.5, color) +
    disc(-10, -9, 5.5, color) +
    disc(-30, -5, 3.6, color) +
    disc(-4, 2, 3.4, color) +
    disc(24, -20, 3.4, color) +
    disc(-20, -22, 3.6, color),
  scales: (color) =>
    line(
      'M10 -12 q-6 6 0 12 M-4 -14 q-6 6 0 12 M-4 0 q-6 6 0 10 M-18 -12 q-6 6 0 12 M-18 2 q-6 5 0 9 M-32 -7 q-5 5 0 10',
      color,
      3,
    ),
};

/** The body of a fish or whale. The origin is its middle. */
export function fish(kind: FishKind = 'common'): FigureBody<FishLook> {
  // The annotation gives all kinds the same type. Without it, `swimStyle` and `drawDetails` could
  // not be read, because the inferred types of some kinds do not have them.
  const shape: FishShape = fishShapes[kind];
  const { length, height } = shape;
  return {
    box: [-length / 2, -height / 2, length, height],
    bones: bonesOf(shape),
    limbs: [],
    slots: [
      { name: 'body', bone: 'body', bends: ['middle', 'rear', 'tail'] },
      { name: 'face', bone: 'body' },
      { name: 'side', bone: 'side' },
    ],
    moves: fishMoves(shape.swimStyle ?? 'beats'),
    draw: (look) => drawParts(shape, withNaturalLook(shape, look)),
  };
}

/** Returns the skeleton: four bones from the head to the tail, and one for the fin on the side. */
function bonesOf(shape: FishShape): readonly BodyBone[] {
  const { length, sideFin } = shape;
  // In `common`, a length of 112 gives bones of about 18.7 and a first joint at x 14.9. The
  // further joints are then at about -3.7, -22.4 and -41.1.
  const boneLength = length / 6;
  // Bone positions are relative to the parent, so this value is subtracted from `sideFin.x` below:
  // 12 becomes about -2.9 in `common`.
  const firstJointX = firstJointXOf(shape);
  return [
    { name: 'body', x: firstJointX, y: 0 },
    { name: 'middle', parent: 'body', x: -boneLength, y: 0 },
    { name: 'rear', parent: 'middle', x: -boneLength, y: 0 },
    { name: 'tail', parent: 'rear', x: -boneLength, y: 0 },
    { name: 'side', parent: 'body', x: sideFin.x - firstJointX, y: sideFin.y },
  ];
}

/** Everything in front of the first joint stays stiff. */
const firstJointXOf = ({ length }: FishShape): number => (length / 6) * 0.8;

/** Gives a fish the natural colours and marks of its kind, unless its look has a colour of its own. */
const withNaturalLook = ({ naturalLook }: FishShape, look: FishLook): FishLook =>
  look.color ? look : { ...naturalLook, ...look };

/** Draws the body, the fin on the side and the face. */
function drawParts(shape: FishShape, look: FishLook): MarkupBySlot {
  const { color = '#ff9e4a' } = look;
  // The fins behind the body and the one on the side share this colour, so they match. It is
  // derived from the colour already chosen and therefore follows a recoloured fish.
  const finColor = look.finColor ?? darker(color, 0.12);
  return {
    body: drawBody(shape, look, color, finColor),
    side: drawSideFin(shape, finColor),
    ...drawFaces(shape, look.angry),
  };
}

const drawSideFin = ({ sideFin }: FishShape, color: Color): string =>
  shadedPath(sideFin.path, color, { depth: 2, line: 4 });

/** Moves a drawing whose origin is the middle of the fish to the first joint, where its slot begins. */
const withOriginAtFirstJoint = (shape: FishShape, svg: string): string =>
  moved(-firstJointXOf(shape), 0, svg);

/** Draws the face with every expression, and with an open mouth for biting. */
function drawFaces(shape: FishShape, angry?: boolean): MarkupBySlot {
  const closedMouth = line(shape.mouth, OUTLINE, 3);
  // Used for one look, `face/bite`. The looks from `faceLooks` share the closed mouth, so the
  // expression changes just the eye.
  const bitingMouth = drawOpenMouth(shape.bitingMouth);
  return {
    ...faceLooks((expression) => drawFace(shape, { expression, angry, mouth: closedMouth })),
    'face/bite': drawFace(shape, { expression: 'neutral', angry, mouth: bitingMouth }),
  };
}

interface Face {
  readonly expression: AnimalExpression;
  readonly angry?: boolean;
  readonly mouth: string;
}

function drawFace(shape: FishShape, { expression, angry, mouth }: Face): string {
  const face = drawAnimalEye(shape.eye, expression, { hasWhite: true, angry }) + mouth;
  // The face hangs from the same bone as the body and needs the same shift: the eye of `common` at
  // x 30 ends up about 15.1 units in front of the first joint.
  return withOriginAtFirstJoint(shape, face);
}

/** Draws the body with its tail and all fins except the one on the side. */
function drawBody(shape: FishShape, look: FishLook, color: Color, finColor: Color): string {
  // Comes first in the result, so the body covers the roots of the fins.
  const fins = shadedPath(shape.fins, finColor, { depth: 3 });
  const belly = path(shape.belly, look.bellyColor ?? lighter(color, 0.6));
  const marks = drawMarks(look, color);
  const shine = drawShine(shape);
  // Later parts cover earlier ones: marks lie over the belly, and the shine lies over both. They
  // go in as `inside` because belly and marks are larger than the body.
  const body = shadedPath(shape.body, color, { depth: 3, inside: belly + marks + shine });
  // Details are not part of `inside`, so they can reach past the body like the rod of the angler.
  // Without the empty string, a kind that has no details would add the text 'undefined' to the
  // markup.
  const details = shape.drawDetails?.(color) ?? '';
  return withOriginAtFirstJoint(shape, fins + body + details);
}

function drawMarks({ marks, markColor }: FishLook, bodyColor: Color): string {
  if (!marks) return '';
  return markings[marks](markColor ?? darker(bodyColor, 0.3));
}

/** Draws a white line on the back, behind the eye. */
function drawShine({ eye, height }: FishShape): string {
  // With its eye at x 30 and a height of 50, `common` gets a line from (10, -16.5) to (-20,
  // -16.5). The 20 units keep it clear of the eye, whose radius is at most 10 in the table.
  const startX = eye.x - 20;
  const backY = -height * 0.33;
  return line(`M${startX} ${backY} q-14 -6 -30 0`, '#ffffff', 4.5, 0.5);
}
