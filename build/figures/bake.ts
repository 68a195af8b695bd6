import type { ActionData, BoneProperty, BoneTrack, SkeletonData } from '#animation';
import type { ByMoment, FigureSource, Move, Rig } from '#kit';
import { BONE_PROPERTY_OFFSETS, PROPERTIES_PER_BONE } from '../../src/engine/animation/Pose.ts';
import { PosedRig } from '../../src/kit/figures/PosedRig.ts';
import { simplifyTrack, withoutFullTurns } from './simplifyTrack.ts';

const BONE_PROPERTIES = Object.keys(BONE_PROPERTY_OFFSETS) as BoneProperty[];
const FRAME_MS = 1000 / 60;
/** After these rounds of a loop, hair and tails swing in the same way in each round. */
const WARM_UP_ROUNDS = 2;

/** Returns the data of a figure file without its pictures: bones, slots and actions. */
export function bakeSkeleton({ rig, scale, actions }: Pick<FigureSource, 'rig' | 'scale' | 'actions'>) {
  const [left, top, width, height] = rig.box;
  return {
    box: [left * scale, top * scale, width * scale, height * scale],
    bones: rig.bones.map(({ name, parent, x, y }) => ({ name, parent, x: x * scale, y: y * scale })),
    slots: rig.slots,
    actions: actions.map(([name, move]) => bakeMove(rig, name, move, scale)),
  } satisfies Partial<SkeletonData>;
}

/** Converts a move to the tracks that figures play. Calculates how legs bend and how hair and tails swing. */
export function bakeMove(rig: Rig, name: string, move: Move, scale = 1): ActionData {
  const { ms, lookChanges, events } = move;
  const frames = recordFrames(rig, move);
  const bones: Record<string, BoneTrack> = {};
  for (const [i, bone] of rig.bones.entries()) {
    const track = bakeBoneTrack(frames, i, scale);
    if (track) bones[bone.name] = track;
  }
  return {
    name,
    ms,
    bones,
    slots: lookChanges && slotTracks(lookChanges, ms),
    events: events && momentsInMs(events, ms),
  };
}

/** Plays a move, and returns the changes of all bones in each frame, including the end of the move. */
function recordFrames(rig: Rig, move: Move): Float32Array[] {
  const posedRig = new PosedRig(rig, FRAME_MS);
  // These rounds are not recorded. They only set hair and tails in motion.
  const warmUpRounds = move.loops ? WARM_UP_ROUNDS : 0;
  for (let round = 0; round < warmUpRounds; round++) playMoveOnce(posedRig, move);
  const frames = playMoveOnce(posedRig, move);
  const end = Float32Array.from(posedRig.applyMove(move, 1));
  return [...frames, end];
}

/**
 * Plays a move once, and returns the changes of all bones in each frame. The end of the move is not included, because
 * in a loop it is the same as the beginning.
 */
function playMoveOnce(posedRig: PosedRig, move: Move): Float32Array[] {
  const frameCount = Math.max(1, Math.round(move.ms / FRAME_MS));
  return Array.from({ length: frameCount }, (_, frame) => {
    const changes = posedRig.applyMove(move, frame / frameCount);
    // Copied, because `applyMove` reuses its array.
    return Float32Array.from(changes);
  });
}

/** Returns the movement of one bone, or null if it never leaves its rest pose. */
function bakeBoneTrack(
  frames: readonly Float32Array[],
  boneIndex: number,
  figureScale: number,
): BoneTrack | null {
  const track: Partial<Record<BoneProperty, number[]>> = {};
  for (const property of BONE_PROPERTIES) {
    const index = boneIndex * PROPERTIES_PER_BONE + BONE_PROPERTY_OFFSETS[property];
    const isPosition = property === 'x' || property === 'y';
    const factor = isPosition ? figureScale : 1;
    // Frames contain the difference from the rest pose, but tracks contain the scale itself.
    const restValue = property.startsWith('scale') ? 1 : 0;
    const recorded = frames.map((frame) => frame[index]! * factor + restValue);
    const values = simplifyTrack(property === 'rotation' ? withoutFullTurns(recorded) : recorded, property);
    const isMoving = values.some((value) => value !== restValue);
    if (isMoving) track[property] = values;
  }
  return Object.keys(track).length > 0 ? track : null;
}

/** Returns when each slot changes its look. */
function slotTracks(lookChanges: NonNullable<Move['lookChanges']>, durationMs: number): ActionData['slots'] {
  const tracks = Object.entries(lookChanges).map(([slot, byMoment]) => [
    slot,
    momentsInMs(byMoment, durationMs),
  ]);
  return Object.fromEntries(tracks);
}

/** Converts moments from 0 to 1 to milliseconds, in order. */
function momentsInMs<T>(byMoment: ByMoment<T>, durationMs: number): (readonly [number, T])[] {
  return Object.entries(byMoment)
    .map(([moment, value]) => [Math.round(Number(moment) * durationMs), value] as const)
    .sort(([a], [b]) => a - b);
}
