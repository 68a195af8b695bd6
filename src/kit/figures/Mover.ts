import type { BoneProperty } from '#animation';
import { Pose, PROPERTIES_PER_BONE, PROPERTY_OFFSETS } from '../../engine/animation/Pose.ts';
import type { BodyBone, Limb, Rig } from './Body.ts';
import { valueAt } from './curve.ts';
import type { Move } from './Move.ts';

const RADIANS_PER_DEGREE = Math.PI / 180;
/** Shadows shrink in proportion to the height of the body, and would disappear at this height. */
const ZERO_SHADOW_HEIGHT_PX = 260;
const MIN_SHADOW_SCALE = 0.45;
/** 0 swings forever, 2 returns without swinging. */
const DAMPING = 1;

/** Limbs are stretched if their goal is slightly too far away. */
const MAX_LIMB_STRETCH = 1.3;
/** Length of the last bone of hair, tails and capes. */
const LAST_LOOSE_BONE_PX = 30;

/** A swinging bone: its angle relative to the ground, and the position and speed of its joint. */
interface Swing {
  angle: number;
  angularSpeed: number;
  x: number;
  y: number;
  speedX: number;
  speedY: number;
}

/** Poses the bones of a rig for a move, frame by frame. */
export class Mover {
  readonly pose: Pose;
  readonly rest: Pose;
  private readonly boneIndices: ReadonlyMap<string, number>;
  private readonly parentIndices: readonly number[];
  private readonly swings = new Map<number, Swing>();
  private readonly hasGround: boolean;

  constructor(
    private readonly rig: Rig,
    private readonly frameMs: number,
  ) {
    this.boneIndices = new Map(rig.bones.map(({ name }, i) => [name, i]));
    this.hasGround = rig.bones.some(({ shadowOf }) => shadowOf);
    this.parentIndices = rig.bones.map(({ parent }) => (parent ? this.boneIndexOf(parent) : -1));
    const bones = rig.bones.map(({ name, x, y }, i) => ({ name, x, y, parent: this.parentIndices[i]! }));
    this.pose = new Pose(bones);
    this.rest = new Pose(bones);
    this.rest.placeBones(0, 0);
  }

  /** Poses the rig and returns the changes of all bones. The array is reused for the next frame. */
  applyMove(move: Move, moment: number): Float32Array {
    const { pose, rig } = this;
    this.writeCurves(move, moment);
    rig.bones.forEach((bone, i) => {
      const limb = rig.limbs.find(({ upper }) => upper === bone.name);
      if (limb) this.bendLimb(limb, move);
      if (bone.steady) this.setGroundAngle(i, pose.changes[i * PROPERTIES_PER_BONE]!);
      if (bone.loose) this.updateSwing(i, bone);
      if (bone.shadowOf) this.updateShadow(i, this.boneIndexOf(bone.shadowOf));
      pose.placeBone(i, 0, 0);
    });
    return pose.changes;
  }

  private writeCurves({ bones, poses = [] }: Move, moment: number): void {
    const { changes } = this.pose;
    changes.fill(0);
    for (const [name, curves] of Object.entries(bones)) {
      const firstChange = this.boneIndexOf(name) * PROPERTIES_PER_BONE;
      for (const [change, curve] of Object.entries(curves)) {
        const changeIndex = PROPERTY_OFFSETS[change as BoneProperty];
        changes[firstChange + changeIndex] =
          valueAt(curve, moment, poses) - (changeIndex >= PROPERTY_OFFSETS.scaleX ? 1 : 0);
      }
    }
  }

  boneIndexOf(name: string): number {
    const index = this.boneIndices.get(name);
    if (index === undefined) throw new Error(`There is no bone "${name}"`);
    return index;
  }

  /** Sets the angle of a bone relative to the ground. */
  private setGroundAngle(bone: number, angle: number): void {
    const parent = this.parentIndices[bone]!;
    this.pose.changes[bone * PROPERTIES_PER_BONE] =
      angle - (parent < 0 ? 0 : this.pose.jointOf(parent).angle);
  }

  /** Bends a limb so that its end gets to its goal, or as close as possible. */
  private bendLimb({ upper, lower, end, bendDirection, rotatesFreely }: Limb, { holds }: Move): void {
    const grip = holds?.[end];
    if (rotatesFreely && !grip) return;
    const { pose } = this;
    const [upperIndex, lowerIndex, endIndex] = [
      this.boneIndexOf(upper),
      this.boneIndexOf(lower),
      this.boneIndexOf(end),
    ];
    const goal = grip
      ? pose.pointOn(this.boneIndexOf(grip[0]), grip[1], grip[2])
      : this.takeFootGoal(endIndex);

    pose.placeBone(upperIndex, 0, 0);
    const root = pose.jointOf(upperIndex);
    const [upperBone, lowerBone] = [
      this.distanceAndAngleAtRest(upperIndex, lowerIndex),
      this.distanceAndAngleAtRest(lowerIndex, endIndex),
    ];
    const [minReach, maxReach] = [
      Math.abs(upperBone.length - lowerBone.length),
      upperBone.length + lowerBone.length,
    ];
    const goalDistance = Math.hypot(goal.x - root.x, goal.y - root.y);
    const reach = Math.min(Math.max(goalDistance, minReach + 0.1), maxReach - 0.05);
    this.stretchLimb(upperIndex, endIndex, Math.min(Math.max(goalDistance / maxReach, 1), MAX_LIMB_STRETCH));
    const goalAngle = Math.atan2(goal.y - root.y, goal.x - root.x) / RADIANS_PER_DEGREE;
    const upperAngle = goalAngle - bendDirection * triangleAngle(upperBone.length, reach, lowerBone.length);
    const lowerAngle =
      upperAngle + bendDirection * (180 - triangleAngle(upperBone.length, lowerBone.length, reach));
    this.setGroundAngle(upperIndex, upperAngle - upperBone.angle);
    pose.placeBone(upperIndex, 0, 0);
    this.setGroundAngle(lowerIndex, lowerAngle - lowerBone.angle);
  }

