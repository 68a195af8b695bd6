/*
 * Builds small monsters without limbs from a table of shapes, one entry for each kind. `monster`
 * picks an entry and derives the box, the bones, the shadow and the crown position from its width
 * and height, so the kinds share one skeleton of a base and a bending top. Shapes are drawn
 * standing on the ground around x 0, and floating comes only from the moves. Face markup is
 * shifted on its way into the slot, because the slot hangs on the top bone and not on the ground.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import {
  disc,
  fineline,
  groundShadow,
  line,
  moved,
  OUTLINE,
  outlined,
  oval,
  path,
} from '../../art/shapes.ts';
import type { FigureBody, MarkupBySlot } from '../FigureBody.ts';
import { shadowBone } from '../FigureBody.ts';
import type { AnimalExpression, Eye } from '../faces.ts';
import { drawAllEyes, drawOpenMouth, faceLooks } from '../faces.ts';
import { namesOf } from '../namesOf.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';
import { monsterMoves } from './monsterMoves.ts';

/**
 * What a kind must provide. Eyes and mouth use the same coordinates as `draw`, with the ground at
 * y 0 and negative heights.
 */
interface MonsterShape {
  /** Draws the monster standing at the origin. */
  readonly draw: (color: Color) => string;
  /**
   * Used when the look has no colour.
   */
  readonly color: Color;
  /**
   * Needs at least one eye, because the biting mouth is placed relative to the first.
   */
  readonly eyes: readonly Eye[];
  /**
   * Path data and not finished markup. An empty path leaves out the closed mouth, but the biting
   * mouth is drawn anyway.
   */
  readonly mouth: string;
  /**
   * Sets the width of the box and the shadow.
   */
  readonly width: number;
  /**
   * Sets the box, the joint and the crown position, so changing it moves more than the upper edge.
   */
  readonly height: number;
  /**
   * Left out for kinds that hop.
   */
  readonly isFloating?: boolean;
}

const GRIN_PATH = 'M-6 -18 q8 7 18 0';
/**
 * Shared by several kinds, so a change here moves the eyes of all of them.
 */
const TWO_EYES: readonly Eye[] = [
  { x: -6, y: -30, r: 6.5 },
  { x: 15, y: -30, r: 6 },
];

/**
 * `satisfies` checks the entries against `MonsterShape` but keeps their exact keys, from which
 * `MonsterKind` is made. A new entry here is enough to add a kind.
 */
