/*
 * Holds the poses and timing of moves as plain data, keyed by move name, with values for each bone
 * that a move changes. A value is fixed, a `wave` around a middle, or a list with one entry per
 * moment in `poseMoments`. Moves with `grips` tie `farHand` to the `held` bone and give no angles
 * for the far arm. `eat` has no grip, so it sets those angles itself.
 */
import { wave } from '../animationCurve.ts';
import type { Move } from '../Move.ts';

/**
 * A list needs as many values as its move's `poseMoments`, so adding a moment means extending each
 * list in that move. `cast` ends with the near arm at -36, -46 and -22, the middles of the waves
 * in `wait`, and both share foot positions and grip; change them together or the figure jumps.
 * `dig` loops, so its lists end on their first value. Its `hit` at 0.56 matches the fourth pose,
 * where the hips' `y` peaks at 8 and `held` reaches 44.
 */
export const peacefulMoves: Readonly<Record<string, Move>> = {
  eat: {
    ms: 760,
    loops: true,
    bones: {
      nearFoot: { x: -3 },
      farFoot: { x: 3 },
      chest: { rotation: wave(1.5, { middle: 3, delay: 0.4 }) },
      head: { rotation: wave(4, { middle: 5, cycles: 2 }), y: wave(1, { cycles: 2 }) },
      nearArm: { rotation: wave(14, { middle: -62, delay: 0.5 }) },
      nearFore: { rotation: wave(16, { middle: -96, delay: 0.5 }) },
      held: { rotation: wave(12, { middle: -26 }) },
      farArm: { rotation: -14 },
      farFore: { rotation: -46 },
    },
    lookChanges: { face: { 0: 'shout', 0.3: 'happy', 0.55: 'shout', 0.8: 'happy' } },
  },
  /** Casts a fishing line. `wait` continues from the last pose. */
  cast: {
    ms: 820,
    poseMoments: [0, 0.34, 0.5, 0.68, 1],
    bones: {
      hips: { x: [0, -7, 8, 5, 0], y: [0, 2, 3, 2, 0] },
      chest: { rotation: [0, -18, 14, 6, 2] },
      head: { rotation: [0, -8, 4, 2, 2] },
      nearFoot: { x: -8, rotation: [0, 0, 18, 8, 0], y: [0, 0, -2, -1, 0] },
      farFoot: { x: [4, 4, 14, 14, 4], y: [0, -4, 0, 0, 0] },
      nearArm: { rotation: [-36, -168, -72, -40, -36] },
      nearFore: { rotation: [-46, -50, -10, -36, -46] },
      held: { rotation: [-22, -148, -14, 2, -22] },
    },
    grips: { farHand: ['held', -14, 2] },
    lookChanges: { face: { 0.4: 'shout', 0.7: '' } },
    events: { 0.5: 'cast' },
  },
  wait: {
    ms: 2600,
    loops: true,
    bones: {
      hips: { y: wave(1, { middle: 1, delay: 0.5 }) },
      chest: { scaleY: wave(0.016, { middle: 1.01 }), rotation: 2 },
      head: { rotation: wave(2, { middle: 2, delay: 0.3 }) },
      nearFoot: { x: -8 },
      farFoot: { x: 4 },
      nearArm: { rotation: wave(1.5, { middle: -36 }) },
      nearFore: { rotation: wave(2, { middle: -46 }) },
      held: { rotation: wave(2.5, { middle: -22, delay: 0.2 }) },
    },
    grips: { farHand: ['held', -14, 2] },
    lookChanges: { face: { 0.62: 'blink', 0.67: '' } },
  },
  reel: {
    ms: 420,
    loops: true,
    bones: {
      hips: { x: wave(1.5, { middle: -7 }), y: wave(1, { middle: 5 }) },
      chest: { rotation: wave(3, { middle: -12 }) },
      head: { rotation: wave(3, { middle: -4, delay: 0.2 }) },
      nearFoot: { x: -8 },
      farFoot: { x: 10 },
      nearArm: { rotation: wave(5, { middle: -40 }) },
      nearFore: { rotation: wave(5, { middle: -58 }) },
      held: { rotation: wave(6, { middle: -52, delay: 0.1 }) },
    },
    grips: { farHand: ['held', 10, 9] },
    lookChanges: { face: { 0: 'shout' } },
  },
  /** With a pickaxe, a hammer or a shovel. */
  dig: {
    ms: 760,
    loops: true,
    poseMoments: [0, 0.36, 0.5, 0.56, 0.74, 1],
    bones: {
      hips: { x: [-2, -5, 2, 5, 4, -2], y: [3, 0, 4, 8, 7, 3] },
      chest: { rotation: [4, -14, 10, 26, 22, 4] },
      head: { rotation: [2, -8, 4, 14, 10, 2] },
      nearFoot: { x: -9 },
      farFoot: { x: 8 },
      nearArm: { rotation: [-30, -166, -90, -46, -36, -30] },
      nearFore: { rotation: [-50, -38, -20, -16, -24, -50] },
      held: { rotation: [-36, -142, -50, 44, 40, -36] },
    },
    grips: { farHand: ['held', 20, 0] },
    events: { 0.56: 'hit' },
  },
};
