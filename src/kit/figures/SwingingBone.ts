import type { PointData } from 'pixi.js';
import { clamp } from '../../engine/clamp.ts';
import { RADIANS_PER_DEGREE, shortestTurn } from './angles.ts';
import type { SwingSettings } from './FigureBody.ts';

/** The position of a joint, and the angle of its bone. A loose bone has this angle when it doesn't swing. */
export type Joint = PointData & { readonly angle: number };

/** A loose bone, which lags behind its joint and then swings until it comes to rest. */
export class SwingingBone {
  /** Relative to the ground, in degrees. */
  angle: number;
  private angularSpeed = 0;
  private jointSpeed: PointData = { x: 0, y: 0 };

  /** `tip` is the position of the bone's end, relative to its joint. */
  constructor(
    private joint: Joint,
    private readonly tip: PointData,
    private readonly settings: SwingSettings,
  ) {
    this.angle = joint.angle;
  }

  /** Moves the joint, and lets the bone swing. */
  follow(newJoint: Joint, seconds: number): void {
    const newJointSpeed = changePerSecond(this.joint, newJoint, seconds);
    const jointAcceleration = changePerSecond(this.jointSpeed, newJointSpeed, seconds);
    this.joint = newJoint;
    this.jointSpeed = newJointSpeed;
    this.angularSpeed += this.angularAcceleration(jointAcceleration) * seconds;
    this.angle += this.angularSpeed * seconds;
  }

  /** Adds up everything that turns the bone. */
  private angularAcceleration(jointAcceleration: PointData): number {
    const { stiffness, inertia } = this.settings;
    const pullToRest = stiffness * shortestTurn(this.joint.angle - this.angle);
    const pullByJoint = inertia * this.sidewaysPartOf(jointAcceleration);
    // Stiffer bones swing faster, so they need more friction.
    const friction = Math.sqrt(stiffness) * this.angularSpeed;
    return pullToRest + pullByJoint - friction;
  }

  /** Returns the part of an acceleration that is at a right angle to the bone. Only this part turns the bone. */
  private sidewaysPartOf({ x, y }: PointData): number {
    const direction = this.tipDirection();
    return x * Math.sin(direction) - y * Math.cos(direction);
  }

  /** Returns the direction from the joint to the tip, in radians. */
  private tipDirection(): number {
    return this.angle * RADIANS_PER_DEGREE + Math.atan2(this.tip.y, this.tip.x);
  }

  /** Returns the closest angle at which the tip is not below the ground. */
  angleLimitedByGround(): number {
    const excess = this.steepness() - this.maxSteepness();
    if (excess <= 0) return this.angle;
    const pointsRight = Math.cos(this.tipDirection()) > 0;
    return pointsRight ? this.angle - excess : this.angle + excess;
  }

  /** Returns how far the bone points down, in degrees: 0 if it is horizontal, 90 if it hangs. */
  private steepness(): number {
    const direction = this.tipDirection();
    const [right, down] = [Math.cos(direction), Math.sin(direction)];
    return Math.atan2(down, Math.abs(right)) / RADIANS_PER_DEGREE;
  }

  /** Returns the steepness at which the tip touches the ground. */
  private maxSteepness(): number {
    const jointHeight = -this.joint.y;
    const boneLength = Math.hypot(this.tip.x, this.tip.y);
    return Math.asin(clamp(jointHeight / boneLength, 0, 1)) / RADIANS_PER_DEGREE;
  }
}

const changePerSecond = (before: PointData, after: PointData, seconds: number): PointData => ({
  x: (after.x - before.x) / seconds,
  y: (after.y - before.y) / seconds,
});
