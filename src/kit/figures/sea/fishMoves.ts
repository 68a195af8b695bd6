import type { AnimationCurve } from '../animationCurve.ts';
import { wave } from '../animationCurve.ts';
import type { BoneCurves, Move, PropertyCurves } from '../Move.ts';

/** How far the body visibly bends in each style, relative to a whale. */
const bendScales = {
  /** The tail moves sideways: towards the viewer and back. */
  beats: 0.35,
  /** The tail moves up and down, like that of a whale. */
  rolls: 1,
  /** The whole body winds like a snake. */
  winds: 1.7,
};
export type SwimStyle = keyof typeof bendScales;

/** A wave that runs from the head to the tail. `strength` is 1 for normal swimming. */
const swimmingBody = (style: SwimStyle, strength: number): BoneCurves => ({
  body: {
    rotation: wave(1.5 * strength * bendScales[style], { delay: 0.1 }),
    y: wave(1.5 * strength, { delay: 0.3 }),
  },
  middle: bendingBone(style, 4 * strength, 0.3),
  rear: bendingBone(style, 9 * strength, 0.5),
  tail: bendingBone(style, 15 * strength, 0.68),
});

function bendingBone(style: SwimStyle, degrees: number, delay: number): PropertyCurves {
  const rotation = wave(degrees * bendScales[style], { delay });
  if (style !== 'beats') return { rotation };
  // A tail that moves sideways looks shorter whenever it points towards the viewer.
  const minLength = 1 - degrees * 0.04;
  return { rotation, scaleX: waveBetween(minLength, 1, delay) };
}

const waveBetween = (min: number, max: number, delay: number): AnimationCurve =>
  wave((max - min) / 2, { middle: (min + max) / 2, delay });

/** All moves of a fish or whale. */
export function fishMoves(style: SwimStyle): Readonly<Record<string, Move>> {
  const swim = (ms: number, strength: number): Move => ({
    ms,
    loops: true,
    bones: {
      ...swimmingBody(style, strength),
      side: {
        rotation: wave(16 * strength, { middle: 6 }),
        scaleY: wave(0.15, { middle: 0.85, delay: 0.3 }),
      },
    },
  });
  return {
    stand: { ...swim(1500, 0.55), lookChanges: { face: { 0.7: 'blink', 0.77: '' } } },
    swim: swim(760, 1),
    dash: swim(300, 1.35),
    eat: {
      ms: 460,
      poseMoments: [0, 0.3, 0.5, 0.65, 1],
      bones: {
        ...swimmingBody(style, 1.2),
        body: { x: [0, -9, 16, 12, 0], rotation: [0, 6, -8, 3, 0], scaleX: [1, 0.94, 1.08, 0.98, 1] },
      },
      lookChanges: { face: { 0.18: 'bite', 0.62: '' } },
      events: { 0.6: 'hit' },
    },
    hit: {
      ms: 380,
      poseMoments: [0, 0.25, 0.5, 0.75, 1],
      bones: {
        body: { x: [0, -10, -7, -3, 0], rotation: [0, -14, 10, -5, 0] },
        rear: { rotation: [0, 16, -14, 8, 0] },
        tail: { rotation: [0, 24, -22, 12, 0] },
        side: { rotation: [0, -30, 20, -10, 0] },
      },
      lookChanges: { face: { 0: 'hurt', 0.85: '' } },
    },
    /** Hangs from a fishing hook by its mouth and struggles. */
    caught: {
      ms: 520,
      loops: true,
      bones: {
        body: { rotation: wave(7, { middle: -78 }) },
        middle: { rotation: wave(9, { delay: 0.2 }) },
        rear: { rotation: wave(15, { delay: 0.38 }) },
        tail: { rotation: wave(24, { delay: 0.55 }) },
        side: { rotation: wave(26, { middle: -10, cycles: 2 }) },
      },
      lookChanges: { face: { 0: 'hurt' } },
    },
    die: {
      ms: 1100,
      poseMoments: [0, 0.2, 0.6, 0.8, 1],
      bones: {
        body: { rotation: [0, -16, -172, -184, -180], y: [0, 4, -8, -4, -5] },
        rear: { rotation: [0, 14, -10, 4, 2] },
        tail: { rotation: [0, 20, -16, 8, 4] },
        side: { rotation: [0, -30, 30, 10, 16] },
      },
      lookChanges: { face: { 0: 'hurt', 0.3: 'dead' } },
    },
  };
}
