import type { SlotData } from '#animation';
import { clipped, moved } from '../art/shapes.ts';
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
  const { pose, rest } = mover;
  const bones = [bone, ...bends].map((name) => mover.boneIndexOf(name));
  const restPositions = bones.map((index) => rest.jointOf(index));
  const [first, second] = [restPositions[0]!, restPositions[1]!];
  const isHorizontal = Math.abs(second.x - first.x) > Math.abs(second.y - first.y);
  const jointOffsets = restPositions.map(({ x, y }) => (isHorizontal ? x - first.x : y - first.y));
  const direction = Math.sign(jointOffsets[1]!);

  const pictureId = `b${hash(svg)}`;
  let clipCount = 0;
  const placementAt = (boneIndex: number, offset: number): SlicePlacement => {
    const pointAt = (distance: number) =>
      pose.pointOn(bones[boneIndex]!, isHorizontal ? distance : 0, isHorizontal ? 0 : distance);
    const [point, nextPoint] = [
      pointAt(offset - jointOffsets[boneIndex]!),
      pointAt(offset - jointOffsets[boneIndex]! + 1),
    ];
    const lengthScale = Math.hypot(nextPoint.x - point.x, nextPoint.y - point.y);
    return { ...point, lengthScale, angle: pose.jointOf(bones[boneIndex]!).angle };
  };
  /** Draws the picture between `from` and `to`. It moves with the point `anchor`, blended between two bones. */
  const slice = (
    from: number,
    to: number,
    anchor: number,
    boneIndex: number,
    nextBoneShare: number,
  ): string => {
    const [placement, nextPlacement] = [
      placementAt(boneIndex, anchor),
      placementAt(Math.min(boneIndex + 1, bones.length - 1), anchor),
    ];
    const turn = nextPlacement.angle - placement.angle;
    const angle = placement.angle + nextBoneShare * (turn - 360 * Math.round(turn / 360));
    const [x, y] = [
      placement.x + nextBoneShare * (nextPlacement.x - placement.x),
      placement.y + nextBoneShare * (nextPlacement.y - placement.y),
    ];
    const lengthScale =
      placement.lengthScale + nextBoneShare * (nextPlacement.lengthScale - placement.lengthScale);
    const [start, length] = [Math.min(from, to) - OVERLAP_PX, Math.abs(to - from) + 2 * OVERLAP_PX];
    const clipRect = isHorizontal
      ? `x="${start}" y="${-MAX_PICTURE_PX}" width="${length}" height="${2 * MAX_PICTURE_PX}"`
      : `x="${-MAX_PICTURE_PX}" y="${start}" width="${2 * MAX_PICTURE_PX}" height="${length}"`;
    const clipId = `${pictureId}${hash(`${x} ${y} ${angle}`)}${clipCount++}`;
    const visiblePart = clipped(clipId, `<rect ${clipRect}/>`, `<use href="#${pictureId}"/>`);
    const transform = isHorizontal
      ? `scale(${lengthScale} 1) translate(${-anchor} 0)`
      : `scale(1 ${lengthScale}) translate(0 ${-anchor})`;
    return moved(x, y, `<g transform="${transform}">${visiblePart}</g>`, angle);
  };

  let slices = '';
  let straightStart = -direction * MAX_PICTURE_PX;
  for (let i = 1; i < bones.length; i++) {
    const halfLength = Math.abs(jointOffsets[i]! - jointOffsets[i - 1]!) / 2;
    const bendStart = jointOffsets[i]! - direction * halfLength;
    const edgeOf = (sliceIndex: number) =>
      bendStart + (direction * 2 * halfLength * sliceIndex) / SLICES_PER_JOINT;
    slices += slice(straightStart, bendStart, bendStart, i - 1, 0);
    for (let sliceIndex = 0; sliceIndex < SLICES_PER_JOINT; sliceIndex++) {
      const [from, to] = [edgeOf(sliceIndex), edgeOf(sliceIndex + 1)];
      const progress = (sliceIndex + 0.5) / SLICES_PER_JOINT;
      slices += slice(from, to, (from + to) / 2, i - 1, progress * progress * (3 - 2 * progress));
    }
    straightStart = jointOffsets[i]! + direction * halfLength;
  }
  slices += slice(straightStart, direction * MAX_PICTURE_PX, straightStart, bones.length - 1, 0);
  return `<defs><g id="${pictureId}">${svg}</g></defs>${slices}`;
}

interface SlicePlacement {
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  /** Length relative to the rest pose. */
  readonly lengthScale: number;
}
