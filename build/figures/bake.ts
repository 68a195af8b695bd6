import type { ActionData, BoneTrack, SkeletonData } from '#animation';
import type { ByMoment, FigureSource, Move, Rig } from '#kit';
import { CHANGES_PER_BONE } from '../../src/engine/animation/Pose.ts';
import { Mover } from '../../src/kit/figures/Mover.ts';
import { changeNames, changePlaces, thin, unwound } from './thin.ts';

const FRAME_MS = 1000 / 60;
/** So many rounds pass before a loop is written down: hair and tails have found their swing by then. */
const ROUNDS_BEFORE = 2;

/** A file of figures but for what is drawn: its bones and what they do. */
export function bakeFigures({ rig, scale, actions }: FigureSource) {
  const [x, y, width, height] = rig.box;
  return {
    box: [x * scale, y * scale, width * scale, height * scale],
    bones: rig.bones.map(({ name, parent, x, y }) => ({ name, parent, x: x * scale, y: y * scale })),
    slots: rig.slots,
    actions: actions.map(([name, move]) => bake(rig, name, move, scale)),
  } satisfies Partial<SkeletonData>;
}

/** Turns a move into the tracks that figures play: legs are bent, loose things swing. */
export function bake(rig: Rig, name: string, move: Move, scale = 1): ActionData {
  const frames = Math.max(2, Math.round(move.ms / FRAME_MS) + 1);
  const mover = new Mover(rig, FRAME_MS);
  for (let round = 0; move.loops && round < ROUNDS_BEFORE; round++) {
    for (let frame = 0; frame < frames - 1; frame++) mover.hold(move, frame / (frames - 1));
  }
  const written = Array.from({ length: frames }, (_, frame) =>
    Float32Array.from(mover.hold(move, frame / (frames - 1))),
  );
  const bones: Record<string, BoneTrack> = {};
  rig.bones.forEach((bone, i) => {
    const track = changeNames.flatMap((change) => {
      const rest = change.startsWith('scale') ? 1 : 0;
      const size = change === 'x' || change === 'y' ? scale : 1;
      const values = written.map(
        (changes) => changes[i * CHANGES_PER_BONE + changePlaces[change]]! * size + rest,
      );
      const few = thin(change === 'rotation' ? unwound(values) : values, change);
      return few.some((value) => value !== rest) ? [[change, few] as const] : [];
    });
    if (track.length > 0) bones[bone.name] = Object.fromEntries(track);
  });
  const at = (moment: string) => Math.round(Number(moment) * move.ms);
  const keysOf = <T>(byMoment: ByMoment<T>) =>
    Object.entries(byMoment)
      .map(([moment, what]) => [at(moment), what] as const)
      .sort(([a], [b]) => a - b);
  const looks = Object.entries(move.looks ?? {}).map(([slot, looks]) => [slot, keysOf(looks)]);
  return {
    name,
    ms: move.ms,
    bones,
    ...(move.looks && { slots: Object.fromEntries(looks) }),
    ...(move.events && { events: keysOf(move.events) }),
  };
}
