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
interface CutLine {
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
  readonly xInNextBone: number;
  readonly yInNextBone: number;
}

/** Position of a cut. A picture has cuts at its two ends, and several around each joint. */
interface CutLinePosition {
  /** Distance from the first joint, along the bones. */
  readonly offsetAlongBones: number;
  /** Index of the bone in its `BoneChain`. */
  readonly indexInChain: number;
  /** How much the cut moves with the next bone, from 0 to 1. */
  readonly nextBoneInfluence: number;
}

/**
 * The cuts around each joint. `distance` is the distance from the joint, as a fraction of the shorter of its two bones.
 * Up to 0.5, the cuts of neighbouring joints don't overlap.
 */
const CUT_LINES_AROUND_JOINT = [
  { distance: -0.5, nextBoneInfluence: 0 },
  { distance: -0.2, nextBoneInfluence: 0.216 },
  { distance: 0.2, nextBoneInfluence: 0.784 },
  { distance: 0.5, nextBoneInfluence: 1 },
];

/** Returns the number of corners of each picture on these bones: two per cut. */
export function stripCornerCountOf(chain: BoneChain): number {
  return 2 * (2 + CUT_LINES_AROUND_JOINT.length * (chain.boneIndices.length - 1));
}

/** A picture that is cut across its bones, so that it bends with them and keeps its width. */
export class BendingStrip {
  /** Positions of the corners on the picture, as fractions of its width and height. */
  readonly cornerUvs: Float32Array;
  private readonly cutLines: readonly CutLine[];

  /** `pictureArea` is the picture in the coordinates of the first bone. */
  constructor(chain: BoneChain, pictureArea: Box) {
    const cutLinePositions = cutLinePositionsOf(chain, pictureArea);
    this.cutLines = cutLinePositions.map((cutLinePosition) =>
      createCutLine(chain, pictureArea, cutLinePosition),
    );
    // Cuts run across the bones.
    const areCutLinesVertical = chain.isHorizontal;
    const cutLineUvs = cutLinePositions.map(({ offsetAlongBones }) =>
      textureCoordinatesOfCutLine(offsetAlongBones, pictureArea, areCutLinesVertical),
    );
    this.cornerUvs = new Float32Array(cutLineUvs.flat());
  }

  /** Writes the corner positions for a pose. Runs in every frame for each figure, so it must not allocate anything. */
  writeCornerPositions(positions: Float32Array, { boneMatrices }: Pose): void {
    let cutLineOffset = 0;
    for (const cutLine of this.cutLines) {
      const isNearJoint = cutLine.nextBoneInfluence > 0;
      if (isNearJoint) writeCutLineNearJoint(positions, cutLineOffset, boneMatrices, cutLine);
      else writeCutLineOnBone(positions, cutLineOffset, boneMatrices, cutLine);
      // The x and y of both ends.
      cutLineOffset += 4;
    }
  }
}

/** Writes the ends of a cut that moves with a single bone. */
function writeCutLineOnBone(
  positions: Float32Array,
  offset: number,
  matrices: Float32Array,
  { boneIndex, x, y, centerToEndX, centerToEndY }: CutLine,
): void {
  const matrixStart = boneIndex * VALUES_PER_MATRIX;
  const centerX = transformedPointX(matrices, matrixStart, x, y);
  const centerY = transformedPointY(matrices, matrixStart, x, y);
  const toEndX = transformedVectorX(matrices, matrixStart, centerToEndX, centerToEndY);
  const toEndY = transformedVectorY(matrices, matrixStart, centerToEndX, centerToEndY);
  writeCutLineEnds(positions, offset, centerX, centerY, toEndX, toEndY);
}

