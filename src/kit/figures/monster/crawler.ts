import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, groundShadow, line, OUTLINE, oval, path } from '../../art/shapes.ts';
import type { Body, Parts } from '../Body.ts';
import { shadowBone } from '../Body.ts';
import { wave } from '../curve.ts';
import type { Eye } from '../faces.ts';
import { allEyes, faceLooks } from '../faces.ts';
import { legBones, legLimb } from '../leg.ts';
import type { BoneCurves, Move } from '../Move.ts';
import { namesOf } from '../namesOf.ts';
import { cord, solid } from '../solid.ts';
import { step } from '../step.ts';

interface CrawlerShape {
  readonly color: Color;
  readonly draw: (color: Color) => string;
  readonly eyes: readonly Eye[];
  readonly mouth: string;
  /** How far the back is above the middle of the body. */
  readonly back: number;
  /** Legs on each side. */
  readonly legs: number;
  /** How high the body is carried, how far the legs stand out, and how long each half of them is. */
  readonly height: number;
  readonly spread: number;
  readonly reach: number;
  readonly legWidth: number;
  readonly claws?: boolean;
  /** Over the back, for a scorpion. */
  readonly sting?: boolean;
}

const shapes = {
  spider: {
    color: '#6a4f8a',
    draw: (c) =>
      solid('M-56 -10 Q-54 -40 -22 -40 Q6 -38 6 -8 Q2 16 -24 16 Q-54 14 -56 -10 Z', c, {
        depth: 5,
        inside: path('M-26 -26 l7 9 -7 9 -7 -9z M-26 -6 l5 7 -5 7 -5 -7z', lighter(c, 0.45)),
      }) + solid('M-6 -4 Q-6 -24 16 -24 Q38 -22 38 -2 Q34 16 14 16 Q-6 14 -6 -4 Z', c, { depth: 4 }),
    eyes: [
      { x: 12, y: -11, r: 6 },
      { x: 28, y: -11, r: 5.4 },
    ],
    mouth: 'M15 2 q6 4 11 0',
    back: 40,
    legs: 4,
    height: 33,
    spread: 40,
    reach: 24,
    legWidth: 5,
  },
  crab: {
    color: '#ee5f45',
    draw: (c) =>
      cord('M-6 -18 v-16 M16 -18 v-16', c, 3, 8) +
      solid('M-42 -6 Q-34 -26 4 -26 Q44 -26 50 -6 Q44 16 4 16 Q-36 16 -42 -6 Z', c, {
        depth: 5,
        inside: oval(4, 14, 34, 8, lighter(c, 0.5)) + line('M-24 -14 q8 -6 20 -6', '#ffffff', 4.5, 0.5),
      }),
    eyes: [
      { x: -6, y: -38, r: 7.5 },
      { x: 16, y: -38, r: 7 },
    ],
    mouth: 'M0 -4 q6 5 12 0',
    back: 28,
    legs: 3,
    height: 22,
    spread: 38,
    reach: 18,
    legWidth: 6,
    claws: true,
  },
  beetle: {
    color: '#3f8f5a',
    draw: (c) =>
      line('M32 -12 q10 -16 22 -14 M26 -14 q4 -16 14 -20', OUTLINE, 4) +
      solid('M12 -2 Q12 -20 28 -20 Q46 -18 46 0 Q42 14 26 14 Q12 12 12 -2 Z', darker(c, 0.45), { depth: 3 }) +
      solid('M-48 4 Q-46 -36 -10 -36 Q24 -36 24 4 Q-10 16 -48 4 Z', c, {
        depth: 5,
        inside:
          line('M-10 -40 Q-16 -14 -12 12', darker(c, 0.35), 4) +
          line('M-34 -18 q4 -10 14 -12', '#ffffff', 5, 0.6),
      }),
    eyes: [{ x: 33, y: -4, r: 5.5 }],
    mouth: 'M34 7 q5 2 8 -2',
    back: 36,
    legs: 3,
    height: 22,
    spread: 30,
    reach: 17,
    legWidth: 5,
  },
  ant: {
    color: '#c05a3c',
    draw: (c) =>
      line('M30 -20 q6 -16 18 -16 M24 -20 q2 -16 12 -22', OUTLINE, 4) +
      solid('M-56 -6 Q-52 -26 -32 -24 Q-14 -20 -16 -2 Q-22 14 -38 12 Q-54 10 -56 -6 Z', c, {
        depth: 4,
        inside: line('M-40 -24 v38 M-28 -24 v36', darker(c, 0.3), 3.5),
      }) +
      solid('M-18 -4 Q-16 -16 -2 -16 Q12 -14 12 -2 Q8 8 -4 8 Q-18 6 -18 -4 Z', c, { depth: 3 }) +
      solid('M6 -8 Q8 -28 26 -28 Q46 -26 46 -6 Q42 10 24 10 Q6 8 6 -8 Z', c, { depth: 4 }),
    eyes: [
      { x: 22, y: -11, r: 5.6 },
      { x: 37, y: -11, r: 5 },
    ],
    mouth: 'M26 1 q5 3 10 0',
    back: 28,
    legs: 3,
    height: 26,
    spread: 26,
    reach: 20,
    legWidth: 4.5,
  },
  scorpion: {
    color: '#b0753a',
    draw: (c) =>
      solid('M-46 0 Q-44 -20 -10 -22 Q34 -24 40 -4 Q34 14 -8 14 Q-42 14 -46 0 Z', c, {
        depth: 4,
        inside: line('M-28 -20 q-5 16 0 34 M-12 -22 q-5 18 0 38 M4 -22 q-5 18 0 38', darker(c, 0.3), 3.5),
      }),
    eyes: [
      { x: 18, y: -8, r: 5.6 },
      { x: 32, y: -7, r: 5 },
    ],
    mouth: 'M22 4 q5 3 10 0',
    back: 22,
    legs: 3,
    height: 22,
    spread: 30,
    reach: 18,
    legWidth: 5,
    claws: true,
    sting: true,
  },
} satisfies Record<string, CrawlerShape>;

