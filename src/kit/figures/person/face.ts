/*
 * Builds the markup for a face that looks to the right, as strings of shapes in the head's
 * coordinates, where y grows downwards and the neck joint is at 0. The lasting mood picks brows
 * and mouth from tables, and the passing expression overrides parts of that choice. Robots and
 * skulls leave drawFace early with faces of their own, while the other heads go through eyes,
 * brows, then nose and mouth. The strings are joined in drawing order, so later shapes cover
 * earlier ones.
 */
import type { Color } from '../../art/color.ts';
import { darker } from '../../art/color.ts';
import { box, disc, fineline, line, OUTLINE, outlineStroke, oval, path } from '../../art/shapes.ts';
import type { AnimalExpression } from '../faces.ts';
import type { HeadKind } from './head.ts';

/** Permanent character of a face. */
export type Mood = 'calm' | 'glad' | 'angry' | 'sad' | 'sly' | 'wild';
/** Temporary changes of a face during moves. */
export type Expression = AnimalExpression | 'happy' | 'shout';

/**
 * Two strokes per mood, left brow first. Since y grows downwards, the angry left brow falls from
 * (10, -50) to (26, -43) towards the nose. Wild shares the angry brows and differs by its mouth.
 */
const browPaths: Readonly<Record<Mood, string>> = {
  calm: 'M11 -48 q7 -4 14 -1 M34 -49 q5 -3 10 0',
  glad: 'M11 -49 q7 -6 14 -2 M34 -51 q5 -3 9 1',
  angry: 'M10 -50 l16 7 M46 -51 l-12 8',
  sad: 'M10 -44 q8 -5 14 -9 M35 -53 q4 5 9 7',
  sly: 'M10 -47 l15 3 M34 -49 q6 -6 10 -4',
  wild: 'M10 -50 l16 7 M46 -51 l-12 8',
};

/**
 * Finished markup, built once when the module loads, so none of these mouths can depend on the
 * look of a figure. A control point below the ends makes a smile, as in calm, and one above them a
 * frown.
 */
const mouthsByMood: Readonly<Record<Mood, string>> = {
  calm: line('M24 -16 q6 5 12 0', OUTLINE, 3),
  glad: path('M20 -19 q9 3 20 -1 q-1 12 -11 12 q-8 0 -9 -11z', '#8e2f2f', fineline),
  angry: line('M24 -13 q7 -5 13 0', OUTLINE, 3.2),
  sad: line('M24 -12 q6 -6 12 0', OUTLINE, 3),
  sly: line('M22 -14 q9 4 17 -5', OUTLINE, 3.2),
  wild:
    path('M16 -19 q14 4 27 -1 q1 14 -13 14 q-13 0 -14 -13z', '#6d2230', fineline) +
    path('M20 -18 l3 6 3 -5z M34 -18 l3 6 3 -6z', '#ffffff'),
};

const shoutingMouth = path('M21 -21 q9 -5 18 0 q4 14 -8 16 q-13 -2 -10 -16z', '#8e2f2f', fineline);

/**
 * An expression without an entry keeps its eyes open. The robot face draws from this table too, so
 * a changed path also shows on its screen.
 */
const closedEyePaths: Readonly<Partial<Record<Expression, string>>> = {
  blink: 'M12 -31 q7 5 14 0 M34 -31 q5 4 10 0',
  hurt: 'M13 -39 l11 7 -11 7 M45 -39 l-9 7 9 7',
  dead: 'M13 -39 l12 13 m0 -13 l-12 13 M34 -39 l10 13 m0 -13 l-10 13',
  happy: 'M12 -29 q7 -11 14 0 M34 -29 q5 -10 10 0',
};

interface FaceLook {
  readonly head: HeadKind;
  readonly mood: Mood;
  readonly skinColor: Color;
  readonly hairColor: Color;
  /** By default, eyes are dark and those of robots shine. */
  readonly eyeColor?: Color;
}

/** Draws eyes, brows and mouth in the coordinates of the head. */
export function drawFace(look: FaceLook, expression: Expression): string {
  // An undefined eye colour is passed on as it is, so the robot's own bright default applies and
  // not the dark one of drawEyes.
  if (look.head === 'robot') return robotFace(expression, look.eyeColor);
  if (look.head === 'skull') return skullFace(expression, look.mood);
  const eyes = drawEyes(look, expression);
  const brows = drawBrows(look, expression);
  const noseAndMouth = drawNoseAndMouth(look, expression);
  return eyes + brows + noseAndMouth;
}

function drawEyes({ head, mood, eyeColor = OUTLINE }: FaceLook, expression: Expression): string {
  // This test comes before the head kinds, so a blinking alien or zombie gets the same strokes as
  // a human, in the outline colour whatever its eye colour.
  const closedEyes = closedEyePaths[expression];
  if (closedEyes) return line(closedEyes, OUTLINE, 3.6);
  if (head === 'alien') return alienEyes(eyeColor);
  if (head === 'zombie') return ZOMBIE_EYES;
  // Angry and sly eyes are narrowed: the vertical size 9 becomes 9 * 0.82 = 7.38, while the width
  // stays.
  const openness = mood === 'angry' || mood === 'sly' ? 0.82 : 1;
  return normalEyes(eyeColor, openness);
}

