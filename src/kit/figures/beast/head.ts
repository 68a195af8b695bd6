/*
 * Draws the heads of all beasts as SVG markup, in one shared coordinate system that the caller
 * scales to the animal. Each kind has an entry that joins shapes into a string, where later shapes
 * cover earlier ones, so the order of the parts decides what is in front. Kinds with similar heads
 * share helpers for skull, ears, muzzle and nose, while the others bring their own outlines. Eyes
 * and mouth are only data here: beast.ts draws them into a separate slot above the head, once per
 * expression, so they must fit the skull they belong to.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import {
  disc,
  fineline,
  line,
  moved,
  OUTLINE,
  outlined,
  outlineStroke,
  oval,
  path,
} from '../../art/shapes.ts';
import type { Eye } from '../faces.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';
import type { BeastKind } from './beastProportions.ts';

export interface HeadShape {
  /** Draws the head looking to the right. The origin is the neck joint. */
  readonly draw: (color: Color, lightColor: Color) => string;
  /**
   * Rat, horse, deer and elephant are in profile and have a single eye.
   */
  readonly eyes: readonly Eye[];
  /**
   * An SVG path, stroked as a line. If it is empty, as for boar and elephant, no closed mouth is
   * drawn, but the open mouth of a bite still appears.
   */
  readonly mouth: string;
}

/**
 * Spans about -22 to 48 horizontally and -52 to 10 vertically. Ears, muzzles, horns and `TWO_EYES`
 * are placed to fit these edges, so a change here affects every kind that uses it.
 */
const SKULL_PATH = 'M-22 -18 Q-24 -52 14 -52 Q48 -52 48 -20 Q46 8 12 10 Q-20 8 -22 -18 Z';
/**
 * The second eye is smaller because it is on the far side of the head, which is turned slightly
 * towards the viewer.
 */
const TWO_EYES: readonly Eye[] = [
  { x: 14, y: -24, r: 6.5 },
  { x: 38, y: -24, r: 5.5 },
];
const INNER_EAR_COLOR: Color = '#ffb3a7';
const IVORY: Color = '#fff6df';
const HORN_COLOR: Color = '#f3e6c8';
const LONG_MOUTH_PATH = 'M62 -2 q-12 8 -28 3';
/** Path of two small arcs under the nose. */
const smallMouthAt = (y: number) => `M26 ${y} q4 6 7 0 q4 6 7 0`;

/**
 * The `Record` type makes the compiler demand a head for every `BeastKind`.
 */
