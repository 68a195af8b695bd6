import type { PointData } from 'pixi.js';
import type { BoneProperty } from './SkeletonData.ts';

/** A bone of a template. `parentIndex` is an index in the list of bones, or -1. */
export interface Bone {
  readonly name: string;
  readonly parentIndex: number;
  readonly x: number;
  readonly y: number;
}

/**
 * The order in which `Pose.boneChanges` stores the values of a bone. Scales are stored minus 1, so that 0 always means no
 * change.
 */
export const BONE_PROPERTY_OFFSETS: Readonly<Record<BoneProperty, number>> = {
  rotation: 0,
  x: 1,
  y: 2,
  scaleX: 3,
  scaleY: 4,
};
export const PROPERTIES_PER_BONE = 5;

/** Number of values in the matrix of a bone. */
export const VALUES_PER_MATRIX = 6;
/** Where the position of the bone is in its matrix. */
const X_INDEX_IN_MATRIX = 4;
const Y_INDEX_IN_MATRIX = 5;
const RADIANS_PER_DEGREE = Math.PI / 180;

/** The current posture of a figure: how its bones differ from the rest pose, and their resulting matrices. */
export class Pose {
  /** How each bone differs from the rest pose. Each bone has five values: its rotation, x, y and both scales. */
  readonly boneChanges: Float32Array;
  /** The matrices of all bones. Each has six values: a, b, c, d, x and y, as in the drawing library. */
  readonly boneMatrices: Float32Array;

  constructor(private readonly bones: readonly Bone[]) {
    this.boneChanges = new Float32Array(bones.length * PROPERTIES_PER_BONE);
    this.boneMatrices = new Float32Array(bones.length * VALUES_PER_MATRIX);
  }

  /** Moves the pose back towards a previous one. A share of 1 goes all the way back. */
  blendWithPrevious(previousChanges: Float32Array, share: number): void {
    const { boneChanges } = this;
    for (let i = 0; i < boneChanges.length; i++) {
      const difference = boneChanges[i]! - previousChanges[i]!;
      const movement = isRotationIndex(i) ? shortestRotation(difference) : difference;
      boneChanges[i]! -= movement * share;
    }
  }

  /** Calculates the matrices of all bones, for a figure with this origin. */
  updateBoneMatrices(originX: number, originY: number): void {
    for (let boneIndex = 0; boneIndex < this.bones.length; boneIndex++)
      this.updateBoneMatrix(boneIndex, originX, originY);
  }

  /** Calculates the matrix of one bone. The matrix of its parent must be up to date. */
  updateBoneMatrix(boneIndex: number, originX: number, originY: number): void {
    const { bones, boneChanges, boneMatrices } = this;
    const firstChange = boneIndex * PROPERTIES_PER_BONE;
    const matrixStart = boneIndex * VALUES_PER_MATRIX;
    const { parentIndex, x: restX, y: restY } = bones[boneIndex]!;

    // The bone's own matrix, in the coordinates of its parent. The changes are in the order of `BONE_PROPERTY_OFFSETS`.
    const angle = boneChanges[firstChange]! * RADIANS_PER_DEGREE;
    const x = restX + boneChanges[firstChange + 1]!;
    const y = restY + boneChanges[firstChange + 2]!;
    const scaleX = 1 + boneChanges[firstChange + 3]!;
    const scaleY = 1 + boneChanges[firstChange + 4]!;
    const sin = Math.sin(angle);
    const cos = Math.cos(angle);
    const a = cos * scaleX;
    const b = sin * scaleX;
    const c = -sin * scaleY;
    const d = cos * scaleY;

    if (parentIndex < 0) {
      boneMatrices[matrixStart] = a;
      boneMatrices[matrixStart + 1] = b;
      boneMatrices[matrixStart + 2] = c;
      boneMatrices[matrixStart + 3] = d;
      boneMatrices[matrixStart + 4] = originX + x;
      boneMatrices[matrixStart + 5] = originY + y;
      return;
    }

    // The matrix of the parent times the bone's own matrix.
    const parentStart = parentIndex * VALUES_PER_MATRIX;
    const pa = boneMatrices[parentStart]!;
    const pb = boneMatrices[parentStart + 1]!;
    const pc = boneMatrices[parentStart + 2]!;
    const pd = boneMatrices[parentStart + 3]!;
    boneMatrices[matrixStart] = pa * a + pc * b;
    boneMatrices[matrixStart + 1] = pb * a + pd * b;
    boneMatrices[matrixStart + 2] = pa * c + pc * d;
    boneMatrices[matrixStart + 3] = pb * c + pd * d;
    boneMatrices[matrixStart + 4] = pa * x + pc * y + boneMatrices[parentStart + 4]!;
    boneMatrices[matrixStart + 5] = pb * x + pd * y + boneMatrices[parentStart + 5]!;
  }

  /** Returns the position of a bone's joint, and the bone's angle in degrees. */
  jointOf(boneIndex: number): PointData & { readonly angle: number } {
    const matrixStart = boneIndex * VALUES_PER_MATRIX;
    const { boneMatrices } = this;
    // The first two values are the direction in which the bone's x axis points.
    const axisX = boneMatrices[matrixStart]!;
    const axisY = boneMatrices[matrixStart + 1]!;
    return {
      x: boneMatrices[matrixStart + X_INDEX_IN_MATRIX]!,
      y: boneMatrices[matrixStart + Y_INDEX_IN_MATRIX]!,
      angle: Math.atan2(axisY, axisX) / RADIANS_PER_DEGREE,
    };
  }

  /** Converts a point from the coordinates of a bone to those of the figure. */
  pointOnBone(boneIndex: number, x: number, y: number): PointData {
    const matrixStart = boneIndex * VALUES_PER_MATRIX;
    return {
      x: transformedPointX(this.boneMatrices, matrixStart, x, y),
      y: transformedPointY(this.boneMatrices, matrixStart, x, y),
    };
  }
}

// Small functions that return one number each, because objects would have to be allocated. `matrixStart` is the index
// at which the matrix of a bone starts. Vectors are rotated and scaled by the bone, points are also moved with it.

export const transformedVectorX = (
  matrices: Float32Array,
  matrixStart: number,
  x: number,
  y: number,
): number => matrices[matrixStart]! * x + matrices[matrixStart + 2]! * y;
export const transformedVectorY = (
  matrices: Float32Array,
  matrixStart: number,
  x: number,
  y: number,
): number => matrices[matrixStart + 1]! * x + matrices[matrixStart + 3]! * y;
export const transformedPointX = (
  matrices: Float32Array,
  matrixStart: number,
  x: number,
  y: number,
): number => transformedVectorX(matrices, matrixStart, x, y) + matrices[matrixStart + X_INDEX_IN_MATRIX]!;
export const transformedPointY = (
  matrices: Float32Array,
  matrixStart: number,
  x: number,
  y: number,
): number => transformedVectorY(matrices, matrixStart, x, y) + matrices[matrixStart + Y_INDEX_IN_MATRIX]!;

/** Whether a value in `Pose.boneChanges` is the rotation of a bone. */
function isRotationIndex(index: number): boolean {
  return index % PROPERTIES_PER_BONE === BONE_PROPERTY_OFFSETS.rotation;
}

/** Returns the angle between -180 and 180 degrees that leads to the same direction. */
function shortestRotation(degrees: number): number {
  const fullTurns = Math.round(degrees / 360);
  return degrees - 360 * fullTurns;
}