const monsterShapes = {
  slime: {
    color: '#6fd46a',
    draw: (color) => {
      // Rotated around its own centre at -14, -42, so it tilts without moving away.
      const gleam = oval(-14, -42, 8, 5, '#ffffff', ' opacity=".75" transform="rotate(-35 -14 -42)"');
      const bubbles = disc(20, -12, 4, lighter(color, 0.45)) + disc(-20, -12, 3, lighter(color, 0.45));
      return shadedPath(
        'M-36 -2 Q-44 -12 -31 -34 Q-18 -58 0 -58 Q18 -58 31 -34 Q44 -12 36 -2 Q0 7 -36 -2 Z',
        color,
        { depth: 6, inside: gleam + bubbles },
      );
    },
    eyes: TWO_EYES,
    mouth: GRIN_PATH,
    width: 76,
    height: 58,
  },
  ghost: {
    color: '#f2f5fb',
    draw: (color) => {
      const body = shadedPath(
        'M-27 -4 Q-36 -76 2 -78 Q38 -76 29 -4 L19 -14 L10 -1 L1 -13 L-8 -1 L-18 -14 Z',
        color,
        { depth: 5, inside: line('M-16 -60 q6 -9 16 -10', '#ffffff', 5) },
      );
      // Joined after the body, so the arm lies in front of it.
      const arm = shadedPath('M22 -34 Q40 -42 42 -32 Q40 -22 24 -24 Z', color, { line: 4 });
      return body + arm;
    },
    eyes: [
      { x: 0, y: -48, r: 6.5 },
      { x: 19, y: -48, r: 6 },
    ],
    mouth: 'M5 -32 q5 7 10 0',
    width: 66,
    height: 78,
    isFloating: true,
  },
  mushroom: {
    color: '#e2533f',
    draw: (color) => {
      // Keeps its cream colour whatever the look says, as only the cap takes `color`. The cap is
      // joined later and covers the top of the stem, and the eyes at y -20 sit on the stem.
      const stem = shadedPath('M-18 -2 Q-22 -24 -16 -36 L18 -36 Q24 -24 20 -2 Q0 5 -18 -2 Z', '#fff1da');
      const spots = disc(-20, -52, 8, '#fff6e6') + disc(12, -62, 9, '#fff6e6') + disc(34, -42, 7, '#fff6e6');
      const cap = shadedPath('M-44 -30 Q-44 -74 2 -76 Q48 -74 46 -30 Q0 -42 -44 -30 Z', color, {
        depth: 6,
        inside: spots,
      });
      return stem + cap;
    },
    eyes: [
      { x: -4, y: -20, r: 5 },
      { x: 12, y: -20, r: 4.6 },
    ],
    mouth: 'M0 -11 q5 4 10 0',
    width: 88,
    height: 76,
  },
  pumpkin: {
    color: '#f58a2c',
    draw: (color) => {
      // Starts inside the fruit, at y -54 to -56 where the fruit's top is at -58, so the fruit
      // drawn over it hides the lower end.
      const stalk = shadedPath('M-4 -56 Q-6 -72 8 -76 L14 -68 Q6 -66 8 -54 Z', '#5f8f3a');
      const ribs = line('M-16 -58 Q-32 -28 -16 2 M16 -58 Q34 -28 16 2 M0 -60 v62', darker(color, 0.25), 4);
      const fruit = shadedPath('M-38 -26 Q-40 -58 0 -58 Q42 -58 40 -26 Q38 2 0 2 Q-36 2 -38 -26 Z', color, {
        depth: 6,
        inside: ribs,
      });
      return stalk + fruit;
    },
    eyes: TWO_EYES,
    mouth: 'M-10 -16 l6 5 5 -5 5 5 5 -5 5 5 5 -5',
    width: 80,
    height: 62,
  },
  rock: {
    color: '#9a9fae',
    draw: (color) => {
      const cracks = line('M-28 -52 L-18 -36 L-28 -18 M24 -54 L30 -36', darker(color, 0.3), 4);
      // Begins outside the outline of the rock. Being part of `inside`, it is cut off there and
      // follows the stone's edge.
      const moss = path('M-28 -60 Q-8 -72 14 -60 L2 -52 L-20 -48 Z', '#7fb35a');
      return shadedPath('M-38 0 L-42 -22 L-28 -52 L-4 -62 L24 -54 L40 -30 L40 0 Q0 5 -38 0 Z', color, {
        depth: 6,
        inside: cracks + moss,
      });
    },
    eyes: TWO_EYES,
    mouth: 'M-4 -15 h16',
    width: 82,
    height: 62,
  },
  cactus: {
    color: '#5fae54',
    draw: (color) => {
      // Both arms run on into the trunk, to about x -14 and 16 where its sides are at -22 and 24.
      // The trunk is joined after them and hides the open ends.
      const leftArm = shadedPath('M-16 -30 Q-42 -26 -40 -52 Q-30 -60 -26 -50 Q-26 -42 -14 -44 Z', color);
      const rightArm = shadedPath('M18 -22 Q44 -18 42 -46 Q32 -54 28 -44 Q28 -36 16 -38 Z', color);
      const thornPaths = 'M-12 -66 v4 M0 -72 v4 M14 -64 v4 M-14 -10 v4 M14 -8 v4 M2 -6 v4';
      const trunk = shadedPath('M-22 -2 L-22 -58 Q-20 -80 2 -80 Q24 -80 24 -58 L24 -2 Q0 5 -22 -2 Z', color, {
        depth: 5,
        inside: line(thornPaths, '#ffffff', 3, 0.8),
      });
      const flower = shadedPath('M-8 -78 Q-16 -94 0 -92 Q12 -98 12 -80 Q2 -74 -8 -78 Z', '#ff7aa8', {
        line: 3.5,
      });
      return leftArm + rightArm + trunk + flower;
    },
    eyes: [
      { x: -3, y: -46, r: 5.5 },
      { x: 15, y: -46, r: 5 },
    ],
    mouth: 'M0 -32 q6 5 12 0',
    width: 78,
    height: 86,
  },
  bomb: {
    color: '#454b60',
    draw: (color) => {
      const fuse = lineWithOutline('M14 -58 Q20 -76 34 -74', '#d9b27a', 3.5, 9);
      const spark = path(
        'M34 -84 l4 7 8 -2 -4 7 6 6 -9 0 -3 8 -4 -8 -8 0 5 -6 -4 -7 8 2z',
        '#ffb52c',
        fineline,
      );
      const cap = shadedPath('M2 -64 L22 -58 L18 -46 L-2 -52 Z', lighter(color, 0.25));
      // Two half circles with radius 30 around 0, -28, since a single SVG arc cannot return to its
      // own start.
      const ball = shadedPath('M-30 -28 A30 30 0 0 1 30 -28 A30 30 0 0 1 -30 -28 Z', color, {
        depth: 5,
        inside: line('M-20 -36 q4 -12 14 -15', '#ffffff', 5, 0.7),
      });
      return fuse + spark + cap + ball;
    },
    eyes: [
      { x: -4, y: -30, r: 6.5 },
      { x: 14, y: -30, r: 6 },
    ],
    mouth: 'M-2 -16 q6 5 12 0',
    width: 64,
    height: 62,
  },
  flame: {
    color: '#ff8a2c',
    draw: (color) => {
      // The yellow core stays the same when the look changes the colour of the flame.
      const core = path('M-16 -14 Q-20 -36 -2 -52 Q2 -42 12 -40 Q24 -20 16 -6 Q2 4 -16 -14 Z', '#ffe27a');
      return shadedPath(
        'M-28 -16 Q-38 -40 -22 -54 Q-18 -44 -12 -44 Q-16 -72 6 -92 Q6 -72 18 -62 Q26 -62 24 -74 Q42 -52 34 -20 Q26 2 2 2 Q-20 2 -28 -16 Z',
        color,
        { depth: 5, inside: core },
      );
    },
    eyes: [
      { x: -4, y: -26, r: 5.5 },
      { x: 13, y: -26, r: 5 },
    ],
    mouth: 'M0 -14 q5 4 10 0',
    width: 66,
    height: 88,
    isFloating: true,
  },
  eyeball: {
    color: '#c86bd6',
    draw: (color) => {
      const feet = lineWithOutline('M-20 -8 q-8 6 -4 12 M0 -4 v10 M20 -8 q8 6 4 12', color, 4, 12);
      const ball = shadedPath('M-34 -36 A34 34 0 0 1 34 -36 A34 34 0 0 1 -34 -36 Z', color, {
        depth: 5,
        inside: line('M-24 -46 q6 -14 18 -17', '#ffffff', 5, 0.6),
      });
      // The white belongs to the body here, and the face adds only the eye itself. With radius 12
      // at x 11, the eye covers x -1 to 23 and stays within the white from -15 to 27.
      const whiteOfEye = disc(6, -36, 21, '#ffffff', outlined);
      return feet + ball + whiteOfEye;
    },
    eyes: [{ x: 11, y: -36, r: 12 }],
    mouth: '',
    width: 70,
    height: 70,
    isFloating: true,
  },
  stump: {
    color: '#a9713e',
    draw: (color) => {
      const bark = shadedPath(
        'M-36 0 Q-24 -10 -26 -34 L-28 -64 L28 -64 L26 -34 Q26 -10 40 0 Q0 7 -36 0 Z',
        color,
        { depth: 4, inside: line('M-18 -54 v22 M18 -14 v-12 M-16 -16 v10', darker(color, 0.3), 3.5) },
      );
      // Centred on the upper edge of the bark at y -64 and 28 to either side, so its ends meet the
      // bark's corners.
      const cutSurface = oval(0, -64, 28, 9, lighter(color, 0.4), outlined);
      const ring = oval(0, -64, 15, 4.5, 'none', ` stroke="${darker(color, 0.15)}" stroke-width="3"`);
      const leaf = shadedPath('M24 -50 Q44 -58 44 -72 Q58 -56 30 -40 Z', '#6fb053', { line: 4 });
      return bark + cutSurface + ring + leaf;
    },
    eyes: [
      { x: -5, y: -38, r: 6 },
      { x: 13, y: -38, r: 5.5 },
    ],
    mouth: 'M-4 -23 q8 6 16 0',
    width: 78,
    height: 74,
  },
} satisfies Record<string, MonsterShape>;

