import type { ActionData, BoneTrack, SkeletonData } from '#animation';
import type { ByMoment, FigureSource, Move, Rig } from '#kit';
import { CHANGES_PER_BONE } from '../../src/engine/animation/Pose.ts';
import { Mover } from '../../src/kit/figures/Mover.ts';
import { changeIndices, changeNames, simplifyTrack, withoutFullTurns } from './simplifyTrack.ts';

const FRAME_MS = 1000 / 60;
/** Rounds of a loop that pass before it is recorded. After them, hair and tails swing regularly. */
const WARM_UP_ROUNDS = 2;

/** Returns the data of a figure file without its pictures: bones, slots and actions. */
export function bakeFigures({ rig, scale, actions }: FigureSource) {
  const [x, y, width, height] = rig.box;
  return {
    box: [x * scale, y * scale, width * scale, height * scale],
    bones: rig.bones.map(({ name, parent, x, y }) => ({ name, parent, x: x * scale, y: y * scale })),
    slots: rig.slots,
    actions: actions.map(([name, move]) => bake(rig, name, move, scale)),
  } satisfies Partial<SkeletonData>;
}

/** Converts a move to the tracks that figures play. Calculates how legs bend and how hair and tails swing. */
export function bake(rig: Rig, name: string, move: Move, scale = 1): ActionData {
  const frames = Math.max(2, Math.round(move.ms / FRAME_MS) + 1);
  const mover = new Mover(rig, FRAME_MS);
  for (let round = 0; move.loops && round < WARM_UP_ROUNDS; round++) {
    for (let frame = 0; frame < frames - 1; frame++) mover.hold(move, frame / (frames - 1));
  }
  const recordedFrames = Array.from({ length: frames }, (_, frame) =>
    Float32Array.from(mover.hold(move, frame / (frames - 1))),
  );
  const bones: Record<string, BoneTrack> = {};
  rig.bones.forEach((bone, i) => {
    const track = changeNames.flatMap((change) => {
      const restValue = change.startsWith('scale') ? 1 : 0;
      const factor = change === 'x' || change === 'y' ? scale : 1;
      const values = recordedFrames.map(
        (changes) => changes[i * CHANGES_PER_BONE + changeIndices[change]]! * factor + restValue,
      );
      const keyValues = simplifyTrack(change === 'rotation' ? withoutFullTurns(values) : values, change);
      return keyValues.some((value) => value !== restValue) ? [[change, keyValues] as const] : [];
    });
    if (track.length > 0) bones[bone.name] = Object.fromEntries(track);
  });
  const toMs = (moment: string) => Math.round(Number(moment) * move.ms);
  const sortedKeys = <T>(byMoment: ByMoment<T>) =>
    Object.entries(byMoment)
      .map(([moment, value]) => [toMs(moment), value] as const)
      .sort(([a], [b]) => a - b);
  const looks = Object.entries(move.looks ?? {}).map(([slot, looks]) => [slot, sortedKeys(looks)]);
  return {
    name,
    ms: move.ms,
    bones,
    ...(move.looks && { slots: Object.fromEntries(looks) }),
    ...(move.events && { events: sortedKeys(move.events) }),
  };
}
