import type { Box } from '#engine';
import { clamp } from '#engine';
import type { Pose } from './Pose.ts';
import {
  transformedPointX,
  transformedPointY,
  transformedVectorX,
  transformedVectorY,
  VALUES_PER_MATRIX,
} from './Pose.ts';

/** The bones along which the pictures of a slot are drawn. */
export interface BoneChain {
  /** Indices into the template's list of bones. */
  readonly boneIndices: readonly number[];
  /** Distance from the first joint to the joint of each bone, along the chain. */
  readonly jointOffsets: readonly number[];
  /** Whether the bones run to the left or right, as in a fish. Otherwise they run up or down, as in a leg. */
  readonly isHorizontal: boolean;
}

/**
 * A straight cut from one edge of a picture to the other. Pictures are cut into pieces, so that they can bend. A cut
 * moves with one bone, or with two bones near a joint.
 */
interface PictureCut {
  readonly boneIndex: number;
  readonly nextBoneIndex: number;
  /** How much the cut moves with the next bone, from 0 to 1. */
  readonly nextBoneInfluence: number;
  /** Centre of the cut, in the coordinates of `boneIndex`. */
  readonly x: number;
  readonly y: number;
  /** Vector from the centre of the cut to one of its two ends. */
  readonly centerToEndX: number;
  readonly centerToEndY: number;
  /** Centre of the cut, in the coordinates of `nextBoneIndex`. */
  readonly nextBoneX: number;
  readonly nextBoneY: number;
}

/** Position of a cut. A picture has cuts at its two ends, and several around each joint. */
interface PictureCutPosition {
  /** Distance from the first joint, along the bones. */
  readonly position: number;
  /** Index of the bone in its `BoneChain`. */
  readonly indexInChain: number;
  /** How much the cut moves with the next bone, from 0 to 1. */
  readonly nextBoneInfluence: number;
}

/**
 * The cuts around each joint. `distance` is the distance from the joint, as a fraction of the shorter of its two bones.
 * Up to 0.5, the cuts of neighbouring joints don't overlap.
 */
const CUTS_AROUND_JOINT = [
  { distance: -0.5, nextBoneInfluence: 0 },
  { distance: -0.2, nextBoneInfluence: 0.216 },
  { distance: 0.2, nextBoneInfluence: 0.784 },
  { distance: 0.5, nextBoneInfluence: 1 },
];

/** Returns the number of corners of each picture on these bones: two per cut. */
export function pictureCornerCountOf(chain: BoneChain): number {
  return 2 * (2 + CUTS_AROUND_JOINT.length * (chain.boneIndices.length - 1));
}

/** A picture that is cut across its bones, so that it bends with them and keeps its width. */
export class PictureStrip {
  /** Positions of the corners on the picture, as fractions of its width and height. */
  readonly cornerUvs: Float32Array;
  private readonly cuts: readonly PictureCut[];

  /** `area` is the picture in the coordinates of the first bone. */
  constructor(chain: BoneChain, area: Box) {
    const cutPositions = cutPositionsOf(chain, area);
    this.cuts = cutPositions.map((cutPosition) => createPictureCut(chain, area, cutPosition));
    // Cuts run across the bones.
    const areCutsVertical = chain.isHorizontal;
    const cutUvs = cutPositions.map(({ position }) =>
      textureCoordinatesOfCut(position, area, areCutsVertical),
    );
    this.cornerUvs = new Float32Array(cutUvs.flat());
  }

  /** Writes the corner positions for a pose. Runs in every frame for each figure, so it must not allocate anything. */
  writeCornerPositions(positions: Float32Array, { boneMatrices }: Pose): void {
    let cutOffset = 0;
    for (const cut of this.cuts) {
      const isNearJoint = cut.nextBoneInfluence > 0;
      if (isNearJoint) writeCutNearJoint(positions, cutOffset, boneMatrices, cut);
      else writeCutOnBone(positions, cutOffset, boneMatrices, cut);
      // The x and y of both ends.
      cutOffset += 4;
    }
  }
}

