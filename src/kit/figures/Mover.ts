import type { PointData } from 'pixi.js';
import type { BoneProperty } from '#animation';
import { Pose, PROPERTIES_PER_BONE, PROPERTY_OFFSETS } from '../../engine/animation/Pose.ts';
import { clamp } from '../../engine/clamp.ts';
import type { BodyBone, Limb, Rig, SwingSettings } from './Body.ts';
import { valueAt } from './curve.ts';
import type { Vector } from './limbDirections.ts';
import { limbDirections, vectorBetween } from './limbDirections.ts';
import type { Grip, Move } from './Move.ts';
import { Swing } from './Swing.ts';

/** Shadows shrink in proportion to the height of the body, and would disappear at this height. */
const ZERO_SHADOW_HEIGHT_PX = 260;
const MAX_SHADOW_SHRINKAGE = 0.55;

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
      this.placeBone(i);
      this.adjustBone(i, bone, move);
    });
    return this.pose.changes;
  }

  boneIndexOf(name: string): number {
    const index = this.boneIndices.get(name);
    if (index === undefined) throw new Error(`There is no bone "${name}"`);
    return index;
  }

  /** Sets all bones to the values that a move has at a moment. */
  private writeCurves({ bones, poses }: Move, moment: number): void {
    this.pose.changes.fill(0);
    for (const [name, curves] of Object.entries(bones)) {
      const bone = this.boneIndexOf(name);
      for (const [property, curve] of Object.entries(curves)) {
        const value = valueAt(curve, moment, poses);
        this.setValue(bone, property as BoneProperty, value);
      }
    }
  }

  /** Sets a value of a bone. In the rest pose, scales are 1 and all other values 0. */
  private setValue(bone: number, property: BoneProperty, value: number): void {
    const restValue = property === 'scaleX' || property === 'scaleY' ? 1 : 0;
    this.pose.changes[changeIndexOf(bone, property)] = value - restValue;
  }

  /** Returns the difference from the rest pose. */
  private changeOf(bone: number, property: BoneProperty): number {
    return this.pose.changes[changeIndexOf(bone, property)]!;
  }

  private addToChange(bone: number, property: BoneProperty, difference: number): void {
    this.pose.changes[changeIndexOf(bone, property)]! += difference;
  }

  /** Calculates the position of a bone, relative to the figure's origin, from its values and its parent. */
  private placeBone(bone: number): void {
    this.pose.placeBone(bone, 0, 0);
  }

  /** Moves a bone that depends on more than the curves of the move. */
  private adjustBone(index: number, { name, steady, loose, shadowOf }: BodyBone, move: Move): void {
    const limb = this.rig.limbs.find(({ upper }) => upper === name);
    if (limb) this.moveLimb(limb, move);
    else if (steady) this.undoParentRotation(index);
    else if (loose) this.swingBone(index, loose);
    else if (shadowOf) this.moveShadow(index, this.boneIndexOf(shadowOf));
  }

  /** Keeps the direction of a bone when its parent turns. */
  private undoParentRotation(bone: number): void {
    this.turnBone(bone, this.changeOf(bone, 'rotation'));
  }

  /** Turns a bone to an angle relative to the ground. */
  private turnBone(bone: number, groundAngle: number): void {
    const parent = this.parentIndices[bone]!;
    const parentAngle = parent < 0 ? 0 : this.pose.jointOf(parent).angle;
    this.setValue(bone, 'rotation', groundAngle - parentAngle);
    this.placeBone(bone);
  }

  /** Bends a limb, unless the move sets its angles. */
  private moveLimb(limb: Limb, { holds }: Move): void {
    const grip = holds?.[limb.end];
    if (grip) this.bendLimb(limb, this.positionOf(grip));
    else if (!limb.rotatesFreely) this.bendLimb(limb, this.footPositionOf(limb));
  }

  private positionOf([bone, x, y]: Grip): PointData {
    return this.pose.pointOn(this.boneIndexOf(bone), x, y);
  }

  /** Returns where the move puts the foot of a leg. */
  private footPositionOf({ end }: Limb): PointData {
    const foot = this.boneIndexOf(end);
    const { x, y } = this.rest.jointOf(foot);
    return { x: x + this.changeOf(foot, 'x'), y: y + this.changeOf(foot, 'y') };
  }

  /** Bends a limb so that its end gets to the goal, or as close as possible. */
  private bendLimb(limb: Limb, goal: PointData): void {
    const upper = this.boneIndexOf(limb.upper);
    const lower = this.boneIndexOf(limb.lower);
    const end = this.boneIndexOf(limb.end);
    const upperLength = this.restVector(upper, lower).length;
    const lowerLength = this.restVector(lower, end).length;
    const toGoal = vectorBetween(this.pose.jointOf(upper), goal);
    const { bendDirection } = limb;
    const directions = limbDirections({ upperLength, lowerLength, toGoal, bendDirection });

    const neededStretch = toGoal.length / (upperLength + lowerLength);
    this.stretchLimb(upper, end, neededStretch);
    this.pointBone(upper, lower, directions.upper);
    this.pointBone(lower, end, directions.lower);
    this.attachToParent(end);
  }

  /** Returns the distance and direction from one bone to another in the rest pose. */
  private restVector(start: number, end: number): Vector {
    return vectorBetween(this.rest.jointOf(start), this.rest.jointOf(end));
  }

  /** Turns a bone so that the next bone is in this direction. */
  private pointBone(bone: number, nextBone: number, direction: number): void {
    const restDirection = this.restVector(bone, nextBone).angle;
    this.turnBone(bone, direction - restDirection);
  }

  /** Puts a bone back to its place on its parent. */
  private attachToParent(bone: number): void {
    this.setValue(bone, 'x', 0);
    this.setValue(bone, 'y', 0);
  }

  /** Makes a limb longer if its goal is too far away, but not the foot or hand at its end. */
  private stretchLimb(upper: number, end: number, neededStretch: number): void {
    const stretch = clamp(neededStretch, 1, MAX_LIMB_STRETCH);
    this.setValue(upper, 'scaleY', stretch);
    this.setValue(end, 'scaleY', 1 / stretch);
  }

  /** Lets a loose bone lag behind its joint, then swing until it comes to rest. */
  private swingBone(bone: number, settings: SwingSettings): void {
    const joint = this.pose.jointOf(bone);
    const swing = this.swings.get(bone) ?? new Swing(joint, this.tipOf(bone), settings);
    this.swings.set(bone, swing);
    swing.follow(joint, this.frameMs / 1000);
    this.turnBone(bone, this.hasGround ? swing.angleAboveGround() : swing.angle);
  }

  /** Returns the end of a loose bone, relative to its joint: the joint of the next bone, if there is one. */
  private tipOf(bone: number): PointData {
    const nextBone = this.rig.bones.find((_, i) => this.parentIndices[i] === bone);
    return nextBone ?? { x: 0, y: LAST_LOOSE_BONE_PX };
  }

  /** Keeps a shadow below a bone, and makes it smaller while this bone is higher than at rest. */
  private moveShadow(shadow: number, owner: number): void {
    const position = this.pose.jointOf(owner);
    const restPosition = this.rest.jointOf(owner);
    const height = restPosition.y - position.y;
    const shrinkage = clamp(height / ZERO_SHADOW_HEIGHT_PX, 0, MAX_SHADOW_SHRINKAGE);
    this.addToChange(shadow, 'x', position.x - restPosition.x);
    this.addToChange(shadow, 'scaleX', -shrinkage);
    this.addToChange(shadow, 'scaleY', -shrinkage);
    this.placeBone(shadow);
  }
}

/** Returns where a pose stores a property of a bone. */
const changeIndexOf = (bone: number, property: BoneProperty): number =>
  bone * PROPERTIES_PER_BONE + PROPERTY_OFFSETS[property];
