/*
 * Builds the table of a bird's moves from the length of its legs. Walking and running take their
 * foot curves from `footCycle`, with the far foot half a cycle behind the near one, while idle
 * swings and wing beats come from `wave`. Moves with `poseMoments` use lists, and each list needs
 * one value per moment, since `valueAt` throws when the lengths differ. Looping moves must end as
 * they begin, so waves run whole cycles and the lists in `eat` repeat their first value at the
 * end. Negative `y` is up.
 */
import { wave } from '../animationCurve.ts';
import type { Stride } from '../footCycle.ts';
import { footCycle } from '../footCycle.ts';
import type { BoneCurves, Move } from '../Move.ts';

/** Moves both wings up and down around the angle `middle`. At 0 they are folded. */
const flappingWings = (amplitude: number, beats: number, middle = 30): BoneCurves => ({
  nearWing: {
    rotation: wave(amplitude, { middle, cycles: beats }),
    scaleX: 1.25,
    scaleY: wave(0.2, { middle: 1.1, cycles: beats, delay: 0.2 }),
  },
  farWing: {
    rotation: wave(amplitude, { middle: middle + 8, cycles: beats }),
    scaleX: 1.25,
    scaleY: wave(0.2, { middle: 1.1, cycles: beats, delay: 0.2 }),
  },
});

