import type { PointData } from 'pixi.js';
import type { Pose } from '../../engine/animation/Pose.ts';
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
export function bentAtJoints(svg: string, boneNames: readonly string[], mover: Mover): string {
  const pictureId = `b${hash(svg)}`;
  const hiddenPicture = `<defs><g id="${pictureId}">${svg}</g></defs>`;
  const bones = coveredBones(boneNames, mover);
  const visibleSlices = slicesOf(bones).map((slice, i) => drawSlice(slice, i, pictureId));
  return hiddenPicture + visibleSlices.join('');
}

/** The direction in which the bones of a picture lie at rest. */
type Axis = 'x' | 'y';

/** Converts a position or size along and across a picture to x and y. */
const toXY = (axis: Axis, along: number, across: number): [x: number, y: number] =>
  axis === 'x' ? [along, across] : [across, along];

/** A bone that a picture covers. */
interface CoveredBone {
  readonly pose: Pose;
  readonly index: number;
  readonly axis: Axis;
  /** Distance from the first joint, along the picture. It is negative in pictures that point to the left or up. */
  readonly position: number;
}

function coveredBones(names: readonly string[], mover: Mover): CoveredBone[] {
  const indices = names.map((name) => mover.boneIndexOf(name));
  const joints = indices.map((index) => mover.rest.jointOf(index));
  const firstJoint = joints[0]!;
  const axis = axisBetween(firstJoint, joints[1]!);
  return indices.map((index, i) => {
    const position = joints[i]![axis] - firstJoint[axis];
    return { pose: mover.pose, index, axis, position };
  });
}

function axisBetween(start: PointData, end: PointData): Axis {
  const width = Math.abs(end.x - start.x);
  const height = Math.abs(end.y - start.y);
  return width > height ? 'x' : 'y';
}

/** A part of a picture. Its start and end are distances from the first joint. */
interface Slice {
  readonly start: number;
  readonly end: number;
  readonly placement: Placement;
}

/** Cuts a picture into long slices that follow one bone, and thin ones in the bends between them. */
function slicesOf(bones: readonly CoveredBone[]): Slice[] {
  const { pictureStart, pictureEnd } = pictureRange(bones);
  const slices: Slice[] = [];
  let start = pictureStart;
  for (const bend of bendsOf(bones)) {
    const straightSlice = { start, end: bend.start, placement: placementOn(bend.bone, bend.start) };
    slices.push(straightSlice, ...slicesOfBend(bend));
    start = bend.end;
  }
  const lastSlice = { start, end: pictureEnd, placement: placementOn(bones.at(-1)!, start) };
  return [...slices, lastSlice];
}

/** Returns two positions with the whole picture between them. */
function pictureRange(bones: readonly CoveredBone[]): { pictureStart: number; pictureEnd: number } {
  const pointsLeftOrUp = bones[1]!.position < 0;
  return pointsLeftOrUp
    ? { pictureStart: MAX_PICTURE_PX, pictureEnd: -MAX_PICTURE_PX }
    : { pictureStart: -MAX_PICTURE_PX, pictureEnd: MAX_PICTURE_PX };
}

/** The part of a picture that turns from one bone to the next. */
interface Bend {
  readonly start: number;
  readonly end: number;
  readonly bone: CoveredBone;
  readonly nextBone: CoveredBone;
}

/** Returns a bend around each joint. It begins in the middle of the bone before the joint. */
function bendsOf(bones: readonly CoveredBone[]): Bend[] {
  return bones.slice(1).map((nextBone, i) => {
    const bone = bones[i]!;
    const joint = nextBone.position;
    const halfLength = (joint - bone.position) / 2;
    return { start: joint - halfLength, end: joint + halfLength, bone, nextBone };
  });
}

/** Cuts a bend into thin slices. Each one turns a little further towards the next bone. */
function slicesOfBend(bend: Bend): Slice[] {
  const length = bend.end - bend.start;
  return Array.from({ length: SLICES_PER_JOINT }, (_, i) => {
    const start = bend.start + (length * i) / SLICES_PER_JOINT;
    const end = bend.start + (length * (i + 1)) / SLICES_PER_JOINT;
    const middle = (start + end) / 2;
    const progress = (i + 0.5) / SLICES_PER_JOINT;
    return { start, end, placement: placementInBend(bend, middle, progress) };
  });
}

/** Where and how a point of a picture is drawn. */
interface Placement {
  /** Position of this point in the picture. */
  readonly anchor: number;
  readonly axis: Axis;
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  /** Length relative to the rest pose. */
  readonly lengthScale: number;
}

/** Returns where a point is drawn that follows one bone. */
function placementOn({ pose, index, axis, position }: CoveredBone, anchor: number): Placement {
  const distance = anchor - position;
  const point = pose.pointOn(index, ...toXY(axis, distance, 0));
  const nextPixel = pose.pointOn(index, ...toXY(axis, distance + 1, 0));
  const lengthScale = Math.hypot(nextPixel.x - point.x, nextPixel.y - point.y);
  return { anchor, axis, ...point, angle: pose.jointOf(index).angle, lengthScale };
}

/** Returns where a point is drawn that follows two bones. At a progress of 1, it only follows the next one. */
function placementInBend({ bone, nextBone }: Bend, anchor: number, progress: number): Placement {
  const first = placementOn(bone, anchor);
  const second = placementOn(nextBone, anchor);
  const share = smoothStep(progress);
  return {
    ...first,
    x: first.x + share * (second.x - first.x),
    y: first.y + share * (second.y - first.y),
    angle: first.angle + share * shortestTurn(second.angle - first.angle),
    lengthScale: first.lengthScale + share * (second.lengthScale - first.lengthScale),
  };
}

/** Draws the part of the hidden picture that a slice shows. */
function drawSlice({ start, end, placement }: Slice, index: number, pictureId: string): string {
  const { axis, x, y, angle } = placement;
  // The position is part of the id, because the same picture can appear in several poses.
  const clipId = `${pictureId}${hash(`${x} ${y} ${angle}`)}${index}`;
  const visiblePart = clipped(clipId, drawArea(start, end, axis), `<use href="#${pictureId}"/>`);
  return movedTo(placement, visiblePart);
}

/** Draws the rectangle that a slice covers. */
function drawArea(start: number, end: number, axis: Axis): string {
  const left = Math.min(start, end) - OVERLAP_PX;
  const length = Math.abs(end - start) + 2 * OVERLAP_PX;
  const [x, y] = toXY(axis, left, -MAX_PICTURE_PX);
  const [width, height] = toXY(axis, length, 2 * MAX_PICTURE_PX);
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}"/>`;
}

function movedTo({ anchor, axis, x, y, angle, lengthScale }: Placement, svg: string): string {
  const scale = toXY(axis, lengthScale, 1).join(' ');
  const offset = toXY(axis, -anchor, 0).join(' ');
  return moved(x, y, `<g transform="scale(${scale}) translate(${offset})">${svg}</g>`, angle);
}
