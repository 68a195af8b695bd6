/*
 * Draws heads without faces, and beards, as markup around the neck joint. Each head stacks its
 * parts from back to front and derives most shades from the skin colour. Because the heads look to
 * the right, parts on the left often go behind the skull and their partners on the right in front.
 * The positions must agree with the face drawn later, which counts on snouts, teeth and the
 * robot's screen being here already.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, fineline, line, OUTLINE, outlined, oval, path } from '../../art/shapes.ts';
import { namesOf } from '../namesOf.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';

/**
 * An ellipse around (4, -40) with radii 43 and 40: it spans x -39 to 47 and y -80 to 0, so its
 * lowest point touches the neck joint. Most heads share it, and hats and hair are fitted to this
 * size.
 */
const SKULL_PATH = 'M-39 -40 A43 40 0 0 1 47 -40 A43 40 0 0 1 -39 -40 Z';

/**
 * Joined after the skull by the heads that use it, because it lies on the near side. The darker
 * disc is the hollow of the ear.
 */
const ear = (color: Color) =>
  shadedPath('M-14 -36 q-13 -8 -13 5 q1 12 13 8z', color, { inside: disc(-17, -29, 4, darker(color, 0.25)) });

const CHEEK = oval(9, -19, 6.5, 3.8, '#ff8f7d', ' opacity=".55"');
const HORN_COLOR: Color = '#f3e6c8';

