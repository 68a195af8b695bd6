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

/** The direction in which the bones of a picture lie at rest. */
type Axis = 'x' | 'y';

/** One of the bones that a picture covers. */
interface CoveredBone {
  /** Index in the rig. */
  readonly index: number;
  /** Distance of its joint from the first joint, along the picture. */
  readonly start: number;
}

/**
 * Bends a picture that covers several bones into their current pose. For this, it is cut into slices, and each slice
 * moves with its bones.
 */
export function bentAtJoints(svg: string, { bone, bends = [] }: SlotData, mover: Mover): string {
  const indices = [bone, ...bends].map((name) => mover.boneIndexOf(name));
  const joints = indices.map((index) => mover.rest.jointOf(index));
  const [first, second] = [joints[0]!, joints[1]!];
  const axis: Axis = Math.abs(second.x - first.x) > Math.abs(second.y - first.y) ? 'x' : 'y';
  const bones = indices.map((index, i) => ({ index, start: joints[i]![axis] - first[axis] }));

  const pictureId = `b${hash(svg)}`;
  const slices = slicesOf(bones).map((slice, i) => {
    const placement = placementOf(slice, axis, mover);
    // The id depends on the position, because the same picture can appear in several poses.
    const clipId = `${pictureId}${hash(`${placement.x} ${placement.y} ${placement.angle}`)}${i}`;
    const visiblePart = clipped(clipId, areaOf(slice, axis), `<use href="#${pictureId}"/>`);
    return movedTo(placement, visiblePart, slice.anchor, axis);
  });
  return `<defs><g id="${pictureId}">${svg}</g></defs>${slices.join('')}`;
}

/** A part of a picture. Positions are distances from the first joint, along the picture. */
interface Slice {
  readonly from: number;
  readonly to: number;
  /** The point that stays on the bones. */
  readonly anchor: number;
  readonly bone: CoveredBone;
  readonly nextBone: CoveredBone;
  /** 0 if the slice only follows its bone, 1 if it only follows the next one. */
  readonly nextBoneShare: number;
}

/** Cuts a picture into long slices that follow one bone, and thin ones around the joints that follow two. */
function slicesOf(bones: readonly CoveredBone[]): readonly Slice[] {
  // In a picture that points to the left or up, all positions are negative.
  const pictureEnd = Math.sign(bones[1]!.start) * MAX_PICTURE_PX;
  const slices: Slice[] = [];
  /** `anchor` is the end that touches a bend. */
  const addStraightSlice = (from: number, to: number, anchor: number, bone: CoveredBone) =>
    slices.push({ from, to, anchor, bone, nextBone: bone, nextBoneShare: 0 });

  let straightStart = -pictureEnd;
  for (let i = 1; i < bones.length; i++) {
    const [bone, nextBone] = [bones[i - 1]!, bones[i]!];
    // A bend covers the second half of a bone, and as much of the next one.
    const halfBend = (nextBone.start - bone.start) / 2;
    const bendStart = nextBone.start - halfBend;
    addStraightSlice(straightStart, bendStart, bendStart, bone);
    slices.push(...slicesOfBend(bendStart, halfBend * 2, bone, nextBone));
    straightStart = nextBone.start + halfBend;
  }
  addStraightSlice(straightStart, pictureEnd, straightStart, bones.at(-1)!);
  return slices;
}

/** Cuts the part of a picture around a joint into thin slices, which turn from one bone to the next. */
function slicesOfBend(start: number, length: number, bone: CoveredBone, nextBone: CoveredBone): Slice[] {
  const edgeAt = (edge: number) => start + (length * edge) / SLICES_PER_JOINT;
  return Array.from({ length: SLICES_PER_JOINT }, (_, i) => {
    const [from, to] = [edgeAt(i), edgeAt(i + 1)];
    const nextBoneShare = smoothStep((i + 0.5) / SLICES_PER_JOINT);
    return { from, to, anchor: (from + to) / 2, bone, nextBone, nextBoneShare };
  });
}

/** Where and how a point of a picture is drawn. */
interface Placement {
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  /** Length relative to the rest pose. */
  readonly lengthScale: number;
}

/** Returns where a slice is drawn: on its bone, or between two bones. */
function placementOf({ anchor, bone, nextBone, nextBoneShare }: Slice, axis: Axis, mover: Mover): Placement {
  const onBone = placementOn(bone, anchor, axis, mover);
  const onNextBone = placementOn(nextBone, anchor, axis, mover);
  return blend(onBone, onNextBone, nextBoneShare);
}

/** Returns where a point of the picture is if it only follows one bone. */
function placementOn(
  { index, start }: CoveredBone,
  position: number,
  axis: Axis,
  { pose }: Mover,
): Placement {
  const pointAt = (distance: number) =>
    axis === 'x' ? pose.pointOn(index, distance, 0) : pose.pointOn(index, 0, distance);
  const distance = position - start;
  const point = pointAt(distance);
  const nextPixel = pointAt(distance + 1);
  const lengthScale = Math.hypot(nextPixel.x - point.x, nextPixel.y - point.y);
  return { ...point, lengthScale, angle: pose.jointOf(index).angle };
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

/** Returns the rectangle of the picture that a slice shows. */
function areaOf({ from, to }: Slice, axis: Axis): string {
  const alongPicture = {
    start: Math.min(from, to) - OVERLAP_PX,
    length: Math.abs(to - from) + 2 * OVERLAP_PX,
  };
  const acrossPicture = { start: -MAX_PICTURE_PX, length: 2 * MAX_PICTURE_PX };
  const [columns, rows] = axis === 'x' ? [alongPicture, acrossPicture] : [acrossPicture, alongPicture];
  return `<rect x="${columns.start}" y="${rows.start}" width="${columns.length}" height="${rows.length}"/>`;
}

/** Moves a part of the picture so that its anchor gets to the placement, and stretches it along the picture. */
function movedTo({ x, y, angle, lengthScale }: Placement, svg: string, anchor: number, axis: Axis): string {
  const transform =
    axis === 'x'
      ? `scale(${lengthScale} 1) translate(${-anchor} 0)`
      : `scale(1 ${lengthScale}) translate(0 ${-anchor})`;
  return moved(x, y, `<g transform="${transform}">${svg}</g>`, angle);
}