const headShapes: Readonly<Record<BeastKind, HeadShape>> = {
  dog: {
    draw: (color, lightColor) => {
      // Added after the head, because this ear hangs down over the skull. Upright ears come before
      // the head instead, so that the skull hides their lower edges.
      const hangingEar = shadedPath('M-14 -46 Q-38 -44 -34 -6 Q-20 2 -12 -14 Z', darker(color, 0.25));
      return longHead(color, lightColor) + hangingEar;
    },
    eyes: TWO_EYES,
    mouth: LONG_MOUTH_PATH,
  },
  wolf: {
    draw: (color, lightColor) => pointedEars(color, 18) + longHead(color, lightColor),
    eyes: TWO_EYES,
    mouth: LONG_MOUTH_PATH,
  },
  fox: {
    draw: (color, lightColor) => pointedEars(color, 24) + longHead(color, lightColor),
    eyes: TWO_EYES,
    mouth: LONG_MOUTH_PATH,
  },
  cat: {
    draw: (color, lightColor) => pointedEars(color, 16) + whiskeredHead(color, lightColor),
    eyes: TWO_EYES,
    mouth: smallMouthAt(-6),
  },
  tiger: {
    draw: (color, lightColor) => {
      // Strokes at the edge begin just beyond the outline, such as y = -54 above a skull that ends
      // at -52, so no gap remains between stripe and edge.
      const stripePaths = 'M14 -54 v14 M4 -53 v9 M24 -53 v9 M-26 -20 h14 M-26 -10 h12 M50 -22 h-8';
      const stripes = line(stripePaths, darker(color, 0.65), 5);
      return roundEars(color, 12) + whiskeredHead(color, lightColor, stripes);
    },
    eyes: TWO_EYES,
    mouth: smallMouthAt(-6),
  },
  lion: {
    draw: (color, lightColor) => {
      // Larger than the skull on all sides and drawn first, so that only a jagged ring stays
      // visible around the face.
      const mane = shadedPath(
        'M-30 -20 L-48 -34 L-36 -46 L-42 -64 L-22 -66 L-14 -84 L4 -74 L20 -88 L30 -72 L50 -76 L50 -58 L66 -50 L56 -34 L68 -18 L54 -8 L58 10 L40 12 L30 28 L14 18 L-4 30 L-12 14 L-34 16 L-32 -2 L-46 -8 Z',
        darker(color, 0.4),
      );
      return mane + roundEars(color, 10) + whiskeredHead(color, lightColor);
    },
    eyes: TWO_EYES,
    mouth: smallMouthAt(-6),
  },
  bear: {
    draw: (color, lightColor) => roundEars(color, 12) + whiskeredHead(color, lightColor),
    eyes: TWO_EYES,
    mouth: smallMouthAt(-5),
  },
  rabbit: {
    draw: (color, lightColor) => {
      const leftEar = drawEar(color, {
        outline: 'M-8 -44 Q-36 -80 -26 -102 Q-4 -100 8 -48 Z',
        inside: 'M-6 -52 Q-24 -80 -20 -92 Q-6 -88 2 -54 Z',
      });
      const rightEar = drawEar(color, {
        outline: 'M14 -48 Q12 -90 30 -104 Q44 -86 32 -46 Z',
        inside: 'M20 -52 Q20 -84 30 -92 Q36 -82 27 -50 Z',
      });
      const cheek = disc(6, -8, 6, INNER_EAR_COLOR, ' opacity=".6"');
      const skull = shadedPath(SKULL_PATH, color, { inside: shortMuzzle(lightColor) + cheek });
      // Drawn after the skull, below the mouth, whose arcs only reach from y = -5 to -2.
      const teeth = path('M29 2 h8 v7 h-8z', '#ffffff', outlineStroke(2));
      return leftEar + rightEar + skull + teeth;
    },
    eyes: TWO_EYES,
    mouth: smallMouthAt(-5),
  },
  rat: {
    draw: (color, lightColor) => {
      // The snout tapers to a point at x = 68, so the shared skull doesn't fit. The nose sits on
      // that tip at x = 67.
      const skull = shadedPath(
        'M-22 -18 Q-24 -48 12 -48 Q42 -44 68 -8 Q58 10 14 10 Q-20 8 -22 -18 Z',
        color,
        {
          inside: path('M20 2 L80 -14 L70 20 L10 20 Z', lightColor),
        },
      );
      const nose = disc(67, -8, 6, '#ff9d8a', fineline);
      const whiskers = line('M48 0 l-14 8 M50 3 l-8 12', OUTLINE, 2.2);
      return roundEars(color, 15) + skull + nose + whiskers;
    },
    eyes: [{ x: 22, y: -24, r: 6 }],
    mouth: 'M56 4 q-10 3 -16 0',
  },
  pig: {
    draw: pigHead,
    eyes: TWO_EYES,
    mouth: 'M26 5 q10 5 18 0',
  },
  boar: {
    draw: (color, lightColor) => {
      const bristles = shadedPath(
        'M-24 -26 L-36 -40 L-22 -46 L-26 -64 L-8 -60 L-2 -74 L10 -58 Z',
        darker(color, 0.45),
      );
      const leftTusk = shadedPath('M24 6 Q16 -12 26 -22 Q32 -8 34 4 Z', IVORY, { line: 3.5 });
      const rightTusk = shadedPath('M52 4 Q60 -10 54 -22 Q46 -8 44 4 Z', IVORY, { line: 3.5 });
      // The bristles stick out from behind the skull, and the tusks must come last to stand in
      // front of the snout.
      return bristles + pigHead(color, lightColor) + leftTusk + rightTusk;
    },
    eyes: [
      { x: 12, y: -28, r: 6 },
      { x: 37, y: -28, r: 5 },
    ],
    mouth: '',
  },
  sheep: {
    draw: (color, lightColor) => {
      const ear = shadedPath('M-12 -34 Q-36 -34 -38 -18 Q-24 -10 -10 -20 Z', darker(color, 0.1));
      const skull = shadedPath(
        'M-16 -20 Q-14 -48 14 -48 Q42 -46 44 -20 Q42 12 20 14 Q-8 12 -16 -20 Z',
        color,
      );
      // Lies over the top of the skull and takes the light colour, while the face has the main
      // one. Its lower edge stays above the eyes.
      const wool = shadedPath(
        'M-18 -34 Q-28 -50 -12 -56 Q-8 -70 8 -64 Q22 -74 30 -60 Q46 -58 42 -42 Q36 -34 26 -38 Q16 -30 6 -37 Q-8 -28 -18 -34 Z',
        lightColor,
      );
      const nose = oval(28, 0, 3, 2, OUTLINE);
      return ear + skull + wool + nose;
    },
    eyes: [
      { x: 12, y: -22, r: 5.5 },
      { x: 33, y: -22, r: 4.6 },
    ],
    mouth: 'M20 6 q8 4 14 0',
  },
  cow: {
    draw: (color, lightColor) => {
      const leftHorn = shadedPath('M-10 -46 Q-28 -54 -22 -76 Q-8 -70 6 -52 Z', HORN_COLOR);
      const rightHorn = shadedPath('M24 -50 Q44 -56 40 -78 Q26 -72 16 -54 Z', HORN_COLOR);
      const ear = shadedPath('M-14 -38 Q-40 -48 -44 -30 Q-34 -14 -12 -24 Z', color, {
        inside: oval(-28, -30, 8, 5, INNER_EAR_COLOR),
      });
      const blaze = path('M14 -56 Q24 -30 18 -10 L40 -10 L34 -56 Z', '#ffffff', ' opacity=".85"');
      const skull = shadedPath(SKULL_PATH, color, { inside: blaze });
      // A shape of its own rather than part of the skull's inside, because it reaches below the
      // chin: y = 16 compared with 10.
      const muzzle = shadedPath('M10 -8 Q32 -18 54 -8 Q60 8 46 16 Q28 20 12 14 Q2 4 10 -8 Z', lightColor, {
        line: 4,
      });
      const nostrils = oval(24, 0, 3.4, 4.4, OUTLINE) + oval(42, 0, 3.2, 4.2, OUTLINE);
      return leftHorn + rightHorn + ear + skull + muzzle + nostrils;
    },
    eyes: [
      { x: 10, y: -27, r: 6 },
      { x: 37, y: -27, r: 5 },
    ],
    mouth: 'M24 10 q10 4 18 0',
  },
  horse: {
    draw: (color, lightColor) => {
      const ear = shadedPath('M-14 -42 L-14 -68 L4 -52 Z', color);
      const skull = shadedPath(
        'M-22 -14 Q-22 -52 10 -50 Q30 -46 44 -16 Q66 -2 60 10 Q50 22 34 14 Q18 6 8 12 Q-20 10 -22 -14 Z',
        color,
        { inside: path('M34 -20 L80 -10 L66 40 L30 24 Q42 4 34 -20 Z', lightColor) },
      );
      const nostril = oval(54, 3, 2.6, 3.6, OUTLINE);
      // Comes last to cover the base of the ear, whose tip at y = -68 still rises above the hair
      // at about -60. The mane on the neck in beast.ts uses the same shade, so change both
      // together.
      const mane = shadedPath(
        'M-18 12 Q-38 -10 -30 -40 Q-20 -64 8 -60 Q20 -56 16 -40 Q-2 -42 -8 -26 Q-14 -8 -6 10 Z',
        darker(color, 0.5),
      );
      return ear + skull + nostril + mane;
    },
    eyes: [{ x: 18, y: -26, r: 6.5 }],
    mouth: 'M56 14 q-8 3 -14 -2',
  },
  deer: {
    draw: (color, lightColor) => {
      // Each antler is a curved beam and a branch that starts near the middle of it: the left beam
      // passes through about (-14, -65), and its branch starts at (-14, -66). Move both parts
      // together.
      const leftAntler = 'M-2 -46 Q-20 -64 -14 -86 M-14 -66 L-30 -74';
      const rightAntler = 'M18 -48 Q36 -64 30 -88 M31 -68 L46 -76';
      const antlers = lineWithOutline(`${leftAntler} ${rightAntler}`, '#d9b27a', 4.5, 12);
      const ear = shadedPath('M-12 -34 Q-38 -50 -42 -30 Q-30 -16 -10 -22 Z', color, {
        inside: oval(-27, -32, 8, 4, INNER_EAR_COLOR),
      });
      const skull = shadedPath(
        'M-20 -16 Q-20 -50 12 -50 Q34 -46 46 -18 Q60 -6 52 4 Q40 14 12 10 Q-18 8 -20 -16 Z',
        color,
        { inside: path('M28 -8 Q44 -16 66 -8 L50 30 L20 14 Z', lightColor) },
      );
      return antlers + ear + skull + noseAt(53, -5);
    },
    eyes: [{ x: 20, y: -24, r: 7 }],
    mouth: 'M48 5 q-8 3 -14 0',
  },
  elephant: {
    // Takes no light colour, so the belly colour has no effect on this head.
    draw: (color) => {
      // Drawn first, so that the skull covers its root and it seems to grow out of the face.
      const trunk = shadedPath(
        'M32 -24 Q58 -14 54 18 Q52 36 66 34 Q74 40 66 48 Q36 52 36 20 Q36 4 22 0 Z',
        color,
        { inside: line('M42 6 h12 M40 18 h12', darker(color, 0.25), 3) },
      );
      const skull = shadedPath('M-22 -18 Q-24 -56 12 -56 Q46 -54 46 -20 Q42 6 12 8 Q-20 6 -22 -18 Z', color);
      const tusk = shadedPath('M20 2 Q34 4 40 20 Q26 20 18 8 Z', IVORY, { line: 3.5 });
      const ear = shadedPath('M-4 -44 Q-52 -62 -54 -20 Q-48 14 -18 8 Q-2 -4 -4 -44 Z', color, {
        inside: path('M-10 -36 Q-42 -48 -44 -18 Q-38 4 -20 0 Z', INNER_EAR_COLOR, ' opacity=".8"'),
      });
      return trunk + skull + tusk + ear;
    },
    eyes: [{ x: 24, y: -28, r: 5.5 }],
    mouth: '',
  },
};