/** Heads without their faces, which look to the right. The origin is the neck joint. */
const heads = {
  human: (skinColor) => {
    const skull = shadedPath(SKULL_PATH, skinColor, { depth: 5 });
    return skull + ear(skinColor) + CHEEK;
  },
  /** Pointed ears, for goblins and elves. */
  pointed: (skinColor) => {
    const pointedEar = shadedPath('M-8 -44 Q-40 -66 -64 -54 Q-50 -26 -10 -26 Z', skinColor);
    const skull = shadedPath(SKULL_PATH, skinColor, { depth: 5 });
    const earFold = line('M-24 -43 q-14 -8 -26 -6', darker(skinColor, 0.3), 4);
    // The skull covers the root of the ear, which reaches in to x -8. The fold lies outside the
    // skull's edge for most of its length.
    return pointedEar + skull + earFold;
  },
  zombie: (skinColor) => {
    const stains =
      oval(-14, -58, 11, 8, darker(skinColor, 0.18)) + oval(34, -12, 9, 5, darker(skinColor, 0.18));
    // The stains belong to the surface and go inside the shape, while the scar is joined at the
    // end, above skull and ear.
    const skull = shadedPath(SKULL_PATH, skinColor, { depth: 5, inside: stains });
    const scar = line('M-2 -66 l18 8 M2 -56 l5 -10 M9 -53 l5 -10', darker(skinColor, 0.5), 3);
    return skull + ear(skinColor) + scar;
  },
  skull: (skinColor) => {
    // The teeth rise from the lower edge of the jaw. They replace a mouth, as the face of a skull
    // adds eyes and nose alone.
    const teeth = line('M10 -2 v-9 M19 0 v-10 M28 -1 v-9', OUTLINE, 3);
    const skull = shadedPath(
      'M-39 -44 A43 38 0 0 1 47 -44 Q48 -26 38 -20 L38 -4 Q18 4 2 -3 L0 -16 Q-36 -14 -39 -44 Z',
      skinColor,
      { inside: teeth },
    );
    const crack = line('M-20 -66 l10 10 -6 8', darker(skinColor, 0.35), 3);
    return skull + crack;
  },
  robot: (skinColor) => {
    const antenna = line('M2 -82 v-16', OUTLINE, 7) + disc(2, -100, 7, '#ff6a4d', outlined);
    // The screen spans x 2 to 52 and y -54 to -18 and has to contain the robot's eyes and mouth,
    // which lie between x 10 and 43. It is strongly darkened so that the bright face stands out.
    const screen = path('M2 -54 h50 v36 h-50 q-6 -18 0 -36z', darker(skinColor, 0.62));
    const gleam = line('M-30 -66 h24', '#ffffff', 5, 0.5);
    const casing = shadedPath(
      'M-26 -80 Q4 -88 36 -80 Q48 -76 48 -62 L48 -18 Q48 -4 34 -2 Q4 4 -24 -2 Q-38 -4 -38 -18 L-38 -62 Q-38 -76 -26 -80 Z',
      skinColor,
      { inside: screen + gleam },
    );
    const knob = disc(-24, -36, 9, darker(skinColor, 0.25), outlined);
    // The casing follows the antenna and hides its foot at y -82, since the top of the casing
    // rises to about -84.
    return antenna + casing + knob;
  },
  ape: (skinColor) => {
    const tuft = shadedPath('M-20 -72 Q-16 -98 2 -90 Q10 -102 24 -88 Z', skinColor);
    // The pale area under eyes and mouth. Its upper edge has two arches, one above each eye.
    const barePath = 'M6 -58 Q16 -72 27 -60 Q42 -70 50 -52 L54 -4 L8 2 Q-4 -12 8 -26 Q-4 -42 6 -58 Z';
    const bareSkin = path(barePath, lighter(skinColor, 0.6));
    const skull = shadedPath(SKULL_PATH, skinColor, { depth: 5, inside: bareSkin });
    const largeEar = shadedPath('M-14 -46 Q-36 -58 -40 -36 Q-38 -14 -14 -22 Z', lighter(skinColor, 0.5), {
      inside: oval(-24, -34, 7, 9, '#e8a58c'),
    });
    return tuft + skull + largeEar;
  },
  pig: (skinColor) => {
    const leftEar = shadedPath('M-16 -70 L-32 -96 Q-4 -98 8 -78 Z', skinColor);
    const skull = shadedPath(SKULL_PATH, skinColor, { depth: 5 });
    const rightEar = shadedPath('M24 -76 L34 -98 Q48 -88 44 -62 Z', skinColor);
    // Takes the place of the mouth, which the face leaves out for pigs. Shapes moved here need no
    // change there.
    const snoutPath = 'M24 -26 Q34 -32 48 -26 Q54 -16 47 -8 Q36 -3 25 -9 Q19 -17 24 -26 Z';
    const snout = shadedPath(snoutPath, lighter(skinColor, 0.2), { line: 3.5 });
    const nostrils = oval(33, -17, 2.6, 4.4, OUTLINE) + oval(43, -17, 2.4, 4.2, OUTLINE);
    return leftEar + skull + rightEar + snout + nostrils;
  },
  cat: (skinColor) => {
    const leftEar = shadedPath('M-30 -56 L-30 -98 Q-8 -92 4 -74 Z', skinColor, {
      inside: path('M-23 -62 l-1 -24 q10 3 16 12z', '#ffb3a7'),
    });
    const stripes = line('M4 -82 v12 M14 -82 v10 M-6 -80 v10', darker(skinColor, 0.3), 5);
    const skull = shadedPath(SKULL_PATH, skinColor, { depth: 5, inside: stripes });
    const rightEar = shadedPath('M14 -76 L36 -98 Q46 -82 42 -62 Z', skinColor, {
      inside: path('M22 -74 l13 -14 q5 10 2 20z', '#ffb3a7'),
    });
    const whiskers = line('M2 -20 l-20 -4 M2 -14 l-20 4', OUTLINE, 2.5);
    // The left ear stands behind the skull and the right one before it. Nose and mouth are added
    // with the face, next to these whiskers.
    return leftEar + skull + rightEar + whiskers;
  },
  ox: (skinColor) => {
    const leftHorn = shadedPath('M-20 -70 Q-46 -80 -40 -104 Q-22 -94 -4 -84 Z', HORN_COLOR);
    const skull = shadedPath(SKULL_PATH, skinColor, { depth: 5 });
    const rightHorn = shadedPath('M26 -76 Q50 -84 48 -106 Q30 -100 12 -82 Z', HORN_COLOR);
    const muzzlePath = 'M14 -24 Q32 -32 50 -23 Q56 -10 46 -2 Q30 4 16 -4 Q8 -14 14 -24 Z';
    // Like the pig's snout, this replaces the mouth. The horns, in contrast, keep their own colour
    // for any skin.
    const muzzle = shadedPath(muzzlePath, lighter(skinColor, 0.45), { line: 3.5 });
    const nostrils = oval(27, -15, 3, 4, OUTLINE) + oval(42, -15, 3, 4, OUTLINE);
    return leftHorn + skull + rightHorn + muzzle + nostrils;
  },
  chick: (skinColor) => {
    const feathersPath = 'M-2 -80 q-10 -14 -20 -12 M4 -82 q0 -14 -6 -20 M10 -81 q6 -10 14 -12';
    const feathers = lineWithOutline(feathersPath, skinColor, 4, 9);
    const skull = shadedPath(SKULL_PATH, skinColor, { depth: 5 });
    // The feathers start at about y -80, right at the top of the skull, which covers their roots
    // because it comes later.
    return feathers + skull + CHEEK;
  },
  alien: (skinColor) => {
    // Higher and wider than the common skull: the upper arc has radii 45 and 44 and reaches y -52
    // - 44 = -96. Below it the sides narrow to a chin, which leaves room for the large slanted
    // eyes.
    const skullPath = 'M-41 -52 A45 44 0 0 1 49 -52 Q48 -20 22 -2 Q10 4 -4 -2 Q-38 -18 -41 -52 Z';
    const skull = shadedPath(skullPath, skinColor, { depth: 5 });
    const feeler = line('M-12 -88 q-8 -16 -18 -16', OUTLINE, 5) + disc(-32, -104, 6, skinColor, fineline);
    return skull + feeler;
  },
} satisfies Record<string, (skinColor: Color) => string>;

