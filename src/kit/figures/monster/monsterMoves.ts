/*
 * Gives the moves for the two bones `base` and `top` of a limbless monster. The base shifts,
 * squashes and stretches the whole figure, while the top adds a bend to that. Heights are relative
 * to the ground, so a floating monster gets `-hoverHeight` as its resting position, and moves that
 * touch the ground go to 0. Lists have one value for each entry in `poseMoments`.
 */
import { wave } from '../animationCurve.ts';
import type { Move } from '../Move.ts';

/** All moves of a monster without limbs. `hoverHeight` is 0 if it hops on the ground. */
export function monsterMoves(hoverHeight: number): Readonly<Record<string, Move>> {
  // Chooses between waves and hops in `stand` and `walk`. The other moves serve both types and
  // only use the height.
  const isFloating = hoverHeight > 0;
  // With a hover height of 16, `jump` starts at y -16, crouches at 0, rises to -66, lands at 0 and
  // returns to -16, while `die` stays at 0. Width and height mostly change in opposite directions,
  // such as 1.24 and 0.7 in the crouch, so the body seems to keep its volume. The hopping walk
  // starts and ends with equal values, which lets it loop without a jerk. In `bite`, the hit at
  // 0.48 falls on the farthest lunge.
  return {
    stand: {
      ms: isFloating ? 1600 : 1200,
      loops: true,
      bones: {
        base: {
          y: isFloating ? wave(5, { middle: -hoverHeight }) : 0,
          scaleX: wave(0.035, { middle: 1 }),
          scaleY: wave(0.045, { middle: 1, delay: 0.5 }),
        },
        top: { rotation: wave(4, { delay: 0.2 }) },
      },
      lookChanges: { face: { 0.6: 'blink', 0.7: '' } },
    },
    walk: isFloating
      ? {
          ms: 900,
          loops: true,
          bones: {
            base: { y: wave(4, { middle: -hoverHeight }), rotation: wave(3, { middle: 9 }) },
            top: { rotation: wave(7, { middle: -5, delay: 0.25 }) },
          },
        }
      : {
          ms: 620,
          loops: true,
          // Stands, crouches, pushes off, is in the air, comes down, lands, stands.
          poseMoments: [0, 0.2, 0.36, 0.56, 0.78, 0.88, 1],
          bones: {
            base: {
              y: [0, 0, -12, -22, -2, 0, 0],
              scaleX: [1.08, 1.16, 0.9, 0.96, 0.92, 1.2, 1.08],
              scaleY: [0.92, 0.82, 1.16, 1.04, 1.1, 0.78, 0.92],
              rotation: [0, 3, 7, 0, -5, 0, 0],
            },
            top: { rotation: [0, 6, -8, 0, 8, 4, 0] },
          },
        },
    jump: {
      ms: 720,
      // Stands, crouches, pushes off, is in the air, comes down, lands, stands.
      poseMoments: [0, 0.2, 0.34, 0.54, 0.76, 0.86, 1],
      bones: {
        base: {
          y: [-hoverHeight, 0, -34, -66, -6, 0, -hoverHeight],
          scaleX: [1, 1.24, 0.82, 0.98, 0.88, 1.24, 1],
          scaleY: [1, 0.7, 1.26, 1.02, 1.14, 0.72, 1],
        },
        top: { rotation: [0, 0, -6, 0, 6, 0, 0] },
      },
    },
    bite: {
      ms: 500,
      poseMoments: [0, 0.32, 0.48, 0.64, 1],
      bones: {
        base: {
          x: [0, -12, 26, 16, 0],
          y: [-hoverHeight, -hoverHeight, -hoverHeight - 8, -hoverHeight, -hoverHeight],
          scaleX: [1, 0.88, 1.2, 1.04, 1],
          scaleY: [1, 1.1, 0.88, 0.98, 1],
          rotation: [0, -10, 12, 4, 0],
        },
        top: { rotation: [0, -16, 18, 6, 0] },
      },
      lookChanges: { face: { 0.24: 'bite', 0.7: '' } },
      events: { 0.48: 'hit' },
    },
    hit: {
      ms: 400,
      poseMoments: [0, 0.2, 0.45, 0.7, 1],
      bones: {
        base: {
          x: [0, -12, -8, -3, 0],
          y: -hoverHeight,
          scaleX: [1, 0.8, 1.14, 0.96, 1],
          scaleY: [1, 1.18, 0.88, 1.04, 1],
          rotation: [0, -12, 5, -2, 0],
        },
        top: { rotation: [0, -14, 12, -5, 0] },
      },
      lookChanges: { face: { 0: 'hurt', 0.8: '' } },
    },
    /** Jumps up, then collapses. */
    die: {
      ms: 800,
      poseMoments: [0, 0.25, 0.5, 0.66, 0.8, 1],
      bones: {
        base: {
          x: [0, -8, -8, -8, -8, -8],
          y: [-hoverHeight, -hoverHeight - 12, 0, 0, 0, 0],
          scaleX: [1, 0.84, 1.4, 1.24, 1.36, 1.34],
          scaleY: [1, 1.2, 0.3, 0.46, 0.36, 0.38],
        },
        top: { rotation: [0, -10, 8, 0, 0, 0] },
      },
      lookChanges: { face: { 0: 'hurt', 0.4: 'dead' } },
    },
  };
}