/** A head with a long muzzle, without ears. */
function longHead(color: Color, muzzleColor: Color): string {
  const lowerFace = path('M-30 -2 Q0 -18 20 -10 L50 -16 L50 20 L-20 20 Z', muzzleColor);
  const skull = shadedPath(SKULL_PATH, color, { inside: lowerFace });
  const muzzlePath = 'M22 -16 Q44 -22 62 -12 Q68 -2 58 5 Q38 12 20 4 Q14 -8 22 -16 Z';
  // Has its own outline because it extends past the skull, from x = 48 to beyond 60, where the
  // nose sits.
  const muzzle = shadedPath(muzzlePath, muzzleColor, { line: 4 });
  return skull + muzzle + noseAt(60, -11);
}

/** A round head with whiskers, without ears. `marks` are drawn on its fur. */
function whiskeredHead(color: Color, muzzleColor: Color, marks = ''): string {
  // The muzzle follows the marks, so stripes never run across it. The whiskers are added outside
  // the skull shape because those on the right extend to x = 60, past its edge.
  const skull = shadedPath(SKULL_PATH, color, { inside: marks + shortMuzzle(muzzleColor) });
  const whiskers = line('M10 -4 l-18 -3 M10 1 l-17 3 M46 -4 l14 -3 M46 1 l13 3', OUTLINE, 2.2);
  return skull + whiskers;
}