/**
 * Derived from the table, so a new head becomes a valid kind at once. The compiler then demands a
 * skin colour for it below.
 */
export type HeadKind = keyof typeof heads;

export const naturalSkinColors: Readonly<Record<HeadKind, Color>> = {
  human: '#ffdcb8',
  pointed: '#8cc152',
  zombie: '#a7d66b',
  skull: '#f3ecdc',
  robot: '#b9c6d3',
  ape: '#b9763c',
  pig: '#ffb9ae',
  cat: '#f2a65a',
  ox: '#a9714a',
  chick: '#ffd84a',
  alien: '#9be08a',
};
export const headNames = namesOf(heads);

/** Drawn over the lower half of the face, but below the mouth. */
const beardPaths = {
  full: 'M-20 -30 Q-8 -16 8 -22 Q24 -30 48 -22 Q52 8 26 16 Q-10 14 -20 -30 Z',
  goat: 'M18 -8 Q28 -14 38 -8 Q36 14 26 18 Q20 8 18 -8 Z',
  long: 'M-18 -28 Q-6 -14 8 -20 Q24 -28 48 -20 Q54 14 34 44 Q20 30 8 34 Q-16 10 -18 -28 Z',
  moustache: 'M28 -22 Q16 -28 6 -14 Q18 -10 28 -15 Q38 -10 50 -16 Q42 -28 28 -22 Z',
  stubble: '',
};
export type Beard = keyof typeof beardPaths;
export const beardNames = namesOf(beardPaths);

/** Draws a head without its face. */
export const drawHead = (kind: HeadKind, skinColor: Color): string => heads[kind](skinColor);

export function drawBeard(kind: Beard, color: Color): string {
  // Stubble leaves this branch and gets its own path below, so its table entry serves just to
  // provide the name.
  if (kind !== 'stubble') return shadedPath(beardPaths[kind], color, { line: 3.5 });
  const stubble = path('M-14 -26 Q10 -14 46 -24 Q42 0 8 -1 Q-8 -8 -14 -26 Z', color);
  // The path has no outline, and the group's low opacity lets the skin show through like a shadow.
  return `<g opacity=".28">${stubble}</g>`;
}
