/*
 * Describes how the dragon moves, as curves and poses for the bones of its skeleton. Looping moves
 * use waves that return to their beginning, and the others give each bone a list of values that
 * belong to the pose moments. Moves that do not steer the wings themselves take them from one of
 * two shared sets, folded or beating. Changes of the face and hit events are placed at fractions
 * of the duration, so they stay in step when a duration changes.
 */
import { wave } from '../animationCurve.ts';
import type { Stride } from '../footCycle.ts';
import { footCycle } from '../footCycle.ts';
import type { BoneCurves, Move } from '../Move.ts';

/**
 * Each foot is on the ground for 0.6 of the cycle. The feet are half a cycle apart, so both touch
 * the ground for 0.6 + 0.6 - 1 = 0.2 of it, which makes the walk heavy rather than springy.
 */
const stride: Stride = { length: 44, liftHeight: 14, groundTimeShare: 0.6, tiltAngle: 40 };

/**
 * The wings are not really folded, only shrunk to 0.72 and swaying by 3 degrees around -26 and -6.
 * The moves for fire and dying start from these same numbers, so change them there too, or the
 * wings jump when such a move begins.
 */
const foldedWings: BoneCurves = {
  nearWing: { rotation: wave(3, { middle: -26 }), scaleX: 0.72, scaleY: 0.72 },
  farWing: { rotation: wave(3, { middle: -6, delay: 0.1 }), scaleX: 0.72, scaleY: 0.72 },
};
/**
 * The near wing swings from -70 to 22 degrees and the far one from -40 to 44. The far wing lags
 * slightly, so that the two do not look like one shape.
 */
const beatingWings: BoneCurves = {
  nearWing: { rotation: wave(46, { middle: -24 }), scaleY: wave(0.1, { middle: 0.94 }) },
  farWing: { rotation: wave(42, { middle: 2, delay: 0.04 }), scaleY: wave(0.1, { middle: 0.9 }) },
};

/**
 * Lists of values need one entry per pose moment: five in most moves, six in the last. While
 * walking, hips, chest, neck and head sway twice per cycle, once for each step, with delays that
 * grow from 0.06 to 0.42, so the shake travels upwards. Hit events fall on a pose: the bite lands
 * at 0.5 of 620 ms, or 310 ms, when the hips are furthest forward. The flames appear at 480 ms,
 * just before their hit at 504 ms. When dying, the hips drop by 26, bounce to 23 and settle at 26
 * again.
 */
