import type { BoneCurves, Move } from '#kit';
import { mergeCurves, wave, withoutShadow } from '#kit';

/** The basic pose for flying: stretched out, with one fist ahead. */
const flyingCurves: BoneCurves = {
  hips: { rotation: wave(74, 2), y: wave(0, 3, 1, 0.25) },
  chest: { rotation: wave(-2, 3, 1, 0.3) },
  head: { rotation: wave(6, 3, 1, 0.4) },
  nearFoot: { x: wave(-40, 2, 2), y: wave(-24, 4, 2), rotation: 96 },
  farFoot: { x: wave(-42, 2, 2, 0.5), y: wave(-30, 4, 2, 0.5), rotation: 92 },
  nearArm: { rotation: wave(-146, 4, 1, 0.1), scaleY: 1.35 },
  nearFore: { rotation: wave(-4, 4, 1, 0.3) },
  farArm: { rotation: wave(24, 5, 1, 0.2) },
  farFore: { rotation: -24 },
};

export const flyMove: Move = withoutShadow({ ms: 900, loops: true, bones: flyingCurves });

/** Flies around obstacles and rolls to both sides. */
export const dodgeMove: Move = withoutShadow({
  ms: 1300,
  loops: true,
  bones: mergeCurves(flyingCurves, {
    hips: { rotation: wave(70, 13), y: wave(0, 9, 2), scaleX: wave(0.96, 0.06, 2) },
    farArm: { rotation: wave(-120, 46, 1, 0.3) },
    nearArm: { rotation: wave(-142, 16, 1, 0.2), scaleY: 1.35 },
    head: { rotation: wave(2, 10, 1, 0.2) },
  }),
});

/** Hovers upright with both fists up, after a victory. */
export const triumphMove: Move = withoutShadow({
  ms: 900,
  loops: true,
  bones: {
    hips: { y: wave(-6, 12), rotation: wave(4, 4) },
    nearFoot: { x: -12, y: wave(-14, 10, 1, 0.1), rotation: 50 },
    farFoot: { x: 6, y: wave(-2, 10, 1, 0.1), rotation: 30 },
    nearArm: { rotation: wave(-205, 10, 2), scaleY: 1.25 },
    nearFore: { rotation: wave(-6, 14, 2) },
    farArm: { rotation: wave(-120, 10, 2, 0.5), scaleY: 1.25 },
    farFore: { rotation: wave(-14, 12, 2, 0.5) },
    head: { rotation: wave(-4, 6) },
  },
  looks: { face: { 0: 'happy' } },
});

/** Flees in panic and paddles with both arms. */
export const fleeMove: Move = withoutShadow({
  ms: 620,
  loops: true,
  bones: mergeCurves(flyingCurves, {
    hips: { rotation: wave(58, 6), y: wave(0, 6, 2) },
    nearArm: { rotation: wave(-110, 56), scaleY: 1.2 },
    farArm: { rotation: wave(-110, 56, 1, 0.5), scaleY: 1.2 },
    nearFoot: { x: wave(-36, 12), y: wave(-16, 9), rotation: 80 },
    farFoot: { x: wave(-36, 12, 1, 0.5), y: wave(-20, 9, 1, 0.5), rotation: 80 },
  }),
  looks: { face: { 0: 'shout' } },
});

/** Spins head over heels after a ram. */
export const tumbleMove: Move = withoutShadow({
  ms: 1100,
  loops: true,
  bones: {
    hips: { rotation: (moment) => moment * 360, y: wave(-10, 10) },
    nearFoot: { x: wave(-16, 10), y: wave(-30, 14), rotation: 40 },
    farFoot: { x: wave(14, 10, 1, 0.5), y: wave(-30, 14, 1, 0.5), rotation: 20 },
    nearArm: { rotation: wave(-150, 40, 2) },
    farArm: { rotation: wave(-60, 40, 2, 0.5) },
  },
  looks: { face: { 0: 'hurt' } },
});