export type MonsterKind = keyof typeof monsterShapes;
export const monsterKinds = namesOf(monsterShapes);

export interface MonsterLook {
  readonly color?: Color;
  readonly angry?: boolean;
  readonly crown?: boolean;
}

/**
 * Handed to the moves only, so the box and the drawing are those of a monster on the ground.
 */
const HOVER_HEIGHT = 16;

/** The body of a small monster without limbs, which hops or floats. */
export function monster(kind: MonsterKind = 'slime'): FigureBody<MonsterLook> {
  // The wider type allows reading `isFloating` for any kind, although many entries don't have it.
  const shape: MonsterShape = monsterShapes[kind];
  const { width, height } = shape;
  // The crown bone is a child of the top bone, so their heights add up to 0.38 + 0.56 = 0.94 of
  // the monster. For the slime with height 58 the crown sits at about y -54.5, slightly below the
  // tip, and follows each bend.
  return {
    box: [-width / 2, -height, width, height],
    bones: [
      { name: 'base', x: 0, y: 0 },
      shadowBone('base'),
      { name: 'top', parent: 'base', x: 0, y: -bendHeightOf(shape) },
      { name: 'crown', parent: 'top', x: 0, y: -height * 0.56 },
    ],
    limbs: [],
    slots: [
      { name: 'shadow', bone: 'shadow' },
      { name: 'body', bone: 'base', bends: ['top'] },
      { name: 'face', bone: 'top' },
      { name: 'crown', bone: 'crown' },
    ],
    moves: monsterMoves(shape.isFloating ? HOVER_HEIGHT : 0),
    draw: (look) => drawParts(shape, look),
  };
}