export const dragonMoves: Readonly<Record<string, Move>> = {
  stand: {
    ms: 2400,
    loops: true,
    bones: {
      ...foldedWings,
      hips: { y: wave(1, { middle: 1 }) },
      chest: { scaleX: wave(0.02, { middle: 1.01 }), rotation: wave(1.5, { delay: 0.15 }) },
      neck: { rotation: wave(3, { delay: 0.25 }) },
      head: { rotation: wave(3, { delay: 0.35 }) },
      tail1: { rotation: wave(4) },
      nearArm: { rotation: wave(5, { delay: 0.2 }) },
      farArm: { rotation: wave(5, { delay: 0.3 }) },
    },
    lookChanges: { face: { 0.6: 'blink', 0.65: '' } },
  },
  /** Each step shakes the body up to the head. */
  walk: {
    ms: 1000,
    loops: true,
    bones: {
      ...foldedWings,
      nearFoot: footCycle(stride, { centerX: 9 }),
      farFoot: footCycle(stride, { centerX: -9, delay: 0.5 }),
      hips: { y: wave(4, { middle: 1, cycles: 2, delay: 0.06 }), rotation: wave(3, { middle: 2 }) },
      chest: { rotation: wave(3, { middle: 3, cycles: 2, delay: 0.2 }) },
      neck: { rotation: wave(5, { middle: 4, cycles: 2, delay: 0.3 }) },
      head: { rotation: wave(4, { middle: 2, cycles: 2, delay: 0.42 }) },
      tail1: { rotation: wave(7, { middle: 2 }) },
      nearArm: { rotation: wave(14) },
      farArm: { rotation: wave(14, { delay: 0.5 }) },
    },
  },
  fly: {
    ms: 800,
    loops: true,
    bones: {
      ...beatingWings,
      hips: { y: wave(9, { middle: -60, delay: 0.45 }), rotation: wave(3, { middle: 16 }) },
      chest: { rotation: wave(3, { middle: 4, delay: 0.1 }) },
      neck: { rotation: wave(4, { middle: 8, delay: 0.2 }) },
      head: { rotation: wave(3, { middle: 4, delay: 0.3 }) },
      tail1: { rotation: wave(8, { middle: -16, delay: 0.1 }) },
      nearFoot: { x: -22, y: wave(8, { middle: -50, delay: 0.4 }), rotation: 50 },
      farFoot: { x: -22, y: wave(8, { middle: -50, delay: 0.4 }), rotation: 50 },
    },
  },
  bite: {
    ms: 620,
    poseMoments: [0, 0.34, 0.5, 0.66, 1],
    bones: {
      ...foldedWings,
      hips: { x: [0, -12, 14, 10, 0], y: [0, 5, 5, 4, 0], rotation: [0, -8, 10, 6, 0] },
      chest: { rotation: [0, -14, 20, 12, 0] },
      neck: { rotation: [0, -24, 34, 20, 0] },
      head: { rotation: [0, -18, 16, 8, 0] },
      tail1: { rotation: [0, -8, 16, 6, 0] },
      farFoot: { x: [0, 0, 16, 16, 0], y: [0, -6, 0, 0, 0] },
      nearArm: { rotation: [0, -40, 30, 20, 0] },
      farArm: { rotation: [0, -50, 20, 10, 0] },
    },
    lookChanges: { face: { 0.24: 'bite', 0.7: '' } },
    events: { 0.5: 'hit' },
  },
  /** Breathes in, then spits fire. */
  fire: {
    ms: 1200,
    poseMoments: [0, 0.3, 0.42, 0.75, 1],
    bones: {
      nearWing: {
        rotation: [-26, 20, -40, -34, -26],
        scaleX: [0.72, 1, 0.9, 0.84, 0.72],
        scaleY: [0.72, 1, 0.9, 0.84, 0.72],
      },
      farWing: {
        rotation: [-6, 40, -20, -14, -6],
        scaleX: [0.72, 1, 0.9, 0.84, 0.72],
        scaleY: [0.72, 1, 0.9, 0.84, 0.72],
      },
      hips: { x: [0, -10, 4, 2, 0], y: [0, 4, 4, 3, 0] },
      chest: { rotation: [0, -18, 10, 8, 0], scaleX: [1, 1.14, 0.98, 0.96, 1] },
      neck: { rotation: [0, -24, 22, 18, 0] },
      head: { rotation: [0, -24, 6, 3, 0], x: [0, -3, 5, 3, 0] },
      tail1: { rotation: [0, -8, 8, 4, 0] },
    },
    lookChanges: { face: { 0.3: 'bite', 0.4: 'fire', 0.76: '' } },
    events: { 0.42: 'hit' },
  },
  hit: {
    ms: 440,
    poseMoments: [0, 0.2, 0.48, 0.74, 1],
    bones: {
      ...foldedWings,
      hips: { x: [0, -9, -6, -2, 0], y: [0, 3, 2, 0, 0] },
      chest: { rotation: [0, -14, 4, -1, 0] },
      neck: { rotation: [0, -20, 12, -2, 0] },
      head: { rotation: [0, -26, 12, -3, 0] },
      nearArm: { rotation: [0, -50, 10, 0, 0] },
    },
    lookChanges: { face: { 0: 'hurt', 0.8: '' } },
  },
  die: {
    ms: 1400,
    poseMoments: [0, 0.22, 0.5, 0.6, 0.7, 1],
    bones: {
      hips: { x: [0, -8, -12, -12, -12, -12], y: [0, 0, 26, 23, 26, 26], rotation: [0, -14, 30, 26, 31, 30] },
      chest: { rotation: [0, -16, 26, 20, 27, 26] },
      neck: { rotation: [0, -26, 40, 30, 42, 40] },
      head: { rotation: [0, -40, 24, 8, 18, 16], y: [0, 0, 2, 0, 2, 2] },
      tail1: { rotation: [0, -8, -28, -32, -28, -28] },
      nearWing: {
        rotation: [-26, 30, -70, -56, -72, -70],
        scaleX: [0.72, 1, 0.9, 0.9, 0.9, 0.9],
        scaleY: [0.72, 1, 0.9, 0.9, 0.9, 0.9],
      },
      farWing: {
        rotation: [-6, 50, -40, -26, -42, -40],
        scaleX: [0.72, 1, 0.9, 0.9, 0.9, 0.9],
        scaleY: [0.72, 1, 0.9, 0.9, 0.9, 0.9],
      },
      nearFoot: { x: [0, 0, -10, -10, -10, -10] },
      farFoot: { x: [0, 0, 6, 6, 6, 6] },
      nearArm: { rotation: [0, -60, 20, 10, 20, 20] },
    },
    lookChanges: { face: { 0: 'hurt', 0.5: 'dead' } },
  },
};