/** Writes the ends of a cut that moves with a single bone. */
function writeCutOnBone(
  positions: Float32Array,
  offset: number,
  matrices: Float32Array,
  { boneIndex, x, y, centerToEndX, centerToEndY }: PictureCut,
): void {
  const matrixStart = boneIndex * VALUES_PER_MATRIX;
  const centerX = transformedPointX(matrices, matrixStart, x, y);
  const centerY = transformedPointY(matrices, matrixStart, x, y);
  const toEndX = transformedVectorX(matrices, matrixStart, centerToEndX, centerToEndY);
  const toEndY = transformedVectorY(matrices, matrixStart, centerToEndX, centerToEndY);
  writeCutEnds(positions, offset, centerX, centerY, toEndX, toEndY);
}

/** Writes the ends of a cut between two bones. Mixes the positions that the cut would have on each of them. */
function writeCutNearJoint(
  positions: Float32Array,
  offset: number,
  matrices: Float32Array,
  cut: PictureCut,
): void {
  const { x, y, nextBoneX, nextBoneY, centerToEndX, centerToEndY, nextBoneInfluence } = cut;
  const matrixStart = cut.boneIndex * VALUES_PER_MATRIX;
  const nextMatrixStart = cut.nextBoneIndex * VALUES_PER_MATRIX;
  const centerX = interpolate(
    transformedPointX(matrices, matrixStart, x, y),
    transformedPointX(matrices, nextMatrixStart, nextBoneX, nextBoneY),
    nextBoneInfluence,
  );
  const centerY = interpolate(
    transformedPointY(matrices, matrixStart, x, y),
    transformedPointY(matrices, nextMatrixStart, nextBoneX, nextBoneY),
    nextBoneInfluence,
  );

  const toEndX = transformedVectorX(matrices, matrixStart, centerToEndX, centerToEndY);
  const toEndY = transformedVectorY(matrices, matrixStart, centerToEndX, centerToEndY);
  const nextToEndX = transformedVectorX(matrices, nextMatrixStart, centerToEndX, centerToEndY);
  const nextToEndY = transformedVectorY(matrices, nextMatrixStart, centerToEndX, centerToEndY);
  const mixedX = interpolate(toEndX, nextToEndX, nextBoneInfluence);
  const mixedY = interpolate(toEndY, nextToEndY, nextBoneInfluence);
  // A mix of two directions is shorter than both, so bent limbs would become thinner. `stretch` corrects this.
  const fullLength = interpolate(
    vectorLength(toEndX, toEndY),
    vectorLength(nextToEndX, nextToEndY),
    nextBoneInfluence,
  );
  const stretch = fullLength / (vectorLength(mixedX, mixedY) || 1);
  writeCutEnds(positions, offset, centerX, centerY, mixedX * stretch, mixedY * stretch);
}

/** Writes the two corners at the ends of a cut across the picture. Both are equally far from the centre of the cut. */
function writeCutEnds(
  positions: Float32Array,
  offset: number,
  centerX: number,
  centerY: number,
  toEndX: number,
  toEndY: number,
): void {
  positions[offset] = centerX - toEndX;
  positions[offset + 1] = centerY - toEndY;
  positions[offset + 2] = centerX + toEndX;
  positions[offset + 3] = centerY + toEndY;
}

const vectorLength = (x: number, y: number): number => Math.sqrt(x * x + y * y);
const interpolate = (from: number, to: number, share: number): number => from + (to - from) * share;

/** Returns u and v of both ends of a cut, which runs from one edge of the picture to the opposite one. */
function textureCoordinatesOfCut(position: number, area: Box, isVertical: boolean): number[] {
  if (isVertical) {
    const u = (position - area.x) / area.width;
    return [u, 0, u, 1];
  }
  const v = (position - area.y) / area.height;
  return [0, v, 1, v];
}