export type CrawlerKind = keyof typeof shapes;
export const crawlerKinds = namesOf(shapes);

export interface CrawlerLook {
  readonly color?: Color;
  readonly angry?: boolean;
}

const sides = ['far', 'near'] as const;
const CLAW = 'M-2 -4 Q10 -12 20 -10 Q16 -30 36 -32 Q52 -30 56 -14 L40 -18 L46 -4 Q30 4 20 0 Q8 6 -2 4 Z';

/** Where the legs of one side stand beside the middle, from behind to the front. */
const placesOf = ({ legs, spread }: CrawlerShape): number[] =>
  Array.from({ length: legs }, (_, i) => spread * ((2 * i) / (legs - 1) - 1));

/** Many-legged things that scuttle. */
export function crawler(kind: CrawlerKind = 'spider'): Body<CrawlerLook> {
  const shape: CrawlerShape = shapes[kind];
  const { height, reach, claws, sting } = shape;
  const places = placesOf(shape);
  const each = sides.flatMap((side) => places.map((place, i) => ({ name: `${side}${i}`, place, side })));
  return {
    box: [-52, -height - 40, 104, height + 40],
    bones: [
      { name: 'body', x: 0, y: -height },
      shadowBone('body'),
      ...each.flatMap(({ name, place, side }) => {
        const [x, y] = side === 'far' ? [place * 0.42 + 4, 2] : [place * 0.42, 9];
        return legBones(name, { parent: 'body', x, y }, reach, reach);
      }),
      ...(claws
        ? [
            { name: 'farClaw', parent: 'body', x: 40, y: -8 },
            { name: 'nearClaw', parent: 'body', x: 28, y: 4 },
          ]
        : []),
      ...(sting
        ? [
            { name: 'sting', parent: 'body', x: -38, y: -6 },
            { name: 'stingMiddle', parent: 'sting', x: 0, y: -24 },
            { name: 'stingEnd', parent: 'stingMiddle', x: 0, y: -22 },
          ]
        : []),
    ],
    limbs: each.map(({ name, place }) => legLimb(name, place < 0 ? -1 : 1)),
    slots: [
      { name: 'shadow', bone: 'shadow' },
      ...(claws ? [{ name: 'farClaw', bone: 'farClaw' }] : []),
      ...places.map((_, i) => ({ name: `far${i}`, bone: `far${i}Leg`, bends: [`far${i}Shin`] })),
      ...(sting ? [{ name: 'sting', bone: 'sting', bends: ['stingMiddle', 'stingEnd'] }] : []),
      { name: 'body', bone: 'body' },
      { name: 'face', bone: 'body' },
      ...places.map((_, i) => ({ name: `near${i}`, bone: `near${i}Leg`, bends: [`near${i}Shin`] })),
      ...(claws ? [{ name: 'nearClaw', bone: 'nearClaw' }] : []),
    ],
    moves: crawlerMoves(shape),
    draw: (look) => draw(shape, look),
  };
}

function draw(shape: CrawlerShape, look: CrawlerLook): Parts {
  const { eyes, mouth, legs, reach, legWidth, claws, sting } = shape;
  const color = look.color ?? shape.color;
  const legOf = (own: Color) => cord(`M0 0 v${reach * 2}`, own, legWidth, legWidth + 8);
  const parts: Record<string, string | null> = {
    shadow: groundShadow(46, 9),
    body: shape.draw(color),
    ...faceLooks(
      (mood) => allEyes(eyes, mood, { angry: look.angry, white: true }) + line(mouth, OUTLINE, 3.2),
    ),
  };
  for (let i = 0; i < legs; i++) {
    parts[`far${i}`] = legOf(darker(color, 0.25));
    parts[`near${i}`] = legOf(color);
  }
  if (claws) {
    parts.farClaw = solid(CLAW, darker(color, 0.2), { depth: 3 });
    parts.nearClaw = solid(CLAW, color, { depth: 3 });
  }
  if (sting)
    parts.sting =
      solid('M-7 2 Q-9 -40 -5 -62 L5 -62 Q9 -40 7 2 Z', color, {
        depth: 2,
        inside: line('M-10 -12 h20 M-10 -26 h20 M-10 -40 h20 M-10 -53 h20', darker(color, 0.3), 3),
      }) +
      solid('M-8 -60 Q-10 -76 2 -78 L14 -86 Q14 -70 8 -60 Q0 -54 -8 -60 Z', '#4a3a3c', { line: 4 }) +
      disc(0, -68, 2, '#ffffff');
  return parts;
}

