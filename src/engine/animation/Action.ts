import type { Bone } from './Pose.ts';
import { CHANGE_INDEX, CHANGES_PER_BONE } from './Pose.ts';
import type { ActionData, ActionEvent, BoneChange, SlotKey } from './SkeletonData.ts';

interface Track {
  /** Where the value goes among the changes of a pose. */
  readonly to: number;
  readonly values: Float32Array;
}

/** What a figure can do, ready to be played by all figures of its file. */
export class Action {
  readonly name: string;
  readonly ms: number;
  readonly events: readonly ActionEvent[];
  private readonly tracks: readonly Track[];
  private readonly slots: Readonly<Record<string, readonly SlotKey[]>>;

  constructor(data: ActionData, bones: readonly Bone[]) {
    this.name = data.name;
    this.ms = Math.max(data.ms, 1);
    this.events = data.events ?? [];
    this.slots = data.slots ?? {};
    this.tracks = bones.flatMap(({ name }, bone) =>
      Object.entries(data.bones[name] ?? {}).map(([change, values]) => {
        const kind = CHANGE_INDEX[change as BoneChange];
        const rest = kind >= CHANGE_INDEX.scaleX ? 1 : 0;
        return {
          to: bone * CHANGES_PER_BONE + kind,
          values: Float32Array.from(values, (value) => value - rest),
        };
      }),
    );
  }

  /** Writes the changes of all bones at a moment. */
  write(changes: Float32Array, ms: number): void {
    changes.fill(0);
    const part = Math.min(ms / this.ms, 1);
    for (const { to, values } of this.tracks) {
      const last = values.length - 1;
      const at = part * last;
      const before = Math.floor(at);
      const value = values[before]!;
      changes[to] = before < last ? value + (values[before + 1]! - value) * (at - before) : value;
    }
  }

  /** The look of a slot at a moment: empty for the usual one, null when the slot is hidden. */
  lookOf(slot: string, ms: number): string | null {
    const keys = this.slots[slot];
    let look: string | null = '';
    if (keys) for (const [from, then] of keys) if (from <= ms) look = then;
    return look;
  }
}
