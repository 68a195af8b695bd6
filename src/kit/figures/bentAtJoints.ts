import type { SlotData } from '#animation';
import { clipped, moved } from '../art/shapes.ts';
import { shortestTurn } from './angles.ts';
import { smoothStep } from './curve.ts';
import type { Mover } from './Mover.ts';
import { hash } from './shadedPath.ts';

/** To bend a picture, it is cut into slices around each joint. */
const SLICES_PER_JOINT = 9;
/** Slices overlap, so that there are no gaps on the outer side of a bend. */
const OVERLAP_PX = 1.6;
/** No picture is longer or wider than this. */
const MAX_PICTURE_PX = 400;

/** Bends a picture that covers several bones into their current pose. */
export function bentAtJoints(svg: string, { bone, bends = [] }: SlotData, mover: Mover): string {
  const bones = [bone, ...bends].map((name) => mover.boneIndexOf(name));
  const joints = bones.map((index) => mover.rest.jointOf(index));
  const [first, second] = [joints[0]!, joints[1]!];
  const isHorizontal = Math.abs(second.x - first.x) > Math.abs(second.y - first.y);
  /** Distances of the joints from the first one, along the picture. */
  const jointOffsets = joints.map(({ x, y }) => (isHorizontal ? x - first.x : y - first.y));

  const placementOn = (boneIndex: number, offset: number): Placement => {
    const rigIndex = bones[boneIndex]!;
    const pointAt = (distance: number) =>
      isHorizontal ? mover.pose.pointOn(rigIndex, distance, 0) : mover.pose.pointOn(rigIndex, 0, distance);
    const distance = offset - jointOffsets[boneIndex]!;
    const [point, nextPoint] = [pointAt(distance), pointAt(distance + 1)];
    const lengthScale = Math.hypot(nextPoint.x - point.x, nextPoint.y - point.y);
    return { ...point, lengthScale, angle: mover.pose.jointOf(rigIndex).angle };
  };

  const pictureId = `b${hash(svg)}`;
  const drawSlice = ({ from, to, anchor, boneIndex, nextBoneShare }: Slice, sliceIndex: number): string => {
    const { x, y, angle, lengthScale } = blend(
      placementOn(boneIndex, anchor),
      placementOn(Math.min(boneIndex + 1, bones.length - 1), anchor),
      nextBoneShare,
    );
    const [start, length] = [Math.min(from, to) - OVERLAP_PX, Math.abs(to - from) + 2 * OVERLAP_PX];
    const clipRect = isHorizontal
      ? `x="${start}" y="${-MAX_PICTURE_PX}" width="${length}" height="${2 * MAX_PICTURE_PX}"`
      : `x="${-MAX_PICTURE_PX}" y="${start}" width="${2 * MAX_PICTURE_PX}" height="${length}"`;
    const clipId = `${pictureId}${hash(`${x} ${y} ${angle}`)}${sliceIndex}`;
    const visiblePart = clipped(clipId, `<rect ${clipRect}/>`, `<use href="#${pictureId}"/>`);
    const transform = isHorizontal
      ? `scale(${lengthScale} 1) translate(${-anchor} 0)`
      : `scale(1 ${lengthScale}) translate(0 ${-anchor})`;
    return moved(x, y, `<g transform="${transform}">${visiblePart}</g>`, angle);
  };
  return `<defs><g id="${pictureId}">${svg}</g></defs>${slicesBetween(jointOffsets).map(drawSlice).join('')}`;
}

/** A part of a picture. Positions are distances from the first joint, along the picture. */
interface Slice {
  readonly from: number;
  readonly to: number;
  /** The point that stays on the bones. */
  readonly anchor: number;
  /** 0 for the bone that begins at the first joint. */
  readonly boneIndex: number;
  /** 0 if the slice only follows its bone, 1 if it only follows the next one. */
  readonly nextBoneShare: number;
}

/** Cuts a picture into long slices that follow one bone, and thin ones around the joints that follow two. */
function slicesBetween(jointOffsets: readonly number[]): readonly Slice[] {
  const direction = Math.sign(jointOffsets[1]!);
  const slices: Slice[] = [];
  const addStraightSlice = (from: number, to: number, anchor: number, boneIndex: number) =>
    slices.push({ from, to, anchor, boneIndex, nextBoneShare: 0 });

  let straightStart = -direction * MAX_PICTURE_PX;
  for (let i = 1; i < jointOffsets.length; i++) {
    const halfLength = Math.abs(jointOffsets[i]! - jointOffsets[i - 1]!) / 2;
    const bendStart = jointOffsets[i]! - direction * halfLength;
    addStraightSlice(straightStart, bendStart, bendStart, i - 1);

    const edgeAt = (edge: number) => bendStart + (direction * 2 * halfLength * edge) / SLICES_PER_JOINT;
    for (let edge = 0; edge < SLICES_PER_JOINT; edge++) {
      const [from, to] = [edgeAt(edge), edgeAt(edge + 1)];
      const nextBoneShare = smoothStep((edge + 0.5) / SLICES_PER_JOINT);
      slices.push({ from, to, anchor: (from + to) / 2, boneIndex: i - 1, nextBoneShare });
    }
    straightStart = jointOffsets[i]! + direction * halfLength;
  }
  addStraightSlice(straightStart, direction * MAX_PICTURE_PX, straightStart, jointOffsets.length - 1);
  return slices;
}

/** Where and how a point of a picture is drawn. */
interface Placement {
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  /** Length relative to the rest pose. */
  readonly lengthScale: number;
}

/** Mixes two placements: the first one at a share of 0, the second one at 1. */
function blend(first: Placement, second: Placement, secondShare: number): Placement {
  return {
    x: first.x + secondShare * (second.x - first.x),
    y: first.y + secondShare * (second.y - first.y),
    angle: first.angle + secondShare * shortestTurn(second.angle - first.angle),
    lengthScale: first.lengthScale + secondShare * (second.lengthScale - first.lengthScale),
  };
}