function crawlerMoves(shape: CrawlerShape): Readonly<Record<string, Move>> {
  const { height, reach, legs, back } = shape;
  const places = placesOf(shape);
  /** Legs at rest hang straight down, through the ground: this brings their feet onto it. */
  const feet = (
    move: (
      place: number,
      delay: number,
      side: 'far' | 'near',
    ) => { x: number; y: number } | BoneCurves[string],
  ): BoneCurves =>
    Object.fromEntries(
      sides.flatMap((side) =>
        places.map((place, i) => [
          `${side}${i}Foot`,
          move(place, (i % 2 ? 0.5 : 0) + (side === 'far' ? 0.5 : 0), side),
        ]),
      ),
    );
  const lift = (side: 'far' | 'near') => height - reach * 2 - (side === 'far' ? 5 : 9);
  const up = (side: 'far' | 'near') => lift(side) - back - reach * 1.2;
  const standing = feet((place, _, side) => ({ x: place * 0.62, y: lift(side) }));
  const scuttle = (stride: number, rise: number): BoneCurves => {
    const foot = step({ stride, lift: rise, stands: 0.55 });
    return feet((place, delay, side) => {
      const { x, y } = foot(delay, place * 0.62)!;
      return { x, y: (moment) => lift(side) + (typeof y === 'function' ? y(moment) : 0) };
    });
  };
  const claws = (near: BoneCurves[string], far = near): BoneCurves =>
    shape.claws ? { nearClaw: near!, farClaw: far! } : {};
  const sting = (first: BoneCurves[string], second: BoneCurves[string], third = second): BoneCurves =>
    shape.sting ? { sting: first!, stingMiddle: second!, stingEnd: third! } : {};
  const raised = sting(
    { rotation: wave(-14, 3) },
    { rotation: wave(38, 4, 1, 0.2) },
    { rotation: wave(46, 5, 1, 0.35) },
  );
  const high = legs > 3 ? 5 : 3;
  return {
    stand: {
      ms: 1600,
      loops: true,
      bones: {
        ...standing,
        body: { y: wave(1, 2), rotation: wave(0, 1) },
        ...claws({ rotation: wave(-8, 7, 2) }),
        ...raised,
      },
      looks: { face: { 0.6: 'blink', 0.67: '' } },
    },
    walk: {
      ms: 440,
      loops: true,
      bones: {
        ...scuttle(22, 8),
        body: { y: wave(0, 1.6, 2), rotation: wave(0, 2) },
        ...claws({ rotation: wave(-14, 9) }),
        ...raised,
      },
    },
    run: {
      ms: 260,
      loops: true,
      bones: {
        ...scuttle(30, 10),
        body: { y: wave(-1, 2.4, 2), rotation: wave(2, 3) },
        ...claws({ rotation: wave(-20, 12) }),
        ...raised,
      },
    },
    bite: {
      ms: 480,
      poses: [0, 0.32, 0.48, 0.64, 1],
      bones: {
        ...standing,
        body: { x: [0, -12, 20, 13, 0], y: [0, -high, 2, 1, 0], rotation: [0, -14, 10, 5, 0] },
        ...claws({ rotation: [-8, -70, 14, 6, -8] }, { rotation: [-8, -84, 4, 0, -8] }),
        ...sting({ rotation: [-14, -30, 34, 20, -14] }, { rotation: [38, 24, 46, 40, 38] }),
      },
      events: { 0.48: 'hit' },
    },
    hit: {
      ms: 380,
      poses: [0, 0.22, 0.5, 0.75, 1],
      bones: {
        ...standing,
        body: { x: [0, -9, -5, -2, 0], y: [0, 6, -3, 1, 0], rotation: [0, -9, 4, -1, 0] },
        ...claws({ rotation: [-8, -60, 10, -16, -8] }),
        ...raised,
      },
      looks: { face: { 0: 'hurt', 0.8: '' } },
    },
    /** On its back, with the legs in the air. */
    die: {
      ms: 900,
      poses: [0, 0.25, 0.5, 0.64, 1],
      bones: {
        body: {
          x: [0, -4, -6, -6, -6],
          y: [0, -34, height - back, height - back - 5, height - back],
          rotation: [0, -70, -180, -186, -180],
        },
        ...feet((place, _, side) => ({
          x: [place * 0.62, place * 0.7, place * 0.34, place * 0.3, place * 0.3],
          y: [lift(side), lift(side) - 30, up(side), up(side) - 5, up(side)],
        })),
        ...claws({ rotation: [-8, -60, 30, 20, 24] }),
        ...sting({ rotation: [-14, 0, 60, 70, 70] }, { rotation: [38, 20, 10, 8, 8] }),
      },
      looks: { face: { 0: 'hurt', 0.4: 'dead' } },
    },
  };
}
