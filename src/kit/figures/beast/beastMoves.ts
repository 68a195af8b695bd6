/*
 * Builds the named animations of a four-legged beast from three of its proportions, and beast.ts
 * attaches the result to the body. Each move maps bone names to curves, which are waves, foot
 * cycles, constants or lists with one value per pose. `rear` is the root bone of the back, so its
 * shift or tilt carries the front, neck, head and tail along. Positive y points down, so a jump
 * uses negative values. Looping moves are made of constants, foot cycles and whole numbers of
 * waves, while the others use pose lists that start from the same resting posture.
 */
import { wave } from '../animationCurve.ts';
import type { Stride } from '../footCycle.ts';
import { footCycle } from '../footCycle.ts';
import type { BoneCurves, Move, PropertyCurves } from '../Move.ts';
import type { BeastProportions } from './beastProportions.ts';

/** Gives both rear paws the same curves, and both front paws. */
const pawPairs = (rear: PropertyCurves, front: PropertyCurves): BoneCurves => ({
  farRearFoot: rear,
  nearRearFoot: rear,
  farFrontFoot: front,
  nearFrontFoot: front,
});

/** All moves of a beast. Distances depend on the length of its legs. */
export function beastMoves({
  legLength,
  backLength,
  girth,
}: BeastProportions): Readonly<Record<string, Move>> {
  // The distances below are made for legs of 34 px.
  const legScale = legLength / 34;
  // Scales the stride with the legs, so that short and long legs swing through similar angles: a
  // dog with legs of 30 px gets a scale of 0.88 and strides of about 26 px, a horse with 56 px
  // gets 1.65 and about 49 px. The walk below spaces its four feet a quarter of a cycle apart, in
  // the order near rear, near front, far rear, far front. With a ground share of 0.6 per foot, 4 ×
  // 0.6 = 2.4 feet are down on average.
  const walk: Stride = { length: 30 * legScale, liftHeight: 8 * legScale, groundTimeShare: 0.6 };
  // A run has longer and higher strides than the walk, and each foot spends less of the cycle on
  // the ground. The move pairs the feet: the rear ones are 0.1 of a cycle apart, and the front
  // ones follow half a cycle after them. With a share of 0.36, each pair covers 0.1 + 0.36 = 0.46
  // of the cycle, which leaves two short gaps of 0.04 in which no foot is down.
  const run: Stride = {
    length: 52 * legScale,
    liftHeight: 15 * legScale,
    groundTimeShare: 0.36,
    tiltAngle: 60,
  };
  /** How far the hips move down until the belly is on the ground. */
  const lyingHipsY = legLength - girth * 0.26;
  // In a move with `poseMoments`, every list needs exactly one value per pose, because `valueAt`
  // throws on a different length. Lists start and end at rest, with the tail at 28 degrees as in
  // `stand`, so moves join without a jump; only `die` ends in another posture and keeps its last
  // look. Waves in loops need whole `cycles`, or the value would jump at the restart. The `hit`
  // events lie exactly on the pose where the body is furthest forward: 0.46 of 480 ms is about 221
  // ms into a bite.
  return {
    stand: {
      ms: 2200,
      loops: true,
      bones: {
        rear: { y: wave(0.8, { middle: 0.8, delay: 0.5 }) },
        front: { scaleY: wave(0.02, { middle: 1.01 }), rotation: wave(0.8, { delay: 0.2 }) },
        head: { rotation: wave(2.5, { delay: 0.3 }), y: wave(1, { delay: 0.2 }) },
        tail: { rotation: wave(14, { middle: 28, cycles: 2 }) },
      },
      lookChanges: { face: { 0.62: 'blink', 0.68: '' } },
    },
    walk: {
      ms: 760,
      loops: true,
      bones: {
        nearRearFoot: footCycle(walk),
        nearFrontFoot: footCycle(walk, { delay: 0.25 }),
        farRearFoot: footCycle(walk, { delay: 0.5 }),
        farFrontFoot: footCycle(walk, { delay: 0.75 }),
        rear: { y: wave(1.5, { middle: 1, cycles: 2, delay: 0.1 }), rotation: wave(1.5, { delay: 0.2 }) },
        front: { rotation: wave(2, { cycles: 2, delay: 0.3 }) },
        neck: { rotation: wave(4, { cycles: 2, delay: 0.1 }) },
        head: {
          rotation: wave(3, { middle: 2, cycles: 2, delay: 0.3 }),
          y: wave(1.5, { cycles: 2, delay: 0.1 }),
        },
        tail: { rotation: wave(8, { middle: 20 }) },
      },
    },
    run: {
      ms: 420,
      loops: true,
      bones: {
        nearRearFoot: footCycle(run),
        farRearFoot: footCycle(run, { delay: 0.1 }),
        nearFrontFoot: footCycle(run, { delay: 0.5 }),
        farFrontFoot: footCycle(run, { delay: 0.6 }),
        rear: {
          y: wave(6 * legScale, { middle: -5 * legScale, delay: 0.1 }),
          rotation: wave(9, { delay: 0.85 }),
        },
        front: { rotation: wave(11, { delay: 0.35 }) },
        neck: { rotation: wave(8, { middle: 8, delay: 0.4 }) },
        head: { rotation: wave(6, { middle: 4, delay: 0.5 }) },
        tail: { rotation: wave(12, { middle: 8, delay: 0.3 }) },
      },
    },
    jump: {
      ms: 700,
      // Stands, crouches, pushes off, is in the air, comes down, lands, stands.
      poseMoments: [0, 0.18, 0.34, 0.52, 0.74, 0.86, 1],
      bones: {
        rear: { y: [0, 8, -20, -46, -16, 8, 0], rotation: [0, 4, -26, 0, 20, 2, 0] },
        front: { rotation: [0, -8, 6, 4, -8, -4, 0] },
        head: { rotation: [0, 10, -18, 0, 14, 8, 0] },
        tail: { rotation: [28, 0, 50, 20, -10, 20, 28] },
        ...pawPairs(
          { x: [0, 0, -6, -16, 6, 0, 0], y: [0, 0, 0, -40, -18, 0, 0], rotation: [0, 0, 40, 50, 0, 0, 0] },
          { x: [0, 0, 12, 14, 4, 0, 0], y: [0, 0, -34, -46, 0, 0, 0], rotation: [0, 0, 40, 20, 0, 0, 0] },
        ),
      },
    },
    /** Crouches, then bites. */
    bite: {
      ms: 480,
      poseMoments: [0, 0.3, 0.46, 0.62, 1],
      bones: {
        rear: { x: [0, -9, 16, 12, 0], y: [0, 7, 1, 1, 0], rotation: [0, -5, 4, 3, 0] },
        front: { rotation: [0, 7, -6, -3, 0] },
        neck: { rotation: [0, -18, 26, 16, 0] },
        head: { rotation: [0, -16, 12, 6, 0], x: [0, -5, 10, 6, 0] },
        tail: { rotation: [28, -10, 50, 40, 28] },
        ...pawPairs({ x: [0, 0, 2, 2, 0] }, { x: [0, 0, 20, 18, 0], y: [0, 0, 0, 0, 0] }),
      },
      lookChanges: { face: { 0.2: 'bite', 0.52: '' } },
      events: { 0.46: 'hit' },
    },
    /** Attacks with the horns, tusks or forehead. */
    ram: {
      ms: 560,
      poseMoments: [0, 0.34, 0.5, 0.66, 1],
      bones: {
        rear: { x: [0, -14, 22, 14, 0], y: [0, 6, 1, 1, 0], rotation: [0, 3, 5, 2, 0] },
        front: { rotation: [0, 4, -8, -2, 0] },
        neck: { rotation: [0, 24, 34, -10, 0] },
        head: { rotation: [0, 34, 26, -20, 0], y: [0, 5, 3, -4, 0] },
        tail: { rotation: [28, 50, 0, 20, 28] },
        ...pawPairs({ x: [0, -4, 6, 6, 0] }, { x: [0, -6, 24, 20, 0] }),
      },
      events: { 0.5: 'hit' },
    },
    eat: {
      ms: 900,
      loops: true,
      bones: {
        front: { rotation: 7 },
        neck: { rotation: 52 },
        head: {
          rotation: wave(5, { middle: 30, cycles: 2 }),
          x: wave(1, { middle: 4, cycles: 2 }),
          y: wave(2, { middle: legLength * 0.8, cycles: 2 }),
        },
        tail: { rotation: wave(16, { middle: 28 }) },
      },
    },
    hit: {
      ms: 400,
      poseMoments: [0, 0.2, 0.45, 0.7, 1],
      bones: {
        rear: { x: [0, -10, -7, -2, 0], y: [0, 4, 2, 1, 0], rotation: [0, -7, 3, 0, 0] },
        front: { rotation: [0, -8, 5, 0, 0] },
        head: { rotation: [0, -24, 12, -4, 0] },
        tail: { rotation: [28, 60, 0, 34, 28] },
      },
      lookChanges: { face: { 0: 'hurt', 0.8: '' } },
    },
    die: {
      ms: 900,
      // Stands, is thrown back, falls, bounces, falls again, lies.
      poseMoments: [0, 0.2, 0.5, 0.62, 0.76, 1],
      bones: {
        rear: {
          x: [0, -8, -8, -8, -8, -8],
          y: [0, -6, lyingHipsY, lyingHipsY - 4, lyingHipsY, lyingHipsY],
          rotation: [0, -8, 2, 0, 1, 1],
        },
        front: { rotation: [0, -10, 2, -3, 1, 1] },
        neck: { rotation: [0, -20, 60, 50, 62, 60] },
        head: {
          rotation: [0, -20, 24, 8, 20, 18],
          y: [0, 0, girth * 0.14, girth * 0.1, girth * 0.16, girth * 0.16],
          x: [0, 0, 6, 6, 6, 6],
        },
        tail: { rotation: [28, 60, -20, 0, -8, -8] },
        ...pawPairs(
          {
            x: [0, 0, -backLength * 0.3, -backLength * 0.34, -backLength * 0.34, -backLength * 0.34],
            rotation: [0, 0, 40, 50, 50, 50],
          },
          {
            x: [0, 0, backLength * 0.34, backLength * 0.4, backLength * 0.4, backLength * 0.4],
            rotation: [0, 0, -20, -24, -24, -24],
          },
        ),
      },
      lookChanges: { face: { 0: 'hurt', 0.45: 'dead' } },
    },
  };
}