/** Height of the joint at which the upper part of a monster bends. */
const bendHeightOf = ({ height }: MonsterShape): number => height * 0.38;

/** Draws all parts of a monster. */
function drawParts(shape: MonsterShape, look: MonsterLook): MarkupBySlot {
  // A crown of null leaves the slot empty.
  return {
    shadow: groundShadow(shape.width * 0.48, 8),
    body: shape.draw(look.color ?? shape.color),
    ...drawFaces(shape, look.angry),
    crown: look.crown ? shadedPath(CROWN_PATH, '#ffd23f') : null,
  };
}

/** Draws the face with every expression, and with an open mouth for biting. */
function drawFaces(shape: MonsterShape, angry?: boolean): MarkupBySlot {
  const closedMouth = shape.mouth ? line(shape.mouth, OUTLINE, 3.2) : '';
  return {
    ...faceLooks((expression) => drawFace(shape, { expression, angry, mouth: closedMouth })),
    'face/bite': drawFace(shape, { expression: 'neutral', angry, mouth: drawBitingMouth(shape) }),
  };
}

/**
 * Unlike in `MonsterShape`, `mouth` is finished markup here, so the closed and the biting mouth
 * can be passed in the same way.
 */
interface Face {
  readonly expression: AnimalExpression;
  readonly angry?: boolean;
  readonly mouth: string;
}

function drawFace(shape: MonsterShape, { expression, angry, mouth }: Face): string {
  // For the slime, the bend is 58 * 0.38 = 22.04 above the ground. Moving the face down by that
  // much puts an eye from y -30 at -7.96 in the slot, and the bone lifts it back to -30.
  const eyes = drawAllEyes(shape.eyes, expression, { angry });
  // The face moves with the upper part of the monster, whose origin is the bend.
  return moved(0, bendHeightOf(shape), eyes + mouth);
}

/** Draws the open mouth below the eyes. */
function drawBitingMouth({ eyes }: MonsterShape): string {
  const leftEye = eyes[0]!;
  // For the slime's first eye at -6, -30 this gives 4, -14.
  return moved(leftEye.x + 10, leftEye.y + 16, BITING_MOUTH);
}

/**
 * Drawn around its own origin so that it can be moved to any face. The teeth come after the mouth,
 * or it would cover them.
 */
const BITING_MOUTH =
  drawOpenMouth('M-13 -5 Q0 -9 13 -5 Q13 10 0 11 Q-13 10 -13 -5 Z') +
  path('M-8 -6 l3 6 4 -7z M3 -7 l3 7 3 -6z', '#ffffff');
/**
 * Its lower edge is at y 0, so it stands on the crown bone.
 */
const CROWN_PATH = 'M-16 0 L-20 -22 L-8 -13 L1 -27 L10 -13 L22 -22 L18 0 Q1 6 -16 0 Z';
