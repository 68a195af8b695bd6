/*
 * Holds the measurements and drawings of the crawling animals, and derives the placement of their
 * legs from them. Each drawing is made around the middle of the body and faces right, with parts
 * joined from back to front because later markup covers earlier markup. The measurements feed the
 * skeleton as well as the moves, so they have to agree with each other and with the drawing. Legs,
 * claws and tail are not drawn here, since they have slots of their own.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { line, OUTLINE, oval, path } from '../../art/shapes.ts';
import type { Eye } from '../faces.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';

export interface CrawlerShape {
  readonly color: Color;
  /**
   * Returns only the body. Eyes and mouth are separate fields because the face is redrawn for each
   * expression.
   */
  readonly draw: (color: Color) => string;
  readonly eyes: readonly Eye[];
  readonly mouth: string;
  /** From the middle of the body to the top of its back. */
  readonly backHeight: number;
  /**
   * Must be at least 2, because legsOf divides by one less than this number.
   */
  readonly legsPerSide: number;
  /** From the ground to the middle of the body. */
  readonly bodyCenterHeight: number;
  /**
   * Offset of the first and last leg from the middle, before it is scaled down for the hips and
   * for the feet.
   */
  readonly legSpread: number;
  /**
   * Length of the thigh and also of the shin. Twice this value must exceed the distance from hip
   * to foot, or the leg cannot reach. For a spider's outer near leg that distance is about 34.5,
   * and the leg has 48.
   */
  readonly halfLegLength: number;
  readonly legWidth: number;
  readonly hasClaws?: boolean;
  /** Has a tail with a sting. */
  readonly hasSting?: boolean;
}

/**
 * Using satisfies checks every entry but keeps the exact keys, from which the names of the kinds
 * are derived.
 */
