import type { Box } from '#engine';
import { clamp } from '#engine';
import type { Pose } from './Pose.ts';
import { MATRIX_SIZE, MATRIX_X, MATRIX_Y } from './Pose.ts';

/** The bones along which the pictures of a slot are drawn. */
export interface BoneChain {
  /** Indices into the template's list of bones. */
  readonly bones: readonly number[];
  /** Distance from the first joint to the joint of each bone, along the chain. */
  readonly jointOffsets: readonly number[];
  /** Whether the bones run from left to right, as in a fish. Otherwise they run up or down, as in a leg. */
  readonly isHorizontal: boolean;
}

/**
 * A straight cut from one edge of a picture to the other. Pictures are cut into pieces, so that they can bend. A cut
 * moves with one bone, or with two bones near a joint.
 */
interface PictureCut {
  readonly bone: number;
  readonly nextBone: number;
  /** How much the cut moves with the next bone, from 0 to 1. */
  readonly nextBoneShare: number;
  /** Centre of the cut, in the coordinates of `bone`. */
  readonly x: number;
  readonly y: number;
  /** Vector from the centre of the cut to one of its two ends. */
  readonly centerToEndX: number;
  readonly centerToEndY: number;
  /** Centre of the cut, in the coordinates of `nextBone`. */
  readonly nextBoneX: number;
  readonly nextBoneY: number;
}

/** Position of a cut. A picture has cuts at its two ends, and several around each joint. */
interface CutPosition {
  /** Distance from the first joint, along the bones. */
  readonly position: number;
  /** Index of the bone in its `BoneChain`. */
  readonly boneIndex: number;
  /** How much the cut moves with the next bone, from 0 to 1. */
  readonly nextBoneShare: number;
}

/**
 * The cuts around each joint. `zonePosition` is from -1 to 1: the start and the end of the zone in which the picture
 * bends. `nextBoneShare` is from 0 to 1: how much the cut moves with the bone after the joint.
 */
const JOINT_CUTS = [
  { zonePosition: -1, nextBoneShare: 0 },
  { zonePosition: -0.4, nextBoneShare: 0.216 },
  { zonePosition: 0.4, nextBoneShare: 0.784 },
  { zonePosition: 1, nextBoneShare: 1 },
];
/** Half the length of the bending zone, as a fraction of the shorter of the two bones. */
const BEND_ZONE_SHARE = 0.5;

/** Returns the number of corners of each picture on these bones: two per cut. */
export function cornerCountOf(chain: BoneChain): number {
  return 2 * (2 + JOINT_CUTS.length * (chain.bones.length - 1));
}

/** A picture that is cut across its bones, so that it bends with them and keeps its width. */
export class Strip {
  /** Positions of the corners on the picture, as fractions of its width and height. */
  readonly cornerUvs: Float32Array;
  private readonly cuts: readonly PictureCut[];

  /** `area` is the picture in the coordinates of the first bone. */
  constructor(chain: BoneChain, area: Box) {
    const { isHorizontal } = chain;
    const [start, length] = isHorizontal ? [area.x, area.width] : [area.y, area.height];
    const cutPositions = cutPositionsOf(chain, start, start + length);
    this.cuts = cutPositions.map((cutPosition) => createCut(chain, area, cutPosition));
    // Each cut ends at two opposite edges of the picture, and has a corner at both.
    const shares = cutPositions.map(({ position }) => (position - start) / length);
    this.cornerUvs = new Float32Array(
      shares.flatMap((share) => (isHorizontal ? [share, 0, share, 1] : [0, share, 1, share])),
    );
  }

