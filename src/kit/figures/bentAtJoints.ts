import type { PointData } from 'pixi.js';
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

/** Converts a position or size to x and y. `along` is measured along the bones, `across` at right angles to them. */
const toXY = (axis: Axis, along: number, across: number): [x: number, y: number] =>
  axis === 'x' ? [along, across] : [across, along];

/**
 * A bone that a picture covers. Positions in a picture are distances from the first joint, along the picture. They are
 * negative in pictures that point to the left or up.
 */
interface CoveredBone {
  readonly name: string;
  readonly mover: Mover;
  readonly axis: Axis;
  readonly jointPosition: number;
}

/** Returns the bones that a picture covers. At rest, they lie in a row along one axis. */
function coveredBones(names: readonly string[], mover: Mover): CoveredBone[] {
  const firstJoint = mover.restJointOf(names[0]!);
  const secondJoint = mover.restJointOf(names[1]!);
  const axis = axisBetween(firstJoint, secondJoint);
  return names.map((name) => {
    const joint = mover.restJointOf(name);
    return { name, mover, axis, jointPosition: joint[axis] - firstJoint[axis] };
  });
}

function axisBetween(start: PointData, end: PointData): Axis {
  const width = Math.abs(end.x - start.x);
  const height = Math.abs(end.y - start.y);
  return width > height ? 'x' : 'y';
}

/** A part of a picture. Its start and end are positions in the picture. */
interface Slice {
  readonly start: number;
  readonly end: number;
  readonly placement: Placement;
}

/** Cuts a picture into long slices that follow one bone, and thin ones in the bends between them. */
function slicesOf(bones: readonly CoveredBone[]): Slice[] {
  const { pictureStart, pictureEnd } = pictureRange(bones);
  const bends = bendsOf(bones);
  const slices = bends.flatMap((bend, i) => {
    const previousEnd = bends[i - 1]?.end ?? pictureStart;
    return [sliceBefore(bend, previousEnd), ...slicesOfBend(bend)];
  });
  const lastBend = bends.at(-1)!;
  return [...slices, sliceAfter(lastBend, pictureEnd)];
}

/** Returns two positions with the whole picture between them. */
function pictureRange(bones: readonly CoveredBone[]): { pictureStart: number; pictureEnd: number } {
  const pointsLeftOrUp = bones[1]!.jointPosition < 0;
  return pointsLeftOrUp
    ? { pictureStart: MAX_PICTURE_PX, pictureEnd: -MAX_PICTURE_PX }
    : { pictureStart: -MAX_PICTURE_PX, pictureEnd: MAX_PICTURE_PX };
}

/** The part of a picture that bends at the joint between two bones. */
interface Bend {
  readonly start: number;
  readonly end: number;
  readonly bone: CoveredBone;
  readonly nextBone: CoveredBone;
}

/** Returns one bend for each pair of neighbouring bones. */
const bendsOf = (bones: readonly CoveredBone[]): Bend[] =>
  bones.slice(0, -1).map((bone, i) => bendBetween(bone, bones[i + 1]!));

/** A bend covers half the length of the first bone on both sides of the joint. */
function bendBetween(bone: CoveredBone, nextBone: CoveredBone): Bend {
  const joint = nextBone.jointPosition;
  const halfLength = (joint - bone.jointPosition) / 2;
  return { start: joint - halfLength, end: joint + halfLength, bone, nextBone };
}

/** Returns the straight slice between `start` and a bend. */
const sliceBefore = (bend: Bend, start: number): Slice => ({
  start,
  end: bend.start,
  placement: placementOn(bend.bone, bend.start),
});

/** Returns the straight slice between a bend and `end`. */
const sliceAfter = (bend: Bend, end: number): Slice => ({
  start: bend.end,
  end,
  placement: placementOn(bend.nextBone, bend.end),
});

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
  readonly position: number;
  readonly axis: Axis;
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  /** Length relative to the rest pose. */
  readonly lengthScale: number;
}

/** Returns where a point of the picture is drawn if it follows one bone. */
function placementOn({ name, mover, axis, jointPosition }: CoveredBone, position: number): Placement {
  const distance = position - jointPosition;
  const point = mover.pointOn(name, ...toXY(axis, distance, 0));
  const nextPixel = mover.pointOn(name, ...toXY(axis, distance + 1, 0));
  const lengthScale = Math.hypot(nextPixel.x - point.x, nextPixel.y - point.y);
  return { position, axis, ...point, angle: mover.jointOf(name).angle, lengthScale };
}

/** Returns where a point in a bend is drawn. At progress 0 it follows the first bone, at progress 1 the next one. */
function placementInBend({ bone, nextBone }: Bend, position: number, progress: number): Placement {
  const from = placementOn(bone, position);
  const to = placementOn(nextBone, position);
  const share = smoothStep(progress);
  return {
    ...from,
    x: from.x + share * (to.x - from.x),
    y: from.y + share * (to.y - from.y),
    angle: from.angle + share * shortestTurn(to.angle - from.angle),
    lengthScale: from.lengthScale + share * (to.lengthScale - from.lengthScale),
  };
}

/** Draws one slice of a picture. The whole picture is defined once, invisibly, and each slice shows a part of it. */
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

function movedTo({ position, axis, x, y, angle, lengthScale }: Placement, svg: string): string {
  const scale = toXY(axis, lengthScale, 1).join(' ');
  const offset = toXY(axis, -position, 0).join(' ');
  return moved(x, y, `<g transform="scale(${scale}) translate(${offset})">${svg}</g>`, angle);
}
