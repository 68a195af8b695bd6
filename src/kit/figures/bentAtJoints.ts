import type { PointData } from 'pixi.js';
import { clamp } from '../../engine/clamp.ts';
import { lerp } from '../art/lerp.ts';
import type { Point } from '../art/smooth.ts';
import { shortestTurn } from './angles.ts';
import { smoothStep } from './animationCurve.ts';
import type { PosedRig } from './PosedRig.ts';
import { reshaped } from './reshaped.ts';

/** The joint is in the middle of a bend. */
const PROGRESS_AT_JOINT = 0.5;
/** The longest crease on each side of a joint, relative to the length of the bend. */
const MAX_CREASE_LENGTH = 1;
const CREASE_PRECISION = 0.01;

/** Bends a picture that covers several bones into their current pose. */
export function bentAtJoints(svg: string, boneNames: readonly string[], posedRig: PosedRig): string {
  const bones = coveredBones(boneNames, posedRig);
  const bends = bendsOf(bones);
  const { axis } = bones[0]!;
  return reshaped(svg, ([x, y]) => {
    const [position, offset] = axis === 'x' ? [x, y] : [y, x];
    const bend = bendAt(bends, position);
    const progress = progressOutsideCrease(bend, progressIn(bend, position), offset);
    return bentPoint(bend, progress, offset);
  });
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
  readonly posedRig: PosedRig;
  readonly axis: Axis;
  readonly jointPosition: number;
}

/** Returns the bones that a picture covers. At rest, they lie in a row along one axis. */
function coveredBones(names: readonly string[], posedRig: PosedRig): CoveredBone[] {
  const firstJoint = posedRig.restJointOf(names[0]!);
  const secondJoint = posedRig.restJointOf(names[1]!);
  const axis = axisBetween(firstJoint, secondJoint);
  return names.map((name) => {
    const joint = posedRig.restJointOf(name);
    return { name, posedRig, axis, jointPosition: joint[axis] - firstJoint[axis] };
  });
}

function axisBetween(start: PointData, end: PointData): Axis {
  const width = Math.abs(end.x - start.x);
  const height = Math.abs(end.y - start.y);
  return width > height ? 'x' : 'y';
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

/** Returns the bend that contains a position, or the next one. After the last bend, returns the last one. */
const bendAt = (bends: readonly Bend[], position: number): Bend =>
  bends.find((bend) => progressIn(bend, position) < 1) ?? bends.at(-1)!;

/** Returns where a position is in a bend: 0 is the start, 0.5 the joint and 1 the end. */
const progressIn = ({ start, end }: Bend, position: number): number => (position - start) / (end - start);

/** A line across a picture, after bending. */
interface CrossSection {
  /** Where it crosses the bones. */
  readonly x: number;
  readonly y: number;
  /** Direction of the bones, in degrees from their direction at rest. */
  readonly angle: number;
}

/** Returns the cross-section at a place in or near a bend. It follows one bone before the bend, and the next one after it. */
function crossSectionAt({ start, end, bone, nextBone }: Bend, progress: number): CrossSection {
  const position = lerp(start, end, progress);
  const from = crossSectionOn(bone, position);
  const to = crossSectionOn(nextBone, position);
  const share = smoothStep(clamp(progress, 0, 1));
  return {
    x: lerp(from.x, to.x, share),
    y: lerp(from.y, to.y, share),
    angle: from.angle + share * shortestTurn(to.angle - from.angle),
  };
}

/** Returns where a cross-section is if it follows one bone. */
function crossSectionOn(
  { name, posedRig, axis, jointPosition }: CoveredBone,
  position: number,
): CrossSection {
  const point = posedRig.pointOn(name, ...toXY(axis, position - jointPosition, 0));
  return { ...point, angle: posedRig.jointOf(name).angle };
}

/** Returns where a point is after bending. `offset` is its distance from the bones. */
function bentPoint(bend: Bend, progress: number, offset: number): Point {
  const { x, y, angle } = crossSectionAt(bend, progress);
  const [dx, dy] = rotated(toXY(bend.bone.axis, 0, offset), angle);
  return [x + dx, y + dy];
}

/**
 * On the inner side of a sharp bend, the two halves of a limb would overlap. Returns the nearest progress at which they
 * don't, so that their outlines meet in a crease.
 */
function progressOutsideCrease(bend: Bend, progress: number, offset: number): number {
  const side = progress < PROGRESS_AT_JOINT ? -1 : 1;
  const progressAt = (distance: number) => PROGRESS_AT_JOINT + side * distance;
  const overlapsAt = (distance: number) =>
    isBeyondJoint(bend, side, bentPoint(bend, progressAt(distance), offset));
  if (!overlapsAt(CREASE_PRECISION)) return progress;

  // The crease ends between these two distances from the joint.
  let [inside, outside] = [CREASE_PRECISION, MAX_CREASE_LENGTH];
  while (outside - inside > CREASE_PRECISION) {
    const middle = (inside + outside) / 2;
    if (overlapsAt(middle)) inside = middle;
    else outside = middle;
  }
  const distance = Math.abs(progress - PROGRESS_AT_JOINT);
  return progressAt(Math.max(distance, outside));
}

/** Whether a point is on the other side of the cross-section at the joint. Side -1 is before the joint, 1 after it. */
function isBeyondJoint(bend: Bend, side: -1 | 1, [x, y]: Point): boolean {
  const joint = crossSectionAt(bend, PROGRESS_AT_JOINT);
  const directionAtRest = toXY(bend.bone.axis, bend.end - bend.start, 0);
  const [directionX, directionY] = rotated(directionAtRest, joint.angle);
  return side * ((x - joint.x) * directionX + (y - joint.y) * directionY) < 0;
}

function rotated([x, y]: Point, degrees: number): Point {
  const radians = (degrees * Math.PI) / 180;
  const [cos, sin] = [Math.cos(radians), Math.sin(radians)];
  return [x * cos - y * sin, x * sin + y * cos];
}
