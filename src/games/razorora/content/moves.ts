import type { Move } from '#kit';
import { person } from '#kit';

/** The moment at which a blow lands: at the press, as good as at once. */
const LANDS = 0.14;

/** The same blow without its long swing: it hurts as soon as the button is pressed. */
function atOnce(name: string, ms = 460): Move {
  const move = person().moves[name];
  if (!move?.poses) throw new Error(`a person has no blow "${name}"`);
  const hits = Number(Object.keys(move.events ?? {})[0] ?? LANDS);
  const moved = (moment: number) =>
    moment < hits ? (moment / hits) * LANDS : LANDS + ((moment - hits) / (1 - hits)) * (1 - LANDS);
  const looks = Object.entries(move.looks ?? {}).map(([slot, byMoment]) => [
    slot,
    Object.fromEntries(Object.entries(byMoment).map(([moment, look]) => [moved(Number(moment)), look])),
  ]);
  return { ...move, ms, poses: move.poses.map(moved), looks: Object.fromEntries(looks), events: {} };
}

const shouts: Move['looks'] = { face: { 0: 'shout', 0.8: '' } };

/** Both palms forward. */
const push: Move = {
  ms: 460,
  poses: [0, 0.12, 0.6, 1],
  bones: {
    hips: { x: [0, 9, 8, 0], y: [0, 6, 6, 0] },
    chest: { rotation: [0, 10, 9, 0] },
    nearFoot: { x: [-3, -16, -16, -3] },
    farFoot: { x: [3, 20, 20, 3] },
    nearArm: { rotation: [8, -92, -88, 8], scaleY: [1, 1.35, 1.3, 1] },
    nearFore: { rotation: [-30, -4, -6, -30] },
    farArm: { rotation: [-8, -86, -82, -8], scaleY: [1, 1.3, 1.25, 1] },
    farFore: { rotation: [-30, -4, -6, -30] },
    held: { rotation: [-30, -60, -60, -30] },
  },
  looks: shouts,
};

/** Head first through the air, a fist ahead, for as long as a dash takes. */
const rush: Move = {
  ms: 500,
  poses: [0, 0.1, 0.86, 1],
  bones: {
    hips: { x: [0, 10, 10, 0], y: [0, 2, 2, 0], rotation: [0, 26, 28, 0] },
    chest: { rotation: [0, 16, 18, 0] },
    head: { rotation: [0, 6, 6, 0] },
    nearFoot: { x: [-3, -46, -48, -3], y: [0, -16, -18, 0], rotation: [0, 64, 66, 0] },
    farFoot: { x: [3, -14, -16, 3], y: [0, -8, -10, 0], rotation: [0, 48, 50, 0] },
    nearArm: { rotation: [8, -132, -134, 8], scaleY: [1, 1.45, 1.45, 1] },
    nearFore: { rotation: [-16, -2, -2, -16] },
    farArm: { rotation: [-8, 44, 46, -8] },
    farFore: { rotation: [-20, -40, -40, -20] },
    held: { rotation: [-30, -8, -8, -30] },
  },
  looks: shouts,
};

/** Both fists into the ground. */
const slam: Move = {
  ms: 500,
  poses: [0, 0.07, 0.16, 0.66, 1],
  bones: {
    hips: { y: [0, -14, 15, 13, 0], x: [0, 2, 6, 6, 0] },
    chest: { rotation: [0, -16, 34, 30, 0] },
    head: { rotation: [0, -8, 10, 8, 0] },
    nearFoot: { x: [-3, -8, -20, -20, -3], y: [0, -12, 0, 0, 0] },
    farFoot: { x: [3, 6, 22, 22, 3], y: [0, -12, 0, 0, 0] },
    nearArm: { rotation: [8, -190, -52, -48, 8], scaleY: [1, 1.2, 1.4, 1.35, 1] },
    nearFore: { rotation: [-16, -10, -4, -6, -16] },
    farArm: { rotation: [-8, -180, -58, -54, -8], scaleY: [1, 1.2, 1.4, 1.35, 1] },
    farFore: { rotation: [-20, -10, -4, -6, -20] },
    held: { rotation: [-30, -140, 40, 40, -30] },
  },
  looks: shouts,
};

/** Arms up to the sky: something comes. */
const call: Move = {
  ms: 500,
  poses: [0, 0.12, 0.75, 1],
  bones: {
    hips: { y: [0, -5, -5, 0] },
    chest: { rotation: [0, -8, -7, 0], scaleY: [1, 1.06, 1.05, 1] },
    head: { rotation: [0, -12, -10, 0] },
    nearArm: { rotation: [8, -204, -198, 8], scaleY: [1, 1.3, 1.3, 1] },
    nearFore: { rotation: [-16, -6, -8, -16] },
    farArm: { rotation: [-8, -128, -124, -8], scaleY: [1, 1.3, 1.3, 1] },
    farFore: { rotation: [-20, -8, -10, -20] },
    held: { rotation: [-30, -90, -84, -30] },
  },
  looks: shouts,
};

/** What a skill's row may name as its `Act`. */
export const acts = {
  punch: atOnce('punch', 420),
  kick: atOnce('kick'),
  blade: atOnce('blade'),
  staff: atOnce('staff', 480),
  throw: atOnce('throw'),
  push,
  rush,
  slam,
  call,
} satisfies Record<string, Move>;