  /** Makes a limb longer, but not the foot or hand at its end. */
  private stretchLimb(upperIndex: number, endIndex: number, factor: number): void {
    const { changes } = this.pose;
    changes[upperIndex * PROPERTIES_PER_BONE + PROPERTY_OFFSETS.scaleY] = factor - 1;
    changes[endIndex * PROPERTIES_PER_BONE + PROPERTY_OFFSETS.scaleY] = 1 / factor - 1;
  }

  /**
   * Returns the position that a move sets for a foot, and removes it from the pose, because the leg will move the foot
   * there.
   */
  private takeFootGoal(endIndex: number): { x: number; y: number } {
    const { changes } = this.pose;
    const restPosition = this.rest.jointOf(endIndex);
    const [xIndex, yIndex] = [
      endIndex * PROPERTIES_PER_BONE + PROPERTY_OFFSETS.x,
      endIndex * PROPERTIES_PER_BONE + PROPERTY_OFFSETS.y,
    ];
    const goal = { x: restPosition.x + changes[xIndex]!, y: restPosition.y + changes[yIndex]! };
    changes[xIndex] = 0;
    changes[yIndex] = 0;
    return goal;
  }

  private distanceAndAngleAtRest(from: number, to: number): { length: number; angle: number } {
    const [start, end] = [this.rest.jointOf(from), this.rest.jointOf(to)];
    return {
      length: Math.hypot(end.x - start.x, end.y - start.y),
      angle: Math.atan2(end.y - start.y, end.x - start.x) / RADIANS_PER_DEGREE,
    };
  }

  private updateShadow(bone: number, owner: number): void {
    const [position, restPosition] = [this.pose.jointOf(owner), this.rest.jointOf(owner)];
    const { changes } = this.pose;
    const firstChange = bone * PROPERTIES_PER_BONE;
    const scaleChange =
      Math.min(1, Math.max(MIN_SHADOW_SCALE, 1 - (restPosition.y - position.y) / ZERO_SHADOW_HEIGHT_PX)) - 1;
    changes[firstChange + PROPERTY_OFFSETS.x]! += position.x - restPosition.x;
    changes[firstChange + PROPERTY_OFFSETS.scaleX]! += scaleChange;
    changes[firstChange + PROPERTY_OFFSETS.scaleY]! += scaleChange;
  }

  /** Lets a loose bone lag behind its joint, then swing until it comes to rest. */
  private updateSwing(i: number, { name, loose }: BodyBone): void {
    const { pose, rig } = this;
    pose.placeBone(i, 0, 0);
    const { x, y, angle: restAngle } = pose.jointOf(i);
    const swing = this.swings.get(i) ?? { angle: restAngle, angularSpeed: 0, x, y, speedX: 0, speedY: 0 };
    this.swings.set(i, swing);

    const seconds = this.frameMs / 1000;
    const [speedX, speedY] = [(x - swing.x) / seconds, (y - swing.y) / seconds];
    const [accelerationX, accelerationY] = [
      (speedX - swing.speedX) / seconds,
      (speedY - swing.speedY) / seconds,
    ];
    const tip = rig.bones.find(({ parent }) => parent === name) ?? { x: 0, y: LAST_LOOSE_BONE_PX };
    const tipDirection = swing.angle * RADIANS_PER_DEGREE + Math.atan2(tip.y, tip.x);
    const inertia =
      (accelerationX * Math.sin(tipDirection) - accelerationY * Math.cos(tipDirection)) * loose!.drag;
    const offset = restAngle - swing.angle;
    swing.angularSpeed +=
      (loose!.spring * (offset - 360 * Math.round(offset / 360)) +
        inertia -
        DAMPING * Math.sqrt(loose!.spring) * swing.angularSpeed) *
      seconds;
    swing.angle += swing.angularSpeed * seconds;
    Object.assign(swing, { x, y, speedX, speedY });
    this.setGroundAngle(i, this.hasGround ? angleAboveGround(swing.angle, y, tip) : swing.angle);
  }
}

/** Returns the closest angle at which the tip of a bone is not below the ground. `jointY` is 0 or less. */
function angleAboveGround(
  angle: number,
  jointY: number,
  { x, y }: { readonly x: number; readonly y: number },
): number {
  const length = Math.hypot(x, y);
  const tipAngle = Math.atan2(y, x);
  const tipDirection = angle * RADIANS_PER_DEGREE + tipAngle;
  const maxSine = Math.min(1, Math.max(0, -jointY / length));
  if (Math.sin(tipDirection) <= maxSine) return angle;
  const lyingDirection = Math.asin(maxSine);
  const pointsRight = Math.cos(tipDirection) > 0;
  const change =
    (pointsRight ? lyingDirection : Math.PI - lyingDirection) -
    Math.atan2(Math.sin(tipDirection), Math.cos(tipDirection));
  return angle + change / RADIANS_PER_DEGREE;
}

/** The angle between the sides `a` and `b` of a triangle, in degrees. */
function triangleAngle(a: number, b: number, opposite: number): number {
  return (
    Math.acos(Math.min(1, Math.max(-1, (a * a + b * b - opposite * opposite) / (2 * a * b)))) /
    RADIANS_PER_DEGREE
  );
}
