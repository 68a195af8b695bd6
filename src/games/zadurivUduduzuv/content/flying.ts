/*
 * Describes how the two characters move, as looping sets of curves for the bones of a figure.
 * `flyingCurves` is the common pose: `flyMove` takes it unchanged, while `dodgeMove` and
 * `fleeMove` lay their own curves over it with `mergeCurves`. `triumphMove` and `tumbleMove` start
 * from nothing, because an upright or spinning body shares little with the stretched pose. In
 * `tumbleMove` the hips turn by `moment * 360`, so a moment of 0.5 is half a turn, and a moment of
 * 1 has the same angle as 0, which lets the loop close without a jump.
 */
import type { BoneCurves, Move } from '#kit';
import { mergeCurves, wave, withoutShadow } from '#kit';

/** The basic pose for flying: stretched out, with one fist ahead. */
const flyingCurves: BoneCurves = {
  hips: { rotation: wave(2, { middle: 74 }), y: wave(3, { delay: 0.25 }) },
  chest: { rotation: wave(3, { middle: -2, delay: 0.3 }) },
  head: { rotation: wave(3, { middle: 6, delay: 0.4 }) },
  nearFoot: { x: wave(2, { middle: -40, cycles: 2 }), y: wave(4, { middle: -24, cycles: 2 }), rotation: 96 },
  farFoot: {
    x: wave(2, { middle: -42, cycles: 2, delay: 0.5 }),
    y: wave(4, { middle: -30, cycles: 2, delay: 0.5 }),
    rotation: 92,
  },
  nearArm: { rotation: wave(4, { middle: -146, delay: 0.1 }), scaleY: 1.35 },
  nearFore: { rotation: wave(4, { middle: -4, delay: 0.3 }) },
  farArm: { rotation: wave(5, { middle: 24, delay: 0.2 }) },
  farFore: { rotation: -24 },
};

/**
 * The plain use of the shared pose. A change to `flyingCurves` shows here in full, and also in the
 * moves that build on it wherever they name no curves of their own: `dodgeMove` takes over the
 * chest, both feet and both forearms, `fleeMove` the chest, the head and both forearms. This move
 * has no `lookChanges`, so it doesn't set a face, unlike the moves for triumph, flight in panic
 * and tumbling.
 */
export const flyMove: Move = withoutShadow({ ms: 900, loops: true, bones: flyingCurves });

/** Flies around obstacles and rolls to both sides. */
export const dodgeMove: Move = withoutShadow({
  ms: 1300,
  loops: true,
  bones: mergeCurves(flyingCurves, {
    hips: {
      rotation: wave(13, { middle: 70 }),
      y: wave(9, { cycles: 2 }),
      scaleX: wave(0.06, { middle: 0.96, cycles: 2 }),
    },
    farArm: { rotation: wave(46, { middle: -120, delay: 0.3 }) },
    nearArm: { rotation: wave(16, { middle: -142, delay: 0.2 }), scaleY: 1.35 },
    head: { rotation: wave(10, { middle: 2, delay: 0.2 }) },
  }),
});

/** Hovers upright with both fists up, after a victory. */
export const triumphMove: Move = withoutShadow({
  ms: 900,
  loops: true,
  bones: {
    hips: { y: wave(12, { middle: -6 }), rotation: wave(4, { middle: 4 }) },
    nearFoot: { x: -12, y: wave(10, { middle: -14, delay: 0.1 }), rotation: 50 },
    farFoot: { x: 6, y: wave(10, { middle: -2, delay: 0.1 }), rotation: 30 },
    nearArm: { rotation: wave(10, { middle: -205, cycles: 2 }), scaleY: 1.25 },
    nearFore: { rotation: wave(14, { middle: -6, cycles: 2 }) },
    farArm: { rotation: wave(10, { middle: -120, cycles: 2, delay: 0.5 }), scaleY: 1.25 },
    farFore: { rotation: wave(12, { middle: -14, cycles: 2, delay: 0.5 }) },
    head: { rotation: wave(6, { middle: -4 }) },
  },
  lookChanges: { face: { 0: 'happy' } },
});

/** Flees in panic and paddles with both arms. */
export const fleeMove: Move = withoutShadow({
  ms: 620,
  loops: true,
  bones: mergeCurves(flyingCurves, {
    hips: { rotation: wave(6, { middle: 58 }), y: wave(6, { cycles: 2 }) },
    nearArm: { rotation: wave(56, { middle: -110 }), scaleY: 1.2 },
    farArm: { rotation: wave(56, { middle: -110, delay: 0.5 }), scaleY: 1.2 },
    nearFoot: { x: wave(12, { middle: -36 }), y: wave(9, { middle: -16 }), rotation: 80 },
    farFoot: {
      x: wave(12, { middle: -36, delay: 0.5 }),
      y: wave(9, { middle: -20, delay: 0.5 }),
      rotation: 80,
    },
  }),
  lookChanges: { face: { 0: 'shout' } },
});

/** Spins head over heels after a ram. */
export const tumbleMove: Move = withoutShadow({
  ms: 1100,
  loops: true,
  bones: {
    hips: { rotation: (moment) => moment * 360, y: wave(10, { middle: -10 }) },
    nearFoot: { x: wave(10, { middle: -16 }), y: wave(14, { middle: -30 }), rotation: 40 },
    farFoot: {
      x: wave(10, { middle: 14, delay: 0.5 }),
      y: wave(14, { middle: -30, delay: 0.5 }),
      rotation: 20,
    },
    nearArm: { rotation: wave(40, { middle: -150, cycles: 2 }) },
    farArm: { rotation: wave(40, { middle: -60, cycles: 2, delay: 0.5 }) },
  },
  lookChanges: { face: { 0: 'hurt' } },
});
