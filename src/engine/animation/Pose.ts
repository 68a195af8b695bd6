import type { PointData } from 'pixi.js';
import type { BoneChange } from './SkeletonData.ts';

/** A bone in a template: `parent` is its place in the list, -1 for none. */
export interface Bone {
  readonly name: string;
  readonly parent: number;
  readonly x: number;
  readonly y: number;
}

/** Where the changes of a bone stand among the numbers of a pose. Scales are kept as what they add to 1. */
export const CHANGE_INDEX: Readonly<Record<BoneChange, number>> = {
  rotation: 0,
  x: 1,
  y: 2,
  scaleX: 3,
  scaleY: 4,
};
export const CHANGES_PER_BONE = 5;

/** How many numbers tell the place of a bone. */
export const MATRIX = 6;
const RADIANS = Math.PI / 180;

/** How a figure holds its bones: the changes against rest, and where the bones are by them. */
export class Pose {
  readonly changes: Float32Array;
  /** For each bone a, b, c, d, x and y, as matrices of the drawing library have them. */
  readonly places: Float32Array;

  constructor(private readonly bones: readonly Bone[]) {
    this.changes = new Float32Array(bones.length * CHANGES_PER_BONE);
    this.places = new Float32Array(bones.length * MATRIX);
  }

  /** Goes a part of the way from older changes to the ones held now. */
  blendFrom(older: Float32Array, part: number): void {
    const { changes } = this;
    for (let i = 0; i < changes.length; i++) {
      let way = changes[i]! - older[i]!;
      // A turn goes the short way round.
      if (i % CHANGES_PER_BONE === CHANGE_INDEX.rotation) way -= 360 * Math.round(way / 360);
      changes[i] = changes[i]! - way * (1 - part);
    }
  }

  /** Places all bones, for a figure whose origin lies at this point. */
  placeBones(originX: number, originY: number): void {
    for (let bone = 0; bone < this.bones.length; bone++) this.placeBone(bone, originX, originY);
  }

  /** Places one bone whose parent stands already. */
  placeBone(bone: number, originX: number, originY: number): void {
    const { bones, changes, places } = this;
    const jointOf = bone * CHANGES_PER_BONE;
    const to = bone * MATRIX;
    const { parent, x: restX, y: restY } = bones[bone]!;
    const angle = changes[jointOf]! * RADIANS;
    const x = restX + changes[jointOf + 1]!;
    const y = restY + changes[jointOf + 2]!;
    const scaleX = 1 + changes[jointOf + 3]!;
    const scaleY = 1 + changes[jointOf + 4]!;
    const sin = Math.sin(angle);
    const cos = Math.cos(angle);
    const a = cos * scaleX;
    const b = sin * scaleX;
    const c = -sin * scaleY;
    const d = cos * scaleY;
    if (parent < 0) {
      places[to] = a;
      places[to + 1] = b;
      places[to + 2] = c;
      places[to + 3] = d;
      places[to + 4] = originX + x;
      places[to + 5] = originY + y;
      return;
    }
    const from = parent * MATRIX;
    const pa = places[from]!;
    const pb = places[from + 1]!;
    const pc = places[from + 2]!;
    const pd = places[from + 3]!;
    places[to] = pa * a + pc * b;
    places[to + 1] = pb * a + pd * b;
    places[to + 2] = pa * c + pc * d;
    places[to + 3] = pb * c + pd * d;
    places[to + 4] = pa * x + pc * y + places[from + 4]!;
    places[to + 5] = pb * x + pd * y + places[from + 5]!;
  }

  /** The joint of a bone and the angle at which it is held, in degrees. */
  at(bone: number): PointData & { readonly angle: number } {
    const from = bone * MATRIX;
    const { places } = this;
    return {
      x: places[from + 4]!,
      y: places[from + 5]!,
      angle: Math.atan2(places[from + 1]!, places[from]!) / RADIANS,
    };
  }

  /** A point that goes with a bone, given in the bone's coordinates. */
  pointOn(bone: number, x: number, y: number): PointData {
    const { places } = this;
    const from = bone * MATRIX;
    return {
      x: places[from]! * x + places[from + 2]! * y + places[from + 4]!,
      y: places[from + 1]! * x + places[from + 3]! * y + places[from + 5]!,
    };
  }
}