/**
 * A constant, unlike the hoisted functions around it, so it doesn't exist yet while `headShapes`
 * is being built. That works because the entries call it only when a head is drawn.
 */
const shortMuzzle = (color: Color) =>
  path('M18 -14 Q30 -20 44 -14 Q52 -2 42 7 Q28 11 17 5 Q10 -4 18 -14 Z', color) + noseAt(33, -12);

/**
 * Both ovals are drawn around the origin and then moved together, so the gleam keeps its place at
 * the upper left of the nose.
 */
function noseAt(x: number, y: number): string {
  const nose = oval(0, 0, 6, 4.5, OUTLINE);
  const gleam = oval(-1.5, -1.5, 2, 1.2, '#ffffff', ' opacity=".6"');
  return moved(x, y, nose + gleam);
}

/**
 * `height` only moves the tips, and the bases stay on the skull. With 18, the left tip is at y =
 * -56 - 18 = -74 and its pink inside ends 8 lower, at -66, which leaves an even rim.
 */
function pointedEars(color: Color, height: number): string {
  const left = drawEar(color, {
    outline: `M-18 -36 L-20 ${-56 - height} L8 -48 Z`,
    inside: `M-13 -40 L-15 ${-48 - height} L2 -46 Z`,
  });
  const right = drawEar(color, {
    outline: `M16 -50 L36 ${-54 - height} L42 -36 Z`,
    inside: `M22 -46 L33 ${-46 - height} L37 -38 Z`,
  });
  return left + right;
}

