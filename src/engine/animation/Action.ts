import type { Bone } from './Pose.ts';
import { PROPERTIES_PER_BONE, PROPERTY_OFFSETS } from './Pose.ts';
import type { ActionData, ActionEvent, BoneProperty, SlotKey } from './SkeletonData.ts';

/** The values of one property of one bone during an animation. */
interface ChangeTrack {
  /** Index of the value in `Pose.changes`. */
  readonly indexInPose: number;
  readonly values: Float32Array;
}

/** An animation of a figure, prepared for playing. All figures of a file share it. */
export class Action {
  readonly name: string;
  readonly durationMs: number;
  readonly events: readonly ActionEvent[];
  private readonly boneTracks: readonly ChangeTrack[];
  private readonly slotKeys: Readonly<Record<string, readonly SlotKey[]>>;

  constructor(data: ActionData, bones: readonly Bone[]) {
    this.name = data.name;
    this.durationMs = Math.max(data.ms, 1);
    this.events = data.events ?? [];
    this.slotKeys = data.slots ?? {};
    this.boneTracks = bones.flatMap(({ name }, bone) =>
      Object.entries(data.bones[name] ?? {}).map(([change, values]) => {
        const changeKind = PROPERTY_OFFSETS[change as BoneProperty];
        const restValue = changeKind >= PROPERTY_OFFSETS.scaleX ? 1 : 0;
        return {
          indexInPose: bone * PROPERTIES_PER_BONE + changeKind,
          values: Float32Array.from(values, (value) => value - restValue),
        };
      }),
    );
  }

  /** Writes the changes of all bones at a time of the animation. Between two stored values, they change evenly. */
  write(changes: Float32Array, ms: number): void {
    changes.fill(0);
    const progress = Math.min(ms / this.durationMs, 1);
    for (const { indexInPose, values } of this.boneTracks) {
      const position = progress * (values.length - 1);
      const index = Math.floor(position);
      const value = values[index]!;
      const nextValue = values[index + 1] ?? value;
      changes[indexInPose] = value + (nextValue - value) * (position - index);
    }
  }

  /** Returns the look of a slot at a time of the animation: '' for the usual look, null if the slot is hidden. */
  lookOf(slot: string, ms: number): string | null {
    const keys = this.slotKeys[slot];
    let look: string | null = '';
    if (keys) for (const [startMs, nextLook] of keys) if (startMs <= ms) look = nextLook;
    return look;
  }
}
