/*
 * Builds the table of player animations from ready-made person moves and two hand-written ones,
 * the jump and the shot. Ready-made attacks pass through attackUntilHit, which cuts them at the
 * hit and stretches the rest over the full duration. The table is filled while the module loads,
 * so a wrong move name fails at import and not during a fight. Moments are fractions of a move,
 * which is why a duration can be changed without touching the poses.
 */
import type { AnimationCurve, BoneCurves, Move } from '#kit';
import { person, withoutShadow } from '#kit';

const { moves } = person({ carries: 'blade' });

function personMove(name: string): Move {
  const move = moves[name];
  // Without this check a misspelled name would put undefined into the table and fail only when
  // that animation plays.
  if (!move) throw new Error(`a person has no move "${name}"`);
  return move;
}

/**
 * Leaves out the movement back after an attack. The game applies the damage when the animation ends, which is then just
 * after the visible hit.
 */
function attackUntilHit(name: string, ms: number): Move {
  const move = personMove(name);
  const { poseMoments = [], bones, lookChanges = {} } = move;
  // The last but one pose counts as the hit. With moments 0, 0.35, 0.82 and 1 the hit is at 0.82,
  // the last pose is dropped, and the others become 0, about 0.43 and 1. With fewer than two
  // moments the scale stays unchanged.
  const hitTime = poseMoments.at(-2) ?? 1;
  // A list has one value for each pose moment, so it must lose its last value together with
  // poseMoments.
  const dropLast = (curve: AnimationCurve): AnimationCurve =>
    Array.isArray(curve) ? curve.slice(0, -1) : curve;
  // Changes at or after the hit are dropped, and earlier ones move to the new scale: with a hit at
  // 0.82, a change at 0.41 lands at 0.5.
  const rescaleTimes = <T>(valuesByTime: Readonly<Record<number, T>>) =>
    Object.fromEntries(
      Object.entries(valuesByTime).flatMap(([time, value]) =>
        Number(time) < hitTime ? [[Number(time) / hitTime, value]] : [],
      ),
    );
  return {
    ...move,
    ms,
    poseMoments: poseMoments.slice(0, -1).map((at) => at / hitTime),
    bones: mapCurves(bones, dropLast),
    lookChanges: Object.fromEntries(
      Object.entries(lookChanges).map(([slot, moments]) => [slot, rescaleTimes(moments)]),
    ),
    events: {},
  };
}

/**
 * This constant must be initialized before the first call of attackUntilHit, which happens during
 * loading at bowMove.
 */
const mapCurves = (bones: BoneCurves, change: (curve: AnimationCurve) => AnimationCurve): BoneCurves =>
  Object.fromEntries(
    Object.entries(bones).map(([bone, curves]) => [
      bone,
      Object.fromEntries(Object.entries(curves).map(([name, curve]) => [name, change(curve)])),
    ]),
  );

/** The player aims and shoots. The shot is at the end of the animation. */
const shootMove = (ms: number): Move => ({
  ms,
  poseMoments: [0, 0.35, 0.82, 1],
  bones: {
    hips: { x: [0, -2, -2, -6], y: [0, 3, 3, 3] },
    nearFoot: { x: [-3, -9, -9, -9] },
    farFoot: { x: [3, 9, 9, 9] },
    chest: { rotation: [0, 3, 3, -8] },
    head: { rotation: [0, 2, 2, -4] },
    nearArm: { rotation: [-8, -34, -34, -6] },
    nearFore: { rotation: [-62, -58, -58, -94] },
    held: { rotation: [-42, 0, 0, -10] },
  },
  grips: { farHand: ['held', 24, 4] },
  lookChanges: { held: { 0: '', 0.82: 'fire' }, face: { 0.82: 'shout' } },
});

const bowMove = attackUntilHit('bow', 560);

/** A jump with an attack on landing. */
const jumpMove: Move = {
  ms: 820,
  poseMoments: [0, 0.14, 0.5, 0.8, 0.93, 1],
  bones: {
    hips: { y: [0, -6, -12, -8, 4, 6], rotation: [0, 8, 2, -4, 12, 12] },
    chest: { rotation: [0, 4, -6, -16, 20, 22] },
    head: { rotation: [0, -8, 2, 8, 6, 4] },
    nearFoot: {
      x: [-3, -22, -16, -14, -14, -12],
      y: [0, -14, -26, -14, 0, 0],
      rotation: [0, 60, 40, 20, 0, 0],
    },
    farFoot: { x: [3, 14, 18, 16, 18, 16], y: [0, -30, -36, -12, 0, 0], rotation: [0, 14, 0, -10, 0, 0] },
    nearArm: { rotation: [-8, -60, -150, -178, -60, -46], scaleY: [1, 1, 1, 1, 1.25, 1.2] },
    nearFore: { rotation: [-62, -60, -50, -46, -8, -10] },
    held: { rotation: [-42, -60, -120, -150, 4, 20] },
    farArm: { rotation: [-8, -70, -60, -74, 26, 30] },
    farFore: { rotation: [-20, -30, -40, -30, -50, -50] },
  },
  lookChanges: { slash: { 0: '', 0.86: 'shown' }, face: { 0: 'happy', 0.8: 'shout' } },
};

/** Animations of the player, by the names in `UwPlayerAct`. */
export const playerMoves: Readonly<Record<string, Move>> = {
  daiji: personMove('stand'),
  yidong: personMove('run'),
  tiao: withoutShadow(jumpMove),
  fangun: { ...personMove('roll'), ms: 480 },
  gongji_jian: attackUntilHit('blade', 440),
  gongji_luoxuanjian: {
    ...attackUntilHit('stab', 440),
    lookChanges: { slash: { 0: '', 0.62: 'shown' }, face: { 0.5: 'shout' } },
  },
  gongji_gong: { ...bowMove, lookChanges: { ...bowMove.lookChanges, gong: { 0: '', 0.22: null, 0.8: '' } } },
  gongji_nu: shootMove(560),
  gongji_qiang: shootMove(480),
  daodi: personMove('die'),
};

/** Changes the duration of a move. Slow attacks give the player time to avoid them. */
export const withDuration = (move: Move | undefined, ms: number): Move => {
  if (!move) throw new Error('there is no such move');
  // Returns a copy, because the same move object may also be in use with its own duration.
  return { ...move, ms };
};