/** Returns the cuts of a picture along its bones: one at each end, and several around each joint. */
function cutPositionsOf(chain: BoneChain, area: Box): PictureCutPosition[] {
  const { start, end } = pictureEndsAlongBones(chain, area);
  return [
    { position: start, indexInChain: 0, nextBoneInfluence: 0 },
    ...jointCutsOf(chain.jointOffsets, start, end),
    { position: end, indexInChain: chain.boneIndices.length - 1, nextBoneInfluence: 0 },
  ];
}

/** Returns where a picture starts at the first bone, and where it ends at the last bone. */
function pictureEndsAlongBones({ isHorizontal, jointOffsets }: BoneChain, { x, y, width, height }: Box) {
  const lowEnd = isHorizontal ? x : y;
  const highEnd = isHorizontal ? x + width : y + height;
  // Some bones run to the left or up, for example the spine, which starts at the hips.
  const runsBackwards = jointOffsets.at(-1)! < 0;
  return runsBackwards ? { start: highEnd, end: lowEnd } : { start: lowEnd, end: highEnd };
}

/** Returns the cuts around each joint between two bones. All of them are between `start` and `end`. */
function jointCutsOf(jointOffsets: readonly number[], start: number, end: number): PictureCutPosition[] {
  const boneLengths = boneLengthsOf(jointOffsets, end);
  // The first joint is only the beginning of the first bone.
  const jointsBetweenBones = jointOffsets.slice(1);
  return jointsBetweenBones.flatMap((joint, indexInChain) => {
    const shorterLength = shorterLengthOf(boneLengths[indexInChain]!, boneLengths[indexInChain + 1]!);
    return CUTS_AROUND_JOINT.map(({ distance, nextBoneInfluence }) => {
      const position = clampBetween(joint + distance * shorterLength, start, end);
      return { position, indexInChain, nextBoneInfluence };
    });
  });
}

/** Returns the length of each bone, negative if it runs to the left or up. The last bone ends with the picture. */
function boneLengthsOf(jointOffsets: readonly number[], pictureEnd: number): number[] {
  const boneEnds = [...jointOffsets.slice(1), pictureEnd];
  return boneEnds.map((boneEnd, i) => boneEnd - jointOffsets[i]!);
}

/** Returns the length with the smaller absolute value. */
const shorterLengthOf = (length: number, otherLength: number): number =>
  Math.abs(length) < Math.abs(otherLength) ? length : otherLength;

/** Limits a position to the range between two others, which can be in any order. */
const clampBetween = (position: number, start: number, end: number): number =>
  clamp(position, Math.min(start, end), Math.max(start, end));

function createPictureCut(
  { boneIndices, jointOffsets, isHorizontal }: BoneChain,
  area: Box,
  { position, indexInChain, nextBoneInfluence }: PictureCutPosition,
): PictureCut {
  const boneIndex = boneIndices[indexInChain]!;
  const nextBoneIndex = boneIndices[indexInChain + 1] ?? boneIndex;
  const distance = position - jointOffsets[indexInChain]!;
  // Without a next bone, `nextBoneInfluence` is 0 and this value has no effect.
  const nextDistance = position - (jointOffsets[indexInChain + 1] ?? 0);
  const halfWidth = area.width / 2;
  const halfHeight = area.height / 2;
  const middleX = area.x + halfWidth;
  const middleY = area.y + halfHeight;
  // The cut crosses the bones, over the whole height or width of the picture.
  return {
    boneIndex,
    nextBoneIndex,
    nextBoneInfluence,
    x: isHorizontal ? distance : middleX,
    y: isHorizontal ? middleY : distance,
    centerToEndX: isHorizontal ? 0 : halfWidth,
    centerToEndY: isHorizontal ? halfHeight : 0,
    nextBoneX: isHorizontal ? nextDistance : middleX,
    nextBoneY: isHorizontal ? middleY : nextDistance,
  };
}