/** Draws an ear with a pink inside. */
function drawEar(color: Color, paths: { readonly outline: string; readonly inside: string }): string {
  const pinkSkin = path(paths.inside, INNER_EAR_COLOR);
  return shadedPath(paths.outline, color, { inside: pinkSkin });
}

/**
 * The pink disc has half the radius and sits 1 lower. The centres lie near the upper edge of the
 * skull, so callers draw the skull afterwards to hide the lower part of the ears.
 */
function roundEars(color: Color, radius: number): string {
  const left = disc(-12, -48, radius, color, outlined) + disc(-12, -47, radius * 0.5, INNER_EAR_COLOR);
  const right = disc(36, -50, radius, color, outlined) + disc(36, -49, radius * 0.5, INNER_EAR_COLOR);
  return left + right;
}

/**
 * Shared by pig and boar, and has the signature of `draw`, so the pig uses it directly. The snout
 * is a little lighter than the belly colour it receives.
 */
function pigHead(color: Color, muzzleColor: Color): string {
  const leftEar = shadedPath('M-16 -38 L-26 -62 Q-2 -64 6 -48 Z', color);
  const rightEar = shadedPath('M20 -48 L38 -66 Q46 -54 42 -36 Z', color);
  const skull = shadedPath(SKULL_PATH, color);
  const snoutPath = 'M22 -18 Q36 -24 50 -17 Q56 -6 49 3 Q36 8 23 2 Q16 -8 22 -18 Z';
  const snout = shadedPath(snoutPath, lighter(muzzleColor, 0.1), { line: 4 });
  const nostrils = oval(31, -8, 2.8, 4.4, OUTLINE) + oval(42, -8, 2.6, 4.2, OUTLINE);
  return leftEar + rightEar + skull + snout + nostrils;
}

export const headShapeOf = (kind: BeastKind): HeadShape => headShapes[kind];
