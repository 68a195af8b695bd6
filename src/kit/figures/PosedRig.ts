import type { PointData } from 'pixi.js';
import type { BoneProperty } from '#animation';
import { BONE_PROPERTY_OFFSETS, Pose, PROPERTIES_PER_BONE } from '../../engine/animation/Pose.ts';
import { clamp } from '../../engine/clamp.ts';
import { valueAt } from './animationCurve.ts';
import type { BodyBone, Limb, Rig, SwingSettings } from './FigureBody.ts';
import type { Vector } from './limbDirections.ts';
import { limbDirections, vectorBetween } from './limbDirections.ts';
import type { Move } from './Move.ts';
import type { Joint } from './SwingingBone.ts';
import { SwingingBone } from './SwingingBone.ts';

/** Shadows shrink in proportion to the height of the body, and would disappear at this height. */
const SHADOW_VANISHING_HEIGHT_PX = 260;
const MAX_SHADOW_SHRINKAGE = 0.55;

/** Limbs are stretched if their goal is slightly too far away. */
const MAX_LIMB_STRETCH = 1.3;
/** Length of the last bone of hair, tails and capes. */
const LAST_LOOSE_BONE_PX = 30;

/** A rig that is posed for a move, frame by frame. */
export class PosedRig {
  private readonly pose: Pose;
  private readonly restPose: Pose;
  private readonly boneIndices: ReadonlyMap<string, number>;
  private readonly swings = new Map<string, SwingingBone>();
  private readonly hasGround: boolean;

  constructor(
    private readonly rig: Rig,
    private readonly frameMs: number,
  ) {
    this.boneIndices = new Map(rig.bones.map(({ name }, i) => [name, i]));
    this.hasGround = rig.bones.some(({ shadowOf }) => shadowOf);
    const bones = rig.bones.map(({ name, parent, x, y }) => ({
      name,
      parentIndex: parent ? this.indexOf(parent) : -1,
      x,
      y,
    }));
    this.pose = new Pose(bones);
    this.restPose = new Pose(bones);
    this.restPose.updateBoneMatrices(0, 0);
  }

  /**
   * Sets the pose to that of a move at a moment. Returns how each bone differs from its rest pose, in an array that is
   * reused.
   */
  applyMove(move: Move, moment: number): Float32Array {
    this.copyCurvesToPose(move, moment);
    // Bones are listed after their parents, so the parent of each bone is already in its final position.
    for (const bone of this.rig.bones) {
      this.placeBone(bone.name);
      this.adjustBone(bone, move);
    }
    return this.pose.boneChanges;
  }

  /** Returns the current position and angle of a bone. */
  jointOf(bone: string): Joint {
    return this.pose.jointOf(this.indexOf(bone));
  }

  restJointOf(bone: string): Joint {
    return this.restPose.jointOf(this.indexOf(bone));
  }

  /** Converts a point from the coordinates of a bone to those of the figure. */
  pointOn(bone: string, x: number, y: number): PointData {
    return this.pose.pointOnBone(this.indexOf(bone), x, y);
  }

  private indexOf(bone: string): number {
    const index = this.boneIndices.get(bone);
    if (index === undefined) throw new Error(`There is no bone "${bone}"`);
    return index;
  }

  /** Sets all bones to the values that a move has at a moment. */
  private copyCurvesToPose({ bones, poseMoments }: Move, moment: number): void {
    this.pose.boneChanges.fill(0);
    for (const [bone, curves] of Object.entries(bones)) {
      for (const [property, curve] of Object.entries(curves)) {
        const value = valueAt(curve, moment, poseMoments);
        this.setValue(bone, property as BoneProperty, value);
      }
    }
  }

  /** Sets a value of a bone. In the rest pose, scales are 1 and all other values 0. */
  private setValue(bone: string, property: BoneProperty, value: number): void {
    const restValue = property === 'scaleX' || property === 'scaleY' ? 1 : 0;
    this.pose.boneChanges[this.propertyIndexOf(bone, property)] = value - restValue;
  }

  /** Returns the difference from the rest pose. */
  private differenceFromRest(bone: string, property: BoneProperty): number {
    return this.pose.boneChanges[this.propertyIndexOf(bone, property)]!;
  }

  private addToValue(bone: string, property: BoneProperty, difference: number): void {
    this.pose.boneChanges[this.propertyIndexOf(bone, property)]! += difference;
  }

  /** Returns where the pose stores a property of a bone. */
  private propertyIndexOf(bone: string, property: BoneProperty): number {
    return this.indexOf(bone) * PROPERTIES_PER_BONE + BONE_PROPERTY_OFFSETS[property];
  }

  /** Calculates the position of a bone, relative to the figure's origin, from its values and its parent. */
  private placeBone(bone: string): void {
    this.pose.updateBoneMatrix(this.indexOf(bone), 0, 0);
  }

