import type { ActionData, BoneTrack, SkeletonData } from '#animation';
import type { ByMoment, FigureSource, Move, Rig } from '#kit';
import { PROPERTIES_PER_BONE } from '../../src/engine/animation/Pose.ts';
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
    actions: actions.map(([name, move]) => bakeMove(rig, name, move, scale)),
  } satisfies Partial<SkeletonData>;
}

/** Converts a move to the tracks that figures play. Calculates how legs bend and how hair and tails swing. */
export function bakeMove(rig: Rig, name: string, move: Move, scale = 1): ActionData {
  const frames = recordFrames(rig, move);
  const bones = rig.bones.flatMap((bone, i) => {
    const track = boneTrack(frames, i, scale);
    return track ? [[bone.name, track]] : [];
  });
  const looks = Object.entries(move.looks ?? {}).map(([slot, looks]) => [slot, keysInMs(looks, move.ms)]);
  return {
    name,
    ms: move.ms,
    bones: Object.fromEntries(bones),
    ...(move.looks && { slots: Object.fromEntries(looks) }),
    ...(move.events && { events: keysInMs(move.events, move.ms) }),
  };
}

/** Returns the changes of all bones in each frame of a move. */
function recordFrames(rig: Rig, move: Move): Float32Array[] {
  const framesPerRound = Math.max(1, Math.round(move.ms / FRAME_MS));
  const mover = new Mover(rig, FRAME_MS);
  const moveToFrame = (frame: number) => mover.applyMove(move, frame / framesPerRound);
  if (move.loops) {
    for (let i = 0; i < WARM_UP_ROUNDS * framesPerRound; i++) moveToFrame(i % framesPerRound);
  }
  // The end is recorded, too. In a loop, it is also the beginning of the next round.
  return Array.from({ length: framesPerRound + 1 }, (_, frame) => Float32Array.from(moveToFrame(frame)));
}

/** Returns the changes of one bone, or null if it doesn't move. */
function boneTrack(frames: readonly Float32Array[], boneIndex: number, scale: number): BoneTrack | null {
  const tracks = changeNames.flatMap((change) => {
    const index = boneIndex * PROPERTIES_PER_BONE + changeIndices[change];
    const unitScale = change === 'x' || change === 'y' ? scale : 1;
    // Frames contain the difference from the rest pose, but tracks contain the scale itself.
    const restValue = change.startsWith('scale') ? 1 : 0;
    const values = frames.map((frame) => frame[index]! * unitScale + restValue);
    const track = simplifyTrack(change === 'rotation' ? withoutFullTurns(values) : values, change);
    const isMoving = track.some((value) => value !== restValue);
    return isMoving ? [[change, track] as const] : [];
  });
  return tracks.length > 0 ? Object.fromEntries(tracks) : null;
}

/** Converts moments from 0 to 1 to milliseconds, in order. */
function keysInMs<T>(byMoment: ByMoment<T>, durationMs: number): (readonly [number, T])[] {
  return Object.entries(byMoment)
    .map(([moment, value]) => [Math.round(Number(moment) * durationMs), value] as const)
    .sort(([a], [b]) => a - b);
}