function drawBrows({ head, mood, hairColor }: FaceLook, expression: Expression): string {
  if (head === 'alien') return '';
  // Pain shows sad brows whatever the mood. Other expressions leave the brows as the mood set
  // them.
  const browPath = browPaths[expression === 'hurt' ? 'sad' : mood];
  return line(browPath, darker(hairColor, 0.25), 4);
}

function drawNoseAndMouth({ head, mood, skinColor }: FaceLook, expression: Expression): string {
  switch (head) {
    // Their snouts belong to the head.
    case 'pig':
    // With no mouth drawn here, a shouting pig or ox looks the same as a neutral one.
    case 'ox':
      return '';
    case 'chick':
      return drawBeak(expression);
    case 'cat':
      return path('M29 -24 h7 l-3.5 4z', '#e8766f') + drawMouth(mood, expression, skinColor);
    default:
      return drawMouth(mood, expression, skinColor);
  }
}

function normalEyes(color: Color, openness: number): string {
  const left = oval(19, -32, 6, 9 * openness, color);
  // The right eye is narrower because the head is turned to the right and this is its far side.
  const right = oval(39, -32, 4.8, 9 * openness, color);
  const gleams = disc(21.2, -36, 2.5, '#ffffff') + disc(40.6, -36, 2.1, '#ffffff');
  const reflection = oval(17.5, -27.5, 2, 1.6, '#ffffff', ' opacity=".35"');
  return left + right + gleams + reflection;
}

function alienEyes(color: Color): string {
  const left = oval(17, -36, 9, 14, color) + disc(20, -42, 3.5, '#ffffff');
  const right = oval(39, -36, 6.5, 13, color) + disc(41, -42, 2.8, '#ffffff');
  // The gleams are inside the groups and turn with their eyes. The opposite angles lean the tops
  // of the eyes towards each other.
  return `<g transform="rotate(14 18 -38)">${left}</g><g transform="rotate(-14 40 -38)">${right}</g>`;
}

/**
 * Read by drawEyes above, which works because no face is drawn until this module has finished
 * loading.
 */
const ZOMBIE_EYES =
  disc(18, -33, 10, '#fff6cf', fineline) +
  disc(39, -34, 7.5, '#fff6cf', fineline) +
  disc(20, -32, 3.2, OUTLINE) +
  disc(40, -33, 2.8, OUTLINE);

function drawBeak(expression: Expression): string {
  const isOpen = expression === 'shout' || expression === 'hurt' || expression === 'happy';
  // The lower half goes first, so that the upper beak covers the place where they join.
  const lower = isOpen ? path('M26 -20 Q34 2 48 -5 L44 -20 Z', '#e07a1c', outlineStroke(3.5)) : '';
  const upper = path('M22 -22 Q36 -34 60 -17 Q42 -8 26 -12 Q20 -15 22 -22 Z', '#ff9f2e', outlineStroke(3.5));
  return lower + upper;
}

function drawMouth(mood: Mood, expression: Expression, skinColor: Color): string {
  // The expression is tested before the mood. Neutral and blink match none of these cases and fall
  // through to the mouth of the mood.
  if (expression === 'shout' || expression === 'hurt') return shoutingMouth;
  if (expression === 'happy') return mouthsByMood.glad;
  if (expression === 'dead') return line('M24 -13 q3 -4 6 0 t6 0', darker(skinColor, 0.6), 3);
  return mouthsByMood[mood];
}

/** Draws a face of light on the screen of a robot. */
function robotFace(expression: Expression, color: Color = '#6ff2ff'): string {
  const openEyes = box(10, -46, 12, 14, 5, color) + box(33, -46, 10, 14, 4, color);
  switch (expression) {
    case 'neutral':
      return openEyes + line('M18 -25 h16', color, 3);
    case 'shout':
      return openEyes + box(18, -27, 18, 6, 3, color);
    case 'blink':
      // The slits lie near the middle of the open eyes, which reach from y -46 to -32. The mouth
      // goes out during a blink as well.
      return box(10, -40, 12, 4, 2, color) + box(33, -40, 10, 4, 2, color);
    // These faces have only eyes, no mouth.
    case 'hurt':
    case 'dead':
    case 'happy':
      // The table is partial, hence the assertion. It holds because these three expressions have
      // entries, and a case added here needs one too.
      return line(closedEyePaths[expression]!, color, 4);
  }
}

function skullFace(expression: Expression, mood: Mood): string {
  const eyeSockets = oval(15, -36, 10, 12, OUTLINE) + oval(39, -36, 7, 11, OUTLINE);
  const nose = path('M26 -22 l4 -7 4 7z', OUTLINE);
  // Empty sockets stand for closed eyes. The remaining expressions look alike on a skull, and its
  // teeth are part of the head.
  if (expression === 'dead' || expression === 'blink') return eyeSockets + nose;
  const glowColor = mood === 'angry' || mood === 'wild' ? '#ff5a3c' : '#ffffff';
  const pupils = disc(17, -35, 3.6, glowColor) + disc(40, -35, 3, glowColor);
  return eyeSockets + nose + pupils;
}