/** All moves of a bird. Distances depend on the length of its legs. */
export function birdMoves(legLength: number): Readonly<Record<string, Move>> {
  // The distances below are made for legs of 15 px.
  const legScale = Math.max(0.7, legLength / 15);
  // Legs of 30 double the stride to 44 and the lift to 12, while legs of 6 stop at the lower limit
  // of 0.7, which gives 15.4 and 4.2. A ground share above one half makes the steps overlap: the
  // near foot is down from 0 to 0.56 and the far foot from 0.5 to 1.06, so both touch the ground
  // twice per cycle, for 0.06 each time. At scale 1 a foot slides back 22 px in 0.56 of 560 ms,
  // which fits a figure that moves about 70 px per second.
  const walk: Stride = { length: 22 * legScale, liftHeight: 6 * legScale, groundTimeShare: 0.56 };
  // A ground share below one half leaves both feet in the air twice per cycle, from 0.4 to 0.5 and
  // from 0.9 to 1. At scale 1 a foot goes back 36 px in 144 ms, which fits 250 px per second.
  // Changing the length, the share or the `ms` of the move changes that speed, and the feet slide
  // if the figure keeps its old one.
  const run: Stride = {
    length: 36 * legScale,
    liftHeight: 10 * legScale,
    groundTimeShare: 0.4,
    tiltAngle: 60,
  };
  // Sets how far the head drops in `eat`, in addition to the turns of body and neck. Legs of 15
  // give 37, so the head goes down by about 12.6 at each peck and comes back to about 6.7 between
  // them. It grows with the plain leg length, without the lower limit that the strides have.
  const peckDistance = legLength + 22;
  return {
    stand: {
      ms: 1900,
      loops: true,
      bones: {
        body: { y: wave(0.6, { middle: 0.6 }), rotation: wave(1) },
        neck: { rotation: wave(2, { delay: 0.2 }) },
        head: { rotation: wave(5, { delay: 0.25 }) },
        nearWing: { rotation: wave(2) },
      },
      lookChanges: { face: { 0.4: 'blink', 0.46: '' } },
    },
    walk: {
      ms: 560,
      loops: true,
      bones: {
        nearFoot: footCycle(walk, { centerX: 5 }),
        farFoot: footCycle(walk, { centerX: -5, delay: 0.5 }),
        body: { y: wave(1.5, { middle: 0.5, cycles: 2 }), rotation: wave(3) },
        // While walking, birds keep the head still for a moment, then jerk it forward.
        neck: { rotation: wave(12, { middle: 4, cycles: 2, delay: 0.1 }) },
        head: { x: wave(3, { cycles: 2, delay: 0.1 }) },
        nearWing: { rotation: wave(5, { cycles: 2 }) },
      },
    },
    run: {
      ms: 360,
      loops: true,
      bones: {
        nearFoot: footCycle(run, { centerX: 5 }),
        farFoot: footCycle(run, { centerX: -5, delay: 0.5 }),
        body: { y: wave(3, { middle: -2, cycles: 2, delay: 0.3 }), rotation: wave(4, { middle: 8 }) },
        neck: { rotation: wave(8, { middle: 12, cycles: 2 }) },
        head: { rotation: 4 },
        ...flappingWings(24, 2, 24),
      },
    },
    fly: {
      ms: 400,
      loops: true,
      bones: {
        body: { y: wave(6, { middle: -54, delay: 0.5 }), rotation: wave(2, { middle: 10 }) },
        neck: { rotation: 14 },
        head: { rotation: wave(2, { middle: 2, delay: 0.3 }) },
        nearFoot: { x: -16, y: wave(5, { middle: -46, delay: 0.4 }), rotation: 50 },
        farFoot: { x: -16, y: wave(5, { middle: -46, delay: 0.4 }), rotation: 50 },
        ...flappingWings(64, 1),
      },
    },
    /** Pecks twice. */
    eat: {
      ms: 700,
      loops: true,
      poseMoments: [0, 0.2, 0.34, 0.48, 0.62, 0.8, 1],
      bones: {
        body: { rotation: [6, 26, 20, 26, 20, 10, 6] },
        neck: { rotation: [10, 70, 56, 70, 56, 20, 10] },
        head: {
          rotation: [0, 62, 50, 62, 50, 10, 0],
          y: [0, peckDistance * 0.34, peckDistance * 0.18, peckDistance * 0.34, peckDistance * 0.18, 0, 0],
          x: [0, 3, 3, 3, 3, 0, 0],
        },
        nearWing: { rotation: -6 },
      },
    },
    bite: {
      ms: 420,
      poseMoments: [0, 0.3, 0.46, 0.62, 1],
      bones: {
        body: { x: [0, -6, 10, 7, 0], rotation: [0, -10, 20, 14, 0] },
        neck: { rotation: [0, -24, 44, 26, 0] },
        head: { rotation: [0, -16, 22, 10, 0], x: [0, -4, 8, 4, 0] },
        nearWing: { rotation: [0, 70, 30, 40, 0] },
        farWing: { rotation: [0, 80, 40, 50, 0] },
        farFoot: { x: [0, 0, 10, 10, 0] },
      },
      events: { 0.46: 'hit' },
    },
    hit: {
      ms: 400,
      poseMoments: [0, 0.2, 0.45, 0.7, 1],
      bones: {
        body: { x: [0, -10, -6, -2, 0], y: [0, -8, -2, 0, 0], rotation: [0, -18, 8, -2, 0] },
        neck: { rotation: [0, -20, 14, -4, 0] },
        nearWing: { rotation: [0, 100, 40, 70, 0] },
        farWing: { rotation: [0, 110, 50, 80, 0] },
      },
      lookChanges: { face: { 0: 'hurt', 0.8: '' } },
    },
    /** Flutters up, then falls on the beak. */
    die: {
      ms: 900,
      poseMoments: [0, 0.2, 0.46, 0.6, 0.74, 1],
      bones: {
        body: {
          x: [0, -8, -6, -6, -6, -6],
          y: [0, -24, legLength - 5, legLength - 10, legLength - 5, legLength - 5],
          rotation: [0, -24, 16, 6, 14, 14],
        },
        neck: { rotation: [0, -24, 84, 64, 86, 84] },
        head: { rotation: [0, -30, 64, 40, 70, 68], y: [0, 0, 8, 6, 8, 8], x: [0, 0, 6, 6, 6, 6] },
        nearFoot: {
          x: [0, 6, -12, -12, -12, -12],
          y: [0, -18, 0, 0, 0, 0],
          rotation: [0, 40, 20, 20, 20, 20],
        },
        farFoot: {
          x: [0, -4, -22, -22, -22, -22],
          y: [0, -20, 0, 0, 0, 0],
          rotation: [0, 40, 20, 20, 20, 20],
        },
        nearWing: { rotation: [0, 110, -20, 24, -26, -22] },
        farWing: { rotation: [0, 120, 10, 40, 4, 8] },
      },
      lookChanges: { face: { 0: 'hurt', 0.45: 'dead' } },
    },
  };
}
