import type { Bone } from './Pose.ts';
import { BONE_PROPERTY_OFFSETS, PROPERTIES_PER_BONE } from './Pose.ts';
import type { ActionData, ActionEvent, BoneProperty, BoneTrack, SlotKey } from './SkeletonData.ts';

/** The values of one property of one bone during an animation. */
interface BoneChangeTrack {
  /** Index of the value in `Pose.boneChanges`. */
  readonly indexInPoseChanges: number;
  readonly values: Float32Array;
}

/** An animation of a figure, prepared for playing. All figures of a file share it. */
export class Action {
  readonly name: string;
  readonly durationMs: number;
  readonly events: readonly ActionEvent[];
  private readonly boneChangeTracks: readonly BoneChangeTrack[];
  private readonly lookKeysBySlot: Readonly<Record<string, readonly SlotKey[]>>;

  constructor(data: ActionData, bones: readonly Bone[]) {
    this.name = data.name;
    this.durationMs = Math.max(data.ms, 1);
    this.events = data.events ?? [];
    this.lookKeysBySlot = data.slots ?? {};
    this.boneChangeTracks = bones.flatMap(({ name }, boneIndex) =>
      createBoneChangeTracks(boneIndex, data.bones[name] ?? {}),
    );
  }

  /** Writes into `changes` how the bones differ from their rest pose, `ms` after the start of the animation. */
  writeBoneChangesAt(changes: Float32Array, ms: number): void {
    changes.fill(0);
    const progress = Math.min(ms / this.durationMs, 1);
    for (const { indexInPoseChanges, values } of this.boneChangeTracks) {
      // The time is usually between two stored values, so mix them.
      const position = progress * (values.length - 1);
      const index = Math.floor(position);
      const value = values[index]!;
      const nextValue = values[index + 1] ?? value;
      changes[indexInPoseChanges] = value + (nextValue - value) * (position - index);
    }
  }

  /** Returns the names of the events after `startMs` and until `endMs`. In a loop, these times can be in later rounds. */
  eventsBetween(startMs: number, endMs: number, isLooping: boolean): readonly string[] {
    const names: string[] = [];
    let roundStart = 0;
    do {
      for (const [ms, name] of this.events) {
        const eventTime = roundStart + ms;
        if (startMs < eventTime && eventTime <= endMs) names.push(name);
      }
      roundStart += this.durationMs;
    } while (isLooping && roundStart <= endMs);
    return names;
  }

  /** Returns the look of a slot, `ms` after the start of the animation: '' for the usual look, null if it is hidden. */
  slotLookAt(slot: string, ms: number): string | null {
    const keys = this.lookKeysBySlot[slot];
    if (!keys) return '';
    let look: string | null = '';
    for (const [startMs, nextLook] of keys) if (startMs <= ms) look = nextLook;
    return look;
  }
}

/** Creates one track for each property of a bone that the animation changes. */
function createBoneChangeTracks(boneIndex: number, valuesByProperty: BoneTrack): BoneChangeTrack[] {
  return Object.entries(valuesByProperty).map(([property, values]) => {
    const isScale = property === 'scaleX' || property === 'scaleY';
    // A pose contains only the differences from the rest pose.
    const restValue = isScale ? 1 : 0;
    return {
      indexInPoseChanges: boneIndex * PROPERTIES_PER_BONE + BONE_PROPERTY_OFFSETS[property as BoneProperty],
      values: Float32Array.from(values, (value) => value - restValue),
    };
  });
}