export const crawlerShapes = {
  spider: {
    color: '#6a4f8a',
    // The top of the abdomen is at y -40, which is the backHeight of 40 below. When the drawing
    // gets taller, that number has to follow, or the dead animal sinks into the ground or floats.
    draw: (color) => {
      const marks = path('M-26 -26 l7 9 -7 9 -7 -9z M-26 -6 l5 7 -5 7 -5 -7z', lighter(color, 0.45));
      const abdomen = shadedPath(
        'M-56 -10 Q-54 -40 -22 -40 Q6 -38 6 -8 Q2 16 -24 16 Q-54 14 -56 -10 Z',
        color,
        {
          depth: 5,
          inside: marks,
        },
      );
      const head = shadedPath('M-6 -4 Q-6 -24 16 -24 Q38 -22 38 -2 Q34 16 14 16 Q-6 14 -6 -4 Z', color, {
        depth: 4,
      });
      // The head overlaps the front of the abdomen, so it comes last.
      return abdomen + head;
    },
    eyes: [
      { x: 12, y: -11, r: 6 },
      { x: 28, y: -11, r: 5.4 },
    ],
    mouth: 'M15 2 q6 4 11 0',
    backHeight: 40,
    legsPerSide: 4,
    bodyCenterHeight: 33,
    legSpread: 40,
    halfLegLength: 24,
    legWidth: 5,
  },
  crab: {
    color: '#ee5f45',
    draw: (color) => {
      // The stalks run from y -18 up to -34 at x -6 and 16. The eyes use the same x values and sit
      // at -38, so move them together.
      const eyeStalks = lineWithOutline('M-6 -18 v-16 M16 -18 v-16', color, 3, 8);
      // Reaches down to 22, past the lower edge of the shell at 16, so it has to be passed as the
      // inside of the shell.
      const belly = oval(4, 14, 34, 8, lighter(color, 0.5));
      const gleam = line('M-24 -14 q8 -6 20 -6', '#ffffff', 4.5, 0.5);
      const shell = shadedPath('M-42 -6 Q-34 -26 4 -26 Q44 -26 50 -6 Q44 16 4 16 Q-36 16 -42 -6 Z', color, {
        depth: 5,
        inside: belly + gleam,
      });
      return eyeStalks + shell;
    },
    eyes: [
      { x: -6, y: -38, r: 7.5 },
      { x: 16, y: -38, r: 7 },
    ],
    mouth: 'M0 -4 q6 5 12 0',
    backHeight: 28,
    legsPerSide: 3,
    bodyCenterHeight: 22,
    legSpread: 38,
    halfLegLength: 18,
    legWidth: 6,
    hasClaws: true,
  },
  beetle: {
    color: '#3f8f5a',
    draw: (color) => {
      const feelers = line('M32 -12 q10 -16 22 -14 M26 -14 q4 -16 14 -20', OUTLINE, 4);
      const headPath = 'M12 -2 Q12 -20 28 -20 Q46 -18 46 0 Q42 14 26 14 Q12 12 12 -2 Z';
      const head = shadedPath(headPath, darker(color, 0.45), { depth: 3 });
      const wingSeam = line('M-10 -40 Q-16 -14 -12 12', darker(color, 0.35), 4);
      const gleam = line('M-34 -18 q4 -10 14 -12', '#ffffff', 5, 0.6);
      const wingCase = shadedPath('M-48 4 Q-46 -36 -10 -36 Q24 -36 24 4 Q-10 16 -48 4 Z', color, {
        depth: 5,
        inside: wingSeam + gleam,
      });
      // The wing case begins its front edge at x 24 and the head starts at 12, so the case hides
      // the back of the head.
      return feelers + head + wingCase;
    },
    eyes: [{ x: 33, y: -4, r: 5.5 }],
    mouth: 'M34 7 q5 2 8 -2',
    backHeight: 36,
    legsPerSide: 3,
    bodyCenterHeight: 22,
    legSpread: 30,
    halfLegLength: 17,
    legWidth: 5,
  },
  ant: {
    color: '#c05a3c',
    draw: (color) => {
      const feelers = line('M30 -20 q6 -16 18 -16 M24 -20 q2 -16 12 -22', OUTLINE, 4);
      const rings = line('M-40 -24 v38 M-28 -24 v36', darker(color, 0.3), 3.5);
      const abdomen = shadedPath(
        'M-56 -6 Q-52 -26 -32 -24 Q-14 -20 -16 -2 Q-22 14 -38 12 Q-54 10 -56 -6 Z',
        color,
        { depth: 4, inside: rings },
      );
      const middlePath = 'M-18 -4 Q-16 -16 -2 -16 Q12 -14 12 -2 Q8 8 -4 8 Q-18 6 -18 -4 Z';
      const middle = shadedPath(middlePath, color, { depth: 3 });
      const headPath = 'M6 -8 Q8 -28 26 -28 Q46 -26 46 -6 Q42 10 24 10 Q6 8 6 -8 Z';
      const head = shadedPath(headPath, color, { depth: 4 });
      // Each part overlaps the one before it by a few units, which hides the joints between the
      // three.
      return feelers + abdomen + middle + head;
    },
    eyes: [
      { x: 22, y: -11, r: 5.6 },
      { x: 37, y: -11, r: 5 },
    ],
    mouth: 'M26 1 q5 3 10 0',
    backHeight: 28,
    legsPerSide: 3,
    bodyCenterHeight: 26,
    legSpread: 26,
    halfLegLength: 20,
    legWidth: 4.5,
  },
  scorpion: {
    color: '#b0753a',
    draw: (color) => {
      const ringPaths = 'M-28 -20 q-5 16 0 34 M-12 -22 q-5 18 0 38 M4 -22 q-5 18 0 38';
      const rings = line(ringPaths, darker(color, 0.3), 3.5);
      // Reaches left to x -46, beyond the root of the tail at -38. The tail has an earlier slot,
      // so the body hides where it begins.
      return shadedPath('M-46 0 Q-44 -20 -10 -22 Q34 -24 40 -4 Q34 14 -8 14 Q-42 14 -46 0 Z', color, {
        depth: 4,
        inside: rings,
      });
    },
    eyes: [
      { x: 18, y: -8, r: 5.6 },
      { x: 32, y: -7, r: 5 },
    ],
    mouth: 'M22 4 q5 3 10 0',
    backHeight: 22,
    legsPerSide: 3,
    bodyCenterHeight: 22,
    legSpread: 30,
    halfLegLength: 18,
    legWidth: 5,
    hasClaws: true,
    hasSting: true,
  },
} satisfies Record<string, CrawlerShape>;

/**
 * One leg as the skeleton, the slots and the moves see it. The name connects them, and the offset
 * decides where hip and foot go.
 */
export interface CrawlerLeg {
  /** The prefix of its bones, such as `far0`. */
  readonly name: string;
  /**
   * Decides the height of the hip, the shade, the place in the drawing order and the half of the
   * walking cycle.
   */
  readonly side: 'far' | 'near';
  /** Counts the legs on one side, from back to front. */
  readonly index: number;
  /** Horizontal distance from the middle of the body. */
  readonly offset: number;
}

/** Returns all legs. Those on the far side come first. */
export const legsOf = ({ legsPerSide, legSpread }: CrawlerShape): readonly CrawlerLeg[] =>
  (['far', 'near'] as const).flatMap((side) =>
    Array.from({ length: legsPerSide }, (_, index) => {
      /** 0 for the last leg, 1 for the first one. */
      const progress = index / (legsPerSide - 1);
      // Maps progress from 0 to 1 onto -legSpread to legSpread. Four legs with a spread of 40 get
      // about -40, -13.3, 13.3 and 40, while the middle one of three legs gets 0.
      return { name: `${side}${index}`, side, index, offset: legSpread * (2 * progress - 1) };
    }),
  );
