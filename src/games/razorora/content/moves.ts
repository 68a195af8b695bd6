import type { BoneCurves, Move } from '#kit';
import { person } from '#kit';

/**
 * Attacks hit as soon as the player presses a button. So each animation begins with the pose of the hit, holds it, and
 * returns to the normal pose.
 */
const POSE_TIMES = [0, 0.45, 1] as const;
const SHOUTING_FACE = { 0: 'shout', 0.7: '' } as const;
/**
 * In the attacks of `person`, the figure prepares for the hit in the first two poses. These poses are left out here.
 */
const WIND_UP_POSE_COUNT = 2;

function startAtHit(name: string, ms: number): Move {
  const { bones = {}, grips, lookChanges = {} } = person().moves[name] ?? {};
  const curvesFromHit: BoneCurves = Object.fromEntries(
    Object.entries(bones).map(([bone, curves]) => [
      bone,
      Object.fromEntries(
        Object.entries(curves).map(([change, curve]) => [
          change,
          Array.isArray(curve) ? curve.slice(WIND_UP_POSE_COUNT) : curve,
        ]),
      ),
    ]),
  );
  const slash = lookChanges.slash && { slash: { 0: 'shown', 0.3: '' } };
  return {
    ms,
    poseMoments: POSE_TIMES,
    bones: curvesFromHit,
    grips,
    lookChanges: { ...slash, face: SHOUTING_FACE },
  };
}

/** Creates an attack from the movement of each bone. "nearFore" is the forearm that is closer to the viewer. */
const attackMove = (ms: number, bones: BoneCurves): Move => ({
  ms,
  poseMoments: POSE_TIMES,
  bones,
  lookChanges: { face: SHOUTING_FACE },
});

/** Pushes both palms forward. */
const pushMove = attackMove(460, {
  hips: { x: [10, 8, 0], y: [6, 6, 0] },
  chest: { rotation: [11, 9, 0] },
  nearFoot: { x: [-16, -16, -3] },
  farFoot: { x: [20, 20, 3] },
  nearArm: { rotation: [-94, -88, 8], scaleY: [1.4, 1.3, 1] },
  nearFore: { rotation: [-4, -6, -30] },
  farArm: { rotation: [-88, -82, -8], scaleY: [1.35, 1.25, 1] },
  farFore: { rotation: [-4, -6, -30] },
  held: { rotation: [-60, -60, -30] },
});

/** Flies forward with one fist in front. Lasts as long as a dash. */
const rushMove: Move = {
  ...attackMove(500, {
    hips: { x: [10, 10, 0], y: [2, 2, 0], rotation: [26, 28, 0] },
    chest: { rotation: [16, 18, 0] },
    head: { rotation: [6, 6, 0] },
    nearFoot: { x: [-46, -48, -3], y: [-16, -18, 0], rotation: [64, 66, 0] },
    farFoot: { x: [-14, -16, 3], y: [-8, -10, 0], rotation: [48, 50, 0] },
    nearArm: { rotation: [-132, -134, 8], scaleY: [1.45, 1.45, 1] },
    nearFore: { rotation: [-2, -2, -16] },
    farArm: { rotation: [44, 46, -8] },
    farFore: { rotation: [-40, -40, -20] },
    held: { rotation: [-8, -8, -30] },
  }),
  poseMoments: [0, 0.88, 1],
};

/** Hits the ground with both fists. */
const slamMove = attackMove(500, {
  hips: { y: [15, 13, 0], x: [6, 6, 0] },
  chest: { rotation: [36, 30, 0] },
  head: { rotation: [10, 8, 0] },
  nearFoot: { x: [-20, -20, -3] },
  farFoot: { x: [22, 22, 3] },
  nearArm: { rotation: [-52, -48, 8], scaleY: [1.4, 1.35, 1] },
  nearFore: { rotation: [-4, -6, -16] },
  farArm: { rotation: [-58, -54, -8], scaleY: [1.4, 1.35, 1] },
  farFore: { rotation: [-4, -6, -20] },
  held: { rotation: [10, 10, -30] },
});

/** Raises both arms to summon something. */
const summonMove = attackMove(500, {
  hips: { y: [-6, -5, 0] },
  chest: { rotation: [-9, -7, 0], scaleY: [1.06, 1.05, 1] },
  head: { rotation: [-12, -10, 0] },
  nearArm: { rotation: [-204, -198, 8], scaleY: [1.3, 1.3, 1] },
  nearFore: { rotation: [-6, -8, -16] },
  farArm: { rotation: [-128, -124, -8], scaleY: [1.3, 1.3, 1] },
  farFore: { rotation: [-8, -10, -20] },
  held: { rotation: [-90, -84, -30] },
});

/** The animations of the attacks. The keys are the names in the column `Act` of the skill table. */
export const attackMoves = {
  punch: startAtHit('punch', 400),
  kick: startAtHit('kick', 440),
  blade: startAtHit('blade', 420),
  staff: startAtHit('staff', 440),
  throw: startAtHit('throw', 420),
  push: pushMove,
  rush: rushMove,
  slam: slamMove,
  call: summonMove,
} satisfies Record<string, Move>;
