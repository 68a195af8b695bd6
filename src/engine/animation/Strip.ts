import type { Box } from '#engine';
import type { Pose } from './Pose.ts';
import { MATRIX_SIZE } from './Pose.ts';

/** The line of bones that a slot's pictures lie along, by their places in the template. */
export interface BoneLine {
  readonly bones: readonly number[];
  /** How far each of the bones begins from the first one, along the line. */
  readonly jointOffsets: readonly number[];
  /** Whether the line runs from left to right, as a fish does; otherwise downwards, as a leg. */
  readonly isHorizontal: boolean;
}

/** One cut through a picture: two corners that go by one bone, or by two near the joint between them. */
interface PictureCut {
  readonly bone: number;
  readonly nextBone: number;
  /** How much of the cut belongs to the next bone. */
  readonly nextBoneShare: number;
  /** The cut's middle and the way from there to its ends, seen from the bone; the next one begins further on. */
  readonly x: number;
  readonly y: number;
  readonly halfX: number;
  readonly halfY: number;
  readonly nextX: number;
  readonly nextY: number;
}

/** Around a joint the picture is cut here, in parts of the bending zone, and belongs so much to the next bone. */
const JOINT_CUTS = [
  [-1, 0],
  [-0.4, 0.216],
  [0.4, 0.784],
  [1, 1],
] as const;
/** The bending zone reaches so far into the shorter of the two bones. */
const BEND_ZONE_SHARE = 0.5;

/** How many corners any picture on a line has: two at each cut. */
export function cornerCountOf(line: BoneLine): number {
  return 2 * (2 + JOINT_CUTS.length * (line.bones.length - 1));
}

/** A picture cut across its bones, so that it bends with them and keeps its width. */
export class Strip {
  /** For each corner its place on the picture, in parts of the picture's width and height. */
  readonly cornerUvs: Float32Array;
  private readonly cuts: readonly PictureCut[];

  constructor(line: BoneLine, area: Box) {
    const { bones, jointOffsets, isHorizontal } = line;
    const [pictureStart, pictureLength] = isHorizontal ? [area.x, area.width] : [area.y, area.height];
    const clampToPicture = (position: number) =>
      Math.min(Math.max(position, pictureStart), pictureStart + pictureLength);
    // A back goes up from the hips, a leg goes down.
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

  /** Writes the corners as the bones hold them. Figures do so all the time: nothing is made on the way. */
  write(positions: Float32Array, offset: number, { boneMatrices }: Pose): void {
    for (const { bone, nextBone, nextBoneShare, x, y, halfX, halfY, nextX, nextY } of this.cuts) {
      const start = bone * MATRIX_SIZE;
      const a = boneMatrices[start]!;
      const b = boneMatrices[start + 1]!;
      const c = boneMatrices[start + 2]!;
      const d = boneMatrices[start + 3]!;
      let middleX = a * x + c * y + boneMatrices[start + 4]!;
      let middleY = b * x + d * y + boneMatrices[start + 5]!;
      let edgeX = a * halfX + c * halfY;
      let edgeY = b * halfX + d * halfY;
      if (nextBoneShare > 0) {
        const nextStart = nextBone * MATRIX_SIZE;
        const na = boneMatrices[nextStart]!;
        const nb = boneMatrices[nextStart + 1]!;
        const nc = boneMatrices[nextStart + 2]!;
        const nd = boneMatrices[nextStart + 3]!;
        middleX += (na * nextX + nc * nextY + boneMatrices[nextStart + 4]! - middleX) * nextBoneShare;
        middleY += (nb * nextX + nd * nextY + boneMatrices[nextStart + 5]! - middleY) * nextBoneShare;
        const nextEdgeX = na * halfX + nc * halfY;
        const nextEdgeY = nb * halfX + nd * halfY;
        const width = Math.sqrt(edgeX * edgeX + edgeY * edgeY);
        const nextWidth = Math.sqrt(nextEdgeX * nextEdgeX + nextEdgeY * nextEdgeY);
        edgeX += (nextEdgeX - edgeX) * nextBoneShare;
        edgeY += (nextEdgeY - edgeY) * nextBoneShare;
        // Between two directions the way is shorter than either: a bent limb would grow thin.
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
    halfX: isHorizontal ? 0 : area.width / 2,
    halfY: isHorizontal ? area.height / 2 : 0,
    nextX: isHorizontal ? nextOffsetAlong : offsetAcross,
    nextY: isHorizontal ? offsetAcross : nextOffsetAlong,
  };
}
