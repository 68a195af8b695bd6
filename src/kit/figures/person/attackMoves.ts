/*
 * Builds a table of attack animations as plain data. An attack gives its duration, the moments of
 * its poses as fractions from 0 to 1, and curves with a value per pose for the bones it moves.
 * Blows and the throw go through `meleeAttack`, which derives five moments from the hit and merges
 * the attack's bones with a shared lunge. The gun and the pistol go through `gunshot`, while the
 * bow is spelled out with six poses. Look names such as `fire`, `drawn` and `shown` match slots
 * like `held/fire` that `drawPerson` fills, so both sides have to change together.
 */
import type { BoneCurves, Move } from '../Move.ts';
import { mergeCurves } from '../Move.ts';
import { PULLED_STRING_X } from './heldItem.ts';

/**
 * What an attack hands to `meleeAttack`. An array in `bones` needs five values, one per pose.
 */
interface MeleeAttack extends Pick<Move, 'ms' | 'bones' | 'grips' | 'lookChanges'> {
  /**
   * A fraction of the duration. It has to stay below 0.84, because the follow-through comes 0.16
   * later and must still precede the last pose at 1.
   */
  readonly hitMoment: number;
}

/** The far foot steps forward and the near one rises on its toes. The poses are those of `meleeAttack`. */
const lunge: BoneCurves = {
  hips: { x: [0, -6, 12, 10, 0], y: [0, 1, 5, 5, 0] },
  nearFoot: { x: -8, y: [0, 0, -3, -2, 0], rotation: [0, 0, 24, 18, 0] },
  farFoot: { x: [4, 3, 19, 19, 4], y: [0, -3, 0, 0, 0], rotation: [0, -14, 0, 0, 0] },
  chest: { rotation: [0, -14, 18, 14, 0] },
  head: { rotation: [0, -7, 7, 5, 0] },
};

/** An attack in five poses: ready, wind-up, hit, follow-through, ready. By default, the body makes a lunge. */
function meleeAttack({ ms, hitMoment, bones, ...overrides }: MeleeAttack): Move {
  // For the punch, with its hit at 0.4, the wind-up falls at 0.248 and the follow-through at 0.56.
  // In a move of 420 ms, wind-up, hit and follow-through come at about 104, 168 and 235 ms.
  const windUpMoment = hitMoment * 0.62;
  // This distance is fixed, whereas the wind-up shifts in proportion to the hit.
  const followThroughMoment = hitMoment + 0.16;
  // The overrides are spread last, so a `lookChanges` passed in replaces the default as a whole
  // instead of adding to it. `slashLooks` therefore has to set the shouting face itself. The `hit`
  // event shares its moment with the third pose, which keeps the effect and the picture together.
  return {
    ms,
    poseMoments: [0, windUpMoment, hitMoment, followThroughMoment, 1],
    bones: mergeCurves(lunge, bones),
    lookChanges: { face: shoutingAt(hitMoment) },
    events: { [hitMoment]: 'hit' },
    ...overrides,
  };
}

/** The mouth opens shortly before the hit, and closes while the person returns to the first pose. */
const shoutingAt = (hitMoment: number) => ({ [hitMoment * 0.8]: 'shout', 0.7: '' });

/** Shows the white trail of the weapon around the moment of the hit, and a shouting face. */
const slashLooks = (hitMoment: number): Move['lookChanges'] => ({
  slash: { 0: '', [hitMoment - 0.06]: 'shown', [hitMoment + 0.09]: '' },
  face: shoutingAt(hitMoment),
});

/** Shoots at once, followed by the recoil. */
const gunshot = (ms: number, bones: BoneCurves): Move => ({
  ms,
  poseMoments: [0, 0.2, 0.6, 1],
  bones,
  lookChanges: { held: { 0: 'fire', 0.24: '' } },
  events: { 0: 'hit' },
});

/**
 * Arrays start and end with the same value, so a move finishes in the pose it began with. Their
 * length must match the pose moments: five for `meleeAttack`, four for `gunshot`, six for the bow.
 * The bow repeats its values at 0.5 and 0.6, which keeps the string drawn for 62 ms until the shot
 * at 372 ms. The throw sets the held look to null from its hit at 0.46 until 0.95, so the hand is
 * empty in between.
 */