  /** Writes the corner positions for a pose. Runs in every frame for each figure, so it must not allocate anything. */
  write(positions: Float32Array, offset: number, { boneMatrices }: Pose): void {
    for (const cut of this.cuts) {
      const { bone, nextBone, nextBoneShare, x, y, centerToEndX, centerToEndY, nextBoneX, nextBoneY } = cut;
      const matrix = bone * MATRIX_SIZE;
      // The centre of the cut, and the vector from there to one of its two ends.
      let middleX = transformX(boneMatrices, matrix, x, y) + boneMatrices[matrix + MATRIX_X]!;
      let middleY = transformY(boneMatrices, matrix, x, y) + boneMatrices[matrix + MATRIX_Y]!;
      let halfCutX = transformX(boneMatrices, matrix, centerToEndX, centerToEndY);
      let halfCutY = transformY(boneMatrices, matrix, centerToEndX, centerToEndY);
      // Near a joint, mix the positions that the two bones would give the cut.
      if (nextBoneShare > 0) {
        const nextMatrix = nextBone * MATRIX_SIZE;
        const nextMiddleX =
          transformX(boneMatrices, nextMatrix, nextBoneX, nextBoneY) + boneMatrices[nextMatrix + MATRIX_X]!;
        const nextMiddleY =
          transformY(boneMatrices, nextMatrix, nextBoneX, nextBoneY) + boneMatrices[nextMatrix + MATRIX_Y]!;
        const nextHalfCutX = transformX(boneMatrices, nextMatrix, centerToEndX, centerToEndY);
        const nextHalfCutY = transformY(boneMatrices, nextMatrix, centerToEndX, centerToEndY);
        // A mix of two directions is shorter than both, so bent limbs would become thinner. `stretch` corrects this.
        const halfCutLength = mix(
          lengthOf(halfCutX, halfCutY),
          lengthOf(nextHalfCutX, nextHalfCutY),
          nextBoneShare,
        );
        middleX = mix(middleX, nextMiddleX, nextBoneShare);
        middleY = mix(middleY, nextMiddleY, nextBoneShare);
        halfCutX = mix(halfCutX, nextHalfCutX, nextBoneShare);
        halfCutY = mix(halfCutY, nextHalfCutY, nextBoneShare);
        const stretch = halfCutLength / (lengthOf(halfCutX, halfCutY) || 1);
        halfCutX *= stretch;
        halfCutY *= stretch;
      }
      // The two ends of the cut.
      positions[offset++] = middleX - halfCutX;
      positions[offset++] = middleY - halfCutY;
      positions[offset++] = middleX + halfCutX;
      positions[offset++] = middleY + halfCutY;
    }
  }
}

// Small functions that return one number each, because objects would have to be allocated.

/** Rotates and scales a vector by the matrix that starts at this index. Returns the new x. */
const transformX = (matrices: Float32Array, start: number, x: number, y: number): number =>
  matrices[start]! * x + matrices[start + 2]! * y;
/** Rotates and scales a vector by the matrix that starts at this index. Returns the new y. */
const transformY = (matrices: Float32Array, start: number, x: number, y: number): number =>
  matrices[start + 1]! * x + matrices[start + 3]! * y;
const lengthOf = (x: number, y: number): number => Math.sqrt(x * x + y * y);
const mix = (from: number, to: number, share: number): number => from + (to - from) * share;

/** Returns the cuts of a picture that covers the range from `start` to `end` along the bones. */
function cutPositionsOf({ bones, jointOffsets }: BoneChain, start: number, end: number): CutPosition[] {
  // The bones of a back run up from the hips, so their first joint is at the lower edge of the picture.
  const runsBackwards = (jointOffsets[1] ?? 0) < 0;
  const direction = runsBackwards ? -1 : 1;
  const [firstEdge, lastEdge] = runsBackwards ? [end, start] : [start, end];
  const cutPositions: CutPosition[] = [{ position: firstEdge, boneIndex: 0, nextBoneShare: 0 }];
  for (let i = 1; i < bones.length; i++) {
    const joint = jointOffsets[i]!;
    const lengthBefore = direction * (joint - jointOffsets[i - 1]!);
    const lengthAfter = direction * ((jointOffsets[i + 1] ?? lastEdge) - joint);
    // If the picture ends before its last joint, `lengthAfter` is negative and would reverse the order of the cuts.
    const positiveLengthAfter = Math.max(lengthAfter, 1);
    // Long bones bend in a longer zone, but the zones of two joints must not overlap.
    const halfZone = BEND_ZONE_SHARE * Math.min(lengthBefore, positiveLengthAfter);
    for (const { zonePosition, nextBoneShare } of JOINT_CUTS) {
      const position = clamp(joint + direction * zonePosition * halfZone, start, end);
      cutPositions.push({ position, boneIndex: i - 1, nextBoneShare });
    }
  }
  cutPositions.push({ position: lastEdge, boneIndex: bones.length - 1, nextBoneShare: 0 });
  return cutPositions;
}

function createCut(
  { bones, jointOffsets, isHorizontal }: BoneChain,
  area: Box,
  { position, boneIndex, nextBoneShare }: CutPosition,
): PictureCut {
  const bone = bones[boneIndex]!;
  const nextBone = bones[boneIndex + 1] ?? bone;
  const distance = position - jointOffsets[boneIndex]!;
  // Without a next bone, `nextBoneShare` is 0 and this value has no effect.
  const nextDistance = position - (jointOffsets[boneIndex + 1] ?? 0);
  const halfWidth = area.width / 2;
  const halfHeight = area.height / 2;
  const middleX = area.x + halfWidth;
  const middleY = area.y + halfHeight;
  // The cut crosses the bones, over the whole height or width of the picture.
  return {
    bone,
    nextBone,
    nextBoneShare,
    x: isHorizontal ? distance : middleX,
    y: isHorizontal ? middleY : distance,
    centerToEndX: isHorizontal ? 0 : halfWidth,
    centerToEndY: isHorizontal ? halfHeight : 0,
    nextBoneX: isHorizontal ? nextDistance : middleX,
    nextBoneY: isHorizontal ? middleY : nextDistance,
  };
}