/** Writes the ends of a cut between two bones. Mixes the positions that the cut would have on each of them. */
function writeCutLineNearJoint(
  positions: Float32Array,
  offset: number,
  matrices: Float32Array,
  cutLine: CutLine,
): void {
  const { x, y, xInNextBone, yInNextBone, centerToEndX, centerToEndY, nextBoneInfluence } = cutLine;
  const matrixStart = cutLine.boneIndex * VALUES_PER_MATRIX;
  const nextMatrixStart = cutLine.nextBoneIndex * VALUES_PER_MATRIX;
  const centerX = interpolate(
    transformedPointX(matrices, matrixStart, x, y),
    transformedPointX(matrices, nextMatrixStart, xInNextBone, yInNextBone),
    nextBoneInfluence,
  );
  const centerY = interpolate(
    transformedPointY(matrices, matrixStart, x, y),
    transformedPointY(matrices, nextMatrixStart, xInNextBone, yInNextBone),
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
  writeCutLineEnds(positions, offset, centerX, centerY, mixedX * stretch, mixedY * stretch);
}

/** Writes the two corners at the ends of a cut across the picture. Both are equally far from the centre of the cut. */
function writeCutLineEnds(
  positions: Float32Array,
  offset: number,
  centerX: number,
  centerY: number,
  centerToEndX: number,
  centerToEndY: number,
): void {
  positions[offset] = centerX - centerToEndX;
  positions[offset + 1] = centerY - centerToEndY;
  positions[offset + 2] = centerX + centerToEndX;
  positions[offset + 3] = centerY + centerToEndY;
}

const vectorLength = (x: number, y: number): number => Math.sqrt(x * x + y * y);
const interpolate = (from: number, to: number, share: number): number => from + (to - from) * share;

/** Returns u and v of both ends of a cut, which runs from one edge of the picture to the opposite one. */
function textureCoordinatesOfCutLine(
  offsetAlongBones: number,
  pictureArea: Box,
  isVertical: boolean,
): number[] {
  if (isVertical) {
    const u = (offsetAlongBones - pictureArea.x) / pictureArea.width;
    return [u, 0, u, 1];
  }
  const v = (offsetAlongBones - pictureArea.y) / pictureArea.height;
  return [0, v, 1, v];
}

/** Returns the cuts of a picture along its bones: one at each end, and several around each joint. */
function cutLinePositionsOf(chain: BoneChain, pictureArea: Box): CutLinePosition[] {
  const { start, end } = pictureEndsAlongBones(chain, pictureArea);
  return [
    { offsetAlongBones: start, indexInChain: 0, nextBoneInfluence: 0 },
    ...jointCutLinesOf(chain.jointOffsets, start, end),
    { offsetAlongBones: end, indexInChain: chain.boneIndices.length - 1, nextBoneInfluence: 0 },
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
function jointCutLinesOf(jointOffsets: readonly number[], start: number, end: number): CutLinePosition[] {
  const boneLengths = boneLengthsOf(jointOffsets, end);
  // The first joint is only the beginning of the first bone.
  const jointsBetweenBones = jointOffsets.slice(1);
  return jointsBetweenBones.flatMap((joint, indexInChain) => {
    const shorterLength = shorterLengthOf(boneLengths[indexInChain]!, boneLengths[indexInChain + 1]!);
    return CUT_LINES_AROUND_JOINT.map(({ distance, nextBoneInfluence }) => {
      const offsetAlongBones = clampBetween(joint + distance * shorterLength, start, end);
      return { offsetAlongBones, indexInChain, nextBoneInfluence };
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

function createCutLine(
  { boneIndices, jointOffsets, isHorizontal }: BoneChain,
  pictureArea: Box,
  { offsetAlongBones, indexInChain, nextBoneInfluence }: CutLinePosition,
): CutLine {
  const boneIndex = boneIndices[indexInChain]!;
  const nextBoneIndex = boneIndices[indexInChain + 1] ?? boneIndex;
  const distance = offsetAlongBones - jointOffsets[indexInChain]!;
  // Without a next bone, `nextBoneInfluence` is 0 and this value has no effect.
  const nextDistance = offsetAlongBones - (jointOffsets[indexInChain + 1] ?? 0);
  const halfWidth = pictureArea.width / 2;
  const halfHeight = pictureArea.height / 2;
  const middleX = pictureArea.x + halfWidth;
  const middleY = pictureArea.y + halfHeight;
  // The cut crosses the bones, over the whole height or width of the picture.
  return {
    boneIndex,
    nextBoneIndex,
    nextBoneInfluence,
    x: isHorizontal ? distance : middleX,
    y: isHorizontal ? middleY : distance,
    centerToEndX: isHorizontal ? 0 : halfWidth,
    centerToEndY: isHorizontal ? halfHeight : 0,
    xInNextBone: isHorizontal ? nextDistance : middleX,
    yInNextBone: isHorizontal ? middleY : nextDistance,
  };
}