export const attackMoves: Readonly<Record<string, Move>> = {
  punch: meleeAttack({
    ms: 420,
    hitMoment: 0.4,
    bones: {
      nearArm: { rotation: [8, 52, -92, -88, 8], scaleY: [1, 0.9, 1.45, 1.3, 1] },
      nearFore: { rotation: [-30, -122, -2, -8, -30] },
      farArm: { rotation: [-8, -64, 16, 8, -8] },
      farFore: { rotation: [-30, -64, -90, -80, -30] },
    },
  }),
  kick: meleeAttack({
    ms: 480,
    hitMoment: 0.44,
    bones: {
      hips: { x: [0, -2, 4, 3, 0], y: [0, 1, -2, -1, 0], rotation: [0, 6, -16, -14, 0] },
      chest: { rotation: [0, 8, -12, -10, 0] },
      nearFoot: { x: [-3, -14, 54, 50, -3], y: [0, -10, -40, -36, 0], rotation: [0, 40, -64, -56, 0] },
      farFoot: { x: [4, 2, -4, -4, 4], y: 0, rotation: 0 },
      nearArm: { rotation: [8, -50, 40, 34, 8] },
      nearFore: { rotation: [-16, -70, -40, -40, -16] },
      farArm: { rotation: [-8, 30, -86, -80, -8] },
      farFore: { rotation: [-20, -40, -40, -40, -20] },
    },
  }),
  blade: meleeAttack({
    ms: 480,
    hitMoment: 0.45,
    bones: {
      nearArm: { rotation: [-8, -176, -56, -28, -8], scaleY: [1, 1, 1.25, 1.1, 1] },
      nearFore: { rotation: [-62, -46, -6, -14, -62] },
      held: { rotation: [-42, -150, 8, 46, -42] },
      farArm: { rotation: [-8, -74, 32, 26, -8] },
      farFore: { rotation: [-20, -30, -52, -44, -20] },
    },
    lookChanges: slashLooks(0.45),
  }),
  stab: meleeAttack({
    ms: 400,
    hitMoment: 0.42,
    bones: {
      nearArm: { rotation: [-8, 46, -84, -80, -8], scaleY: [1, 0.95, 1.4, 1.25, 1] },
      nearFore: { rotation: [-62, -112, -4, -8, -62] },
      held: { rotation: [-42, -8, -2, -2, -42] },
      farArm: { rotation: [-8, -60, 36, 28, -8] },
      farFore: { rotation: -30 },
    },
  }),
  staff: meleeAttack({
    ms: 560,
    hitMoment: 0.46,
    bones: {
      nearArm: { rotation: [-14, -128, -50, -38, -14] },
      nearFore: { rotation: [-48, -40, -20, -26, -48] },
      held: { rotation: [-38, -116, 8, 24, -38] },
    },
    grips: { farHand: ['held', 22, 0] },
    lookChanges: slashLooks(0.46),
  }),
  gun: {
    ...gunshot(300, {
      nearFoot: { x: -7 },
      farFoot: { x: 7 },
      hips: { x: [0, -4, -1, 0], y: 2 },
      chest: { rotation: [2, -8, 0, 2] },
      head: { rotation: [2, -4, 1, 2] },
      nearArm: { rotation: [-22, 4, -20, -22] },
      nearFore: { rotation: [-64, -98, -68, -64] },
      held: { rotation: [0, -12, 1, 0] },
    }),
    grips: { farHand: ['held', 24, 4] },
  },
  /** A shot with one hand, also for wands. */
  pistol: gunshot(340, {
    nearFoot: { x: -5 },
    farFoot: { x: 5 },
    chest: { rotation: [3, -6, 2, 3] },
    head: { rotation: [0, -4, 0, 0] },
    nearArm: { rotation: [-78, -106, -80, -78], scaleY: 1.15 },
    nearFore: { rotation: [-8, -28, -8, -8] },
    held: { rotation: [0, -28, 1, 0] },
    farArm: { rotation: 12 },
    farFore: { rotation: -40 },
  }),
  /** Draws the string to the cheek, holds it for a moment and shoots. */
  bow: {
    ms: 620,
    poseMoments: [0, 0.2, 0.5, 0.6, 0.74, 1],
    bones: {
      hips: { x: [0, -3, -5, -5, -1, 0], y: [0, 2, 3, 3, 1, 0] },
      nearFoot: { x: -8 },
      farFoot: { x: 9 },
      chest: { rotation: [0, -4, -9, -9, 2, 0] },
      head: { rotation: [0, -2, -4, -4, 2, 0] },
      nearArm: { rotation: [2, -72, -88, -88, -80, 2], scaleY: [1, 1.2, 1.4, 1.4, 1.3, 1] },
      nearFore: { rotation: [-30, -14, -2, -2, -6, -30] },
      held: { rotation: [58, 4, -3, -3, 2, 58] },
    },
    grips: { farHand: ['held', PULLED_STRING_X, 0] },
    lookChanges: { held: { 0: '', 0.16: 'drawn', 0.6: '' }, face: { 0.6: 'shout', 0.8: '' } },
    events: { 0.6: 'hit' },
  },
  throw: meleeAttack({
    ms: 520,
    hitMoment: 0.46,
    bones: {
      nearArm: { rotation: [8, -200, -96, -24, 8], scaleY: [1, 1.1, 1.3, 1, 1] },
      nearFore: { rotation: [-16, -66, -6, -10, -16] },
      held: { rotation: [-30, -150, -10, -10, -30] },
      farArm: { rotation: [-8, -86, 30, 24, -8] },
      farFore: { rotation: -20 },
    },
    lookChanges: { held: { 0: '', 0.46: null, 0.95: '' }, face: { 0.36: 'shout', 0.7: '' } },
  }),
};
