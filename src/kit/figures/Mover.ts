import type { PointData } from 'pixi.js';
import type { BoneProperty } from '#animation';
import { Pose, PROPERTIES_PER_BONE, PROPERTY_OFFSETS } from '../../engine/animation/Pose.ts';
import { clamp } from '../../engine/clamp.ts';
import { RADIANS_PER_DEGREE } from './angles.ts';
import type { BodyBone, Limb, Rig, SwingSettings } from './Body.ts';
import { valueAt } from './curve.ts';
import { limbAngles, vectorBetween } from './limbAngles.ts';
import type { Grip, Move } from './Move.ts';
import { Swing } from './Swing.ts';

/** Shadows shrink in proportion to the height of the body, and would disappear at this height. */
const ZERO_SHADOW_HEIGHT_PX = 260;
const MIN_SHADOW_SCALE = 0.45;

/** Limbs are stretched if their goal is slightly too far away. */
const MAX_LIMB_STRETCH = 1.3;
/** Length of the last bone of hair, tails and capes. */
const LAST_LOOSE_BONE_PX = 30;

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
    this.writeCurves(move, moment);
    // Bones are listed after their parents, so the parent of each bone is already in its final position.
    this.rig.bones.forEach((bone, i) => {
      this.adjustBone(i, bone, move);
      this.placeBone(i);
    });
    return this.pose.changes;
  }

  boneIndexOf(name: string): number {
    const index = this.boneIndices.get(name);
    if (index === undefined) throw new Error(`There is no bone "${name}"`);
    return index;
  }

  /** Writes the values that a move has at a moment into the pose. */
  private writeCurves({ bones, poses: poseMoments = [] }: Move, moment: number): void {
    const { changes } = this.pose;
    changes.fill(0);
    for (const [name, curves] of Object.entries(bones)) {
      const bone = this.boneIndexOf(name);
      for (const [property, curve] of Object.entries(curves)) {
        // The pose stores the difference from the rest pose, where scales are 1 and all other values 0.
        const restValue = property.startsWith('scale') ? 1 : 0;
        changes[changeIndexOf(bone, property as BoneProperty)] =
          valueAt(curve, moment, poseMoments) - restValue;
      }
    }
  }

  /**
   * Changes a bone that depends on other bones, and not only on the curves of the move. At most one of the cases applies
   * to it.
   */
  private adjustBone(index: number, { name, steady, loose, shadowOf }: BodyBone, move: Move): void {
    const limb = this.rig.limbs.find(({ upper }) => upper === name);
    const limbGoal = limb && this.goalOf(limb, move);
    if (limbGoal) this.bendLimb(limb, limbGoal);
    if (steady) this.setGroundAngle(index, this.pose.changes[changeIndexOf(index, 'rotation')]!);
    if (loose) this.updateSwing(index, loose);
    if (shadowOf) this.updateShadow(index, this.boneIndexOf(shadowOf));
  }

  /** Calculates the position of a bone, relative to the figure's origin, from its changes and its parent. */
  private placeBone(bone: number): void {
    this.pose.placeBone(bone, 0, 0);
  }

  /** Sets the angle of a bone relative to the ground. */
  private setGroundAngle(bone: number, angle: number): void {
    const parent = this.parentIndices[bone]!;
    const parentAngle = parent < 0 ? 0 : this.pose.jointOf(parent).angle;
    this.pose.changes[changeIndexOf(bone, 'rotation')] = angle - parentAngle;
  }

  /**
   * Returns where the end of a limb should be: the point that a hand holds on to, or the position that the move sets for a
   * foot. Returns null if the move sets the angles of the limb instead.
   */
  private goalOf({ end, rotatesFreely }: Limb, { holds }: Move): PointData | null {
    const grip = holds?.[end];
    if (grip) return this.positionOf(grip);
    return rotatesFreely ? null : this.footPositionOf(this.boneIndexOf(end));
  }

  /** Bends a limb so that its end gets to the goal, or as close as possible. */
  private bendLimb(limb: Limb, goal: PointData): void {
    const { pose, rest } = this;
    const upper = this.boneIndexOf(limb.upper);
    const lower = this.boneIndexOf(limb.lower);
    const end = this.boneIndexOf(limb.end);
    const upperAtRest = vectorBetween(rest.jointOf(upper), rest.jointOf(lower));
    const lowerAtRest = vectorBetween(rest.jointOf(lower), rest.jointOf(end));

    // The limb begins at the joint of its upper bone, which may have moved.
    this.placeBone(upper);
    const goalVector = vectorBetween(pose.jointOf(upper), goal);
    this.stretchLimb(upper, end, goalVector.length / (upperAtRest.length + lowerAtRest.length));

    const angles = limbAngles(upperAtRest.length, lowerAtRest.length, goalVector, limb.bendDirection);
    this.setGroundAngle(upper, angles.upper - upperAtRest.angle);
    // The angle of the lower bone depends on the upper one, which has just been rotated.
    this.placeBone(upper);
    this.setGroundAngle(lower, angles.lower - lowerAtRest.angle);
    // The limb moves its end to the goal, so the end must not move by itself.
    pose.changes[changeIndexOf(end, 'x')] = 0;
    pose.changes[changeIndexOf(end, 'y')] = 0;
  }

  private positionOf([bone, x, y]: Grip): PointData {
    return this.pose.pointOn(this.boneIndexOf(bone), x, y);
  }

  /** Returns the position that the move sets for a foot. */
  private footPositionOf(foot: number): PointData {
    const { changes } = this.pose;
    const { x, y } = this.rest.jointOf(foot);
    return { x: x + changes[changeIndexOf(foot, 'x')]!, y: y + changes[changeIndexOf(foot, 'y')]! };
  }

  /** Makes a limb longer if its goal is too far away, but not the foot or hand at its end. */
  private stretchLimb(upper: number, end: number, neededStretch: number): void {
    const { changes } = this.pose;
    const stretch = clamp(neededStretch, 1, MAX_LIMB_STRETCH);
    changes[changeIndexOf(upper, 'scaleY')] = stretch - 1;
    changes[changeIndexOf(end, 'scaleY')] = 1 / stretch - 1;
  }

  /** Lets a loose bone lag behind its joint, then swing until it comes to rest. */
  private updateSwing(bone: number, settings: SwingSettings): void {
    this.placeBone(bone);
    const joint = this.pose.jointOf(bone);
    const tip = this.tipOf(bone);
    const swing = this.swings.get(bone) ?? new Swing(joint, tip, settings);
    this.swings.set(bone, swing);
    const swingAngle = swing.follow(joint, this.frameMs / 1000);
    const angle = this.hasGround ? angleAboveGround(swingAngle, joint.y, tip) : swingAngle;
    this.setGroundAngle(bone, angle);
  }

  /** Returns the end of a loose bone, relative to its joint: the joint of the next bone, if there is one. */
  private tipOf(bone: number): PointData {
    const nextBone = this.rig.bones.find((_, i) => this.parentIndices[i] === bone);
    return nextBone ?? { x: 0, y: LAST_LOOSE_BONE_PX };
  }

  /** Keeps a shadow below a bone, and makes it smaller while this bone is higher than at rest. */
  private updateShadow(shadow: number, shadowOwner: number): void {
    const { changes } = this.pose;
    const position = this.pose.jointOf(shadowOwner);
    const restPosition = this.rest.jointOf(shadowOwner);
    const height = restPosition.y - position.y;
    const scale = clamp(1 - height / ZERO_SHADOW_HEIGHT_PX, MIN_SHADOW_SCALE, 1);
    changes[changeIndexOf(shadow, 'x')]! += position.x - restPosition.x;
    changes[changeIndexOf(shadow, 'scaleX')]! += scale - 1;
    changes[changeIndexOf(shadow, 'scaleY')]! += scale - 1;
  }
}

/** Returns where a pose stores a property of a bone. */
const changeIndexOf = (bone: number, property: BoneProperty): number =>
  bone * PROPERTIES_PER_BONE + PROPERTY_OFFSETS[property];

/**
 * Returns the closest angle at which the tip of a bone is not below the ground. `tip` is relative to the joint, and
 * `jointY` is 0 or less.
 */
function angleAboveGround(angle: number, jointY: number, tip: PointData): number {
  const tipDirection = angle * RADIANS_PER_DEGREE + Math.atan2(tip.y, tip.x);
  const sine = Math.sin(tipDirection);
  const cosine = Math.cos(tipDirection);
  /** Sine of the direction in which the tip just touches the ground. */
  const maxSine = clamp(-jointY / Math.hypot(tip.x, tip.y), 0, 1);
  if (sine <= maxSine) return angle;

  // The tip is below the ground, so the bone turns up on the side to which it points.
  const touchingDirection = cosine > 0 ? Math.asin(maxSine) : Math.PI - Math.asin(maxSine);
  const directionWithoutFullTurns = Math.atan2(sine, cosine);
  return angle + (touchingDirection - directionWithoutFullTurns) / RADIANS_PER_DEGREE;
}