  /** Moves a bone that depends on more than the curves of the move. */
  private adjustBone({ name, keepsDirection, swing, shadowOf }: BodyBone, move: Move): void {
    const limb = this.rig.limbs.find(({ upperBone }) => upperBone === name);
    if (limb) this.moveLimb(limb, move);
    else if (keepsDirection) this.undoParentRotation(name);
    else if (swing) this.swingBone(name, swing);
    else if (shadowOf) this.moveShadow(name, shadowOf);
  }

  /** Keeps the direction of a bone when its parent turns. */
  private undoParentRotation(bone: string): void {
    this.turnBone(bone, this.differenceFromRest(bone, 'rotation'));
  }

  /** Turns a bone to an angle relative to the ground. */
  private turnBone(bone: string, groundAngle: number): void {
    const { parent } = this.rig.bones[this.indexOf(bone)]!;
    const parentAngle = parent ? this.jointOf(parent).angle : 0;
    this.setValue(bone, 'rotation', groundAngle - parentAngle);
    this.placeBone(bone);
  }

  /** Moves the end of a limb to its goal, or as close as possible. */
  private moveLimb(limb: Limb, move: Move): void {
    const goal = this.goalOf(limb, move);
    if (!goal) return;
    const toGoal = vectorBetween(this.jointOf(limb.upperBone), goal);
    this.stretchLimb(limb, toGoal.length);
    this.bendLimb(limb, toGoal);
    this.attachToParent(limb.endBone);
  }

  /** Returns where the end of a limb should be, or null if the move sets the angles of the limb. */
  private goalOf({ endBone, isRotatedByMoves }: Limb, { grips }: Move): PointData | null {
    const grip = grips?.[endBone];
    if (grip) return this.pointOn(...grip);
    if (isRotatedByMoves) return null;
    const footAtRest = this.restJointOf(endBone);
    return {
      x: footAtRest.x + this.differenceFromRest(endBone, 'x'),
      y: footAtRest.y + this.differenceFromRest(endBone, 'y'),
    };
  }

  /** Makes a limb longer if its goal is too far away, but not the foot or hand at its end. */
  private stretchLimb({ upperBone, lowerBone, endBone }: Limb, goalDistance: number): void {
    const limbLength =
      this.restVector(upperBone, lowerBone).length + this.restVector(lowerBone, endBone).length;
    const stretch = clamp(goalDistance / limbLength, 1, MAX_LIMB_STRETCH);
    this.setValue(upperBone, 'scaleY', stretch);
    this.setValue(endBone, 'scaleY', 1 / stretch);
  }

  /** Turns both bones of a limb so that its end gets to the goal. */
  private bendLimb({ upperBone, lowerBone, endBone, bendDirection }: Limb, toGoal: Vector): void {
    const upperAtRest = this.restVector(upperBone, lowerBone);
    const lowerAtRest = this.restVector(lowerBone, endBone);
    const directions = limbDirections({
      upperBoneLength: upperAtRest.length,
      lowerBoneLength: lowerAtRest.length,
      toGoal,
      bendDirection,
    });
    this.turnBone(upperBone, directions.upper - upperAtRest.angle);
    this.turnBone(lowerBone, directions.lower - lowerAtRest.angle);
  }

  /** Returns the distance and direction from one bone to another in the rest pose. */
  private restVector(start: string, end: string): Vector {
    return vectorBetween(this.restJointOf(start), this.restJointOf(end));
  }

  /** Puts a foot or hand back at the end of its limb. Before, its x and y were the point that the limb had to reach. */
  private attachToParent(bone: string): void {
    this.setValue(bone, 'x', 0);
    this.setValue(bone, 'y', 0);
  }

  /** Lets a loose bone lag behind its joint, then swing until it comes to rest. */
  private swingBone(bone: string, settings: SwingSettings): void {
    const joint = this.jointOf(bone);
    const swing = this.swings.get(bone) ?? new SwingingBone(joint, this.tipOf(bone), settings);
    this.swings.set(bone, swing);
    swing.follow(joint, this.frameMs / 1000);
    this.turnBone(bone, this.hasGround ? swing.angleLimitedByGround() : swing.angle);
  }

  /** Returns the end of a loose bone, relative to its joint: the joint of the next bone, if there is one. */
  private tipOf(bone: string): PointData {
    const nextBone = this.rig.bones.find(({ parent }) => parent === bone);
    return nextBone ?? { x: 0, y: LAST_LOOSE_BONE_PX };
  }

  /** Keeps a shadow below a bone, and makes it smaller while this bone is higher than at rest. */
  private moveShadow(shadow: string, owner: string): void {
    const { x, y } = this.jointOf(owner);
    const rest = this.restJointOf(owner);
    this.addToValue(shadow, 'x', x - rest.x);

    const heightAboveRest = rest.y - y;
    const shrinkage = clamp(heightAboveRest / SHADOW_VANISHING_HEIGHT_PX, 0, MAX_SHADOW_SHRINKAGE);
    this.addToValue(shadow, 'scaleX', -shrinkage);
    this.addToValue(shadow, 'scaleY', -shrinkage);
    this.placeBone(shadow);
  }
}
