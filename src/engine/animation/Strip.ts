import type { Box } from '#engine';
import type { Pose } from './Pose.ts';
import { MATRIX_SIZE } from './Pose.ts';

/** The bones along which the pictures of a slot are drawn, as indices of the template. */
export interface BoneLine {
  readonly bones: readonly number[];
  /** Distance from the first joint to the joint of each bone, along the line. */
  readonly jointOffsets: readonly number[];
  /** Whether the bones run from left to right, as in a fish. Otherwise they run up or down, as in a leg. */
  readonly isHorizontal: boolean;
}

/** A cut across a picture, with a corner at each end. It moves with one bone, or near a joint with two. */
interface PictureCut {
  readonly bone: number;
  readonly nextBone: number;
  /** Influence of the next bone, from 0 to 1. */
  readonly nextBoneShare: number;
  /**
   * Centre of the cut in the coordinates of its bone, half of its length, and its centre in the coordinates of the next
   * bone.
   */
  readonly x: number;
  readonly y: number;
  readonly halfLengthX: number;
  readonly halfLengthY: number;
  readonly nextBoneX: number;
  readonly nextBoneY: number;
}

/** Cuts around each joint: [position from -1 to 1 within the bending zone, influence of the next bone]. */
const JOINT_CUTS = [
  [-1, 0],
  [-0.4, 0.216],
  [0.4, 0.784],
  [1, 1],
] as const;
/** Half the length of the bending zone, as a fraction of the shorter of the two bones. */
const BEND_ZONE_SHARE = 0.5;

/** Number of corners of each picture on these bones: two per cut. */
export function cornerCountOf(line: BoneLine): number {
  return 2 * (2 + JOINT_CUTS.length * (line.bones.length - 1));
}

/** A picture that is cut across its bones, so that it bends with them and keeps its width. */
export class Strip {
  /** Positions of the corners on the picture, as fractions of its width and height. */
  readonly cornerUvs: Float32Array;
  private readonly cuts: readonly PictureCut[];

  constructor(line: BoneLine, area: Box) {
    const { bones, jointOffsets, isHorizontal } = line;
    const [pictureStart, pictureLength] = isHorizontal ? [area.x, area.width] : [area.y, area.height];
    const clampToPicture = (position: number) =>
      Math.min(Math.max(position, pictureStart), pictureStart + pictureLength);
    // The bones of a back run up from the hips, those of a leg run down.
    const direction = (jointOffsets[1] ?? 0) < 0 ? -1 : 1;
    const [firstEdge, lastEdge] =
      direction > 0
        ? [pictureStart, pictureStart + pictureLength]
        : [pictureStart + pictureLength, pictureStart];
    const cutPositions: (readonly [at: number, bone: number, share: number])[] = [[firstEdge, 0, 0]];
    for (let i = 1; i < bones.length; i++) {
      const jointOffset = jointOffsets[i]!;
      const before = direction * (jointOffset - jointOffsets[i - 1]!);
      const after = direction * ((jointOffsets[i + 1] ?? lastEdge) - jointOffset);
      const zoneLength = BEND_ZONE_SHARE * Math.min(before, Math.max(after, 1));
      for (const [part, share] of JOINT_CUTS)
        cutPositions.push([clampToPicture(jointOffset + direction * part * zoneLength), i - 1, share]);
    }
    cutPositions.push([lastEdge, bones.length - 1, 0]);
    this.cuts = cutPositions.map(([at, bone, share]) => createCut(line, area, at, bone, share));
    this.cornerUvs = new Float32Array(
      cutPositions.flatMap(([at]) => {
        const part = (at - pictureStart) / pictureLength;
        return isHorizontal ? [part, 0, part, 1] : [0, part, 1, part];
      }),
    );
  }

  /** Writes the corner positions for a pose. Runs in every frame for each figure, so it must not allocate anything. */
  write(positions: Float32Array, offset: number, { boneMatrices }: Pose): void {
    for (const { bone, nextBone, nextBoneShare, x, y, halfLengthX, halfLengthY, nextBoneX, nextBoneY } of this
      .cuts) {
      const start = bone * MATRIX_SIZE;
      const a = boneMatrices[start]!;
      const b = boneMatrices[start + 1]!;
      const c = boneMatrices[start + 2]!;
      const d = boneMatrices[start + 3]!;
      let middleX = a * x + c * y + boneMatrices[start + 4]!;
      let middleY = b * x + d * y + boneMatrices[start + 5]!;
      let edgeX = a * halfLengthX + c * halfLengthY;
      let edgeY = b * halfLengthX + d * halfLengthY;
      if (nextBoneShare > 0) {
        const nextStart = nextBone * MATRIX_SIZE;
        const na = boneMatrices[nextStart]!;
        const nb = boneMatrices[nextStart + 1]!;
        const nc = boneMatrices[nextStart + 2]!;
        const nd = boneMatrices[nextStart + 3]!;
        middleX += (na * nextBoneX + nc * nextBoneY + boneMatrices[nextStart + 4]! - middleX) * nextBoneShare;
        middleY += (nb * nextBoneX + nd * nextBoneY + boneMatrices[nextStart + 5]! - middleY) * nextBoneShare;
        const nextEdgeX = na * halfLengthX + nc * halfLengthY;
        const nextEdgeY = nb * halfLengthX + nd * halfLengthY;
        const width = Math.sqrt(edgeX * edgeX + edgeY * edgeY);
        const nextWidth = Math.sqrt(nextEdgeX * nextEdgeX + nextEdgeY * nextEdgeY);
        edgeX += (nextEdgeX - edgeX) * nextBoneShare;
        edgeY += (nextEdgeY - edgeY) * nextBoneShare;
        // Blending two directions shortens them, so bent limbs would become thinner.
        const keep =
          (width + (nextWidth - width) * nextBoneShare) / (Math.sqrt(edgeX * edgeX + edgeY * edgeY) || 1);
        edgeX *= keep;
        edgeY *= keep;
      }
      positions[offset++] = middleX - edgeX;
      positions[offset++] = middleY - edgeY;
      positions[offset++] = middleX + edgeX;
      positions[offset++] = middleY + edgeY;
    }
  }
}

function createCut(
  { bones, jointOffsets, isHorizontal }: BoneLine,
  area: Box,
  position: number,
  boneIndex: number,
  nextBoneShare: number,
): PictureCut {
  const offsetAlong = position - jointOffsets[boneIndex]!;
  const nextOffsetAlong = position - (jointOffsets[boneIndex + 1] ?? 0);
  const offsetAcross = isHorizontal ? area.y + area.height / 2 : area.x + area.width / 2;
  return {
    bone: bones[boneIndex]!,
    nextBone: bones[boneIndex + 1] ?? bones[boneIndex]!,
    nextBoneShare,
    x: isHorizontal ? offsetAlong : offsetAcross,
    y: isHorizontal ? offsetAcross : offsetAlong,
    halfLengthX: isHorizontal ? 0 : area.width / 2,
    halfLengthY: isHorizontal ? area.height / 2 : 0,
    nextBoneX: isHorizontal ? nextOffsetAlong : offsetAcross,
    nextBoneY: isHorizontal ? offsetAcross : nextOffsetAlong,
  };
}
